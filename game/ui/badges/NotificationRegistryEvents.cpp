/*
 * Decides when live events and alliance wars have something waiting, and raises or lowers it
 * through AddToSequence and RemoveFromSequence. Checks can run repeatedly, so several kinds keep a
 * mark of what they have raised and change the count just when the mark flips; others let the
 * library turn duplicates away. For wars the marks of what was raised live in the registry, while
 * what was seen is saved on the device. CheckWar compares the game time with the phases, and
 * opening or ending a war takes the badges back.
 */
#include "game/alliance/war/AllianceWar.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/EventDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/events/kinds/HolidayEventWorldObject.h"
#include "game/events/kinds/UIWindowXmasChallengeEvent.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"
#include "game/worldentry/worlds/WorldManager.h"

// What waits in the live events and in alliance wars.

using EventDataModels::EventState;
using LiveEvent = EventDataModels_Event;

// ---- The event centre ----------------------------------------------------------------------------------------------

void NotificationRegistry::OnTimeToInitializeNotifs() {
    for (auto& chest : Player::Current()->freeChests) chest->UpdateNotif();
    OnInitWeekly();
    auto file = FileSaveManager::LoadSettings<FileSaveManager::Events>("Events");
    auto& seen = file.seenEvents;
    // A seen event is forgotten when it is gone, inactive or has another end than the one noted.
    // Without a noted end its own end is compared with itself, so it stays seen.
    auto isOver = [&](auto& key) {
        auto event = GameEvents::FindEvent(key);
        return !event || !event->active || file.ends.Get(key, event->endsAt) != event->endsAt;
    };
    if (seen.RemoveAll(isOver) > 0) file.Save();  // phones end games without a word; the next run is new again
    // Comes after the cleaning, so that an event in a new run is no longer among the seen and is
    // announced again.
    for (auto& event : GameEvents::Events) {
        if (!event->active || !event->IsUnlocked()) continue;
        if (event->group == "gather") CheckGatherEventNotification(event);
        if (event->LocalData()->notify && !seen.Contains(event->key) && !Contains(event->key, "halloween_roll_event"))
            AddEventCenterNotif(event->key);
    }
}

// Those that nobody has looked at yet. One that begins again meanwhile is still one.
static Session<Set<std::string>> newEvents;

void NotificationRegistry::AddEventCenterNotif(const std::string& id) {
    auto event = GameEvents::FindEvent(id);
    bool isLocked = event && !event->IsUnlocked();  // it is announced with the headquarters that it needs
    // Add is true just for an id that wasn't in the set, so repeated calls raise the badge once.
    // An id that no event is found for is not held back as locked.
    if (!isLocked && newEvents.Add(id)) AddToSequence("event_center", 1, 2, id);
}
void NotificationRegistry::RemoveEvenCenterNotif(const std::string& id) {
    if (newEvents.Remove(id)) RemoveFromSequence("event_center", 1, 2, id);
}

// ---- Rewards -------------------------------------------------------------------------------------------------------

static void CheckRewardTrack(NotificationRegistry& badges, const LiveEvent& event, const std::string& sequence,
                             int position) {
    auto track = event.GetMeta<EventDataModels::HolidayEventMeta>();
    if (!track || !event.CanShowInEventCenter()) return;
    // Premium rewards wait only for owners of the premium track. The last argument excludes
    // duplicates, so repeating the check doesn't raise the same level again.
    for (auto& reward : track->UnclaimedRewards())
        if (!reward->PremiumOnly() || track->hasPremium)
            badges.AddToSequence(sequence, 1, position, ToText(reward->level), true);
}

void NotificationRegistry::CheckEventNotifs() {
    // The number is the position in the shared sequence at which the reward's level is filled in;
    // a wrong one would raise a badge under another id.
    static const Map<std::string, int> tracks = {{"new_player_event", 4}, {"together_we_rise", 1}};
    static const Map<std::string, std::string> tokens = {// what is redeemed there
                                                         {"anniversary", "121"},
                                                         {"xmas_tree_event", "110"},
                                                         {"easter_event", "112"},
                                                         {"halloween_holo", "120"}};
    for (auto& event : GameEvents::Events) {
        if (auto position = tracks.Find(event->key))
            CheckRewardTrack(*this, *event, "event_together_we_rise", *position);
        if (auto token = tokens.Find(event->key)) {
            AddHolidayEventNotif(event->key, Player::Inventory()->GetItemCount(*token));
            CheckRewardTrack(*this, *event, event->key, 2);
        }
        // Tracks and tokens are handled before this test, because they judge the event's state
        // themselves; what follows needs an active event with its data present.
        if (!event->active || !event->meta.Present()) continue;
        if (event->group == "gather")
            CheckGatherEventNotification(event);
        else if (event->key == DiceRollEventData::dice_roll_event)
            CheckDiceRollNotifs(event);
    }
}

