#include "game/data/definitions/GearModules.h"

FIELDS(BaseModuleData, Id, Name, type, amount, Chance, isPercent, weapon, description)
FIELDS(AbilityCostWModueData, BASE(BaseModuleData))
FIELDS(AbilityDurationWModueData, BASE(BaseModuleData))
FIELDS(AmplifyDamageWModueData, BASE(BaseModuleData), Group)
FIELDS(DebuffWModueData, BASE(BaseModuleData), Debuff, Duration)
FIELDS(MoneyWModueData, BASE(BaseModuleData))
FIELDS(RageWModueData, BASE(BaseModuleData))
FIELDS(ReduceDamageWModueData, BASE(BaseModuleData))
FIELDS(StatsWModueData, BASE(BaseModuleData), statType)
FIELDS(VampireWModueData, BASE(BaseModuleData))

Random BaseModuleData::MyRandom(Random::Shared().Range(0, INT32_MAX));

float AmplifyDamageWModueData::ExtraDamage(Hero* source, WorldObject* target, float damage, std::string& reason) {
    return UNBUILT;
}
void DebuffWModueData::ApplyDebuff(Hero* source, WorldObject* target) { UNBUILT; }
float RageWModueData::ExtraDamage(Hero* source, WorldObject* target, float damage, std::string& reason) {
    return UNBUILT;
}
void StatsWModueData::ModifyStats(ActiveCombatStats& stats) { UNBUILT; }
void VampireWModueData::EffectOnAttack(Hero* hero, WorldObject* target, float damage) { UNBUILT; }
