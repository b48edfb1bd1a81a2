/*
 * Runs two reels that look random but end on a reward given beforehand. FakeSpinScript is driven
 * by its animator: the clip calls back to fill slots, and after a set number of calls the code
 * eases the speed down and puts the reward in the target slot. SuperBingo needs no animation clip:
 * OnFrame steps through the phases and moves the cards itself, swapping the wanted chest into a
 * card that is about to glide in. In both, the reward has to be handed over before the slowing
 * starts, because that is when it is read.
 */
#include "game/economy/rewards/SpinWheels.h"

#include "game/account/Audio.h"
#include "game/alliance/FamilyExchange.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/ui/widgets/Sliders.h"

FIELDS(MumboWheelItem, canvas, itemInv)
FIELDS(FakeSpinScript, slowDownLoopTime, targetItem, activeAnimator, callbackOnItemAssign, listOfItems, doNotClearItems)
OPERATIONS(FakeSpinScript, OnSetLastItem, OnStartSpin, OnCheckItemSet, OnSetItemFromRoll, OnSetSorting, OnPlayTickSound,
           OnCanFinishSpin, OnAssignTargetItem, OnCallCallback)
FIELDS(SuperBingoData, icon, backgroundColor, group)
FIELDS(SuperBingo, maxRotateSpeed, minRotateSpeed, spinUpSpeed, spinDownSpeed, stopOnVisited, cooldownOnEnd,
       itemWidthWithOffset, textHeader, listOfChests, HolderRewardObj, HolderRewardLine)
OPERATIONS(SuperBingo, OnRestart, OnSlowDownSpin)

// ---- The wheel that ends on what was won ---------------------------------------------------------------------------

void FakeSpinScript::OnSetPredefinedItems(const List<Shared<DailyRewardItem>>& items) {
    // Once the wheel has begun to slow down, doNotClearItems is set and a late list is ignored, so
    // the pool can't change under the slots.
    if (doNotClearItems) return;
    listOfPossibleItems.Clear();
    // An id the collection doesn't know is left out, so the pool may be shorter than the list
    // given, or even empty.
    for (auto& each : items)
        if (auto item = Managers::Collection()->GetItemDataById(each->itemId))
            listOfPossibleItems.Add({item, each->amount, each->level});
}
static void Show(const MumboWheelItem& slot, const FakeSpinScript::ItemToShowData& shown) {
    slot.itemInv->Initialize(shown.itemData, shown.amount, shown.level, true, false);
}
// Fills the slots before a spin, starting one item ahead of index so that the second slot shows
// index itself. With 5 items, 3 slots and index 2, the slots get items 1, 2 and 3.
void FakeSpinScript::OnSetLastItem(int index) {
    int count = listOfPossibleItems.Count();
    if (doNotClearItems || count < 1) return;
    // Adding count keeps the result from going negative: index 0 of 5 gives item 4.
    int shown = (index - 1 + count) % count;
    for (auto& slot : listOfItems) {
        Show(*slot, listOfPossibleItems[shown]);
        shown = (shown + 1) % count;
    }
    // The loop leaves shown one past the last slot's item, and two more are skipped. In the
    // example above shown is 4, so the roll goes on at (4 + 2) % 5 = 1.
    indexOfSpin = (shown + 2) % count;
}
// Only stores the reward. OnAssignTargetItem reads it during the spin, so this has to be called
// before the slowing call of OnCheckItemSet.
void FakeSpinScript::OnSetTargetItem(const Shared<CollectionItem>& item, int amount, int level) {
    rewardItem = item;
    currentAmount = amount;
    currentLevel = level;
}

static constexpr float fast = 5, slow = 1;

