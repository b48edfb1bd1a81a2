/*
 * Declares the component through which other code reads and advances the player's campaign.
 * LoadServerData has to run first, as the queries answer from allDistrictData alone.
 * OnSaveDistrictProgress and OnDistrictMileCollected then change the districts in place, and the
 * getters hand out those same shared objects, so a result obtained earlier shows later changes
 * too.
 */
#pragma once
#include "game/Game.h"

struct DistrictAttackData;
struct DistrictData;
struct MissionVillageDataJson;

// The player's campaign. Districts and nodes are named by their ids; the first match answers, and an unknown one gives
// none, 0, false or an empty list.
class DistrictLogic : public Component {
public:
    // Ordered by DistrictData::index, and each district's attacks by the number in their id; code
    // that looks for the first, last or next one relies on it.
    List<Shared<DistrictData>> allDistrictData;  // in their order

    void LoadServerData();
    // The result of a district battle: "DistrictID", "MissionID", "IsDefense", "Damage" and "Stars".
    void OnSaveDistrictProgress(const Map<std::string, Any>& data, int64_t cash, int64_t energy);
    // Needs no loaded campaign, only the node with its stolen loot and its claimed mark.
    static Shared<MissionVillageDataJson> CreateMissionData(const std::string& districtID,
                                                            const Shared<DistrictAttackData>& attackData);
    // Raises Locked districts whose forerunner is passed and never locks one again; call it after
    // RefreshAttackState, whose result it reads.
    void RefreshAllDistrictStates();

    Shared<DistrictData> GetDistrictData(const std::string& districtId) const;
    List<Shared<DistrictAttackData>> OnGetDistrictAttackData(const std::string& districtId) const;
    List<Shared<DistrictAttackData>> OnGetDistrictDefenseData(const std::string& districtId) const;
    Shared<DistrictAttackData> OnGetDistrictAttackNode(const std::string& districtId, const std::string& nodeId) const;
    List<Shared<DistrictAttackData>> OnGetDistrictAttackReqNodes(const std::string& districtId,
                                                                 const std::string& nodeId) const;
    Shared<DistrictAttackData> OnGetLastAttackNodeData(const std::string& districtId) const;
    std::string OnGetDistrictName(const std::string& districtId) const;
    std::string OnGetDistrictNameByAvatarID(int avatarId) const;
    int OnGetDistrictAvatarID(const std::string& districtId) const;
    // Reads the number from the id's text and not from the loaded list, so it works before
    // loading.
    static int GetDistrictIndexById(const std::string& districtId);
    int GetTotalIndexByMissionId(const std::string& nodeId) const;  // -1 for an unknown one
    int OnGetFirstDefenseMissionStartTotalIndex(const std::string& districtId) const;
    bool IsDistrictUnlocked(const std::string& districtId) const;
    bool isAttackNodeUnlocked(const std::string& districtId, const std::string& nodeId) const;
    bool hasAttackNodeVisibilityLock(const std::string& districtId, const std::string& nodeId) const;
    bool isAttackNodeFinished(const std::string& districtId, const std::string& nodeId) const;
    bool IsMissionCompleted(const std::string& nodeId) const;
    // Asks for a star on every attack, whereas the next method looks at the last attack alone.
    bool isDistrictCompleted(const std::string& districtId) const;
    bool isLastAttackNodeCompleted(const std::string& districtId) const;
    int UnlockedDistrictCount() const;
    int OnGetTotalMissions(const std::string& districtId) const;
    int OnGetCompletedMissions(const std::string& districtId) const;
    int OnGetDistrictStars(const std::string& districtId) const;
    int OnGetDistrictTotalStars(const std::string& districtId) const;
    float OnGetDistrictProgress(const std::string& districtId) const;  // percent

    // ---- Milestones
    int OnGetDistrictRewardAmount() const;  // that can be claimed now
    int OnGetDistrictRewardAmount(const std::string& districtId) const;
    bool isDistrictMilestoneCollected(const std::string& districtId, int index) const;
    // The index counts from 0. Marking one twice has no further effect, and the rewards themselves
    // are not handed out here.
    void OnDistrictMileCollected(const std::string& districtId, int index);
};
