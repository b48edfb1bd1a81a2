/*
 * Runs foot units in a battle of the scene: their model, joining, walking, dying and choice of
 * target. Joining renews the model, runs the base step and then OnSpawnCompleted, which uses up
 * shouldAttackAfterSpawn to reset hitpoints and make the unit targetable. Searches pass the
 * battle's spawned units through Nearest and leave an empty target when none fits. Critters add an
 * explosion effect and hide their figure on death. Medics look for wounded friends, and start the
 * throwing animation and release the pack in two separate calls.
 */
#include "game/combat/scenebattle/Infantry.h"

#include "game/account/MiddlewareAudio.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/characters/models/UnitKindModels.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/characters/scene/CharacterEffects.h"
#include "game/characters/scene/CharacterParts.h"
#include "game/characters/scene/CharacterSnapshot.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/presentation/effects/HeroEffect.h"
#include "game/combat/presentation/projectiles/ProjectileBase.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"

FIELDS(Infantry, BASE(Unit))
FIELDS(Breacher, BASE(Infantry))
FIELDS(Marksman, BASE(Infantry))
FIELDS(Critter, BASE(Infantry))
FIELDS(Medic, BASE(Infantry))

// ---- Its model

static void TakeModel(Infantry& unit, const std::function<void()>& take) {
    // Keeps the old model aside and clears the field, so that the test below can tell whether take
    // made a new one. The old model is destroyed only after that.
    Ref<CharacterLevelRenderer> worn = unit.LevelRenderer;
    unit.LevelRenderer = nullptr;
    take();
    if (!unit.LevelRenderer)
        if (auto looks = unit.charData->GetCurrentLevelPrefab())
            unit.LevelRenderer = looks->Copy(unit.Object())->Get<CharacterLevelRenderer>();
    if (worn) worn->Object()->Destroy();
    CharacterParts::Dress(unit, unit.Object());
}
void Infantry::CreateLevelRenderer() {
    TakeModel(*this, [this] { Unit::CreateLevelRenderer(); });
}
void Infantry::CreateHeroLevelRenderer() {
    // An empty step leaves the field null, so the model comes straight from the current level's
    // prefab.
    TakeModel(*this, [] {});
}
void Infantry::CreateByLevel(int level) { CharacterParts::MakeByLevel(*this, level, Object()); }
void Infantry::RefreshLevelRenderer() {
    Unit::RefreshLevelRenderer();
    CreateLevelRenderer();
}
void Infantry::OnFirstTimeAppear() {
    Unit::OnFirstTimeAppear();
    if (CharacterParts::Battle()) ResetHitpoints(false);
    RefreshLevelRenderer();
}
void Infantry::OnAnimationChanged(HeroState state) {
    if (LevelRenderer) LevelRenderer->OnAnimationChanged(state);
}
void Infantry::SetLevel(int level) {
    if (level < 1 || level > charData->levelCount())
        throw Error(Format("Failed to set level, Level '{0}' is out of bounds.", level));
    ResetHitpoints(false);
}

// ---- In a battle of the scene

static Ptr<Resting> RestOf(Character& character) {
    auto effects = character.characterEffects();
    return effects ? effects->effectRest.Get() : nullptr;
}
void Infantry::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) {
    RefreshLevelRenderer();
    Unit::OnCharacterAddedToCombat(spawnFromCombatDeploy);
    if (auto rest = RestOf(*this)) rest->Stop();
    // Must be set before OnSpawnCompleted, which resets the hitpoints only when it finds this
    // flag.
    shouldAttackAfterSpawn = true;
    if (visualLogic()) visualLogic()->PlayMoveAnimation();
    OnSpawnCompleted();
    if (LevelRenderer) LevelRenderer->Object()->SetLocalRotation({});
    Object()->SetLocalRotation({});
}
void Infantry::OnSpawnCompleted() {
    Unit::OnSpawnCompleted();
    CharacterParts::Say(*this, Database::Audio()->FollowersDeploy);
    if (MiddlewareAudio::Instance) MiddlewareAudio::Instance->PlayUnitBattleEntrance(charData->CharacterSwitch());
    CharacterParts::Say(*this, charData->audioDeploy());
    SetCanHit(true);
    isDead = false;
    // Reads and clears the flag in one go, so a second call without joining again plays the sounds
    // but doesn't reset the hitpoints.
    if (!std::exchange(shouldAttackAfterSpawn, false)) return;
    ResetHitpoints(true);
    isTargettable = true;
}
void Infantry::OnDie(ObjectDeathReason reason) {
    Unit::OnDie(reason);
    CharacterParts::Say(*this, charData->audioDie());
    if (auto rest = RestOf(*this)) rest->RunBattle();
    CharacterParts::LeaveBattle(*this);
    if (visualLogic()) visualLogic()->PlayDeathAnimation();
}
void Infantry::OnStoppedBattle() {
    Unit::OnStoppedBattle();
    if (auto rest = RestOf(*this)) rest->RunHome();
    OnClearPath();
}
void Infantry::OnManageWalking(bool shouldWalk) {
    // Repeated calls with the same value stop here, so they don't restart the animation.
    if (shouldWalk == isWalking()) return;
    SetIsWalking(shouldWalk);
    if (!visualLogic()) return;
    if (shouldWalk)
        visualLogic()->PlayMoveAnimation();
    else
        visualLogic()->PlayIdleAnimation();
}
void Infantry::OnJumpFollower() {
    auto model = visualLogic() ? visualLogic()->ModelRotator.Get() : nullptr;
    // No new jump starts while the model is still tweening, so repeated calls can't stack their
    // heights.
    if (model && !Tweens::IsTweening(model)) Tweens::MoveLocalY(model, 1.5f, 0.275f).Delay(0.2f).ThereAndBack();
}

