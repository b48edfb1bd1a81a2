#include "game/combat/flow/hud/UIWindowCombatResult.h"

#include "game/combat/flow/hud/CombatRating.h"
#include "game/core/util/ResourceInfoUtil.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/NumberTexts.h"
#include "game/ui/windows/UIView.h"
#include "game/worldentry/selection/UILeague.h"

FIELDS(UIWindowCombatResult, BASE(UIWindow))
OPERATIONS(UIWindowCombatResult, OnGoHome)
FIELDS(UICombatResultView::IdLevelPair, id, level)
FIELDS(UICombatResultView, BASE(UIView), victoryGrid, defeatGrid, victoryTitleGlow, defeatTitleGlow, victoryTitle,
       defeatTitle, rankPointsText, gainedRankPointsText, rankProgressBar, rankProgressBarGained, stars, defenseLine,
       defenseTitle, defenseText, regularBattleContainer, winLine, defeatLine, rankIcon, rankChangeCounter,
       rankTotalCounter, cashCounter, flowersCounter, sapphiresCounter, rubiesDivider, rubiesCounter, troopParent,
       troopTemplate, victoryGradient, overallDamage, overallDamageRed, overallDamageYellow, destructionTitle,
       percentageText, rewardsTitle, noRewards, returnButton, troopsTitle, rewardReset, rewardResetTimer, dailyLimit,
       dailyLimitText, detailsPanel, starPanel, leagueBadge, rankResource)
OPERATIONS(UICombatResultView, OnGoHome, CustomOpenRewards)
FIELDS(BattleResultReward, numberText, OriginalPosition, MiddlePosition)
FIELDS(VictoryScreenReferences, RewardCrystal, RewardGold, RewardTrophies, GameFinishWithNoChestBackground,
       rewardHeader)
FIELDS(BattleResultAnimatorEvents)
OPERATIONS(BattleResultAnimatorEvents, OnWindowReadyToCountRewards, OnWindowReadyToCountDeadUnits)

void UIWindowCombatResult::Open(int stars, int totalDamage, int64_t cash, int64_t flowers, int rankChange,
                                bool singlePlayer, const List<Shared<ChestItem>>& listOfItems,
                                const Shared<RewardLimitData>& rewardLimitData, int64_t sapphires, int rubies) {
    UNBUILT;
}
void UIWindowCombatResult::OnGoHome() { UNBUILT; }
void UIWindowCombatResult::OnLoadingDoneGoHome() { UNBUILT; }
bool UIWindowCombatResult::CanGoHome() { return UNBUILT; }
void UICombatResultView::Open(int stars, int totalDamage, int64_t cash, int64_t flowers, int rankChange,
                              bool singlePlayer, const List<Shared<ChestItem>>& listOfItems,
                              const Shared<RewardLimitData>& rewardLimitData, int64_t sapphires, int rubies) {
    UNBUILT;
}
void UICombatResultView::OnGoHome() { UNBUILT; }
void UICombatResultView::InitRewards() { UNBUILT; }
void BattleResultReward::Initialize(bool isEnabled, int current, int target, float timeForAction, bool usePlus,
                                    bool usePercentage, bool doFadeIn, bool putInCenter) {
    UNBUILT;
}
void BattleResultReward::OnFrame() { UNBUILT; }
