/*
 * Routes the game's analytics events to their receivers. General events go through
 * AnalyticsManager, which hands them to every service added to it, while the milestone, purchase
 * and gameplay code reports straight to engine::Analytics or to the game server. Most reports
 * depend on IsProduction, so the configuration has to be in place before events count. What was
 * already told is kept in the stored settings "AnalyticsSettings" and "PurchaseData", which are
 * loaded, changed and saved anew by each method that needs them. A separate component reports
 * every full hour of play.
 */
#include "game/account/Analytics.h"

#include "base/Dates.h"
#include "engine/files/Settings.h"
#include "engine/platform/Analytics.h"
#include "engine/platform/Store.h"
#include "game/alliance/FamilyInfo.h"
#include "game/boot/SystemController.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/player/Player.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TuturialStepContainer.h"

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
OPERATIONS(GameplayAnalytics, LogGameStart, OnCashDonation, OnGoldDonation, OpenChest)
FIELDS(MonitoringHandler, _monitorStartTime, _lastMonitoredTime)
FIELDS(ProductAnalyticsManager, sdkObject)

Ref<AnalyticsManager> AnalyticsManager::_instance;
Lasting<bool> AnalyticsTracking::socialEventsEnabled = false;
// While this is true the milestones are off in builds that are not production. Setting it to false
// lets them through everywhere, though Design and Progress still check for production themselves.
Session<bool> AnalyticsTracking::onlyForProd = true;
Ref<GameplayAnalytics> GameplayAnalytics::Instance;

// Without a SystemController or its configuration the answer is false, so whatever asks too early
// is treated as a test build.
static bool IsProduction() {
    auto system = SystemController::Instance;
    return system && system->configuration && system->configuration->ProductionBuild();
}

// ---- The services --------------------------------------------------------------------------------------------------

void MultiAnalytics::LogEvent(const std::string& name) { LogEvent(name, {}); }
void MultiAnalytics::LogEvent(const std::string& name, const Json& parameters) {
    // Guard wraps each service by itself and not the whole loop, with the event's name to tell
    // which event was being handed out.
    for (auto& analytics : _listAnalytics) Guard("the event " + name, [&] { analytics->LogEvent(name, parameters); });
}

AttributionAnalytics::AttributionAnalytics() : DevKey(engine::Settings::Text("ATTRIBUTION_KEY")) {
    // The service is started only here, so the configuration must be known before this object is
    // made. AnalyticsManager::Load makes it once and does not try again.
    if (IsProduction()) engine::Attribution::Start(DevKey);
}
void AttributionAnalytics::LogEvent(const std::string& name) { LogEvent(name, {}); }
void AttributionAnalytics::LogEvent(const std::string& name, const Json& parameters) {
    Map<std::string, std::string> texts;
    // The attribution service takes texts only, so each value is turned into text. Parameters that
    // are no object, as from the short overload, leave the map empty and the event still goes out.
    if (parameters.IsObject())
        for (auto& [key, value] : parameters.Members()) texts.Set(key, value.Text());
    engine::Attribution::Report(name, texts);
}

void AppServiceAnalytics::LogEvent(const std::string& name) { LogEvent(name, {}); }
void AppServiceAnalytics::LogEvent(const std::string& name, const Json& parameters) {
    // Differs from the social service only in the channel name that is passed along.
    engine::Analytics::Report("app", name, parameters);
}
void SocialAppEventsAnalytics::LogEvent(const std::string& name) { LogEvent(name, {}); }
void SocialAppEventsAnalytics::LogEvent(const std::string& name, const Json& parameters) {
    engine::Analytics::Report("social", name, parameters);
}

// ---- The front -----------------------------------------------------------------------------------------------------

