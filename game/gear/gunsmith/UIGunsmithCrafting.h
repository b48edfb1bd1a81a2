#pragma once
#include "game/Game.h"

class Global_Item;
class UIBuildingRequirementItem;
class UIButton;
struct CraftingData;
enum class CollectionItemRarity;

// What becomes of gear materials.
struct CraftingItemData {
    static std::string GetItemId(CollectionItemRarity itemRarity);            // empty for a rarity without material
    static Shared<CraftingData> ServerData(CollectionItemRarity itemRarity);  // how it is made, or none
};

class UICraftingItem : public Component {
public:
    CollectionItemRarity rarity{};  // of the material that it makes
    Ref<Global_Item> made, needed;
    Ref<Label> _txtTitle, _txtRequirementsAmount, _txtCraftTime;
    Ref<UIBuildingRequirementItem> _buildingRequirement;  // in place of the button: the gunsmith that it takes
    Ref<UIButton> _btnCraft;
    Shared<CraftingData> _data;

    void Refresh();
    void OnButtonCraft();
};

// Turns gear materials into the next better ones.
class UIGunsmithCrafting : public Component {
public:
    List<Ref<UICraftingItem>> items;

    void Refresh();

    void OnEnabled() override { Refresh(); }
};
