/*
 * Shows a player how a league season ended. OnShow keeps the data and queues the popup, Open lets
 * it through if there is data, and the view then reads that data from its window. The league badge
 * and rank are written once on opening, while OnManageButtons rewrites the description whenever
 * the player switches between the global and the local board.
 */
#include "game/events/live/UIPopupEndOfSeason.h"

#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/player/PlayerRecords.h"
#include "game/events/live/UISeasonInfoPanel.h"
#include "game/hud/PendingPopups.h"
#include "game/render/ui/VoduveRenderer.h"
#include "game/social/UIWindowLeaderboard.h"
#include "game/ui/localization/Words.h"
#include "game/worldentry/selection/UILeague.h"

FIELDS(UIPopupEndOfSeason, BASE(UIWindow))
FIELDS(UISeasonEndView, BASE(UIView), _leagueBadge, _rank, _description, _localLabel, _globalSelected, _localSelected)
OPERATIONS(UISeasonEndView, OnShowGlobal, OnShowLocal)

void UIPopupEndOfSeason::OnShow(const Shared<SeasonRewardsData>& data) {
    // Stored before queueing, because Open may run later and reads it from here.
    this->data = data;
    // The queued call holds a bare pointer to this window, which must therefore outlive the wait.
    PendingPopups::ShowOnceFree([this] { Open(); });
}
void UIPopupEndOfSeason::Open() {
    // Without data nothing opens, which is why the view can use the data unchecked.
    if (data) UIWindow::Open();
}

void UISeasonEndView::OnOpen() {
    UIView::OnOpen();
    auto& season = *controller->As<UIPopupEndOfSeason>()->data;
    // "gold_2" gives league 4 and division 2. A missing or unreadable second part gives division
    // 0.
    auto parts = Split(season.league, '_');
    int division = parts.Count() > 1 ? ParseInt(parts[1]).value_or(0) : 0;
    _leagueBadge->Init(LeagueHelp::OnGetLeagueByName(parts[0]), division);
    _rank->SetText(GameUtility::NumberToString(season.rank));
    _localLabel->SetText(LocalBoardName());
    // Starts on the global board and writes the description, which is not set anywhere else.
    OnManageButtons(true);
    // The guide is optional: without an instance the popup opens silently.
    if (auto guide = VoduveRenderer::Instance) guide->PlayCharacter(0);
}
void UISeasonEndView::OnClose() {
    if (auto guide = VoduveRenderer::Instance) guide->StopVoduve();
    UIView::OnClose();
}
void UISeasonEndView::OnManageButtons(bool globalSelected) {
    auto& season = *controller->As<UIPopupEndOfSeason>()->data;
    int league = LeagueHelp::OnGetLeagueByName(Split(season.league, '_')[0]);
    // The board decides which of the two places is named; the wording depends on whether the rank
    // changed.
    _description->SetText(Words(season.rankChanged ? "pamparam_2" : "pamparam_1",
                                globalSelected ? season.PlaceGlob() : season.PlaceLoco(),
                                Database::LeagueDatabase()->GetLeagueDataById(league)->Name()));
    _globalSelected->SetActive(globalSelected);
    _localSelected->SetActive(!globalSelected);
}
