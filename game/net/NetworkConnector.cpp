#include "game/net/NetworkConnector.h"

#include "game/combat/sim/records/UnitRecords.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/player/HomeDataDownloader.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"

FIELDS(NetworkConnector, BASE(Component), _timeout, ignoreLogEvents, debugMessage, debugJSON)
OPERATIONS(NetworkConnector, TestConnect, DebugMessageIn, DebugMessageOut, ImitateOneWayTicket, OnResetProfile)
FIELDS(UnhandledNetworkAsyncRequests, BASE(Component))
FIELDS(NewHeroUnlockWeapon, item, amount, id, level, subStats, element)
FIELDS(NewHeroUnlock, id, attachedWeapon)

Ref<NetworkConnector> NetworkConnector::current;
Lasting<Event<>> NetworkConnector::OnDisconnected;

Ptr<NetworkConnector> Network::Connector() { return NetworkConnector::current; }
Ptr<HandledNetworkAsyncRequests> Network::HandledRequest() {
    // Without a connection it answers every request with a failure.
    static HandledNetworkAsyncRequests offline;
    auto connected = NetworkConnector::current ? NetworkConnector::current->HandledAsyncRequests.Get() : nullptr;
    if (connected) return connected;
    return &offline;
}
Ptr<UnhandledNetworkAsyncRequests> Network::UnhandledRequest() {
    return NetworkConnector::current ? NetworkConnector::current->UnhandledAsyncRequests.Get() : nullptr;
}
Ptr<NetworkAsyncHandler> Network::Handler() {
    return NetworkConnector::current ? NetworkConnector::current->AsyncHandler.Get() : nullptr;
}

void NetworkConnector::OnCreated() {
    Component::OnCreated();
    if (current && current != this) return Object()->Destroy();
    current = this;
    AsyncHandler = Get<NetworkAsyncHandler>();
    HandledAsyncRequests = Get<HandledNetworkAsyncRequests>();
    UnhandledAsyncRequests = Get<UnhandledNetworkAsyncRequests>();
    HomeDownloader = Get<HomeDataDownloader>();
    NetworkPurchasing = Get<GameNetworkPurchasing>();
    Scenes::Keep(Object());
}

