#include "game/alliance/UIPopupNewAliance.h"

FIELDS(UIPopupNewAliance, BASE(UIWindow))
FIELDS(UIFamilyCreateOrJoinView, BASE(UIView))
OPERATIONS(UIFamilyCreateOrJoinView, OnCreateNew, OnFind)

void UIFamilyCreateOrJoinView::OnCreateNew() { UNBUILT; }
void UIFamilyCreateOrJoinView::OnFind() { UNBUILT; }
