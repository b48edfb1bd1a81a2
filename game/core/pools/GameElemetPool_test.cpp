/*
 * Runs the pool through Pooling and directly, against small definitions built in memory. The
 * fixture sets up the templates, the databases and then the pool, and each test drives time itself
 * with App::Step and App::StepFor. Together the tests cover the order of reuse, double and dead
 * returns, the end of a battle, delayed returns and models by level.
 */
#include "game/core/pools/GameElemetPool.h"

#include <gtest/gtest.h>

#include "game/combat/scenebattle/Infantry.h"
#include "game/core/pools/PooledObject.h"
#include "game/core/pools/Pooling.h"
#include "game/core/runtime/RoutineHosts.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/GamePoolingData.h"

namespace {
class PoolTest : public ::testing::Test {
protected:
    void SetUp() override {
        templates = SceneObject::Make("templates");
        templates->SetActive(false);
        definitions = engine::Asset::Create<GamePoolingData>();
        characters = engine::Asset::Create<CharacterDatabase>();
        Define("Smoke", 1);
        Define("TargetSpot", 0);
        Define("Laser", 0, true);

        auto holder = SceneObject::Make("pool");
        // The holder stays off until both databases are set, so that OnCreated finds them and does
        // not fetch the game's own.
        holder->SetActive(false);
        pool = holder->Add<GameElemetPool>();
        pool->_database = definitions;
        pool->_characterDatabase = characters;
        holder->SetActive(true);
        // One step lets OnFirstFrame run, which parks the single Smoke. Whatever a test defines
        // later is not prepared by it.
        App::Step();
    }
    void TearDown() override { App::Reset(); }

    void Define(const std::string& id, int initialAmount, bool battleObject = false) {
        PoolingDataContainer entry;
        entry.genericId = id;
        entry.initialAmount = initialAmount;
        entry.battleObject = battleObject;
        entry.Prefab = SceneObject::Make(id, templates);
        definitions->Objects.Add(entry);
    }
    int Waiting(const std::string& id) { return pool->PoolDictionary[id].Count(); }

    Ptr<SceneObject> templates;
    Ref<GamePoolingData> definitions;
    Ref<CharacterDatabase> characters;
    Ref<GameElemetPool> pool;
};
}  // namespace

TEST_F(PoolTest, WhatWaitedLongestIsTakenFirst) {
    auto first = Pooling::GetObject("Smoke");
    // Only one Smoke was made in advance, so the second is copied on request.
    auto second = Pooling::GetObject("Smoke");
    EXPECT_EQ(first->name, "[0]Smoke");  // made in advance
    EXPECT_TRUE(first != second && first->IsActive() && second->IsActive());
    // Goes back before the other and therefore stands in front of it in the queue.
    Pooling::ReturnObject(second);
    Pooling::ReturnObject(first);
    EXPECT_FALSE(first->IsActive());
    EXPECT_EQ(Pooling::GetObject("Smoke"), second);
    EXPECT_EQ(Pooling::GetObject("Smoke"), first);
    EXPECT_EQ(Pooling::GetObject("Fog"), nullptr);
}

TEST_F(PoolTest, NothingIsHandedOutTwiceOrDead) {
    auto twice = Pooling::GetObject("Smoke");
    Pooling::ReturnObject(twice);
    // This return is refused. Were it queued again, the second request below would get the same
    // object as the first.
    Pooling::ReturnObject(twice);
    EXPECT_EQ(Pooling::GetObject("Smoke"), twice);
    auto other = Pooling::GetObject("Smoke");
    EXPECT_NE(other, twice);

    Pooling::ReturnObject(twice);
    // It dies while parked, in front of the other one, so the next request has to skip it.
    twice->Destroy();
    Pooling::ReturnObject(other);
    EXPECT_EQ(Pooling::GetObject("Smoke"), other);
    other->Destroy();
    // A destroyed object is ignored on return, which leaves the queue empty.
    Pooling::ReturnObject(other);
    EXPECT_EQ(Waiting("Smoke"), 0);

    Ref<SceneObject> stray = SceneObject::Make("stray");
    stray->Add<PrefabId>()->AsignId("Fog");
    Pooling::ReturnObject(stray);
    // The reference turns empty only after a step, when the destruction has been carried out.
    App::Step();
    EXPECT_FALSE(stray);  // no queue would ever give it back
}

