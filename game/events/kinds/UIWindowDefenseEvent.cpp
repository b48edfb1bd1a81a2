/*
 * Runs the window of a wave defense event: coins, best result, reward track, leading players and
 * the start of a battle. The window finds or receives the event and hands it to the view, which
 * parses the server's metadata once and then draws from that one object. Claims and refills change
 * the same object when their answer arrives and write it back with GameEvents::UpdateEvent.
 * ResetInit makes the next Show parse the event again. Show has to come before anything that reads
 * _metadata.
 */
#include "game/events/kinds/UIWindowDefenseEvent.h"

#include "engine/input/Input.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/vip/VipInfo.h"
#include "game/events/kinds/UIWindowDefenseEventTop.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/events/live/UIWindowRewards.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringItems.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/RewardItemUtility.h"
#include "game/social/AvatarManager.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/loader/WorldLoader.h"

FIELDS(RewardResponseJson_Item, item, amount)
FIELDS(RewardResponseJson, item)
FIELDS(UIWindowDefenseEvent, BASE(UIWindow))
OPERATIONS(UIWindowDefenseEvent, ResetInit)
FIELDS(UIDefenseEventView, BASE(UIView), ClassicBackground, WideBackground, heloweenBack, defenseEventTokens, _title,
       tokenAmount, challangePrice, bestWave, timeSurvived, _progress, _timer, _timerAlternative, _freeTokenTitle,
       _freeTokenTimer, challangeButton, _allianceTop, _userAllinace, _instantiatedSteps)
OPERATIONS(UIDefenseEventView, OnChallange, OnAddToken, OpenInfo, OpenRewards, OpenLeaderboard)
FIELDS(UIDefenseEventProgressStep, item, collectButton, _activeDot, tick, _checkpoint, target, currentColor, Back,
       itemCanvasGroup)
OPERATIONS(UIDefenseEventProgressStep, OnCollect)
FIELDS(UIDefenseTopItem, BASE(UITopItem), _waves, _time, _avatar, _avatarFrame, _background)

static void Warn(const std::string& text) { SystemMessages::AddWarningMessage(text); }
// Less than one second means no result yet and is shown as a dash.
static std::string TimeText(int seconds) { return seconds < 1 ? "-" : TimeUtility::SecondsToReadableTime(seconds); }

// ---- The window ----------------------------------------------------------------------------------------------------

void UIWindowDefenseEvent::Init(const Shared<EventDataModels_Event>& data, Ptr<DefenseEventData> localData) {
    // Stored before Open, which then uses this event and does not search for one.
    _data = data;
    _localData = localData;
    Open();
}
void UIWindowDefenseEvent::Open() {
    // The search runs only while no event is held. One found here is kept, so later openings use
    // it again.
    if (!_data)
        if (auto event =
                GameEvents::Events.Find([](auto& one) { return one->group == "defense" && one->meta.IsObject(); }))
            _data = *event, _localData = As<DefenseEventData>(_data->LocalData());
    // Also catches an event kept from earlier whose metadata has since gone. It stands before
    // UIWindow::Open, so the player gets a warning and not an empty window.
    if (!_data || !_data->meta.IsObject()) return Warn(Words("EVENT_HAS_ALREADY_ENDED"));
    UIWindow::Open();
    if (auto view = ViewInstance<UIDefenseEventView>()) view->Init(_data, _localData);
}
void UIWindowDefenseEvent::OnSoftOpen() {
    UIWindow::OnSoftOpen();
    // Init and not just Show, so that coming back also asks for the leaders again.
    if (auto view = ViewInstance<UIDefenseEventView>()) view->Init(_data, _localData);
}
void UIWindowDefenseEvent::RefreshForChanges() {
    if (!_data->meta.IsObject()) {  // what was left to claim has come by itself
        Warn(Words("EVENT_HAS_ALREADY_ENDED"));
        return Close();
    }
    // Without this, Show would go on drawing the metadata parsed earlier and the change would not
    // be seen.
    ResetInit();
    if (auto view = ViewInstance<UIDefenseEventView>()) view->Show();
}
void UIWindowDefenseEvent::ResetInit() {
    if (auto view = ViewInstance<UIDefenseEventView>()) view->didInit = false;
}

// ---- What it shows -------------------------------------------------------------------------------------------------

