/*
 * Plain records for family messages: members, perks, help requests, pushed changes, search results
 * and bounties. Their initial values matter, since a field that a message leaves out keeps them;
 * in FamilyDataEditResponse they mark what has not changed. Nested records are held as Shared and
 * stay empty when not sent, so check them before use. Besides a few small questions about a
 * record, the bounty container is the one place with state to keep in step.
 */
#pragma once
#include "game/Game.h"

// What the server says about families, with the names that its messages use. All times are Unix milliseconds.

// ---- Members, perks, requests

struct FamilyKickPermissions {
    int limit = 0;
};
struct FamilyELO {
    int current = 0, best = 0;
};
struct FamilyMember {
    std::string id, name;
    int doneted_troops = 0, received_troops = 0;
    int status = 0;  // the role, see `AllianceRoles`
    int64_t power = 0, rank = 0;
    int level = 0;
    std::string avatar, avatarFrame;
    int vipLevel = 57;  // 57: not said; no badge
    bool hasPremium = false;
    int totalDonations = 0, totalFamilyExperiance = 0;
    // Compared with the game time to decide whether an inactive boss can be replaced.
    int64_t last_login = 0;
    bool isOnline = false;
    Shared<FamilyKickPermissions> kickPermisions;
    int headquarterLevel = 0;
    int64_t joinDate = 0;

    // Looked up from status on each call, so it follows a change of role at once.
    int priority() const;  // the smaller, the more important
};
struct FamilyPerk {
    std::string id;
    int perk_points = 0, level = 0;
    bool favorite = false;
    int64_t upgradeStartDate = 0, upgradeEndDate = 0;

    bool upgradeInProgress() const;
    bool upgradeRequired() const;
};
struct HelpRequestMetas {
    std::string id;  // a building's unique id, or a unit's id
    int level = 0;   // the one being built
    std::string type;
    int building = 0;  // what it is

    // The comparison is exact and case-sensitive; with any other type, this is false.
    bool IsBuilding() const { return type == "Building"; }
};
struct HelpRequest {
    std::string id, userId, processId, squadId;
    Shared<HelpRequestMetas> objectMeta;
    int64_t totalObjectTime = 0;
    // The most helpers a request takes. At 0 no one can help.
    int helpersLimit = 0;
    int64_t processStartDate = 0, createdAt = 0;
    std::string message;
    // User ids, not names; their number is measured against helpersLimit.
    List<std::string> helpers;

    bool userHasHelped() const;
    bool UserCanHelp() const;
};
struct FamilyHelpReqAnsewrItem {
    std::string id;
    int timeReduced = 0, creditReward = 0;
};
struct FamilyHelpReqAnswerBase {
    List<Shared<FamilyHelpReqAnsewrItem>> requests;
};

// ---- Family data sent by pushes

struct CurrentBest {
    int current = 0, best = 0;
};
struct FamilyGiftSimple {
    int level = 0, points = 0;
};
struct FamilyGiftSpecial {
    int64_t startedAt = 0;
    int level = 0, points = 0;
};
// Has the same fields as FamilyPerk, and adds the experience and the price of a boost.
struct PerkUpdateResponseData {
    int level = 0, perk_points = 0;
    std::string id;
    bool favorite = false;
    int64_t upgradeStartDate = 0, upgradeEndDate = 0;
    int experiance = 0;
    int boostPrice = 0;  // in family gold
};
struct ContractUpdateData {
    int tierId = 0, points = 0;
};
// One envelope for several kinds of update, told apart by type. A given kind fills some of the
// fields, and the others keep their initial values.
struct FamilyUpdateResponse {
    std::string userId, requestId;
    int64_t date = 0;
    std::string type, perkId;
    Shared<PerkUpdateResponseData> data;
    std::string squad_id;
    bool self = false;
    int64_t processStartDate = 0;
    bool processFinished = false;
    // Unlike the times around it, this is a duration, and it has to be multiplied by 1000 before
    // it is combined with processStartDate.
    int64_t timeToReduce = 0;  // seconds
    Shared<ContractUpdateData> contractTier;
    int familyCashToAdd = 0;
};
struct PowerUpdateData {
    int powerChange = 0, currentPower = 0;
};
struct FamilySeenJoinRequest {
    List<std::string> invites;
};
// What keeps its first value is unchanged.
struct FamilyDataEditResponse {
    std::string description = "-";
    // -1 marks "not sent", because 0 is a real value here: a push may set the minimum power to 0.
    int min_power = -1, type = -1;
    std::string image_icon = "-";
    // A change and not a balance, so 0 can serve as "unchanged": 50 followed by 10 leaves the
    // family with 60.
    int familyCash = 0;  // is added
    int techPoints = -1, blackCredits = -1;
    // For this and the other Shared fields, an empty pointer means unchanged.
    Shared<FamilyGiftSimple> gift;
    Shared<FamilyGiftSpecial> specialGift;
    Shared<CurrentBest> elo, power;
    std::string flag = "-", name = "-", tag = "-", emblem = "-";
};
struct FamilyStatusChangeResponse {
    bool success = false;
    int status = 0;
};

