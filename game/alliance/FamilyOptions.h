#pragma once
#include "game/alliance/UIContainerBase.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class AllianceDetails;
class ApproveFamilyScrollviewHandler;
class InviteFamilyScrollviewHandler;
class UIUserItemGeneric;
struct AllianceJoinAcceptData;
struct FamilyInfo;
struct HandledNetworkResponse;
struct InviteUserData;
struct NewMessageData;

// ---- Who wants in, and whom to invite

// The join requests, answered with the right to do so.
class UIContainerFamilyAccepts : public UIContainerBase {
public:
    Ref<ApproveFamilyScrollviewHandler> approveFamilyScrollviewHandler;
    Ref<SceneObject> _listParent;
    Ref<UIUserItemGeneric> _templateUser;
    Ref<SceneObject> holderNobodyWantsToJoinMe, holderHeaderValues;
    Ref<TextInput> _inpFilter;
    Ref<Label> requests;

    bool waitForData = false;
    static Ref<UIContainerFamilyAccepts> Instance;

    void OnCreated() override;
    void Open() override;
    void Close() override;
    void FilterUsers(const std::string& filter);
    void OnListLoaded();
    void OnRefreshView();
    void RemoveUser(const std::string& id);
};

class UIContainerFamilyInvites : public UIContainerBase {
public:
    Ref<InviteFamilyScrollviewHandler> optionsFamilyScrollviewHandler;
    Ref<SceneObject> _listParent;
    Ref<TextInput> _inpFilter;

    Set<std::string> _foundPlayers;

    void Open() override;
    void Close() override;
    void Search(const std::string& name = "");
    void OnUsersLoaded(HandledNetworkResponse& response);
    void FilterUsers(const std::string& filter);
};

class UIContainerFamilyOptions : public Component {};

class ApproveFamilyScrollviewHandler : public Component {
public:
    Ref<RecyclingList> loopListView;

    List<Shared<AllianceJoinAcceptData>> lstData;
    bool canRespondToFamilyJoinRequests = false;  // true: the rows may not act
    Ref<UIContainerFamilyAccepts> uiContainerFamilyAccepts;

    void ShowScrollView(const List<Shared<AllianceJoinAcceptData>>& list, bool disableActions,
                        UIContainerFamilyAccepts* container);
    void ReferenceScrollView();
    ListCell* OnUpdate(RecyclingList* view, int index);
};

class InviteFamilyScrollviewHandler : public Component {
public:
    Ref<RecyclingList> loopListView;

    List<Shared<InviteUserData>> lstData;
    bool canRespondToFamilyJoinRequests = false;  // true: the rows may not act

    void ShowScrollView(const List<Shared<InviteUserData>>& list, bool disableActions);
    void ReferenceScrollView();
    ListCell* OnUpdate(RecyclingList* view, int index);
};

// ---- The windows

class UIPopupFamilyOptions : public UIWindow {
public:
    static int lastOpenScreen;  // 1 approvals, 2 invitations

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

// A family invites the player.
class UIWindowFamilyInvite : public UIWindow {
public:
    Shared<FamilyInfo> family;
    Shared<NewMessageData> message;

    using UIWindow::Open;
    void Open(const Shared<FamilyInfo>& family, const Shared<NewMessageData>& message);
};

class UIFamilyInviteView : public UIView {
public:
    Ref<AllianceDetails> details;
    Ref<Image> ownerAvatar;
    Ref<Label> ownerName, description, timestamp;

    Shared<NewMessageData> Message() const;
    Shared<FamilyInfo> Family() const;
    void OnOpen() override;
    void Init(const Shared<FamilyInfo>& family, const Shared<NewMessageData>& message);
    void Accept();
    void Reject();
};
