/*
 * Declares the popups in which items are used, bought, dismantled or recalibrated. They hold
 * references to their widgets and the few values that their buttons need later. The panels and
 * data types are only named here, which keeps their headers out of every file that includes this
 * one.
 */
#pragma once
#include "game/hud/HoveringPopup.h"

class DefenseEventData;
class UIAddGunsmithCoin;
class UIAttachmentInfo;
class UIBasicItemInfo;
class UIFamilyShopInfo;
class UIGameButton;
// Declared without its values, a scoped enum still has a known size, so _type below can be a
// member and start at zero.
enum class CollectionItemType;
enum class UIFamilyShopInfo_FamilyButtonAction;
struct ChestItem;
struct CollectionItem;
struct UIWindowNewShop_NewFamilyShopItem;

// Popups in which the player does something with an item.

// Coins on a sub-stat, and its recalibration.
class HoveringGunsmithCoins : public HoveringPopup {
public:
    Ref<Label> _name;
    Ref<Image> _icon;
    List<Ref<UIAddGunsmithCoin>> _coins;
    Ref<Label> _paidPrice;
    Ref<UIGameButton> _buttonFree, _buttonPaid;
    // Set by Init from the rarity of the gear and charged later by RecalibreatePaid.
    int recalibrationPrice = 0;
    std::string _substatId;

    Ptr<HoveringGunsmithCoins> Init(const std::string& substatId);
    void RecalibrateFree();
    void RecalibreatePaid();
};

// Offers to use as many of an item as the caller says is possible. The maximum isn't worked out
// here.
class HoveringUseAmount : public HoveringPopup {
public:
    Ref<Label> _maxAmountLabel;
    int _maxAmount = 0;
    CollectionItemType _type{};

    Ptr<HoveringUseAmount> Init(int maxAmount, CollectionItemType type);
    void UseMax();
};

// Three packs of coins for the event in which waves attack.
class HoveringDefenseEventRefill : public HoveringPopup {
public:
    Ref<Label> refillTitle;
    Ref<UIGameButton> button1, button2, button3;
    Ref<Image> sprite1, sprite2, sprite3;
    Ref<Label> coins1, coins2, coins3, price1, price2, price3;

    Ptr<HoveringDefenseEventRefill> Initialize(Ptr<DefenseEventData> data, const std::string& eventId);
    void OnRefill1();
    void OnRefill2();
    void OnRefill3();
};

// A card to look at only, without buttons of its own here.
class HoveringInventoryQuickView : public HoveringPopup {
public:
    Ref<UIAttachmentInfo> info;

    Ptr<HoveringInventoryQuickView> Initialize(const Shared<ChestItem>& item, const Shared<CollectionItem>& cItem);
};

// An attachment's card; the caller decides through canDismantle whether it may be taken apart from
// here.
class HoveringAttachmentInfo : public HoveringPopup {
public:
    Ref<UIAttachmentInfo> info;
    Ref<UIGameButton> dismantleButton;

    Ptr<HoveringAttachmentInfo> Init(const std::string& id, bool canDismantle);
    void Dismantle();
};

// An item's card, filled from its id alone. Closing comes before either action.
class HoveringBasicItemInfo : public HoveringPopup {
public:
    Ref<UIBasicItemInfo> info;

    Ptr<HoveringBasicItemInfo> Init(const std::string& id);
    void Use();
    void OpenChest();
};

// A shop item with a picker for the amount. The buying is left to the callbacks, which can ask
// AmountValue how many were chosen.
class HoveringFamilyShopItem : public HoveringPopup {
public:
    Ref<UIFamilyShopInfo> item;

    int AmountValue() const;
    Ptr<HoveringFamilyShopItem> Init(const Shared<UIWindowNewShop_NewFamilyShopItem>& data,
                                     UIFamilyShopInfo_FamilyButtonAction action, std::function<void()> callback,
                                     bool canInteract, const std::string& noInteractMessage, bool showMaxButton);
    Ptr<HoveringFamilyShopItem> InitSecond(UIFamilyShopInfo_FamilyButtonAction action, std::function<void()> callback);
    void Use();
};
