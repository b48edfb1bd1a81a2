#include "game/army/UnitStatsInfo.h"

FIELDS(UIUpgradeUnlockCharacter, BASE(Component), _dummyUnit, _name, _icon)
FIELDS(StatsScrollViewDragHandler, BASE(Component), isTopToBottom, scrollRect, content, group, firstObj, secondObj,
       limitFirstShowArrowRight)
FIELDS(UnitStatsInfo, BASE(Component), value, statsType)
FIELDS(UIWeaponCreator, BASE(Component), data)

void UIUpgradeUnlockCharacter::Initialize(Ptr<CharacterData> dummyData) { UNBUILT; }

void StatsScrollViewDragHandler::TopToBottom() { UNBUILT; }
void StatsScrollViewDragHandler::LeftToRight() { UNBUILT; }
void StatsScrollViewDragHandler::OnDrag(PointerEvent& event) { UNBUILT; }
void StatsScrollViewDragHandler::OnFirstFrame() { UNBUILT; }
