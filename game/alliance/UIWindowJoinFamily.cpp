/*
 * Searches families by name on the server and shows them in a list that grows page by page. A
 * typed name resets the shared search state and asks for the first page; each reply is merged into
 * that state and the counts are written again. Drawing the last row asks for the next page until
 * the total is covered. One flag in the state keeps a second request from starting while the first
 * is under way.
 */
#include "game/alliance/UIWindowJoinFamily.h"

#include "game/alliance/FamilyRecords.h"
#include "game/alliance/FamilyRows.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"

// The same struct is the kept state and the shape of a reply; from a reply only data, total and
// open are taken over.
FIELDS(FamilySearchContainer, searchIsHappening, lastSearchString, movePanelToTop, offset, data, total, open)
FIELDS(UIWindowJoinFamily, BASE(UIWindow))
FIELDS(UIFamilyJoinView, BASE(UIView), families, input, alliancesFoundText, familiesFound, openFamilies, closedFamilies,
       nothingFound, logLimit)
OPERATIONS(UIFamilyJoinView, OnEndEditing)

Session<FamilySearchContainer> UIWindowJoinFamily::SquadSearchContainer;

static FamilySearchContainer& Search() { return UIWindowJoinFamily::SquadSearchContainer; }

void UIWindowJoinFamily::Open() {
    // Opening twice must not clear the list under a view that is already shown.
    if (isOpen()) return;
    UIWindow::Open();
    // A flag left over from a request that was under way at closing would turn the next search
    // into the busy message.
    Search().searchIsHappening = false;
    Search().data.Clear();
    auto shown = ViewInstance<UIFamilyJoinView>();
    if (shown) Tweens::After(0, shown, [shown = shown.Get()] { shown->OnEndEditing(); });  // who comes back has a name
}
void UIWindowJoinFamily::RefreshOnBack() {
    ViewInstance<UIFamilyJoinView>()->input->SetText(Search().lastSearchString);
}

void UIWindowJoinFamily::RefreshForChanges() { ViewInstance<UIFamilyJoinView>()->families->RedrawShown(); }

void UIFamilyJoinView::OnOpen() {
    UIView::OnOpen();
    input->submitted.Add(this, [this](const std::string&) { OnEndEditing(); });
}
void UIFamilyJoinView::OnEndEditing() { SearchFamily(Trim(input->Text())); }

void UIFamilyJoinView::SearchFamily(const std::string& name) {
    auto& search = Search();
    // Repeating a name that already has results asks nothing. An empty name, or one that found
    // nothing, is always searched again.
    if (!name.empty() && !search.data.Empty() && name == search.lastSearchString) return;
    // Must come before the reset, or the reply still under way would land in the new search.
    if (search.searchIsHappening) return TellBusy();
    search = {};
    search.lastSearchString = name;
    search.movePanelToTop = true;
    SearchFamily();
}
void UIFamilyJoinView::TellBusy() { SystemMessages::AddMessage(Words("info_familySearchBusy")); }
void UIFamilyJoinView::SearchFamily() {
    auto& search = Search();
    if (search.searchIsHappening) return TellBusy();
    search.searchIsHappening = true;
    Network::HandledRequest()->RequestSquadSearch(logLimit, search.offset, search.lastSearchString,
                                                  Bound(this, &UIFamilyJoinView::OnSquadsSearchResponse));
    // Counts rows asked for, not rows received: with pages of 20 the first request sends 0 and
    // leaves 20, the second sends 20 and leaves 40.
    search.offset += logLimit;
}
void UIFamilyJoinView::OnSquadsSearchResponse(HandledNetworkResponse& answer) {
    auto& search = Search();
    // Cleared before the error check, so a failed request does not block the next one.
    search.searchIsHappening = false;
    if (!answer.IsSuccessfull) {
        search.offset -= logLimit;  // the last row asks again
        return SystemMessages::AddWarningMessage(answer.errorMessage());
    }
    auto page = answer.GetData<FamilySearchContainer>();
    search.total = page.total;
    search.open = page.open;
    for (auto& family : page.data)  // one that has sunk since comes again
        if (!search.data.Any([&](auto& known) { return known->id == family->id; })) search.data.Add(family);
    OnFamiliesFound();
}

void UIFamilyJoinView::OnFamiliesFound() {
    auto& search = Search();
    // A new search sets the list up with its row builder; a further page only changes the count.
    if (search.movePanelToTop)
        families->SetUp(search.data.Count(),
                        [this](RecyclingList& list, int index) { return ShowFamily(list, index); });
    else
        families->SetCount(search.data.Count());
    // Stands in when the server gives no open count, and covers loaded rows only. With 45 in total
    // and 12 open among the first 20, the labels say 12 open and 33 closed.
    int seen = search.data.CountOf([](auto& family) { return family->status == 1; });
    int open = search.open < 0 ? seen : search.open;
    const char* found = search.total == 1 ? "alliance_found" : "alliances_found";
    GameUtility::SafeText(alliancesFoundText, Words(found, search.total));
    GameUtility::SafeText(familiesFound, ToText(search.total));
    GameUtility::SafeText(openFamilies, Words("families_open", open));
    GameUtility::SafeText(closedFamilies, Words("families_closed", search.total - open));
    GameUtility::SafeActive(nothingFound, search.data.Empty());
}
// The last row asks for the next page.
Ptr<SceneObject> UIFamilyJoinView::ShowFamily(RecyclingList& list, int index) {
    auto& search = Search();
    // With a total of 45, drawing index 19 of 20 asks for more. After three pages the offset is
    // 60, and no further request is made.
    if (index + 1 == search.data.Count() && search.offset < search.total && !search.searchIsHappening) {
        search.movePanelToTop = false;
        SearchFamily();
    }
    auto row = list.NewRow<LeaderboardFamilyListItem>("Join family item");
    row->Init(search.data[index], false, 0);
    return row->Object();
}
