/*
 * Declares the window of a war's entered members, its view and the rows in it. The view reads the
 * id of the war from the window, its controller, and each row gets the window as its container, so
 * that a press on it concerns the same war.
 */
#pragma once
#include "game/alliance/war/AllianceWarRegistration.h"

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

class AllianceWarRegistrationViewListItem : public AllianceWarMemberRow {
public:
    Ref<SceneObject> Registed, NotRegisted;

    Ref<PopupAllianceWarRegistrationView> _container;
    // Null for a member who is not entered.
    Shared<AllianceWarManager_TournamentTeamData> _tournamentData;

    void Initialize(Ptr<PopupAllianceWarRegistrationView> container, const Shared<FamilyMember>& member,
                    const Shared<AllianceWarManager_TournamentTeamData>& tournamentData);
    void Refresh();
    void OnRegister();
};

class UIFamilyWarRegisteredView : public UIView {
public:
    Ref<Label> titleText;
    Ref<AllianceWarRegistrationViewListItem> ListTemplate;
    Ref<Label> description;

    std::string _id() const;
    void Refresh();

private:
    // Kept between refreshes and handed to ShowCachedViews each time.
    List<Ref<AllianceWarRegistrationViewListItem>> rows_;
};
