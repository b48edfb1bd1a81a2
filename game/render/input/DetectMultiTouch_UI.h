#pragma once
#include "game/Game.h"

// A list item that can be held down. It must take a stop without a start.
class IPressAndHoldUI {
public:
    virtual ~IPressAndHoldUI() = default;
    virtual void StartHold() = 0;
    virtual void StopHold() = 0;
    virtual void Click() = 0;
    virtual int GetId() const = 0;  // of the unit's kind
};

// Tells such items when a finger taps or holds them.
class DetectMultiTouch_UI : public Component {
public:
    struct FingerData {
        Vector2 lastPosition;
        float touchTimer = 0;  // seconds that it lay still
        bool isPressing = false, isDragging = false;
        Ref<Component> item;  // an `IPressAndHoldUI`
    };

    static constexpr float MAX_TOUCH_UI = 8;
    static constexpr float MAX_PRESS_TIME = 0.5f;  // seconds
    float MIN_DISTANCE_MOVE = 0.5f;                // pixels
    Map<int, Shared<FingerData>> dictFingerData;

    void StopAll();

    void OnCreated() override;
    void OnEnabled() override;
    void OnFrame() override;

private:
    bool Follow(const engine::Touch& touch);
};

// A scroll view that waits for enough fingers.
class IgnorePanZoomScrollview : public ScrollView {
public:
    int minimumTouchCount = 1, maximumTouchCount = 1, initialTouchCount = 1;

    void OnDragBegin(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnDragEnd(PointerEvent& event) override;

private:
    bool TakePosition(PointerEvent& event) const;  // false with too few fingers
};
