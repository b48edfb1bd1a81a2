#include "game/alliance/FamilyFlag.h"

#include "game/ui/widgets/UISelectableList.h"

FIELDS(FamilyFlagData, baseId, baseColor, emblemId, emblemColor)
FIELDS(UIFamilyFlag, _base, _frame, _emblem)
FIELDS(UIFamilyFlagItem, _icon)
FIELDS(UIWindowFamilyFlag, BASE(UIWindow))
FIELDS(UIFamilyFlagView, BASE(UIView), _flag, _flagMoveHolder, _basesParent, _emblemsParent, _baseColorParent,
       _emblemColorParent, _baseColorPicker, _emblemColorPicker, _flagItem)
OPERATIONS(UIFamilyFlagView, PickBaseColor, PickEmblemColor, Random, Accept)
FIELDS(SpriteFlag, spriteAtlas, image)
FIELDS(UICoatOfArms)
FIELDS(UICoatOfArmsColor)
FIELDS(UICoatOfArmsPart)
FIELDS(UiWindowCoatOfArmsCreator, BASE(UIWindow))

Shared<FamilyFlagData> UIWindowFamilyFlag::data;

std::string FamilyFlagUtil::ToString(const FamilyFlagData& data) {
    return Format("{0}#{1}#{2}#{3}", data.baseId, data.baseColor, data.emblemId, data.emblemColor);
}
Shared<FamilyFlagData> FamilyFlagUtil::ToData(const std::string& text) { return UNBUILT; }

void UIFamilyFlag::Init(const Shared<FamilyFlagData>& data) {
    _data = data;
    Refresh();
}
void UIFamilyFlag::Refresh() { UNBUILT; }

void UIFamilyFlagItem::Init(const FamilyFlagDatabase_FamilyFlagItemData& data) {
    _data = data;
    _icon->SetSprite(data.graphic);
}

void UIWindowFamilyFlag::Open() {
    UIWindow::Open();
    UNBUILT;
}

void UIFamilyFlagView::Init(const Shared<FamilyFlagData>& flag) { UNBUILT; }
void UIFamilyFlagView::OnBaseSelect(UIGameButton* button) { UNBUILT; }
void UIFamilyFlagView::OnEmblemSelect(UIGameButton* button) { UNBUILT; }
void UIFamilyFlagView::PickBaseColor() { UNBUILT; }
void UIFamilyFlagView::PickEmblemColor() { UNBUILT; }
void UIFamilyFlagView::Random() { UNBUILT; }
void UIFamilyFlagView::Accept() { UNBUILT; }

void SpriteFlag::OnFirstFrame() { UNBUILT; }
