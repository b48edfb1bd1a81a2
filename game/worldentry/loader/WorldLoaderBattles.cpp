/*
 * The entries for battles of each kind: revenge, war, tournament, defence, campaign and tutorial.
 * An entry keeps what its request needs, sets the kind of battle, chooses the skins and starts a
 * load. The request runs later, under the cover; its answer puts the village and its settings into
 * the battle helper and calls EndRequest, after which the load runs BuildBattle on that data.
 * Campaign attacks have their data on the device and skip the request, and the defensive tutorial
 * is built without a load.
 */
#include "game/account/Analytics.h"
#include "game/alliance/FamilyInfo.h"
#include "game/boot/GameLogic.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/sim/records/DefenseDeployStructure.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/config/DataStorageInterface.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MissionDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/VillageDocuments.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/market/SkinLogic.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/rules/Families.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/actions/NewTutorial.h"
#include "game/ui/localization/Words.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/world/grid/World.h"
#include "game/worldentry/districts/DistrictData.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/districts/MissionHelper.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

// ---- What the entries share ----------------------------------------------------------------------------------------

void WorldLoader::SetKind(bool isRevenge, bool isDefense, bool isEvent, bool isAllianceWar, bool isSoloTournament) {
    // All five flags are written each time, so nothing of the last battle's kind remains.
    // isMultiplayerAttack is not among them; entries that need it cleared do so after this call.
    Player::Combat()->UnsubscribeWorld();
    auto battle = Battle();
    battle->isRevenge = isRevenge;
    battle->isDefense = isDefense;
    battle->isEvent = isEvent;
    battle->isAllianceWarAttack = isAllianceWar;
    battle->isSoloTournamentAttack = isSoloTournament;
}
// Each side wears its own skins; who isn't a player has none.
static void Wear(bool isDefending) {
    // The own items go to the side that the player fights on. The other side gets an empty list,
    // or the skins of an earlier opponent would stay.
    auto& skins = GameLogic::Instance()->SkinLogic;
    auto own = skins->GetMyEquippedItems();
    skins->SetAttackEquippedItems(isDefending ? List<Shared<EquippedItemData>>() : own);
    skins->SetDefenderEquippedItems(isDefending ? own : List<Shared<EquippedItemData>>());
}
// For battles whose data come from the server: the load waits for the answer, builds on success
// and returns home on failure.
void WorldLoader::LoadBattle(std::function<void()> request) {
    DoLoading(
        std::move(request), {}, BuildBattle, [this] { ReturnToHomeNow(); }, true, false, false);
}
// The server is asked for the battle only after the opponent's skins have arrived. The user id and
// the request are captured by value, since the caller is long gone by then.
void WorldLoader::LoadBattleAgainst(const std::string& userId, std::function<void()> request) {
    // Under the cover: at home, what waits for a free player would come up now and stay over the battle.
    LoadBattle([this, userId, request] {
        // The request begins with the skins, so the load already counts as unfinished while they
        // are fetched. The real request clears the same flags once more.
        BeginRequest();
        auto onSkins = [this, request, load = loadNumber_] {
            // A newer load may have started while the skins were on their way; its battle must not
            // be mixed with this one.
            if (load != loadNumber_) return;
            WearOwnSkins();
            request();
        };
        GameLogic::Instance()->SkinLogic->LoadOtherEquippedItems(userId, Bound(this, onSkins));
    });
}
// A defence is fought in the player's own base, so the primary world becomes the active one before
// the request. BeginRequest is called here, and the defence requests themselves leave it out.
void WorldLoader::LoadDefense(std::function<void()> request) {
    Wear(true);
    auto ask = [this, request] {
        WorldManager::Instance->SetActiveWorldById(WorldId::primary);
        BeginRequest();
        request();
    };
    DoLoading(
        ask, [this] { OnHiddenAction(); }, BuildBattle, [this] { ReturnToHomeNow(); }, true, false, false);
}
// For battles whose map is on the device. The load still waits for asyncDataReady, so the request
// given here has to finish with EndRequest.
void WorldLoader::LoadLocalBattle(std::function<void()> request) {
    SetKind(false, false, false, false, false);
    Wear(false);
    DoLoading(
        std::move(request), [this] { OnHiddenAction(); }, BuildBattle, {}, true, false, false);
}

