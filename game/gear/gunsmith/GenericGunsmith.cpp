#include "game/gear/gunsmith/GenericGunsmith.h"

#include "game/army/heroes/UICapoAttachment.h"

FIELDS(UIGunsmithRow, itemSlots)
OPERATIONS(UIGunsmithRow, AssignSlots)
FIELDS(GenericGunsmith, _rowDataLabel, _rowDataItems, _rowDataCategory, spacing)
OPERATIONS(GenericGunsmith, Init, Refresh, ScrollTo)
FIELDS(GenericGunsmith::RowData, KEY(template_, "template"))

void UIGunsmithRow::AssignSlots() { UNBUILT; }
void GenericGunsmith::Init() { UNBUILT; }
void GenericGunsmith::AddCategoryLabel(const std::string& label, Ptr<Sprite> icon) { UNBUILT; }
void GenericGunsmith::AddItems(const std::string& label, Ptr<Sprite> icon,
                               const List<std::pair<Shared<AttachmentServerData>, int>>& items) {
    UNBUILT;
}
void GenericGunsmith::Refresh(bool clearPosition) { UNBUILT; }
std::pair<int, Shared<AttachmentServerData>> GenericGunsmith::FindItem(
    std::function<bool(const Shared<AttachmentServerData>&)> predicate) const {
    return UNBUILT;
}
void GenericGunsmith::ScrollTo(int rowIndex) { UNBUILT; }
List<UICapoAttachment*> GenericGunsmith::GetVisibleSlotItems() const { return UNBUILT; }
int GenericGunsmith::RememberPosition(const Shared<AttachmentServerData>& record) const { return UNBUILT; }
Ptr<UICapoAttachment> GenericGunsmith::GetAtPositionOrFirst(int position) const { return UNBUILT; }
Ptr<UIRect> GenericGunsmith::InitRow(int index) { return UNBUILT; }
void GenericGunsmith::ReturnRow(int index, Ptr<UIRect> row) { UNBUILT; }
void GenericGunsmith::RowInfoLabel::Init(Ptr<UIRect> rowObject) { UNBUILT; }
void GenericGunsmith::RowInfoItems::Init(Ptr<UIRect> rowObject) { UNBUILT; }
