/*
 * Shows either the requests to join the family or the users who could be invited, each in its own
 * container of one view. OpenApprove and OpenInvite open the window and then use the same handlers
 * as the view's buttons, which close one container before opening the other. The two scrollview
 * handlers store the data they are given and let a RecyclingList ask for rows by index.
 */
#include "game/alliance/UIPopupFamilyOptions.h"

#include "game/alliance/AllianceJoinAccept.h"
#include "game/alliance/FamilyOptions.h"
#include "game/social/UserWidgets.h"
#include "game/ui/badges/NotificationRegistry.h"

FIELDS(ApproveFamilyScrollviewHandler, loopListView)
FIELDS(InviteFamilyScrollviewHandler, loopListView)
FIELDS(UIPopupFamilyOptions, BASE(UIWindow))
FIELDS(UIFamilyOptionsView, BASE(UIView), _txtHeader, _cntInvites, _cntApproval)
OPERATIONS(UIFamilyOptionsView, OnButtonApproval, OnButtonInvite)
Session<int> UIPopupFamilyOptions::lastOpenScreen;

// Whoever comes or goes leaves the others in view.
static void ShowRows(RecyclingList& list, int count, const RecyclingList::Provider& provider) {
    // The provider is installed only on the first call. It captures the handler and reads lstData
    // and isLocked through it, so later calls just replace those fields and redraw.
    if (!list.IsSetUp()) list.SetUp(0, provider);
    list.SetCount(count);
    list.RedrawShown();
}

void ApproveFamilyScrollviewHandler::ShowScrollView(const List<Shared<AllianceJoinAcceptData>>& list,
                                                    bool disableActions, Ptr<UIContainerFamilyAccepts> container) {
    // These fields have to be set before ShowRows, because the provider reads them while it builds
    // rows.
    lstData = list;
    isLocked = disableActions;
    view = container;
    ShowRows(*loopListView, lstData.Count(), [this](RecyclingList& rows, int index) {
        auto& request = *lstData[index];
        auto& user = *request.user;
        auto row = rows.NewRow<UIUserItemGeneric>("Generic user item");
        row->InitAccept(request.id, isLocked, view);
        // Passes 0 where the invitation rows pass the user's power.
        row->SetUser(user.name, user.id, user.avatar, user.avatarFrame, 0, user.vipLevel, user.premium, user.rank,
                     false);
        return row->Object();
    });
}
void InviteFamilyScrollviewHandler::ShowScrollView(const List<Shared<InviteUserData>>& list, bool disableActions) {
    lstData = list;
    isLocked = disableActions;
    ShowRows(*loopListView, lstData.Count(), [this](RecyclingList& rows, int index) {
        auto& user = *lstData[index];
        auto row = rows.NewRow<UIUserItemGeneric>("Generic user item");
        row->InitInvite(true, user.invited, "", isLocked);
        // Captures the shared record and not the index, so the mark reaches the right user even if
        // lstData has been replaced by then.
        row->_onInvited = [shown = lstData[index]] { shown->invited = true; };
        row->SetUser(user.name, user.id, user.avatar, user.avatarFrame, user.power, user.vipLevel, user.hasPremium,
                     user.rank, user.invitationSent);
        return row->Object();
    });
}

void UIPopupFamilyOptions::OpenApprove() {
    // Has to come first, since the view is used below without a null check.
    Open();
    lastOpenScreen = 1;
    ViewInstance<UIFamilyOptionsView>()->OnButtonApproval();
}
void UIPopupFamilyOptions::OpenInvite() {
    Open();
    lastOpenScreen = 2;
    ViewInstance<UIFamilyOptionsView>()->OnButtonInvite();
}
void UIPopupFamilyOptions::RefreshForChanges() {
    auto shown = ViewInstance<UIFamilyOptionsView>();
    // Only a container that is open is redrawn.
    if (shown && shown->_cntApproval->IsOpen) shown->_cntApproval->OnListLoaded();
    if (shown && shown->_cntInvites->IsOpen) shown->_cntInvites->ShowUsers();
}
void UIPopupFamilyOptions::OnRemoveInviteByID(const std::string& id) {
    if (auto shown = ViewInstance<UIFamilyOptionsView>()) shown->_cntApproval->RemoveUser(id);
}

void UIFamilyOptionsView::OnButtonApproval() {
    _cntInvites->Close();
    _txtHeader->SetKey("invite_approve");
    _cntApproval->Open();
}
void UIFamilyOptionsView::OnButtonInvite() {
    _cntApproval->Close();
    _txtHeader->SetKey("invite_join");
    _cntInvites->Open();
}
void UIFamilyOptionsView::OnClose() {
    // IsOpen is read before the containers are closed below, so the notification goes only if the
    // approvals were showing at that moment.
    if (_cntApproval->IsOpen && NotificationRegistry::Instance)
        NotificationRegistry::Instance->RemoveJoinRequestNotif();
    _cntApproval->Close();
    _cntInvites->Close();
    UIView::OnClose();
}
