/*
 * Connects the game to the phone's notifications in both directions. Push messages start shortly
 * after the first frame: the token is kept in the settings and arriving texts are shown in the
 * game. Local reminders follow the pause state: when the game goes away, ScheduleAll plans them
 * and stores a record for each; when it comes back, the records that are due are compared with the
 * reminder that opened the game, the result goes to the server, and the phone's reminders are
 * cancelled. Both steps share the stored LocalNotificationData and the flag
 * _notificationsScheduled.
 */
#include "game/account/Notifications.h"

#include "base/Dates.h"
#include "engine/files/Settings.h"
#include "engine/net/Web.h"
#include "engine/platform/Analytics.h"
#include "engine/platform/Notifications.h"
#include "engine/text/TextLayout.h"
#include "game/army/CharacterManager.h"
#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/boot/HelloServer.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/UIShield.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/localization/Words.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"

using engine::Notifications;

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

// ---- Push messages -------------------------------------------------------------------------------------------------

static void KeepToken(const std::string& token) {
    // The token goes to memory and to the settings, which are saved at once. The pending flag is
    // raised last, when both copies hold the new token.
    SystemController::Instance->pushKeySaved = token;
    engine::Settings::SetText(SystemController::pushNotifKey, token);
    engine::Settings::Save();
    AndroidSpecialController::hasPendingToken = true;
}
static void ShowPush(const engine::PushMessage& message) {
    if (Velmo::Game::Instance && !message.body.empty()) SystemMessages::AddMessage(message.body);
}

void AndroidSpecialController::OnFirstFrame() {
    Component::OnFirstFrame();
    Tweens::After(3.5f, this, [this] {
        if (Notifications::pushAvailable)
            RegisterPushMessaging();
        else
            ::Log::Info("There is no push service.");
    });
}

void AndroidSpecialController::RegisterPushMessaging() {
    // A second call returns here, so the two handlers are added once and a token is not kept
    // twice.
    if (std::exchange(pushMessagingIsRegistered, true)) return;
    StartRoutine(SetUserId());
    Tweens::After(0.1f, this, [this] {
        // The handlers are added at 0.1 and StartPush runs at 0.2, so a token that comes right
        // after the start already finds its listener.
        Notifications::tokenReceived.Add(this, [](const std::string& token) { KeepToken(token); });
        Notifications::messageReceived.Add(this, [](const engine::PushMessage& message) { ShowPush(message); });
    });
    Tweens::After(0.2f, this, [] { Notifications::StartPush(); });
}

// Brings the server in line with the baseAttacks setting: 1 asks for push messages through the
// connector, any other value declines them through the unhandled request. Where the object needed
// is null, nothing is sent.
void AndroidSpecialController::SetPushNotifications() {
    if (SystemController::Settings->notifications.baseAttacks == 1) {
        if (auto connector = Network::Connector()) connector->RequestEnablePushNotifs();
    } else if (auto server = Network::UnhandledRequest()) {
        server->RequestDisablePushNotifs();
    }
}

// Waits frame by frame for HelloServer, because the id for crash reports comes from there. It
// gives up once RealNow has passed 300, so it does not run on for a whole session.
Routine AndroidSpecialController::SetUserId() {
    while (!HelloServer::Instance) {
        if (Time::RealNow() > 300) co_return;
        co_await NextFrame();
    }
    engine::CrashReports::SetUser(HelloServer::OnGetUserDeviceID());
}

// ---- Reminders -----------------------------------------------------------------------------------------------------

// The game's texts are turned around already where they run from right to left; the phone does that itself.
static std::string AsWritten(const std::string& text) {
    bool isTurned = LocalizationManager::RequiresRTL() && LocalizationManager::HasArabicCharacters(text);
    return isTurned ? engine::ShapeRtl(text) : text;
}
void LocalNotificationManager::ScheduleNotification(const std::string&, const std::string& notificationText,
                                                    int secondsTillComplete, const std::string& type_id,
                                                    const std::string& titleOverride) {
    // Anything below 10 seconds is raised to 10, so a rest of 0 or -5 still gives a time in the
    // future.
    auto time = Clock::Now().AddSeconds(std::max(secondsTillComplete, 10));
    // The Id is the type, so two reminders of one type carry the same Id. The record is stored in
    // _notifs and also travels with the notification as JSON, which lets
    // CheckNotificationsOnAppOpen match the two later.
    auto record = New<SingleNotificationStorageItem>(type_id, time.Format());
    engine::NotificationChannel channel{"default_channel", "Default Channel", "For Generic notifications"};
    Notifications::AddChannel(channel);
    Notifications::Schedule({channel.id, AsWritten(titleOverride.empty() ? Words("local_notif_name") : titleOverride),
                             AsWritten(notificationText), app_icon_small, app_icon_large,
                             time.ToUtc().UnixMilliseconds(), ToJson(*record).Write()});
    if (!_notifs) _notifs = New<LocalNotificationDataStorageMinimal>();
    _notifs->Notifications.Add(record);
}

