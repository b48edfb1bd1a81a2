/*
 * Follows the wars of the player's family through their phases and keeps the data of both teams.
 * The phase is worked out from the event's timestamps whenever somebody asks; it is not stored.
 * The manager sets one timer for the nearest change among all wars. When it fires, the manager
 * sets the next, updates badges and the home screen, closes what no longer fits the phase and asks
 * the server for fresh data. That data replaces the old as a whole, while battle messages change
 * single members through DataUpdate. The look-ups at the end find a war by id, usually
 * lastOpenedWar.
 */
#include "game/alliance/war/AllianceWar.h"

#include "game/alliance/FamilyInfo.h"
#include "game/alliance/war/AllianceWarBoard.h"
#include "game/alliance/war/CommandCenterBanners.h"
#include "game/alliance/war/PopupAllianceWarRegistrationView.h"
#include "game/alliance/war/PopupAllianceWarVideo.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/hud/HomeUI.h"
#include "game/hud/HoveringFamily.h"
#include "game/hud/HoveringPopup.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/effects/ScreenEdge.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/FamilyHideout.h"

FIELDS(AllianceWarManager_TournamentDataTimerData, start, end)
FIELDS(AllianceWarVideoCard_AllianceWarCardMeta, warId, registration, preparation, battle, results, nextRegistration,
       allianceIsReg, playerIsReg, canAttack, tournament, tournamentType)
FIELDS(AllianceWarManager_TournamentTeamData, id, name, avatar, avatarFrame, hqLevel, attacksMade, stars, percent,
       donationFull, attacked, isUnderAttack, hasPremium, vipLevel)
FIELDS(AllianceWarManager_TournamentOpponentData, name, tag, country, id, flag, team)
FIELDS(TournamentData_BonusLoot, cash, energy, chest, amount)
FIELDS(TournamentData_Score, stars, percent)
FIELDS(AllianceWarManager_TournamentData, key, warId, squadWarId, matchId, bonusLoot, team, opponent)
FIELDS(AllianceWarManager_TournamentDataWrapper, list)
FIELDS(AllianceWarManager_BonusLootUpdate, cash, energy)
FIELDS(AllianceWarManager_TournamentDataUpdateOpponent, id, stars, percent)
FIELDS(AllianceWarManager_TournamentDataUpdateUser, id, attacksMade, bonusLoot)
FIELDS(AllianceWarManager_TournamentDataUpdate, userId, opponent, user)
FIELDS(AllianceWarManager_TournamentDataUpdateWrapper, warId, type, data)
FIELDS(AllianceWarManager_SavedSelectionData, index, ally, ignoreSelection)
FIELDS(AllianceWarManager, BASE(BaseBehaviour))
OPERATIONS(AllianceWarManager, OnTimerEnded)

using Meta = AllianceWarVideoCard_AllianceWarCardMeta;
using Team = List<Shared<AllianceWarManager_TournamentTeamData>>;

Session<Shared<AllianceWarManager_SavedSelectionData>> AllianceWarManager::SavedNodeSelection;
Session<std::string> AllianceWar::lastOpenedWar;
Session<std::string> AllianceWar::lastReplayClicked;

// ---- The phases ----------------------------------------------------------------------------------------------------

static constexpr int64_t Late = 3000;  // milliseconds: by then the server has changed the phase, too
// In milliseconds, like the timestamps: 7 days of 86,400,000 each.
static constexpr int64_t Week = 604'800'000;

