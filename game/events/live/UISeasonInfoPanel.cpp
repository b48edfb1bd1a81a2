/*
 * Keeps the panel of the running season up to date and opens the rewards for the board on show.
 * Enabling the panel selects the global board and writes the texts, and OnFrame repeats the
 * writing about twice a second so that the time left counts down. The panel's two flags are handed
 * to the rewards window on a click. The items in the line of leagues get their look here too, as
 * does the lookup of a league's number.
 */
#include "game/events/live/UISeasonInfoPanel.h"

#include "game/core/hub/GameUI.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/events/live/UIPopupSeasonRewards.h"
#include "game/rules/Leagues.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

ENUM(UILeagueProgressItem_Type, Hidden, Previous, Current, Next)
FIELDS(UISeasonInfoPanel, _seasonName, _timeLeft, BgGlobal, BgLocal, localBadge, _rewardsButton, _isPlayerView)
OPERATIONS(UISeasonInfoPanel, OnButtonRewards)
FIELDS(UILeagueProgressItem, _rank, _glow, _group, _selection)

void UISeasonInfoPanel::ToggleRewardType(bool isGlobal) {
    // Remembered for OnButtonRewards, so the rewards open on the board that is selected here.
    _isLocalRewards = !isGlobal;
    GameUtility::SafeActive(BgGlobal, isGlobal);
    GameUtility::SafeActive(BgLocal, !isGlobal);
    GameUtility::SafeActive(localBadge, !isGlobal);
}
void UISeasonInfoPanel::ToggleRewardsButton(bool enabled) { _rewardsButton->SetInteractionState(enabled, 0.5f); }
void UISeasonInfoPanel::OnButtonRewards() {
    auto popup = GameUI::GetWindow<UIPopupSeasonRewards>();
    // Both flags are set before Open, because the view picks its board while opening.
    popup->isPlayerRewards = _isPlayerView;
    popup->isLocalRewards = _isLocalRewards;
    popup->Open();
}

void UISeasonInfoPanel::Refresh() {
    _lastRefresh = 0;
    // A reference to the player's own record: replacing the season below also changes it for the
    // rewards window, which reads its month from there.
    auto& season = *Player::Current()->seasonRewards;
    if (TimeUtility::TimestampReached(season.sessionEndTime)) {  // the next one runs while the player is here
        // One reading of the clock serves both calls, so the name and the end belong to the same
        // season.
        int64_t now = TimeHelper::GameTimestamp();
        season = {Rules::SeasonAt(now), Rules::EndOfSeason(now)};
    }
    // "7_2024" gives the word for "month_7" and "2024". Without a second part the title gets an
    // empty text there.
    auto parts = Split(season.currentSession, '_');
    std::string month = Words(Format("month_{0}", ParseInt(parts[0]).value_or(0)));
    _seasonName->SetText(Words("title_season_x", month, parts.Count() > 1 ? parts[1] : ""));
    _timeLeft->SetText(
        Beside(Words("big_event_ends_in"), TimeUtility::ReadableElapsedTimeUntilTimestamp(season.sessionEndTime)));
}
void UISeasonInfoPanel::OnEnabled() {
    // A board chosen earlier is not kept when the panel is enabled again.
    ToggleRewardType(true);
    Refresh();
}
void UISeasonInfoPanel::OnFrame() {
    _lastRefresh += Time::Delta();
    // Refresh sets the sum back to 0. With frames of 0.2 seconds it runs at every third one, at
    // 0.6.
    if (_lastRefresh > 0.5f) Refresh();
}

void UILeagueProgressItem::Init(UILeagueProgressItem_Type type, bool, int theLeague, int playerLeague) {
    Object()->SetActive(type != Type::Hidden);
    GameUtility::SafeActive(_rank, type == Type::Current);
    GameUtility::SafeActive(_glow, false);
    // Leagues ahead fade by their distance: two ahead gives 0.5 - 0.15 = 0.35. Five ahead still
    // leaves 0.125, but seven would fall below 0.
    float away = 0.075f * float(std::max(0, theLeague - playerLeague));
    _group->SetAlpha(type == Type::Next ? 0.5f - away : 1);
    // Opacity is reset here, while ToggleSelection switches the object itself; the selection is
    // seen when both allow it.
    _selection->SetAlpha(1);
}
// Writes the text even while the label is hidden; Init shows it for the current league alone.
void UILeagueProgressItem::SetRequiredRank(int amount) { _rank->SetText(GameUtility::NumberToString(amount)); }
void UILeagueProgressItem::ToggleSelection(bool state) { _selection->Object()->SetActive(state); }

// Numbers follow the order of the names: "wildcard" is 1 and "diamond" is 5. An unknown name has
// index -1 and so gives 0.
int LeagueHelp::OnGetLeagueByName(const std::string& name) {
    static const List<std::string> names{"wildcard", "bronze", "silver", "gold", "diamond", "masters"};
    return names.IndexOf(name) + 1;
}
