/*
 * Runs the event centre: the list of event cards, what a card shows, and the window that a press
 * on it opens. Opening the view asks the server for the events and hands them to GameEvents; Init
 * then rebuilds the cards from GameEvents::Events, grouped by state. A card follows its event's
 * state, redraws itself when its countdown ends, and on a press finds its window in the Openers
 * table. An active event without player data is first fetched again through Prepare. The summer
 * tournament card and EventSwitch stand apart from this list and read their events directly.
 */
#include "game/events/live/UIWindowEventCenter.h"

#include "engine/input/Input.h"
#include "game/account/Audio.h"
#include "game/alliance/UIWindowJoinFamily.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/alliance/war/AllianceWarInfo.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/events/kinds/UIPopupGatherEvent.h"
#include "game/events/kinds/UIWindowAllianceChallengeEvent.h"
#include "game/events/kinds/UIWindowAllianceShowdownEvent.h"
#include "game/events/kinds/UIWindowBigEvent.h"
#include "game/events/kinds/UIWindowDefenseEvent.h"
#include "game/events/kinds/UIWindowDiceRollEvent.h"
#include "game/events/kinds/UIWindowGemRollEvent.h"
#include "game/events/kinds/UIWindowHolidayEvent.h"
#include "game/events/kinds/UIWindowXmasChallengeEvent.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/hud/HoveringInfos.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/PopupFrame.h"

FIELDS(UIWindowEventCenter, BASE(UIWindow), skipMusicChange)
OPERATIONS(UIWindowEventCenter, OnOnSkipMusic)
FIELDS(UIEventCenterView, BASE(UIView), _cardParent, _cardTemplate, _summerCard, _dailyLoginCard, _videoContent)
OPERATIONS(UIEventCenterView, Init)
FIELDS(UIEventCard, _theme, _largeBanner, _smallBanner, _background, _backgroundWidthStretch, _effectParent, _title,
       _description, _button, _buttonLabel, _infoButton, _timer, _timerLabel, _notificationTarget, _badge, _badgeText,
       _content, _locked, _lockedText)
OPERATIONS(UIEventCard, OpenInfo, ShowInfo, OnTimerEnded, OnCountdownEnded)
FIELDS(UIEventCardCommandCenter, isSummerCard, _badge, _badgeText)
OPERATIONS(UIEventCardCommandCenter, Open, OnClick, OnInfo)
FIELDS(EventSwitch, eventID, showOnlyOnEvent, ChangeSprite, eventSprite, ChangeString, eventString)

using EventDataModels::EventState;
using LiveEvent = Shared<EventDataModels_Event>;

// Named once, because both the filter in HasCard and the Openers table need exactly the same key.
static constexpr const char* arcade = DiceRollEventData::dice_roll_event;

// Both states mean "not running yet" for the badge, the countdown and OpenInfo; a further state of
// that sort belongs here, so that the three stay in step.
static bool IsToCome(EventState state) { return state == EventState::Soon || state == EventState::Registration; }

// ---- The list ------------------------------------------------------------------------------------------------------

static void Teach() {
    auto lessons = Tutorial::Instance();
    // The tutorial or the lesson may not exist; in either case nothing is taught.
    auto lesson = lessons ? lessons->GetAcademyItemById("ExplainEventCenter") : nullptr;
    if (lesson && lesson->CouldRunAcademy()) lesson->RunAcademy();
}

void UIEventCenterView::OnOpen() {
    UIView::OnOpen();
    // Reset on each visit, because OnClose reads it to decide whether the home music comes back. A
    // value left from an earlier visit would keep that music off.
    controller->As<UIWindowEventCenter>()->skipMusicChange = false;
    MusicManager::PlayNewBackground(MusicType::EventCenter);
    GameUtility::SafeActive(_videoContent, false);
    GameUtility::SafeActive(_dailyLoginCard, !Player::Current()->dailyReward->Ended());
    auto take = [this](HandledNetworkResponse& answer) {
        // Without events there is nothing to list, so the window closes after the warning.
        if (!answer.IsSuccessfull) {
            SystemMessages::AddWarningMessage(answer.errorMessage());
            return controller->Close();
        }
        GameEvents::InitEvents(answer.responseObject["items"]);  // which shows them
        // Comes after InitEvents, so the lesson does not start before the events are in.
        Teach();
    };
    Network::Ask("GetAllEvents", {}, Bound(this, take), false);
}
void UIWindowEventCenter::RefreshForChanges() {
    // Rebuilds the whole list, so the cards are new objects after each refresh. Code that needs a
    // card later should look it up by key instead of keeping a pointer.
    if (auto view = ViewInstance<UIEventCenterView>()) view->Init();
}
static void Clear(List<Ref<UIEventCard>>& cards) {
    for (auto& card : cards) {
        // OnTimerEnded destroys a card without taking it off this list, so an entry may no longer
        // lead to one.
        if (!card) continue;
        card->Object()->SetActive(false);  // from now on its badge is the next card's
        card->Object()->Destroy();
    }
    cards.Clear();
}
void UIEventCenterView::OnClose() {
    if (!controller->As<UIWindowEventCenter>()->skipMusicChange) MusicManager::PlayHomeMusic();
    UIView::OnClose();
}