static void CloseDistricts(bool isOpen) {
    if (isOpen) Velmo::Game::Instance->UISingleton->CloseDistricts(false);
}

// ---- Other players -------------------------------------------------------------------------------------------------

void WorldLoader::OnRevengePlayer(const std::string& reportId, const std::string& playerId) {
    // Kept in members because RequestRevenge takes no arguments and runs later, under the cover.
    reportHere = reportId;
    revengePlayer = playerId;
    SetKind(true, false, false, false, false);
    GameplayAnalytics::LogUIOpen("Reports", "Revenge");
    LoadBattleAgainst(playerId, [this] { RequestRevenge(); });
}
void WorldLoader::RequestRevenge() {
    BeginRequest();
    GameplayAnalytics::LogCustomAction("Player", "Revenged");
    Ask("RevengePlayer", Json::Object("battleReportId", reportHere, "playerId", revengePlayer),
        &WorldLoader::OnRevengeReady);
}
// A revenge is noted in the family's list only if the server granted it. Success and failure both
// go on to the handler of ranked battles, which both kinds of revenge share.
void WorldLoader::OnRevengeReady(HandledNetworkResponse& response) {
    auto family = Player::Family();
    if (family && response.IsSuccessfull) family->AddAttackToRevengeList(reportHere, Player::Current()->id);
    OnMatchmakingDataReady(response);
}

void WorldLoader::OnFamilyRevenge(const std::string& reportId, const std::string& playerId) {
    reportHere = reportId;
    revengePlayer = playerId;
    SetKind(true, false, false, false, false);
    LoadBattleAgainst(playerId, [this] { RequestFamilyRevenge(); });
}
// Only the report is sent, under the name replyId. The player's id has served its purpose in
// loading the skins.
void WorldLoader::RequestFamilyRevenge() {
    BeginRequest();
    Ask("RevengeFamilyMember", Json::Object("replyId", reportHere), &WorldLoader::OnFamilyRevengeReady);
}
void WorldLoader::OnFamilyRevengeReady(HandledNetworkResponse& response) {
    if (response.IsSuccessfull) {
        // The local count follows a granted revenge at once: 7 coins become 6. A refused one
        // leaves the count alone.
        int coins = Player::Inventory()->GetItemCount(Rules::RevengeCoin);
        Player::Inventory()->SetItemAmountByID(Rules::RevengeCoin, coins - 1);
    }
    // The entry in the family's list and the battle itself are handled as for a revenge of one's
    // own.
    OnRevengeReady(response);
}

void WorldLoader::RequestAllianceWarAttack(const std::string& squadWarId, const std::string& matchId,
                                           const std::string& userId, std::function<void()> onSuccessfullResponse) {
    onSuccessfullAllianceWarResponse = std::move(onSuccessfullResponse);
    SetKind(false, false, false, true, false);
    // SetKind leaves this flag alone, so it would keep its value from an earlier battle.
    Battle()->isMultiplayerAttack = false;
    // Built now and captured by value: the arguments are references that need not last until the
    // request runs.
    Json attack = Json::Object("matchId", matchId, "userId", userId, "squadWarId", squadWarId);
    LoadBattleAgainst(userId, [this, attack] {
        BeginRequest();
        Ask("AllianceWar/Battle", attack, &WorldLoader::OnMatchmakingDataReady);
    });
}
void WorldLoader::RequestSoloTournamentAttack(const std::string& userId) {
    SetKind(false, false, false, false, true);
    Battle()->isMultiplayerAttack = false;
    // As in the war, the id is copied into the step because it is used after this call has
    // returned.
    LoadBattleAgainst(userId, [this, userId] {
        BeginRequest();
        Ask("SoloTournament/Battle", Json::Object("userId", userId), &WorldLoader::OnMatchmakingDataReady);
    });
}

