/*
 * Gives the season screens their entry points and turns a league's name into its number. The popup
 * for a season's end and the rewards view extend the opening and closing of UIWindow and UIView,
 * each override calling its base first. The league lookup needs no object and keeps nothing but a
 * constant list, so it can be called from any screen at any time.
 */
#include "game/events/live/SeasonScreens.h"

#include "game/events/live/UIWindowRewards.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/selection/UILeague.h"

// These are the four values of the enum in the header, in the same order; a value added there
// belongs here too.
ENUM(UILeagueProgressItem_Type, Hidden, Previous, Current, Next)
FIELDS(UIPopupEndOfSeason, BASE(UIWindow))
FIELDS(UISeasonEndView, BASE(UIView), _leagueBadge, _rank, _description, _localLabel, _globalSelected,
       _globalDeselected, _localSelected, _localDeselected)
OPERATIONS(UISeasonEndView, Init, OnShowGlobal, OnShowLocal, OnManageButtons)
FIELDS(UISeasonInfoPanel, BASE(Component), _seasonName, _timeLeft, BgGlobal, BgLocal, localBadge, _rewardsButton,
       _isPlayerView)
OPERATIONS(UISeasonInfoPanel, ToggleRewardType, ToggleRewardsButton, OnButtonRewards, Refresh)
FIELDS(UIPopupSeasonRewards, BASE(UIWindow), isPlayerRewards, isLocalRewards)
FIELDS(UISeasonRewardsView, BASE(UIView), _globalContainer, _localContainer, _familyContainer, _leagueTemplate,
       _localRankTemplate, _familyRankTemplate, _localTopTemplate, _familyTopTemplate, _buildingTemplate)
FIELDS(UIItemSeasonLeagueReward, BASE(Component), _badge, _name, _requirement, _rewardList)
FIELDS(UISeasonRewardItemWithList, BASE(Component), _items, _title, _icon)
FIELDS(UISeasonRewardBuildingItem, BASE(Component), _building, _name, _place)
FIELDS(UILeagueProgressItem, BASE(Component), _rank, _glow, _group, _selection)
OPERATIONS(UILeagueProgressItem, SetRequiredRank, ToggleSelection)

void UIPopupEndOfSeason::OnShow(const Shared<SeasonRewardsData>& data) { UNBUILT; }
void UIPopupEndOfSeason::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIPopupEndOfSeason::Close() {
    UIWindow::Close();
    UNBUILT;
}

void UISeasonEndView::Init() { UNBUILT; }
void UISeasonEndView::OnShowGlobal() { UNBUILT; }
void UISeasonEndView::OnShowLocal() { UNBUILT; }
void UISeasonEndView::OnManageButtons(bool globalSelected) { UNBUILT; }

void UISeasonInfoPanel::ToggleRewardType(bool isGlobal) { UNBUILT; }
void UISeasonInfoPanel::ToggleRewardsButton(bool enabled) { UNBUILT; }
void UISeasonInfoPanel::OnButtonRewards() { UNBUILT; }
void UISeasonInfoPanel::Refresh() { UNBUILT; }
void UISeasonInfoPanel::OnEnabled() { UNBUILT; }
void UISeasonInfoPanel::OnFrame() { UNBUILT; }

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

void UILeagueProgressItem::Init(UILeagueProgressItem_Type type, bool isLastOfPrevious, int theLeague,
                                int playerLeague) {
    UNBUILT;
}
void UILeagueProgressItem::SetRequiredRank(int amount) { UNBUILT; }
void UILeagueProgressItem::ToggleSelection(bool state) { UNBUILT; }

// The place in the list is the league's number, so reordering the names would renumber the
// leagues. "gold" has index 3 and gives 4; "masters" gives 6.
int LeagueHelp::OnGetLeagueByName(const std::string& name) {
    // Built once, at the first call, and shared by later ones.
    static const List<std::string> names{"wildcard", "bronze", "silver", "gold", "diamond", "masters"};
    // IndexOf gives -1 for a name it does not find, and adding 1 turns that into the 0 that stands
    // for no league.
    return names.IndexOf(name) + 1;
}
