/*
 * Lays out the members of the player's family by role: two fixed rows for the boss and the
 * adviser, and copies of a template under a parent of its own for each of four other roles.
 * Opening the window and changes reported while it is open both end in Initialize, which builds
 * the tree anew. The take-over button is kept current separately, by the frame.
 */
#include "game/alliance/UIWindowFamilyMemberTree.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyRows.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/hud/HoveringFamily.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIFamilyTree, godfatherMember, consigliereMember, godfatherMemberNone, capoListParent, officersListParent,
       soldierListParent, associateListParent, buttonTakeOver, buttonTakeOverPrice, buttonTakeOverTime,
       secondaryMemberTemplate)
OPERATIONS(UIFamilyTree, OnButtonTakeOver, OnStatusInfo)
FIELDS(UIWindowFamilyMemberTree, BASE(UIWindow))
FIELDS(UIFamilyMemberTreeView, BASE(UIView), familyTree)

void UIFamilyTree::Initialize(const Shared<FamilyInfo>& family) {
    assignedFamilyInfo = family;
    // The copies of the last run go first, or each refresh would add the same members again.
    for (auto& row : instantiatedMembers) row->Object()->Destroy();
    instantiatedMembers.Clear();
    secondaryMemberTemplate->Object()->SetActive(false);
    // Find gives a pointer to the list entry, or null if nobody is adviser, hence the check before
    // it is dereferenced below.
    auto adviser = family->members.Find([](auto& member) { return member->status == AllianceRoles::ADVISER; });
    ShowLeader(godfatherMember, family->GetBoss());
    ShowLeader(consigliereMember, adviser ? *adviser : nullptr);
    GameUtility::SafeActive(godfatherMemberNone, !family->GetBoss());
    ShowRole(AllianceRoles::COMMANDER, capoListParent);
    ShowRole(AllianceRoles::OFFICER, officersListParent);
    ShowRole(AllianceRoles::SOLDIER, soldierListParent);
    ShowRole(AllianceRoles::MEMBER, associateListParent);
}
void UIFamilyTree::ShowLeader(Ptr<FamilyTreeMember> row, const Shared<FamilyMember>& member) {
    row->Object()->SetActive(bool(member));
    if (member) row->Initiallize(member, member->status + 1);
}
void UIFamilyTree::ShowRole(int role, Ptr<SceneObject> parent) {
    int place = 0;
    for (auto& member : assignedFamilyInfo->members) {
        if (member->status != role) continue;
        auto row = SceneObject::CopyOf(secondaryMemberTemplate, parent);
        row->Object()->SetActive(true);
        // Numbers run from 1 within a role, in the order of the family's list; members of other
        // roles use none up.
        row->Initiallize(member, ++place);
        instantiatedMembers.Add(row);
    }
    parent->Parent()->SetActive(place > 0);  // with its heading
}
void UIFamilyTree::OnFrame() {
    // The timer starts at 0, so the first frame updates the button at once and later ones about
    // once a second. Unscaled time keeps it going whatever the game's time scale is.
    _takeOverTimer -= Time::UnscaledDelta();
    if (_takeOverTimer > 0) return;
    _takeOverTimer = 1;
    Alliance::ShowTakeOver(assignedFamilyInfo, buttonTakeOver, buttonTakeOverPrice, buttonTakeOverTime);
}
void UIFamilyTree::OnButtonTakeOver() { Alliance::TakeOver(); }
void UIFamilyTree::OnStatusInfo() { HoveringPopups::RankPrivalagies()->Initialize()->Open(Vector3()); }

void UIWindowFamilyMemberTree::RefreshForChanges() {
    if (auto shown = ViewInstance<UIFamilyMemberTreeView>(); shown && isOpen()) shown->Init();
}

void UIFamilyMemberTreeView::OnOpen() {
    UIView::OnOpen();
    Init();
}
void UIFamilyMemberTreeView::Init() { familyTree->Initialize(Player::Family()); }
