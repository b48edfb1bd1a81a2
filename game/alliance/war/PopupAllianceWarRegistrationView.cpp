/*
 * Shows the members of the player's family for one war, with those who are entered in it on top.
 * The window keeps only the id of the war and passes each refresh on to its view. The view looks
 * the war up by that id, sorts the members and gives each row its member and the entry found for
 * him.
 */
#include "game/alliance/war/PopupAllianceWarRegistrationView.h"

#include "game/alliance/FamilyInfo.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/events/live/EventDataModels.h"
#include "game/ui/localization/Words.h"

FIELDS(PopupAllianceWarRegistrationView, BASE(UIWindow))
FIELDS(AllianceWarRegistrationViewListItem, BASE(AllianceWarMemberRow), Registed, NotRegisted)
OPERATIONS(AllianceWarRegistrationViewListItem, OnRegister)
FIELDS(UIFamilyWarRegisteredView, BASE(UIView), titleText, ListTemplate, description)

// ---- The window ----------------------------------------------------------------------------------------------------

void PopupAllianceWarRegistrationView::Initialize(const std::string& id) {
    // The id has to be set before the window opens, because the refresh in Open already reads it
    // through the view.
    _id = id;
    Open();
}
void PopupAllianceWarRegistrationView::Open() {
    UIWindow::Open();
    Refresh();
}
void PopupAllianceWarRegistrationView::Close() { UIWindow::Close(); }
void PopupAllianceWarRegistrationView::RefreshForChanges() {
    UIWindow::RefreshForChanges();
    Refresh();
}
void PopupAllianceWarRegistrationView::Refresh() {
    if (auto view = ViewInstance<UIFamilyWarRegisteredView>()) view->Refresh();
}

// ---- A member ------------------------------------------------------------------------------------------------------

void AllianceWarRegistrationViewListItem::Initialize(
    Ptr<PopupAllianceWarRegistrationView> container, const Shared<FamilyMember>& member,
    const Shared<AllianceWarManager_TournamentTeamData>& tournamentData) {
    _container = container;
    _memberData = member;
    _tournamentData = tournamentData;
    Refresh();
}
void AllianceWarRegistrationViewListItem::Refresh() {
    ShowMember(_memberData);
    // The entry alone decides which mark is seen: a member without one has a null pointer here.
    Registed->SetActive(bool(_tournamentData));
    NotRegisted->SetActive(!_tournamentData);
}
// A press registers nobody, it only tells why not. If the war has a team already, that is the
// reason, otherwise the missing role is.
void AllianceWarRegistrationViewListItem::OnRegister() {
    auto war = AllianceWar::GetAllianceWarData(_container->Id());
    SystemMessages::AddWarningMessage(
        Words(war && !war->team.Empty() ? "ALLIANCE_ALREADY_REGISTERED" : "aw_missing_role"));
}

// ---- The view ------------------------------------------------------------------------------------------------------

std::string UIFamilyWarRegisteredView::_id() const { return As<PopupAllianceWarRegistrationView>(controller)->Id(); }
void UIFamilyWarRegisteredView::Refresh() {
    if (titleText) titleText->SetKey("tournament_watch_list");
    auto war = AllianceWar::GetAllianceWarData(_id());
    // Gives null both for an unknown war and for a member who has no entry. The index is only
    // there because the call asks for it.
    auto entryOf = [&](const Shared<FamilyMember>& member) {
        int index;
        return war ? war->GetPlayerTournamentTeamData(member->id, index) : nullptr;
    };
    auto members = Player::Family()->members;
    // Pairs are compared by their first part, then by their second. So an entered member with a
    // power of 10 stands above one who is not entered and has 900.
    members.SortByDescending([&](auto& member) { return std::pair(bool(entryOf(member)), member->power); });
    GameUtility::ShowCachedViews(ListTemplate, members, rows_, [&](auto row, auto& member) {
        row->Initialize(As<PopupAllianceWarRegistrationView>(controller), member, entryOf(member));
    });
    auto event = AllianceWar::GetAllianceWarEventData(_id());
    // The team size is found through the key of the event, so it is looked up only if the event is
    // known and the team has entries. Otherwise the text is given 0.
    bool isRegistered = war && !war->team.Empty() && event;
    int size = isRegistered ? AllianceWar::GetAllianceWarLocalData(event->FormattedKey())->teamSize : 0;
    if (description) description->SetText(Words("tournament_reg_descr2", size));
}
