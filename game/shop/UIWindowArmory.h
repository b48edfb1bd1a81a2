#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIArmoryBuildings;
class UIArmoryResources;
class UIArmoryShields;
class UITabs;

class UIWindowArmory : public UIWindow {
public:
    UIWindowArmory() { viewAssetPath = "ui/shop/UIViewArmory"; }
};

class UIViewArmory : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<UIArmoryBuildings> buildings;
    Ref<UIArmoryResources> resources;
    Ref<UIArmoryShields> Shields;
    Ref<UIRect> rectTabs, rectContents;
    Ref<CanvasGroup> canvasGroup;
    Ref<Label> txtMaximumShieldTime;

    Vector3 rectTabsOriginalPos, rectContentsOriginalPos;

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnOpen() override;
    void OpenBuildings() { OpenTabs(1); }
    void OpenTabs(int index);       // 0 builders, 1 buildings, 2 sapphires, 3 oil, 4 gold, 5 shields
    void OpenResources(int index);  // 2 to 4
    void RefeshStateNoticeTabs();
    void OnBtnCloseClicked();
};
