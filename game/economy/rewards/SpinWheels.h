#pragma once
#include "game/Game.h"

class ChestData;
class UIItemInfo;
class UISweap;
struct CollectionItem;
struct DailyRewardItem;

class MumboWheelItem : public Component {
public:
    Ref<Canvas> canvas;
    Ref<UIItemInfo> itemInv;
};

// A wheel that always ends on the reward it was given.
class FakeSpinScript : public Component {
public:
    struct ItemToShowData {
        Shared<CollectionItem> itemData;
        int amount = 0, level = 0;
    };

    int slowDownLoopTime = 3;
    Ref<MumboWheelItem> targetItem;
    Ref<Animator> activeAnimator;
    EventList callbackOnItemAssign;
    List<Ref<MumboWheelItem>> listOfItems;
    Shared<CollectionItem> rewardItem;
    int currentLevel = 0, currentItemLoop = 0, currentAmount = 0, indexOfSpin = 0;
    bool ignoreIndexSetForItem = false;
    List<ItemToShowData> listOfPossibleItems;
    bool doNotClearItems = false;

    Ptr<SceneObject> itemSpawnTransform() const { return listOfItems[1]->Object(); }
    void OnSetPredefinedItems(const List<Shared<DailyRewardItem>>& items);
    void OnSetLastItem(int index);
    void OnSetTargetItem(const Shared<CollectionItem>& item, int amount, int level);
    void OnStartSpin();

    // ---- Called by the animation
    void OnCheckItemSet(int index);
    void OnSetItemFromRoll(int index);
    void OnSetSorting(int index);
    void OnPlayTickSound();
    void OnCanFinishSpin();
    void OnAssignTargetItem();
    void OnCallCallback();
};

class SuperBingoData : public Component {
public:
    Ref<Image> icon, backgroundColor;
    Ref<CanvasGroup> group;
    std::string chestName;
    float x = 0;  // from the middle of the reel
};

// A reel of briefcases that runs by itself: it speeds up, lets many pass, slows down and glides to the wanted one.
class SuperBingo : public Component {
public:
    enum Phase { Waiting, SpeedingUp, Fast, SlowingDown, Gliding, Stopped };

    float maxRotateSpeed = 30, minRotateSpeed = 24;  // canvas units in a sixtieth of a second
    float spinUpSpeed = 30, spinDownSpeed = 10;      // what that changes by in a second
    int stopOnVisited = 8;                           // so many pass before it slows down
    float cooldownOnEnd = 1;
    float itemWidthWithOffset = 340;
    Ref<Label> textHeader;
    List<Ref<SuperBingoData>> listOfChests;  // the cards
    Ref<SceneObject> HolderRewardObj;        // the light behind the won one
    Ref<UISweap> HolderRewardLine;           // and the one that runs over it
    Phase spinState = Waiting;
    float velocity = 0;
    int currentIndex = 0, userViewedChests = 0;
    Ref<SuperBingoData> currentChestObject, targetRect;  // in the middle, and the wanted one
    float targetRectGoalX = 0, startDistance = 0;
    std::string stopOnChestID;
    std::function<void()> onSpinCompleted;

    void OnRestart();
    void OnStartSpin(const std::string& chestId, std::function<void()> done);
    void OnSlowDownSpin() { spinState = SlowingDown; }

    void OnFrame() override;

private:
    void Move(float way);
    void SetChestVisual(SuperBingoData& card, const ChestData& chest);
    void ShowNext(SuperBingoData& card);
    void ShowCentre(SuperBingoData& card);
    void ChooseTarget();
    void OnHighlightReward();
};
