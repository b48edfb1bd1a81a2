/*
 * Declares the receivers of analytics events and the records behind them. BaseAnalytics is the
 * common face of the services, MultiAnalytics bundles them, and AnalyticsManager owns that bundle
 * and is what the game calls. AnalyticsTracking works out milestones from stored records, and
 * GameplayAnalytics and MonitoringHandler are components that report while the game runs.
 * AnalyticsManager::Load has to run before the manager's events reach the attribution service.
 */
#pragma once
#include "game/Game.h"

class TutorialContainer;
namespace engine {
struct StoreProduct;
}

// Something that takes the game's analytics events.
class BaseAnalytics {
public:
    // Services are held and destroyed through this base, so the destructor is virtual.
    virtual ~BaseAnalytics() = default;
    virtual void LogEvent(const std::string& name) = 0;
    virtual void LogEvent(const std::string& name, const Json& parameters) = 0;
};

// Hands each event to every registered one, in their order.
class MultiAnalytics : public BaseAnalytics {
public:
    // Filled through AnalyticsManager::AddMoreAnalytics; a service that stands here twice gets
    // each event twice.
    List<Shared<BaseAnalytics>> _listAnalytics;

    void LogEvent(const std::string& name) override;
    void LogEvent(const std::string& name, const Json& parameters) override;
};

// Sends events to the attribution service, with all parameters turned into texts. Making one also
// starts that service in production builds.
class AttributionAnalytics : public BaseAnalytics {
public:
    // Read from the settings under "ATTRIBUTION_KEY" when the object is made.
    std::string DevKey;

    AttributionAnalytics();
    void LogEvent(const std::string& name) override;
    void LogEvent(const std::string& name, const Json& parameters) override;
};

// Passes events on unchanged under the channel "app". Load does not add it, so it hears the
// manager's events only after AddMoreAnalytics.
class AppServiceAnalytics : public BaseAnalytics {
public:
    void LogEvent(const std::string& name) override;
    void LogEvent(const std::string& name, const Json& parameters) override;
};

// The same for the channel "social", and likewise not added by Load.
class SocialAppEventsAnalytics : public BaseAnalytics {
public:
    void LogEvent(const std::string& name) override;
    void LogEvent(const std::string& name, const Json& parameters) override;
};

class AnalyticsManager : public Component {
public:
    static Ref<AnalyticsManager> _instance;

    // Null until the first service is added; LogEvent does nothing until then.
    Shared<MultiAnalytics> _multiAnalytics;
    // Set by Load so that its services are added once; AddMoreAnalytics neither reads nor sets it.
    bool _isInitialized = false;

    static Ptr<AnalyticsManager> Instance();  // made when there is none
    void Load();
    void AddMoreAnalytics(const Shared<BaseAnalytics>& analytics);
    void LogEvent(const std::string& name);
    void LogEvent(const std::string& name, const Json& parameters);
    void OnCreated() override;
};

// One step that LogAfterTutorialEvent has already told, known by its id.
struct AnalyticsSettingsContainerEventsList {
    std::string id;
};

// The stored file "AnalyticsSettings".
struct AnalyticsSettingsContainer {
    // The family's id at the last check, empty when the player had none.
    std::string lastFamily;
    // The level at the last check, whether or not it was a milestone.
    int lastHQlevel = 0;
    // Text as Clock wrote it, empty until the first login is saved and never overwritten by
    // SaveFirstLoginDate.
    std::string firstLoginDate;
    // Grows by one entry for each new step after the tutorial, and is searched by id before a step
    // is told.
    List<Shared<AnalyticsSettingsContainerEventsList>> eventsList;
};

// The milestones of a player.
class AnalyticsTracking : public DataAsset {
public:
    // The stored file "PurchaseData".
    struct AnalyticsStoredData {
        // The revenue stays text as the store gave it and is parsed only when the purchase is
        // reported. The Android fields stay empty when the receipt has no such payload.
        std::string content_id, content_type, revenue, currency, devId, androidReceipt, androidSignature, iosPayload;
        std::string definitionId, receipt, transationId;
    };
    struct NotifAnalyticsData {
        std::string type;
        bool accepted = false;
        int timesShowed = 0;
    };
    static Lasting<bool> socialEventsEnabled;
    // Read together with the kind of build: milestones are off only while this is true and the
    // build is not production.
    static Session<bool> onlyForProd;

    static void CheckWhatHappenedOffline();
    static void JoinedFamily();
    static void TrackHeadquartersReached();
    static void TrackTutorialStart();
    static void TrackTutorialFinished();
    static void UsernameChanged();
    static void OpenedPurchaseContentView();
    static void SaveFirstLoginDate();
    static void MadePurchaseInFirst2Days();
    static void SpendVirtualCurrencyGold(int64_t amount);
    static void FinishedMainJob(const std::string& jobId);
    static void LogInAppEvent();
    // Only builds the record and stores nothing; the result is null for a product without an id.
    static Shared<AnalyticsStoredData> PrepareAnalyticsData(const engine::StoreProduct& product,
                                                            const std::string& productId);
    static void LogPushEvent(int type, bool accepted, int timesShowed);
    static void LogBuilderMode(int64_t openTimestamp, int timeUsed, bool removeAll, bool scoutView, bool wallDrawing,
                               bool saved);
    // Returns a new copy on each call, so changes have to go back through Save.
    static Shared<AnalyticsSettingsContainer> Load();
    static void Save(const Shared<AnalyticsSettingsContainer>& container);
    void SaveTest();
    static void LogSocialAppEvent(const std::string& name, const Json& parameters = {});
};

// Design and progression events of the running game.
class GameplayAnalytics : public Component {
public:
    static Ref<GameplayAnalytics> Instance;

    // May be empty; steps are then logged without a validator hearing them.
    Ref<TutorialContainer> tutorial;
    // Lets the step "STARTED_RECRUIT_SOLDIERS" through once in the life of this component.
    bool didLogStartRecruitSoldiers = false;
    // Game time of the last step logged during the tutorial; -1 means that there was none yet.
    int64_t lastTimestamp = -1;

    void LogTutorialStep(const std::string& step, const Map<std::string, std::string>& data = {});
    void LogGameStart();

    // Nothing while there is no such component.
    static void LogAfterTutorialEvent(const std::string& step);
    static void LogUIOpen(const std::string& part1, const std::string& part2 = "", const std::string& part3 = "");
    static void LogCustomAction(const std::string& category, const std::string& action1,
                                const std::string& action2 = "", const std::string& action3 = "",
                                const std::string& action4 = "", const std::string& action5 = "");
    static void SendLog(const std::string& name);

    void LogLevelStart(const std::string& name, const std::string& id);
    void LogLevelFail(const std::string& name, const std::string& id, int score);
    void LogLevelComplete(const std::string& name, const std::string& id, int score);
    void OnCashDonation(int amount);
    void OnGoldDonation(int amount);
    void OnClaimMilf(const std::string& districtId, int index);
    void OpenChest(const std::string& chestId);
    void OnCreated() override;
};

class MonitoringHandler : public Component {
public:
    // Seconds since local midnight, used only for the text of the reports.
    double _monitorStartTime = 0;
    // Real time in seconds of the last report, or of the start while there was none.
    float _lastMonitoredTime = 0;

    bool WantsMonitoring() const { return true; }
    void OnFirstFrame() override;
};

class ProductAnalyticsManager : public Component {
public:
    Ref<SceneObject> sdkObject;

    void OnEnabled() override;
};
