#pragma once
#include "game/Game.h"

// Tells the server every 30 seconds how many frames a second the player gets: the mean of one sample a second.
class FpsCounter : public Referable {
public:
    int secondsPassed = 0;
    int totalFrames = 0;
    static Lasting<Event<float>> TimeUpdate;  // every frame, with its unscaled seconds
    float _timer = 0;
    float _hudRefreshRate = 1;
    float maxServerRefreshTime = 30;
    float timeCounter = 0;

    void Initialize();
    void DestroyThis();
    int GetSessionFrameRate() const { return secondsPassed == 0 ? 0 : totalFrames / secondsPassed; }
    void OnUpdateTime(float delta);
};
