#pragma once
#include <gtest/gtest.h>

#include "game/combat/sim/TestBattle.h"
#include "game/combat/sim/objects/CSimulationDatabase.h"
#include "game/combat/sim/records/Teams.h"

// A battle for tests of single rules: it stands at its first step, and units are put where a test wants them. A far
// headquarters and a large army that never comes keep it running.
class StagedBattle : public TestBattle {
public:
    explicit StagedBattle(const std::vector<std::pair<int, int2>>& buildings = {}) {
        Building(5104, 3, 500);                                                       // Vehicle factory.
        Building(5113, 3, 500);                                                       // Family hideout.
        Building(5302, 3, 400, R"("attackSpeed":1,"rangeMax":8)", R"("damage":20)");  // Mortar.
        Building(5309, 3, 500);                                                       // Barracks defence.
        Building(5316, 3, 500, "", R"("damage":20,"explodeRange":2)");                // Bomb tower.
        Building(5317, 3, 500, R"("rangeMax":12)");                                   // Air sweeper.
        Building(5318, 3, 500, R"("attackSpeed":1,"rangeMax":8)", R"("damage":7)");   // Infernal tower.
        Building(5403, 1, 1);                                                         // Critter trap.
        Building(5404, 1, 1, R"("trigerRadius":1)", R"("damage":10)");                // Shock trap.
        for (int id : {7008, 7009, 7010, 7011, 7012}) Unit(id, 100, 10, 1);
        for (auto& [id, cell] : buildings) Place(id, cell);
        Place(5000, {40, 40}).Army(9000, 1000);
        Start().EnsureCombatStarted();
    }

    CsBuilding& operator[](int index) { return *Field().Buildings()[static_cast<size_t>(index)]; }

    // It walks through the middle of its cells.
    CsUnit& Add(int id, int2 position, TeamType team = TeamType::Friendly) {
        return Add(CSimulationDatabase::GetUnit(id, 1), position, team);
    }
    // It does nothing by itself.
    CsUnit& AddIdle(int id, int2 position, TeamType team = TeamType::Friendly) {
        CsUnit& unit = Add(id, position, team);
        unit.stunned.Add();
        return unit;
    }
    CsHero& AddIdleHero(int2 position) {
        auto info = New<HeroInstanceInfo>();
        info->id = 8000;
        info->level = 1;
        CsUnit& hero = Add(CSimulationDatabase::GetHero(info), position, TeamType::Friendly);
        hero.stunned.Add();
        return *hero.AsHero();
    }
    static void SetHealth(CsObject& object, int health) { object.hp = object.stats.maximumHealth = health; }

    // Runs until the object's hit points change: {5, -20} is a hit of 20 in the sixth step from now.
    std::pair<int, int> NextChange(const CsObject& object, int most = 500) {
        int before = object.hp, start = Field().Step();
        while (object.hp == before && Field().Step() < start + most) Run(1);
        return {Field().Step() - 1 - start, object.hp - before};
    }

private:
    CsUnit& Add(std::unique_ptr<CsUnit> unit, int2 position, TeamType team) {
        unit->team = team;
        unit->SetPosition(position);
        CsUnit& placed = *Field().FieldAddUnit(std::move(unit));
        placed.randomOffset = {50, 50};
        return placed;
    }
};