Ptr<AnalyticsManager> AnalyticsManager::Instance() {
    // MakeWith has to run OnCreated before it returns, because that is where _instance is set; the
    // new component itself is not taken from the call.
    if (!_instance) SceneObject::MakeWith<AnalyticsManager>("AnalyticsManager");
    return _instance;
}
void AnalyticsManager::OnCreated() {
    Component::OnCreated();
    // The first component made becomes the shared one, and a later one does not replace it.
    if (!_instance) _instance = this;
    Scenes::Keep(Object());
}
void AnalyticsManager::Load() {
    // A second run would add the attribution service again, and every event would then reach it
    // twice.
    if (_isInitialized) return;
    AddMoreAnalytics(New<AttributionAnalytics>());
    _isInitialized = true;
    ::Log::Info("finished loading analytics.");
}
void AnalyticsManager::AddMoreAnalytics(const Shared<BaseAnalytics>& analytics) {
    // The list comes into being with the first service. Nothing checks for duplicates, so callers
    // add each service once.
    if (!_multiAnalytics) _multiAnalytics = New<MultiAnalytics>();
    _multiAnalytics->_listAnalytics.Add(analytics);
}
void AnalyticsManager::LogEvent(const std::string& name) { LogEvent(name, {}); }
void AnalyticsManager::LogEvent(const std::string& name, const Json& parameters) {
    // Events logged before any service was added are dropped and not kept for later.
    if (_multiAnalytics) _multiAnalytics->LogEvent(name, parameters);
}

// ---- Milestones ----------------------------------------------------------------------------------------------------

static bool AreMilestonesOff() { return AnalyticsTracking::onlyForProd && !IsProduction(); }

// Each call gives a fresh copy of the stored record. A change lasts only once that copy is saved,
// and a copy held across another method's Save would overwrite what that method stored.
Shared<AnalyticsSettingsContainer> AnalyticsTracking::Load() {
    return New<AnalyticsSettingsContainer>(
        FileSaveManager::LoadSettings<AnalyticsSettingsContainer>("AnalyticsSettings"));
}
void AnalyticsTracking::Save(const Shared<AnalyticsSettingsContainer>& container) {
    FileSaveManager::SaveRecord(*container, "AnalyticsSettings");
}
// Replaces the stored record by an empty one, which forgets the family, the headquarters level,
// the first login and all steps already told.
void AnalyticsTracking::SaveTest() { Save(New<AnalyticsSettingsContainer>()); }
// Where a social network's events would go.
void AnalyticsTracking::LogSocialAppEvent(const std::string&, const Json&) {}

// Compares the player's present state with the stored one. The two checks run one after the other,
// as each loads and saves its own copy of the record.
void AnalyticsTracking::CheckWhatHappenedOffline() {
    if (AreMilestonesOff()) return;
    JoinedFamily();
    TrackHeadquartersReached();
}

void AnalyticsTracking::JoinedFamily() {
    if (AreMilestonesOff()) return;
    auto seen = Load();
    std::string family = Player::hasFamily() ? Player::Family()->id : "";
    if (!family.empty() && family != seen->lastFamily) LogSocialAppEvent("join_group");
    // Stored even when empty, so leaving a family is remembered. Going from "a" to none and back
    // to "a" therefore counts as joining again.
    seen->lastFamily = family;
    Save(seen);
}

void AnalyticsTracking::TrackHeadquartersReached() {
    if (AreMilestonesOff()) return;
    auto seen = Load();
    int level = Player::HeadquarterLevel();
    bool isMilestone = level == 5 || level == 10 || level == 15 || level == 25;
    // Only a rise of exactly one level counts: 4 to 5 passes, while 3 to 5 does not, nor does a
    // new record with level 0 on a player who is already at 10. An unchanged level fails the test
    // too, so no milestone repeats.
    if (isMilestone && level == seen->lastHQlevel + 1) LogSocialAppEvent("hq_reached_" + ToText(level));
    seen->lastHQlevel = level;
    Save(seen);
}

void AnalyticsTracking::TrackTutorialStart() {
    auto gameplay = GameplayAnalytics::Instance;
    if (!gameplay) return;
    // The tutorial step is logged whether milestones are on or off; only the custom action below
    // depends on them. The version in the name keeps the starts of different tutorials apart.
    gameplay->LogTutorialStep("TUTORIAL_START_V" + ToText(TutorialContainer::tutorialVersion));
    if (!AreMilestonesOff()) gameplay->LogCustomAction("Tutorial", "Started");
}
void AnalyticsTracking::TrackTutorialFinished() {
    if (!AreMilestonesOff()) GameplayAnalytics::Instance->LogCustomAction("Tutorial", "Finished");
}

