/*
 * Takes the player from a job to the place where it can be done. RunNormalJob and RunDailyJob
 * bring the two kinds of definition into one shape, and RunNormalizedJob makes a Lesson of it.
 * Prepare then fits the lesson to the present state of the base or turns it down. FinalRun starts
 * the academy's lesson of that id, and where there is none, Lead opens a window or goes to an
 * object instead. Prepare rewrites the lesson in place, so the order of its checks matters: later
 * ones see what earlier ones have changed.
 */
#include "game/events/jobs/JobRunner.h"

#include "game/alliance/FamilyInfo.h"
#include "game/army/FollowerManager.h"
#include "game/army/HeroesManager.h"
#include "game/basescreens/buildings/BuildingRequirements.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/resources/CashManager.h"
#include "game/events/jobs/AchievementDatabase.h"
#include "game/events/jobs/JobManager.h"
#include "game/hud/HomeUI.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/ResourceBuilding.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"
#include "game/world/objects/HomeFacts.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/selection/UIWindowBattleSelection.h"

FIELDS(JobRunner_JobRunnerItemData, Id, hook, filterName, filterValue, filter2Name, filter2Value)

// ---- What a job is about -------------------------------------------------------------------------------------------

static constexpr const char* goldCollector = "5201";
static constexpr const char* oilCollector = "5210";
static constexpr const char* laboratory = "5500";

std::string JobRunner_JobRunnerItemData::Val() const {
    // Follows the same rule as JobProgress::Val, applied to the normalized item.
    if (filter2Name == "attackid") return ToText(1 + Player::DistrictData()->GetTotalIndexByMissionId(filter2Value));
    auto parts = Split(Id, "#");
    return parts.Count() > 1 ? parts[1] : "";
}
std::string JobRunner_JobRunnerItemData::ToString() const {
    return "ID: " + Id +
           " , hook: " + Join(" ", List<std::string>{hook, filterName, filterValue, filter2Name, filter2Value});
}
// Turns the filter into the id of a building where it names one in words. COLLECT_PRODUCER names
// the resource, so "cash" gives "5201" and anything else "5210"; other hooks name the producer, as
// "elixir_producer" for "5210". Other values, such as an id or a unit, pass through unchanged.
std::string JobRunner_JobRunnerItemData::GetJobTarget() const {
    if (hook == "COLLECT_PRODUCER") return filterValue == "cash" ? goldCollector : oilCollector;
    if (filterValue == "cash_producer") return goldCollector;
    return filterValue == "elixir_producer" ? oilCollector : filterValue;
}

template <class Definition>
static JobRunner::JobRunnerItemData ItemOf(const std::string& id, const Definition& definition) {
    // Serves main and daily definitions alike, as both have these five fields under the same
    // names. The braces fill the item by position, so the order must follow that of its members.
    return {id,
            definition.hook,
            definition.filterName,
            definition.filterValue,
            definition.filter2Name,
            definition.filter2Value};
}
void JobRunner::RunNormalJob(const Shared<JobProgress>& job) {
    // A job without a definition does nothing when it is tapped.
    if (auto definition = job->DataItem()) RunNormalizedJob(ItemOf(definition->id, *definition));
}
bool JobRunner::IsOnTheWayToBattle() {
    auto story = Tutorial::Dialogue();
    return story && story->IsHappening() && story->currentTutorial()->Id == "GO_TO_COMBAT_2";
}
void JobRunner::RunDailyJob(const Shared<DailyJobServerData>& job) {
    // The job's key, not its id, leads to the definition.
    if (auto definition = Database::Achievements()->GetDailyJobDataByKey(job->key))
        RunNormalizedJob(ItemOf(job->key, *definition));
}

// ---- The lesson that fits ------------------------------------------------------------------------------------------

namespace {
// A lesson of the academy with what it is about.
struct Lesson {
    // id names the lesson and may be rewritten to a different one. building is an id or a word
    // such as "building", unit an id or a word such as "max_soldier". hash is set when one
    // particular building is meant, and Lead then prefers it to building.
    std::string id, building, unit, hash;
};
}  // namespace

