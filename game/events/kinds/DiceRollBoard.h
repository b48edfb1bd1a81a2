#pragma once
#include "game/Game.h"

class Global_Item;
struct CollectionItem;
struct DiceRollEventData_RewardContainerItem;

// One place of the board with its prize.
class DiceSceneRewardPlaceholder : public Component {
public:
    Ref<CanvasGroup> Glow;
    Ref<SceneObject> Content;
    Ref<Global_Item> _item;
    Ref<Image> _special;        // in place of an item
    Ref<SceneObject> _showOff;  // of what the cards bring
    Ref<Label> _specialText;
    Ref<Sprite> _doublePrize, _freeSpins;
    Shared<CollectionItem> lastItem;
    Shared<DiceRollEventData_RewardContainerItem> lastRoll;

    void PlaceReward(const Shared<DiceRollEventData_RewardContainerItem>& rollResult);
    void ToggleGlow(bool state, bool blink = false, int times = 1, bool finishEnabled = false);
    void OnButtonPress();
};
