/*
 * Declares by name the fields and operations of the inventory tabs for consumables and
 * decorations, along with the records that the decoration list arrives in. Two lookups work on
 * that data: one turns the rarity text of a DecorationItem into the market's enum, the other finds
 * an item by id in the decorationItems of UIInventoryDecorations. The names in the lists are those
 * of the members themselves, so whoever renames a member has to change it here too.
 */
#include "game/hud/OverviewInventory.h"

#include "game/data/definitions/DecorationDatabase.h"
#include "game/market/MarketConsumables.h"
#include "game/market/MarketPlaceItemData.h"
#include "game/market/MarketRecords.h"
#include "game/market/RemoteImages.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIBaseConsumables, BASE(Component), mainContent, emptyContent, txtLevel, txtName, txtRarity, iconRarity,
       borderRarity, efficeRarity, bigIconLoader, uiStatConsumable, btnUse, btnDetail, txtCooldown, txtBtnUse,
       unitTemplate, emptySlot, listCacheUnit, listCacheEmptySlot, listMyConsumable, selectedItem)
OPERATIONS(UIBaseConsumables, UpdateSelectedUnit, OnBtnUse, OnBtnDetail)
FIELDS(DecorationItem, id, decorationType, level, maxLevel, rarity, webType)
FIELDS(GetDecorationListResponse, decorationItems)
FIELDS(UIInventoryDecorationSlot, BASE(Component), button, empty, index, levelText, placeSign, imageLoader, view,
       startIndex)
OPERATIONS(UIInventoryDecorationSlot, Refresh)
FIELDS(UIInventoryDecorationRow, BASE(Component), slots)
FIELDS(UIInventoryDecorations, BASE(UITabScrollElement), contentGroup, emptyContentGroup, loadingContentGroup, title,
       level, rarityText, rarityIcon, borderRarity, efficeRarity, imageLoader, placeButton, unplaceButton, loopListView,
       rowTemplate, minimumRowCount, rowCount, SelectingDecorationItemIndex, selectedSlot, selectedItem)
OPERATIONS(UIInventoryDecorations, GetDataAndRefresh, RefreshDecorationItems, RefreshDisplay, ShowDetails, Place,
           GoToDecoration)

void UIBaseConsumables::InitData(const List<Shared<MarketPlaceItemData>>& listData) { UNBUILT; }
void UIBaseConsumables::SelectUnit(UIGameButton* button) { UNBUILT; }
void UIBaseConsumables::UpdateSelectedUnit() { UNBUILT; }
void UIBaseConsumables::OnBtnUse() { UNBUILT; }
void UIBaseConsumables::OnBtnDetail() { UNBUILT; }
void UIBaseConsumables::OnCreated() { UNBUILT; }
// The text has to match exactly, in lower case: "epic" gives EPIC, while "Epic", an empty text or
// a rarity this chain does not know falls through to COMMON. A new rarity therefore needs its own
// branch here, or its items pass for common ones without any error.
MarketItemRarity DecorationItem::GetMarketRarity() const {
    return rarity == "rare"        ? MarketItemRarity::RARE
           : rarity == "epic"      ? MarketItemRarity::EPIC
           : rarity == "legendary" ? MarketItemRarity::LEGENDARY
                                   : MarketItemRarity::COMMON;
}
void UIInventoryDecorationSlot::Refresh() { UNBUILT; }
void UIInventoryDecorationSlot::OnCreated() { UNBUILT; }
void UIInventoryDecorations::RequestGetDecorationList(int decorationType,
                                                      std::function<void(Shared<GetDecorationListResponse>)> callback) {
    UNBUILT;
}
// Goes through the list and compares ids, so the cost grows with the number of decorations. The
// result shares the item with the list: a change made through it shows in decorationItems too.
Shared<DecorationItem> UIInventoryDecorations::GetDecorationItem(const std::string& id) {
    auto* found = decorationItems.Find([&](auto& item) { return item->id == id; });
    // Find gives a pointer into the list, or null when no id matches. Callers get an empty pointer
    // for an unknown id and have to check it.
    return found ? *found : nullptr;
}
void UIInventoryDecorations::GetDataAndRefresh() { UNBUILT; }
void UIInventoryDecorations::RefreshDecorationItems() { UNBUILT; }
void UIInventoryDecorations::SetSelectedSlot(UIGameButton* slot, int index) { UNBUILT; }
void UIInventoryDecorations::RefreshDisplay() { UNBUILT; }
void UIInventoryDecorations::ShowDetails() { UNBUILT; }
void UIInventoryDecorations::Place() { UNBUILT; }
void UIInventoryDecorations::GoToDecoration() { UNBUILT; }
void UIInventoryDecorations::OnTriggerLoadContent() { UNBUILT; }
void UIInventoryDecorations::OnCreated() { UNBUILT; }
