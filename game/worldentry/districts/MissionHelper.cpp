/*
 * Answers questions about the campaign's attack missions from the player's current data, keeping
 * nothing between calls. GetAllMissionDatas gathers and sorts the missions, and the look-ups by id
 * build on it. The nodes it returns are shared with the campaign, so changing one changes the
 * player's progress. Loot also needs the mission's definition from the database.
 */
#include "game/worldentry/districts/MissionHelper.h"

#include "game/combat/sim/records/ResourceTypes.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MissionDatabase.h"
#include "game/data/player/Player.h"
#include "game/worldentry/districts/DistrictData.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/selection/UIBattleMission.h"

List<Shared<DistrictAttackData>> MissionHelper::GetAllMissionDatas() {
    List<Shared<DistrictAttackData>> missions;
    for (auto& district : Player::DistrictData()->allDistrictData)
        for (auto& node : district->attackData) {
            // Writes the district into the campaign's own node, so that callers can tell where it
            // belongs once the lists are joined.
            node->districtID = district->id;
            missions.Add(node);
        }
    // Sorted as numbers, so 9 comes before 10; an id that isn't a number counts as 0.
    missions.SortBy([](auto& node) { return ParseInt(node->id).value_or(0); });
    return missions;
}
List<std::string> MissionHelper::GetAllMissionIDs() {
    List<std::string> ids;
    for (auto& node : GetAllMissionDatas()) ids.Add(node->id);
    return ids;
}
Shared<DistrictAttackData> MissionHelper::GetMissionDataByID(const List<Shared<DistrictAttackData>>& datas,
                                                             const std::string& id) {
    auto found = datas.Find([&](auto& node) { return node->id == id; });
    return found ? *found : Shared<DistrictAttackData>();
}
Shared<DistrictAttackData> MissionHelper::GetMissionDataByID(const std::string& id) {
    return GetMissionDataByID(GetAllMissionDatas(), id);
}
Ptr<UIBattleLevelOfMission> MissionHelper::GetNodeMissionByID(const List<Ref<UIBattleLevelOfMission>>& nodes,
                                                              const std::string& id) {
    // Rows that have no data yet are passed over.
    auto found = nodes.Find([&](auto& row) { return row->data && row->data->id == id; });
    return found ? found->Get() : nullptr;
}

int64_t MissionHelper::GetAvailableLoot(const std::string& missionID, ResourceType resourceType) {
    int number = ParseInt(missionID).value_or(-1);
    auto mission = Database::Missions()->Missions().Find([&](auto& each) { return each->id == number; });
    auto node = GetMissionDataByID(missionID);
    if (!mission || !node) return 0;
    // Of 1000 with 300 stolen, 700 are left; with 1200 stolen the result is 0, not negative.
    auto left = [](int all, int64_t stolen) { return std::max<int64_t>(0, ToLong(float(all - stolen))); };
    switch (resourceType) {
        case ResourceType::Cash:
            return left((*mission)->honey, node->honeyStolen);
        case ResourceType::Flowers:
            return left((*mission)->elixir, node->flowersStolen);
        case ResourceType::Power:
            // Paid once: the first star brings it to 0, with no count of what was stolen.
            return node->stars > 0 ? 0 : (*mission)->power;
        default:
            return node->stars > 0 ? 0 : (*mission)->sapphire;
    }
}
bool MissionHelper::IsOpeningMissionWon(int index) {
    auto campaign = Player::DistrictData();
    // Without a campaign the list is empty and the answer is false. The index must not be
    // negative.
    auto missions = campaign ? campaign->OnGetDistrictAttackData("District 0") : List<Shared<DistrictAttackData>>();
    return index < missions.Count() && missions[index]->stars > 0;
}
bool MissionHelper::IsLockedByHQLevel(const Shared<MissionDatabase_Mission>& missionDatabase) {
    // A mission without a definition counts as open.
    return missionDatabase && Player::HeadquarterLevel() < missionDatabase->requireHQ;
}
int MissionHelper::TotalMissionStarsCompleted(const List<Shared<DistrictAttackData>>& datas) {
    int stars = 0;
    for (auto& node : datas) stars += node->stars;
    return stars;
}

// Brings the child into the view's middle, along the axes on which it scrolls.
void MissionHelper::SnapTo(Ptr<ScrollView> scroller, Ptr<UIRect> child, bool forceSnap) {
    // Positions are read below, so pending layout changes have to be applied first.
    Layout::UpdateAll();
    Vector3 place = scroller->Object()->ToLocal(child->Object()->Position());
    Vector2 way = scroller->Rect()->Area().Center() - Vector2(place.x, place.y);
    if (!scroller->IsHorizontal()) way.x = 0;
    if (!scroller->IsVertical()) way.y = 0;
    auto content = scroller->Content();
    // A child 300 below the middle moves the content up by 300.
    Vector2 target = content->AnchoredPosition() + way;
    if (forceSnap)
        content->SetAnchoredPosition(target);
    else
        Tweens::MoveAnchored(content, target, 0.125f).Easing(engine::Ease::SineIn);
}
