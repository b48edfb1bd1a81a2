/*
 * Names the fields of both import records and the values of their enum for the FIELDS and ENUM
 * macros.
 */
#include "game/render/renderers/EnvironmentImportData.h"

FIELDS(EnvironmentImportData, isSynced, capacity, stealing_coefficient, level, overflowCash, overflowFlowers,
       healthLost, isProcessing, replayID, isRepaired, linkedBuildingId, isBoosted, state)
ENUM(EnviromentOutType, MISSION_BUILDING_NAME1, MISSION_BUILDING_NAME2, MISSION_BUILDING_NAME3, MISSION_BUILDING_NAME4)
FIELDS(EnvironmentOutImportData, envType, position)
