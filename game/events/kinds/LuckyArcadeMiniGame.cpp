/*
 * Plays a card-matching game within the dice roll event. Initialize deals the cards face up, a tap
 * starts the shuffle, and after it each pick asks the server which card lies there. Answers are
 * turned over in their slot and counted by item in decisionData, until one brings a prize and the
 * victory is shown. _canPick guards the flow: it is off while cards are dealt, shuffled, awaited
 * or won. A separate component turns a card on the event's screen to show in rotation what can be
 * won.
 */
#include "game/events/kinds/LuckyArcadeMiniGame.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/EventDatabase.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/events/kinds/UIWindowDiceRollEvent.h"
#include "game/events/live/EventData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/Global_Item.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/RewardItemUtility.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/localization/Words.h"

FIELDS(BonusCardContainer, item, rewardItem)
FIELDS(LuckyArcadeMiniGame, RewardsNew, tap_to_shuffle, otherText, tapListener, Background, Content)
OPERATIONS(LuckyArcadeMiniGame, OnTapOnScreen)
FIELDS(LuckyArcadeMiniGameReward, Content, ParentOpacity, Glow, Hidden, Visible, _item)
OPERATIONS(LuckyArcadeMiniGameReward, OnClick)
FIELDS(LuckyArcadeRewardShowOff, Content, DefaultBack, CustomReward, Item, defaultTime, rewardTime)

using Card = DiceRollEventData_BonusCard;
using engine::Ease;

// May give null for an unknown item; the callers that draw a card check for it.
static Shared<CollectionItem> ItemOf(const Card& card) { return Managers::Collection()->GetItemDataById(card.itemId); }
static bool IsGear(CollectionItem& item) {
    auto type = item.category();
    return type == CollectionItemType::weapon || type == CollectionItemType::torso || type == CollectionItemType::legs;
}
static Ref<UIDiceRollEventView> Screen() {
    return GameUI::GetWindow<UIWindowDiceRollEvent>()->ViewInstance<UIDiceRollEventView>();
}

// ---- Dealing -------------------------------------------------------------------------------------------------------

void LuckyArcadeMiniGame::Initialize(const List<Shared<Card>>& cards, int needed,
                                     const List<Shared<Card>>& pickedCards) {
    cardsNeeded = needed;
    _pickedCards = pickedCards;
    _canPick = false;
    decisionData.Clear();
    Background->SetAlpha(0);
    Content->SetAlpha(0);
    otherText->Object()->SetActive(false);
    tapListener->SetActive(true);
    tap_to_shuffle->Object()->SetActive(true);
    Tweens::Cancel(tap_to_shuffle->Object());
    tap_to_shuffle->Object()->SetLocalScale(1);
    Tweens::Scale(tap_to_shuffle->Object(), 1.1f, 0.5f).ThereAndBack(-1);
    Tweens::Alpha(Background, 1, 0.5f);
    Tweens::Alpha(Content, 1, 0.5f);

    List<Shared<Card>> first, second;
    // A light shuffle: each card goes to one of two piles at random, and the second pile is laid
    // behind the first. If A and C go to the first pile and B and D to the second, the order
    // becomes A, C, B, D.
    for (auto& card : cards) (Random::Shared().Range(0, 2) ? second : first).Add(card);
    first.AddRange(second);
    for (int i = 0; i < RewardsNew.Count(); i++) {
        // Slots beyond the number of cards are hidden.
        RewardsNew[i]->Object()->SetActive(i < first.Count());
        if (i < first.Count()) RewardsNew[i]->Initialize(first[i], i);
    }
}