void LocalNotificationManager::ClearNotifications() { Notifications::CancelAll(); }
std::string LocalNotificationManager::GetLastNotifacion() { return Notifications::openedBy; }

static void RemindOfBuildings(LocalNotificationManager& reminders, const List<Ref<Velmo::Building>>& working) {
    const std::string key = "notif_building_process";
    for (auto& building : working) {
        bool isUpgrade = building->upgradeProcess->IsUpgrade();
        std::string text = Words(key + (isUpgrade ? "_upgrade" : "_construction"), building->buildingData->Name());
        reminders.ScheduleNotification("", text, building->upgradeProcess->secondsLeft(), key + "_type",
                                       Words(key + (isUpgrade ? "_title" : "_title_construction")));
    }
}

static void Remind(LocalNotificationManager& reminders, const std::string& key, int seconds,
                   const std::string& about = "") {
    reminders.ScheduleNotification("", Words(key + "_description", about), seconds, key + "_type",
                                   Words(key + "_title"));
}

// Two hours after the builders have nothing to do.
static int WhenBuildersRest(const PlayerInfo& player, const List<Ref<Velmo::Building>>& working) {
    static constexpr int patience = 7200;
    if (player.WorkersAvailable() > 1) return patience;
    if (player.WorkersBusy() < 1) return 0;
    // With two buildings at 600 and 3000 seconds, in this order, the second counts: 3000 + 7200 =
    // 10200. With one at 600 it is 7800. A builder who is busy while the list is empty counts as
    // 0, which leaves 7200. The result depends on the order in which GetWorkingBuildings lists
    // them.
    int busy = std::min(working.Count(), 2);  // a tree is gone in no time
    return (busy ? working[busy - 1]->upgradeProcess->secondsLeft() : 0) + patience;
}

static int WhenTroopsAreReady() {
    // One reminder covers training and heroes, so the longest wait decides: 120 seconds of
    // training and a hero who needs 300 give 300. At 0 ScheduleAll leaves the reminder out.
    float longest = Managers::Recruitment()->CalculatedTotalSecondsLeftWithBoosters();
    for (auto& hero : Managers::Heroes()->ServerData)
        if (!hero->HasRecovered()) longest = std::max(longest, float(hero->TimeTillRecover()));
    return int(RoundHalfEven(longest));
}

static void RemindOfShield(LocalNotificationManager& reminders) {
    if (!UIShield::Instance || UIShield::Instance->ShieldTimeLeft < 10) return;
    int left = int(RoundHalfEven(UIShield::Instance->ShieldTimeLeft));
    // A shield with more than an hour left is announced an hour before its end: 7200 seconds give
    // 3600. With an hour or less the reminder comes at the end itself, so 3000 stays 3000.
    Remind(reminders, "notif_shield_end", left > 3600 ? left - 3600 : left);
}

// For who stays away: each time with other words than before.
static void InviteBack(LocalNotificationManager& reminders) {
    static constexpr const char* lastKey = "save_notif_absence_last_local_message";
    static constexpr int days[] = {1, 3, 7, 14, 30, 45};
    int last = engine::Settings::Int(lastKey, -1);
    for (int i = 0; i < int(std::size(days)); i++) {
        int next = last;
        while (next == last) next = Random::Shared().Range(0, 7);
        last = next;
        // The drawn number picks the text by letter: 2 gives absence_notification_c. The type
        // carries the position instead: for i = 1 the reminder is due after 3 * 86400 = 259200
        // seconds and has the type notif_absence_1_type.
        reminders.ScheduleNotification("", Words(std::string("absence_notification_") + char('a' + next)),
                                       days[i] * 86400, Format("{0}_{1}_type", "notif_absence", i),
                                       Words("notif_absence_title"));
    }
    engine::Settings::SetInt(lastKey, last);
}