TEST_F(PoolTest, BattleObjectsGoWithTheirBattle) {
    auto battle = SceneObject::Make("battle");
    pool->RegisterBattlePoolContainer(battle);
    auto laser = Pooling::GetObject("Laser");
    Pooling::ReturnObject(laser);
    EXPECT_EQ(laser->Parent(), battle);
    EXPECT_EQ(Pooling::GetObject("Laser"), laser);

    pool->UnRegisterBattlePool();
    // The battle is over, so the laser is switched off but not queued, and the next request must
    // make another.
    Pooling::ReturnObject(laser);
    EXPECT_FALSE(laser->IsActive());
    EXPECT_NE(Pooling::GetObject("Laser"), laser);
}

TEST_F(PoolTest, OneTargetMarkerATenthOfASecond) {
    EXPECT_TRUE(Pooling::GetTargetSpotObj());
    EXPECT_FALSE(Pooling::GetTargetSpotObj());
    // Just longer than the interval of 0.1 s.
    App::StepFor(0.12f);
    EXPECT_TRUE(Pooling::GetTargetSpotObj());
}

TEST_F(PoolTest, ObjectsComeBackByThemselves) {
    // Pooling runs delayed returns on this manager and drops them when there is none.
    SceneObject::MakeWith<GlobalCoroutineManager>();
    auto later = Pooling::GetObject("Smoke");
    auto effect = Pooling::GetObject("Smoke");
    // The returns are due at 0.5 s and 1 s; the checks at 0.4, 0.6 and 1.1 s find 0, 1 and 2
    // waiting.
    Pooling::ReturnObject(later, 0.5f);
    effect->Add<EffectRemover>();  // after a second
    App::StepFor(0.4f);
    EXPECT_EQ(Waiting("Smoke"), 0);
    App::StepFor(0.2f);
    EXPECT_EQ(Waiting("Smoke"), 1);
    App::StepFor(0.5f);
    EXPECT_EQ(Waiting("Smoke"), 2);
}

TEST_F(PoolTest, UnitModelsArePooledByLevel) {
    Ref<CharacterData> gunner = engine::Asset::Create<CharacterData>();
    gunner->_id = CharacterType(9001);
    gunner->_levels = {New<CharacterLevelData>(), New<CharacterLevelData>()};
    gunner->LevelPrefabs = {SceneObject::Make("gunner", templates)};
    characters->FollowerListData = {gunner};

    auto model = pool->GetOrCreateLevelRenderer(9001, 1);
    auto second = pool->GetOrCreateLevelRenderer(9001, 1);
    ASSERT_TRUE(model && second);
    // The key is the same, but the battle models have their own map.
    EXPECT_NE(pool->GetOrCreateBattleLevelRenderer(9001, 1), model);
    pool->ReturnLevelRenderer(model);
    EXPECT_NE(pool->GetOrCreateLevelRenderer(9001, 2), model);
    EXPECT_EQ(pool->GetOrCreateLevelRenderer(9001, 1), model);
    pool->ReturnLevelRenderer(model);
    pool->ReturnLevelRenderer(second);

    pool->ClearCLRByLevel(9001, 1);
    // The routine destroys the first of the two models at once, before its first wait.
    EXPECT_EQ(Waiting("9001_level_1"), 1);  // one a frame
    App::StepFor(0.1f);
    EXPECT_FALSE(pool->PoolDictionary.Contains("9001_level_1"));
    EXPECT_FALSE(pool->GetOrCreateLevelRenderer(7777, 1));
}

TEST_F(PoolTest, FootUnitsReturnWhenTheyAreDestroyed) {
    auto figure = SceneObject::Make("9002", templates);
    figure->Add<PrefabId>();
    figure->Add<Breacher>();
    Ref<CharacterData> breacher = engine::Asset::Create<CharacterData>();
    breacher->_id = CharacterType(9002);
    breacher->_prefab = figure;
    characters->FollowerListData = {breacher};
    // Called by hand, because the pool's first frame passed before this character was defined.
    pool->AddCharacterData(characters->FollowerListData, 1);

    Ptr<Character> unit = Pooling::GetCharacter(9002);
    ASSERT_TRUE(unit);
    // The one prepared figure is taken, so this is a new copy, which GetCharacter has to switch
    // on.
    Ptr<Character> second = Pooling::GetCharacter(9002);
    EXPECT_TRUE(second && second != unit && second->Object()->IsActive());
    unit->BaseBehaviour::Destroy();
    App::Step();
    EXPECT_EQ(Pooling::GetCharacter(9002), unit);
}
