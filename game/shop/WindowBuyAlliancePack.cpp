#include "game/shop/WindowBuyAlliancePack.h"

FIELDS(UIFamilyPackPurchaseView, BASE(UIView), memberParent, memberTemplate, familyFlag, familyName, giftParent,
       giftTemplate, textPrice, textMessage)
OPERATIONS(UIFamilyPackPurchaseView, OnButtonOk, OnInitAlliance, OnInitMembers, OnInitGift)

void UIFamilyPackPurchaseView::Open(const Shared<ShopPacks_Pack>& pack) { UNBUILT; }
void UIFamilyPackPurchaseView::OnInitAlliance() { UNBUILT; }
void UIFamilyPackPurchaseView::OnInitMembers() { UNBUILT; }
void UIFamilyPackPurchaseView::OnInitGift() { UNBUILT; }

FIELDS(WindowBuyAlliancePack, BASE(UIWindow))

void WindowBuyAlliancePack::Open(const Shared<ShopPacks_Pack>& pack) { UNBUILT; }
