/*
 * Tests characters on a home world: their models, skins, walks, camp life, stats, choice of
 * targets and the grid they walk on. Most cases use the HomeLife fixture, which builds a fresh
 * TestHome for each test and takes figures from the pool. Things that need frames, such as walks
 * and animations, are driven by home.Wait with a number of seconds before the results are read.
 * Several cases use the same figure or kind for two owners in turn, to show that nothing of the
 * first owner sticks to it.
 */
#include "game/characters/scene/Character.h"

#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/boot/GameLogic.h"
#include "game/characters/home/PathfindingJPS.h"
#include "game/characters/models/CapoLevelRenderer.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/characters/scene/CharacterSnapshot.h"
#include "game/characters/scene/CombatUtility.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/core/hub/Managers.h"
#include "game/core/pools/PooledObject.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/player/Player.h"
#include "game/layout/WorldBuilder.h"
#include "game/market/SkinLogic.h"
#include "game/render/quality/ColorScheme.h"
#include "game/rules/Buildings.h"
#include "game/world/TestHome.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/world/grid/World.h"

namespace {
// Take hands out a pooled figure without a parent, so the position that it sets isn't relative to
// a camp, and the figure has no camp life of its own unless it is placed in one.
struct HomeLife : ::testing::Test {
    TestHome home;
    Ptr<Character> Take(CharacterType kind, const Vector3& place) {
        auto unit = Pooling::GetCharacter(kind);
        unit->Object()->SetParent(nullptr);
        unit->Object()->SetPosition(place);
        return unit;
    }
};
}  // namespace

TEST_F(HomeLife, UnitsHaveModelsThatMove) {
    for (auto kind : {CharacterType::Marine, CharacterType::Critter, CharacterType::Colossus, CharacterType::Helicopter,
                      CharacterType::Phage}) {
        auto unit = Take(kind, {});
        ASSERT_TRUE(unit && unit->LevelRenderer) << ToText(kind);
        // Exactly one controller is expected: a second would mean that a model was added without
        // the former being given up.
        EXPECT_EQ(unit->visualLogic()->AnimationController.Count(), 1);
        EXPECT_GT(unit->Stats.MaxHitpoints, 0);
        EXPECT_GT(unit->Stats.BaseMovementSpeed, 0);
    }
    auto marine = Take(CharacterType::Marine, {});
    // The first round checks the animation that a unit has after it is taken, the second that
    // asking for the same idle again doesn't lead out of it.
    for (int placed = 0; placed < 2; placed++) {
        home.Wait(0.5f);
        EXPECT_EQ(marine->visualLogic()->AnimationController[0]->State().name, "HomeIdle") << placed;
        marine->visualLogic()->PlayHomeIdle();
    }
    // A Ref reads as null once its object is destroyed, which is how the check below sees that the
    // old model didn't stay beside the new one.
    Ref<SceneObject> old = marine->LevelRenderer->Object();
    marine->RefreshLevelRenderer();
    home.Wait(0.1f);
    EXPECT_TRUE(!old && marine->LevelRenderer) << "the old model is gone";
}

// The same figure stands on both players' bases.
TEST_F(HomeLife, AHeroThatIsVisitedWearsItsOwnersGearAndThenOnesOwnAgain) {
    // The enemy's Kasumi has one weapon and one torso piece, so two objects are counted. Once the
    // player's heroes are placed on the altars, the same hero must count none and be back at level
    // 1 on the friendly side.
    constexpr int Kasumi = int(CharacterType::Kasumi);
    auto theirs = New<HeroInstanceInfo>();
    theirs->id = Kasumi;
    theirs->level = 7;
    theirs->teamType = TeamType::Enemy;
    auto wear = [&](int id, CapoAttachmentType slot) {
        auto piece = New<HeroInstanceInfo::AttachmentContainer>();
        *piece = {.id = id, .level = 1, .type = slot};
        theirs->SetAttachment(piece);
    };
    wear(50103, CapoAttachmentType::WEAPON);
    wear(60000, CapoAttachmentType::TORSO);
    auto hero = Player::PrimaryWorld()->SpawnHero(theirs, {2, 0, 2});
    auto pieces = [&] {
        // The model is looked up at each call, because RefreshLevelRenderer replaces it between
        // the two counts.
        auto model = As<CapoLevelRenderer>(hero->LevelRenderer);
        return model->_weaponObjects.Count() + model->_attachmentObjects[CapoAttachmentType::TORSO].Count();
    };
    home.Wait(0.1f);
    EXPECT_EQ(pieces(), 2);
    Managers::Heroes()->PlaceHeroesOnAltars(true);
    hero->RefreshLevelRenderer();
    EXPECT_EQ(pieces(), 0);
    EXPECT_EQ(hero->Info()->level, 1);
    EXPECT_EQ(hero->teamType(), TeamType::Friendly);
}

