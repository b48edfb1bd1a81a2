#include "game/events/live/LeaderboardLists.h"

FIELDS(LeaderFastScrollBase, _itemTemplate)
OPERATIONS(LeaderFastScrollBase, Init, Refresh)
FIELDS(LeaderFastScroll, BASE(LeaderFastScrollBase))
FIELDS(LeaderFastScrollAlternate, BASE(LeaderFastScrollBase))
FIELDS(LeaderFastScrollFamily, BASE(LeaderFastScrollBase))

void LeaderFastScrollBase::Init() { UNBUILT; }
void LeaderFastScrollBase::Refresh(bool scrollToStart) { UNBUILT; }
Ptr<UIRect> LeaderFastScrollBase::CreateItem() { return UNBUILT; }
void LeaderFastScrollBase::ReturnRow(int index, Ptr<UIRect> row) { UNBUILT; }

Ptr<UIRect> LeaderFastScroll::InitRow(int index) { return UNBUILT; }

Ptr<UIRect> LeaderFastScrollAlternate::InitRow(int index) { return UNBUILT; }

Ptr<UIRect> LeaderFastScrollFamily::InitRow(int index) { return UNBUILT; }
