/*
 * Declares a window with two lists, its view, and one handler per list that feeds a RecyclingList.
 * Each handler holds on to the list and the lock flag it was last given, because rows are built
 * from them on demand and not just during ShowScrollView.
 */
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
    bool isLocked = false;
    // Kept for the row provider, which hands it to every row it sets up for accepting.
    Ref<UIContainerFamilyAccepts> view;

    void ShowScrollView(const List<Shared<AllianceJoinAcceptData>>& list, bool disableActions,
                        Ptr<UIContainerFamilyAccepts> container);
};

class InviteFamilyScrollviewHandler : public Component {
public:
    Ref<RecyclingList> loopListView;

    List<Shared<InviteUserData>> lstData;
    bool isLocked = false;

    void ShowScrollView(const List<Shared<InviteUserData>>& list, bool disableActions);
};

// Who wants to join the family, and who could be invited.
class UIPopupFamilyOptions : public UIWindow {
public:
    static Session<int> lastOpenScreen;  // 1 approvals, 2 invitations

    UIPopupFamilyOptions() { viewAssetPath = "ui/alliance/UIFamilyOptionsView"; }
    void OpenApprove();
    void OpenInvite();
    void RefreshForChanges() override;
    // Passes the id on to the approvals container, and does nothing while there is no view.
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
};
