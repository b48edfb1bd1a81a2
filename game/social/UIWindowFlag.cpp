#include "game/social/UIWindowFlag.h"

FIELDS(UIWindowFlag, BASE(UIWindow))

void UIWindowFlag::OnOpenWithBuilding(Ptr<Velmo::Building> openBuilding) { UNBUILT; }
void UIWindowFlag::OnSelectFlag(const std::string& id) { UNBUILT; }
void UIWindowFlag::Close() {
    UIWindow::Close();
    UNBUILT;
}

FIELDS(UIFlagView, BASE(UIView), itemTemplate, holderSpecial, holderNational, textFlagName, buttonBuy, buttonUse,
       holderSpecInfo, textCost, textActive, iconGold, iconCash, _buildingRender, textUnlockDesc, serverFlagID,
       selectedFlag, listFlags, flagBuilding)
OPERATIONS(UIFlagView, OnSelectFlag, OnPurchaseFlag, OnActivateFlag)
void UIFlagView::OnSelectFlag(const std::string& id) { UNBUILT; }
void UIFlagView::OnPurchaseFlag() { UNBUILT; }
void UIFlagView::OnActivateFlag() { UNBUILT; }
void UIFlagView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIFlagView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
