/*
 * A touch panel that others use by listening to its events, or by deriving from it and overriding
 * its hooks.
 */
#pragma once
#include "game/Game.h"

// A part of the screen that catches touches and shows nothing.
class UIPanel : public TouchPanel,
                public PointerClick,
                public PointerDown,
                public PointerUp,
                public PointerExit,
                public PointerEnter {
public:
    // Change it through SetInteractable; writing it directly would leave the touch target as it
    // was and skip the hook.
    bool _interactable = true;
    bool _grayscale = true;
    Constant::Events::EventDispatcherVoid onClick, onButtonDown, onButtonUp, onButtonExit;

    bool interactable() const { return _interactable; }
    void SetInteractable(bool value);
    virtual void OnInteractableChanged() {}
    void OnPointerClick(PointerEvent& event) override;
    void OnPointerDown(PointerEvent& event) override;
    void OnPointerUp(PointerEvent& event) override;
    void OnPointerExit(PointerEvent& event) override;
    // Entering fires no event, unlike leaving.
    void OnPointerEnter(PointerEvent& event) override {}
    virtual void OnClick(PointerEvent& eventData) {}
};
