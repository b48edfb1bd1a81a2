/*
 * Checks the unit definitions in three steps of growing context. The first test needs only a bare
 * asset and reads attack priorities. The fixture then builds a small database by hand, so that
 * upgrade costs, unlock levels and limits can be followed back to a few JSON numbers. The last
 * test runs on an InterfaceScene and fills in the player's hero, vest and VIP level, to check how
 * these change the plain values.
 */
#include "game/army/HeroesManager.h"
#include "game/combat/sim/records/ConfigurationRecords.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/runtime/Features.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/economy/vip/VipInfo.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/ui/InterfaceScene.h"

// One unit takes all three lines in turn, so the expected texts also prove that each call replaces
// the earlier entries. The helper writes each entry as race and multiplier followed by a blank.
TEST(CharacterData, ReadsWhatAUnitLikesToAttack) {
    auto unit = engine::Asset::Create<CharacterData>();
    auto read = [&](const std::string& line) {
        unit->ParsePriorities(line);
        std::string text;
        for (auto& one : unit->combatOptions().combatPrioraties())
            text += ToText(one.race()) + ToText(one.multiplier()) + " ";
        return text;
    };
    // Even an empty line leaves one entry, with race None and multiplier 1.
    EXPECT_EQ(read(""), "None1 ");
    EXPECT_EQ(read(" D2 W5 "), "Defense2 Wall5 ");
    // X is no known letter, so its entry has race None but keeps the 3. R has no number and gets
    // 1.
    EXPECT_EQ(read("X3 R"), "None3 Resource1 ");
}

// A small world of definitions: two headquarters levels, a laboratory of three, and a factory.
class UnitProgress : public testing::Test {
protected:
    // Units aren't created here; each test adds its own with AddUnit. The position in a level
    // array is the building level less one, so the laboratory teaches 8001 at level 3 and the
    // factory teaches 9000 at level 2.
    UnitProgress() {
        database->_buildings = engine::Asset::Create<BuildingDatabase>();
        database->_characterDatabase = units;
        AddBuilding(5000, R"([{"baseLevelReq": 0}, {"baseLevelReq": 1}])");
        AddBuilding(5500, R"([{"baseLevelReq": 1}, {"baseLevelReq": 2}, {"baseLevelReq": 3, "unlockCapo": "8001"}])");
        AddBuilding(5106, R"([{}, {"unlockFollower": "9000"}])");
        // Comes after the three buildings, because AddBuilding only appends to AllBuildings and
        // leaves the dictionary alone.
        database->_buildings->CreateBuildingDataDictionary();

        auto shared = New<CharacterUpgradeData>();
        // These rows set tokens alone. Their laboratory level stays 0, which lets the test see
        // that a hero's limit comes from elsewhere.
        for (int tokens : {10, 20}) shared->capos.Add(New<CharacterUpgradeData::UpgradeData>())->common_tag = tokens;
        units->OnReceivedUpgradeData(shared);
    }
    // Wraps the bare array in an object under "levels", the form BasicData is read from, and sends
    // it through OnParse, so the building is filled from configuration and not field by field.
    void AddBuilding(int id, const std::string& levels) {
        auto building = engine::Asset::Create<BuildingData>();
        building->_id = id;
        building->OnParse(New<BasicData>(FromJson<BasicData>(Json::Object("levels", Json::Parse(levels)))));
        database->_buildings->AllBuildings.Add(building);
    }
    // Every unit gets the same three levels, so differences between a hero and a follower come
    // from the group alone. Any group other than Hero is put in the follower list and read as a
    // follower.
    Ref<CharacterData> AddUnit(CharacterType id, CharacterGroup group) {
        auto unit = engine::Asset::Create<CharacterData>();
        unit->_id = id;
        unit->Type = group;
        auto data = FromJson<BasicCharacterData>(Json::Parse(R"({"attackSpeedConstant": 0.5, "levels": [
            {"hitpoints": 10, "damagePerHit": 4, "attackSpeed": 2, "movementSpeed": 25, "perkUnlock": "DEFAULT",
             "common_tag": 1, "requiredManagerLevel": 1},
            {"hitpoints": 20, "common_tag": 2, "requiredManagerLevel": 1},
            {"hitpoints": 30, "common_tag": 3, "requiredManagerLevel": 3}]})"));
        bool isHero = group == CharacterGroup::Hero;
        (isHero ? units->HeroListData : units->FollowerListData).Add(unit);
        isHero ? unit->OnUpdateHeroDataFromServer(data) : unit->OnUpdateFollowerDataFromServer(data);
        return unit;
    }

    // Members are made in this order and destroyed in reverse, so the ground is there before the
    // database and outlives it. The constructor body relies on both units and database being
    // ready.
    TestGround ground;
    Ref<CharacterDatabase> units = engine::Asset::Create<CharacterDatabase>();
    Ref<Database> database = SceneObject::MakeWith<Database>("Database");
};

