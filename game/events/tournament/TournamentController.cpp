/*
 * Holds the record of one tournament and derives its phase, standings and loot from it. SetData
 * stores a record, takes EndsIn from its end and raises DataUpdateEvent. OnFrame then takes whole
 * seconds off EndsIn, and CountDown turns the battle phase into the results phase and at last
 * drops the record. The queries read the stored record at every call, so they follow a change at
 * once. The chat room is named after the record's id, which ties leaving the room to the time
 * before the record goes.
 */
#include "game/events/tournament/TournamentController.h"

#include "game/alliance/war/AllianceWarRegistration.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/events/live/EventData.h"
#include "game/events/tournament/BoardScene.h"
#include "game/hud/VisitUI.h"
#include "game/net/ChatConnector.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/rules/Tournaments.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"

namespace SoloTournament {
ENUM(State, None, LookingForOpponents, Battle, Results)
FIELDS(TournamentModel_User, BASE(AllianceWarManager_TournamentTeamData), cash, energy)
FIELDS(TournamentModel_LeaderUser, userId, stars, percent, time)
FIELDS(TournamentModel, id, inGrace, matchmakingStartedAt, endsAt, userCount, users, leaderboard, paid)
FIELDS(Results_Item, id, stars, cash, energy, percent)
FIELDS(Results, list)
FIELDS(Replays, list)
FIELDS(Config_Settings, players, time, gracePeriod, entryTokens, arenaTournamentCount, arenaTournamentCounterCooldown)
FIELDS(Config_Loot, hqLevel, cash, energy)
FIELDS(Config_Rewards, place, lootPercent, modifier, coins)
FIELDS(Config_Item, item, amount)
FIELDS(Config_Place, place, items)
FIELDS(Config, config, loot, rewards, arenaSeason)
FIELDS(TournamentController, BASE(BaseBehaviour))
OPERATIONS(TournamentController, TestLeaveRoom, GoHome)

Session<std::string> TournamentController::CachedOpponentId;
// SetData raises this after storing, also for a null record, so listeners must cope with Data()
// being null.
Lasting<Event<>> TournamentController::DataUpdateEvent;
// Raised by CountDown once inGrace is set, so CurrentState already answers Results to a listener.
Lasting<Event<>> TournamentController::BattlePhaseEnded;
// CountDown raises this after the record is dropped: listeners find no tournament any more.
Lasting<Event<>> TournamentController::TournamentEndedEvent;

// SetData fills this for a full group only. While it is 0, OnFrame does not count.
Session<int> TournamentController::EndsIn = 0;
Session<bool> TournamentController::InChatRoom = false;

// ---- What is known -------------------------------------------------------------------------------------------------

Shared<Config> TournamentController::ConfigData() { return ::Database::PlayerDatabase()->soloTournament; }
Shared<TournamentModel> TournamentController::Data() { return Managers::SoloTournament()->data; }
// Needs a record, for the id is read without a test. Callers check first.
std::string TournamentController::ChatRoomID() { return "solo-tournament:" + Data()->id; }
Ptr<SoloTournament::Board> TournamentController::Board() {
    return BoardScene::Instance ? BoardScene::Instance->board : nullptr;
}

State TournamentController::CurrentState() {
    // The group must be full before a phase counts: with 5 players set and a userCount of 4 this
    // is still the search, whatever inGrace says. No record gives the same answer, which is why
    // IsLookingForOpponents tests the data as well.
    if (!Data() || Data()->userCount != ConfigData()->config->players) return State::LookingForOpponents;
    return Data()->inGrace ? State::Results : State::Battle;
}
const char* TournamentController::PhaseLabel() {
    return CurrentState() == State::Battle ? BattleEndLabel : ResultsEndLabel;
}
int64_t TournamentController::PhaseEnd() {
    // Needs a record. endsAt is in milliseconds and the grace period in seconds, so a period of
    // 600 puts the end of the battles 600000 before endsAt. The 64-bit factor keeps a long period
    // from overflowing an int. In the results phase nothing is taken off.
    return Data()->endsAt - (CurrentState() == State::Battle ? ConfigData()->config->gracePeriod * int64_t(1000) : 0);
}
int TournamentController::AttacksMade() {
    return Data() ? Data()->users.CountOf([](auto& user) { return user->attacked; }) : 0;
}

// Gives null when no record passes the test, so callers have to check the answer.
template <class Record, class Test>
static Shared<Record> First(const List<Shared<Record>>& records, Test test) {
    auto found = records.Find([&](auto& record) { return test(*record); });
    return found ? *found : nullptr;
}
Shared<TournamentModel_User> TournamentController::GetUserData(const std::string& userId) {
    return Data() ? First(Data()->users, [&](auto& user) { return user.id == userId; }) : nullptr;
}
Shared<Config_Rewards> TournamentController::GetRewardsForPlace(int place) {
    return First(ConfigData()->rewards, [&](auto& row) { return row.place == place; });
}
Shared<Config_Loot> TournamentController::GetLootForCoreLevel(int hqLevel) {
    return First(ConfigData()->loot, [&](auto& row) { return row.hqLevel == hqLevel; });
}
Shared<Config_Loot> TournamentController::GetCurrentLoot() {
    // A new object for each call, with zeros if there is no tournament. LootShare relies on this,
    // as it writes its result into it.
    auto loot = New<Config_Loot>();
    if (!Data()) return loot;
    for (auto& user : Data()->users) {
        // The player's own record holds what others took, so it is left out. Opponents with 100
        // and 250 cash give 350.
        if (user->id == Player::Current()->id) continue;
        loot->cash += user->cash;
        loot->energy += user->energy;
    }
    return loot;
}
List<Shared<TournamentModel_LeaderUser>> TournamentController::Standings() {
    if (!Data()) return {};
    auto standings = Data()->leaderboard;
    auto score = [](auto& entry) { return Rules::TournamentScore{entry->stars, entry->percent, entry->time}; };
    // The comparison is true when the first entry beats the second, which puts the best in front.
    // GetPlaceForUser depends on this order.
    standings.Sort([&](auto& a, auto& b) { return score(a).Beats(score(b)); });
    return standings;
}
// Places start at 1, so index 0 gives 1. A user who is not listed gets the last place: 5 with five
// entries, and 0 with an empty board.
int TournamentController::GetPlaceForUser(const std::string& userId) {
    auto standings = Standings();
    for (int i = 0; i < standings.Count(); i++)
        if (standings[i]->userId == userId) return i + 1;
    return standings.Count();
}
Shared<Config_Loot> TournamentController::LootShare() {
    auto loot = GetCurrentLoot();
    // A place without a reward row gives null here, and then both parts become 0 below.
    auto rewards = GetRewardsForPlace(GetPlaceForUser(Player::Current()->id));
    for (int* part : {&loot->cash, &loot->energy})
        *part = rewards ? Rules::TournamentShare(*part, rewards->lootPercent, rewards->modifier) : 0;
    return loot;
}

// ---- What changes --------------------------------------------------------------------------------------------------

void TournamentController::SetData(const Shared<TournamentModel>& record, bool forceInit) {
    // The order matters: leave the old room, store the record, set the countdown, and only then
    // tell the listeners, who read all of this back through the queries.
    auto& controller = *Managers::SoloTournament();
    // Without the record nobody could name its room any more.
    if (!record && controller.data && InChatRoom) OnLeaveRoom(ChatRoomID());
    controller.data = record;
    // This reads the record just stored. A null record counts as the search, so endsAt is read
    // only from a real one.
    if (CurrentState() != State::LookingForOpponents) {
        EndsIn = int(TimeUtility::SecondsUntil(record->endsAt));
        bool isChatReady = ChatConnector::instance && ChatConnector::instance->didAuthChat;
        // A room has to be joined again if the chat is not authenticated, even when InChatRoom is
        // set. If the chat is not ready yet, the flag stays and OnFrame tries again.
        controller.needToJoinRoom = !InChatRoom || !isChatReady;
        controller.JoinRoomWhenReady();
    }
    DataUpdateEvent.Raise();
    if (auto board = Board()) board->RefreshNodes();
}
void TournamentController::SetBattleResultData(int stars, int percent, int cash, int energy) {
    std::string own = Player::Current()->id;
    if (auto player = GetUserData(own)) player->attacksMade++;
    // CachedOpponentId must name the base that was attacked. Its record is overwritten with this
    // battle's values, and from there GetCurrentLoot and AttacksMade pick them up.
    if (auto opponent = GetUserData(CachedOpponentId)) {
        opponent->stars = stars;
        opponent->percent = float(percent);
        opponent->cash = cash;
        opponent->energy = energy;
        opponent->attacked = true;
    }
    // GetUserData copes without a record, but the leaderboard below does not. Stars are added
    // there: 4 in the standing and 3 from this battle make 7.
    if (!Data()) return;
    if (auto standing = First(Data()->leaderboard, [&](auto& entry) { return entry.userId == own; }))
        standing->stars += stars;
}

// ---- Its room in the chat ------------------------------------------------------------------------------------------

static void TellChat(const char* event, const std::string& roomId) {
    // Without a connector the message is dropped, not kept for later.
    if (ChatConnector::instance) ChatConnector::instance->Send(event, New<DataPacket>(Json::Object("type", roomId)));
}
void TournamentController::OnJoinRoom(const std::string& roomId) { TellChat("JoinRoom", roomId); }
void TournamentController::OnLeaveRoom(const std::string& roomId) { TellChat("LeaveRoom", roomId); }
void TournamentController::JoinRoomWhenReady() {
    bool isReady = ChatConnector::instance && ChatConnector::instance->didAuthChat;
    if (!needToJoinRoom || !data || !isReady) return;
    // Cleared before sending, so that one request joins once although OnFrame calls this every
    // frame.
    needToJoinRoom = false;
    OnJoinRoom(ChatRoomID());
}
void TournamentController::TestLeaveRoom() { OnLeaveRoom(ChatRoomID()); }

// ---- The end -------------------------------------------------------------------------------------------------------

static void LeaveForGood(TournamentController& controller) {
    // The room's name comes from the record, so this has to precede clearing it. Dropping
    // needToJoinRoom keeps a waiting join from outliving the tournament.
    if (controller.data) TournamentController::OnLeaveRoom(TournamentController::ChatRoomID());
    controller.data = nullptr;
    controller.needToJoinRoom = false;
}
void TournamentController::ForceEndTournament() {
    // Stops the counting in OnFrame first. Unlike the end in CountDown, this way shows no message
    // and asks for no results.
    EndsIn = 0;
    GameUI::CloseAllWindows(false);
    auto& controller = *Managers::SoloTournament();
    LeaveForGood(controller);
    TournamentEndedEvent.Clear();
    controller.GoHome();
}
// Whoever looks at an opponent's base has no way back to the board.
void TournamentController::GoHome() {
    auto hub = Velmo::Game::Instance;
    // Only a visit is ended. At home, or anywhere else that is no visit, this does nothing.
    if (!hub->activeWorldSettings().isVisit) return;
    hub->Combat()->Helper->isSoloTournamentAttack = false;
    HudManager::Instance->Visit->OnManualReturnHome();
}

// One second of the tournament. With a grace period of 60, the call that finds EndsIn at 60 ends
// the battles and leaves 59. inGrace lets that happen once. The call that finds 1 reaches 0 and
// goes on to the end.
static void CountDown(TournamentController& controller) {
    auto& data = controller.data;
    auto config = TournamentController::ConfigData();
    if (data && !data->inGrace && config->config->gracePeriod >= TournamentController::EndsIn) {
        data->inGrace = true;
        TournamentController::BattlePhaseEnded.Raise();
        if (auto board = TournamentController::Board()) board->RefreshNodes();  // nobody can be attacked any more
    }
    if (--TournamentController::EndsIn > 0) return;
    LeaveForGood(controller);
    // Follows LeaveForGood, so that a listener which asks for Data() gets null and hides what it
    // shows.
    TournamentController::TournamentEndedEvent.Raise();
    controller.GoHome();
    SystemMessages::AddMessage(Words("solo_over"));
    Tweens::After(3, &controller, [] {  // the server knows of it, too, and sends what was won
        if (auto connector = Network::Connector()) connector->Send("SoloTournament/GetResults");
    });
}
void TournamentController::OnFrame() {
    JoinRoomWhenReady();
    if (EndsIn <= 0) return;
    // After 5.4 seconds away CountDown runs five times and 0.4 stays in _timer. If EndsIn was 3,
    // it runs three times only, so the end comes once.
    _timer += Time::UnscaledDelta();
    // The phone may have been put away meanwhile. The rest counts for the next second.
    for (; _timer >= 1 && EndsIn > 0; _timer -= 1) CountDown(*this);
}

}  // namespace SoloTournament
