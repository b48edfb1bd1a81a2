#pragma once
#include "base/Base.h"
#include "game/combat/sim/records/VipRecords.h"

// What VIP levels give. The numbers travel in messages.
enum class VipPerkEnum {
    None = 0,
    CashProduction = 2,
    BuildSpeed = 3,
    CapoRecover = 5,
    SoldierTraining = 6,
    MachineryTraining = 7,
    CapoHP = 8,
    SoldierHp = 9,
    MachineryHP = 10,
    SoldierAttack = 11,
    MachineryAttack = 13,
    BuildersAvailable = 14,
    FreeSpeedUp = 15,
    ElixirProduction = 16,
    CapoAttack = 18,
    CapoResearch = 19,
    SoldierResearch = 20,
    MachineryResearch = 21,
    BlackMarketRefresh = 22,
    BlackMarketDiscount = 23,
    BlackMarketItems = 24,
    WallHP = 25,
    TrapDamage = 26,
    DefenseHP = 27,
    DefenseDamage = 28,
    PremiumBuildersAvailable = 29
};

namespace Rules {
bool IsPremiumPerk(VipPerkEnum perk);  // worth something with premium only
// A fraction, seconds or a number, whatever the perk is. Levels beyond the table count as its last.
float PerkValue(const ServerVipDataClass& vip, VipPerkEnum perk, int level, bool premium);
float PerkValue(VipPerkEnum perk, const ServerVipDataLevels& level);
int VipLevel(const ServerVipDataClass& vip, int points);
inline int Builders(int bought, int fromVip, bool premium) { return bought + fromVip + (premium ? 1 : 0); }
}  // namespace Rules
