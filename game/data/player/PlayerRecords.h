/*
 * Holds the account's records: mostly plain data with defaults, filled from JSON by the field
 * lists in the source file. The few methods turn raw values into what the game shows or asks, such
 * as a place as text, the day to claim or whether a reward has ended. The fields are public, so a
 * rule kept by a setter holds only for callers that go through it. Nested records are held by
 * shared pointers, most of which start out null.
 */
#pragma once
#include "game/data/records/HomeDataRecords.h"

// The name is enough here, because OfflineDonation only holds a shared pointer to it. Code that
// reads the metas needs the full type.
struct HelpRequestMetas;

// The small records of the player's account. All times are Unix milliseconds.

struct SingleBucketTest {
    std::string id;
    std::string version;

    // A test without a version counts as "A", so compare with this result and not with the raw
    // field, which may be empty.
    std::string Version() const { return version.empty() ? "A" : version; }
};
struct BucketTestingData {
    List<SingleBucketTest> data;
};

struct BasicFamilyInfo {
    std::string id;
    std::string name;
};
// Adds no fields, but is a type of its own, so it needs its own field list, which takes in the
// parent's.
struct AllianceInfo : BasicFamilyInfo {};

struct TournamentMiniInfo {
    bool active = false;
    std::string stage;
    int64_t stageEnd = 0;
};
struct RankContainer {
    int current = 0;
    int best = 0;
};
struct PowerContainer {
    int64_t current = 0;
    int64_t best = 0;
    int64_t combat = 0;
    int64_t units = 0;
    int64_t building = 0;
    int64_t squareRoot = 0;

    int64_t Current() const { return current; }
    void SetCurrent(int64_t value) {  // raises the best, too
        current = value;
        // With a best of 80, SetCurrent(50) leaves 80 and SetCurrent(90) makes both 90. Writing to
        // current directly skips this step.
        best = std::max(best, value);
    }
    int64_t Best() const { return best; }
};
struct DailyLoginReward {
    std::string configFile;
    int streakDays = 0;
    bool canClaim = false;
    int64_t refreshesIn = 0;

    // Days count from 1: a streak of 0 makes day 1 the one to claim.
    int ClaimableDay() const { return streakDays + 1; }
    // All three must hold. A record with its default values therefore counts as ended, while a
    // streak of 0 with a refresh still to come does not.
    bool Ended() const { return !canClaim && streakDays == 0 && refreshesIn == 0; }
    int Week() const;
};

struct VipInfoWheelTimers {  // below 1: ready
    int64_t free = 0;
    int64_t paid = 0;
};
struct VIP_Premium_Data {
    bool active = false;
    int64_t expiresAt = 0;
    bool claimedFree = false;
    bool hadFreeTrial = false;
    bool inGracePeriod = false;
};
struct VipInfoStructure {
    int autodeploys = 0;
    int points = 0;
    int level = 0;
    int streakDays = 0;
    bool checkInAvailable = false;
    int64_t nextCheckIn = 0;
    bool hadFreeTrial = false;
    // Both pointers start out null, so check them before reading a timer or the premium state.
    Shared<VipInfoWheelTimers> wheel;
    Shared<VIP_Premium_Data> premium;
};

struct PowerRewardRequirements {  // prices of obstacle removals
    int64_t small = 0;
    int64_t big = 0;
};
struct AvatarData {
    int count = 0;
    // A double holds whole numbers exactly up to 2^53, far above today's Unix milliseconds, so
    // nothing is lost here.
    double resetsAt = 0;
};
struct SpecialBuildingData {  // one that the player owns
    std::string id;
    std::string uniqueId;  // empty until it is placed
    std::string title;
};
struct SeasonRewardsData {
    List<Shared<SpecialBuildingData>> specialBuildings;
    int rank = 0;
    int localPlace = 0;
    int globalPlace = 0;
    std::string league;
    bool rankChanged = false;

