/*
 * Tells the server about the running battle: that it started, what the player did, and once how it
 * ended. SendActionsToServer passes on the actions added since its last success and counts the
 * used units along the way. FinishCombat calls it one last time and then sends the result by the
 * request that fits the kind of battle, so the unit lists in the packets are up to date. Battles
 * that IsLocal picks out skip all this and get a made-up answer. The packets are built from the
 * current combat, so one must exist when they are asked for.
 */
#include "game/combat/flow/CSimulationNetwork.h"

#include "engine/platform/Device.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/headless/CSimulationPacket.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/rules/Battles.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"

FIELDS(CSimulationNetwork, sentActionsIndex, defenderId, tournamentAttackIdx, didSendCombatEnd, usedUnits)

Ptr<CombatInstance> CSimulationNetwork::CurrentCombat() { return CSimulationWorld::CurrentCombat(); }

static bool IsDesynced() { return Tutorial::Instance() && Tutorial::Instance()->DesyncCombat; }

// Battles of which the server doesn't know end like all others.
static bool IsLocal(const WorldSettingsData& settings) {
    // Asked first, so that a defence tournament is reported even if one of the conditions below
    // holds as well.
    if (settings.IsDefenseTournament()) return false;
    return settings.IsSpecialTutorial() || settings.IsDefenseTutorial() ||
           (settings.isSandbox && settings.specialIdentifier == WorldSettingsData::newTutorialId) ||
           (settings.combatType != CombatType::Mission && IsDesynced());
}

// begunAt is 0 until the first actions are sent, and a battle without any is never overdue. The
// margin is taken off the limit: if LongestBattle were 200'000, the battle would be overdue from
// 185'001 on.
bool CSimulationNetwork::IsOverdue() const {
    static constexpr int64_t loading = 15'000;
    return begunAt > 0 && TimeHelper::GameTimestamp() - begunAt > Rules::LongestBattle - loading;
}

void CSimulationNetwork::CombatStarted() {
    const WorldSettingsData& settings = CurrentCombat()->Settings();
    auto connector = Network::Connector();
    if (!connector || settings.IsSpecialTutorial()) return;
    // A defence is announced without an opponent and another player's base with defenderId. An
    // attack mission falls through both branches and isn't announced here.
    if (settings.isDefense)
        connector->SendBattleStart("", true);
    else if (!IsDesynced() && settings.combatType != CombatType::Mission && !settings.IsDefenseTutorial())
        connector->SendBattleStart(defenderId, false);
}

// What doesn't reach the server goes again with the next report.
void CSimulationNetwork::SendActionsToServer() {
    Guard("a report of the battle", [&] {
        auto battle = CurrentCombat();
        if (!battle || !battle->Scenario) return Log::Error("there is no battle to report of");
        // A defence is reported by its result alone, and a replay must not be reported as if it
        // were fought again.
        if (battle->Settings().isDefense || battle->Settings().isReplay || IsLocal(battle->Settings())) return;
        auto& actions = battle->Scenario->actionList;
        auto connector = Network::Connector();
        // Leaves before sentActionsIndex moves, so actions recorded while the connection is down
        // stay due. With nothing new no empty report is sent.
        if (sentActionsIndex >= actions.Count() || !connector || !connector->isConnected()) return;

        List<std::string> lines;
        Map<MiniCharInfo, int> units;
        for (int i = sentActionsIndex; i < actions.Count(); i++) {
            auto& [step, action] = actions[i];
            lines.Add(CSAction::RecordableAction::GetLine(action.Get(), step));
            // Units are counted by id, level and whether they were donated: three own units and
            // one donated of the same id and level make two entries, 3 and 1.
            if (auto spawn = As<CSAction::SpawnUnit>(action.Get()); spawn && !CSimulationHacks::DontReportUsedUnits)
                units.Need({spawn->unitId, spawn->unitLevel, spawn->isDonated})++;
        }
        connector->RegisterUserActions(lines);
        // Set by the first report only, so IsOverdue counts from the first actions sent and not
        // from the start of the battle.
        if (!begunAt) begunAt = TimeHelper::GameTimestamp();
        // Moves only after the lines were handed over; if that throws, the same lines go again
        // next time. With 5 sent and 8 recorded, the loop took 5, 6 and 7 and the index becomes 8.
        sentActionsIndex = actions.Count();
        // units holds this report alone, while usedUnits adds up the whole battle for the result.
        for (auto& [unit, amount] : units) usedUnits.Need(unit) += amount;
        if (units.Count() > 0) connector->RegisterUnitDeath(units);
    });
}

