/*
 * Declares the tiles that stand for an item or a gear piece in lists and windows. ButtonItemBase
 * keeps the item, its amount and its visual, and sends Initialize, Refresh and presses through
 * virtual calls, so the inventory tile and the info tile put in their own behaviour.
 * ButtonAttachment is separate from that family: it works on a gear piece's server data and keeps
 * its own selection state.
 */
#pragma once
#include "game/Game.h"

class Global_Item;
class InventoryItemVisual;
class NotificationTarget;
class UIGameButton;
struct AttachmentServerData;
struct ChestItem;
struct CollectionItem;
enum class CollectionItemRarity;

// A tile that shows one item and can be pressed.
class ButtonItemBase : public Component {
public:
    Shared<CollectionItem> assignedData;
    Shared<ChestItem> chestData;
    Ref<NotificationTarget> notifTarget;
    Ref<UIGameButton> gameButton;
    Ref<Global_Item> _itemVisual;
    Shared<ChestItem> _chestItem;
    int amountWhenInitialized = 0, forcedLevelToShow = 0;

    Ptr<Global_Item> itemVisual() const { return _itemVisual; }
    virtual Ptr<ButtonItemBase> Initialize(const Shared<CollectionItem>& data, int amountOfItems, int levelToShow = 0,
                                           bool forceInventoryIcon = false, bool hide1Amount = false);
    virtual void Refresh();
    virtual void OnButtonPress();
    void OnParseItem(int amountOfItems, bool forceInventoryIcon, bool hide1Amount);
    void OnRefreshAmount();
    void AnimateSelection(bool state);
    void DisableButton();
    // Passes the stored item and amount with level 0 and both flags off, so a level or flag given
    // earlier is not repeated. The argument is a reference to assignedData itself, so an
    // Initialize must not clear that field before reading its parameter.
    void RefreshHard() { Initialize(assignedData, amountWhenInitialized, 0, false, false); }
};

class ButtonInventoryItem : public ButtonItemBase {
public:
    bool disableClick = false;

    bool _isSelected() const;
    void Refresh() override;
    void OnButtonPress() override;
    void UseAvatar();
    void UseKeys();
    void UseScrap();
    void UseChest();
};

// Tells about its item when pressed.
class UIItemInfo : public ButtonItemBase {
public:
    Ref<SceneObject> _origin;

    Ptr<ButtonItemBase> Initialize(const Shared<CollectionItem>& data, int amountOfItems, int levelToShow = 0,
                                   bool forceInventoryIcon = false, bool hide1Amount = false) override;
    void OnButtonPress() override;
    // The origin is stored first because the virtual press takes no argument and can find it only
    // in _origin.
    void OnButtonPress(Ptr<SceneObject> origin) {
        _origin = origin;
        OnButtonPress();
    }
};

// How many gear materials of a rarity the player holds.
class UIItemCounter : public Component {
public:
    CollectionItemRarity materialRarity{};
    Ref<Image> _imgIcon;
    Ref<Label> _txtAmount;

    void Refresh();
};

// A gear piece in a hero's weapon list.
class ButtonAttachment : public Component {
public:
    Shared<AttachmentServerData> assignedData;
    bool isSelected = false;
    Ref<SceneObject> sideHolder;
    Ref<Image> iconAssignedToCapo, weaponDataContainer;
    Ref<RawImage> rarityEffect;
    Ref<InventoryItemVisual> inventoryVisual;

    void Initialize(const Shared<AttachmentServerData>& data);
    // Hands Initialize a reference to its own field, so data and assignedData are the same object
    // during this call.
    void Refresh() { Initialize(assignedData); }
    // Switches only the side holder and leaves isSelected alone; OnSelect does the reverse, and
    // Deselect resets both.
    void AnimateSelection(bool state) { sideHolder->SetActive(state); }
    void OnSelect() { isSelected = true; }
    void Deselect() {
        isSelected = false;
        sideHolder->SetActive(false);
    }
    void OnPick() {}
};
