/*
 * Declares the battle log, upgrade, league change, report and statistics windows. Each constructor
 * does no more than name the asset of the window's view; showing it is left to UIWindow or
 * UITabbedWindow. Windows that need more override Open, Close or InitView and call on the parent
 * for the common part.
 */
#pragma once
#include "game/ui/windows/InfoWindows.h"

class UIGameButton;

class UIWindowBattleLog : public UIWindow {
public:
    bool hasOfflineVisitors = false;  // while it opens for them

    UIWindowBattleLog() { viewAssetPath = "ui/social/UIBattleLogsView"; }
    void OpenOfflineVisitors();
    void InitView(UIView* shown) override;
};

class UIWindowUpgrades : public UIWindow {
public:
    Ref<UIGameButton> armoryButton;
    Ref<Image> armoryBackground;
    Ref<SceneObject> armoryLockedContainer;
    Ref<UIGameButton> weaponStorageButton;
    Ref<Image> weaponStorageBackground;
    Ref<SceneObject> weaponStorageLockedContainer;
    Ref<Label> lockedArtilleryText, lockedWeaponsText;

    UIWindowUpgrades() { viewAssetPath = "ui/windows/UIView"; }
    // Runs Initialize after the parent's Open, so callers need not do it themselves.
    void Open() override;
    void Initialize();
    void OnButtonCapos();
    void OnButtonArmory();
    void OnButtonWeapons();
};

class UIWindowUpgradeOverview : public UITabbedWindow {
public:
    Ref<Image> backgroundImage;

    UIWindowUpgradeOverview() { viewAssetPath = "ui/windows/UIView"; }
    void Open() override;
};

// Its view is `UILeagueChangeView`.
class UIWindowLeagueChange : public UIWindow {
public:
    // Held from Open to Close, and emptied as it runs.
    std::function<void()> _callback;

    UIWindowLeagueChange() { viewAssetPath = "ui/social/UILeagueChangeView"; }
    using UIWindow::Open;
    // An overload declared here hides the parent's Open, and the using line above brings it back;
    // the overload itself ends by calling Open without arguments.
    void Open(std::function<void()> callback);
    void Close() override;
};

class UIWindowOfflineReport : public UIWindow {
public:
    UIWindowOfflineReport() { viewAssetPath = "ui/combat/UIOfflineReportView"; }
};
class UIWindowStatistics : public UIWindow {
public:
    UIWindowStatistics() { viewAssetPath = "ui/windows/UIView"; }
};
