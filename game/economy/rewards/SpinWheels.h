#pragma once
#include "game/Game.h"

class ChestData;
class UIItemInfo;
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

enum class BingoVisual { Combat = 0, Smart = 1, Special = 2, Boss = 3, Superior = 4, None = 5 };

class SuperBingoData : public Component {
public:
    Ref<Image> icon;
    Ref<UIRect> rect;
    Ref<CanvasGroup> group;
    Ref<Image> glowImageA, glowImageB;
    bool fadingOut = false;
    std::string chestName;
    Ref<RawImage> effect;
    Ref<CanvasGroup> groupEffect;
    float StartX = 0;
    Color visualColor = Color::White;
    Ref<Image> backgroundColor;
};

// A reel of briefcases that runs by itself and stops on the wanted one.
class SuperBingo : public Component {
public:
    struct bingoVisualItem {
        BingoVisual visualType = BingoVisual::None;
        Ref<ChestData> briefcase;
        Ref<Texture> effect;
        Color visualColor = Color::White;
    };

    float maxRotateSpeed = 30, minRotateSpeed = 40;
    float spinUpSpeed = 10, spinDownSpeed = 10;
    float cooldownOnEnd = 1;
    int stopOnVisited = 20;
    float maxBlurValue = 0.02f;
    List<BingoVisual> visualItems;
    Ref<Label> textHeader;
    Ref<Material> materialTexture;
    List<Ref<SuperBingoData>> listOfChests;
    List<Shared<bingoVisualItem>> definedVisualItems;
    Ref<SceneObject> HolderRewardLine, HolderRewardObj;
    Ref<CanvasGroup> HolderRewardCanvas, HolderRewardMidLine;
    Ref<engine::AudioSource> audioTick, audioTick2;
    List<Ref<Image>> ListGlows;
    float blurStartSpeed = 0, blurFocusValue = 0, textureBlurAmount = 0;
    float timeBeforeSpin = 2;
    float changeValueX = 1500;
    float tweenX = 0, velocity = 0, timeAfterSpin = 0;
    float targetRectStartX = 0, targetRectGoalX = 0, startDistance = 0;
    int currentIndex = 0, spinState = 0, userViewedChests = 0;
    Vector2 anchorVec;
    std::string stopOnChestID;
    bool waitForSpin = false;
    Ref<SceneObject> currentChestObject;
    Ref<UIRect> targetRect;
    Ref<CanvasGroup> currentEffect;
    BingoVisual stopVisual = BingoVisual::None;
    int soundSpeedSlow = 0, soundSpeedFast = 0;
    bool editSpeeds = false;
    float itemWidthWithOffset = 470, itemWidth = 450;
    bool canPlayBingSwoosh = true, canPlayBingSwooshIntro = true, canPlayWheelSound = true;
    float _previousVelocity = 0, soundCooldownCurrent = 0;
    float soundCooldownMax = 0;

    void OnStartSpin();
    void OnSlowDownSpin();
    void OnRestart();
    void OnTryToCenterItem();
    void OnResetValues() { userViewedChests = 0; }
    void OnSpinCompleted() { userViewedChests = 0; }
    void OnStartEndTimer() { timeAfterSpin = cooldownOnEnd; }
    void OnSlowDownCompleted();
    void OnChangeActiveBar(Color colour);
    void OnFadeOutSelection(Ptr<CanvasGroup> group);
    void OnPlayAudioTick();
    void OnPlayBlingSound() {}

    void OnFirstFrame() override;
    void OnFrame() override;
};
