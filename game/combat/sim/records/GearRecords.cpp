/*
 * Looks up what a weapon module gives for a body part and tier, and formats the main number of a
 * gear level. Both module lookups turn the body part into a number, find its entry through one
 * shared helper and then index the tier.
 */
#include "game/combat/sim/records/GearRecords.h"

#include "game/combat/sim/records/GearTypes.h"

FIELDS(AttachmentServerInfo::LevelInfo, hitpoints, mobility, damagePerHit, firerate, handling, attackRange, dps,
       projectileTime, energy, regen, cooldown, barDamage)
FIELDS(AttachmentServerInfo, id, type, bodyPart, name, desc, levels, rarity, archetypeDmg, archetypeHp, archetypeSpeed,
       subStats, mods)
FIELDS(WModuleInfo::Types::Tiers, chance, amount)
FIELDS(WModuleInfo::Types, type, tiers)
FIELDS(WModuleInfo, id, name, type, buildingGroup, isPercent, weapon, description, types)
FIELDS(WModuleInfos, module)

std::string AttachmentServerInfo::LevelInfo::GetMainStatString(int type) const {
    // Type 0 shows the damage, which is damagePerHit when that is positive and dps otherwise;
    // other types show the hit points.
    return type == 0 ? std::to_string(ToInt(Damage())) : ToText(hitpoints);
}

// The result points into the module's own list, so it must not outlive the module; it is null when
// the module has no entry for the part.
static const WModuleInfo::Types* FindPart(const WModuleInfo& module, int part) {
    return module.types.Find([part](auto& entry) { return entry.type == part; });
}

int WModuleInfo::GetAmount(const std::string& bodyPart, int tier) const {
    // The match is exact and case-sensitive; text other than "TORSO" and "LEGS" counts as the
    // weapon, 0.
    auto* entry = FindPart(*this, bodyPart == "TORSO" ? 1 : bodyPart == "LEGS" ? 2 : 0);
    // The tier is a zero-based index that the caller must keep within the list. Only a missing
    // body part yields 0.
    return entry ? entry->tiers[tier].amount : 0;
}

Shared<ModuleData> WModuleInfo::GetCombatData(CapoAttachmentType bodyPart, int tier) const {
    auto* entry = FindPart(*this, bodyPart == CapoAttachmentType::LEGS    ? 2
                                  : bodyPart == CapoAttachmentType::TORSO ? 1
                                                                          : 0);
    // Callers must expect null here, where GetAmount answers 0.
    if (!entry) return nullptr;
    auto& numbers = entry->tiers[tier];
    // The values follow the member order of ModuleData, so reordering that struct means reordering
    // them here. Only an isPercent of exactly 1 counts as a percentage.
    return New<ModuleData>(ModuleData{numbers.amount, buildingGroup, numbers.chance, isPercent == 1, type});
}
