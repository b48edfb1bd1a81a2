#pragma once
#include "game/Game.h"

struct HeroInstanceInfo;
struct UserDataCompactModel;

// Reports of battles, with the names that the server's messages use.

struct SquadData {
    std::string name, id;
};
struct UnitReportData {
    int id = 0, level = 0, amount = 0;
    std::string type;
};
struct HeroReportData {
    int id = 0, level = 0;
    int weaponId = 0, weaponLevel = 0;
    int torsoId = 0, torsoLevel = 0;
    int legsId = 0, legsLevel = 0;

    Shared<HeroInstanceInfo> ToInstanceInfo() const;
};

struct BattleReportData {
    std::string id;
    Shared<UserDataCompactModel> attacker, defender;
    int percent = 0;
    int power = 0;
    int stars = 0;
    bool userHasShield = false;
    List<Shared<UnitReportData>> artillery, followers;
    List<Shared<HeroInstanceInfo>> heroes;
    Shared<SquadData> attackerSquad;
    int honey = 0, flowers = 0;
    bool attackWon = false;
    int64_t date = 0;
    bool is_attack = false;  // told by the list that it came in
    bool canRevenge = false;
    std::string revengeReason;
    std::string replayVersion;
    bool hasReplay = false;
    bool seen = false;
    int rank = 0;
    bool reported = false;
    int64_t reportExpire = 0;
    bool topRank = false;

    // Whether the opponent may still be reported. None may not.
    static bool CanReport(const Shared<BattleReportData>& data);
};

struct BattleReports {
    List<Shared<BattleReportData>> defense, attack;
};
