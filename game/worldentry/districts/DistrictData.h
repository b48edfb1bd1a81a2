#pragma once
#include "game/Game.h"

enum class DistrictState { Locked = 0, Unlocked = 1, Minimal = 2, Full = 3 };

// One mission of the campaign: an attack, or a defence.
struct DistrictAttackData {
    std::string districtID;
    std::string id;      // a whole number, unique among all attacks
    float progress = 0;  // the best: damage in percent, or waves withstood
    int stars = 0;
    int wavesCleared = 0;
    int totalWaves = 0;
    int64_t honeyStolen = 0;  // over all battles, as the next
    int64_t flowersStolen = 0;
    bool isDefensiveMission = false;
    int showLine = 0;
    std::string lockType;  // "hard": all of `nodesReq` need stars; else one does
    int levelReq = 0;
    List<std::string> nodesReq;
    bool isLocked = true;
    bool claimed = false;  // its rewards were given

    DistrictAttackData() = default;
    explicit DistrictAttackData(const Json& json);
    void ApplyProgress(const Json& json);
};

// One district of the campaign, with the player's progress in it.
struct DistrictData {
    DistrictState state = DistrictState::Locked;
    std::string id;    // "District 0" to "District 5"
    std::string name;  // localisation keys, as the next
    std::string desc;
    std::string buildID;
    float buildTime = 0;
    int avatarid = 0;
    int index = 0;
    int income = 0;
    List<Shared<DistrictAttackData>> attackData;
    List<Shared<DistrictAttackData>> defenseData;
    List<int> collectedMilfIDs;  // milestones whose reward was claimed, from 0

    DistrictData() = default;
    explicit DistrictData(const Json& json);
    std::string Name() const;
    std::string Description() const;
    void ApplyProgress(const Json& json);
    bool isCollectedMilestone(int index) const { return collectedMilfIDs.Contains(index); }
    void OnAddCollectedMilestone(int index);
    void RefreshAttackState();
};

struct DistrictsResponse {
    List<Shared<DistrictData>> districts;
};
