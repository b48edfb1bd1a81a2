#pragma once
#include "game/combat/sim/objects/CombatTables.h"
#include "game/combat/sim/objects/CsStats.h"
#include "game/combat/sim/records/AbilityRecords.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/combat/sim/records/GearRecords.h"
#include "game/combat/sim/records/VipRecords.h"

class CsUnit;

namespace CombatInit {

// What happens to a unit right after it was placed.
class Unit {
public:
    virtual ~Unit() = default;
    virtual void AfterSpawn(CsUnit& obj) const {}
};
class Colossus : public Unit {};
class Hero : public Unit {
public:
    static constexpr int LegendShieldTorso = 60118;
    static constexpr int LegendShieldLegs = 60119;
    void AfterSpawn(CsUnit& obj) const override;
};

}  // namespace CombatInit

// The combat tables of the whole process, filled from the configuration files. Lookups may run beside a refill: a
// record never changes once it is in a table, it is only replaced.
struct CombatTableManager {
    // Each takes the JSON text of one file and throws when it can't be read.
    static void AddBuilding(const std::string& json);
    static void AddUnit(const std::string& json);
    static void AddAbility(const std::string& json);
    static void AddAttachment(const std::string& json);
    static void OnModuleTableUpdate(const std::string& json);
    static void OnVipUpdate(const std::string& json);
    static void OnCombatPointRewardsUpdated(const std::string& json);
    static void OnGameSettingsReceived(const std::string& json);
    static void Clear();

    static Shared<CombatTables::Building> GetBuildingData(int id);
    static List<int> UnitIds();  // Heroes too.
    static std::optional<CsBaseStats> GetBuildingStats(int id, int level);
    static Shared<CombatTables::Unit> GetUnitData(int id);
    static std::optional<CsBaseStats> GetUnitStats(int id, int level, bool isHero);
    static const CombatInit::Unit& GetUnitInit(int id);
    static Shared<AbilityServerData> GetAbility(int unitId);
    // One slot per entry of the unit, empty where the table lacks the ability.
    static List<Shared<AbilityServerData>> GetPassiveAbilities(int unitId);
    static Shared<AbilityServerData> GetPassiveAbility(const std::string& abilityId);
    static std::optional<AttachmentServerInfo::LevelInfo> GetAttachmentLevel(int id, int level);
    static int GetAttachmentClass(int id);  // Of the heroes that can wear it; 0 for an unknown piece.
    static Shared<ServerVipDataClass> GetVip();
    static int HeadquartersCombatPoints();
};
