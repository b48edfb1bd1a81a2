/*
 * Turns game actions into named one-way messages for the game server. A function here typically
 * hands a message name and alternating keys and values to Tell, which packs them into a JSON
 * object inside a DataPacket and gives that to the connector's Send. Changes of the army queue
 * pass through ChangeQueue first, which blocks the player's input before sending. Small static
 * helpers supply values that need working out: the push token, the visit id and the time of the
 * newest known message. The functions return nothing, so a caller can't learn from them whether a
 * message went out.
 */
#include "base/Digest.h"
#include "engine/files/Settings.h"
#include "game/boot/SystemController.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/core/hub/GameUI.h"
#include "game/core/time/TimeHelper.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"
#include "game/social/InboxRecords.h"
#include "game/social/UIWindowMessages.h"

FIELDS(UnhandledNetworkAsyncRequests)

// Sends these fields, in this order. Nobody waits for an answer.
template <class... Fields>
static void Tell(const std::string& name, Fields&&... fields) {
    // Without a connector the message is dropped: it isn't kept for later, and the caller isn't
    // told.
    if (auto connector = Network::Connector())
        connector->Send(name, New<DataPacket>(Json::Object(std::forward<Fields>(fields)...)));
}

// Changes of the army queue: the player waits until the server has made them.
template <class... Fields>
static void ChangeQueue(const std::string& name, Fields&&... fields) {
    // The wait window is optional. Without it the change is still sent, only with no blocked
    // input.
    if (auto wait = GameUI::ServerWait()) {
        constexpr float Patience = 2;  // seconds without a spinner
        // Input is blocked at once but the spinner follows only after Patience, so a quick change
        // passes without flicker. Nothing in this function lifts the block again.
        wait->BlockInput();
        Tweens::After(
            Patience, wait, [wait] { wait->Show(); }, true);
    }
    Tell(name, std::forward<Fields>(fields)...);
}

// ---- Battles -------------------------------------------------------------------------------------------------------

void NetworkConnector::RegisterUnitDeath(const List<CharacterInfo>& units) {
    Json list = Json::List();
    // The amount travels beside the unit because MiniCharInfo is only the key of the other
    // overload. Equal units in the list stay separate entries here, whereas the map holds one
    // entry for each distinct unit.
    for (auto& unit : units) list.Add(MiniCharInfo(unit).GetJObject(unit.amount));
    SendUsedUnits(list);
}
void NetworkConnector::RegisterUnitDeath(const Map<MiniCharInfo, int>& units) {
    Json list = Json::List();
    for (auto& [unit, amount] : units) list.Add(unit.GetJObject(amount));
    SendUsedUnits(list);
}
// Both overloads end here, so the server gets one shape of list whichever collection the battle
// kept. An empty list is sent too.
void NetworkConnector::SendUsedUnits(const Json& units) { Tell("UsedUnit", "units", units); }
void NetworkConnector::RegisterUserActions(const List<std::string>& actions) {
    Tell("CombatActions", "list", ToJson(actions));
}
void NetworkConnector::RequestDeployHero(int heroId) { Tell("DeployHero", "heroId", heroId); }
void NetworkConnector::SendBattleStart(const std::string& userId, bool isDef) {
    // The side is told by the message's name alone; the fields are the same for both.
    Tell(isDef ? "StartDefenseBattle" : "StartBattle", "id", userId);
}
void NetworkConnector::RequestAttackReports(const std::string& timestamp) { Tell("AttackReports", "time", timestamp); }
void NetworkConnector::RequestBattleReports(const std::string& timestamp) { Tell("BattleReports", "time", timestamp); }
void NetworkConnector::RequestDefenseReports(const std::string& timestamp) {
    Tell("DefenseReports", "time", timestamp);
}
void NetworkConnector::RequestBattleLogs(int limit, int offset, const std::string& kind,
                                         const std::string& clientVersion) {
    Tell("GetBattleLogs", "limit", limit, "offset", offset, "kind", kind, "clientVersion", clientVersion);
}

// ---- Base and army -------------------------------------------------------------------------------------------------

