/*
 * Makes a placed building notice the characters around it and settle on one target. The cells in
 * range report who comes and goes, which fills the watch list; a combat update then puts watched
 * enemies within reach on the attack list as well, and the closest of those becomes the target,
 * held until it drops out. Events announce these steps to listeners. The update has to be called
 * from outside, except in the fake combat loop, where the building runs it on its own frames. The
 * range ring, the idle moves and the turret's scripted fight hang on the same state.
 */
#include "game/world/defence/DefenseBuilding.h"

#include "game/account/MiddlewareAudio.h"
#include "game/characters/scene/CombatUtility.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/presentation/defences/DefenceRenderers.h"
#include "game/combat/presentation/widgets/RangeCircles.h"
#include "game/combat/scenebattle/DefenceBuildings.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/data/player/Player.h"
#include "game/layout/BuildUI.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/ui/hud/HudManager.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/grid/World.h"

FIELDS(DefenseBuilding, BASE(Velmo::Building), defendersHolder, possiblePossitionParent, possiblePositions,
       defenderContainerOffset, RangeRenderer)
FIELDS(RotatableDefenseBuilding, BASE(DefenseBuilding))
FIELDS(Velmo::Turret, BASE(DefenseBuilding), _turretData)

// ---- Its life

static void NeedRing(DefenseBuilding& building) {
    // Called on creation and again from InitLocally: if there was no Database the first time, the
    // second call makes the ring. One that exists is kept, so a building does not get two.
    if (building.RangeRenderer || !Database::Instance) return;
    building.RangeRenderer = Database::PrefabsS()->CreateRangeRenderer(building.Object());
    if (building.RangeRenderer) building.RangeRenderer->Object()->SetActive(false);
}
void DefenseBuilding::OnCreated() {
    Building::OnCreated();
    ResetIdleTimer();
    NeedRing(*this);
}
void DefenseBuilding::OnFirstFrame() {
    Building::OnFirstFrame();
    RefreshTargetChunks();
    RefreshAttackTimer();
}
void DefenseBuilding::OnDestroyed() {
    Building::OnDestroyed();
    for (auto& chunk : _targetChunks)
        if (chunk) chunk->onEvent().RemoveListener(this, &DefenseBuilding::OnChunkEvent);
    // Goes backwards and checks the bound again inside, because Remove takes entries out and fires
    // events: the list may already be shorter than i in the next round.
    for (int i = _watchList.Count() - 1; i >= 0; i--)
        if (i < _watchList.Count() && _watchList[i]) Remove(_watchList[i]);
    // The loop skips entries whose character no longer exists, so the lists are emptied outright
    // afterwards.
    _watchList.Clear();
    _attackList.Clear();
}
void DefenseBuilding::InitLocally() {
    Building::InitLocally();
    NeedRing(*this);
    Stats.RangeMin = buildingData->rangeMin();
    Stats.RangeMax = buildingData->rangeMax();
    UpdateRangeRenderer(false);
    if (RangeRenderer) RangeRenderer->Show();
}
void DefenseBuilding::CalculateCombatStats() {
    Building::CalculateCombatStats();
    // New stats can mean a new range, and with it other cells to listen to.
    RefreshTargetChunks();
}
void DefenseBuilding::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    Building::OnEvent(eventType, eventData);
    if (eventType == "BUILDING_LEVEL_SET") ForceAttackTimer();
    // Empties the list without exit events and without choosing again; _attackTarget stays as it
    // is until the next RefreshAttackTarget.
    if (eventType == "HITPOINTS_EMPTY") _attackList.Clear();
    if (eventType == "ENVIRONMENT_DESELECTED") ToggleRangeRenderer(false);
    if (eventType != "ENVIRONMENT_SELECTED" || EnvironmentIsBroken()) return;
    // A hero pedestal must also be repaired before its ring shows; for other kinds it is enough
    // not to be broken.
    auto altar = As<HeroPedestal>(this);
    if (!altar || altar->IsRepaired()) ToggleRangeRenderer(true);
}

static bool IsBattleRunning() {
    auto battle = Player::Combat() ? Player::Combat()->Manager : nullptr;
    return battle && battle->State() == MatchState::Battle;
}
// Has two jobs: to drive the whole fight in the fake loop, and to count down to the next idle
// move. Outside that loop it does nothing without a Game or while a battle runs.
void DefenseBuilding::OnFrame() {
    if (fakeCombatLoop) {
        OnUpdateCombatExternal();
        fakeCombatLoopTimer += Time::Delta();
        // The timer restarts from zero, so any overshoot is dropped: with a cooldown of 0.5, a
        // timer at 0.53 attacks and the next attack is again a full 0.5 away. The target may be
        // null here, so OnAttack overrides have to cope with that.
        if (fakeCombatLoopTimer >= _attackCooldown) {
            fakeCombatLoopTimer = 0;
            OnAttack(_attackTarget);
        }
    } else if (!Velmo::Game::Instance || IsBattleRunning()) {
        return;
    }
    // A living target stops the idle countdown where it is; it goes on from there once the target
    // is gone.
    if (isAttacking()) return;
    _idleTimer -= Time::Delta();
    if (_idleTimer > 0) return;
    ResetIdleTimer();
    OnIdle();
}

