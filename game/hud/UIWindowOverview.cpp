/*
 * Opens the overview on a wanted tab and runs pages whose panels lie below each other in one
 * scroll view. The wanted tabs wait in static values until the view, and later the inventory page,
 * takes them. In a scrolling page a pressed tab moves the content, and each frame the scroll
 * position in turn chooses the active tab and has panels make their content. This starts only
 * after Prepare has found the panels laid out.
 */
#include "game/hud/UIWindowOverview.h"

#include "game/boot/GameLogic.h"
#include "game/hud/OverviewTabs.h"
#include "game/hud/UIBaseConsumables.h"
#include "game/hud/UIBaseOverview.h"
#include "game/hud/UIProfileOverview.h"
#include "game/market/MarketPlaceItemData.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(UIWindowOverview, BASE(UIWindow))
FIELDS(UIViewOverview, BASE(UIView), profileOverview, baseOverview, overviewTabs)
OPERATIONS(UIViewOverview, OnCloseClicked)
FIELDS(UITabScrollElement, parent, _triggered, loadContentOnStart)
FIELDS(UITabScroll, BASE(BaseBehaviour), tabs, panelRects, scrollRect, _lazyLoadThreshold)
FIELDS(UIInventoryOverview, BASE(UITabScroll), uiBaseConsumables)

// ---- The window -----------------------------------------------------------------------------------------------------

void UIWindowOverview::OpenTabAtStart(int mainTab, int subTab) {
    UIViewOverview::SetTabAtStart(mainTab, subTab);
    Open();
}
void UIWindowOverview::RefreshForChanges() {
    // Changes can arrive before the window was ever opened; then there is no view to refresh.
    if (!view) return;
    ViewInstance<UIViewOverview>()->profileOverview->Refresh();
    if (auto family = view->Object()->GetBelow<UIAllianceOverview>()) family->Refresh();
}
void UIViewOverview::SetTabAtStart(int mainTab, int subTab) {
    mainTabAtStart = mainTab;
    subTabAtStart = subTab;
}
void UIViewOverview::OnCloseClicked() { controller->Close(); }
void UIViewOverview::OnOpen() {
    UIView::OnOpen();
    // Taken and reset to -1, so a wish holds for one opening and a later plain Open keeps the tab
    // as it is.
    int main = std::exchange(*&mainTabAtStart.value, -1), sub = std::exchange(subTabAtStart.value, -1);
    if (main >= 0) overviewTabs->SetActiveTabByIndex(main);
    if (sub >= 0) UIInventoryOverview::ActiveTabAtStart = sub;
}

// ---- Pages of panels ------------------------------------------------------------------------------------------------

void UITabScrollElement::TriggerLoadContent() {
    // The flag is set before the content is made, so it is made once, even if that leads back
    // here.
    if (!std::exchange(_triggered, true)) OnTriggerLoadContent();
}
void UITabScrollElement::OnFirstFrame() {
    if (loadContentOnStart) TriggerLoadContent();
}