static World& Home() { return *Player::PrimaryWorld(); }
static Ptr<Velmo::Building> BuildingOf(const std::string& building) {
    // A number is looked up as an id; other text goes to GetBuilding, which is how Lead finds a
    // building by its hash.
    auto id = ParseInt(building);
    return id ? Home().GetBuildingById(*id) : Home().GetBuilding(building, false, false);
}
static bool Exists(const std::string& building) { return BuildingOf(building) != nullptr; }
// Just numbers can be absent. A word such as "building" finds nothing either, but that doesn't
// mean that something has to be built.
static bool IsAbsentKind(const std::string& building) { return ParseInt(building) && !Exists(building); }

// Refuses with a few words; the caller stops.
static bool Refuse(const char* key) {
    SystemMessages::AddWarningMessage(Words(key));
    // Always false, so that a check can warn and stop with a single return.
    return false;
}

template <class Item, class Level, class Id>
static std::string Best(const List<Shared<Item>>& items, Level level, Id id) {
    // Picks the available item with the highest level; of equals the first stays, so levels 3, 5,
    // 5 give the first 5. Without an available item the result is "".
    Shared<Item> best;
    for (auto& item : items)
        if (item->IsAvailable() && (!best || level(*item) > level(*best))) best = item;
    return best ? ToText(id(*best)) : "";
}
// Replaces a "max_" word by the id of the best available unit and leaves other text alone. False,
// without a message, if no such unit is available.
static bool ChooseUnit(std::string& unit) {
    // The lists have different item types, so the lambdas are generic. Heroes spell the field
    // Level and need one of their own.
    auto levelOf = [](auto& item) { return item.level; };
    auto idOf = [](auto& item) { return item.id; };
    if (unit == "max_capo")
        unit = Best(
            Managers::Heroes()->ServerData, [](auto& hero) { return hero.Level; }, idOf);
    else if (unit == "max_soldier")
        unit = Best(Managers::Followers()->ServerData, levelOf, idOf);
    else if (unit == "max_artillery")
        unit = Best(Managers::Artillery()->ServerData, levelOf, idOf);
    else
        return true;
    return !unit.empty();
}

static bool PrepareResearch(Lesson& lesson) {
    // Running research turns the job down in any case; just the message differs. It says that the
    // research meant is under way if the running unit fits the job, for "soldier" any infantry
    // unit, and that the laboratory is busy otherwise.
    if (auto running = Velmo::Game::Instance->GetActiveCharacterUpgrade()) {
        auto unit = Database::Characters()->GetCharacterData(running->unitID);
        bool isMeant =
            lesson.unit == "soldier" ? unit && unit->IsInfantryUnit() : ParseInt(lesson.unit) == running->unitID;
        return Refuse(isMeant ? "job_research_runs" : "job_laboratory_busy");
    }
    return ChooseUnit(lesson.unit);
}
static bool PrepareBuilding(Lesson& lesson) {
    auto building = BuildingOf(lesson.building);
    // Turns the job down if the base already has as many of this building as the headquarters
    // level permits: with 4 permitted, the fourth one ends it, while 3 let it go on.
    if (lesson.id == "BUILD_BUILDING" && building &&
        Home().GetBuildingCount(building->buildingData) >=
            building->buildingData->GetAvailableCount(Player::HeadquarterLevel()))
        return Refuse("job_runs");
    // The words are replaced before the test for absence, as IsAbsentKind recognizes just numbers.
    // An empty target stands for the headquarters.
    if (lesson.building == "barrier") lesson.building = "5310";
    if (lesson.building.empty()) lesson.building = ToText(HeadquartersId);
    // What doesn't stand yet can't be upgraded, so the lesson becomes one about building it.
    if (IsAbsentKind(lesson.building)) lesson.id = "BUILD_BUILDING";
    auto process = building ? building->builderProcess() : nullptr;
    // Comes last and so wins: a building that is being upgraded gets the lesson for that case.
    if (process && process->IsUpgrade()) lesson.id = "UPGRADE_BUILDING_SPECIAL";
    return true;
}
static bool PrepareHelp(Lesson& lesson) {
    // Put together before the building is replaced below, so the lesson keeps the word from the
    // job, as in "ASK_HELP/building".
    lesson.id = "ASK_HELP/" + lesson.building;
    // Help comes from the family, so a player without one is first led to join.
    if (!Player::hasFamily()) {
        lesson.id = "JOIN_FAMILY";
        return true;
    }
    if (lesson.building != "building") return false;
    for (auto* building : Home().GetBuildings(false, false, false))
        if (building->IsHelpRequestPossible()) {
            // The id tells the kind and the hash this very building, since several of a kind may
            // stand in the base.
            lesson.building = ToText(building->id());
            lesson.hash = building->hashId();
            return true;
        }
    Refuse("job_upgrade_first");
    return true;
}
static bool PrepareChat(Lesson& lesson) {
    if (lesson.building != "global" && lesson.building != "family") return false;
    bool needsFamily = lesson.building == "family" && !Player::hasFamily();
    // The family's chat needs a family, so joining one comes first. The global chat gives
    // "POST_CHAT_MESSAGE/global".
    lesson.id = needsFamily ? "JOIN_FAMILY" : "POST_CHAT_MESSAGE/" + lesson.building;
    return true;
}