void LuckyArcadeMiniGame::OnTapOnScreen() {
    Tweens::Cancel(tap_to_shuffle->Object());
    tap_to_shuffle->Object()->SetActive(false);
    tapListener->SetActive(false);
    StartRoutine(ShuffleCards());
}
Routine LuckyArcadeMiniGame::ShuffleCards() {
    // Sorts a copy by the random value drawn at the deal, so the cards flip in mixed order.
    // RewardsNew must keep its own order, as picks and answers address the slots by their index in
    // it.
    auto slots = RewardsNew;
    slots.SortBy([](auto& slot) { return slot->randomValue; });
    for (int i = 0; i < slots.Count(); i++) {
        slots[i]->Flip(false, 0.35f);
        UIDiceRollEventView::PlaySound(&AudioDatabase::LuckyMiniPreShuffle);
        co_await Seconds(0.02f);
    }
    // A flip takes twice 0.35 seconds, 0.7 in all, so even the last card lies face down before the
    // cards begin to move.
    co_await Seconds(0.8f);
    for (auto& slot : slots) slot->MoveToCenter();
    UIDiceRollEventView::PlaySound(&AudioDatabase::LuckyMiniGameShuffle);
    // A move lasts 0.5 seconds after a delay of up to 0.5, so one second covers the slowest card
    // before the way back starts.
    co_await Seconds(1);
    for (auto& slot : slots) slot->MoveToOriginalPos();
    co_await Seconds(1);
    otherText->Object()->SetActive(true);
    // Cards drawn earlier are opened again in the slots saved with them, which also rebuilds their
    // counts. Picking is allowed only after that.
    for (auto& card : _pickedCards) TurnOver(*card, card->picked);
    _canPick = true;
}

// ---- Drawing -------------------------------------------------------------------------------------------------------

std::string LuckyArcadeMiniGame::GetMachedId() const {
    // Gives the first item that has reached the needed number, or an empty id while none has. With
    // cardsNeeded at 3, counts of 2 and 3 give the second item.
    for (auto& [id, amount] : decisionData)
        if (amount >= cardsNeeded) return id;
    return "";
}
// Puts the drawn card into the slot, whatever face it showed at the deal, then opens it. A slot
// outside the list is ignored and not counted. Call it once per drawn card: Reveal ignores a
// repeat, but the count would still go up.
void LuckyArcadeMiniGame::TurnOver(const Card& card, int slot) {
    if (slot < 0 || slot >= RewardsNew.Count()) return;
    RewardsNew[slot]->AssignItem(card);
    RewardsNew[slot]->Reveal();
    decisionData.Need(card.itemId)++;
}
// Gear carries a level, stats and an element, so it is added as an attachment of its own.
// Everything else, also a prize whose item isn't found, is added to the inventory by amount.
static void Receive(ChestItem& prize, Ptr<SceneObject> from) {
    auto item = prize.ToCollectionItem();
    if (item && IsGear(*item))
        RewardItemUtility::AddAttachment(prize.id, prize.level, prize.rarity(), ParseInt(prize.item).value_or(0),
                                         prize.type(), true, prize.subStats, prize.element, prize.needsRecalibration);
    else
        RewardItemUtility::AddToInventory(prize.item, prize.amount, prize.type(), true, true, from,
                                          JobTargetCamera::ui);
}
// The card and what it wins are the player's, whether or not the game is still shown.
static void Keep(const BonusCardContainer& drawn, Ptr<SceneObject> from) {
    auto window = GameUI::GetWindow<UIWindowDiceRollEvent>();
    // A prize ends the round, so the bonus game is removed from the window's data; without one,
    // the card is stored there.
    drawn.rewardItem ? window->RemoveBonusGameFromData() : window->AddBonusCard(drawn.item);
    if (drawn.rewardItem) Receive(*drawn.rewardItem, from);
}
void LuckyArcadeMiniGame::OnCardPicked(int index) {
    if (!_canPick || RewardsNew[index]->didReveal || MatchedThreeCards()) return;
    // Locks picking until the answer is in, so two quick taps can't send two draws. A failed
    // answer unlocks it again, a good one leaves that to OnDrawn.
    _canPick = false;
    // Game is a reference that is tested before each use, because the game may be gone when the
    // answer comes. What was drawn is kept in any case.
    auto drawn = [game = Ref(this), index](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) {
            if (game) game->_canPick = true;
            return SystemMessages::AddWarningMessage(answer.errorMessage());
        }
        auto drawn = answer.GetData<BonusCardContainer>();
        // Must be set before the card is stored: the slot number is what lets a later round reopen
        // the card in its place.
        drawn.item->picked = index;
        Keep(drawn, game ? game->Object() : nullptr);
        if (game) game->OnDrawn(*drawn.item, bool(drawn.rewardItem));
    };
    Network::Ask("GemDiceRollEvent/Draw", Json::Object("index", index), Free(drawn));
}
void LuckyArcadeMiniGame::OnDrawn(const Card& card, bool isWon) {
    TurnOver(card, card.picked);
    // After a win picking stays locked; the next deal and its shuffle open it again.
    _canPick = !isWon;
    if (isWon) StartRoutine(ShowVictory());
}
Routine LuckyArcadeMiniGame::ShowVictory() {
    // Gives the last card time to turn over before the others fade.
    co_await Seconds(1);
    std::string won = GetMachedId();
    UIDiceRollEventView::PlaySound(&AudioDatabase::LuckyMiniGameMatchCards);
    // ItemId alone isn't enough, since an unopened slot still holds the item from the deal and
    // could match by chance. Only opened cards of the winning item glow; the rest fade to 0.3.
    for (auto& slot : RewardsNew)
        slot->didReveal && slot->ItemId() == won ? slot->GlowItem(0.33f) : slot->GoToOpacity(0.3f, 0.33f);
    co_await Seconds(2.5f);
    Tweens::Alpha(Content, 0, 0.5f);
    Tweens::Alpha(Background, 0, 0.5f);
    // Waits for both fades to end before the screen goes on with its own animations.
    co_await Seconds(0.5f);
    Screen()->OnShowAnimations();
}

