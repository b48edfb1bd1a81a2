/*
 * Builds small battles out of JSON and runs them step by step without pictures. The constructor
 * fills the tables with kinds, Place, Army and Hero collect what takes part, and Start turns this
 * into a CombatInstance. Field, Deploy and Run use that instance, so they need Start first. The
 * tables are shared by the whole program, so a second TestBattle wipes the kinds that a test added
 * for the first.
 */
#pragma once
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/Teams.h"

// A small battle for tests: plain numbers, one level for most kinds, a map of 46 x 46 cells.
//
//     TestBattle battle;
//     battle.Place(5000, {20, 20}).Army(9002, 5);
//     CSimulationLogic& field = battle.Start();
//     battle.Deploy(9002, {1000, 1000});
//     battle.Run(100);
struct TestBattle {
    WorldSettingsData settings = WorldSettingsData::DefaultMultiplayer();
    // Place fills the buildings; the other parts are there but stay empty.
    Json village = Json::Object("buildings", Json::List(), "obstacles", Json::List(), "capos", Json::List(), "user",
                                Json::Object());
    Shared<CSimulationScenario::AttackerState> attacker = New<CSimulationScenario::AttackerState>();
    Shared<CombatInstance> combat;

    TestBattle() {
        // Must come before the first Building or Unit, or it would wipe them too.
        CombatTableManager::Clear();
        // Static as well: it stays off after this battle is gone.
        CombatInstance::visualize = false;
        Building(5000, 4, 1000);                                                      // Headquarters.
        Building(5200, 3, 500);                                                       // Gold storage.
        Building(5300, 3, 400, R"("attackSpeed":1,"rangeMax":8)", R"("damage":20)");  // Turret.
        Building(5305, 1, 300);                                                       // Wall.
        Building(5307, 3, 400, R"("attackSpeed":1,"rangeMax":6)", R"("damage":30)");  // Hidden cannon.
        Building(5400, 1, 1, R"("trigerRadius":1.5,"range":2)", R"("damage":50)");    // Mine.
        Building(5110, 3, 200, R"("range":5)");                                       // Hero pedestal.
        Unit(9002, 100, 10, 1);                                                       // Warrior.
        Unit(9000, 60, 8, 4);                                                         // Marine.
        Unit(7004, 120, 12, 4);                                                       // Helicopter.
        Unit(7006, 80, 5, 3, R"("efficiency":[100,75,50])");                          // Healcopter.
        Unit(8000, 500, 40, 1, R"("attackSpeedConstant":1)");                         // A hero without a skill.
    }

    static void Building(int id, int size, int hitpoints, const std::string& fields = "",
                         const std::string& level = "") {
        // The text in level goes into the single level and fields onto the building itself, each
        // with a comma only if there is any. The pedestal's "range":5 thus ends up beside
        // "levels", and the turret's "damage":20 beside "hitpoints".
        CombatTableManager::AddBuilding(Format(R"({{"id":{0},"size":{1},"levels":[{{"hitpoints":{2}{3}}}]{4}}})", id,
                                               size, hitpoints, level.empty() ? "" : "," + level,
                                               fields.empty() ? "" : "," + fields));
    }
    static void Unit(int id, int hitpoints, int damage, int range, const std::string& fields = "") {
        // Attack speed and movement speed are the same for all kinds made here; fields are added
        // beside the levels.
        CombatTableManager::AddUnit(
            Format(R"({{"id":{0},"unitCapacity":1,"levels":[{{"hitpoints":{1},"damagePerHit":{2},"attackRange":{3},)"
                   R"("attackSpeed":1,"movementSpeed":16}}]{4}}})",
                   id, hitpoints, damage, range, fields.empty() ? "" : "," + fields));
    }

    TestBattle& Place(int id, int2 cell, Json fields = Json::Object()) {
        // The cell is packed into one number, column by column: with a height of 46, {20, 20}
        // becomes 20 * 46 + 20 = 940.
        Json building = Json::Object("id", id, "level", 1, "position", cell.x * settings.sizeHeight + cell.y);
        building.Merge(fields);
        village["buildings"].Add(building);
        return *this;
    }
    TestBattle& Army(int id, int amount, int level = 1) {
        attacker->units.Add({id, level, amount, false});
        return *this;
    }
    TestBattle& Hero(int id, int level = 1) {
        auto hero = New<HeroInstanceInfo>();
        hero->id = id;
        hero->level = level;
        attacker->heroes.Add(hero);
        return *this;
    }

    Shared<CSimulationScenario> Scenario() const {
        // The village is written out as text here, so a later Place doesn't reach a battle that
        // has started.
        return New<CSimulationScenario>(village.Write(), settings, attacker);
    }
    CSimulationLogic& Start() {
        // Another call replaces the running battle, and references taken from the old one must not
        // be used after that.
        combat = New<CombatInstance>(Scenario());
        combat->Logic->ResetField();
        return *combat->Logic;
    }
    CSimulationLogic& Field() { return *combat->Logic; }
    bool Deploy(int id, int2 pos) {
        // Makes a record of its own, for one unit of level 1; it doesn't look into the army
        // collected by Army.
        return Field().AddDeploy(pos, New<UnitRecruitmentCombatContainer>(id, 1, 1, false), TeamType::Friendly, 3);
    }
    bool DeployHero(int id, int2 pos) {
        auto hero = New<HeroInstanceInfo>();
        // Only the id is set; the level given to Hero isn't carried over.
        hero->id = id;
        return Field().AddDeploy(pos, hero, TeamType::Friendly, 3);
    }
    // Runs that many steps; false once the battle has ended.
    bool Run(int steps) {
        // The count is tested first, so Run(0) takes no step and just tells whether the battle
        // goes on.
        while (steps-- > 0 && Field().RunNextStep()) {
        }
        return Field().IsActive();
    }
    void RunToEnd() {
        // Returns only when a step reports the end, so the battle must be one that can end.
        while (Field().RunNextStep()) {
        }
    }
};
