/*
 * Checks how item ids map to types, when the army base allows a battle, and what a reward shows
 * when its id is unknown. The fixture puts a hub, a database and a world on one inactive object
 * and publishes the first two through their static Instance pointers, where the static helpers can
 * reach them. The tests then fill the empty catalogues with just the entries they need.
 */
#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "game/army/HeroesManager.h"
#include "game/core/hub/Game.h"
#include "game/core/util/BattleHelper.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/RewardHelper.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/world/grid/World.h"
#include "game/world/objects/ConstructionProcess.h"

namespace {
// GoogleTest builds a new fixture for each test, so SetUp points the static instances at fresh
// objects every time and no test sees another's items.
class ItemTest : public ::testing::Test {
protected:
    void SetUp() override {
        auto sleeping = SceneObject::Make("sleeping");
        // Switched off before the first component is added, so none of them is ever added to an
        // active object.
        sleeping->SetActive(false);
        auto hub = sleeping->Add<Velmo::Game>();
        Velmo::Game::Instance = hub;
        hub->CollectionManager = sleeping->Add<CollectionMananager>();
        Database::Instance = sleeping->Add<Database>();
        Database::Instance->_collectionDatabase = catalogue = engine::Asset::Create<CollectionDatabase>();
        Database::Instance->_sprites = sprites = engine::Asset::Create<SpriteDatabase>();
        Database::Instance->_buildings = buildings = engine::Asset::Create<BuildingDatabase>();
        hub->_primaryWorld = world = sleeping->Add<World>();
    }

    void AddItem(const std::string& id, const std::string& type) {
        auto item = New<ServerCollectionItem>();
        item->id = id;
        item->type = type;
        catalogue->collectionItemDictionary.Add(id, item);
    }
    // Declared first, so it is constructed before the other members and destroyed after them.
    TestGround ground;
    Ref<CollectionDatabase> catalogue;
    Ref<SpriteDatabase> sprites;
    Ref<BuildingDatabase> buildings;
    Ptr<World> world;
};
}  // namespace

TEST_F(ItemTest, EveryIdHasAType) {
    AddItem("1", "weapon");
    AddItem("2", "");
    AddItem("3", "Weapon");
    // The case of a type text matters: "weapon" is found, "Weapon" gives none, and an empty text
    // gives other. The last four ids are not in the catalogue and must be settled from the id
    // alone, with notSpecified when nothing fits.
    for (auto [id, type] : std::initializer_list<std::pair<const char*, CollectionItemType>>{
             {"1", CollectionItemType::weapon},
             {"2", CollectionItemType::other},
             {"3", CollectionItemType::none},
             {"gold", CollectionItemType::keys},
             {"TORSO", CollectionItemType::torso},
             {"22", CollectionItemType::legs},
             {"nothing", CollectionItemType::notSpecified}})
        EXPECT_EQ(GameUtility::GetCollectionItemType(id), type) << id;
}

// Walks one army base through its states: absent, placed but not built, built, and built with a
// creation still running. Only the third allows a battle.
TEST_F(ItemTest, NoBattleWithoutABuiltArmyBase) {
    Ref<BuildingData> armyBase = engine::Asset::Create<BuildingData>();
    armyBase->_id = 5112;
    buildings->AllBuildings = {armyBase};
    buildings->CreateBuildingDataDictionary();
    EXPECT_FALSE(BattleHelper::ArmyBaseStateGood());

    auto building = world->Object()->Add<RallyPoint>();
    building->buildingData = armyBase;
    world->_environments = {building};
    EXPECT_FALSE(BattleHelper::ArmyBaseStateGood());  // it is still being placed
    building->IsBuilt = true;
    EXPECT_TRUE(BattleHelper::ArmyBaseStateGood());
    // IsBuilt stays true from here on, so the running CREATE process alone must turn the answer
    // back to false.
    building->upgradeProcess = world->Object()->Add<ConstructionProcess>();
    building->upgradeProcess->_type = "CREATE";
    building->upgradeProcess->UpgradeProcessState = BuildingState::Upgrading;
    EXPECT_FALSE(BattleHelper::ArmyBaseStateGood());
}

TEST_F(ItemTest, ARewardThatNobodyKnowsShowsItsId) {
    auto reward = RewardHelper::ParseReward("4711", 1, 1);
    EXPECT_EQ(reward.name, "4711");
    // ParseReward returns before it sets a rarity for an unknown id, so this holds only while
    // common is the enum's zero value.
    EXPECT_EQ(reward.rarity, CollectionItemRarity::common);
    // The expected name is the very key that ParseReward hands to Words.
    EXPECT_EQ(RewardHelper::ParseReward("dailyJobPoints", 1, 1).name, "points");
}