// ---- The result ---------------------------------------------------------------------------------------------------

// The answer may come when the battle, and this reporter with it, is gone.
void CSimulationNetwork::OnMissionCompleteResponse(HandledNetworkResponse& answer) {
    // Static, so it doesn't depend on a reporter that may be gone; with no combat left the answer
    // is dropped.
    if (auto battle = Player::Combat()) battle->Helper->OnMissionCompleteResponse(answer);
}
void CSimulationNetwork::OnPlayerCompleteResponse(HandledNetworkResponse& answer) {
    if (auto battle = Player::Combat()) battle->Helper->OnPlayerAttackResponse(answer);
}

void CSimulationNetwork::FinishCombat() {
    // The flag is set before anything is sent, so a second call does nothing, even while the first
    // request is still open.
    if (std::exchange(didSendCombatEnd, true)) return;
    // A copy, so the settings stay usable below even if handling an answer ends the battle.
    const WorldSettingsData settings = CurrentCombat()->Settings();
    if (IsLocal(settings)) {
        auto answer = HandledNetworkResponse::FakeResponse();
        return OnPlayerCompleteResponse(answer);
    }
    // Must come before the packets are built: it fills usedUnits, from which they list the
    // followers and the artillery.
    SendActionsToServer();
    auto requests = Network::HandledRequest();
    // Defence is asked before the combat type, so a defence that also counts as a mission goes out
    // as a defence.
    if (settings.isDefense)
        requests->RequestCompleteDefenseMission(
            GetDefenseMissionPacket(settings.districtId, settings.missionIndex),
            Free([](HandledNetworkResponse& answer) { OnMissionCompleteResponse(answer); }));
    else if (settings.combatType == CombatType::Mission)
        requests->RequestCompleteMission(
            GetAttackMissionPacket(settings.districtId, settings.missionIndex),
            Free([](HandledNetworkResponse& answer) { OnMissionCompleteResponse(answer); }));
    else
        ReportPlayerAttack(settings);
}

void CSimulationNetwork::ReportPlayerAttack(const WorldSettingsData& settings) {
    auto packet = GetPlayerAttackPacket();
    std::string request = settings.isSoloTournamentAttack ? "SoloTournament/BattleReply" : "BattleReply";
    // Comes after the solo tournament and overrides its request. Without war data the two ids are
    // sent empty, not left out.
    if (settings.isAllianceWarAttack) {
        request = "AllianceWar/BattleReplay";
        auto war = AllianceWar::WarData();
        packet->jsonObject().Set("matchId", war ? war->matchId : "");
        packet->jsonObject().Set("squadWarId", war ? war->squadWarId : "");
    }
    Network::HandledRequest()->Request(request, packet,
                                       Free([](HandledNetworkResponse& answer) { OnPlayerCompleteResponse(answer); }));
}

void CSimulationNetwork::LeaveMatchMaking() {
    // An openedAt of 0 means there is no time to tell, and the packet goes out empty.
    auto packet = New<DataPacket>(openedAt ? Json::Object("openedAt", openedAt) : Json::Object());
    if (auto connector = Network::Connector()) connector->Send("LeaveMatchmaking", packet);
}

// ---- What is reported ---------------------------------------------------------------------------------------------

static CSimulationPacket Packet() { return CSimulationPacket(*CSimulationWorld::CurrentCombat()); }

// The tutorial's attacks are never lost.
static std::pair<int, int> StarsAndPercent(const CSimulationResults& results) {
    if (CSimulationHacks::IsTutorialAttack1()) return {3, 100};
    // Until the tutorial is done a battle gives at least one star, while the percent stays true:
    // no star at 30 percent is reported as {1, 30}.
    return {Tutorial::IsDone() ? results.Stars() : std::max(1, results.Stars()), results.totalDamage};
}

