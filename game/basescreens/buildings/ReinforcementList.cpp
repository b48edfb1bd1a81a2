/*
 * Shows the troops in a hideout as cards, one for each kind and level, with placeholders behind
 * them. Initialize builds the whole list anew and notes the total number of units; OnFrame
 * compares that number with the hideout and rebuilds on a difference. Hiding the list clears the
 * cards, so after showing it again Initialize has to be called, as showing alone brings nothing
 * back.
 */
#include "game/basescreens/buildings/ReinforcementList.h"

#include "game/army/UIUnit.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/world/buildings/FamilyHideout.h"

FIELDS(ReinforcementItem, _unitIcon, _amount)
FIELDS(ReinforcementList, prefab, placeholderPrefab, itemParent)

void ReinforcementItem::Initialize(Ptr<CharacterData> data, int count, int level) {
    assignedData = data;
    this->level = level;
    // UpdateCount adds to what is there, so the count starts from zero.
    currentCount = 0;
    UpdateCount(count);
    _unitIcon->Init(data, true, level);
}
void ReinforcementItem::UpdateCount(int addValue) {
    currentCount += addValue;
    _amount->SetText("x" + ToText(currentCount));
}

Ptr<ReinforcementList> ReinforcementList::Toggle(bool state) {
    Object()->SetActive(state);
    return this;
}
static int UnitsIn(const FamilyHideout& hideout) {
    int units = 0;
    for (auto& troop : hideout.troops) units += troop.amount;
    return units;
}
Ptr<ReinforcementList> ReinforcementList::Initialize(Ptr<FamilyHideout> building) {
    Clear();
    hideout_ = building;
    shownUnits_ = building ? UnitsIn(*building) : 0;
    // Without a building the loop has nothing to walk, and just the placeholders appear.
    for (auto& troop : building ? building->troops : List<CharacterInfo>()) {
        auto data = Database::Characters()->GetCharacterData(troop.id);
        // An id without a definition gets no card, though its units are part of the noted total.
        // OnFrame counts in the same way, so this causes no endless rebuilding.
        if (!data) continue;
        auto same =
            listOfUnits.Find([&](auto& card) { return card->assignedData == data && card->level == troop.level; });
        // Entries of 3 and 2 units of the same kind and level end as one card with x5.
        if (same) {
            (*same)->UpdateCount(troop.amount);
            continue;
        }
        auto card = prefab->Object()->Copy(itemParent)->Get<ReinforcementItem>();
        card->Object()->SetActive(true);
        card->Initialize(data, troop.amount, troop.level);
        listOfUnits.Add(card);
    }
    AddPlaceholders();
    return this;
}
void ReinforcementList::Clear() {
    // This removes the placeholders as well, which listOfUnits doesn't know.
    itemParent->DestroyChildren();
    listOfUnits.Clear();
}
void ReinforcementList::AddPlaceholders() {
    for (int i = 0; i < 5; i++) placeholderPrefab->Copy(itemParent)->SetActive(true);
}
void ReinforcementList::OnFrame() {
    if (hideout_ && UnitsIn(*hideout_) != shownUnits_) Initialize(hideout_);
}
void ReinforcementList::OnDisabled() { Clear(); }
