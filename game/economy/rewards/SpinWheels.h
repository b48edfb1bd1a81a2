#pragma once
#include "game/Game.h"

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
    int place = -1;  // on the reel, counted on and on
};

// A reel of briefcases that runs by itself and stops on the wanted one.
class SuperBingo : public Component {
public:
    int stopOnVisited = 20;  // so many pass before
    float spinTime = 4, cooldownOnEnd = 1;
    float itemWidthWithOffset = 340;
    Ref<Label> textHeader;
    List<Ref<SuperBingoData>> listOfChests;  // the cards
    Ref<SceneObject> HolderRewardObj;        // the light behind the won one
    Ref<UISweap> HolderRewardLine;           // and the one that runs over it
    std::string stopOnChestID;

    void OnStartSpin(const std::string& chestId, std::function<void()> done);
    void ShowAt(float way);  // that it has run

private:
    void SetVisual(SuperBingoData& card, int place);
    void OnHighlightReward(const std::function<void()>& done);
};
