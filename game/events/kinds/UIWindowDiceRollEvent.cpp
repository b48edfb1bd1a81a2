/*
 * Runs a board game in which a die moves the player over a ring of prizes. Roll settles the price
 * and asks the server, whose answer already holds the number and the prize; the view stores it,
 * plays the tumble and the steps, and only then books it through Receive. After that either the
 * card game starts or the buttons are released. The window's _metadata is the shared state, while
 * rollCompleted blocks a second roll and a filled _tempResponse marks a prize not yet booked.
 */
#include "game/events/kinds/UIWindowDiceRollEvent.h"

#include "engine/input/Input.h"
#include "engine/platform/Haptics.h"
#include "game/account/Audio.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/events/kinds/DiceRollBoard.h"
#include "game/events/kinds/LuckyArcadeMiniGame.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/Global_Item.h"
#include "game/hud/HoveringInfos.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/RewardItemUtility.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowDiceRollEvent_DiceRollEventMetaBonus, active, startedAt, cards)
FIELDS(UIWindowDiceRollEvent_DiceRollEventMeta, currentPosition, bonus, totalCards, rolls)
FIELDS(UIWindowDiceRollEvent_DiceRollResponse, meta, value, item, bonusItem)
FIELDS(UIWindowDiceRollEvent, BASE(UIWindow))
OPERATIONS(UIWindowDiceRollEvent, RemoveBonusGameFromData)
FIELDS(UIDiceRollEventView, BASE(UIView), Placeholders, MiniGame, rollButton, extraRollButton, _paysTicket,
       _paysSapphires, rollPrice, rollFree, _goldRollPrice, _tickets, _endTime, GridColorBase, _die, _faces,
       GridColorNormal, GridColorGolden, _itemIcon, _itemName, middleText, ClickBlocker, _board)
OPERATIONS(UIDiceRollEventView, OnRoll, OnGoldenRoll, ShowInfo, OnClickedOnSpecialWeaponInfo)

using Meta = UIWindowDiceRollEvent_DiceRollEventMeta;
using Answer = UIWindowDiceRollEvent_DiceRollResponse;

static constexpr const char* arcade = DiceRollEventData::dice_roll_event;
// Id of the inventory item that pays for basic rolls: Tickets counts it and Roll deducts it.
static constexpr const char* ticket = "111";

// ---- The window ----------------------------------------------------------------------------------------------------

void UIWindowDiceRollEvent::Init(const Shared<EventDataModels_Event>& data) {
    _data = data;
    _metadata = data->GetMeta<Meta>();
    // Open uses this flag up, so the entrance animation plays once per Init and not on later
    // openings.
    hasNewInit = true;
    Open();
}
void UIWindowDiceRollEvent::Open() {
    // Opened without Init, the window looks the event up by its key.
    if (!_data)
        if (auto event = GameEvents::Events.Find([](auto& one) { return one->key == arcade; })) _data = *event;
    // Parsed only when missing, so reopening keeps the progress already held here.
    if (_data && !_metadata) _metadata = _data->GetMeta<Meta>();
    if (!_metadata) return SystemMessages::AddWarningMessage(Words("big_event_has_ended"));
    // Other methods read bonus->active unchecked, so an absent bonus becomes an empty one.
    if (!_metadata->bonus) _metadata->bonus = New<DiceRollEventMetaBonus>();
    UIWindow::Open();
    if (auto view = ViewInstance<UIDiceRollEventView>()) view->Init(_data, std::exchange(hasNewInit, false));
}
// One arcade follows the other: the next begins with a new token.
void UIWindowDiceRollEvent::RefreshForChanges() {
    auto view = ViewInstance<UIDiceRollEventView>();
    auto now = _data->GetMeta<Meta>();
    if (!view || !now) return;
    // Set ahead of the checks below, so a changed end time shows even during a roll.
    view->_endTime->Initialize(_data->endsAt);
    // A roll count below the known one marks a new arcade. With 12 known, 0 replaces the metadata,
    // while 12 or 13 changes nothing here. A running roll is left alone, since its animation and
    // prize still rely on the old state.
    if (view->isRolling || !view->rollCompleted || now->rolls >= _metadata->rolls) return;
    _metadata = now;
    if (!_metadata->bonus) _metadata->bonus = New<DiceRollEventMetaBonus>();
    view->Init(_data, false);
}
// Needs the bonus object that Open or Receive has put in place.
void UIWindowDiceRollEvent::AddBonusCard(const Shared<DiceRollEventData_BonusCard>& card) {
    _metadata->bonus->active = true;
    _metadata->bonus->cards.Add(card);
}
void UIWindowDiceRollEvent::RemoveBonusGameFromData() {
    _metadata->bonus->cards.Clear();
    _metadata->bonus->active = false;
    // The raw JSON is cleared along with the parsed metadata, or parsing it again would bring the
    // finished card game back.
    _data->meta["bonus"].Set("active", false);
    _data->meta["bonus"].Remove("cards");
}

