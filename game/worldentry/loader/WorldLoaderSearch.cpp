/*
 * Searches for an opponent and takes the opponent's base into the battle. OnMultiplayerAccept
 * starts a load that asks for matchmaking; the direct answer adjusts a timeout, and the base is
 * checked and stored in OnMatchmakingDataReady, which ends the request. When the server says to
 * try later, the load stays open and OnFrame repeats the request after a pause. _routineBattleWait
 * holds the running timeout, shouldLoop and counter hold the pause, and _userHadEnough marks that
 * the player quit, so that late answers are dropped.
 */
#include "engine/files/Settings.h"
#include "game/alliance/FamilyInfo.h"
#include "game/boot/GameLogic.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/player/HomeDataJson.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/UIShield.h"
#include "game/market/SkinLogic.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/social/UIWindowBattleLog.h"
#include "game/ui/localization/Words.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/worldentry/loader/LandNFTMultiPlayerResp.h"
#include "game/worldentry/loader/UltimateLoadingScreen.h"
#include "game/worldentry/loader/WorldLoader.h"

static constexpr float RetryPause = 10;  // seconds

static void Warn(const std::string& key) { SystemMessages::AddWarningMessage(Words(key)); }

// ---- The search ----------------------------------------------------------------------------------------------------

void WorldLoader::OnMultiplayerAccept(bool isSuccess, bool isFromNextButton) {
    // Stored before the early returns; OnMatchmakingDataReady reads it to decide whether a failed
    // search may be repeated.
    _isFromNextButton = isFromNextButton;
    if (!isSuccess) return;
    // Without enough cash for the search no load is started and no kind is set.
    if (!CashManager::EnoughResources(Velmo::Game::Instance->BattleSearchCost(), ResourceType::Cash)) return;
    engine::Settings::SetInt("IPlayBattle", 1);
    SetKind(false, false, false, false, false);
    Battle()->isMultiplayerAttack = true;
    DoLoading([this] { RequestMatchmaking(); }, {}, BuildBattle, [this] { ReturnToHomeNow(); }, true, true, false);
}

void WorldLoader::RequestMatchmaking() {
    BeginRequest();
    // Flags left from an earlier battle would otherwise be copied into the settings of the new
    // base.
    Battle()->isAllianceWarAttack = Battle()->isSoloTournamentAttack = false;
    // The wait starts before the request goes out, so a server that stays silent is noticed after
    // 10 seconds. The answer then replaces it with a longer wait.
    WaitForBattle(10);
    Ask("Matchmaking", Json::Object(), &WorldLoader::OnMatchmakingResponse);
}

// The answer only says how long it may take; the base comes as a push.
void WorldLoader::OnMatchmakingResponse(HandledNetworkResponse& response) {
    MatchmakingLoopStarted.Raise();
    // A failed answer brings no estimate. It goes to the handler of the base, which either starts
    // the retry pause or sends the player home.
    if (!response.IsSuccessfull) return OnMatchmakingDataReady(response);
    float estimate = response.responseObject["estimate"].Float();
    // At least 60 seconds: an estimate of 20 or 60 gives 60, one of 90 gives 100. The wait is
    // renewed just while one is running, so a base that came before this answer doesn't get a new
    // timeout.
    if (_routineBattleWait) WaitForBattle(estimate > 60 ? estimate + 10 : 60);
}

void WorldLoader::WaitForBattle(float seconds) {
    // The old wait must end first, or it would still fire and send the player home during the new
    // one.
    _routineBattleWait.Stop();
    _routineBattleWait = StartRoutine(BattleWaitTimeout(seconds));
}
Routine WorldLoader::BattleWaitTimeout(float seconds) {
    // What follows is reached if nothing stopped the wait in time: an incoming base, a failure,
    // the player quitting or a newer wait.
    co_await Seconds(seconds);
    Warn("NO_RESPONSE_FROM_SERVERS");
    GoHome();
    FailedToFindMatch();
}

// Nobody was found yet: the same load asks again in a while.
void WorldLoader::InitiateMatchmakingLoop() {
    // OnFrame counts the pause down. EndRequest isn't called on this path, so the load goes on
    // waiting for a base.
    shouldLoop = true;
    counter = RetryPause;
    Velmo::Game::Instance->UISingleton->LoadingScreen()->ActivateButton();
    MatchmakingLoopStarted.Raise();
}
void WorldLoader::OnFrame() {
    if (!shouldLoop) return;
    counter -= Time::Delta();
    if (counter > 0) return;
    // Cleared before asking, so each pause leads to one request; another failure has to set it
    // again.
    shouldLoop = false;
    RequestMatchmaking();
}

bool WorldLoader::OnForceQuitMatchmakingLoop() {
    // Once the opponent's base is being built, nothing stops it.
    bool isSearching = loadingSequence && _isMatchmakingLoading && !asyncDataReady;
    if (!isSearching) return false;
    bool isCovered = UISingletonManager::IsLoadingShown();
    // From here on LoadMatchmakingSkin turns down a base that still arrives, even if its skins are
    // already being loaded.
    _userHadEnough = true;
    _routineBattleWait.Stop();
    loadingSequence.Stop();
    // The exchange comes first so that it runs in either case and OnFrame can't ask again. During
    // a retry pause or under a loading screen the player is taken home; otherwise the load is just
    // marked as finished.
    if (std::exchange(shouldLoop, false) || isCovered) {
        GoHome();
        return true;
    }
    SetLoadingFinished(true);
    LoadingFinishedForReal = true;
    return true;
}

// ---- The opponent's base -------------------------------------------------------------------------------------------

