#pragma once
#include "game/data/definitions/LeagueDatabase.h"
#include "game/ui/windows/UIWindow.h"

class UIGenericRewardList;
class UIItemSeasonLeagueReward;
class UILeagueBadge;
class UIBuildingRender;
class UIRewardTier;
class UISeasonRewardBuildingItem;

// What the season brings each division, and the best players and families.
class UIPopupSeasonRewards : public UIWindow {
public:
    bool isPlayerRewards = true;
    bool isLocalRewards = false;

    UIPopupSeasonRewards() {
        viewAssetPath = "ui/events/UISeasonRewardsView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
};

class UISeasonRewardsView : public UIView {
public:
    Ref<Image> _look;
    Ref<Label> _board;
    Ref<UIItemSeasonLeagueReward> _leagueTemplate;
    Ref<UISeasonRewardBuildingItem> _buildingTemplate;
    Ref<UIRewardTier> _placeTemplate;

    void OnOpen() override;

private:
    void ShowBoard(const UIPopupSeasonRewards& window);
    void ShowDivisions();
    // The first places get the flags, too.
    void ShowPlaces(const LeagueDatabase::LocalRewardsContainer& bands, const List<std::string>& flags = {});
};

class UIItemSeasonLeagueReward : public Component {
public:
    Ref<UILeagueBadge> _badge;
    Ref<Label> _name, _requirement;
    Ref<UIGenericRewardList> _rewardList;

    void Init(int league, int currentDivision);
};

// What the best players of the world get for their base.
class UISeasonRewardBuildingItem : public Component {
public:
    Ref<UIBuildingRender> _picture;
    Ref<Label> _name, _place;

    void Init(const std::string& place, int buildingId);
};
