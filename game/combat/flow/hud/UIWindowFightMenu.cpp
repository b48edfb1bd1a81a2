#include "game/combat/flow/hud/UIWindowFightMenu.h"

#include "game/army/UIUnit.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/social/MessageReader.h"
#include "game/social/UserWidgets.h"
#include "game/ui/windows/UIView.h"
#include "game/worldentry/selection/UIFightCard.h"

FIELDS(UIWindowFightMenu, BASE(UIWindow))
FIELDS(UIFightMenuView, BASE(UIView), fightCards, heroCards, armySizeText, unitSlotHolder, unitSlotGrid,
       unitSlotTemplate, _slotSizeMin, _slotSizeMax, recruitMore, slidingPanel, infoPanel, closeIcon, unitIcon,
       infoOnlyPanels, cardGrid, damageBonuses, hitpointBonuses, gearBonusTemplate)
OPERATIONS(UIFightMenuView, ToggleInfoPanel, ShowRecruitInfo)
FIELDS(UIOfflineReportView, BASE(UIView), pointsText, visitorTemplate, powerPositiveColor, powerNegativeColor)
OPERATIONS(UIOfflineReportView, OnBtnCloseClicked)
FIELDS(UIShieldEndView, BASE(UIView))
OPERATIONS(UIShieldEndView, OnButtonOk)

void UIFightMenuView::SetInfo() { UNBUILT; }
void UIFightMenuView::ToggleInfoPanel() { UNBUILT; }
void UIFightMenuView::ShowRecruitInfo() { UNBUILT; }
void UIFightMenuView::GoToRecruit() { UNBUILT; }
void UIFightMenuView::OnOpen() { UNBUILT; }
void UIFightMenuView::OnClose() { UNBUILT; }
void UIOfflineReportView::OnBtnCloseClicked() { UNBUILT; }
void UIOfflineReportView::OnOpen() { UNBUILT; }
void UIShieldEndView::OnButtonOk() { UNBUILT; }