// The common gate for milestones that need no stored state. Those that do need it check
// AreMilestonesOff themselves before loading the record.
static void Reach(const std::string& milestone, const Json& parameters = {}) {
    if (!AreMilestonesOff()) AnalyticsTracking::LogSocialAppEvent(milestone, parameters);
}
void AnalyticsTracking::UsernameChanged() { Reach("username_changed"); }
void AnalyticsTracking::OpenedPurchaseContentView() { Reach("opened_purchase_preview"); }
void AnalyticsTracking::SpendVirtualCurrencyGold(int64_t amount) {
    Reach("spend_virtual_currency", Json::Object("virtual_currency_name", "GOLD", "value", amount));
}
void AnalyticsTracking::FinishedMainJob(const std::string& jobId) {
    Reach("finished_main_job", Json::Object("achievement_id", jobId));
}

void AnalyticsTracking::SaveFirstLoginDate() {
    auto seen = Load();
    // Only the first call writes. The date is stored in every kind of build, without asking
    // whether milestones are on, since later checks measure from it.
    if (!seen->firstLoginDate.empty()) return;
    seen->firstLoginDate = Clock::Now().Format();
    Save(seen);
}

void AnalyticsTracking::MadePurchaseInFirst2Days() {
    if (AreMilestonesOff()) return;
    auto seen = Load();
    // Reads the text that SaveFirstLoginDate wrote, as local time. An empty or unreadable date
    // gives no value, and then there is no event.
    auto first = DateTime::ParseGeneral(seen->firstLoginDate, DateKind::Local);
    // The limit is 172,800 seconds and includes the last one, so a purchase exactly 48 hours after
    // the first login still counts.
    if (first && Clock::Now().SecondsSince(*first) <= 48 * 3600) LogSocialAppEvent("first_purchase_in_two_days");
    Save(seen);
}

// ---- Purchases -----------------------------------------------------------------------------------------------------

Shared<AnalyticsTracking::AnalyticsStoredData> AnalyticsTracking::PrepareAnalyticsData(
    const engine::StoreProduct& product, const std::string& productId) {
    // A product without an id gives a null result, which callers have to expect.
    if (product.id.empty()) return {};
    static constexpr const char* kinds[] = {"Consumable", "NonConsumable", "Subscription"};
    auto data = New<AnalyticsStoredData>();
    data->content_id = data->definitionId = product.id;
    // The product's kind is the index into the list above, so the names must stay in the order of
    // that enumeration, and a new kind needs a new name.
    data->content_type = kinds[int(product.kind)];
    data->revenue = product.price;
    data->currency = product.currency;
    data->devId = productId;
    data->transationId = product.transaction;
    data->receipt = product.receipt;
    // The receipt is JSON whose "Payload" is a text that holds JSON again, hence the two parses.
    // This comes last, after the plain fields are filled, so that they do not depend on the
    // receipt having this shape.
    Guard("the receipt of " + product.id, [&] {
        Json payload = Json::Parse(Json::Parse(product.receipt)["Payload"].Text());
        data->androidReceipt = payload["json"].Text();
        data->androidSignature = payload["signature"].Text();
    });
    return data;
}

// Each purchase is told once.
void AnalyticsTracking::LogInAppEvent() {
    if (FileSaveManager::LoadSettings("PurchaseData").empty()) return;
    auto data = FileSaveManager::LoadSettings<AnalyticsStoredData>("PurchaseData");
    // Emptied before anything is sent, so a failure further down can't make the same purchase
    // count twice. It also happens outside production, where the purchase is dropped without a
    // report.
    FileSaveManager::SaveSettings("", "PurchaseData");
    if (!IsProduction()) return;
    // The stored price is text. One that can't be read as a number counts as 0 and the reports
    // still go out.
    double revenue = ParseDouble(data.revenue).value_or(0);
    engine::Analytics::Report("transactions", data.content_id,
                              Json::Object("amount", revenue, "currency", data.currency));
    LogSocialAppEvent("purchase", Json::Object("CONTENT_ID", data.content_id, "CONTENT_TYPE", data.content_type,
                                               "REVENUE", data.revenue, "CURRENCY", data.currency));
    // Here the amount is a whole number of hundredths: "4.99" becomes 499. Rounding comes before
    // the conversion because 4.99 * 100 need not be exactly 499 in floating point.
    engine::Analytics::Report(
        "business", data.content_id,
        Json::Object("currency", data.currency, "amount", ToInt(std::round(revenue * 100)), "itemType", data.devId,
                     "cartType", "Shop", "receipt", data.androidReceipt, "signature", data.androidSignature));
}

