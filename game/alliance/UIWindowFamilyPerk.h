#pragma once
#include "game/ui/windows/UIWindow.h"

class UIWindowFamilyPerk : public UIWindow {
public:
    Ref<Label> donationCashPrice, donationGoldPrice;

    UIWindowFamilyPerk() { viewAssetPath = "ui/alliance/UIWindowFamilyPerk"; }
    void Initialize() {}
    void OnButtonDonateCash();
    void OnButtonDonateGold();
};
