/*
 * Plays back recorded battles, fetched from the game server by a report's id or downloaded from a
 * url, and runs test requests for developers. The request methods store the report and its flags
 * in the loader and in Battle(), then give DoLoading a request step and, to show the result,
 * BuildBattle. The server's answer reaches OnRepeatDataReady, which stores it as the battle's JSON
 * and ends the request. The alliance war and solo tournament flags pick the type sent to the
 * server and the board to unload, so they must hold the right values when the request step runs.
 */
#include "engine/net/Web.h"
#include "game/account/Analytics.h"
#include "game/alliance/war/AllianceWarBoard.h"
#include "game/boot/GameLogic.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/CombatManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/events/tournament/BoardScene.h"
#include "game/market/SkinLogic.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/BattleLogManager.h"
#include "game/social/BattleReportRecords.h"
#include "game/ui/localization/Words.h"
#include "game/worldentry/loader/WorldLoader.h"

static constexpr const char* ReplayRequest = "GetCombatReplayByReportId";
// 32 << 20 is 33,554,432. The download loop compares this with what has arrived so far, not with a
// size announced beforehand.
static constexpr long long LargestReplay = 32 << 20;  // bytes

// ---- By the report's id --------------------------------------------------------------------------------------------

void WorldLoader::RequestRepeat(const std::string& reportId, bool isDefence, bool isDebug, bool isAllianceWar) {
    // The request step takes no arguments, so all that it and the answer need is stored first.
    // canTriggerReport starts as false because an id alone doesn't tell whether the battle may
    // still be reported.
    report = reportId;
    canTriggerReport = false;
    isDebugRequest = isDebug;
    isDefenseReplay = isDefence;
    Battle()->isAllianceWarAttack = isAllianceWar;
    Battle()->isSoloTournamentAttack = false;
    LoadReplay();
}
void WorldLoader::LoadReplay() {
    DoLoading([this] { RequestRepeat(); }, {}, BuildBattle, StayAtOrigin, true, false, false);
}
void WorldLoader::RequestRepeat(const Shared<BattleReportData>& data) {
    // The report says whether the player attacked, so its negation is the defence flag.
    RequestRepeat(data->id, !data->is_attack, false, false);
    // Must follow the call above, which resets the field to false. An unreported battle with 30
    // seconds left gives true; with 0 seconds left it gives false.
    canTriggerReport = !data->reported && TimeUtility::SecondsUntil(data->reportExpire) > 0;
}
void WorldLoader::RequestSoloTournamentBattleReplay(const std::string& reportId) {
    RequestRepeat(reportId, false, false, false);
    // Set after RequestRepeat, because that call clears the flag.
    Battle()->isSoloTournamentAttack = true;
}

void WorldLoader::RequestRepeat() {
    // An ordinary battle is asked for by its id alone. The type is added just for the two kinds
    // that have a board, and alliance war wins if both flags are set.
    Json fields = Json::Object("battleReportId", report);
    if (Battle()->isAllianceWarAttack)
        fields.Set("type", "alliance_wars");
    else if (Battle()->isSoloTournamentAttack)
        fields.Set("type", "solo_tournament");
    AskForReplay(fields);
}
// Leaves out the type, whatever the battle's flags say.
void WorldLoader::RequestFakeRepeat() { AskForReplay(Json::Object("battleReportId", report)); }
void WorldLoader::AskForReplay(const Json& fields) {
    // Opens the request that OnRepeatDataReady closes with EndRequest.
    BeginRequest();
    Ask(ReplayRequest, fields, &WorldLoader::OnRepeatDataReady);
    GameplayAnalytics::LogUIOpen("Reports", "Replay");
}

// Both sides look as they did then.
static void WearSkinsOf(const Json& replay) {
    auto skins = GameLogic::Instance()->SkinLogic;
    auto worn = [&](const char* side) { return FromJson<List<Shared<EquippedItemData>>>(replay[side]["costume"]); };
    skins->SetAttackEquippedItems(worn("attacker"));
    skins->SetDefenderEquippedItems(worn("defender"));
}
void WorldLoader::OnRepeatDataReady(HandledNetworkResponse& response) {
    auto battle = Battle();
    if (response.IsSuccessfull && response.responseObject.IsObject()) {
        WearSkinsOf(response.responseObject);
        battle->SetCommonJson<ReplayVillageDataJson>(response.responseObject);
        auto replay = battle->repeatJson();
        // The defaults replace the whole settings object, so the flags have to be copied in after
        // this line or they would be lost.
        replay->settings = WorldSettingsData::DefaultReplay();
        replay->settings.isAllianceWarAttack = battle->isAllianceWarAttack;
        replay->settings.isSoloTournamentAttack = battle->isSoloTournamentAttack;
        replay->replayId = report;
        replay->canTriggerReport = canTriggerReport;
    }
    auto replay = battle->repeatJson();
    // A replay needs its reply with at least one recorded action. With an empty action list there
    // is nothing to play, and it counts as failed even though the server answered.
    bool canBeShown = response.IsSuccessfull && replay && replay->reply && !replay->reply->actions.Empty();
    if (canBeShown) {  // else the board that it was asked for from stays
        // The argument is true just for an ordinary battle, one that came from neither board.
        GameUI::CloseAllWindows(!battle->isAllianceWarAttack && !battle->isSoloTournamentAttack);
        if (battle->isAllianceWarAttack)
            AllianceWarScene::UnloadScene();
        else if (battle->isSoloTournamentAttack)
            SoloTournament::BoardScene::Unload();
    }
    // Reached after failed answers as well, so the request opened in AskForReplay is closed on
    // each path.
    EndRequest(canBeShown, Words("warning_replayNope"));
}