float UITabScroll::Below(Ptr<UIRect> panel) const {
    auto view = scrollRect->Viewport();
    // Brings the panel's upper edge into the view's coordinates, where y grows upwards. With the
    // view's edge at 400 and the panel's at 100 the result is 300; a panel scrolled past the edge
    // gives a negative number.
    Vector3 top = view->Object()->ToLocal(panel->Object()->ToWorld({0, panel->Area().Max().y, 0}));
    return view->Area().Max().y - top.y;
}
static bool HasPlaces(const List<Ref<UIRect>>& panels) {
    for (auto& panel : panels)
        if (panel->Height() > 0) return true;
    return false;
}
// So the last panel, too, can be scrolled to the top.
void UITabScroll::MakeRoomBelow() {
    auto layout = scrollRect->Content()->Get<LinearLayout>();
    Edges padding = layout->Padding();
    // A view 800 high with a last panel of 300 needs 500 below it; a last panel taller than the
    // view needs none.
    float room = std::max(scrollRect->Viewport()->Height() - panelRects.Last()->Height(), 0.0f);
    // Differences of up to 1 are ignored, since this runs each frame and a new padding means a new
    // layout.
    if (std::abs(std::exchange(padding.bottom, room) - room) > 1) layout->SetPadding(padding);
}
Routine UITabScroll::Prepare() {
    while (!HasPlaces(panelRects)) co_await NextFrame();
    for (auto& panel : panelRects) {
        // Filled in the order of panelRects, so one index serves both lists. From here on OnFrame
        // follows the scrolling.
        _tabScrollElements.Add(panel->Object()->Need<UITabScrollElement>());
        _tabScrollElements.Last()->Init(this);
    }
    MakeRoomBelow();
    // Gives the layout time to take in the new padding before OnReady may scroll.
    co_await EndOfFrame();
    OnReady();
}
void UITabScroll::OnFirstFrame() {
    BaseBehaviour::OnFirstFrame();
    // Tab i leads to panelRects[i], so there must be a panel for each tab.
    for (int i = 0; i < tabs->TabCount(); i++) tabs->Buttons()[i]->OnClicked.Add(this, [this, i] { SelectTab(i); });
    StartRoutine(Prepare());
}
void UITabScroll::OnEnabled() {
    BaseBehaviour::OnEnabled();
    tabs->SetActiveTabByIndex(0);
    scrollRect->Stop();
    scrollRect->SetVerticalPosition(1);
}
void UITabScroll::SelectTab(int index) {
    scrollRect->Stop();
    auto content = scrollRect->Content();
    // A slide still under way would pull against the new one.
    Tweens::Cancel(content->Object());
    // Moves the content up by the panel's distance: at 200, with the panel 600 below the edge, it
    // goes to 800. Unscaled, so it also runs while the game is paused.
    Tweens::MoveAnchoredY(content, content->AnchoredPosition().y + Below(panelRects[index]), 0.25f).Unscaled();
}
void UITabScroll::OnFrame() {
    if (!_tabScrollElements.Empty()) Follow();
}
void UITabScroll::Follow() {
    MakeRoomBelow();
    float height = scrollRect->Viewport()->Height(), before = Below(panelRects[0]);
    int current = 0;
    for (int i = 1; i < panelRects.Count(); i++) {
        // With panels 1000 apart and a threshold of 0.2, near is 800: the next panel loads once
        // 200 of the way is scrolled, even if it is still below the view.
        float below = Below(panelRects[i]), near = (1 - _lazyLoadThreshold) * (below - before);
        // Whichever limit is larger counts, so a panel that comes into view always loads. The
        // first panel isn't covered by this loop.
        if (below < std::max(height, near)) _tabScrollElements[i]->TriggerLoadContent();
        // The last panel whose top has reached the upper edge wins; the 1 absorbs rounding at the
        // end of a slide.
        if (below < 1) current = i;
        before = below;
    }
    if (current != tabs->CurrTabIndex()) tabs->SetActiveTabByIndex(current);
}

void UIInventoryOverview::ShowConsumables() {
    uiBaseConsumables->InitData(GameLogic::Instance()->UserMarketPlaceManager->GetAvailableMarketItemByCategory(
        MarketItemCategory::CONSUMABLE));
}
// The page of the storages leads to the market, where there are more.
void UIInventoryOverview::OnEnabled() {
    UITabScroll::OnEnabled();
    // The first time the panels aren't ready and OnReady fills the list; later openings refresh it
    // here.
    if (!_tabScrollElements.Empty()) ShowConsumables();
}
void UIInventoryOverview::OnReady() {
    ShowConsumables();
    // Waits until now because SelectTab needs the panels' final places. The reset keeps the wish
    // from being used twice.
    int panel = std::exchange(ActiveTabAtStart.value, -1);
    if (panel >= 0) SelectTab(panel);
}
