/*
 * Turns the wishes of the game's screens into named requests to the game server. Methods pack
 * their arguments into a packet and pass it to Send, SendAside or SendText, which fetch the
 * network handler at that moment and answer with a failure when there is none. Message and field
 * names are the agreement with the server and often differ from the names used here. A purchase
 * and a cancelled process also leave a mark until the answer, and that mark has to be set before
 * sending.
 */
#include "game/net/HandledNetworkAsyncRequests.h"

#include "base/Digest.h"
#include "engine/platform/Device.h"
#include "game/alliance/FamilyBenefits.h"
#include "game/alliance/FamilyInfo.h"
#include "game/army/ProcessesManager.h"
#include "game/boot/MainSceneHandler.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/events/live/EventData.h"
#include "game/gear/gunsmith/Recalibration.h"
#include "game/layout/LayoutRecords.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/world/grid/Chunk.h"
#include "game/world/objects/Building.h"

FIELDS(HandledNetworkAsyncRequests)

// A fresh packet with these fields, in this order.
template <class... Parts>
static Shared<DataPacket> Fields(Parts&&... parts) {
    // Names and values alternate. Without arguments the packet holds an empty object, for requests
    // that need no details. It is new on each call, so the caller can add optional fields to it.
    return New<DataPacket>(Json::Object(std::forward<Parts>(parts)...));
}

// Whoever asks gets an answer, also without a connection.
static void AnswerOffline(const ResponseCallback& callback) {
    // Has a name because callbacks take the answer by a reference they may change. The callback
    // runs before the sending method returns, so state that it touches must be ready before the
    // request is sent.
    auto response = HandledNetworkResponse::Failed("NO_RESPONSE_FROM_SERVERS");
    if (callback) callback(response);
}
// The same road for a text that stays as it is.
static void SendText(const char* name, const std::string& json, const ResponseCallback& callback) {
    // Takes JSON that is already written. Spinner and input block are not passed, so the handler's
    // own defaults hold.
    auto handler = Network::Handler();
    handler ? handler->StartRequest(name, json, callback) : AnswerOffline(callback);
}
// The handler is fetched for each request and not kept, so a new one is used as soon as Network
// has it. The callback hears either the handler's answer or the offline failure.
void HandledNetworkAsyncRequests::Send(const char* name, const Shared<DataPacket>& packet,
                                       const ResponseCallback& callback, bool spinner, bool blockInput) {
    auto handler = Network::Handler();
    handler ? handler->StartRequest(name, packet, callback, spinner, blockInput) : AnswerOffline(callback);
}
// Has no spinner or input block to choose. Calls that give a key build it from the request name
// and the tab, type or owner, so that lists of different kinds carry different keys.
void HandledNetworkAsyncRequests::SendAside(const std::string& name, const Shared<DataPacket>& packet,
                                            const ResponseCallback& callback, const std::string& key) {
    auto handler = Network::Handler();
    handler ? handler->StartAsyncRequest(name, packet, callback, key) : AnswerOffline(callback);
}
// For messages without a method of their own: the caller gives the name and the finished packet.
// The input block can't be chosen here and keeps its default.
void HandledNetworkAsyncRequests::Request(const std::string& messageType, const Shared<DataPacket>& packet,
                                          ResponseCallback callback, bool showSpinner) {
    Send(messageType.c_str(), packet, callback, showSpinner);
}

void HandledNetworkAsyncRequests::RequestWeb3Signin(const LoginInfo& loginInfo, LoginType loginType,
                                                    ResponseCallback callback) {
    // A guest has a request of his own; each other login type shares the second one, and the login
    // data tell them apart.
    const char* name = loginType == LoginType::Guest ? "RequestGuestLogin" : "RequestWeb3AuthV2";
    SendText(name, ToJson(loginInfo).Write(), callback);
}
// Unlike the sign-in, which sends the whole LoginInfo, this picks four fields. A new member of
// LoginInfo has to be added here by hand if the link needs it.
void HandledNetworkAsyncRequests::RequestWeb3Link(const LoginInfo& loginInfo, ResponseCallback callback) {
    auto fields = Fields("deviceId", loginInfo.deviceId, "idToken", loginInfo.idToken, "oAuthIdToken",
                         loginInfo.oAuthIdToken, "email", loginInfo.email);
    SendText("RequestWeb3Link", fields->json(), callback);
}
void HandledNetworkAsyncRequests::EnableTwoFactorAuthen(ResponseCallback callback) {
    // An empty object and not an empty text, so that the body is still valid JSON.
    SendText("EnableTwoFactorAuth", "{}", callback);
}
// The secret goes back together with the code, while ValidateTwoFactorAuth sends the code alone.
void HandledNetworkAsyncRequests::ConfirmTwoFactorAuth(const std::string& secret, const std::string& code,
                                                       ResponseCallback callback) {
    auto fields = Fields("code", code, "secret", secret);
    SendText("ConfirmTwoFactorAuth", fields->json(), callback);
}
void HandledNetworkAsyncRequests::ValidateTwoFactorAuth(const std::string& code, ResponseCallback callback) {
    auto fields = Fields("code", code);
    SendText("ValidateTwoFactorAuth", fields->json(), callback);
}
void HandledNetworkAsyncRequests::RequestSocialLink(const std::string& endpoint, const std::string& token,
                                                    ResponseCallback callback) {
    // The token is JSON text and not a bare string: it is parsed and becomes the packet, so its
    // fields are the fields of the request. There is neither a spinner nor an input block.
    Send(endpoint.c_str(), New<DataPacket>(Json::Parse(token, "the provider's answer")), callback, false, false);
}

void HandledNetworkAsyncRequests::RequestEnvironmentPurchase(Ptr<Velmo::Building> building, ResponseCallback callback,
                                                             const std::string& specID,
                                                             const std::string& decorationId) {
    // Both are for a first attempt. A purchase of the same building that is still open replaces
    // them below.
    std::string hash = NewGuid();
    int position = building->rootChunk()->id();
    // Whoever heard nothing and tries again, maybe elsewhere, asks for the same one: he would pay twice.
    for (auto& [earlier, purchase] : _environmentPurchases)
        if (purchase->environment == building) {
            // Say the first attempt went out with hash A for chunk 40 and no answer came. The
            // player moves the building to chunk 52 and tries again: A and 40 are sent once more,
            // so the server can see that it is the same purchase.
            hash = earlier;
            position = purchase->requestPosition;
        }
    auto purchase = New<EnvironmentPurchaseData>();
    // After a repeat the old position is stored again, so a third attempt sends it too.
    purchase->environment = building;
    purchase->requestPosition = position;
    // Set under a reused hash, this replaces the earlier entry instead of adding a second. It must
    // come before Send, which may answer at once.
    _environmentPurchases.Set(hash, purchase);
    auto answered = [self = Ref(this), hash, callback](HandledNetworkResponse& answer) {
        // A failure with a response object is a refusal by the server. Without one nobody knows
        // whether the purchase went through, so the entry stays and the next attempt repeats the
        // same hash.
        bool isRefused = !answer.IsSuccessfull && answer.responseObject.Present();
        // The requests object may be gone when the answer comes; the caller is told in either
        // case.
        if (isRefused && self) self->_environmentPurchases.Remove(hash);
        if (callback) callback(answer);
    };

    // The hash names this purchase and building_id the kind of building. There is no id of a
    // placed object to send yet.
    auto fields = Fields("hash", hash, "building_id", building->data()->id(), "position", position);
    // The field is present just for a building that gives a switch resource; otherwise it is left
    // out.
    if (building->GetSwitchResource()) fields->jsonObject().Add("resource", "Flowers");
    if (!specID.empty()) {
        fields->jsonObject().Add("uniqId", specID);
        // The badges are counted again when the request goes out, without waiting for the answer.
        if (auto badges = NotificationRegistry::Instance) badges->RecalculateBuildNotifications();
    }
    if (!decorationId.empty()) fields->jsonObject().Add("decorationId", decorationId);
    // The spinner shows, but the input is not blocked.
    Send("EnvironmentPurchase", fields, Free(answered), true, false);
}
// The placed building is named by its hashId, where the purchase sends the id of its data. The
// timed and the instant upgrade share the message; the flag tells them apart.
void HandledNetworkAsyncRequests::RequestEnvironmentUpgrade(Ptr<Velmo::Building> building, ResponseCallback callback,
                                                            bool instantUpgrade) {
    Send("UpgradeBuilding", Fields("object_id", building->hashId(), "instantFinish", instantUpgrade), callback, true,
         false);
}
// The walls travel as one list in one request, so there is one answer for them together. The
// resource is written "honey" here and "Honey" in RequestFillStorages.
void HandledNetworkAsyncRequests::RequestMultipleWallUpgrade(const List<std::string>& _walls, ResponseCallback callback,
                                                             bool useCash) {
    Send("UpgradeWalls", Fields("objects", ToJson(_walls), "resource", useCash ? "honey" : "Flowers"), callback, true,
         false);
}
void HandledNetworkAsyncRequests::RequestClaimBuilding(const std::string& _processID) {
    // The empty callback means that nobody waits for the answer; without a connection the request
    // is dropped silently.
    SendAside("MarkProcessAsSeen", Fields("process_id", _processID), {});
}
// Empty ids are left out of the packet instead of being sent as empty texts, so a field that is
// present has a value.
void HandledNetworkAsyncRequests::RequestRemoveBuildingDecor(const std::string& buildingId, ResponseCallback callback,
                                                             const std::string& specID,
                                                             const std::string& decorationId) {
    auto fields = Fields("object_id", buildingId);
    if (!specID.empty()) fields->jsonObject().Add("uniqId", specID);
    if (!decorationId.empty()) fields->jsonObject().Add("decorationId", decorationId);
    Send("RemoveDecoration", fields, callback);
}
void HandledNetworkAsyncRequests::RequestFillStorages(ResourceType type, int64_t amount, ResponseCallback callback) {
    // Nothing is missing, so no request goes out. The caller still gets an answer, at once and
    // made up here, and needs no special case for full storages.
    if (amount <= 0) {
        auto response = HandledNetworkResponse::FakeResponse();
        if (callback) callback(response);
        return;
    }
    // The message has names of its own: Cash travels as "Honey" and Gold as "Rubies", so the text
    // of the enum can't be used.
    const char* name = type == ResourceType::Cash      ? "Honey"
                       : type == ResourceType::Flowers ? "Flowers"
                       : type == ResourceType::Gold    ? "Rubies"
                                                       : "";
    Send("FillResourceStorages", Fields("type", name, "amount", amount), callback);
}
// The name and the level come from the arguments, the id and the positions from mapData. A new
// name thus sends the positions along, and mapData must hold those that are to stay.
void HandledNetworkAsyncRequests::RequestEditNameMapLayout(const Shared<ServerMapLayout>& mapData,
                                                           const std::string& name, int hqLevel,
                                                           ResponseCallback callback) {
    Send("ChangeLayoutInfo",
         Fields("id", mapData->id, "name", name, "hqLevel", hqLevel, "buildingPositions", ToJson(mapData->positions)),
         callback, true, false);
}
// The seconds are those that the caller counted; nothing here compares them with the running
// batches.
void HandledNetworkAsyncRequests::RequestFinishAllBatches(ResponseCallback callback, int secondsLeft) {
    Send("InstantFinishAllUnits", Fields("timeLeft", secondsLeft), callback);
}
void HandledNetworkAsyncRequests::RequestRecalibrateGear(const std::string& attachmentId, ResponseCallback callback) {
    // Holds just the substats for which a coin was chosen. With a coin 3 for "a" and none for "b"
    // the list has one entry, key "a" and coin 3; with no coins at all it is sent empty.
    Json subStats = Json::List();
    // The choice is shared static state and not an argument, so it must be complete before the
    // call.
    for (auto& [key, coin] : RecalibrationData::substatCoinPair)
        if (coin) subStats.Add(Json::Object("key", key, "coin", *coin));
    Send("RecalibrateAttachment", Fields("attachmentId", attachmentId, "subStats", subStats), callback);
}

