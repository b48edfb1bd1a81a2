#pragma once
#include <map>
#include <typeindex>

#include "game/core/generic/ObjectPool.h"
#include "game/ui/lists/FastScroll.h"

class ButtonInventoryItem;
enum class CollectionItemRarity;
struct CollectionItem;

class UIInventoryRow : public Component {
public:
    List<Ref<ButtonInventoryItem>> itemSlots;

    void AssignSlots();
};

class UIInventoryCategoryContainer : public Component {
public:
    Ref<SceneObject> itemParent;
    Ref<Image> imgIcon;
    Ref<Label> txtLabel;

    bool Show() const { return Object()->IsSelfActive(); }
    void SetShow(bool show) { Object()->SetActive(show); }
};

// The inventory's long grid: categories, labels and rows of items.
class GenericInventory : public Component, public IFastScrollable {
public:
    struct RowData {
        Ref<UIRect> template_;
        Shared<SimpleComponentPool<UIRect>> pool;
        float Height = 0;
    };
    struct RowInfoBase {
        virtual ~RowInfoBase() = default;
        virtual void Init(Ptr<UIRect> obj) {}
    };
    struct RowInfoLabel : RowInfoBase {
        Ref<Sprite> icon;
        std::string text;

        void Init(Ptr<UIRect> obj) override;
    };
    struct RowInfoCategory : RowInfoLabel {};
    struct RowInfoItems : RowInfoBase {
        List<std::pair<Shared<CollectionItem>, int>> items;
        std::string label;

        void Init(Ptr<UIRect> obj) override;
    };
    struct CategoryIndex {
        int index = 0;
        std::string indexLabel;
    };

    Shared<RowData> _rowDataLabel, _rowDataItems, _rowDataCategory;
    float spacing = 0;
    List<Shared<RowInfoBase>> _rows;
    Ref<FastScroll> _scroll;
    std::map<std::type_index, Shared<RowData>> _rowDatas;
    std::function<void(Ptr<ButtonInventoryItem>)> extraItemAction;
    List<CategoryIndex> listOfCategoryIndexes;

    Ptr<FastScroll> Scroll() const { return _scroll; }
    void SetScroll(Ptr<FastScroll> scroll) { _scroll = scroll; }
    void Init();
    void AddCategoryLabel(const std::string& label, Ptr<Sprite> icon);
    void AddItems(const std::string& label, Ptr<Sprite> icon,
                  const List<std::pair<Shared<CollectionItem>, int>>& items);
    void RemoveCategoryLabel(const std::string& label);
    void RemoveItems(const std::string& label);
    void Refresh(bool clearPosition);
    void ScrollTo(int idx);
    Ptr<UIRect> InitRow(int idx) override;
    void ReturnRow(int idx, Ptr<UIRect> obj) override;
    List<ButtonInventoryItem*> GetVisibleSlotItems() const;
    int RememberPosition(Ptr<ButtonInventoryItem> item) const;
    Ptr<ButtonInventoryItem> GetAtPositionOrFirst(int idx) const;
};

// The older look of an item's tile.
class InventoryItemVisual : public Component {
public:
    Ref<Image> MainSprite, GroupIcon;
    Ref<UIRect> BottomContainer, BottomLevelContainer;
    Ref<Label> BottomLevelText;
    Ref<UIRect> TopContainer;
    Ref<Label> topText, bottomtext;
    Ref<Image> topIcon1, topIcon2;
    Ref<RawImage> rarityEffect;
    bool useNewLogic = false;

    void CommonSetup(const Shared<CollectionItem>& data);
    void SetVisuals(const std::string& id, const std::string& amount, int level, bool newLogic);
    Ptr<InventoryItemVisual> SetRarity(CollectionItemRarity rarity);
    Ptr<InventoryItemVisual> EnableBottom(const std::string& text);
    Ptr<InventoryItemVisual> EnableBottom(int amount, bool doCountAnim);
    Ptr<InventoryItemVisual> EnableBottomLevel(const std::string& level);
    Ptr<InventoryItemVisual> DisableBottom();
    Ptr<InventoryItemVisual> EnableTop(const std::string& text);
    Ptr<InventoryItemVisual> EnableTop(bool useDoubleIcon, Ptr<Sprite> first, Ptr<Sprite> second);
    Ptr<InventoryItemVisual> DisableTop();
    Ptr<InventoryItemVisual> ToggleTopSize(int neededSize);
};
