#include "game/alliance/UIWindowFamilyFlag.h"

#include "game/alliance/FamilyFlag.h"

FIELDS(UIFamilyFlagItem, _icon)
FIELDS(UIWindowFamilyFlag, BASE(UIWindow))
FIELDS(UIFamilyFlagView, BASE(UIView), _flag, _flagMoveHolder, _basesParent, _emblemsParent, _baseColorParent,
       _emblemColorParent, _baseColorPicker, _emblemColorPicker, _flagItem)
OPERATIONS(UIFamilyFlagView, PickBaseColor, PickEmblemColor, Random, Accept)

Session<Shared<FamilyFlagData>> UIWindowFamilyFlag::data;

void UIFamilyFlagItem::Init(const FamilyFlagDatabase_FamilyFlagItemData& data) {
    _data = data;
    _icon->SetSprite(data.graphic);
}

void UIWindowFamilyFlag::Open() {
    UIWindow::Open();
    UNBUILT;
}

void UIFamilyFlagView::Init(const Shared<FamilyFlagData>& flag) { UNBUILT; }
void UIFamilyFlagView::OnBaseSelect(Ptr<UIGameButton> button) { UNBUILT; }
void UIFamilyFlagView::OnEmblemSelect(Ptr<UIGameButton> button) { UNBUILT; }
void UIFamilyFlagView::PickBaseColor() { UNBUILT; }
void UIFamilyFlagView::PickEmblemColor() { UNBUILT; }
void UIFamilyFlagView::Random() { UNBUILT; }
void UIFamilyFlagView::Accept() { UNBUILT; }
