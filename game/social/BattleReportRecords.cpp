/*
 * Binds the report records to their field names, and builds from a report's hero the fuller record
 * that the hero views work with. It also decides whether an opponent can still be reported.
 */
#include "game/social/BattleReportRecords.h"

#include "game/combat/sim/records/UnitRecords.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/records/VillageDocuments.h"

FIELDS(SquadData, name, id)
FIELDS(UnitReportData, id, level, amount, type)
FIELDS(HeroReportData, id, level, weaponId, weaponLevel, torsoId, torsoLevel, legsId, legsLevel)
FIELDS(BattleReportData, id, attacker, defender, percent, power, stars, userHasShield, artillery, followers, heroes,
       attackerSquad, honey, flowers, attackWon, date, is_attack, canRevenge, revengeReason, replayVersion, hasReplay,
       seen, rank, reported, reportExpire, topRank)
FIELDS(BattleReports, defense, attack)

Shared<HeroInstanceInfo> HeroReportData::ToInstanceInfo() const {
    auto hero = New<HeroInstanceInfo>();
    hero->id = id;
    hero->level = level;
    // HeroReportData has no ability to copy, so each hero gets this fixed id.
    hero->abilityId = 2;
    // A container is made even for piece id 0, so weapon, torso and legs are not null afterwards.
    auto piece = [](int piece, int pieceLevel, CapoAttachmentType type) {
        auto container = New<HeroInstanceInfo::AttachmentContainer>();
        container->id = piece;
        container->level = pieceLevel;
        container->type = type;
        return container;
    };
    hero->weapon = piece(weaponId, weaponLevel, CapoAttachmentType::WEAPON);
    hero->torso = piece(torsoId, torsoLevel, CapoAttachmentType::TORSO);
    hero->legs = piece(legsId, legsLevel, CapoAttachmentType::LEGS);
    return hero;
}
bool BattleReportData::CanReport(const Shared<BattleReportData>& data) {
    // Null is tested first, as the rest reads the report. The last second still counts: 0 seconds
    // left gives true, -1 gives false.
    return data && !data->reported && TimeUtility::SecondsUntil(data->reportExpire) >= 0;
}
