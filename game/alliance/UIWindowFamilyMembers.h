/*
 * Declares the member list: a window, a view that sorts and counts, and a handler that fills the
 * recycled rows.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

struct FamilyMember;

class MembersFamilyScrollviewHandler : public Component {
public:
    Ref<RecyclingList> loopListView;

    /* Must stay in step with the list's count, since rows are made from it while scrolling. */
    List<Shared<FamilyMember>> lstData;

    void ShowScrollView(const List<Shared<FamilyMember>>& list);
};

class UIWindowFamilyMembers : public UIWindow {
public:
    UIWindowFamilyMembers() { viewAssetPath = "ui/alliance/UIFamilyMembersView"; }
    bool ThisIsFamilyWindow() const override { return true; }
    void RefreshForChanges() override;
};

class UIFamilyMembersView : public UIView {
public:
    Ref<MembersFamilyScrollviewHandler> membersFamilyScrollviewHandler;
    Ref<Label> membersCount;

    void OnEnabled() override;
    void OnOpen() override;
    void Refresh();
};
