#include "game/basescreens/buildings/UIWindowBuild.h"

#include "game/shop/ShopSections.h"
#include "game/ui/widgets/UITabs.h"
#include "game/worldentry/districts/DockItem.h"

FIELDS(UIWindowBuild, BASE(UIWindow))
FIELDS(UIBuildView, BASE(UIView), tabs, holderBuilderMode, ShopSections)
OPERATIONS(UIBuildView, ShopOpenResources, ShopOpenArmy, ShopOpenDefenses, ShopOpenDecor, OnEnterBuilderMode)
FIELDS(UIWindowDocks, BASE(UIWindow))
FIELDS(UIDocksView, BASE(UIView), dockItemTemplate, transformDockItems)

List<Ref<ShopSection>> UIWindowBuild::ShopSections() { return UNBUILT; }
void UIWindowBuild::Open(ShopSectionType sectionType, bool allowBack) { UNBUILT; }
void UIWindowBuild::Open() {
    UIWindow::Open();
    UNBUILT;
}

ShopSection* UIBuildView::Open(ShopSectionType sectionType, bool allowBack) { return UNBUILT; }
void UIBuildView::ShopOpenResources() { UNBUILT; }
void UIBuildView::ShopOpenArmy() { UNBUILT; }
void UIBuildView::ShopOpenDefenses() { UNBUILT; }
void UIBuildView::ShopOpenDecor() { UNBUILT; }
void UIBuildView::MarkSectionSeen() { UNBUILT; }
void UIBuildView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}

void UIWindowDocks::Open(int dockLevel) { UNBUILT; }

void UIDocksView::Init(int level) { UNBUILT; }
void UIDocksView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
