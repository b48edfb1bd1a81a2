/*
 * Declares the push registration, the reminders planned for the time the game is away, and the
 * records by which the server learns what became of them. The records are saved as the Minimal
 * storage and loaded again as the full one, so the two must agree in the names Notifications, Id
 * and TriggerTime.
 */
#pragma once
#include "game/Game.h"

// Push messages: registration and the player's choice.
class AndroidSpecialController : public Component {
public:
    bool pushMessagingIsRegistered = false;
    static Lasting<bool> didSendToken;
    static Lasting<bool> hasPendingToken;

    void RegisterPushMessaging();
    void SetPushNotifications();
    Routine SetUserId();
    void OnFirstFrame() override;
};

struct SingleNotificationStorageItem {
    // Holds the reminder's type, so several records may carry the same Id.
    std::string Id;
    std::string TriggerTime;  // local date and time
};
struct SingleNotificationStorageItemFull : SingleNotificationStorageItem {
    bool DidOpen = false;
};
struct LocalNotificationDataStorageMinimal {
    List<Shared<SingleNotificationStorageItem>> Notifications;
};
struct LocalNotificationDataStorage {
    List<Shared<SingleNotificationStorageItemFull>> Notifications;
};

// Reminders that the phone shows while the game is away.
class LocalNotificationManager : public Component {
public:
    static constexpr const char* app_icon_small = "notif_icon_small";
    static constexpr const char* app_icon_large = "notif_icon_large";

    // True from going away until coming back; it keeps a pause followed by quitting from planning
    // twice.
    bool _notificationsScheduled = false;
    // Null until the first reminder is planned, and replaced by a new list at each absence.
    Shared<LocalNotificationDataStorageMinimal> _notifs;

    void ScheduleNotification(const std::string& notificationId, const std::string& notificationText,
                              int secondsTillComplete, const std::string& type_id,
                              const std::string& titleOverride = "");
    static void ClearNotifications();
    static std::string GetLastNotifacion();
    void OnFirstFrame() override;
};

struct NotificationForServerBase {
    std::string Id;
    bool DidOpen = false;
};
struct NotificationForServerBaseContainer {
    List<Shared<NotificationForServerBase>> Notifications;
};

// Tells the server which reminders brought the player back.
struct NotificationAnalytics {
    static void CheckNotificationsOnAppOpen();
    static void SaveNewNotifs(const Shared<LocalNotificationDataStorageMinimal>& records);
    static void Clear();
};

struct InhouseAnalytics {
    static void Send(const std::string& data);
    static Map<std::string, std::string> GetHeaders();
};