// The nearest of a side's characters that pass; who comes first wins a tie.
struct Nearest {
    Vector3 from;
    Ref<Character> found;
    // Also the limit of the search: a character 9999 or further away is not taken.
    float distance = 9999;

    void Try(Ptr<Character> character) {
        float way = Distance(from, character->Object()->Position());
        if (way >= distance) return;
        distance = way;
        found = character;
    }
};
static Shared<CharacterSnapshot> Spawned() {
    auto battle = CharacterParts::Battle();
    // An empty snapshot stands in when there is no battle, so callers can loop without a check and
    // simply find nobody.
    return battle && battle->SpawnedUnits ? battle->SpawnedUnits : New<CharacterSnapshot>();
}
static bool CanBeAimedAt(Ptr<const Character> character) {
    return character && character->isAlive() && character->isTargettable;
}
void Infantry::OnFindEnemyAttackTarget() {
    Nearest nearest{Object()->Position(), {}};
    auto army = Spawned();
    // Heroes are tried first, so a hero wins over a follower at the same distance. The unit itself
    // is passed over below, or it would find itself at distance 0.
    for (auto& hero : army->Heroes)
        if (CanBeAimedAt(hero->heroReference)) nearest.Try(hero->heroReference);
    for (auto& unit : army->FollowerList)
        if (unit != this && CanBeAimedAt(unit)) nearest.Try(unit);
    SetAttackTargetObject(nearest.found);
}

// ---- Critters

static void ShowFigure(Character& character, bool shown) {
    if (auto model = As<InfantryLevel>(character.LevelRenderer)) model->OnManageUnitVisibility(shown);
}
void Critter::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) {
    // Brings back the figure that OnDie hides, for a critter that joins a battle again.
    ShowFigure(*this, true);
    RefreshLevelRenderer();
    Infantry::OnCharacterAddedToCombat(spawnFromCombatDeploy);
}
void Critter::OnDie(ObjectDeathReason reason) {
    Infantry::OnDie(reason);
    if (auto rest = RestOf(*this)) rest->Run();
    CharacterParts::ShowEffect("ExplosiveCriter",
                               LevelRenderer ? LevelRenderer->Object()->Position() : Object()->Position());
    CharacterParts::Say(*this, Database::Audio()->explosiveCritterDie);
    ShowFigure(*this, false);
}

// ---- Medics

void Medic::OnSpawnCompleted() {
    Infantry::OnSpawnCompleted();
    // Infantry's joining starts the move animation just before this call, so a medic ends up
    // standing idle instead.
    if (visualLogic()) visualLogic()->PlayIdleAnimation();
}
void Medic::CalculateCombatStats() {
    Infantry::CalculateCombatStats();
    MeasureHealing(*this);
}
void Medic::OnManageWalking(bool shouldWalk) {
    // Comes before the base's check for an unchanged state, so each order to walk cancels the
    // throw. The delays become -1, which lets the first ThrowWhenReady after the walk throw at
    // once.
    if (shouldWalk) StopThrowing();
    Infantry::OnManageWalking(shouldWalk);
}
// Only plays the animation and restarts the delay; OnThrowHealPack releases the pack.
void Medic::OnHandleHeal() { ThrowWhenReady(*this); }
void Medic::OnFindHealTarget() {
    Nearest nearest{Object()->Position(), {}};
    auto army = Spawned();
    for (auto& hero : army->Heroes)
        if (CanBeAimedAt(hero->heroReference) && !hero->heroReference->hitpointsFull())
            nearest.Try(hero->heroReference);
    // Other healers are left out, so medics don't heal one another; heroes aren't tested for this.
    for (auto& unit : army->FollowerList)
        if (unit != this && CanBeAimedAt(unit) && !unit->charData->IsHealerUnit() && !unit->hitpointsFull())
            nearest.Try(unit);
    healTarget = nearest.found;
}
void Medic::OnThrowHealPack() {
    // The target may have died or become untargetable since it was chosen, so it is checked again.
    // An empty target ends here too.
    if (!CanBeAimedAt(healTarget)) return;
    auto pack = MakeProjectile(ProjectileType::MiscMedpackThrow);
    if (!pack) return;
    auto muzzle = LevelRenderer ? LevelRenderer->ProjectileSpawnPos : Ref<SceneObject>();
    pack->Initialize(muzzle ? muzzle->Position() : Object()->Position())
        ->SetTarget(healTarget)
        ->SetTargetPosition(healTarget->Object()->Position())
        ->SetTargetGroup(ProjectileTargetGroupType::FriendlyCharacters)
        ->SetEffectAmount(healAmount)
        ->SetRange(1)
        ->Release();
}
