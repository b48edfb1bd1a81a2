/*
 * Lists the fields of the ability records by name and looks up the values of a level.
 */
#include "game/combat/sim/records/AbilityRecords.h"

FIELDS(AbilityLevelsFingerPrintData, radius, duration, pulseInterval, damage, movementSpeed, damageReduction, special)
FIELDS(NEWCharacterAbilityData, skillType, desc, nameSkill, unlockAtLevel, dmgMultiply, maxDamage, healthRecovery,
       speedMultiply, atkDurationMultiply, summonedUnits, abilityTime, coolDown, attackchange, areaRadius, areaDamage,
       maxDamageTreshold, debugMultiply, buildingDestroyd, projectileDistance, attkRangeMultiplier, maxHPRequired)
FIELDS(AbilityServerData::Level, damage, hp, boostDamage, multiplier, boostSpeed, duration, heal, capacity,
       unitDuration)
FIELDS(AbilityServerData, abilityId, name, desc, developerDescription, data, dev_name, cost, delay, radius, hitRadius,
       duration, pulseInterval, wearOff, levels, newCharacterAbilityData)

const AbilityServerData::Level& AbilityServerData::GetLevel(int level) const {
    // One shared entry, so the returned reference stays valid after the call. Levels count from 1:
    // of five entries, level 1 gives index 0, and levels 5 and 9 both give index 4.
    static const Level none;
    return levels.Empty() ? none : levels[Clamp(level, 1, levels.Count()) - 1];
}
