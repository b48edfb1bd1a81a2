/*
 * Tells whether a VIP perk also comes without premium, by negating the answer of VipInfo.
 */
#include "game/events/live/ProgressRewards.h"

#include "game/economy/vip/VipInfo.h"

FIELDS(JobRewardsDataItem, id, amount, isPremium)
FIELDS(ProgressRewardItem, points, claimed, items)
FIELDS(ProgressInfoData, spritons, stringons, vipostipos)

bool ProgressInfoData::isHoboPerk() const { return !VipInfo::PerkIsPremiumPerk(vipostipos); }