// The replay reaches up to the current step, so it has to be taken while the battle's scenario and
// logic still exist.
Shared<DataPacket> CSimulationNetwork::GetAttackMissionPacket(const std::string& districtID, int missionID) {
    CombatInstance& battle = *CurrentCombat();
    auto [stars, percent] = StarsAndPercent(*battle.Results);
    return New<DataPacket>(Json::Object(
        "districtId", districtID, "attackId", missionID, "destroyed_buildings", GetDestroyedBuildings(), "stars", stars,
        "total_progress", percent, "honey_stolen", 0, "flowers_stolen", 0, "followers",
        GetUsedUnits(CharacterGroup::Infantry), "artillery", GetUsedUnits(CharacterGroup::AircraftAndVehicles),
        "heroes", GetUsedHeroes(TeamType::Friendly), "killedUnits", GetKilledDonatedUnits(), "reply",
        Json::Parse(battle.Scenario->GetReplayJSON(battle.Logic->Step()))));
}

Shared<DataPacket> CSimulationNetwork::GetDefenseMissionPacket(const std::string& districtID, int missionID) {
    CombatInstance& battle = *CurrentCombat();
    // Progress in a defence is counted in waves, so total_progress carries the same number as
    // wavesCleared, not a percent as in an attack.
    int waves = battle.Results->WavesCompleted();
    Json fields = Json::Object();
    // An event's defence is told by its defenseId alone.
    if (!battle.Settings().isEvent) fields.Set("districtId", districtID);
    // Here the player's own heroes stand on the side of TeamType::Enemy, the opposite of an
    // attack.
    fields.Merge(Json::Object("defenseId", missionID, "stars", battle.Results->Stars(), "total_progress", waves,
                              "wavesCleared", waves, "defenderHeroes", GetUsedHeroes(TeamType::Enemy), "killedUnits",
                              GetKilledDonatedUnits(), "seconds", battle.Logic->Step() / CSConverter::StepsInSecond));
    return New<DataPacket>(fields);
}

Shared<DataPacket> CSimulationNetwork::GetPlayerAttackPacket() {
    return New<DataPacket>(
        Packet().GeneratePlayerAttack(CSimulationWorld::villageJSON["user"]["id"], engine::Device::applicationVersion));
}

// The form of older servers.
Shared<DataPacket> CSimulationNetwork::GetPlayerAttackPacketOld() {
    // Starts from the current form, so a field added there turns up here too unless it is removed
    // below.
    auto packet = GetPlayerAttackPacket();
    Json& fields = packet->jsonObject();
    for (const char* key : {"success", "damaged_buildings"}) fields.Remove(key);
    fields.Set("traps", Json::Object());
    fields.Set("followers", GetUsedUnits(CharacterGroup::Infantry));
    fields.Set("artillery", GetUsedUnits(CharacterGroup::AircraftAndVehicles));
    return packet;
}

Json CSimulationNetwork::GetUsedUnits(CharacterGroup group) {
    Json list = Json::List();
    // usedUnits keeps levels and donated units apart, but the entries carry only id and amount, so
    // one id can appear more than once: 3 of level 1 and 2 of level 2 give two entries.
    for (auto& [unit, amount] : usedUnits)
        if (GetUnitGroup(unit.id) == group) list.Add(Json::Object("id", unit.id, "amount", amount));
    return list;
}
// This and the getters below build a new packet from the current combat on each call, so they show
// the battle as it is at that moment.
Json CSimulationNetwork::GetUsedHeroes(TeamType team) { return Packet().GetUsedHeroes(team); }
Json CSimulationNetwork::GetKilledDonatedUnits() { return Packet().GetKilledDonatedUnits(); }
Json CSimulationNetwork::GetDestroyedBuildings() { return Packet().GetDestroyedBuildings(); }
Json CSimulationNetwork::GetDebugStuff() { return Packet().GetDebugStuff(); }
CharacterGroup CSimulationNetwork::GetUnitGroup(int id) {
    auto unit = Database::Characters()->GetCharacterData(id);
    // An id the database doesn't know gets None and so drops out of both the followers and the
    // artillery.
    return unit ? GroupOf(id) : CharacterGroup::None;
}
