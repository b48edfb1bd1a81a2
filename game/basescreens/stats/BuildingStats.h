/*
 * Declares the rows of a building's info panel that need its definition, chiefly those for
 * defences, traps and barracks. A row built on UIStatBuilding answers two questions: ShouldShow
 * says whether the building has such a value, and InitBuilding writes it from the level data held
 * in the base. Rows derived from UIStat directly get the level as an argument and decide for
 * themselves whether they appear. Both kinds are driven by UIStat::Open, which hides a row first
 * and then hands it the building, so a row that does nothing stays hidden.
 */
#pragma once
#include "game/basescreens/stats/UIStat.h"

class BuildingData;
struct BuildingLevelData;
namespace Velmo {
class Building;
}  // namespace Velmo

// The base of the rows that read a building's definition.
class UIStatBuilding : public UIStat {
public:
    Ref<BuildingData> Data;
    // The InitBuilding of the hit point rows dereferences LevelData and MaxLevelData without a
    // check, so both must be filled before it is called.
    Shared<BuildingLevelData> LevelData, MaxLevelData, _nextLevelData;

    // A row that overrides nothing claims no building. The overrides dereference the building at
    // once, so it must not be null here.
    virtual bool ShouldShow(Ptr<BuildingData> building) { return false; }
    // buildingInstance is null when only a definition is shown, as for a building not yet placed.
    virtual void InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {}

    // Null outside an upgrade, which callers turn into "no increase", so a row needs no check of
    // its own for the open type.
    Shared<BuildingLevelData> NextLevelData() const { return upgradeOpenType() ? _nextLevelData : nullptr; }
    // The subclasses leave this alone and supply the two methods above instead.
    void OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                    const StatTarget& targetSub) override;
};

// ---- Defences and traps. A hybrid row shows the second mode of a building that has two.
class UIStatDamageRadius : public UIStatBuilding {
public:
    // The tests expect 2.5 for Mine 5400 at level 1.
    bool ShouldShow(Ptr<BuildingData> building) override;
    void InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) override;
};
class UIStatsDuration : public UIStatBuilding {
public:
    bool ShouldShow(Ptr<BuildingData> building) override;
    void InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) override;
};
class UIStatDefenseTriggerRadius : public UIStatBuilding {
public:
    bool ShouldShow(Ptr<BuildingData> building) override;
    void InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) override;
};
// One class serves both modes of a building: two row objects differ just in the flag. The tests
// expect ShiftCannon 5315 to show a second range and second targets, and Turret 5300 to show
// neither.
class UIStatDefenseDmgType : public UIStatBuilding {
public:
    bool hybrid = false;

    bool ShouldShow(Ptr<BuildingData> building) override;
    void InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) override;
};
class UIStatDefenseTargets : public UIStatBuilding {
public:
    bool hybrid = false;

    bool ShouldShow(Ptr<BuildingData> building) override;
    void InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) override;
};
class UIStatDefenseRange : public UIStatBuilding {
public:
    bool hybrid = false;

    bool ShouldShow(Ptr<BuildingData> building) override;
    void InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) override;
};
class UIStatDefenseMaxTargets : public UIStatBuilding {
public:
    bool hybrid = false;

    bool ShouldShow(Ptr<BuildingData> building) override;
    void InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) override;
};
// The title depends on how the building hurts: the tests expect damage a second for Turret 5300, a
// plain 120 for HeavyMine 5209, and no row for AirSweeper 5317.
class UIStatsDamage : public UIStatBuilding {
public:
    bool ShouldShow(Ptr<BuildingData> building) override;
    void InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) override;
};
class UIStatPushStrength : public UIStatBuilding {
public:
    bool ShouldShow(Ptr<BuildingData> building) override;
    void InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) override;
};
class UIStatBarracksSpawnUnitsCap : public UIStatBuilding {
public:
    bool ShouldShow(Ptr<BuildingData> building) override;
    void InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) override;
};
// Without UIStatBuilding there is no LevelData here. The tests expect this row and the next two
// for Barracks 5309 but not for Hideout 5113.
class UIStatBarracksSpawnInterval : public UIStat {
public:
    void OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                    const StatTarget& targetSub) override;
};
class UIStatBarracksSpawnUnitLevel : public UIStat {
public:
    void OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                    const StatTarget& targetSub) override;
};
class UIStatBarracksSpawnUnits : public UIStat {
public:
    void OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                    const StatTarget& targetSub) override;
};
class UIStatProductionBonus : public UIStat {
public:
    void OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                    const StatTarget& targetSub) override;
};
class UIStatCapoLevelCap : public UIStat {
public:
    void OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                    const StatTarget& targetSub) override;
};
class UIStatPowerPoints : public UIStat {
public:
    void OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                    const StatTarget& targetSub) override {
        // When a character and a building are opened together, UIStat::Open calls OnCharacterData
        // first, so this also hides what the character may have shown.
        Toggle(false);
    }
};

// ---- Rows that no building has
class UIStatBonusAbilityPts : public UIStatBuilding {};
// To give one of these a building, override ShouldShow and InitBuilding together: the inherited
// pair refuses each building and writes nothing.
class UIStatMaxGearUpgradeLevel : public UIStatBuilding {};
class UIStatCritterCount : public UIStatBuilding {};
class UIStatCritterLevel : public UIStatBuilding {};
class UIStatDefenseFavoriteTarget : public UIStatBuilding {};
class UIStatUnitShockCapacity : public UIStatBuilding {};
class UIStatsDamageArea : public UIStatBuilding {};
