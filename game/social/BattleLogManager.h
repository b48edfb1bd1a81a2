#pragma once
#include "game/data/records/BattleLogData.h"

// A page of the battle log, and everything that came so far.
struct BattleLogInfo {
    List<Shared<AttackLogData>> attack;
    List<Shared<DefenseLogData>> defense;
    bool success = false;
    int totalAttack = 0, totalDefense = 0;

    int Count(const std::string& kind) const;
    int Total(const std::string& kind) const;  // on the server
    List<Shared<BattleLogData>> Get(const std::string& kind) const;
    Shared<BattleLogData> Get(int index, const std::string& kind) const;
};

// Keeps the player's battle log. A kind is "attack" or "defense"; any other text fails.
class BattleLogManager : public Component {
public:
    static constexpr const char* Attack = "attack";
    static constexpr const char* Defense = "defense";
    static constexpr int MostFavorites = 3;  // of a kind

    std::string json;
    int logLimit = 20;
    Shared<BattleLogInfo> logs = New<BattleLogInfo>();
    Event<std::string, bool> onFavoriteChanged;
    Event<> onLogChanged;
    Shared<BattleReplayData> replayData;
    std::string replayJson;
    Map<std::string, int> Indices;

    void Clear();
    void RequestBattleLogs(bool force, const std::string& kind);
    void Sync(const Json& told);
    void SyncStored() { Sync(json); }
    List<Shared<BattleLogData>> GetLogs(const std::string& kind) const { return logs->Get(kind); }
    Result<bool> FavoriteAsync(std::string id, std::string kind, bool value);
    void OnReplay(const std::string& text, const Shared<MultiplayerUserJson>& attacker, int attackerHqLevel,
                  const Shared<MultiplayerUserResources>& loot);
    void Replay();
};