void FakeSpinScript::OnStartSpin() {
    currentItemLoop = 0;
    activeAnimator->SetFloat("SpinSpeed", fast);
    activeAnimator->SetTrigger("SpinIt");
}
// Counts its calls since OnStartSpin. With slowDownLoopTime 3, calls 1 and 2 roll in the next
// item, call 3 starts the slowdown and places the reward, and later calls roll again.
void FakeSpinScript::OnCheckItemSet(int index) {
    if (++currentItemLoop != slowDownLoopTime) return OnSetItemFromRoll(index);
    // Set before the reward is shown: from here on slot 1 is closed to rolled items, and the pool
    // and the slots can't be filled anew.
    ignoreIndexSetForItem = doNotClearItems = true;
    // Takes the animator from speed 5 to 1 in one second; only then does the Complete trigger let
    // it finish.
    Tweens::Value(fast, slow, 1, [this](float speed) { activeAnimator->SetFloat("SpinSpeed", speed); })
        .Owner(this)
        .Easing(engine::Ease::SineOut)
        .OnComplete([this] { OnCanFinishSpin(); });
    OnAssignTargetItem();
}
void FakeSpinScript::OnSetItemFromRoll(int index) {
    // An empty pool would make the modulo below divide by zero.
    if (listOfPossibleItems.Empty() || (index == 1 && ignoreIndexSetForItem)) return;
    Show(*listOfItems[index], listOfPossibleItems[indexOfSpin]);
    indexOfSpin = (indexOfSpin + 1) % listOfPossibleItems.Count();
}
void FakeSpinScript::OnSetSorting(int index) {
    // The slot at index is drawn one layer above the others; an index outside the list puts them
    // all on the lower layer.
    for (int i = 0; i < listOfItems.Count(); i++)
        if (auto& canvas = listOfItems[i]->canvas) canvas->SetSortingOrder(i == index ? 45 : 44);
}
void FakeSpinScript::OnPlayTickSound() {
    if (auto sound = Database::Audio()->CarousellTick) sound->Play(-1);
}
void FakeSpinScript::OnCanFinishSpin() {
    if (activeAnimator) activeAnimator->SetTrigger("Complete");
}
void FakeSpinScript::OnAssignTargetItem() { Show(*targetItem, {rewardItem, currentAmount, currentLevel}); }
void FakeSpinScript::OnCallCallback() { callbackOnItemAssign.Run(); }

// ---- The reel of briefcases ----------------------------------------------------------------------------------------

void SuperBingo::OnRestart() {
    // Waiting comes first because ShowCentre is reached through Move(0) below and ticks in any
    // other phase.
    spinState = Waiting;
    velocity = 0;
    currentIndex = userViewedChests = 0;
    HolderRewardObj->SetActive(false);
    for (int i = 0; i < listOfChests.Count(); i++) {
        auto& card = *listOfChests[i];
        // Spreads the cards around the middle. Five cards at a width of 340 stand at -680, -340,
        // 0, 340 and 680.
        card.x = itemWidthWithOffset * float(i - listOfChests.Count() / 2);
        ShowNext(card);
    }
    // A move of zero still writes the positions, the fading and the centre card to the screen.
    Move(0);
}
void SuperBingo::OnStartSpin(const std::string& chestId, std::function<void()> done) {
    // The restart sets the phase to Waiting, so it must run before the phase becomes SpeedingUp.
    OnRestart();
    stopOnChestID = chestId;
    onSpinCompleted = std::move(done);
    spinState = SpeedingUp;
}
// One step of the phases per frame. With the default values it takes a second to reach speed 30,
// which is 1800 units or about five cards a second, and 0.6 seconds to fall from 30 to 24.
void SuperBingo::OnFrame() {
    if (spinState == Waiting || spinState == Stopped) return;
    if (spinState == SpeedingUp) {
        velocity = std::min(maxRotateSpeed, velocity + spinUpSpeed * Time::Delta());
        if (velocity >= maxRotateSpeed) spinState = Fast;
    } else if (spinState == Fast) {
        // Cards that passed during the speeding up count too.
        if (userViewedChests >= stopOnVisited) OnSlowDownSpin();
    } else if (spinState == SlowingDown) {
        velocity -= spinDownSpeed * Time::Delta();
        if (velocity <= minRotateSpeed) ChooseTarget();
    } else {
        // The speed shrinks with the distance left, so the card nears its goal ever more slowly
        // and wouldn't quite arrive; under 30 units counts as there. From 850 units away the glide
        // takes about two seconds.
        float left = targetRect->x - targetRectGoalX;
        velocity = minRotateSpeed * Clamp(left / startDistance, 0.0f, 1.0f);
        if (left < 30) return OnHighlightReward();
    }
    Move(velocity * 60 * Time::Delta());
}

