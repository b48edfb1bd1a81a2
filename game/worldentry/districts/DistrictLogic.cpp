/*
 * Loads the campaign, takes in the results of battles and answers questions about districts,
 * missions, stars and milestones. Everything rests on allDistrictData, which LoadServerData fills
 * and sorts, and the order matters: the first attack is the way in, the last one ends the
 * district, and each district opens the next. After a battle the node is changed first, then its
 * district is refreshed, then the chain of districts. The queries search the lists anew at each
 * call, so they need no cache to be renewed.
 */
#include "game/worldentry/districts/DistrictLogic.h"

#include "game/core/storage/FileSaveManager.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/data/config/DataStorageInterface.h"
#include "game/data/config/NetworkFiles.h"
#include "game/data/records/VillageDocuments.h"
#include "game/hud/PendingPopups.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/worldentry/districts/DistrictData.h"

FIELDS(DistrictLogic)

using Nodes = List<Shared<DistrictAttackData>>;

// The result shares the object with the list, so a change made through it reaches the campaign
// itself; OnSaveDistrictProgress depends on this.
template <class T>
static Shared<T> FindById(const List<Shared<T>>& list, const std::string& id) {
    auto found = list.Find([&](auto& each) { return each->id == id; });
    return found ? *found : Shared<T>();
}
static bool IsWon(const Shared<DistrictAttackData>& node) { return node && node->stars > 0; }
static int CountWon(const Nodes& nodes) {
    return int(std::count_if(nodes.begin(), nodes.end(), [](auto& node) { return IsWon(node); }));
}

// ---- Loading -------------------------------------------------------------------------------------------------------

void DistrictLogic::LoadServerData() {
    // Loading again starts from an empty list, so no district appears twice.
    allDistrictData.Clear();
    Json definitions = DataStorageInterface::GetData(ServerDataSement::DistrictGame);
    if (definitions.Empty()) Log::Error("the campaign has no districts");
    for (auto& district : definitions.Items())
        Guard("a district of the campaign", [&] { allDistrictData.Add(New<DistrictData>(district)); });
    // RefreshAllDistrictStates takes the neighbour in the list for the forerunner, so this order
    // decides which district opens which.
    allDistrictData.SortBy([](auto& district) { return district->index; });

    Json progress = DataStorageInterface::GetData(ServerDataSement::DistrictUser);
    for (auto& district : allDistrictData) {
        district->ApplyProgress(progress[district->id]);
        // Sorted as numbers, since as text "100" would come before "57"; an id that is no number
        // counts as 0 and moves to the front. This must precede RefreshAttackState, which opens
        // the first node.
        district->attackData.SortBy([](auto& node) { return ParseInt(node->id).value_or(0); });
    }
    // Each district must know whether it is passed before the chain can be followed from one to
    // the next.
    for (auto& district : allDistrictData) district->RefreshAttackState();
    RefreshAllDistrictStates();
}

void DistrictLogic::RefreshAllDistrictStates() {
    bool isOpen = true;  // the first one, and each whose forerunner is passed
    for (auto& district : allDistrictData) {
        // Only Locked is raised, so Minimal and Full stay. Minimal, Locked, Locked becomes
        // Minimal, Unlocked, Locked: the second is open but not passed, so the third stays shut.
        if (isOpen && district->state == DistrictState::Locked) district->state = DistrictState::Unlocked;
        isOpen = district->state >= DistrictState::Minimal;
    }
}

// Fits a mission's file to the player's progress: loot already taken is subtracted, and rewards
// already given are removed. The attackData passed in must not be empty.
Shared<MissionVillageDataJson> DistrictLogic::CreateMissionData(const std::string& districtID,
                                                                const Shared<DistrictAttackData>& attackData) {
    auto mission = DataStorageInterface::GetMissionFile(attackData->id);
    // Never below zero: of 1000 with 300 stolen 700 are left, and with 1200 stolen none.
    auto left = [](int64_t all, int64_t stolen) { return std::max<int64_t>(0, ToLong(float(all - stolen))); };
    mission->honey = left(mission->honey, attackData->honeyStolen);
    mission->elixir = left(mission->elixir, attackData->flowersStolen);
    mission->ID = attackData->id;
    mission->districtID = districtID;
    if (attackData->claimed) {
        mission->rewards = {};
        mission->hqDropReward.Clear();
    }
    return mission;
}

