/*
 * Fills the card of a unit to be unlocked and switches the two arrows of a scrolling grid of
 * stats. The grid is measured once, on the first frame, and later drags rely on that cell size and
 * item count, so its items must be in place by then.
 */
#include "game/army/UnitStatsInfo.h"

#include "game/army/UIUnit.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterData.h"

FIELDS(UIUpgradeUnlockCharacter, _dummyUnit, _name, _icon)
FIELDS(StatsScrollViewDragHandler, isTopToBottom, scrollRect, content, group, firstObj, secondObj,
       limitFirstShowArrowRight)
FIELDS(UnitStatsInfo, value, statsType)
FIELDS(UIWeaponCreator, data)

void UIUpgradeUnlockCharacter::Initialize(Ptr<CharacterData> dummyData) {
    if (_dummyUnit) _dummyUnit->Init(dummyData, false, -1);
    GameUtility::SafeText(_name, dummyData->Name());
}

void StatsScrollViewDragHandler::OnFirstFrame() {
    Vector2 cell = group->CellSize();
    // Dividing a scroll offset by this counts in cells: 250 with cells of 100 is 2.5 cells.
    itemSize = isTopToBottom ? cell.y : cell.x;
    maxCount = content->Object()->ActiveChildCount();
    GameUtility::SafeActive(firstObj, false);
    if (limitFirstShowArrowRight <= maxCount) GameUtility::SafeActive(secondObj, true);
}
void StatsScrollViewDragHandler::OnDrag(PointerEvent& event) {
    // The same limit as on the first frame: if it is 4, three items leave the arrows alone and
    // four make them react.
    if (limitFirstShowArrowRight > maxCount) return;
    isTopToBottom ? TopToBottom() : LeftToRight();
}
void StatsScrollViewDragHandler::TopToBottom() {
    float from = content->AnchoredPosition().y, to = from + scrollRect->Rect()->Height();
    GameUtility::SafeActive(firstObj, std::floor(from / itemSize) >= 0);
    GameUtility::SafeActive(secondObj, std::ceil(to / itemSize) - 1 <= maxCount);
}
void StatsScrollViewDragHandler::LeftToRight() {
    float from = content->AnchoredPosition().x, to = from + scrollRect->Rect()->Width();
    GameUtility::SafeActive(firstObj, std::floor(from / itemSize) < -1);
    GameUtility::SafeActive(secondObj, std::floor(to / itemSize) >= maxCount - 1);
}
