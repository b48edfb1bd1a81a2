/*
 * Declares the buildings that make or research units, and definition types for three of the four.
 * The laboratory overrides its renderer refresh so that research under way shows again afterwards.
 */
#pragma once
#include "game/data/definitions/BuildingData.h"
#include "game/world/objects/Building.h"

class VehicleFactory : public Velmo::Building {
public:
    void OnRecruitmentStarted() {}
    void OnRecruitmentFinished() {}
    Shared<UnitUpgradeData> GetUnitUpgradeData() override;  // of the artillery
};
// Adds no data to its base; it is a separate type that FIELDS can name.
class VehicleFactoryData : public BuildingData {};

class AircraftFactory : public Velmo::Building {
public:
    void OnRecruitmentStarted() {}
    void OnRecruitmentFinished() {}
};

class InfantryFactory : public Velmo::Building {
public:
    void OnRecruitmentStarted() {}
    void OnRecruitmentFinished() {}
};
class InfantryFactoryData : public BuildingData {};

// Where units are researched.
class Laboratory : public Velmo::Building {
public:
    void OnResearchStarted();
    void OnResearchFinished();
    Shared<UnitUpgradeData> GetUnitUpgradeData() override;  // the one that runs
    void RefreshLevelRenderer() override;
};
class LaboratoryData : public BuildingData {};
