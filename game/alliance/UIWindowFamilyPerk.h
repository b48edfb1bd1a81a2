#pragma once
#include "game/ui/windows/UIWindow.h"

class UIWindowFamilyPerk : public UIWindow {
public:
    UIWindowFamilyPerk() { viewAssetPath = "ui/alliance/UIWindowFamilyPerk"; }
    void OnButtonDonateCash();
    void OnButtonDonateGold();
};