TEST_F(HomeLife, WhoGrowsWhileThePlayerIsAwayLooksSoAtHome) {
    auto army = Managers::Recruitment();
    auto altar = home.world->GetAllHeroesAltars()[0];
    Ref<Character> warrior = army->ArmyCampUnits[int(CharacterType::Warrior)].First();
    // The prefab's id ends in the level that it was made for, so it tells which model is really
    // shown and not just which level the data hold.
    auto looks = [](Ptr<Character> who) { return who->LevelRenderer->Get<PrefabId>()->Id(); };
    WorldSettingsData visit, own;
    visit.isVisit = own.isHomeWorld = true;
    // The power is added while the other world is active. The models are compared only after the
    // return, when they must have caught up with level 2.
    home.hub->ChangeWorld(visit);
    for (Ptr<Character> who : {Ptr<Character>(altar->placedHero), Ptr<Character>(warrior)})
        CharacterManager::AddPowerAndStuff(who->charData, nullptr);
    home.hub->ChangeWorld(own);
    home.Wait(0.1f);
    EXPECT_EQ(looks(altar->placedHero), "8000_level_2");
    EXPECT_EQ(looks(warrior), "9002_level_2");
}

// Pooled figures serve on all bases.
TEST_F(HomeLife, AUnitWearsTheSkinOfItsOwner) {
    constexpr int Marine = int(CharacterType::Marine);
    auto builder = home.hub->Object()->Add<WorldBuilder>();
    auto theirs = New<EquippedItemData>(EquippedItemData{"candy", Marine, 2, {}});
    GameLogic::Instance()->SkinLogic->SetDefenderEquippedItems({theirs});
    // The marine goes back to the pool at the end of each round, so the second visit can be served
    // by a figure that has already worn the skin. The player's own marine afterwards must be plain
    // again.
    for (int visits = 0; visits < 2; visits++) {
        builder->PlaceOnVisitCamp(Marine, home.world);
        auto marine = builder->ArmyCampUnits[Marine].Last()->Get<Character>();
        EXPECT_EQ(marine->LevelRenderer->CurrentColorScheme->Name, "Candy");
        Pooling::ReturnObject(marine->Object());
    }
    Managers::Recruitment()->PlaceOnCamp(Marine, true, home.world->GetRallyPointBuildings()[0]);
    auto own = Managers::Recruitment()->ArmyCampUnits[Marine].Last();
    EXPECT_EQ(own->LevelRenderer->CurrentColorScheme->Name, "Plain");
}

TEST_F(HomeLife, AWalkEndsAtItsTargetOnce) {
    // The target lies 3 away along z. The figure must still be running after half a second and
    // must have arrived long before the 20 seconds are over.
    auto marine = Take(CharacterType::Marine, {-18, 0, 15});
    int arrivals = 0;
    Vector3 target{-18, 0, 18};
    // The comparison adds 1 only if the callback is handed this very marine, so a call for anybody
    // else would leave the count at 0.
    marine->FindPrimaryWorldPathAndGo(target, [&](Ptr<Character> who) { arrivals += who == marine; });
    home.Wait(0.5f);
    EXPECT_EQ(marine->visualLogic()->CurrentState(), HeroState::Run);
    home.Wait(20);
    EXPECT_EQ(arrivals, 1);
    EXPECT_LT(Distance(marine->Object()->Position(), target), 0.01f);
    marine->FinishWalk();
    EXPECT_EQ(arrivals, 1) << "there is nothing to finish";

    marine->FindPrimaryWorldPathAndGo({}, [&](Ptr<Character>) { arrivals++; });
    // No frame passes between the start and this call, so the second arrival can only come from
    // FinishWalk inside WorldChanged.
    marine->WorldChanged({});
    EXPECT_EQ(arrivals, 2) << "another world ends it at once";
}