// The caller gives the message name, because several kinds of visit share this packet. The war id
// is added just for a visit that belongs to a war, and no spinner is shown.
void HandledNetworkAsyncRequests::RequestVisit(const std::string& method, const std::string& squadWarId,
                                               const std::string& playerId, ResponseCallback callback) {
    auto fields = Fields("userId", playerId);
    if (!squadWarId.empty()) fields->jsonObject().Add("squadWarId", squadWarId);
    Send(method.c_str(), fields, callback, false);
}
void HandledNetworkAsyncRequests::RequestGemRoll(ResponseCallback callback, const GemRollEventData& data) {
    // The event brings the first half of the message name: an EventAPI of "X" gives "X/Roll". The
    // joined text is a temporary that lives until Send has returned, so its c_str() holds for the
    // call.
    Send((data.EventAPI + "/Roll").c_str(), Fields(), callback);
}

// Each race has requests of its own, and so has whatever else ranks players. All holidays share theirs.
static std::string GatherEventName(const std::string& eventID) {
    // Built at the first call and kept. The result is the first half of a message name, so a new
    // event needs a row here before its rewards and its ranking can be asked for.
    static const Map<std::string, std::string> names{{GatherEventTag::energy, "StealEnergyEvent"},
                                                     {GatherEventTag::gems, "SpendGemsEvent"},
                                                     {GatherEventTag::cash, "StealCashEvent"},
                                                     {GatherEventTag::speedup, "SpeedUpEvent"},
                                                     {GatherEventTag::power, "PowerEvent"},
                                                     {GatherEventTag::building, "BuildingSpeedUpEvent"},
                                                     {GatherEventTag::research, "ResearchSpeedUpEvent"},
                                                     {"new_player_event", "NewPlayerEvent"},
                                                     {"together_we_rise", "TogetherWeRise"},
                                                     {"xmas_tree_event", "XmasTree"},
                                                     {"easter_event", "XmasTree"},
                                                     {"anniversary", "XmasTree"},
                                                     {"halloween_holo", "XmasTree"}};
    return names.Get(eventID);
}
void HandledNetworkAsyncRequests::ClaimGatherReward(const std::string& eventID, int levelID,
                                                    ResponseCallback callback) {
    // For "easter_event" the name becomes "XmasTree/ClaimReward". The event id itself is not in
    // the packet, so the holidays send the same request.
    Send((GatherEventName(eventID) + "/ClaimReward").c_str(), Fields("level", levelID), callback);
}
// The amount travels as "limit". waitSpin governs the spinner alone; the input block keeps its
// default.
void HandledNetworkAsyncRequests::GetGatherLeaderboard(const std::string& eventID, int amount,
                                                       ResponseCallback callback, bool waitSpin) {
    Send((GatherEventName(eventID) + "/GetLeaderboard").c_str(), Fields("limit", amount), callback, waitSpin);
}
// Main and side jobs have the same packet and differ in the message name, so a wrong flag sends a
// valid id to the wrong request.
void HandledNetworkAsyncRequests::RequestClaimJobReward(bool isMainJob, const std::string& jobId,
                                                        ResponseCallback callback) {
    Send(isMainJob ? "ClaimMainJobReward" : "ClaimSideJobReward", Fields("jobId", jobId), callback);
}
// The callback comes before the number here, and the number is sent as "claimIndex".
void HandledNetworkAsyncRequests::ClaimDailyJobMilestoneReward(ResponseCallback callback, int rewardID) {
    Send("ClaimDailyJobMilestoneReward", Fields("claimIndex", rewardID), callback);
}

// What goes out is a request to join, with a text for the squad. RequestSquadJoin sends the
// message that joins without such a text.
void HandledNetworkAsyncRequests::RequestSquadJoinInviteAccept(const std::string& squadId, const std::string& text,
                                                               ResponseCallback callback) {
    // Noted before the request goes out, so that a screen opened meanwhile already finds the squad
    // among those asked.
    Player::Current()->sentJoinRequestSquads.Add(squadId);
    Send("JoinRequest", Fields("id", squadId, "message", text), callback);
}
// This and the next two requests share the member packet. Each puts a new object there, so a
// packet that was already handed to the handler is not changed by the next call.
void HandledNetworkAsyncRequests::RequestAcceptMember(const std::string& invitation_id, ResponseCallback callback) {
    packet = Fields("id", invitation_id);
    Send("AcceptInvitation", packet, callback);
}
// Has the same single field as RequestAcceptMember; the message name alone tells which kind of
// invitation is meant.
void HandledNetworkAsyncRequests::RequestAcceptInvite(const std::string& invitation_id, ResponseCallback callback) {
    packet = Fields("id", invitation_id);
    Send("AcceptSquadInvite", packet, callback);
}
void HandledNetworkAsyncRequests::RequestDeclineInvite(const std::string& invitation_id, ResponseCallback callback) {
    packet = Fields("id", invitation_id);
    Send("DeclineInvitation", packet, callback);
}
// The state chooses between two messages instead of being sent, so a repeated call asks for the
// same state and does not flip it.
void HandledNetworkAsyncRequests::SetMuteState(const std::string& userId, bool state, ResponseCallback callback) {
    Send(state ? "MutePlayer" : "UnMutePlayer", Fields("id", userId), callback);
}

