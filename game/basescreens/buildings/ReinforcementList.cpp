#include "game/basescreens/buildings/ReinforcementList.h"

FIELDS(ReinforcementItem, BASE(Component), _unitIcon, _amount)
FIELDS(ReinforcementList, BASE(Component), prefab, placeholderPrefab, itemParent)

void ReinforcementItem::Initialize(CharacterData* data, int count, int level) { UNBUILT; }
void ReinforcementItem::UpdateCount(int addValue) { UNBUILT; }

ReinforcementList* ReinforcementList::Toggle(bool state) { return UNBUILT; }
ReinforcementList* ReinforcementList::Initialize(FamilyHideout* building) { return UNBUILT; }
void ReinforcementList::Clear() { UNBUILT; }
void ReinforcementList::AddPlaceholders() { UNBUILT; }
void ReinforcementList::OnDisabled() { UNBUILT; }
