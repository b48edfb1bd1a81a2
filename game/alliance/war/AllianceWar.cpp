#include "game/alliance/war/AllianceWar.h"

#include "game/alliance/war/AllianceWarBoard.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"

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

Session<Shared<AllianceWarManager_SavedSelectionData>> AllianceWarManager::SavedNodeSelection;
Session<std::string> AllianceWar::lastOpenedWar;
Session<std::string> AllianceWar::lastReplayClicked;

std::string AllianceWarVideoCard_AllianceWarCardMeta::State() const { return UNBUILT; }
bool AllianceWarVideoCard_AllianceWarCardMeta::TournamentHasEndedPrescise() const {
    return results && TimeHelper::GameTimestamp() >= results->end;
}
int64_t AllianceWarVideoCard_AllianceWarCardMeta::NextRegistration() { return UNBUILT; }
int64_t AllianceWarVideoCard_AllianceWarCardMeta::TimeToNextStateChange() { return UNBUILT; }
std::string AllianceWarVideoCard_AllianceWarCardMeta::CurrentStateTimestampText() const { return UNBUILT; }
std::string AllianceWarVideoCard_AllianceWarCardMeta::StateName() const { return UNBUILT; }

bool AllianceWarManager_TournamentData::IsUserRegistered(const std::string& id) const {
    return team.Any([](auto& member) { return Player::HasThisId(member->id); });
}
bool AllianceWarManager_TournamentData::PlayerIsRegistered(const std::string& id) const {
    return team.Any([&](auto& member) { return member->id == id; });
}
Shared<AllianceWarManager_TournamentTeamData> AllianceWarManager_TournamentData::GetPlayerTournamentTeamData(
    const std::string& id, int& index) const {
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
    return member ? member : GetOpponentPlayerData(id, index);
}
TournamentData_Score AllianceWarManager_TournamentData::GetTeamScore(
    const List<Shared<AllianceWarManager_TournamentTeamData>>& list) const {
    return UNBUILT;
}
int AllianceWarManager_TournamentData::AttacksMade() const { return UNBUILT; }
void AllianceWarManager_TournamentData::DataUpdate(const Json& json) { UNBUILT; }

void AllianceWarManager::OnCreated() {
    BaseBehaviour::OnCreated();
    UNBUILT;
}
void AllianceWarManager::OnFrame() { UNBUILT; }
void AllianceWarManager::OnWarDataReceived(const Json& json) { UNBUILT; }
void AllianceWarManager::Refresh() { UNBUILT; }
void AllianceWarManager::RunTimer(int64_t timestamp) {
    timestamp_saved = timestamp;
    timerActive = true;
}
void AllianceWarManager::OnTimerEnded() { UNBUILT; }
void AllianceWarManager::ResetTournamentDataToNull() {
    if (Data) Data->list.Clear();
}

Shared<AllianceWarVideoCard_AllianceWarCardMeta> AllianceWar::GetAllianceWarMeta(const std::string& warId) {
    return UNBUILT;
}
Shared<AllianceWarManager_TournamentData> AllianceWar::GetAllianceWarData(const std::string& id) { return UNBUILT; }
Shared<FamilyDatabase_FamilyWarsStructureData> AllianceWar::GetAllianceWarLocalData(const std::string& key) {
    return Database::Family()->GetCurrentWarData(key);
}
Shared<EventDataModels_Event> AllianceWar::GetAllianceWarEventData(const std::string& warId) { return UNBUILT; }
Shared<FamilyDatabase_Loot> AllianceWar::GetAllianceWarLootData(int level) {
    return Database::Family()->GetCurrentLootData(level);
}
bool AllianceWar::HasAccessToRegister() { return UNBUILT; }
Ptr<AllianceWarBoard> AllianceWar::Board() { return AllianceWarScene::Instance->board; }
bool AllianceWar::OpenWar(Ptr<UIWindow> from) { return UNBUILT; }
