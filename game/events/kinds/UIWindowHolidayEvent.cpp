/*
 * Runs a holiday event in which tokens are redeemed for points on a track of rewards, with a
 * premium purchase and a ranking beside it. The window holds the event, its metadata and the level
 * reached, and renews all three before a redraw; the view reads them through the window.
 * Redeeming, buying and claiming share one pattern: send a request, warn on failure, otherwise
 * book the result first and redraw afterwards if the view still exists.
 */
#include "game/events/kinds/UIWindowHolidayEvent.h"

#include "game/account/Audio.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/events/kinds/HolidayEventWorldObject.h"
#include "game/events/kinds/RewardTrack.h"
#include "game/events/kinds/ShowdownLeaderboard.h"
#include "game/events/kinds/UINewPlayerEventLeader.h"
#include "game/events/kinds/UIWindowEventLeaderboard.h"
#include "game/events/live/EventData.h"
#include "game/events/live/GameEvents.h"
#include "game/events/live/UIWindowRewards.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/UIFloatingResources.h"
#include "game/hud/UIWindowValidate.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

FIELDS(UIWindowHolidayEvent, BASE(UIWindow))
OPERATIONS(UIWindowHolidayEvent, Refresh)
FIELDS(UIHolidayEventView, BASE(UIView), eventHasEnded, rewardList, bigEventStatusText, purchasePremiumButton,
       _eventEndsIn, powerText, bigEventTitle, bigEventPremiumPrice, _leaders, _price, _availableBalls, _tokenIcon,
       _multiplierEffect, _redeemButton, _timeContainer, _localData, _popupTheme)
OPERATIONS(UIHolidayEventView, OpenRewards, OnRedeem, Redeem, BuyPremium, OpenLeadrboard, Refresh)
FIELDS(UIMultiplierEffect, _glowCG, _text, _textCG)
OPERATIONS(UIMultiplierEffect, Init)

using EventDataModels::EventState;

static void Warn(const std::string& text) { SystemMessages::AddWarningMessage(text); }

// ---- The window ----------------------------------------------------------------------------------------------------

static void Hold(UIWindowHolidayEvent& window, const Shared<EventDataModels_Event>& event) {
    // The metadata and the level are derived from the event, so the three are set together. An
    // event without readable metadata leaves the level as it was.
    window._eventData = event;
    window._metadata = event->GetMeta<EventDataModels::HolidayEventMeta>();
    if (window._metadata) window.currentLevel = RewardTrack::CurrentLevel(*window._metadata);
}
void UIWindowHolidayEvent::Init(const Shared<EventDataModels_Event>& event) {
    Hold(*this, event);
    // The base class is named because a plain Open would come back to the override below, which
    // calls Init again without end. Without metadata nothing opens, as the view reads its rewards
    // at once.
    if (_metadata) UIWindow::Open();
}
void UIWindowHolidayEvent::Open() {
    auto event = GameEvents::Events.Find([](auto& one) { return one->group == "holiday" && one->meta.IsObject(); });
    event ? Init(*event) : Warn(Words("big_event_has_ended"));
}
void UIWindowHolidayEvent::Refresh(bool doAnimation) {
    // Looked up again by key, because the list may hold a newer object for the same event. If it
    // is gone or has lost its metadata, the last known state stays on show.
    auto event = GameEvents::Events.Find([&](auto& one) { return _eventData && one->key == _eventData->key; });
    if (event && (*event)->meta.IsObject()) Hold(*this, *event);
    if (auto view = ViewInstance<UIHolidayEventView>(); view && _metadata) view->Refresh(doAnimation);
}
void UIWindowHolidayEvent::RefreshForChanges() {
    // Metadata that is no longer an object is taken as the end of the event, and the window closes
    // instead of drawing from it.
    if (_eventData->meta.IsObject()) return Refresh(false);
    Warn(Words("big_event_has_ended"));  // what was left to claim has come by itself
    Close();
}

// ---- What it shows -------------------------------------------------------------------------------------------------