static bool HasZombies(const EventDataModels_Event& event) { return event.FormattedKey() == "zombie_defense_event"; }
// The first part of each request path. A claim goes to ZombieDefenseEvent/ClaimReward for the
// zombie event and to DefenseEvent/ClaimReward for any other.
std::string UIDefenseEventView::API() const { return HasZombies(*_data) ? "ZombieDefenseEvent" : "DefenseEvent"; }

// What was heard of them may be hours old.
static void GrowCoins(EventDataModels::DefenseEventMetaCoin& coins, int64_t refillTime) {
    // With no restore moment there is nothing to count from, and with a refill time of 0 restoreAt
    // would never advance, so all missing coins would come at once.
    if (coins.restoreAt < 1 || refillTime < 1) return;
    // Adds one coin for each refill time that has passed, up to the maximum. With 2 of 5 coins,
    // restoreAt 1000, a refill time of 600 and the clock at 1700, it gives coins at 1000 and 1600,
    // ending with 4 coins and restoreAt 2200. As restoreAt moves along, a second call does not
    // give the same coins again.
    for (; coins.current < coins.max && coins.restoreAt <= TimeHelper::GameTimestamp(); coins.restoreAt += refillTime)
        coins.current++;
}
static void ShowCoins(UIDefenseEventView& view) {
    const auto& coins = *view._metadata->coins;
    view.tokenAmount->SetText(Format("{0}/{1}", coins.current, coins.max));
    view.challangePrice->SetText(Format("{0}x", view._metadata->challangePrice));
    // The countdown is hidden when the event is not active, when no restore moment is known, and
    // when the coins are full.
    bool grows = view._data->active && coins.restoreAt >= 1 && coins.current < coins.max;
    GameUtility::SafeActive(view._freeTokenTimer, grows);
    GameUtility::SafeActive(view._freeTokenTitle, grows);
    if (grows) view._freeTokenTimer->Initialize(coins.restoreAt);
    // The grace period is tested first, so a player without coins is then told that the event has
    // ended and not that coins are missing. Null means a battle may start.
    const char* missing = view._data->InGracePeriod() ? "EVENT_HAS_ALREADY_ENDED"
                          : coins.current < 1         ? "defense_no_coins"
                                                      : nullptr;
    view.challangeButton->SetInteractionState(!missing, 0.5f, missing ? Words(missing) : "");
}
static void ShowTime(UIDefenseEventView& view) {
    view._timer->Object()->SetActive(view._data->active);
    // Stands in for the countdown once the event is inactive, so exactly one of the two is on
    // show.
    view._timerAlternative->Object()->SetActive(!view._data->active);
    if (view._data->active) view._timer->Initialize(view._data->endsAt);
}
static void ShowArt(UIDefenseEventView& view) {
    bool zombies = HasZombies(*view._data);
    GameUtility::SafeActive(view.ClassicBackground, !zombies);
    GameUtility::SafeActive(view.WideBackground, zombies);
    auto sprites = Database::Sprites();
    Ptr<Sprite> coin = zombies ? sprites->DefenseEventTokenHeloween : sprites->DefenseEventTokenClassic;
    // If the sprite is missing, the tokens keep the picture they have.
    if (coin)
        for (auto& token : view.defenseEventTokens) token->SetSprite(coin);
}

void UIDefenseEventView::Init(const Shared<EventDataModels_Event>& data, Ptr<DefenseEventData> localData) {
    _data = data;
    _localData = localData;
    _freeTokenTimer->EventToCall.AddOnce(this, &UIDefenseEventView::OnFreeTokenReady);
    // Shown before the leaders are requested, because this sets _metadata, from which ShowLeaders
    // takes the player's own best.
    Show();
    RequestLeaders();
}
void UIDefenseEventView::Show() {
    // Parses only on the first call after a reset. Later calls keep the same object, and with it
    // the coins and claims changed since.
    if (!std::exchange(didInit, true)) _metadata = _data->GetMeta<EventDataModels::DefenseEventMeta>();
    if (!_metadata) _metadata = New<EventDataModels::DefenseEventMeta>();
    if (!_metadata->coins) _metadata->coins = New<EventDataModels::DefenseEventMetaCoin>();
    // The factor 1000 brings refillTime to the unit of restoreAt and the game clock.
    if (auto rules = _localData ? _localData->Coins() : nullptr) GrowCoins(*_metadata->coins, rules->refillTime * 1000);
    ShowArt(*this);
    _title->SetText(_localData ? _localData->Name() : "");
    bestWave->SetText(_metadata->bestWave ? Beside(Words("defense_event_wave"), ToText(_metadata->bestWave)) : "-");
    timeSurvived->SetText(TimeText(_metadata->bestTime));
    ShowCoins(*this);
    ShowTime(*this);
    Refresh();
}
// Drawing again is enough: GrowCoins adds the coin now due and ShowCoins starts the countdown to
// the next.
void UIDefenseEventView::OnFreeTokenReady() { Show(); }