// Fetches pages of 50, so the second page has offset 50. The filters are sent in capitals: the tab
// "skin" goes as type "SKIN", while the key keeps it as given, "GetMarketExploreV2_skin". Rarity,
// order and search are not part of the key.
void HandledNetworkAsyncRequests::RequestMarketExplore(int offset, const std::string& tab, MarketItemCategory category,
                                                       UIMarketPlaceView_RarityFilter rarity,
                                                       UIMarketPlaceView_MarketFilter sort, const std::string& search,
                                                       ResponseCallback callback) {
    SendAside("GetMarketExploreV2",
              Fields("offset", offset, "limit", 50, "type", ToUpper(tab), "category", ToUpper(ToText(category)),
                     "rarity", ToUpper(ToText(rarity)), "sort", ToUpper(ToText(sort)), "search", search, "language",
                     LocalizationManager::CurrentLanguage()),
              callback, "GetMarketExploreV2_" + tab);
}
// Uses one piece for each request. The object is named just for an item that is used on something;
// an empty id leaves the field out.
void HandledNetworkAsyncRequests::UseConsumable(const std::string& itemmId, const std::string& objectId,
                                                ResponseCallback callback) {
    auto fields = Fields("itemId", itemmId, "amount", 1);
    if (!objectId.empty()) fields->jsonObject().Add("objectId", objectId);
    Send("UsingConsumable", fields, callback);
}
// An empty id sends an empty packet, so the request then names no user at all.
void HandledNetworkAsyncRequests::GetCostumeByUserId(const std::string& userId, ResponseCallback callback) {
    auto fields = Fields();
    if (!userId.empty()) fields->jsonObject().Add("userId", userId);
    Send("GetCostumeByUserId", fields, callback);
}
// The type is part of the key, but the limit is not: two calls for one type with limits 10 and 50
// carry the same key.
void HandledNetworkAsyncRequests::GetMarketStatistics(const std::string& type, int limit, ResponseCallback callback) {
    SendAside("GetMarketStatistics", Fields("type", type, "limit", limit), callback, "GetMarketStatistics_" + type);
}

// Account and sign-in.
void HandledNetworkAsyncRequests::RequestUnlinkProvider(const std::string& key, ResponseCallback callback) {
    Send("UnlinkProvider", Fields("key", key), callback);
}
void HandledNetworkAsyncRequests::RequestLanguageChange(const std::string& languageIso, ResponseCallback callback) {
    Send("SetLocale", Fields("key", languageIso), callback);
}
void HandledNetworkAsyncRequests::RequestChangeName(const std::string& name, ResponseCallback callback) {
    Send("SetName", Fields("name", name), callback);
}
void HandledNetworkAsyncRequests::RequestCheckUsername(const std::string& name, ResponseCallback callback) {
    Send("CheckUsername", Fields("name", name), callback);
}
// Promotion, redeem and creator codes travel in the same field. The message name alone tells them
// apart, so these three methods can't stand in for one another.
void HandledNetworkAsyncRequests::RequestPromoCode(const std::string& code, ResponseCallback callback) {
    Send("PromotionCode", Fields("code", code), callback);
}
void HandledNetworkAsyncRequests::RequestRedeemCode(const std::string& code, ResponseCallback callback) {
    Send("RedeemCode", Fields("code", code), callback);
}
void HandledNetworkAsyncRequests::RequestAddCreatorCode(const std::string& creatorCode, ResponseCallback callback) {
    Send("AddCreatorCode", Fields("code", creatorCode), callback);
}
// Names no code, so the caller need not know which one is set.
void HandledNetworkAsyncRequests::RequestRemoveCreatorCode(ResponseCallback callback) {
    Send("RemoveCreatorCode", Fields(), callback);
}
void HandledNetworkAsyncRequests::SendFeedback(const std::string& message, ResponseCallback callback) {
    Send("Feedback", Fields("message", message), callback);
}
void HandledNetworkAsyncRequests::RequestGetBugReport(int amount, ResponseCallback callback) {
    Send("BugReport", Fields("amount", amount), callback);
}
// The description is sent under its full name, "description".
void HandledNetworkAsyncRequests::RequestSaveUserState(const std::string& title, const std::string& desc,
                                                       ResponseCallback callback) {
    Send("SaveAsPreset", Fields("title", title, "description", desc), callback);
}

// Base, buildings and layouts.
void HandledNetworkAsyncRequests::RequestEnvironmentUpgradeFinish(const std::string& processID,
                                                                  ResponseCallback callback) {
    // Names the process and not the building, so it fits whatever kind of work the process stands
    // for.
    Send("FinishProcess", Fields("process_id", processID), callback, true, false);
}
void HandledNetworkAsyncRequests::RequestEnvironmentCancel(const std::string& processID, ResponseCallback callback) {
    // Held as a Ref, because the lambda below keeps a copy and the manager may be gone when the
    // answer comes.
    Ref<ProcessesManager> registry = Managers::Processes();
    // Marked before sending: without a connection the answer comes inside Send, and a mark set
    // after it would stay.
    registry->beingStopped.Add(processID);
    auto answered = [=](HandledNetworkResponse& answer) {
        // With the manager gone, the caller is not called either.
        if (!registry) return;
        // Removed after a refusal as well as after a success, so the process doesn't stay marked
        // as being stopped.
        registry->beingStopped.Remove(processID);
        // It came so late that the work has ended here, but not on the server.
        bool hasEnded = answer.IsSuccessfull && !registry->GetProcessByID(processID);
        // hasEnded is worked out before this call, because the callback may itself take the
        // process out of the manager, and a normal cancel would then look like a late one.
        if (callback) callback(answer);
        // Comes last, so that the caller has finished with the answer before the game starts
        // again. Suppose the timer ran out here while the cancel was on its way: the manager no
        // longer knows the process, the server accepted the cancel, and a restart brings both
        // together.
        if (hasEnded) MainSceneHandler::RestartGameStatic();
    };
    Send("CancelProcess", Fields("process_id", processID), Free(answered));
}
void HandledNetworkAsyncRequests::RequestRemoveBuilding(const std::string& buildingId, ResponseCallback callback) {
    Send("RemoveBuilding", Fields("object_id", buildingId), callback);
}
// The building's id is called "buildingId" in this message but "object_id" in those that remove or
// upgrade it; the field name goes with the message.
void HandledNetworkAsyncRequests::RequestChangeBuildingState(const std::string& buildingId, int stateId,
                                                             ResponseCallback callback) {
    Send("ChangeBuildingState", Fields("buildingId", buildingId, "state", stateId), callback);
}
void HandledNetworkAsyncRequests::RequestFlagRepair(ResponseCallback callback) {
    Send("RepairFlag", Fields(), callback);
}
// Picks a pattern, while RequestFlagBuy buys one; both name it by "patternId".
void HandledNetworkAsyncRequests::RequestFlagChange(const std::string& flagID, ResponseCallback callback) {
    Send("ChangeFlagPattern", Fields("patternId", flagID), callback);
}
void HandledNetworkAsyncRequests::RequestFlagBuy(const std::string& flagID, ResponseCallback callback) {
    auto wish = Fields("patternId", flagID);
    // With a callback the purchase goes the usual way. Without one it is written straight to the
    // connector, past the handler, and nobody hears what came of it; if there is no connector
    // either, nothing is sent.
    if (callback) return Send("BuyFlagPattern", wish, callback);
    if (auto connector = Network::Connector()) connector->Send("BuyFlagPattern", wish);  // whatever else is asked
}
void HandledNetworkAsyncRequests::RequestMapLayouts(ResponseCallback callback) {
    // The requests that read, create, save and copy layouts show the spinner but leave the input
    // free. RequestBattleCheckLayout keeps both defaults instead.
    Send("GetLayouts", Fields(), callback, true, false);
}
// A new layout has no id yet, so it is addressed by type and slot; RequestMapSaveLayot uses the
// id.
void HandledNetworkAsyncRequests::RequestCreateLayout(const std::string& type, int slotId,
                                                      const List<Shared<WorldBuilderData>>& positions,
                                                      ResponseCallback callback) {
    Send("CreateLayout", Fields("layoutType", type, "slot", slotId, "positions", ToJson(positions)), callback, true,
         false);
}
// Sends the complete list of positions and not the differences, so an object missing from the list
// is missing from what is saved.
void HandledNetworkAsyncRequests::RequestMapSaveLayot(const std::string& id,
                                                      const List<Shared<WorldBuilderData>>& positions,
                                                      ResponseCallback callback) {
    Send("SaveLayout", Fields("id", id, "positions", ToJson(positions)), callback, true, false);
}
// The id names the layout that is copied, the slot the place for the copy. No positions are sent,
// so changes that were not saved are not part of the request.
void HandledNetworkAsyncRequests::RequestMapCloneLayout(const std::string& id, int slot, ResponseCallback callback) {
    Send("CloneLayout", Fields("id", id, "slot", slot), callback, true, false);
}
void HandledNetworkAsyncRequests::RequestBattleCheckLayout(const std::string& id, ResponseCallback callback) {
    Send("BattleCheck", Fields("id", id), callback);  // it is paid, so nobody leaves before it begins
}

