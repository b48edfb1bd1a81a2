#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class ButtonMemeberSlot;
class UIBasicItem;
class UIFamilyFlag;
struct ShopPacks_Pack;

// A pack of the store that brings a gift for every other member of the family.
class UIFamilyPackPurchaseView : public UIView {
public:
    Ref<ButtonMemeberSlot> memberTemplate;
    Ref<UIFamilyFlag> familyFlag;
    Ref<Label> familyName;
    Ref<UIBasicItem> giftTemplate;
    Ref<Label> textPrice;

    Shared<ShopPacks_Pack> packData;
    List<Ref<ButtonMemeberSlot>> listOfMembers;
    List<Ref<UIBasicItem>> listOfGifts;

    void Open(const Shared<ShopPacks_Pack>& pack);
    void OnInitAlliance();
    void OnInitMembers();
    void OnInitGift();
    void OnButtonOk();
};

class WindowBuyAlliancePack : public UIWindow {
public:
    WindowBuyAlliancePack() {
        viewAssetPath = "ui/shop/UIFamilyPackPurchaseView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    using UIWindow::Open;
    void Open(const Shared<ShopPacks_Pack>& pack);
    void OpenWithSapphires();  // the smallest pack that brings the best gifts
};
