/*
 * Keeps track of whom a character fights and how near it must come. SetAttackTarget first releases
 * the old target, then listens to the world for the death of the new one and, if that can walk, to
 * its movement. Those events lead either to OnTargetReached, which stops and faces the target, or
 * to RegeneratePath, which drops it. Taunts use the same way: they set a priority and then make
 * the enemy drop its target.
 */
#include "game/characters/models/VisualizationLogic.h"
#include "game/characters/scene/CombatUtility.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/presentation/projectiles/ProjectileBase.h"
#include "game/combat/scenebattle/Machinery.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/EnvironmentData.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/world/grid/World.h"
#include "game/world/grid/WorldUtility.h"
#include "game/world/objects/Building.h"

// Whom a character of the scene fights.

static constexpr float TauntRadius = 5;

AttackTargetProperties::AttackTargetProperties(Ptr<WorldObject> worldObject, const Vector3& attackerPosition)
    : worldObject(worldObject) {
    Vector3 place = worldObject->Object()->Position();
    DistanceFromAttacker = Distance(attackerPosition, place);
    ChunksOnLine = WorldUtility::GetChunkAmount({attackerPosition, place});
}
int AttackTargetProperties::ChunksOnPath() const { return WorldUtility::GetChunkAmount(pathTo); }

static void StandIdle(Character& character) {
    if (character.visualLogic()) character.visualLogic()->PlayIdleAnimation();
}

// ---- The present target

void Character::SetAttackTargetObject(Ptr<WorldObject> target) {
    // The target is stored even when there is no active world; just the listening is left out
    // then.
    _attackTarget = target;
    auto world = Velmo::Game::Instance ? Velmo::Game::Instance->ActiveWorld() : nullptr;
    if (!world) return;
    if (target)
        world->onEvent.AddListener(this, &Character::OnAttackTargetEvent);
    else
        world->onEvent.RemoveListener(this, &Character::OnAttackTargetEvent);
}
void Character::SetAttackTarget(Ptr<WorldObject> worldObject, bool overrideTargetPositions,
                                const Vector3& overrideVec) {
    if (isDead) return;
    // This has to come before the new target is stored: it finds the old walker through
    // _attackTarget, and later that one would go on reporting its steps to this character.
    UnregisterCurrentTarget();
    SetAttackTargetObject(worldObject);
    if (!worldObject || !worldObject->rootChunk()) return;
    listAttackTargetPositions.Clear();
    // Air units get no places, because _nextWaypoint sends them straight to the target.
    if (!charData->IsAirUnit()) {
        // A building can be attacked at any of its chunks, others just at their root chunk. A
        // building of four chunks gives four places, or five with the override.
        if (As<Velmo::Building>(worldObject))
            for (auto& chunk : worldObject->Chunks()) listAttackTargetPositions.Add(chunk->worldPosition());
        else
            listAttackTargetPositions.Add(worldObject->rootChunk()->localPosition());
        if (overrideTargetPositions) listAttackTargetPositions.Add(overrideVec);
    }
    didShowAttackSpot = true;
    // Buildings stay where they are, so movement is followed for characters alone.
    if (auto walker = As<Character>(worldObject))
        walker->LocationChanged.Add(this, &Character::OnTargetLocationChanged);
}
void Character::UnregisterCurrentTarget() {
    if (_attackTarget) {
        if (auto walker = As<Character>(_attackTarget))
            walker->LocationChanged.Remove(this, &Character::OnTargetLocationChanged);
        SetAttackTargetObject(nullptr);
    }
    // Runs without a target too, so the wait for the first blow starts anew in either case.
    RefreshAttackTimer(true);
}
// Searches for no path itself: it clears the present one and leaves the character without a
// target.
void Character::RegeneratePath() {
    OnClearPath();
    UnregisterCurrentTarget();
}
void Character::OnTargetReached() {
    StandIdle(*this);
    isMovingToTarget = false;
    _waypointIndex = 0;
    UpdatePosition();
    if (!_attackTarget || !_attackTarget->isAlive() || !charData || !charData->IsHumanoid()) return;
    Vector3 point = _attackTarget->Object()->Position();
    // The point is brought to the character's own height, so that it turns but does not tilt up or
    // down.
    point.y = Object()->Position().y;
    Object()->LookAt(point);
}
void Character::OnTargetLocationChanged() {
    if (!_attackTarget) return;
    Vector3 point = _attackTarget->Object()->Position();
    point.y = Object()->Position().y;
    // Heights are levelled out before measuring. With a range of 3, a target that walks to a
    // distance of 2.9 is fought from here, while at 3 it is dropped.
    if (Distance(Object()->Position(), point) < GetAttackRangeToTarget(_attackTarget))
        OnTargetReached();
    else
        RegeneratePath();
}
void Character::OnAttackTargetEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    if (eventType != "HITPOINTS_EMPTY" || !_attackTarget) return;
    // The world reports the death of others too, so the event counts just when it names the
    // present target.
    if (_attackTarget != eventData->Get<WorldObject*>("worldObject")) return;
    StandIdle(*this);
    RegeneratePath();
}
void Character::OnWorldEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    PathAgent::OnWorldEvent(eventType, eventData);
    if (eventType == "HITPOINTS_EMPTY") OnTargetReached();
}
Vector3 Character::_nextWaypoint() const {
    // Without a target even an air unit follows the path, and _waypointIndex must then lie within
    // it.
    if (charData->IsAirUnit() && _attackTarget) return _attackTarget->Object()->Position();
    return _path[_waypointIndex];
}

