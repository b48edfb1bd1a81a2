#pragma once
#include "game/ui/windows/UIWindow.h"

class UIWindowLayoutHelp : public UIWindow {
public:
    UIWindowLayoutHelp() { viewAssetPath = "ui/basescreens/UILayoutHelpView"; }
};
class UILayoutHelpView : public UIView {};
