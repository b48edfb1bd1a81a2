#include "game/events/live/UIPopupEndOfSeason.h"

FIELDS(UIPopupEndOfSeason, BASE(UIWindow))
FIELDS(UISeasonEndView, BASE(UIView), _leagueBadge, _rank, _description, _localLabel, _globalSelected,
       _globalDeselected, _localSelected, _localDeselected)
OPERATIONS(UISeasonEndView, Init, OnShowGlobal, OnShowLocal, OnManageButtons)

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
