/*
 * Plays out traps, the air sweeper, buildings that release units, and explosions. A trap's
 * `Execute` stuns the trap first and then queues its effect for the end of a fuse, in several
 * cases by way of `Explode`. Damage and spawning are queued as actions, with visuals queued beside
 * them to go with the effect. The sweeper picks one flyer to aim at and splits its blast into
 * rings, each a queued action that pushes the flyers it reaches.
 */
#include "game/combat/sim/behaviour/Traps.h"

#include "game/combat/sim/behaviour/Events.h"
#include "game/combat/sim/behaviour/StateActions.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/math/GameMath.h"
#include "game/combat/sim/objects/CSimulationDatabase.h"

namespace CSAction {

static constexpr DamageInfo showOld{.showOld = true};

static void ShowTrap(ICombatField& field, int delay, const CsObject& trap, TrapState state) {
    field.FieldAddVisual(delay, CSDraw::SetTrapState{.sourceId = trap.combatIdx, .state = state});
}

static void ShowBlinker(ICombatField& field, int delay, const CsObject& trap, bool state) {
    field.FieldAddVisual(delay, CSDraw::SetBlinkerState{.sourceId = trap.combatIdx, .state = state});
}

static void ShowAttack(ICombatField& field, int delay, const CsObject& source, const CsObject& target) {
    field.FieldAddVisual(delay, CSDraw::Attack{.sourceId = source.combatIdx, .targetId = target.combatIdx});
}

static void ShowExplosion(ICombatField& field, int delay, int2 position, const CsObject& source, ColorType color,
                          bool onlyRadius = false, float groundOffset = 0) {
    float radius = CSConverter::WorldDistance(source.baseStats.dieRange);
    field.FieldAddVisual(delay, CSDraw::CreateCustomExplosion{position, radius, color, onlyRadius, groundOffset});
}

// Traps against flying units go off high above the ground.
static float BlastHeight(const CsObject& trap) {
    return trap.baseStats.attackTargetingType == AttackType::Air ? 4.0f : 0.0f;
}

// ---- Traps. A stunned trap acts once and never again.

void TriggerTrap::Execute(ICombatField& field) {
    // The fuse is the trap's attack animation time. `Explode` is called right away and gets it as
    // a delay, so an override must queue its effect rather than apply it on the spot.
    int fuse = source->baseStats.attackAnimationDelay;
    source->Stun();
    ShowAttack(field, 1, *source, *target);
    ShowTrap(field, 0, *source, TrapState::triggered);
    ShowBlinker(field, 0, *source, true);
    ShowBlinker(field, fuse, *source, false);
    Explode(field, fuse);
}

void TriggerTrapExplode::Explode(ICombatField& field, int delay) {
    int2 center = source->MidPoint();
    field.FieldAddAction(delay,
                         AreaDamage(source, center, source->stats.damagePerHit, source->baseStats.dieRange, showOld));
    ShowExplosion(field, delay, center, *source, ColorType::Blue, false, BlastHeight(*source));
    ShowTrap(field, delay, *source, TrapState::unarmed);
    field.FieldAddAction(delay, SelfDestruct(source));
}

void TriggerTrapFollow::Explode(ICombatField& field, int delay) { ShowTrap(field, delay, *source, TrapState::unarmed); }

void TriggerTrapFollow::Execute(ICombatField& field) {
    int fuse = source->baseStats.attackAnimationDelay;
    source->Stun();
    ShowAttack(field, 1, *source, *target);
    ShowBlinker(field, 0, *source, true);
    ShowTrap(field, 0, *source, TrapState::armed);
    ShowBlinker(field, fuse, *source, false);
    // Only the two pointers are queued, so the blast is centred where the target is when the fuse
    // ends, not where it set the trap off.
    field.FieldAddAction(fuse, TrapFollow(source, target));
}

void TrapFollow::Execute(ICombatField& field) {
    int2 center = target->MidPoint();
    AreaDamage(source, center, source->stats.damagePerHit, source->baseStats.dieRange, showOld).Execute(field);
    ShowExplosion(field, 0, center, *source, ColorType::Blue, false, 4);
    // Unlike `TriggerTrapExplode`, this leaves the trap standing, and only its stun keeps it from
    // acting again.
    ShowTrap(field, 0, *source, TrapState::unarmed);
}

void TriggerTrapShock::Explode(ICombatField& field, int delay) {
    field.FieldAddVisual(0, CSDraw::SetBlinkColor{source->combatIdx, ColorType::Blue, 0.2f});
    field.FieldAddVisual(delay, CSDraw::SetBlinkColor{source->combatIdx, ColorType::Blue, 0});
    // Here `damagePerHit` isn't damage but the total capacity of the units that the trap can
    // shock.
    field.FieldAddAction(delay,
                         AreaShock(source, source->stats.damagePerHit, source->Position(), source->baseStats.dieRange));
    ShowExplosion(field, delay, source->MidPoint(), *source, ColorType::Blue, true);
    ShowTrap(field, 0, *source, TrapState::unarmed);
}

void AreaShock::Execute(ICombatField& field) {
    CsObjectList shocked =
        field.GetAliveObjectsInRange(position, radius, EnumExtensions::Oposite(source->team), false, 0);
    std::erase_if(shocked.Items(), [this](CsObject* object) {
        return object->baseStats.unitGroup == CharacterGroup::Hero ||
               !MovementTypeExtensions::CanAttack(source->baseStats.attackTargetingType,
                                                  object->baseStats.movementType);
    });
    // Smallest first, so that the budget covers as many units as possible. The stable sort keeps
    // the field's order among equals, which makes the choice repeatable.
    std::stable_sort(shocked.Items().begin(), shocked.Items().end(),
                     [](CsObject* a, CsObject* b) { return a->baseStats.capacity < b->baseStats.capacity; });
    // One action serves for every victim, because `Shock::Execute` queues a separate `Damage` with
    // the target of that moment.
    Shock shock(45);
    shock.SetSource(source);
    int budget = maxCapacity;
    for (CsObject* object : shocked) {
        budget -= object->baseStats.capacity;
        // With a budget of 10 and capacities 2, 5 and 5 it falls to 8, 3 and -2, so two are
        // shocked. Nothing further on is smaller, so the loop can end here. A unit that brings the
        // budget to exactly 0 still fits.
        if (budget < 0) return;
        shock.SetTarget(object);
        shock.Execute(field);
    }
}

void Shock::Execute(ICombatField& field) {
    int idx = target->combatIdx;
    target->Stun();
    field.FieldAddVisual(0, CSDraw::PlayAnimation{.sourceId = idx, .action = CharacterAction::Shock});
    field.FieldAddVisual(0, CSDraw::SetRimColor{idx, VisualUnitEffectType::Shocked, true});
    field.FieldAddVisual(killDelay, CSDraw::SetRimColor{idx, VisualUnitEffectType::Shocked, false});
    field.FieldAddAction(killDelay, Damage(source, target, SelfDestruct::BigDamage, 0));
}

void TriggerCritterTrap::Explode(ICombatField& field, int delay) {
    field.FieldAddAction(delay, CritterTrapSpawn(source->baseStats.spawnAmount, source));
    field.FieldAddVisual(delay, CSDraw::CreateSound{"creeperTrapExplode"});
    ShowTrap(field, 0, *source, TrapState::unarmed);
}

void TriggerCritterTrap::Execute(ICombatField& field) {
    // The target plays no part in this trap; what it spawns depends on the trap alone.
    source->Stun();
    Explode(field, source->baseStats.attackAnimationDelay);
}

void TriggerDroneTrap::Explode(ICombatField& field, int delay) {
    field.FieldAddVisual(delay, CSDraw::CreateSound{"creeperTrapExplode"});
    // Read at the trigger and used for the picture only. The damage goes to the target itself,
    // wherever it is by then, and to nobody around it.
    int2 center = target->MidPoint();
    field.FieldAddAction(delay, Damage(source, target, source->stats.damagePerHit, 0));
    ShowExplosion(field, delay, center, *source, ColorType::Red, false, BlastHeight(*source));
    ShowTrap(field, delay, *source, TrapState::unarmed);
}

void TriggerDroneTrap::Execute(ICombatField& field) {
    source->Stun();
    ShowAttack(field, 1, *source, *target);
    ShowTrap(field, 0, *source, TrapState::armed);
    Explode(field, source->baseStats.attackAnimationDelay);
}

// ---- Air sweeper

static int WrapAngle(int degrees) { return (degrees % 360 + 360) % 360; }

static int AngleTo(const CsObject& source, const CsObject& target, int2& direction) {
    direction = math::GetNormalizedDirection(target.MidPoint() - source.MidPoint());
    float angle = math::Atan2(static_cast<float>(direction.y), static_cast<float>(direction.x));
    return ToInt(math::clampAngle(angle * math::RAD2DEG));
}

// Whether the angle lies at most half of `width` to either side of the middle; the far end is excluded.
static bool IsInSector(int angle, int middle, int width) { return WrapAngle(angle - (middle - width / 2)) < width; }

CsObject* SpawnAirSweep::GetTarget(CsObject& source, ICombatField& field, float& targetAngle) {
    // Stays 0 when there is no target, so callers must go by the returned pointer.
    targetAngle = 0;
    CsObjectList candidates = field.GetAliveObjectsInRange(source.MidPoint(), ToInt(source.stats.attackRange * 100),
                                                           EnumExtensions::Oposite(source.team), false, 0);
    int facing = source.baseStats.state * AirSweeperRotationStep;
    // Searched from the end, so of several flyers in the sector the last one in the list wins.
    for (int i = candidates.Count() - 1; i >= 0; --i) {
        CsObject* candidate = candidates[i];
        if (!candidate->IsAlive() || candidate->baseStats.movementType != MovementType::Air) continue;
        int2 direction;
        int angle = AngleTo(source, *candidate, direction);
        if (!IsInSector(angle, facing, MaxRotationRange)) continue;
        targetAngle = static_cast<float>(angle);
        return candidate;
    }
    return nullptr;
}

void SpawnAirSweep::Execute(ICombatField& field) {
    float range = source->stats.attackRange;
    int facing = source->baseStats.state * AirSweeperRotationStep;
    int rings = ToInt(range) * stepModifier;

    float targetAngle = 0;
    CsObject* enemy = GetTarget(*source, field, targetAngle);
    if (!enemy) return;
    // The wrapped bounds keep the blast within 20 degrees of the facing, which for 0 means from
    // 340 across 0 to 20.
    int angle = ToInt(math::clampAngleInRange(ToInt(targetAngle), WrapAngle(facing - 20), WrapAngle(facing + 20)));
    field.FieldAddVisual(0, CSDraw::AirSweeperAnimation{source->combatIdx, enemy->combatIdx, angle});
    field.FieldAddVisual(0, CSDraw::CreateSound{"AirSweeperRelease", source->combatIdx});
    ++source->airSweeperEffectIndex;

    for (int i = 0; i < rings; ++i) {
        // A range of 10 with a `stepModifier` of 2 would give 20 rings, 50 apart, from 0 to 950. A
        // range below 1 gives no rings, so the division by `rings` isn't reached.
        int reach = ToInt(range * 100 / static_cast<float>(rings) * static_cast<float>(i));
        int delay = CSConverter::Seconds(static_cast<float>(i) * ProjectileSpeed / stepModifier);
        AirSweeperChecker ring(source, enemy, reach, static_cast<float>(angle), ToInt(range * 100));
        field.FieldAddAction(delay, ring);
    }
}

void AirSweeperChecker::Execute(ICombatField& field) {
    // The push is cut to the distance left up to the full range: a `pushDistance` of 300 at 800 of
    // 1000 becomes 200, which makes 10 steps of a fifth of the direction each.
    float strength =
        static_cast<float>(math::clamp(ToInt(source->baseStats.pushDistance), 0, _maxRange - _currentRange));
    int steps = ToInt(strength / 100 * 5);
    TeamType enemies = EnumExtensions::Oposite(source->team);
    for (CsObject* object :
         field.GetAliveObjectsInRange(source->MidPoint(), _currentRange, enemies, false, _currentRange - 50)) {
        // Comes before the checks, so it is done for ground units in the ring as well.
        object->movement.ClearOldEffects(*source);
        if (object->baseStats.movementType != MovementType::Air || object->CantBePushed()) continue;
        int2 direction;
        int angle = AngleTo(*source, *object, direction);
        if (IsInSector(angle, ToInt(_angle), SpawnAirSweep::MaxProjectileRange))
            object->movement.Add(direction / 5, steps, source->combatIdx, source->airSweeperEffectIndex);
    }
}

// ---- Triggered defences

void TriggerDefender::Execute(ICombatField&) {
    // The defender is stunned until now. Clearing both hooks below keeps the building from setting
    // this off a second time, by attack or by death.
    target->stunned.Remove();
    source->stats.SetCanAttack(false);
    source->stats.OnAttack.Reset();
    source->stats.OnDeath.Reset();
}

void TriggerBarracks::Execute(ICombatField& field) {
    const CsBaseStats& base = source->baseStats;
    source->isTriggered = true;
    // Attacks turn into spawns from here on, as `OnAttack` is replaced below, so the attack rate
    // has to be the spawn interval.
    source->stats.attackRate = base.spawnInterval;
    field.FieldAddVisual(0, CSDraw::SetEnergyBarState{.sourceId = source->combatIdx, .state = HPBarType::Energy});
    source->stats.OnAttack = New<CSEvent::BarracksSpawn>(base.unitCap, base.spawnAmount);
}

// A unit near the middle of the object that brings it; none when the tables can't build it.
static CsUnit* SpawnBeside(ICombatField& field, const CsObject& source, int level) {
    auto unit = CSimulationDatabase::GetUnit(static_cast<int>(source.baseStats.spawnUnit), level);
    if (!unit) return nullptr;
    int2 offset = BaseAction::GetRandomPos(field, 100);
    unit->team = source.team;
    unit->SetPosition(source.MidPoint() + offset);
    // The field takes ownership, and the returned pointer only borrows. Team and position are set
    // before the unit is handed over.
    return field.FieldAddUnit(std::move(unit));
}

void CritterTrapSpawn::Execute(ICombatField& field) {
    for (int i = 0; i < _spawnAmount; ++i) {
        CsUnit* unit = SpawnBeside(field, *source, source->baseStats.spawnLevel);
        if (!unit) continue;
        // The unit can't act while its jump is shown; the queued action lifts the stun again.
        unit->Stun();
        field.FieldAddVisual(0, CSDraw::JumpFromPoint{source->MidPoint(), unit->combatIdx});
        field.FieldAddAction(CSConverter::Round(37.5f), SetStun(unit, false, false));
    }
}

void DeployOther::Execute(ICombatField& field) { SpawnBeside(field, *source, source->baseStats.level); }

// ---- Explosions and removal

void BuildingExplode::Execute(ICombatField& field) {
    const CsBaseStats& base = source->baseStats;
    AreaDamage(source, source->MidPoint(), base.dieDamage, base.dieRange, showOld).Execute(field);
}

void Explode::Execute(ICombatField& field) {
    int2 center = source->MidPoint();
    ShowExplosion(field, 0, center, *source, ColorType::Orange);
    // The source dies first and its damage follows one step later, with the centre and the amount
    // read now.
    SelfDestruct(source).Execute(field);
    field.FieldAddVisual(0, CSDraw::SetVisible{.sourceId = source->combatIdx, .state = false});
    field.FieldAddAction(1, AreaDamage(source, center, source->stats.damagePerHit, source->baseStats.dieRange));
}

void DelayedExplode::Execute(ICombatField& field) {
    const CsBaseStats& base = source->baseStats;
    ShowExplosion(field, 50, source->MidPoint(), *source, ColorType::Orange);
    field.FieldAddVisual(50, CSDraw::SetVisible{.sourceId = source->combatIdx, .state = false});
    // Without `dieDamage` only the visuals remain. 50 steps are one second.
    if (base.dieDamage > 0)
        field.FieldAddAction(
            50, AreaDamage(source, source->MidPoint(), base.dieDamage, base.dieRange, {.isAbility = true}));
}

void ExplodeDebug::Execute(ICombatField& field) {
    field.FieldAddVisual(0, CSDraw::CreateEffect{source->MidPoint(), "BuildingExplosionSmall"});
    field.FieldAddVisual(0, CSDraw::SetVisible{.sourceId = source->combatIdx, .state = false});
    field.FieldAddAction(5, AreaDamage(source, source->MidPoint(), 100, 100));
    field.FieldAddAction(5, AreaDamage(source, source->MidPoint(), -100000, 500));
}

void Zombie::Execute(ICombatField& field) {
    field.FieldAddVisual(200, CSDraw::SetVisible{.sourceId = source->combatIdx, .state = false});
}

// Death goes through the damage path like a hit, but with no attacker, so damage hooks have to
// cope with a null `source`.
void SelfDestruct::Execute(ICombatField& field) { field.FieldDamageSingle(nullptr, source, BigDamage); }

void SelfDestructClone::Execute(ICombatField& field) {
    // The clone may have died before this runs.
    if (source->IsAlive()) field.FieldDamageSingle(nullptr, source, SelfDestruct::BigDamage);
}

}  // namespace CSAction
