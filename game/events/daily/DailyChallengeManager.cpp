/*
 * Keeps the player's daily jobs and gifts as the server last told them, asks for new ones when
 * they run out and lights the badges that point to them. Sync replaces the whole data, while
 * Notification and UpdateJobProgress change the copy at hand and do nothing before there is one.
 * Sync and Notification both raise the change event and pass the news flags on to the registered
 * badges. A countdown set from the unlock times calls GetAllData, and the next Sync sets it again.
 * A badge registers on its first frame and also reads the current state then, so it doesn't matter
 * whether the data or the badge comes first.
 */
#include "game/events/daily/DailyChallengeManager.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/events/daily/UIWindowDailyChallenge.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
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

// ---- Requests ------------------------------------------------------------------------------------------------------

static void Tell(const std::string& request) {
    // Sends an empty packet and takes no callback, so the caller learns nothing here about the
    // outcome. Without a connector the request is dropped silently.
    if (auto connector = Network::Connector()) connector->Send(request, New<DataPacket>());
}
static void Claim(const char* request, const std::string& jobId, ResponseCallback callback) {
    // An empty id leaves the field out altogether instead of sending an empty one. The two
    // requests that claim everything rely on this.
    Json fields = jobId.empty() ? Json::Object() : Json::Object("jobId", jobId);
    Network::Ask(request, fields, std::move(callback));
}

void DailyChallengeManager::GetAllData() { Tell(DAILY_CHALLENGE_DATA); }
void DailyChallengeManager::ClaimJobsReward(const std::string& jobId, ResponseCallback callback) {
    Claim("GetCompletedJobReward", jobId, std::move(callback));
}
void DailyChallengeManager::ClaimDailyGiftReward(const std::string& jobId, ResponseCallback callback) {
    Claim("GetCompletedGiftReward", jobId, std::move(callback));
}
void DailyChallengeManager::ClaimUnclaimedJobsReward(const std::string& jobId, ResponseCallback callback) {
    Claim("GetUnclaimedJobReward", jobId, std::move(callback));
}
void DailyChallengeManager::ClaimUnclaimedGiftsReward(const std::string& jobId, ResponseCallback callback) {
    Claim("GetUnclaimedGiftReward", jobId, std::move(callback));
}
void DailyChallengeManager::ClaimAllGiftReward(ResponseCallback callback) {
    Claim("GetAllGiftsRewards", "", std::move(callback));
}
void DailyChallengeManager::ClaimAllUnclaimedReward(ResponseCallback callback) {
    Claim("GetAllUnclaimedRewards", "", std::move(callback));
}
void DailyChallengeManager::ResetJobNotification() { Tell("ResetHasNewJobs"); }
void DailyChallengeManager::ResetGiftNotification() { Tell("ResetHasNewGifts"); }
void DailyChallengeManager::ResetUnclaimedNotification() { Tell("ResetHasNewItems"); }
// The argument is itself the name of the request, not a field within it.
void DailyChallengeManager::RequestDailyChallenge(const std::string& typeDaily) { Tell(typeDaily); }

// ---- What the server tells -----------------------------------------------------------------------------------------

void DailyChallengeManager::Sync(const Json& told) {
    // Anything but an object is ignored, and the data known so far stays in place.
    if (!told.IsObject()) return;
    // A new object takes the place of the old one, so a pointer kept from an earlier change event
    // no longer follows what happens here.
    dailyChallengeData = New<DailyChallengeData>(FromJson<DailyChallengeData>(told));
    Schedule();  // an open screen shows the time that is left
    onDailyChallengeChange.Raise(dailyChallengeData);
    SendNotification(dailyChallengeData);
}

// Changes one job in place and reloads the open view directly. It neither raises the change event
// nor touches the badges. An id that isn't among the known jobs is ignored.
void DailyChallengeManager::UpdateJobProgress(const Json& told) {
    auto progress = FromJson<DailyJobProgress>(told);
    if (!dailyChallengeData || !dailyChallengeData->dailyJobs) return;
    auto job = dailyChallengeData->dailyJobs->dailyJobs.Find([&](auto& one) { return one->id == progress.id; });
    if (!job) return;
    (*job)->progress = progress.progress;
    (*job)->UpdateStatus();
    auto window = GameUI::GetWindow<UIWindowDailyChallenge>();
    if (auto view = window ? window->ViewInstance<UIDailyChallengeView>() : nullptr) view->ReloadData();
}

