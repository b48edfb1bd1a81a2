/*
 * Declares stateless look-ups and sums over the campaign's attack missions, and a helper that
 * scrolls a list to one of its rows.
 */
#pragma once
#include "game/Game.h"

class UIBattleLevelOfMission;
enum class ResourceType;
struct DistrictAttackData;
struct MissionDatabase_Mission;

// The campaign's attacks as one list, in the order of their numbers.
struct MissionHelper {
    static constexpr int TOTAL_STAR_PER_NODE = 3;

    static List<Shared<DistrictAttackData>> GetAllMissionDatas();
    static List<std::string> GetAllMissionIDs();
    // Searches a list the caller already has, which spares gathering and sorting the campaign
    // again for each id.
    static Shared<DistrictAttackData> GetMissionDataByID(const List<Shared<DistrictAttackData>>& datas,
                                                         const std::string& id);
    static Shared<DistrictAttackData> GetMissionDataByID(const std::string& id);
    static Ptr<UIBattleLevelOfMission> GetNodeMissionByID(const List<Ref<UIBattleLevelOfMission>>& nodes,
                                                          const std::string& id);
    // What is still to be won; 0 if the id has no definition or isn't in the campaign.
    static int64_t GetAvailableLoot(const std::string& missionID, ResourceType resourceType);
    // Of the first district, where the story begins; its missions count from 0.
    static bool IsOpeningMissionWon(int index);
    static bool IsLockedByHQLevel(const Shared<MissionDatabase_Mission>& missionDatabase);
    // The most that can be reached: ten missions make 30, won or not.
    static int TotalMissionStars(const List<Shared<DistrictAttackData>>& datas) {
        return TOTAL_STAR_PER_NODE * datas.Count();
    }
    static int TotalMissionStarsCompleted(const List<Shared<DistrictAttackData>>& datas);
    // With forceSnap the content jumps; otherwise it glides for an eighth of a second.
    static void SnapTo(Ptr<ScrollView> scroller, Ptr<UIRect> child, bool forceSnap);
};