void NetworkConnector::RequestRecruitUnits(int id, int amount, int64_t timestamp) {
    // A timestamp of 0 or below means that none was given, and "startedAt" is then left out
    // altogether instead of being sent as 0.
    if (timestamp > 0)
        ChangeQueue("RecruitUnits", "unitId", id, "amount", amount, "startedAt", timestamp);
    else
        ChangeQueue("RecruitUnits", "unitId", id, "amount", amount);
}
void NetworkConnector::RequestRemoveUnitsFromQueue(int index, int amount, int unitID, int visualIndex) {
    // The keys are part of the agreement with the server and differ between messages: the unit is
    // "id" here but "unitId" in RecruitUnits, and visualIndex travels as "slotIndex". Renaming a
    // parameter is harmless, renaming a key isn't.
    ChangeQueue("RemoveFromQueue", "index", index, "amount", amount, "id", unitID, "slotIndex", visualIndex);
}
void NetworkConnector::RequestRemoveReadyUnits(int id, int amount) {
    ChangeQueue("RemoveFinishedUnit", "id", id, "amount", amount);
}
void NetworkConnector::RequestRemoveReadyBackpackUnits(int index, int amount, int unitID) {
    ChangeQueue("RemoveFromWaitingList", "index", index, "amount", amount, "id", unitID);
}
void NetworkConnector::RequestGraveCollect() { Tell("ClaimGravestones"); }
void NetworkConnector::RequestProducerBoost(const std::string& buildingID) {
    Tell("BoostBuilding", "object_id", buildingID);
}
// Goes through Tell and not ChangeQueue, so the player's input isn't blocked meanwhile.
void NetworkConnector::RequestTroopFinish() { Tell("FinishQueue"); }
void NetworkConnector::RequestTroopRemove(const List<std::string>& troops) {
    // This key has a capital L, unlike the "list" of CombatActions. JSON keys are case-sensitive,
    // so the two can't be made alike on this side only.
    Tell("RemoveSquad", "List", ToJson(troops));
}
void NetworkConnector::RequestBarackBoost() { Tell("BoostQueue", "timestamp", TimeHelper::GameTimestamp()); }
void NetworkConnector::RequestCapoHeal() { Tell("RequestCapoHeal"); }
void NetworkConnector::RequestHelpCapoHeal(const std::string& requestID, int capoID) {
    Tell("RequestHelpCapoHeal", "requestId", requestID, "capoId", capoID);
}
void NetworkConnector::RequestMapActivateLayout(const std::string& id) { Tell("SetLayoutActive", "id", id); }

// ---- The session ---------------------------------------------------------------------------------------------------

void NetworkConnector::HomeDataInitDone() { Tell("HomeDataInitDone"); }
void NetworkConnector::MarkFirstSession() { Tell("MarkFirstSession"); }
void NetworkConnector::RequestSetDynamicVariable(const std::string& key, const std::string& value) {
    Tell("SetDynamicVariable", "key", key, "value", value);
}
void NetworkConnector::DebugRequestFullUsersList() { Tell("GetUsers"); }

static std::string PushToken() {
    auto system = SystemController::Instance;
    // The key held in memory wins. The stored one serves when there is no SystemController yet or
    // its key is still empty; the result is empty if neither has one.
    if (system && !system->pushKeySaved.empty()) return system->pushKeySaved;
    return engine::Settings::Text(SystemController::pushNotifKey);
}
void NetworkConnector::RequestEnablePushNotifs() {
    std::string token = PushToken();
    // Without a token there is nothing to register, so no message goes out.
    if (!token.empty()) Tell("FcmRegister", "token", token, "is_android", true);
}
void UnhandledNetworkAsyncRequests::RequestDisablePushNotifs() {
    Tell("RemoveFcm", "token", SystemController::Instance ? SystemController::Instance->pushKeySaved : "");
}

// ---- Others --------------------------------------------------------------------------------------------------------

void NetworkConnector::RequestMessageHistory(int64_t timestamp, bool system) {
    Tell("GetMessages", "time", timestamp, "isSystem", system);
}
void NetworkConnector::RequestDivisionInfo() { Tell("Divisions"); }
void NetworkConnector::RequestDivisionLeaders() { Tell("TopDivision"); }
void NetworkConnector::RequestGlobalTop() { Tell("TopGlobal"); }
void NetworkConnector::RequestAvatarFromDistrict(const std::string& avatarID) {
    Tell("UnlockDistrictAvatar", "avatarId", avatarID);
}
void NetworkConnector::RequestAvatarChange(const std::string& avatarID) { Tell("SetAvatar", "avatarId", avatarID); }
void NetworkConnector::RequestBannerChange(const std::string& bannerID) { Tell("SetBanner", "bannerId", bannerID); }
void NetworkConnector::RequestDonation(const std::string& itemID) { Tell("RequestDonation", "itemID", itemID); }
void NetworkConnector::RequestGiveDonation(const std::string& donationID) {
    Tell("RequestGiveDonation", "donationID", donationID);
}
// The message carries no wanted state, so the caller can't ask for on or off, only for a switch.
void NetworkConnector::RequestInviteSwitch() { Tell("ToggleAutoInvites"); }
// The name given is itself the message's name, and no fields go with it, so the caller decides
// which event the server sees.
void NetworkConnector::RequestDailyChallenge(const std::string& name) { Tell(name); }
void NetworkConnector::ResetDailyChallengeNotification(const std::string& name) { Tell(name); }
void NetworkConnector::RequestDailyChallengeData() { Tell("GetAllDailyData"); }
void NetworkConnector::RequestPickedCards(const List<int>& cards) { Tell("PickChestItems", "ids", ToJson(cards)); }
void NetworkConnector::RequestCreateEventParty(const std::string& eventId) {
    Tell("CreateEventParty", "eventId", eventId);
}
void NetworkConnector::RequestJoinEventParty(const std::string& partyId) { Tell("JoinEventParty", "partyId", partyId); }