// Which events get a card. One without a local definition must stay out, since sorting and
// OpenInfo read LocalData without a test. The arcade gets none while it is still to come.
static bool HasCard(const EventDataModels_Event& event) {
    if (!event.LocalData() || event.IsCommandCenterEvent()) return false;
    return event.key != arcade || !IsToCome(event.CurrentState());
}
// State comes before priority: an active event with priority 1 stands ahead of a coming one with
// priority 9. Within a state the higher priority is first.
void UIEventCenterView::Init() {
    Clear(_intantiatedCards);
    for (EventState state :
         {EventState::Active, EventState::Registration, EventState::Soon, EventState::Grace, EventState::Ended}) {
        auto group =
            GameEvents::Events.Where([&](auto& event) { return event->CurrentState() == state && HasCard(*event); });
        group.Sort([](auto& a, auto& b) { return a->LocalData()->sortingPriority > b->LocalData()->sortingPriority; });
        for (auto& event : group) {
            Ref<UIEventCard> card = SceneObject::CopyOf(_cardTemplate, _cardParent);
            card->Object()->SetActive(true);
            card->Init(event);
            _intantiatedCards.Add(card);
        }
    }
    if (_summerCard) {
        // The summer card decides anew on each rebuild whether it is shown.
        _summerCard->Open();
        _summerCard->Object()->SetLastSibling();
    }
    // Sent to the end after the summer card, which puts it behind that one. Both follow the cards
    // that were just added.
    if (_dailyLoginCard) _dailyLoginCard->SetLastSibling();
}

// ---- A card --------------------------------------------------------------------------------------------------------

static void ShowBanner(Ptr<Image> image, Ptr<Sprite> picture) {
    if (!image) return;
    image->Object()->SetActive(picture);
    if (picture) image->SetSprite(picture);
}
static void ShowBanners(UIEventCard& card, EventData& event) {
    ShowBanner(card._largeBanner, event.largeGraphic);
    ShowBanner(card._smallBanner, event.smallGraphic);
    ShowBanner(card._background, event.backgroundGraphics);
    // Null for any other kind of event, so the changing picture needs both the flag and arcade
    // data.
    auto dice = As<DiceRollEventData>(&event);
    bool changes = event.useDynamicMetaGraphics && dice;
    ShowBanner(card._backgroundWidthStretch,
               changes ? Database::Sprites()->GetLuckyArcadeBonusImage(dice->Data()->visualIndex)
                       : Ptr<Sprite>(event.backgroundGraphicsWidthStretch));
    // The small banner shrinks to three quarters when there is a background picture, and otherwise
    // returns to full size.
    if (card._smallBanner) card._smallBanner->Object()->SetLocalScale(event.backgroundGraphics ? 0.75f : 1);
    if (card._largeBanner) card._largeBanner->Rect()->SetAnchoredPosition(event.iconOffset);
    if (card._smallBanner) card._smallBanner->Rect()->SetAnchoredPosition(event.smallIconOffset);
    // Init can run again on the same card when its countdown ends. The test for children keeps a
    // second copy of the effect from piling up on the first.
    if (event.specialEffect && card._effectParent && !card._effectParent->ChildCount())
        event.specialEffect->Copy(card._effectParent);
}