// How far the bar is filled: each reward has its equal part, whatever lies between their waves.
static float TrackProgress(const EventDataModels::DefenseEventMeta& meta) {
    // Looks for the first reward not yet reached and adds the part of the way towards it. With
    // rewards at waves 5, 10 and 20 and a best wave of 12, the third is next: (12 - 10) / (20 -
    // 10) is 0.2, so the bar stands at 2.2 / 3, about 0.73.
    int count = meta.waveRewards.Count();
    for (int i = 0; i < count; i++) {
        const auto& reward = *meta.waveRewards[i];
        if (reward.wave <= meta.bestWave) continue;
        // The divisor cannot be 0 here: the reward before was reached and this one was not, so its
        // wave is higher than its start. For the first reward the start is 0.
        float part =
            float(meta.bestWave - reward.local_starting_wave) / float(reward.wave - reward.local_starting_wave);
        return (float(i) + part) / float(count);
    }
    // Past the last reward the bar is full; without rewards it is empty.
    return count ? 1 : 0;
}
void UIDefenseEventView::Refresh() {
    // Prizes come from the local data and claims from the server, paired by position, so only
    // positions present in both can be shown.
    int before = 0, count = std::min(_metadata->waveRewards.Count(), _localData->WaveRewards().Count());
    // Each reward starts where the one before it ends: waves 5, 10 and 20 get the starts 0, 5 and
    // 10. TrackProgress below depends on this.
    for (auto& reward : _metadata->waveRewards) reward->local_starting_wave = std::exchange(before, reward->wave);
    for (int i = 0; i < _instantiatedSteps.Count(); i++) {
        // The step views are a fixed set, so those beyond the last reward are hidden.
        _instantiatedSteps[i]->Object()->SetActive(i < count);
        if (i < count)
            _instantiatedSteps[i]->Init(_localData->WaveRewards()[i], _metadata->waveRewards[i], _metadata->bestWave,
                                        i);
    }
    _progress->Set(TrackProgress(*_metadata), 1, "");
}

// ---- A reward ------------------------------------------------------------------------------------------------------

void UIDefenseEventProgressStep::Init(const Shared<DefenseEventRewards>& localData,
                                      const Shared<EventDataModels::DefenseEventMetaRewards>& serverData, int progress,
                                      int index) {
    _wave = serverData->wave;
    // Only a reward that is reached and not yet claimed gets the highlight colour and the collect
    // button.
    bool isReached = progress >= _wave, isClaimed = serverData->claimed;
    _activeDot->SetActive(isReached);
    tick->SetActive(isClaimed);
    Back->SetColor(isReached && !isClaimed ? currentColor : Color::White);
    itemCanvasGroup->SetAlpha(isClaimed ? 0.5f : 1);
    _checkpoint->SetText(ToText(_wave));
    collectButton->Object()->SetActive(isReached && !isClaimed);
    // Undoes the disabling in OnCollect, so that after a failed claim the next Refresh lets the
    // player try again.
    if (isReached && !isClaimed) collectButton->SetInteractionState(true, 1);
    item->Initialize(Managers::Collection()->GetItemDataById(localData->itemId), localData->amount);
    std::string event = GameUI::GetWindow<UIWindowDefenseEvent>()->_data->FormattedKey();
    std::string badge = Format("Home/EventCenter/{0}/{1}", event, index);
    // Init runs on each refresh, so the badge is registered only if its id has no target yet. An
    // index of -1 leaves it out altogether.
    if (index != -1 && !NotificationRegistry::Instance->GetTargetObjectById(badge)) target->RegisterWithId(badge);
}
void UIDefenseEventProgressStep::OnCollect() {
    // Disabled before the request goes out, so that a second press cannot claim the same wave
    // while the first is still waiting.
    collectButton->SetInteractionState(false, 0.5f);
    GameUI::GetWindow<UIWindowDefenseEvent>()->ViewInstance<UIDefenseEventView>()->ClaimReward(_wave);
}

