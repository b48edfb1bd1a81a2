#include "game/army/UnitStatsInfo.h"

FIELDS(UIUpgradeUnlockCharacter, _dummyUnit, _name, _icon)
FIELDS(StatsScrollViewDragHandler, isTopToBottom, scrollRect, content, group, firstObj, secondObj,
       limitFirstShowArrowRight)
FIELDS(UnitStatsInfo, value, statsType)
FIELDS(UIWeaponCreator, data)

void UIUpgradeUnlockCharacter::Initialize(Ptr<CharacterData> dummyData) { UNBUILT; }

void StatsScrollViewDragHandler::TopToBottom() { UNBUILT; }
void StatsScrollViewDragHandler::LeftToRight() { UNBUILT; }
void StatsScrollViewDragHandler::OnDrag(PointerEvent& event) { UNBUILT; }
void StatsScrollViewDragHandler::OnFirstFrame() { UNBUILT; }
