#include "game/economy/rewards/SpinWheels.h"

#include "game/data/definitions/ChestDatabase.h"
#include "game/gear/ui/ItemButtons.h"

ENUM(BingoVisual, Combat, Smart, Special, Boss, Superior, None)
FIELDS(MumboWheelItem, canvas, itemInv)
FIELDS(FakeSpinScript, slowDownLoopTime, targetItem, activeAnimator, listOfItems, doNotClearItems)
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

void FakeSpinScript::OnSetPredefinedItems(const List<Shared<DailyRewardItem>>& items) { UNBUILT; }
void FakeSpinScript::OnSetLastItem(int index) { UNBUILT; }
void FakeSpinScript::OnSetTargetItem(const Shared<CollectionItem>& item, int amount, int level) { UNBUILT; }
void FakeSpinScript::OnStartSpin() { UNBUILT; }
void FakeSpinScript::OnCheckItemSet(int index) { UNBUILT; }
void FakeSpinScript::OnSetItemFromRoll(int index) { UNBUILT; }
void FakeSpinScript::OnSetSorting(int index) { UNBUILT; }
void FakeSpinScript::OnPlayTickSound() { UNBUILT; }
void FakeSpinScript::OnCanFinishSpin() { UNBUILT; }
void FakeSpinScript::OnAssignTargetItem() { UNBUILT; }
void FakeSpinScript::OnCallCallback() { UNBUILT; }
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
