#include "game/alliance/UIPopupFamilyOptions.h"

FIELDS(ApproveFamilyScrollviewHandler, loopListView)
FIELDS(InviteFamilyScrollviewHandler, loopListView)
FIELDS(UIPopupFamilyOptions, BASE(UIWindow))
OPERATIONS(UIPopupFamilyOptions, OpenApprove, OpenInvite, OnRemoveInviteByID)
FIELDS(UIFamilyOptionsView, BASE(UIView), _txtHeader, _cntInvites, _cntApproval)
OPERATIONS(UIFamilyOptionsView, OnButtonApproval, OnButtonInvite, OnRemoveInviteByID, OnButtonGlobalMessage,
           OnButtonEditFamily, OnButtonLeaveFamily)
Session<int> UIPopupFamilyOptions::lastOpenScreen;

void ApproveFamilyScrollviewHandler::ShowScrollView(const List<Shared<AllianceJoinAcceptData>>& list,
                                                    bool disableActions, Ptr<UIContainerFamilyAccepts> container) {
    UNBUILT;
}
void ApproveFamilyScrollviewHandler::ReferenceScrollView() { UNBUILT; }
Ptr<ListCell> ApproveFamilyScrollviewHandler::OnUpdate(Ptr<RecyclingList> view, int index) { return UNBUILT; }

void InviteFamilyScrollviewHandler::ShowScrollView(const List<Shared<InviteUserData>>& list, bool disableActions) {
    UNBUILT;
}
void InviteFamilyScrollviewHandler::ReferenceScrollView() { UNBUILT; }
Ptr<ListCell> InviteFamilyScrollviewHandler::OnUpdate(Ptr<RecyclingList> view, int index) { return UNBUILT; }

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
