#pragma once
#include "game/Game.h"

// The black sheet over the whole screen.
class Fader : public Component {
public:
    static Ref<Fader> instance;  // the first one; it survives scene loads

    bool isFadedOut = false;  // fully black
    Ref<Image> fadeGraphic;

    void FadeOut(float time);
    void FadeIn(float time, bool doLoadZoom = false, std::function<void()> onComplete = {});

    void OnCreated() override;
};
