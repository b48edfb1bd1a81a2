#include "game/alliance/FamilyOptions.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/FamilyInfo.h"
#include "game/social/UserWidgets.h"

FIELDS(UIContainerFamilyAccepts, BASE(UIContainerBase), approveFamilyScrollviewHandler, _listParent, _templateUser,
       holderNobodyWantsToJoinMe, holderHeaderValues, _inpFilter, requests)
OPERATIONS(UIContainerFamilyAccepts, OnRefreshView)
FIELDS(UIContainerFamilyInvites, BASE(UIContainerBase), optionsFamilyScrollviewHandler, _listParent, _inpFilter)
FIELDS(UIContainerFamilyOptions)
FIELDS(ApproveFamilyScrollviewHandler, loopListView)
FIELDS(InviteFamilyScrollviewHandler, loopListView)
FIELDS(UIPopupFamilyOptions, BASE(UIWindow))
OPERATIONS(UIPopupFamilyOptions, OpenApprove, OpenInvite, OnRemoveInviteByID)
FIELDS(UIFamilyOptionsView, BASE(UIView), _txtHeader, _cntInvites, _cntApproval)
OPERATIONS(UIFamilyOptionsView, OnButtonApproval, OnButtonInvite, OnRemoveInviteByID, OnButtonGlobalMessage,
           OnButtonEditFamily, OnButtonLeaveFamily)
FIELDS(UIWindowFamilyInvite, BASE(UIWindow))
FIELDS(UIFamilyInviteView, BASE(UIView), details, ownerAvatar, ownerName, description, timestamp)
OPERATIONS(UIFamilyInviteView, Accept, Reject)

Ref<UIContainerFamilyAccepts> UIContainerFamilyAccepts::Instance;
int UIPopupFamilyOptions::lastOpenScreen;

void UIContainerFamilyAccepts::OnCreated() {
    UIContainerBase::OnCreated();
    UNBUILT;
}
void UIContainerFamilyAccepts::Open() {
    UIContainerBase::Open();
    UNBUILT;
}
void UIContainerFamilyAccepts::Close() {
    UIContainerBase::Close();
    UNBUILT;
}
void UIContainerFamilyAccepts::FilterUsers(const std::string& filter) { UNBUILT; }
void UIContainerFamilyAccepts::OnListLoaded() { UNBUILT; }
void UIContainerFamilyAccepts::OnRefreshView() { UNBUILT; }
void UIContainerFamilyAccepts::RemoveUser(const std::string& id) { UNBUILT; }

void UIContainerFamilyInvites::Open() {
    UIContainerBase::Open();
    UNBUILT;
}
void UIContainerFamilyInvites::Close() {
    UIContainerBase::Close();
    UNBUILT;
}
void UIContainerFamilyInvites::Search(const std::string& name) { UNBUILT; }
void UIContainerFamilyInvites::OnUsersLoaded(HandledNetworkResponse& response) { UNBUILT; }
void UIContainerFamilyInvites::FilterUsers(const std::string& filter) { UNBUILT; }

void ApproveFamilyScrollviewHandler::ShowScrollView(const List<Shared<AllianceJoinAcceptData>>& list,
                                                    bool disableActions, UIContainerFamilyAccepts* container) {
    UNBUILT;
}
void ApproveFamilyScrollviewHandler::ReferenceScrollView() { UNBUILT; }
ListCell* ApproveFamilyScrollviewHandler::OnUpdate(RecyclingList* view, int index) { return UNBUILT; }

void InviteFamilyScrollviewHandler::ShowScrollView(const List<Shared<InviteUserData>>& list, bool disableActions) {
    UNBUILT;
}
void InviteFamilyScrollviewHandler::ReferenceScrollView() { UNBUILT; }
ListCell* InviteFamilyScrollviewHandler::OnUpdate(RecyclingList* view, int index) { return UNBUILT; }

void UIPopupFamilyOptions::OpenApprove() { UNBUILT; }
void UIPopupFamilyOptions::OpenInvite() { UNBUILT; }
void UIPopupFamilyOptions::OnRemoveInviteByID(const std::string& id) { UNBUILT; }

void UIFamilyOptionsView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIFamilyOptionsView::OnButtonApproval() { UNBUILT; }
void UIFamilyOptionsView::OnButtonInvite() { UNBUILT; }
void UIFamilyOptionsView::OnRemoveInviteByID(const std::string& id) { UNBUILT; }
void UIFamilyOptionsView::OnButtonGlobalMessage() { UNBUILT; }
void UIFamilyOptionsView::OnButtonEditFamily() { UNBUILT; }
void UIFamilyOptionsView::OnButtonLeaveFamily() { UNBUILT; }

void UIWindowFamilyInvite::Open(const Shared<FamilyInfo>& family, const Shared<NewMessageData>& message) { UNBUILT; }

Shared<NewMessageData> UIFamilyInviteView::Message() const { return UNBUILT; }
Shared<FamilyInfo> UIFamilyInviteView::Family() const { return UNBUILT; }
void UIFamilyInviteView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIFamilyInviteView::Init(const Shared<FamilyInfo>& family, const Shared<NewMessageData>& message) { UNBUILT; }
void UIFamilyInviteView::Accept() { UNBUILT; }
void UIFamilyInviteView::Reject() { UNBUILT; }
