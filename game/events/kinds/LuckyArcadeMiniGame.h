#pragma once
#include "game/Game.h"

class DiceRollEventData;
class Global_Item;
class LuckyArcadeMiniGameReward;
struct ChestItem;
struct CollectionItem;
struct DiceRollEventData_BonusCard;

struct DecisionData {
    std::string itemId;
    int itemAmount = 0;  // cards drawn
};
struct BonusCardContainer {  // the answer to a draw
    Shared<DiceRollEventData_BonusCard> item;
    Shared<ChestItem> rewardItem;
};

// Cards are turned until enough of one prize lie open. The server picks each card.
class LuckyArcadeMiniGame : public Component {
public:
    List<Ref<LuckyArcadeMiniGameReward>> RewardsNew;
    Ref<SceneObject> _rewardTemplate;
    Ref<Label> tap_to_shuffle, otherText;
    Ref<SceneObject> tapListener;
    Ref<CanvasGroup> Background, Content;
    Ref<DiceRollEventData> _data;
    bool _canPick = false;
    List<Shared<DiceRollEventData_BonusCard>> _pickedCards;
    int _lastIndexPicked = -1;
    List<Shared<DecisionData>> decisionData;

    void Initialize(const List<Shared<DiceRollEventData_BonusCard>>& cards, Ptr<DiceRollEventData> data,
                    const List<Shared<DiceRollEventData_BonusCard>>& pickedCards);
    void OnTapOnScreen();
    void OnCardPicked(int index);
    bool MatchedThreeCards() const;
    std::string GetMachedId() const;
    Shared<DecisionData> AddToDecisionData(const std::string& itemId);
    Routine ShuffleCards();
    Routine CollectRewardItemsRoutine(Shared<ChestItem> _prize);
    void TestCollectRewards();
};

class LuckyArcadeMiniGameReward : public Component {
public:
    Ref<SceneObject> Content;
    Ref<CanvasGroup> ParentOpacity, Glow;
    Ref<SceneObject> Hidden, Visible;
    Vector3 localSavedPosition;
    int randomValue = 0;
    int _index = -1;
    Ref<SceneObject> Reward;
    Shared<CollectionItem> lastItem;
    Shared<DiceRollEventData_BonusCard> _card;
    bool didReveal = false;

    Ptr<LuckyArcadeMiniGameReward> Initialize(const Shared<DiceRollEventData_BonusCard>& card,
                                              Ptr<SceneObject> template_, bool activated, int i);
    void OnClick();
    void AssignItem(const Shared<DiceRollEventData_BonusCard>& reward);
    void SwitchReward(const Shared<DiceRollEventData_BonusCard>& reward) { AssignItem(reward); }
    void Reveal();
    void SetRewardVisible();
    void SetHidden();
    void SwitchAndHide();
    void SwitchAndShow(float time);
    void MoveToCenter();
    void MoveToOriginalPos();
    void SavePos();
    void GlowItem(float time);
    void GoToOpacity(float value, float time);
    std::string ItemId() const;
    int ItemAmount() const;
    bool IsRevealed() const { return didReveal; }
};

// Shows the possible prizes one after the other on a card's back.
class LuckyArcadeRewardShowOff : public Component {
public:
    Ref<SceneObject> Content, DefaultBack, CustomReward;
    Ref<Global_Item> Item;
    float defaultTime = 2;  // seconds
    float rewardTime = 0.5f;
    List<Shared<DiceRollEventData_BonusCard>> UsableItems;
    int rotatingIndex = -1;

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
};
