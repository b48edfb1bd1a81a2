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

float AmplifyDamageWModueData::ExtraDamage(Ptr<Hero> source, Ptr<WorldObject> target, float damage,
                                           std::string& reason) {
    return UNBUILT;
}
void DebuffWModueData::ApplyDebuff(Ptr<Hero> source, Ptr<WorldObject> target) { UNBUILT; }
float RageWModueData::ExtraDamage(Ptr<Hero> source, Ptr<WorldObject> target, float damage, std::string& reason) {
    return UNBUILT;
}
void StatsWModueData::ModifyStats(ActiveCombatStats& stats) { UNBUILT; }
void VampireWModueData::EffectOnAttack(Ptr<Hero> hero, Ptr<WorldObject> target, float damage) { UNBUILT; }