// ---- Prices --------------------------------------------------------------------------------------------------------

static UIWindowDiceRollEvent& WindowOf(const UIDiceRollEventView& view) {
    return *As<UIWindowDiceRollEvent>(view.controller);
}
// Falls back to an empty rule set when there is no event or definition, so callers need no null
// check. The result is a reference; read it afresh rather than keep it.
static const DiceRollEventData_Data& Rules() {
    static const DiceRollEventData_Data none;
    auto event = GameUI::GetWindow<UIWindowDiceRollEvent>()->_data;
    auto definition = event ? As<DiceRollEventData>(event->LocalData()) : nullptr;
    return definition ? *definition->Data() : none;
}
static int Tickets() { return Player::Inventory()->GetItemCount(ticket); }

// Tickets pay in full or not at all. If 3 are needed, holding 3 makes the price 0, while holding 2
// costs the whole price and uses no ticket.
int UIDiceRollEventView::RollPrice() const { return Tickets() >= Rules().ticketsNeeded ? 0 : Rules().price; }
int UIDiceRollEventView::DoubleRollPrice() const { return Rules().doublePrice; }

void UIDiceRollEventView::SetRollBtn() {
    rollPrice->SetText(GameUtility::NumberToString(Rules().price));
    rollFree->SetText(ToText(Rules().ticketsNeeded));
    _tickets->SetText(GameUtility::NumberToString(Tickets()));
    _paysTicket->SetActive(RollPrice() == 0);
    _paysSapphires->SetActive(RollPrice() > 0);
    // Sets both buttons on or off by the limit, so the bonus check has to come after it; the other
    // way round, the buttons would be enabled again during the card game.
    CheckForRollLimits();
    if (WindowOf(*this)._metadata->bonus->active)
        for (auto& button : {rollButton, extraRollButton})
            button->SetInteractionState(false, 0.5f, Words("bonus_game_is_active"));
    // Lets Roll start again. Init comes through here too, which frees a view that was closed in
    // the middle of a roll.
    rollCompleted = true;
}
void UIDiceRollEventView::CheckForRollLimits() {
    // With a limit of 50, the buttons still work at 49 rolls and lock at 50. Without limitActive
    // the count does not matter.
    bool isOver = Rules().limitActive && WindowOf(*this)._metadata->rolls >= Rules().rollLimit;
    for (auto& button : {rollButton, extraRollButton})
        button->SetInteractionState(!isOver, isOver ? 0.5f : 1, isOver ? Words("error_limitReached") : "");
}

// ---- The screen ----------------------------------------------------------------------------------------------------

