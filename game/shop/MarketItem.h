#pragma once
#include "game/Game.h"

class CollectionItem;
class UIButton;
class UIItemInfo;
enum class ResourceType;
struct AttachmentServerData_SubStat;

struct MarketItemData {
    std::string id, itemId;
    int itemLevel = 0;
    std::string itemName;
    int quantity = 0, purchaseQuantity = 1;
    std::string currency;
    int cost = 0;
    List<Shared<AttachmentServerData_SubStat>> subStats;
    std::string element;
    bool bought = false;

    ResourceType Resource() const;
};

class MarketItem : public Component {
public:
    Ref<SceneObject> holderLocked, holderAvailable;
    Ref<UIButton> holderButton;
    Ref<Label> textLocked, textItemName, textItemAmount, textSkidka, textPrice, textValue;
    Ref<UIItemInfo> _itemIcon;
    Ref<SceneObject> holderSkidka;
    Ref<Label> textPackAmount;
    bool _useAmount = false;

    Shared<MarketItemData> itemData;
    Shared<CollectionItem> collectionItem;
    int _price = 0;

    void OnInitData(const Shared<MarketItemData>& data, float discount);
    void OnPurchaseVip();
    void OnSetLocked(int levelReq);
    void OnSetBroken();
    void OnSelect() {}
};
