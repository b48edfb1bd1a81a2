/*
 * Runs an event with a ladder of rewards, a premium track that can be bought and a leaderboard,
 * plus the button that counts down to a scheduled event. The window holds the event, its metadata
 * and the current level; the view draws from them, and its callbacks change them. Server updates,
 * claims and purchases end the same way: they change the metadata, then refresh the view if it is
 * there. A set of names chosen by the event's key decides which requests, purchase type and badge
 * are used.
 */
#include "game/events/kinds/UIWindowBigEvent.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/events/kinds/RewardTrack.h"
#include "game/events/kinds/ShowdownLeaderboard.h"
#include "game/events/kinds/UINewPlayerEventLeader.h"
#include "game/events/kinds/UIWindowBigEventLeaderboard.h"
#include "game/events/kinds/UIWindowEventLeaderboard.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/events/live/UIWindowRewards.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(BigEventStructureUpdateStructure, key, totalValue, lastLevel, value, claimed, levels)
FIELDS(UIWindowBigEvent, BASE(UIWindow))
FIELDS(UINewPlayerEventEventView, BASE(UIView), eventHasEnded, rewardList, bigEventStatusText, purchasePremiumTitle,
       purchasePremiumButton, families, _eventEndsIn, powerText, bigEventTitle, bigEventPremiumPrice, _leaders, _price,
       _localData)
OPERATIONS(UINewPlayerEventEventView, BuyPremium, OpenRewards, OpenLeadrboard, OpenFamilies, Refresh)
FIELDS(BigEventStructure, key, title, description, prepStartDate, startDate, endDate, removeDate, trackedValue,
       premiumPassPrice, hasPremium, totalValue, rewards)
FIELDS(UIBigEvent, BASE(UIGameButton), simpleTimer, title)
OPERATIONS(UIBigEvent, OnTimerEnded)

static constexpr const char* newPlayers = "new_player_event";

static void Warn(const std::string& text) { SystemMessages::AddWarningMessage(text); }

// What the two events call their things.
struct BigEventNames {
    std::string requests, purchase;
    PurchaseType type;
    int badge;  // the level's place in the sequence
};
// Any key but the new players' one gets the second set. Both are static, so the references stay
// good for as long as the game runs.
static const BigEventNames& NamesOf(const EventDataModels_Event& event) {
    static const BigEventNames first{"NewPlayerEvent", "NEW_PLAYER_PREMIUM_B", PurchaseType::NEW_PLAYER_PREMIUM_B, 4};
    static const BigEventNames second{"TogetherWeRise", "NEW_PLAYER_PREMIUM", PurchaseType::NEW_PLAYER_PREMIUM, 1};
    return event.key == newPlayers ? first : second;
}

// ---- The window ----------------------------------------------------------------------------------------------------

static void Hold(UIWindowBigEvent& window, const Shared<EventDataModels_Event>& event) {
    window._eventData = event;
    // The event is kept even if its metadata can't be read; a null _metadata then tells Open that
    // there is nothing to show.
    window._metadata = event->GetMeta<EventDataModels::HolidayEventMeta>();
    if (!window._metadata) return;
    // The current level is worked out from the metadata, so the reward values are refreshed first.
    window._metadata->RefreshRewardListValues();
    window.currentLevel = RewardTrack::CurrentLevel(*window._metadata);
}
void UIWindowBigEvent::Init(const Shared<EventDataModels_Event>& event) {
    _eventData = event;
    // With no event given, Open looks for the new players' one. Clearing this keeps the metadata
    // of an earlier event from being shown if none is found.
    _metadata = nullptr;
    Open();
}
// On the way back from its leaderboard it has grown older.
void UIWindowBigEvent::Open() {
    // Looks the event up by key to get its present state; when it isn't found, the one at hand is
    // used.
    if (auto event = GameEvents::FindEvent(_eventData ? _eventData->key : newPlayers)) _eventData = event;
    if (_eventData) Hold(*this, _eventData);
    if (_metadata) return UIWindow::Open();
    int left = _eventData ? _eventData->SecondsUntilNext() : 0;
    // Three days before the start, at 259'200 seconds, the warning tells the time left; at ten
    // days, or with 0 for no next start, it says that the event has ended.
    bool isToCome = left > 0 && left < 7 * 86'400;  // it is announced in the week before, too
    Warn(isToCome ? Words("event_stats_in", TimeUtility::ReadableElapsedTimeUntilTimestamp(_eventData->nextAt))
                  : Words("big_event_has_ended"));
}

void UIWindowBigEvent::RefreshForChanges() {
    auto event = GameEvents::FindEvent(_eventData->key);
    if (!event || !event->active) {  // the prizes that were left have come by themselves
        Warn(Words("big_event_has_ended"));
        return Close();
    }
    Hold(*this, event);
    if (auto view = ViewInstance<UINewPlayerEventEventView>()) view->Refresh(false);
}