static Ptr<Velmo::Environment> FirstObstacle() {
    // The first obstacle found, or null. Prepare uses it as a test and Lead as the goal, so both
    // agree on whether there is something to clear.
    for (auto& object : Home().environments())
        if (object && object->IsObstacle()) return object;
    return nullptr;
}

// False when the base can't take the job now.
static bool Prepare(Lesson& lesson, const JobRunner::JobRunnerItemData& job) {
    const std::string hook = job.hook;
    if (hook == "RESEARCH") {
        // The job's filter names the unit, so the building has to be set here. Without a
        // laboratory the lesson turns into building one, and the checks below then treat it as
        // such.
        lesson.building = laboratory;
        if (!Exists(laboratory)) lesson.id = "BUILD_BUILDING";
    }
    if (hook == "REPAIR_BUILDING" && lesson.building == "building_harbor") lesson.id = "SIMPLE_FIX_DOCKS";
    if (hook == "REACH_POWER") lesson.id = "UPGRADE_BUILDING";
    // Any building that is no barrier will do, and the headquarters stands for them all; ToUpgrade
    // reads it that way again.
    if (hook == "REACH_POWER" ||
        (hook == "UPGRADE_BUILDING" && job.filterName == "isbarrier" && job.filterValue == "false"))
        lesson.building = ToText(HeadquartersId);

    // From here the lesson's id decides, not the hook, because the lines above may have changed
    // it: RESEARCH without a laboratory goes on to PrepareBuilding with "5500".
    if (lesson.id == "RESEARCH") return PrepareResearch(lesson);
    if (lesson.id == "UPGRADE_BUILDING" || lesson.id == "BUILD_BUILDING") return PrepareBuilding(lesson);
    // Refuse gives false, so the result is true just when there is an obstacle.
    if (hook == "REMOVE_BUILDING") return FirstObstacle() || Refuse("nothing_to_clear");
    if (hook == "BATTLE")  // missions count, too, and are there before the rivals
        lesson.id = Player::MultiplayerUnlocked() ? "MULTIPLAYER_BATTLE" : "CAMPAIGN_MISSION";
    if (hook == "COLLECT_PRODUCER" && IsAbsentKind(lesson.building)) return Refuse("job_no_collectors");
    // Asks for room for a single unit: with a full storage nothing could be collected. Values
    // other than "cash" are checked as Flowers, matching the choice of collector in GetJobTarget.
    if (hook == "COLLECT_PRODUCER" &&
        !Storages::CanAdd(job.filterValue == "cash" ? ResourceType::Cash : ResourceType::Flowers, 1))
        return Refuse("storage_full_spend_first");
    if (hook == "POST_CHAT_MESSAGE") return PrepareChat(lesson);
    if (hook == "ASK_HELP") return PrepareHelp(lesson);
    if (hook == "UPGRADE_ATTACHMENT") lesson.building = "5105";
    if (hook == "RECRUIT") {
        auto camp = Home().GetBuildingByType(BuildingType::VelmoRallyPoint);
        // Without a camp the job stops here with no message.
        if (!camp) return false;
        lesson.building = ToText(camp->id());
    }
    return true;
}
void JobRunner::RunNormalizedJob(const JobRunnerItemData& job) {
    // The target goes in twice, since a filter may name a building or a unit. Prepare changes the
    // one that doesn't fit, and for RESEARCH the unit keeps the filter while the building becomes
    // the laboratory.
    Lesson lesson{job.hook, job.GetJobTarget(), job.GetJobTarget()};
    if (Prepare(lesson, job)) FinalRun(lesson.id, lesson.building, lesson.unit, lesson.hash);
}

// ---- There ---------------------------------------------------------------------------------------------------------

