/*
 * Drives battles in two ways. A live one sits in `combat`, which must be set before input is
 * given: input is queued a few steps ahead, and RunTick carries the battle on by one step per
 * call. Whole battles are rebuilt from a replay, a report or a request, and all of these pass
 * through RunWithinLimits, which bounds their length, units and processor time. The map of
 * occupied cells stands apart from both and answers from what GenerateChunks stored last.
 */
#include "game/combat/sim/headless/CombatHost.h"

#include <time.h>

#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/headless/CSimulationPacket.h"
#include "game/combat/sim/objects/CombatTableManager.h"

// A battle that ends at step 120 reports at 50, 100 and 120. One that ends at step 100 reports
// there once, with both flags set.
CombatHost::Tick CombatHost::RunTick() {
    if (!combat || !combat->Logic || !combat->Logic->IsActive()) return {};
    bool isActive = combat->Logic->RunNextStep();
    return {.hasReport = !isActive || combat->Logic->Step() % ReportInterval == 0, .hasEnded = !isActive};
}

bool CombatHost::AddDeploy(int2 position, const Shared<UnitRecruitmentCombatContainer>& container, TeamType team) {
    return combat->Logic->AddDeploy(position, container, team, DeployDelay);
}

// The count goes up before anything is queued, so a second call is refused even while the first
// flag is still on its way. The battle has to be started before Step() is read, as it can stand at
// INT32_MIN until then; right after the start it is 0, and the flag is queued for step 5.
bool CombatHost::AddFlag(int2 position, const std::string& bannerId) {
    CSimulationLogic& logic = *combat->Logic;
    if (logic.flagsDeployed >= 1) return false;
    ++logic.flagsDeployed;
    logic.EnsureCombatStarted();
    combat->Scenario->AddToQueue(logic.Step() + FlagDelay, New<CSAction::SpawnGroup>(bannerId, position));
    return true;
}

void CombatHost::AddAbility(int2 position, CsHero& hero, Shared<AbilityServerData> ability) {
    // The logic is handed nothing but the hero, so the ability data must be in place before the
    // call.
    hero.abilityData = std::move(ability);
    combat->Logic->AddAbility(position, hero);
}

List<int2> CombatHost::GetDeployableChunks(int2 position, float radius) const {
    return combat->Logic->GetDeployableChunks(position, CSConverter::Distance(radius));
}

void CombatHost::GenerateChunks(const VillageBaseJson& village,
                                const std::function<std::optional<Footprint>(int)>& footprint) {
    chunkSettings = village.settings;
    // Assigning drops the cells of an earlier village. The index runs along the length first: with
    // a height of 46, width 44 and length 10 give 44 * 46 + 10 = 2034.
    cityChunks.assign(static_cast<size_t>(std::max(0, chunkSettings.sizeWidth * chunkSettings.sizeHeight)), {});
    for (size_t i = 0; i < cityChunks.size(); ++i) cityChunks[i].index = static_cast<int>(i);

    auto cover = [&](const BuildingDataJson& json, bool isObstacle) {
        std::optional<Footprint> type = footprint(json.id);
        if (!type) return;
        for (int x = 0; x < type->length; ++x)
            for (int y = 0; y < type->size; ++y) {
                int width = GetWidth(json.position) + x, length = GetLength(json.position) + y;
                // Both coordinates are tested instead of the index, which would wrap: length 46 in
                // column 5 gives 5 * 46 + 46 = 276, the first cell of column 6.
                if (!PositionIsValid(width, length)) continue;
                SimpleChunk& chunk = cityChunks[static_cast<size_t>(width * chunkSettings.sizeHeight + length)];
                // Assigned, not combined: a trap that comes after a building on the same cell
                // makes it free again. An obstacle occupies its cells even if its type is a trap.
                chunk.isOccupied = isObstacle || !type->isTrap;
                chunk.obstacle = isObstacle;
            }
    };
    // Obstacles go second, so they win wherever both cover a cell.
    for (const BuildingDataJson& building : village.buildings) cover(building, false);
    for (const BuildingDataJson& obstacle : village.obstacles) cover(obstacle, true);
}

bool CombatHost::PositionIsValid(int width, int length) const {
    return width >= 0 && width < chunkSettings.sizeWidth && length >= 0 && length < chunkSettings.sizeHeight;
}
bool CombatHost::IndexIsValid(int index) const { return index >= 0 && index < static_cast<int>(cityChunks.size()); }
int CombatHost::GetWidth(int index) const { return DivideInt(index, chunkSettings.sizeHeight); }
// What is left after the full columns: index 2036 with a height of 46 is width 44, length 2036 -
// 2024 = 12.
int CombatHost::GetLength(int index) const { return index - GetWidth(index) * chunkSettings.sizeHeight; }
bool CombatHost::IsChunkOccupied(int width, int length) const {
    return PositionIsValid(width, length) && IsChunkOccupied(width * chunkSettings.sizeHeight + length);
}
// A place outside the map counts as free, so a caller who needs to tell the two apart asks
// IndexIsValid or PositionIsValid first.
bool CombatHost::IsChunkOccupied(int index) const {
    return IndexIsValid(index) && cityChunks[static_cast<size_t>(index)].isOccupied;
}

