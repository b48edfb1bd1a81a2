#pragma once
#include "game/alliance/FamilyRecords.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
struct HandledNetworkResponse;

// ---- Choosing the team of a war

struct AllianceWarRegistration_GetInaptUsersResponseWrapper {
    List<std::string> list;
};

class AllianceWarRegistration : public UIWindow {
public:
    using GetInaptUsersResponseWrapper = AllianceWarRegistration_GetInaptUsersResponseWrapper;

    std::string _warId;
    std::optional<List<std::string>> inaptUsers;               // none before the first answer
    Map<std::string, List<std::string>> selectedUsersStorage;  // by war; outlives the screen
    bool shouldUpdateIaptUsers = false;

    AllianceWarRegistration() { viewAssetPath = "ui/alliance/UIFamilyWarRegisterationView"; }
    void Initialize(const std::string& warId);
    void Open() override;
    void Close() override;
    void RefreshForChanges() override;
    void GetInaptUsers();
    void OnGetInaptUsers(HandledNetworkResponse& answer);
    void RealInit();
    void Recalculate();
    void OnUserAdded(const std::string& userId);
    void OnUserRemoved(const std::string& userId);
    int GetSelectedUsersAmount();
    int MinUsersAmount() const;  // and the most, too
    bool CanSelect() { return GetSelectedUsersAmount() < MinUsersAmount(); }
};

class AllianceWarRegistrationListItem : public Component {
public:
    Ref<SceneObject> You, Checked;
    Ref<Label> playerName, playerCoreLvl, powerText;
    Ref<Image> icoAvatar, icoAvatarFrame, _vipMinIcon;
    Ref<Label> _vipValue;

    bool _isSelected = false;
    Ref<AllianceWarRegistration> _container;
    Shared<FamilyMember> _memberData;

    bool IsSelected() const { return _isSelected; }
    std::string UserId() const { return _memberData->id; }
    void Initialize(Ptr<AllianceWarRegistration> container, const Shared<FamilyMember>& member, bool isSelected);
    void Refresh();
    void OnInfo();
    void OnToggle();
};

struct UIFamilyWarRegisterationView_AllianceTeamParameters {
    List<std::string> team;
    std::string warId;
};

class UIFamilyWarRegisterationView : public UIView {
public:
    using AllianceTeamParameters = UIFamilyWarRegisterationView_AllianceTeamParameters;

    Ref<Label> titleText;
    Ref<AllianceWarRegistrationListItem> ListTemplate;
    Ref<Label> description;
    Ref<UIGameButton> RegisterBtn;

    std::string _warId() const;
    std::optional<List<std::string>> inaptUsers() const;
    Map<std::string, List<std::string>> selectedUsersStorage() const;
    void OnClose() override;
    void Initialize();
    void RealInit();
    void Recalculate();
    int MinUsersAmount() const;
    int GetSelectedUsersAmount() const;
    bool BlockedFromAllianceWar(const std::string& memberId) const;
    void OnAcceptTournament();
    void OnResponse(HandledNetworkResponse& response);
    void ClearData();
};
