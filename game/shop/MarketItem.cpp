#include "game/shop/MarketItem.h"

#include "game/combat/sim/records/Kinds.h"

FIELDS(MarketItemData, id, itemId, itemLevel, itemName, quantity, purchaseQuantity, currency, cost, subStats, element,
       bought)
FIELDS(MarketItem, holderLocked, holderAvailable, holderButton, textLocked, textItemName, textItemAmount, textSkidka,
       textPrice, textValue, _itemIcon, holderSkidka, textPackAmount, _useAmount)
OPERATIONS(MarketItem, OnSelect, OnPurchaseVip, OnSetLocked, OnSetBroken)

ResourceType MarketItemData::Resource() const {
    return currency == "Cash"             ? ResourceType::Cash
           : currency == "Gold"           ? ResourceType::Gold
           : currency == "Market Credits" ? ResourceType::MarketCredits
           : currency == "Power"          ? ResourceType::Power
                                          : ResourceType::None;
}

void MarketItem::OnInitData(const Shared<MarketItemData>& data, float discount) { UNBUILT; }
void MarketItem::OnPurchaseVip() { UNBUILT; }
void MarketItem::OnSetLocked(int levelReq) { UNBUILT; }
void MarketItem::OnSetBroken() { UNBUILT; }
