#pragma once
#include "game/Game.h"
#include "game/rules/Perks.h"

struct VipInfoStructure;

// The player's VIP points, level, chests and premium.
struct VipInfo {
    static Lasting<Event<>> OnChanged;  // points, level or premium; screens show them anew

    int vipPoints = 0;
    int vipStreak = 0;  // days in a row on which the free points were taken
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
    static bool PerkIsPremiumPerk(VipPerkEnum perk) { return Rules::IsPremiumPerk(perk); }

private:
    void OnNewLevel();
};

// How perks are shown.
struct BonusInfo {
    static Ptr<Sprite> GetPerkImage(VipPerkEnum perk);
    static bool PerkIsPremiumPerk(VipPerkEnum perk) { return VipInfo::PerkIsPremiumPerk(perk); }
    static void GetCurrentVipBonusValue(int vipLevel, VipPerkEnum perk, std::string& text, float& value,
                                        bool hasPremium = true);
    static void GetCurrentVipBonusValue(VipPerkEnum perk, std::string& text, float& value, bool hasPremium = true);
    static int GetFirstLevelWithValue(VipPerkEnum perk);
};
