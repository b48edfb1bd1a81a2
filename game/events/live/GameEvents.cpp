/*
 * Keeps the session's list of live events in step with the server and carries each change to the
 * badges, the home screen buttons, the home world and the open windows. A whole list goes through
 * `InitEvents`, which also sets timers for the next changes; when one fires, `ReadAgain` asks for
 * the list and the answer ends in `InitEvents` again. Pushes about a single event change its
 * record directly. A record already known is overwritten in place, so whoever holds it sees the
 * new data.
 */
#include "game/events/live/GameEvents.h"

#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/events/kinds/HolidayEventWorldObject.h"
#include "game/events/kinds/UIPopupGatherEvent.h"
#include "game/events/kinds/UIWindowAllianceChallengeEvent.h"
#include "game/events/kinds/UIWindowAllianceShowdownEvent.h"
#include "game/events/kinds/UIWindowBigEvent.h"
#include "game/events/kinds/UIWindowDefenseEvent.h"
#include "game/events/kinds/UIWindowDiceRollEvent.h"
#include "game/events/kinds/UIWindowGemRollEvent.h"
#include "game/events/kinds/UIWindowHolidayEvent.h"
#include "game/events/kinds/UIWindowXmasChallengeEvent.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/UIWindowEventCenter.h"
#include "game/hud/HomeUI.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/RewardItemUtility.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

using EventDataModels::EventState;
using EventDataModels::HolidayEventMeta;
using LiveEvent = EventDataModels_Event;

FIELDS(RemoveEventResponseRewardContainerItem, item, amount)
FIELDS(RemoveEventResponseRewardContainer, level, items)
FIELDS(GameEvents_RemoveEventResponse, rewards)

Session<List<Shared<LiveEvent>>> GameEvents::Events;
// These are ids of timers, not of events. `WaitForChanges` cancels them all before it sets new
// ones.
Session<List<int>> GameEvents::delayedEventIds;

// In milliseconds, like the event times: 24 * 60 * 60 * 1000.
static constexpr int64_t day = 86'400'000;
static constexpr const char* NewPlayers = "new_player_event";
// Both kinds put their badges into the sequence "event_together_we_rise" and differ in this
// number. Adding and removing must use the same one; `ReceiveLeftRewards` has the 4 written out,
// so change both together.
static const Map<std::string, int> bigEvents{{NewPlayers, 4}, {"together_we_rise", 1}};  // and where their badges stand
static const Set<std::string> holidays{"xmas_tree_event", "anniversary", "easter_event", "halloween_holo"};

// The key must match as a whole, unlike in `EventIsActive`. The result is null if there is no such
// event.
Shared<LiveEvent> GameEvents::FindEvent(const std::string& key) {
    auto event = Events.Find([&](auto& one) { return one->key == key; });
    return event ? *event : nullptr;
}

static void ShowNewPlayerButton(bool shown, int64_t endsAt = 0) {
    auto home = HudManager::Instance ? HudManager::Instance->Home.Get() : nullptr;
    if (!home || !home->newPlayerEventButton) return;
    home->newPlayerEventButton->Object()->SetActive(shown);
    if (!shown || !home->newPlayerEventTimer) return;
    // This runs again with each new list, so the handler is removed before it is added; otherwise
    // the end of the countdown would call it several times.
    home->newPlayerEventTimer->EventToCall.Remove(&GameEvents::ReadAgain);
    home->newPlayerEventTimer->EventToCall.Add(&GameEvents::ReadAgain);
    home->newPlayerEventTimer->Initialize(endsAt);
}
// It is announced two days ahead, and says goodbye for a day. The first steps stand in its place as long as they last.
static void ShowBigEventButton() {
    auto home = HudManager::Instance ? HudManager::Instance->Home.Get() : nullptr;
    auto event = GameEvents::FindEvent("together_we_rise");
    if (!home || !home->bigEventButton) return;
    auto schedule = New<BigEventStructure>();
    // For a day after its end the event still counts as the past one, and the schedule keeps its
    // old end date. After that the dates are built around `nextAt`: a start on the 10th is
    // prepared from the 8th, ends on the 11th and is removed on the 12th.
    bool isToCome = event && !event->active && event->lastEndedAt + day < TimeHelper::GameTimestamp();
    if (event) schedule->endDate = isToCome ? event->nextAt + day : event->endsAt;
    schedule->removeDate = schedule->endDate + day;
    if (isToCome) schedule->startDate = event->nextAt;
    if (isToCome) schedule->prepStartDate = event->nextAt - 2 * day;
    // Reads the new player button as it stands now, so `ShowNewPlayerButton` has to run first
    // whenever both may change.
    bool isFree = !home->newPlayerEventButton || !home->newPlayerEventButton->Object()->IsSelfActive();
    home->bigEventButton->Initialize(isFree && schedule->ShouldShowOnMainUI(), schedule);
}

