/*
 * Lists for FIELDS the members of each struct that a battle's reply is made of, from loot and
 * shields to the state of heroes and artillery afterwards; there is no logic beyond these lists.
 */
#include "game/combat/flow/CombatReplies.h"

#include "game/data/player/PlayerInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/economy/rewards/ChestItem.h"

// A member renamed in its struct has to be renamed here too. The four names of RewardLimitData
// appear again in QuickCombatParseHelp, so both lists need the change.
FIELDS(Loot, money, energy, sapphire)
FIELDS(CombatShield, expireAt, type)
FIELDS(RewardLimitData, rewardsLimitEnabled, rewardsLimit, rewardsLimitMax, rewardsReset)
FIELDS(QuickCombatParseSquad, id, name)
FIELDS(QuickCombatParseHelpPlayer, id, name, avatar, power, squad)
FIELDS(QuickCombatParseUnit, id, amount, level)
FIELDS(QuickCombatParseCapo, id, level, weaponId, weaponLevel)
FIELDS(QuickCombatParseHelp, id, canRevenge, hasReplay, stars, percent, attackWon, date, honey, power, rank, attacker,
       defender, artillery, followers, heroes, topRank, stolenResources, briefcaseWheel, rewards, rubies, cash, energy,
       rewardsLimitEnabled, rewardsLimit, rewardsLimitMax, rewardsReset, simulatedHash, debugHash, shield)
FIELDS(HeroStatAfterBattle, id, level, hp_left, heal_time, healEndsAt)
FIELDS(ArtilleryStatAfterBattle, id, level, heal_time)
FIELDS(StatsAfterBattle, success, heroes, artillery)
FIELDS(Token, token, type)
FIELDS(Chest, honey, crystal, gem, division_id, league_id, tokens)
FIELDS(BattleReplyData, chest, rewardDrop)
