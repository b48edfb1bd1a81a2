#include "game/events/live/EventDataModels.h"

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

Ptr<EventData> EventDataModels_Event::LocalData() const { return UNBUILT; }
bool EventDataModels_Event::InGracePeriod() const { return UNBUILT; }
EventDataModels_EventState EventDataModels_Event::CurrentState() const { return UNBUILT; }
int EventDataModels_Event::SecondsUntilNext() const { return UNBUILT; }
int EventDataModels_Event::SecondsUntilEnd() const { return UNBUILT; }
void EventDataModels_Event::CheckRewardNotification() { UNBUILT; }

namespace EventDataModels {

int HolidayEventMeta::CurrentLevel() const { return UNBUILT; }
void HolidayEventMeta::RefreshRewardListValues() { UNBUILT; }
Shared<HolidayEventReward> HolidayEventMeta::GetLevelData(int level) const { return UNBUILT; }
int HolidayEventMeta::RequiredPointsForLevel(int level) const { return UNBUILT; }
List<Shared<HolidayEventReward>> HolidayEventMeta::UnclaimedRewards() const { return UNBUILT; }

void GatherEventMeta::RefreshRewardListValues() { UNBUILT; }
List<Shared<HolidayEventReward>> GatherEventMeta::UnclaimedRewards() const { return UNBUILT; }

}  // namespace EventDataModels
