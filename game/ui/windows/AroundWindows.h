#pragma once
#include "game/Game.h"

class UIWindow;

// What the rest of the game does when a window comes or goes. Who minds windows is listed here, not in the windows.
struct AroundWindows {
    static void Opened(const UIWindow& window, bool isFirst);
    static void LastClosed();
    static void Closed(Ptr<const UIWindow> behind);  // which can be seen now, if any
    static void DisableRenderers();                  // what windows film for their pictures
};
