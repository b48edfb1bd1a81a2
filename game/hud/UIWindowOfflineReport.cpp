#include "game/hud/UIWindowOfflineReport.h"

#include "game/ui/windows/UIView.h"

FIELDS(UIOfflineReportView, BASE(UIView), pointsText, visitorTemplate, powerPositiveColor, powerNegativeColor)
OPERATIONS(UIOfflineReportView, OnBtnCloseClicked)
void UIOfflineReportView::OnBtnCloseClicked() { UNBUILT; }
void UIOfflineReportView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}

FIELDS(UIWindowOfflineReport, BASE(UIWindow))

FIELDS(UIOfflineVisitor, hqLevel, avatar, defenceIcon, shadow, attackerName, attackerFamily, familyColor, cashLost,
       serumLost, percentage, defenceStatus, powerStolen, noFamily, hasFamily, positive, negative, stars, lost, won,
       visitor)
OPERATIONS(UIOfflineVisitor, OnBtnInfoClicked)
void UIOfflineVisitor::OnInit(const Shared<OfflineVisitor>& data) { UNBUILT; }
void UIOfflineVisitor::OnBtnInfoClicked() { UNBUILT; }
