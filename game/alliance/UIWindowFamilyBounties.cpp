#include "game/alliance/UIWindowFamilyBounties.h"

#include "game/alliance/FamilyBounties.h"

FIELDS(UIWindowFamilyBounties, BASE(UIWindow))
OPERATIONS(UIWindowFamilyBounties, OnDisableAllProcessPanels)
FIELDS(UIFamilyBountiesView, BASE(UIView), ListItemTemplate, ListParent, chestProgress, resetTimer, chestImage)
OPERATIONS(UIFamilyBountiesView, OnDisableAllProcessPanels, OnCollectBountyChest, OnHighScores)

Ref<ListItemBountyPack> UIWindowFamilyBounties::activeItem;

void UIWindowFamilyBounties::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowFamilyBounties::Refresh(bool isFirstInit) { UNBUILT; }
void UIWindowFamilyBounties::ReinitializeActiveBounty() { UNBUILT; }
void UIWindowFamilyBounties::OnDisableAllProcessPanels() { UNBUILT; }
void UIWindowFamilyBounties::OnReceivedFullUpdate(HandledNetworkResponse& answer) { UNBUILT; }

void UIFamilyBountiesView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIFamilyBountiesView::Create() { UNBUILT; }
void UIFamilyBountiesView::Refresh(bool isFirstInit) { UNBUILT; }
void UIFamilyBountiesView::OnReceivedFullUpdate() { UNBUILT; }
void UIFamilyBountiesView::OnDisableAllProcessPanels() { UNBUILT; }
void UIFamilyBountiesView::OnCollectBountyChest() { UNBUILT; }
void UIFamilyBountiesView::OnHighScores() { UNBUILT; }