// ---- Reach and pace

float Character::GetAttackRangeToTarget(Ptr<WorldObject> target) const {
    if (charData->characterType() == CharacterType::FlyingWhale) return 0.1f;
    auto building = As<Velmo::Building>(target);
    if (!building) return Stats.RangeMax;
    // Larger buildings are reached from further away: with a range of 1, size 3 gives 1 + 2 * 0.5
    // = 2, and a wall gives 1.5.
    return Stats.RangeMax + (building->isWall() ? 0.5f : (building->data()->size() - 1) * 0.5f);
}
float Character::pathSafeOffest() const { return charData->characterType() == CharacterType::FlyingWhale ? 0 : 0.3f; }
float Character::AttackDelay() const {
    switch (charData ? charData->characterType() : CharacterType::None) {
        case CharacterType::Helicopter:
            return 2;
        case CharacterType::Viking:
            return 0.34f;
        case CharacterType::Blaze:
            return 0.3f;
        case CharacterType::Colossus:
            return 0.5f;
        default:
            return Stats.Weapon && Stats.Weapon->isMelee() ? 0.5f : 0.1f;
    }
}
void Character::RefreshAttackTimer(bool newBuilding) {
    // The first blow at a new target comes sooner by the attack delay: a speed of 1.5 with a melee
    // delay of 0.5 waits 1. A helicopter with a speed of 1 would get -1, so the lower bound keeps
    // the timer above zero.
    _attackTimer = newBuilding ? std::max(0.001f, Stats.AttackSpeed - AttackDelay()) : Stats.AttackSpeed;
}

// ---- Taunts

bool Character::MatchesSpecialBuildingPriority(Ptr<WorldObject> target) const {
    auto building = As<Velmo::Environment>(target);
    // One matching priority is enough, and a target that is no Environment matches none.
    return building && charData->combatOptions().prioraties().Any([&](BuildingRace race) {
        return (race == BuildingRace::Wall && building->isWall()) ||
               (race == BuildingRace::Resource && building->isResourceBuilding()) ||
               (race == BuildingRace::Defense && building->isDefensiveBuilding());
    });
}
bool Character::CanBeTaunted() const {
    // An idle character can be taunted even if it has a priority. A busy one must be attacking
    // something that is neither a character nor one of its preferred buildings.
    if (!_attackTarget) return true;
    return !As<Character>(_attackTarget) && !currentPriority && !MatchesSpecialBuildingPriority(_attackTarget);
}
void Character::Taunt() {
    auto world = Velmo::Game::Instance->ActiveWorld();
    auto team = CombatUtility::OppositeTeam(teamType());
    for (auto* enemy : world->GetCharactersInRadius(team, Object()->Position(), TauntRadius)) {
        if (!enemy->CanBeTaunted() || !CombatUtility::IsValidUnit(enemy, this)) continue;
        // The priority is set before the old target is dropped, so it is already there when a new
        // one is looked for.
        enemy->currentPriority = this;
        enemy->RegeneratePath();
    }
}
void Character::OnManageFlying(bool value) {
    if (value) {
        // This comes first because it turns the character to its target, which the next call takes
        // away.
        OnTargetReached();
        UnregisterCurrentTarget();
    }
    isFlying = value;
}

// ---- Projectiles

Ptr<ProjectileBase> Character::MakeProjectile(ProjectileType type) {
    // An unknown type may give no shot, and then there is nobody to own.
    auto shot = Projectile::New(type);
    return shot ? shot->SetOwner(this) : nullptr;
}
Ptr<ProjectileBase> Character::MakeProjectile(const std::string& id) {
    auto shot = Projectile::New(id);
    return shot ? shot->SetOwner(this) : nullptr;
}
