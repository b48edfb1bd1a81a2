/*
 * Takes over the configured values that just flags and traps have: the repair cost, the trigger
 * radius and the trigger delay. Both overrides let BuildingData take the shared values first and
 * then add their own.
 */
#include "game/data/definitions/BuildingKinds.h"

#include "game/account/Audio.h"
#include "game/combat/sim/records/ConfigurationRecords.h"

FIELDS(ArmoryData, BASE(BuildingData))
FIELDS(BlackMarketData, BASE(BuildingData))
FIELDS(InventoryHouseData, BASE(BuildingData))
FIELDS(FlagData, BASE(BuildingData), _repairCost)
FIELDS(DefenseBuildingData, BASE(BuildingData))
FIELDS(HiddenCannonData, BASE(DefenseBuildingData))
FIELDS(TrapData, BASE(DefenseBuildingData), _audioExplode, _triggerRadius, _triggerDelay)
FIELDS(AirBombData, BASE(TrapData))
FIELDS(EnergyTrapData, BASE(TrapData))
FIELDS(MineData, BASE(TrapData))
FIELDS(MiniNukeData, BASE(TrapData))
FIELDS(ResourceBuildingData, BASE(BuildingData))
FIELDS(ProducerData, BASE(ResourceBuildingData))
FIELDS(StorageData, BASE(ResourceBuildingData))

void FlagData::UpdateBuildingData(const Shared<BasicData>& dataToParse) {
    BuildingData::UpdateBuildingData(dataToParse);
    _repairCost = dataToParse->repairCost;
}
void TrapData::UpdateBuildingData(const Shared<BasicData>& dataToParse) {
    BuildingData::UpdateBuildingData(dataToParse);
    // Overwritten on each configuration, so a radius or delay stored with the asset doesn't
    // outlast the first one.
    _triggerRadius = dataToParse->trigerRadius;
    _triggerDelay = dataToParse->delay;
}
