#pragma once
#include "game/combat/sim/records/UnitRecords.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "server/core/ServerPlayer.h"

// A battle that the player fights now. The base stands in the table `battle`, as it was sent.
struct OpenBattle {
    std::string id;        // empty: none
    std::string kind;      // "ranked", "revenge", "mission", "defense", "tournament", "war"
    std::string opponent;  // a player, or a mission's id
    int64_t openedAt = 0;
    int64_t begunAt = 0;        // when its time began to run, with or without soldiers
    int64_t startedAt = 0;      // when the first lines came
    std::string state;          // the army as it was then, as the simulation reads it
    Json settings;              // `WorldSettingsData`
    std::string waves;          // `DefenseDeployStructure`, when the player defends
    List<std::string> actions;  // as they came in
    List<CharacterInfo> used;
    std::string avenges;  // the lost defence, of the player or of somebody in the family
};
struct BattleState {
    OpenBattle open;
    std::string lastId, lastAnswer;  // a report that comes twice gets the same answer
    List<std::string> lastOpponents;
    std::string unseen;  // found and paid for, but told too late; the next search brings him, for nothing
    int64_t dailyReset = 0;
    int dailyStars = 0, dailyPrizes = 0;
    int won = 0, held = 0;  // attacks, and defences against others
    int stars = 0;          // of all attacks and missions
    int64_t nextRaid = 0;   // when a neighbour may attack this player again
    int64_t toldAt = 0;     // older attacks were shown to the player
};

// What the simulation said of a battle.
struct BattleResult {
    std::string battle;  // its id
    int stars = 0, percent = 0;
    Json packet;
};

struct Request;

struct Battles {
    // The player's base as an attacker gets it.
    static Json VillageOf(ServerPlayer& player, int attackerRank);
    // In a war or tournament its storages hold what that sets ("cash", "energy"), whatever lies in them.
    static void SetLoot(Json village, const Json& loot);
    // The base as the attacker gets it, with the army that it may send there.
    static Json ForAttacker(ServerPlayer& player, Json village);
    static Json ForGuest(Json village, bool isFriend);  // who only looks; friends see its traps
    // The client has its home and shows the attacks that came with it. Until then each start brings them again.
    static void Told(ServerPlayer& player) { player.Edit<BattleState>().toldAt = player.Now(); }
    // What a family's members lost in the last days, and who of them has avenged it.
    static Json DefeatsOf(Realm& realm, const std::string& family);
    static bool HasReplay(const Json& summary);  // where nobody was sent there is nothing to see
    // Ends the battle that is still open by what is known of it. Whoever limits battles does it before counting them.
    static void EndOpen(ServerPlayer& player);
    // Opens a battle against a base; an older one that is still open ends first.
    static void Open(ServerPlayer& player, const std::string& kind, const std::string& opponent, const Json& village,
                     const WorldSettingsData& settings = WorldSettingsData::DefaultMultiplayer(),
                     const std::string& waves = "");

    // The check of a reported battle, to be run beside the server, and what it found.
    static std::function<std::string()> Check(ServerPlayer& player, const Json& report, const std::string& kind);
    static BattleResult Read(const std::string& packet);
    // Ends the player's battle with that result. A report that comes again gets the same answer.
    static Json Finish(Request& request, const std::string& packet);
    // The kept answer when this battle has ended meanwhile; none when it is still to be concluded.
    static Json AnswerAgain(ServerPlayer& player, const std::string& battle);
    // Takes what the battle cost: units and the heroes' health. Returns the heroes as answers carry them.
    static Json PayForBattle(ServerPlayer& player, const BattleResult& result);
    static Json WoundHeroes(ServerPlayer& player, const Json& hurt);  // those who fought, as a report lists them
    // A battle between two players of whom neither is there; the attacker plays by itself.
    static void Raid(ServerPlayer& attacker, ServerPlayer& defender);
    static void Raid(ServerPlayer& attacker, ServerPlayer& defender, const std::string& kind, const Json& village);
    static void Close(ServerPlayer& player, const Json& answer);  // keeps the answer for a second report
    // What the login says to somebody whose base is being attacked: how long to wait, and for whom. Else none.
    static Json AttackOn(ServerPlayer& player);
};
