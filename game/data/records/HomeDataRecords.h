/*
 * Holds the small parts of what the server tells about the player's home: messages, deals, the
 * trader, daily jobs, running processes and troops. Most are plain data with defaults, and their
 * short methods combine or interpret the raw fields. Kinds that arrive as text, such as a job's
 * difficulty or a process's type, stay text and are compared exactly. The daily rewards also keep
 * local state, which has to change through their methods for the badge to stay right.
 */
#pragma once
#include "game/Game.h"

// DailyJobReward only holds shared pointers to it; the source file, which reads its points,
// includes the full type.
struct ProgressRewardItem;

// Small records of the home document and of pushes. All times are Unix milliseconds.

struct ShieldCooldowns {
    int id = 0;
    double value = 0;
};
struct Messages {
    int unreadMessages = 0;
    int unreadVoduveMessages = 0;  // of the guide
    int unreadSystemMessages = 0;

    // Leaves out the guide's messages: with 3 unread, 2 from the guide and 4 from the system, the
    // total is 7.
    int TotalUnreadMessages() const { return unreadMessages + unreadSystemMessages; }
};
struct PurchaseRewardItem {
    int amount = 0;
    int hqLevel = 0;

    PurchaseRewardItem() = default;
    // Sets only the level; the amount stays 0 until someone fills it in. Being explicit, it keeps
    // a bare number from turning into a reward item.
    explicit PurchaseRewardItem(int hqLevel) : hqLevel(hqLevel) {}
};
struct PurchaseRewards {
    Shared<PurchaseRewardItem> goldPurchaseRewards;
    Shared<PurchaseRewardItem> oilPurchaseRewards;
};
struct DailyDelivery2020 {
    bool repaired = false;
    int tier = 0;
    int64_t nextTierAvailable = 0;

    DailyDelivery2020() = default;
    // Explicit, so that a JSON value isn't silently turned into a delivery where one is expected.
    explicit DailyDelivery2020(const Json& json);
};

struct HomeConfig_EventConfig {
    std::string key;
    std::string name;
    std::string description;
    std::string group;
};
struct HomeConfig {  // the server's switches for this player
    using EventConfig = HomeConfig_EventConfig;

    bool trackSentry = false;
    bool allow_subscriptions = false;
    bool allow_payments = false;
    bool allow_android_payments = false;
    bool allow_apple_payments = false;
    bool alternative_premium = false;
    bool isPreProd = false;
    int maxMutedPlayers = 0;
    bool showRecruitBadge = false;
    List<Shared<EventConfig>> events;
};

// Declared outside TraderData, which takes it in under the name Slot.
struct TraderData_Slot {
    int itemId = 0;
    int price = 0;
    int value = 0;

    bool IsAvailable() const { return false; }
};
struct TraderData {
    using Slot = TraderData_Slot;

    int64_t arriveAt = 0;
    int64_t leaveAt = 0;
    List<int> bought;
    List<Shared<Slot>> slots;

    bool HasArrived() const;
    Shared<Slot> GetTraderItemById(int id) const;
};

struct RechargeDeal {
    bool reset = false;
    int level = 0;  // counted from 1, as the next
    int card = 0;
    int progress = 0;
    int64_t bonus = 0;
    List<int> claimed;  // 1 at each claimed position

    int TotalClaimed() const;
};
struct SimpleReward {
    int itemId = 0;
    int amount = 0;

    std::string StringId() const { return ToText(itemId); }
};
struct DailyJobServerData {
    std::string id;
    int progress = 0;
    std::string key;
    int goal = 0;
    std::string title;
    std::string description;
    std::string jobType;
    std::string icon;
    std::string difficulty;  // "easy", "medium" or "hard"
    int64_t expires = 0;
    bool claimed = false;
    // A text, unlike the number in PurchaseRewardItem, and used as it stands in rewardId.
    std::string hqLevel;
    SimpleReward reward;

