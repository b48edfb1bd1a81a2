#include "game/events/live/UIWindowRewards.h"

FIELDS(UIWindowRewards, BASE(UIWindow))
FIELDS(UIRewardsView, BASE(UIView), _tierParent, _tierTemplate, _description)
FIELDS(UIRewardTier, _itemParent, _badgeIcon, _badgeText, _title, _backgroundLeft, _backgroundRight, _itemTemplate,
       _buildingTemplate)
FIELDS(UIGenericRewardList, imgIcon, _itemTemplate)
OPERATIONS(UIGenericRewardList, ClearReward)
FIELDS(UIRewardItem, _icon, _amount, _points, _infoTarget, _chest)
OPERATIONS(UIRewardItem, SetClaimed, RefreshPoints, SetIsUnlocked)
FIELDS(UIRewardProgress, _rewards, _progressText, _milestone, _progress)
OPERATIONS(UIRewardProgress, SetPoints, OnPressReward, OnPressBigReward)

void UIWindowRewards::Open(const List<Shared<ShowdownEventData_Reward>>& rewards, bool clampMax, bool isEvent,
                           PopupThemeType theme) {
    UNBUILT;
}
void UIWindowRewards::AddItem(int tier, Ptr<SceneObject> item) { UNBUILT; }

void UIRewardsView::Init(const List<Shared<ShowdownEventData_Reward>>& rewards, bool clampMax, bool isEvent,
                         PopupThemeType theme) {
    UNBUILT;
}
void UIRewardsView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}

void UIRewardTier::Init(const std::string& title, const List<Shared<ShowdownEventData_Item>>& items, int index) {
    UNBUILT;
}

void UIGenericRewardList::AddItem(const std::string& id, int amount) { UNBUILT; }
void UIGenericRewardList::ClearReward() { UNBUILT; }

void UIRewardItem::Init(const Shared<ProgressRewardItem>& item, int index) { UNBUILT; }
void UIRewardItem::SetClaimed() { UNBUILT; }
void UIRewardItem::RefreshPoints(int points) { UNBUILT; }
void UIRewardItem::SetIsUnlocked(bool unlocked) { UNBUILT; }

void UIRewardProgress::Init(const List<Shared<ProgressRewardItem>>& rewards, int points) { UNBUILT; }
void UIRewardProgress::SetPoints(int points) { UNBUILT; }
void UIRewardProgress::OnPressReward(int index) { UNBUILT; }
void UIRewardProgress::OnPressBigReward() { UNBUILT; }
