#include "game/events/live/LeaderboardLists.h"

FIELDS(LeaderFastScrollBase, BASE(Component), _itemTemplate)
OPERATIONS(LeaderFastScrollBase, Init, Refresh)
FIELDS(LeaderFastScroll, BASE(LeaderFastScrollBase))
FIELDS(LeaderFastScrollAlternate, BASE(LeaderFastScrollBase))
FIELDS(LeaderFastScrollFamily, BASE(LeaderFastScrollBase))

void LeaderFastScrollBase::Init() { UNBUILT; }
void LeaderFastScrollBase::Refresh(bool scrollToStart) { UNBUILT; }
UIRect* LeaderFastScrollBase::CreateItem() { return UNBUILT; }
void LeaderFastScrollBase::ReturnRow(int index, UIRect* row) { UNBUILT; }

UIRect* LeaderFastScroll::InitRow(int index) { return UNBUILT; }

UIRect* LeaderFastScrollAlternate::InitRow(int index) { return UNBUILT; }

UIRect* LeaderFastScrollFamily::InitRow(int index) { return UNBUILT; }
