#include "game/account/Analytics.h"

#include "engine/platform/Store.h"
#include "game/tutorial/TutorialContainer.h"

FIELDS(BaseAnalytics)
FIELDS(MultiAnalytics, BASE(BaseAnalytics), _listAnalytics)
FIELDS(AttributionAnalytics, BASE(BaseAnalytics), DevKey)
FIELDS(AppServiceAnalytics, BASE(BaseAnalytics))
FIELDS(SocialAppEventsAnalytics, BASE(BaseAnalytics))
FIELDS(AnalyticsManager, _multiAnalytics, _isInitialized)
OPERATIONS(AnalyticsManager, Load)
FIELDS(AnalyticsSettingsContainerEventsList, id)
FIELDS(AnalyticsSettingsContainer, lastFamily, lastHQlevel, firstLoginDate, eventsList)
FIELDS(AnalyticsTracking, BASE(DataAsset))
OPERATIONS(AnalyticsTracking, SaveTest)
FIELDS(AnalyticsTracking::AnalyticsStoredData, content_id, content_type, revenue, currency, devId, androidReceipt,
       androidSignature, iosPayload, definitionId, receipt, transationId)
FIELDS(AnalyticsTracking::NotifAnalyticsData, type, accepted, timesShowed)
FIELDS(GameplayAnalytics, tutorial, didLogStartRecruitSoldiers, lastTimestamp)
OPERATIONS(GameplayAnalytics, LogAfterTutorialEvent, LogGameStart, SendLog, OnCashDonation, OnGoldDonation, OpenChest)
FIELDS(MonitoringHandler, _monitorStartTime, _lastMonitoredTime)
FIELDS(ProductAnalyticsManager, sdkObject)

Ref<AnalyticsManager> AnalyticsManager::_instance;
Lasting<bool> AnalyticsTracking::socialEventsEnabled = false;
bool AnalyticsTracking::onlyForProd = true;
Ref<GameplayAnalytics> GameplayAnalytics::Instance;

void MultiAnalytics::LogEvent(const std::string& name) { UNBUILT; }
void MultiAnalytics::LogEvent(const std::string& name, const Json& parameters) { UNBUILT; }
void AttributionAnalytics::LogEvent(const std::string& name) { UNBUILT; }
void AttributionAnalytics::LogEvent(const std::string& name, const Json& parameters) { UNBUILT; }
void AppServiceAnalytics::LogEvent(const std::string& name) { UNBUILT; }
void AppServiceAnalytics::LogEvent(const std::string& name, const Json& parameters) { UNBUILT; }
void SocialAppEventsAnalytics::LogEvent(const std::string& name) { UNBUILT; }
void SocialAppEventsAnalytics::LogEvent(const std::string& name, const Json& parameters) { UNBUILT; }
Ptr<AnalyticsManager> AnalyticsManager::Instance() { return UNBUILT; }
void AnalyticsManager::Load() { UNBUILT; }
void AnalyticsManager::AddMoreAnalytics(const Shared<BaseAnalytics>& analytics) { UNBUILT; }
void AnalyticsManager::LogEvent(const std::string& name) { UNBUILT; }
void AnalyticsManager::LogEvent(const std::string& name, const Json& parameters) { UNBUILT; }
void AnalyticsManager::OnCreated() { UNBUILT; }
void AnalyticsTracking::CheckWhatHappenedOffline() { UNBUILT; }
void AnalyticsTracking::JoinedFamily() { UNBUILT; }
void AnalyticsTracking::TrackHeadquartersReached() { UNBUILT; }
void AnalyticsTracking::TrackTutorialStart() { UNBUILT; }
void AnalyticsTracking::TrackTutorialFinished() { UNBUILT; }
void AnalyticsTracking::UsernameChanged() { UNBUILT; }
void AnalyticsTracking::OpenedPurchaseContentView() { UNBUILT; }
void AnalyticsTracking::SaveFirstLoginDate() { UNBUILT; }
void AnalyticsTracking::MadePurchaseInFirst2Days() { UNBUILT; }
void AnalyticsTracking::SpendVirtualCurrencyGold(int64_t amount) { UNBUILT; }
void AnalyticsTracking::FinishedMainJob(const std::string& jobId) { UNBUILT; }
void AnalyticsTracking::LogInAppEvent() { UNBUILT; }
Shared<AnalyticsTracking::AnalyticsStoredData> AnalyticsTracking::PrepareAnalyticsData(
    const engine::StoreProduct& product, const std::string& productId) {
    return UNBUILT;
}
void AnalyticsTracking::LogPushEvent(int type, bool accepted, int timesShowed) { UNBUILT; }
void AnalyticsTracking::LogBuilderMode(int64_t openTimestamp, int timeUsed, bool removeAll, bool scoutView,
                                       bool wallDrawing, bool saved) {
    UNBUILT;
}
Shared<AnalyticsSettingsContainer> AnalyticsTracking::Load() { return UNBUILT; }
void AnalyticsTracking::Save(const Shared<AnalyticsSettingsContainer>& container) { UNBUILT; }
void AnalyticsTracking::SaveTest() { UNBUILT; }
void GameplayAnalytics::LogTutorialStep(const std::string& step, const Map<std::string, std::string>& data) { UNBUILT; }
void GameplayAnalytics::LogAfterTutorialEvent(const std::string& step) { UNBUILT; }
void GameplayAnalytics::LogGameStart() { UNBUILT; }
void GameplayAnalytics::LogUIOpen(const std::string& part1, const std::string& part2, const std::string& part3) {
    UNBUILT;
}
void GameplayAnalytics::LogCustomAction(const std::string& category, const std::string& action1,
                                        const std::string& action2, const std::string& action3,
                                        const std::string& action4, const std::string& action5) {
    UNBUILT;
}
void GameplayAnalytics::SendLog(const std::string& name) { UNBUILT; }
void GameplayAnalytics::LogLevelStart(const std::string& name, const std::string& id) { UNBUILT; }
void GameplayAnalytics::LogLevelFail(const std::string& name, const std::string& id, int score) { UNBUILT; }
void GameplayAnalytics::LogLevelComplete(const std::string& name, const std::string& id, int score) { UNBUILT; }
void GameplayAnalytics::OnCashDonation(int amount) { UNBUILT; }
void GameplayAnalytics::OnGoldDonation(int amount) { UNBUILT; }
void GameplayAnalytics::OnClaimMilf(const std::string& districtId, int index) { UNBUILT; }
void GameplayAnalytics::OpenChest(const std::string& chestId) { UNBUILT; }
void GameplayAnalytics::OnCreated() { UNBUILT; }
void MonitoringHandler::OnFrame() { UNBUILT; }
void ProductAnalyticsManager::OnCreated() { UNBUILT; }