// ---- A card --------------------------------------------------------------------------------------------------------

void LuckyArcadeMiniGameReward::Initialize(const Shared<Card>& card, int index) {
    // The resting place is saved only at the first deal, while the index is still negative. A
    // later deal might find the card in the middle of a move and would save a wrong place.
    if (_index < 0) localSavedPosition = Object()->LocalPosition();
    _index = index;
    _card = card;
    randomValue = Random::Shared().Range(0, 100);
    didReveal = false;
    Tweens::Cancel(ParentOpacity);
    ParentOpacity->SetAlpha(1);
    Tweens::Cancel(Glow->Object());
    Glow->Object()->SetActive(false);
    AssignItem(*card);
    SetFace(true);
}
void LuckyArcadeMiniGameReward::OnClick() { Screen()->MiniGame->OnCardPicked(_index); }
void LuckyArcadeMiniGameReward::AssignItem(const Card& reward) {
    // Keeps a copy of its own, so the slot doesn't change with the card it was given. For an
    // unknown item the id changes but the picture stays as it was.
    _card = New<Card>(reward);
    auto item = ItemOf(reward);
    if (item) _item->OnParseCollectionItem(item, reward.amount, IsGear(*item) ? 5 : 0);
}
std::string LuckyArcadeMiniGameReward::ItemId() const { return _card->itemId; }
void LuckyArcadeMiniGameReward::Reveal() {
    // Marks the card as opened and returns if it already was, so flip and sound happen once per
    // deal.
    if (std::exchange(didReveal, true)) return;
    Flip(true, 0.14f);
    UIDiceRollEventView::PlaySound(&AudioDatabase::LuckyMiniGameRevealCard);
}
void LuckyArcadeMiniGameReward::SetFace(bool visible) {
    Visible->SetActive(visible);
    Hidden->SetActive(!visible);
}
// Narrows the card to zero width, swaps the side while it can't be seen, and widens it again. The
// whole turn takes twice the given time: 0.28 seconds for a reveal at 0.14.
void LuckyArcadeMiniGameReward::Flip(bool toFace, float seconds) {
    Tweens::Cancel(Content);
    // A flip that was cut short may have left the card narrow, so the new one starts from full
    // width.
    Content->SetLocalScale(1);
    Tweens::Scale(Content, Vector3{0, 1, 1}, seconds).OnComplete([this, toFace, seconds] {
        SetFace(toFace);
        Tweens::Scale(Content, 1, seconds);
    });
}

