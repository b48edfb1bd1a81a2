#pragma once
#include "game/Game.h"

class UIBuildingRequirementItem;
class UIButton;
class UIWindowGunsmith;
struct CraftingData;
enum class CollectionItemRarity;

// The card of one gear material, as content describes it.
struct CraftingItemData {
    bool disabled = false;
    Color colorEdge, colorBase, colorGradient;
    CollectionItemRarity rarity{};

    Shared<CraftingData> ServerData() const;
    int64_t CraftingEndTime() const;
    static std::string GetItemId(CollectionItemRarity itemRarity);
    static std::string GetGearMaterialName(CollectionItemRarity itemRarity);
};

class UICraftingItem : public Component {
public:
    enum class State { CanCraft = 0, Crafting = 1, CanClaim = 2 };
    struct RewardData {
        int itemId = 0;
        int amount = 0;
    };

    Ref<Image> shadow, _imgIcon;
    Ref<Label> _txtTitle, _txtCount;
    Ref<Image> _imgRequirementsIcon;
    Ref<Label> _txtRequirementsAmount;
    Ref<UIBuildingRequirementItem> _buildingRequirement;
    Ref<UIButton> _btnCraft;
    Ref<Label> _txtCraftTime;
    Ref<Image> _imgBackgroundEdge, _imgBackgroundBase, _imgBackgroundGradient;
    Ref<Label> _txtProgressValue;
    Ref<UIRect> _imgProgressFill;
    Ref<Label> _txtFinishNowCost;
    Ref<SceneObject> _containerCraftable, _containerInProgress, _containerClaim;
    Ref<CanvasGroup> _cg;
    Shared<CraftingData> _data;
    int64_t _endTime = 0;

    Ptr<UIWindowGunsmith> GunsmithWindow() const;
    void Init(const Shared<CraftingItemData>& data);
    void Refresh();
    void SetState(State value);
    void OnButtonCraft();
};

// Turns gear materials into the next better ones.
class UIGunsmithCrafting : public Component {
public:
    List<Shared<CraftingItemData>> items;
    Ref<UICraftingItem> _templateItem;

    Ptr<UIWindowGunsmith> GunsmithWindow() const;
    void Open();
    void Close();
    void Refresh();

    void OnEnabled() override { Open(); }
    void OnDisabled() override { Close(); }
};
