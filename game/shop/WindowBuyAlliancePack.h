#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class ButtonMemeberSlot;
class UIBasicItem;
class UIFamilyFlag;
struct ShopPacks_Pack;

class UIFamilyPackPurchaseView : public UIView {
public:
    Ref<SceneObject> memberParent;
    Ref<ButtonMemeberSlot> memberTemplate;
    Ref<UIFamilyFlag> familyFlag;
    Ref<Label> familyName;
    Ref<SceneObject> giftParent;
    Ref<UIBasicItem> giftTemplate;
    Ref<Label> textPrice, textMessage;

    Shared<ShopPacks_Pack> packData;
    List<Ref<ButtonMemeberSlot>> listOfMembers;

    void Open(const Shared<ShopPacks_Pack>& pack);
    void OnInitAlliance();
    void OnInitMembers();
    void OnInitGift();
    void OnButtonOk() {}
};

class WindowBuyAlliancePack : public UIWindow {
public:
    using UIWindow::Open;
    WindowBuyAlliancePack() { viewAssetPath = "ui/shop/UIFamilyPackPurchaseView"; }
    void Open(const Shared<ShopPacks_Pack>& pack);
};