static void ScheduleAll(LocalNotificationManager& reminders) {
    auto& wanted = SystemController::Settings->notifications;
    // The old records go first and _notifs starts empty, so SaveNewNotifs at the end stores the
    // reminders of this absence and no earlier ones.
    NotificationAnalytics::Clear();
    reminders._notifs = New<LocalNotificationDataStorageMinimal>();
    auto working = Player::Current()->GetWorkingBuildings();
    if (wanted.constructionFinished == 1) Guard("reminders", [&] { RemindOfBuildings(reminders, working); });
    if (wanted.idleBuilders == 1)
        Guard("reminders",
              [&] { Remind(reminders, "notif_idle_workers", WhenBuildersRest(*Player::Current(), working)); });
    if (wanted.troopTrainingDone == 1)
        Guard("reminders", [&] {
            if (int seconds = WhenTroopsAreReady(); seconds >= 1) Remind(reminders, "notif_recruitment", seconds);
        });
    if (wanted.researchDone == 1)
        Guard("reminders", [&] {
            auto research = Velmo::Game::Instance->GetActiveCharacterUpgrade();
            if (research && research->IsUpgradeActive())
                Remind(reminders, "notif_research", ToInt(research->time),
                       Database::Characters()->GetCharacterData(research->unitID)->Name());
        });
    if (wanted.shieldEnd == 1) Guard("reminders", [&] { RemindOfShield(reminders); });
    Guard("reminders", [&] { InviteBack(reminders); });
    NotificationAnalytics::SaveNewNotifs(reminders._notifs);
}

static void GoAway(LocalNotificationManager& reminders) {
    // Pausing and then quitting both lead here. The flag is set before the work and lets the first
    // one through, so the reminders are not planned twice.
    if (!std::exchange(reminders._notificationsScheduled, true)) ScheduleAll(reminders);
}
static void ComeBack(LocalNotificationManager& reminders) {
    // With the flag lowered, the next pause plans anew. The records are evaluated before the
    // phone's reminders are cancelled.
    reminders._notificationsScheduled = false;
    NotificationAnalytics::CheckNotificationsOnAppOpen();
    LocalNotificationManager::ClearNotifications();
}

void LocalNotificationManager::OnFirstFrame() {
    Component::OnFirstFrame();
    // The start of the game counts as a return too: records left by the last session are evaluated
    // before a pause can replace them.
    ComeBack(*this);
    App::OnPause.Add(this, [this](bool paused) { paused ? GoAway(*this) : ComeBack(*this); });
    App::OnQuitting.Add(this, [this] { GoAway(*this); });
}

// ---- What became of them -------------------------------------------------------------------------------------------

void NotificationAnalytics::CheckNotificationsOnAppOpen() {
    auto stored = FileSaveManager::LoadSettings<LocalNotificationDataStorage>("LocalNotificationData");
    std::string opened;
    if (auto data = LocalNotificationManager::GetLastNotifacion(); !data.empty())
        Guard("the opened notification", [&] { opened = Json::Parse(data)["Id"].Text(); });
    NotificationForServerBaseContainer told;
    for (auto& reminder : stored.Notifications) {
        // A record whose time cannot be read is skipped, and so is one still ahead, since its
        // reminder was not due yet.
        auto time = DateTime::ParseGeneral(reminder->TriggerTime, DateKind::Local);
        if (!time || *time > Clock::Now()) continue;
        bool isIt = !opened.empty() && reminder->Id == opened;
        // Two building reminders share an Id. After the first match this text is empty, so the
        // first is told as opened and the second as not.
        if (isIt) opened.clear();  // one reminder was opened, not all of its kind
        told.Notifications.Add(New<NotificationForServerBase>(reminder->Id, isIt));
    }
    if (!told.Notifications.Empty() && HelloServer::Instance)
        HelloServer::Instance->LogNotifications(ToJson(told).Write());
    Clear();
}
void NotificationAnalytics::SaveNewNotifs(const Shared<LocalNotificationDataStorageMinimal>& records) {
    // The name has to be the one that CheckNotificationsOnAppOpen loads and Clear empties. The
    // pointer must not be null.
    FileSaveManager::SaveRecord(*records, "LocalNotificationData");
}
void NotificationAnalytics::Clear() { FileSaveManager::SaveSettings("", "LocalNotificationData"); }

void InhouseAnalytics::Send(const std::string& data) {
    auto request = engine::WebRequest::Post(HelloServer::LoginServer() + "/analytics/track", data);
    for (auto& [name, value] : GetHeaders()) request->SetHeader(name, value);
    request->Send([request](engine::WebRequest&) {});  // it lives until it is done
}
Map<std::string, std::string> InhouseAnalytics::GetHeaders() { return {{"Content-Type", "application/json"}}; }