// ---- The whole list ------------------------------------------------------------------------------------------------

// Not in the way of what the player asks for.
static void Ask() {
    // An answer without a list is dropped, and the events known so far stay.
    auto take = [](HandledNetworkResponse& answer) {
        if (answer.responseObject["items"].IsList()) GameEvents::InitEvents(answer.responseObject["items"]);
    };
    Network::AskAside("GetAllEvents", Free(take));
}
// Once for all that begin and end together. The server's clock may be a little behind.
void GameEvents::ReadAgain() {
    static Session<int> soon = -1;
    // Each call starts the delay anew, so three timers that fire together lead to one request, 1.5
    // seconds after the last of them.
    Tweens::Cancel(soon);
    soon = Tweens::After(1.5f, Velmo::Game::Instance, Ask);
}

static void WaitForChanges() {
    // Each new list comes through here, so timers left from the one before would pile up and fire
    // for times that no longer hold.
    for (int timer : GameEvents::delayedEventIds) Tweens::Cancel(timer);
    GameEvents::delayedEventIds.Clear();
    auto wait = [](int seconds, std::function<void()> then) {
        // A moment that has passed, or is less than a second away, gets no timer. The others fire
        // a second late, so that the change has happened by then.
        if (seconds < 1) return;
        bool inRealTime = true;  // also while another app is in front
        GameEvents::delayedEventIds.Add(
            Tweens::After(float(seconds + 1), Velmo::Game::Instance, std::move(then), inRealTime));
    };
    for (auto& event : GameEvents::Events) {
        if (event->IsCommandCenterEvent()) continue;
        // The key is copied into the callback because the timer outlives this loop, and the list
        // may have been replaced when it fires.
        wait(event->SecondsUntilNext(), [key = event->key] {
            NotificationRegistry::Instance->AddEventCenterNotif(key);
            GameEvents::ReadAgain();
        });
        if (!event->active) {  // what waits there can be claimed for a day, then it comes by itself
            wait(int(TimeUtility::SecondsUntil(event->lastEndedAt + day)), &GameEvents::ReadAgain);
            continue;
        }
        int left = event->SecondsUntilEnd();
        // An event still marked active at its end is asked about again after 31 seconds. The new
        // list comes back through here, so this repeats until the server reports a change.
        wait(left < 1 ? 30 : left, &GameEvents::ReadAgain);  // the server's clock may still be before the end
        wait(int(TimeUtility::SecondsUntil(event->meta["resetAt"].Long())), &GameEvents::ReadAgain);  // new rolls
    }
}

// What is open goes on with what is known now.
template <class... Windows>
static void RefreshOpen() {
    // The window types expand into one list of pointers; a window that doesn't exist or is closed
    // is skipped.
    for (Ptr<UIWindow> window : {Ptr<UIWindow>(GameUI::GetWindow<Windows>())...})
        if (window && window->isOpen()) Guard("an event's window", [&] { window->RefreshForChanges(); });
}

// A window that shows an event goes on with the same record.
static void Renew(Shared<LiveEvent>& event, const Shared<LiveEvent>& known) {
    if (!known || known == event) return;
    *known = *event;
    // `event` is a reference into the caller's list or variable, so the caller goes on with the
    // old object, now holding the new contents. If the event wasn't known, the new record stays.
    event = known;
}