// ---- Its looks

void DefenseBuilding::ResetIdleTimer() { _idleTimer = Random::Shared().Range(3.0f, 7.0f); }
void DefenseBuilding::OnIdle() {
    if (_renderer) _renderer->Idle();
}
void DefenseBuilding::RefreshLevelRenderer() {
    Building::RefreshLevelRenderer();
    if (auto trap = As<Trap>(this)) trap->RefreshState();  // a spent one gets a spent model
    if (!defendersHolder || defenderContainerOffset.Empty()) return;
    // Level 1 takes the first height, and levels beyond the list share the last one: with 3
    // heights, level 5 gives Clamp(4, 0, 2) = 2. Level 0 also ends up at the first.
    int place = Clamp(_level - 1, 0, defenderContainerOffset.Count() - 1);
    defendersHolder->SetLocalPosition({0, defenderContainerOffset[place], 0});
}
void DefenseBuilding::MoveRenderer(const Vector3& pos) {
    // Has to be read before the base call moves the renderer, or the difference below would be
    // zero.
    Vector3 before = _renderer->Object()->LocalPosition();
    Building::MoveRenderer(pos);
    Vector3 now = _renderer->Object()->LocalPosition();
    if (RangeRenderer) RangeRenderer->Object()->SetLocalPosition(now);
    // The ring takes the renderer's position as it is, but the holder moves by the difference and
    // so keeps its own height: if the renderer goes from 0 to 2, a holder at 1.5 goes to 3.5.
    if (defendersHolder) defendersHolder->SetLocalPosition(defendersHolder->LocalPosition() + now - before);
}
void DefenseBuilding::UpdateRangeRenderer(bool animated) {
    if (!RangeRenderer) return;
    // The animated way changes just the ring and returns; the way below also takes the watched
    // cells anew.
    if (animated) return RangeRenderer->ChangeRange(GetRangeMin(), GetRangeMax(), this);
    RangeRenderer->SetRange(GetRangeMin(), GetRangeMax(), this);
    RefreshTargetChunks();
}
void DefenseBuilding::ToggleRangeRenderer(bool flag) {
    if (!RangeRenderer) return;
    // In build mode the editor's switches decide, one for traps and one for the other defences,
    // and the caller's flag is ignored.
    if (_world && _world->settings().isBuildMode) {
        auto& editor = HudManager::Instance->Build;
        flag = isTrap() ? editor->TrapRangeOn : editor->TowerRangeOn;
    }
    UpdateRangeRenderer(false);
    RangeRenderer->Toggle(flag);
}

// ---- The cells and characters that it watches

void DefenseBuilding::OnUpdateTargetChunks() { RefreshTargetChunks(); }
// Moves the listeners from the old cells to those now in range. The old ones come off first, since
// the list that knows them is about to be replaced. Nobody is put on the watch list here; that
// happens when a cell reports CHARACTER_ADDED.
void DefenseBuilding::RefreshTargetChunks() {
    for (auto& chunk : _targetChunks)
        if (chunk) chunk->onEvent().RemoveListener(this, &DefenseBuilding::OnChunkEvent);
    if (!isPlaced()) return;
    _targetChunks = _world->GetChunksInRadius(Object()->LocalPosition(), GetRangeMax());
    for (auto& chunk : _targetChunks) chunk->onEvent().AddListener(this, &DefenseBuilding::OnChunkEvent);
}
// Hears both the cells and the watched characters themselves, as AddWatchList registers it on them
// too.
void DefenseBuilding::OnChunkEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    if (eventType == "CHARACTER_ADDED") AddWatchList(eventData->Get<Character*>("character"));
    if (eventType == "CHARACTER_REMOVED") {
        Ptr<Character> troop = eventData->Get<Character*>("character");
        // A step from one watched cell to another also reports a removal. The character is dropped
        // only if the cell where it stands now is not among the watched ones, or if it has none.
        if (!IsTargetChunk(troop->locationChunk)) Remove(troop);
    }
    if (eventType == "MONOBEHAVIOUR_DESTROYING")
        if (auto troop = As<Character>(eventData->Get<BaseBehaviour*>("monobehaviour"))) Remove(troop);
}
static void Tell(DefenseBuilding& building, const char* event, Ptr<WorldObject> troop) {
    building.onEvent.FireEvent(event, New<DataObject>("troop", troop));
}
bool DefenseBuilding::AddWatchList(Ptr<Character> troop) {
    // Refusing those already listed matters because neighbouring cells may report the same
    // character one after another; otherwise it would get a second listener and a second enter
    // event.
    if (!troop || _watchList.Contains(troop)) return false;
    _watchList.Add(troop);
    Tell(*this, "DEFENSE_BUILDING_WATCH_TARGET_ENTER", troop);
    OnWatchTargetEnter(troop);
    troop->onEvent.AddListener(this, &DefenseBuilding::OnChunkEvent);
    return true;
}
bool DefenseBuilding::RemoveWatchList(Ptr<Character> troop) {
    if (!_watchList.Remove(troop)) return false;
    Tell(*this, "DEFENSE_BUILDING_WATCH_TARGET_EXIT", troop);
    troop->onEvent.RemoveListener(this, &DefenseBuilding::OnChunkEvent);
    OnWatchTargetExit(troop);
    return true;
}
// Takes a character off both lists, the attack list first, so that listeners hear it stop being a
// target before they hear it leave the watch. For a list it is not on, the call changes nothing.
void DefenseBuilding::Remove(Ptr<Character> troop) {
    troop->onEvent.RemoveListener(this, &DefenseBuilding::OnChunkEvent);
    RemoveAttackTarget(troop);
    RemoveWatchList(troop);
}