void NotificationRegistry::AddHolidayEventNotif(const std::string& eventId, int amount) {
    for (auto& event : GameEvents::Events)
        if (event->key == eventId && event->CurrentState() == EventState::Active && event->IsUnlocked())
            return AddToSequence(eventId + "_redeem", amount);
}
// Tokens that were found since don't wait there.
void NotificationRegistry::RemoveHolidayEventNotif(const std::string& eventId) {
    if (NotificationLibrary.Get(Format("EventCenter/{0}/Redeem", eventId), 0) > 0)
        RemoveFromSequence(eventId + "_redeem", 1);
}

void NotificationRegistry::CheckGatherEventNotification(const Shared<LiveEvent>& item) {
    auto track = item->GetMeta<EventDataModels::GatherEventMeta>();
    if (!track || !item->IsUnlocked()) return;
    track->RefreshRewardListValues();
    List<bool>& announced = GatherEventNotificationStorage.Need(item->key);
    for (int i = 0; i < track->rewards.Count(); i++) {
        // The list grows along with the loop: when i equals its length one entry is missing, so
        // one Add keeps announced[i] valid. With 2 entries and 4 rewards it grows at i = 2 and i =
        // 3.
        if (i == announced.Count()) announced.Add(false);
        auto& reward = *track->rewards[i];
        if (reward.claimed || !reward.IsCompleted() || announced[i]) continue;
        AddToSequence(item->key, 1, 1, ToText(reward.level), true);
        announced[i] = true;
    }
}

// ---- Dice and gems -------------------------------------------------------------------------------------------------

void NotificationRegistry::CheckDiceRollNotifs(const Shared<LiveEvent>& item) {
    auto definition = As<DiceRollEventData>(Database::Events()->GetEventDataById(item->key));
    // hasNotifAdded is set by the last operand, which isn't reached when the definition is missing
    // or the roll costs something. Moved forward, it would be set without a badge and block the
    // free roll's later announcement.
    if (!definition || definition->Data()->price != 0 || std::exchange(hasNotifAdded, true)) return;
    AddToSequence("free_dice_roll_spin", 1);
}
void NotificationRegistry::OnSpinDice() {
    if (hasNotifAdded) RemoveFromSequence("free_dice_roll_spin", 1);
}

void NotificationRegistry::CheckGemRollNotifs(const Shared<LiveEvent>& ev, const Json& data) {
    bool isActive = ev && data.IsObject() && ev->CurrentState() == EventState::Active && ev->IsUnlocked();
    if (!isActive) return ClearGemRollNotifications();
    if (FromJson<EventDataModels::GemRollMeta>(data).currentRoll == 0) ForceGemRollNotif();
}
static std::string GemRollOfTheBase() { return WorldManager::PrimaryWorld()->SpecialGemRollEvent->eventData->id; }
void NotificationRegistry::ForceGemRollNotif() {
    if (!std::exchange(didScheduleFreeSpin, true)) AddToSequence("gem_roll_world_icon", 1, 3, GemRollOfTheBase());
}
void NotificationRegistry::ClearGemRollNotifications() {
    // GemRollOfTheBase is asked only when something was raised, so a call with no badge up doesn't
    // touch the world or its event.
    if (std::exchange(didScheduleFreeSpin, false)) RemoveFromSequence("gem_roll_world_icon", 1, 3, GemRollOfTheBase());
}

// ---- The Christmas challenge ---------------------------------------------------------------------------------------