// Of the card of any event. Its words and its colour tell whether it runs.
static void ShowBadge(EventState state, Ptr<Image> badge, Ptr<Label> text) {
    // Three looks for five states: Soon and Registration share one, Active has its own, and Grace
    // counts as ended just like Ended.
    auto colors = Database::Colors();
    bool isToCome = IsToCome(state), isActive = state == EventState::Active;
    text->SetText(Words(isToCome ? "badge_soon" : isActive ? "badge_active" : "badge_ended"));
    badge->SetColor(isToCome   ? colors->_colorBadgeSoon
                    : isActive ? colors->_colorBadgeActive
                               : colors->_colorBadgeEnded);
}

std::string UIEventCard::EventKey() const { return _data->key; }

// Fills the card from the event. It runs when the card is made and again when its countdown ends,
// so it sets both the on and the off side of what it switches.
void UIEventCard::Init(const LiveEvent& event) {
    _data = event;
    auto definition = event->LocalData();
    if (!definition) return;
    EventState state = event->CurrentState();
    _title->SetText(definition->Name());
    if (_theme) _theme->SetTheme(definition->themeType);
    GameUtility::SafeActive(_infoButton, definition->showInfoButtons);
    GameUtility::SafeActive(_button, definition->showInfoButtons);
    // The description takes the place of the buttons: a card has either its text or the info and
    // action buttons.
    GameUtility::SafeActive(_description, !definition->showInfoButtons);
    GameUtility::SafeText(_description, definition->Description());
    ShowBanners(*this, *definition);

    // Remembered for OnCountdownEnded, which sets the event to the opposite.
    eventInitAsActive = event->active;
    _timerLabel->SetText(Words(event->active ? "ends_in" : "starts_in"));
    bool counts = (IsToCome(state) || state == EventState::Active) && !definition->disableTimer;
    _timer->Object()->SetActive(counts);
    _timer->EventToCall.AddOnce(this, &UIEventCard::OnCountdownEnded);
    // The target time follows the label chosen above: endsAt with "ends_in", nextAt with
    // "starts_in".
    if (counts) _timer->Initialize(event->active ? event->endsAt : event->nextAt);
    GameUtility::SafeActive(_buttonLabel, false);
    // Half transparent outside the run and its grace period. This is just the look; OpenInfo makes
    // its own checks and tells the player why nothing opens.
    _button->SetAlpha(event->active || event->InGracePeriod() ? 1 : 0.5f);

    std::string badge = "Home/EventCenter/" + event->FormattedKey();
    auto known = NotificationRegistry::Instance->GetTargetObjectById(badge);
    // A badge id that an active target on some card already holds is left with it. A target that
    // is inactive, as on the cards Clear switched off, or that sits outside a card, gives way to
    // this one.
    bool isOnCard = known && known->IsActive() && known->Object()->GetAbove<UIEventCard>();
    if (_notificationTarget && !isOnCard) _notificationTarget->RegisterWithId(badge);
    ShowBadge(state, _badge, _badgeText);
    _badge->Object()->SetActive(!definition->disableBadge);

    // With a required level of 5, level 4 is locked and level 5 is not. The lock dims the card to
    // a quarter; the press is refused by the same comparison in OpenInfo.
    bool isLocked = Player::HeadquarterLevel() < definition->requiredCoreLevel;
    _content->SetAlpha(isLocked ? 0.25f : 1);
    _locked->SetActive(isLocked);
    if (isLocked) _lockedText->SetText(Words("req_hq_level", definition->requiredCoreLevel));
}

// What ran is over, what was to come runs.
void UIEventCard::OnCountdownEnded() {
    // Goes first, because it may destroy the card; it then clears _data, and the next line stops.
    OnTimerEnded();
    if (!_data) return;
    // Walks over a copy, so a change to GameEvents::Events during Init cannot upset the loop. The
    // copy shares the events themselves, so the new active value reaches the real list.
    for (auto& event : List<LiveEvent>(GameEvents::Events)) {
        if (event->key != _data->key) continue;
        // Taken from what the card last showed, not from the event's present value, which may have
        // been changed elsewhere in the meantime.
        event->active = !eventInitAsActive;
        Init(event);
    }
}
// Cards with these two keys vanish when their time is up; for others this does nothing. The null
// _data also makes later calls on the card return early.
void UIEventCard::OnTimerEnded() {
    if (!_data || (_data->key != "together_we_rise" && _data->key != "new_player_event")) return;
    _data = nullptr;
    Object()->Destroy();
}

// ---- What a card opens ---------------------------------------------------------------------------------------------

using Opener = std::function<void(const LiveEvent&, UIEventCard&)>;