// Heroes, followers, artillery and training.
void HandledNetworkAsyncRequests::RequestAssignHero(int heroId, const std::string& altarId, ResponseCallback callback) {
    Send("AssignHeroToAltar", Fields("heroId", heroId, "altarId", altarId), callback);
}
// The altar is enough to name the place to clear; the hero is not sent.
void HandledNetworkAsyncRequests::RequestUnassignHero(const std::string& altarId, ResponseCallback callback) {
    Send("UnassignHeroFromAltar", Fields("altarId", altarId), callback);
}
// capoId is sent as "heroId". The order of the two fields differs from that of the arguments,
// which are both int and easy to swap.
void HandledNetworkAsyncRequests::RequestAssignAbility(int capoId, int ability, ResponseCallback callback) {
    Send("AssignHeroAbility", Fields("abilityId", ability, "heroId", capoId), callback);
}
// One message serves the upgrade that takes time and the instant one, and "instantFinish" tells
// which is meant. Followers and artillery do the same.
void HandledNetworkAsyncRequests::RequestUpgradeHero(int heroId, ResponseCallback callback, bool instantUpgrade) {
    Send("UpgradeHero", Fields("id", heroId, "instantFinish", instantUpgrade), callback);
}
// The seconds left come from the caller and are sent as they are, under the name "timeLeft".
void HandledNetworkAsyncRequests::RequestHealHero(int heroId, int seconds, ResponseCallback callback) {
    Send("HealHero", Fields("id", heroId, "timeLeft", seconds), callback);
}
void HandledNetworkAsyncRequests::RequestAssignFollower(int follower, const std::string& altarId,
                                                        ResponseCallback callback) {
    Send("AssignFollowerToAltar", Fields("followerId", follower, "altarId", altarId), callback);
}
// Refilling is called hiring in the message, and it goes by the altar, not by the follower.
void HandledNetworkAsyncRequests::RequestRefillFollowers(const std::string& altarId, ResponseCallback callback) {
    Send("FollowerHire", Fields("altarId", altarId), callback);
}
// Finishing is a message of its own here and not a flag as in the upgrades, so it can follow a
// hire that is already running.
void HandledNetworkAsyncRequests::RequestInstantFinishFollowers(const std::string& altarId, ResponseCallback callback) {
    Send("InstantFinishFollowerHire", Fields("altarId", altarId), callback);
}
void HandledNetworkAsyncRequests::RequestUpgradeFollower(int followerId, ResponseCallback callback,
                                                         bool instantUpgrade) {
    Send("FollowerUpgrade", Fields("followerId", followerId, "instantFinish", instantUpgrade), callback);
}
// Sends the same message as RequestUpgradeFollower but leaves "instantFinish" out entirely,
// instead of sending it as false.
void HandledNetworkAsyncRequests::RequestUpgradeFollowerItem(int id, ResponseCallback callback) {
    Send("FollowerUpgrade", Fields("followerId", id), callback);
}
// The id is sent as "artillery", without the ending that "followerId" and "heroId" have in the
// sister messages.
void HandledNetworkAsyncRequests::RequestAssignArtilleryToAltar(const std::string& altarId, int artilleryId,
                                                                ResponseCallback callback) {
    Send("AssignArtilleryToAltar", Fields("altarId", altarId, "artillery", artilleryId), callback);
}
// The repair goes out as "ArtilleryHire", and uniqueId is sent as the id of the altar, so the id
// of the gun would be wrong here.
void HandledNetworkAsyncRequests::RequestRepairArtillery(const std::string& uniqueId, ResponseCallback callback) {
    Send("ArtilleryHire", Fields("altarId", uniqueId), callback);
}
void HandledNetworkAsyncRequests::RequestArtilleryInstantFinishHire(const std::string& altarId,
                                                                    ResponseCallback callback) {
    Send("InstantFinishArtilleryHire", Fields("altarId", altarId), callback);
}
void HandledNetworkAsyncRequests::RequestUpgradeArtilleryItem(int id, ResponseCallback callback, bool instantUpgrade) {
    Send("UpgradeArtillery", Fields("id", id, "instantFinish", instantUpgrade), callback);
}
// Adds the game's own clock at the moment of sending, so the packet has to be built for each
// attempt and not kept for a later one.
void HandledNetworkAsyncRequests::RequestTroopUpgrade(int troopID, ResponseCallback callback) {
    Send("ResearchTroop", Fields("id", troopID, "timestamp", TimeHelper::GameTimestamp()), callback);
}
void HandledNetworkAsyncRequests::RequestRemoveAllBatches(ResponseCallback callback) {
    Send("RemoveAllPendingUnits", Fields(), callback);
}

// Gear and items.
void HandledNetworkAsyncRequests::RequestAssignAttachment(const std::string& attachmentId, int heroId,
                                                          ResponseCallback callback) {
    Send("AssignAttachment", Fields("attachmentId", attachmentId, "heroId", heroId), callback);
}
// Names the hero and the type of gear instead of the attachment. The hero's id is a text here,
// though it is a number in RequestAssignAttachment.
void HandledNetworkAsyncRequests::RequestRemoveAttachment(const std::string& heroId, const std::string& type,
                                                          ResponseCallback callback) {
    Send("RemoveAttachment", Fields("heroId", heroId, "type", type), callback);
}
// useGold is sent in both cases, so the server gets false and not a missing field when no gold is
// to be used.
void HandledNetworkAsyncRequests::RequestUpgradeAttachment(const std::string& attachmentId, bool useGold,
                                                           ResponseCallback callback) {
    Send("UpgradeAttachment", Fields("attachmentId", attachmentId, "useGold", useGold), callback);
}
void HandledNetworkAsyncRequests::RequestRepairAttachment(const std::string& attachmentId, ResponseCallback callback) {
    Send("RepairAttachment", Fields("attachmentId", attachmentId), callback);
}
// Ends a recalibration without substats or coins: the attachment's id is the whole request.
void HandledNetworkAsyncRequests::RequestSkipRecalibrateGear(const std::string& attachmentId,
                                                             ResponseCallback callback) {
    Send("SkipRecalibration", Fields("attachmentId", attachmentId), callback);
}
// One id goes as a plain text in "attachmentId"; the method for several puts a list into the same
// field of the same message.
void HandledNetworkAsyncRequests::RequestScrapAttachment(const std::string& attachmentId, ResponseCallback callback) {
    Send("ScrapAttachment", Fields("attachmentId", attachmentId), callback);
}
// Two ids give ["a1","b2"] where the single call sends "a1". One request covers the whole list, so
// there is a single answer and a single callback.
void HandledNetworkAsyncRequests::RequestScrapAttachments(const List<std::string>& attachmentIds,
                                                          ResponseCallback callback) {
    Send("ScrapAttachment", Fields("attachmentId", ToJson(attachmentIds)), callback);
}
void HandledNetworkAsyncRequests::RequestMergeMaterial(int id, ResponseCallback callback) {
    Send("MergeMaterial", Fields("itemId", id), callback);
}
// For an item that works by itself. The overload with a process id is for one that acts on running
// work, such as a build that is to end sooner.
void HandledNetworkAsyncRequests::RequestUseInventoryItem(const std::string& id, int amount,
                                                          ResponseCallback callback) {
    Send("UseInventoryItem", Fields("itemId", id, "amount", amount), callback);
}
// The process id stands between the item and the amount, and its type picks this overload.
void HandledNetworkAsyncRequests::RequestUseInventoryItem(const std::string& id, const std::string& processID,
                                                          int amount, ResponseCallback callback) {
    Send("UseInventoryItem", Fields("itemId", id, "processId", processID, "amount", amount), callback);
}
// Buying and using are one message, so the caller has no second request to chain and no step in
// between to handle. There is no amount in it.
void HandledNetworkAsyncRequests::RequestBuyAndUseItem(int itemId, const std::string& processId,
                                                       ResponseCallback callback) {
    Send("BuyAndUseItem", Fields("itemId", itemId, "processId", processId), callback);
}

// Battles, visits and the campaign.
void HandledNetworkAsyncRequests::RequestCompleteMission(const Shared<DataPacket>& packet, ResponseCallback callback) {
    Send("AttackMissionProgress", packet, callback);
}
void HandledNetworkAsyncRequests::RequestCompleteDefenseMission(const Shared<DataPacket>& packet,
                                                                ResponseCallback callback) {
    Send("DefenseMissionProgress", packet, callback);
}
// The index is sent as "level" without a shift, so the caller counts as the server does.
void HandledNetworkAsyncRequests::RequestClaimDistrictMilestone(const std::string& distID, int index,
                                                                ResponseCallback callback) {
    Send("ClaimMilestonePrize", Fields("district_id", distID, "level", index), callback);
}
void HandledNetworkAsyncRequests::RequestBuyBusiness(const std::string& districtID, const std::string& businessID,
                                                     ResponseCallback callback) {
    Send("UnlockDistrictBusiness", Fields("district_id", districtID, "business_id", businessID), callback);
}