// ---- Defences ------------------------------------------------------------------------------------------------------

static WorldSettingsData MissionSettings(CombatWinCondition winCondition, int seconds) {
    // The common ground of mission battles, a square of 46 by 46 with the given time in seconds.
    // Callers add the ids and the flags for defence, event or sandbox.
    WorldSettingsData settings;
    settings.sizeWidth = settings.sizeHeight = 46;
    settings.winCondition = winCondition;
    settings.combatType = CombatType::Mission;
    settings.combatTime = seconds;
    return settings;
}

// Turns the answer to a defence request into battle data. The village comes from the server, but
// district, id and settings are overwritten with those of the caller. The request is ended on
// success and on failure alike, since the load waits for it.
void WorldLoader::TakeDefense(HandledNetworkResponse& response, const std::string& mission,
                              const WorldSettingsData& settings) {
    std::string error = response.errorMessage();
    // A successful answer that holds no object has no village to build and is treated as a
    // failure.
    bool isMission = response.IsSuccessfull && response.responseObject.IsObject();
    if (isMission) {
        Battle()->SetCommonJson<MissionVillageDataJson>(response.responseObject);
        auto data = Battle()->missionData();
        data->districtID = _district;
        data->ID = mission;
        data->settings = settings;
        GameUI::CloseAllWindows(settings.isEvent);
    }
    // The server's own words go first; the general text stands in when there are none. After a
    // success the load doesn't show either.
    EndRequest(isMission, error.empty() ? Words("no_opponents") : error);
}

bool WorldLoader::OnDefenseEvent(const Shared<EventDataModels_Event>& data, Ptr<DefenseEventData> eventData) {
    // The event's key is kept for the settings, which are put together when the answer arrives.
    _eventId = data->FormattedKey();
    _defenseId = eventData->MissionId();
    _district = "District 0";
    // An event has a single node, so its number in the district and its total number are both 1.
    _id = _totalId = 1;
    SetKind(false, false, true, false, false);
    LoadDefense([this] { RequestDefenseEvent(); });
    return true;
}
void WorldLoader::RequestDefenseEvent() {
    Ask("StartDefenseMission", Json::Object("defenseId", ToText(_defenseId)), &WorldLoader::OnDefenseEventReady);
}
void WorldLoader::OnDefenseEventReady(HandledNetworkResponse& response) {
    // 3600 seconds give the event's defence an hour, where district defences take their limit from
    // the wave file.
    auto settings = MissionSettings(CombatWinCondition::HeadquartersRush, 3600);
    settings.isDefense = settings.isEvent = true;
    settings.event_id = _eventId;
    settings.missionId = "1";
    settings.districtId = _district;
    settings.missionIndex = _defenseId;
    TakeDefense(response, ToText(_defenseId), settings);
}

// The server counts nothing of what was won too early. The player is told.
static bool IsTooEarly(const List<Shared<MissionDatabase::Mission>>& missions, const std::string& id) {
    // An id that isn't a number becomes -1. If no mission is found, the node doesn't count as too
    // early.
    int number = ParseInt(id).value_or(-1);
    auto mission = missions.Find([&](auto& each) { return each->id == number; });
    if (!mission || !MissionHelper::IsLockedByHQLevel(*mission)) return false;
    SystemMessages::AddWarningMessage(Words("mission_require_hqlevel", (*mission)->requireHQ));
    return true;
}