// The unnamed card parameter is there to fit the Opener signature; few openers need the card.
template <class Window>
static void Show(const LiveEvent& event, UIEventCard&) {
    GameUI::GetWindow<Window>()->Init(event);
}
// Without a family the player gets a warning and is taken to the window for joining one, with the
// event centre passed along; the event itself is not opened.
template <class Window>
static void ShowToFamily(const LiveEvent& event, UIEventCard& card) {
    if (Player::hasFamily()) return Show<Window>(event, card);
    SystemMessages::AddWarningMessage(Words("error_no_family"));
    auto center = GameUI::GetWindow<UIWindowEventCenter>();
    center->GoTo(GameUI::GetWindow<UIWindowJoinFamily>(), center);
}
static void ShowDefense(const LiveEvent& event, UIEventCard&) {
    GameUI::GetWindow<UIWindowDefenseEvent>()->Init(event, As<DefenseEventData>(event->LocalData()));
}
static void ShowGemRoll(const LiveEvent& event, UIEventCard&) {
    GameUI::GetWindow<UIWindowGemRollEvent>()->Init(event)->Open();
}
static void ShowRace(const LiveEvent& event, UIEventCard& card) {
    GameUI::GetWindow<UIPopupGatherEvent>()->Init(event, &card);
}
static void ShowArcade(const LiveEvent& event, UIEventCard&) {
    auto center = GameUI::GetWindow<UIWindowEventCenter>();
    auto dice = GameUI::GetWindow<UIWindowDiceRollEvent>();
    // Has to come before GoTo: OnClose starts the home music unless skipMusicChange is set by the
    // time the event centre closes.
    center->OnOnSkipMusic();
    center->GoTo(dice, center, [dice, event] { dice->Init(event); });
}

// Built on the first call and then shared. Keys are event keys, except "gather", which is a group.
// An event that is not in here opens no window, though OpenInfo still tracks it and marks it seen.
static const Map<std::string, Opener>& Openers() {
    static const Map<std::string, Opener> openers = [] {
        Map<std::string, Opener> all{{"new_player_event", Show<UIWindowBigEvent>},
                                     {"together_we_rise", Show<UIWindowBigEvent>},
                                     {"alliance_event", ShowToFamily<UIWindowAllianceShowdownEvent>},
                                     {"alliance_challenge_event", ShowToFamily<UIWindowAllianceChallengeEvent>},
                                     {"xmas_challenge_event", ShowToFamily<UIWindowXmasChallengeEvent>},
                                     {arcade, ShowArcade},
                                     {"gather", ShowRace},  // all of them
                                     {"defense_event", ShowDefense},
                                     {"zombie_defense_event", ShowDefense}};
        for (const char* key : {"gem_roll_event", "halloween_roll_event", "xmas_roll_event"}) all.Add(key, ShowGemRoll);
        for (const char* key : {"xmas_tree_event", "easter_event", "anniversary", "halloween_holo"})
            all.Add(key, Show<UIWindowHolidayEvent>);
        return all;
    }();
    return openers;
}

// Takes the event's badge away and, for a running event, notes the end of this run in the saved
// settings. If 1000 is stored and the run ends at 1000, nothing is written; a later run that ends
// at 2000 differs and is stored anew.
void UIWindowEventCenter::MarkSeen(const std::string& key) {
    NotificationRegistry::Instance->RemoveEvenCenterNotif(key);
    auto event = GameEvents::FindEvent(key);
    if (!event || !event->active) return;  // one that is only announced is news when it begins
    auto file = FileSaveManager::LoadSettings<FileSaveManager::Events>("Events");
    if (file.ends.Get(key, 0) == event->endsAt) return;
    file.Add(key, event->endsAt);
    file.Save();
}

