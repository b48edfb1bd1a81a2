#include "game/events/live/UIPopupSeasonRewards.h"

FIELDS(UIPopupSeasonRewards, BASE(UIWindow), isPlayerRewards, isLocalRewards)
FIELDS(UISeasonRewardsView, BASE(UIView), _globalContainer, _localContainer, _familyContainer, _leagueTemplate,
       _localRankTemplate, _familyRankTemplate, _localTopTemplate, _familyTopTemplate, _buildingTemplate)
FIELDS(UIItemSeasonLeagueReward, _badge, _name, _requirement, _rewardList)
FIELDS(UISeasonRewardItemWithList, _items, _title, _icon)
FIELDS(UISeasonRewardBuildingItem, _building, _name, _place)

void UISeasonRewardsView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UISeasonRewardsView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}

void UIItemSeasonLeagueReward::Init(int league, int currentDivision) { UNBUILT; }
void UIItemSeasonLeagueReward::Init(const Shared<LeagueDatabase_LocalRewardsContainerItem>& item, int index) {
    UNBUILT;
}

void UISeasonRewardItemWithList::Init(const Shared<LeagueDatabase_LocalRewardsContainerItem>& item, int index,
                                      const std::string& flagId) {
    UNBUILT;
}

void UISeasonRewardBuildingItem::Init(const std::string& place, int buildingId) { UNBUILT; }
