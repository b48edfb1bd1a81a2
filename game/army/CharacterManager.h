#pragma once
#include "game/Game.h"

class CharacterData;

namespace Velmo {
class Building;
}

// The running, or the last, upgrade of one unit kind.
struct UnitUpgradeData {
    int unitID = -1;
    std::string processID;
    double time = -1;  // seconds left
    double lastMaximum = 0;

    UnitUpgradeData() = default;
    UnitUpgradeData(int unitID, double time, const std::string& processID);
    bool IsUpgradeActive() const { return time > 0.1f; }
};

// The base of the managers of heroes, followers and artillery. Each runs at most one upgrade, at the laboratory.
class CharacterManager : public BaseBehaviour {
public:
    Shared<UnitUpgradeData> currentUpgradeData;

    virtual void FinishUpgradeLogic();

    bool IsUpgradeActive() const { return currentUpgradeData && currentUpgradeData->IsUpgradeActive(); }
    static bool AnyUpgradeActive() { return GetActiveUpgrade() != nullptr; }
    static Shared<UnitUpgradeData> GetActiveUpgrade();
    Shared<UnitUpgradeData> OnGetActiveUpgrade() const { return currentUpgradeData; }
    Shared<UnitUpgradeData> OnGetActiveUpgrade(int id) const;  // when it is for that unit
    Ptr<Velmo::Building> GetBuilding() const;
    void OnAddUnitUpgrade(int unitID, double time, const std::string& processID);
    void OnUpdateUnitUpgrade();
    void SpeedupProcess(double seconds);
    void OnInstantFinishUpgrade(int unitID);
    static void AddPowerAndStuff(Ptr<CharacterData> data, Ptr<Velmo::Building> b);  // a gained level
    static void OnDoStuffAfter(Ptr<Velmo::Building> b, bool isHeroManager);
    static void RefreshScreens();  // the open ones that show levels, or what buildings allow
    void OnUpgradeFinished();
};
