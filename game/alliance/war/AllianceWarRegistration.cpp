/*
 * Lets a player choose family members for a war and register them. Initialize opens the window and
 * asks the server who cannot take part; the answer cleans the selection and has the view list the
 * members. The selection is stored by war id in the window, while each row keeps its own mark and
 * reports changes to it. After every change Recalculate compares the selection with the team size
 * and updates the register button.
 */
#include "game/alliance/war/AllianceWarRegistration.h"

#include "game/alliance/FamilyInfo.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/alliance/war/PopupAllianceWarVideo.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/events/live/EventDataModels.h"
#include "game/hud/HoveringPeople.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/AvatarManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(AllianceWarRegistration_GetInaptUsersResponseWrapper, list)
FIELDS(AllianceWarRegistration, BASE(UIWindow))
FIELDS(AllianceWarMemberRow, You, playerName, playerCoreLvl, powerText, icoAvatar, icoAvatarFrame, _vipMinIcon,
       _vipValue)
OPERATIONS(AllianceWarMemberRow, OnInfo)
FIELDS(AllianceWarRegistrationListItem, BASE(AllianceWarMemberRow), Checked, busy)
OPERATIONS(AllianceWarRegistrationListItem, OnToggle)
FIELDS(UIFamilyWarRegisterationView_AllianceTeamParameters, team, warId)
FIELDS(UIFamilyWarRegisterationView, BASE(UIView), titleText, ListTemplate, description, RegisterBtn)
OPERATIONS(UIFamilyWarRegisterationView, OnAcceptTournament)

// ---- The window ----------------------------------------------------------------------------------------------------

using View = UIFamilyWarRegisterationView;

// The war id and the flag must be set before Open, which uses both. The view is set up after it,
// once the window has had the chance to create it.
void AllianceWarRegistration::Initialize(const std::string& warId) {
    _warId = warId;
    shouldUpdateIaptUsers = true;
    Open();
    if (auto view = ViewInstance<View>()) view->Initialize();
}
void AllianceWarRegistration::Open() {
    UIWindow::Open();
    // The exchange clears the flag, so the request goes out once for each Initialize; opening the
    // window again only redraws the list.
    std::exchange(shouldUpdateIaptUsers, false) ? GetInaptUsers() : RealInit();
}
void AllianceWarRegistration::Close() { UIWindow::Close(); }
void AllianceWarRegistration::RefreshForChanges() {
    UIWindow::RefreshForChanges();
    RealInit();
}

void AllianceWarRegistration::GetInaptUsers() {
    Network::Ask("AllianceWar/GetInaptUsers", Json::Object("warId", _warId),
                 Bound(this, &AllianceWarRegistration::OnGetInaptUsers), false);
}
// After a failure the error is shown and the list is not drawn from here. inaptUsers then keeps
// its former value.
void AllianceWarRegistration::OnGetInaptUsers(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
    inaptUsers = answer.GetData<GetInaptUsersResponseWrapper>().list;
    // Somebody chosen earlier may have become unavailable since, and must not count towards the
    // team.
    for (auto& id : *inaptUsers) OnUserRemoved(id);
    RealInit();
}
// Drops those who have left the family before the rows are drawn, since the stored selection
// outlives a single opening.
void AllianceWarRegistration::RealInit() {
    auto isGone = [](auto& id) { return !Player::Family()->GetMemberById(id); };
    selectedUsersStorage.Need(_warId).RemoveAll(isGone);
    if (auto view = ViewInstance<View>()) view->RealInit();
}
void AllianceWarRegistration::Recalculate() {
    if (auto view = ViewInstance<View>()) view->Recalculate();
}

// Adding twice has no effect; a duplicate would make the team look fuller than it is.
void AllianceWarRegistration::OnUserAdded(const std::string& userId) {
    auto& selected = selectedUsersStorage.Need(_warId);
    if (!selected.Contains(userId)) selected.Add(userId);
}
void AllianceWarRegistration::OnUserRemoved(const std::string& userId) {
    selectedUsersStorage.Need(_warId).RemoveAll([&](auto& id) { return id == userId; });
}
int AllianceWarRegistration::GetSelectedUsersAmount() { return selectedUsersStorage.Need(_warId).Count(); }
// The family's war data sets this by its teamSize, looked up by the key of the event.
int AllianceWarRegistration::MinUsersAmount() const {
    auto event = AllianceWar::GetAllianceWarEventData(_warId);
    return Database::Family()->GetCurrentWarData(event ? event->key : "")->teamSize;
}

// ---- A member ------------------------------------------------------------------------------------------------------

void AllianceWarMemberRow::ShowMember(const Shared<FamilyMember>& member) {
    _memberData = member;
    You->SetActive(Player::HasThisId(member->id));
    playerName->SetText(member->name);
    playerCoreLvl->SetText(member->headquarterLevel);
    powerText->SetText(GameUtility::PowerToString(member->power, true));
    AvatarManager::OnSetAvatar(icoAvatar, member->avatar);
    AvatarManager::OnSetAvatarFrame(icoAvatarFrame, member->avatarFrame);
    if (_vipMinIcon) Database::Sprites()->SetVipIcon(_vipMinIcon, member->vipLevel, member->hasPremium);
    GameUtility::SafeText(_vipValue, ToText(member->vipLevel));
}
void AllianceWarMemberRow::OnInfo() {
    HoveringPopups::User()
        ->Init(_memberData->id, _memberData->name, true, true, true, false)
        ->Open(HoveringPopups::Touch(), PivotPosition::center);
}

