#pragma once
#include "game/Game.h"

class BuildingData;
class NotificationTarget;
struct AllianceWarVideoCard_AllianceWarCardMeta;
struct EventDataModels_Event;
struct HomeDataJson;
enum class ShopSectionType;
namespace Velmo {
class Building;
}

// The badges that count together: that of a thing, and those of all buttons and tabs on the way to it.
struct NotificationSequence {
    std::string sequenceId;
    bool isDynamic = false;
    List<std::string> NotificationIds;  // of a dynamic one, the id at the callers' position holds a "{0}"
};

class NotificationSequenceHandler : public DataAsset {
public:
    List<NotificationSequence> Sequences;

    Ptr<const NotificationSequence> Find(const std::string& sequenceId) const;  // the first of that id
    void LogSequencesContainingID(const std::string& id) const;
};

// ---- What the badges remember on the device

struct SavedNotificationData {
    std::string id;
    int max = 0;     // how many there were last
    int notifs = 0;  // how many of them wait to be seen
};

struct SavedNotificationDataContainer {
    List<SavedNotificationData> Notifications;
    List<std::string> decorNotifications;

    SavedNotificationData& GetFirstOrAddDefault(const std::string& id);
    SavedNotificationData& GetFirstOrAddDefault(int id) { return GetFirstOrAddDefault(ToText(id)); }
    bool Contains(const std::string& id) const;
};

struct AllianceWarNotificationStorageItem {
    std::string warId;
    bool regStartedSeen = false;
    bool prepStartedSeen = false;
    bool prepSoonSeen = false;
    bool batStartedSeen = false;
    bool batpSoonSeen = false;
};
struct AllianceWarNotificationStorage {
    List<AllianceWarNotificationStorageItem> items;
};

struct ValueBundleNotificationStorage {
    int core = 0;  // the headquarters' level at the last check
    bool storeVisit = false;
    std::string user;
};

// Counts the badges. Whatever is new is raised by the name of a sequence and lowered again when it was seen; the badge
// controls show the counts. Nothing is kept over a restart: the checks below count anew.
//
//     NotificationRegistry::Instance->AddToSequence("build_army", 1, 2, "5100");
//     NotificationRegistry::Instance->RemoveFromSequence("news", 1);
class NotificationRegistry : public Component {
public:
    static Ref<NotificationRegistry> Instance;

    Ref<NotificationSequenceHandler> notificationDatabase;
    Map<std::string, int> NotificationLibrary;             // the count of each badge id, never below 0
    Map<std::string, Ref<NotificationTarget>> AllTargets;  // the newest control of each id

    void AddToSequence(const std::string& sequenceId, int amount, int dynamicIndex = -1,
                       const std::string& dynamicValue = "", bool excludeDuplicates = false);
    void RemoveFromSequence(const std::string& sequenceId, int amount, int dynamicIndex = -1,
                            const std::string& dynamicValue = "");
    void RefreshSequence(const std::string& sequenceId, int dynamicIndex = -1, const std::string& dynamicValue = "");
    void RegisterElement(const std::string& id, Ptr<NotificationTarget> target);
    void UnregisterElement(const std::string& id, Ptr<NotificationTarget> target);
    Ptr<NotificationTarget> GetTargetObjectById(const std::string& id) const;
    void LogFromLibrary(const std::string& buttonId) const;
    void ToggleVisibleState(bool isVisible) {}
    void RefreshAll();  // the tutorial, which silences some, is over

    // ---- What can newly be built, and decorations that were not looked at
    void InitializeBuildNotifications();
    void RecalculateBuildNotifications();
    void RecheckValues(SavedNotificationDataContainer existingSettings, bool isRecheck);
    int AvailableBuildingsCount(Ptr<const BuildingData> data, Ptr<const Velmo::Building> building) const;
    void SeenBuildItem(int id, ShopSectionType typeSection, Ptr<const BuildingData> bData);
    void AddDecorationNotification(const std::string& buildingId);
    void OnVisitDecorations();
    void OnInitDecorationNotifications(const SavedNotificationDataContainer& settings);

