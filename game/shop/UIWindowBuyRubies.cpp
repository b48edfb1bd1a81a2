#include "game/shop/UIWindowBuyRubies.h"

FIELDS(UIBuyGemsView, BASE(UIView))
OPERATIONS(UIBuyGemsView, OnButtonOk)
void UIBuyGemsView::OnButtonOk() { UNBUILT; }

FIELDS(UIWindowBuyRubies, BASE(UIWindow))

void UIWindowBuyRubies::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowBuyRubies::Close() {
    UIWindow::Close();
    UNBUILT;
}
