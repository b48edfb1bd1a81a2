#include "game/economy/rewards/SpinWheels.h"

#include "game/account/Audio.h"
#include "game/alliance/FamilyExchange.h"
#include "game/core/hub/Game.h"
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
FIELDS(SuperBingo, stopOnVisited, spinTime, cooldownOnEnd, itemWidthWithOffset, textHeader, listOfChests,
       HolderRewardObj, HolderRewardLine)

// ---- The wheel that ends on what was won ---------------------------------------------------------------------------

void FakeSpinScript::OnSetPredefinedItems(const List<Shared<DailyRewardItem>>& items) {
    if (doNotClearItems) return;
    listOfPossibleItems.Clear();
    for (auto& each : items)
        if (auto item = Velmo::Game::Instance->CollectionManager->GetItemDataById(each->itemId))
            listOfPossibleItems.Add({item, each->amount, each->level});
}
static void Show(const MumboWheelItem& slot, const FakeSpinScript::ItemToShowData& shown) {
    slot.itemInv->Initialize(shown.itemData, shown.amount, shown.level, true, false);
}
void FakeSpinScript::OnSetLastItem(int index) {
    int count = listOfPossibleItems.Count();
    if (doNotClearItems || count < 1) return;
    int shown = (index - 1 + count) % count;
    for (auto& slot : listOfItems) {
        Show(*slot, listOfPossibleItems[shown]);
        shown = (shown + 1) % count;
    }
    indexOfSpin = (shown + 1) % count;
}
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
void FakeSpinScript::OnCheckItemSet(int index) {
    if (++currentItemLoop != slowDownLoopTime) return OnSetItemFromRoll(index);
    ignoreIndexSetForItem = doNotClearItems = true;
    Tweens::Value(fast, slow, 1, [this](float speed) { activeAnimator->SetFloat("SpinSpeed", speed); })
        .Owner(this)
        .Easing(engine::Ease::SineOut)
        .OnComplete([this] { OnCanFinishSpin(); });
    OnAssignTargetItem();
}
void FakeSpinScript::OnSetItemFromRoll(int index) {
    if (listOfPossibleItems.Empty() || (index == 1 && ignoreIndexSetForItem)) return;
    Show(*listOfItems[index], listOfPossibleItems[indexOfSpin]);
    indexOfSpin = (indexOfSpin + 1) % listOfPossibleItems.Count();
}
void FakeSpinScript::OnSetSorting(int index) {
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

void SuperBingo::OnStartSpin(const std::string& chestId, std::function<void()> done) {
    stopOnChestID = chestId;
    HolderRewardObj->SetActive(false);
    for (auto& card : listOfChests) card->place = -1;
    Tweens::Value(0, float(stopOnVisited) * itemWidthWithOffset, spinTime, [this](float way) { ShowAt(way); })
        .Owner(this)
        .Easing(engine::Ease::CubicInOut)
        .OnComplete([this, done] { OnHighlightReward(done); });
}
// A card that leaves on the left comes back on the right, as the next one of the reel.
void SuperBingo::ShowAt(float way) {
    int cards = listOfChests.Count();
    float reel = float(cards) * itemWidthWithOffset;
    for (int i = 0; i < cards; i++) {
        float from = float(i) * itemWidthWithOffset - way;
        int round = int(std::ceil((-reel / 2 - from) / reel));
        float x = from + float(round) * reel;
        auto& card = *listOfChests[i];
        SetVisual(card, i + round * cards);
        card.Object()->Rect()->SetAnchoredX(x);
        bool isCentre = std::abs(x) < itemWidthWithOffset / 2;
        card.group->SetAlpha(isCentre ? 1 : 0.4f);
        if (!isCentre || textHeader->Text() == card.chestName) continue;
        textHeader->SetText(card.chestName);
        if (auto tick = Database::Audio()->CarousellTick) tick->Play(nullptr);
    }
}
void SuperBingo::SetVisual(SuperBingoData& card, int place) {
    if (std::exchange(card.place, place) == place) return;
    auto& all = Database::Chests()->listOfPredefinedChests;
    int count = all.Count();
    Ptr<ChestData> chest = all[(place % count + count) % count];
    if (place == stopOnVisited)
        if (auto won = Database::Chests()->GetChestDataByID(stopOnChestID)) chest = won;
    card.chestName = chest->Name();
    card.backgroundColor->SetColor(Database::Colors()->GetRarityColor(chest->rarity));
    if (auto look = chest->ChestVisual()) card.icon->SetSprite(look->icon);
}
void SuperBingo::OnHighlightReward(const std::function<void()>& done) {
    HolderRewardObj->SetActive(true);
    HolderRewardObj->SetLocalScale(0);
    Tweens::Scale(HolderRewardObj, 1, 0.4f).Easing(engine::Ease::BackOut);
    HolderRewardLine->Sweep();
    for (auto& card : listOfChests)
        if (card->place == stopOnVisited) Tweens::PunchScale(card->Object(), {0.15f, 0.15f, 0}, 0.8f, 3);
    Tweens::After(cooldownOnEnd, this, done);
}
