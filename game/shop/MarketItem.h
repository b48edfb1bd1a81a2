#pragma once
#include "game/Game.h"

class UIGameButton;
class UIItemInfo;
enum class ResourceType;
struct CollectionItem;
struct HandledNetworkResponse;

// What the black market offers in one of its places.
struct MarketItemData {
    std::string id, itemId;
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
    Ref<UIItemInfo> _itemIcon;

    Shared<MarketItemData> itemData;
    int _price = 0;

    void OnInitData(const Shared<MarketItemData>& data, float discount);
    void OnPurchaseVip();
    void OnSetLocked(int levelReq);
};
