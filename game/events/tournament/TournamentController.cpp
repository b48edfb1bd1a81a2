#include "game/events/tournament/TournamentController.h"

#include "game/alliance/war/AllianceWarRegistration.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/events/live/EventData.h"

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
FIELDS(Config_Rewards, place, lootPercent, modifier)
FIELDS(Config_Item, item, amount)
FIELDS(Config_Place, place, items)
FIELDS(Config, config, loot, rewards, arenaSeason)
FIELDS(TournamentController, BASE(BaseBehaviour))
OPERATIONS(TournamentController, TestLeaveRoom, GoHome)

Session<std::string> TournamentController::CachedOpponentId;
Lasting<Event<>> TournamentController::DataUpdateEvent;
Lasting<Event<>> TournamentController::BattlePhaseEnded;
Lasting<Event<>> TournamentController::TournamentEndedEvent;
Ptr<SoloTournament::Board> TournamentController::Board() { return UNBUILT; }
void TournamentController::SetData(const Shared<TournamentModel>& record, bool forceInit) { UNBUILT; }
State TournamentController::CurrentState() { return UNBUILT; }
int TournamentController::AttacksMade() { return UNBUILT; }
Shared<TournamentModel_User> TournamentController::GetUserData(const std::string& userId) { return UNBUILT; }
void TournamentController::SetBattleResultData(int stars, int percent, int cash, int energy) { UNBUILT; }
int TournamentController::GetPlaceForUser(const std::string& userId) { return UNBUILT; }
Shared<Config_Rewards> TournamentController::GetRewardsForPlace(int place) { return UNBUILT; }
Shared<Config_Loot> TournamentController::GetLootForCoreLevel(int hqLevel) { return UNBUILT; }
Shared<Config_Loot> TournamentController::GetCurrentLoot() { return UNBUILT; }
void TournamentController::OnJoinRoom(const std::string& roomId) { UNBUILT; }
void TournamentController::OnLeaveRoom(const std::string& roomId) { UNBUILT; }
void TournamentController::ForceEndTournament() { UNBUILT; }
void TournamentController::TestLeaveRoom() { UNBUILT; }
void TournamentController::GoHome() { UNBUILT; }
void TournamentController::OnFrame() { UNBUILT; }

}  // namespace SoloTournament

namespace SoloTournament {
Session<int> TournamentController::EndsIn = 0;
Session<bool> TournamentController::InChatRoom = false;

Shared<Config> TournamentController::ConfigData() { return ::Database::PlayerDatabase()->soloTournament; }
Shared<TournamentModel> TournamentController::Data() { return Velmo::Game::Instance->SoloTournament->data; }
std::string TournamentController::ChatRoomID() { return "solo-tournament:" + Data()->id; }
}  // namespace SoloTournament