// False is kept for a locked node. A node that is too early, or a refusal by ServersStay, returns
// true although no load starts. The index must lie within the district's nodes, as it is used
// without a check.
bool WorldLoader::OnDoDistrictDefend(const std::string& districtId, int mapIndex, int totalId) {
    auto nodes = Player::DistrictData()->OnGetDistrictDefenseData(districtId);
    if (nodes[mapIndex]->isLocked) return false;
    if (IsTooEarly(Database::Missions()->DefenseMissions(), nodes[mapIndex]->id) || !Combat::ServersStay()) return true;
    _district = districtId;
    // Indexes count from 0 and node numbers from 1: index 3 is kept as 4, and the settings later
    // take 1 off again to find the node.
    _id = mapIndex + 1;
    _totalId = totalId + 1;
    SetKind(false, true, false, false, false);
    LoadDefense([this] { RequestDefenseMission(); });
    return true;
}
void WorldLoader::RequestDefenseMission() {
    Ask("StartDefenseMission", Json::Object("district", _district, "id", _id), &WorldLoader::OnDefenseMissionReady);
}
// The server's village is joined with the waves stored on this device, which are found by the
// total number and also set the time limit.
void WorldLoader::OnDefenseMissionReady(HandledNetworkResponse& response) {
    auto waves = DataStorageInterface::GetDefenseMissionFile(ToText(_totalId));
    // Without waves there is nothing to defend against, so the request fails even if the server
    // agreed.
    if (waves->waves.Empty()) return EndRequest(false, Words("no_opponents"));
    auto settings = MissionSettings(CombatWinCondition::HeadquartersRush, waves->timeLimit);
    settings.isDefense = true;
    settings.missionId = Player::DistrictData()->OnGetDistrictDefenseData(_district)[_id - 1]->id;
    settings.districtId = _district;
    settings.missionIndex = _totalId;
    TakeDefense(response, ToText(_totalId), settings);
    Battle()->isAllianceWarAttack = Battle()->isSoloTournamentAttack = false;
}

// ---- The campaign's attacks ----------------------------------------------------------------------------------------

bool WorldLoader::OnDoDistrictAttack(const std::string& districtId, int mapIndex, const std::string& realId) {
    // The district's own node is preferred; the general mission data are the fallback. If neither
    // knows the id, no attack starts.
    auto node = Player::DistrictData()->OnGetDistrictAttackNode(districtId, realId);
    if (!node) node = MissionHelper::GetMissionDataByID(realId);
    if (!node || IsTooEarly(Database::Missions()->Missions(), realId) || !Player::Combat()->CanAttack()) return false;
    _district = districtId;
    _id = mapIndex + 1;
    _totalId = ParseInt(realId).value_or(0);
    SetKind(false, false, false, false, false);
    // Sent without waiting for an answer, because the map is made from data on this device.
    Network::Connector()->Send("StartAttackMission",
                               New<DataPacket>(Json::Object("attackId", realId, "districtId", districtId)));
    OnMissionLoad(DistrictLogic::CreateMissionData(districtId, node), false);
    return true;
}

// Prepares a campaign battle completely before the load starts, so the load gets no request step
// and doesn't wait for data.
void WorldLoader::OnMissionLoad(const Shared<MissionVillageDataJson>& villageData, bool eventMission) {
    currentDistrictID = villageData->districtID;
    currentMissionID = villageData->ID;
    // Replaces whatever settings the village brought along, with 180 seconds to fight; the ids are
    // filled in afterwards.
    villageData->settings = MissionSettings(CombatWinCondition::Standard, 180);
    villageData->settings.missionId = villageData->ID;
    villageData->settings.districtId = currentDistrictID.empty() ? _district : currentDistrictID;
    // The id "12" gives index 12. An id that isn't a number falls back to the number kept by the
    // entry.
    villageData->settings.missionIndex = ParseInt(villageData->ID).value_or(_totalId);
    // Handed over as JSON, so later changes to villageData don't reach the battle.
    Battle()->SetCommonJson<MissionVillageDataJson>(ToJson(*villageData));
    Battle()->currentIsEventMission = eventMission;
    Wear(false);
    // No BeginRequest runs on this way, so the flag is cleared by hand. Otherwise the load
    // wouldn't wait for the battle to be built.
    SetLoadingFinished(false);
    DoLoading(
        {}, [this] { OnHiddenAction(); }, BuildBattle, {}, false, false, false);
    // Comes after DoLoading, which puts a new land in place and would throw away an earlier value.
    // The load reads it much later, once the battle is built.
    _landNFTPlayerDatas->bestBiome = villageData->land;
}

