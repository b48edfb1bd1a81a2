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

    virtual void OnTriggerLoadContent();
    void TriggerLoadContent();
    void Init(Ptr<UITabScroll> owner) { parent = owner; }
};

// Panels below each other, and a strip of tabs that leads to them.
class UITabScroll : public BaseBehaviour {
public:
    Ref<UITabs> tabs;
    List<Ref<UIRect>> panelRects;
    Ref<UIRect> contentRect;
    Ref<ScrollView> scrollRect;
    bool _lazyLoad = false;
    float _lazyLoadThreshold = 0.2f;
    List<float> _panelRectAnchoredPositions;
    List<Ref<UITabScrollElement>> _tabScrollElements;

    void SelectTab(int index);
    void LogPos();
    void OnEnabled() override;
    void OnFirstFrame() override;
    void OnFrame() override;
};

class UIInventoryOverview : public UITabScroll {
public:
    static inline Session<int> ActiveTabAtStart = -1;
    Ref<UIBaseConsumables> uiBaseConsumables;

    void OnFirstFrame() override;
};

class UIAllianceOverview : public Component {};
class UIUpdatesOverview : public Component {};
class UIVaultOverview : public Component {};
