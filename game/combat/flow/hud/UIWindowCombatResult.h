/*
 * Declares what the player sees after a battle: a window, the view that fills it and a few scene
 * components. BattleOutcome carries the stars, damage, loot and rank change into an Open of the
 * same shape on both the window and the view. The view has fields of its own for the amounts, the
 * items and the rank change, beside the references to the widgets.
 */
#pragma once
#include "game/gear/ui/ItemButtons.h"
#include "game/ui/windows/UIWindow.h"

// Named only through Ref, Ptr or Shared below, so the declarations are enough here. A source that
// reaches into one of these types needs its full header.
class CombatResultDeadTroop;
class IntTextValue;
class SimpleUITimer;
class UIGameButton;
class UICarousell;
class UILeagueBadge;
class ResourceInfoUtil;
struct ChestItem;
struct RewardLimitData;

// A won item, which lights up as it comes. A press tells what it is.
class UIItemBattleReward : public UIItemInfo {
public:
    Ref<CanvasGroup> glow;

    // Default arguments follow the static type at the call. A call through a UIItemInfo pointer
    // takes the defaults declared there, so these should stay in step with the base.
    Ptr<ButtonItemBase> Initialize(const Shared<CollectionItem>& data, int amountOfItems, int levelToShow = 0,
                                   bool forceInventoryIcon = false, bool hide1Amount = false) override;
    void OnButtonPress() override;  // opens a case
};

// What a battle ended with.
struct BattleOutcome {
    // Zeros stand for nothing gained, so a caller may fill in just the parts that a battle
    // produced.
    int stars = 0, totalDamage = 0;
    // These three are 64 bits wide while rubies are a plain int. The view's _cash, _flowers,
    // _sapphires and _rubies have the same widths, so widen both places together or large amounts
    // get cut.
    int64_t cash = 0, flowers = 0, sapphires = 0;
    int rubies = 0, rankChange = 0;
    bool isMission = false;
    List<Shared<ChestItem>> items;
    // Empty unless someone sets it, so a reader has to allow for an outcome without a limit.
    Shared<RewardLimitData> limit;
};

// The result of a battle.
class UIWindowCombatResult : public UIWindow {
public:
    using UIWindow::Open;
    UIWindowCombatResult();
    // This overload would hide the inherited Open, which is why the using line above brings that
    // one back into reach.
    void Open(const BattleOutcome& outcome);
    void OnGoHome();
    void OnLoadingDoneGoHome();
    bool CanGoHome();
    void Back() override;  // goes home once that is possible
    void CheckLootboxes() {}
};

class UICombatResultView : public UIView {
public:
    struct IdLevelPair {
        int id = 0;
        int level = 0;
        // Two pairs are equal when both numbers match: {3, 1} equals {3, 1} but not {3, 2}.
        bool operator==(const IdLevelPair&) const = default;
    };

    Ref<SceneObject> victoryGrid, defeatGrid, victoryTitleGlow, defeatTitleGlow;
    Ref<Label> victoryTitle, defeatTitle, rankPointsText, gainedRankPointsText;
    Ref<Slider> rankProgressBar, rankProgressBarGained;
    List<Ref<SceneObject>> stars;
    Ref<SceneObject> defenseLine;
    Ref<Label> defenseTitle, defenseText;
    Ref<SceneObject> regularBattleContainer;
    Ref<UIRect> winLine, defeatLine;
    Ref<Image> rankIcon;
    Ref<IntTextValue> rankChangeCounter, rankTotalCounter;
    Ref<ResourceInfoUtil> rankResource;
    Ref<IntTextValue> cashCounter, flowersCounter, sapphiresCounter;
    Ref<SceneObject> rubiesDivider;
    Ref<IntTextValue> rubiesCounter;
    Ref<SceneObject> loot;  // the counters together, and the won items behind them
    Ref<UIItemBattleReward> itemTemplate;
    Ref<UICarousell> carousell;  // shows the won items one by one
    Ref<Label> fullText;         // no storage holds more
    Ref<SceneObject> troopParent;
    Ref<CombatResultDeadTroop> troopTemplate;
    Ref<SceneObject> victoryGradient;
    Ref<Image> overallDamage;
    Ref<Sprite> overallDamageRed, overallDamageYellow;
    Ref<Label> destructionTitle, percentageText, rewardsTitle;
    Ref<SceneObject> noRewards;
    Ref<UIGameButton> returnButton;
    Ref<Label> troopsTitle;
    Ref<UILeagueBadge> leagueBadge;
    Ref<SceneObject> rewardReset;
    Ref<SimpleUITimer> rewardResetTimer;
    Ref<SceneObject> dailyLimit;
    Ref<Label> dailyLimitText;
    Ref<UIRect> detailsPanel, starPanel;
    int64_t _cash = 0;
    int64_t _flowers = 0;
    int64_t _sapphires = 0;
    int _rubies = 0;
    List<Shared<ChestItem>> _listOfItems;
    int _rankChange = 0;
    int _rank = 0;
    bool isMission = false;
    bool isWon = false;
    bool _hasLoot = false;  // also where none of it found room
    List<Ref<CombatResultDeadTroop>> _troopItems;

    void Open(const BattleOutcome& outcome);
    Ptr<UIGameButton> ReturnButton() const { return returnButton; }
    void OnGoHome();
    void InitRewards();
    // Just another way into InitRewards, so a change there reaches callers of both.
    void CustomOpenRewards() { InitRewards(); }
    void CheckLootboxes() {}
    void ShowRewards() {}
    void TestRankChange() {}

    void OnFrame() override;

private:
    void ShowOutcome();
    void ShowStars(int amount);
    void ShowDefence();
    void ShowDestruction(int percent);
    void ShowLeague();
    void ShowLimit(const Shared<RewardLimitData>& limit);
    void ShowTroops();
    void HideCounters();
    void CountLoot();
    void ShowItems();
    void ShowItem(const Shared<ChestItem>& won);
};

// A number that counts to its value.
class BattleResultReward : public Component {
public:
    Ref<Label> numberText;
    Vector3 OriginalPosition;
    float MiddlePosition = 0;  // x when it is centred
    int targetValue = 0, startValue = 0;
    bool usePlus = false, usePercentage = false, isAnimating = false;
    // Lies outside a count that runs from zero upwards, so even a first value of 0 differs from
    // it.
    int lastValue = -1;
    float duration = 0, elapsed = 0;

    // The four flags at the end share one type and have no defaults. Swapping two of them still
    // compiles, so check their order at each call.
    void Initialize(bool isEnabled, int current, int target, float timeForAction, bool plus, bool percentage,
                    bool doFadeIn, bool putInCenter);

    void OnFrame() override;

private:
    void Show(int value);
};

// Holds references only and has no behaviour of its own.
class VictoryScreenReferences : public Component {
public:
    Ref<BattleResultReward> RewardCrystal, RewardGold, RewardTrophies;
    Ref<Animator> GameFinishWithNoChestBackground;
    Ref<SceneObject> rewardHeader;
};

class BattleResultAnimatorEvents : public Component {
public:
    void OnWindowReadyToCountRewards() {}
    void OnWindowReadyToCountDeadUnits() {}
};
