/*
 * Runs machines in a battle of the scene, those that fly and those that roll or walk. Fliers enter
 * through EnterBattle, start their engine in TakeOff, bob in Hover when OnUpdateAngle is called,
 * and die through Fall, whose tween ends in OnExplode. FlightOf holds what differs between them in
 * sound and motion. Where there is a holder, it carries the hover and the fall while the unit's
 * own object keeps its place. Karts and the Colossus enter through March and explode directly in
 * OnDie. The healing drone adds a search for patients to its flight.
 */
#include "game/combat/scenebattle/Machinery.h"

#include "game/account/Audio.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/characters/models/UnitKindModels.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/characters/scene/CharacterEffects.h"
#include "game/characters/scene/CharacterParts.h"
#include "game/characters/scene/CharacterSnapshot.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/presentation/effects/HeroEffect.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/tutorial/Tutorial.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

FIELDS(Machinery, BASE(Unit), holderContent)
FIELDS(FlyingMachinery, BASE(Machinery))
FIELDS(Helicopter, BASE(FlyingMachinery))
FIELDS(FlyingWhale, BASE(FlyingMachinery))
FIELDS(Healcopter, BASE(FlyingMachinery))
FIELDS(Skyfire, BASE(FlyingMachinery), projectileId)
FIELDS(BoomKart, BASE(Machinery))
FIELDS(Colossus, BASE(Machinery))
FIELDS(Phage, BASE(Machinery))

// ---- Its model

static Ptr<SceneObject> HolderOf(Machinery& machine) {
    // Without a holder the machine's own object takes its part, so moving the holder then moves
    // the unit itself.
    return machine.holderContent ? machine.holderContent.Get() : machine.Object();
}
void Machinery::CreateLevelRenderer() {
    Unit::CreateLevelRenderer();
    if (!LevelRenderer)
        if (auto looks = charData->GetCurrentLevelPrefab())
            LevelRenderer = looks->Copy(HolderOf(*this))->Get<CharacterLevelRenderer>();
    CharacterParts::Dress(*this, HolderOf(*this));
}
void Machinery::CreateByLevel(int level) { CharacterParts::MakeByLevel(*this, level, HolderOf(*this)); }
void Machinery::RefreshLevelRenderer() {
    Unit::RefreshLevelRenderer();
    // CreateLevelRenderer copies a prefab only when there is no model, so the old one has to go
    // first.
    CharacterParts::DestroyModel(*this);
    CreateLevelRenderer();
    if (_healthBar) _healthBar->SetTargetLevel(1);
}
void Machinery::OnFirstTimeAppear() {
    Unit::OnFirstTimeAppear();
    if (Velmo::Game::Instance) ResetHitpoints(false);
    RefreshLevelRenderer();
}

// ---- In a battle of the scene

void Machinery::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) {
    Unit::OnCharacterAddedToCombat(spawnFromCombatDeploy);
    Object()->SetLocalScale(1);
    isDead = false;
}
void Machinery::OnSpawnCompleted() {
    Unit::OnSpawnCompleted();
    CharacterParts::BecomeTarget(*this);
}
void Machinery::OnDie(ObjectDeathReason reason) {
    Unit::OnDie(reason);
    StopAudioLoops();
}
void Machinery::OnStoppedBattle() {
    Unit::OnStoppedBattle();
    StopAudioLoops();
}
void Machinery::StopAudioLoops() {
    for (auto& sound : _audioLoops)
        if (sound) sound->Stop();
    // Death and the end of a battle both come through here, so the list is emptied to let a second
    // call do nothing.
    _audioLoops.Clear();
}
static void HitBuildingsAround(Machinery& machine, float damage, float range) {
    if (damage <= 0 || range <= 0) return;
    auto world = Velmo::Game::Instance->ActiveWorld();
    for (auto* building : world->GetBuildingsInRadius(TeamType::Enemy, machine.Object()->Position(), range))
        if (building->isAlive()) building->RemoveHitpoints(damage, false, &machine, false, true, false);
}
void Machinery::DamageOnDeath() { HitBuildingsAround(*this, charData->dieDamage, charData->dieRange); }

