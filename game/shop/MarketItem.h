#pragma once
#include "game/Game.h"

class UIGameButton;
class UIItemInfo;
enum class ResourceType;
struct CollectionItem;
struct HandledNetworkResponse;

// What the black market offers in one of its places.
struct MarketItemData {
    std::string id, itemId, itemName;  // the name is for items that the game doesn't know yet
    int itemLevel = 0;
    int quantity = 0, purchaseQuantity = 1;
    std::string currency;
    int cost = 0;
    int vipLevel = 0;  // that opens the place
    bool bought = false;

    ResourceType Resource() const;
};

class MarketItem : public Component {
public:
    Ref<SceneObject> holderLocked, holderAvailable, holderSkidka, holderBought;
    Ref<UIGameButton> holderButton;
    Ref<Label> textLocked, textItemName, textSkidka, textPrice;
    Ref<Image> currencyImage;
    Ref<UIItemInfo> _itemIcon;

    Shared<MarketItemData> itemData;
    int _price = 0;
    bool _useAmount = false;  // the price is that of a piece

    void OnInitData(const Shared<MarketItemData>& data, float discount);
    void OnPurchaseVip();
    void OnSetLocked(int levelReq);
    void OnSetBroken();  // nobody knows how to pay for it

private:
    void Buy(const Shared<MarketItemData>& data, int price);
    int Total() const { return _useAmount ? _price * itemData->quantity : _price; }
};
