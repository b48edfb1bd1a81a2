/*
 * Checks how units look in battle by running real templates against hand-filled simulation
 * objects. Each test fills a CsUnit through Show, changes the unit or its visuals, lets time pass
 * with OnFrame or home.Wait, and then reads the animation, rim light, shot or model that results.
 * The visuals keep a pointer to the test's unit, so setting hp to 0 is enough to make one die.
 */
#include "game/combat/presentation/visuals/CsCharacterVisuals.h"

#include "game/characters/models/UnitKindModels.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/combat/presentation/CSimulationDraw.h"
#include "game/combat/presentation/projectiles/ProjectileKinds.h"
#include "game/combat/presentation/visuals/CharacterDeathVFX.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/world/TestHome.h"

namespace {
// Members are built in order and destroyed in reverse, so home exists before the constructor body
// makes the battle and is still there when the units go.
struct UnitInBattle : ::testing::Test {
    TestHome home;
    CsUnit soldier, foe;

    UnitInBattle() { Templates::Make("World/Battle")->GetBelow<CSimulationDraw>()->Init({46, 46}); }
    // Fills the unit completely before OnSpawn, because the visuals choose their model from its
    // id, level and team. The unit is taken by reference and must outlive the visuals returned.
    Ref<CsCharacterVisuals> Show(CsUnit& unit, CharacterType kind, TeamType team, int2 position) {
        unit.baseStats.id = int(kind);
        unit.baseStats.level = 1;
        unit.baseStats.movementType = MovementType::Ground;
        // Both maximums and hp are set together, so the unit starts at full health.
        unit.baseStats.maximumHealth = unit.stats.maximumHealth = unit.hp = 100;
        unit.baseStats.attackAnimationDelay = 10;
        unit.team = team;
        unit.SetPosition(position);
        auto visuals = Templates::Make("looks/BattleUnit")->Get<CsCharacterVisuals>();
        visuals->OnSpawn(&unit);
        return visuals;
    }
};
}  // namespace

TEST_F(UnitInBattle, StandsWalksAndAttacks) {
    auto unit = Show(soldier, CharacterType::Marine, TeamType::Friendly, {1000, 1000});
    auto target = Show(foe, CharacterType::Warrior, TeamType::Enemy, {1300, 1000});
    ASSERT_TRUE(unit->LevelRenderer && target->LevelRenderer);
    EXPECT_EQ(unit->visualLogic->AnimationController.Count(), 1);
    unit->SetIsWalking(true);
    // OnFrame is called by hand, which gives exactly one update between the change and the check.
    unit->OnFrame();
    EXPECT_EQ(unit->currentAnim, InstantCharacterAnimation::Walk);
    unit->SetIsWalking(false);
    unit->OnFrame();
    EXPECT_EQ(unit->currentAnim, InstantCharacterAnimation::Walk) << "a short stop doesn't interrupt it";
    unit->PlayAttackAnimation(Ptr<CsBaseVisuals>(target));
    // A short wait, so that the controller has entered the attack state but hasn't left it again.
    home.Wait(0.05f);
    EXPECT_EQ(unit->visualLogic->AnimationController[0]->State().name, "Attack Blend");
}

TEST_F(UnitInBattle, HitsABuildingOnItsNearSide) {
    CsBuilding mill({}, {});
    mill.baseStats.size = {4, 4};
    auto building = Templates::Make("looks/BattleBuilding")->Get<CsBuildingVisuals>();
    // The building gets its data directly; no OnSpawn is needed just to be aimed at.
    building->_data = &mill;
    auto unit = Show(soldier, CharacterType::Marine, TeamType::Friendly, {1000, 1000});
    // Moves only the scene object, not the simulated unit. The shooter now stands on the positive
    // x side, so the near side of the building is the one with x above 0.
    unit->Object()->SetPosition({9, 0, 0});
    unit->PlayAttackAnimation(building);
    // The shot doesn't exist as soon as the attack starts; the wait gives it time to appear.
    home.Wait(0.3f);
    auto shot = SceneObject::FindAny<ProjectileBullet>();
    ASSERT_TRUE(shot);
    // An x of 1.4 lies between the building's middle and the shooter at 9, and 0.5 is above the
    // ground.
    EXPECT_NEAR(shot->_targetPosition.x, 1.4f, 0.1f);
    EXPECT_NEAR(shot->_targetPosition.y, 0.5f, 0.1f);
}