// The prize is the player's, whether or not the window is still open.
static void TakePrize(HandledNetworkResponse& answer, const std::string& event, EventDataModels::DefenseEventMeta& meta,
                      int wave) {
    if (!answer.IsSuccessfull) return Warn(answer.errorMessage());
    for (int i = 0; i < meta.waveRewards.Count(); i++) {
        // The server names a reward by its wave, but the badge goes by its position, which is why
        // the loop needs i.
        if (meta.waveRewards[i]->wave != wave) continue;
        meta.waveRewards[i]->claimed = true;
        NotificationRegistry::Instance->RemoveFromSequence(event, 1, 2, ToText(i));
    }
    // Writes the claim back into the event; otherwise the next parse would bring the reward back
    // as unclaimed.
    GameEvents::UpdateEvent(event, ToJson(meta));
    auto reward = answer.GetData<RewardResponseJson>().item;
    if (reward) RewardItemUtility::AddToInventory(reward->item, reward->amount, "", true);
}
void UIDefenseEventView::ClaimReward(int wave) {
    // Shares the metadata and copies the event's key, so the answer can be handled after the view
    // has gone. The view itself is used only if it is still there.
    auto take = [view = Ref(this), event = _data->key, meta = _metadata, wave](HandledNetworkResponse& answer) {
        TakePrize(answer, event, *meta, wave);
        // Runs after a failure too, which is what gives the collect button back.
        if (view) view->Refresh();
    };
    Network::Ask(API() + "/ClaimReward", Json::Object("wave", wave), Free(take));
}

// ---- Coins and the battle ------------------------------------------------------------------------------------------

void UIDefenseEventView::OnAddToken() { _data->active ? ShowRefill() : Warn(Words("EVENT_HAS_ALREADY_ENDED")); }
void UIDefenseEventView::ShowRefill() {
    if (auto popup = HoveringPopups::DefenseEventRefill())
        popup->Initialize(_localData, _data->FormattedKey())->OpenWithStaticPosition();
}
void UIDefenseEventView::Refill(int pack) {
    auto coins = _localData->Coins();
    // Without coin rules, or with a pack number past the last price, nothing happens.
    if (!coins || pack >= coins->prices.Count()) return;
    const auto& offer = *coins->prices[pack];
    // Handed to Agrees so that the purchase can be repeated later. It enters Refill from the
    // start, so the pack is looked up and the price checked again.
    std::function<void()> again = Bound(this, [this, pack]() mutable { Refill(pack); });
    if (!CashManager::Agrees({.price = offer.price}, again)) return;
    // The amount is copied because offer is only a reference into the local data, which the later
    // answer should not rely on.
    auto take = [view = Ref(this), event = _data->key, meta = _metadata,
                 amount = offer.amount](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return Warn(answer.errorMessage());
        // Bought coins may go over the maximum: 4 of 5 plus 3 shows as 7/5. GrowCoins then adds
        // none and the countdown stays hidden until the count is below the maximum again.
        meta->coins->current += amount;
        GameEvents::UpdateEvent(event, ToJson(*meta));
        if (view) view->Init(view->_data, view->_localData);
    };
    Network::Ask(API() + "/BuyCoins", Json::Object("amount", offer.amount), Free(take));
}
void UIDefenseEventView::OnChallange() {
    // Tests the grace period and the coins once more and does not rely on the button's state,
    // which dates from the last Show.
    if (_data->InGracePeriod() || _metadata->coins->current < 1 || !Combat::ServersStay()) return;
    _metadata->coins->current--;
    auto battle = Player::Combat()->Helper;
    // The best results so far go to the combat helper before the loader starts the battle, while
    // this view still has them at hand.
    battle->lastDefenseEventSeconds = _metadata->bestTime;
    battle->lastDefenseEventWaves = _metadata->bestWave;
    Managers::WorldLoader()->OnDefenseEvent(_data, _localData);
}

// ---- The best ------------------------------------------------------------------------------------------------------