// Tournaments.
void HandledNetworkAsyncRequests::RequestGetTournament(ResponseCallback callback) {
    Send("GetTournament", Fields(), callback);
}
void HandledNetworkAsyncRequests::RequestJoinTournament(const std::string& id, ResponseCallback callback) {
    Send("JoinTournament", Fields("tournamentId", id), callback);
}
// Leaves a tournament that was joined; leaving the queue is a separate message, and neither
// request does the work of the other.
void HandledNetworkAsyncRequests::RequestLeaveTournament(ResponseCallback callback) {
    Send("LeaveTournament", Fields(), callback);
}
void HandledNetworkAsyncRequests::RequestLeaveTournamentQueue(ResponseCallback callback) {
    Send("LeaveQueue", Fields(), callback);
}
void HandledNetworkAsyncRequests::RequestTournamentBattle(ResponseCallback callback) {
    Send("TournamentBattle", Fields(), callback);
}
void HandledNetworkAsyncRequests::RequestTournamentTop(ResponseCallback callback) {
    Send("TournamentLeaderboard", Fields(), callback);
}
void HandledNetworkAsyncRequests::RequestGetTournamentInvites(ResponseCallback callback) {
    Send("GetTournamentInvites", Fields(), callback);
}
// Goes by the id of the invitation, while RequestJoinTournament goes by that of the tournament.
void HandledNetworkAsyncRequests::RequestAcceptTournamentInvitation(const std::string& invitationId,
                                                                    ResponseCallback callback) {
    Send("AcceptTournamentInvitation", Fields("invitationId", invitationId), callback);
}
void HandledNetworkAsyncRequests::RequestAttackTournamentOpponent(const std::string& userId,
                                                                  ResponseCallback callback) {
    Send("AttackTournamentOpponent", Fields("userId", userId), callback);
}
// The power tournament has messages of its own; the ids and invitations of the other tournament
// are not used for it.
void HandledNetworkAsyncRequests::RequestPowerTournamentRegister(ResponseCallback callback) {
    Send("PowerTournamentRegister", Fields(), callback);
}
void HandledNetworkAsyncRequests::RequestPowerTournament(ResponseCallback callback) {
    Send("PowerTournament", Fields(), callback);
}
void HandledNetworkAsyncRequests::RequestPowerTournamentVote(const std::string& userId, ResponseCallback callback) {
    Send("PowerTournamentVote", Fields("userId", userId), callback);
}

// Live events.
void HandledNetworkAsyncRequests::RequestEventList(ResponseCallback callback) { Send("GetEvents", Fields(), callback); }
void HandledNetworkAsyncRequests::RequestEventLeaderboard(const std::string& eventID, ResponseCallback callback) {
    Send("GetEventLeaderboard", Fields("eventId", eventID), callback);
}
void HandledNetworkAsyncRequests::RequestEventMemberLeaderboard(const std::string& eventID, ResponseCallback callback) {
    Send("GetEventMembersLeaderboard", Fields("eventId", eventID), callback);
}
void HandledNetworkAsyncRequests::RequestAcquireBuff(const std::string& eventID, int spotID, const std::string& buffID,
                                                     ResponseCallback callback) {
    // Spots count from 0 here and from 1 in the message: spotID 0 is sent as 1, spotID 2 as 3. The
    // caller must not add the one himself.
    Send("AcquireBuff", Fields("eventId", eventID, "spot", spotID + 1, "buff", buffID), callback);
}
// Shifts the spot by one just as RequestAcquireBuff does. The two must stay alike, or the buffs
// would be drawn for one spot and taken for another.
void HandledNetworkAsyncRequests::RequestRandomBuffs(const std::string& eventID, int spotID,
                                                     ResponseCallback callback) {
    Send("RandomizeBuffs", Fields("eventId", eventID, "spot", spotID + 1), callback);
}
void HandledNetworkAsyncRequests::RequestFamilyMods(const std::string& eventID, ResponseCallback callback) {
    Send("GetFamilyEventData", Fields("eventId", eventID), callback);
}
// The contract's id is sent as "type", and the event is named with it, because a contract is
// looked up within its event.
void HandledNetworkAsyncRequests::RequestStartContract(const std::string& id, const std::string& eventID,
                                                       ResponseCallback callback) {
    Send("StartContract", Fields("type", id, "eventId", eventID), callback);
}
void HandledNetworkAsyncRequests::RequestResetCooldownContract(const std::string& id, const std::string& eventID,
                                                               ResponseCallback callback) {
    Send("ResetContractCooldown", Fields("type", id, "eventId", eventID), callback);
}
// Claims by "jobId" and without an event, unlike the start and the cooldown, so it needs a
// different id from the one that started the contract.
void HandledNetworkAsyncRequests::RequestClaimContractReward(const std::string& jobId, ResponseCallback callback) {
    Send("ClaimContractReward", Fields("jobId", jobId), callback);
}

// Jobs and achievements.
void HandledNetworkAsyncRequests::GetDailyJobs(ResponseCallback callback) { Send("GetDailyJobs", Fields(), callback); }
// One daily job's reward. The main reward and the milestones have requests of their own, with
// "prizeId" and "claimIndex" instead of "jobId".
void HandledNetworkAsyncRequests::RequestDailyJobReward(const std::string& jobId, ResponseCallback callback) {
    Send("ClaimDailyJobReward", Fields("jobId", jobId), callback);
}
void HandledNetworkAsyncRequests::RequestClaimMainReward(const std::string& id, ResponseCallback callback) {
    Send("ClaimDailyJobMainReward", Fields("prizeId", id), callback);
}
// The tier is sent as given, without a check here whether it has been reached; a refusal comes
// through the callback.
void HandledNetworkAsyncRequests::RequestClaimDailyMultiplayerMilestone(int tier, ResponseCallback callback) {
    Send("ClaimDailyMultiplayerMilestone", Fields("tier", tier), callback);
}
void HandledNetworkAsyncRequests::RequestClaimAchievement(const std::string& achievementId, ResponseCallback callback) {
    Send("ClaimAchievement", Fields("achievementId", achievementId), callback);
}

// Shop and rewards.
void HandledNetworkAsyncRequests::RequestGetShopPacks(ResponseCallback callback) {
    Send("GetShopPacks", Fields(), callback);
}
// The bundles of the shop are called rotation packs in the message, which is the name to search
// for in the traffic.
void HandledNetworkAsyncRequests::RequestGetShopBundles(ResponseCallback callback) {
    Send("GetRotationPacks", Fields(), callback);
}
void HandledNetworkAsyncRequests::RequestShopItemBuy(const std::string& itemID, ResponseCallback callback) {
    Send("BuyShopItem", Fields("itemId", itemID), callback);
}
void HandledNetworkAsyncRequests::RequestShopChest(const std::string& chestID, ResponseCallback callback) {
    Send("OpenChest", Fields("chestId", chestID), callback);
}
// Takes the same packet as RequestShopChest but another message, so the choice between free and
// paid lies in the method that is called.
void HandledNetworkAsyncRequests::RequestFreeShopChest(const std::string& chestID, ResponseCallback callback) {
    Send("OpenDailyPremiumBox", Fields("chestId", chestID), callback);
}
void HandledNetworkAsyncRequests::RequestOpenTutorialChest(const std::string& chestID, ResponseCallback callback) {
    Send("OpenTutorialChest", Fields("chestId", chestID), callback);
}
// The method and its message have different names: what goes out is "OpenBriefcaseWheel", without
// any choice by the player.
void HandledNetworkAsyncRequests::RequestBingoWheel(ResponseCallback callback) {
    Send("OpenBriefcaseWheel", Fields(), callback);
}
// The chosen cards go as one list of ids, so the picks are made in one step and not card by card.
void HandledNetworkAsyncRequests::RequestPickChestItems(const List<int>& cardIDs, ResponseCallback callback) {
    Send("PickChestItems", Fields("ids", ToJson(cardIDs)), callback);
}
void HandledNetworkAsyncRequests::RequestGetTrader(ResponseCallback callback) { Send("GetTrader", Fields(), callback); }
void HandledNetworkAsyncRequests::RequestBuyTraderItem(int id, ResponseCallback callback) {
    Send("BuyTraderItem", Fields("itemId", id), callback);
}
// The caller decides about spinner and input block, so the stock can be fetched openly or in the
// background. The method below does the same for the other stock.
void HandledNetworkAsyncRequests::RequestBlackMarketData(ResponseCallback callback, bool spinner, bool block) {
    Send("GetMarketItems", Fields(), callback, spinner, block);
}
void HandledNetworkAsyncRequests::RequestBlackMarketVipData(ResponseCallback callback, bool spinner, bool block) {
    Send("GetBlackMarketItems", Fields(), callback, spinner, block);
}
void HandledNetworkAsyncRequests::RequestBlackMarketRefresh(ResponseCallback callback) {
    Send("RefreshBlackMarketStock", Fields(), callback);
}
// Shares the message name "BuyMarketItem" with RequestBuyItemNft. The fields differ: "itemId" and
// "amount" here, "listingId" and "quantity" there, so renaming a field in one of them changes what
// the request means.
void HandledNetworkAsyncRequests::RequestBlackMarketItem(const std::string& itemID, int amount,
                                                         ResponseCallback callback) {
    Send("BuyMarketItem", Fields("itemId", itemID, "amount", amount), callback);
}
// Names the slot besides the item, so that the same item in two slots can be told apart.
void HandledNetworkAsyncRequests::RequestBlackMarketVipItem(const std::string& itemID, int amount,
                                                            const std::string& slotID, ResponseCallback callback) {
    Send("BuyBlackMarketItem", Fields("itemId", itemID, "amount", amount, "slotId", slotID), callback);
}
void HandledNetworkAsyncRequests::RequestBuyResource(int itemId, int amount, ResponseCallback callback) {
    Send("BuyResource", Fields("itemId", itemId, "amount", amount), callback);
}
void HandledNetworkAsyncRequests::RequestShield(int shieldID, ResponseCallback callback) {
    Send("ShieldBuy", Fields("id", shieldID), callback);
}
void HandledNetworkAsyncRequests::RequestRecharge(ResponseCallback callback) {
    Send("GetRechargeData", Fields(), callback);
}
// The deal is named by its place and not by an id, so the index must belong to the list that the
// server knows.
void HandledNetworkAsyncRequests::RequestClaimRechargeDeal(int index, ResponseCallback callback) {
    Send("ClaimRechargeItem", Fields("index", index), callback);
}
void HandledNetworkAsyncRequests::RequestClaimGrowthFund(int level, ResponseCallback callback) {
    Send("ClaimGrowthFund", Fields("level", level), callback);
}
void HandledNetworkAsyncRequests::RequestClaimDailyReward(ResponseCallback callback) {
    Send("ClaimDailyReward", Fields(), callback);
}

