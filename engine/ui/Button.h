#pragma once
#include "engine/scene/EventList.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/PointerEvents.h"

namespace engine {
// Something that can be pressed, without a look of its own. A locked one still gets its taps, to say why it is locked:
// they run `lockedPress` in place of `press`.
class PressArea : public UIPart,
                  public PointerDown,
                  public PointerUp,
                  public PointerClick,
                  public PressLost,
                  public PointerEnter,
                  public PointerExit {
public:
    bool IsInteractable() const;  // itself and all groups above
    virtual void SetInteractable(bool interactable) { interactable_ = interactable; }
    bool IsPressed() const { return pressed_; }

    void OnPointerDown(PointerEvent& event) override;
    void OnPointerUp(PointerEvent& event) override;
    void OnPointerClick(PointerEvent& event) override;
    void OnPressLost(PointerEvent& event) override;
    void OnPointerEnter(PointerEvent& event) override;
    void OnPointerExit(PointerEvent& event) override;
    void OnDisabled() override;

    EventList press, lockedPress, down, up, pressLost, enter, exit;
    bool interactable_ = true;

protected:
    virtual void OnPressedChanged() {}

private:
    bool pressed_ = false;
};

// A press area that answers the finger: it shrinks a little while it is held, and pales while it is locked.
class Button : public PressArea {
public:
    void SetInteractable(bool interactable) override;

    void OnEnabled() override;

    Ref<Graphic> target;  // what pales; none: its own graphic
    float pressedScale_ = 0.96f;
    Color lockedColor_{0.62f, 0.62f, 0.66f, 0.75f};

protected:
    void OnPressedChanged() override;

private:
    void ShowLocked();
    bool pale_ = false;
    Color usualColor_;
    float restScale_ = 0, shownScale_ = 0;  // while it is held
};
}  // namespace engine
