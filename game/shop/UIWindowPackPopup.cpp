#include "game/shop/UIWindowPackPopup.h"

#include "game/core/hub/GameUI.h"
#include "game/data/records/ShopPacks.h"

FIELDS(UIOfferPackView, BASE(UIView), packHolder, PopupContent, LimitedTimeOverlay, LimitedTimeOverlayTimer,
       LimitedTimeOverlayText, HolderOutline)

Shared<ShopPacks_Pack> UIOfferPackView::_data() const { return GameUI::GetWindow<UIWindowPackPopup>()->data; }
Ptr<InAppPurchaseOfferData> UIOfferPackView::_inAppData() const {
    return GameUI::GetWindow<UIWindowPackPopup>()->inAppData;
}
void UIOfferPackView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIOfferPackView::TogggleLimitedTimeOverlay(bool state, int64_t expire) { UNBUILT; }

FIELDS(UIWindowPackPopup, BASE(UIWindow))
OPERATIONS(UIWindowPackPopup, OnOpenWithPackID)

void UIWindowPackPopup::OnOpenWithPackID(const std::string& offerID) { UNBUILT; }