// Families: membership, roles and data.
void HandledNetworkAsyncRequests::RequestCreateSquad(const Shared<DataPacket>& packet, ResponseCallback callback) {
    Send("CreateSquad", packet, callback);
}
void HandledNetworkAsyncRequests::RequestEditFamilyData(const Shared<DataPacket>& packet, ResponseCallback callback) {
    Send("EditSquadData", packet, callback);
}
// By the id of the squad. The next method sends the same message with "player_id" instead, for
// when just a member is known; a packet has one of the two fields.
void HandledNetworkAsyncRequests::RequestFamilyData(const std::string& squadId, ResponseCallback callback) {
    Send("SquadData", Fields("id", squadId), callback);
}
void HandledNetworkAsyncRequests::RequestSquadInfoByPlayerId(const std::string& playerId, ResponseCallback callback) {
    Send("SquadData", Fields("player_id", playerId), callback);
}
// The search text is sent as "name". Pages follow from offset and limit: with a limit of 20 the
// third page starts at 40.
void HandledNetworkAsyncRequests::RequestSquadSearch(int limit, int offset, const std::string& query,
                                                     ResponseCallback callback) {
    Send("FindSquad", Fields("limit", limit, "offset", offset, "name", query), callback);
}
void HandledNetworkAsyncRequests::RequestSquadJoin(const std::string& squadId, ResponseCallback callback) {
    Send("JoinSquad", Fields("id", squadId), callback);
}
void HandledNetworkAsyncRequests::RequestInviteToSquad(const std::string& user_id, const std::string& message,
                                                       ResponseCallback callback) {
    Send("InviteUserToSquad", Fields("user_id", user_id, "message", message), callback);
}
// Sends no role along, unlike promotion and demotion, so it means the member whatever his role is
// now.
void HandledNetworkAsyncRequests::RequestKickSquadMember(const std::string& user_id, ResponseCallback callback) {
    Send("KickSquadMember", Fields("user_id", user_id), callback);
}
// Another may do the same at the same moment: the role and the level that the player knows make it one step.
static int RoleOf(const std::string& member) { return Player::Family()->GetStatusIdByPlayerId(member); }
// "status" is the role that the member has now, not the one he is to get. If two players both see
// role 3 and promote at once, both send 3, and the server can tell that the second is not meant as
// a further step.
void HandledNetworkAsyncRequests::RequestPromoteUser(const std::string& user_id, ResponseCallback callback) {
    Send("PromoteSquadMember", Fields("user_id", user_id, "status", RoleOf(user_id)), callback);
}
// Reads the role anew when the request goes out, so a change that reached the family data since
// the menu was opened is taken into account.
void HandledNetworkAsyncRequests::RequestDemoteUser(const std::string& user_id, ResponseCallback callback) {
    Send("DemoteSquadMember", Fields("user_id", user_id, "status", RoleOf(user_id)), callback);
}
void HandledNetworkAsyncRequests::RequestBossRoleGift(const std::string& user_id, ResponseCallback callback) {
    Send("PassBossRole", Fields("user_id", user_id), callback);
}
void HandledNetworkAsyncRequests::RequestFamilyTakeOver(ResponseCallback callback) {
    Send("OvertakeSquad", Fields(), callback);
}
void HandledNetworkAsyncRequests::RequestLeaveSquad(ResponseCallback callback) {
    Send("LeaveSquad", Fields(), callback);
}
// The message for closing a squad is "CloseExternal"; it names no squad.
void HandledNetworkAsyncRequests::RequestCloseSquad(ResponseCallback callback) {
    Send("CloseExternal", Fields(), callback);
}
void HandledNetworkAsyncRequests::RequestSendSquadMessage(const std::string& message, ResponseCallback callback) {
    Send("SendSquadMessage", Fields("message", message), callback);
}
// The callback is the first argument here and the type the second, as in RequestGlobalTop.
void HandledNetworkAsyncRequests::RequestSquadTop(ResponseCallback callback, const std::string& leaderType) {
    Send("TopSquads", Fields("type", leaderType), callback);
}
void HandledNetworkAsyncRequests::RequestLeaderboard(ResponseCallback callback) {
    Send("GetFamilyLeaderBoard", Fields(), callback);
}

// Families: help, donations, perks, benefits and gifts.
void HandledNetworkAsyncRequests::RequestHelpRequest(const std::string& objectId, const std::string& objectType,
                                                     const std::string& message, ResponseCallback callback) {
    // objectType tells what kind of thing objectId names, so the two have to come from the same
    // object.
    Send("CreateHelpRequest", Fields("objectId", objectId, "objectType", objectType, "message", message), callback);
}
// One id goes as a plain text; RequestBuildingUpgradeDonates puts a list into the same field of
// the same message, so that several requests are helped with one answer.
void HandledNetworkAsyncRequests::RequestBuildingUpgradeDonate(const std::string& requestId,
                                                               ResponseCallback callback) {
    Send("DonateHelpRequest", Fields("requestId", requestId), callback);
}
void HandledNetworkAsyncRequests::RequestBuildingUpgradeDonates(const List<std::string>& requestIds,
                                                                ResponseCallback callback) {
    Send("DonateHelpRequest", Fields("requestId", ToJson(requestIds)), callback);
}
// Asks for units for the player himself. DonateUnits is the other side: it names who receives them
// and which units are given.
void HandledNetworkAsyncRequests::RequestUnitDonation(const std::string& message, bool instant,
                                                      ResponseCallback callback) {
    Send("RequestUnitDonation", Fields("message", message, "instant", instant), callback);
}
void HandledNetworkAsyncRequests::GetUnitDonationStatus(const std::string& userId, ResponseCallback callback) {
    Send("GetUnitDonationStatus", Fields("userId", userId), callback);
}
// The units travel as a list of whole CharacterInfo records, so a change in how that type is
// written to JSON changes this message too.
void HandledNetworkAsyncRequests::DonateUnits(const std::string& userId, const List<CharacterInfo>& units,
                                              ResponseCallback callback) {
    Send("DonateUnits", Fields("userId", userId, "units", ToJson(units)), callback);
}
// Gold and cash are separate messages for the same perk, and neither carries an amount.
void HandledNetworkAsyncRequests::RequestGoldDonation(const std::string& id, ResponseCallback callback) {
    Send("GoldDonatePerk", Fields("perkId", id), callback);
}
void HandledNetworkAsyncRequests::RequestCashDonation(const std::string& id, ResponseCallback callback) {
    Send("MoneyDonatePerk", Fields("perkId", id), callback);
}
void HandledNetworkAsyncRequests::RequestPerkUpgrade(const std::string& id, ResponseCallback callback) {
    Send("UpgradePerk", Fields("perkId", id), callback);
}
// Flips the mark without saying which state is wanted, so sending it twice brings back the first
// state. RequestToggleFavorite names the state instead.
void HandledNetworkAsyncRequests::RequestFavoritePerk(const std::string& id, ResponseCallback callback) {
    Send("ToggleFavoritePerk", Fields("perkId", id), callback);
}
void HandledNetworkAsyncRequests::RequestBoostSquadPerkUpgrade(const std::string& perkId, const std::string& boostTime,
                                                               ResponseCallback callback) {
    // The end of the running upgrade as this player knows it. If another member has boosted it
    // meanwhile, the end has moved, and the server can see that this request was made from an
    // older view. A perk that isn't found gives 0.
    auto perk = Player::Family()->GetFamilyPerkById(perkId);
    Send("BoostSquadPerkUpgrade",
         Fields("perkId", perkId, "boostTime", boostTime, "end", perk ? perk->upgradeEndDate : 0), callback);
}
void HandledNetworkAsyncRequests::RequestResetDonationTimeout(ResponseCallback callback) {
    Send("ResetDonationTimeout", Fields(), callback);
}
// Draws from one category; the requests that follow name a single benefit by its id.
void HandledNetworkAsyncRequests::RequestGetRandomBenefits(const std::string& category, ResponseCallback callback) {
    Send("GetRandomBenefits", Fields("category", category), callback);
}
void HandledNetworkAsyncRequests::RequestChooseBenefit(const std::string& benefitId, ResponseCallback callback) {
    Send("ChooseBenefit", Fields("benefitId", benefitId), callback);
}
// Sends no amount, so how much is given is not decided here.
void HandledNetworkAsyncRequests::RequestContributeBenefit(const std::string& benefitId, ResponseCallback callback) {
    Send("ContributeBenefit", Fields("benefitId", benefitId), callback);
}
void HandledNetworkAsyncRequests::RequestRevokeBenefit(const std::string& benefitId, ResponseCallback callback) {
    Send("RevokeBenefit", Fields("benefitId", benefitId), callback);
}
void HandledNetworkAsyncRequests::RequestBuyBenefit(const std::string& benefitId, ResponseCallback callback) {
    // The level that the player has now, not the one he buys: at level 2 the packet says 2, and
    // before the first purchase 0. A second request sent before the first is answered repeats the
    // same level and can be recognised by it.
    auto bought = Managers::Benefits()->GetBenefitUserData(benefitId);
    Send("BuyBenefit", Fields("id", benefitId, "level", bought ? bought->level : 0), callback);
}
void HandledNetworkAsyncRequests::RequestDonateToFamily(ResponseCallback callback) {
    Send("DonateToFamily", Fields(), callback);
}
// The spin goes out as a claim of the family's daily reward; what it yields comes with the answer.
void HandledNetworkAsyncRequests::RequestFamilyDailyFreeSpin(ResponseCallback callback) {
    Send("ClaimFamilyDailyReward", Fields(), callback);
}
void HandledNetworkAsyncRequests::RequestUserGifts(ResponseCallback callback) { Send("GetGifts", Fields(), callback); }
// The argument is called name, but it is sent as the gift's id.
void HandledNetworkAsyncRequests::RequestClaimGift(const std::string& name, ResponseCallback callback) {
    Send("ClaimGift", Fields("giftId", name), callback);
}
// Sends no list: which gifts count as claimed is left to the server, so nothing here has to be in
// step with it.
void HandledNetworkAsyncRequests::RequestUserRemoveGifts(ResponseCallback callback) {
    Send("DeleteClaimedGifts", Fields(), callback);
}