static void EndFight(Machinery& machine) {
    CharacterParts::LeaveBattle(machine);
    if (machine._healthBar) machine._healthBar->DisableBar();
}
static void StartLoop(Machinery& machine, Ptr<AudioData> sound) {
    // StopAudioLoops stops only what is in this list, so a loop played without being added would
    // go on after death.
    if (auto loop = sound ? sound->Play(machine.Object()) : nullptr) machine._audioLoops.Add(loop);
}

// ---- What flies. The unit stands on its cell; its holder hovers, and falls when it dies.

struct Flight {
    Ref<AudioData> engine, flyBy;
    List<Ref<AudioData>> death;
    Ref<AudioData> explosion;
    // With a spin of 3 and a ground offset of 4, the fall ends 4 lower and turned by 12 degrees. A
    // spin of 0 means no turning.
    float fallTime = 1, spin = 3;  // degrees for each unit of the fall
    // The holder swings this far above and below its resting place; a rhythm of 1 gives one full
    // swing in 2 seconds.
    float hover = 0.15f, rhythm = 1;
    float turns = 3;  // a second
    const char* blast = "BuildingExplosionSmall";
};
static Flight FlightOf(const FlyingMachinery& machine) {
    auto sounds = Database::Audio();
    // Fields not listed keep the defaults above. A flier of no kind tested here gets the last set,
    // which is the whale's: a slower fall without spin, a wider and slower hover, and the large
    // blast.
    if (As<const Helicopter>(&machine))
        return {sounds->helliIdle, sounds->helliFlyby, {sounds->droneDieGlitch}, sounds->helliExplode};
    if (As<const Healcopter>(&machine))
        return {sounds->droneEngine,
                sounds->droneFlyby,
                {sounds->droneDie, sounds->HealerDroneGlitch},
                sounds->droneExplode};
    if (As<const Skyfire>(&machine)) return {sounds->droneEngine, sounds->droneFlyby, {}, {}};
    return {sounds->zeppelinEngine, {}, {sounds->zeppelinDie}, {}, 1.4f, 0, 0.2f, 0.75f, 2, "BuildingExplosionLarge"};
}
static void EnterBattle(FlyingMachinery& machine, const Vector3& angles, const Vector3& place) {
    auto holder = HolderOf(machine);
    machine.visualAngleVec = {};
    holder->SetLocalEuler(angles);
    holder->SetLocalPosition(place);
    // OnExplode switches the holder off, so it is switched on here for a machine that fights
    // again.
    holder->SetActive(true);
    // Hover swings around this place, so it has to match where the holder was just put.
    machine.posOffset = place;
    machine.OnSpawnCompleted();
}
static void TakeOff(FlyingMachinery& machine) {
    // Fliers call Character's OnSpawnCompleted and skip Machinery's, so becoming a target is done
    // here instead.
    CharacterParts::BecomeTarget(machine);
    StartLoop(machine, FlightOf(machine).engine);
}
static void FlyBy(FlyingMachinery& machine) {
    // Stops the last fly-by first, so that quick changes of target don't pile up sounds.
    if (machine._flybysound) machine._flybysound->Stop();
    auto sound = FlightOf(machine).flyBy;
    machine._flybysound = sound ? sound->Play(machine.Object()) : nullptr;
    machine.didCheckAttackAngle = machine.didCheckFlyAngle = false;
}
static void Fall(FlyingMachinery& machine) {
    machine.StopAudioLoops();
    auto flight = FlightOf(machine);
    for (auto& sound : flight.death) CharacterParts::Say(machine, sound);
    Ref<SceneObject> holder = HolderOf(machine);
    // A spinning flier falls from the holder's origin, while one without spin keeps its x and z
    // offset. The height comes from neither, as step sets it from 0 downwards.
    Vector3 place = flight.spin > 0 ? Vector3() : holder->LocalPosition(), angles = holder->LocalEuler();
    auto step = [=, spin = flight.spin](float height) {
        holder->SetLocalPosition({place.x, height, place.z});
        if (spin > 0) holder->SetLocalEuler({angles.x, angles.y + spin * std::fabs(height), angles.z});
    };
    // The fall runs on after this method returns, so the explosion and its damage wait for the
    // tween to complete, while EndFight below is called at once.
    Tweens::Value(0, -machine.charData->unitGroundOffest, flight.fallTime, step)
        .Owner(&machine)
        .Easing(engine::Ease::SineIn)
        .OnComplete([&machine] { machine.OnExplode(); });
    EndFight(machine);
}
void FlyingMachinery::OnExplode() {
    auto flight = FlightOf(*this);
    auto holder = HolderOf(*this);
    // The blast is placed at the holder, which has come down, and not at the unit's own object.
    CharacterParts::ShowEffect(flight.blast, holder->Position());
    holder->SetActive(false);
    CharacterParts::Say(*this, flight.explosion);
    DamageOnDeath();
}
static void TurnToCampTarget(FlyingMachinery& machine) {
    Vector3 way = machine.campWalkTarget - machine.Object()->Position();
    // Height is dropped so that the machine turns level and doesn't tilt towards a higher or lower
    // point.
    way.y = 0;
    machine.chopaStartRotation = machine.Object()->Rotation();
    // Right at the target there is no direction to look in, so the present rotation is kept.
    machine.chopaTargetRotation = way.Length() > 0.001f ? Quaternion::Look(way) : machine.chopaStartRotation;
    // rotationTime runs from 1 to 0 at this speed: 3 gives a turn of a third of a second, the
    // whale's 2 one of half a second.
    machine.rotationSpeed = FlightOf(machine).turns;
    machine.rotationTime = 1;
}
static void Hover(FlyingMachinery& machine) {
    if (!machine.LevelRenderer || machine.isDead) return;
    if (machine.rotationTime > 0) {
        // At speed 3, a frame of 0.1 seconds takes 1 down to 0.7, which puts the rotation 0.3 of
        // the way. Stopping at 0 keeps that share from passing 1.
        machine.rotationTime = std::max(0.0f, machine.rotationTime - Time::Delta() * machine.rotationSpeed);
        machine.Object()->SetRotation(
            Lerp(machine.chopaStartRotation, machine.chopaTargetRotation, 1 - machine.rotationTime));
    }
    auto flight = FlightOf(machine);
    // Starts from the fixed offset each time, so the swings don't add up and drift.
    machine.tempPos = machine.posOffset;
    machine.tempPos.y += flight.hover * std::sin(flight.rhythm * float(M_PI) * Time::Now());
    HolderOf(machine)->SetLocalPosition(machine.tempPos);
}
void FlyingMachinery::SetAngleState(int state) {
    // Only a real change of state clears these; setting the same state again keeps them.
    if (state != _angleState) waitForAngleChange = didCheckAttackAngle = angleCaptured = false;
    _angleState = state;
}
float FlyingMachinery::DistanceToTarget() const {
    if (!_attackTarget) return 0;
    Vector3 point = _attackTarget->Object()->Position();
    // Heights are evened out, so a target 3 along, 4 across and 10 below is 5 away. A result of 0
    // also stands for no target.
    point.y = Object()->Position().y;
    return Distance(Object()->Position(), point);
}
Routine FlyingMachinery::PushTarget(Ref<Character> troop) {
    Vector3 way = explosionVec - troop->Object()->Position();
    // On the very spot of the explosion there is no direction, so the push becomes zero instead of
    // dividing by zero.
    way = way.Length() > 0.00001f ? way / way.Length() : Vector3();
    co_await NextFrame();
    // Ten steps of 0.2, one a frame, push the troop 2 units away from the explosion in all. It is
    // tested again after each wait, as it may be gone by then.
    for (int i = 0; i < 10 && troop; i++) {
        troop->OnPushToPosition(troop->Object()->Position() - way * 0.2f);
        co_await NextFrame();
    }
    if (troop) troop->OnManageFlying(false);
}

