/*
 * Declares a window with its view: the window only passes a refresh on, while the view owns the
 * list.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIButtonArtilleryUpgradeItem;

// Every machine, and which of them can be upgraded.
class UIWindowArtilleryResearch : public UIWindow {
public:
    UIWindowArtilleryResearch() { viewAssetPath = "ui/army/UIArtilleryResearchView"; }
    void Refresh();
};

class UIArtilleryResearchView : public UIView {
public:
    Ref<SceneObject> holderForItems;
    Ref<UIButtonArtilleryUpgradeItem> itemTemplate;
    // Kept between refreshes, as the store from which rows are reused.
    List<Ref<UIButtonArtilleryUpgradeItem>> items;

    void Refresh();
    void OnOpen() override;
};