static UIWindowHolidayEvent& WindowOf(const UIHolidayEventView& view) {
    return *As<UIWindowHolidayEvent>(view.controller);
}

void UIHolidayEventView::OnOpen() {
    UIView::OnOpen();
    auto& window = WindowOf(*this);
    // Must be set before the rest, since the token icon, the price and Refresh all read it.
    _localData = As<HolidayEventData>(window._eventData->LocalData());
    if (_tokenIcon)
        if (auto token = Managers::Collection()->GetItemDataById(_localData->tokenId))
            _tokenIcon->SetSprite(token->visual);
    // The list learns its number of rewards here, before the Refresh at the end fills it through
    // Show.
    rewardList->Initialize(window._metadata->rewards.Count());
    GameUtility::SafeText(_price, GameUtility::ShortNumber(_localData->PremiumPrice()));
    // The answer is kept for OpenLeadrboard, which passes it on and spares a second request. If it
    // hasn't come or has failed, null is passed and the ranking window asks for itself. As the
    // lambda uses this, it is bound to the view.
    auto show = [this](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return Warn(answer.errorMessage());
        _currentLeaderboardData = New<ShowdownLeaderboardResponse>(answer.GetData<ShowdownLeaderboardResponse>());
        UINewPlayerEventLeader::ShowBest(_leaders, *_currentLeaderboardData);
    };
    // A limit of 100 matches the length at which the ranking takes a list as full.
    Network::Ask("XmasTree/GetLeaderboard", Json::Object("limit", 100), Bound(this, show), false);
    Refresh(false);
}

static void ShowTokens(UIHolidayEventView& view) {
    int tokens = Player::Inventory()->GetItemCount(view._localData->tokenId);
    // Shows the cost of one token against the stock: 12 tokens give a yellow 1 before "/12", none
    // a red 1 before "/0" with the button off.
    view._availableBalls->SetText(
        Format("<color={0}>1</color>/{1}", tokens > 0 ? "yellow" : "red", GameUtility::NumberToString(tokens)));
    if (tokens > 0)
        view._redeemButton->SetInteractionState(true, 1);
    else
        view._redeemButton->SetInteractionState(false, 0.5f, Words("w_moreGoldTitle"));
}
void UIHolidayEventView::Refresh(bool doAnimation) {
    auto& window = WindowOf(*this);
    const auto& meta = window._metadata;
    ShowTokens(*this);
    powerText->SetText(GameUtility::PowerToString(meta->totalValue, false));
    bigEventTitle->SetText(_localData->Name());
    bigEventPremiumPrice->SetText(GameUtility::NumberToString(_localData->PremiumPrice()));
    purchasePremiumButton->Object()->SetActive(!meta->hasPremium && !meta->inGracePeriod);
    bigEventStatusText->SetText(Named(Words("big_event_ends_in")));
    _eventEndsIn->Initialize(window._eventData->endsAt);
    GameUtility::SafeActive(eventHasEnded, meta->inGracePeriod);
    GameUtility::SafeActive(_timeContainer, !meta->inGracePeriod);
    // Must come after ShowTokens, which turns the button on whenever tokens are left. In the grace
    // period they can't be redeemed any more.
    if (meta->inGracePeriod) _redeemButton->SetInteractionState(false, 0.5f, Words("big_event_has_ended"));
    // The claim handler is virtual, and a pointer to it still dispatches by the object, so the
    // override of a derived view is the one called. Animation is asked for after a claim and not
    // on other redraws.
    rewardList->Show(meta, window.currentLevel, doAnimation, window._eventData->key,
                     Bound(this, &UIHolidayEventView::OnButtonClaimRewards));
}

// ---- Tokens --------------------------------------------------------------------------------------------------------

