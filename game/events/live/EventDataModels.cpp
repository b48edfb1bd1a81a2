/*
 * Works out what a live event means for the player: its state from flags and times, whether it is
 * unlocked, and which rewards deserve a badge. Progress stays as raw JSON in `meta`; it is read
 * directly for the grace flag, and parsed into a struct where a kind needs more. On a reward track
 * the refresh that fills the level values has to run before the unclaimed levels are picked, since
 * completion compares those values with the requirements.
 */
#include "game/events/live/EventDataModels.h"

#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/EventDatabase.h"
#include "game/data/player/Player.h"
#include "game/events/live/EventData.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

ENUM(EventDataModels_EventState, None, Soon, Active, Grace, Ended, Registration)
FIELDS(BigEventRewardItem, itemType, itemId, amount, isPremium, gemValue)
FIELDS(HolidayEventReward, requirement, level, value, claimed, items)
FIELDS(EventDataModels_EventBase, key, name, description, group)
FIELDS(EventDataModels_Event, BASE(EventDataModels_EventBase), active, nextAt, endsAt, registrationAt, lastEndedAt,
       meta)
namespace EventDataModels {
FIELDS(AllianceEventMeta, points, inGracePeriod, startedAt)
FIELDS(GemRollMeta, currentRoll, maxRolls, resetAt)
FIELDS(DefenseEventMetaCoin, current, max, restoreAt, fullRestoreAt)
FIELDS(DefenseEventMetaRewards, claimed, local_starting_wave, wave)
FIELDS(DefenseEventMeta, points, challangePrice, bestTime, bestWave, coins, waveRewards)
FIELDS(HolidayEventMeta, hasPremium, show, totalValue, value, lastLevel, claimed, inGracePeriod, rewards)
FIELDS(GatherEventMeta, totalValue, inGracePeriod, value, lastLevel, rewards)

}  // namespace EventDataModels

Ptr<EventData> EventDataModels_Event::LocalData() const { return Database::Events()->GetEventDataById(key); }
bool EventDataModels_Event::InGracePeriod() const { return meta["inGracePeriod"].Bool(); }
EventDataModels_EventState EventDataModels_Event::CurrentState() const {
    using enum EventDataModels_EventState;
    // The upper bound is left out, so the first instant of the next week doesn't count as this
    // one. A time of 0 lies before the range.
    auto isThisWeek = [from = TimeUtility::GetMonday(0), to = TimeUtility::GetMonday(1)](int64_t time) {
        return from <= time && time < to;
    };
    // The order decides when several conditions hold: a running event is Active even if its
    // registration time has passed, and one in its grace period stays Grace although its next
    // start falls in this week. None keeps it out of the event center.
    if (active) return Active;
    if (registrationAt != 0 && registrationAt < TimeHelper::GameTimestamp()) return Registration;
    if (InGracePeriod()) return Grace;
    if (isThisWeek(nextAt)) return Soon;
    return isThisWeek(lastEndedAt) ? Ended : None;
}
bool EventDataModels_Event::IsUnlocked() const {
    auto definition = LocalData();
    return definition && Player::EventCenterUnlocked() && Player::HeadquarterLevel() >= definition->requiredCoreLevel;
}
int EventDataModels_Event::SecondsUntilNext() const { return int(TimeUtility::SecondsUntil(nextAt)); }
int EventDataModels_Event::SecondsUntilEnd() const { return int(TimeUtility::SecondsUntil(endsAt)); }

static void AnnounceWaves(const std::string& event, const EventDataModels::DefenseEventMeta& meta) {
    // The badge is named by the reward's index, not by its wave, and `TakeOffRewards` removes it
    // by that index. With unclaimed rewards at waves 5, 10 and 15 and a best wave of 12, badges 0
    // and 1 are set.
    for (int i = 0; i < meta.waveRewards.Count(); i++)
        if (meta.bestWave >= meta.waveRewards[i]->wave && !meta.waveRewards[i]->claimed)
            NotificationRegistry::Instance->AddToSequence(event, 1, 2, ToText(i), true);
}
void EventDataModels_Event::CheckRewardNotification() {
    auto badges = NotificationRegistry::Instance;
    if (!badges || !meta.IsObject()) return;
    if (key == "defense_event" || key == "zombie_defense_event")
        return AnnounceWaves(key, FromJson<EventDataModels::DefenseEventMeta>(meta));
    if (key == AllianceChallengeEventData::xmas_challenge_event) return badges->CheckXmasChallangeNotifications(meta);
    std::string gemRoll;
    auto home = WorldManager::PrimaryWorld();
    // The home world names its special roll in `gemRoll`, and just the event with that key goes
    // on. A shared record is needed for the call, hence the copy of this one.
    if (home && home->SpecialGemRollIsActive(gemRoll) && gemRoll == FormattedKey())
        badges->CheckGemRollNotifs(New<EventDataModels_Event>(*this), meta);
}

namespace EventDataModels {

using Levels = List<Shared<HolidayEventReward>>;

// The levels before the last one are full, and that one holds what was gathered since.
static void FillLevels(const Levels& levels, int lastLevel, int value) {
    // With `lastLevel` 3 and `value` 40, levels 1 and 2 get their whole requirement, level 3 gets
    // 40, and level 4 keeps the value it had.
    for (auto& level : levels) {
        if (level->level < lastLevel) level->value = level->requirement;
        if (level->level == lastLevel) level->value = value;
    }
}
static Levels Unclaimed(const Levels& levels) {
    return levels.Where([](auto& level) { return !level->claimed && level->IsCompleted(); });
}

int HolidayEventMeta::CurrentLevel() const {
    // Stops at the first level that isn't completed, so the list must be in level order. If levels
    // 1, 2 and 4 are completed the result is 2; an empty list gives 0.
    int completed = 0;
    while (completed < rewards.Count() && rewards[completed]->IsCompleted()) completed++;
    return completed;
}
void HolidayEventMeta::RefreshRewardListValues() { FillLevels(rewards, lastLevel, value); }
Shared<HolidayEventReward> HolidayEventMeta::GetLevelData(int level) const {
    auto found = rewards.Find([&](auto& reward) { return reward->level == level; });
    return found ? *found : nullptr;
}
int HolidayEventMeta::RequiredPointsForLevel(int level) const {
    // Requirements are taken as running totals here: with 100 and then 250, level 2 needs 250 -
    // 100 = 150 and level 1 its own 100. `level` must lie between 1 and the number of rewards.
    return rewards[level - 1]->requirement - (level > 1 ? rewards[level - 2]->requirement : 0);
}
Levels HolidayEventMeta::UnclaimedRewards() const { return Unclaimed(rewards); }

void GatherEventMeta::RefreshRewardListValues() { FillLevels(rewards, lastLevel, value); }
Levels GatherEventMeta::UnclaimedRewards() const { return Unclaimed(rewards); }

}  // namespace EventDataModels
