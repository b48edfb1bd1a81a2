/*
 * Declares the window and its tabbed view; section 0 is the rules, and any other number shows the
 * rewards.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UITabs;

// The rules of a war, and its rewards.
class AllianceWarInfo : public UIWindow {
public:
    AllianceWarInfo() { viewAssetPath = "ui/alliance/UIFamilyWarInfo"; }
    void Open() override;
    void OnToggleSection(int section);
};

class UIFamilyWarInfo : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<SceneObject> ParentWar, ParentRewards;
    List<Ref<UIRect>> ruleImages, rewardImages;
    // Images grow from fromSize to toSize among the rules and to toSize2 among the rewards.
    Vector2 fromSize, toSize, toSize2;

    void OnOpen() override;
    void OnToggleSection(int section);

private:
    void ShowSection(int section);
};
