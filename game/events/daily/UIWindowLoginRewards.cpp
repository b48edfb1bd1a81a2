#include "game/events/daily/UIWindowLoginRewards.h"

FIELDS(UILoginRewardsView, BASE(UIView), _bigReward, _smallRewardParent, _smallReward)
OPERATIONS(UILoginRewardsView, OpenWaponInfo)

void UILoginRewardsView::OpenWaponInfo() { UNBUILT; }
void UILoginRewardsView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UILoginRewardsView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}

FIELDS(UIWindowLoginRewards, BASE(UIWindow))
