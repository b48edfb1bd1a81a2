/*
 * A window that sets only its view's path and leaves the rest to UIWindow.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIWindowGamelinkDeal : public UIWindow {
public:
    UIWindowGamelinkDeal() { viewAssetPath = "ui/shop/UIWindowGamelinkDeal"; }
};