static void PlaceRewards(UIDiceRollEventView& view, const Shared<DiceRollEventData_RewardContainer>& board) {
    // The shorter side decides: 20 rewards on 24 places fill the first 20 and leave the other 4 as
    // they were. A missing board places nothing.
    int count = board ? std::min(board->rewards.Count(), view.Placeholders.Count()) : 0;
    for (int i = 0; i < count; i++) view.Placeholders[i]->PlaceReward(board->rewards[i]);
}
static void ShowSpecialPrize(UIDiceRollEventView& view) {
    // If several cards have notify set, the last one is shown.
    for (auto& card : Rules().cards)
        if (card->notify) view.SpecialItem = Managers::Collection()->GetItemDataById(card->itemId);
    if (!view.SpecialItem) return;
    view._itemIcon->OnParseCollectionItem(view.SpecialItem, 1, 5);
    view._itemName->SetText(view.SpecialItem->GetName());
}
void UIDiceRollEventView::Init(const Shared<EventDataModels_Event>& data, bool withAnimations) {
    _endTime->Initialize(data->endsAt);
    _goldRollPrice->SetText(GameUtility::NumberToString(DoubleRollPrice()));
    SetRollBtn();
    SetGraphics(false);
    ShowSpecialPrize(*this);
    MiniGame->Object()->SetActive(false);
    // Both ways end in OnIntroFinished; the animated one gets there when the board has finished
    // growing.
    withAnimations ? OnShowAnimations() : OnIntroFinished();
    MusicManager::PlayNewBackground(MusicType::LuckyArcade);
}
void UIDiceRollEventView::PlaySound(Ref<AudioData> AudioDatabase::*sound) {
    // The caller names the sound by a pointer to a member of AudioDatabase; an entry that is not
    // set stays silent.
    if (auto& chosen = Database::Audio()->*sound) chosen->Play(-1);
}
void UIDiceRollEventView::OnShowAnimations() {
    PlaySound(&AudioDatabase::LuckyArcadeEnterScreen);
    ClickBlocker->SetActive(true);
    MiniGame->Object()->SetActive(false);
    _board->SetLocalScale(0.6f);
    Tweens::Scale(_board, 1, 0.6f).Easing(engine::Ease::BackOut).OnComplete([this] { OnIntroFinished(); });
}
void UIDiceRollEventView::OnIntroFinished() {
    ClickBlocker->SetActive(false);
    // Comes before the card game, which then takes over the text and the glow. An active bonus
    // keeps the roll buttons locked here as well, so a card game left open resumes on entry.
    OnRollEnded();
    if (WindowOf(*this)._metadata->bonus->active) StartRoutine(BonusCasinoGame());
}
void UIDiceRollEventView::OnClose() {
    // Stopped first, so the routine cannot go on to take a prize that the next line has already
    // booked.
    rolling.Stop();
    if (_tempResponse) TakePrize(nullptr);  // it was won, seen or not
    UIView::OnClose();
}

// A golden roll wins the larger prizes.
void UIDiceRollEventView::SetGraphics(bool isGolden) {
    GridColorBase->SetColor(isGolden ? GridColorGolden : GridColorNormal);
    PlaceRewards(*this, isGolden ? Rules().gold : Rules().basic);
}

void UIDiceRollEventView::TypeSomething(const std::string& text, float speed) {
    // Two running routines would write to the same label in turn.
    lastType.Stop();
    lastType = StartRoutine(Type(text, speed));
}
// Takes the text by value, because the routine outlives the call and a reference could dangle.
Routine UIDiceRollEventView::Type(std::string text, float speed) {
    int length = int(Length16(text));
    for (int i = 0; i < length; i++) {
        // The letters still to come are present but transparent, so the label is laid out for the
        // full text from the start and does not shift. "Hi" shows nothing, then H, and the line
        // after the loop sets it without the tag.
        middleText->SetText(Cut16(text, 0, i) + "<alpha=#00>" + Cut16(text, i));
        co_await RealSeconds(speed);
    }
    middleText->SetText(text);
}

// ---- A roll --------------------------------------------------------------------------------------------------------

// What was rolled counts, whoever still watches the die.
static void Receive(const Answer& answer, const Json& meta, Ptr<SceneObject> from) {
    // Found through GameUI and not through a view, since this also runs when the view is gone.
    auto window = GameUI::GetWindow<UIWindowDiceRollEvent>();
    if (!answer.meta->bonus) answer.meta->bonus = New<UIWindowDiceRollEvent::DiceRollEventMetaBonus>();
    // The new state goes to three places: the window's parsed metadata, the list of events, and
    // the raw data of the window's own event.
    window->UpdateMeta(answer.meta);
    GameEvents::UpdateEvent(arcade, meta);
    window->_data->meta = meta;
    auto& prize = answer.item;
    // A bonus game puts nothing in the inventory; the view starts it on seeing bonus->active.
    if (!prize || prize->item.empty() || prize->IsBonusGame()) return;
    // Double prizes and free rolls are only announced here; no item is added.
    if (prize->IsDoublePrize()) return SystemMessages::AddMessage(Words("next_prize_is_double"));
    if (prize->IsFreeSpins()) return SystemMessages::AddMessage(Words("free_rolls_received", prize->amount));
    RewardItemUtility::AddToInventory(prize->item, prize->amount, "", true, from != nullptr, from, JobTargetCamera::ui);
}

