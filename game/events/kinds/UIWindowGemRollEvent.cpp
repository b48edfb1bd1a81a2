/*
 * Runs an event in which the player rolls for prizes at a set price per roll. The window finds its
 * event and opens only if that has metadata; the view draws the rolls left, the next price and the
 * time. A roll first gets the player's agreement, then goes to the server, and its answer is
 * booked in the event and the inventory before anything is shown. If the view still exists it
 * shakes the chest, reveals the prize and refreshes. The flag rollCompleted spans this whole path
 * and keeps a second roll and outside refreshes out of it.
 */
#include "game/events/kinds/UIWindowGemRollEvent.h"

#include "engine/input/Input.h"
#include "game/account/Audio.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/UIGameTopBar.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/RewardItemUtility.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"
#include "game/worldentry/worlds/WorldManager.h"

FIELDS(UIWindowGemRollEvent, BASE(UIWindow))
FIELDS(UIGemRollEventView, BASE(UIView), _title, _bestReward, _rollPrice, _remainingChances, _endTime, _newChanceTime,
       _rollButton, FreeText, ParentPriceContainer, bestRewardContainer1, bestRewardContainer2Christmas, _case, _chest,
       _glow, _reward)
OPERATIONS(UIGemRollEventView, Roll, ShowInfo, ShowChances)

void UIWindowGemRollEvent::Open() {
    // Both conditions are needed: an event of another group with "_roll_event" in its key is
    // passed over. What Init has set wins over what is found here.
    auto runs = [](auto& event) { return Contains(event->key, "_roll_event") && event->group == "gems"; };
    if (auto event = GameEvents::Events.Find(runs); !_data && event) _data = *event;
    // Without an event, or with one that has no metadata object, nothing opens and nothing is
    // said. The view's OnOpen reads both without asking again.
    if (_data && _data->meta.IsObject()) UIWindow::Open();
}
void UIWindowGemRollEvent::RefreshForChanges() {
    // Goes through OnNewChances rather than Refresh, so that a change from outside can't break
    // into a running roll.
    if (auto view = ViewInstance<UIGemRollEventView>()) view->OnNewChances();
}

Ptr<GemRollEventData> UIGemRollEventView::Definition() const {
    return ::As<GemRollEventData>(controller->As<UIWindowGemRollEvent>()->_data->LocalData());
}
// The home world writes the key of its special event into the string, so the call has to come
// before the comparison. Without a home world, or with the special roll inactive, the event counts
// as a usual one.
bool UIGemRollEventView::IsSpecialEvent() const {
    std::string special;
    auto home = WorldManager::PrimaryWorld();
    return home && home->SpecialGemRollIsActive(special) &&
           special == controller->As<UIWindowGemRollEvent>()->_data->FormattedKey();
}

