/*
 * Declares the record of a waiting notice and the manager that queues and shows them. Callers only
 * add to the queues; the manager's OnFrame does the showing, so nothing is on screen when an add
 * call returns.
 */
#pragma once
#include <deque>

#include "game/core/hub/SystemMessages.h"
#include "game/ui/badges/NotificationItem.h"

class UIAchiementItem;
struct DailyJobServerData;
struct Job;

enum class MessageTime { Short = 0, Long = 1 };

// One notice that waits for its turn.
struct RewardConstruction {
    // Which fields count depends on the constructor: a reward has type, id and amount, progress
    // adds amountMax and a title, and a text has only its title and colour.
    std::string type, id, itemId;
    int amountCurrent = 0, amountMax = 0;
    std::string title;
    RewardAnimationType animationType{};
    Color color;
    std::string image;
    // If set, the card is made below this object instead of the shared holder.
    Ref<SceneObject> staticParrent;
    MessageTime time{};

    RewardConstruction() = default;
    RewardConstruction(const std::string& type, const std::string& id, int amount, RewardAnimationType animationType,
                       MessageTime time, const std::string& itemId)
        : type(type), id(id), itemId(itemId), amountCurrent(amount), animationType(animationType), time(time) {}
    RewardConstruction(const std::string& type, const std::string& id, int current, int max,
                       RewardAnimationType animationType, const std::string& title, const std::string& image)
        : type(type),
          id(id),
          amountCurrent(current),
          amountMax(max),
          title(title),
          animationType(animationType),
          image(image) {}
    // Leaves animationType at its zero value, so the caller has to set it, as AddMessage does.
    RewardConstruction(const std::string& message, Color color) : title(message), color(color) {}
};

// The one queue of short notices: texts, rewards and achievements.
class RewardNotificationManager : public BaseBehaviour {
public:
    // What to show for a job's reward. Empty when there is nothing to show.
    struct VisualReward {
        std::string type, id;
        int amount = 0;
    };

    Ref<SceneObject> prefabNotifItem;
    Ref<UIAchiementItem> achievementItem;
    Ref<SceneObject> holderParrentForNotifs;
    std::deque<std::string> achievementNotifications;
    std::deque<Shared<RewardConstruction>> homeNotifications;
    // The cards on screen, oldest first. The pointers own nothing, so a card must leave the list
    // when its object is destroyed.
    List<INotificationItem*> listOfNotifItems;
    std::deque<Shared<RewardConstruction>> notifications;
    // Seconds until the next notice may come.
    float cooldownForNewNotification = 0;
    bool lastForce = false;
    // Empty again as soon as a listed card is removed, whichever text it showed.
    std::string lastMessage;
    GameMessageType lastType{};
    std::function<void()> onHideNotif;

    // dontIngoreDublicates has an effect only together with staticParrent. Without one, a text
    // that is shown or waiting is never queued a second time.
    void AddMessage(const std::string& message, GameMessageType messageType, bool force = false,
                    bool dontIngoreDublicates = false, Ptr<SceneObject> staticParrent = nullptr,
                    std::function<void()> onHideNotif = {});
    // Waits for the home world before it is shown, in spite of its name.
    void RegisterImmidiateNotification(const std::string& rewardType, const std::string& rewardID, int rewardAmount,
                                       const std::string& itemID);
    void AddNewNotification(const Shared<DailyJobServerData>& job);
    void AddNewNotification(const Shared<Job>& job, int progress);
    static VisualReward FetchVisualReward(const std::string& id, int param, const std::string& item, int rewardPoints);
    // Has to be called for a card to be destroyed and the next one to move up.
    void OnRemoveNotification(Ptr<INotificationItem> notifToRemove);
    void ProcessNotifications();
    void NotificationIsProcessed() { ProcessNotifications(); }
    void InstantHideNotification() { ProcessNotifications(); }
    void ShowAchievementCompleeted(const std::string& id);
    void TestAchievements() {}

    void OnFrame() override;

private:
    bool SaysAgain(const std::string& message);
    void Show(const Shared<RewardConstruction>& notice);
    void ShowAchievement(const std::string& id);
};
