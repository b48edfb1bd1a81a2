/*
 * Prints running battles as text. The view hangs three handlers on the events of CSimulationLogic
 * for as long as it lives: a new field empties the list of objects, arrivals fill it, and the
 * steps decide when PrintField draws the field from it.
 */
#include "apps/velmo-battle/BattleView.h"

#include <cstdio>

BattleView::BattleView(int mapInterval) : mapInterval(mapInterval) {
    CSimulationLogic::OnFieldInit.Add(this, &BattleView::OnFieldInit);
    CSimulationLogic::OnObjectStateChanged.Add(this, &BattleView::OnChanged);
    CSimulationLogic::OnStepReached.Add(this, &BattleView::OnStep);
}

// Takes off the same three handlers that the constructor added; one left behind would be called on
// a view that is gone.
BattleView::~BattleView() {
    CSimulationLogic::OnFieldInit.Remove(this, &BattleView::OnFieldInit);
    CSimulationLogic::OnObjectStateChanged.Remove(this, &BattleView::OnChanged);
    CSimulationLogic::OnStepReached.Remove(this, &BattleView::OnStep);
}

static std::string NameOf(const CsObject& object) {
    std::string name = object.IsUnit() ? ToText(static_cast<CharacterType>(object.baseStats.id))
                                       : ToText(object.baseStats.buildingType);
    return name + " " + std::to_string(object.combatIdx);
}

// Fallen objects stay in the list and PrintField passes over them. Buildings enter it without a
// printed line. Step 125 shows as 2.50 s.
void BattleView::OnChanged(Ptr<CsObject> object, bool isAdded) {
    if (isAdded && object->field) objects.push_back(object);  // Obstacles are on no field.
    if (isAdded && object->IsBuilding()) return;
    int step = object->field ? object->field->Step() : 0;
    int2 cell = object->MidGridPosition();
    std::string by = object->lastAttacker && !isAdded ? " by " + NameOf(*object->lastAttacker) : "";
    std::printf("%6.2f s  %s %s at %d, %d%s\n", step / 50.0, NameOf(*object).c_str(), isAdded ? "lands" : "falls",
                cell.x, cell.y, by.c_str());
}

void BattleView::OnStep(int step) {
    // Step 0 has to be excluded, as its remainder is 0 for any interval; an interval of 10 draws
    // at steps 500, 1000 and so on.
    if (mapInterval > 0 && step > 0 && step % (mapInterval * 50) == 0) PrintField();
}

static char SignOf(const CsObject& object) {
    // The team is asked first, so a flying defender is ! and not *.
    if (object.IsUnit())
        return object.team == TeamType::Enemy ? '!' : object.baseStats.movementType == MovementType::Air ? '*' : '@';
    if (object.baseStats.objectType == CsObjectType::Wall) return '#';
    if (object.baseStats.objectType == CsObjectType::Untargetable) return '^';
    std::string name = ToText(object.baseStats.buildingType);
    return StartsWith(name, "Velmo") ? name[5] : name[0];
}

// Buildings by the first letter of their kind, `#` for walls; attackers as `@`, flying ones as `*`, defenders as `!`.
void BattleView::PrintField() const {
    constexpr int Size = 46;
    std::vector<std::string> rows(Size, std::string(Size, '.'));
    for (Ptr<CsObject> object : objects) {
        if (!object->IsAlive() || (object->IsBuilding() && object->stats.isHidden)) continue;
        int2 size = object->baseStats.size;
        // The range includes its end: size 3 at cell 10 covers 10 to 12. x picks the row, so it
        // grows downwards in the picture.
        for (int2 cell : CellRange{object->GridPosition(), object->GridPosition() + size - 1})
            if (cell.x >= 0 && cell.x < Size && cell.y >= 0 && cell.y < Size)
                rows[static_cast<size_t>(cell.x)][static_cast<size_t>(cell.y)] = SignOf(*object);
    }
    ICombatField& field = *objects.front()->field;
    std::printf("\n%.0f s, %d %% destroyed\n%s\n\n", field.Step() / 50.0, field.Results()->totalDamage,
                Join("\n", rows).c_str());
}