// ---- A battle's result ---------------------------------------------------------------------------------------------

// The campaign's map shows the new district when it is opened next.
static void AnnounceDistrict(const std::string& id) {
    // The stored settings are loaded, changed in two fields and saved, so the other settings keep
    // their values. The seen mark is reset along with the id, or a mark from an earlier district
    // would hold for the new one.
    auto settings = FileSaveManager::LoadSettings<SimpleUserSettingsClass>("SimpleUserSettings");
    settings.unlockedDistrict = id;
    settings.seenUnlockedDistrict = false;
    settings.Save();
}

// Only the first district matters here. While the tutorial runs, node 56 must be won; once it is
// done, an attack on node 57 sets the dock popup whatever its stars.
static void TellTutorial(const std::string& district, const std::string& node, bool isDefense, int stars) {
    if (district != "District 0") return;
    if (!Tutorial::IsDone()) {
        if (stars > 0 && node == "56") Tutorial::Instance()->Events->SetTutorialNight2();
    } else if (!isDefense && node == "57") {
        PendingPopups::ShowDockTutorial = true;
    }
}

void DistrictLogic::OnSaveDistrictProgress(const Map<std::string, Any>& data, int64_t cash, int64_t energy) {
    std::string districtId = data.Get("DistrictID", {}).Text(), nodeId = data.Get("MissionID", {}).Text();
    int damage = data.Get("Damage", {}).As<int>(), stars = data.Get("Stars", {}).As<int>();
    bool isDefense = data.Get("IsDefense", {}).As<bool>();
    auto district = GetDistrictData(districtId);
    auto node = district ? FindById(isDefense ? district->defenseData : district->attackData, nodeId)
                         : Shared<DistrictAttackData>();
    // An unknown mission is logged and changes nothing: no loot is booked and no state refreshed.
    if (!node) return Log::Error(Format("the campaign has no mission {0} in {1}", nodeId, districtId));

    // The best result is kept while loot adds up: after battles of 80 and 60 percent progress is
    // 80, but both hauls are counted.
    node->progress = std::max(node->progress, float(damage));
    node->honeyStolen += cash;
    node->flowersStolen += energy;
    // Follows the latest battle, unlike progress, so it can also go down.
    node->wavesCleared = damage;
    node->claimed |= stars > 0;  // a later defeat takes nothing back
    TellTutorial(districtId, nodeId, isDefense, stars);
    // Must be read before the stars are raised below; afterwards a first win could not be told
    // from a repeated one.
    bool isFirstWin = stars > 0 && node->stars == 0;
    int next = allDistrictData.IndexOf(district) + 1;
    auto last = OnGetLastAttackNodeData(districtId);
    // For the last district `next` equals the count, so there is nothing to announce.
    if (isFirstWin && last && nodeId == last->id && next < allDistrictData.Count())
        AnnounceDistrict(allDistrictData[next]->id);
    node->stars = std::max(node->stars, stars);

    // The new stars must be in place first, as the locks and the district's state derive from
    // them; the chain then uses that state.
    district->RefreshAttackState();
    RefreshAllDistrictStates();
    // Comes last so that the badges are counted from the refreshed campaign.
    if (NotificationRegistry::Instance) NotificationRegistry::Instance->RecalculateBuildNotifications();
}

// ---- Districts and missions ----------------------------------------------------------------------------------------