void Helicopter::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) {
    RefreshLevelRenderer();
    Machinery::OnCharacterAddedToCombat(spawnFromCombatDeploy);
    EnterBattle(*this, {}, {});
}
void Helicopter::OnSpawnCompleted() {
    Character::OnSpawnCompleted();
    TakeOff(*this);
}
void Helicopter::SetAttackTarget(Ptr<WorldObject> worldObject, bool overrideTargetPositions,
                                 const Vector3& overrideVec) {
    Machinery::SetAttackTarget(worldObject, overrideTargetPositions, overrideVec);
    FlyBy(*this);
}
void Helicopter::OnDie(ObjectDeathReason reason) {
    // Passes over Machinery's version; Fall stops the audio loops itself.
    Character::OnDie(reason);
    Fall(*this);
}
void Helicopter::OnUpdateAngle() { Hover(*this); }
void Helicopter::OnSetFly() { TurnToCampTarget(*this); }

void FlyingWhale::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) {
    Machinery::OnCharacterAddedToCombat(spawnFromCombatDeploy);
    auto model = As<FlyingWhaleLevel>(LevelRenderer);
    EnterBattle(*this, {0, -90, 0}, model ? model->holderVec : Vector3());
}
void FlyingWhale::OnSpawnCompleted() {
    Character::OnSpawnCompleted();
    TakeOff(*this);
}
void FlyingWhale::OnDie(ObjectDeathReason reason) {
    Character::OnDie(reason);
    Fall(*this);
}
void FlyingWhale::OnUpdateAngle() { Hover(*this); }
void FlyingWhale::OnSetFly() { TurnToCampTarget(*this); }
void FlyingWhale::OnExplode() {
    auto holder = HolderOf(*this);
    CharacterParts::ShowEffect("BuildingExplosionLarge", holder->Position());
    holder->SetActive(false);
    // In this tutorial attack the blast is shown but hurts no building.
    if (CSimulationHacks::IsTutorialAttack1()) return;
    auto first = charData->GetLevelData(1);
    // The larger value wins: own damage of 0 and level 1 damage of 200 give 200. The range is
    // chosen in the same way, apart from the damage.
    HitBuildingsAround(*this, std::max(charData->dieDamage, first->dieDamage),
                       std::max(charData->dieRange, first->dieRange));
}

