#include "game/events/live/UISeasonInfoPanel.h"

#include "game/core/util/GameUtility.h"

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

void UILeagueProgressItem::Init(UILeagueProgressItem_Type type, bool, int theLeague, int playerLeague) {
    Object()->SetActive(type != Type::Hidden);
    GameUtility::SafeActive(_rank, type == Type::Current);
    GameUtility::SafeActive(_glow, false);
    float away = 0.075f * float(std::max(0, theLeague - playerLeague));
    _group->SetAlpha(type == Type::Next ? 0.5f - away : 1);
    _selection->SetAlpha(1);
}
void UILeagueProgressItem::SetRequiredRank(int amount) { _rank->SetText(GameUtility::NumberToString(amount)); }
void UILeagueProgressItem::ToggleSelection(bool state) { _selection->Object()->SetActive(state); }

int LeagueHelp::OnGetLeagueByName(const std::string& name) {
    static const List<std::string> names{"wildcard", "bronze", "silver", "gold", "diamond", "masters"};
    return names.IndexOf(name) + 1;
}
