/*
 * Declares the components of the tutorial's overlay. `UITutorialElements` is the entry point that
 * passes calls on to arrow, glow, rewards and battle text. The skip button, progress bar and
 * rewards panel each keep their own small state between calls.
 */
#pragma once
#include "game/Game.h"

class ButtonItemBase;
class TutorialArrow;
class TutorialFinger;
class TutorialGlow;
class UIProgress;
class UITutorialReward;
class UIUnitSlot;

// The tutorial's pointers and notes above everything else.
class UITutorialElements : public Component {
public:
    Ref<TutorialArrow> Arrow;
    Ref<TutorialFinger> Finger;
    Ref<TutorialGlow> Glow;
    Ref<UITutorialReward> rewards;
    Ref<CanvasGroup> tutorialCombatTextOverlay;

    void OnTutorialArrowStart(const std::string& id, bool showCircle);
    void OnTutorialArrowStop();
    void ResetPositionInLerp();
    void ShowRewards();
    void ShowTutorialCombatText();
    void HideTutorialCombatText();

    void OnCreated() override;
};

// Held down long enough, it ends the tutorial.
class TutorialSkipFiller : public Component {
public:
    Ref<Image> Filler;
    Ref<UIRect> CornerOffset;
    Ref<CanvasGroup> alphaGroup;
    float maxTime = 2;  // seconds
    // Seconds held so far, between frames from 0 up to `maxTime`; it falls again after release.
    float timer = 0;
    bool isDone = false;
    float cooldown = 0;
    bool isHeldDown = false;

    void RefreshOffset();
    void SetOffset(bool isForHome, bool anyWindowOpen);
    void ToggleFillerOn(bool state);
    void OnWindowChanged() { RefreshOffset(); }
    void StartHoldProgress() { isHeldDown = true; }
    void StopHoldProgress() { isHeldDown = false; }
    // Changes only the alpha, at once; whether the button can be touched stays as `SetOffset` left
    // it.
    void FadeInFiller(float time) { alphaGroup->SetAlpha(1); }
    void FadeOutFiller(float time) { alphaGroup->SetAlpha(0); }

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
};

// Shows the tutorial's progress, fading in with the first report and out with `Hide`.
class TutorialProgressBar : public Component {
public:
    Ref<CanvasGroup> mainCanvasGroup;
    Ref<UIProgress> progressBar;
    Ref<SceneObject> Parent, Glow;
    int maxSteps = 0;
    // Cleared when hiding begins, not when the fade has ended.
    bool _isShown = false;

    void OnReportProgress(int progress);  // of 12
    void Hide(float delay);
};

// The first resources and units.
class UITutorialReward : public Component {
public:
    Ref<ButtonItemBase> inventoryItem;
    Ref<UIUnitSlot> unitItem;
    // The copies made by `Show`, owned here and destroyed when the panel is disabled.
    List<Ref<SceneObject>> _rewards;

    void Show();
    void Claim();

    void OnDisabled() override;

private:
    void Close();
};