void NotificationRegistry::CheckXmasChallangeNotifications(const Json& data) {
    if (!data.IsObject()) return;
    auto challenge = FromJson<UIWindowXmasChallengeEvent_XmasChallangeMeta>(data);
    // No more images are looked at than there are flags: of 5 images the first 3. The index is
    // both the flag and the badge's value, so it must mean the same image in OnClaimXmasImage.
    for (int i = 0; i < std::min<int>(challenge.images.Count(), std::size(didLaunchChallangeEventNotif)); i++) {
        auto& image = *challenge.images[i];
        if (!image.claimable || image.claimed)
            OnClaimXmasImage(i);
        else if (!std::exchange(didLaunchChallangeEventNotif[i], true))
            AddToSequence("xmas_challenge_event_image", 1, 2, ToText(i));
    }
    for (int i = 0; i < std::min<int>(challenge.tasks.Count(), std::size(challengeEventTasks)); i++) {
        if (challenge.tasks[i]->tasks.Empty()) continue;
        // The first task of a group stands for it. With a requirement of 5, a value of 4 lowers
        // the badge and 5 raises it, unless it was claimed.
        auto& task = *challenge.tasks[i]->tasks[0];
        if (task.claimed || task.value < task.requirement)
            OnCompleXmasTask(i, task.key);
        else if (!std::exchange(challengeEventTasks[i], true))
            AddToSequence("xmas_challenge_event_task", 1, 2, task.key);
    }
}
void NotificationRegistry::OnClaimXmasImage(int index) {
    if (index < int(std::size(didLaunchChallangeEventNotif)) &&
        std::exchange(didLaunchChallangeEventNotif[index], false))
        RemoveFromSequence("xmas_challenge_event_image", 1, 2, ToText(index));
}
void NotificationRegistry::OnCompleXmasTask(int index, const std::string& key) {
    if (index < int(std::size(challengeEventTasks)) && std::exchange(challengeEventTasks[index], false))
        RemoveFromSequence("xmas_challenge_event_task", 1, 2, key);
}

// ---- Alliance wars -------------------------------------------------------------------------------------------------

using Registry = NotificationRegistry;
using War = AllianceWarNotificationStorageItem;
static constexpr const char* WarFile = "AllianceWarNotifications";
static constexpr int64_t Hour = 3'600'000;

// What is told of a war: whether its badge is raised now, and whether the player has seen it.
struct Announcement {
    // Pointers to members let the same functions work on all five kinds: this one picks the map in
    // the registry, the next the flag in the saved war.
    Map<std::string, bool> Registry::*raised;
    bool War::*seen;
};
static constexpr Announcement Registration{&Registry::didScheduleRegStarted, &War::regStartedSeen};
static constexpr Announcement PreparationSoon{&Registry::didSchedulePrepSoonStarted, &War::prepSoonSeen};
static constexpr Announcement Preparation{&Registry::didSchedulePrepStarted, &War::prepStartedSeen};
static constexpr Announcement BattleSoon{&Registry::didScheduleBatSoonStarted, &War::batpSoonSeen};
static constexpr Announcement Battle{&Registry::didScheduleBatStarted, &War::batStartedSeen};
// Registration must stay first: CheckWar knows it by the address of the first entry and treats the
// rest as meant for participants. The entries are copies, so comparing with &Registration would
// not match.
static constexpr Announcement announcements[] = {Registration, PreparationSoon, Preparation, BattleSoon, Battle};

static War& WarIn(AllianceWarNotificationStorage& stored, const std::string& warId) {
    for (auto& war : stored.items)
        if (war.warId == warId) return war;
    stored.items.Add({warId});
    return stored.items.Last();
}
static void Announce(Registry& badges, const War& war, const Announcement& what, bool isTime) {
    bool& raised = (badges.*what.raised)[war.warId];
    // The mark is set only if it is time and the player hasn't seen it, so a phase that comes
    // later can still be announced. Nothing is lowered here when the time is over; TakeBack does
    // that.
    if (!isTime || war.*what.seen || std::exchange(raised, true)) return;
    badges.AddToSequence("alliance_war_notif", 1);
}
// Tells whether a badge was up, which OnOpenedAllianceWar needs to mark just what had been raised.
static bool TakeBack(Registry& badges, const War& war, const Announcement& what) {
    if (!std::exchange((badges.*what.raised)[war.warId], false)) return false;
    badges.RemoveFromSequence("alliance_war_notif", 1);
    return true;
}

void NotificationRegistry::EnsureKeys(const std::string& warId) {
    for (auto& what : announcements) (this->*what.raised).Need(warId);
}

static bool TakesPart(const AllianceWarVideoCard_AllianceWarCardMeta& meta) {
    if (meta.playerIsReg && meta.allianceIsReg) return true;
    auto war = AllianceWar::GetAllianceWarData(meta.warId);
    return war && war->PlayerIsRegistered(Player::Current()->id);
}

