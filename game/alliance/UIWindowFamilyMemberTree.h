#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class FamilyTreeMember;
class UIGameButton;
struct FamilyInfo;
struct HandledNetworkResponse;

// The roles of a family as a tree.
class UIFamilyTree : public Component {
public:
    Ref<FamilyTreeMember> godfatherMember, consigliereMember;
    Ref<SceneObject> godfatherMemberNone;
    Ref<SceneObject> capoListParent, officersListParent, soldierListParent, associateListParent;
    Ref<UIGameButton> buttonTakeOver;
    Ref<Label> buttonTakeOverPrice, buttonTakeOverTime;
    Ref<SceneObject> godFather, consigliere, mainMemberTemplate, secondaryMemberTemplate;

    Shared<FamilyInfo> assignedFamilyInfo;
    List<Ref<FamilyTreeMember>> instantiatedMembers;
    bool hasBoss = false, hasAdviser = false;
    int amount_Commanders = 0, amount_Officers = 0, amount_Soldiers = 0, amount_Members = 0;
    int _timeRemaining = 0;  // seconds
    bool _updateTakeOverTime = false;

    void Initialize(const Shared<FamilyInfo>& family);
    void SetTakeOverButton();
    void CleanMemory();
    void OnButtonTakeOver();
    void OnResponse(HandledNetworkResponse& answer);
    Ptr<FamilyTreeMember> GetHighestRankedMebmer();
};

class UIWindowFamilyMemberTree : public UIWindow {
public:
    static Ref<FamilyTreeMember> currentSelection;

    std::string userId;  // of the last change of a role

    UIWindowFamilyMemberTree() { viewAssetPath = "ui/alliance/UIFamilyMemberTreeView"; }
    void Open() override;
    void Refresh();
    void ShowInfo(Ptr<FamilyTreeMember> row, Vector3 position);
    void SetActions(int status) {}
    void OnButtonPromote(const std::string& userID);
    void OnButtonDemote(const std::string& userID);
    void OnButtonGiveBossRole(const std::string& userID);
    void OnStatusChangeResponse(HandledNetworkResponse& answer);
    void OnButtonKick();
    void OnKickAccepted(bool accepted);
    void OnKickServerResponse(HandledNetworkResponse& answer);
    void OnButtonVisit();
    void OnButtonSendMessage();
};

class UIFamilyMemberTreeView : public UIView {
public:
    Ref<UIFamilyTree> familyTree;
    Ref<Label> memberAmount;
    Ref<SceneObject> coatOfArms;

    void OnClose() override;
    void Init();
    void ShowInfo(Ptr<FamilyTreeMember> row, Vector3 position);
};
