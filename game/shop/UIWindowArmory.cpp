#include "game/shop/UIWindowArmory.h"

FIELDS(UIWindowArmory, BASE(UIWindow))
FIELDS(UIViewArmory, BASE(UIView), tabs, buildings, resources, Shields, rectTabs, rectContents, canvasGroup,
       txtMaximumShieldTime)
OPERATIONS(UIViewArmory, OpenBuildings, OpenTabs, OpenResources, OnBtnCloseClicked)

void UIViewArmory::OnCreated() {
    UIView::OnCreated();
    UNBUILT;
}
void UIViewArmory::OnEnabled() {
    UIView::OnEnabled();
    UNBUILT;
}
void UIViewArmory::OnDisabled() {
    UIView::OnDisabled();
    UNBUILT;
}
void UIViewArmory::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIViewArmory::OpenTabs(int index) { UNBUILT; }
void UIViewArmory::OpenResources(int index) { UNBUILT; }
void UIViewArmory::RefeshStateNoticeTabs() { UNBUILT; }
void UIViewArmory::OnBtnCloseClicked() { UNBUILT; }
