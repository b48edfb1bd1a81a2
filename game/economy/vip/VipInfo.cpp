#include "game/economy/vip/VipInfo.h"

#include "game/combat/sim/records/VipRecords.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"

ENUM(VipPerkEnum, None, CashProduction, BuildSpeed, CapoRecover, SoldierTraining, MachineryTraining, CapoHP, SoldierHp,
     MachineryHP, SoldierAttack, MachineryAttack, BuildersAvailable, FreeSpeedUp, ElixirProduction, CapoAttack,
     CapoResearch, SoldierResearch, MachineryResearch, BlackMarketRefresh, BlackMarketDiscount, BlackMarketItems,
     WallHP, TrapDamage, DefenseHP, DefenseDamage, PremiumBuildersAvailable)
FIELDS(VipInfo, vipPoints, vipStreak, vipLevel, checkInReady, nextCheckInTime, freeChestReady, nextFreeChest,
       paidChestReady, nextPaidChest, hasPremium, premiumTimeLeft, premiumAutoRenew, claimedFree, inGracePeriod,
       hadFreeTrial, didCheckSubData)

void VipInfo::SetData() { UNBUILT; }
void VipInfo::OnRefresh() { UNBUILT; }
void VipInfo::AddVipPoints(int points) { UNBUILT; }
Sprite* BonusInfo::GetPerkImage(VipPerkEnum perk) { return UNBUILT; }
void BonusInfo::GetCurrentVipBonusValue(int vipLevel, VipPerkEnum perk, std::string& text, float& value,
                                        bool hasPremium) {
    UNBUILT;
}
void BonusInfo::GetCurrentVipBonusValue(VipPerkEnum perk, std::string& text, float& value, bool hasPremium) { UNBUILT; }
int BonusInfo::GetFirstLevelWithValue(VipPerkEnum perk) { return UNBUILT; }
VipInfo::VipInfo(const Shared<VipInfoStructure>& vipSystem) { UNBUILT; }

float VipInfo::ValueOf(VipPerkEnum perk, const ServerVipDataLevels& level) {
    switch (perk) {
        case VipPerkEnum::None:
            return 0;
        case VipPerkEnum::CashProduction:
            return level.cash_prod;
        case VipPerkEnum::BuildSpeed:
            return level.build_speed;
        case VipPerkEnum::CapoRecover:
            return level.capo_recover;
        case VipPerkEnum::SoldierTraining:
            return level.soldier_training;
        case VipPerkEnum::MachineryTraining:
            return level.artillery_training;
        case VipPerkEnum::CapoHP:
            return level.capo_hp;
        case VipPerkEnum::SoldierHp:
            return level.soldier_hp;
        case VipPerkEnum::MachineryHP:
            return level.artillery_hp;
        case VipPerkEnum::SoldierAttack:
            return level.soldier_attack;
        case VipPerkEnum::MachineryAttack:
            return level.artillery_attack;
        case VipPerkEnum::BuildersAvailable:
            return float(level.builders);
        case VipPerkEnum::FreeSpeedUp:
            return float(level.free_finish);
        case VipPerkEnum::ElixirProduction:
            return level.elixir_prod;
        case VipPerkEnum::CapoAttack:
            return level.capo_attack;
        case VipPerkEnum::CapoResearch:
            return level.capo_research;
        case VipPerkEnum::SoldierResearch:
            return level.soldier_research;
        case VipPerkEnum::MachineryResearch:
            return level.artillery_research;
        case VipPerkEnum::BlackMarketRefresh:
            return level.black_market_refresh_timer;
        case VipPerkEnum::BlackMarketDiscount:
            return level.black_market_discount;
        case VipPerkEnum::BlackMarketItems:
            return level.black_market_item_level;
        case VipPerkEnum::WallHP:
            return level.wall_hp;
        case VipPerkEnum::TrapDamage:
            return level.trap_damage;
        case VipPerkEnum::DefenseHP:
            return level.defense_health;
        case VipPerkEnum::DefenseDamage:
            return level.defense_damage;
        case VipPerkEnum::PremiumBuildersAvailable:
            return float(level.premiumBuilders);
    }
    return 0;
}

bool VipInfo::PerkIsPremiumPerk(VipPerkEnum perk) {
    switch (perk) {
        case VipPerkEnum::CashProduction:
        case VipPerkEnum::CapoRecover:
        case VipPerkEnum::SoldierTraining:
        case VipPerkEnum::MachineryTraining:
        case VipPerkEnum::BuildersAvailable:
        case VipPerkEnum::FreeSpeedUp:
        case VipPerkEnum::ElixirProduction:
            return false;
        default:
            return true;
    }
}

float VipInfo::ReturnModifierValue(VipPerkEnum perk, int vipLevel, bool hasPremium) {
    if (!hasPremium && PerkIsPremiumPerk(perk)) return 0;
    return ValueOf(perk, Database::PlayerDatabase()->GetVipDataByLevel(vipLevel));
}
