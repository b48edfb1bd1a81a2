#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class GenericInventory;
class UIAttachmentInfo;
class UIBasicItemInfo;
class UITabs;
enum class CapoClassType;
enum class CollectionItemRarity;
enum class CollectionItemType;
struct CollectionItem;
struct HandledNetworkResponse;

// A section of the inventory: items of some kinds, or the gear of one hero class.
struct InventoryContentContainer {
    std::string label;  // a key
    Ref<Sprite> icon;
    CapoClassType capoClass{};
    List<CollectionItemType> itemCategorties;
};

class UIInventoryView : public UIView {
public:
    Ref<UIBasicItemInfo> _basicInfoPanel;
    Ref<UIAttachmentInfo> _attachmentInfoPanel;
    Ref<GenericInventory> _gInventory;
    Ref<UITabs> _tabs;  // one for each section
    List<Shared<InventoryContentContainer>> itemContainers;
    List<int> shownContainers;  // by their places in the grid

    void ShowInfo(const Shared<CollectionItem>& item);
    void OnTabClick(int section);
    void HighlightConentTab(int category);
    void OnButtonOpenGunsmith();
    void OnUpgradeAttachment();
    void OnEquipAttachment();
    void OnDismantleAttachment();
};

// Everything the player holds, and what can be done with it.
class UIWindowInventory : public UIWindow {
public:
    Shared<CollectionItem> assignedData;  // the chosen item
    CollectionItemType _openType{-1};     // only items of this kind; -1: all

    UIWindowInventory() { viewAssetPath = "ui/gear/UIInventoryView"; }
    Ptr<GenericInventory> _gInventory();
    void Open() override { Init(CollectionItemType(-1)); }
    void Init(CollectionItemType type);
    void Choose(const Shared<CollectionItem>& item);  // shows it, and its tile stays in view
    void ShowInfo(const Shared<CollectionItem>& item);
    void AddItem(const std::string& itemId, int count, const std::string& uniqID) { OnInventoryNeedsRefresh(); }
    void OnInventoryNeedsRefresh() { Refresh(false); }
    void RefreshForChanges() override { Refresh(false); }
    void RefreshOnBack() override;  // what was chosen is so again
    void Close() override;
    static void RunLesson(const std::string& id);  // when it is time for it

    // ---- Items
    void UseItem(int amount);  // of the chosen one
    void OpenChest(const Shared<CollectionItem>& chest);
    void CraftGearMaterials(CollectionItemRarity rarity);
    // The answer of the one who used it, or the push about a booster that runs now.
    static void OnUseTimeBoosterSuccessGlobal(HandledNetworkResponse& response, const std::string& customId);

    // ---- Gear
    static bool CanOpenGunsmith();
    void OnButtonOpenGunsmith();
    void OnUpgradeAttachment();
    void OnEquipAttachment();
    void OnDismantleAttachment();

private:
    Shared<CollectionItem> leftItem;
    CollectionItemType _leftType{-1};
    void Initialize(bool resetScroll);
    void Refresh(bool resetScroll);
    void OnUsed(const Shared<CollectionItem>& item, HandledNetworkResponse& answer);
    void OnDismantled(const std::string& id, HandledNetworkResponse& answer);
};