    // Places count from 1, so 0, the default, means no known place and reads "100+". A place of 7
    // reads "7", and larger places are not capped: 250 reads "250".
    std::string PlaceLoco() const { return localPlace < 1 ? "100+" : ToText(localPlace); }
    std::string PlaceGlob() const { return globalPlace < 1 ? "100+" : ToText(globalPlace); }
};
struct FamilyDailyReward {
    // The answer of CanClaim, family check included, as of the last UpdateNotifications. It is
    // local state and not in the field list.
    bool _prevCanClaim = false;
    bool canClaim = false;
    int64_t nextClaimAt = 0;
    std::string lastItemId;
    std::string lastClaimed;
    int lastAmount = 0;

    bool CanClaim() const;
    void UpdateNotifications() { _prevCanClaim = CanClaim(); }
};
struct UserPacks {
    std::string packId;
    double expires = 0;

    UserPacks() = default;
    // The parameters have the names of the fields: in each initializer the name outside the
    // brackets is the field and the one inside is the parameter.
    UserPacks(const std::string& packId, double expires) : packId(packId), expires(expires) {}
};
struct PlayerStatsitemData {
    Ref<Sprite> img;
    bool is_available = false;
    int level = 0;

    PlayerStatsitemData() = default;
    // The arguments come in another order than the fields, with level before availability.
    // Swapping them would still compile, since int and bool convert into each other.
    PlayerStatsitemData(Ptr<Sprite> img, int level, bool isAvailable)
        : img(img), is_available(isAvailable), level(level) {}
};

// Declared outside OfflineVisitor, which takes it in under the name Squad, because
// OfflineVisitor_User has to know it first.
struct OfflineVisitor_Squad {
    std::string id;
    std::string name;
};
struct OfflineVisitor_User {
    std::string id;
    std::string name;
    std::string avatar;
    int vipLevel = 57;
    int hqLevel = 0;
    bool isPremium = false;
    // A new user starts with an empty squad instead of null, so its id and name can be read at
    // once, both as empty texts.
    Shared<OfflineVisitor_Squad> squad = New<OfflineVisitor_Squad>();
};
struct OfflineVisitor {  // an attack while the player was away
    using User = OfflineVisitor_User;
    using Squad = OfflineVisitor_Squad;

    int stars = 0;
    int percent = 0;
    int honey = 0;
    int flowers = 0;
    int power = 0;
    int rank = 0;
    bool topRank = false;
    // Starts out null, unlike the squad inside it.
    Shared<User> attacker;
    List<std::string> damagedBuildings;
};
struct OfflineDonation {
    std::string userId;
    int64_t date = 0;
    std::string requestId;
    int timeToReduce = 0;  // seconds
    Shared<HelpRequestMetas> objectMeta;
};
struct FamilyPerkDonations {
    int count = 0;
    int64_t timeout_start_date = 0;
    int64_t timeout_end_date = 0;

    FamilyPerkDonations() = default;
    FamilyPerkDonations(int count, int64_t start, int64_t end)
        : count(count), timeout_start_date(start), timeout_end_date(end) {}
};
struct BingoWheel {
    int stars = 0;
    double timeoutEndDate = 0;
};
struct Banner {  // a piece of news
    std::string imageUrl;
    std::string id;

    bool IsShowed() const;
    void SetIsShowed(bool showed) const;
};

struct ShopPackInfos {
    int itemId = 0;
    int amount = 0;
    std::string time;
    int64_t packageCooldown = 0;
    int64_t shieldExpired = 0;
};
struct BoughtShopPacks {
    std::string key;  // the kind of pack: "engineer"
    List<Shared<ShopPackInfos>> value;
};

// The advertising permission, which this platform doesn't ask for.
class AppTrackingPermission : public Component {
public:
    void AskForAdvertPermission() {}
    void DoubleCheckAdvertPermissions() {}
    void ProcessResults() {}
    void UpdateUserTrackingState() {}
};
