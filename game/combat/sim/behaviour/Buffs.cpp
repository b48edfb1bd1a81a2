/*
 * Runs the life of a buff and the timed changes of stats and looks. Create binds a buff to its
 * carrier and calls OnAdded; a later application goes through Stack, which moves the time, the
 * count or the alive flag but does not call OnAdded again. RunStep tells whether the buff stays,
 * and OnRemoved takes back what OnAdded gave. The actions hand factories or keys to the target, or
 * give the field a change and its opposite with different delays.
 */
#include "game/combat/sim/behaviour/Buffs.h"

#include "game/combat/sim/field/CSConverter.h"

namespace CSBuff {

void BuffBase::Create(ICombatField& field, CsObject& carrier) {
    // Set before OnAdded, because the hooks of PhageGroup and Rage work through obj.
    obj = &carrier;
    OnAdded(field);
}

void TimedBuff::UpdateTime(ICombatField& field, const TimedBuff& data) {
    // The later end wins. With an end at step 100, a new 30 steps applied at step 40 would end at
    // 70, so 100 stays; applied at step 80 it moves the end to 110.
    expireTime = std::max(expireTime, field.Step() + data.duration);
}

void TimedBuff::Create(ICombatField& field, CsObject& carrier) {
    BuffBase::Create(field, carrier);
    // OnAdded has already run, so a hook still sees the starting expireTime of -1.
    UpdateTime(field, *this);
}

// The cast needs buffs that share a key to be timed ones alike. Nothing but the other's duration
// is used, so a second Rage extends the time without adding its bonuses again.
void TimedBuff::Stack(ICombatField& field, BuffBase& other) { UpdateTime(field, static_cast<TimedBuff&>(other)); }

// The end step itself still counts: applied at step 5 for 10 steps, the buff stays through step 15
// and goes at 16.
bool TimedBuff::RunStep(ICombatField& field) { return field.Step() <= expireTime; }

void CountBuff::Create(ICombatField& field, CsObject& carrier) {
    BuffBase::Create(field, carrier);
    count = 1;
}

void CountBuff::Stack(ICombatField&, BuffBase&) { ++count; }

// Three applications take three removals: the count falls from 3 to 0 and the last call returns
// false.
bool CountBuff::UnStack(ICombatField&) { return --count > 0; }

bool CountBuff::RunStep(ICombatField&) { return count > 0; }

void SimpleBuff::Create(ICombatField& field, CsObject& carrier) {
    BuffBase::Create(field, carrier);
    _isAlive = true;
}

// Applications don't add up, so one UnStack is enough after many of them. Setting the flag again
// also revives a buff that was switched off but is still carried.
void SimpleBuff::Stack(ICombatField&, BuffBase&) { _isAlive = true; }

bool SimpleBuff::UnStack(ICombatField&) {
    _isAlive = false;
    return false;
}

bool SimpleBuff::RunStep(ICombatField&) { return _isAlive; }

void PhageGroup::OnAdded(ICombatField&) {
    Log::Debug("PhageBuff add");
    // The handle is kept so that OnRemoved can take off this very modifier and no other.
    _modifier = New<CSModifier::DamageReduction>(*obj, 0.5f);
    obj->AddModifier(_modifier);
}

void PhageGroup::OnRemoved(ICombatField&) {
    Log::Debug("PhageBuff remove");
    obj->RemoveModifier(_modifier);
    _modifier.Reset();
}

static void ShowRage(ICombatField& field, Rage& rage, bool state) {
    int idx = rage.obj->combatIdx;
    // The scale is sent as a difference, so the end sends the negative of the start. bonusSize
    // must be set before this runs.
    field.FieldAddVisual(0, CSDraw::SetScale{.sourceId = idx, .value = state ? rage.bonusSize : -rage.bonusSize});
    field.FieldAddVisual(0, CSDraw::SetRimColor{idx, VisualUnitEffectType::Rage, state});
    field.DebugAddDamage(rage.hero, *rage.obj, state ? 1 : -1, {.isBuff = true});
}

void Rage::OnAdded(ICombatField& field) {
    const AbilityServerData::Level& level = hero->GetAbilityLevelData();
    int rate = obj->AttackRate();
    // The rate is an interval, so a boost makes it smaller. With a rate of 20 and a boostDamage of
    // 1: round(20 / 2) - 20 = -10.
    bonusRate = CSConverter::Round(static_cast<float>(rate) / (level.boostDamage + 1)) - rate;
    bonusSpeed = CSConverter::ChunksPerSecond(static_cast<float>(level.boostSpeed));
    bonusSize = 15;
    obj->stats.attackRate += bonusRate;
    obj->stats.movementSpeed += bonusSpeed;
    ShowRage(field, *this, true);
}

void Rage::OnRemoved(ICombatField& field) {
    // Subtracting the stored differences, instead of restoring old values, keeps other changes
    // made to the stats meanwhile.
    obj->stats.attackRate -= bonusRate;
    obj->stats.movementSpeed -= bonusSpeed;
    ShowRage(field, *this, false);
}

Shared<BuffBase> Factories::HealerBuff() { return New<CountBuff>(CsBuffId::HealerEfficiency); }

Shared<BuffBase> Factories::PhageGroupBuff() { return New<PhageGroup>(); }

}  // namespace CSBuff

