/*
 * Plain records with default values, so a member that nobody fills stays 0, false, empty or null.
 * QuickCombatParseHelp gathers one battle: both players, the troops, the loot and the reward
 * limits. StatsAfterBattle lists recovery times, and BattleReplyData pairs a chest with dropped
 * rewards. Members held through Shared start as null and need a check before use.
 */
#pragma once
#include "game/Game.h"

// Names alone are enough for the Shared pointers below; code that reads members of these types
// needs their full definitions.
struct BingoWheel;
struct ChestItem;
struct HomeDataJson_TopRankData;

// What the server answers to the report of a battle.

struct Loot {
    int money = 0;
    int energy = 0;
    int sapphire = 0;
};
struct CombatShield {
    int64_t expireAt = 0;  // Unix milliseconds
    std::string type;
};
struct RewardLimitData {
    bool rewardsLimitEnabled = false;
    int rewardsLimit = 0;  // rewards left today
    int rewardsLimitMax = 0;
    int64_t rewardsReset = 0;  // Unix milliseconds
};
struct QuickCombatParseSquad {
    std::string id;
    std::string name;
};
struct QuickCombatParseHelpPlayer {
    std::string id;
    std::string name;
    std::string avatar;
    int power = 0;
    Shared<QuickCombatParseSquad> squad;
};
struct QuickCombatParseUnit {
    std::string id;
    int amount = 0;
    int level = 0;
};
struct QuickCombatParseCapo {
    std::string id;
    int level = 0;
    int weaponId = 0;
    int weaponLevel = 0;
};
struct QuickCombatParseHelp {
    std::string id;
    bool canRevenge = false;
    bool hasReplay = false;
    int stars = 0;
    int percent = 0;
    bool attackWon = false;
    int64_t date = 0;
    int honey = 0;
    int power = 0;
    int rank = 0;  // the change of rank points
    Shared<QuickCombatParseHelpPlayer> attacker;
    Shared<QuickCombatParseHelpPlayer> defender;
    List<QuickCombatParseUnit> artillery;
    List<QuickCombatParseUnit> followers;
    List<QuickCombatParseCapo> heroes;
    Shared<HomeDataJson_TopRankData> topRank;
    Shared<Loot> stolenResources;
    List<Shared<BingoWheel>> briefcaseWheel;
    List<Shared<ChestItem>> rewards;
    int rubies = 0;
    int cash = 0;
    int energy = 0;
    // Same names, types and defaults as in RewardLimitData, but held flat, so copying between the
    // two goes member by member.
    bool rewardsLimitEnabled = false;
    int rewardsLimit = 0;
    int rewardsLimitMax = 0;
    int64_t rewardsReset = 0;
    std::string simulatedHash;
    std::string debugHash;
    Shared<CombatShield> shield;
};

// How long heroes and machines recover after a battle.
struct HeroStatAfterBattle {
    int id = 0;
    int level = 0;
    int hp_left = 0;
    int heal_time = 0;       // seconds
    // Another unit than heal_time: a duration of 90 there is 90000 here.
    int64_t healEndsAt = 0;  // Unix milliseconds
};
struct ArtilleryStatAfterBattle {
    // Text, while a hero's id above is a number.
    std::string id;
    int level = 0;
    int heal_time = 0;
};
struct StatsAfterBattle {
    // Starts as false, so an unfilled record doesn't pass for a success.
    bool success = false;
    List<HeroStatAfterBattle> heroes;
    List<ArtilleryStatAfterBattle> artillery;
};

struct Token {
    int token = 0;
    std::string type;
};
struct Chest {
    int honey = 0;
    int crystal = 0;
    int gem = 0;
    int division_id = 0;
    int league_id = 0;
    List<Token> tokens;
};
struct BattleReplyData {
    Shared<Chest> chest;
    List<Shared<ChestItem>> rewardDrop;
};