// ---- Their facade --------------------------------------------------------------------------------------------------

// All clicks of a visit carry the id of its view.
static std::string VisitId(bool begins) {
    constexpr const char* key = UnhandledNetworkAsyncRequests::TrackPageVisitId;
    // A view always starts a new id, and the clicks after it reuse that one: view gives A, two
    // clicks carry A, the next view gives B. A click with no stored id makes one, so "trackId"
    // isn't left empty.
    if (begins || engine::Settings::Text(key).empty()) {
        engine::Settings::SetText(key, NewGuid());
        engine::Settings::Save();
    }
    return engine::Settings::Text(key);
}
void UnhandledNetworkAsyncRequests::TrackSalesV2(const std::string& eventName, int eventType, int seconds) {
    // Only 0 is a view; any other event type is reported as a click.
    bool view = eventType == 0;
    // VisitId runs while the fields are built, before the connector is looked up, so a view renews
    // the stored id even if nothing can be sent.
    Json fields = Json::Object("product_id", eventName, "type", view ? "view" : "click", "trackId", VisitId(view));
    // Negative seconds mean no time was measured, and the field is left out. 0 counts as measured
    // and is sent as the text "0".
    if (seconds >= 0) fields.Add("time", ToText(seconds));
    if (auto connector = Network::Connector()) connector->Send("TrackPageVisit", New<DataPacket>(fields));
}
void UnhandledNetworkAsyncRequests::TrackTutorial(const std::string& eventName,
                                                  const Map<std::string, std::string>& fields) {
    Json step = Json::Object("step", eventName);
    // The caller's fields land on the same level as "step", so that key is already taken by the
    // event's name.
    for (auto& [key, value] : fields) step.Add(key, value);
    if (auto connector = Network::Connector()) connector->Send("TutorialStep", New<DataPacket>(step));
}
void UnhandledNetworkAsyncRequests::RequestGetJoinList() { Tell("GetJoinRequests"); }
void UnhandledNetworkAsyncRequests::RequestAllUnitsDonations() { Tell("GetDonationRequest"); }
void UnhandledNetworkAsyncRequests::OnHomeDataInitDone() { Tell("HomeDataInitDone"); }
void UnhandledNetworkAsyncRequests::RequestRotationPacks() { Tell("GetRotationPacks"); }
// What arrives at the same moment isn't meant: nobody has seen it yet.
static int64_t LatestMessage(bool isSystem) {
    // Takes the first entry as the newest, so the window's list must stay sorted newest first. An
    // empty list gives 0.
    auto& known = GameUI::GetWindow<UIWindowMessages>()->Messages(isSystem)->data;
    return known.Empty() ? 0 : known.First()->time;
}
void UnhandledNetworkAsyncRequests::RequestMarkAllMessagesAsRead(bool isSystemMessages) {
    // "until" limits the request to what the player's list holds. With known messages of times 100
    // and 90 it is 100, so one that arrives with time 105 lies beyond it.
    Tell("MarkAllMessagesAsRead", "type", isSystemMessages ? "system" : "personal", "until",
         LatestMessage(isSystemMessages));
}
void UnhandledNetworkAsyncRequests::RequestMarkMessageAsRead(const std::string& messageId) {
    Tell("MarkMessageAsRead", "messageId", messageId);
}
void UnhandledNetworkAsyncRequests::RequestDeleteMessage(const std::string& messageId) {
    Tell("DeleteMessage", "messageId", messageId);
}
void UnhandledNetworkAsyncRequests::RequestDeleteAllMessages(bool system) {
    // Uses the same limit as marking as read; here it keeps a message that the player hasn't seen
    // from being deleted with the rest.
    Tell("DeleteAllMessages", "type", system ? "system" : "personal", "until", LatestMessage(system));
}
void UnhandledNetworkAsyncRequests::RequestLikeLayout(const std::string& userId) { Tell("LikeBase", "userId", userId); }
void UnhandledNetworkAsyncRequests::RequestSpecialStartOffer() {
    Tell("TriggerOffer", "type", "unlock_special", "value", 1);
}
void UnhandledNetworkAsyncRequests::InformServerAboutFinishTutorial() { Tell("TutorialFinished"); }
void UnhandledNetworkAsyncRequests::UpdateServerFPS(int value) { Tell("SetStat", "key", "fps", "value", value); }
