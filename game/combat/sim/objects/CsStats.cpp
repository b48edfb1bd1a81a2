/*
 * Applies damage bonuses, keeps the hooks that run on damage, and turns bar values and hits into
 * notifications and record text. Bonuses are collected by AddDamageModifier and read by
 * ModifyDamage at each hit.
 */
#include "game/combat/sim/objects/CsStats.h"

#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/objects/CsObject.h"

void CsStats::SetAsTriggerable(int rate) {
    attackRate = rate;
    if (damagePerHit == 0) damagePerHit = 1;  // A trap fires by attacking.
}

void CsStats::AddOnDamage(Shared<CSEvent::OnDamageBase> hook) { OnDamage.Add(std::move(hook)); }
void CsStats::RemoveOnDamage(const Shared<CSEvent::OnDamageBase>& hook) { OnDamage.Remove(hook); }

void CsStats::AddDamageModifier(CharacterType unit, float bonus) {
    // Adds to an existing entry, so a type has one entry here and its bonus is rounded once: 0.5
    // twice is 1.0.
    for (auto& [type, fraction] : unitDamageModifiers)
        if (type == unit) {
            fraction += bonus;
            return;
        }
    unitDamageModifiers.emplace_back(unit, bonus);
}

// Each bonus is taken from the original damage and rounded by itself, so bonuses don't compound: 3
// with 50 percent gives 3 + 2 = 5.
int CsStats::ModifyDamage(int damage, const CsObject& target) const {
    int extra = 0;
    if (int percent = typeDamageModifiers[static_cast<size_t>(target.baseStats.objectType)])
        extra = CSConverter::Round(static_cast<float>(damage * percent) / 100);
    if (target.IsUnit())
        for (auto& [type, fraction] : unitDamageModifiers)
            if (static_cast<int>(type) == target.baseStats.id)
                extra += CSConverter::Round(fraction * static_cast<float>(damage));
    return damage + extra;
}

ValueBar::ValueBar(int val, int max, std::function<void(ValueBar&)> onChanged)
    : val(val), max(max), OnChanged(std::move(onChanged)) {
    if (OnChanged) OnChanged(*this);
}

void ValueBar::SetValue(int value) {
    val = Clamp(value, 0, max);
    // Listeners are called even when clamping leaves the value as it was.
    if (OnChanged) OnChanged(*this);
}

std::string DamageInfo::MakeRecord(int id, int value) const {
    std::string record;
    if (precentage > 0) record += std::to_string(precentage) + ",";
    if (isCritical) record += "%";
    if (isAbility) record += ".";
    // A buff record carries only the sign of its value, as in "b7" or "d7"; 0 counts as "d".
    if (isBuff) record += value > 0 ? "b" : "d";
    record += std::to_string(id);
    if (!isBuff) record += "|" + std::to_string(value);
    return record;
}
