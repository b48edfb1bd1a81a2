#include "game/basescreens/buildings/ReinforcementList.h"

FIELDS(ReinforcementItem, _unitIcon, _amount)
FIELDS(ReinforcementList, prefab, placeholderPrefab, itemParent)

void ReinforcementItem::Initialize(Ptr<CharacterData> data, int count, int level) { UNBUILT; }
void ReinforcementItem::UpdateCount(int addValue) { UNBUILT; }

Ptr<ReinforcementList> ReinforcementList::Toggle(bool state) { return UNBUILT; }
Ptr<ReinforcementList> ReinforcementList::Initialize(Ptr<FamilyHideout> building) { return UNBUILT; }
void ReinforcementList::Clear() { UNBUILT; }
void ReinforcementList::AddPlaceholders() { UNBUILT; }
void ReinforcementList::OnDisabled() { UNBUILT; }
