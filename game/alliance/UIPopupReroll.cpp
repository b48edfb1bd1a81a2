#include "game/alliance/UIPopupReroll.h"

FIELDS(UIPopupReroll, BASE(UIWindow), textCost, buttonGame)
OPERATIONS(UIPopupReroll, OnButtonOk)

void UIPopupReroll::Open(int cost, std::function<void(bool)> callback) { UNBUILT; }
void UIPopupReroll::OnButtonOk() { UNBUILT; }
void UIPopupReroll::Close() {
    UIWindow::Close();
    UNBUILT;
}
