#include "game/events/daily/DailyChallengeManager.h"

#include "game/ui/widgets/Countdowns.h"

FIELDS(ItemDailyChallenge, noNumber, id, progress, goal, hqLevel, key, status, finishedTime)
FIELDS(DailyJob, expiredDate, nextUnlockedTime, dailyJobs)
FIELDS(DailyGift, expiredDate, nextUnlockedTime, dailyGifts)
FIELDS(DailyChallengeData, dailyJobs, dailyGifts, unclaimedDailyJobs, unclaimedDailyGifts, hasNewJob, hasNewGift,
       hasCompletedItems)
FIELDS(NewCompletedData, unclaimedDailyJobs, unclaimedDailyGifts)
FIELDS(DailyJobProgress, id, progress)
FIELDS(DailyChallengeManager, BASE(BaseBehaviour), refreshData, _jsonMainData)
OPERATIONS(DailyChallengeManager, GetAllData, ResetJobNotification, ResetGiftNotification, ResetUnclaimedNotification,
           RequestDailyChallenge, UpdateJobProgress, ReBuildNotification)
FIELDS(DailyChallengeNotification, type, goContent, _glow)
OPERATIONS(DailyChallengeNotification, GetNotification, UpdateNotification)
FIELDS(DailyChallengeNotificationAnim)
OPERATIONS(DailyChallengeNotificationAnim, StartAnim, CancelAnim)

void DailyChallengeManager::GetAllData() { UNBUILT; }
void DailyChallengeManager::ClaimJobsReward(const std::string& jobId, Answer callback) { UNBUILT; }
void DailyChallengeManager::ClaimDailyGiftReward(const std::string& jobId, Answer callback) { UNBUILT; }
void DailyChallengeManager::ClaimUnclaimedJobsReward(const std::string& jobId, Answer callback) { UNBUILT; }
void DailyChallengeManager::ClaimUnclaimedGiftsReward(const std::string& jobId, Answer callback) { UNBUILT; }
void DailyChallengeManager::ClaimAllGiftReward(Answer callback) { UNBUILT; }
void DailyChallengeManager::ClaimAllUnclaimedReward(Answer callback) { UNBUILT; }
void DailyChallengeManager::ResetJobNotification() { UNBUILT; }
void DailyChallengeManager::ResetGiftNotification() { UNBUILT; }
void DailyChallengeManager::ResetUnclaimedNotification() { UNBUILT; }
void DailyChallengeManager::RequestDailyChallenge(const std::string& typeDaily) { UNBUILT; }
void DailyChallengeManager::Sync(const std::string& data) { UNBUILT; }
void DailyChallengeManager::UpdateJobProgress(const std::string& data) { UNBUILT; }
void DailyChallengeManager::Notification(const std::string& type, const std::string& data) { UNBUILT; }
int64_t DailyChallengeManager::GetTimeCoolDown() const { return UNBUILT; }
void DailyChallengeManager::Schedule() { UNBUILT; }
void DailyChallengeManager::Schedule(int64_t timeToRefresh) { UNBUILT; }
bool DailyChallengeManager::GetNotification(const std::string& type) const { return UNBUILT; }
void DailyChallengeManager::SendNotification(const Shared<DailyChallengeData>& data) { UNBUILT; }
void DailyChallengeManager::RegisterNotification(Ptr<DailyChallengeNotification> noti) { UNBUILT; }
void DailyChallengeManager::UnregisterNotification(Ptr<DailyChallengeNotification> noti) { UNBUILT; }
void DailyChallengeManager::UpdateNotification(const std::string& type, bool hasNoti) { UNBUILT; }
void DailyChallengeManager::OnEnabled() {
    BaseBehaviour::OnEnabled();
    UNBUILT;
}

void DailyChallengeNotification::GetNotification() { UNBUILT; }
void DailyChallengeNotification::UpdateNotification(bool hasNotification) { UNBUILT; }
void DailyChallengeNotification::OnFirstFrame() { UNBUILT; }
void DailyChallengeNotification::OnDestroyed() { UNBUILT; }

void DailyChallengeNotificationAnim::StartAnim() { UNBUILT; }
void DailyChallengeNotificationAnim::CancelAnim() { UNBUILT; }
void DailyChallengeNotificationAnim::OnEnabled() { UNBUILT; }
void DailyChallengeNotificationAnim::OnDisabled() { UNBUILT; }
