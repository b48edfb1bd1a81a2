#include "game/account/Notifications.h"

FIELDS(AndroidSpecialController, pushMessagingIsRegistered)
OPERATIONS(AndroidSpecialController, RegisterPushMessaging, SetPushNotifications)
FIELDS(SingleNotificationStorageItem, Id, TriggerTime)
FIELDS(SingleNotificationStorageItemFull, BASE(SingleNotificationStorageItem), DidOpen)
FIELDS(LocalNotificationDataStorageMinimal, Notifications)
FIELDS(LocalNotificationDataStorage, Notifications)
FIELDS(LocalNotificationManager, _notificationsScheduled, _notifs)
FIELDS(NotificationForServerBase, Id, DidOpen)
FIELDS(NotificationForServerBaseContainer, Notifications)
FIELDS(NotificationAnalytics)
FIELDS(InhouseAnalytics)

Lasting<bool> AndroidSpecialController::didSendToken = false;
Lasting<bool> AndroidSpecialController::hasPendingToken = false;

void AndroidSpecialController::RegisterPushMessaging() { UNBUILT; }
void AndroidSpecialController::SetPushNotifications() { UNBUILT; }
Routine AndroidSpecialController::SetUserId() { return UNBUILT; }
void LocalNotificationManager::ScheduleNotification(const std::string& notificationId,
                                                    const std::string& notificationText, int secondsTillComplete,
                                                    const std::string& type_id, const std::string& titleOverride) {
    UNBUILT;
}
void LocalNotificationManager::ClearNotifications() { UNBUILT; }
std::string LocalNotificationManager::GetLastNotifacion() { return UNBUILT; }
void LocalNotificationManager::OnFirstFrame() { UNBUILT; }
void NotificationAnalytics::CheckNotificationsOnAppOpen() { UNBUILT; }
void NotificationAnalytics::SaveNewNotifs(const Shared<LocalNotificationDataStorageMinimal>& records) { UNBUILT; }
void NotificationAnalytics::Clear() { UNBUILT; }
void InhouseAnalytics::Send(const std::string& data) { UNBUILT; }
Map<std::string, std::string> InhouseAnalytics::GetHeaders() { return UNBUILT; }
