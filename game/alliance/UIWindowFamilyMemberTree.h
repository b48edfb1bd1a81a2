/*
 * Declares the tree component, which does the work, and the window and view that feed it the
 * player's family.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class FamilyTreeMember;
class UIGameButton;
struct FamilyInfo;
struct FamilyMember;

// The members of a family by their roles, the boss above.
class UIFamilyTree : public Component {
public:
    Ref<FamilyTreeMember> godfatherMember, consigliereMember;
    Ref<SceneObject> godfatherMemberNone;
    Ref<SceneObject> capoListParent, officersListParent, soldierListParent, associateListParent;
    Ref<UIGameButton> buttonTakeOver;
    Ref<Label> buttonTakeOverPrice, buttonTakeOverTime;
    Ref<FamilyTreeMember> secondaryMemberTemplate;

    // Kept after Initialize because OnFrame needs it for the take-over button.
    Shared<FamilyInfo> assignedFamilyInfo;
    // Holds the template's copies only. The two leader rows are not in it, so they outlive a
    // rebuild.
    List<Ref<FamilyTreeMember>> instantiatedMembers;
    // Seconds left until the take-over button is updated again.
    float _takeOverTimer = 0;

    void Initialize(const Shared<FamilyInfo>& family);
    void OnFrame() override;
    void OnButtonTakeOver();
    void OnStatusInfo();

private:
    void ShowLeader(Ptr<FamilyTreeMember> row, const Shared<FamilyMember>& member);
    void ShowRole(int role, Ptr<SceneObject> parent);
};

class UIWindowFamilyMemberTree : public UIWindow {
public:
    UIWindowFamilyMemberTree() { viewAssetPath = "ui/alliance/UIFamilyMemberTreeView"; }
    void RefreshForChanges() override;
};

class UIFamilyMemberTreeView : public UIView {
public:
    Ref<UIFamilyTree> familyTree;

    void OnOpen() override;
    void Init();
};
