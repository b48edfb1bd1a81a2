#pragma once
#include "game/Game.h"

// Tells taps, long presses and drags of each finger on the world.
class DetectMultiTouch : public Component {
public:
    struct FingerData {
        Vector3 lastPosition;
        float touchTimer = 0;  // seconds that it lay still
        bool isPressing = false, isDragging = false;
    };
    // How many fingers are down, which one it is, and where on the screen.
    using Gesture = std::function<void(int touchCount, int fingerId, Vector3 position)>;

    inline static Ref<DetectMultiTouch> Instance;
    static constexpr float MAX_TOUCH_BATTLE = 10;
    static constexpr float MAX_PRESS_TIME = 0.5f;  // seconds
    float MIN_DISTANCE_MOVE = 1;                   // pixels
    Map<int, Shared<FingerData>> dictFingerData;
    Ref<Camera> camera;
    Gesture OnStartPress;
    Gesture OnStopPress;
    Gesture OnClick;
    Gesture OnBeginDrag;
    Gesture OnDrag;
    Gesture OnDragEnd;
    std::function<void()> OnStopAllPress;

    void StopAll();

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    void Follow(const engine::Touch& touch, int count);
};
