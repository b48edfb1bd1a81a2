/*
 * Sets base and current combat numbers to the same start values, and can later cut damage and hit
 * points down to whole numbers.
 */
#include "game/combat/presentation/ActiveCombatStats.h"

void ActiveCombatStats::Initialize(float damage, float hitpoints, float rangeMin, float rangeMax, float movementSpeed,
                                   float atcSpeed, const std::string& name, float damageRange) {
    Damage = BaseDamage = damage;
    DamageRange = damageRange;
    BaseMaxHitPoints = MaxHitpoints = Hitpoints = hitpoints;
    RangeMin = rangeMin;
    RangeMax = rangeMax;
    BaseMovementSpeed = MovementSpeed = movementSpeed;
    AttackSpeed = OriginalAttackSpeed = atcSpeed;
    DamageResistance = 0;
    totalCashStolen = 0;
}

void ActiveCombatStats::PreBattleRound() {
    // The fraction is dropped, not rounded: 12.9 becomes 12.
    for (float* value : {&BaseDamage, &BaseMaxHitPoints, &Damage, &MaxHitpoints, &Hitpoints})
        *value = std::trunc(*value);
}
