#include "game/hud/UIWindowOverview.h"

FIELDS(UIWindowOverview, BASE(UIWindow))
FIELDS(UIViewOverview, BASE(UIView), profileOverview, baseOverview, overviewTabs)
OPERATIONS(UIViewOverview, OnCloseClicked)
FIELDS(UITabScrollElement, parent, _triggered, loadContentOnStart)
OPERATIONS(UITabScrollElement, OnTriggerLoadContent, TriggerLoadContent)
FIELDS(UITabScroll, BASE(BaseBehaviour), tabs, panelRects, contentRect, scrollRect, _lazyLoad, _lazyLoadThreshold,
       _panelRectAnchoredPositions, _tabScrollElements)
OPERATIONS(UITabScroll, SelectTab, LogPos)
FIELDS(UIInventoryOverview, BASE(UITabScroll), uiBaseConsumables)
FIELDS(UIAllianceOverview)
FIELDS(UIVaultOverview)
FIELDS(UIUpdatesOverview)

void UIWindowOverview::OpenTabAtStart(int mainTab, int subTab) {
    UIViewOverview::SetTabAtStart(mainTab, subTab);
    Open();
}
void UIViewOverview::SetTabAtStart(int mainTab, int subTab) {
    mainTabAtStart = mainTab;
    subTabAtStart = subTab;
}
void UIViewOverview::OnCloseClicked() { controller->Close(); }
void UIViewOverview::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UITabScrollElement::OnTriggerLoadContent() { Log::Info("OnTriggerLoadContent"); }
void UITabScrollElement::TriggerLoadContent() {
    if (_triggered) return;
    _triggered = true;
    OnTriggerLoadContent();
}
void UITabScroll::SelectTab(int index) { UNBUILT; }
void UITabScroll::LogPos() { UNBUILT; }
void UITabScroll::OnEnabled() {
    BaseBehaviour::OnEnabled();
    UNBUILT;
}
void UITabScroll::OnFirstFrame() {
    BaseBehaviour::OnFirstFrame();
    UNBUILT;
}
void UITabScroll::OnFrame() { UNBUILT; }
void UIInventoryOverview::OnFirstFrame() {
    UITabScroll::OnFirstFrame();
    UNBUILT;
}
