#include "game/events/kinds/LuckyArcadeMiniGame.h"

#include "game/economy/rewards/ChestItem.h"
#include "game/events/live/EventData.h"
#include "game/gear/ui/Global_Item.h"

FIELDS(DecisionData, itemId, itemAmount)
FIELDS(BonusCardContainer, item, rewardItem)
FIELDS(LuckyArcadeMiniGame, RewardsNew, _rewardTemplate, tap_to_shuffle, otherText, tapListener, Background, Content)
OPERATIONS(LuckyArcadeMiniGame, OnTapOnScreen, OnCardPicked, TestCollectRewards)
FIELDS(LuckyArcadeMiniGameReward, Content, ParentOpacity, Glow, Hidden, Visible, localSavedPosition)
OPERATIONS(LuckyArcadeMiniGameReward, OnClick, Reveal, SetRewardVisible, SetHidden, SwitchAndHide, SwitchAndShow,
           MoveToCenter, MoveToOriginalPos, SavePos, GlowItem)
FIELDS(LuckyArcadeRewardShowOff, Content, DefaultBack, CustomReward, Item, defaultTime, rewardTime, UsableItems)

void LuckyArcadeMiniGame::Initialize(const List<Shared<DiceRollEventData_BonusCard>>& cards,
                                     Ptr<DiceRollEventData> data,
                                     const List<Shared<DiceRollEventData_BonusCard>>& pickedCards) {
    UNBUILT;
}
void LuckyArcadeMiniGame::OnTapOnScreen() { UNBUILT; }
void LuckyArcadeMiniGame::OnCardPicked(int index) { UNBUILT; }
bool LuckyArcadeMiniGame::MatchedThreeCards() const { return UNBUILT; }
std::string LuckyArcadeMiniGame::GetMachedId() const { return UNBUILT; }
Shared<DecisionData> LuckyArcadeMiniGame::AddToDecisionData(const std::string& itemId) { return UNBUILT; }
Routine LuckyArcadeMiniGame::ShuffleCards() {
    UNBUILT;
    co_return;
}
Routine LuckyArcadeMiniGame::CollectRewardItemsRoutine(Shared<ChestItem> _prize) {
    UNBUILT;
    co_return;
}
void LuckyArcadeMiniGame::TestCollectRewards() { UNBUILT; }

Ptr<LuckyArcadeMiniGameReward> LuckyArcadeMiniGameReward::Initialize(const Shared<DiceRollEventData_BonusCard>& card,
                                                                     Ptr<SceneObject> template_, bool activated,
                                                                     int i) {
    return UNBUILT;
}
void LuckyArcadeMiniGameReward::OnClick() { UNBUILT; }
void LuckyArcadeMiniGameReward::AssignItem(const Shared<DiceRollEventData_BonusCard>& reward) { UNBUILT; }
void LuckyArcadeMiniGameReward::Reveal() { UNBUILT; }
void LuckyArcadeMiniGameReward::SetRewardVisible() { UNBUILT; }
void LuckyArcadeMiniGameReward::SetHidden() { UNBUILT; }
void LuckyArcadeMiniGameReward::SwitchAndHide() { UNBUILT; }
void LuckyArcadeMiniGameReward::SwitchAndShow(float time) { UNBUILT; }
void LuckyArcadeMiniGameReward::MoveToCenter() { UNBUILT; }
void LuckyArcadeMiniGameReward::MoveToOriginalPos() { UNBUILT; }
void LuckyArcadeMiniGameReward::SavePos() { UNBUILT; }
void LuckyArcadeMiniGameReward::GlowItem(float time) { UNBUILT; }
std::string LuckyArcadeMiniGameReward::ItemId() const { return _card->itemId; }
int LuckyArcadeMiniGameReward::ItemAmount() const { return _card->amount; }
void LuckyArcadeMiniGameReward::GoToOpacity(float value, float time) { UNBUILT; }

void LuckyArcadeRewardShowOff::OnCreated() { UNBUILT; }
void LuckyArcadeRewardShowOff::OnEnabled() { UNBUILT; }
void LuckyArcadeRewardShowOff::OnDisabled() { UNBUILT; }