// ---- From a file ---------------------------------------------------------------------------------------------------

void WorldLoader::OnReplay(const std::string& url, const Shared<MultiplayerUserJson>& attacker, int attackerHqLevel,
                           const Shared<MultiplayerUserResources>& lootResource) {
    // A replay from a file belongs to neither board, so flags left by an earlier battle are
    // cleared.
    Battle()->isAllianceWarAttack = Battle()->isSoloTournamentAttack = false;
    // Captures copies, since the parameters are references and the step may run after this method
    // has returned.
    auto request = [=, this] {
        BeginRequest();
        StartRoutine(RequestReplayAsync(url, attacker, attackerHqLevel, lootResource));
    };
    DoLoading(request, {}, BuildBattle, {}, true, false, false);
}

// Parameters are taken by value because the routine goes on after its caller has returned;
// references could dangle after the first co_await.
Routine WorldLoader::RequestReplayAsync(std::string url, Shared<MultiplayerUserJson> attacker, int attackerHqLevel,
                                        Shared<MultiplayerUserResources> lootResource) {
    // Remembered so that the routine can tell after the wait whether another load has taken over.
    int load = loadNumber_;
    auto download = engine::WebRequest::Get(url);
    download->Send();
    while (!download->IsDone()) {
        // Checked once per frame, so somewhat more than the limit may arrive before the abort. The
        // loop still runs on until the download reports that it is done.
        if (download->Received() > LargestReplay) download->Abort();
        co_await NextFrame();
    }
    // Leaves without EndRequest or closing windows, as those would now hit the newer load.
    if (load != loadNumber_) co_return;
    std::string error = download->Error();
    // The file is handed to the battle log just when the download succeeded; otherwise && skips
    // the guarded call and isThere is false.
    bool isThere = download->Succeeded() && Guard("a replay's file", [&] {
                       Managers::BattleLog()->OnReplay(download->Data(), attacker, attackerHqLevel, lootResource);
                   });
    // Tells two failures apart: a failed download keeps its own error, while a file that arrived
    // but couldn't be used gets the replay warning.
    if (download->Succeeded() && !isThere) error = Words("warning_replayNope");
    GameUI::CloseAllWindows(false);
    EndRequest(isThere, error);
}

// ---- For developers ------------------------------------------------------------------------------------------------

void WorldLoader::RequestRepeatDebug() {
    // Sends nothing: a made-up answer goes straight through the normal handler.
    BeginRequest();
    auto answer = HandledNetworkResponse::FakeResponse();
    answer.responseObject = {};
    OnRepeatDataReady(answer);
}
void WorldLoader::TestReplay(const std::string& id) {
    // Runs outside of a load, with no BeginRequest or EndRequest; the outcome is kept in
    // _lastReplayStatus.
    Network::Ask(ReplayRequest, Json::Object("battleReportId", id), &WorldLoader::OnTestReplayDataReady, false);
}
void WorldLoader::OnTestReplayDataReady(HandledNetworkResponse& response) {
    if (!response.responseObject.IsObject()) return;
    std::string packet, battle = CSimulationWorld::CreateServerTestRequest(response.responseObject.Write());
    // The checks run from left to right, so the full battle is processed just for a successful
    // answer that names an attacker.
    _lastReplayStatus = response.IsSuccessfull && !response.responseObject["attacker"]["id"].Text().empty() &&
                        CSimulationWorld::ServerProcessFullBattle(battle, packet);
}
Routine WorldLoader::TestMultipleReplays(List<std::string> ids) {
    Map<std::string, bool> results;
    for (auto& id : ids) {
        // Empty and repeated ids are skipped: the list "a", "", "a", "b" leads to two requests.
        if (id.empty() || results.Contains(id)) continue;
        // Shared by the routine and the callback, so the flag lives as long as either of them
        // needs it.
        Shared<bool> isAnswered = New<bool>(false);
        auto onAnswer = [isAnswered](HandledNetworkResponse& answer) {
            OnTestReplayDataReady(answer);
            *isAnswered = true;
        };
        // One request at a time: the next id waits for this answer, because all answers write to
        // the same _lastReplayStatus.
        Network::Ask(ReplayRequest, Json::Object("battleReportId", id), Free(onAnswer), false);
        while (!*isAnswered) co_await NextFrame();
        results.Set(id, _lastReplayStatus);
    }
    for (auto& [id, isFine] : results) Log::Debug(Format("{0}: {1}", id, isFine));
}