static void UseToken(const HolidayEventData& event) {
    Player::Inventory()->UpdateItemAmountByID(event.tokenId, -1);
    NotificationRegistry::Instance->RemoveHolidayEventNotif(event.id);
    // The glow in the world stays on while another token is left and goes out with the last one.
    if (Player::Inventory()->GetItemCount(event.tokenId) > 0) return;
    auto home = WorldManager::PrimaryWorld();
    if (home && home->holidayEvent) home->holidayEvent->ToggleHudGlowIndicator(false);
}
void UIHolidayEventView::Redeem() {
    auto& event = *WindowOf(*this)._eventData;
    // Tested at the press as well, because the event can end after the button was last set by
    // Refresh.
    if (event.CurrentState() != EventState::Active || event.InGracePeriod()) return Warn(Words("big_event_has_ended"));
    // The token is spent whether or not the view still exists, so the callback is Free and brings
    // the definition along instead of reading it through the view.
    auto take = [view = Ref(this), event = _localData](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return Warn(answer.errorMessage());
        // Comes before OnRedeem, whose refresh shows the number of tokens left.
        UseToken(*event);
        if (view) view->OnRedeem(answer.responseObject["modifier"].Int());
    };
    Network::Ask("XmasTree/Redeem", {}, Free(take), false);
}

static void PlayMultiplier(const HolidayEventData& event, int modifier) {
    auto sounds = Database::Audio();
    // The modifier finds the chance, and the audioFx of that chance finds the sound, so the two
    // numbers needn't be equal. An audioFx other than 1, 2, 3 or 5 stays silent.
    const Map<int, Ref<AudioData>> all{{1, sounds->ResourceMultiplierx1},
                                       {2, sounds->ResourceMultiplierx2},
                                       {3, sounds->ResourceMultiplierx3},
                                       {5, sounds->ResourceMultiplierx5}};
    for (auto& chance : event.Chances())
        if (chance->modifier == modifier)
            if (auto sound = all.Get(chance->audioFx, nullptr)) sound->Play(-1);
}
static void LetPointsFly(int amount, Ptr<SceneObject> from) {
    auto icons = GameUI::FloatingResources();
    // The flying icons are decoration; the points don't depend on them.
    if (!icons) return;
    auto start = TutorialRegistry::GetTargetObjectById("PowerGloveStart");
    icons->RunFloatingResourceBunch(ResourceType::HolidayEvent, amount, start ? start->Object() : from,
                                    JobTargetCamera::ui);
}
void UIHolidayEventView::OnRedeem(int modifier) {
    auto& window = WindowOf(*this);
    if (_multiplierEffect) _multiplierEffect->Init(modifier);
    PlayMultiplier(*_localData, modifier);
    // Named with its class, so this very version runs even if the window is of a derived class
    // that overrides it.
    window.UIWindowHolidayEvent::Refresh(false);  // the points came before this answer
    LetPointsFly(modifier, _redeemButton->Object());
}

// ---- Prizes --------------------------------------------------------------------------------------------------------

