#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIContainerFamilyAccepts;
class UIContainerFamilyInvites;
struct AllianceJoinAcceptData;
struct InviteUserData;

class ApproveFamilyScrollviewHandler : public Component {
public:
    Ref<RecyclingList> loopListView;

    List<Shared<AllianceJoinAcceptData>> lstData;
    bool canRespondToFamilyJoinRequests = false;  // true: the rows may not act
    Ref<UIContainerFamilyAccepts> uiContainerFamilyAccepts;

    void ShowScrollView(const List<Shared<AllianceJoinAcceptData>>& list, bool disableActions,
                        Ptr<UIContainerFamilyAccepts> container);
    void ReferenceScrollView();
    Ptr<ListCell> OnUpdate(Ptr<RecyclingList> view, int index);
};

class InviteFamilyScrollviewHandler : public Component {
public:
    Ref<RecyclingList> loopListView;

    List<Shared<InviteUserData>> lstData;
    bool canRespondToFamilyJoinRequests = false;  // true: the rows may not act

    void ShowScrollView(const List<Shared<InviteUserData>>& list, bool disableActions);
    void ReferenceScrollView();
    Ptr<ListCell> OnUpdate(Ptr<RecyclingList> view, int index);
};

class UIPopupFamilyOptions : public UIWindow {
public:
    static Session<int> lastOpenScreen;  // 1 approvals, 2 invitations

    UIPopupFamilyOptions() { viewAssetPath = "ui/alliance/UIFamilyOptionsView"; }
    void OpenApprove();
    void OpenInvite();
    void OnRemoveInviteByID(const std::string& id);
};

class UIFamilyOptionsView : public UIView {
public:
    Ref<Label> _txtHeader;
    Ref<UIContainerFamilyInvites> _cntInvites;
    Ref<UIContainerFamilyAccepts> _cntApproval;

    void OnClose() override;
    void OnButtonApproval();
    void OnButtonInvite();
    void OnRemoveInviteByID(const std::string& id);
    void OnButtonGlobalMessage();
    void OnButtonEditFamily();
    void OnButtonLeaveFamily();
};
