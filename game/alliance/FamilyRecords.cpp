/*
 * Lists the fields of the family records under the names used in server messages, and holds the
 * few rules that the records work out themselves. A member's importance comes from the role
 * definitions, a perk's state from its points and the game clock, and the right to help from the
 * helpers already listed. These rules are computed on every call and store nothing, so they follow
 * each change of the record.
 */
#include "game/alliance/FamilyRecords.h"

#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"

// The names must match the members in the header letter for letter, odd spellings such as
// doneted_troops included. A field added there has to be added here as well, and derived records
// take in the inherited names through BASE.
FIELDS(FamilyKickPermissions, limit)
FIELDS(FamilyELO, current, best)
FIELDS(FamilyMember, id, name, doneted_troops, received_troops, status, power, rank, level, avatar, avatarFrame,
       vipLevel, hasPremium, totalDonations, totalFamilyExperiance, last_login, isOnline, kickPermisions,
       headquarterLevel, joinDate)
FIELDS(FamilyPerk, id, perk_points, level, favorite, upgradeStartDate, upgradeEndDate)
FIELDS(HelpRequestMetas, id, level, type, building)
FIELDS(HelpRequest, id, userId, processId, squadId, objectMeta, totalObjectTime, helpersLimit, processStartDate,
       createdAt, message, helpers)
FIELDS(FamilyHelpReqAnsewrItem, id, timeReduced, creditReward)
FIELDS(FamilyHelpReqAnswerBase, requests)
FIELDS(CurrentBest, current, best)
FIELDS(FamilyGiftSimple, level, points)
FIELDS(FamilyGiftSpecial, startedAt, level, points)
FIELDS(PerkUpdateResponseData, level, perk_points, id, favorite, upgradeStartDate, upgradeEndDate, experiance,
       boostPrice)
FIELDS(ContractUpdateData, tierId, points)
FIELDS(FamilyUpdateResponse, userId, requestId, date, type, perkId, data, squad_id, self, processStartDate,
       processFinished, timeToReduce, contractTier, familyCashToAdd)
FIELDS(PowerUpdateData, powerChange, currentPower)
FIELDS(FamilySeenJoinRequest, invites)
FIELDS(FamilyDataEditResponse, description, min_power, type, image_icon, familyCash, techPoints, blackCredits, gift,
       specialGift, elo, power, flag, name, tag, emblem)
FIELDS(FamilyStatusChangeResponse, success, status)
FIELDS(FamilyDataBase, id, name, min_power, members, members_max, emblem, type, level, status, experiance, position,
       flag)
FIELDS(FamilyDataResponseData, BASE(FamilyDataBase), power)
FIELDS(FamilyDataJoinPower, current, best)
FIELDS(FamilyDataJoinResponseData, BASE(FamilyDataBase), power)
FIELDS(BoutiesRewardsDataItem, item, amount)
FIELDS(FamilyBountyProgress, id, current, goal, rarity, expire, items)
FIELDS(FamilyBountyData, id, locked, cooldown, easyCurrent, easyMax, mediumCurrent, mediumMax, hardCurrent, hardMax,
       activeBounty)
FIELDS(FamilyBountyContainer, list, resetTime, _chestAviable, chestProgress, chestGoal, chestClaimed)
FIELDS(FamilyBountyUpdates, id, progress, goal, chestProgress, goldCoins, marketCredits)

int FamilyMember::priority() const { return Database::Family()->GetRoleImportanceByRoleId(status); }

// The end itself no longer counts: with an end at 1000, 999 is in progress and 1000 is not. An end
// of 0, the initial value, means no upgrade is running.
bool FamilyPerk::upgradeInProgress() const { return TimeHelper::GameTimestamp() < upgradeEndDate; }
// Reaching the needed points exactly is enough: with 100 needed, 100 is true and 99 false. A perk
// without a definition never requires an upgrade.
bool FamilyPerk::upgradeRequired() const {
    auto definition = Database::Family()->GetPerkDataById(id);
    return definition && perk_points >= definition->GetNextLevelData()->perkPoints;
}

// The helpers are user ids, so this looks for the current player's own id among them.
bool HelpRequest::userHasHelped() const {
    return helpers.Any([](auto& id) { return Player::HasThisId(id); });
}
// The player must not have helped yet, must not be the one who asked, and there must be room. With
// a limit of 2, one helper leaves room and two do not; the initial limit of 0 lets nobody help.
bool HelpRequest::UserCanHelp() const {
    return !userHasHelped() && !Player::HasThisId(userId) && helpers.Count() < helpersLimit;
}
