#pragma once
#include "game/Game.h"

// The title of a window goes below the bar of resources where the screen is too narrow for both side by side.
class WindowTitle : public Component {
public:
    Ref<UIRect> header, title;  // the plate behind the title, and the title with its picture
    Ref<SceneObject> room;      // below the bar

    void OnEnabled() override { Place(); }
    void OnFrame() override { Place(); }

private:
    void Place();
    bool isLow_ = false;
};
