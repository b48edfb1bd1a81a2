/*
 * Fills long leaderboards with a small set of reused rows. A list takes its data through AddData,
 * then Refresh works out where each row lies and hands those places to the FastScroll, which gets
 * its rows from InitRow and gives them back through ReturnRow. Init has to come first unless
 * _scroll is already set, since the later steps use it unchecked. Rows given back wait switched
 * off in _pool, so InitRow must write afresh whatever an earlier entry may have left in them.
 */
#include "game/events/live/LeaderboardLists.h"

#include "game/alliance/FamilyRecords.h"
#include "game/alliance/FamilyRows.h"
#include "game/data/player/Player.h"
#include "game/events/kinds/ShowdownLeaderboard.h"
#include "game/events/kinds/UIWindowEventLeaderboard.h"
#include "game/events/live/LeaderboardRows.h"
#include "game/social/UIWindowLeaderboard.h"

FIELDS(LeaderFastScrollBase, _itemTemplate)
OPERATIONS(LeaderFastScrollBase, Init, Refresh)
FIELDS(LeaderFastScroll, BASE(LeaderFastScrollBase))
FIELDS(LeaderFastScrollAlternate, BASE(LeaderFastScrollBase))
FIELDS(LeaderFastScrollFamily, BASE(LeaderFastScrollBase))

void LeaderFastScrollBase::Init() {
    if (!_scroll) _scroll = Get<FastScroll>();
    if (_scroll->_visibleRows) _scroll->Clear();
}
// Each row starts one height and one gap below the last: with a height of 100 and a spacing of 10,
// row 2 starts at 220. The data must be in place before this, because RowCount decides how many
// places are made.
void LeaderFastScrollBase::Refresh(bool scrollToStart) {
    float height = _itemTemplate->Height();
    List<FastRect> rows;
    for (int i = 0; i < RowCount(); i++) rows.Add({float(i) * (height + Spacing()), height});
    _scroll->Init(this, rows, Spacing());
    if (scrollToStart) _scroll->ClearPosition();
}
Ptr<UIRect> LeaderFastScrollBase::CreateItem() {
    return SceneObject::CopyOf(_itemTemplate, _scroll->ParentForContent());
}
Ptr<UIRect> LeaderFastScrollBase::TakeRow() {
    // The last pooled row is fetched before its entry is removed; a new copy is made when the pool
    // is empty.
    Ptr<UIRect> row = _pool.Empty() ? CreateItem() : Ptr<UIRect>(_pool.Last());
    if (!_pool.Empty()) _pool.RemoveAt(_pool.Count() - 1);
    row->Object()->SetActive(true);
    return row;
}
void LeaderFastScrollBase::ReturnRow(int, Ptr<UIRect> row) {
    row->Object()->SetActive(false);
    _pool.Add(row);
}

Ptr<UIRect> LeaderFastScroll::InitRow(int index) {
    auto row = TakeRow();
    // The row takes its place from the data's own position, and -1 means no limit on the places
    // written out.
    row->Object()->GetBelow<BestPlayersListItem>(true)->Initialize(_rows[index], index + 1, "trophies", -1);
    return row;
}
Ptr<UIRect> LeaderFastScrollAlternate::InitRow(int index) {
    auto row = TakeRow();
    // Here the place is the order in the list, so the rows must arrive sorted.
    row->Object()->GetBelow<UIGatherTopItem>(true)->Init(index + 1, _rows[index], _icon, _highlight, leaderboardId);
    return row;
}
void LeaderFastScrollFamily::AddData(const List<Shared<FamilyDataResponseData>>& rows) {
    _rows = rows;
    _home = _rows.FindIndex([](auto& family) { return Player::HasThisSquad(family->id); });
    // The player has a family, but it is not among these rows. One row's height is then kept free
    // at the bottom of the list.
    bool isBelow = _home < 0 && Player::hasFamily();
    _scroll->_offset.bottom = isBelow ? _itemTemplate->Height() : 0;
}
float LeaderFastScrollFamily::HomeFamilyPosition() const {
    // Never below 0, so that the clamp keeps a valid range even when the height is less than one
    // row.
    float lowest = std::max(_scroll->ContentHeight() - _itemTemplate->Height(), 0.0f);
    // With a height of 500 and rows of 100, lowest is 400: a row at 700 scrolled by 200 would
    // stand at 500 and is held at 400. A family outside the list gets 400 as well. _rects is read
    // by row number, so Refresh must have followed AddData.
    return _home < 0 ? lowest : Clamp(_scroll->_rects[_home].yMin - _scroll->CurrentContentOffset(), 0.0f, lowest);
}
Ptr<UIRect> LeaderFastScrollFamily::InitRow(int index) {
    auto row = TakeRow();
    auto family = row->Object()->GetBelow<LeaderboardFamilyListItem>(true);
    family->Init(_rows[index], true, index + 1);
    // Copied into the row each time it is filled, so a handler set later reaches a row at its next
    // InitRow.
    family->OnSelected = OnSelected;
    return row;
}