// ---- What the game server hears ------------------------------------------------------------------------------------

static void Tell(const std::string& name, const Json& fields) {
    // Without a connector the message is dropped; nothing is queued.
    if (auto connector = Network::Connector()) connector->Send(name, New<DataPacket>(fields));
}
void AnalyticsTracking::LogPushEvent(int type, bool accepted, int timesShowed) {
    static constexpr const char* types[] = {"gifts", "building_upgrade", "unit_upgrade", "recruitment"};
    // Types 0 to 3 have names, so 2 is "unit_upgrade". Any other number sends an empty event name,
    // and the counts still reach the server.
    std::string event = type >= 0 && type < int(std::size(types)) ? types[type] : "";
    Tell("TrackUserEvent", Json::Object("event", event, "popupShowed", timesShowed, "popupAccepted", accepted));
}
void AnalyticsTracking::LogBuilderMode(int64_t openTimestamp, int timeUsed, bool removeAll, bool scoutView,
                                       bool wallDrawing, bool saved) {
    Tell("TrackBuilderMode", Json::Object("time_opened", openTimestamp, "time_spent", timeUsed, "remove_all", removeAll,
                                          "scout_view", scoutView, "wall_drawing", wallDrawing, "saved", saved));
}

// ---- The running game ----------------------------------------------------------------------------------------------

void GameplayAnalytics::OnCreated() {
    Component::OnCreated();
    // Only one such component may live. A second one destroys its own object and leaves Instance
    // alone, so entering a scene that has its own copy does no harm to the state kept here.
    if (Instance && Instance != this) return Object()->Destroy();
    Instance = this;
    Scenes::Keep(Object());
}

static void Design(const std::string& name, const Json& parameters = {}) {
    // Drops events without a name, and everything outside production.
    if (IsProduction() && !name.empty()) engine::Analytics::Report("design", name, parameters);
}

// Tells one step to the tutorial's validator, to the design events and to the game server, in that
// order. The validator and the server hear it in every build; only the design event is limited to
// production.
void GameplayAnalytics::LogTutorialStep(const std::string& step, const Map<std::string, std::string>& data) {
    // exchange returns the old flag and sets it at once, so the first such step passes and later
    // ones stop here, before the validator hears them.
    if (step == "STARTED_RECRUIT_SOLDIERS" && std::exchange(didLogStartRecruitSoldiers, true)) return;
    if (tutorial && tutorial->Validator) tutorial->Validator->OnReceiveEvent(step);
    Design(step);
    auto fields = data;
    if (!Tutorial::IsDone()) {
        int64_t now = TimeHelper::GameTimestamp();
        // Whole seconds since the step before, with the rest cut off: 10,000 to 14,500 gives "4".
        // The first step has nothing to measure from, as lastTimestamp starts at -1, and goes
        // without this field.
        if (lastTimestamp > 0) fields.Set("step_lenght", ToText((now - lastTimestamp) / 1000));
        lastTimestamp = now;
    }
    if (auto server = Network::UnhandledRequest()) server->TrackTutorial(step, fields);
}

// Tells a step once per stored record, however often the game is started.
void GameplayAnalytics::LogAfterTutorialEvent(const std::string& step) {
    if (!Instance || !Tutorial::IsDone()) return;
    auto seen = AnalyticsTracking::Load();
    if (seen->eventsList.Any([&](auto& event) { return event->id == step; })) return;
    seen->eventsList.Add(New<AnalyticsSettingsContainerEventsList>(step));
    // Saved before the reports, so a step counts as told even if sending fails. As the record is
    // also saved outside production, a step met there is not told again later.
    AnalyticsTracking::Save(seen);
    Design(step);
    if (auto server = Network::UnhandledRequest()) server->TrackTutorial(step, {});
}

