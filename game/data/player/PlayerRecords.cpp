/*
 * Lists the fields of each account record for the generic JSON reading and holds the few methods
 * that need more than the record itself. Those methods ask the player database, the current player
 * or the saved settings, so the header needs none of these includes. None of them caches its
 * answer: each call looks the value up again.
 */
#include "game/data/player/PlayerRecords.h"

#include "engine/files/Settings.h"
#include "game/alliance/FamilyRecords.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/Player.h"

FIELDS(SingleBucketTest, id, version)
FIELDS(BucketTestingData, data)
FIELDS(BasicFamilyInfo, id, name)
FIELDS(AllianceInfo, BASE(BasicFamilyInfo))
FIELDS(TournamentMiniInfo, active, stage, stageEnd)
FIELDS(RankContainer, current, best)
FIELDS(PowerContainer, current, best, combat, units, building, squareRoot)
FIELDS(DailyLoginReward, configFile, streakDays, canClaim, refreshesIn)
FIELDS(VipInfoWheelTimers, free, paid)
FIELDS(VIP_Premium_Data, active, expiresAt, claimedFree, hadFreeTrial, inGracePeriod)
FIELDS(VipInfoStructure, autodeploys, points, level, streakDays, checkInAvailable, nextCheckIn, hadFreeTrial, wheel,
       premium)
FIELDS(PowerRewardRequirements, small, big)
FIELDS(AvatarData, count, resetsAt)
FIELDS(SpecialBuildingData, id, uniqueId, title)
FIELDS(SeasonRewardsData, specialBuildings, rank, localPlace, globalPlace, league, rankChanged)
FIELDS(FamilyDailyReward, canClaim, nextClaimAt, lastItemId, lastClaimed, lastAmount)
FIELDS(UserPacks, packId, expires)
FIELDS(PlayerStatsitemData, img, is_available, level)
FIELDS(OfflineVisitor::Squad, id, name)
FIELDS(OfflineVisitor::User, id, name, avatar, vipLevel, hqLevel, isPremium, squad)
FIELDS(OfflineVisitor, stars, percent, honey, flowers, power, rank, topRank, attacker, damagedBuildings)
FIELDS(OfflineDonation, userId, date, requestId, timeToReduce, objectMeta)
FIELDS(FamilyPerkDonations, count, timeout_start_date, timeout_end_date)
FIELDS(BingoWheel, stars, timeoutEndDate)
FIELDS(Banner, imageUrl, id)
FIELDS(ShopPackInfos, itemId, amount, time, packageCooldown, shieldExpired)
FIELDS(BoughtShopPacks, key, value)
FIELDS(AppTrackingPermission)

int DailyLoginReward::Week() const {
    // The day looked up is the one after the streak: with streakDays at 6 the table is asked for
    // day 7. A day for which the lookup gives null counts as week 1.
    auto reward = Database::PlayerDatabase()->GetDailyRewardForDay(ClaimableDay());
    return reward ? reward->week : 1;
}
// The flag alone isn't enough: without a family the answer is false even while canClaim is still
// set.
bool FamilyDailyReward::CanClaim() const { return Player::hasFamily() && canClaim; }

// The banner's id itself is the settings key, so the mark is kept apart from the record and
// outlives it. Another setting with the same key would collide with it.
bool Banner::IsShowed() const { return engine::Settings::Int(id) > 0; }
void Banner::SetIsShowed(bool showed) const { engine::Settings::SetInt(id, showed ? 1 : 0); }
