#include "game/economy/vip/VipInfo.h"

#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/PlayerRecords.h"
#include "game/ui/badges/NotificationRegistry.h"

FIELDS(VipInfo, vipPoints, vipStreak, vipLevel, checkInReady, nextCheckInTime, freeChestReady, nextFreeChest,
       paidChestReady, nextPaidChest, hasPremium, premiumTimeLeft, premiumAutoRenew, claimedFree, inGracePeriod,
       hadFreeTrial, didCheckSubData)

void VipInfo::SetData() { UNBUILT; }
void VipInfo::OnRefresh() { UNBUILT; }
void VipInfo::AddVipPoints(int points) { UNBUILT; }
Ptr<Sprite> BonusInfo::GetPerkImage(VipPerkEnum perk) { return UNBUILT; }
void BonusInfo::GetCurrentVipBonusValue(int vipLevel, VipPerkEnum perk, std::string& text, float& value,
                                        bool hasPremium) {
    UNBUILT;
}
void BonusInfo::GetCurrentVipBonusValue(VipPerkEnum perk, std::string& text, float& value, bool hasPremium) { UNBUILT; }
int BonusInfo::GetFirstLevelWithValue(VipPerkEnum perk) { return UNBUILT; }

VipInfo::VipInfo(const Shared<VipInfoStructure>& vipSystem) {
    if (!vipSystem || !vipSystem->wheel) return;
    vipPoints = vipSystem->points;
    vipStreak = vipSystem->streakDays;
    vipLevel = vipSystem->level;
    checkInReady = vipSystem->checkInAvailable;
    nextCheckInTime = vipSystem->nextCheckIn;
    nextFreeChest = vipSystem->wheel->free;
    freeChestReady = nextFreeChest < 1;
    nextPaidChest = vipSystem->wheel->paid;
    paidChestReady = nextPaidChest < 1;
    if (auto premium = vipSystem->premium) {
        hasPremium = premium->active;
        premiumTimeLeft = premium->expiresAt;
        claimedFree = premium->claimedFree;
        inGracePeriod = premium->inGracePeriod;
        hadFreeTrial = premium->hadFreeTrial;
    }
    if (checkInReady) NotificationRegistry::Instance->AddToSequence("free_vip_points", 1);
    if (freeChestReady) NotificationRegistry::Instance->AddToSequence("free_vip_chest", 1);
}

float VipInfo::ReturnModifierValue(VipPerkEnum perk, int vipLevel, bool hasPremium) {
    if (!hasPremium && PerkIsPremiumPerk(perk)) return 0;
    return Rules::PerkValue(perk, Database::PlayerDatabase()->GetVipDataByLevel(vipLevel));
}