static float AnyDelay() { return Random::Shared().Range(0.0f, 0.5f); }
void LuckyArcadeMiniGameReward::MoveToCenter() {
    auto& random = Random::Shared();
    // Move and turn share one delay to stay together, while each card draws its own and the pile
    // forms unevenly.
    float delay = AnyDelay();
    Vector3 place{random.Range(-25.0f, 25.0f), random.Range(-25.0f, 25.0f), 0};
    Tweens::MoveLocal(Object(), place, 0.5f).Easing(Ease::BackIn).Delay(delay);
    Tweens::RotateLocal(Object(), {0, 0, random.Range(-15.0f, 15.0f)}, 0.5f).Easing(Ease::BackOut).Delay(delay);
}
void LuckyArcadeMiniGameReward::MoveToOriginalPos() {
    float delay = AnyDelay();
    Tweens::MoveLocal(Object(), localSavedPosition, 0.5f).Easing(Ease::BackOut).Delay(delay);
    Tweens::RotateLocal(Object(), {}, 0.5f).Easing(Ease::BackOut).Delay(delay);
}
void LuckyArcadeMiniGameReward::GlowItem(float time) {
    Glow->Object()->SetActive(true);
    Glow->SetAlpha(0);
    Tweens::Alpha(Glow, 1, time).ThereAndBack(3);
    Tweens::Scale(Content, 1.2f, time).ThereAndBack();
}
void LuckyArcadeMiniGameReward::GoToOpacity(float value, float time) {
    Tweens::Cancel(ParentOpacity);
    // The owner is named so that the cancel above and the one in Initialize find this fade;
    // otherwise it could dim a newly dealt card.
    Tweens::Alpha(ParentOpacity, value, time).Owner(ParentOpacity);
}

// ---- What can be won -----------------------------------------------------------------------------------------------

void LuckyArcadeRewardShowOff::OnCreated() {
    auto event = As<DiceRollEventData>(Database::Events()->GetEventDataById(DiceRollEventData::dice_roll_event));
    // A list that already has entries is left as it is. Otherwise each item is taken once, with
    // the amount of the first card that has it.
    if (!event || !UsableItems.Empty()) return;
    for (auto& card : event->Data()->cards)
        if (!UsableItems.Any([&](auto& known) { return known->itemId == card->itemId; })) UsableItems.Add(card);
}
void LuckyArcadeRewardShowOff::OnEnabled() {
    CustomReward->SetActive(false);
    DefaultBack->SetActive(true);
    // With no items the back simply stays, which also protects Turn from a division by zero in its
    // modulo.
    if (!UsableItems.Empty()) Tweens::After(defaultTime, Content, [this] { Turn(true); });
}
void LuckyArcadeRewardShowOff::OnDisabled() {
    // Both the turn and the wait for the next one belong to Content, so this ends the whole cycle.
    // The scale is reset because the card may have been stopped while narrow.
    Tweens::Cancel(Content);
    Content->SetLocalScale(1);
}
// Turns the card and schedules the opposite turn, so it goes on until it is cancelled. The back
// stays for defaultTime and a prize for rewardTime.
void LuckyArcadeRewardShowOff::Turn(bool toPrize) {
    Tweens::Scale(Content, Vector3{0, 1, 1}, 0.2f).OnComplete([this, toPrize] {
        if (toPrize) {
            // Moves on only when a prize is about to appear, and wraps around: with 3 items, index
            // 2 is followed by 0.
            rotatingIndex = (rotatingIndex + 1) % UsableItems.Count();
            if (auto item = ItemOf(*UsableItems[rotatingIndex]))
                Item->OnParseCollectionItem(item, UsableItems[rotatingIndex]->amount, IsGear(*item) ? 5 : 0);
        }
        CustomReward->SetActive(toPrize);
        DefaultBack->SetActive(!toPrize);
        Tweens::Scale(Content, 1, 0.2f);
        Tweens::After(toPrize ? rewardTime : defaultTime, Content, [this, toPrize] { Turn(!toPrize); });
    });
}
