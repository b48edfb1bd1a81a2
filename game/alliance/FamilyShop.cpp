/*
 * Connects the family shop, its item tiles, the item panel, the purchase history and the gift pack
 * view to their widgets and handlers through the lists at the top. The shop window lists no
 * widgets of its own, since those sit in the view. History comes in two record types, one for shop
 * purchases and stocking and one for the exchange, each with its own row class. The isShopView
 * flag is static, so it is shared by all history popups and starts as false.
 */
#include "game/alliance/FamilyShop.h"

#include "game/alliance/FamilyExchange.h"
#include "game/alliance/FamilyFlag.h"
#include "game/alliance/FamilyRows.h"
#include "game/gear/ui/Global_Item.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/gear/ui/ItemInfoPanels.h"
#include "game/social/ChatMessage.h"
#include "game/ui/widgets/Sliders.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

// The lists must match the class members by name. The history record's fields, such as itemId and
// purchasedAt, are listed as well, so renaming one of them means changing it here too. The button
// actions in the ENUM list start with None.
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
FIELDS(UIPopupShopHistory_FamilyHistoryData, itemId, quantity, purchasedBy, purchasedAt, stockedBy, stockedAt)
FIELDS(UIPopupShopHistory_FamilyHistoryList, items)
FIELDS(UIPopupShopHistory, BASE(UIWindow))
FIELDS(FamilyShopHistoryItem, userInfo, textUserName, timeStamp_land, indexField, item_land, message)
FIELDS(UIBMStockHistoryItem, _user, _time, _info, _name)
FIELDS(UIFamilyShopHistoryView, BASE(UIView), itemTemplate, exchangeItemTemplate, itemParent, header)
FIELDS(UIFamilyPackPurchaseView, BASE(UIView), memberParent, memberTemplate, familyFlag, familyName, giftParent,
       giftTemplate, textPrice, textMessage)
OPERATIONS(UIFamilyPackPurchaseView, OnButtonOk, OnInitAlliance, OnInitMembers, OnInitGift)

bool UIPopupShopHistory::isShopView;

void UIWindowFamilyShop::Open(int index) { UNBUILT; }
void UIWindowFamilyShop::Close() {
    // The base class closes first, so a step added after this line runs on a window that has
    // already been through UIWindow::Close and should not count on it being open.
    UIWindow::Close();
    UNBUILT;
}
void UIWindowFamilyShop::RefreshResources() { UNBUILT; }
UIExchange* UIWindowFamilyShop::ExchangeContent() { return UNBUILT; }

void UIFamilyShopView::OnClose() {
    // As with the window, the base part of closing comes before the view's own.
    UIView::OnClose();
    UNBUILT;
}
void UIFamilyShopView::Open(int index) { UNBUILT; }
void UIFamilyShopView::OpenSection(int index) { UNBUILT; }
void UIFamilyShopView::RefreshResources() { UNBUILT; }
void UIFamilyShopView::ShowHistory() { UNBUILT; }
void UIFamilyShopView::SetRefreshTime() { UNBUILT; }
void UIFamilyShopView::OnShowInfoHint() { UNBUILT; }

// The record is passed as a constant reference to a shared pointer, so the call itself takes no
// ownership; a tile that needs the item later has to keep its own copy of the pointer.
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

// The callback is taken by value, so the caller's own function object need not outlive the call.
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
// The label is an argument instead of a fixed member, which leaves the wording of an action
// independent of which of the panel's two buttons shows it.
void UIFamilyShopInfo::OnSetButtonText(UIFamilyShopInfo_FamilyButtonAction action, Label* text) { UNBUILT; }
void UIFamilyShopInfo::OnSetButtonValue(UIFamilyShopInfo_FamilyButtonAction action, Label* text, Image* icon,
                                        int amount) {
    UNBUILT;
}

void UIPopupShopHistory::OnInitData(bool shopView) { UNBUILT; }

void FamilyShopHistoryItem::Initialize(const Shared<UIPopupShopHistory_FamilyHistoryData>& data, int indexValue,
                                       bool shopView) {
    UNBUILT;
}

// Takes the exchange's record type, which is not interchangeable with the shop history record used
// by FamilyShopHistoryItem.
void UIBMStockHistoryItem::Init(const Shared<FamilyInfo_ExchangeHistoryData>& data) { UNBUILT; }

void UIFamilyShopHistoryView::OnOpen() {
    // The base opening comes first here too, ahead of anything that touches the item list.
    UIView::OnOpen();
    UNBUILT;
}
void UIFamilyShopHistoryView::InitExchangeHistory(HandledNetworkResponse& answer) { UNBUILT; }
void UIFamilyShopHistoryView::InitShopHistroy(HandledNetworkResponse& answer) { UNBUILT; }
void UIFamilyShopHistoryView::ClearItems() { UNBUILT; }
// Compares two exchange records and answers yes or no, the shape a sorting call expects. Shop
// history records are a different type and cannot be passed.
bool UIFamilyShopHistoryView::SortByTime(const Shared<FamilyInfo_ExchangeHistoryData>& a,
                                         const Shared<FamilyInfo_ExchangeHistoryData>& b) {
    return UNBUILT;
}

void UIFamilyPackPurchaseView::Open(const Shared<ShopPacks_Pack>& pack) { UNBUILT; }
void UIFamilyPackPurchaseView::OnInitAlliance() { UNBUILT; }
void UIFamilyPackPurchaseView::OnInitMembers() { UNBUILT; }
void UIFamilyPackPurchaseView::OnInitGift() { UNBUILT; }