static void AddNew(List<Shared<ItemDailyChallenge>>& known, const List<Shared<ItemDailyChallenge>>& more) {
    // Items are compared by key, and those just added count as well. Known keys a and b with b, c
    // and c coming in give a, b and c; the known b keeps its own progress.
    for (auto& item : more)
        if (!known.Any([&](auto& one) { return one->key == item->key; })) known.Add(item);
}
// What comes before the first answer stands in that answer, too.
void DailyChallengeManager::Notification(const std::string& type, const Json& told) {
    if (!dailyChallengeData) return;
    auto& known = *dailyChallengeData;
    if (type == GIFT_NOTIFICATION) {
        known.hasNewGift = true;
        // The first answer may have come without this group, so an empty one is made to take the
        // new items.
        if (!known.dailyGifts) known.dailyGifts = New<DailyGift>();
        AddNew(known.dailyGifts->dailyGifts, FromJson<DailyGift>(told).dailyGifts);
    } else if (type == JOB_NOTIFICATION) {
        known.hasNewJob = true;
        if (!known.dailyJobs) known.dailyJobs = New<DailyJob>();
        AddNew(known.dailyJobs->dailyJobs, FromJson<DailyJob>(told).dailyJobs);
    } else if (type == UNCLAIMED_NOTIFICATION) {
        known.hasCompletedItems = true;
        auto completed = FromJson<NewCompletedData>(told);
        known.unclaimedDailyJobs.AddRange(completed.unclaimedDailyJobs);
        known.unclaimedDailyGifts.AddRange(completed.unclaimedDailyGifts);
    }
    // Reached for an unknown type too: the data is then unchanged, but badges and listeners are
    // told again.
    SendNotification(dailyChallengeData);
    onDailyChallengeChange.Raise(dailyChallengeData);
}

// ---- The next refresh ----------------------------------------------------------------------------------------------

int64_t DailyChallengeManager::GetTimeCoolDown() const { return refreshData->GetTimeLeft(); }
void DailyChallengeManager::Schedule() {
    // The data must be there already: Sync has just set it and OnEnabled checks for it. The group
    // that unlocks first decides, so 100 seconds for jobs and 40 for gifts give a countdown of 42.
    // If either group is missing, the countdown stays as it was.
    auto& jobs = dailyChallengeData->dailyJobs;
    auto& gifts = dailyChallengeData->dailyGifts;
    // Whoever asks before the day is over gets the same ones again. Both seconds may have been cut short.
    if (jobs && gifts) Schedule(std::min(jobs->NextUnlockedTime(), gifts->NextUnlockedTime()) + 2);
}
void DailyChallengeManager::Schedule(int64_t timeToRefresh) {
    // Times that have long passed set no countdown, which keeps old data from causing one request
    // after another. With the 2 seconds added, an unlock time of -1 still gives 1 and is
    // scheduled, while -2 gives 0 and is not.
    if (timeToRefresh < 1) return;
    refreshData->SetCountdownTime(timeToRefresh);
    refreshData->SetCountDownToZeroCallback([this] { GetAllData(); });
}
void DailyChallengeManager::OnCreated() {
    BaseBehaviour::OnCreated();
    // A countdown that is already set is kept; otherwise one is added to the manager's own object.
    if (!refreshData) refreshData = Object()->Add<ScheduleAction>();
}
void DailyChallengeManager::OnEnabled() {
    BaseBehaviour::OnEnabled();
    // Works the countdown out again from the stored data when the manager is enabled once more. On
    // the first start there is no data yet, and Sync does it later.
    if (dailyChallengeData) Schedule();
}

// ---- Badges --------------------------------------------------------------------------------------------------------

