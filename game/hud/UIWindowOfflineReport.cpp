/*
 * Shows the report on the player's absence, logs an event at each opening, and clears the mark for
 * offline visitors on closing.
 */
#include "game/hud/UIWindowOfflineReport.h"

#include "game/account/Analytics.h"
#include "game/data/player/Player.h"
#include "game/ui/windows/UIView.h"

FIELDS(UIOfflineReportView, BASE(UIView), pointsText, powerPositiveColor, powerNegativeColor)
OPERATIONS(UIOfflineReportView, OnBtnCloseClicked)
void UIOfflineReportView::OnBtnCloseClicked() {
    // Cleared before leaving, so the visitors count as seen once the button is pressed.
    Player::SetHasOfflineVisitors(false);
    Back();
}
void UIOfflineReportView::OnOpen() {
    UIView::OnOpen();
    pointsText->SetText("0");
    pointsText->SetColor(powerPositiveColor);
    GameplayAnalytics::LogAfterTutorialEvent("TUTDONE_DEFENSE_CONCEDED");
}

FIELDS(UIWindowOfflineReport, BASE(UIWindow))
