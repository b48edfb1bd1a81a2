#include "game/basescreens/buildings/UIWindowDocks.h"

FIELDS(UIWindowDocks, BASE(UIWindow))
FIELDS(UIDocksView, BASE(UIView), dockItemTemplate, transformDockItems)

void UIWindowDocks::Open(int dockLevel) { UNBUILT; }

void UIDocksView::Init(int level) { UNBUILT; }
void UIDocksView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
