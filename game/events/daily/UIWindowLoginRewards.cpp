#include "game/events/daily/UIWindowLoginRewards.h"

#include "game/data/config/NetworkFiles.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/rewards/DailyRewards.h"

FIELDS(UILoginRewardsView, BASE(UIView), _bigReward, _smallRewardParent, _smallReward)
FIELDS(UIWindowLoginRewards, BASE(UIWindow))

static constexpr int roundLength = 29;

void UILoginRewardsView::OnOpen() {
    UIView::OnOpen();
    const auto& state = *Player::Current()->dailyReward;
    if (!state.configFile.empty()) NetworkFiles::Instance()->ParseCustomLoginRewards(state.configFile);
    _week = state.Week();
    int last = roundLength * _week;
    for (int day = last - roundLength + 1; day < last; day++) {
        Ref<UILoginRewardItem> card = SceneObject::CopyOf(_smallReward, _smallRewardParent);
        card->Object()->SetActive(true);
        card->Init(day);
        _instantiatedItems.Add(card);
    }
    _bigReward->Init(last);
}
