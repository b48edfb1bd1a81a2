#pragma once
#include "game/ui/windows/UIWindow.h"

class UILeagues;

class UIWindowLeagues : public UIWindow {
public:
    Ref<UILeagues> _leagues;

    UIWindowLeagues() { viewAssetPath = "ui/social/UIWindowLeagues"; }
    void Open() override;
};
