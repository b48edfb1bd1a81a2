/*
 * Plain records that carry the starting values of a placed object, either built empty with
 * defaults or filled in one go by a constructor. They check nothing, so ranges are up to whoever
 * fills them.
 */
#pragma once
#include "game/Game.h"

// The saved state that a placed object starts with.
struct EnvironmentImportData {
    bool isSynced = false;
    int capacity = 0;
    float stealing_coefficient = 0;
    int level = 0;
    int overflowCash = 0;
    int overflowFlowers = 0;
    int healthLost = 0;
    bool isProcessing = false;
    std::string replayID;
    bool isRepaired = false;
    std::string linkedBuildingId;
    bool isBoosted = false;
    int state = 0;

    EnvironmentImportData() = default;
    // The parameters don't follow the order of the members, and neighbouring numbers convert
    // silently, so a swapped pair still compiles. `isSynced` is not among them and stays false.
    EnvironmentImportData(int capacity, float stealing_coefficient, int level, int healthLost, bool isProcessing,
                          const std::string& replayID, const std::string& linkedBuilding, int overCash, int overFlowers,
                          bool isRepaired, bool boosted, int state)
        : capacity(capacity),
          stealing_coefficient(stealing_coefficient),
          level(level),
          overflowCash(overCash),
          overflowFlowers(overFlowers),
          healthLost(healthLost),
          isProcessing(isProcessing),
          replayID(replayID),
          isRepaired(isRepaired),
          linkedBuildingId(linkedBuilding),
          isBoosted(boosted),
          state(state) {}
};

// The numbers are written out, so moving a name to another place in the list doesn't change its
// value.
enum class EnviromentOutType {
    MISSION_BUILDING_NAME1 = 0,
    MISSION_BUILDING_NAME2 = 1,
    MISSION_BUILDING_NAME3 = 2,
    MISSION_BUILDING_NAME4 = 3
};

// The same for an object outside the base.
struct EnvironmentOutImportData {
    EnviromentOutType envType = EnviromentOutType::MISSION_BUILDING_NAME1;
    Vector3 position;

    EnvironmentOutImportData() = default;
    EnvironmentOutImportData(EnviromentOutType envType, const Vector3& position)
        : envType(envType), position(position) {}
};
