#pragma once
#include "game/Game.h"

// Stands on the popup parent and makes an object for every window class of the game: whoever writes a new window has
// nothing to register. A window that stands there already stays as it is.
class UIWindowHolder : public Component {
public:
    void OnCreated() override;
    void OnFrame() override;

private:
    int _prepared = 0;  // so many windows
};
