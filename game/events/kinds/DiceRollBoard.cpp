/*
 * Shows one prize on a place of the dice board, either as a collection item or as a special prize
 * with its own picture and text. PlaceReward stores the roll and the item found for it, and
 * OnButtonPress later reads both to choose which details to open, so a prize must be placed before
 * a press is handled.
 */
#include "game/events/kinds/DiceRollBoard.h"

#include "engine/input/Input.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/events/live/EventData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/Global_Item.h"
#include "game/hud/HoveringInfos.h"
#include "game/ui/localization/Words.h"

FIELDS(DiceSceneRewardPlaceholder, Glow, Content, _item, _special, _showOff, _specialText, _doublePrize, _freeSpins)
OPERATIONS(DiceSceneRewardPlaceholder, OnButtonPress)

// What stands for a prize that is no item: the beginning of its texts' keys. Empty for an item.
static std::string KeyOf(const DiceRollEventData_RewardContainerItem& prize) {
    // The first match wins. The callers append "_name" or "_descr", so a double prize looks up
    // "double_prize_name".
    return prize.IsBonusGame()     ? "bonus_game"
           : prize.IsDoublePrize() ? "double_prize"
           : prize.IsFreeSpins()   ? "extra_rolls"
                                   : "";
}

void DiceSceneRewardPlaceholder::PlaceReward(const Shared<DiceRollEventData_RewardContainerItem>& rollResult) {
    lastRoll = rollResult;
    std::string key = KeyOf(*rollResult);
    // The collection is asked only when there is no key; a special prize clears lastItem, which
    // sends later presses to the popup.
    lastItem = key.empty() ? Managers::Collection()->GetItemDataById(rollResult->itemId) : nullptr;
    GameUtility::SafeActive(_item, lastItem);
    GameUtility::SafeActive(_special, !lastItem && !rollResult->IsBonusGame());
    GameUtility::SafeActive(_showOff, rollResult->IsBonusGame());
    if (lastItem) {
        _item->OnParseCollectionItem(lastItem, rollResult->amount);
        // Boosters get their amount as bottom text: 3 becomes "x3".
        if (lastItem->category() == CollectionItemType::boosters)
            _item->OnSetBottomText(Format("x{0}", rollResult->amount));
        return;
    }
    _special->SetSprite(rollResult->IsDoublePrize() ? _doublePrize : _freeSpins);
    _specialText->SetText(Words(key + "_name"));
}

void DiceSceneRewardPlaceholder::ToggleGlow(bool state, bool blink, int times, bool finishEnabled) {
    // Stops an earlier blink and resets the scale, so that a new call doesn't begin from a
    // half-finished pulse.
    Tweens::Cancel(Content);
    Tweens::Cancel(Glow->Object());
    Content->SetLocalScale(1);
    Glow->Object()->SetActive(state);
    Glow->SetAlpha(blink ? 0 : 1);
    if (!state || !blink) return;
    // Blinking starts from alpha 0 and returns there, so finishEnabled needs one more fade to
    // leave the glow lit.
    Tweens::Alpha(Glow, 1, 0.1f).ThereAndBack(times).OnComplete([this, finishEnabled] {
        if (finishEnabled) Tweens::Alpha(Glow, 1, 0.1f);
    });
    Tweens::Scale(Content, 1.1f, 0.1f).ThereAndBack();
}

void DiceSceneRewardPlaceholder::OnButtonPress() {
    if (lastItem) return _item->OnButtonPress();
    std::string key = KeyOf(*lastRoll);
    Vector2 finger = Input::PointerPosition();
    HoveringPopups::BasicInfo()->Init(Words(key + "_name"), Words(key + "_descr"))->Open({finger.x, finger.y, 0});
}
