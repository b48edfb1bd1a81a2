#pragma once
#include "game/ui/windows/UIWindow.h"

class UIBaseConsumables;
class UIBaseOverview;
class UIProfileOverview;
class UITabScroll;
class UITabs;

// The player's profile, base and inventory.
class UIWindowOverview : public UIWindow {
public:
    UIWindowOverview() { viewAssetPath = "ui/hud/UIViewOverview"; }
    void OpenTabAtStart(int mainTab, int subTab);
    void RefreshForChanges() override;
};

class UIViewOverview : public UIView {
public:
    Ref<UIProfileOverview> profileOverview;
    Ref<UIBaseOverview> baseOverview;
    Ref<UITabs> overviewTabs;
    static inline Session<int> mainTabAtStart = -1, subTabAtStart = -1;  // -1: none asked for

    static void SetTabAtStart(int mainTab, int subTab);
    void OnCloseClicked();
    void OnOpen() override;
};

// A panel that makes its content when it comes into view.
class UITabScrollElement : public Component {
public:
    Ref<UITabScroll> parent;
    bool _triggered = false;
    bool loadContentOnStart = false;

    virtual void OnTriggerLoadContent() {}
    void TriggerLoadContent();
    void Init(Ptr<UITabScroll> owner) { parent = owner; }
    void OnFirstFrame() override;
};

// Panels below each other, and a strip of tabs that leads to them and follows the finger.
class UITabScroll : public BaseBehaviour {
public:
    Ref<UITabs> tabs;
    List<Ref<UIRect>> panelRects;
    Ref<ScrollView> scrollRect;
    float _lazyLoadThreshold = 0.2f;  // of the way to the next panel, which is made then
    List<Ref<UITabScrollElement>> _tabScrollElements;

    void SelectTab(int index);
    void OnEnabled() override;
    void OnFirstFrame() override;
    void OnFrame() override;

protected:
    virtual void OnReady() {}  // the panels have their places

private:
    Routine Prepare();
    float Below(Ptr<UIRect> panel) const;  // the view's upper edge; what was scrolled away is above it
    void MakeRoomBelow();
    void Follow();
};

class UIInventoryOverview : public UITabScroll {
public:
    static inline Session<int> ActiveTabAtStart = -1;
    Ref<UIBaseConsumables> uiBaseConsumables;

    void OnEnabled() override;

protected:
    void OnReady() override;

private:
    void ShowConsumables();
};
