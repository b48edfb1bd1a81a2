/*
 * Lists the members of the village documents and adds two small queries: the housing space of a
 * unit, which is looked up once and remembered, and a check of the building positions.
 */
#include "game/combat/sim/records/VillageRecords.h"

#include "game/combat/sim/objects/CombatTableManager.h"

FIELDS(ArtilleryItemServerDataStructure, artilleryId, level)
FIELDS(FollowerItemServerDataStructure, followerId, level)
FIELDS(ServerHeroeData, id, level, abilityIndex, recover_seconds, healEndsAt, assignedAltar, assignedWeapon,
       assignedTorsoArmor, assignedLegArmor)
FIELDS(EnvironmentJsonData, id, replayID, uniqueId, honey, flowers, position, uniqId, decorationId, isRepaired, state,
       activeFlagPattern, flagPatterns, useAxis, horizontal, vertical, healthLost, level, linked_building, boosted)
FIELDS(BuildingDataJson, BASE(EnvironmentJsonData), capacity, stealing_coefficient, isProcessing, heroes, units,
       artilleryLevels, followerLevels, offlineDamage)
FIELDS(ObstacleDataJson, BASE(EnvironmentJsonData))
FIELDS(LandPlotDataJson, landPlotId, decorationId, decorationType, level, type)
FIELDS(UnitsHomeDataSingleUnitLevelContainer, id, level)
FIELDS(UnitData, id, amount, type, endDate, uniqID)
FIELDS(UnitDataBase, startedAt, slots)
FIELDS(ArmySyncData, queue, units, waiting, levels)
FIELDS(VisitEvent::Level, value, requirement, claimed)
FIELDS(VisitEvent, key, levels)
FIELDS(VillageBaseJson, mapName, settings, buildings, obstacles, landPlots, units, capos, events)
FIELDS(MultiplayerBasicUserData, id, name, avatar, vipLevel, hasPremium)
FIELDS(MultiplayerUserResources, honey, flowers, crystal, overflowCash, overflowFlowers)
FIELDS(VillageUserJSon, BASE(VillageBaseJson), user, resources)

int UnitData::Capacity() const {
    // Zero means that no capacity is known yet. If the tables have no such unit, 0 is returned and
    // the next call asks again. Once found, the value stays even if id changes, so set id before
    // the first call. The member is mutable because this const method fills it.
    if (_capacity == 0)
        if (auto unit = CombatTableManager::GetUnitData(id)) _capacity = unit->unitCapacity;
    return _capacity;
}

bool VillageBaseJson::AllBuildingPositionsAreValid() const {
    // Only the marker -1 counts as invalid; other numbers are not checked against the grid.
    // Obstacles and land plots are not looked at, and a base without buildings passes.
    return !buildings.Any([](auto& building) { return building.position == -1; });
}