// Of this thread, so that a busy machine refuses no honest battle.
static double ProcessorSeconds() {
    timespec time{};
    // Two readings can be compared only if the same thread took both.
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

// Runs all steps of a battle that comes from outside.
static void RunWithinLimits(CombatInstance& combat) {
    CombatInstance::visualize = false;
    CSimulationLogic& logic = *combat.Logic;
    CSimulationScenario& scenario = *combat.Scenario;
    // One entry stands for all tables: if the headquarters has no stats at level 1, nothing was
    // loaded and a result would mean nothing.
    if (!CombatTableManager::GetBuildingStats(HeadquartersId, 1))
        throw Error("the tables of buildings and units aren't loaded");
    if (scenario.actionList.Count() > CombatHost::MostActions) throw Error("too many actions");
    int longest = CSConverter::Seconds(static_cast<float>(scenario.Settings().combatTime));
    // The reported end may shorten a battle but not prolong it. With a combat time of 180 seconds,
    // a last step of INT32_MAX becomes 9000.
    scenario.other.lastStep = std::min(scenario.other.lastStep, longest);

    // Taken before the field is set up, so that this work counts against the limit too.
    double end = ProcessorSeconds() + CombatHost::mostSeconds;
    logic.ResetField();
    if (logic.Step() == INT32_MIN) logic.EnsureCombatStarted();  // Nobody ends the long wait of an attack mission.
    while (logic.RunNextStep()) {
        // Limits are looked at in every 25th step only, so a battle may run past them for up to 24
        // steps before it is stopped.
        if (logic.Step() % 25 != 0) continue;
        if (logic.Units().Count() + std::ssize(logic.Defenders()) > CombatHost::MostUnits)
            throw Error("too many units");
        if (ProcessorSeconds() > end) throw Error("too much to compute");
    }
}

std::unique_ptr<CombatInstance> CombatHost::RunReplay(const std::string& json) {
    // Tested before parsing, so that an oversized text costs next to nothing.
    if (json.size() > MostText) throw Error("the replay is too long");
    auto combat =
        std::make_unique<CombatInstance>(CSimulationScenario::FromReplay(json, WorldSettingsData::DefaultReplay()));
    RunWithinLimits(*combat);
    return combat;
}

// A replay that fails with an Error counts as one that ends differently; the reason goes to the
// log. Other exceptions pass through to the caller.
bool CombatHost::TestReplay(const std::string& json) {
    try {
        return RunReplay(json)->replayFine;
    } catch (const Error& error) {
        Log::Warning(std::string("Replay can't be run: ") + error.what());
        return false;
    }
}

std::unique_ptr<CombatInstance> CombatHost::Repeat(const Report& report) {
    auto attacker = report.attacker ? report.attacker : New<CSimulationScenario::AttackerState>();
    // The waves say who attacks, so they replace the units the attacker came with. The rest of the
    // attacker's state is kept.
    if (report.defense) attacker->units = report.defense->GetCharacterList();
    auto scenario = New<CSimulationScenario>(report.village.Write(), report.settings, attacker);
    // Either waves or actions drive the battle; actions given beside a defense are ignored.
    if (report.defense)
        scenario->SetDefense(report.defense);
    else
        scenario->SetActions(report.actions);
    if (report.lastStep) scenario->other.lastStep = *report.lastStep;
    auto combat = std::make_unique<CombatInstance>(scenario);
    RunWithinLimits(*combat);
    return combat;
}

static std::string Refuse(const std::string& comment) {
    return Json::Object("success", false, "comment", comment).Write();
}

// True only if the battle could be run and its hash equals the reported one. With another hash the
// result is false, yet the packet is still the full report of what happened here; only an Error
// turns it into a refusal.
bool CombatHost::ServerProcessFullBattle(const std::string& json, std::string& packet) {
    try {
        if (json.size() > MostText) throw Error("the request is too long");
        Json request = Json::Parse(json, "the request");
        if (request["state"].Empty()) {
            packet = Refuse("Player state is null");
            return false;
        }
        Report report{.village = request["battle"],
                      .attacker = New<CSimulationScenario::AttackerState>(),
                      .actions = FromJson<List<std::string>>(request["actions"])};
        if (!ReadInto(*report.attacker, request["state"])) throw Error("\"state\" is no attacker");
        if (!report.village.IsObject()) throw Error("\"battle\" is no village");
        // CreateServerTestRequest writes null for a missing last step. That is no number, so the
        // scenario keeps its own limit.
        if (Json lastStep = request["lastStep"]; lastStep.IsNumber()) report.lastStep = lastStep.Int();

        auto combat = Repeat(report);
        packet = CSimulationPacket(*combat).GeneratePlayerAttack(report.village["user"]["id"], "0").Write();
        return request["simulatedHash"].Text() == combat->Results->GetCombatHash();
    } catch (const Error& error) {
        packet = Refuse(error.what());
        return false;
    }
}

std::string CombatHost::CreateServerTestRequest(const std::string& replay) {
    Json reply = Json::Parse(replay, "the replay")["reply"];
    // Turns an absent value into an explicit null, so that the request has all five keys whatever
    // the replay lacks.
    auto member = [](const Json& value) { return value.Present() ? value : Json(nullptr); };
    return Json::Object("battle", member(reply["village"]),                       //
                        "state", member(reply["other"]["state"]),                 //
                        "actions", member(reply["actions"]),                      //
                        "simulatedHash", member(reply["other"]["expectedHash"]),  //
                        "lastStep", member(reply["other"]["lastStep"]))
        .Write();
}