// Victories over others are won there, not in missions.
static void ShowRivals() {
    GameUI::OpenWindow<UIWindowBattleSelection>()->ViewInstance<UIViewBattleSelection>()->OpenTabContent(0);
}
static bool CanPay(const Velmo::Building& building) {
    auto next = building.buildingData->GetLevelData(building.level() + 1);
    // No data for the next level means that the building is at its top, which counts as not
    // payable.
    return next && CashManager::EnoughResources(next->constructionCost, building.buildingData->constructionResource());
}
// One that can go up as soon as a builder is free, and be paid. The headquarters stands for any building.
static Ptr<Velmo::Building> ToUpgrade(const std::string& id) {
    int kind = ParseInt(id).value_or(0);
    auto buildings = Home().GetBuildingsById(kind);
    // The headquarters itself comes first in the list, so it is preferred if it can go up and be
    // paid.
    if (kind == HeadquartersId) buildings.AddRange(Home().GetBuildings(false, false, false));
    buildings = buildings.Where([](auto* each) {
        auto why = HomeFacts::WhyNotUpgrade(*each);
        // A missing builder is no reason to leave a building out, as that passes by waiting; other
        // reasons do rule it out.
        return why.empty() || why == Rules::NoBuilder;
    });
    // Takes the first that can be paid. If none can, the first that could go up is shown, and if
    // none could go up at all, the building from the job, which may be null.
    for (auto* each : buildings)
        if (CanPay(*each)) return each;
    if (buildings.Empty()) return BuildingOf(id);
    return buildings.First();
}
// Without a lesson the player is simply led to the place.
static void Lead(const Lesson& lesson) {
    static const Map<std::string, const char*> buttons{{"RECRUIT", "Home/Recruit"},
                                                       {"MULTIPLAYER_BATTLE", "Home/Attack"},
                                                       {"CAMPAIGN_MISSION", "Home/Attack"},
                                                       {"JOIN_FAMILY", "Home/Social"},
                                                       {"CONTRIBUTE_HELP_REQUEST", "Home/Social"},
                                                       {"DISMANTLE_ATTACHMENT", "Home/Gunsmith"}};
    // Has to come before the ways below, as some of them open a window that it would close again.
    GameUI::CloseAllWindows();
    auto home = HudManager::Instance->Home;
    // Tested before the table, which holds the same id: until the tutorial is done the player is
    // sent to the attack button instead.
    if (lesson.id == "MULTIPLAYER_BATTLE" && Tutorial::IsDone()) return ShowRivals();
    if (auto button = buttons.Find(lesson.id)) return home->OnButtonPressed(*button);
    // The id goes on with "/global" or "/family", so just its beginning is compared.
    if (lesson.id.starts_with("POST_CHAT_MESSAGE")) return home->OpenChat();
    if (lesson.id == "USE_INVENTORY_ITEM") return home->OpenInventory();
    if (lesson.id == "REMOVE_BUILDING") return WayTo::Object(FirstObstacle());
    // For an upgrade the choice is made afresh among the candidates; otherwise the hash, where
    // there is one, picks the exact building.
    auto building = lesson.id == "UPGRADE_BUILDING" ? ToUpgrade(lesson.building)
                                                    : BuildingOf(lesson.hash.empty() ? lesson.building : lesson.hash);
    // For BUILD_BUILDING one of the kind may already stand, yet another is wanted, so it goes on
    // to the build menu.
    if (building && lesson.id != "BUILD_BUILDING") return WayTo::Object(building);
    // Text that is no number becomes 0. If there is no data for the id, nothing is opened.
    auto data = Database::Buildings()->GetBuildingDataById(ParseInt(lesson.building).value_or(0));
    if (data) WayTo::BuildMenu(data);
}
void JobRunner::FinalRun(const std::string& lessonId, const std::string& buildingId, const std::string& unitId,
                         const std::string& buildingHash) {
    auto tutorial = Velmo::Game::Instance->Tutorial;
    auto lesson = tutorial ? tutorial->GetAcademyItemById(lessonId) : nullptr;
    // Both a missing tutorial and an id without a lesson in the academy end up here.
    if (!lesson) return Lead({lessonId, buildingId, unitId, buildingHash});
    // The parameters have to be registered before the lesson starts, as the run takes none itself.
    lesson->RegisterBuildingParameter(buildingId);
    lesson->RegisterBuildingHashParameter(buildingHash);
    lesson->RegisterUnitParameter(unitId);
    lesson->RunAcademyUnsafe();
}
