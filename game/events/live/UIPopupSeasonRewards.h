#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGenericRewardList;
class UIImageLoader;
class UIItemInfo;
class UIItemSeasonLeagueReward;
class UILeagueBadge;
class UISeasonRewardBuildingItem;
class UISeasonRewardItemWithList;
struct LeagueDatabase_LocalRewardsContainerItem;

class UIPopupSeasonRewards : public UIWindow {
public:
    bool isPlayerRewards = true;
    bool isLocalRewards = false;

    UIPopupSeasonRewards() { viewAssetPath = "ui/events/UISeasonRewardsView"; }
};

class UISeasonRewardsView : public UIView {
public:
    Ref<SceneObject> _globalContainer, _localContainer, _familyContainer;
    Ref<UIItemSeasonLeagueReward> _leagueTemplate, _localRankTemplate, _familyRankTemplate;
    Ref<UISeasonRewardItemWithList> _localTopTemplate, _familyTopTemplate;
    Ref<UISeasonRewardBuildingItem> _buildingTemplate;

    void OnOpen() override;
    void OnClose() override;
};

class UIItemSeasonLeagueReward : public Component {
public:
    Ref<UILeagueBadge> _badge;
    Ref<Label> _name, _requirement;
    Ref<UIGenericRewardList> _rewardList;  // a template

    void Init(int league, int currentDivision);
    void Init(const Shared<LeagueDatabase_LocalRewardsContainerItem>& item, int index);
};

class UISeasonRewardItemWithList : public Component {
public:
    List<Ref<UIItemInfo>> _items;
    Ref<Label> _title;
    Ref<Image> _icon;

    void Init(const Shared<LeagueDatabase_LocalRewardsContainerItem>& item, int index, const std::string& flagId);
};

class UISeasonRewardBuildingItem : public Component {
public:
    Ref<UIImageLoader> _building;
    Ref<Label> _name, _place;

    void Init(const std::string& place, int buildingId);
};
