/*
 * Declares the family record and the small records in its lists, and the operations that keep them
 * consistent. The fields are filled from server data and then changed in place by pushes, while
 * getters derive members, roles and limits from the lists on each call instead of storing them.
 * Records are held by shared pointers, so an entry changed through a getter changes in the list
 * too. The help badge count and the removal event are static, which means that all FamilyInfo
 * objects share them, including families that are merely shown on a screen.
 */
#pragma once
#include "game/alliance/FamilyRecords.h"

namespace Velmo {
class Building;
}
struct HandledNetworkResponse;
struct RevengesJson;
struct ServerChatResponse;

struct JoinRequestData {
    int count = 0;
    List<std::string> list;
};
struct FamilyInfo_CachedHR {  // a request for help that this device has sent
    std::string id, pID;
    int level = 0;

    // The same object at another level is another request: id "a" at level 5 differs from "a" at
    // level 6, so help can be asked for again after an upgrade. pID takes no part in the
    // comparison.
    bool operator==(const FamilyInfo_CachedHR& other) const { return id == other.id && level == other.level; }
};
struct FamilyInfo_ExchangeHistoryData {
    std::string user;
    int64_t timestamp = 0;
    std::string type, key;
    bool claimed = false;
};
// One item in the family's shop. It also carries the cash left after it was added, which
// TakeShopItem copies into the family's goldCoins.
struct FamilyShopItemData {
    std::string itemId;
    int slotNumber = 0;
    int64_t createdAt = 0;
    std::string addedBy;
    bool isBought = false;
    int weaponLevel = 0;
    int familyCash = 0;  // what the family has left
};
struct FamilyShopHistoryItemData {
    std::string userId;
    int64_t date = 0;
    int price = 0;
    std::string currency, itemId, itemType;
    int amount = 0;
};
struct FamilyShopRequestData {
    std::string itemId, requestedBy;
};

// A family as the server sends it: the player's own, kept current by pushes, or another one that a screen shows.
struct FamilyInfo {
    using CachedHR = FamilyInfo_CachedHR;
    using ExchangeHistoryData = FamilyInfo_ExchangeHistoryData;

    // Names the badge sequence that is raised and lowered together with _helpRequestCount.
    static constexpr const char* helpRequestNotificationKey = "help_requests";

    std::string id, name, tag, description, emblem;
    int type = 0;  // 1: open
    int level = 0, experiance = 0, min_power = 0;
    int64_t power = 0;
    int goldCoins = 0;  // the family's cash
    int blackCredits = 0, techPoints = 0;
    // Game time at which the boss was removed; CanTakeOver reads it only while the family has no
    // boss.
    int64_t godfatherLeaveDate = 0;
    // Two fields for one limit. Read it through MemberLimit, and write both when it changes,
    // because the larger one wins.
    int maxMembers = 0, max_members = 0;
    int64_t weekDealResetDate = 0;
    // giftCount is also the amount that stands in the "family_gifts" badge, so the two have to
    // change together.
    int completionScore = 0, giftCount = 0;
    Shared<JoinRequestData> joinRequestCount = New<JoinRequestData>();
    std::string flag;
    Shared<FamilyELO> elo = New<FamilyELO>();
    // Holds one entry for each id, provided that entries are added through UpdateOrAddMemberById.
    List<Shared<FamilyMember>> members;
    List<Shared<FamilyPerk>> perks;
    // Consulted before the player asks for help again, and cleaned up when the matching request
    // goes.
    List<Shared<FamilyInfo_CachedHR>> cachedHelpRequests;
    List<Shared<HelpRequest>> helpRequests;
    List<Shared<FamilyShopItemData>> familyShopItems;
    List<Shared<FamilyShopHistoryItemData>> shopHistory;
    List<Shared<FamilyShopRequestData>> requestedShopItems;
    List<Shared<RevengesJson>> revenges;
    List<Shared<FamilyInfo_ExchangeHistoryData>> exchanges;
    Shared<FamilyBountyContainer> bounties = New<FamilyBountyContainer>();

