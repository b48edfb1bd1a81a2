/*
 * Lists the members of the player's family in order, with their count against the limit. Opening,
 * the removal of a member and reported changes all go through Refresh, which sorts the members and
 * passes them to the scroll handler.
 */
#include "game/alliance/UIWindowFamilyMembers.h"

#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyRows.h"
#include "game/data/player/Player.h"
#include "game/ui/localization/Words.h"

FIELDS(MembersFamilyScrollviewHandler, loopListView)
FIELDS(UIWindowFamilyMembers, BASE(UIWindow))
FIELDS(UIFamilyMembersView, BASE(UIView), membersFamilyScrollviewHandler, membersCount)

void MembersFamilyScrollviewHandler::ShowScrollView(const List<Shared<FamilyMember>>& list) {
    // Rows are drawn from lstData by index, so it has to be replaced before the count changes.
    lstData = list;
    auto show = [this](RecyclingList& view, int index) {
        auto row = view.NewRow<FamilyTreeMember>("Item");
        row->Initiallize(lstData[index], index + 1);
        return row->Object();
    };
    // Set up just once: the callback captures the handler and not the list, so it finds the new
    // data by itself.
    if (!loopListView->IsSetUp()) loopListView->SetUp(0, show);
    loopListView->SetCount(lstData.Count());  // whoever comes or goes leaves the others in view
    loopListView->RedrawShown();
}

void UIWindowFamilyMembers::RefreshForChanges() {
    if (auto shown = ViewInstance<UIFamilyMembersView>(); shown && isOpen()) shown->Refresh();
}

void UIFamilyMembersView::OnEnabled() {
    UIView::OnEnabled();
    FamilyInfo::OnRemoveMember.AddOnce(this, &UIFamilyMembersView::Refresh);
}
void UIFamilyMembersView::OnOpen() {
    UIView::OnOpen();
    membersFamilyScrollviewHandler->loopListView->Reset();
    Refresh();
}

// The boss and the adviser lead, the others follow by what they have won.
void UIFamilyMembersView::Refresh() {
    auto family = Player::Family();
    auto members = family->members;
    members.Sort([](auto& a, auto& b) {
        // Capping the status makes everyone from COMMANDER upwards equal, so rank decides among
        // them: of a COMMANDER with rank 30 and a higher status with rank 50, the latter comes
        // first.
        int first = std::min(a->status, +AllianceRoles::COMMANDER),
            second = std::min(b->status, +AllianceRoles::COMMANDER);
        return first != second ? first < second : a->rank > b->rank;
    });
    membersFamilyScrollviewHandler->ShowScrollView(members);
    membersCount->SetText(Words("members_count", members.Count(), family->MemberLimit()));
}
