#include "game/market/UIMarketSkins.h"

#include "game/market/MarketPlaceItemData.h"
#include "game/market/MarketRecords.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UISkinItem, solidBg, gradinentBg, glowBg, lineBg, banner, txttotalSkin, txtCollectionName, bgTotalSkin,
       txtColorName, iconColor, selectedUnit, txtSelectedUnitName, iconSelectedUnit, txtRaritySelectedSkin,
       iconRaritySelectedSkin, borderRaritySelectedSkin, efficeRaritySelectedSkin, btnViewCollection, btnBuyNow,
       btnViewItem, unitTemplate, levelDropdown, selectedPrice, selectedUnitData, listCacheUnit, listItemData, color)
OPERATIONS(UISkinItem, OpenViewCollection, BuyNow, ViewItem)
FIELDS(UIMarketSkins, skinItemTemplate, listCacheSkinItem, skinItemData, filterData)
OPERATIONS(UIMarketSkins, Init)
void UISkinItem::Init(const List<Shared<MarketPlaceItemData>>& listData) { UNBUILT; }
void UISkinItem::OpenViewCollection() { UNBUILT; }
void UISkinItem::BuyNow() { UNBUILT; }
void UISkinItem::ViewItem() { UNBUILT; }
void UIMarketSkins::Init() { UNBUILT; }
