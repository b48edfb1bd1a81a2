/*
 * Builds the login calendar for the player's current round by copying a small card for each day
 * but the last, which has its own large card. Opening the view and the window's refresh both go
 * through ShowDays, which destroys the old cards and starts again from the player's state.
 */
#include "game/events/daily/UIWindowLoginRewards.h"

#include "game/core/hub/Managers.h"
#include "game/data/config/NetworkFiles.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/rewards/DailyRewards.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/Global_Item.h"

FIELDS(UILoginRewardsView, BASE(UIView), _bigReward, _smallRewardParent, _smallReward)
OPERATIONS(UILoginRewardsView, OpenWaponInfo)
FIELDS(UIWindowLoginRewards, BASE(UIWindow))

static constexpr int roundLength = 29;

void UIWindowLoginRewards::RefreshForChanges() {
    if (auto view = ViewInstance<UILoginRewardsView>()) view->ShowDays();
}
void UILoginRewardsView::OnOpen() {
    UIView::OnOpen();
    ShowDays();
}
void UILoginRewardsView::ShowDays() {
    for (auto& card : _instantiatedItems) card->Object()->Destroy();
    _instantiatedItems.Clear();
    const auto& state = *Player::Current()->dailyReward;
    if (!state.configFile.empty()) NetworkFiles::Instance()->ParseCustomLoginRewards(state.configFile);
    _week = state.Week();
    // Days are numbered on through the rounds: in week 2 the last day is 58, so the small cards
    // take 30 to 57 and the large one 58.
    int last = roundLength * _week;
    for (int day = last - roundLength + 1; day < last; day++) {
        Ref<UILoginRewardItem> card = SceneObject::CopyOf(_smallReward, _smallRewardParent);
        card->Object()->SetActive(true);
        card->Init(day);
        _instantiatedItems.Add(card);
    }
    _bigReward->Init(last);
}
void UILoginRewardsView::OpenWaponInfo() {
    const auto& reward = _bigReward->_data;
    auto item = reward ? Managers::Collection()->GetItemDataById(reward->itemId) : nullptr;
    // Nothing opens without a reward, for an unknown item, or for one that isn't an attachment.
    if (item && item->IsAttachment()) ItemHardcodeInitializer::ShowPrize(*item, reward->level);
}
