/*
 * Holds the day's jobs and gifts, the rewards left over from earlier, and the flags for unseen
 * news. One DailyChallengeData is shared by the manager and the challenge view: the view reads it,
 * clears its news flags and marks items in it once a claim has succeeded. Items are held by shared
 * pointer, so a status or noNumber written in one place is seen by every holder. Views follow
 * changes through onDailyChallengeChange, while badges register with the manager for their own
 * updates.
 */
#pragma once
#include "game/net/Packets.h"

class DailyChallengeNotification;
class ScheduleAction;

struct ItemDailyChallenge {  // a job or a gift
    int noNumber = 0;        // where it is shown; among the unclaimed ones 1: job, 2: gift
    std::string id;
    int progress = 0;
    int goal = 0;
    int hqLevel = 0;
    std::string key;
    std::string status;  // "inProgress", "completed" or "claimed"
    int64_t finishedTime = 0;

    void UpdateStatus() {
        // Below the goal the status is kept: 4 of 5 changes nothing, 5 of 5 gives "completed".
        if (progress >= goal) status = "completed";
    }
};
struct DailyJob {
    int64_t expiredDate = 0;
    int64_t nextUnlockedTime = 0;  // milliseconds from now
    List<Shared<ItemDailyChallenge>> dailyJobs;

    // Whole seconds with the remainder dropped: 90500 becomes 90.
    int64_t NextUnlockedTime() const { return nextUnlockedTime / 1000; }
};
struct DailyGift {
    int64_t expiredDate = 0;
    int64_t nextUnlockedTime = 0;
    List<Shared<ItemDailyChallenge>> dailyGifts;

    int64_t NextUnlockedTime() const { return nextUnlockedTime / 1000; }
};
struct DailyChallengeData {
    Shared<DailyJob> dailyJobs;
    Shared<DailyGift> dailyGifts;
    List<Shared<ItemDailyChallenge>> unclaimedDailyJobs, unclaimedDailyGifts;
    // Each flag stands for unseen news and is cleared when its tab is shown; the badges have to be
    // rebuilt after that.
    bool hasNewJob = false;
    bool hasNewGift = false;
    bool hasCompletedItems = false;
};
struct NewCompletedData {
    List<Shared<ItemDailyChallenge>> unclaimedDailyJobs, unclaimedDailyGifts;
};
struct DailyJobProgress {
    std::string id;
    int progress = 0;
};

// The day's jobs and gifts as the server knows them, their badges, and the claims.
class DailyChallengeManager : public BaseBehaviour {
public:
    static constexpr const char* DAILY_CHALLENGE_DATA = "GetAllDailyData";
    static constexpr const char* JOB_NOTIFICATION = "HasNewDailyJob";
    static constexpr const char* GIFT_NOTIFICATION = "HasNewDailyGift";
    static constexpr const char* UNCLAIMED_NOTIFICATION = "HasNewCompletedDailyItem";
    static constexpr const char* DAILYCHALLENGE_NOTIFICATION = "dailychallengeNotification";

    // Null until data has arrived; the view tests for this and calls GetAllData.
    Shared<DailyChallengeData> dailyChallengeData;
    Event<Shared<DailyChallengeData>> onDailyChallengeChange;
    List<Ref<DailyChallengeNotification>> _listNotification;
    Ref<ScheduleAction> refreshData;  // counts down to the next job or gift
    std::string _jsonMainData;

    void GetAllData();
    // The manager's data is marked by the caller's callback: the view does so on success, before
    // it redraws.
    void ClaimJobsReward(const std::string& jobId, ResponseCallback callback);
    void ClaimDailyGiftReward(const std::string& jobId, ResponseCallback callback);
    void ClaimUnclaimedJobsReward(const std::string& jobId, ResponseCallback callback);
    void ClaimUnclaimedGiftsReward(const std::string& jobId, ResponseCallback callback);
    void ClaimAllGiftReward(ResponseCallback callback);
    void ClaimAllUnclaimedReward(ResponseCallback callback);
    void ResetJobNotification();
    void ResetGiftNotification();
    void ResetUnclaimedNotification();
    void RequestDailyChallenge(const std::string& typeDaily);

    void Sync(const Json& told);
    void Sync() { Sync(Json::TryParse(_jsonMainData)); }
    void UpdateJobProgress(const Json& told);
    void Notification(const std::string& type, const Json& told);

    // The views take the result as seconds and start their countdowns from it.
    int64_t GetTimeCoolDown() const;
    void Schedule();
    void Schedule(int64_t timeToRefresh);
    bool GetNotification(const std::string& type) const;
    void SendNotification(const Shared<DailyChallengeData>& data);
    // Sends out the held data again, which is needed after a news flag has been changed in place.
    void ReBuildNotification() { SendNotification(dailyChallengeData); }
    void RegisterNotification(Ptr<DailyChallengeNotification> noti);
    void UnregisterNotification(Ptr<DailyChallengeNotification> noti);
    void UpdateNotification(const std::string& type, bool hasNoti);

    void OnCreated() override;
    void OnEnabled() override;
};

// A badge for one kind of news.
class DailyChallengeNotification : public Component {
public:
    std::string type;
    Ref<SceneObject> goContent, _glow;
    bool _hasNotification = false;

    void GetNotification();
    void UpdateNotification(bool hasNotification);

    void OnFirstFrame() override;
    void OnDestroyed() override;
};

class DailyChallengeNotificationAnim : public Component {
public:
    int uniqueId1 = -1, uniqueId2 = -1;  // the next steps of the pulse

    void StartAnim();
    void CancelAnim();

    void OnEnabled() override;
    void OnDisabled() override;
};