Shared<DistrictData> DistrictLogic::GetDistrictData(const std::string& districtId) const {
    return FindById(allDistrictData, districtId);
}
Nodes DistrictLogic::OnGetDistrictAttackData(const std::string& districtId) const {
    auto district = GetDistrictData(districtId);
    // The list is a copy but its nodes are shared: removing entries leaves the district whole,
    // while changing a node does not.
    return district ? district->attackData : Nodes();
}
Nodes DistrictLogic::OnGetDistrictDefenseData(const std::string& districtId) const {
    auto district = GetDistrictData(districtId);
    return district ? district->defenseData : Nodes();
}
Shared<DistrictAttackData> DistrictLogic::OnGetDistrictAttackNode(const std::string& districtId,
                                                                  const std::string& nodeId) const {
    return FindById(OnGetDistrictAttackData(districtId), nodeId);
}
// Gives the attacks that ask for this node, not those it asks for: if 57 requires 56, a call with
// "56" returns 57.
Nodes DistrictLogic::OnGetDistrictAttackReqNodes(const std::string& districtId, const std::string& nodeId) const {
    Nodes nodes = OnGetDistrictAttackData(districtId);
    nodes.RemoveAll([&](auto& node) { return !node->nodesReq.Contains(nodeId); });
    return nodes;
}
// The last in the list is the one with the highest number, thanks to the sorting in
// LoadServerData.
Shared<DistrictAttackData> DistrictLogic::OnGetLastAttackNodeData(const std::string& districtId) const {
    Nodes nodes = OnGetDistrictAttackData(districtId);
    return nodes.Empty() ? Shared<DistrictAttackData>() : nodes.Last();
}
std::string DistrictLogic::OnGetDistrictName(const std::string& districtId) const {
    auto district = GetDistrictData(districtId);
    return district ? district->Name() : districtId;
}
std::string DistrictLogic::OnGetDistrictNameByAvatarID(int avatarId) const {
    auto district = allDistrictData.Find([&](auto& district) { return district->avatarid == avatarId; });
    // Find points at the list's Shared entry, hence the two steps to reach the district.
    return district ? (*district)->Name() : "";
}
int DistrictLogic::OnGetDistrictAvatarID(const std::string& districtId) const {
    auto district = GetDistrictData(districtId);
    return district ? district->avatarid : 0;
}
int DistrictLogic::GetDistrictIndexById(const std::string& districtId) {
    // Knows "District 0" to "District 5"; any other id gives 0, the same answer as for the first.
    for (int i = 0; i < 6; i++)
        if (districtId == "District " + ToText(i)) return i;
    return 0;
}
// Counts attacks across all districts in order: if the first district has three, the first attack
// of the second has index 3. Defences are not counted.
int DistrictLogic::GetTotalIndexByMissionId(const std::string& nodeId) const {
    int index = 0;
    for (auto& district : allDistrictData)
        for (auto& node : district->attackData) {
            if (node->id == nodeId) return index;
            index++;
        }
    return -1;
}
// Adds up the defences of the districts before this one: with 2, 1 and 3 defences the third starts
// at 3. An id that matches none runs through the whole list and gives the total.
int DistrictLogic::OnGetFirstDefenseMissionStartTotalIndex(const std::string& districtId) const {
    int before = 0;
    for (auto& district : allDistrictData) {
        if (district->id == districtId) break;
        before += district->defenseData.Count();
    }
    return before;
}

// ---- Progress ------------------------------------------------------------------------------------------------------