// Brings one level up to date. With requirements 100, 200 and 300 and an update of level 2 at 50,
// level 1 becomes 100, level 2 becomes 50 and level 3 stays as it was. A completed level isn't
// touched again, so its claimed flag stays whatever the update says.
static void Advance(HolidayEventReward& level, const BigEventStructureUpdateStructure& update) {
    if (level.IsCompleted()) return;
    if (level.level < update.lastLevel) level.value = level.requirement;
    if (level.level != update.lastLevel) return;
    level.value = update.value;
    level.claimed = update.claimed;
}
void UIWindowBigEvent::OnUpdateReceived(const Json& json) {
    auto update = FromJson<BigEventStructureUpdateStructure>(json);
    if (!_metadata) return;
    // A different key is turned away only if it names an event that can be found; otherwise the
    // update is taken as meant for this window.
    if (update.key != _eventData->key && GameEvents::FindEvent(update.key)) return;  // of another that runs, too
    int sum = 0;
    for (auto& level : _metadata->rewards) {
        Advance(*level, update);
        sum += level->value;
    }
    currentLevel = _metadata->lastLevel = update.lastLevel;
    _metadata->value = update.value;
    // A total below 1 counts as not sent, and the sum over the levels takes its place: 100 + 50 +
    // 0 = 150 in the example of Advance.
    _metadata->totalValue = update.totalValue >= 1 ? update.totalValue : sum;
    if (auto shown = isOpen() ? ViewInstance<UINewPlayerEventEventView>() : nullptr) shown->Refresh(false);
}

// ---- What it shows -------------------------------------------------------------------------------------------------

static UIWindowBigEvent& WindowOf(const UINewPlayerEventEventView& view) {
    return *As<UIWindowBigEvent>(view.controller);
}

void UINewPlayerEventEventView::OnOpen() {
    UIView::OnOpen();
    auto& event = *WindowOf(*this)._eventData;
    // Refresh, the price and the buttons read it, so it is set before them.
    _localData = As<RiseEventData>(event.LocalData());
    auto show = [this](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return Warn(answer.errorMessage());
        // Kept for OpenLeadrboard, which hands it on without asking again.
        _currentLeaderboardData = New<ShowdownLeaderboardResponse>(answer.GetData<ShowdownLeaderboardResponse>());
        UINewPlayerEventLeader::ShowBest(_leaders, *_currentLeaderboardData);
    };
    Network::Ask(NamesOf(event).requests + "/GetLeaderboard", Json::Object("limit", 100), Bound(this, show), false);
    Refresh(false);
    LIB::SetIAPPrice(_localData->_data->product, _price);
    secondsSinceOpenView = 0;
    GameUtility::SafeActive(families, event.key != newPlayers);  // these begin on days of their own
}
// Counts how long the view has been open; BuyPremium sends it along in whole seconds.
void UINewPlayerEventEventView::OnFrame() { secondsSinceOpenView += Time::Delta(); }

void UINewPlayerEventEventView::Refresh(bool doAnimation) {
    auto& window = WindowOf(*this);
    const auto& meta = window._metadata;
    if (!meta) return;
    powerText->SetText(GameUtility::PowerToString(meta->totalValue, false));
    bigEventTitle->SetText(_localData->Name());
    GameUtility::SafeText(bigEventPremiumPrice, GameUtility::NumberToString(_localData->PremiumPrice()));
    purchasePremiumTitle->SetText(Words(meta->hasPremium ? "premium_rewards" : "big_event_unlock_premium"));
    purchasePremiumButton->Object()->SetActive(!meta->hasPremium);
    bigEventStatusText->SetText(Named(Words("big_event_ends_in")));
    _eventEndsIn->Initialize(window._eventData->endsAt);
    GameUtility::SafeActive(eventHasEnded, false);
    rewardList->Initialize(meta->rewards.Count());
    rewardList->Show(meta, window.currentLevel, doAnimation, window._eventData->key,
                     Bound(this, &UINewPlayerEventEventView::OnButtonClaimRewards));
}

// ---- Prizes --------------------------------------------------------------------------------------------------------