// Families: shop and exchange.
void HandledNetworkAsyncRequests::RequestFamilyShopData(ResponseCallback callback, bool spinner, bool block) {
    // Sends the same message as RequestGetAvailableItems below. This one lets the caller choose
    // spinner and input block, the other keeps the defaults.
    Send("GetAvailableItems", Fields(), callback, spinner, block);
}
void HandledNetworkAsyncRequests::RequestGetAvailableItems(ResponseCallback callback) {
    Send("GetAvailableItems", Fields(), callback);
}
void HandledNetworkAsyncRequests::RequestFamilyStockData(ResponseCallback callback, bool spinner, bool block) {
    // Paired in the same way with RequestGetShopItems. Stock and offered items are two different
    // lists, "GetShopItems" and "GetAvailableItems".
    Send("GetShopItems", Fields(), callback, spinner, block);
}
void HandledNetworkAsyncRequests::RequestGetShopItems(ResponseCallback callback) {
    Send("GetShopItems", Fields(), callback);
}
// The histories of purchases, stock and exchanges are three messages with empty packets, and no
// page or limit is asked for.
void HandledNetworkAsyncRequests::RequestFamilyShopHistory_Storage(ResponseCallback callback, bool spinner,
                                                                   bool block) {
    Send("GetPurchaseHistory", Fields(), callback, spinner, block);
}
void HandledNetworkAsyncRequests::RequestFamilyShopHistory_Stock(ResponseCallback callback, bool spinner, bool block) {
    Send("GetStockHistory", Fields(), callback, spinner, block);
}
void HandledNetworkAsyncRequests::RequestFamilyExchangeHistory(ResponseCallback callback, bool spinner, bool block) {
    Send("GetExchangeHistory", Fields(), callback, spinner, block);
}
// Buys by the text id of an item, with the amount sent as "quantity". Requesting and stocking go
// by a number instead, sent as "stockId".
void HandledNetworkAsyncRequests::RequestFamilyShopItemBuy(const std::string& itemID, int amount,
                                                           ResponseCallback callback) {
    Send("BuyItem", Fields("itemId", itemID, "quantity", amount), callback);
}
// Asks for the item without an amount; RequestFamilyShopItemStock is the one that says how many.
void HandledNetworkAsyncRequests::RequestFamilyShopItemReq(int itemID, ResponseCallback callback) {
    Send("RequestItem", Fields("stockId", itemID), callback);
}
void HandledNetworkAsyncRequests::RequestFamilyShopItemStock(int itemID, int amount, ResponseCallback callback) {
    Send("StockItem", Fields("stockId", itemID, "quantity", amount), callback);
}
// Reserving and releasing are two messages and not a switch, so repeating one of them can't undo
// it.
void HandledNetworkAsyncRequests::RequestFamilyShopItemReserve(const std::string& itemID, ResponseCallback callback) {
    Send("ReserveItem", Fields("itemId", itemID), callback);
}
void HandledNetworkAsyncRequests::RequestFamilyShopItemUnReserve(const std::string& itemID, ResponseCallback callback) {
    Send("UnReserveItem", Fields("itemId", itemID), callback);
}
// The slot number is sent as given. The spots of the events are shifted by one, these slots are
// not.
void HandledNetworkAsyncRequests::RequestSelectShopItem(const std::string& itemId, int slotNumber,
                                                        ResponseCallback callback) {
    Send("SelectShopItem", Fields("itemId", itemId, "slotNumber", slotNumber), callback);
}
void HandledNetworkAsyncRequests::RequestBuyFamilyShopItem(const std::string& itemId, ResponseCallback callback) {
    Send("BuyFamilyShopItem", Fields("itemId", itemId), callback);
}
void HandledNetworkAsyncRequests::RequestGetExhangeBundles(ResponseCallback callback) {
    Send("GetExchangePacks", Fields(), callback);
}
// The bundle's id is sent as "key", as is the boost's in the next method; the message name tells
// which list the key belongs to.
void HandledNetworkAsyncRequests::RequestExchangeBundle(const std::string& id, ResponseCallback callback) {
    Send("ExchangeBundle", Fields("key", id), callback);
}
void HandledNetworkAsyncRequests::RequestExchangeBoost(const std::string& id, ResponseCallback callback) {
    Send("ExchangeBoost", Fields("key", id), callback);
}
void HandledNetworkAsyncRequests::RequestExchangeTechPoints(ResponseCallback callback) {
    Send("ExchangeTechPoints", Fields(), callback);
}
void HandledNetworkAsyncRequests::RequestExchangeBlackCredits(ResponseCallback callback) {
    Send("ExchangeBlackCredits", Fields(), callback);
}