bool DistrictLogic::IsDistrictUnlocked(const std::string& districtId) const {
    auto district = GetDistrictData(districtId);
    return district && district->state != DistrictState::Locked;
}
bool DistrictLogic::isAttackNodeUnlocked(const std::string& districtId, const std::string& nodeId) const {
    auto node = OnGetDistrictAttackNode(districtId, nodeId);
    return node && !node->isLocked;
}
// The first star lifts this lock; a node whose showLine is 0 does not have it.
bool DistrictLogic::hasAttackNodeVisibilityLock(const std::string& districtId, const std::string& nodeId) const {
    auto node = OnGetDistrictAttackNode(districtId, nodeId);
    return node && node->stars == 0 && node->showLine > 0;
}
bool DistrictLogic::isAttackNodeFinished(const std::string& districtId, const std::string& nodeId) const {
    return IsWon(OnGetDistrictAttackNode(districtId, nodeId));
}
bool DistrictLogic::IsMissionCompleted(const std::string& nodeId) const {
    for (auto& district : allDistrictData)
        if (auto node = FindById(district->attackData, nodeId)) return IsWon(node);
    return false;
}
bool DistrictLogic::isDistrictCompleted(const std::string& districtId) const {
    auto district = GetDistrictData(districtId);
    // A district without attacks counts as completed here, as 0 equals 0, while
    // isLastAttackNodeCompleted gives false for it.
    return district && CountWon(district->attackData) == district->attackData.Count();
}
bool DistrictLogic::isLastAttackNodeCompleted(const std::string& districtId) const {
    return IsWon(OnGetLastAttackNodeData(districtId));
}
int DistrictLogic::UnlockedDistrictCount() const {
    int count = 0;
    // Counts districts whose last attack was won, so one that is merely open adds nothing.
    for (auto& district : allDistrictData) count += isLastAttackNodeCompleted(district->id);
    return count;
}
int DistrictLogic::OnGetTotalMissions(const std::string& districtId) const {
    return OnGetDistrictAttackData(districtId).Count();
}
int DistrictLogic::OnGetCompletedMissions(const std::string& districtId) const {
    return CountWon(OnGetDistrictAttackData(districtId));
}
// Only attacks count towards the stars, here as in the total, so defences do not move the
// percentage or the milestones.
int DistrictLogic::OnGetDistrictStars(const std::string& districtId) const {
    int stars = 0;
    for (auto& node : OnGetDistrictAttackData(districtId)) stars += node->stars;
    return stars;
}
int DistrictLogic::OnGetDistrictTotalStars(const std::string& districtId) const {
    return 3 * OnGetTotalMissions(districtId);
}
float DistrictLogic::OnGetDistrictProgress(const std::string& districtId) const {
    int all = OnGetDistrictTotalStars(districtId);
    // Whole-number division rounds down: 7 of 30 stars are 700 / 30 = 23. Without attacks the
    // total is 0 and the division is skipped.
    return all ? float(OnGetDistrictStars(districtId) * 100 / all) : 0;
}

// ---- Milestones ----------------------------------------------------------------------------------------------------

int DistrictLogic::OnGetDistrictRewardAmount() const {
    int count = 0;
    for (auto& district : allDistrictData) count += OnGetDistrictRewardAmount(district->id);
    return count;
}
// Counts milestones, not the units they give; the amounts are summed only to leave out empty ones.
// With levels at 5, 10 and 15 stars, 11 stars and the first one claimed, the result is 1.
int DistrictLogic::OnGetDistrictRewardAmount(const std::string& districtId) const {
    auto district = GetDistrictData(districtId);
    if (!district) return 0;
    auto levels = NetworkFiles::Instance()->OnGetMilestoneData(districtId);
    int stars = OnGetDistrictStars(districtId), count = 0;
    for (int i = 0; i < levels.Count(); i++) {
        int amount = 0;
        for (auto& reward : levels[i]->listRewards) amount += reward->rewardAmount;
        count += stars >= levels[i]->stars && !district->isCollectedMilestone(i) && amount > 0;
    }
    return count;
}
bool DistrictLogic::isDistrictMilestoneCollected(const std::string& districtId, int index) const {
    auto district = GetDistrictData(districtId);
    return district && district->isCollectedMilestone(index);
}
void DistrictLogic::OnDistrictMileCollected(const std::string& districtId, int index) {
    if (auto district = GetDistrictData(districtId)) district->OnAddCollectedMilestone(index);
}