// Nothing can be claimed there any more: what was left has come by itself.
static void TakeOffRewards(const LiveEvent& event) {
    auto badges = NotificationRegistry::Instance;
    std::string id = event.FormattedKey();
    // Big events share one sequence and have their own place; other kinds use their id and place
    // 2, just as `UpdateTrack` adds them.
    auto rise = bigEvents.Find(id);
    Json levels = event.meta["rewards"], waves = event.meta["waveRewards"], pictures = event.meta["images"];
    for (auto& level : levels.Items())
        badges->RemoveFromSequence(rise ? "event_together_we_rise" : id, 1, rise ? *rise : 2, level["level"].Text());
    // Waves go by index, as `AnnounceWaves` named them, while levels go by their number.
    for (int i = 0; i < waves.Count(); i++) badges->RemoveFromSequence(id, 1, 2, ToText(i));
    if (pictures.Empty()) return;
    for (int i = 0; i < pictures.Count(); i++) badges->OnClaimXmasImage(i);
    Json days = event.meta["tasks"];
    for (int i = 0; i < days.Count(); i++) badges->OnCompleXmasTask(i, days[i]["tasks"][0]["key"].Text());
}
// Of one that doesn't run. It's no news any more, and takes no tokens.
static void TakeOffNews(const LiveEvent& event) {
    auto badges = NotificationRegistry::Instance;
    badges->RemoveEvenCenterNotif(event.key);
    // The count is taken once before the loop, then one removal is made for each token counted.
    int tokens = badges->NotificationLibrary.Get(Format("EventCenter/{0}/Redeem", event.key), 0);
    for (; tokens > 0; tokens--) badges->RemoveHolidayEventNotif(event.key);
}

void GameEvents::InitEvents(const Json& events) {
    auto told = FromJson<List<Shared<LiveEvent>>>(events);
    bool hasBadges = bool(NotificationRegistry::Instance);
    // An event that is gone from the new list, or comes without an object as `meta`, loses its
    // reward badges. This must precede `Renew`, which overwrites the old `meta` that names the
    // levels to take off.
    for (auto& known : Events)
        if (hasBadges && !told.Any([&](auto& event) { return event->key == known->key && event->meta.IsObject(); }))
            TakeOffRewards(*known);
    for (auto& event : told) Renew(event, FindEvent(event->key));
    Events = told;
    // The world has to take in the new list before the loop below, because
    // `CheckRewardNotification` asks it which gem roll is active.
    if (auto home = WorldManager::PrimaryWorld()) home->InitializeEvents();  // free rolls wait there
    for (auto& event : Events) {
        event->CheckRewardNotification();
        if (hasBadges && !event->active) TakeOffNews(*event);
    }
    // The new player button goes first, since the big event button is shown only where that one is
    // hidden.
    auto firstSteps = FindEvent(NewPlayers);
    ShowNewPlayerButton(bool(firstSteps), firstSteps ? firstSteps->endsAt : 0);
    ShowBigEventButton();
    WaitForChanges();
    RefreshOpen<UIWindowEventCenter, UIWindowHolidayEvent, UIWindowBigEvent, UIWindowDefenseEvent, UIPopupGatherEvent,
                UIWindowGemRollEvent, UIWindowDiceRollEvent, UIWindowAllianceShowdownEvent,
                UIWindowAllianceChallengeEvent, UIWindowXmasChallengeEvent>();
}
bool GameEvents::EventIsActive(const std::string& key) {
    return Events.Any([&](auto& event) { return Contains(event->key, key); });
}
List<Shared<LiveEvent>> GameEvents::WarEvents() {
    return Events.Where([](auto& event) { return event->IsCommandCenterEvent(); });
}

// ---- Single events -------------------------------------------------------------------------------------------------

void GameEvents::AddEvent(const std::string&, const Json& data) {
    auto event = New<LiveEvent>(FromJson<LiveEvent>(data));
    auto known = FindEvent(event->FormattedKey());
    // The old record is taken out so that it can go back in at the front. Whether there was one
    // decides below between a check of its rewards and a badge for a new event.
    bool isKnown = Events.Remove(known);
    Renew(event, known);
    Events.Insert(0, event);
    isKnown ? event->CheckRewardNotification() : NotificationRegistry::Instance->AddEventCenterNotif(event->key);
    if (event->key == NewPlayers) ShowNewPlayerButton(true, event->endsAt);
    ShowBigEventButton();
    if (auto home = WorldManager::PrimaryWorld()) home->InitializeEvents();
}

// A badge for each level that waits to be claimed, once.
static void AnnounceLevels(const LiveEvent& event, const HolidayEventMeta& meta, const std::string& badge, int place) {
    if (event.CurrentState() == EventState::None) return;
    // A level with a single item belongs to the premium pass alone, so without the pass it gets no
    // badge: there is nothing the player could claim.
    for (auto& level : meta.UnclaimedRewards())
        if (!level->PremiumOnly() || meta.hasPremium)
            NotificationRegistry::Instance->AddToSequence(badge, 1, place, ToText(level->level), true);
}
static void UpdateTrack(LiveEvent& event, const std::string& id) {
    auto meta = event.GetMeta<HolidayEventMeta>();
    if (!meta) return;
    // The server's values may cover just the current level, so the earlier ones are filled in
    // before the completed levels are looked for.
    meta->RefreshRewardListValues();
    if (auto place = bigEvents.Find(id)) return AnnounceLevels(event, *meta, "event_together_we_rise", *place);
    // The filled values are written back for holidays before the world object and the window are
    // refreshed. Big events have returned above, and their values stay in the parsed copy.
    event.meta = ToJson(*meta);
    AnnounceLevels(event, *meta, id, 2);
    GameEvents::UpdateHolidayEventVisuals(id);
}