// Messages, profiles and leaderboards.
void HandledNetworkAsyncRequests::RequestPlayerProfile(const std::string& playerID, ResponseCallback callback) {
    // Goes by the user's id. To search by tag or by player id there is "FindUser", which the next
    // two methods send.
    Send("ViewUser", Fields("userId", playerID), callback);
}
// Shares its message with RequestUserDataByPlayerId: the field that is present, "tag" or
// "player_id", says how to search, so both must not be put into one packet.
void HandledNetworkAsyncRequests::RequestUserDataByTag(const std::string& tag, ResponseCallback callback) {
    Send("FindUser", Fields("tag", tag), callback);
}
void HandledNetworkAsyncRequests::RequestUserDataByPlayerId(const std::string& playerId, ResponseCallback callback) {
    Send("FindUser", Fields("player_id", playerId), callback);
}
// A message to one player over the game's connection. ChatConnector uses the name "SendMessage"
// too, but for a line in a room and with other fields.
void HandledNetworkAsyncRequests::RequestSendMessage(const std::string& toUserId, const std::string& message,
                                                     const std::string& source, ResponseCallback callback) {
    Send("SendMessage", Fields("to", toUserId, "message", message, "source", source), callback);
}
void HandledNetworkAsyncRequests::RequestClaimMessageReward(const std::string& messageId, ResponseCallback callback) {
    Send("ClaimMessageReward", Fields("messageId", messageId), callback);
}
void HandledNetworkAsyncRequests::GetMutedPlayers(ResponseCallback callback) {
    Send("GetMutedPlayers", Fields(), callback);
}
// States the wanted value, so a repeated request has the same meaning. The kind tells what sort of
// thing the id belongs to.
void HandledNetworkAsyncRequests::RequestToggleFavorite(const std::string& id, const std::string& kind, bool favorite,
                                                        ResponseCallback callback) {
    Send("ToggleFavorite", Fields("id", id, "kind", kind, "favorite", favorite), callback);
}
// The request goes by the battle's id, and the version of the running app is added to it.
void HandledNetworkAsyncRequests::RequestReplayUrl(const std::string& id, ResponseCallback callback) {
    Send("GetBattleByBattleId", Fields("battleId", id, "clientVersion", engine::Device::applicationVersion), callback);
}
// Names both the player and the replay, while RequestReportTrigger sends the replay alone and
// aside.
void HandledNetworkAsyncRequests::RequestReportReplay(const std::string& userId, const std::string& replayId,
                                                      ResponseCallback callback) {
    Send("ReportBattleReplay", Fields("userId", userId, "replayId", replayId), callback);
}
void HandledNetworkAsyncRequests::RequestReportTrigger(const std::string& replayId, ResponseCallback callback) {
    SendAside("ReplayReportTrigger", Fields("replayId", replayId), callback);  // which nobody answers
}
void HandledNetworkAsyncRequests::RequestAvatarChange(const std::string& avatarID, ResponseCallback callback) {
    Send("SetAvatar", Fields("avatarId", avatarID), callback);
}
// The frame is set apart from the picture, by a message and a field of its own, so changing one
// doesn't send the other.
void HandledNetworkAsyncRequests::RequestAvatarFrameChange(const std::string& frameID, ResponseCallback callback) {
    Send("SetAvatarFrame", Fields("avatarFrameId", frameID), callback);
}
void HandledNetworkAsyncRequests::RequestGlobalTop(ResponseCallback callback, const std::string& leaderType) {
    Send("TopRankGlobal", Fields("type", leaderType), callback);
}
void HandledNetworkAsyncRequests::RequestPlayerLeague(ResponseCallback callback) {
    Send("GetUserLeague", Fields(), callback);
}

// The market place.
void HandledNetworkAsyncRequests::RequestMarketSkin(int offset, int limit, ResponseCallback callback) {
    // The lists of the market go aside. The page is the caller's choice: with a limit of 20,
    // offset 0 gives the first and offset 20 the second.
    SendAside("GetMarketSkins", Fields("offset", offset, "limit", limit), callback);
}
void HandledNetworkAsyncRequests::RequestMarketDecor(int offset, int limit, ResponseCallback callback) {
    SendAside("GetMarketDecorations", Fields("offset", offset, "limit", limit), callback);
}
void HandledNetworkAsyncRequests::RequestMarketConsumable(int offset, int limit, ResponseCallback callback) {
    SendAside("GetMarketConsumables", Fields("offset", offset, "limit", limit), callback);
}
// The two flags stand in the other order than in Send: blockTouch comes first here, so they are
// crossed in the call. Both are bool, and the compiler would not notice a mix-up.
void HandledNetworkAsyncRequests::RequestMarketMyItems(int offset, int limit, ResponseCallback callback,
                                                       bool blockTouch, bool spinner) {
    Send("GetMarketMyItems", Fields("offset", offset, "limit", limit), callback, spinner, blockTouch);
}
// Crosses the flags in the same way. The player's offers are a list apart from his items, with
// their own offset.
void HandledNetworkAsyncRequests::RequestMarketMyItems_ListedItem(int offset, int limit, ResponseCallback callback,
                                                                  bool blockTouch, bool spinner) {
    Send("GetMarketMyListedItems", Fields("offset", offset, "limit", limit), callback, spinner, blockTouch);
}
// Goes aside, unlike the two lists before it, and so has no flags to pass.
void HandledNetworkAsyncRequests::RequestMarketMyItems_Activity(int offset, int limit, ResponseCallback callback) {
    SendAside("GetMarketMyItemActivity", Fields("offset", offset, "limit", limit), callback);
}
void HandledNetworkAsyncRequests::GetMarketOwner(const char* list, const std::string& owner,
                                                 ResponseCallback callback) {
    // The ending of the message name comes from the caller: "Items" and the owner "u1" would give
    // "GetMarketOwnerItems" with the key "GetMarketOwnerItems_u1". Different lists and owners thus
    // have different keys.
    std::string name = std::string("GetMarketOwner") + list;
    // Asks for the first 200 entries in one go; there is no offset to ask for more.
    SendAside(name, Fields("owner", owner, "offset", 0, "limit", 200), callback, name + "_" + owner);
}
void HandledNetworkAsyncRequests::RequestCollectionById(const std::string& collectionId, ResponseCallback callback) {
    SendAside("GetCollectionById", Fields("id", collectionId), callback);
}
// An offer is for one piece, so several pieces need several requests. The item is named by its
// collection item id; the offer that comes of it has an id of its own, which cancelling and buying
// use.
void HandledNetworkAsyncRequests::ListingMarketItem(const std::string& gameCollectionItemId, int64_t price,
                                                    int duration, ResponseCallback callback) {
    Send("ListingMarketItem",
         Fields("gameCollectionItemId", gameCollectionItemId, "quantity", 1, "price", price, "duration", duration),
         callback);
}
// Takes the id of the offer, not that of the item that was offered.
void HandledNetworkAsyncRequests::CancelListingMarketItem(const std::string& id, ResponseCallback callback) {
    Send("CancelListingMarketItem", Fields("listingId", id), callback);
}
void HandledNetworkAsyncRequests::RequestBuyItemNft(const std::string& id, int quantity, ResponseCallback callback) {
    Send("BuyMarketItem", Fields("listingId", id, "quantity", quantity), callback);
}
// Putting on and taking off are one message, and "equip" tells which, so the item must be named
// for taking off as well.
void HandledNetworkAsyncRequests::UpdateCostume(const std::string& itemId, bool equip, ResponseCallback callback) {
    Send("UpdateCostume", Fields("itemId", itemId, "equip", equip), callback);
}
// Pages of 20, so a list that has 40 entries goes on with offset 40. The other lists of a
// collection that take no limit use the same size.
void HandledNetworkAsyncRequests::GetMarketTopHolder(const std::string& collectionId, int offset,
                                                     ResponseCallback callback) {
    SendAside("GetMarketTopHolder", Fields("gameCollectionId", collectionId, "offset", offset, "limit", 20), callback);
}
// The collection's id is called "id" in this message, but "gameCollectionId" in those for holders,
// listings and the best price.
void HandledNetworkAsyncRequests::GetMarketItemActivity(const std::string& collectionId, int offset,
                                                        ResponseCallback callback) {
    SendAside("GetMarketItemActivity", Fields("id", collectionId, "offset", offset, "limit", 20), callback);
}
// The caller gives the limit here, so he must step the offset by that number and not by 20.
void HandledNetworkAsyncRequests::GetCollectionRelation(const std::string& collectionId, int offset, int limit,
                                                        ResponseCallback callback) {
    SendAside("GetCollectionRelation", Fields("id", collectionId, "offset", offset, "limit", limit), callback);
}
void HandledNetworkAsyncRequests::GetAllListingByCollection(const std::string& collectionId, int offset,
                                                            ResponseCallback callback) {
    SendAside("GetAllListingByCollection", Fields("gameCollectionId", collectionId, "offset", offset, "limit", 20),
              callback);
}
// Asks for no page, because a single price is wanted and not a list.
void HandledNetworkAsyncRequests::GetMarketCollectionBestPrice(const std::string& collectionId,
                                                               ResponseCallback callback) {
    SendAside("GetMarketCollectionBestPrice", Fields("gameCollectionId", collectionId), callback);
}
// Limit comes before offset here, the other way round than in GetCollectionRelation; both are int,
// so a swap would compile.
void HandledNetworkAsyncRequests::GetMarketCollectionHistory(const std::string& id, const std::string& type, int limit,
                                                             int offset, ResponseCallback callback) {
    SendAside("GetMarketCollectionHistoryV2", Fields("id", id, "type", type, "limit", limit, "offset", offset),
              callback);
}
// The number of days is sent as "limit".
void HandledNetworkAsyncRequests::GetMarketStatisticsOverall(int forDays, ResponseCallback callback) {
    SendAside("GetMarketStatisticsOverall", Fields("limit", forDays), callback);
}
void HandledNetworkAsyncRequests::GetMarketStatisticsOwnerDistribution(ResponseCallback callback) {
    SendAside("GetMarketStatisticsOwnerDistribution", Fields(), callback);
}
void HandledNetworkAsyncRequests::GetMarketStatisticsTopOwner(int top, ResponseCallback callback) {
    SendAside("GetMarketStatisticsTopOwner", Fields("top", top), callback);
}