// A card that leaves on the left comes back on the right, as the next one of the reel.
void SuperBingo::Move(float way) {
    float reel = itemWidthWithOffset * float(listOfChests.Count());
    for (auto& card : listOfChests) {
        card->x -= way;
        if (card->x <= -reel / 2) {
            card->x += reel;
            userViewedChests++;
            ShowNext(*card);
        }
        card->Object()->Rect()->SetAnchoredX(card->x);
        bool isCentre = std::abs(card->x) < itemWidthWithOffset / 2;
        card->group->SetAlpha(isCentre ? 1 : 0.4f);
        // Runs when another card enters the middle, not on each frame, so one card gives one tick.
        if (isCentre && currentChestObject != card) ShowCentre(*card);
    }
}
void SuperBingo::ShowCentre(SuperBingoData& card) {
    currentChestObject = &card;
    textHeader->SetText(card.chestName);
    if (auto tick = Database::Audio()->CarousellTick; tick && spinState != Waiting) tick->Play(nullptr);
}
void SuperBingo::SetChestVisual(SuperBingoData& card, const ChestData& chest) {
    card.chestName = chest.Name();
    card.backgroundColor->SetColor(Database::Colors()->GetRarityColor(chest.rarity));
    if (auto look = chest.ChestVisual()) card.icon->SetSprite(look->icon);
}
void SuperBingo::ShowNext(SuperBingoData& card) {
    // Goes round the predefined chests in order and starts over at the end. The list must not be
    // empty, since its count is the divisor.
    auto& all = Database::Chests()->listOfPredefinedChests;
    SetChestVisual(card, *all[currentIndex++ % all.Count()]);
}

// The next card that comes in from the right is the wanted one. It seldom stops right in the middle.
void SuperBingo::ChooseTarget() {
    // The card furthest right has the longest way to go, so its chest is swapped as far from the
    // middle as possible.
    targetRect = listOfChests[0];
    for (auto& card : listOfChests)
        if (card->x > targetRect->x) targetRect = card;
    if (auto won = Database::Chests()->GetChestDataByID(stopOnChestID)) SetChestVisual(*targetRect, *won);
    // A goal within 100 units of the middle, plus the 30 left over at the stop, stays inside the
    // 170 that ShowCentre's check in Move allows, so the won card ends as the centre one.
    targetRectGoalX = float(Random::Shared().Range(-100, 100));
    startDistance = targetRect->x - targetRectGoalX;
    spinState = Gliding;
}
void SuperBingo::OnHighlightReward() {
    spinState = Stopped;
    velocity = 0;
    // The card may have stopped off the middle, so the lights go to where it is. For the line its
    // parent is moved, not the line itself.
    for (auto& light : {HolderRewardObj, Ref<SceneObject>(HolderRewardLine->Object()->Parent())})
        light->Rect()->SetAnchoredX(targetRect->x);
    HolderRewardObj->SetActive(true);
    HolderRewardObj->SetLocalScale(0);
    Tweens::Scale(HolderRewardObj, 1, 0.4f).Easing(engine::Ease::BackOut);
    HolderRewardLine->Sweep();
    Tweens::PunchScale(targetRect->Object(), {0.15f, 0.15f, 0}, 0.8f, 3);
    Tweens::After(cooldownOnEnd, this, [this] {
        // The callback is taken out before it runs, so it runs once and may itself start a new
        // spin with a new callback.
        if (auto done = std::exchange(onSpinCompleted, {})) done();
    });
}