static bool Runs(const Shared<AllianceWarManager_TournamentDataTimerData>& phase, int64_t now) {
    // Both ends are exclusive and a missing phase does not run, so callers need not check for
    // null.
    return phase && phase->start < now && now < phase->end;
}
std::string Meta::State() const {
    // The clock is read once, so that all comparisons below speak of the same moment.
    int64_t now = TimeHelper::GameTimestamp();
    if (Runs(registration, now)) return "registration";
    // The gap between two phases has a name only here. With registration from 1000 to 2000 and
    // preparation from 3000 to 4000, 2500 gives "tournament-wait" and 3500 gives "preparation".
    if (registration && preparation && registration->end < now && now < preparation->start) return "tournament-wait";
    if (Runs(preparation, now)) return "preparation";
    if (Runs(battle, now)) return "battle";
    if (Runs(results, now)) return "results";
    // Outside all phases a tournament is inactive because it is held once, while other wars wait
    // for their next registration.
    return tournament ? "inactive" : "registration-wait";
}
bool Meta::TournamentHasEndedPrescise() const { return results && TimeHelper::GameTimestamp() >= results->end; }
int64_t Meta::NextRegistration() {
    // Used when the server has sent no date: a registration that began at 1,000,000 gives
    // 1,000,000 + 604,800,000 + 3,000 = 605,803,000. The result is kept in this object.
    // Registration must not be null, which HasValidTimeData makes sure of.
    if (nextRegistration <= 0) nextRegistration = registration->start + Week + Late;
    return nextRegistration;
}
// Returns a moment on the game clock, not the time left until it.
int64_t Meta::TimeToNextStateChange() {
    if (!HasValidTimeData()) return 0;
    // Must come before the state is read: after the results State gives "registration-wait" or
    // "inactive", and both would lead back to the start of the old registration.
    if (TournamentHasEndedPrescise()) return NextRegistration();
    std::string state = State();
    // The ended tournament has been dealt with above, so this mainly serves one whose registration
    // is still to come. If that start has passed, Refresh drops the result.
    if (state == "inactive") return registration->start + Late;
    // The prefix covers both "registration" and "registration-wait"; the last line tells them
    // apart.
    auto phase = StartsWith(state, "registration")                      ? registration
                 : state == "tournament-wait" || state == "preparation" ? preparation
                 : state == "battle"                                    ? battle
                                                                        : results;
    if (!phase) return 0;
    // Waiting ends when the phase starts, a running phase when it ends. A battle that ends at
    // 50,000 gives 53,000, and a wait for a preparation that starts at 30,000 gives 33,000.
    return (EndsWith(state, "-wait") ? phase->start : phase->end) + Late;
}
std::string Meta::CurrentStateTimestampText() const {
    static const Map<std::string, const char*> labels{{"registration", "war_reg_ends_in"},
                                                      {"registration-wait", "war_reg_starts_in"},
                                                      {"tournament-wait", "war_prep_starts_in"},
                                                      {"preparation", "war_battle_starts_in"},
                                                      {"battle", "war_ends_in"}};
    if (!HasValidTimeData()) return "";
    // Other wars begin anew right after their results.
    const char* label = labels.Get(State(), tournament && IsResults() ? "ends_in" : "war_results_ends_in");
    // Overrides the table, since after the results the countdown goes to the next registration, or
    // a tournament is simply over.
    if (TournamentHasEndedPrescise()) label = tournament ? "error_alliance_war_has_ended" : "war_reg_starts_in";
    return Words(label);
}
std::string Meta::StateName() const {
    std::string state = State();
    if (state == "inactive") return "";
    // Both waiting states share the title of the registration day. "preparation" becomes
    // "tournament_info_prep_day_title", and "results" keeps its own name.
    std::string day = state == "preparation" ? "prep" : state == "battle" || state == "results" ? state : "reg";
    return Words("tournament_info_" + day + "_day_title");
}

// ---- The two teams -------------------------------------------------------------------------------------------------

bool AllianceWarManager_TournamentData::IsUserRegistered(const std::string& id) const {
    return team.Any([](auto& member) { return Player::HasThisId(member->id); });
}
bool AllianceWarManager_TournamentData::PlayerIsRegistered(const std::string& id) const {
    return team.Any([&](auto& member) { return member->id == id; });
}
Shared<AllianceWarManager_TournamentTeamData> AllianceWarManager_TournamentData::GetPlayerTournamentTeamData(
    const std::string& id, int& index) const {
    // The index is an extra result for the caller: the place in the team, or -1 along with null.
    index = team.FindIndex([&](auto& member) { return member->id == id; });
    return index < 0 ? nullptr : team[index];
}
Shared<AllianceWarManager_TournamentTeamData> AllianceWarManager_TournamentData::GetOpponentPlayerData(
    const std::string& id, int& index) const {
    index = opponent->team.FindIndex([&](auto& member) { return member->id == id; });
    return index < 0 ? nullptr : opponent->team[index];
}
Shared<AllianceWarManager_TournamentTeamData> AllianceWarManager_TournamentData::GetUserData(
    const std::string& id) const {
    int index;
    auto member = GetPlayerTournamentTeamData(id, index);
    // The player's own team is searched first; the index is of no use here, as it doesn't say
    // which team it belongs to.
    return member ? member : GetOpponentPlayerData(id, index);
}
TournamentData_Score AllianceWarManager_TournamentData::GetTeamScore(const Team& list) const {
    TournamentData_Score score;
    for (auto& member : list) {
        score.stars += member->stars;
        score.percent += member->percent;
    }
    // Stars are added up but destruction is averaged: members with 2 stars at 80 and 1 star at 40
    // give 3 stars and 60 percent. An empty team stays at 0 instead of dividing by zero.
    if (!list.Empty()) score.percent /= float(list.Count());
    return score;
}
int AllianceWarManager_TournamentData::AttacksMade() const {
    auto own = team.Find([](auto& member) { return Player::HasThisId(member->id); });
    // A player who isn't in the team counts as having made no attacks.
    return own ? (*own)->attacksMade : 0;
}

