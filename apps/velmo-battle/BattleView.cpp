#include "apps/velmo-battle/BattleView.h"

#include <cstdio>

BattleView::BattleView(int mapInterval) : mapInterval(mapInterval) {
    CSimulationLogic::OnObjectStateChanged.Add(this, &BattleView::OnChanged);
}

BattleView::~BattleView() {
    CSimulationLogic::OnObjectStateChanged.Remove(this, &BattleView::OnChanged);
}

static std::string NameOf(const CsObject& object) {
    std::string name = object.IsUnit() ? ToText(static_cast<CharacterType>(object.baseStats.id))
                                       : ToText(object.baseStats.buildingType);
    return name + " " + std::to_string(object.combatIdx);
}

void BattleView::OnChanged(CsObject* object, bool isAdded) {
    if (isAdded && object->IsBuilding()) return;
    int step = object->field ? object->field->Step() : 0;
    int2 cell = object->MidGridPosition();
    std::string by = object->lastAttacker && !isAdded ? " by " + NameOf(*object->lastAttacker) : "";
    std::printf("%6.2f s  %s %s at %d, %d%s\n", step / 50.0, NameOf(*object).c_str(), isAdded ? "lands" : "falls",
                cell.x, cell.y, by.c_str());
}

void BattleView::OnStep(CSimulationLogic& logic) {
    if (mapInterval > 0 && logic.Step() > 0 && logic.Step() % (mapInterval * 50) == 0) PrintField(logic);
}

// Buildings by the first letter of their kind, `#` for walls; attackers as `@`, flying ones as `*`, defenders as `!`.
void BattleView::PrintField(CSimulationLogic& logic) const {
    int2 size = logic.combat->Scenario->MapSize();
    std::vector<std::string> rows(static_cast<size_t>(size.x), std::string(static_cast<size_t>(size.y), '.'));
    auto put = [&](int2 cell, char sign) {
        if (cell.x >= 0 && cell.x < size.x && cell.y >= 0 && cell.y < size.y)
            rows[static_cast<size_t>(cell.x)][static_cast<size_t>(cell.y)] = sign;
    };
    for (const CsBuilding* building : logic.Buildings()) {
        if (!building->IsAlive() || building->stats.isHidden) continue;
        std::string name = ToText(building->baseStats.buildingType);
        char sign = building->baseStats.objectType == CsObjectType::Wall           ? '#'
                    : building->baseStats.objectType == CsObjectType::Untargetable ? '^'
                    : StartsWith(name, "Velmo")                                    ? name[5]
                                                                                   : name[0];
        for (int2 cell : building->Chunks()) put(cell, sign);
    }
    for (const CsUnit* unit : logic.Defenders())
        if (unit->IsAlive()) put(unit->GridPosition(), '!');
    for (const CsUnit* unit : logic.Units())
        if (unit->IsAlive()) put(unit->GridPosition(), unit->baseStats.movementType == MovementType::Air ? '*' : '@');
    std::printf("\n%.0f s, %d %% destroyed\n%s\n\n", logic.Step() / 50.0, logic.Results()->totalDamage,
                Join("\n", rows).c_str());
}
