#include "game/basescreens/buildings/UIWindowBuild.h"

FIELDS(UIWindowBuild, BASE(UIWindow))
FIELDS(UIBuildView, BASE(UIView), tabs, holderBuilderMode, ShopSections)
OPERATIONS(UIBuildView, ShopOpenResources, ShopOpenArmy, ShopOpenDefenses, ShopOpenDecor, OnEnterBuilderMode)

List<Ref<ShopSection>> UIWindowBuild::ShopSections() { return UNBUILT; }
void UIWindowBuild::Open(ShopSectionType sectionType, bool allowBack) { UNBUILT; }
void UIWindowBuild::Open() {
    UIWindow::Open();
    UNBUILT;
}

Ptr<ShopSection> UIBuildView::Open(ShopSectionType sectionType, bool allowBack) { return UNBUILT; }
void UIBuildView::ShopOpenResources() { UNBUILT; }
void UIBuildView::ShopOpenArmy() { UNBUILT; }
void UIBuildView::ShopOpenDefenses() { UNBUILT; }
void UIBuildView::ShopOpenDecor() { UNBUILT; }
void UIBuildView::MarkSectionSeen() { UNBUILT; }
void UIBuildView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
