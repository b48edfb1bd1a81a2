/*
 * Declares components that animate parts of a widget, with their settings as public fields. Those
 * that run by themselves hook OnEnabled or OnFirstFrame, and the ones that also hook OnDisabled
 * can end their work there. The others wait for a call that passes what they need, such as a color
 * and a delay or whether something is selected.
 */
#pragma once
#include "game/Game.h"

// Small movements that draw the eye to a widget. Each runs while it is enabled unless it has an operation to start it.

// Sparkles that come and go at random places.
class UIShineFx : public Component {
public:
    struct MinMax {
        float min = 0, max = 0;
    };
    // All three ranges are 0 to 0 until they are filled.
    MinMax _lifeTime, _size, _delay;
    bool _isActive = false;

    bool IsActive() const { return _isActive; }
    void SetIsActive(bool active);
    // Enabling and disabling go through the same switch as a call from outside. A widget that was
    // switched off by SetIsActive(false) is therefore switched on again the next time it is
    // enabled.
    void OnEnabled() override { SetIsActive(true); }
    void OnDisabled() override { SetIsActive(false); }

private:
    void Shine(Ptr<SceneObject> child, bool first);
};

class UIFlareFx : public Component {
public:
    Ref<CanvasGroup> _horizontal, _radial;

    void Run(const Color& color, float delay);
};

class UIExoticFx : public Component {
public:
    Ref<SceneObject> _highlight, _highlight2;

    void OnEnabled() override;
    void OnDisabled() override;
};

class UIInnerGlowFx : public Component {
public:
    List<Ref<UIRect>> _sides;  // two that lie, then two that stand
    float _pulseSpeed = 0;     // seconds
    bool _isActive = false;

    bool IsActive() const { return _isActive; }
    void SetIsActive(bool active);
    // As with the sparkles, enabling overrides an earlier SetIsActive(false).
    void OnEnabled() override { SetIsActive(true); }
    void OnDisabled() override { SetIsActive(false); }
};

class UIGlowUtil : public Component {
public:
    Ref<Image> _shineOverlay;
    Ref<UIRect> _borderShine;
    float _speed = 1;  // seconds

    void OnEnabled() override;
    void OnDisabled() override;
};

// A golden frame that grows out of its corners.
class UIElementGoldOutline : public Component {
public:
    Ref<SceneObject> OutlineLeft, OutlineRight, OutlineTop, OutlineBottom;

    void OnManageFrame(bool visible);
    void OnQuickFrame(bool visible);
};

class SelectableFrameAnimator : public Component {
public:
    Ref<SceneObject> SideHolder;

    void AnimateSelection(bool selected);
};

// Blinks red twice.
class BlinkingImage : public Component {
public:
    Ref<Image> image;
    Color color = Color::White;
    Routine blink;

    void StartBlink();

    // Hooks the first frame and not OnEnabled, so this class adds nothing of its own to a later
    // enabling; StartBlink is the public way to ask for a blink.
    void OnFirstFrame() override;
    void OnDisabled() override;

private:
    Routine StartBlinking();
};

class UIImageFlicker : public Component {
public:
    Ref<CanvasGroup> _cg;

    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Flicker();
};

class UICanvasGroupAlphaLoop : public Component {
public:
    float startValue = 0.25f, endValue = 1, loopTime = 1;

    void OnEnabled() override;
    void OnDisabled() override;
};

class UILoopPosition : public Component {
public:
    Vector3 MoveVector, originalPosition;

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
};

class ScaleTweenAction : public BaseBehaviour {
public:
    bool _onEnable = false;
    engine::Ease _tweenType = engine::Ease::BackOut;
    float _delay = 0, _time = 2;
    Vector3 _vector = Vector3::One;

    // Without a target, the component's own object is the one acted on.
    void Action() { Action(Object()); }
    void Action(Ptr<SceneObject> target);

    void OnEnabled() override;
};