Shared<DefenseLeaderboardResponse_Item> OwnDefenseResult(int wave, int time) {
    // Builds the player's own result in the shape of a server entry, so that the same code can
    // sort and draw both.
    auto& player = *Player::Current();
    auto own = New<DefenseLeaderboardResponse_Item>();
    own->foreignId = player.id;
    own->meta = New<DefenseLeaderboardResponse_Meta>();
    own->meta->name = player.name;
    own->meta->avatar = player.avatar;
    own->meta->avatarFrame = player.avatarFrame;
    own->meta->vipLevel = Player::Vip()->vipLevel;
    // The value takes the time first and the wave second, the reverse of this function's
    // parameters.
    own->value = New<DefenseLeaderboardValue>(DefenseLeaderboardValue{time, wave});
    return own;
}
void SortDefenseResults(List<Shared<DefenseLeaderboardResponse_Item>>& items) {
    items.Sort([](auto& a, auto& b) {
        // The higher wave comes first, and among equal waves the longer time: wave 12 with 300
        // seconds stands before wave 12 with 250, and both before wave 11 with 900.
        return std::pair(a->value->wave, a->value->time) > std::pair(b->value->wave, b->value->time);
    });
}
static void ShowLeaders(UIDefenseEventView& view, List<Shared<DefenseLeaderboardResponse_Item>> items) {
    while (items.Count() > 3) items.RemoveAt(items.Count() - 1);
    // At most three entries are left here, so adding the player's own makes four at the most.
    if (!items.Any([](auto& item) { return Player::HasThisId(item->foreignId); }))
        items.Add(OwnDefenseResult(view._metadata->bestWave, view._metadata->bestTime));
    // Sorted only after the player's result has joined, since it may belong among the first three
    // and push another entry down to fourth.
    SortDefenseResults(items);
    for (int i = 0; i < view._allianceTop.Count(); i++) {
        view._allianceTop[i]->Object()->SetActive(i < items.Count());
        if (i < items.Count()) view._allianceTop[i]->Init(i + 1, *items[i], false);
    }
    view._userAllinace->Object()->SetActive(items.Count() > 3);
    // The fourth place need not be the player's, so the id decides the last argument.
    if (items.Count() > 3) view._userAllinace->Init(4, *items[3], Player::HasThisId(items[3]->foreignId));
}
void UIDefenseEventView::RequestLeaders() {
    auto show = [this](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return Warn(answer.errorMessage());
        ShowLeaders(*this, answer.GetData<DefenseLeaderboardResponse>().items);
    };
    // show uses the view through a plain this, so it is bound to the view, unlike the claim and
    // the refill, whose results must count even without it.
    Network::Ask(API() + "/GetLeaderboard", Json::Object("limit", 3), Bound(this, show), false);
}

void UIDefenseTopItem::Init(int place, const DefenseLeaderboardResponse_Item& entry, bool usePlus) {
    UITopItem::Init(place, entry.meta->name, -1, usePlus);
    _playerId = entry.foreignId;
    AvatarManager::OnSetAvatar(_avatar, entry.meta->avatar);
    AvatarManager::OnSetAvatarFrame(_avatarFrame, entry.meta->avatarFrame);
    _waves->SetText(ToText(entry.value->wave));
    _time->SetText(TimeText(entry.value->time));
    auto colors = Database::Colors();
    // The player's own row is recognised by id, since a name need not be unique.
    GameUtility::SafeImgColor(_background,
                              Player::HasThisId(_playerId) ? colors->leaderboardHighlight : colors->leaderboardDefault);
}

// ---- Its other buttons ---------------------------------------------------------------------------------------------

void UIDefenseEventView::OpenInfo() {
    Vector2 finger = Input::PointerPosition();
    // The pointer has only two coordinates, so the popup's position gets 0 as its third.
    HoveringPopups::BasicInfo()->Init(_localData->Name(), _localData->Description())->Open({finger.x, finger.y, 0});
}
void UIDefenseEventView::OpenRewards() {
    GameUI::GetWindow<UIWindowRewards>()->Open(_localData->Rewards(), true, true, PopupThemeType::EventYellow);
}
void UIDefenseEventView::OpenLeaderboard() {
    // Passes on the best from _metadata, the same values that this view shows, and sets them
    // before the window opens.
    GameUI::GetWindow<UIWindowDefenseEventTop>()->SetData(_data, _metadata->bestWave, _metadata->bestTime)->Open(0);
}
