#include "game/hud/UIInventoryDecorations.h"

#include "game/market/MarketRecords.h"

FIELDS(DecorationItem, id, decorationType, level, maxLevel, rarity, webType)
FIELDS(GetDecorationListResponse, decorationItems)
FIELDS(UIInventoryDecorationSlot, button, empty, index, levelText, placeSign, imageLoader, view, startIndex)
OPERATIONS(UIInventoryDecorationSlot, Refresh)
FIELDS(UIInventoryDecorationRow, slots)
FIELDS(UIInventoryDecorations, BASE(UITabScrollElement), contentGroup, emptyContentGroup, loadingContentGroup, title,
       level, rarityText, rarityIcon, borderRarity, efficeRarity, imageLoader, placeButton, unplaceButton, loopListView,
       rowTemplate, minimumRowCount, rowCount, SelectingDecorationItemIndex, selectedSlot, selectedItem)
OPERATIONS(UIInventoryDecorations, GetDataAndRefresh, RefreshDecorationItems, RefreshDisplay, ShowDetails, Place,
           GoToDecoration)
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
Shared<DecorationItem> UIInventoryDecorations::GetDecorationItem(const std::string& id) {
    auto found = decorationItems.Find([&](auto& item) { return item->id == id; });
    return found ? *found : nullptr;
}
void UIInventoryDecorations::GetDataAndRefresh() { UNBUILT; }
void UIInventoryDecorations::RefreshDecorationItems() { UNBUILT; }
void UIInventoryDecorations::SetSelectedSlot(Ptr<UIGameButton> slot, int index) { UNBUILT; }
void UIInventoryDecorations::RefreshDisplay() { UNBUILT; }
void UIInventoryDecorations::ShowDetails() { UNBUILT; }
void UIInventoryDecorations::Place() { UNBUILT; }
void UIInventoryDecorations::GoToDecoration() { UNBUILT; }
void UIInventoryDecorations::OnTriggerLoadContent() { UNBUILT; }
void UIInventoryDecorations::OnCreated() { UNBUILT; }