Shared<engine::SocketManager> NetworkConnector::socketManager() { return UNBUILT; }
Shared<engine::Socket> NetworkConnector::socket() { return UNBUILT; }
bool NetworkConnector::isDisconnected() const { return UNBUILT; }
bool NetworkConnector::isConnecting() const { return UNBUILT; }
bool NetworkConnector::isConnected() const { return UNBUILT; }
bool NetworkConnector::isReconnecting() const { return UNBUILT; }
bool NetworkConnector::CanSendAnythingToGameServer() { return UNBUILT; }
bool NetworkConnector::CanSendTokenSubCheck() { return UNBUILT; }
bool NetworkConnector::CanSendFcmRegister() { return UNBUILT; }
void NetworkConnector::InitSocket() { UNBUILT; }
void NetworkConnector::SubscribeEvents() { UNBUILT; }
void NetworkConnector::Connect() { UNBUILT; }
void NetworkConnector::UnsubscribeEvents() { UNBUILT; }
void NetworkConnector::Send(const std::string& eventName, const Shared<DataPacket>& packet) {
    auto filled = packet ? packet : New<DataPacket>();
    filled->jsonObject().Add("clientTimestamp", TimeHelper::Game ? TimeHelper::GameTimestamp() : 0);
    Send(eventName, filled->json());
}
void NetworkConnector::Send(const std::string& eventName, const std::string& json) {
    if (outlet)
        outlet(eventName, json);
    else if (_socket)
        _socket->Emit(eventName, json);
}
Routine NetworkConnector::DelayedSend(std::string eventName, std::string json) {
    co_await NextFrame();
    Send(eventName, json);
}
void NetworkConnector::Disconnect(bool resetSocket, bool authRetry) { UNBUILT; }
void NetworkConnector::OnSimpleDisconect() { UNBUILT; }
void NetworkConnector::OnForceDisconect() { UNBUILT; }
void NetworkConnector::ShowDisconnectPopup() { UNBUILT; }
void NetworkConnector::HandleForceClose(const Shared<DataPacket>& packet) { UNBUILT; }
void NetworkConnector::OnParseServerError(const std::string& text) { UNBUILT; }
void NetworkConnector::OnEvent(const engine::SocketMessage& message) { UNBUILT; }
void NetworkConnector::ReceiveMessage(const Shared<DataPacket>& packet, const Json& json) {
    static const Map<std::string, void (HomeDataDownloader::*)(const Json&)> homeParts{
        {"GetHomeData", &HomeDataDownloader::OnMainPartReceived},
        {"HomeDataPartSquad", &HomeDataDownloader::OnSquadReceived},
        {"HomeDataPartJobs", &HomeDataDownloader::OnJobsReceived},
        {"GetHomeLandDecorations", &HomeDataDownloader::OnLandDecorationsReceived}};
    if (auto receive = homeParts.Find(packet->message)) return (HomeDownloader.Get()->**receive)(json);
    // UNBUILT: what else the server tells unasked goes to whom it concerns. The rest are answers.
    AsyncHandler->HandleResponse(packet->message, json);
}
void NetworkConnector::TestConnect() { UNBUILT; }
void NetworkConnector::DebugMessageIn() { UNBUILT; }
void NetworkConnector::DebugMessageOut() { UNBUILT; }
void NetworkConnector::ImitateOneWayTicket() { UNBUILT; }
void NetworkConnector::OnResetProfile() { UNBUILT; }
void NetworkConnector::RegisterUnitDeath(const Map<Shared<CharacterInfo>, int>& units) { UNBUILT; }
void NetworkConnector::RegisterUnitDeath(const Map<MiniCharInfo, int>& units) { UNBUILT; }
void NetworkConnector::SendUsedUnits(const Json& units) { UNBUILT; }
void NetworkConnector::RegisterUserActions(const List<std::string>& actions) { UNBUILT; }
void NetworkConnector::HomeDataInitDone() { UNBUILT; }
void NetworkConnector::RequestGraveCollect() { UNBUILT; }
void NetworkConnector::RequestEnablePushNotifs() { UNBUILT; }
void NetworkConnector::RequestRecruitUnits(int id, int amount, int64_t timestamp) { UNBUILT; }
void NetworkConnector::RequestRemoveUnitsFromQueue(int index, int amount, int unitID, int visualIndex) { UNBUILT; }
void NetworkConnector::RequestRemoveReadyUnits(int id, int amount) { UNBUILT; }
void NetworkConnector::RequestRemoveReadyBackpackUnits(int index, int amount, int unitID) { UNBUILT; }
void NetworkConnector::RequestMessageHistory(int64_t timestamp, bool system) { UNBUILT; }
void NetworkConnector::RequestDeployHero(int heroId) { UNBUILT; }
void NetworkConnector::SendBattleStart(const std::string& userId, bool isDef) { UNBUILT; }
void NetworkConnector::RequestDivisionInfo() { UNBUILT; }
void NetworkConnector::RequestDivisionLeaders() { UNBUILT; }
void NetworkConnector::RequestGlobalTop() { UNBUILT; }
void NetworkConnector::MarkFirstSession() { UNBUILT; }
void NetworkConnector::RequestSetDynamicVariable(const std::string& key, const std::string& value) { UNBUILT; }
void NetworkConnector::RequestAttackReports(const std::string& timestamp) { UNBUILT; }
void NetworkConnector::RequestBattleReports(const std::string& timestamp) { UNBUILT; }
void NetworkConnector::RequestDefenseReports(const std::string& timestamp) { UNBUILT; }
void NetworkConnector::RequestBattleLogs(int limit, int offset, const std::string& kind,
                                         const std::string& clientVersion) {
    UNBUILT;
}
void NetworkConnector::DebugRequestFullUsersList() { UNBUILT; }
void NetworkConnector::RequestProducerBoost(const std::string& buildingID) { UNBUILT; }
void NetworkConnector::RequestTroopFinish() { UNBUILT; }
void NetworkConnector::RequestAvatarFromDistrict(const std::string& avatarID) { UNBUILT; }
void NetworkConnector::RequestTroopRemove(const List<std::string>& troops) { UNBUILT; }
void NetworkConnector::RequestBarackBoost() { UNBUILT; }
void NetworkConnector::RequestDonation(const std::string& itemID) { UNBUILT; }
void NetworkConnector::RequestGiveDonation(const std::string& donationID) { UNBUILT; }
void NetworkConnector::RequestDailyChallenge(const std::string& name) { UNBUILT; }
void NetworkConnector::ResetDailyChallengeNotification(const std::string& name) { UNBUILT; }
void NetworkConnector::RequestDailyChallengeData() { UNBUILT; }
void NetworkConnector::RequestMapActivateLayout(const std::string& id) { UNBUILT; }
void NetworkConnector::RequestPickedCards(const List<int>& cards) { UNBUILT; }
void NetworkConnector::RequestAvatarChange(const std::string& avatarID) { UNBUILT; }
void NetworkConnector::RequestBannerChange(const std::string& bannerID) { UNBUILT; }
void NetworkConnector::RequestCreateEventParty(const std::string& eventId) { UNBUILT; }
void NetworkConnector::RequestJoinEventParty(const std::string& partyId) { UNBUILT; }
void NetworkConnector::RequestCapoHeal() { UNBUILT; }
void NetworkConnector::RequestHelpCapoHeal(const std::string& requestID, int capoID) { UNBUILT; }
void NetworkConnector::RequestInviteSwitch() { UNBUILT; }

void UnhandledNetworkAsyncRequests::TrackSalesV2(const std::string& eventName, int eventType, int seconds) { UNBUILT; }
void UnhandledNetworkAsyncRequests::RequestGetJoinList() { UNBUILT; }
void UnhandledNetworkAsyncRequests::RequestAllUnitsDonations() { UNBUILT; }
void UnhandledNetworkAsyncRequests::OnHomeDataInitDone() { UNBUILT; }
void UnhandledNetworkAsyncRequests::RequestRotationPacks() { UNBUILT; }
void UnhandledNetworkAsyncRequests::RequestMarkAllMessagesAsRead(bool isSystemMessages) { UNBUILT; }
void UnhandledNetworkAsyncRequests::RequestMarkMessageAsRead(const std::string& messageId) { UNBUILT; }
void UnhandledNetworkAsyncRequests::RequestDeleteMessage(const std::string& messageId) { UNBUILT; }
void UnhandledNetworkAsyncRequests::RequestDeleteAllMessages(bool system) { UNBUILT; }
void UnhandledNetworkAsyncRequests::RequestLikeLayout(const std::string& userId) { UNBUILT; }
void UnhandledNetworkAsyncRequests::RequestSpecialStartOffer() { UNBUILT; }
void UnhandledNetworkAsyncRequests::InformServerAboutFinishTutorial() { UNBUILT; }
void UnhandledNetworkAsyncRequests::UpdateServerFPS(int value) { UNBUILT; }
void UnhandledNetworkAsyncRequests::RequestDisablePushNotifs() { UNBUILT; }
