/*
 * Runs two panels of the family options: the requests of players who want to join, and the players
 * who could be invited. The first reads from the shared AllianceJoinAccept feature, starts a load
 * when it opens and waits for it frame by frame in a routine. The second asks the server for users
 * on opening and whenever its filter is submitted, then cleans the answer and keeps it in the
 * scroll handler. Both pass the list the negated right to respond to requests.
 */
#include "game/alliance/FamilyOptions.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/AllianceJoinAccept.h"
#include "game/alliance/AllianceRoles.h"
#include "game/alliance/UIPopupFamilyOptions.h"
#include "game/core/hub/Game.h"
#include "game/core/runtime/Features.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/WindowHelpers.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"

FIELDS(UIContainerFamilyAccepts, BASE(UIContainerBase), approveFamilyScrollviewHandler, holderNobodyWantsToJoinMe,
       nobodyFound, holderHeaderValues, _inpFilter, requests)
FIELDS(UIContainerFamilyInvites, BASE(UIContainerBase), optionsFamilyScrollviewHandler, nobodyFound, _inpFilter)
FIELDS(UIContainerFamilyOptions)

Ref<UIContainerFamilyAccepts> UIContainerFamilyAccepts::Instance;

// ---- Who wants in --------------------------------------------------------------------------------------------------

static AllianceJoinAccept& Requests() { return *Velmo::Game::Instance->Features->AllianceJoinAccept; }

void UIContainerFamilyAccepts::OnCreated() {
    UIContainerBase::OnCreated();
    Instance = this;
    if (_inpFilter) _inpFilter->ended.Add(this, [this](const std::string&) { OnListLoaded(); });
}
// The load is started before the routine, so the routine's first look at isUpdating already comes
// after the request.
void UIContainerFamilyAccepts::Open() {
    UIContainerBase::Open();
    Requests().LoadData();
    waitForData = true;
    StartRoutine(ShowWhenLoaded());
}
// Waits until the feature stops updating, then shows the list. Close clears waitForData, which
// ends the wait without touching the closed panel. The flag is also cleared after showing, so
// another routine still waiting does not show the list again.
Routine UIContainerFamilyAccepts::ShowWhenLoaded() {
    while (waitForData && Requests().isUpdating) co_await NextFrame();
    if (waitForData) OnListLoaded();
    waitForData = false;
}
void UIContainerFamilyAccepts::Close() {
    waitForData = false;
    approveFamilyScrollviewHandler->loopListView->Reset();
    UIContainerBase::Close();
}
// Rebuilds the panel from the loaded requests, and is called after loading, filtering and removing
// alike. Requests without an id or user are left out. Both sides are compared in lower case, so "
// OT " finds "Otters".
void UIContainerFamilyAccepts::OnListLoaded() {
    auto& all = Requests().AllData;
    std::string filter = _inpFilter ? ToLower(Trim(_inpFilter->Text())) : "";
    auto shown = all.Where([&](auto& request) {
        return !request->id.empty() && request->user && Contains(ToLower(request->user->name), filter);
    });
    approveFamilyScrollviewHandler->ShowScrollView(shown, !AllianceRoles::canRespondToFamilyJoinRequests(), this);
    // Two empty states are kept apart: nobody has asked to join, or there are requests and none
    // passes the filter.
    GameUtility::SafeActive(holderNobodyWantsToJoinMe, all.Empty());
    GameUtility::SafeActive(nobodyFound, shown.Empty() && !all.Empty());
    GameUtility::SafeActive(holderHeaderValues, !shown.Empty());
    // The label counts the loaded requests and not the filtered ones: with 3 requests and 1 match
    // it still says 3.
    requests->SetText(Words(all.Count() == 1 ? "join_request" : "join_requests", all.Count()));
    int64_t newest = 0;
    for (auto& request : all) newest = std::max(newest, request->createdAt);
    // Remembers the time of the newest request. With an empty list this is skipped, as it would
    // overwrite the stored time with 0.
    if (!all.Empty()) Player::Current()->SetDynamicVariableValue(Alliance::LAST_JOIN_REQUEST, ToText(newest));
}
void UIContainerFamilyAccepts::RemoveUser(const std::string& id) {
    Requests().Remove({id});
    OnListLoaded();
    RestAfterTaps(approveFamilyScrollviewHandler->loopListView->View()->Content()->Object());  // the next one moves up
}

// ---- Whom to invite ------------------------------------------------------------------------------------------------

void UIContainerFamilyInvites::OnCreated() {
    UIContainerBase::OnCreated();
    if (_inpFilter) _inpFilter->ended.Add(this, [this](const std::string& name) { Search(Trim(name)); });
}
void UIContainerFamilyInvites::Open() {
    UIContainerBase::Open();
    Search();
}
void UIContainerFamilyInvites::Close() {
    optionsFamilyScrollviewHandler->loopListView->Reset();
    UIContainerBase::Close();
}
// Without a name the field is left out of the request altogether, instead of being sent empty.
void UIContainerFamilyInvites::Search(const std::string& name) {
    Json fields = name.empty() ? Json::Object() : Json::Object("name", name);
    Network::Ask("GetRecommendedUsers", fields, Bound(this, &UIContainerFamilyInvites::OnUsersLoaded));
}
void UIContainerFamilyInvites::OnUsersLoaded(HandledNetworkResponse& response) {
    // The answer may arrive after the panel was closed, when the list has already been reset.
    if (!IsOpen) return;
    if (!response.IsSuccessfull) return response.ShowErrorMessage();
    Set<std::string> found;
    auto users = response.GetData<InviteUserList>().users;
    // Drops members of the player's own family and repeated ids; Add returns false for an id
    // already in the set. From a, b, a, where b is a member, a single a remains.
    users.RemoveAll([&](auto& user) { return Player::ThisMemberIsParOfMySquad(user->id) || !found.Add(user->id); });
    GameUtility::SafeActive(nobodyFound, users.Empty());
    optionsFamilyScrollviewHandler->loopListView->Reset();
    // The handler keeps the users, so ShowUsers can draw them again without asking the server.
    optionsFamilyScrollviewHandler->lstData = users;
    ShowUsers();
}
void UIContainerFamilyInvites::ShowUsers() {
    auto& list = *optionsFamilyScrollviewHandler;
    list.ShowScrollView(list.lstData, !AllianceRoles::canRespondToFamilyJoinRequests());
}
