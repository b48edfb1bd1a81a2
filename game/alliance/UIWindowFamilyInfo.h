#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class AllianceDetails;
class FamilyInfoListItem;
class UIGameButton;
struct FamilyInfo;

class UIWindowFamilyInfo : public UIWindow {
public:
    Shared<FamilyInfo> assignedData;

    UIWindowFamilyInfo() { viewAssetPath = "ui/alliance/UIFamilyView"; }
    static void OpenFamily();  // the player's own, or the search for one
    void OpenWithData(const Shared<FamilyInfo>& family, bool canGoBack);
    void Open() override;
    void OnSquadDataUpdated(const Shared<FamilyInfo>& family, bool force);
    void SetSquadData(const Shared<FamilyInfo>& family);
    bool isMySquadOpen() const;
    void CloseSquad();
    void DisbandFamily();
    void OnJoinedFamily(const Json& serverData);
};

class UIFamilyView : public UIView {
public:
    Ref<AllianceDetails> details;
    Ref<UIGameButton> _buttonInviteMembers, _buttonApproveMembers, buttonTakeOver;
    Ref<Label> buttonTakeOverPrice, buttonTakeOverTime;
    Ref<Label> titleText;
    Ref<FamilyInfoListItem> memberListItem;

    float _takeOverTimer = 0;

    void OnOpen() override;
    void OnFrame() override;
    void SetSquadData(const Shared<FamilyInfo>& family);
    void OnButtonMembers();
    void OnShowMemberInvite();
    void OnShowMemberAccept();
};
