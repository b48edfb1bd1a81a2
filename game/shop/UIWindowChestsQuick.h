/*
 * Declares a window with a chest prefab, a holder, and a list of quick chest buttons, under its
 * own view asset.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIButtonQuickChest;

class UIWindowChestsQuick : public UIWindow {
public:
    Ref<SceneObject> chestPrefab, chestHolder;

    List<Ref<UIButtonQuickChest>> actualChests;
    bool isInit = false;

    UIWindowChestsQuick() { viewAssetPath = "ui/shop/UIWindowChestsQuick"; }
    void Open() override;
    void OnInitChestBaseData();
    void OnUpdateChestExtraValues();
};
