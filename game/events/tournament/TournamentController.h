#pragma once
#include "game/alliance/war/AllianceWar.h"

struct PopupAllianceWarReplays_AllianceWarBattleReportDataList;
struct ShowdownEventData_Reward;
namespace SoloTournament {
class Board;
struct Results;
}  // namespace SoloTournament

namespace SoloTournament {
enum class State { None = 0, LookingForOpponents = 1, Battle = 2, Results = 3 };

// ---- What the server sends

struct TournamentModel_User : AllianceWarManager_TournamentTeamData {
    int cash = 0;  // taken from this player, as stars and percent
    int energy = 0;
};
struct TournamentModel_LeaderUser {
    std::string userId;
    int stars = 0;
    float percent = 0;
    int time = 0;
};
struct TournamentModel {
    using User = TournamentModel_User;
    using LeaderUser = TournamentModel_LeaderUser;

    std::string id;
    bool inGrace = false;  // the battles are over
    int64_t matchmakingStartedAt = 0;
    int64_t endsAt = 0;
    int userCount = 0;
    List<Shared<TournamentModel_User>> users;  // with the player
    List<Shared<TournamentModel_LeaderUser>> leaderboard;
    bool paid = false;
};

struct Results_Item {
    std::string id;
    int stars = 0;
    int cash = 0;
    int energy = 0;
    float percent = 0;
};
struct Results {
    using Item = Results_Item;

    List<Shared<Results_Item>> list;  // the first place first
};
struct Replays {
    List<Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>> list;
};

// ---- The rules

struct Config_Settings {
    int players = 0;  // with the player
    int time = 0;
    int gracePeriod = 0;  // seconds
    int entryTokens = 0;
    int arenaTournamentCount = 0;
    int64_t arenaTournamentCounterCooldown = 0;
};
struct Config_Loot {
    int hqLevel = 0;
    int cash = 0;
    int energy = 0;
};
struct Config_Rewards {
    int place = 0;
    int lootPercent = 0;
    int modifier = 0;
    int coins = 0;
};
struct Config_Item {
    int item = 0;
    int amount = 0;
};
struct Config_Place {
    int place = 0;
    List<Shared<Config_Item>> items;
};
struct Config {
    using Settings = Config_Settings;
    using Loot = Config_Loot;
    using Rewards = Config_Rewards;
    using Item = Config_Item;
    using Place = Config_Place;

    Shared<Config_Settings> config;
    List<Shared<Config_Loot>> loot;
    List<Shared<Config_Rewards>> rewards;
    List<Shared<ShowdownEventData_Reward>> arenaSeason;  // prizes of tournaments with an entry cost
};

// A short contest: everybody of a small group attacks all others once.
class TournamentController : public BaseBehaviour {
public:
    Shared<TournamentModel> data;
    float _timer = 0;
    bool needToJoinRoom = false;
    static Session<int> EndsIn;  // seconds; 0: nothing runs
    static Session<std::string> CachedOpponentId;
    static Session<bool> InChatRoom;
    static Lasting<Event<>> DataUpdateEvent, BattlePhaseEnded, TournamentEndedEvent;
    static constexpr const char* Coin = "25";  // an item
    static constexpr const char* BattleEndLabel = "solo_battle_ends_in";
    static constexpr const char* ResultsEndLabel = "solo_results_ends_in";

    static Shared<Config> ConfigData();
    static Ptr<SoloTournament::Board> Board();
    static std::string ChatRoomID();
    static Shared<TournamentModel> Data();
    static void SetData(const Shared<TournamentModel>& record, bool forceInit = false);
    static State CurrentState();
    static bool IsLookingForOpponents() { return Data() && CurrentState() == State::LookingForOpponents; }
    static const char* PhaseLabel();  // what ends next
    static int64_t PhaseEnd();
    static const char* Name(bool paid) { return paid ? "champions_tournament" : "solo_tournament"; }
    static int AttacksMade();
    static Shared<TournamentModel_User> GetUserData(const std::string& userId);
    static void SetBattleResultData(int stars, int percent, int cash, int energy);
    static List<Shared<TournamentModel_LeaderUser>> Standings();  // the best first
    static int GetPlaceForUser(const std::string& userId);
    static Shared<Config_Rewards> GetRewardsForPlace(int place);
    static Shared<Config_Loot> GetLootForCoreLevel(int hqLevel);
    static Shared<Config_Loot> GetCurrentLoot();  // that was taken from the opponents
    static Shared<Config_Loot> LootShare();       // what the player's place leaves of it
    static void OnJoinRoom(const std::string& roomId);
    static void OnLeaveRoom(const std::string& roomId);
    static void ForceEndTournament();
    void JoinRoomWhenReady();  // once the chat knows the player
    void TestLeaveRoom();
    void GoHome();

    void OnFrame() override;
};
}  // namespace SoloTournament
