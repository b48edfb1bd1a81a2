/*
 * Holds the attacks that do more than strike one target plainly. Most run when the attack begins:
 * they choose whom to hit and how hard, then queue the root, the picture and the blow for later
 * steps. What is copied into the queue stays fixed, while what the blow reads from its source
 * counts as it is on landing. Since an action is gone after it ran, anything remembered between
 * attacks lives on the objects, such as the last target or the count of healer buffs.
 */
#include "game/combat/sim/behaviour/Attacks.h"

#include "game/combat/sim/behaviour/Buffs.h"
#include "game/combat/sim/behaviour/StateActions.h"
#include "game/combat/sim/behaviour/Traps.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CombatHashing.h"
#include "game/combat/sim/math/CombatSimulationExtensions.h"
#include "game/combat/sim/objects/CSimulationDatabase.h"

namespace CSAction {

// ---- Areas, chains and rays

void AreaAttack::Execute(ICombatField& field) {
    field.FieldAddVisual(0, CSDraw::Attack{.sourceId = source->combatIdx, .targetId = target->combatIdx});
    // The spot is taken now, so a target that walks on can leave the explosion behind. The damage
    // is read from the source only when it lands.
    field.FieldAddAction(AttackDelay() + ProjectileDelay(), AreaExplosion(source, target->Position()));
}

void AreaExplosion::Execute(ICombatField& field) {
    if (source->IsAlive())
        AreaDamage(source, pos, source->stats.damagePerHit, source->baseStats.splashRadius).Execute(field);
}

void ChainAttack::Execute(ICombatField& field) {
    static constexpr float factors[] = {0.75f, 0.5f, 0.25f};

    Animate(field);
    int delay = AttackDelay();
    // The links not yet found stay null; only the first i + 1 entries may be read below.
    CsObject* links[3] = {target};
    for (int i = 0; i < 3; ++i) {
        CsObject* link = links[i];
        DamageInfo info{.showOld = true, .precentage = CSConverter::Percent(factors[i])};
        // Even the first target gets less than a full hit: a damage of 100 becomes 75, 50 and 25.
        // All three land in the same step, without projectile time.
        int damage = CSConverter::Round(factors[i] * source->stats.damagePerHit);
        field.FieldAddAction(delay, InstantAttack(source, link, damage, source->baseStats.splashRadius, info));
        field.FieldAddVisual(delay, CSDraw::CreateQuickParticle{.targetIdx = link->combatIdx,
                                                                .type = QuickParticleType::HammerLightning,
                                                                .matchBuildingSize = true});
        if (i == 2) return;

        // The reach is in cells and grows with a building, as it is measured from the middle: a
        // size of 3 gives 3 / 2 + 1 = 2, so 200 units.
        int jump = link->IsBuilding() ? link->baseStats.size.x / 2 + 1 : 2;
        TeamType enemies = EnumExtensions::Oposite(source->team);
        CsObjectList found = field.GetAliveObjectsInRange(link->MidPoint(), jump * 100, enemies, false, 0);
        auto& next = found.Items();
        // Without the search through the earlier links the chain could jump back and hit one
        // object twice.
        std::erase_if(next, [&](CsObject* object) {
            return object->baseStats.objectType == CsObjectType::Untargetable ||
                   std::find(links, links + i + 1, object) != links + i + 1;
        });
        auto isWall = [](CsObject* object) { return object->baseStats.objectType == CsObjectType::Wall; };
        // Walls are taken only if nothing else is near.
        if (!std::all_of(next.begin(), next.end(), isWall)) std::erase_if(next, isWall);
        if (next.empty()) return;

        // Drawn after the filters, so each remaining object can be picked and the recorded index
        // fits the list. A chain that ends early draws nothing.
        int index = field.Random().Next(found.Count());
        field.Hash().AddRecord(CHashType::Random, index, source->combatIdx);
        links[i + 1] = found[index];
    }
}

void PierceAttack::Execute(ICombatField& field) {
    int2 origin = source->Position();
    int2 way = target->MidPoint() - origin;
    float length = static_cast<float>(MagnitudeInt(way));
    // Stretches the way to one and a half attack ranges. With a range of 4 and a way of (300,
    // 400), length 500, the end is (360, 480) away, which is 600 units or 6 cells.
    auto reach = [&](int component) {
        return ToInt(source->stats.attackRange * 1.5f * static_cast<float>(component * 100) / length);
    };
    int2 end = origin + int2(reach(way.x), reach(way.y));

    field.FieldAddAction(0, SetRoot(source, true));
    field.FieldAddVisual(0, CSDraw::AttackPoint{.sourceId = source->combatIdx, .target = end});
    field.FieldAddAction(AttackDelay(), SetRoot(source, false));

    int damage = source->stats.damagePerHit;
    LaserArea area(origin, end);
    // Units are struck in this very step; the buildings below wait for the swing and the
    // projectile.
    for (CsObject* unit : field.GetAllUnits(EnumExtensions::Oposite(source->team)))
        if (unit != source && area.Check(unit->Position(), 100)) field.FieldDamageSingle(source, unit, damage);

    if (source->team != TeamType::Friendly) return;
    // A building covers several cells of the line, so it is listed once, or it would be hit once
    // for each cell.
    CsObjectList buildings;
    for (int2 cell : PathUtils::GetLine(source->GridPosition(), CSConverter::GridPosition(end)))
        if (CsBuilding* building = field.GetBuildingAt(cell))
            if (std::find(buildings.begin(), buildings.end(), building) == buildings.end()) buildings.Add(building);
    for (CsObject* building : buildings)
        field.FieldAddAction(AttackDelay() + ProjectileDelay(),
                             InstantAttack(source, building, damage, source->baseStats.splashRadius));
}

LaserArea::LaserArea(int2 point1, int2 point2) {
    int2 way = point2 - point1;
    // The line is kept as across = m * along + c, with the longer axis as `along`. From (0, 0) to
    // (100, 400) the axes swap and m is 0.25 instead of 4; a line straight up would otherwise
    // divide by zero.
    vertical = std::abs(way.x) < std::abs(way.y);
    if (vertical) {
        std::swap(point1.x, point1.y);
        std::swap(point2.x, point2.y);
    }
    // Two equal points give no slope, and then nothing is inside.
    m = static_cast<float>(point2.y - point1.y) / static_cast<float>(point2.x - point1.x);
    c = static_cast<float>(point1.y) - m * static_cast<float>(point1.x);
    aMin = std::min(point1.x, point2.x);
    aMax = std::max(point1.x, point2.x);
}

bool LaserArea::Check(int2 pos, int radius) const {
    int along = vertical ? pos.y : pos.x, across = vertical ? pos.x : pos.y;
    if (along < aMin || along > aMax) return false;
    // The gap is measured along the shorter axis, not square to the line, so a diagonal ray is
    // narrower: a radius of 100 reaches about 71 units to each side.
    return std::fabs(m * static_cast<float>(along) + c - static_cast<float>(across)) < static_cast<float>(radius);
}

// ---- Infernal tower

void InfernalTowerSingleAttack::Execute(ICombatField& field) {
    // `IncrementalAttack` waits for the same delay once more before its blow, so the damage lands
    // after twice this time.
    if (target->IsAlive()) field.FieldAddAction(AttackDelay() + ProjectileDelay(), IncrementalAttack(source, target));
}

void InfernalTowerAreaAttack::Execute(ICombatField& field) {
    int most = source->baseStats.maxTargets, delay = AttackDelay() + ProjectileDelay();
    // The list has a place for each possible target, and those without one stay null.
    CSDraw::MultiAttack rays{.sourceId = source->combatIdx, .targets = List<CsObject*>::Of(most, nullptr)};
    CsObjectList targets = field.GetAliveObjectsInRange(source->MidPoint(), ToInt(source->stats.attackRange * 100),
                                                        EnumExtensions::Oposite(source->team), false, 0);
    for (int i = 0; i < std::min(targets.Count(), most); ++i) {
        rays.targets[i] = targets[i];
        field.FieldAddAction(delay, InstantAttack(source, targets[i], source->stats.damagePerHit, 0));
        // Each target adds a root and its own release, so the two stay in balance.
        field.FieldAddAction(0, SetRoot(source, true));
        field.FieldAddAction(AttackDelay(), SetRoot(source, false));
    }
    field.FieldAddVisual(delay, rays);
}

// A hit of 10 becomes 33 here and 330 in the third stage.
int IncrementalAttack::DamagePerHit2() const { return ToInt(static_cast<float>(DamagePerHit()) * 3.3f); }

int IncrementalAttack::DamagePerHit3() const { return DamagePerHit2() * 10; }

int IncrementalAttack::GetIncrementalAttackDamage(ICombatField& field) {
    CsStats& stats = source->stats;
    // Any change of target starts the time anew, even a return to an earlier one. A pause on the
    // same target does not, as only the index is compared.
    if (stats.lastTargetIdx != target->combatIdx) {
        stats.lastTargetIdx = target->combatIdx;
        stats.lastTargetStep = field.Step();
    }
    float seconds = CSConverter::WorldSeconds(field.Step() - stats.lastTargetStep);
    // The stages begin 75 and 263 steps after the first attack on this target, at 50 steps a
    // second.
    return seconds >= 5.25f ? DamagePerHit3() : seconds >= 1.5f ? DamagePerHit2() : DamagePerHit();
}

void IncrementalAttack::Execute(ICombatField& field) {
    // The target may have died while this action was in the queue.
    if (!target->IsAlive()) return;
    Animate(field);
    int damage = GetIncrementalAttackDamage(field);
    field.FieldAddAction(AttackDelay() + ProjectileDelay(),
                         InstantAttack(source, target, damage, source->baseStats.splashRadius));
}

// ---- Units

// What a unit strikes at can stand beyond the cells that its swing hits, or above them.
static bool IsMissed(ICombatField& field, const CsObject& source, const CsObject& target, int2 from) {
    // A target that the source's attack type cannot reach is filtered out by the area blow, so it
    // counts as missed at any distance.
    if (!MovementTypeExtensions::CanAttack(source.baseStats.attackTargetingType, target.baseStats.movementType))
        return true;
    for (CsObject* near : field.GetAliveObjectsInRange(from, 100, target.team, false, 0))
        if (near == &target) return false;
    return true;
}

void SwingBlow::Execute(ICombatField& field) {
    AreaDamage::Execute(field);
    // Asked again on landing: if the target has come within the swing meanwhile, the area blow has
    // hit it already and a second hit would double the damage.
    if (missed && missed->IsAlive() && IsMissed(field, *source, *missed, position))
        field.FieldDamageSingle(source, missed, damage);
}

void SwingAttack::Execute(ICombatField& field) {
    bool isMissed = IsMissed(field, *source, *target, source->Position());
    Animate(field);
    field.FieldAddAction(AttackDelay() + ProjectileDelay(), SwingBlow(source, isMissed ? target : nullptr));
}

// Any other living object of the same team within the effect range ends the solo state; the source
// finds itself too and has to be skipped.
bool RogueSoloAttack::IsSpecialAbilityActivated(ICombatField& field) const {
    int range = CSConverter::Distance(source->baseStats.effectRange);
    for (CsObject* object : field.GetAliveObjectsInRange(source->MidPoint(), range, source->team, false, 0))
        if (object != source) return false;
    return true;
}

void RogueSoloAttack::Execute(ICombatField& field) {
    bool isAlone = IsSpecialAbilityActivated(field);
    int damage = source->stats.damagePerHit;
    if (isAlone) {
        float plain = static_cast<float>(damage);
        // The multiplier is a bonus on top of the plain hit: 0.5 turns 100 into 150.
        damage = ToInt(source->baseStats.effectDamageMultiplier * plain + plain);
    }
    source->stats.isSolo = isAlone;
    field.FieldAddVisual(0, CSDraw::RogueSoloState{.sourceId = source->combatIdx, .isActivated = isAlone});
    Animate(field);
    field.FieldAddAction(AttackDelay() + ProjectileDelay(),
                         InstantAttack(source, target, damage, source->baseStats.splashRadius));
}

bool CritterAttack::CanTaunt(const CsObject& other) const {
    if (source->hasAttackedOnce || CharacterType(other.baseStats.id) == CharacterType::Brute || other.IsHealer())
        return false;
    return MovementTypeExtensions::CanAttack(other.baseStats.attackTargetingType, source->baseStats.movementType);
}

void CritterAttack::Execute(ICombatField& field) {
    AttackBase(source, target).Execute(field);
    if (!CanTaunt(*target)) return;
    // Nothing here turns the target back later; only the rim below has an end.
    field.FieldSetTarget(target, source);
    CSDraw::SetRimColor rim{.sourceId = target->combatIdx, .type = VisualUnitEffectType::Taunted, .state = true};
    field.FieldAddVisual(0, rim);
    // The first command was handed over with its state on, so the same variable can serve for
    // switching it off, 50 steps or one second later.
    rim.state = false;
    field.FieldAddVisual(50, rim);
}

void HealerAttack::Execute(ICombatField& field) {
    // Each further healer of one target heals less, until the first one's next heal starts the count anew.
    const List<int>& efficiency = source->baseStats.efficiency;
    // Read before this heal adds its own buff, so the first healer finds 0. With an efficiency of
    // {100, 60, 30} the second heals 60 percent, and the third and all later ones 30, since the
    // index stops at the last entry.
    int before = target->GetBuffCount(CsBuffId::HealerEfficiency);
    int percent = efficiency.Empty() ? 100 : efficiency[std::min(before, efficiency.Count() - 1)];

    Animate(field);
    // Multiplied first, because percent / 100 in whole numbers would be 0 for anything below 100.
    int damage = percent * source->stats.damagePerHit / 100;
    field.FieldAddAction(AttackDelay() + ProjectileDelay(),
                         InstantAttack(source, target, damage, source->baseStats.splashRadius));
    field.FieldApplyBuff(*target, CSBuff::Factories::HealerBuff);
    // One step before this healer's next attack, so that it finds 0 again and keeps its full
    // share. Only the first one queues this, or others would clear the count in between.
    if (before == 0)
        field.FieldAddAction(source->AttackRate() - 1, ResetBuff(source, target, CsBuffId::HealerEfficiency));
}

void AttackAndExplode::Execute(ICombatField& field) {
    Animate(field);
    field.FieldAddAction(AttackDelay(), Explode(source));
}

void EpicAttack::Execute(ICombatField& field) {
    Animate(field);
    int delay = AttackDelay();
    // A weak blow over a wide area, then a strong one over a small one. The first is dropped if
    // the source dies before it lands; the second does not ask.
    field.FieldAddAction(delay, InstantAttack(source, target, 10, 2000));
    field.FieldAddVisual(delay, CSDraw::CreateEffect{target->MidPoint(), "BuildingExplosionLarge"});
    field.FieldAddAction(delay, AreaDamage(source, target->MidPoint(), 2000, 500));
}

void SplitterDeathAction::SpawnMiniCritter(CsObject& source, ICombatField& field) {
    auto unit = CSimulationDatabase::GetUnit(static_cast<int>(CharacterType::SplitterMini), source.baseStats.level);
    // Leaves before the random draw, so a missing record does not move the random sequence.
    if (!unit) return;
    int2 offset = GetRandomPos(field, 150);
    unit->baseStats.isGeneratedFromCombatActions = true;
    unit->team = TeamType::Friendly;
    unit->SetPosition(source.MidPoint() + offset);
    // Ownership passes to the field here, so everything has to be set on the unit before.
    field.FieldAddUnit(std::move(unit));
    field.AddExtraAliveUnit();
}

void SplitterDeathAction::Execute(ICombatField& field) {
    // Each call draws its own offset, from -150 to 149 on both axes, which usually sets the two
    // apart.
    SpawnMiniCritter(*source, field);
    SpawnMiniCritter(*source, field);
}

}  // namespace CSAction