void GameEvents::UpdateEvent(const std::string& key, const Json& meta) {
    // Cuts off what follows the colon: "gather:12" becomes "gather". Without a colon `find` gives
    // `npos`, and the whole key is kept.
    std::string id = key.substr(0, key.find(':'));
    auto event = FindEvent(id);
    if (event) {
        // An existing object is merged with the push, so fields that it doesn't mention can stay;
        // anything else is replaced. The cast to void gives both branches the same type.
        event->meta.IsObject() ? event->meta.Merge(meta) : void(event->meta = meta);
        event->CheckRewardNotification();
    }
    if (auto home = WorldManager::PrimaryWorld(); home && event && event->group == "gems")
        home->InitializeGemRollEvent();
    // This and the message below don't depend on a known record, so they also happen when `event`
    // is null.
    if (id == "defense_event" || id == "zombie_defense_event")
        if (auto window = GameUI::GetWindow<UIWindowDefenseEvent>()) window->ResetInit();
    if (id == "alliance_event" && meta.Has("gained") && meta["show"].Bool())
        SystemMessages::AddMessage(Words("alliance_event_points_gained", meta["gained"].Int()));
    if (event && (bigEvents.Contains(id) || holidays.Contains(id))) UpdateTrack(*event, id);
    if (event && event->group == "gather") NotificationRegistry::Instance->CheckGatherEventNotification(event);
    // The defense and holiday windows aren't in this list because they have been refreshed above
    // in their own way.
    RefreshOpen<UIWindowAllianceShowdownEvent, UIWindowAllianceChallengeEvent, UIWindowXmasChallengeEvent,
                UIPopupGatherEvent>();
}

// ---- The end of an event -------------------------------------------------------------------------------------------

// What the player hadn't claimed comes by itself.
static void ReceiveLeftRewards(const GameEvents::RemoveEventResponse& left) {
    // Called for the new player event alone, hence the fixed place 4. The badge of each granted
    // level goes, since there is nothing left to claim on it.
    for (auto& level : left.rewards) {
        NotificationRegistry::Instance->RemoveFromSequence("event_together_we_rise", 1, 4, ToText(level->level));
        for (auto& item : level->items) RewardItemUtility::AddToInventory(item->item, item->amount, "", true);
    }
}
static void LetRewardsBeClaimed(const std::string& key) {
    auto event = GameEvents::Events.Find([&](auto& one) { return Contains(one->key, key); });
    if (!event) return;
    (*event)->active = false;
    auto meta = (*event)->GetMeta<HolidayEventMeta>();
    // Without progress an empty track is made, because the grace flag needs a place to live. With
    // `active` off, that flag lets `CurrentState` give Grace instead of Soon or Ended.
    if (!meta) meta = New<HolidayEventMeta>();
    meta->inGracePeriod = true;
    (*event)->meta = ToJson(*meta);
    GameEvents::UpdateHolidayEventVisuals(key);
}
void GameEvents::RemoveEvent(const std::string& key, const Json& data) {
    // Holidays stay in the list so their rewards can still be claimed. The new player event is
    // paid out at once, and other kinds are left as they are here.
    if (holidays.Contains(key)) return LetRewardsBeClaimed(key);
    if (key != NewPlayers) return;
    ReceiveLeftRewards(FromJson<RemoveEventResponse>(data));
    NotificationRegistry::Instance->RemoveEvenCenterNotif(key);
    // Hidden before the next call, which may then show the big event button in its place.
    ShowNewPlayerButton(false);
    ShowBigEventButton();
}
// The key isn't used: the base has one holiday object and there is one holiday window, and both
// are refreshed whichever holiday changed.
void GameEvents::UpdateHolidayEventVisuals(const std::string&) {
    auto home = WorldManager::PrimaryWorld();
    if (home && home->holidayEvent) home->holidayEvent->Init();
    auto window = GameUI::GetWindow<UIWindowHolidayEvent>();
    if (window && window->isOpen()) window->Refresh(false);
}
