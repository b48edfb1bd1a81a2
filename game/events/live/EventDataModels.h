#pragma once
#include "game/Game.h"

class EventData;

// ---- Live events as the server sends them. All times are Unix milliseconds.

struct BigEventRewardItem {
    std::string itemType;  // "building": the id is a building's
    std::string itemId;
    int amount = 0;
    bool isPremium = false;
    int gemValue = 0;
};
struct HolidayEventReward {  // one level of a reward track
    int requirement = 0;
    int level = 0;  // from 1
    int value = 0;  // points within the level
    bool claimed = false;
    List<Shared<BigEventRewardItem>> items;  // the free one, then that of the premium pass; a single one is premium

    bool IsCompleted() const { return value >= requirement; }
    bool PremiumOnly() const { return items.Count() == 1; }
};

enum class EventDataModels_EventState { None = 0, Soon = 1, Active = 2, Grace = 3, Ended = 4, Registration = 5 };

struct EventDataModels_EventBase {
    std::string key;  // the id of the kind, maybe followed by ":" and more
    std::string name;
    std::string description;
    std::string group;

    std::string FormattedKey() const { return key.substr(0, key.find(':')); }
    // Servers may put more before these words.
    bool IsCommandCenterEvent() const { return Contains(key, "war_") || Contains(key, "ot_"); }
};

// One live event. `meta` is the player's progress in the layout of its kind; whoever needs it parses a copy of his own
// and writes it back through `GameEvents::UpdateEvent`.
struct EventDataModels_Event : EventDataModels_EventBase {
    bool active = false;
    int64_t nextAt = 0;
    int64_t endsAt = 0;
    int64_t registrationAt = 0;
    int64_t lastEndedAt = 0;
    Json meta;

    Ptr<EventData> LocalData() const;
    bool InGracePeriod() const;
    EventDataModels_EventState CurrentState() const;
    bool IsUnlocked() const;  // the headquarters are large enough to open its card
    bool CanShowInEventCenter() const { return CurrentState() != EventDataModels_EventState::None; }
    int SecondsUntilNext() const;
    int SecondsUntilEnd() const;
    void CheckRewardNotification();
    template <class T>
    Shared<T> GetMeta() const {
        return meta.IsNull() || meta.IsNone() ? nullptr : New<T>(FromJson<T>(meta));
    }
};

namespace EventDataModels {
using EventState = EventDataModels_EventState;
using EventBase = EventDataModels_EventBase;
using Event = EventDataModels_Event;

struct AllianceEventMeta {
    int points = 0;
    bool inGracePeriod = false;
    int64_t startedAt = 0;
};
struct GemRollMeta {
    int currentRoll = 0;
    int maxRolls = 0;
    int64_t resetAt = 0;

    bool HasRolls() const { return currentRoll < maxRolls; }
};
struct DefenseEventMetaCoin {
    int current = 0;
    int max = 3;
    int64_t restoreAt = 0;
    int64_t fullRestoreAt = 0;
};
struct DefenseEventMetaRewards {
    bool claimed = false;
    int local_starting_wave = 0;  // the wave of the reward before; set by the screen
    int wave = 0;
};
struct DefenseEventMeta {
    int points = 0;
    int challangePrice = 1;
    int bestTime = 0;
    int bestWave = 0;
    Shared<DefenseEventMetaCoin> coins;
    List<Shared<DefenseEventMetaRewards>> waveRewards;
};
struct HolidayEventMeta {
    bool hasPremium = false;
    bool show = true;
    int totalValue = 0;
    int value = 0;
    int lastLevel = 0;
    bool claimed = false;
    bool inGracePeriod = false;
    List<Shared<HolidayEventReward>> rewards;

    int CurrentLevel() const;
    void RefreshRewardListValues();
    Shared<HolidayEventReward> GetLevelData(int level) const;
    int RequiredPointsForLevel(int level) const;
    List<Shared<HolidayEventReward>> UnclaimedRewards() const;
};
struct GatherEventMeta {
    int totalValue = 0;
    bool inGracePeriod = false;
    int value = 0;
    int lastLevel = 0;
    List<Shared<HolidayEventReward>> rewards;

    void RefreshRewardListValues();
    List<Shared<HolidayEventReward>> UnclaimedRewards() const;
    bool IsRewardClaimed(int stage) const { return rewards[stage]->claimed; }
};
}  // namespace EventDataModels
