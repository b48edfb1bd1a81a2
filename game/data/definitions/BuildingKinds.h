/*
 * Gives each kind of building definition its own type, so that assets and code can tell them
 * apart. Most add nothing to BuildingData; flags add a repair cost, traps a trigger and a sound,
 * and both extend UpdateBuildingData to read their numbers.
 */
#pragma once
#include "game/data/definitions/BuildingData.h"

// The kinds of building definitions. Others derive from these where their buildings live.

class ArmoryData : public BuildingData {};
class BlackMarketData : public BuildingData {};
class InventoryHouseData : public BuildingData {};

class FlagData : public BuildingData {  // the family flag building
public:
    int _repairCost = 0;

    int repairCost() const { return _repairCost; }
    void UpdateBuildingData(const Shared<BasicData>& dataToParse) override;
};

class DefenseBuildingData : public BuildingData {};
class HiddenCannonData : public DefenseBuildingData {};

class TrapData : public DefenseBuildingData {
public:
    // Comes with the asset; UpdateBuildingData leaves it as it is.
    Ref<AudioData> _audioExplode;
    float _triggerRadius = 0;  // cells
    float _triggerDelay = 0;   // seconds

    Ptr<AudioData> audioExplode() const { return _audioExplode; }
    float triggerRadius() const { return _triggerRadius; }
    float triggerDelay() const { return _triggerDelay; }
    // Holds for the trap kinds below as well, and keeps them from getting a scaffold in battle.
    CsObjectType CombatObjectType() const override { return CsObjectType::Untargetable; }
    void UpdateBuildingData(const Shared<BasicData>& dataToParse) override;
};
class AirBombData : public TrapData {};
class EnergyTrapData : public TrapData {};
class MineData : public TrapData {};
class MiniNukeData : public TrapData {};

class ResourceBuildingData : public BuildingData {};
class ProducerData : public ResourceBuildingData {};
class StorageData : public ResourceBuildingData {};
