/*
 * Opens the home screen's windows and decides what they show. The battle log picks one of two
 * lists while its view is being set up, steered by a flag that is raised only around Open. The
 * upgrades window initializes itself after each opening. The league change window carries a
 * callback from Open to Close and runs it once.
 */
#include "game/hud/HomeWindows.h"

#include "game/social/BattleLogViews.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowBattleLog, BASE(UIWindow), hasOfflineVisitors)
OPERATIONS(UIWindowBattleLog, OpenOfflineVisitors)
FIELDS(UIWindowUpgrades, BASE(UIWindow), armoryButton, armoryBackground, armoryLockedContainer, weaponStorageButton,
       weaponStorageBackground, weaponStorageLockedContainer, lockedArtilleryText, lockedWeaponsText)
OPERATIONS(UIWindowUpgrades, Initialize, OnButtonCapos, OnButtonArmory, OnButtonWeapons)
FIELDS(UIWindowUpgradeOverview, BASE(UITabbedWindow), backgroundImage)
FIELDS(UIWindowLeagueChange, BASE(UIWindow))
FIELDS(UIWindowOfflineReport, BASE(UIWindow))
FIELDS(UIWindowStatistics, BASE(UIWindow))

void UIWindowBattleLog::OpenOfflineVisitors() {
    // InitView reads this flag, so it must be up before Open and stay up until Open returns.
    // Lowering it afterwards makes the next plain Open show the defense log again.
    hasOfflineVisitors = true;
    Open();
    hasOfflineVisitors = false;
}
void UIWindowBattleLog::InitView(UIView* shown) {
    auto* logs = shown->As<UIBattleLogsView>();
    if (hasOfflineVisitors)
        logs->ShowOfflineVisitors();
    else
        logs->ShowDefenseLog();
}
void UIWindowUpgrades::Open() {
    // The parent opens first, so Initialize runs on a window that is already open.
    UIWindow::Open();
    Initialize();
}
void UIWindowUpgrades::Initialize() { UNBUILT; }
void UIWindowUpgrades::OnButtonCapos() { UNBUILT; }
void UIWindowUpgrades::OnButtonArmory() { UNBUILT; }
void UIWindowUpgrades::OnButtonWeapons() { UNBUILT; }
void UIWindowUpgradeOverview::Open() { UITabbedWindow::Open(); }
void UIWindowLeagueChange::Open(std::function<void()> callback) {
    // Stored before opening, so that a Close during Open already finds it.
    _callback = std::move(callback);
    Open();
}
void UIWindowLeagueChange::Close() {
    UIWindow::Close();
    // The exchange empties the member before the call. A second Close then has nothing to run, and
    // a callback that opens this window again can store a new one without losing it.
    if (auto done = std::exchange(_callback, {})) done();
}