// ---- The healing drone

static void ShowFlames(Healcopter& drone, bool shown) {
    auto model = As<HealcopterLevel>(drone.LevelRenderer);
    if (model && model->flames) model->flames->SetActive(shown);
}
void Healcopter::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) {
    Machinery::OnCharacterAddedToCombat(spawnFromCombatDeploy);
    // Cleared before EnterBattle, so that the drone doesn't start with a patient from an earlier
    // battle.
    healTarget = nullptr;
    SetAttackTargetObject(nullptr);
    EnterBattle(*this, {}, {});
}
void Healcopter::OnSpawnCompleted() {
    Character::OnSpawnCompleted();
    ShowFlames(*this, false);
    TakeOff(*this);
}
void Healcopter::OnDie(ObjectDeathReason reason) {
    Character::OnDie(reason);
    ShowFlames(*this, true);
    Fall(*this);
    if (visualLogic()) visualLogic()->PlayDeathAnimation();
}
void Healcopter::OnUpdateAngle() { Hover(*this); }
void Healcopter::OnSetFly() { TurnToCampTarget(*this); }
void Healcopter::CalculateCombatStats() {
    Machinery::CalculateCombatStats();
    MeasureHealing(*this);
}
void Healcopter::OnManageWalking(bool shouldWalk) {
    // Comes before the check for an unchanged state, so that each order to walk stops the throws.
    if (shouldWalk) StopThrowing();
    if (shouldWalk == isWalking()) return;
    SetIsWalking(shouldWalk);
    if (!visualLogic()) return;
    if (shouldWalk)
        visualLogic()->PlayMoveAnimation();
    else
        visualLogic()->PlayIdleAnimation();
}
void Healcopter::OnHandleHeal() { ThrowWhenReady(*this); }
// The nearest that needs it; who comes first wins a tie.
static Ptr<Character> NearestWounded(const Healcopter& drone, const List<Ref<Character>>& patients) {
    Ptr<Character> nearest;
    float distance = 9999;
    for (auto& patient : patients) {
        // Empty entries go first, since the rest reads the patient. The drone itself must be left
        // out, or it would be the nearest at distance 0.
        if (!patient || patient == &drone || !patient->isAlive() || !patient->isTargettable) continue;
        float way = Distance(drone.Object()->Position(), patient->Object()->Position());
        if (patient->hitpointsFull() || patient->charData->IsHealerUnit() || way >= distance) continue;
        nearest = patient;
        distance = way;
    }
    return nearest;
}
void Healcopter::OnFindHealTarget() {
    List<Ref<Character>> patients;
    if (auto battle = CharacterParts::Battle(); battle && battle->SpawnedUnits) {
        for (auto& hero : battle->SpawnedUnits->Heroes) patients.Add(hero->heroReference);
        for (auto& unit : battle->SpawnedUnits->FollowerList) patients.Add(unit);
        // Machines that fly or are kamikaze are not taken as patients. Heroes are added first, so
        // they win a tie over followers, and followers over machines.
        for (auto& unit : battle->SpawnedUnits->MachineryList)
            if (unit && !unit->charData->IsAirUnit() && !unit->charData->IsKamikaze()) patients.Add(unit);
    }
    healTarget = NearestWounded(*this, patients);
    // With nobody to heal no fly-by is played, but the attack target is still set below, to null,
    // so the drone lets go of its last one.
    if (healTarget) FlyBy(*this);
    SetAttackTargetObject(healTarget);
}
void Healcopter::OnFindHealTargetEnemy() {
    List<Ref<Character>> patients;
    // Searches the enemy side's characters instead of the spawned units; NearestWounded then sorts
    // them by the same rules.
    for (auto* defender :
         Velmo::Game::Instance->ActiveWorld()->GetCharactersInRadius(TeamType::Enemy, Object()->Position(), 9999))
        patients.Add(defender);
    healTarget = NearestWounded(*this, patients);
    SetAttackTargetObject(healTarget);
}