// Joins parts with colons and skips empty ones, so later parts move up: "UIOpen:Shop" with "" and
// "Gold" gives "UIOpen:Shop:Gold".
static std::string JoinParts(std::string name, std::initializer_list<std::string> parts) {
    for (auto& part : parts)
        if (!part.empty()) name += ":" + part;
    return name;
}
void GameplayAnalytics::LogGameStart() { Design("GameStarted"); }
void GameplayAnalytics::LogUIOpen(const std::string& part1, const std::string& part2, const std::string& part3) {
    SendLog(JoinParts("UIOpen:" + part1, {part2, part3}));
}
void GameplayAnalytics::LogCustomAction(const std::string& category, const std::string& action1,
                                        const std::string& action2, const std::string& action3,
                                        const std::string& action4, const std::string& action5) {
    SendLog(JoinParts(category, {action1, action2, action3, action4, action5}));
}
void GameplayAnalytics::SendLog(const std::string& name) {
    // The static log methods end here, so they can be called before the component exists; the
    // event is then lost.
    if (Instance) Design(name);
}

// Start, fail and complete share this form; a start always carries the score 0.
static void Progress(const char* status, const std::string& name, const std::string& id, int score) {
    if (IsProduction())
        engine::Analytics::Report("progression", status, Json::Object("part1", name, "part2", id, "score", score));
}
void GameplayAnalytics::LogLevelStart(const std::string& name, const std::string& id) {
    Progress("start", name, id, 0);
}
void GameplayAnalytics::LogLevelFail(const std::string& name, const std::string& id, int score) {
    Progress("fail", name, id, score);
}
void GameplayAnalytics::LogLevelComplete(const std::string& name, const std::string& id, int score) {
    Progress("complete", name, id, score);
}
// The amount is not passed on; only the fact of a donation is reported.
void GameplayAnalytics::OnCashDonation(int) { Design("CashDonation"); }
void GameplayAnalytics::OnGoldDonation(int) { Design("GoldDonation"); }
void GameplayAnalytics::OnClaimMilf(const std::string& districtId, int index) {
    // The district becomes part of the event's name, while the index travels as its value.
    Design("MilestoneCollect:" + districtId, Json::Object("value", index));
}
void GameplayAnalytics::OpenChest(const std::string& chestId) { Design("OpenChest:" + chestId); }

// ---- How long somebody plays ---------------------------------------------------------------------------------------

static void ReportInfo(const std::string& text) {
    engine::Analytics::Report("errors", "info", Json::Object("text", text));
}

// Turns seconds since midnight into a clock time: 5400 gives "01:30:00".
static std::string TimeOfDay(double seconds) {
    return DateTime::FromTicks(int64_t(seconds * DateTime::TicksPerSecond), DateKind::Local).Format("HH:mm:ss");
}

static void ReportFullHour(MonitoringHandler& monitor, const char* text) {
    // Shared by the routine and the focus handler. Whichever notices the full hour first moves the
    // mark, so the other one does not report it again.
    if (Time::RealNow() - monitor._lastMonitoredTime < 3600) return;
    // The mark moves to now and not on by 3600, so after two and a half hours asleep there is one
    // report and not two.
    monitor._lastMonitoredTime = float(Time::RealNow());
    ReportInfo(Format(text, TimeOfDay(monitor._monitorStartTime)));
}

static Routine Monitor(Ref<MonitoringHandler> monitor) {
    // The Ref turns empty once the component is gone, which ends the routine. Looking once a
    // minute means a report can come up to about a minute late.
    while (monitor) {
        ReportFullHour(*monitor, "Gameplay time has passed an hour, started at {0}");
        co_await engine::RealSeconds(60);
    }
}

void MonitoringHandler::OnFirstFrame() {
    ::Log::Info("I am added");
    auto now = Clock::Now();
    // The start is kept as seconds since local midnight for display, 09:30 being 34,200, whereas
    // the hour itself is measured on the real-time clock below.
    _monitorStartTime = now.SecondsSince(now.Date());
    _lastMonitoredTime = float(Time::RealNow());
    StartRoutine(Monitor(this));
    // Coming back to the game checks at once and does not wait for the routine's next minute.
    App::OnFocus.Add(this, [this](bool focused) {
        if (focused) ReportFullHour(*this, "Gameplay time has passed an hour on focus, started at {0}");
    });
    App::OnPause.Add(this, [](bool paused) {
        if (paused) ReportInfo(Format("App paused at {0}.", ToText(Time::Now())));
    });
}

void ProductAnalyticsManager::OnEnabled() {
    Component::OnEnabled();
    // The object is optional, and is switched on each time this component is enabled.
    if (sdkObject) sdkObject->SetActive(true);
}
