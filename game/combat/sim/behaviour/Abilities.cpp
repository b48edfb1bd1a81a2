/*
 * Turns hero abilities and two passive ones into actions and pictures queued on the battle field.
 * HeroAbilityBase::Execute fetches the hero's records and calls Cast, which queues actions that
 * change the battle and visuals that show it, with delays counted in steps. The passive abilities
 * read their record in the constructor and do their work in Execute. Whatever a cast switches on
 * for a time, such as a root, a stun or immortality, needs a second action that ends it, so both
 * have to be changed together.
 */
#include "game/combat/sim/behaviour/Abilities.h"

#include "game/combat/sim/behaviour/Buffs.h"
#include "game/combat/sim/behaviour/StateActions.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/math/CombatSimulationExtensions.h"
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/objects/CsObjShield.h"

namespace CSAction {

// Null when there is no hero. The two getters below use Hero() without asking, so call them only
// once this has given a record, as Execute does.
Shared<AbilityServerData> HeroAbilityBase::GetData() const { return Hero() ? Hero()->abilityData : nullptr; }

const AbilityServerData::Level& HeroAbilityBase::GetLevelData() const { return Hero()->GetAbilityLevelData(); }

AbilityInfo HeroAbilityBase::GetInfo() const { return Hero()->GetAbilityInfo(); }

int HeroAbilityBase::RequiredAbilityPoints() const {
    auto data = GetData();
    return data ? data->cost : 0;
}

void HeroAbilityBase::Execute(ICombatField& field) {
    // The delay is 0, so the offsets inside Cast count from the moment of execution.
    if (auto data = GetData()) Cast(field, 0, *data, GetLevelData(), GetInfo());
}

// A pulse takes at least one step, so that no record can pulse without end.
static int PulseSteps(const AbilityServerData& data) { return std::max(CSConverter::Seconds(data.pulseInterval), 1); }

static void ShowField(ICombatField& field, int delay, int2 position, ProjectileType type, const AbilityInfo& info,
                      int index = 0) {
    CSDraw::ProjectileSpecial special;
    special.position = position;
    special.id = type;
    special.data = info;
    special.index = index;
    field.FieldAddVisual(delay, special);
}

static void ShowRadius(ICombatField& field, int2 position, int radius, int end, const char* marker) {
    // Added with no delay, whatever the cast waits for; only the end depends on the cast, in
    // steps.
    field.FieldAddVisual(
        0, CSDraw::TargettingRadiusVisual{position, static_cast<float>(radius), static_cast<float>(end), marker});
}

// ---- Damage

void NukeAbility::Cast(ICombatField& field, int delay, const AbilityServerData& data,
                       const AbilityServerData::Level& levelData, const AbilityInfo& info) {
    int radius = CSConverter::Distance(data.radius), hit = CSConverter::Distance(data.hitRadius);
    int pulse = CSConverter::Seconds(data.pulseInterval);
    float damage = static_cast<float>(levelData.damage);
    // The middle takes two sixths of the damage and each of the four outer blasts one sixth: 600
    // becomes 200 and four times 100. A target that all five reach takes about the full amount, up
    // to rounding.
    int bigDamage = CSConverter::Round(2 * damage / 6), smallDamage = CSConverter::Round(damage / 6);

    ShowField(field, delay, position, ProjectileType::Nuke, info);
    ShowRadius(field, position, radius, delay + 5, "TARGETTING_RADIUS_BLUE");
    field.FieldAddVisual(0, CSDraw::CreateCustomExplosion{position, data.radius, ColorType::Blue, true, 0});
    field.FieldAddVisual(0, CSDraw::CreateSound{"UnknownHeroSpecialInitialize"});
    // Comes five steps after its picture and reaches 50 further than the outer blasts.
    field.FieldAddAction(delay + 5, AreaDamage(source, position, bigDamage, hit + 50, bigInfo));

    // Four points, each one radius from the middle, and each one pulse later than the last. With a
    // delay of 0 and a pulse of 10 steps, their damage falls at steps 27, 37, 47 and 57.
    for (int2 offset : {int2(-radius, 0), int2(0, radius), int2(radius, 0), int2(0, -radius)}) {
        // The random shift is drawn once for a point, so that picture and damage share the same
        // place.
        int2 point = position + offset + GetRandomPos(field, 50);
        delay += pulse;
        ShowField(field, delay, point, ProjectileType::Nuke, info, 1);
        field.FieldAddAction(delay + 17, AreaDamage(source, point, smallDamage, hit, smallInfo));
    }
}

void GroundSmashAbility::Cast(ICombatField& field, int delay, const AbilityServerData& data,
                              const AbilityServerData::Level& levelData, const AbilityInfo&) {
    int idx = source->combatIdx;
    // The smash goes off where the hero stands, whatever position the ability was given.
    position = source->Position();
    field.FieldAddVisual(0, CSDraw::CreateSound{"BjornSpecialInit"});
    field.FieldAddVisual(10, CSDraw::SetSpecialEffectState{.sourceId = idx, .state = true});
    field.FieldAddVisual(delay - 12, CSDraw::QuickParticleArea{position, QuickParticleType::GroundSmash, data.radius});
    // With the delay of 0 from Execute, delay - 5 is -5 and the effect, on at step 10, goes off at
    // 60. A delay of 80 gives 75.
    int out = std::max(delay - 5, 60);  // never before it began, or the hero burns to the end of the battle
    field.FieldAddVisual(out, CSDraw::SetSpecialEffectState{.sourceId = idx, .state = false});
    field.FieldAddVisual(delay - 5, CSDraw::CreateSound{"BjornSpecialBoom"});

    // Made without a target, because the area action below picks the targets from the opposite
    // team.
    MultipliedDamage smash(source, nullptr, levelData.damage, CsObjectType::Wall, levelData.multiplier);
    field.FieldAddAction(delay, AreaTargetAction(smash, position, CSConverter::Distance(data.radius),
                                                 EnumExtensions::Oposite(source->team), false));
}

// Only the hero's picture dashes out and back; its place in the battle never changes.
void QuickDashFieldAbility::Cast(ICombatField& field, int, const AbilityServerData& data,
                                 const AbilityServerData::Level&, const AbilityInfo&) {
    constexpr int start = 25, pace = 25, end = 150, back = 90;

    int reach = CSConverter::Distance(data.radius + 5);
    CsObjectList found = field.GetClosestTargetsAvoidingWalls(position, CsGroupType::EnemyBuilding, reach, 1, 3);
    // Nothing is queued yet, so a cast without a target leaves the hero free and its animation
    // untouched.
    if (found.Count() == 0) {
        Log::Debug("no target !");
        return;
    }
    CsObject* target = found[0];
    int damage = CSConverter::Round(data.newCharacterAbilityData.dmgMultiply * source->baseStats.damagePerHit);
    int2 origin = source->MidPoint(), destination = target->MidPoint();
    int way = MagnitudeSqr(source->MidGridPosition() - target->MidGridPosition());
    // The time grows with the square of the distance: 9 gives 0.18 seconds, 1 is raised to 0.1,
    // and 25 or more gives the full 0.5.
    float seconds = Clamp(static_cast<float>(way) / 100 * 2, 0.1f, 0.5f);
    int steps = CSConverter::Seconds(seconds);

    field.FieldAddAction(0, SetIsUseAbility(source, true));
    // The hits below use the local target, so they don't depend on the one cleared here.
    field.FieldSetTarget(source, nullptr);
    field.FieldAddAction(0, SetRoot(source, true));

    int idx = source->combatIdx;
    auto showSkill = [&](int delay, float value) {
        field.FieldAddVisual(delay, CSDraw::PlayAbilitySkill{idx, "SkillActive_1", value});
    };
    field.FieldAddVisual(0, CSDraw::SetTriggerAbilityState{idx, "IsuseSkill_1"});
    field.FieldAddVisual(0, CSDraw::SetBusyWithAnimation{idx, true});
    showSkill(0, 0);
    field.FieldAddVisual(0, CSDraw::RotateUnitInTimeState{idx, destination, CSConverter::WorldSeconds(start + back)});
    showSkill(start, 0.2f);
    field.FieldAddVisual(start, CSDraw::MoveSmoothlyState{idx, destination, seconds, true});
    showSkill(start + steps, 0.4f);

    static constexpr const char* impacts[] = {"MultiSlash_Impact_Mira5_V2", "FX_MiraS3_Impact"};
    // Five hits, at steps 50, 75, 100, 125 and 150, with the two impact pictures in turn.
    for (int delay = start + pace, i = 0; delay <= end; delay += pace, ++i) {
        field.FieldAddVisual(delay, CSDraw::PlayVfxState{impacts[i % 2], target->combatIdx, 0.5f});
        field.FieldAddAction(delay, InstantAttack(source, target, damage, 0));
    }

    showSkill(back, 0.6f);
    field.FieldAddVisual(back, CSDraw::MoveSmoothlyState{idx, origin, seconds, false});
    // This and the next line undo the root and the flag set at the start; without them the hero
    // would stay bound. The moment depends on the length of the dash: with 25 steps the root ends
    // at 120 and the flag at 125.
    field.FieldAddAction(back + steps + 5, SetRoot(source, false));
    field.FieldAddAction(back + steps + 10, SetIsUseAbility(source, false));
    field.FieldAddVisual(back + steps, CSDraw::SetBusyWithAnimation{idx, false});
}

// ---- Fields and movement

void BlinkAbility::Cast(ICombatField& field, int delay, const AbilityServerData& data,
                        const AbilityServerData::Level& levelData, const AbilityInfo& info) {
    int radius = CSConverter::Distance(data.radius), duration = CSConverter::Seconds(levelData.duration);
    TeamType enemies = EnumExtensions::Oposite(source->team);
    int idx = source->combatIdx;

    // Begins at once, not with the jump, so the hero is also covered while it waits for the delay.
    // It ends on the same step as the stun.
    field.FieldAddAction(0, SetImmortal(source, true));
    field.FieldAddVisual(0, CSDraw::PlayAnimation{.sourceId = idx, .action = CharacterAction::PreBlink});
    ShowField(field, 0, position, ProjectileType::TeleportAOE, info);
    ShowRadius(field, position, radius, delay + duration, "TARGETTING_RADIUS_PURPLE");

    AddBlinkTimed blink(nullptr, ColorType::LightPurple, 1, duration);
    field.FieldAddAction(delay, Move(source, position));
    field.FieldAddAction(delay,
                         AreaTargetAction(SetStun(source, nullptr, true, false), position, radius, enemies, true));
    field.FieldAddAction(delay, AreaTargetAction(blink, position, radius, enemies, false));
    field.FieldAddVisual(delay, CSDraw::PlayAnimation{.sourceId = idx, .action = CharacterAction::ResetScale});

    field.FieldAddAction(delay + duration, SetImmortal(source, false));
    // Uses the position, radius and team of the stun above. If one of the pair changes alone,
    // enemies could be left stunned.
    field.FieldAddAction(delay + duration,
                         AreaTargetAction(SetStun(source, nullptr, false, false), position, radius, enemies, true));
}

void HealFieldAbility::Cast(ICombatField& field, int delay, const AbilityServerData& data,
                            const AbilityServerData::Level& levelData, const AbilityInfo& info) {
    int radius = CSConverter::Distance(data.radius), duration = CSConverter::Seconds(data.duration);
    // A duration shorter than one pulse would give 0 pulses and a division by zero below, hence
    // the 1. A duration of 100 steps and a pulse of 25 give 4, so a heal of 200 becomes 50 a
    // pulse.
    int pulse = PulseSteps(data), pulses = std::max(duration / pulse, 1);
    int heal = CSConverter::Round(static_cast<float>(levelData.heal) / static_cast<float>(pulses));
    // One step longer than a pulse, so that the glow doesn't go out before the next pulse renews
    // it.
    AddRimTimed rim(nullptr, VisualUnitEffectType::Healing, pulse + 1);

    ShowField(field, 0, position, ProjectileType::HealField, info);
    for (int s = 0; s <= duration; s += pulse) {
        // Healing is damage with a minus sign, so it takes the same way as a blast.
        field.FieldAddAction(delay + s, AreaDamage(source, position, -heal, radius, smallInfo));
        field.FieldAddAction(delay + s, AreaTargetAction(rim, position, radius, source->team, false));
    }
}

void RageFieldAbility::Cast(ICombatField& field, int delay, const AbilityServerData& data,
                            const AbilityServerData::Level&, const AbilityInfo& info) {
    int radius = CSConverter::Distance(data.radius), duration = CSConverter::Seconds(data.duration);
    // The buff outlasts the pulse: 25 steps and a wear-off of 50 give 75. A unit that stays is
    // reached again before its buff ends, and one that leaves keeps it for the steps that remain.
    int pulse = PulseSteps(data), time = pulse + CSConverter::Seconds(data.wearOff);
    CsHero* hero = Hero();
    // A function that makes a new buff at each call, not one finished buff. It captures by value
    // because the actions run after Cast has returned, when its locals are gone.
    AddBuff rage([hero, time]() -> Shared<CSBuff::BuffBase> { return New<CSBuff::Rage>(hero, time); });

    ShowRadius(field, position, radius, delay, "TARGETTING_RADIUS_RED");
    ShowField(field, 0, position, ProjectileType::AbilityRage, info);
    // Both ends count: a duration of 100 and a pulse of 25 queue five pulses, at 0, 25, 50, 75 and
    // 100 after the delay.
    for (int s = 0; s <= duration; s += pulse)
        field.FieldAddAction(delay + s, AreaTargetAction(rage, position, radius, source->team, false));
}

void JumpFieldAbility::Cast(ICombatField& field, int delay, const AbilityServerData& data,
                            const AbilityServerData::Level&, const AbilityInfo& info) {
    // The duration comes from the level in info, not from data as in the heal and rage fields.
    int duration = CSConverter::Seconds(info.LevelData().duration);
    ShowField(field, 0, position, ProjectileType::JumpField, info);
    // The walls are switched before the paths are worked out, here and again at the end, since the
    // paths must be found on the new state. The radius goes in as it stands in the data, without
    // CSConverter::Distance.
    field.FieldAddAction(delay, SetWallState(source, position, data.radius, false));
    field.FieldAddAction(delay, RecalculatePathInArea(position, data.radius + data.hitRadius));
    field.FieldAddAction(delay + duration, SetWallState(source, position, data.radius, true));
    field.FieldAddAction(delay + duration, RecalculatePathInArea(position, -1));
}

void ShieldFieldAbility::Cast(ICombatField& field, int, const AbilityServerData&, const AbilityServerData::Level&,
                              const AbilityInfo&) {
    // Takes effect at once and ignores the delay. It needs a hero, which Execute has made sure of
    // by finding a record.
    CsObjShield::Create(Hero(), position).Execute(field);
}

void DublicateAbility::Cast(ICombatField& field, int, const AbilityServerData&, const AbilityServerData::Level&,
                            const AbilityInfo&) {
    CsObjCloneField::Create(Hero(), position).Execute(field);
}

// ---- Passive abilities

MultiSlashPassiveAbility::MultiSlashPassiveAbility()
    : _abilityServerData(CombatTableManager::GetPassiveAbility("ab_1014")) {}

void MultiSlashPassiveAbility::Execute(ICombatField& field) {
    // Leaves before anything is set, so a unit without a record or a target isn't rooted.
    if (!_abilityServerData || !source->target) return;
    float multiplier = _abilityServerData->newCharacterAbilityData.dmgMultiply;
    int damage = CSConverter::Round(multiplier * source->baseStats.damagePerHit);
    int idx = source->combatIdx;

    field.FieldSetTarget(source, nullptr);
    field.FieldAddAction(0, SetIsUseAbility(source, true));
    field.FieldAddAction(0, SetRoot(source, true));
    field.FieldAddVisual(0, CSDraw::SetMultiSlashState{.sourceId = idx, .isMultiSlash = true});
    field.FieldAddVisual(0, CSDraw::SetBusyWithAnimation{idx, true});
    field.FieldAddVisual(0, CSDraw::SetTriggerAbilityState{idx, "skill_passive_1"});
    MultiSlashAttack(source, source->target, damage, 0, 5, 160, bigInfo).Execute(field);
}

// Takes back the four states that the passive ability's Execute sets: the slash picture, the busy
// animation, the ability flag and the root. A state added there has to be ended here too.
void MultiSlashAttack::ResetMultiSlash(ICombatField& field, int delay) {
    field.FieldAddVisual(delay, CSDraw::SetMultiSlashState{.sourceId = source->combatIdx, .isMultiSlash = false});
    field.FieldAddVisual(delay, CSDraw::SetBusyWithAnimation{source->combatIdx, false});
    field.FieldAddAction(delay, SetIsUseAbility(source, false));
    field.FieldAddAction(delay, SetRoot(source, false));
}

void MultiSlashAttack::Execute(ICombatField& field) {
    if (!source->IsAlive()) return;
    if (!target->IsAlive() || source->target != target) {
        ResetMultiSlash(field, CSConverter::Round(12.5f));
        return;
    }
    // All slashes land as one hit, 40 steps before the end: a damage of 30 and 5 slashes make 150,
    // and a dur of 160 puts it at step 120.
    field.FieldAddAction(dur - 40, InstantAttack(source, target, damage * numSlash, 0, info));
    ResetMultiSlash(field, dur);
}

VisiblePassiveAbility::VisiblePassiveAbility() : _abilityServerData(CombatTableManager::GetPassiveAbility("ab_1015")) {}

void VisiblePassiveAbility::Execute(ICombatField& field) {
    // The record holds the time after which the unit shows again, so without one it isn't hidden
    // at all.
    if (!_abilityServerData) return;
    field.FieldAddAction(0, SetUnitVisibility(source, false));
    field.FieldAddAction(CSConverter::Seconds(_abilityServerData->newCharacterAbilityData.abilityTime),
                         SetUnitVisibility(source, true));
}

}  // namespace CSAction
