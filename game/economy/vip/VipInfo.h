#pragma once
#include "game/Game.h"

struct ServerVipDataLevels;
struct VipInfoStructure;

// 1, 4, 12 and 17 are free.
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

// The player's VIP points, level, chests and premium.
struct VipInfo {
    int vipPoints = 0;
    int vipStreak = 1;
    int vipLevel = 0;
    bool checkInReady = true;
    int64_t nextCheckInTime = 0;
    bool freeChestReady = true;
    int64_t nextFreeChest = 0;
    bool paidChestReady = true;
    int64_t nextPaidChest = 0;
    bool hasPremium = false;
    int64_t premiumTimeLeft = 0;  // its end
    bool premiumAutoRenew = false, claimedFree = false, inGracePeriod = false, hadFreeTrial = false;
    bool didCheckSubData = false;

    VipInfo() = default;
    explicit VipInfo(const Shared<VipInfoStructure>& vipSystem);

    void SetData();
    void OnRefresh();
    void AddVipPoints(int points);
    void AddStreak() { vipStreak++; }
    float GetMyModifierValue(VipPerkEnum perk) const { return ReturnModifierValue(perk, vipLevel, hasPremium); }
    static float ReturnModifierValue(VipPerkEnum perk, int vipLevel, bool hasPremium);
    static float ValueOf(VipPerkEnum perk, const ServerVipDataLevels& level);
    static bool PerkIsPremiumPerk(VipPerkEnum perk);
};

// How perks are shown.
struct BonusInfo {
    static Sprite* GetPerkImage(VipPerkEnum perk);
    static bool PerkIsPremiumPerk(VipPerkEnum perk) { return VipInfo::PerkIsPremiumPerk(perk); }
    static void GetCurrentVipBonusValue(int vipLevel, VipPerkEnum perk, std::string& text, float& value,
                                        bool hasPremium = true);
    static void GetCurrentVipBonusValue(VipPerkEnum perk, std::string& text, float& value, bool hasPremium = true);
    static int GetFirstLevelWithValue(VipPerkEnum perk);
};
