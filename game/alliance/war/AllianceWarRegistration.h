#pragma once
#include "game/alliance/FamilyRecords.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIFamilyFlag;
class UIGameButton;
struct AllianceWarManager_TournamentTeamData;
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
    void Initialize(AllianceWarRegistration* container, const Shared<FamilyMember>& member, bool isSelected);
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

// ---- Who takes part

class PopupAllianceWarRegistrationView : public UIWindow {
public:
    std::string _id;  // the war

    std::string Id() const { return _id; }
    void Initialize(const std::string& id);
    void Open() override;
    void Close() override;
    void RefreshForChanges() override;
    void Refresh();
};

class AllianceWarRegistrationViewListItem : public Component {
public:
    Ref<SceneObject> You, Registed, NotRegisted;
    Ref<Label> playerName, playerCoreLvl, powerText;
    Ref<Image> icoAvatar, icoAvatarFrame, _vipMinIcon;
    Ref<Label> _vipValue;

    bool _isSelected = false;
    Ref<PopupAllianceWarRegistrationView> _container;
    Shared<FamilyMember> _memberData;
    Shared<AllianceWarManager_TournamentTeamData> _tournamentData;

    void Initialize(PopupAllianceWarRegistrationView* container, const Shared<FamilyMember>& member,
                    const Shared<AllianceWarManager_TournamentTeamData>& tournamentData);
    void Refresh();
    void OnInfo();
    void OnRegister();
};

class UIFamilyWarRegisteredView : public UIView {
public:
    Ref<Label> titleText;
    Ref<AllianceWarRegistrationViewListItem> ListTemplate;
    Ref<Label> description;

    std::string _id() const;
    void OnClose() override;
    void Refresh();
    void ClearData();
};

// ---- The battles so far

struct PopupAllianceWarReplays_AllianceWarBattleReportDataList {
    std::string id;
    int64_t date = 0;
    int stars = 0, percent = 0;
    std::string attacker, defender;
};
struct PopupAllianceWarReplays_AllianceWarBattleReportData {
    List<Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>> data;
};

class PopupAllianceWarReplays : public UIWindow {
public:
    using AllianceWarBattleReportDataList = PopupAllianceWarReplays_AllianceWarBattleReportDataList;
    using AllianceWarBattleReportData = PopupAllianceWarReplays_AllianceWarBattleReportData;

    Shared<PopupAllianceWarReplays_AllianceWarBattleReportData> _lastData;

    void Open() override;
    void GetReports(const std::string& matchId);
    void GetReportsReponse(HandledNetworkResponse& answer);
};

class AllianceWarReplaysAllianceInfo : public Component {
public:
    Ref<Label> allianceName, totalStars, destruction;
    Ref<UIFamilyFlag> flag;

    void Initialize(const std::string& name, int stars, float destruction, const std::string& flagId);
};

class AllianceWarReplaysListItemUser : public Component {
public:
    Ref<Label> PlayerName, WonText;
    Ref<Image> icoAvatar, icoAvatarFrame;
    Ref<SceneObject> AttackIcon, DefenseIcon;
    Ref<Image> _vipMinIcon;
    Ref<Label> _vipValue;
    Ref<Image> _background;
    Color _victoryColor = Color::White, _defeatColor = Color::White;

    Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList> _data;

    void Initialize(const std::string& playerId, bool isUs, bool thisIsAttacker,
                    const Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>& battle);
};

class AllianceWarReplaysListItem : public Component {
public:
    Ref<Label> timeAgo, Percentage;
    List<Ref<SceneObject>> Stars;
    Ref<AllianceWarReplaysListItemUser> You, Opponent;

    Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList> _data;

    void Initialize(const Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>& battle);
    void OnReplay();
};

class UIFamilyWarReplaysView : public UIView {
public:
    Ref<Label> titleText;
    Ref<AllianceWarReplaysListItem> ListTemplate;
    Ref<AllianceWarReplaysAllianceInfo> leftSideAlliance, rightSideAlliance;

    void OnOpen() override;
    void OnClose() override;
    void RefreshData(const Shared<PopupAllianceWarReplays_AllianceWarBattleReportData>& data);
};
