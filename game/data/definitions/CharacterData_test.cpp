#include "engine/TestGround.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/data/config/BuildingRecords.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"

TEST(CharacterData, ReadsWhatAUnitLikesToAttack) {
    auto unit = engine::Asset::Create<CharacterData>();
    auto read = [&](const std::string& line) {
        unit->ParsePriorities(line);
        std::string text;
        for (auto& one : unit->combatOptions().combatPrioraties())
            text += ToText(one.race()) + ToText(one.multiplier()) + " ";
        return text;
    };
    EXPECT_EQ(read(""), "None1 ");
    EXPECT_EQ(read(" D2 W5 "), "Defense2 Wall5 ");
    EXPECT_EQ(read("X3 R"), "None3 Resource1 ");
}

// A small world of definitions: two headquarters levels, a laboratory of three, and a factory.
class UnitProgress : public testing::Test {
protected:
    UnitProgress() {
        database->_buildings = engine::Asset::Create<BuildingDatabase>();
        database->_characterDatabase = units;
        AddBuilding(5000, R"([{"baseLevelReq": 0}, {"baseLevelReq": 1}])");
        AddBuilding(5500, R"([{"baseLevelReq": 1}, {"baseLevelReq": 2}, {"baseLevelReq": 3, "unlockCapo": "8001"}])");
        AddBuilding(5106, R"([{}, {"unlockFollower": "9000"}])");
        database->_buildings->CreateBuildingDataDictionary();

        auto shared = New<CharacterUpgradeData>();
        for (int tokens : {10, 20}) shared->capos.Add(New<CharacterUpgradeData::UpgradeData>())->common_tag = tokens;
        units->OnReceivedUpgradeData(shared);
    }
    void AddBuilding(int id, const std::string& levels) {
        auto building = engine::Asset::Create<BuildingData>();
        building->_id = id;
        building->OnParse(New<BasicData>(FromJson<BasicData>(Json::Object("levels", Json::Parse(levels)))));
        database->_buildings->AllBuildings.Add(building);
    }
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

    TestGround ground;
    Ref<CharacterDatabase> units = engine::Asset::Create<CharacterDatabase>();
    Ref<Database> database = SceneObject::MakeWith<Database>("Database");
};

TEST_F(UnitProgress, KnowsWhatTheNextLevelAsksFor) {
    auto hero = AddUnit(CharacterType::TheDoctor, CharacterGroup::Hero);
    auto marine = AddUnit(CharacterType::Marine, CharacterGroup::Infantry);
    EXPECT_EQ(hero->GetDamagePerSecond(1), 8);
    EXPECT_EQ(marine->GetDamagePerSecond(1), 2);
    EXPECT_EQ(marine->GetLevelData(0)->movementSpeed, 2.5f);
    EXPECT_EQ(marine->GetLevelData(9)->hitpoints(), 30);

    // Without a record of the player everybody has level 1. Heroes share one table, but not the laboratory level.
    EXPECT_EQ(marine->RequiredTokensForUpgrade(), 2);
    EXPECT_EQ(hero->RequiredTokensForUpgrade(), 20);
    EXPECT_EQ(units->GetUpgradeRequirementsByLevel(7, CharacterGroup::Hero, 8001)->common_tag, 20);
    EXPECT_EQ(hero->MaxUpgradeLevelByBuildingLevel(2), 2);
    EXPECT_EQ(hero->MaxUpgradeLevelByBuildingLevel(3), 3);
    EXPECT_TRUE(hero->CanUpgrade());

    EXPECT_EQ(marine->UnlocksAtLevel(), 2);
    EXPECT_EQ(hero->UnlocksAtLevel(), 3);
    EXPECT_EQ(marine->FactoryData()->id(), 5106);
    EXPECT_EQ(AddUnit(CharacterType::Brute, CharacterGroup::Infantry)->UnlocksAtLevel(), 0);
    EXPECT_THROW(units->GetUpgradeRequirementsByLevel(1, CharacterGroup::Infantry, 1), Error);
}
