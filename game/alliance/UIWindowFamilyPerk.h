#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

// Gifts for privileges go through `UIWindowFamilyDonations`; here they are still to come.
class UIWindowFamilyPerk : public UIWindow {
public:
    UIWindowFamilyPerk() {
        viewAssetPath = "ui/alliance/UIFamilyPerkView";
        _hierarchyPriority = 1;
    }
};

class UIFamilyPerkView : public UIView {
public:
    void OnButtonDonateCash();
    void OnButtonDonateGold() { OnButtonDonateCash(); }
};
