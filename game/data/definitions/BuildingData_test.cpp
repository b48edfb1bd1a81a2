/*
 * Checks how building and decoration definitions turn configuration text into levels, prices,
 * limits, battle numbers and placed objects. The BuildingData tests feed small JSON texts through
 * Configured and read the result back. The object test and the decoration tests take the real
 * databases from the asset store. The expected values pin down the edge cases: lists that shrink,
 * numbers out of range, unreadable ids and levels past the end.
 */
#include "engine/TestGround.h"
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/objects/CsStats.h"
#include "game/combat/sim/records/ConfigurationRecords.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/BuildingKinds.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/world/objects/Building.h"

// Without a building it makes a fresh definition. With one, the text is applied on top of what the
// building already holds, which is how the tests play a second configuration.
static Ref<BuildingData> Configured(const std::string& json, Ref<BuildingData> building = nullptr) {
    if (!building) building = engine::Asset::Create<BuildingData>();
    building->OnParse(New<BasicData>(FromJson<BasicData>(Json::Parse(json))));
    return building;
}

TEST(BuildingData, KeepsItsLevelsWhenTheConfigurationComesAgain) {
    auto building = Configured(R"({"id": 5300, "size": 3, "range": 7, "unlockHeroes": "8001,x", "levels": [
        {"buildResource": "Flowers", "buildCost": 100, "damage": 2.9, "unlockCapo": "8000", "baseLevelReq": 1},
        {"buildCost": 200, "upgradeReq": "5300,2,3;5301,1", "unlockFollower": "9000,?,9001"}]})");
    // Both levels are held across the later configurations, so the test can tell whether a level
    // object was rewritten or replaced.
    auto first = building->GetLevelData(1), second = building->GetLevelData(2);
    EXPECT_EQ(building->constructionResource(), ResourceType::Flowers);
    EXPECT_EQ(building->rangeMax(), 7);
    // The same 2.9 is read twice: as damage it is cut to 2, as push distance it keeps its
    // fraction.
    EXPECT_EQ(first->damage, 2);
    EXPECT_EQ(first->pushDistance, 2.9f);
    // The building's own unlockHeroes joins the level's unlockCapo, and the "x" in "8001,x" is
    // dropped instead of failing the parse.
    EXPECT_EQ(first->unlockCapo, (List<int>{8000, 8001}));
    ASSERT_EQ(first->upgradeReq.Count(), 1);  // the headquarters
    EXPECT_EQ(first->upgradeReq[0].id, 5000);
    // Of "5300,2,3;5301,1" just the first part has id, level and amount; the second lacks an
    // amount and leaves no entry.
    ASSERT_EQ(second->upgradeReq.Count(), 1);
    EXPECT_EQ(second->upgradeReq[0].level, 2);
    EXPECT_EQ(second->upgradeReq[0].amount, 3);
    EXPECT_EQ(building->GetUnitIdsSorted(CharacterGroup::Infantry), (List<int>{9000, 9001}));

    // One level instead of two shortens the list, and an explicit rangeMax of 5 wins over the
    // range of 9.
    Configured(R"({"rangeMin": 1, "rangeMax": 5, "range": 9, "levels": [{"buildCost": 150}]})", building);
    EXPECT_EQ(building->levelCount(), 1);
    EXPECT_EQ(first->constructionCost, 150) << "who held the level sees the new price";
    EXPECT_EQ(building->rangeMin(), 1);
    EXPECT_EQ(building->rangeMax(), 5);

    // Without a level list the building still has one level, priced by the buildCost beside it.
    // "Rubies" ends up as Gold.
    Configured(R"({"size": 2000000000, "buildCost": 40, "buildResource": "Rubies"})", building);
    ASSERT_EQ(building->levelCount(), 1);
    EXPECT_EQ(building->ShopPrice(), 40);
    EXPECT_EQ(building->GetLevelData(1)->hitpoints, 1);
    EXPECT_EQ(building->constructionResource(), ResourceType::Gold);
    EXPECT_EQ(building->size(), 46) << "as large as the base at most: every cell of it is asked for";
}

TEST(BuildingData, FollowsTheHeadquarters) {
    auto building = Configured(R"({"available": [0, 1, 1, 3], "levels": [
        {"baseLevelReq": 1, "power": 5}, {"baseLevelReq": 4, "power": 7}, {"baseLevelReq": 3, "power": 9}]})");
    // The list counts headquarters levels from 0: none at 0, one at 1 and 2, three at 3. Level 9
    // lies past the end and takes the last count, 3.
    EXPECT_EQ(building->GetAvailableCount(0), 0);
    EXPECT_EQ(building->GetAvailableCount(9), 3);
    // Level 4 brings two more, from one to three. It is also the first level that allows more than
    // one, while no level allows more than three, hence the throw.
    EXPECT_EQ(building->GetUnlockCount(4), 2);
    EXPECT_EQ(building->FirstCoreLevelWhenAvailable(), 2);
    EXPECT_EQ(building->GetMainBaseLevelAtLargerAvaiable(1), 4);
    EXPECT_THROW(building->GetMainBaseLevelAtLargerAvaiable(3), Error);
    // Headquarters 3 meets the first level (1) and the third (3) but not the second (4), and the
    // answer is 2.
    EXPECT_EQ(building->MaxLevelByHQ(3), 2) << "a level that asks for more in between doesn't end the search";
    // Power adds up over the levels: 5 + 7 = 12.
    EXPECT_EQ(building->GetCurrentPowerpoints(2), 12);
}

