#include "game/social/BattleLogManager.h"

FIELDS(BattleLogInfo, attack, defense, success, totalAttack, totalDefense)
FIELDS(BattleLogManager, json, logLimit, logs, replayData, replayJson, Indices)
OPERATIONS(BattleLogManager, Clear, Sync, Replay)

int BattleLogInfo::Count(const std::string& kind) const { return UNBUILT; }
List<Shared<BattleLogData>> BattleLogInfo::Get(const std::string& kind) const { return UNBUILT; }
Shared<BattleLogData> BattleLogInfo::Get(int index, const std::string& kind) const { return UNBUILT; }
void BattleLogManager::Clear() { UNBUILT; }
void BattleLogManager::RequestBattleLogs(bool force, const std::string& kind) { UNBUILT; }
void BattleLogManager::Sync(const std::string& text) { UNBUILT; }
List<Shared<BattleLogData>> BattleLogManager::GetLogs(const std::string& kind) const { return logs->Get(kind); }
Result<bool> BattleLogManager::FavoriteAsync(std::string id, std::string kind, bool value) { return UNBUILT; }
void BattleLogManager::OnReplay(const std::string& text, const Shared<MultiplayerUserJson>& attacker,
                                int attackerHqLevel, const Shared<MultiplayerUserResources>& loot) {
    UNBUILT;
}
void BattleLogManager::Replay() { UNBUILT; }
