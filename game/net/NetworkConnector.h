/*
 * Declares the component that holds the game server socket, sends requests by event name and
 * passes on what the server says. Whether it is connected is read from one private State(), on
 * which the inline checks rest. For what arrives, ReceiveMessage takes the packet for its name and
 * the JSON for its content. The request handlers, the home downloader and the purchasing part are
 * public references, because the push actions reach them through the connector. The records for a
 * hero push and a second component for requests without a waiting caller stand at the end.
 */
#pragma once
#include "game/net/Packets.h"

class GameNetworkPurchasing;
class HandledNetworkAsyncRequests;
class HomeDataDownloader;
class NetworkAsyncHandler;
class UnhandledNetworkAsyncRequests;
struct AttachmentServerData_SubStat;
struct CharacterInfo;
struct MiniCharInfo;
// An enum class declared without a base type has int beneath it, so the full definitions of these
// two must keep int or they no longer match.
enum class PopupThemeType;
enum class UIWindowInfoPopup_Type;

// The one connection to the game server. It survives every scene change until the game restarts.
class NetworkConnector : public Component {
public:
    static Ref<NetworkConnector> current;
    static Lasting<Event<>> OnDisconnected;  // nobody announced it

    int _timeout = 120;  // seconds
    Ref<NetworkAsyncHandler> AsyncHandler;
    Ref<HandledNetworkAsyncRequests> HandledAsyncRequests;
    Ref<UnhandledNetworkAsyncRequests> UnhandledAsyncRequests;
    Ref<HomeDataDownloader> HomeDownloader;
    Ref<GameNetworkPurchasing> NetworkPurchasing;
    // CanLogEvent answers false for the names in this list, so adding a name here silences that
    // event wherever the check is asked.
    List<std::string> ignoreLogEvents{"SetStat"};
    std::string debugMessage, debugJSON;
    // Set by the push "Loading", which sends a percentage that is divided by 100: 45 becomes 0.45.
    float userDataLoading = 0;  // 0 to 1
    // Empty until socket() and socketManager() make them, so go through those two rather than read
    // the fields directly.
    Shared<engine::Socket> _socket;
    Shared<engine::SocketManager> _socketManager;
    // Each marks one coming disconnect as expected.
    bool forcedDisconect = false;
    bool iapFocusLostDisconnect = false;
    bool simpleDisconect = false;
    bool socialLoginDisconnect = false;
    bool ignorePlayerMap = false;
    // Filled together with showPackTime by the push "UnlockedPack". There is room for one pack, so
    // a later push replaces an earlier one.
    std::string showPackID;
    double showPackTime = 0;
    Routine reconnectCoroutine;
    // Takes what else goes to the server, so that tests can answer it.
    std::function<void(const std::string& eventName, const std::string& json)> outlet;

    // Both are made at first use, once the login has told the server's address; none before.
    Shared<engine::SocketManager> socketManager();
    Shared<engine::Socket> socket();
    // Not the same as !isConnected(): a socket that is still opening or reconnecting is not
    // connected either, and has its own check below.
    bool isDisconnected() const;
    bool isConnecting() const { return State() == engine::SocketState::Opening; }
    bool isConnected() const { return State() == engine::SocketState::Open; }
    bool isReconnecting() const { return State() == engine::SocketState::Reconnecting; }
    static bool CanSendAnythingToGameServer();
    static bool CanSendTokenSubCheck();
    static bool CanSendFcmRegister();
    bool CanLogEvent(const std::string& eventName) const { return !ignoreLogEvents.Contains(eventName); }

    void InitSocket();
    void SubscribeEvents();
    void Connect();
    void UnsubscribeEvents();
    // Only this overload has a default, so a call with nothing but the event name lands here.
    void Send(const std::string& eventName, const Shared<DataPacket>& packet = {});
    void Send(const std::string& eventName, const std::string& json);
    // Takes its strings by value, since a coroutine can run on after the caller's own strings are
    // gone.
    Routine DelayedSend(std::string eventName, std::string json);
    void Disconnect(bool resetSocket = false, bool authRetry = false);
    void OnSimpleDisconect();
    void OnForceDisconect();
    // This one can only raise its flag, while the social login variant below can also withdraw the
    // expectation by passing false.
    void OnIAPDisconnectExpected() { iapFocusLostDisconnect = true; }
    void OnSocialLoginDisconnectExpected(bool expected) { socialLoginDisconnect = expected; }
    void Reconnect(std::function<void()> onReconnected = {});  // calls back once the player's data is loaded again
    void ShowDisconnectPopup();
    void HandleForceClose(const Shared<DataPacket>& packet);
    void OnParseServerError(const std::string& text);

    // What arrives: pushes go to whom they concern, answers to the request handler.
    void OnEvent(const engine::SocketMessage& message);
    static void Warn(engine::SocketFault fault);
    // Looks the name up among the push actions first, and hands the JSON to AsyncHandler if none
    // knows it or if the name also answers a request.
    void ReceiveMessage(const Shared<DataPacket>& packet, const Json& json);