// It came when the player had long gone on; by then he may fight another battle.
void WorldLoader::LeaveUnseen(const Json& base) {
    Json fields = Json::Object("openedAt", base["openedAt"], "unseen", true);
    Network::Connector()->Send("LeaveMatchmaking", New<DataPacket>(fields));
}
// Puts the loading of the opponent's skins before the handling of the base: callBack gets a
// successful response once they are there, and a failed one at once.
void WorldLoader::LoadMatchmakingSkin(HandledNetworkResponse& response, ResponseCallback callBack) {
    // Whoever doesn't search any more leaves the opponent to others, until the next search.
    if (!_isMatchmakingLoading || _userHadEnough || !loadingSequence) {
        if (response.IsSuccessfull) LeaveUnseen(response.responseObject);
        return;
    }
    RehearseFailure(response);
    if (!response.IsSuccessfull) return callBack(response);
    Json user = response.responseObject["user"];
    if (user.IsNone()) return;
    // The response is copied because the reference may be gone when the skins arrive. The lambda
    // is mutable since callBack takes a response that it may change.
    auto onSkins = [this, callBack, response, load = loadNumber_]() mutable {
        // The player may have quit or begun another load while the skins were loading.
        if (load != loadNumber_ || _userHadEnough) return;
        WearOwnSkins();
        callBack(response);
    };
    GameLogic::Instance()->SkinLogic->LoadOtherEquippedItems(user["id"].Text(), Bound(this, onSkins));
}
void WorldLoader::WearOwnSkins() {
    auto& skins = GameLogic::Instance()->SkinLogic;
    // In a matchmade battle the player attacks, so the player's own items go to the attacking
    // side.
    skins->SetAttackEquippedItems(skins->GetMyEquippedItems());
}

void WorldLoader::SaveLandNFTPlayer(const Json& answer) {
    auto land = FromJson<LandNFTMultiPlayerResp>(answer).landNFT;
    // The loader and the battle get the same value; an answer without land leaves both as they
    // were.
    if (land) _landNFTPlayerDatas = Battle()->landNFT = land;
}

static void CloseBattleLog() {
    if (auto log = GameUI::GetWindow<UIWindowBattleLog>(); log && log->isOpen()) log->Close();
}

// Why the battle can't take place; empty when it can.
static std::string Obstacle(const HandledNetworkResponse& response, const Shared<MultiplayerVillageDataJson>& base) {
    // A failed answer and a base without a usable user are treated alike: the server's own message
    // if there is one, else the general text.
    if (!response.IsSuccessfull || !base || !base->user || base->user->id.empty()) {
        std::string message = response.errorMessage();
        return message.empty() ? Words("no_opponents") : message;
    }
    // A missing state isn't an obstacle; a state that allows exactly 0 units is.
    bool hasNoArmy = base->state && base->state->GetMaxUnits() == 0;
    return hasNoArmy ? Words("warning_needArmy") : "";
}
static bool IsOfOwnFamily(const MultiplayerUserJson& opponent) {
    auto family = Player::Family();
    // The check for an empty id keeps two blank ids from passing as the same family.
    return family && opponent.squad && !family->id.empty() && opponent.squad->id == family->id;
}

void WorldLoader::OnMatchmakingDataReady(HandledNetworkResponse& response) {
    _routineBattleWait.Stop();
    if (response.IsSuccessfull) {
        // The callback is taken out before use, so it runs at most once. If this isn't an alliance
        // war attack it is dropped without being called.
        if (auto tell = std::exchange(onSuccessfullAllianceWarResponse, {}); tell && Battle()->isAllianceWarAttack)
            tell();
        if (Battle()->isSoloTournamentAttack) GameUI::CloseAllWindows(false);  // leaves the board
        Battle()->SetCommonJson<MultiplayerVillageDataJson>(response.responseObject);
        SaveLandNFTPlayer(response.responseObject);
        auto& base = *Battle()->commonJson;
        // Checked before any settings are made. A base that fails sends the player home without
        // reaching EndRequest.
        if (!base.AllBuildingPositionsAreValid()) {
            Warn("error_invalid_building_data");
            return GoHome();
        }
        // Replaces all settings, so the battle's flags are copied in afterwards.
        base.settings = WorldSettingsData::DefaultMultiplayer();
        base.settings.isRevenge = Battle()->isRevenge;
        base.settings.isAllianceWarAttack = Battle()->isAllianceWarAttack;
        base.settings.isSoloTournamentAttack = Battle()->isSoloTournamentAttack;
        // Revenge attacks count as ordinary ones here; just war and tournament attacks leave the
        // shield alone.
        if (!base.settings.isAllianceWarAttack && !base.settings.isSoloTournamentAttack)
            UIShield::Instance->OnBreakShield();
        CloseBattleLog();
    } else if (_isMatchmakingLoading && !_isFromNextButton && response.errorCode == "B_TRY_AGAIN_LATER") {
        // Returns before EndRequest to keep the load open. The same error after the next button
        // isn't retried: it falls through and ends as an obstacle.
        return InitiateMatchmakingLoop();
    }

    // A failed answer gets a null base, so that data still held from an earlier battle isn't taken
    // for this opponent's.
    auto base = response.IsSuccessfull ? Battle()->multiplayerJson() : Shared<MultiplayerVillageDataJson>();
    std::string obstacle = Obstacle(response, base);
    EndRequest(obstacle.empty(), obstacle);
    if (obstacle.empty()) {
        // A member of the own family is no obstacle: the player is warned and the battle goes on.
        if (IsOfOwnFamily(*base->user)) Warn("warning_memberFriendly");
        return;
    }
    SystemMessages::AddWarningMessage(obstacle);
    // Read before GoHome, so that the decision below doesn't depend on what going home resets.
    const bool wasSearching = _isMatchmakingLoading;
    GoHome();
    if (wasSearching) FailedToFindMatch();
    CloseBattleLog();
}
