#include "game/basescreens/buildings/UIWindowPrepareUpgrade.h"

#include "game/ui/hud/UIImageLoader.h"

FIELDS(UIWindowPrepareUpgrade, BASE(UIWindow))
FIELDS(UIBuildingBeforeUpgradeView, BASE(UIView), _desc, _scrollViewHandler)
OPERATIONS(UIBuildingBeforeUpgradeView, OnButtonContinueClick, Close)
FIELDS(BeforeUpgradeBuildingScrollViewHandler, _list)
FIELDS(UIBeforeUpgradeItemView, _amount, imageLoader)
OPERATIONS(UIBeforeUpgradeItemView, OnClickItem, OnClickInfo)

List<Shared<BeforeUpgradeItemData>> UIWindowPrepareUpgrade::GetBeforeUpgradeItemDatas() { return UNBUILT; }
bool UIWindowPrepareUpgrade::CanUpgrade(Ptr<Velmo::Building> building) { return UNBUILT; }
bool UIWindowPrepareUpgrade::CanUpgrade(Ptr<CharacterData> characterData) { return UNBUILT; }
void UIWindowPrepareUpgrade::Open() {
    UIWindow::Open();
    UNBUILT;
}

void UIBuildingBeforeUpgradeView::InitScrollView(const List<Shared<BeforeUpgradeItemData>>& items) { UNBUILT; }
void UIBuildingBeforeUpgradeView::OnButtonContinueClick() { UNBUILT; }
void UIBuildingBeforeUpgradeView::Close() { UNBUILT; }
void UIBuildingBeforeUpgradeView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}

void BeforeUpgradeBuildingScrollViewHandler::InitScrollView(const List<Shared<BeforeUpgradeItemData>>& items,
                                                            std::function<void()> callbackClose) {
    UNBUILT;
}

void UIBeforeUpgradeItemView::InitData(const Shared<BeforeUpgradeItemData>& item) { UNBUILT; }
void UIBeforeUpgradeItemView::LoadImage() { UNBUILT; }
void UIBeforeUpgradeItemView::OnClickItem() { UNBUILT; }
void UIBeforeUpgradeItemView::OnClickInfo() { UNBUILT; }
