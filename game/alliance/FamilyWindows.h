/*
 * Declares the windows, views and tree through which a player looks at a family and changes it:
 * its own page, the card of any family, the member list, the role tree and the social panel. The
 * classes hold references to labels, buttons, rows and parent objects next to the family data they
 * show. Data comes in through calls such as OpenWithData, SetSquadData or Initialize, and a role
 * change or a kick has a second handler for the server's answer.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

// Bare names are enough for these types because the classes below mention them only through Ref,
// Shared, a pointer or a reference. A member held by value would need the full header instead.
class AllianceDetails;
class FamilyInfoListItem;
class FamilyTreeMember;
class UIGameButton;
class UIPlayerBanner;
struct FamilyInfo;
struct FamilyMember;
struct HandledNetworkResponse;

// ---- A family

class UIWindowFamilyInfo : public UIWindow {
public:
    Shared<FamilyInfo> assignedData;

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

// The card of any family.
class UIWindowFamilyBasicInfo : public UIWindow {
public:
    // Static, so there is one family for the whole class and assigning another replaces it for
    // every reader. UIWindowFamilyInfo keeps its family in the object instead.
    static Shared<FamilyInfo> assignedData;

    void OpenWithData(const Shared<FamilyInfo>& family);
};

class UIFamilyInfoView : public UIView {
public:
    Ref<AllianceDetails> details;
    Ref<FamilyInfoListItem> _templateMemberListItem;
    Ref<UIPlayerBanner> owner;

    void OnOpen() override;
};

class UIWindowSocialPanel : public UIWindow {
public:
    Ref<UIGameButton> createFamilyButton;

    void OnOpenClan();
    void OnOpenTopFamilies();
    void OnOpenTopPlayers();
    void OnCreateClan();
    void OnOpenBattleReports() {}
};

class UIWindowSocialSubscriptions : public UIWindow {};

// ---- Its members

class MembersFamilyScrollviewHandler : public Component {
public:
    Ref<RecyclingList> loopListView;

    List<Shared<FamilyMember>> lstData;

    void ShowScrollView(const List<Shared<FamilyMember>>& list);
    void ReferenceScrollView();
    ListCell* OnUpdate(RecyclingList* view, int index);
};

class UIWindowFamilyMembers : public UIWindow {
public:
    Ref<SceneObject> MemberListParent;
    Ref<FamilyInfoListItem> FamilyMemberListItem;
    List<Ref<FamilyInfoListItem>> Items;

    void RefreshForChanges() override;
};

class UIFamilyMembersView : public UIView {
public:
    Ref<MembersFamilyScrollviewHandler> membersFamilyScrollviewHandler;
    Ref<FamilyTreeMember> member;
    Ref<Label> membersCount;

    void OnEnabled() override;
    void OnDisabled() override;
    void OnOpen() override;
    void Refresh();
};

// The roles of a family as a tree.
class UIFamilyTree : public Component {
public:
    // The first two roles have one member object each, while capos, officers, soldiers and
    // associates have a parent object each for their lists.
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
    FamilyTreeMember* GetHighestRankedMebmer();
};

class UIWindowFamilyMemberTree : public UIWindow {
public:
    // One selection for the class, not one for each window object, so setting it changes what all
    // readers get.
    static Ref<FamilyTreeMember> currentSelection;

    std::string userId;  // of the last change of a role

    void Open() override;
    void Refresh();
    void ShowInfo(FamilyTreeMember* row, Vector3 position);
    void SetActions(int status) {}
    void OnButtonPromote(const std::string& userID);
    void OnButtonDemote(const std::string& userID);
    void OnButtonGiveBossRole(const std::string& userID);
    void OnStatusChangeResponse(HandledNetworkResponse& answer);
    // Unlike promoting and demoting, this takes no id, so whom it concerns has to come from state
    // and not from the caller. The kick goes through in steps: the button, then OnKickAccepted
    // with the player's yes or no, then the server's answer.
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
    void ShowInfo(FamilyTreeMember* row, Vector3 position);
};
