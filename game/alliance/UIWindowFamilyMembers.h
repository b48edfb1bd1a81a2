#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class FamilyInfoListItem;
class FamilyTreeMember;
struct FamilyMember;

class MembersFamilyScrollviewHandler : public Component {
public:
    Ref<RecyclingList> loopListView;

    List<Shared<FamilyMember>> lstData;

    void ShowScrollView(const List<Shared<FamilyMember>>& list);
    void ReferenceScrollView();
    Ptr<ListCell> OnUpdate(Ptr<RecyclingList> view, int index);
};

class UIWindowFamilyMembers : public UIWindow {
public:
    Ref<SceneObject> MemberListParent;
    Ref<FamilyInfoListItem> FamilyMemberListItem;
    List<Ref<FamilyInfoListItem>> Items;

    UIWindowFamilyMembers() { viewAssetPath = "ui/alliance/UIFamilyMembersView"; }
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
