#pragma once
#include "game/Game.h"

class ConfigurationContainer;
class RewardNotificationManager;
class SimpleUITimer;
class SimpleUserSettingsClass;
class StoreInappPurchase;
class UserDataSyncCtrl;

// The colour of one kind of countdown warning.
struct DisconnectNotice {
    std::string type;  // "MAINTENANCE_ENABLED" or "PERSONAL_BREAK"
    Color color;
};

// Keeps the application running from the first scene to the end of the process: settings applied at the start, idle
// players, a lost network, the back key, countdowns to maintenance, and the guard that lets only one restart run.
class SystemController : public Component {
public:
    static Ref<SystemController> Instance;
    static Lasting<int> _networkReachability;  // on the frame before; 0: none

    static constexpr const char* pushNotifKey = "PUSH_NOTIF_LOCAL_KEY";
    static constexpr float UITargetAspectRatio = 0.46f;

    float aspectRatio = 0;  // the short side of the screen by the long one
    Ref<SceneObject> _notchOverlay;
    Ref<SimpleUITimer> _disconnectTimer;
    Ref<Image> _disconnectMark;
    Ref<Label> _disconnectReason;
    List<DisconnectNotice> _disconnectNotices;
    Ref<ConfigurationContainer> configuration;
    Event<bool> onInternetStateChanged;
    float _maxIdleTime = 0;                       // seconds
    List<std::string> _idleDisconnectExceptions;  // ids of users and devices that may idle for ever
    bool useCustomCursorInEditor = false;
    Ref<Texture> cursorTexture;
    int cursorMode = 0;
    Vector2 hotSpot;
    Ref<StoreInappPurchase> Purchasing;
    bool m_isConnectedToInternet = true;
    float timeTillPopupWarning = 0;
    bool lastInternetConnectionState = true;
    float _elapsedIdleTime = 0;
    bool _idleIsActive = false;
    Routine _onWaitAndReloadCoroutine;
    bool IsVPN = false;  // downloads use the fallback host
    Ref<RewardNotificationManager> systemMessages;
    bool IsReloading = false;
    static Lasting<Shared<SimpleUserSettingsClass>> Settings;
    static Lasting<bool> MaintenanceIsPending;
    static Lasting<bool> started;  // the terms are accepted
    static Lasting<bool> configured;
    Vector2 OriginalScreenResolution;
    std::string pushKeySaved;
    static Ref<UserDataSyncCtrl> UserDataSyncController;
    static Lasting<bool> InputAllowed;
    static Lasting<float> AspectDiff;
    static Lasting<bool> GCOnLoadWorld;

    static float Aspect() { return Instance->aspectRatio; }
    static bool ScaleRequired() { return Aspect() > 0.53f; }
    static bool SafeAreaOffsetRequired() { return false; }
    static bool IsPushNotificationsAllowed() { return true; }
    static bool NativeNotificationStatus();

    bool IsConnected() const { return m_isConnectedToInternet; }
    void SetIsConnected(bool connected);
    void MarkAsVPNUser() { IsVPN = true; }
    bool TryOnReload();  // whoever gets a yes restarts, nobody else does until the first scene is back
    void EnableMaintenanceWarning(int64_t timestamp);  // Unix milliseconds
    void EnablePersonalBreakWarning(int64_t timestamp);
    void DisableMaintenanceWarning();
    void OnUserAcceptedTermsAndConditions() { started = true; }
    void LoadUserSettings();  // and applies them
    static void AskForAdvertPermission();
    static void CheckAdvertPermissionState();
    static void AskForRating() {}
    static void ForceGC();
    void ForceGCAsync();
    void QuitGame();
    // What the back key closes; each says whether it had something to do.
    bool ClosePopup();
    bool CloseHomeMenu();
    bool CloseChatWindow();
    bool CloseWindows();
    bool ReturnVisitWorld();
    bool BackToHome();
    bool Deselect();
    Routine OnWaitAndReload();

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override;
    void OnDestroyed() override;

private:
    void InitGameSettings();
    void CheckUserIdle();
    void CheckUserNetwork();
    void SetDisconnectWarning(int64_t timestamp, const std::string& type, const std::string& caption);
    void ApplyUserSettings();
    void DisconnectIdlePlayer();
    void GoBack();
    void OnInternetStateChanged(bool connected);
    void WaitAndReload();
    Routine CollectGarbage();
    void OnSceneLoaded(const std::string& name, int index, bool alone);
    void OnApplicationQuit();
};

// What the operating system says and opens.
struct AndroidUtils {
    static bool AreNotificationsEnabledInternal();
    static void OpenSettings();
};
