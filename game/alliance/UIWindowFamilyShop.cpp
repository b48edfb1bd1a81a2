#include "game/alliance/UIWindowFamilyShop.h"

FIELDS(UIWindowFamilyShop, BASE(UIWindow))
FIELDS(UIFamilyShopView, BASE(UIView), tabButtons, exchangeContent, familyCash, userCredits, allianceCash,
       allianceTechPoints, allianceCredits, techPoints, bmCredits, userGems, refreshTime)
OPERATIONS(UIFamilyShopView, OpenSection, ShowHistory, OnShowInfoHint)
FIELDS(FamilyShopItem, requestedHolder, lockedHolder, textItemDesc, containerFree, containerAssigned, containerLocked,
       lockedInfo, backgroundColor, info, holderExtraPrice, textPriceValue, iconPriceValue, itemVisual)
OPERATIONS(FamilyShopItem, OnSelect, OnManageRequested, OnManageLocked, OnShowFrame, OnHideFrame)
FIELDS(UIFamilyShopItem, title, price, icon, available)
OPERATIONS(UIFamilyShopItem, Buy)
ENUM(UIFamilyShopInfo_FamilyButtonAction, None, Request, Purchase, Stock, Reserve, UnReserve, MarketPurchase)
FIELDS(UIFamilyShopInfo, icon, typeIcon, textName, category, rarity, description, button, buttonText, valueText,
       valueIcon, buttonSecond, buttonSecondText, amountPicker, buttonMaxAmount)
OPERATIONS(UIFamilyShopInfo, OnClick, OnClickSecond, OnAmountChanged, OnMaxAmount)

void UIWindowFamilyShop::Open(int index) { UNBUILT; }
void UIWindowFamilyShop::Close() {
    UIWindow::Close();
    UNBUILT;
}
void UIWindowFamilyShop::RefreshResources() { UNBUILT; }
Ptr<UIExchange> UIWindowFamilyShop::ExchangeContent() { return UNBUILT; }

void UIFamilyShopView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIFamilyShopView::Open(int index) { UNBUILT; }
void UIFamilyShopView::OpenSection(int index) { UNBUILT; }
void UIFamilyShopView::RefreshResources() { UNBUILT; }
void UIFamilyShopView::ShowHistory() { UNBUILT; }
void UIFamilyShopView::SetRefreshTime() { UNBUILT; }
void UIFamilyShopView::OnShowInfoHint() { UNBUILT; }

void FamilyShopItem::OnAssignData(const Shared<UIWindowNewShop_NewFamilyShopItem>& _data, bool inventoryItem,
                                  bool unlimitedAmount) {
    UNBUILT;
}
void FamilyShopItem::SetAsFree() { UNBUILT; }
void FamilyShopItem::SetAsAssigned() { UNBUILT; }
void FamilyShopItem::SetLocked(int unlockLevel) { UNBUILT; }
void FamilyShopItem::SetLock() { UNBUILT; }
void FamilyShopItem::OnManageRequested(bool visible) { UNBUILT; }
void FamilyShopItem::OnManageLocked(bool visible) { UNBUILT; }
void FamilyShopItem::OnShowFrame() { UNBUILT; }
void FamilyShopItem::OnHideFrame() { UNBUILT; }

void UIFamilyShopInfo::Init(const Shared<UIWindowNewShop_NewFamilyShopItem>& data,
                            UIFamilyShopInfo_FamilyButtonAction action, std::function<void()> callback,
                            bool canInteract, const std::string& noInteractMessage, bool showMaxButton) {
    UNBUILT;
}
void UIFamilyShopInfo::InitSecond(UIFamilyShopInfo_FamilyButtonAction action, std::function<void()> callback) {
    UNBUILT;
}
void UIFamilyShopInfo::OnAmountChanged() { UNBUILT; }
void UIFamilyShopInfo::OnMaxAmount() { UNBUILT; }
void UIFamilyShopInfo::OnSetButtonText(UIFamilyShopInfo_FamilyButtonAction action, Ptr<Label> text) { UNBUILT; }
void UIFamilyShopInfo::OnSetButtonValue(UIFamilyShopInfo_FamilyButtonAction action, Ptr<Label> text, Ptr<Image> icon,
                                        int amount) {
    UNBUILT;
}
