#include "game/alliance/FamilyFlag.h"

FIELDS(FamilyFlagData, baseId, baseColor, emblemId, emblemColor)
FIELDS(UIFamilyFlag, _base, _frame, _emblem)
FIELDS(SpriteFlag, spriteAtlas, image)
FIELDS(UICoatOfArms)
FIELDS(UICoatOfArmsColor)
FIELDS(UICoatOfArmsPart)

std::string FamilyFlagUtil::ToString(const FamilyFlagData& data) {
    return Format("{0}#{1}#{2}#{3}", data.baseId, data.baseColor, data.emblemId, data.emblemColor);
}
Shared<FamilyFlagData> FamilyFlagUtil::ToData(const std::string& text) { return UNBUILT; }

void UIFamilyFlag::Init(const Shared<FamilyFlagData>& data) {
    _data = data;
    Refresh();
}
void UIFamilyFlag::Refresh() { UNBUILT; }

void SpriteFlag::OnFirstFrame() { UNBUILT; }
