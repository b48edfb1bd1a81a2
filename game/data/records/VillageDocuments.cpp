/*
 * Declares the fields of the village, replay, revenge and home documents, and interprets the few
 * values that need more than plain reading. Derived village types name their base, so that the
 * common fields are included. The functions below turn text and ids from these documents into the
 * world, the side of a replay and the kind of reward.
 */
#include "game/data/records/VillageDocuments.h"

#include "game/combat/sim/records/ResourceTypes.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/data/player/Player.h"
#include "game/economy/rewards/ChestItem.h"

FIELDS(ArmyUnitSyncData, slotIndex, amount, recruitTime)
FIELDS(SquadReplayData, flat, id, name)
FIELDS(MultiplayerUserPower, win, lose)
FIELDS(MultiplayerUserPowerData, current, best)
FIELDS(MultiplayerUserJson, id, name, avatar, avatarFrame, vipLevel, hasPremium, squad, power)
FIELDS(UserDataCompactModel, id, squad, avatar, avatarFrame, vipLevel, isPremium, power, name)
FIELDS(ChestItemWrapper, victory)
FIELDS(PrimaryVillageDataJson, BASE(VillageBaseJson))
FIELDS(CombatVillageDataJson, BASE(VillageBaseJson), hqDropReward, rewards, isBaseLiked)
FIELDS(MultiplayerVillageDataJson::Rank, win, lose)
FIELDS(MultiplayerVillageDataJson, BASE(CombatVillageDataJson), hqLevel, openedAt, user, power, resources, rank, state,
       unitsVisit)
FIELDS(RaidVillageDataJson, BASE(CombatVillageDataJson))
FIELDS(MissionVillageDataJson, BASE(CombatVillageDataJson), districtID, ID, honey, elixir, name, map, description, land)
FIELDS(ReplayVillageDataJson, BASE(CombatVillageDataJson), replayId, canTriggerReport, reply, resources, stars,
       attacker, defender)
FIELDS(RevengesPlayer, id, name)
FIELDS(RevengesJson, replyId, timestamp, memberId, targetPlayer, revengesMade)
FIELDS(HQDropJson, item, type, amount, rarity, weaponModelType)
FIELDS(EnvironmentPurchaseJson, hash, position, uniqueId, build_index, process_id, worker_id, endDate)
FIELDS(UnitsHomeDataSingleUnitContainer, id, amount, endDate)
FIELDS(UnitsHomeDataContainer, units, queue, waiting, levels)
FIELDS(ObstacleSpawnJson, obstacles)
FIELDS(RemoveObstacleRewardJson, reward, rewardType)

WorldId WorldIdOf(const WorldSettingsData& settings) {
    static constexpr int primary = 1, district1 = 2;
    // "District 0" gives 2 and "District 5" gives 7. Settings that are no attack mission, or name
    // another district, get the primary world.
    if (settings.IsAttackMission())
        for (int i = 0; i < 6; i++)
            if (settings.districtId == Format("District {0}", i)) return WorldId(district1 + i);
    return WorldId(primary);
}

// A replay without a defender counts as no defense.
bool ReplayVillageDataJson::IsDefenseReplay() const { return defender && Player::HasThisId(defender->id); }

ResourceType RemoveObstacleRewardJson::RewardType() const {
    // The names must match exactly, including case. "Rubies" become Gold, and an unknown or empty
    // name becomes Cash.
    return rewardType == "Flowers"      ? ResourceType::Flowers
           : rewardType == "Rubies"     ? ResourceType::Gold
           : rewardType == "MarketRuby" ? ResourceType::MarketRuby
                                        : ResourceType::Cash;
}