void UIDiceRollEventView::OnRoll() { Roll(false); }
void UIDiceRollEventView::OnGoldenRoll() { Roll(true); }
void UIDiceRollEventView::OnFrame() {
    // The key obeys the button's state, so the limit and the card game block it too.
    if (Input::KeyDown(engine::Key::Space) && rollButton->IsInteractable()) OnRoll();
}
void UIDiceRollEventView::Roll(bool isGolden) {
    // Drops presses from the moment a roll is sent until SetRollBtn runs.
    if (!rollCompleted) return;
    int price = isGolden ? DoubleRollPrice() : RollPrice();
    std::function<void()> again =
        Bound(this, isGolden ? &UIDiceRollEventView::OnGoldenRoll : &UIDiceRollEventView::OnRoll);
    // Asked before any state changes, so a refusal leaves the screen ready for another roll, and
    // again can start this method from the top.
    if (price > 0 && !CashManager::Agrees({.price = price}, again)) return;
    SetGraphics(isGolden);
    rollCompleted = false;
    // Decided now and kept for the answer, because the ticket count may be different by then.
    bool paysTickets = !isGolden && price == 0;
    // Tickets go only when the server accepts the roll, whether or not the view still exists.
    auto take = [view = Ref(this), paysTickets](HandledNetworkResponse& answer) {
        if (answer.IsSuccessfull && paysTickets)
            Player::Inventory()->UpdateItemAmountByID(ticket, -Rules().ticketsNeeded);
        // With the view gone, the prize is booked directly, without animation.
        if (view)
            view->RollResponse(answer);
        else if (answer.IsSuccessfull)
            Receive(answer.GetData<Answer>(), answer.responseObject["meta"], nullptr);
    };
    Network::Ask("GemDiceRollEvent/Roll", Json::Object("double", isGolden), Free(take));
}
void UIDiceRollEventView::RollResponse(HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) {
        SystemMessages::AddWarningMessage(response.errorMessage());
        // Nothing was stored or deducted, so releasing the buttons is all that is left to do.
        return OnRollEnded();
    }
    // The metadata keeps the old position until the prize is taken, and the animation has to start
    // from there.
    int oldPosition = WindowOf(*this)._metadata->currentPosition;
    _tempJson = response.responseObject["meta"];
    _tempResponse = New<Answer>(response.GetData<Answer>());
    NotificationRegistry::Instance->OnSpinDice();
    // A view that is not in front skips the animation and books the prize at once.
    if (!IsCurrent()) return TakePrize(nullptr);
    rolling = StartRoutine(OnRollRoutine(_tempResponse->value, oldPosition));
}

// Shows 18 random faces with growing pauses, from 0.05 s to about 0.17 s, roughly 2 s in all, then
// the real one. The face has to lie between 1 and the number of sprites, as it is used less one as
// an index.
Routine UIDiceRollEventView::TumbleDie(int face) {
    auto die = _die->Object();
    PlaySound(&AudioDatabase::DiceRoll);
    Tweens::Scale(die, 1.5f, 0.3f).Easing(engine::Ease::BackOut);
    for (int i = 0; i < 18; i++) {
        _die->SetSprite(_faces[Random::Shared().Range(0, _faces.Count())]);
        die->SetLocalRotation(Quaternion::Euler({0, 0, Random::Shared().Range(-40.0f, 40.0f)}));
        co_await Seconds(0.05f + 0.007f * float(i));
    }
    _die->SetSprite(_faces[face - 1]);
    die->SetLocalRotation({});
    Tweens::Scale(die, 1, 0.3f).Easing(engine::Ease::BounceOut);
}