void Skyfire::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) {
    Machinery::OnCharacterAddedToCombat(spawnFromCombatDeploy);
    EnterBattle(*this, {}, {});
}
void Skyfire::OnSpawnCompleted() {
    Character::OnSpawnCompleted();
    TakeOff(*this);
}
void Skyfire::SetAttackTarget(Ptr<WorldObject> worldObject, bool overrideTargetPositions, const Vector3& overrideVec) {
    Machinery::SetAttackTarget(worldObject, overrideTargetPositions, overrideVec);
    FlyBy(*this);
}
void Skyfire::OnDie(ObjectDeathReason reason) {
    Character::OnDie(reason);
    Fall(*this);
}
void Skyfire::OnSetFly() { TurnToCampTarget(*this); }
void Skyfire::OnUpdateAngle() { Hover(*this); }

// ---- What rolls and walks into battle

static void March(Machinery& machine) {
    if (auto effects = machine.characterEffects(); effects && effects->effectRest) effects->effectRest->Stop();
    // Outside a battle and in replays level 1 is used, whatever the machine has. In a live battle
    // a machine whose inData says level 7 gets the hitpoints of level 7; without inData the level
    // comes from ServerItemLevel.
    bool isRecord = !CharacterParts::Battle() || WorldSettingsData::Current().isReplay;
    int level = isRecord ? 1 : machine.inData ? machine.inData->level : machine.charData->ServerItemLevel();
    auto vip = CharacterParts::VipOf(TeamType::Friendly);
    machine.SetHitpoints(StatsInfo::GetMaxHitpoints(machine.charData, level, true, vip.level, vip.premium), true,
                         ObjectDeathReason::DuringInitialization, false);
    // Set before OnSpawnCompleted, where the Colossus uses it up to reset its hitpoints.
    machine.shouldAttackAfterSpawn = true;
    if (machine.visualLogic()) machine.visualLogic()->PlayMoveAnimation();
    machine.OnSpawnCompleted();
    if (machine.LevelRenderer) machine.LevelRenderer->Object()->SetLocalRotation({});
    machine.Object()->SetLocalRotation({});
}
static void ShowKart(BoomKart& kart, bool shown) {
    if (kart.LevelRenderer) kart.LevelRenderer->Object()->SetActive(shown);
}
void BoomKart::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) {
    ShowKart(*this, true);
    RefreshLevelRenderer();
    Machinery::OnCharacterAddedToCombat(spawnFromCombatDeploy);
    March(*this);
}
void BoomKart::SetAttackTarget(Ptr<WorldObject> worldObject, bool overrideTargetPositions, const Vector3& overrideVec) {
    Machinery::SetAttackTarget(worldObject, overrideTargetPositions, overrideVec);
    SetCanHit(false);
}
void BoomKart::OnTargetReached() {
    Machinery::OnTargetReached();
    if (visualLogic()) visualLogic()->PlayAttackAnimation();
    // Sets the wait only; the explosion isn't started here.
    delayForExplode = 0.65f;
}
void BoomKart::OnDie(ObjectDeathReason reason) {
    Machinery::OnDie(reason);
    OnExplode();
    EndFight(*this);
    CharacterParts::ShowEffect("BuildingExplosionSmall", Object()->Position());
    CharacterParts::Say(*this, Database::Audio()->explosiveCritterDie);
}
void BoomKart::OnExplode() {
    CharacterParts::ShowEffect("EXPLOSIVE_CRITTER_HIT", Object()->Position());
    CharacterParts::Say(*this, Database::Audio()->CritterExplode);
    ShowKart(*this, false);
    // The effect, the sound and the hiding above happen in any case; damage needs a finished
    // tutorial and a range above 0.
    if (!Tutorial::IsDone() || charData->dieRange <= 0) return;
    auto world = Velmo::Game::Instance->ActiveWorld();
    for (auto* object : world->GetKillables(TeamType::Enemy, Object()->Position(), charData->dieRange)) {
        if (!object->isAlive()) continue;
        auto building = As<Velmo::Building>(object);
        // Read afresh for each object, so the wall multiplier doesn't carry over to the next.
        // Damage of 35 with a multiplier of 1.5 costs a wall 52, as the fraction is cut off.
        float damage = charData->CurrentLevelData()->damagePerSecond;
        if (building && building->isWall()) damage = std::trunc(damage * charData->wallMultiplier);
        object->RemoveHitpoints(damage, false, this, false, true, false);
    }
}
void BoomKart::OnSpawnGangMembers() {
    int amount = charData->CurrentLevelData()->unitCount;
    // Spreads the critters around the chunk: 4 of them get the angles 0, 90, 180 and 270. The step
    // is a whole number, so 7 are 51 apart. With an amount of 0 the loop doesn't run and nothing
    // is divided.
    for (int i = 0; i < amount; i++)
        Player::Combat()->OnForceSpawnWithType(
            Combat::RandomCircle(float(i * (360 / amount)), rootChunk()->worldPosition(), 0.5f),
            int(CharacterType::Critter));
}

void Colossus::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) {
    RefreshLevelRenderer();
    Machinery::OnCharacterAddedToCombat(spawnFromCombatDeploy);
    March(*this);
}
void Colossus::OnSpawnCompleted() {
    Machinery::OnSpawnCompleted();
    isDead = false;
    if (std::exchange(shouldAttackAfterSpawn, false)) ResetHitpoints(true);
}
void Colossus::OnDie(ObjectDeathReason reason) {
    Machinery::OnDie(reason);
    // Unlike the fliers, which fall first, it explodes and does its damage at once.
    OnExplode();
    if (visualLogic()) visualLogic()->PlayDeathAnimation();
    EndFight(*this);
}
void Colossus::OnExplode() {
    CharacterParts::ShowEffect("BuildingExplosionSmall", Object()->Position());
    CharacterParts::Say(*this, Database::Audio()->tankExplode);
    DamageOnDeath();
}
void Colossus::OnTargetReached() {
    Machinery::OnTargetReached();
    // Turns towards the target only if there still is one after the base step.
    if (_attackTarget) Object()->LookAt(_attackTarget->Object()->Position());
}