// ---- Whom it attacks

static bool IsTarget(const WorldObject& object) { return object.isTargettable || object.isTransforming; }
static AttackType DefenceType(DefenseBuilding& building) {
    auto altar = As<HeroPedestal>(&building);
    auto hero = altar ? altar->placedHero : nullptr;
    // A paused hero on a pedestal with a range above 2 makes the pedestal reach fliers too: 3
    // does, exactly 2 does not and leaves the building's own type.
    bool shootsFar = hero && hero->isPaused && hero->Stats.RangeMax > 2;
    return shootsFar ? AttackType::GroundAndAir : building.buildingData->defenseType();
}
float DefenseBuilding::GroundDistance(const Vector3& from, const Vector3& to) {
    // Height is left out, so a flier is as far away as the spot beneath it: from (0, 10, 0) to (3,
    // 0, 4) is 5.
    return std::hypot(from.x - to.x, from.z - to.z);
}
static float DistanceTo(const DefenseBuilding& building, const WorldObject& troop) {
    // Local positions can be compared only while both objects share the same parent space.
    return DefenseBuilding::GroundDistance(troop.Object()->LocalPosition(), building.Object()->LocalPosition());
}
static bool Reaches(const DefenseBuilding& building, float distance) {
    return RangeUtility::Contains(distance, building.GetRangeMin(), building.GetRangeMax());
}

