#include "game/alliance/UIWindowJoinFamily.h"

FIELDS(FamilySearchContainer, searchIsHappening, lastSearchString, movePanelToTop, offset, data, total)
FIELDS(UIWindowJoinFamily, BASE(UIWindow), squadSearchContainer)
FIELDS(JoinFamilyScrollviewHandler, loopListView)
OPERATIONS(JoinFamilyScrollviewHandler, ShowScrollView)
FIELDS(UIFamilyJoinView, BASE(UIView), joinFamilyScrollviewHandler, input, alliancesFoundText, familiesFound,
       openFamilies, closedFamilies, logLimit, currentSelection)
OPERATIONS(UIFamilyJoinView, OnEndEditing, OnFamiliesFound)

Session<Shared<FamilySearchContainer>> UIWindowJoinFamily::SquadSearchContainer;

void UIWindowJoinFamily::OnCreated() {
    UIWindow::OnCreated();
    UNBUILT;
}
void UIWindowJoinFamily::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowJoinFamily::ShowInfo(Ptr<LeaderboardFamilyListItem> row) { UNBUILT; }

void JoinFamilyScrollviewHandler::ShowScrollView(bool movePanelToTop) { UNBUILT; }
void JoinFamilyScrollviewHandler::ReferenceScrollView(bool movePanelToTop) { UNBUILT; }
Ptr<ListCell> JoinFamilyScrollviewHandler::OnUpdate(Ptr<RecyclingList> view, int index) { return UNBUILT; }

void UIFamilyJoinView::OnEndEditing() { UNBUILT; }
void UIFamilyJoinView::SearchFamily(const std::string& name) { UNBUILT; }
void UIFamilyJoinView::SearchFamily() { UNBUILT; }
void UIFamilyJoinView::OnSquadsSearchResponse(HandledNetworkResponse& answer) { UNBUILT; }
void UIFamilyJoinView::OnFamiliesFound() { UNBUILT; }
void UIFamilyJoinView::SetUI(const Shared<FamilySearchContainer>& container) { UNBUILT; }