    // ---- Live events
    Map<std::string, List<bool>> GatherEventNotificationStorage;  // by event, which rewards were announced
    bool hasNotifAdded = false;
    bool didScheduleFreeSpin = false;
    bool didLaunchChallangeEventNotif[3] = {};
    bool challengeEventTasks[14] = {};
    void OnTimeToInitializeNotifs();
    void AddEventCenterNotif(const std::string& id);
    void RemoveEvenCenterNotif(const std::string& id);
    void CheckEventNotifs();
    void AddHolidayEventNotif(const std::string& eventId, int amount);
    void RemoveHolidayEventNotif(const std::string& eventId);
    void CheckGatherEventNotification(const Shared<EventDataModels_Event>& item);
    void CheckDiceRollNotifs(const Shared<EventDataModels_Event>& item);
    void OnSpinDice();
    void CheckGemRollNotifs(const Shared<EventDataModels_Event>& ev, const Json& data);
    void ForceGemRollNotif();
    void ClearGemRollNotifications();
    void OnRolledFirstRollGemEvent() { ClearGemRollNotifications(); }
    void CheckXmasChallangeNotifications(const Json& data);
    void OnClaimXmasImage(int index);
    void OnCompleXmasTask(int index, const std::string& key);

    // ---- The phases of an alliance war; times are Unix milliseconds
    using WarMeta = AllianceWarVideoCard_AllianceWarCardMeta;
    Map<std::string, bool> didScheduleRegStarted, didSchedulePrepStarted, didSchedulePrepSoonStarted,
        didScheduleBatStarted, didScheduleBatSoonStarted;
    void EnsureKeys(const std::string& warId);
    void CheckAllianceWarNotifications();
    void CheckWar(const WarMeta& meta, const AllianceWarNotificationStorageItem& war, bool mayRegister, bool takesPart);
    void OnOpenedAllianceWar(const std::string& warId);
    void OnWarEnded(const std::string& warId);
    int64_t GetRegStartDate(const WarMeta& meta) const;
    int64_t GetRegEndDate(const WarMeta& meta) const;
    int64_t GetPrepPhaseStart1HourBefore(const WarMeta& meta) const;
    int64_t GetPrepPhaseStart(const WarMeta& meta) const;
    int64_t GetPrepPhaseStart2(const WarMeta& meta) const { return GetPrepPhaseStart(meta); }
    int64_t GetPrepPhaseEnd(const WarMeta& meta) const;
    int64_t GetBatPhaseStart1HourBefore(const WarMeta& meta) const;
    int64_t GetBatPhaseStart(const WarMeta& meta) const;
    int64_t GetBatPhaseStart2(const WarMeta& meta) const { return GetBatPhaseStart(meta); }
    int64_t GetBatPhaseEnd(const WarMeta& meta) const;

    // ---- Offers and rewards
    bool didInitWeeklyNotif = false;
    int howManyGrowthDealsAvailable = 0;
    bool _rechargeDealNotifShowing = false;
    bool isAddedToSequence = false;
    static void InitStartupNotifs();
    void OnInitWeekly();
    void AddGrowthDeal();
    void RemoveGrowthDeal();
    bool isGrowthDealNotifActive() const { return howManyGrowthDealsAvailable > 0; }
    void AddHammerDeal();
    void RemoveHammerDeal();
    bool UpdateRechargeDeal();
    void CheckCheckValueBundleNotifications();
    void OnValueBundleInit() { CheckCheckValueBundleNotifications(); }
    void OnValueBundlesStoreVisited();
    void CheckDailyLoginReward();
    void RemoveDailyLoginRewardNotif();
    void CalculateMultiplayerRewards();

    // ---- Messages, reports, news, requests to join, avatars
    int SystemMessageNotifications = 0, DirectMessageNotifications = 0;
    static Session<int> addedDefenseReports;
    std::string lastDate;
    std::string defaultAvatars = "21006:21003:21002:21001:21004:21005";
    void RefreshReportsAndMessages(const Shared<HomeDataJson>& homeJson);
    void SeenAllReports();
    void AddMessageNotification(bool system, int count);
    void RemoveMessageNotification(bool system);
    void RemoveAllMessageNotifications(bool system);
    void AddToMessages();
    void CheckForNews();
    void RemoveNewsNotif();
    void AddJoinRequestNotif(int amount);
    void RemoveJoinRequestNotif_Single();
    void RemoveJoinRequestNotif();
    void CheckAvatarNotifications(bool didOpenView);

    void OnCreated() override;

private:
    List<std::string> BadgesOf(const std::string& sequenceId, int dynamicIndex, const std::string& dynamicValue) const;
    List<Ref<NotificationTarget>> TargetsOf(const std::string& id) const;

    Map<std::string, List<Ref<NotificationTarget>>> olderTargets_;  // two buttons may lead to the same thing
};
