#include "game/alliance/UIPopupFamilyHelp.h"

FIELDS(UIPopupFamilyHelp, BASE(UIWindow))
FIELDS(UIFamilyHelpView, BASE(UIView), itemTemplate, itemHolder, holderNothing, holderSomething, helpButton)
OPERATIONS(UIFamilyHelpView, OnHelp)

void UIPopupFamilyHelp::Open() {
    UIWindow::Open();
    UNBUILT;
}

void UIFamilyHelpView::Init() { UNBUILT; }
void UIFamilyHelpView::OnHelp() { UNBUILT; }
