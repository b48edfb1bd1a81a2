/*
 * Lists the fields of log entries and replays for the generic JSON reading, and joins an entry's
 * three unit lists into one. The base entry refuses to name the other side; the defense and attack
 * entries answer for it.
 */
#include "game/data/records/BattleLogData.h"

#include "game/combat/sim/field/CSimulationScenario.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/market/SkinLogic.h"

// A list with BASE also takes in the parent's fields, so a change to UnitDataBase reaches both
// units and heroes.
FIELDS(BattleLogData::WeaponData, id, level)
FIELDS(BattleLogData::UnitDataBase, id, level)
FIELDS(BattleLogData::UnitData, BASE(BattleLogData_UnitDataBase), amount)
FIELDS(BattleLogData::HeroData, BASE(BattleLogData_UnitDataBase), weapon)
FIELDS(BattleLogData::UnitsData, artillery, followers, heroes)
FIELDS(BattleLogData::Squad, flag, id, name)
FIELDS(BattleLogData::UserData, avatar, avatarFrame, hqLevel, id, name, squad, costume, vipLevel)
FIELDS(BattleLogData, attacker_id, created_at, favorite, gold, id, oil, percent, rank, replayURL, can_revenge,
       is_revenge_protected, is_opponent_online, stars, units, won, costume)
FIELDS(DefenseLogData, BASE(BattleLogData), attacker, damagedBuildings)
FIELDS(AttackLogData, BASE(BattleLogData), defender, defender_id)
FIELDS(BattleReplayVillageDataJson, BASE(MultiplayerVillageDataJson), attacker, attackerHqLevel, lootResources, other,
       reply)
FIELDS(BattleReplayData, data, success)
FIELDS(BattleReplayData::DataData, actions, other, settings, village)

Shared<BattleLogData::UserData> BattleLogData::User() const { throw Error("the log entry has no other side"); }
// A new kind of log entry has to override this and User, or asking it for the opponent throws.
std::string BattleLogData::UserId() const { throw Error("the log entry has no other side"); }
List<Shared<BattleLogData::UnitDataBase>> BattleLogData::Units() const {
    List<Shared<UnitDataBase>> all;
    // An entry without units gives an empty list and doesn't fail.
    if (!units) return all;
    // The order differs from the one in UnitsData, where artillery comes first. With 2 followers,
    // 1 hero and 1 artillery unit, the hero is at position 2 and the artillery at 3. The list
    // shares the entry's objects.
    for (auto& unit : units->followers) all.Add(unit);
    for (auto& hero : units->heroes) all.Add(hero);
    for (auto& unit : units->artillery) all.Add(unit);
    return all;
}