    // Joins the raw texts: key "build", difficulty "easy" and level "5" give "build/easy/5". A
    // change of format would break every match with ids made in the old one.
    std::string rewardId() const { return key + "/" + difficulty + "/" + hqLevel; }
    // Any text other than "medium" or "hard", an empty one included, counts as easy. The result
    // therefore stays within 0 to 2, which PointsRewarded relies on for its table.
    int Difficulty() const { return difficulty == "medium" ? 1 : difficulty == "hard" ? 2 : 0; }
    int PointsRewarded() const;
};
struct DailyJobReward {  // the steps that a day's points reach
    std::string rewardId;
    int points = 0;
    List<Shared<ProgressRewardItem>> rewards;
    // The count that the badge already reflects. SetClaimableCount works out its change from this,
    // so writing to it directly would leave the badge wrong from then on.
    int _prevClaimable = 0;

    int maxPoints() const;
    int Progress() const { return points; }
    // Use this and not the field points, because only this way are the claimable steps counted
    // again and the badge moved.
    void SetProgress(int value) {
        points = value;
        Refresh();
    }
    // Has to be called after a step has been marked as claimed, too, since the count doesn't
    // follow by itself.
    void Refresh();
    int ClaimableCount() const { return _prevClaimable; }
    void SetClaimableCount(int value);  // moves the badge "vip_rewards"
};

struct DailyMilestone {
    bool claimed = false;
    int tier = 0;

    DailyMilestone() = default;
    // The tier comes first here, although claimed is the first field. The initializers keep the
    // order of the fields, which is the order in which they run.
    DailyMilestone(int tier, bool claimed) : claimed(claimed), tier(tier) {}
};
struct Milestones {
    double dailyReset = 0;
    int dailyStars = 0;
    List<DailyMilestone> dailyMilestones;
};
struct ServerInventoryItemm {
    std::string itemId;
    std::string itemType;  // the name of a CollectionItemType
    int amount = 0;
};

// The texts that EnvironmentProcessJson compares its type with. The comparison is exact, so upper
// and lower case matter.
struct ProcessType {
    static constexpr const char* CREATE = "CREATE";
    static constexpr const char* UPGRADE = "UPGRADE";
    static constexpr const char* RESEARCH = "RESEARCH";
    static constexpr const char* REMOVE_OBSTACLE = "REMOVE_OBSTACLE";
};
struct EnvironmentProcessJson {  // something that takes time at home
    int64_t endDate = 0;
    // In another unit than endDate: 60 here is 60000 there, so convert before combining the two.
    float totalTime = 0;  // seconds
    std::string target;   // unique id of the building or obstacle, or a unit id
    std::string process_id;
    std::string type;

    // Covers new buildings and upgrades; research, the removal of obstacles and crafting are not
    // building processes.
    bool isBuildingProcess() const { return isBuildingBuild() || isBuildingUpgrade(); }
    bool isBuildingUpgrade() const { return type == ProcessType::UPGRADE; }
    bool isBuildingBuild() const { return type == ProcessType::CREATE; }
    bool IsUnitUpgrade() const { return type == ProcessType::RESEARCH; }
    bool IsRemoveObstacle() const { return type == ProcessType::REMOVE_OBSTACLE; }
    // Compared with a literal, as ProcessType has no constant for it.
    bool IsCrafting() const { return type == "CRAFT"; }
};
struct EnvironmentFinishedStateJson {
    std::string target;
    // Spelled differently from process_id in EnvironmentProcessJson, and the field lists keep each
    // spelling.
    std::string processID;
};

struct QueueBoostJson {
    bool active = false;
    double expires = 0;
};
// Has the fields of TroopSpawnData and the time at which the cloning began.
struct TroopCloning {
    int id = 0;
    int amount = 0;
    int level = 0;
    List<int> units;
    double started_at = 0;
};
struct TroopSpawnData {
    int id = 0;
    int amount = 0;
    int level = 0;
    List<int> units;
};
struct TroopUpgradeData {
    int id = 0;
    int level = 0;
};
struct TutorialChests {
    std::string chestId;
    bool used = false;
};
struct ServerDynamicVariable {  // a text that the server keeps for the client
    std::string key;
    std::string value;
};
