#pragma once
#include <map>
#include <typeindex>

#include "game/core/generic/ObjectPool.h"
#include "game/ui/lists/FastScroll.h"

class UICapoAttachment;
struct AttachmentServerData;

class UIGunsmithRow : public Component {
public:
    List<Ref<UICapoAttachment>> itemSlots;

    void AssignSlots();
};

// The long list of all gear pieces: headings, labels and rows of pieces.
class GenericGunsmith : public Component, public IFastScrollable {
public:
    struct RowData {
        Ref<UIRect> template_;
        Shared<SimpleComponentPool<UIRect>> pool;
        float Height = 0;
    };
    struct RowInfoBase {
        virtual ~RowInfoBase() = default;
        virtual void Init(Ptr<UIRect> rowObject) {}
    };
    struct RowInfoLabel : RowInfoBase {
        Ref<Sprite> icon;
        std::string text;

        void Init(Ptr<UIRect> rowObject) override;
    };
    struct RowInfoCategory : RowInfoLabel {};
    struct RowInfoItems : RowInfoBase {
        List<std::pair<Shared<AttachmentServerData>, int>> items;

        void Init(Ptr<UIRect> rowObject) override;
    };

    Shared<RowData> _rowDataLabel, _rowDataItems, _rowDataCategory;
    float spacing = 0;
    List<Shared<RowInfoBase>> _rows;
    Ref<FastScroll> _scroll;
    std::map<std::type_index, Shared<RowData>> _rowDatas;
    std::function<void(Ptr<UICapoAttachment>)> extraItemAction;
    List<int> categoryIndexes;

    Ptr<FastScroll> Scroll() const { return _scroll; }
    void Init();
    void AddCategoryLabel(const std::string& label, Ptr<Sprite> icon);
    void AddItems(const std::string& label, Ptr<Sprite> icon,
                  const List<std::pair<Shared<AttachmentServerData>, int>>& items);
    void Refresh(bool clearPosition);
    std::pair<int, Shared<AttachmentServerData>> FindItem(
        std::function<bool(const Shared<AttachmentServerData>&)> predicate) const;
    void ScrollTo(int rowIndex);
    List<UICapoAttachment*> GetVisibleSlotItems() const;
    int RememberPosition(const Shared<AttachmentServerData>& record) const;
    Ptr<UICapoAttachment> GetAtPositionOrFirst(int position) const;
    Ptr<UIRect> InitRow(int index) override;
    void ReturnRow(int index, Ptr<UIRect> row) override;
};
