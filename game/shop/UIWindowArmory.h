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

// What the base needs right away, for sapphires: builders, buildings, gold, oil, shields; and sapphires.
class UIViewArmory : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<UIArmoryBuildings> buildings;
    Ref<UIArmoryResources> resources;
    Ref<UIArmoryShields> Shields;
    Ref<Label> txtMaximumShieldTime;

    void OnOpen() override;
    void OnClose() override;
    void OpenBuildings() { OpenTabs(1); }
    void OpenTabs(int index);       // 0 builders, 1 buildings, 2 sapphires, 3 oil, 4 gold, 5 shields
    void OpenResources(int index);  // 2 to 4
    void OpenOffers();              // the shop, and back
    void RefeshStateNoticeTabs();
    void OnTabChanged(int index);
};

class TransitionArmory : public TransitionUI {
public:
    Ref<UIRect> rectTabs, rectContents;
    float tabsX = 0, contentsX = 0;  // where they stand

    void Show(std::function<void()> onComplete) override;
    void Hide(std::function<void()> onComplete) override;

private:
    void Slide(bool isShown, std::function<void()> onComplete);
};