    // Not among the FIELDS of this record, and neither are the help fields below.
    Json benefits;  // kept by `FamilyBenefits`
    // _helpCount is how many requests the running help for all was started with.
    int _helpReward = 0, _helpCount = 0;
    List<std::string> _helpIds;  // asked for by the running help for all
    static Lasting<Event<>> OnRemoveMember;
    static Session<int> _helpRequestCount;  // what the badge counts

    bool IsOpen() const { return type == 1; }
    // With 30 in one field and 0 in the other, the limit is 30.
    int MemberLimit() const { return std::max(maxMembers, max_members); }
    Shared<FamilyMember> GetMemberById(const std::string& id) const;
    Shared<FamilyMember> GetMemberInfo(const std::string& playerId) const { return GetMemberById(playerId); }
    Shared<FamilyMember> GetCurrentPlayerMemberInfo() const;
    bool isMember() const;
    // The role, or -1 for someone who is not a member.
    int GetStatusIdByPlayerId(const std::string& playerId) const;
    Shared<FamilyMember> GetBoss() const;
    int CommanderCount() const;
    int OfficerCount() const;
    bool FamilyHasAdviser() const;
    bool HasRoomFor(int role) const;  // one more member
    Shared<FamilyPerk> GetFamilyPerkById(const std::string& id) const;
    Shared<HelpRequest> GetHelpRequestById(const std::string& id) const;
    bool DidCurrentPlayerAlreadyAttacked(const std::string& replayId) const;
    bool CanTakeOver(int64_t& timeRemaining, bool& isOnlineNow) const;  // seconds

    bool UpdateOrAddMemberById(const Shared<FamilyMember>& data);  // true: a new one
    // The id may refer to a field of the very member that is removed, as it is copied first.
    void RemoveMember(const std::string& id, const std::string& reason = "");
    void LeaveSquad(bool kicked);
    void SetNewBoss();
    void UpdatePerk(const Shared<FamilyUpdateResponse>& responseData);
    void SetFavoritePerkById(const std::string& id);
    void UpdatePerkUpgradeById(const std::string& id, int64_t start, int64_t end);
    void UpdateXp(const Shared<FamilyUpdateResponse>& responseData);
    void MarkForRevenge(const ServerChatResponse& call);
    void AddAttackToRevengeList(const std::string& replayId, const std::string& playerId);
    void InitGiftNotifications();
    void ResetGiftNotifications();

    static Ptr<Velmo::Building> Hideout();  // at home, or none

    // Entry point for pushes about the player's own family; kinds that are not known are ignored.
    void OnSquadUpdatedMessage(const Json& serverData);
    void OnJoinedFamily();

    // Does not look for duplicates. UpdateOrAddHelpRequest does, and is the one to use for
    // requests that may be known already.
    void AddHelpRequest(const Shared<HelpRequest>& hr);
    void RemoveHelpRequest(const Shared<HelpRequest>& hr);
    void UpdateOrAddHelpRequest(const Shared<HelpRequest>& helpRequest);
    void RemoveHelpRequestById(const std::string& helpRequestId);
    // Adds to the count instead of setting it, so it belongs at the start or after
    // ResetHelpNotifications.
    void InitHelpNotifications();
    void ResetHelpNotifications();
    bool CanRequestHelpForJSON(const Shared<FamilyInfo_CachedHR>& cachedHR) const;
    void OnProcessHelpDonationData(const std::string& processId, int64_t timeToReduce);
    void OnHelped(const FamilyUpdateResponse& help);
    // Starts a round of help: it collects the ids, SendHelp sends them, and OnSendHelpResponses
    // books the answer.
    void RespondToAllHelpRequests();
    void SendHelp();
    void OnSendHelpResponses(HandledNetworkResponse& obj);
};