void NotificationRegistry::CheckAllianceWarNotifications() {
    // Going on without events would also leave running empty, and the removal below would wipe
    // what was seen of every war.
    if (GameEvents::Events.Empty()) return;  // the game begins, and doesn't know them yet
    auto stored = FileSaveManager::LoadSettings<AllianceWarNotificationStorage>(WarFile);
    List<std::string> running;
    for (auto& event : GameEvents::WarEvents()) {
        auto meta = event->GetMeta<WarMeta>();
        if (!meta || !meta->HasValidTimeData() || !meta->preparation || !meta->battle || meta->IsInactive()) continue;
        running.Add(meta->warId);
        CheckWar(*meta, WarIn(stored, meta->warId), AllianceWar::HasAccessToRegister(), TakesPart(*meta));
    }
    stored.items.RemoveAll([&](const War& war) { return !running.Contains(war.warId); });
    FileSaveManager::SaveRecord(stored, WarFile);
}
void NotificationRegistry::CheckWar(const WarMeta& meta, const War& war, bool mayRegister, bool takesPart) {
    EnsureKeys(war.warId);
    int64_t now = TimeHelper::GameTimestamp();
    // The end is not part of the span, so neighbours don't overlap. For a preparation that starts
    // at 10,000,000, the early notice holds from 6,400,000 to 9,999,999.
    auto within = [now](int64_t from, int64_t to) { return from <= now && now < to; };
    // Registration depends on the right to register, the rest on taking part. TakeBack doesn't
    // mark them as seen, so they can be announced again if the player regains the right in time.
    for (auto& what : announcements)  // of a family that the player has left
        if (!(&what == announcements ? mayRegister : takesPart)) TakeBack(*this, war, what);
    Announce(*this, war, Registration, mayRegister && within(GetRegStartDate(meta), GetRegEndDate(meta)));
    if (!takesPart) return;
    // The first condition holds the notice back until registration has begun, which matters when
    // that is less than an hour before the preparation.
    Announce(*this, war, PreparationSoon,
             GetRegStartDate(meta) < now && within(GetPrepPhaseStart1HourBefore(meta), GetPrepPhaseStart(meta)));
    Announce(*this, war, Preparation,
             GetRegEndDate(meta) < now && within(GetPrepPhaseStart(meta), GetPrepPhaseEnd(meta)));
    // If preparation starts at minute 60 and battle at minute 100, the hour before battle begins
    // at 40, but the notice waits until after 60.
    Announce(*this, war, BattleSoon,
             GetPrepPhaseStart(meta) < now && within(GetBatPhaseStart1HourBefore(meta), GetBatPhaseStart(meta)));
    Announce(*this, war, Battle, GetPrepPhaseEnd(meta) < now && within(GetBatPhaseStart(meta), GetBatPhaseEnd(meta)));
}

void NotificationRegistry::OnOpenedAllianceWar(const std::string& warId) {
    auto stored = FileSaveManager::LoadSettings<AllianceWarNotificationStorage>(WarFile);
    EnsureKeys(warId);
    War& war = WarIn(stored, warId);
    // Just what was raised becomes seen; the phases still to come keep their announcements.
    for (auto& what : announcements)
        if (TakeBack(*this, war, what)) war.*what.seen = true;
    FileSaveManager::SaveRecord(stored, WarFile);
}
void NotificationRegistry::OnWarEnded(const std::string& warId) {
    auto stored = FileSaveManager::LoadSettings<AllianceWarNotificationStorage>(WarFile);
    EnsureKeys(warId);
    War& war = WarIn(stored, warId);
    for (auto& what : announcements) {
        TakeBack(*this, war, what);
        // Set for all phases, raised or not, so that a check that still finds the war's event
        // doesn't announce any of them.
        war.*what.seen = true;
    }
    FileSaveManager::SaveRecord(stored, WarFile);
}

int64_t NotificationRegistry::GetRegStartDate(const WarMeta& meta) const { return meta.registration->start; }
int64_t NotificationRegistry::GetRegEndDate(const WarMeta& meta) const { return meta.registration->end; }
int64_t NotificationRegistry::GetPrepPhaseStart1HourBefore(const WarMeta& meta) const {
    return meta.preparation->start - Hour;
}
int64_t NotificationRegistry::GetPrepPhaseStart(const WarMeta& meta) const { return meta.preparation->start; }
int64_t NotificationRegistry::GetPrepPhaseEnd(const WarMeta& meta) const { return meta.preparation->end; }
int64_t NotificationRegistry::GetBatPhaseStart1HourBefore(const WarMeta& meta) const {
    return meta.battle->start - Hour;
}
int64_t NotificationRegistry::GetBatPhaseStart(const WarMeta& meta) const { return meta.battle->start; }
int64_t NotificationRegistry::GetBatPhaseEnd(const WarMeta& meta) const { return meta.battle->end; }