// Applies one battle message to the members in place. It does not compare the message's war id
// with its own, so the caller must choose the right war.
void AllianceWarManager_TournamentData::DataUpdate(const Json& json) {
    auto update = FromJson<AllianceWarManager_TournamentDataUpdateWrapper>(json);
    if (!update.data) return;
    if (update.type == "start_battle") {
        // Either side can be the defender, which is why both teams are searched.
        if (auto defender = GetUserData(update.data->userId)) defender->isUnderAttack = true;
    } else if (update.type == "end_battle" && update.data->opponent && update.data->user) {
        auto& opponent = *update.data->opponent;
        auto& user = *update.data->user;
        if (auto defender = GetUserData(opponent.id)) {
            defender->isUnderAttack = false;
            // The server sends the defender's new standing, so it is assigned and not added.
            defender->stars = opponent.stars;
            defender->percent = float(opponent.percent);
        }
        if (auto attacker = GetUserData(user.id)) {
            attacker->attacksMade = user.attacksMade;
            // Loot belongs to the player alone, so attacks by other members leave it untouched.
            // Chests are not part of the update and keep their values.
            if (Player::HasThisId(user.id) && bonusLoot && user.bonusLoot) {
                bonusLoot->cash = user.bonusLoot->cash;
                bonusLoot->energy = user.bonusLoot->energy;
            }
        }
    }
    // Runs for other message types as well; only a message without data has returned before.
    if (auto board = AllianceWar::Board()) board->RefreshNodes(true);
}

// ---- The wars of the family ----------------------------------------------------------------------------------------

void AllianceWarManager::OnCreated() {
    BaseBehaviour::OnCreated();
    // The selection is static and would outlast the manager, so a new one starts without it.
    SavedNodeSelection = nullptr;
}
void AllianceWarManager::OnFrame() {
    // OnTimerEnded lowers timerActive first, so a passed moment fires once and not in each frame.
    if (timerActive && timestamp_saved > 0 && TimeUtility::TimestampReached(timestamp_saved)) OnTimerEnded();
}
void AllianceWarManager::OnWarDataReceived(const Json& json) {
    // Comes first because the windows and the board below read Data. Whoever kept a member or a
    // war from the old data holds an object that gets no more updates.
    Data = New<TournamentDataWrapper>(FromJson<TournamentDataWrapper>(json));
    OnReceivedEvents();  // they have come with it
    auto registered = GameUI::GetWindow<PopupAllianceWarRegistrationView>();
    if (registered && registered->isOpen()) registered->Refresh();
    if (auto board = AllianceWar::Board()) board->RefreshNodes(true);
    auto wars = GameUI::GetWindow<PopupAllianceWarVideo>();
    // The window can exist before its view does, so IsReady is asked first.
    if (auto view = wars && wars->IsReady ? wars->ViewInstance<UIAllianceWarVideoView>() : nullptr)
        view->CreateEventCards();
}

void AllianceWarManager::OnReceivedEvents() {
    Refresh();
    if (Player::Current()) NotificationRegistry::Instance->CheckAllianceWarNotifications();
    PointToWar();
    if (CommandCenterBanners::Instance) CommandCenterBanners::Instance->Refresh();
}
void AllianceWarManager::Refresh() {
    auto events = GameEvents::WarEvents();
    // Without events a timer that is already running stays as it is.
    if (events.Empty()) return;
    int64_t now = TimeHelper::GameTimestamp(), next = 0;
    for (auto& event : events) {
        auto meta = event->GetMeta<Meta>();
        int64_t change = meta && meta->HasValidTimeData() ? meta->TimeToNextStateChange() : 0;
        // Keeps the earliest moment still ahead. With now at 6000 and changes at 5000, 9000 and
        // 8000, the timer is set to 8000. Unknown times are 0 and drop out the same way.
        if (change > now && (next == 0 || change < next)) next = change;
    }
    // Also stops the old timer if no war has a change ahead.
    timerActive = next > 0;
    if (timerActive) RunTimer(next);
}
void AllianceWarManager::RunTimer(int64_t timestamp) {
    timestamp_saved = timestamp;
    timerActive = true;
}

