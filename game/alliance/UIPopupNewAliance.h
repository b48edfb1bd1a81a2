#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

// A player without a family founds one, or looks for one.
class UIPopupNewAliance : public UIWindow {
public:
    UIPopupNewAliance() {
        viewAssetPath = "ui/alliance/UIFamilyCreateOrJoinView";
        _showResouceBar = false;
    }
};

class UIFamilyCreateOrJoinView : public UIView {
public:
    void OnCreateNew();
    void OnFind();
};
