#pragma once
#include "game/Game.h"

// Lets a list scroll up and down by itself until the player touches it.
class ScrollEventCallbacks : public Component, public DragBegin, public DragEnd, public PointerDown {
public:
    Ref<ScrollView> sRect;
    Ref<UIRect> sHolder;
    float autoScrollCooldown = 3;
    float autoScrollSpeed = 50;
    bool isUserTouching = false;
    float currentCooldown = 3;
    float currentSpeed = 0;
    int moveDir = 1;  // or -1
    bool needToStartFromZero = false;

    void OnReset();  // after the list was filled anew

    void OnDragBegin(PointerEvent& event) override;
    void OnDragEnd(PointerEvent& event) override;
    void OnPointerDown(PointerEvent& event) override;
    void OnFrame() override;
    void OnDisabled() override;
};
