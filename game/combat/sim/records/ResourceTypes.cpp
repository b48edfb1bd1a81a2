/*
 * Lists the enumerator names of the resource kinds.
 */
#include "game/combat/sim/records/ResourceTypes.h"

#include "base/Base.h"

// The place in the list is not the number: GearMaterialRare is at index 10 here but has the value
// 18.
ENUM(ResourceType, Cash, Flowers, Gold, Star, None, FamilyToken, CapoTags, SoldierTags, ArtileryTags,
     GearMaterialCommon, GearMaterialRare, GearMaterialEpic, GearMaterialLegendary, ChristmasClue, ChristmasBall,
     VipRewards, AbilityPoints, DoubleAbilityPoints, Power, DailyJobPoints, HolidayEvent, TechPoint, FamilyCash,
     BlackCredit, MarketCredits, MarketRuby, Vip, RankPoints, AllianceRankPoints, DontBuyVIP, Shields, Engineers)
