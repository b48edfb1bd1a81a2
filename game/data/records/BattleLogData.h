/*
 * Describes battles after the fact: entries of the log and downloaded replays. A log entry is a
 * base record with two kinds, one for attacks suffered and one for attacks made, and User and
 * UserId give the opponent whichever kind it is. Units are likewise read through a common base, so
 * that a list can mix counted troops with single heroes. The parts of an entry are types of their
 * own, which the entry takes in under shorter names.
 */
#pragma once
#include "game/combat/sim/field/CSimulationScenario.h"
#include "game/data/records/VillageDocuments.h"

class CSimulationScenario;

// Only shared pointers to it are held here, so the name is enough.
struct EquippedItemData;

struct BattleLogData_WeaponData {
    int id = 0;
    int level = 0;
};
struct BattleLogData_UnitDataBase {
    int id = 0;
    int level = 0;

    // Units and heroes are kept together through pointers to this type, so its destructor has to
    // be virtual.
    virtual ~BattleLogData_UnitDataBase() = default;
    // Tells by its return value whether this kind of unit has a number at all, so callers of Units
    // needn't cast to find out.
    virtual bool TryGetAmount(int& amount) const = 0;
};
struct BattleLogData_UnitData : BattleLogData_UnitDataBase {
    int amount = 0;

    // The parameter is not called amount as in the base, because that name would hide the field to
    // be read.
    bool TryGetAmount(int& result) const override {
        result = amount;
        return true;
    }
};
struct BattleLogData_HeroData : BattleLogData_UnitDataBase {
    Shared<BattleLogData_WeaponData> weapon;

    bool TryGetAmount(int& result) const override {
        // Set although the answer is false, so a caller that only looks at the number sees 0 and
        // not a leftover value.
        result = 0;
        return false;
    }
};
struct BattleLogData_UnitsData {
    List<Shared<BattleLogData_UnitData>> artillery;
    List<Shared<BattleLogData_UnitData>> followers;
    List<Shared<BattleLogData_HeroData>> heroes;
};
struct BattleLogData_Squad {
    std::string flag;
    std::string id;
    std::string name;

    // The values go in by position and all three are texts, so a wrong order would still compile.
    Shared<SquadReplayData> To() const { return New<SquadReplayData>(SquadReplayData{flag, id, name}); }
};
struct BattleLogData_UserData {
    std::string avatar;
    std::string avatarFrame;
    int hqLevel = 0;
    std::string id;
    std::string name;
    Shared<BattleLogData_Squad> squad;
    List<Shared<EquippedItemData>> costume;
    int vipLevel = 0;
};

// One entry of the battle log.
struct BattleLogData {
    using WeaponData = BattleLogData_WeaponData;
    using UnitDataBase = BattleLogData_UnitDataBase;
    using UnitData = BattleLogData_UnitData;
    using HeroData = BattleLogData_HeroData;
    using UnitsData = BattleLogData_UnitsData;
    using Squad = BattleLogData_Squad;
    using UserData = BattleLogData_UserData;

    std::string attacker_id;
    std::string created_at;
    bool favorite = false;
    int gold = 0;
    std::string id;
    int oil = 0;
    int percent = 0;
    int rank = 0;
    std::string replayURL;
    bool can_revenge = false;
    bool is_revenge_protected = false, is_opponent_online = false;
    int stars = 0;
    // May be null; Units copes with that, but direct readers have to check.
    Shared<UnitsData> units;
    bool won = false;
    List<Shared<EquippedItemData>> costume;

    virtual ~BattleLogData() = default;
    // The other side; a plain entry has none, and asking fails.
    virtual Shared<UserData> User() const;
    virtual std::string UserId() const;
    List<Shared<UnitDataBase>> Units() const;  // followers, heroes, artillery
};
struct DefenseLogData : BattleLogData {  // an attack suffered
    Shared<UserData> attacker;
    List<std::string> damagedBuildings;

    // Null as long as the entry has no attacker record.
    Shared<UserData> User() const override { return attacker; }
    // Taken from the base's field and not from the attacker record, so the id is there even while
    // that record is null.
    std::string UserId() const override { return attacker_id; }
};
struct AttackLogData : BattleLogData {  // an attack made
    Shared<UserData> defender;
    // The base only has the attacker's id, which in an attack made is not the opponent's. This
    // kind therefore brings its own field.
    std::string defender_id;

    Shared<UserData> User() const override { return defender; }
    std::string UserId() const override { return defender_id; }
};

// The village as it was attacked, together with who attacked it and what could be looted.
struct BattleReplayVillageDataJson : MultiplayerVillageDataJson {
    Shared<MultiplayerUserJson> attacker;
    int attackerHqLevel = 0;
    Shared<MultiplayerUserResources> lootResources;
    Shared<CSimulationScenario::ScenarioData> other;
    std::string reply;
};
struct BattleReplayData {  // a downloaded replay
    struct DataData {
        List<std::string> actions;
        Shared<CSimulationScenario::ScenarioData> other;
        // Held by value and so present from the start, whereas other and village start out null.
        WorldSettingsData settings;
        Shared<BattleReplayVillageDataJson> village;
    };
    using ReplyData = DataData;

    // Null until a replay has been read, so check it as well as success before going to the
    // village or the actions.
    Shared<DataData> data;
    bool success = false;
};
