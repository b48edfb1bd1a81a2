#include "game/economy/rewards/SpinWheels.h"

#include "game/account/Audio.h"
#include "game/alliance/FamilyExchange.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"

ENUM(BingoVisual, Combat, Smart, Special, Boss, Superior, None)
FIELDS(MumboWheelItem, canvas, itemInv)
FIELDS(FakeSpinScript, slowDownLoopTime, targetItem, activeAnimator, callbackOnItemAssign, listOfItems, doNotClearItems)
OPERATIONS(FakeSpinScript, OnSetLastItem, OnStartSpin, OnCheckItemSet, OnSetItemFromRoll, OnSetSorting, OnPlayTickSound,
           OnCanFinishSpin, OnAssignTargetItem, OnCallCallback)
FIELDS(SuperBingoData, icon, rect, group, glowImageA, glowImageB, chestName, effect, groupEffect, visualColor,
       backgroundColor)
FIELDS(SuperBingo, maxRotateSpeed, minRotateSpeed, spinUpSpeed, spinDownSpeed, cooldownOnEnd, stopOnVisited,
       maxBlurValue, visualItems, textHeader, materialTexture, listOfChests, definedVisualItems, HolderRewardLine,
       HolderRewardObj, HolderRewardCanvas, HolderRewardMidLine, audioTick, audioTick2, ListGlows, blurStartSpeed,
       blurFocusValue, textureBlurAmount, timeBeforeSpin, changeValueX, stopOnChestID, stopVisual, soundSpeedSlow,
       soundSpeedFast, editSpeeds, itemWidthWithOffset, itemWidth, soundCooldownMax)
OPERATIONS(SuperBingo, OnStartSpin, OnSlowDownSpin, OnRestart, OnTryToCenterItem, OnSlowDownCompleted, OnPlayAudioTick)
FIELDS(SuperBingo::bingoVisualItem, visualType, briefcase, effect, visualColor)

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

void SuperBingo::OnStartSpin() { UNBUILT; }
void SuperBingo::OnSlowDownSpin() { UNBUILT; }
void SuperBingo::OnRestart() { UNBUILT; }
void SuperBingo::OnTryToCenterItem() { UNBUILT; }
void SuperBingo::OnSlowDownCompleted() { UNBUILT; }
void SuperBingo::OnChangeActiveBar(Color colour) { UNBUILT; }
void SuperBingo::OnFadeOutSelection(Ptr<CanvasGroup> group) { UNBUILT; }
void SuperBingo::OnPlayAudioTick() { UNBUILT; }
void SuperBingo::OnFirstFrame() { UNBUILT; }
void SuperBingo::OnFrame() { UNBUILT; }