    void OnCreated() override;
    void OnDestroyed() override;

    // For developers.
    void TestConnect();
    void DebugMessageIn();
    void DebugMessageOut();
    void ImitateOneWayTicket();
    void OnResetProfile();

    // Requests without an answer.
    void RegisterUnitDeath(const List<CharacterInfo>& units);
    void RegisterUnitDeath(const Map<MiniCharInfo, int>& units);
    void SendUsedUnits(const Json& units);
    void RegisterUserActions(const List<std::string>& actions);
    void HomeDataInitDone();
    void RequestGraveCollect();
    void RequestEnablePushNotifs();
    void RequestRecruitUnits(int id, int amount, int64_t timestamp);
    void RequestRemoveUnitsFromQueue(int index, int amount, int unitID, int visualIndex);
    void RequestRemoveReadyUnits(int id, int amount);
    void RequestRemoveReadyBackpackUnits(int index, int amount, int unitID);
    void RequestMessageHistory(int64_t timestamp, bool system);
    void RequestDeployHero(int heroId);
    void SendBattleStart(const std::string& userId, bool isDef);
    void RequestDivisionInfo();
    void RequestDivisionLeaders();
    void RequestGlobalTop();
    void MarkFirstSession();
    void RequestSetDynamicVariable(const std::string& key, const std::string& value);
    void RequestAttackReports(const std::string& timestamp);
    void RequestBattleReports(const std::string& timestamp);
    void RequestDefenseReports(const std::string& timestamp);
    void RequestBattleLogs(int limit, int offset, const std::string& kind, const std::string& clientVersion);
    void DebugRequestFullUsersList();
    void RequestProducerBoost(const std::string& buildingID);
    void RequestTroopFinish();
    void RequestAvatarFromDistrict(const std::string& avatarID);
    void RequestTroopRemove(const List<std::string>& troops);
    void RequestBarackBoost();
    void RequestDonation(const std::string& itemID);
    void RequestGiveDonation(const std::string& donationID);
    void RequestDailyChallenge(const std::string& name);
    void ResetDailyChallengeNotification(const std::string& name);
    void RequestDailyChallengeData();
    void RequestMapActivateLayout(const std::string& id);
    void RequestPickedCards(const List<int>& cards);
    void RequestAvatarChange(const std::string& avatarID);
    void RequestBannerChange(const std::string& bannerID);
    void RequestCreateEventParty(const std::string& eventId);
    void RequestJoinEventParty(const std::string& partyId);
    void RequestCapoHeal();
    void RequestHelpCapoHeal(const std::string& requestID, int capoID);
    void RequestInviteSwitch();

private:
    // The inline checks above compare against this one value, so at most one of them can hold for
    // a given state.
    engine::SocketState State() const;
    void OnConnected();
    void OnLost(const engine::SocketMessage& message);
    void OnTrouble(const engine::SocketMessage& message);
    Routine ReconnectInternal(std::function<void()> onReconnected);
    Routine WaitAndReload();
    Routine ResetProfile();
    void TellAndReload(const std::string& title, const std::string& text, UIWindowInfoPopup_Type type,
                       PopupThemeType theme);
};

// The weapon that comes with a new hero. Its id, level, item, subStats and element are passed on
// when the piece is added to the attachments.
struct NewHeroUnlockWeapon {
    int item = 0;
    int amount = 0;
    std::string id;
    int level = 0;
    List<Shared<AttachmentServerData_SubStat>> subStats;
    std::string element;
};

// The push "HeroUnlocked".
struct NewHeroUnlock {
    int id = 0;
    // Null when the hero comes without a weapon. The hero's unlock is still told to the triggers
    // then, and only the weapon steps are left out.
    Shared<NewHeroUnlockWeapon> attachedWeapon;
};

// The facade of requests that nobody waits for.
class UnhandledNetworkAsyncRequests : public Component {
public:
    static constexpr const char* TrackPageVisitId = "TrackPageVisitId";

    void TrackSalesV2(const std::string& eventName, int eventType, int seconds = -1);
    void TrackTutorial(const std::string& eventName, const Map<std::string, std::string>& fields = {});
    void RequestGetJoinList();
    void RequestAllUnitsDonations();
    void OnHomeDataInitDone();
    void RequestRotationPacks();
    void RequestMarkAllMessagesAsRead(bool isSystemMessages);
    void RequestMarkMessageAsRead(const std::string& messageId);
    void RequestDeleteMessage(const std::string& messageId);
    void RequestDeleteAllMessages(bool system);
    void RequestLikeLayout(const std::string& userId);
    void RequestSpecialStartOffer();
    void InformServerAboutFinishTutorial();
    void UpdateServerFPS(int value);
    void RequestDisablePushNotifs();
};