TEST_F(UnitProgress, KnowsWhatTheNextLevelAsksFor) {
    auto hero = AddUnit(CharacterType::TheDoctor, CharacterGroup::Hero);
    auto marine = AddUnit(CharacterType::Marine, CharacterGroup::Infantry);
    // The same 4 damage per hit for both: the hero divides by the constant 0.5, the marine by its
    // level's attackSpeed of 2.
    EXPECT_EQ(hero->GetDamagePerSecond(1), 8);
    EXPECT_EQ(marine->GetDamagePerSecond(1), 2);
    // Level 0 gives the first row, and its configured 25 has become 2.5. Level 9 below gives the
    // last row.
    EXPECT_EQ(marine->GetLevelData(0)->movementSpeed, 2.5f);
    EXPECT_EQ(marine->GetLevelData(9)->hitpoints(), 30);

    // Without a record of the player everybody has level 1. Heroes share one table, but not the laboratory level.
    EXPECT_EQ(marine->RequiredTokensForUpgrade(), 2);
    // The hero's own second level says 2 tokens, yet the answer is 20, the second entry of the
    // shared list. Level 7 in the next line is past its end and gets that same last entry.
    EXPECT_EQ(hero->RequiredTokensForUpgrade(), 20);
    EXPECT_EQ(units->GetUpgradeRequirementsByLevel(7, CharacterGroup::Hero, 8001)->common_tag, 20);
    // The hero's levels need laboratory 1, 1 and 3, so level 2 stops at the second.
    EXPECT_EQ(hero->MaxUpgradeLevelByBuildingLevel(2), 2);
    EXPECT_EQ(hero->MaxUpgradeLevelByBuildingLevel(3), 3);
    EXPECT_TRUE(hero->CanUpgrade());

    EXPECT_EQ(marine->UnlocksAtLevel(), 2);
    EXPECT_EQ(hero->UnlocksAtLevel(), 3);
    EXPECT_EQ(marine->FactoryData()->id(), 5106);
    // No building lists the Brute, so the answer is 0.
    EXPECT_EQ(AddUnit(CharacterType::Brute, CharacterGroup::Infantry)->UnlocksAtLevel(), 0);
    // A follower id that wasn't added must throw, not return an empty cost.
    EXPECT_THROW(units->GetUpgradeRequirementsByLevel(1, CharacterGroup::Infantry, 1), Error);
}

TEST(CharacterData, AddsWhatThePlayerHas) {
    InterfaceScene scene;
    auto hub = Velmo::Game::Instance;
    auto hero = Database::Characters()->GetHeroData(8001);
    hero->_levels.Clear();
    // Three clearly different values, so that the total shows which level was read.
    for (int hitpoints : {100, 200, 300}) hero->_levels.Add(New<CharacterLevelData>())->_hitpoints = hitpoints;
    // The 2 is the hero's level, and the vest goes into the torso slot by its id, the same id it
    // is stored under in the attachment manager.
    Managers::Heroes()->ServerData = {New<HeroServerDataItem>(8001, 2, 0, true, "", "vest", "", 0)};
    auto vest = New<AttachmentServerData>("vest", 5, 60000, 8001, List<int>{}, "TORSO");
    vest->subStats.Add(New<AttachmentServerData::SubStat>())->key = "ground_troop_hp";
    vest->attachmentData()->_levels = {{.hitpoints = 10}, {.hitpoints = 20.9f}};
    Managers::Attachments()->_data.Set("vest", vest);
    // 200 from level 2 plus 20.9 from the vest, with the fraction dropped; rounding would give
    // 221.
    EXPECT_EQ(hero->GetTotalHitpoints(), 220);
    auto info = hero->GetHeroInstanceInfo();
    // The record must lead to the same total as the live data.
    EXPECT_EQ(hero->GetTotalHitpoints(info.Get()), 220);
    EXPECT_EQ(info->torso->subStats[0].key, "ground_troop_hp");
    EXPECT_FALSE(info->weapon);

    hub->Features = New<Features>();
    hub->vipInfo = New<VipInfo>();
    // Level 1 picks the second entry of the VIP levels set below; the first, empty entry is level
    // 0.
    hub->vipInfo->vipLevel = 1;
    Database::PlayerDatabase()->ProcessVipData(New<ServerVipDataClass>(FromJson<ServerVipDataClass>(
        Json::Parse(R"({"levels": [{}, {"soldier_training": 0.1, "soldier_hp": 0.5, "soldier_attack": 0.5}]})"))));
    auto marine = Database::Characters()->GetFollowerData(9000);
    marine->_levels = {New<CharacterLevelData>()};
    marine->_levels[0]->_hitpoints = 75;
    marine->_levels[0]->damagePerSecond = 20;
    marine->_levels[0]->attackSpeed = 2;
    marine->unitHiringTime = {100, 80};
    // A tenth off the first time in the list, 100, gives 90.
    EXPECT_EQ(marine->GetTrainingTime(), 90);
    marine->unitHiringTime = {6};
    EXPECT_FLOAT_EQ(marine->GetTrainingTime(), 5.4f);
    EXPECT_EQ(marine->GetHitpoints(1, true, 1, false), 75) << "this perk is for premium players";
    // 75 raised by a half is 112.5, cut to 112.
    EXPECT_EQ(marine->GetHitpoints(1, true, 1, true), 112);
    // 20 raised by a half is 30, divided by 2 seconds between attacks.
    EXPECT_EQ(marine->GetDamagePerSecond(1, true, 1, true), 15);
}