namespace CSAction {

void AddBuff::Execute(ICombatField&) { target->ApplyBuff(factory); }

void RemoveBuff::Execute(ICombatField&) { target->RemoveBuff(key); }

void ResetBuff::Execute(ICombatField&) { target->ResetBuff(key); }

// Removal needs just the key, so a buff is built to read it and then dropped. Building one must
// therefore not touch the field or the carrier.
void SetBuff::Execute(ICombatField&) {
    if (value)
        target->ApplyBuff(factory);
    else
        target->RemoveBuff(factory()->Key());
}

int ChangeStats::GetStat(const CsObject& obj, Type type) {
    switch (type) {
        case Type::AttackRate:
            return obj.AttackRate();
        case Type::AttackDamage:
            return obj.stats.damagePerHit;
        case Type::MovementSpeed:
            return obj.stats.movementSpeed;
        case Type::MaxHealth:
            return obj.stats.maximumHealth;
    }
    return 0;
}

void ChangeStats::AddStat(CsObject& obj, Type type, int value) {
    switch (type) {
        case Type::AttackRate:
            obj.stats.attackRate += value;
            break;
        case Type::AttackDamage:
            obj.stats.damagePerHit += value;
            break;
        case Type::MovementSpeed:
            obj.stats.movementSpeed += value;
            break;
        case Type::MaxHealth:
            // Health moves along with its maximum: 50 of 100 raised by 30 becomes 80 of 130.
            obj.hp += value;
            obj.stats.maximumHealth += value;
            break;
    }
}

void ChangeStats::Execute(ICombatField&) { AddStat(*source, type, value); }

void BoostValue::Execute(ICombatField& field) {
    float stat = static_cast<float>(ChangeStats::GetStat(*target, type));
    // The amount is fixed once, from the stat as it is now, and used with both signs, so the way
    // back matches the way there. A percent of 0.2 on a stat of 50 gives 10.
    int amount = isPercent ? CSConverter::Round(percent * stat) : value;
    field.FieldAddAction(0, ChangeStats(target, type, amount));
    // With a duration of 10 the opposite change gets a delay of 9, while the visuals of BoostScale
    // get the full duration.
    field.FieldAddAction(duration - 1, ChangeStats(target, type, -amount));
}

void BoostScale::Execute(ICombatField& field) {
    field.FieldAddVisual(0, CSDraw::SetScale{.sourceId = target->combatIdx, .value = value});
    field.FieldAddVisual(duration, CSDraw::SetScale{.sourceId = target->combatIdx, .value = -value});
}

void AddRimTimed::Execute(ICombatField& field) {
    field.FieldAddVisual(0, CSDraw::SetRimColor{target->combatIdx, type, true});
    field.FieldAddVisual(time, CSDraw::SetRimColor{target->combatIdx, type, false});
}

void AddBlinkTimed::Execute(ICombatField& field) {
    field.FieldAddVisual(0, CSDraw::SetBlinkColor{target->combatIdx, color, rate});
    // The closing record repeats the colour with a rate of 0.
    field.FieldAddVisual(time, CSDraw::SetBlinkColor{target->combatIdx, color, 0});
}

}  // namespace CSAction
