/*
 * Declares the rows shared by many kinds of building: hit points, resources, production and room
 * for troops. The first three take their level data from UIStatBuilding; the others look up levels
 * themselves in OnBuilding. All hold just what they show, apart from the capacity row, which
 * remembers its building in order to follow later events.
 */
#pragma once
#include "game/basescreens/stats/BuildingStats.h"
#include "game/basescreens/stats/UIStat.h"

class BuildingData;
class ResourceBuilding;
namespace Velmo {
class Building;
}  // namespace Velmo

class UIStatsHitpoints : public UIStatBuilding {
public:
    bool ShouldShow(Ptr<BuildingData> building) override;
    void InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) override;
};
// Takes exactly the buildings of the altar's type, which UIStatsHitpoints refuses, so the two
// never appear together.
class UIStatsPedestal : public UIStatBuilding {
public:
    bool ShouldShow(Ptr<BuildingData> building) override;
    void InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) override;
};
class UIStatsResourceBuildingCapacity : public UIStatBuilding {
public:
    Ref<ResourceBuilding> placed;  // none for a definition alone

    // Needs placed to be set, and the level data of the last InitBuilding.
    void ShowAmounts(bool amountChanged);
    bool ShouldShow(Ptr<BuildingData> building) override;
    void InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) override;
    void OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) override;
};
class UIStatsProducerRate : public UIStat {
public:
    // Shown for a bonus above zero and hidden without one; an upgrade leaves it untouched, as no
    // bonus is counted there.
    Ref<SceneObject> bonusGroup;
    Ref<Label> bonusText;

    void OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                    const StatTarget& targetSub) override;
};
class UIStatStartingAbilityPoints : public UIStat {
public:
    void OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                    const StatTarget& targetSub) override;
};
// Answers for camps, hideouts and the machine base, each with its own meaning of "full".
class UIStatUnitCapacity : public UIStat {
public:
    void OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                    const StatTarget& targetSub) override;
};
