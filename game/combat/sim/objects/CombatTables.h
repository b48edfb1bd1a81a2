#pragma once
#include "base/Base.h"
#include "game/combat/sim/objects/CsEnums.h"
#include "game/combat/sim/records/ConfigurationRecords.h"

enum class BuildingType;
enum class CharacterGroup;

// What one building or unit type is, told by its id; only buildings that came later tell it in the configuration.
struct ExtraBuildingData {
    AttackType targetType;
    BuildingType type;
    CsObjectType group;

    static ExtraBuildingData Of(int id);
    static float GetAttackAnimationDelay(BuildingType type);  // Seconds, as the next.
    static float GetProjectileTravelTime(BuildingType type);
    static int GetCombatPoints(BuildingType type, CsObjectType group);
};

struct ExtraUnitData {
    MovementType movement;
    AttackType targetType;
    CharacterGroup group;
    float groundOffset;

    static const ExtraUnitData* Of(int id);  // None for an id that can't fight.
    static float GetAttackAnimationDelay(int id, float range);
    static float GetProjectileTravelTime(int id);
    static int GetGroupBuffActivateThreshold(int id) { return id == 7012 ? 3 : INT32_MAX; }
    static std::string GetHeroAbilityId(int ability) { return "ab_" + std::to_string(ability); }
};

enum class HeroAbility { MultiSlash = 1014, Invisible = 1015 };

// What the simulation asks of the configuration.
namespace CombatTables {

using BuildingLevelInfo = LevelInfo;

struct Building : BasicData {
    BuildingType kind{};  // what it is to battle and server, and whom it shoots at: see ExtraBuildingData
    AttackType attacks{};

    float Range() const { return rangeMax > 0 ? rangeMax : range; }
    const BuildingLevelInfo* GetLevel(int level) const;
};

struct Unit : BasicCharacterData {
    CsObjectType Priority() const;
    const CharacterLevelInfoData* GetLevel(int level) const;
};

struct CombatPointRewards {
    int headquarters = 25;
    int defense = 2;
    int barrier = 2;
    int traps = 0;
    int other = 2;
    int headquartersMultiplier = 25;
};

}  // namespace CombatTables
