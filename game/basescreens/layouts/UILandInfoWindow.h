#pragma once
#include "game/ui/windows/UIWindow.h"

class UILandInfoWindow : public UIWindow {
public:
    UILandInfoWindow() { viewAssetPath = "ui/basescreens/UILandInfoView"; }
};
class UILandInfoView : public UIView {};
