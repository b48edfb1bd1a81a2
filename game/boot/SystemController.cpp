#include "game/boot/SystemController.h"

#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/economy/rewards/RewardNotificationManager.h"
#include "game/ui/widgets/Countdowns.h"

FIELDS(DisconnectNotice, type, color)
FIELDS(SystemController, _notchOverlay, _disconnectTimer, _disconnectReason, _disconnectNotices, configuration,
       _maxIdleTime, _idleDisconnectExceptions, useCustomCursorInEditor, cursorTexture, cursorMode, hotSpot,
       systemMessages)
OPERATIONS(SystemController, QuitGame)

Ref<SystemController> SystemController::Instance;
Lasting<int> SystemController::_networkReachability = 0;
Lasting<Shared<SimpleUserSettingsClass>> SystemController::Settings;
Lasting<bool> SystemController::MaintenanceIsPending = false;
Lasting<bool> SystemController::started = false;
Lasting<bool> SystemController::configured = false;
Ref<UserDataSyncCtrl> SystemController::UserDataSyncController;
Lasting<bool> SystemController::InputAllowed = true;
Lasting<float> SystemController::AspectDiff = 0;
Lasting<bool> SystemController::GCOnLoadWorld = false;

bool SystemController::NativeNotificationStatus() { return AndroidUtils::AreNotificationsEnabledInternal(); }

bool SystemController::TryOnReload() {
    if (IsReloading) return false;
    return IsReloading = true;
}

void SystemController::SetIsConnected(bool connected) { UNBUILT; }
void SystemController::EnableMaintenanceWarning(int64_t timestamp) { UNBUILT; }
void SystemController::EnablePersonalBreakWarning(int64_t timestamp) { UNBUILT; }
void SystemController::DisableMaintenanceWarning() { UNBUILT; }
void SystemController::AskForAdvertPermission() { UNBUILT; }
void SystemController::CheckAdvertPermissionState() { UNBUILT; }
void SystemController::ForceGC() { UNBUILT; }
void SystemController::ForceGCAsync() { UNBUILT; }
void SystemController::QuitGame() { UNBUILT; }
Routine SystemController::OnWaitAndReload() { return UNBUILT; }
void SystemController::OnCreated() { UNBUILT; }
void SystemController::OnFirstFrame() { UNBUILT; }
void SystemController::OnFrame() { UNBUILT; }
void SystemController::OnDestroyed() { UNBUILT; }
void SystemController::InitGameSettings() { UNBUILT; }
void SystemController::CheckUserIdle() { UNBUILT; }
void SystemController::CheckUserNetwork() { UNBUILT; }
void SystemController::SetDisconnectWarning(int64_t timestamp) { UNBUILT; }
void SystemController::OnSceneLoaded(const std::string& name, int index, bool alone) { UNBUILT; }
void SystemController::OnApplicationQuit() { UNBUILT; }
void AndroidUtils::OpenSettings() { UNBUILT; }

bool AndroidUtils::AreNotificationsEnabledInternal() { return UNBUILT; }

bool SystemController::CloseChatWindow() { return UNBUILT; }
bool SystemController::CloseWindows() { return UNBUILT; }
bool SystemController::ReturnVisitWorld() { return UNBUILT; }
bool SystemController::BackToHome() { return UNBUILT; }
