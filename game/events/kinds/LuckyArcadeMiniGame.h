/*
 * Declares a card-drawing game in three parts: the game itself, which collects the drawn cards and
 * counts them per prize, one component per card with its own face, slot and place, and a display
 * that runs through prizes on a card's back. The win is carried by a prize id rather than a flag,
 * so the count in decisionData, GetMachedId and MatchedThreeCards have to agree on the same ids.
 */
#pragma once
#include "game/Game.h"

class Global_Item;
class LuckyArcadeMiniGameReward;
struct ChestItem;
struct CollectionItem;
struct DiceRollEventData_BonusCard;
struct HandledNetworkResponse;

struct BonusCardContainer {  // the answer to a draw
    Shared<DiceRollEventData_BonusCard> item;
    Shared<ChestItem> rewardItem;
};

// Cards are turned until enough of one prize lie open. The server picks each card.
class LuckyArcadeMiniGame : public Component {
public:
    List<Ref<LuckyArcadeMiniGameReward>> RewardsNew;
    Ref<Label> tap_to_shuffle, otherText;
    Ref<SceneObject> tapListener;
    Ref<CanvasGroup> Background, Content;
    int cardsNeeded = 0;
    // Starts as false, so picking has to be switched on explicitly before the first card.
    bool _canPick = false;
    List<Shared<DiceRollEventData_BonusCard>> _pickedCards;
    Map<std::string, int> decisionData;  // how many of each prize lie open

    void Initialize(const List<Shared<DiceRollEventData_BonusCard>>& cards, int cardsNeeded,
                    const List<Shared<DiceRollEventData_BonusCard>>& pickedCards);
    void OnTapOnScreen();
    void OnCardPicked(int index);
    // Asks just whether GetMachedId names a prize. The number three is not tested here; the amount
    // to reach is held in cardsNeeded.
    bool MatchedThreeCards() const { return !GetMachedId().empty(); }
    std::string GetMachedId() const;  // empty: not won yet
    Routine ShuffleCards();
    Routine ShowVictory();

private:
    void TurnOver(const DiceRollEventData_BonusCard& card, int slot);
    void OnDrawn(const DiceRollEventData_BonusCard& card, bool isWon);
};

class LuckyArcadeMiniGameReward : public Component {
public:
    Ref<SceneObject> Content;
    Ref<CanvasGroup> ParentOpacity, Glow;
    Ref<SceneObject> Hidden, Visible;
    Ref<Global_Item> _item;
    Vector3 localSavedPosition;
    int randomValue = 0;
    // Stays -1, which is no valid slot, until an index is assigned.
    int _index = -1;
    Shared<DiceRollEventData_BonusCard> _card;
    bool didReveal = false;

    void Initialize(const Shared<DiceRollEventData_BonusCard>& card, int index);
    void OnClick();
    void AssignItem(const DiceRollEventData_BonusCard& reward);
    void Reveal();
    void SetFace(bool visible);
    void Flip(bool toFace, float seconds);
    void MoveToCenter();
    void MoveToOriginalPos();
    void GlowItem(float time);
    void GoToOpacity(float value, float time);
    std::string ItemId() const;
};

// Shows the possible prizes one after the other on a card's back.
class LuckyArcadeRewardShowOff : public Component {
public:
    Ref<SceneObject> Content, DefaultBack, CustomReward;
    Ref<Global_Item> Item;
    float defaultTime = 2;  // seconds
    float rewardTime = 0.5f;
    List<Shared<DiceRollEventData_BonusCard>> UsableItems;
    // Starts one before the first position of UsableItems, so adding 1 leads to entry 0.
    int rotatingIndex = -1;

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Turn(bool toPrize);
};