// It began while its card was seen; what the player has in it is still with the server.
static void Prepare(UIEventCenterView& center, const std::string& key) {
    auto take = [&center, key](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        // This may rebuild the cards, so the one that was pressed is looked up again by its key,
        // which the callback holds as its own copy.
        GameEvents::InitEvents(answer.responseObject["items"]);
        auto card = center._intantiatedCards.Find([&](auto& one) { return one->EventKey() == key; });
        // Opens only if the data has really arrived. Without this test OpenInfo would come
        // straight back to Prepare and keep asking.
        if (card && (*card)->_data->meta.IsObject()) (*card)->OpenInfo();
    };
    Network::Ask("GetAllEvents", {}, Bound(&center, take));
}
// The checks run in order: level, not begun, ended, data still missing. An event in its grace
// period passes them and opens, so its window remains reachable after the run.
void UIEventCard::OpenInfo() {
    if (!_data) return;
    LiveEvent event = _data;  // the card may be gone once a window is open
    int needed = event->LocalData()->requiredCoreLevel;
    if (Player::HeadquarterLevel() < needed) return SystemMessages::AddWarningMessage(Words("req_hq_level", needed));
    EventState state = event->CurrentState();
    if (IsToCome(state)) {
        std::string time =
            TimeUtility::ReadableElapsedTimeUntilTimestamp(event->active ? event->endsAt : event->nextAt);
        return SystemMessages::AddWarningMessage(Words("event_stats_in", time));
    }
    if (state == EventState::Ended)
        return SystemMessages::AddWarningMessage(Words("event_has_ended", event->LocalData()->Name()));
    // Gather events have differing keys but one window, so they are looked up by their group and
    // the rest by key.
    auto open = Openers().Find(event->group == "gather" ? event->group : event->key);
    // Applies to active events alone; in the grace period the window opens with whatever data
    // there is.
    if (open && event->active && !event->meta.IsObject())
        return Prepare(*Object()->GetAbove<UIEventCenterView>(), event->key);
    if (open) (*open)(event, *this);
    // Reached whether or not there was an opener, but not after a refusal or a detour through
    // Prepare, so the event is not marked seen too early.
    Network::UnhandledRequest()->TrackSalesV2(event->key, 0);
    UIWindowEventCenter::MarkSeen(event->key);
}
static Vector3 Finger() {
    Vector2 place = Input::PointerPosition();
    return {place.x, place.y, 0};
}
void UIEventCard::ShowInfo() {
    auto definition = _data ? _data->LocalData() : nullptr;
    // Events with their own way of showing information are left out here.
    if (!definition || definition->useCustomInfoFunction) return;
    HoveringPopups::BasicInfo()->Init(definition->Name(), definition->Description())->Open(Finger());
}

// Notes the level under the event's key and returns the id from the local definition. The card
// must still have its event, as _data is not tested.
std::string UIEventCard::OnCollectReward(int level) {
    listOfCollected.Need(_data->key).Add(level);
    return _data->LocalData()->id;
}
bool UIEventCard::DidWeCollect(int level) const {
    // No event, or none collected for its key, means false. After OnCollectReward(3), level 3
    // gives true and level 4 false.
    auto levels = _data ? listOfCollected.Find(_data->key) : nullptr;
    return levels && levels->Contains(level);
}

// ---- The summer's tournament ---------------------------------------------------------------------------------------

static LiveEvent SummerTournament() {
    auto events = GameEvents::WarEvents();
    // The tournament is known by its meta, not by its key; the first match counts, and null means
    // there is none.
    auto summer = events.Find([](auto& event) { return event->meta["tournamentType"].Text() == "summer"; });
    return summer ? *summer : nullptr;
}
void UIEventCardCommandCenter::Open() {
    // Other cards of this class keep the state they were given; just the summer card shows or
    // hides itself.
    if (!isSummerCard) return;
    auto event = SummerTournament();
    bool isShown = event && event->CanShowInEventCenter();
    Object()->SetActive(isShown);
    if (!isShown) return;
    ShowBadge(event->CurrentState(), _badge, _badgeText);
    // ShowBadge sets words and colour but not whether the badge is visible, so that is done here.
    _badge->Object()->SetActive(true);
}
void UIEventCardCommandCenter::OnClick() { AllianceWar::OpenWar(GameUI::GetWindow<UIWindowEventCenter>()); }
void UIEventCardCommandCenter::OnInfo() { GameUI::OpenWindow<AllianceWarInfo>(); }

// ---- Elsewhere -----------------------------------------------------------------------------------------------------

void EventSwitch::OnCreated() {
    // Looked up when the object is created. If the event is not active then, the object keeps its
    // usual picture and text, or is hidden if it belongs to the event alone.
    bool isListed = GameEvents::EventIsActive(eventID);
    if (showOnlyOnEvent) Object()->SetActive(isListed);
    if (!isListed) return;
    // The Image, and likewise the Label below, must sit on this same object when its switch is
    // set, since the result is used without a test.
    if (ChangeSprite) Get<Image>()->SetSprite(eventSprite);
    if (ChangeString) Get<Label>()->SetKey(eventString);
}
