#pragma once
#include "game/Game.h"

struct CollectionItem;
struct DiceRollEventData_RewardContainerItem;

// One place of the board with its prize.
class DiceSceneRewardPlaceholder : public Component {
public:
    Ref<SceneObject> Glow, Content;
    Ref<SceneObject> Reward;
    Shared<CollectionItem> lastItem;
    Shared<DiceRollEventData_RewardContainerItem> lastRoll;

    void PlaceReward(const Shared<DiceRollEventData_RewardContainerItem>& rollResult, Ptr<SceneObject> template_,
                     bool activated);
    void RemoveReward();
    void Show();
    void Hide();
    void FixPos();
    void ToggleGlow(bool state, bool blink, int times, bool finishEnabled);
    void OnButtonPress();
};

// What the intro's animation calls.
class DiceRollEventListener : public Component {
public:
    void OnIntroFinished();
    void OnDiceLogoEnter();
    void OnDiceGlitch();
    void OnDiceTickSingle();
    void OnMiniGameIntro();
};