TEST_F(UnitInBattle, TheFirstLightStaysUntilItsLastEffectEnds) {
    using Rim = VisualUnitEffectType;
    auto unit = Show(soldier, CharacterType::Marine, TeamType::Friendly, {1000, 1000});
    // The counts are now Healing 2 and Rage 1. Ending one Healing leaves 1, so its light stays;
    // ending the second leaves 0 and Rage takes over.
    for (auto rim : {Rim::Healing, Rim::Healing, Rim::Rage}) unit->SetRimState(rim, true);
    unit->SetRimState(Rim::Healing, false);
    EXPECT_EQ(unit->currentRim, Rim::Healing);
    unit->SetRimState(Rim::Healing, false);
    EXPECT_EQ(unit->currentRim, Rim::Rage);
    // A light that comes and goes while Rage still runs must leave no count behind, or the last
    // check would find Shocked instead of None.
    unit->SetRimState(Rim::Shocked, true);
    unit->SetRimState(Rim::Shocked, false);
    unit->SetRimState(Rim::Rage, false);
    EXPECT_EQ(unit->currentRim, Rim::None);
}

TEST_F(UnitInBattle, WhoAttacksThePlayersBaseLooksLikeAFoe) {
    auto defence = WorldSettingsData::Current();
    // The setting must be in place before Show, as the rims are read right after the spawn with no
    // frame between. In defence the Friendly side is the attacker, so the colours swap.
    defence.isDefense = true;
    WorldSettingsData::SetCurrent(defence);
    auto invader = Show(soldier, CharacterType::Marine, TeamType::Friendly, {1000, 1000});
    auto guard = Show(foe, CharacterType::Warrior, TeamType::Enemy, {1300, 1000});
    EXPECT_EQ(invader->currentRim, VisualUnitEffectType::Enemy);
    EXPECT_EQ(guard->currentRim, VisualUnitEffectType::None);
}

TEST_F(UnitInBattle, TheDeadGiveTheirModelBackAsItWas) {
    auto unit = Show(soldier, CharacterType::Marine, TeamType::Enemy, {1000, 1000});
    // Keeps hold of the model itself, to see below whether the next unit gets the same object or a
    // new one.
    Ref<SceneObject> model = unit->LevelRenderer->Object();
    soldier.hp = 0;
    home.Wait(0.2f);
    EXPECT_EQ(unit->visualLogic->CurrentState(), HeroState::Death);
    // The dead unit is still shown 0.2 seconds after its hp fell to 0, and has gone after 3.4.
    EXPECT_TRUE(unit->Object()->IsActive());
    home.Wait(3.2f);
    EXPECT_FALSE(unit->Object()->IsActive());
    foe.baseStats.isClone = true;
    // The same kind and level but the other team: the model is reused across sides, so it must
    // come back without the death state and without any light of its first wearer.
    auto again = Show(foe, CharacterType::Marine, TeamType::Friendly, {1000, 1000});
    EXPECT_EQ(again->LevelRenderer->Object(), model);
    EXPECT_NE(again->visualLogic->CurrentState(), HeroState::Death);
    EXPECT_EQ(again->LevelRenderer->charMainRenders[0]->properties.GetFloat(RimSettings::ParamPower), 0);
    foe.hp = 0;
    home.Wait(3.4f);
    // The second wearer is a clone. Its model is destroyed instead of kept, which makes the
    // reference test false.
    EXPECT_FALSE(model) << "nobody else wants to look like a copy";
}

TEST_F(UnitInBattle, ADroneBurnsOnlyWhileItFalls) {
    auto drone = Show(soldier, CharacterType::Healcopter, TeamType::Friendly, {1000, 1000});
    Ref<HealcopterLevel> model = As<HealcopterLevel>(drone->LevelRenderer);
    soldier.hp = 0;
    home.Wait(0.2f);
    EXPECT_TRUE(model->flames->IsActive());
    home.Wait(3.2f);
    // Asks for the flames' own switch, because the model is put away by now and would count as
    // inactive even with the flames left on.
    EXPECT_FALSE(model->flames->IsSelfActive()) << "the next one may stand in a camp";
}

TEST_F(UnitInBattle, APhagePullsWithABeamUntilItsTargetDies) {
    auto phage = Show(soldier, CharacterType::Phage, TeamType::Friendly, {1000, 1000});
    Show(foe, CharacterType::Warrior, TeamType::Enemy, {1300, 1000});
    auto model = As<PhageLevelRenderer>(phage->LevelRenderer);
    ASSERT_TRUE(model && model->phageEffects);
    // Calls the renderer directly, so the beam is tested without waiting for an attack.
    model->ShootAt({}, 0, &soldier, &foe, nullptr, nullptr);
    auto beam = model->phageEffects->_beamGold;
    EXPECT_TRUE(beam->Object()->IsActive());
    EXPECT_FALSE(model->phageEffects->_beamOil->Object()->IsActive());
    foe.hp = 0;
    home.Wait(0.1f);
    // The beam lasts beyond the call that lit it, and must notice within 0.1 second that its
    // target has no hp left.
    EXPECT_FALSE(beam->Object()->IsActive());
}