void UIGemRollEventView::OnOpen() {
    UIView::OnOpen();
    auto event = controller->As<UIWindowGemRollEvent>()->_data;
    // Must be read before Refresh, which works on it directly.
    _eventMetadata = event->GetMeta<EventDataModels::GemRollMeta>();
    _title->SetText(Definition()->Name());
    GameUtility::SafeSprite(_chest, Definition()->largeGraphic);
    _reward->Object()->SetActive(false);
    _newChanceTime->EventToCall.AddOnce(this, &UIGemRollEventView::OnNewChances);
    Refresh();
    MusicManager::PlayNewBackground(MusicType::GemEventXmas);
}
void UIGemRollEventView::OnClose() {
    UIView::OnClose();
    MusicManager::PlayNewBackground(MusicType::Home);
}
// During a roll a refresh would set rollCompleted back to true and show the new count ahead of the
// prize. Nothing is lost by skipping it, since ShowPrize refreshes at the end.
void UIGemRollEventView::OnNewChances() {
    if (rollCompleted) Refresh();
}
void UIGemRollEventView::Refresh() {
    auto& rolls = *_eventMetadata;
    // Seconds become milliseconds in 64 bits. Thirty days are 2,592,000,000 ms, more than a 32-bit
    // int can hold.
    int64_t period = Definition()->_data->rollReset * int64_t(1000);
    // Catches up on all periods missed, not just one. With a period of one day and a reset due two
    // and a half days ago it takes three passes and ends half a day ahead. A period of 0 would
    // never get there, hence the test, and a resetAt of 0 is left alone.
    while (rolls.resetAt > 0 && period > 0 && TimeUtility::SecondsUntil(rolls.resetAt) < 1) {
        rolls.currentRoll = 0;
        rolls.resetAt += period;
    }
    bool isSpecial = IsSpecialEvent();
    _remainingChances->SetText(Format("{0}/<color=#0DDDFF>{1}</color> {2}", rolls.maxRolls - rolls.currentRoll,
                                      rolls.maxRolls, Words(isSpecial ? "chances_remaining" : "rolls_remaining")));
    _newChanceTime->Initialize(rolls.resetAt);
    _rollButton->mainText->SetText(Words(isSpecial ? "create" : "roll_now"));
    bestRewardContainer1->SetActive(!isSpecial);
    bestRewardContainer2Christmas->SetActive(isSpecial);
    if (isSpecial) _case->SetText(Words("chest_" + Definition()->_data->itemId + "_name"));
    // The first roll of a period is marked as free, later ones show a price, and with none left
    // both marks are hidden.
    FreeText->SetActive(rolls.currentRoll == 0);
    ParentPriceContainer->SetActive(rolls.currentRoll > 0 && rolls.HasRolls());
    // The price on the label and the one Roll asks agreement for come from the same entry, so they
    // can't differ. Without an entry for this roll both keep their last values.
    if (auto next = Definition()->GetGemRollItemByRoll(rolls.currentRoll)) {
        _bestReward->SetText(GameUtility::NumberToString(next->best));
        _rollPrice->SetText(GameUtility::NumberToString(next->price));
        rollPriceValue = next->price;
    }
    // This is where a successful roll ends; a failed one is ended in OnGemRollResponse, which
    // doesn't refresh.
    rollCompleted = true;
    auto event = controller->As<UIWindowGemRollEvent>()->_data;
    bool isOver = !event->active, canRoll = !isOver && rolls.HasRolls();
    _endTime->Initialize(event->endsAt);
    if (isOver) _endTime->Get<Label>()->SetText(Words("badge_ended"));
    _newChanceTime->Object()->Parent()->SetActive(!isOver);
    _rollButton->SetInteractionState(canRoll, canRoll ? 1 : 0.5f,
                                     Words(isOver ? "big_event_has_ended" : "error_no_more_rolls"));
}

// ---- A roll --------------------------------------------------------------------------------------------------------

// The player has the prize at once; what is seen of it follows, if somebody still looks.
static void Receive(const HandledNetworkResponse& answer, EventDataModels_Event& event) {
    GameEvents::UpdateEvent(event.key, answer.responseObject["event"]);
    // The view reads its metadata from this object straight afterwards, so it has to be up to date
    // before OnGemRollResponse runs.
    event.meta = answer.responseObject["event"];
    NotificationRegistry::Instance->OnRolledFirstRollGemEvent();
    auto prize = *answer.GetData<ChestItems>().items.First();
    auto item = Managers::Collection()->GetItemDataById(prize.item);
    // An attachment is a piece of its own with id, level and stats, and is added as such. Other
    // items, and ids the collection doesn't know, are just counted up by their amount.
    if (item && item->IsAttachment())
        RewardItemUtility::AddAttachment(prize.id, prize.level, prize.rarity(), ParseInt(prize.item).value_or(0),
                                         prize.type(), false, prize.subStats, prize.element);
    else
        RewardItemUtility::AddToInventory(prize.item, prize.amount);
}
void UIGemRollEventView::Roll() {
    if (!rollCompleted) return;
    std::function<void()> again = Bound(this, &UIGemRollEventView::Roll);
    // Agrees is given this method to call again. While it returns false nothing has been sent and
    // rollCompleted is still true, so the repeated call passes the check above. A price of 0 needs
    // no agreement.
    if (rollPriceValue > 0 && !CashManager::Agrees({.price = rollPriceValue}, again)) return;
    rollCompleted = false;
    // The event is held by a shared pointer and outlives the view if need be, while the view is
    // tested before use. That is why the callback is passed as Free and not bound to the view: a
    // prize must be booked even if the window was closed meanwhile.
    auto take = [view = Ref(this),
                 event = controller->As<UIWindowGemRollEvent>()->_data](HandledNetworkResponse& answer) {
        if (answer.IsSuccessfull) Receive(answer, *event);
        if (view) view->OnGemRollResponse(answer);
    };
    Network::HandledRequest()->RequestGemRoll(Free(take), *Definition());
}