// The window stays when its view is gone: what was bought or won counts all the same.
void UIHolidayEventView::BuyPremium() {
    // Handed to Agrees so that the purchase can start over once the player consents; until then
    // this call ends without a request.
    std::function<void()> again = Bound(this, &UIHolidayEventView::BuyPremium);
    if (!CashManager::Agrees({.price = _localData->PremiumPrice(),
                              .text = Words("big_event_unlock_premium"),
                              .kind = ValidationType::ValidationYellowButton},
                             again))
        return;
    auto& window = WindowOf(*this);
    // The window is caught by reference, so the callback is bound to it and not to the view, which
    // may go earlier and is tested.
    auto take = [&window, view = Ref(this)](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return Warn(answer.errorMessage());
        window._metadata->hasPremium = true;
        // Hold reads the metadata anew from the event, so the changed flag has to be written back
        // there or the next refresh could bring the old one back.
        RewardTrack::WriteBack(window._eventData->key, *window._metadata);
        if (view) view->Refresh(false);
    };
    Network::Ask("XmasTree/BuyPremium", {}, Bound(&window, take), false);
}
void UIHolidayEventView::OnButtonClaimRewards(int level, Ptr<SceneObject> animationTarget) {
    auto& window = WindowOf(*this);
    std::string key = window._eventData->key;
    // The target is kept as a Ref, not as the bare pointer passed in, because the answer comes
    // later than this call.
    auto take = [&window, view = Ref(this), key, level,
                 from = Ref<SceneObject>(animationTarget)](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return Warn(answer.errorMessage());
        RewardTrack::Grant(answer.responseObject, from);
        // Levels count from 1 and the list from 0: level 1 is rewards[0]. A level of 0 or beyond
        // the number of rewards has no entry.
        window._metadata->rewards[level - 1]->claimed = true;
        RewardTrack::WriteBack(key, *window._metadata);
        NotificationRegistry::Instance->RemoveFromSequence(key, 1, 2, ToText(level));
        if (view) view->Refresh(true);
    };
    // One handler serves two kinds of event. Only the key "halloween_holo" has a claim path of its
    // own; other keys use the XmasTree one.
    Network::Ask(key == "halloween_holo" ? "HalloweenHolo/ClaimReward" : "XmasTree/ClaimReward",
                 Json::Object("key", key, "level", level), Bound(&window, take));
}
void UIHolidayEventView::OpenRewards() {
    GameUI::GetWindow<UIWindowRewards>()->Open(_localData->Rewards(), false, true, _popupTheme);
}
void UIHolidayEventView::OpenLeadrboard() {
    auto token = Managers::Collection()->GetItemDataById(_localData->tokenId);
    // Takes copies and no pointer to the view, so it can run after this view has closed, whenever
    // GoTo calls it. A token the collection doesn't know gives an empty icon.
    auto open = [event = _localData->id, icon = token ? token->visual : Ref<Sprite>(),
                 leaders = _currentLeaderboardData, points = WindowOf(*this)._metadata->totalValue,
                 theme = _popupTheme] {
        GameUI::GetWindow<UIWindowEventLeaderboard>()->Open(event, icon, leaders, points, theme);
    };
    controller->GoTo(GameUI::GetWindow<UIWindowEventLeaderboard>(), controller, open);
}

// ---- The burst -----------------------------------------------------------------------------------------------------

static void Stop(Ptr<CanvasGroup> group) {
    // Cancelled first, or a tween still running would raise the alpha again after it was set to 0.
    Tweens::Cancel(group->Object());
    group->SetAlpha(0);
}
void UIMultiplierEffect::Init(int amount) {
    using engine::Ease;
    _text->SetText("x" + ToText(amount));
    // A finished burst leaves the object inactive, so it has to be woken before each new one.
    Object()->SetActive(true);
    // Makes the burst restartable. Without stopping the earlier tweens, the end of the last burst
    // would switch the object off in the middle of this one.
    Stop(_glowCG);
    Stop(_textCG);
    auto glow = _glowCG->Object(), text = _textCG->Object();
    glow->SetLocalScale(0);
    text->SetLocalScale(0);
    // Starts at a random angle of up to a full turn either way, from which the text spins upright
    // within a quarter of a second.
    text->SetLocalRotation(Quaternion::Euler({0, 0, Random::Shared().Range(-360.0f, 360.0f)}));
    Tweens::Scale(glow, 1, 0.125f).Easing(Ease::CircOut);
    Tweens::Alpha(_glowCG, 1, 0.25f).Easing(Ease::CircOut).OnComplete([this] { Tweens::Alpha(_glowCG, 0, 0.5f); });
    Tweens::RotateLocal(text, {}, 0.25f).Easing(Ease::BackOut).Delay(0.125f);
    Tweens::Scale(text, 1, 0.25f).Easing(Ease::BackOut).Delay(0.125f);
    // The text sets the length of the burst: 0.25 s to appear, 1 s to stand and 0.5 s to fade, so
    // the object goes off after 1.75 s. The glow is done after 0.75 s and can't be cut short by
    // that.
    Tweens::Alpha(_textCG, 1, 0.25f).OnComplete([this] {
        Tweens::Alpha(_textCG, 0, 0.5f).Delay(1).OnComplete([this] { Object()->SetActive(false); });
    });
}
// Also covers a burst broken off from outside, such as by closing the window: no half-faded text
// is left for the next time the object is enabled.
void UIMultiplierEffect::OnDisabled() {
    Stop(_glowCG);
    Stop(_textCG);
}
