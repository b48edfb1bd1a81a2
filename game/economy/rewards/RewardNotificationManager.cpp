#include "game/economy/rewards/RewardNotificationManager.h"

#include "game/events/jobs/UIAchievementPanel.h"
#include "game/ui/badges/NotificationItem.h"

ENUM(MessageTime, Short, Long)
FIELDS(RewardConstruction, type, id, itemId, amountCurrent, amountMax, title, animationType, color, image,
       staticParrent, time)
FIELDS(RewardNotificationManager, BASE(BaseBehaviour), prefabNotifItem, achievementItem, holderParrentForNotifs)
OPERATIONS(RewardNotificationManager, ProcessNotifications, OnRegisterNewNotificationAchievement)
FIELDS(RewardNotificationManager::VisualReward, type, id, amount)

void RewardNotificationManager::AddMessage(const std::string& message, GameMessageType messageType, bool force,
                                           bool dontIngoreDublicates, Ptr<SceneObject> staticParrent,
                                           std::function<void()> onHideNotif) {
    UNBUILT;
}
void RewardNotificationManager::RegisterImmidiateNotification(const std::string& rewardType,
                                                              const std::string& rewardID, int rewardAmount,
                                                              const std::string& itemID) {
    UNBUILT;
}
void RewardNotificationManager::AddNewNotification(const Shared<DailyJobServerData>& job) { UNBUILT; }
void RewardNotificationManager::AddNewNotification(const Shared<Job>& job, int progress) { UNBUILT; }
RewardNotificationManager::VisualReward RewardNotificationManager::FetchVisualReward(const std::string& id,
                                                                                     const std::string& param,
                                                                                     const std::string& item,
                                                                                     int rewardPoints) {
    return UNBUILT;
}
void RewardNotificationManager::OnRemoveNotification(Ptr<INotificationItem> notifToRemove) { UNBUILT; }
void RewardNotificationManager::ProcessNotifications() { UNBUILT; }
void RewardNotificationManager::OnRegisterNewNotificationAchievement() { UNBUILT; }
void RewardNotificationManager::OnFrame() { UNBUILT; }
