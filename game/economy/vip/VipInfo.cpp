#include "game/economy/vip/VipInfo.h"

#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"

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
VipInfo::VipInfo(const Shared<VipInfoStructure>& vipSystem) { UNBUILT; }

float VipInfo::ReturnModifierValue(VipPerkEnum perk, int vipLevel, bool hasPremium) {
    if (!hasPremium && PerkIsPremiumPerk(perk)) return 0;
    return Rules::PerkValue(perk, Database::PlayerDatabase()->GetVipDataByLevel(vipLevel));
}
