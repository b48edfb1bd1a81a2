#pragma once
#include "game/alliance/FamilyRecords.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

struct AllianceWarManager_TournamentTeamData;

class PopupAllianceWarRegistrationView : public UIWindow {
public:
    std::string _id;  // the war

    PopupAllianceWarRegistrationView() { viewAssetPath = "ui/alliance/UIFamilyWarRegisteredView"; }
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

    void Initialize(Ptr<PopupAllianceWarRegistrationView> container, const Shared<FamilyMember>& member,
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