TEST_F(HomeLife, AHeroOnItsWayToAnAltarCanBeSentToAnother) {
    auto first = home.world->GetAllHeroesAltars()[0];
    auto other = As<HeroPedestal>(home.Build(Rules::HeroAltar));
    home.Wait(0.1f);
    first->PlaceHero(int(CharacterType::Mira), true);
    auto hero = first->placedHero;
    EXPECT_TRUE(hero->PrimaryWorldWalk);
    first->RemoveOld();
    other->PlaceHero(int(CharacterType::Mira), true);
    // The place is noted right after the second altar took the hero. If the walk to the first one
    // still went on, the hero would drift away from it within the next second.
    Vector3 place = hero->Object()->Position();
    home.Wait(1);
    EXPECT_LT(Distance(hero->Object()->Position(), place), 0.01f);
}

TEST_F(HomeLife, GroundAttacksDontReachAircraft) {
    auto warrior = Take(CharacterType::Warrior, {}), copter = Take(CharacterType::Helicopter, {});
    auto building = home.Find(5000);
    // The attack type is set here so that the test doesn't hang on the game data. Buildings stay
    // valid for a ground attacker, since IsValidUnit accepts them before it looks at attack types.
    warrior->charData->_attackType = AttackType::Ground;
    EXPECT_FALSE(CombatUtility::IsValidUnit(warrior, copter));
    EXPECT_TRUE(CombatUtility::IsValidUnit(warrior, building));
    EXPECT_TRUE(CombatUtility::IsValidUnit(copter, warrior));
    EXPECT_FALSE(CombatUtility::IsValidUnit(warrior, nullptr));

    auto targets = CombatUtility::GetAttackableObjects({}, {BuildingRace::Defense}, home.world, As<Unit>(warrior));
    EXPECT_TRUE(targets.Empty()) << "nobody attacks the own side";
    // As an enemy the warrior finds the home's buildings. Defences are among them, so the list
    // holds defences alone, without other buildings or units to fill it up.
    warrior->SetTeamType(TeamType::Enemy);
    targets = CombatUtility::GetAttackableObjects({}, {BuildingRace::Defense}, home.world, As<Unit>(warrior));
    ASSERT_FALSE(targets.Empty());
    for (auto& target : targets)
        EXPECT_TRUE(As<Velmo::Building>(target->worldObject)->isDefensiveBuilding()) << "these come first";
}

TEST_F(HomeLife, ModelsServeInBattlesAndComeBack) {
    auto army = Managers::Recruitment();
    auto& camp = army->ArmyCampUnits;
    ASSERT_FALSE(camp.Empty());
    army->PrepareUnitsForBattle();
    for (auto& [id, units] : camp)
        for (auto& unit : units) EXPECT_FALSE(unit->LevelRenderer);
    // SetOff draws waits of 2 to 6 seconds, so 7 outlast any of them. Camp life goes on without a
    // model, which is why it asks for visualLogic() before each use.
    home.Wait(7);  // everybody sets off meanwhile
    army->ResetUnitsRenderer();
    home.Wait(0.3f);
    for (auto& [id, units] : camp)
        for (auto& unit : units) {
            ASSERT_TRUE(unit->LevelRenderer);
            EXPECT_TRUE(unit->LevelRenderer->Object()->IsBelow(unit->Object()));
            EXPECT_EQ(unit->visualLogic()->AnimationController.Count(), 1);
            EXPECT_LT(Distance(unit->Object()->Position(), unit->placedArmyCamp->Object()->Position()), 4);
        }
}