Routine UIDiceRollEventView::OnRollRoutine(int rolledNumber, int oldPosition) {
    isRolling = true;
    PlaySound(&AudioDatabase::DiceChip);
    // Positions count from 1 and placeholders from 0.
    Placeholders[oldPosition - 1]->ToggleGlow(true);
    for (auto& button : {rollButton, extraRollButton}) button->SetInteractionState(false, 0.5f);
    co_await TumbleDie(rolledNumber);
    TypeSomething(Beside(Words("rolled_number"), ToText(rolledNumber)), 0.05f);
    co_await Seconds(1);
    for (auto& place : Placeholders) place->ToggleGlow(false);
    totalProgressIndex = oldPosition - 1;
    for (int i = 0; i < rolledNumber; i++) {
        // Wraps past the last place to the first. With 24 places, position 23 and a roll of 4, the
        // index goes from 22 over 23, 0 and 1 to 2, which is position 3.
        totalProgressIndex = (totalProgressIndex + 1) % Placeholders.Count();
        Placeholders[totalProgressIndex]->ToggleGlow(true, true);
        PlaySound(&AudioDatabase::DiceTick);
        engine::Haptics::Play(engine::Haptic::Light);
        co_await Seconds(0.35f);
    }
    PlaySound(&AudioDatabase::DiceWin);
    engine::Haptics::Play(engine::Haptic::Heavy);
    Placeholders[totalProgressIndex]->ToggleGlow(false);
    Placeholders[totalProgressIndex]->ToggleGlow(true, true, 3, true);
    co_await Seconds(1);
    // Has to precede the check below: it brings in the new metadata, and with it whether this roll
    // opened the card game.
    TakePrize(Placeholders[totalProgressIndex]->Object());
    if (WindowOf(*this)._metadata->bonus->active)
        StartRoutine(BonusCasinoGame());
    else
        OnRollEnded();
}

void UIDiceRollEventView::TakePrize(Ptr<SceneObject> from) {
    // The stored answer is emptied as it is handed over, so OnClose cannot book it again. It must
    // not be null here; the temporary keeps it alive until Receive returns.
    Receive(*std::exchange(_tempResponse, nullptr), _tempJson, from);
}
void UIDiceRollEventView::OnRollEnded() {
    // From here on RefreshForChanges may replace the metadata again.
    isRolling = false;
    SetRollBtn();
    SetGraphics(false);  // what a ticket wins next
    TypeSomething(Words("good_luck"), 0.1f);
    int place = WindowOf(*this)._metadata->currentPosition - 1;
    // Leaves just the player's own place glowing, whatever the animation had lit.
    for (int i = 0; i < Placeholders.Count(); i++) Placeholders[i]->ToggleGlow(i == place);
}

// ---- The cards -----------------------------------------------------------------------------------------------------

Routine UIDiceRollEventView::BonusCasinoGame() {
    // With the bonus active, this locks both roll buttons for the length of the card game.
    SetRollBtn();
    TypeSomething(Words("bonus_game_name"), 0.05f);
    PlaySound(&AudioDatabase::LuckyArcadeMiniGameIntro);
    // Holds off clicks during the pause before the cards appear.
    ClickBlocker->SetActive(true);
    co_await Seconds(1.2f);
    ClickBlocker->SetActive(false);
    for (auto& place : Placeholders) place->ToggleGlow(false);
    MiniGame->Object()->SetActive(true);
    // Passes the cards already in the metadata, so an interrupted game continues with them.
    MiniGame->Initialize(Rules().cards, Rules().cardsNeeded, WindowOf(*this)._metadata->bonus->cards);
}

// ---- What it tells -------------------------------------------------------------------------------------------------

void UIDiceRollEventView::ShowInfo() {
    auto definition = WindowOf(*this)._data->LocalData();
    Vector2 finger = Input::PointerPosition();
    HoveringPopups::BasicInfo()->Init(definition->Name(), definition->Description())->Open({finger.x, finger.y, 0});
}
void UIDiceRollEventView::OnClickedOnSpecialWeaponInfo() {
    // Ignored during a roll, and when no card supplied a special item.
    if (rollCompleted && SpecialItem) ItemHardcodeInitializer::ShowPrize(*SpecialItem);
}