void UIGemRollEventView::OnFrame() {
    // The key obeys the state of the button, so it does nothing when the event is over, the rolls
    // are used up or the chest is shaking.
    if (Input::KeyDown(engine::Key::Space) && _rollButton->IsInteractable()) Roll();
}

static void ShowTopBar(bool isShown) {
    if (auto bar = UIGameTopBar::instance) bar->OnManageVisibility(isShown);
}
void UIGemRollEventView::OnGemRollResponse(const HandledNetworkResponse& obj) {
    if (!obj.IsSuccessfull) {
        // No refresh follows a failure, so the flag has to be given back here or no further roll
        // could start.
        rollCompleted = true;
        return SystemMessages::AddWarningMessage(obj.errorMessage());
    }
    // Receive has just replaced the event's metadata. Without reading it again, Refresh would go
    // on showing the count and the price from before the roll.
    _eventMetadata = controller->As<UIWindowGemRollEvent>()->_data->GetMeta<EventDataModels::GemRollMeta>();
    auto prize = *obj.GetData<ChestItems>().items.First();

    // Everybody holds their breath.
    constexpr float shaking = 1.6f;
    ShowTopBar(false);  // it would tell
    MusicManager::StopCurrentBackgroundMusic(true);
    if (auto sound = Database::Audio()->GemEvent) sound->Play(-1);
    _reward->Object()->SetActive(false);
    // Switched off by hand for the length of the shake; the Refresh in ShowPrize decides its state
    // anew.
    _rollButton->SetInteractionState(false, 0.5f);
    Tweens::ShakeRotation(_chest->Object(), {0, 0, 14}, shaking, 14, 10, false).Owner(this);
    // Waits as long as the shake lasts, so the prize appears when the chest comes to rest. The
    // prize is a local and gone by then, so its three values are copied into the callback.
    Tweens::After(shaking, this, [this, item = prize.item, amount = prize.amount, level = prize.level] {
        ShowPrize(item, amount, level);
    });
}
void UIGemRollEventView::ShowPrize(const std::string& item, int amount, int level) {
    // If the window was closed during the shake, OnClose has already put on the home music, and
    // the event's must not replace it.
    if (controller->isOpen()) {
        MusicManager::PlayNewBackground(MusicType::GemEventXmas);
        ShowTopBar(true);
    }
    _reward->Object()->SetActive(true);
    // Only attachments show a level; for other items 0 is passed.
    if (auto known = Managers::Collection()->GetItemDataById(item))
        _reward->Initialize(known, amount, known->IsAttachment() ? level : 0);
    Tweens::Scale(_reward->Object(), 1, 0.35f).From(0.f).Easing(engine::Ease::BackOut);
    _glow->SetAlpha(1);
    Tweens::Alpha(_glow, 0, 0.75f);
    // Comes last because it also lets the next roll through.
    Refresh();
}

// ---- About it ------------------------------------------------------------------------------------------------------

static void Tell(const std::string& title, const std::string& text) {
    HoveringPopups::BasicInfo()->Init(title, text)->Open(HoveringPopups::Touch());
}
void UIGemRollEventView::ShowInfo() { Tell(Definition()->Name(), Definition()->Description()); }
// The usual odds are written out here, 50, 25 and 25 percent, and don't come from the definition,
// so a change of the odds has to be made here as well. A special event brings its own text.
void UIGemRollEventView::ShowChances() {
    std::string usual = Beside(Beside(Words("item_gold"), "50%"), Beside(Words("speedups"), "25%"), "\n");
    usual = Beside(usual, Beside(Words("chest"), "25%"), "\n");
    Tell(Words("chances"), IsSpecialEvent() ? Definition()->DropChances() : usual);
}
