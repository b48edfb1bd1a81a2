#include "game/economy/vip/UIWindowAddVIP.h"

#include "game/ui/windows/UIWindow.h"

FIELDS(UIAddVipListItem, header, description, pointsIcon, pointsIconText, raritySide, ButtonMultiply, ButtonUse,
       ButtonGold, goldPrice, MultiUseSlider)
OPERATIONS(UIAddVipListItem, Refresh, OnUseClickUI, OnGoldClickUI)
FIELDS(UIWindowAddVIP, BASE(UIWindow), ListItemTemplate, ListItemParent, intCounter, simpleSlider, vipLevelIcon,
       iconTarget, uiRing, FillerAnimationContent)
OPERATIONS(UIWindowAddVIP, Initialize, Refresh, RefreshList, AllowPurchase)

void UIAddVipListItem::Initialize(const Shared<ServerVipPurchaseItem>& item) { UNBUILT; }
void UIAddVipListItem::Refresh() { UNBUILT; }
void UIAddVipListItem::OnUseClickUI() { UNBUILT; }
void UIAddVipListItem::OnGoldClickUI() { UNBUILT; }
void UIWindowAddVIP::Initialize() { UNBUILT; }
void UIWindowAddVIP::Refresh() { UNBUILT; }
void UIWindowAddVIP::RefreshList() { UNBUILT; }
void UIWindowAddVIP::AllowPurchase() { UNBUILT; }
void UIWindowAddVIP::RefreshOnBack() { UNBUILT; }
void UIWindowAddVIP::Close() {
    UIWindow::Close();
    UNBUILT;
}
void UIWindowAddVIP::RunAddAnimation(int points, Vector3 position) { UNBUILT; }
