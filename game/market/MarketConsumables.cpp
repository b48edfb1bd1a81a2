#include "game/market/MarketConsumables.h"

#include "game/ui/widgets/UIGameButton.h"

FIELDS(ConsumableUnitItem, txtQuantity, txtLevel, iconItem, blackBg, Data, button)
OPERATIONS(ConsumableUnitItem, Refresh, UpdateInteractableUseItem)
FIELDS(UIStatConsumable, txtValueEffect, valueEffectBar, txtCooldown, cooldownBar, txtEffectDuration, effectDurationBar,
       iconConsumable, txtHQLevelRequire, txtItemType, txtDescription)
FIELDS(UIMarketConsumables, tabs, commonConsumables, rareConsumables, epicConsumables, legendConsumables, currentTab,
       consumableDatas)
OPERATIONS(UIMarketConsumables, Init)

void ConsumableUnitItem::Init(const Shared<MarketPlaceItemData>& data) { UNBUILT; }
void ConsumableUnitItem::Refresh() { UNBUILT; }
void ConsumableUnitItem::UpdateInteractableUseItem() { UNBUILT; }
void UIStatConsumable::Init(const Shared<MarketPlaceDatabase::ConsumableItemConfig>& configItem) { UNBUILT; }
void UIMarketConsumables::Init() { UNBUILT; }