// The order counts: newcomers join first, then those no longer valid leave, and the cooldown is
// taken last from the current stats.
void DefenseBuilding::OnUpdateCombatExternal() {
    UpdateWatchList();
    UpdateAttackList();
    RefreshAttackTimer();
}
void DefenseBuilding::UpdateWatchList() {
    // A trap that goes off here may take several away.
    for (int i = _watchList.Count() - 1; i >= 0; i = std::min(i, _watchList.Count()) - 1) {
        Ref<Character> troop = _watchList[i];
        // Tested before isTargettable, so a character in the middle of a transformation keeps its
        // place instead of being dropped.
        if (troop && troop->isTransforming) continue;
        if (!troop || !troop->isTargettable)
            _watchList.RemoveAt(i);
        else if (isAlive() && troop->isAlive() && troop->teamType() != teamType() &&
                 CombatUtility::Acceptable(DefenceType(*this), troop->charData->movementType()))
            UpdateWatchTarget(troop);
    }
}
float DefenseBuilding::UpdateWatchTarget(Ptr<Character> troop) {
    float distance = DistanceTo(*this, *troop);
    // Add succeeds only for a character not yet in the set, so the event and the new choice of
    // target come once per entry and not on each update.
    if (Reaches(*this, distance) && IsTarget(*troop) && _attackList.Add(troop)) {
        Tell(*this, "DEFENSE_BUILDING_ATTACK_TARGET_ENTER", troop);
        RefreshAttackTarget();
    }
    return distance;
}
void DefenseBuilding::UpdateAttackList() {
    // Collected first and removed afterwards, because removing from the set while walking it would
    // upset the walk. Entries without a character cannot be named in an exit event, so they are
    // simply taken out.
    List<Ref<WorldObject>> gone;
    for (auto& troop : _attackList)
        if (!troop || !IsTarget(*troop) || !Reaches(*this, DistanceTo(*this, *troop))) gone.Add(troop);
    for (auto& troop : gone)
        if (troop)
            RemoveAttackTarget(troop);
        else if (_attackList.Remove(troop))
            RefreshAttackTarget();
}
bool DefenseBuilding::RemoveAttackTarget(Ptr<WorldObject> troop) {
    if (!_attackList.Remove(Ref<WorldObject>(troop))) return false;
    Tell(*this, "DEFENSE_BUILDING_ATTACK_TARGET_EXIT", troop);
    // At this point _attackTarget may still be the one that leaves; it is RefreshAttackTarget,
    // called next, that lets go of it.
    OnAttackTargetExit(troop);
    RefreshAttackTarget();
    return true;
}
// Holds on to the current target while it is listed, targetable and alive, even if somebody else
// comes closer. Only without a living target is a new one chosen. An override of
// OnAttackTargetRemoved must call the base, which clears _attackTarget.
void DefenseBuilding::RefreshAttackTarget() {
    if (_attackTarget &&
        (!_attackList.Contains(_attackTarget) || !IsTarget(*_attackTarget) || !_attackTarget->isAlive()))
        OnAttackTargetRemoved(_attackTarget);
    if (!isAttacking()) {
        _attackTarget = FindClosestCharacter(_attackList, Object()->LocalPosition());
        if (!_attackTarget) return;
        // The recruit bar comes up with the first target only, as hasTrigerred is set right after
        // and not reset here.
        if (auto spawner = As<SomeDefenseBuilding>(this); spawner && !hasTrigerred) spawner->ShowRecruitBar();
        hasTrigerred = true;
        OnAttackTargetSet(_attackTarget);
    }
    // Runs on each refresh with a living target, not just on a new one. The check is repeated
    // because the choice above does not ask whether the character is alive.
    if (isAttacking()) OnHasTarget();
}
Ptr<Character> DefenseBuilding::FindClosestCharacter(const Set<Ref<WorldObject>>& troops,
                                                     const Vector3& localPosition) {
    Ptr<Character> closest;
    float shortest = 0;
    for (auto& object : troops) {
        auto troop = As<Character>(object);
        if (!troop || troop->teamType() == teamType() || !TargetFilter(troop)) continue;
        float distance = Distance(troop->Object()->LocalPosition(), localPosition);
        // On a tie the one met first stays. Without a fitting enemy the result is null.
        if (closest && distance >= shortest) continue;
        closest = troop;
        shortest = distance;
    }
    return closest;
}
void DefenseBuilding::OnAttackTargetSet(Ptr<WorldObject> troop) {
    lastKnownTargetPosition = troop->Object()->Position();
}
void DefenseBuilding::OnAttackTargetRemoved(Ptr<WorldObject> troop) {
    // The position has to be noted before the target is cleared, so that it outlasts the target
    // until the next attack resets it.
    lastKnownTargetPosition = troop->Object()->Position();
    _attackTarget = nullptr;
}
void DefenseBuilding::OnAttack(Ptr<WorldObject> troop) {
    lastKnownTargetPosition.reset();
    if (MiddlewareAudio::Instance) MiddlewareAudio::Instance->PlayBulletShoot(buildingData->switchGroup);
}

// ---- The turret fights the tutorial's first attackers

namespace Velmo {
static constexpr int ScriptedAttackers = 4;

void Turret::OnDie(ObjectDeathReason reason) {
    if (auto gun = As<TurretRenderer>(_renderer)) gun->OnRemoveProjectile();
    DefenseBuilding::OnDie(reason);
}
// In the ordinary case it just points the renderer at the target with the damage to show. In the
// fake loop it also takes the target's full hitpoints in one shot and checks whether the scripted
// fight is over.
void Turret::OnAttack(Ptr<WorldObject> troop) {
    DefenseBuilding::OnAttack(troop);
    auto gun = As<TurretRenderer>(_renderer);
    if (!_attackTarget || !gun) return;
    gun->SetAttackTarget(troop, Stats.Damage);
    if (!fakeCombatLoop) return;
    gun->FakeAttack(troop);
    // Losing its hitpoints may destroy the target, so its fate is read through this reference,
    // which then turns empty.
    Ref<WorldObject> hit = troop;
    troop->RemoveHitpoints(troop->ActualMaxHitpoints(), false, this, false, true, false);
    // The loop goes on while the target lives or fewer than 4 kills are counted: at 3 it
    // continues, at 4 it stops and the tutorial is told shortly after.
    if ((hit && hit->isAlive()) || TutorialEvents::KilledUnits < ScriptedAttackers) return;
    fakeCombatLoop = false;
    Tweens::After(1, this, [] { EventsManager::TellSystem("FakeCombat/Done"); });
}
}  // namespace Velmo
