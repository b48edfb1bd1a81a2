/*
 * Fills one place of the black market and buys what it offers. OnInitData takes an offer and a
 * discount, works out the price and picks the available, bought or broken look. OnSetLocked has to
 * come after it, since OnInitData hides the lock. A purchase fixes the offer and the total at the
 * press, asks CashManager, and sends the request. A successful answer takes the payment, hands out
 * the item and marks the offer as bought.
 */
#include "game/shop/MarketItem.h"

#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/Global_Item.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/rules/Prices.h"
#include "game/shop/RewardItemUtility.h"
#include "game/shop/UIWindowNewShop.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(MarketItemData, id, itemId, itemName, itemLevel, quantity, purchaseQuantity, currency, cost, vipLevel, bought)
FIELDS(MarketItem, holderLocked, holderAvailable, holderSkidka, holderBought, holderButton, textLocked, textItemName,
       textSkidka, textPrice, currencyImage, _itemIcon, _useAmount)
OPERATIONS(MarketItem, OnPurchaseVip)

ResourceType MarketItemData::Resource() const {
    static const Map<std::string, ResourceType> resources{{"Cash", ResourceType::Cash},
                                                          {"Gold", ResourceType::Gold},
                                                          {"Market Credits", ResourceType::MarketCredits},
                                                          {"Power", ResourceType::Power}};
    // A currency that isn't in the table gives None, and OnInitData then shows the card as broken.
    return resources.Get(currency, ResourceType::None);
}

void MarketItem::OnInitData(const Shared<MarketItemData>& data, float discount) {
    itemData = data;
    // Kept without the quantity, which Total() adds where _useAmount is set: a price of 20 for 5
    // pieces makes 100. Total() reads itemData, so both must be set before the price is written.
    _price = Rules::Discounted(data->cost, discount);
    auto known = Managers::Collection()->GetItemDataById(data->itemId);
    // Clears what the icon showed before. The lookup may find nothing, and then the card keeps to
    // the name and quantity that came with the offer.
    _itemIcon->assignedData = nullptr;
    _itemIcon->itemVisual()->SetAsUnknown();
    _itemIcon->itemVisual()->OnSetBottomText(Format("x{0}", data->quantity));
    _itemIcon->Initialize(known, data->quantity, data->itemLevel);
    textItemName->SetText(known ? known->GetNameWithValue() : data->itemName);
    currencyImage->SetSprite(Database::Sprites()->GetResourceSprite(data->Resource()));
    textPrice->SetText(GameUtility::NumberToString(Total()));
    // The small addition keeps rounding errors from costing a percent: 28.9999 would be cut to 28,
    // but 29.0009 gives 29. True fractions are still dropped, so 12.5 shows as 12.
    textSkidka->SetText(Format("-{0}%", ToInt(std::floor(discount * 100 + 0.001f))));
    holderSkidka->SetActive(discount > 0);
    holderLocked->SetActive(false);
    holderAvailable->SetActive(!data->bought);
    holderBought->SetActive(data->bought);
    // An offer with quantity 0 stays visible, but its button is turned off.
    bool isThere = data->quantity > 0;
    holderButton->SetInteractionState(isThere, isThere ? 1 : 0.5f);
    // Has to stay last, because it overrides the holders set above.
    if (data->Resource() == ResourceType::None) OnSetBroken();
}
void MarketItem::OnSetBroken() {
    holderAvailable->SetActive(false);
    holderLocked->SetActive(true);
    textLocked->SetKey("something_wrong");
}
void MarketItem::OnSetLocked(int levelReq) {
    holderAvailable->SetActive(false);
    holderLocked->SetActive(true);
    textLocked->SetText(Words("market_item_locked", ToText(levelReq)));
}

void MarketItem::OnPurchaseVip() { Buy(itemData, Total()); }
void MarketItem::Buy(const Shared<MarketItemData>& data, int price) {
    std::function<void()> again = Bound(this, [=, this] { Buy(data, price); });  // the market may change meanwhile
    // Tested on each try, since the offer may have been bought while a repeat was waiting. A
    // bought offer returns before CashManager is asked.
    if (data->bought || !CashManager::Agrees({.price = price, .resource = data->Resource()}, again)) return;
    // Keeps the offer and the price of the press, so that the payment matches what was asked for
    // even if the card shows something else by then.
    auto bought = [card = Ref(this), data, price](HandledNetworkResponse& response) {
        if (!response.IsSuccessfull) return response.ShowErrorMessage();
        CashManager::PayWithCash(price, data->Resource());
        RewardItemUtility::Receive(response.GetData<UIWindowNewShop_ServerResponseForItem>().item, true);
        data->bought = true;
        // Payment, item and the bought mark are done with by now. Just the looks depend on the
        // card, and they change only if it still shows this offer.
        if (!card || card->itemData != data) return;
        card->holderAvailable->SetActive(false);
        card->holderBought->SetActive(true);
    };
    Network::HandledRequest()->RequestBlackMarketVipItem(data->itemId, data->purchaseQuantity, data->id, Free(bought));
}
