/*
 * Declares the inventory's item panel, a small item tile and the catalogue's item panel. Each
 * keeps the item it was last given, because its button handlers run later and take the item from
 * there. Their Init or SetInfo therefore has to come before a press can do anything useful.
 */
#pragma once
#include "game/Game.h"

class ButtonInventoryItem;
class Global_Item;
class UIAttachmentInfo;
class UIGameButton;
class UIGearRender;
class UIIntSlider;
class UIStats;
struct AttachmentServerData;
struct CollectionItem;

// The inventory's panel about an item, with the button that uses it.
class UIBasicItemInfo : public Component {
public:
    Shared<CollectionItem> assignedData;
    Ref<Image> _icon, _categoryIcon;
    Ref<Label> _name, _category, _rarity, _description;
    Ref<UIGameButton> _buttonUse;
    Ref<Label> _buttonUseText;
    // Optional; without it one item is used at a time.
    Ref<UIIntSlider> _amountPicker;
    Ref<UIGameButton> _buttonMaxAmount;
    Ref<ButtonInventoryItem> _buttonVisual;

    void Init(const std::string& id);
    void Init(const Shared<CollectionItem>& item);
    void OnMaxAmount();
    void Use();
    void OnCreated() override;
};

// A small tile of an item; its setters chain.
class UIBasicItem : public Component {
public:
    Ref<Image> _icon;
    Ref<Label> _name, _amount;
    Ref<Global_Item> _global;
    Shared<CollectionItem> _data;

    Ptr<Global_Item> global() const { return _global; }
    // The level goes to the item visual only, not to a label of the tile.
    Ptr<UIBasicItem> Init(const std::string& id, int levelValue);
    Ptr<UIBasicItem> SetValue(const std::string& value);
    Ptr<UIBasicItem> SetNewType();
    void SetName(const std::string& customName);
    void OnButtonPress(Ptr<SceneObject> origin);
};

// Shows a catalogue entry in one of two layouts, weaponParent for gear and defaultParent for the
// rest.
class UICollectionItemInfo : public Component {
public:
    Shared<CollectionItem> _assignedCollectionItem;
    Ref<Label> itemName, itemLevel, itemType, itemRarity, infoDescription;
    Ref<Image> itemIcon, itemTypeIcon, itemNameBanner;
    Ref<SceneObject> levelContainer;
    Ref<UIStats> weaponStats;
    Ref<SceneObject> weaponVisual;
    Ref<Image> weaponBackground;
    Ref<UIGearRender> _gearRender;
    Ref<SceneObject> weaponParent, defaultParent;
    Ref<Image> WeaponSmallIconImage;
    Ref<Label> ModNameText, WeaponTypeText, WeaponRarityText;
    Ref<Image> WeaponTypeIcon, WeaponModImage;
    Ref<SceneObject> weaponModuleParent;
    Ref<UIAttachmentInfo> _attachmentInfo;
    // The piece built from the gear entry shown last, null before the first one.
    Shared<AttachmentServerData> lastSelectedAttachment;

    void SetInfo(const Shared<CollectionItem>& data);
    void OnShowModInfo();
};
