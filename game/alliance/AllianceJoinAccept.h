#pragma once
#include "game/Game.h"

struct FamilyInfo;
struct HandledNetworkResponse;
struct NewMessageData;
struct ServerChatResponse;

struct AllianceJoinAcceptDataUser {
    std::string id, name, avatar, avatarFrame;
    int rank = 0, vipLevel = 0;
    bool premium = false;
};
struct AllianceJoinAcceptData {  // somebody asks to join
    std::string message, id;
    int64_t createdAt = 0;
    Shared<AllianceJoinAcceptDataUser> user;
};
struct AllianceGetJoinRequestsResponse {
    List<Shared<AllianceJoinAcceptData>> data;
};
struct AllianceJoinAcceptReceivedResponse {
    std::string type;
    Shared<AllianceJoinAcceptData> data;
};

// Who asks to join the family.
class AllianceJoinAccept {
public:
    bool isUpdating = false;  // the list was asked for
    List<Shared<AllianceJoinAcceptData>> AllData;
    bool didFirstTime = false;  // the badge has counted them

    AllianceJoinAccept() { LoadData(); }
    void LoadData();
    void OnInitialDataReceived(HandledNetworkResponse& response);
    void OnExtraDataReceived(const Json& response);
    static Shared<ServerChatResponse> GetResponseMsg(const Shared<AllianceJoinAcceptData>& singleData);
    void Remove(const List<std::string>& ids);  // they were answered
    void RemoveAll();
};

// ---- Players to invite, and invitations

struct InviteUserData {
    std::string id;
    int power = 0, vipLevel = 0;
    bool hasPremium = false, invited = false;
    std::string avatar, avatarFrame, name;
    int rank = 0;
    bool invitationSent = false;
};
struct InviteUserList {
    List<Shared<InviteUserData>> users;
};

struct OfflineInvites {
    List<Shared<NewMessageData>> invites;
};

// Invitations of other families: each is shown once on a device, one at a time.
struct MessageHelper {
    static constexpr const char* CacheSeenInvites = "CacheSeenInvites";
    static Session<Shared<OfflineInvites>> _offlineInvites;
    static Session<bool> isAsking;  // who invites
    static Session<bool> isPutOff;  // the player closed one without an answer: the others wait in the inbox

    static void ProcessMessage(const Shared<NewMessageData>& invitation, bool processInstantly);
    static void OnReceivedOfflineInvites(const Shared<OfflineInvites>& data);
    static void CheckForNewInvites();
    static bool Remember(const Shared<NewMessageData>& invitation);  // false when it has been shown before
    static void GetFamilyData(const std::string& id, std::function<void(Shared<FamilyInfo>)> onSuccess);
};