TEST_F(HomeLife, AnArmyIsCountedByKind) {
    CharacterSnapshot army(true, true, false, false);
    EXPECT_GT(army.TotalSoldiers, 0);
    EXPECT_EQ(army.TotalHeroes(), army.TotalCharacters);
    // Leaving out the family's units and at the same time asking for nothing but the hideout's
    // leaves nobody to count.
    EXPECT_EQ(CharacterSnapshot(true, true, true, true).TotalUnits(), 0);

    CharacterSnapshot counted;
    counted.AddUnits(int(CharacterType::Healcopter), 2);
    // Medics are machinery too: two Healcopters make TotalMedics and TotalMachinery both 2. With
    // three marines TotalUnits is 2 + 3 = 5, because medics aren't added a second time.
    EXPECT_TRUE(counted.onlyMedicsLeft());
    counted.AddUnits(int(CharacterType::Marine), 3);
    EXPECT_EQ(counted.TotalUnits(), 5);
    EXPECT_FALSE(counted.onlyMedicsLeft());
}

TEST_F(HomeLife, AHeroIsWorthItsGear) {
    auto hero = Pooling::GetHero(int(CharacterType::BigAxeKing), true, false, true);
    ASSERT_TRUE(hero && hero->LevelRenderer);
    auto info = New<HeroInstanceInfo>();
    info->id = int(CharacterType::BigAxeKing);
    info->level = 1;
    // The id is set, so Info() returns this record and not the one from the character data. The
    // hero shares it, and a weapon put into it later counts at the next calculation.
    hero->instanceData = info;
    hero->CalculateCombatStats();
    float bare = hero->Stats.BaseDamage;
    EXPECT_GT(hero->Stats.MaxHitpoints, 0);
    EXPECT_FLOAT_EQ(hero->Stats.RangeMax, 0.5f);
    info->weapon = New<HeroInstanceInfo::AttachmentContainer>();
    info->weapon->id = 50050;
    info->weapon->level = 1;
    hero->CalculateCombatStats();
    EXPECT_GT(hero->Stats.BaseDamage, bare);
    EXPECT_TRUE(hero->AbilityLogic()->HasAnyAbility());
}

TEST(HomeGrid, WaysLeadAroundBuildings) {
    TestHome home;
    auto grid = home.hub->Object()->Add<PathfindingJPS>();
    grid->CreateHomeGrid();
    auto headquarters = home.Find(5000);
    auto rect = grid->GetWorldObjectGridRect(headquarters);
    EXPECT_FALSE(grid->HomeGrid().IsWalkable(rect.minX, rect.minY));
    for (int cell : {0, 100, 1000}) {
        Vector3 corner = grid->GridToWorld(grid->IndexToInt2(cell));
        EXPECT_LT(Distance(corner, home.world->GetChunk(cell)->worldPosition()), 1) << cell;
    }
    // Halving a cell's coordinate gives that of its chunk, so the sum of both edges is divided by
    // 4: rows 20 and 24 have their middle at 22, which is chunk row 11. The two ends lie one chunk
    // outside the building on either side.
    int middle = (rect.minY + rect.maxY) / 4;
    auto from = home.world->GetChunk(rect.minX / 2 - 1, middle), to = home.world->GetChunk(rect.maxX / 2 + 1, middle);
    Vector3 end{1, 0, 2};
    auto way = grid->FindHomePath(from, to, end);
    // A straight way would have two points, so more than two show that it bends around the
    // headquarters.
    EXPECT_GT(way.Count(), 2);
    EXPECT_EQ(way.Last(), end);
    grid->SetHomeBuildingState(headquarters, true);
    EXPECT_TRUE(grid->HomeGrid().IsWalkable(rect.minX, rect.minY));

    auto storage = home.Find(5200);
    // The cells are looked up while the storage still stands, as they are needed after it is gone.
    rect = grid->GetWorldObjectGridRect(storage);
    PathfindingJPS::instance = grid;
    storage->RemoveInstantly();
    EXPECT_TRUE(grid->HomeGrid().IsWalkable(rect.minX, rect.minY)) << "nobody walks around what is gone";
}
