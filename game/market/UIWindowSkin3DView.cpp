#include "game/market/UIWindowSkin3DView.h"

#include "game/market/MarketPlaceItemData.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(UIWindowSkin3DView, BASE(UIWindow))
FIELDS(Skin3DView, BASE(UIView), txtNameColor, txtNameItem, txtTypeSkin, txtDescription, txtPrice, modelParent, lineBg,
       itemData)
void UIWindowSkin3DView::TryOpenWithData(const Shared<MarketPlaceItemData>& itemData) { UNBUILT; }
void Skin3DView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