// ---- Families in searches and leaderboards

struct FamilyDataBase {
    std::string id, name;
    // members is a count here, not the list of members.
    int min_power = 0, members = 0, members_max = 0;
    std::string emblem;
    int type = 0, level = 0;
    int status = 0;  // 1 open, 2 by request, 3 closed
    int experiance = 0, position = 0;
    std::string flag;
};
struct FamilyDataResponseData : FamilyDataBase {
    // Power is a single number here, while FamilyDataJoinResponseData has a record with current
    // and best. The two messages therefore need separate types over the same base.
    int64_t power = 0;
};
struct FamilyDataJoinPower {
    int64_t current = 0, best = 0;
};
struct FamilyDataJoinResponseData : FamilyDataBase {
    // May be empty, unlike the plain number in FamilyDataResponseData.
    Shared<FamilyDataJoinPower> power;
};

// ---- Bounties

struct BoutiesRewardsDataItem {
    std::string item;
    int amount = 0;
};
struct FamilyBountyProgress {
    std::string id;
    int current = 0, goal = 0;
    std::string rarity;  // "easy", "medium", "hard"
    int64_t expire = 0;
    List<Shared<BoutiesRewardsDataItem>> items;
};
struct FamilyBountyData {
    std::string id;
    bool locked = false;
    int64_t cooldown = 0;
    // Current and maximum counts, kept separately for each of the three rarities.
    int easyCurrent = 0, easyMax = 0, mediumCurrent = 0, mediumMax = 0, hardCurrent = 0, hardMax = 0;
    Shared<FamilyBountyProgress> activeBounty;
};
// Holds the bounties and the state of the shared chest. _chestAviable is derived from the
// progress, the goal and chestClaimed, but stored, so it has to be refreshed when one of them
// changes.
struct FamilyBountyContainer {
    List<Shared<FamilyBountyData>> list;
    int64_t resetTime = 0;
    bool _chestAviable = false;
    int chestProgress = 0, chestGoal = 100;
    bool chestClaimed = false;

    bool ChestAviable() const { return _chestAviable; }
    // Sets the flag directly; the next UpdateNotification works it out again and may overwrite it.
    void SetChestAviable(bool available) { _chestAviable = available; }
    int ChestProgress() const { return chestProgress; }
    // Refreshes the flag as well, which a direct write to chestProgress would not do.
    void SetChestProgress(int progress) {
        chestProgress = progress;
        UpdateNotification();
    }
    // The chest is available once the goal is reached and while it is unclaimed: with a goal of
    // 100, 99 gives false and 100 true, until chestClaimed is set. Call this after changing
    // chestClaimed or chestGoal, as those are plain fields.
    void UpdateNotification() { _chestAviable = !chestClaimed && chestProgress >= chestGoal; }
};
// New values for the bounty with this id, together with chest progress and currency amounts. The
// numbers start at 0, so a missing one looks the same as a real 0.
struct FamilyBountyUpdates {
    std::string id;
    int progress = 0, goal = 0, chestProgress = 0, goldCoins = 0, marketCredits = 0;
};
