#include "game/combat/flow/hud/UIWindowFightMenu.h"

#include "game/ui/windows/UIView.h"

FIELDS(UIWindowFightMenu, BASE(UIWindow))
FIELDS(UIFightMenuView, BASE(UIView), fightCards, heroCards, armySizeText, unitSlotHolder, unitSlotGrid,
       unitSlotTemplate, _slotSizeMin, _slotSizeMax, recruitMore, slidingPanel, infoPanel, closeIcon, unitIcon,
       infoOnlyPanels, cardGrid, damageBonuses, hitpointBonuses, gearBonusTemplate)
OPERATIONS(UIFightMenuView, ToggleInfoPanel, ShowRecruitInfo)

void UIFightMenuView::SetInfo() { UNBUILT; }
void UIFightMenuView::ToggleInfoPanel() { UNBUILT; }
void UIFightMenuView::ShowRecruitInfo() { UNBUILT; }
void UIFightMenuView::GoToRecruit() { UNBUILT; }
void UIFightMenuView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIFightMenuView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
