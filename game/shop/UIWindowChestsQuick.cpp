/*
 * Names the window's fields and operation for the macros, and passes Open on to the base window.
 */
#include "game/shop/UIWindowChestsQuick.h"

FIELDS(UIWindowChestsQuick, BASE(UIWindow), chestPrefab, chestHolder)
OPERATIONS(UIWindowChestsQuick, OnUpdateChestExtraValues)

void UIWindowChestsQuick::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowChestsQuick::OnInitChestBaseData() { UNBUILT; }
void UIWindowChestsQuick::OnUpdateChestExtraValues() { UNBUILT; }