static bool HasNews(const DailyChallengeData& data, const std::string& type) {
    if (type == DailyChallengeManager::JOB_NOTIFICATION) return data.hasNewJob;
    if (type == DailyChallengeManager::GIFT_NOTIFICATION) return data.hasNewGift;
    if (type == DailyChallengeManager::UNCLAIMED_NOTIFICATION) return data.hasCompletedItems;
    // The general badge stands for all three flags. With only hasNewGift set, the gift badge and
    // the general one light up and the other two stay dark. An unknown type gives false.
    bool any = data.hasNewJob || data.hasNewGift || data.hasCompletedItems;
    return type == DailyChallengeManager::DAILYCHALLENGE_NOTIFICATION && any;
}
bool DailyChallengeManager::GetNotification(const std::string& type) const {
    return dailyChallengeData && HasNews(*dailyChallengeData, type);
}
void DailyChallengeManager::SendNotification(const Shared<DailyChallengeData>& data) {
    if (!data) return;
    // Each type is sent its value even when it is false, since that is what turns a badge off
    // again.
    for (const char* type : {JOB_NOTIFICATION, GIFT_NOTIFICATION, UNCLAIMED_NOTIFICATION, DAILYCHALLENGE_NOTIFICATION})
        UpdateNotification(type, HasNews(*data, type));
}
void DailyChallengeManager::RegisterNotification(Ptr<DailyChallengeNotification> noti) {
    // One live badge is held for each type. Entries whose badge has been destroyed don't count, so
    // a rebuilt screen can register its badge anew.
    if (!_listNotification.Any([&](auto& badge) { return badge && badge->type == noti->type; }))
        _listNotification.Add(noti);
}
void DailyChallengeManager::UnregisterNotification(Ptr<DailyChallengeNotification> noti) {
    // Clears out destroyed badges along with the one that is leaving.
    _listNotification.RemoveAll([&](auto& badge) { return !badge || badge == noti; });
}
void DailyChallengeManager::UpdateNotification(const std::string& type, bool hasNoti) {
    for (auto& badge : _listNotification)
        if (badge && badge->type == type) badge->UpdateNotification(hasNoti);
}

static Ptr<DailyChallengeManager> Manager() { return Managers::DailyChallengeManager(); }
void DailyChallengeNotification::GetNotification() {
    if (auto manager = Manager()) UpdateNotification(manager->GetNotification(type));
}
void DailyChallengeNotification::UpdateNotification(bool hasNotification) {
    // The state is stored even if neither of the two optional objects is set.
    _hasNotification = hasNotification;
    if (goContent) goContent->SetActive(hasNotification);
    if (_glow) _glow->SetActive(hasNotification);
}
void DailyChallengeNotification::OnFirstFrame() {
    // Registering brings later changes; the call after it fetches what was told before this badge
    // existed.
    if (auto manager = Manager()) manager->RegisterNotification(this);
    GetNotification();
}
void DailyChallengeNotification::OnDestroyed() {
    // The manager may already be gone when the badge is destroyed, in which case there is no list
    // to leave.
    if (auto manager = Manager()) manager->UnregisterNotification(this);
}

// ---- The pulse of a badge ------------------------------------------------------------------------------------------

void DailyChallengeNotificationAnim::StartAnim() {
    // Ends any running pulse first, so that two chains never work on the same object.
    CancelAnim();
    Tweens::Scale(Object(), 1.06f, 0.33f).Easing(engine::Ease::BackIn);
    // The growth takes 0.33, so the badge rests for 0.07 at full size before it shrinks. Shrinking
    // takes 0.23 and then everything starts over, which makes a beat of 0.63.
    uniqueId1 = Tweens::After(0.4f, this, [this] {
        Tweens::Scale(Object(), 1, 0.23f).Easing(engine::Ease::BackIn);
        uniqueId2 = Tweens::After(0.23f, this, [this] { StartAnim(); });
    });
}
void DailyChallengeNotificationAnim::CancelAnim() {
    // Both timers have to go, since either one would carry the chain on. The scale is then put
    // back to 1, because a pulse can be cut off while the badge is enlarged.
    Tweens::Cancel(uniqueId1);
    Tweens::Cancel(uniqueId2);
    uniqueId1 = uniqueId2 = -1;
    Tweens::Cancel(Object());
    Object()->SetLocalScale(1);
}
void DailyChallengeNotificationAnim::OnEnabled() { StartAnim(); }
// The pulse renews itself without end, so it has to be stopped here.
void DailyChallengeNotificationAnim::OnDisabled() { CancelAnim(); }
