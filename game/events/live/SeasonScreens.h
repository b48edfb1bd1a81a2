/*
 * Declares the screens around a league season: the popup at its end, the panel for the running
 * season, the rewards window and the items in the line of leagues. A window carries the choice or
 * data and names the asset of its view, while the view holds the labels and objects to fill. The
 * panel and the rewards window both describe a board by two flags, players or families and local
 * or global.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

// Naming these types is enough for the references below; a source file that uses their members
// must include their headers.
class UIGameButton;
class UIGenericRewardList;
class UIImageLoader;
class UIItemInfo;
class UIItemSeasonLeagueReward;
class UILeagueBadge;
class UISeasonEndView;
class UISeasonRewardBuildingItem;
class UISeasonRewardItemWithList;
class UISeasonRewardsView;
struct LeagueDatabase_LocalRewardsContainerItem;
struct SeasonRewardsData;

struct LeagueHelp {
    static int OnGetLeagueByName(const std::string& name);  // from 1; 0: none of them
};

// ---- The end of a season

class UIPopupEndOfSeason : public UIWindow {
public:
    // Null until it is set, so whatever reads it needs OnShow to have come first.
    Shared<SeasonRewardsData> data;

    // Set on construction, so the path is known before the window can be opened.
    UIPopupEndOfSeason() { viewAssetPath = "ui/windows/UISeasonEndView"; }
    void OnShow(const Shared<SeasonRewardsData>& data);
    void Open() override;
    void Close() override;
};

class UISeasonEndView : public UIView {
public:
    Ref<UILeagueBadge> _leagueBadge;
    Ref<Label> _rank, _description, _localLabel;
    // Two objects for each of the two boards, one for the chosen look and one for the other.
    Ref<SceneObject> _globalSelected, _globalDeselected, _localSelected, _localDeselected;

    void Init();
    void OnShowGlobal();
    void OnShowLocal();
    // One flag covers both boards: true is the global one, false the local one.
    void OnManageButtons(bool globalSelected);
};

// ---- The season that runs

// Its name and the time left, above the leaderboards.
class UISeasonInfoPanel : public Component {
public:
    Ref<Label> _seasonName, _timeLeft;
    Ref<SceneObject> BgGlobal, BgLocal, localBadge;
    Ref<UIGameButton> _rewardsButton;
    bool _isPlayerView = false;  // else of families
    // With both flags false the panel begins with the global board of families.
    bool _isLocalRewards = false;
    float _lastRefresh = 0;

    void ToggleRewardType(bool isGlobal);
    void ToggleRewardsButton(bool enabled);
    void OnButtonRewards();
    void Refresh();

    void OnEnabled() override;
    void OnFrame() override;
};

class UIPopupSeasonRewards : public UIWindow {
public:
    // These defaults mean the global board of players, whereas the panel begins with families.
    // Whoever opens the window for another board must set both flags beforehand.
    bool isPlayerRewards = true;
    bool isLocalRewards = false;

    UIPopupSeasonRewards() { viewAssetPath = "ui/windows/UISeasonRewardsView"; }
};

class UISeasonRewardsView : public UIView {
public:
    Ref<SceneObject> _globalContainer, _localContainer, _familyContainer;
    // Three templates of one type, for leagues, local places and family places.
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

    // The two overloads differ in their first argument: a league's number with one of its
    // divisions, or a ready item with its index.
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

// ---- The line of leagues

enum class UILeagueProgressItem_Type { Hidden = 0, Previous = 1, Current = 2, Next = 3 };

class UILeagueProgressItem : public Component {
public:
    using Type = UILeagueProgressItem_Type;

    // The label that SetRequiredRank is meant for.
    Ref<Label> _rank;
    Ref<SceneObject> _glow;
    // Two separate groups, so the item and its selection can have different opacity.
    Ref<CanvasGroup> _group, _selection;

    void Init(UILeagueProgressItem_Type type, bool isLastOfPrevious, int theLeague, int playerLeague);
    void SetRequiredRank(int amount);
    void ToggleSelection(bool state);
};
