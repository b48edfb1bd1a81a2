#pragma once
#include "game/ui/windows/UIWindow.h"

class UIWindowSuperBingo : public UIWindow {
public:
    UIWindowSuperBingo() { viewAssetPath = "ui/shop/UIWindowSuperBingo"; }
};