// The window stays when its view is gone: what was bought or won counts all the same.
void UINewPlayerEventEventView::BuyPremium() {
    auto& window = WindowOf(*this);
    const auto& names = NamesOf(*window._eventData);
    std::string product = _localData->_data->product;
    // Reported before the purchase is started, so it counts the attempt and not a finished sale.
    Network::UnhandledRequest()->TrackSalesV2(product, 1, int(secondsSinceOpenView));
    // Bound to the window and not to the view, which may be gone when the server answers; hence
    // the view is held as a Ref and checked before use.
    auto unlock = [&window, view = Ref(this)](const Json& answer) {
        if (!answer.Has("success") || answer.Has("sapphires")) return;  // in place of a pass that came too late
        window._metadata->hasPremium = true;
        // The window reads its metadata from the event again at the next opening, so the change
        // has to reach the event too.
        RewardTrack::WriteBack(window._eventData->key, *window._metadata);
        if (view) view->Refresh(false);
    };
    auto validate = [type = names.purchase, unlock = Bound(&window, unlock)](bool paid,
                                                                             Shared<engine::StoreProduct> product) {
        // Payment alone unlocks nothing here: the receipt goes to the server, and unlock acts on
        // its answer. A purchase that was broken off, or came without a product, ends at this
        // check.
        if (paid && product)
            Network::Connector()->NetworkPurchasing->SendPurchaseDataToServer(product->receipt, product->id, type,
                                                                              unlock);
    };
    LIB::PurchaseProduct(product, names.type, validate);
}
// level counts from 1, so level 3 is rewards[2]. Nothing is granted or marked before the server
// has agreed.
void UINewPlayerEventEventView::OnButtonClaimRewards(int level, Ptr<SceneObject> target) {
    auto& window = WindowOf(*this);
    auto take = [&window, view = Ref(this), level, from = Ref<SceneObject>(target)](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return Warn(answer.errorMessage());
        RewardTrack::Grant(answer.responseObject, from);
        window._metadata->rewards[level - 1]->claimed = true;
        RewardTrack::WriteBack(window._eventData->key, *window._metadata);
        // Takes away the badge of this level; its place in the sequence is 4 for the new players'
        // event and 1 for the other.
        NotificationRegistry::Instance->RemoveFromSequence("event_together_we_rise", 1,
                                                           NamesOf(*window._eventData).badge, ToText(level));
        // Asks for the animation, unlike the refresh after an update or a purchase.
        if (view) view->Refresh(true);
    };
    Json claim = Json::Object("key", window._eventData->key, "level", level);
    Network::Ask(NamesOf(*window._eventData).requests + "/ClaimReward", claim, Bound(&window, take));
}
void UINewPlayerEventEventView::OpenRewards() {
    GameUI::GetWindow<UIWindowRewards>()->Open(_localData->Rewards(), false, true, PopupThemeType::EventYellow);
}
void UINewPlayerEventEventView::OpenLeadrboard() {
    // The values are copied, so the other window can open without this view. leaders is null as
    // long as no good answer has come.
    auto open = [event = _localData->id, leaders = _currentLeaderboardData,
                 points = WindowOf(*this)._metadata->totalValue] {
        GameUI::GetWindow<UIWindowEventLeaderboard>()->Open(event, Database::Sprites()->resourcePower, leaders, points,
                                                            PopupThemeType::Blue);
    };
    controller->GoTo(GameUI::GetWindow<UIWindowEventLeaderboard>(), controller, open);
}
void UINewPlayerEventEventView::OpenFamilies() {
    auto board = GameUI::GetWindow<UIWindowBigEventLeaderboard>();
    // ask builds a request without sending it, so the board gets one function for players and one
    // for families to call when it needs them. type may be captured as a pointer because only
    // literals are passed.
    auto ask = [board, request = NamesOf(*WindowOf(*this)._eventData).requests + "/GetLeaderboard"](const char* type) {
        return [board, request, type] {
            auto take = [board, type](HandledNetworkResponse& answer) {
                answer.responseObject.Set("type", type);  // a refusal doesn't tell
                board->OnGetLeaderboardData(answer);
            };
            Network::Ask(request, Json::Object("limit", 100, "type", type), Bound(board.Get(), take), false);
        };
    };
    board->Initialize(ask("user"), ask("squad"), false, Words("best_players"), Words("best_families"),
                      Words(_localData->id + "_gather"));
    controller->GoTo(board, controller);
}

// ---- The countdown button ------------------------------------------------------------------------------------------

static bool HasPassed(int64_t time) { return TimeUtility::SecondsUntil(time) < 0; }
// Shown from the preparation date to the removal date, so before the start and after the end as
// well.
bool BigEventStructure::ShouldShowOnMainUI() const { return HasPassed(prepStartDate) && !HasPassed(removeDate); }
bool BigEventStructure::HasStarted() const { return HasPassed(startDate); }
bool BigEventStructure::HasEnded() const { return HasPassed(endDate); }

void UIBigEvent::Initialize(bool state, const Shared<BigEventStructure>& bigEvent) {
    schedule = bigEvent;
    LocalizationManager::OnLanguageChanged.AddOnce(this, &UIBigEvent::ShowInNewLanguage);
    Object()->SetActive(state);
    // The button's visibility is already set; without a schedule to show, title and timer are left
    // as they are.
    if (!bigEvent || !bigEvent->ShouldShowOnMainUI()) return;
    auto count = [this](const char* words, int64_t until) {
        title->SetText(Named(Words(words)));
        simpleTimer->EventToCall.AddOnce(this, &UIBigEvent::OnTimerEnded);
        simpleTimer->Initialize(until);
    };
    // The latest phase is tested first, because an event that has ended has also started. Tested
    // the other way round, it would still count to endDate, which has passed.
    if (bigEvent->HasEnded())
        count("big_event_dissapears_in", bigEvent->removeDate);
    else if (bigEvent->HasStarted())
        count("big_event_ends_in", bigEvent->endDate);
    else
        count("big_event_starts_in", bigEvent->startDate);
}
void UIBigEvent::OnTimerEnded() {
    simpleTimer->refreshTime->SetText(Words("event_ended"));
    GameEvents::ReadAgain();  // and what comes next
}
