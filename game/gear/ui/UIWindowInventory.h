#pragma once
#include <map>
#include <typeindex>

#include "game/gear/gunsmith/UIDismantleModeInfo.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class ButtonInventoryItem;
class GenericInventory;
class UIAttachmentInfo;
class UIBasicItemInfo;
class UIInventoryCategoryContainer;
class UITabs;
enum class CapoClassType;
enum class CollectionItemRarity;
enum class CollectionItemType;
struct CollectionItem;
struct HandledNetworkResponse;

class UIInventoryView : public UIView {
public:
    Ref<UIBasicItemInfo> _basicInfoPanel;
    Ref<UIAttachmentInfo> _attachmentInfoPanel;
    Ref<GenericInventory> _gInventory;
    Ref<UITabs> _tabs;

    Shared<CollectionItem> assignedData() const;
    void ShowInfo(Ptr<ButtonInventoryItem> itemToShow, bool buttonClick);
    void OnTabClick(int type);
    void OnManageTab(const std::string& label, bool visible, bool forceVisible);
    void HighlightConentTab();
    void OnButtonOpenGunsmith();
    void OnUpgradeAttachment();
    void OnEquipAttachment();
    void OnDismantleAttachment();
};

// A section of the inventory: items of some kinds, or the gear of one hero class.
struct InventoryContentContainer {
    std::string label;
    Ref<Sprite> icon;
    CapoClassType capoClass{};
    List<CollectionItemType> itemCategorties;
    Ref<UIInventoryCategoryContainer> container;
};

// Everything the player holds, and what can be done with it.
class UIWindowInventory : public UIWindow {
public:
    using DismatleData = DismantleRewards;

    Shared<CollectionItem> assignedData;
    Ref<ButtonInventoryItem> currentSelectionItem;
    CollectionItemType _openType{-1};
    List<Shared<InventoryContentContainer>> itemContainers;

    UIWindowInventory() { viewAssetPath = "ui/gear/UIInventoryView"; }
    Ptr<GenericInventory> _gInventory();
    void Open() override { Init(CollectionItemType(-1)); }
    void Init(CollectionItemType type);
    void Initialize(bool resetScroll);
    void InitializeOther();
    void InitializeAttachments();
    void InitContainer(const Shared<InventoryContentContainer>& container, const List<Shared<CollectionItem>>& items);
    void ShowInfo(Ptr<ButtonInventoryItem> itemToShow, bool buttonClick);
    void ExtraItemAction(Ptr<ButtonInventoryItem> item);
    void AddItem(const std::string& itemId, int count, const std::string& uniqID);
    void OnActiveRemoved();
    void OnInventoryNeedsRefresh();
    bool AnyItemAvailable() const;
    void SetContainersAndInfo();
    void HighlightConentTab();
    void OnTabClick(int type);
    void OnManageTab(const std::string& label, bool visible, bool forceVisible);
    void Close() override;

    // ---- Using items. Each accept step goes on only when both flags are set.
    void UseCashPack(int amount) { OnAcceptUseCashPack(true, true, amount); }
    void UseElixirPack(int amount) { OnAcceptUseElixirPack(true, true, amount); }
    void UsePowerPack(int amount) { OnAcceptUsePowerPack(true, true, amount); }
    void UseVipPoints(int amount) { OnAcceptUseVipPoints(true, true, amount); }
    void UseGearPacks(int amount) { OnAcceptUseGearPack(true, true, amount); }
    void UseGoldPack(int amount) { OnAcceptUseGoldPack(true, true, amount); }
    void UseGoldCoinPack(int amount) { OnAcceptUseGoldCoinPack(true, true, amount); }
    void UseTimeBoosters(int amount) { OnAcceptUseTimeBoosters(true, true, amount); }
    void OnAcceptUseCashPack(bool confirmed, bool accepted, int amount);
    void OnAcceptUseElixirPack(bool confirmed, bool accepted, int amount);
    void OnAcceptUsePowerPack(bool confirmed, bool accepted, int amount);
    void OnAcceptUseVipPoints(bool confirmed, bool accepted, int amount);
    void OnAcceptUseGearPack(bool confirmed, bool accepted, int amount);
    void OnAcceptUseGoldPack(bool confirmed, bool accepted, int amount);
    void OnAcceptUseGoldCoinPack(bool confirmed, bool accepted, int amount);
    void OnAcceptUseTimeBoosters(bool confirmed, bool accepted, int amount);
    void CraftGearMaterials(CollectionItemRarity rarity);
    void UseChest();
    void OnOpenChest();
    void OnUpgrade();
    void OnCheckVipFromInventory();
    static void OnUseTimeBoosterSuccessGlobal(HandledNetworkResponse& response, const std::string& customId);

    // ---- Gear
    bool CanOpenGunsmith() const;
    void OnButtonOpenGunsmith();
    void OnUpgradeAttachment();
    void OnEquipAttachment();
    void OnDismantleAttachment();
};
