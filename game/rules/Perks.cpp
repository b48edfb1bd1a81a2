/*
 * Looks up what a VIP level gives through one table that ties each perk to a field of the level's
 * record. VipLevel turns points into a row number; PerkValue finds the perk's entry, checks
 * premium, picks the ordinary or the premium row and reads the field from it. A perk without an
 * entry is worth 0.
 */
#include "game/rules/Perks.h"

ENUM(VipPerkEnum, None, CashProduction, BuildSpeed, CapoRecover, SoldierTraining, MachineryTraining, CapoHP, SoldierHp,
     MachineryHP, SoldierAttack, MachineryAttack, BuildersAvailable, FreeSpeedUp, ElixirProduction, CapoAttack,
     CapoResearch, SoldierResearch, MachineryResearch, BlackMarketRefresh, BlackMarketDiscount, BlackMarketItems,
     WallHP, TrapDamage, DefenseHP, DefenseDamage, PremiumBuildersAvailable)

using Level = ServerVipDataLevels;

// Exactly one of the two member pointers is set in each entry; PerkValue reads `whole` without a
// check when `part` is null.
struct PerkRow {
    VipPerkEnum perk;
    float Level::*part;  // a fraction or seconds
    int Level::*whole;   // or a number
    bool free = false;   // without premium, too
    bool fromPremiumRow = true;
};
// Entries that name only a field need premium and prefer the premium rows. The black market's need
// premium too, but are read from the ordinary rows.
static constexpr PerkRow perks[] = {
    {VipPerkEnum::CashProduction, &Level::cash_prod, nullptr, true, false},
    {VipPerkEnum::BuildSpeed, &Level::build_speed},
    {VipPerkEnum::CapoRecover, &Level::capo_recover, nullptr, true, false},
    {VipPerkEnum::SoldierTraining, &Level::soldier_training, nullptr, true, false},
    {VipPerkEnum::MachineryTraining, &Level::artillery_training, nullptr, true, false},
    {VipPerkEnum::CapoHP, &Level::capo_hp},
    {VipPerkEnum::SoldierHp, &Level::soldier_hp},
    {VipPerkEnum::MachineryHP, &Level::artillery_hp},
    {VipPerkEnum::SoldierAttack, &Level::soldier_attack},
    {VipPerkEnum::MachineryAttack, &Level::artillery_attack},
    {VipPerkEnum::BuildersAvailable, nullptr, &Level::builders, true, false},
    {VipPerkEnum::FreeSpeedUp, nullptr, &Level::free_finish, true, false},
    {VipPerkEnum::ElixirProduction, &Level::elixir_prod, nullptr, true, false},
    {VipPerkEnum::CapoAttack, &Level::capo_attack},
    {VipPerkEnum::CapoResearch, &Level::capo_research},
    {VipPerkEnum::SoldierResearch, &Level::soldier_research},
    {VipPerkEnum::MachineryResearch, &Level::artillery_research},
    {VipPerkEnum::BlackMarketRefresh, &Level::black_market_refresh_timer, nullptr, false, false},
    {VipPerkEnum::BlackMarketDiscount, &Level::black_market_discount, nullptr, false, false},
    {VipPerkEnum::BlackMarketItems, &Level::black_market_item_level, nullptr, false, false},
    {VipPerkEnum::WallHP, &Level::wall_hp},
    {VipPerkEnum::TrapDamage, &Level::trap_damage},
    {VipPerkEnum::DefenseHP, &Level::defense_health},
    {VipPerkEnum::DefenseDamage, &Level::defense_damage},
    {VipPerkEnum::PremiumBuildersAvailable, nullptr, &Level::premiumBuilders, false, false},
};

static Ptr<const PerkRow> Find(VipPerkEnum perk) {
    for (auto& entry : perks)
        if (entry.perk == perk) return &entry;
    return nullptr;
}

// A perk that isn't in the table counts as premium, though its value is 0.
bool Rules::IsPremiumPerk(VipPerkEnum perk) {
    auto found = Find(perk);
    return !found || !found->free;
}

float Rules::PerkValue(VipPerkEnum perk, const Level& level) {
    auto found = Find(perk);
    return !found ? 0 : found->part ? level.*found->part : float(level.*found->whole);
}

// The files give most perks of premium in rows of their own.
float Rules::PerkValue(const ServerVipDataClass& vip, VipPerkEnum perk, int level, bool premium) {
    auto found = Find(perk);
    if (!found || vip.levels.Empty() || (!found->free && !premium)) return 0;
    // The level is a row number from 0: with 10 rows, level 12 reads row 9 and a negative one row
    // 0.
    int row = Clamp(level, 0, vip.levels.Count() - 1);
    // This one takes `builders` of the premium row instead of the field in its entry, and has no
    // ordinary row to fall back on.
    if (perk == VipPerkEnum::PremiumBuildersAvailable)
        return row < vip.premium.Count() ? float(vip.premium[row].builders) : 0;
    // Where the premium list is shorter than the ordinary one, the ordinary row stands in.
    return PerkValue(perk, found->fromPremiumRow && row < vip.premium.Count() ? vip.premium[row] : vip.levels[row]);
}

// Counts up to the first threshold not reached, so the rows must rise in points. With 0, 100 and
// 300, 150 points give level 1; too few for the first row still give 0.
int Rules::VipLevel(const ServerVipDataClass& vip, int points) {
    int level = 0;
    for (int i = 0; i < vip.levels.Count() && points >= vip.levels[i].points; i++) level = i;
    return level;
}
