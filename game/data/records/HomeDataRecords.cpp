/*
 * Lists the fields of the home records for the generic JSON reading and holds the methods that
 * need the clock, the database or the badges. The longest path is that of the daily rewards: new
 * points lead to a fresh count of claimable steps, and the change in that count moves a badge. The
 * other methods only read their record and change nothing.
 */
#include "game/data/records/HomeDataRecords.h"

#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/Database.h"
#include "game/events/jobs/AchievementDatabase.h"
#include "game/events/live/ProgressRewards.h"
#include "game/events/live/UIWindowRewards.h"
#include "game/ui/badges/NotificationRegistry.h"

FIELDS(ShieldCooldowns, id, value)
FIELDS(Messages, unreadMessages, unreadVoduveMessages, unreadSystemMessages)
FIELDS(PurchaseRewardItem, amount, hqLevel)
FIELDS(PurchaseRewards, goldPurchaseRewards, oilPurchaseRewards)
FIELDS(DailyDelivery2020, repaired, tier, nextTierAvailable)
FIELDS(HomeConfig::EventConfig, key, name, description, group)
FIELDS(HomeConfig, trackSentry, allow_subscriptions, allow_payments, allow_android_payments, allow_apple_payments,
       alternative_premium, isPreProd, maxMutedPlayers, showRecruitBadge, events)
FIELDS(TraderData::Slot, itemId, price, value)
FIELDS(TraderData, arriveAt, leaveAt, bought, slots)
FIELDS(RechargeDeal, reset, level, card, progress, bonus, claimed)
FIELDS(SimpleReward, itemId, amount)
FIELDS(DailyJobServerData, id, progress, key, goal, title, description, jobType, icon, difficulty, expires, claimed,
       hqLevel, reward)
FIELDS(DailyJobReward, rewardId, points, rewards)
FIELDS(DailyMilestone, claimed, tier)
FIELDS(Milestones, dailyReset, dailyStars, dailyMilestones)
FIELDS(ServerInventoryItemm, itemId, itemType, amount)
FIELDS(EnvironmentProcessJson, endDate, totalTime, target, process_id, type)
FIELDS(EnvironmentFinishedStateJson, target, processID)
FIELDS(QueueBoostJson, active, expires)
FIELDS(TroopCloning, id, amount, level, units, started_at)
FIELDS(TroopSpawnData, id, amount, level, units)
FIELDS(TroopUpgradeData, id, level)
FIELDS(TutorialChests, chestId, used)
FIELDS(ServerDynamicVariable, key, value)

DailyDelivery2020::DailyDelivery2020(const Json& json) { ReadInto(*this, json); }

bool TraderData::HasArrived() const {
    int64_t now = TimeHelper::GameTimestamp();
    // Both ends are excluded: a trader who arrives at 1000 and leaves at 2000 is there from 1001
    // to 1999. With both times at their default of 0 the answer is false.
    return arriveAt < now && now < leaveAt;
}
Shared<TraderData::Slot> TraderData::GetTraderItemById(int id) const {
    // Gives the first slot with this item, or null if no slot has it, so callers have to check.
    for (auto& slot : slots)
        if (slot->itemId == id) return slot;
    return nullptr;
}

int RechargeDeal::TotalClaimed() const {
    // The list has a flag for each position and not just the claimed ones: {1, 0, 1} counts as 2,
    // not 3.
    return claimed.Where([](int flag) { return flag == 1; }).Count();
}

int DailyJobServerData::PointsRewarded() const {
    auto points = Database::Achievements()->points;
    // The order has to match the numbers that Difficulty gives: 0 for easy, 1 for medium, 2 for
    // hard.
    int byDifficulty[] = {points->easy, points->medium, points->hard};
    return byDifficulty[Difficulty()];
}

// Takes the last step as the highest, so the steps have to be in rising order of points. Without
// steps the result is 0.
int DailyJobReward::maxPoints() const { return rewards.Empty() ? 0 : rewards.Last()->points; }
void DailyJobReward::Refresh() {
    // Counts the steps that are reached but not yet claimed. With 50 points and steps at 20, 40
    // and 60, of which the first is claimed, the result is 1.
    SetClaimableCount(rewards.Where([&](auto& step) { return step->points <= points && !step->claimed; }).Count());
}
void DailyJobReward::SetClaimableCount(int value) {
    // The badge is moved by the difference and not set: going from 1 to 3 adds 2, and going from 3
    // to 0 removes 3. An unchanged count removes 0.
    int more = value - _prevClaimable;
    if (more > 0)
        NotificationRegistry::Instance->AddToSequence("vip_rewards", more);
    else
        NotificationRegistry::Instance->RemoveFromSequence("vip_rewards", -more);
    // Has to come after the difference is taken; otherwise it would be 0 each time and the badge
    // would never move.
    _prevClaimable = value;
}
