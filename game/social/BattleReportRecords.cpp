#include "game/social/BattleReportRecords.h"

#include "game/combat/sim/records/UnitRecords.h"
#include "game/data/records/VillageDocuments.h"

FIELDS(SquadData, name, id)
FIELDS(UnitReportData, id, level, amount, type)
FIELDS(HeroReportData, id, level, weaponId, weaponLevel, torsoId, torsoLevel, legsId, legsLevel)
FIELDS(BattleReportData, id, attacker, defender, percent, power, stars, userHasShield, artillery, followers, heroes,
       attackerSquad, honey, flowers, attackWon, date, is_attack, canRevenge, revengeReason, replayVersion, hasReplay,
       seen, rank, reported, reportExpire, topRank)
FIELDS(BattleReports, defense, attack)

Shared<HeroInstanceInfo> HeroReportData::ToInstanceInfo() const { return UNBUILT; }
bool BattleReportData::CanReport(const Shared<BattleReportData>& data) { return UNBUILT; }
