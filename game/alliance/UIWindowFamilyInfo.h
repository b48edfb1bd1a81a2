#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class AllianceDetails;
class UIChatRequest;
class UIGameButton;
struct FamilyInfo;

// The player's family: who it is, what its members do for each other, and the way to everything else of it.
class UIWindowFamilyInfo : public UIWindow {
public:
    Shared<FamilyInfo> assignedData;

    UIWindowFamilyInfo() { viewAssetPath = "ui/alliance/UIFamilyView"; }
    static void OpenFamily();  // the player's own, or the search for one
    void OpenWithData(const Shared<FamilyInfo>& family, bool canGoBack);
    bool ThisIsFamilyWindow() const override { return true; }
    void Open() override;
    void Close() override;
    void RefreshForChanges() override;
    void OnSquadDataUpdated(const Shared<FamilyInfo>& family, bool force);
    bool isMySquadOpen() const;
};

class UIFamilyView : public UIView {
public:
    Ref<AllianceDetails> details;
    Ref<UIGameButton> buttonTakeOver;
    Ref<Label> buttonTakeOverPrice, buttonTakeOverTime;
    Ref<SceneObject> ownFamily;  // what only members see
    Ref<UIChatRequest> unitRequest;
    Ref<SceneObject> nobodyNeedsUnits;

    float _takeOverTimer = 0;
    List<Ref<UIChatRequest>> _unitRequests;

    void OnOpen() override;
    void OnFrame() override;
    void SetSquadData(const Shared<FamilyInfo>& family);
    void OnButtonTakeOver();
    void OnButtonMembers();
    void OnButtonRoles();
    void OnShowMemberInvite();
    void OnShowMemberAccept();
    void OnButtonHelp();
    void OnButtonPrivileges();
    void OnButtonBenefits();
    void OnButtonProjects();
    void OnButtonGifts();
    void OnButtonShop();
    void OnButtonBounties();
    void OnButtonLeaders();
    void OnButtonAskForUnits();

private:
    void ShowUnitRequests();
};