TEST(BuildingData, GivesTheBattleItsNumbers) {
    auto trap = engine::Asset::Create<MineData>();
    // A definition that was never configured has no battle numbers to give.
    EXPECT_FALSE(trap->GetCombatSimulationData(1));
    trap->_buildingGroup = BuildingGroup::Traps;
    Configured(R"({"id": 5400, "size": 1, "range": 2.5, "splash": 1.5, "attackSpeed": 0.5, "trigerRadius": 3,
                   "levels": [{"hitpoints": 10, "damage": 20.4, "spawnInterval": 2}]})",
               trap);
    // There is a single configured level, yet the stats carry the level asked for, 4, with the
    // numbers of the one that exists.
    auto stats = trap->GetCombatSimulationData(4);
    ASSERT_TRUE(stats);
    EXPECT_EQ(stats->level, 4);
    EXPECT_EQ(stats->damagePerHit, 20);
    EXPECT_EQ(stats->attackRate, 25);
    // Splash and range come out a hundredfold, 1.5 as 150 and 2.5 as 250, while the trigger radius
    // stays 3 and becomes the attack range.
    EXPECT_EQ(stats->splashRadius, 150);
    EXPECT_EQ(stats->dieRange, 250);
    EXPECT_EQ(stats->attackRange, 3);
    EXPECT_EQ(stats->objectType, CsObjectType::Untargetable);
    EXPECT_EQ(stats->spawnUnit, CharacterType::Warrior);
}

TEST(BuildingData, MakesThePlacedObjectAndItsLooks) {
    auto buildings = engine::AssetStore::Get<BuildingDatabase>("Buildings");

    TestGround ground;
    for (auto type : {BuildingType::VelmoGoldCollector, BuildingType::VelmoWall}) {
        auto data = buildings->GetBuildingDataByType(type);
        auto building = data->GetBuildingInstance();
        ASSERT_TRUE(building);
        EXPECT_EQ(building->buildingData, data) << "one template serves them all";
        // Level 0 falls back to the first look, level 2 takes the second, and 99 stops at the last
        // one in the list.
        for (auto& [level, position] : {std::pair(0, 0), {2, 1}, {99, data->LevelPrefabRefs.Count() - 1}})
            EXPECT_EQ(data->GetPrefabInstance(level)->visualLevel, position) << level;
    }
    // This kind has no entry in the id table, so it is looked up under 0 and nothing is found.
    EXPECT_FALSE(buildings->GetBuildingDataByType(BuildingType::EnergyTrap));
}

TEST(Decorations, AskAFairPriceAndKnowTheirPlace) {
    auto data = engine::AssetStore::Get<DecorationDatabase>("Decorations");
    data->LoadUpgradeCostData(R"({"rare": [{"level": 2, "ruby": 50}, {"level": 3, "ruby": 80}]})");
    EXPECT_EQ(data->GetUpgradeCostInRuby(3, "rare"), 80);
    // Levels below and above the table cost 0, and so do an unknown rarity and one in other
    // capitals.
    for (auto& [level, rarity] : {std::pair(1, "rare"), {4, "rare"}, {2, "Rare"}, {2, "epic"}})
        EXPECT_EQ(data->GetUpgradeCostInRuby(level, rarity), 0) << level << rarity;
    EXPECT_FALSE(data->GetDecoration(19999));
    for (int id : {20001, 40011}) {
        auto decoration = data->GetDecoration(id);
        ASSERT_TRUE(decoration) << id;
        EXPECT_TRUE(decoration->GetLevelPrefab(1)) << id;
        EXPECT_NE(decoration->GetLevelPrefab(1), decoration->GetLevelPrefab(2)) << id;
        // Levels past the last look share it, so 3 and 99 give the same prefab.
        EXPECT_EQ(decoration->GetLevelPrefab(3), decoration->GetLevelPrefab(99)) << id;
    }
}

TEST(Decorations, StandInTheWayOfArmies) {
    // The table is shared by the whole program; emptied first, it can hold the decoration's stats
    // afterwards just because the next line put them there.
    CombatTableManager::Clear();
    engine::AssetStore::Get<DecorationDatabase>("Decorations")->LoadBaseDecorations("content/config/buildings");
    EXPECT_TRUE(CombatTableManager::GetBuildingStats(40011, 1)) << "the server counts with them";
}
