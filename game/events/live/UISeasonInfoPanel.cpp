#include "game/events/live/UISeasonInfoPanel.h"

ENUM(UILeagueProgressItem_Type, Hidden, Previous, Current, Next)
FIELDS(UISeasonInfoPanel, _seasonName, _timeLeft, BgGlobal, BgLocal, localBadge, _rewardsButton, _isPlayerView)
OPERATIONS(UISeasonInfoPanel, ToggleRewardType, ToggleRewardsButton, OnButtonRewards, Refresh)
FIELDS(UILeagueProgressItem, _rank, _glow, _group, _selection)
OPERATIONS(UILeagueProgressItem, SetRequiredRank, ToggleSelection)

void UISeasonInfoPanel::ToggleRewardType(bool isGlobal) { UNBUILT; }
void UISeasonInfoPanel::ToggleRewardsButton(bool enabled) { UNBUILT; }
void UISeasonInfoPanel::OnButtonRewards() { UNBUILT; }
void UISeasonInfoPanel::Refresh() { UNBUILT; }
void UISeasonInfoPanel::OnEnabled() { UNBUILT; }
void UISeasonInfoPanel::OnFrame() { UNBUILT; }

void UILeagueProgressItem::Init(UILeagueProgressItem_Type type, bool isLastOfPrevious, int theLeague,
                                int playerLeague) {
    UNBUILT;
}
void UILeagueProgressItem::SetRequiredRank(int amount) { UNBUILT; }
void UILeagueProgressItem::ToggleSelection(bool state) { UNBUILT; }

int LeagueHelp::OnGetLeagueByName(const std::string& name) {
    static const List<std::string> names{"wildcard", "bronze", "silver", "gold", "diamond", "masters"};
    return names.IndexOf(name) + 1;
}