// ---- The tutorial's battles ----------------------------------------------------------------------------------------

void WorldLoader::RequestNewTutorial(bool fromDistrictView) {
    specialId = "CUSTOM MINI";
    CloseDistricts(fromDistrictView);
    LoadLocalBattle([this] { RequestNewTutorialWorld(); });
}
// The server is told of the attack, but the request ends in the same call: the map comes with the
// tutorial.
void WorldLoader::RequestNewTutorialWorld() {
    BeginRequest();
    Network::Connector()->Send("StartAttackMission",
                               New<DataPacket>(Json::Object("attackId", 55, "districtId", "District 0")));
    OnNewTutorialWorldReady();
}
void WorldLoader::OnNewTutorialWorldReady() {
    Battle()->SetCommonJson<MissionVillageDataJson>(Json::Parse(Tutorial::Instance()->NewTutorial->mapJSON));
    // A reference into the battle's data, taken after SetCommonJson has stored the map, so the
    // changes below count for the battle.
    auto& settings = Battle()->commonJson->settings;
    settings.combatType = CombatType::Special;
    settings.isSandbox = true;
    settings.specialIdentifier = WorldSettingsData::newTutorialId;
    GameUI::CloseAllWindows(false);
    EndRequest(true);
}

// Fought at home, so nothing is loaded.
void WorldLoader::RequestNewDefensiveTutorial(bool fromDistrictView) {
    specialId = WorldSettingsData::defenseTutorialId;
    CloseDistricts(fromDistrictView);
    Wear(true);
    // Done by hand in the order a load would keep: the data first, then the battle that is built
    // from them.
    OnDefenseTutorialWorldReady();
    BuildBattle();
}
void WorldLoader::TestDefense() { RequestNewDefensiveTutorial(false); }
// The same preparation as a request step, for a caller that runs a load.
void WorldLoader::RequestNewDefenseWorld() {
    BeginRequest();
    OnDefenseTutorialWorldReady();
}
// Makes the battle's map from the buildings that stand in the base at this moment, so it shows the
// base as the player has arranged it.
void WorldLoader::OnDefenseTutorialWorldReady() {
    MissionVillageDataJson home;
    home.settings = MissionSettings(CombatWinCondition::Standard, 180);
    home.settings.combatType = CombatType::Special;
    home.settings.isSandbox = home.settings.isDefense = true;
    home.settings.specialIdentifier = WorldSettingsData::defenseTutorialId;
    home.buildings = Player::PrimaryWorld()->ConvertCurrentBuildingsToData();
    Battle()->SetCommonJson<MissionVillageDataJson>(ToJson(home));
    GameUI::CloseAllWindows(false);
    EndRequest(true);
}

void WorldLoader::StartTutorialBattle(const std::string& map) {
    // The map is copied into the step and parsed there. If the step breaks off, the load ends the
    // request as failed and shows the message, and the caller isn't affected.
    LoadLocalBattle([this, map] {
        BeginRequest();
        Battle()->SetCommonJson<MultiplayerVillageDataJson>(Json::Parse(map));
        auto& settings = Battle()->commonJson->settings;
        settings.combatType = CombatType::Special;
        // Ten minutes, set after parsing so that it overrides the time in the map.
        settings.combatTime = 600;
        settings.isSandbox = true;
        EndRequest(true);
    });
}