static void LeaveBoard() {
    // Windows go first, as they may still show things of the board.
    GameUI::CloseAllWindows(false);
    AllianceWarScene::UnloadScene();
}
static void LeaveEndedWars() {
    if (AllianceWarScene::Instance && !AllianceWar::WarMeta()) LeaveBoard();  // the next one has taken its place
    for (auto& event : GameEvents::WarEvents()) {
        auto meta = event->GetMeta<Meta>();
        if (!meta) continue;
        bool hasEnded = meta->TournamentHasEndedPrescise();
        // The registry hears this at each timer for as long as the ended war is among the events,
        // not just once.
        if (hasEnded) NotificationRegistry::Instance->OnWarEnded(meta->warId);
        bool isShown = AllianceWarScene::Instance && meta->warId == AllianceWar::lastOpenedWar;
        // Only the war on the board sends the player home; another war may end without disturbing
        // him.
        if (isShown && (hasEnded || meta->IsInactive())) LeaveBoard();
    }
}
// Nobody can send defenders any more once the battles begin.
static void EndDonations() {
    auto popup = HoveringPopups::TroopDonations();
    bool isOpen = popup && popup->IsOpen && popup->hoverType == HoveringTroopDonations_Type::AllianceWar;
    // Fetched only for an open war popup. If the event of the war is gone, this leaves the popup
    // alone.
    auto meta = isOpen ? AllianceWar::WarMeta() : nullptr;
    if (meta && !meta->IsPreparation()) popup->Close();
}
void AllianceWarManager::OnTimerEnded() {
    // Lowered before Refresh, which raises it again if another change lies ahead. The other order
    // would switch off the new timer.
    timerActive = false;
    Refresh();
    NotificationRegistry::Instance->CheckAllianceWarNotifications();
    PointToWar();
    EndDonations();
    LeaveEndedWars();
    // The server says who the opponent is, what was won, and when the next war begins.
    if (auto connector = Network::Connector(); connector && Player::hasFamily()) connector->Send("AllianceWar/State");
}
void AllianceWarManager::PointToWar() {
    // The home screen may not exist, for instance while another scene is shown; the next call sets
    // the light.
    auto home = HudManager::Instance ? HudManager::Instance->Home.Get() : nullptr;
    if (home && home->allianceWar) home->allianceWar->OnManageIndicator(AllianceWar::IsCalling());
}
void AllianceWarManager::ResetTournamentDataToNull() {
    // Empties the list but keeps the wrapper, so look-ups find no war instead of no data.
    if (Data) Data->list.Clear();
}

// ---- Look-ups ------------------------------------------------------------------------------------------------------

Shared<EventDataModels_Event> AllianceWar::GetAllianceWarEventData(const std::string& warId) {
    for (auto& event : GameEvents::WarEvents())
        if (event->meta["warId"].Text() == warId) return event;
    return nullptr;
}
Shared<Meta> AllianceWar::GetAllianceWarMeta(const std::string& warId) {
    auto event = GetAllianceWarEventData(warId);
    return event ? event->GetMeta<Meta>() : nullptr;
}
Shared<AllianceWarManager_TournamentData> AllianceWar::GetAllianceWarData(const std::string& id) {
    auto wars = Managers::AllianceWars();
    // Null if the manager, its data or the war is missing; callers such as TellBoard rely on this.
    auto war = wars && wars->Data ? wars->Data->list.Find([&](auto& each) { return each->warId == id; }) : nullptr;
    return war ? *war : nullptr;
}
Shared<FamilyDatabase_FamilyWarsStructureData> AllianceWar::GetAllianceWarLocalData(const std::string& key) {
    return Database::Family()->GetCurrentWarData(key);
}
Shared<FamilyDatabase_Loot> AllianceWar::GetAllianceWarLootData(int level) {
    return Database::Family()->GetCurrentLootData(level);
}
bool AllianceWar::HasAccessToRegister() {
    // Only the first entry of the wars decides which family roles may register.
    auto wars = Database::Family()->warsContainer;
    return Player::hasFamily() && wars && !wars->data.Empty() &&
           wars->data.First()->GetRoles().Contains(Player::getMyStatusInFamily());
}
Shared<EventDataModels_Event> AllianceWar::CallingWar() {
    auto hideout = As<FamilyHideout>(FamilyInfo::Hideout());
    if (!hideout || !hideout->IsRepaired()) return nullptr;  // then all wars are locked
    // The first war that fits wins. The family and the player must both be registered, and
    // canAttack must hold even during preparation.
    for (auto& event : GameEvents::WarEvents()) {
        auto meta = event->GetMeta<Meta>();
        if (meta && (meta->IsPreparation() || meta->IsBattle()) && meta->allianceIsReg && meta->playerIsReg &&
            meta->canAttack)
            return event;
    }
    return nullptr;
}
Ptr<AllianceWarBoard> AllianceWar::Board() {
    // Null whenever the war scene is not loaded, which is why data updates can arrive at any time
    // and just skip the drawing.
    return AllianceWarScene::Instance ? AllianceWarScene::Instance->board : nullptr;
}
bool AllianceWar::OpenWar(Ptr<UIWindow> from) {
    auto popup = GameUI::GetWindow<PopupAllianceWarVideo>();
    // Coming from another window, the popup opens at the end of the change between them; otherwise
    // it opens at once.
    if (from)
        from->GoTo(popup, from, [popup] { popup->CleanOpen(); });
    else
        popup->CleanOpen();
    return true;
}