void AllianceWarRegistrationListItem::Initialize(Ptr<AllianceWarRegistration> container,
                                                 const Shared<FamilyMember>& member, bool isSelected) {
    _container = container;
    _memberData = member;
    _isSelected = isSelected;
    Refresh();
}
void AllianceWarRegistrationListItem::Refresh() {
    ShowMember(_memberData);
    Checked->SetActive(_isSelected);
    busy->SetActive(IsBusy());
}
// Before the first answer there is no list, and nobody counts as busy.
bool AllianceWarRegistrationListItem::IsBusy() const {
    auto& inapt = _container->inaptUsers;
    return inapt && inapt->Contains(UserId());
}
// A chosen member can always be taken out; being busy or a full team only prevents adding one.
void AllianceWarRegistrationListItem::OnToggle() {
    if (!_isSelected && IsBusy()) return SystemMessages::AddWarningMessage(Words("FIGHTS_FOR_OTHERS"));
    if (!_isSelected && !_container->CanSelect())
        return SystemMessages::AddWarningMessage(Words("tournament_reg_max_users_selected"));
    _isSelected = !_isSelected;
    Checked->SetActive(_isSelected);
    // The stored selection changes before Recalculate, which counts it and not the marks on the
    // rows.
    _isSelected ? _container->OnUserAdded(UserId()) : _container->OnUserRemoved(UserId());
    _container->Recalculate();
}

// ---- The view ------------------------------------------------------------------------------------------------------

Ptr<AllianceWarRegistration> View::Window() const { return As<AllianceWarRegistration>(controller); }
int View::MinUsersAmount() const { return Window()->MinUsersAmount(); }
int View::GetSelectedUsersAmount() const { return Window()->GetSelectedUsersAmount(); }
bool View::BlockedFromAllianceWar(const std::string& memberId) const {
    auto& inapt = Window()->inaptUsers;
    return inapt && inapt->Contains(memberId);
}

// Removes rows left from an earlier war. The text first gives the full team size; Recalculate
// replaces it with the number still missing.
void View::Initialize() {
    GameUtility::ClearCacheViews(rows_);
    if (titleText) titleText->SetKey("tournament_reg_title");
    description->SetText(Words("tournament_reg_descr", MinUsersAmount()));
}
void View::RealInit() {
    // A copy, so that leaving out and sorting members here does not alter the family's own list.
    auto members = Player::Family()->members;
    // For a war that already has data, unavailable members are left out altogether; otherwise they
    // are listed and marked as busy.
    if (AllianceWar::GetAllianceWarData(Window()->_warId))
        members.RemoveAll([&](auto& member) { return BlockedFromAllianceWar(member->id); });
    // The strongest come first.
    members.SortByDescending([](auto& member) { return member->power; });
    auto selected = Window()->selectedUsersStorage.Need(Window()->_warId);
    GameUtility::ShowCachedViews(ListTemplate, members, rows_, [&](auto row, auto& member) {
        row->Initialize(Window(), member, selected.Contains(member->id));
    });
    // Needed after each redraw, as RealInit of the window may have removed people from the
    // selection.
    Recalculate();
}
void View::Recalculate() {
    // With a team size of 10 and 7 chosen, 3 are missing and the button stays disabled with a
    // reason. At 0 it is enabled and the reason goes.
    int missing = MinUsersAmount() - GetSelectedUsersAmount();
    if (description) description->SetText(Words("tournament_reg_descr", missing));
    RegisterBtn->SetInteractionState(missing <= 0, missing <= 0 ? 1 : 0.5f,
                                     missing <= 0 ? "" : Words("tournament_reg_not_enough_users_selected"));
}

// Checks the number again before sending, independently of the state of the button.
void View::OnAcceptTournament() {
    if (GetSelectedUsersAmount() < MinUsersAmount()) return;
    AllianceTeamParameters registration{{}, Window()->_warId};
    for (auto& row : rows_)
        if (row->Object()->IsSelfActive() && row->IsSelected()) registration.team.Add(row->UserId());
    Network::Ask("AllianceWar/Register", ToJson(registration), Bound(this, &View::OnResponse));
}
void View::OnResponse(HandledNetworkResponse& response) {
    // A closed registration closes all windows, and one already done leads back. After other
    // errors the window stays open with its selection, so the player can try again.
    if (!response.IsSuccessfull) {
        SystemMessages::AddMessage(response.errorMessage());
        if (response.errorCode == "REGISTRATION_CLOSED") GameUI::CloseAllWindows(false);
        if (response.errorCode == "ALREADY_DONE") Window()->Back();  // somebody else was faster
        return;
    }
    Window()->Back();
    // Asked for only after success, when the family's state in the war has changed.
    GameUI::GetWindow<PopupAllianceWarVideo>()->AskForRefresh();
    SystemMessages::AddMessage(Words("alliance_is_registered"));
}
