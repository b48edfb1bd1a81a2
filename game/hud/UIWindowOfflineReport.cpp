#include "game/hud/UIWindowOfflineReport.h"

#include "game/account/Analytics.h"
#include "game/data/player/Player.h"
#include "game/ui/windows/UIView.h"

FIELDS(UIOfflineReportView, BASE(UIView), pointsText, visitorTemplate, powerPositiveColor, powerNegativeColor)
OPERATIONS(UIOfflineReportView, OnBtnCloseClicked)
void UIOfflineReportView::OnBtnCloseClicked() { Player::SetHasOfflineVisitors(false); }
void UIOfflineReportView::OnOpen() {
    UIView::OnOpen();
    pointsText->SetText("0");
    pointsText->SetColor(powerPositiveColor);
    if (GameplayAnalytics::Instance) GameplayAnalytics::Instance->LogAfterTutorialEvent("TUTDONE_DEFENSE_CONCEDED");
}

FIELDS(UIWindowOfflineReport, BASE(UIWindow))

FIELDS(UIOfflineVisitor, hqLevel, avatar, defenceIcon, shadow, attackerName, attackerFamily, familyColor, cashLost,
       serumLost, percentage, defenceStatus, powerStolen, noFamily, hasFamily, positive, negative, stars, lost, won,
       visitor)
OPERATIONS(UIOfflineVisitor, OnBtnInfoClicked)
void UIOfflineVisitor::OnInit(const Shared<OfflineVisitor>& data) { UNBUILT; }
void UIOfflineVisitor::OnBtnInfoClicked() { UNBUILT; }
