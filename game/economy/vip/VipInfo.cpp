/*
 * Keeps the player's VIP state and turns a perk and a level into a number or a text. The
 * constructor fills the fields from one structure; later AddVipPoints raises the points, derives
 * the level from them, lets OnNewLevel announce a changed level and finally raises OnChanged for
 * the screens. Perk values pass through ReturnModifierValue, on which the formatting in BonusInfo
 * also rests.
 */
#include "game/economy/vip/VipInfo.h"

#include "engine/files/Settings.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/core/events/EventsManager.h"
#include "game/core/events/SceneEvents.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerRecords.h"
#include "game/economy/vip/UIPopupNewVipLevel.h"
#include "game/economy/vip/UIWindowAddVIP.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/hud/HomePanels.h"
#include "game/hud/PendingPopups.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/world/grid/World.h"

FIELDS(VipInfo, vipPoints, vipStreak, vipLevel, checkInReady, nextCheckInTime, freeChestReady, nextFreeChest,
       paidChestReady, nextPaidChest, hasPremium, premiumTimeLeft, premiumAutoRenew, claimedFree, inGracePeriod,
       hadFreeTrial, didCheckSubData)

Lasting<Event<>> VipInfo::OnChanged;

VipInfo::VipInfo(const Shared<VipInfoStructure>& vipSystem) {
    // Without the structure or its wheel the defaults stay: level 0, with check-in and both chests
    // ready, but no notification is added.
    if (!vipSystem || !vipSystem->wheel) return;
    vipPoints = vipSystem->points;
    vipStreak = vipSystem->streakDays;
    vipLevel = vipSystem->level;
    checkInReady = vipSystem->checkInAvailable;
    nextCheckInTime = vipSystem->nextCheckIn;
    nextFreeChest = vipSystem->wheel->free;
    // A chest is ready at 0 or below; a value of 1 already leaves it closed.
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
    // A premium perk is worth 0 without premium, whatever the level. Pass true to learn what
    // premium would give.
    if (!hasPremium && PerkIsPremiumPerk(perk)) return 0;
    return Rules::PerkValue(perk, Database::PlayerDatabase()->GetVipDataByLevel(vipLevel));
}

void VipInfo::SetData() {
    if (auto panel = Velmo::Game::Instance->PlayerUI()) panel->SetVipLevel(vipLevel);
}
void VipInfo::OnRefresh() {
    if (auto panel = Velmo::Game::Instance->PlayerUI()) panel->OnRefreshVipBackground();
}

void VipInfo::AddVipPoints(int points) {
    vipPoints += points;
    int level = Database::PlayerDatabase()->GetVipLevelByVipPoints(vipPoints);
    // The exchange stores the new level first, so OnNewLevel already reads it from vipLevel. A
    // jump from 2 to 4 announces itself once, with level 4.
    if (std::exchange(vipLevel, level) != level) OnNewLevel();
    OnChanged.Raise();
}
void VipInfo::OnNewLevel() {
    SetData();
    auto hub = Velmo::Game::Instance;
    auto tell = [] { GameUI::GetWindow<UIPopupNewVipLevel>()->Open(); };
    // Away from the home world the popup is left to PendingPopups. At home it opens only if the
    // window for adding points does not show the level itself, so the player is not told twice.
    if (!hub->isHomeWorld)
        PendingPopups::ShowOnceFree(tell);  // points may come during a battle
    else if (!GameUI::GetWindow<UIWindowAddVIP>()->ShowsNewLevel())
        tell();
    // Builders are among the perks, so their count and their hut are brought up to date with the
    // level.
    hub->RefreshWorkerCount();
    Managers::Events()->UpdateBuilderValuesEvent->Raise();
    hub->PrimaryWorld()->RefreshRenderers(BuildingType::VelmoEngineerHut);
    // The setting remembers that the deal was added, so it comes once, even if level 3 is skipped
    // on the way from 2 to 5.
    if (vipLevel < 3 || engine::Settings::Int("Unlock_Vip_3") != 0) return;
    engine::Settings::SetInt("Unlock_Vip_3", 1);
    NotificationRegistry::Instance->AddGrowthDeal();
}

// ---- How perks are shown

Ptr<Sprite> BonusInfo::GetPerkImage(VipPerkEnum perk) { return Database::PlayerDatabase()->OnGetPerkIcon(perk); }
void BonusInfo::GetCurrentVipBonusValue(int vipLevel, VipPerkEnum perk, std::string& text, float& value,
                                        bool hasPremium) {
    bool minutes = perk == VipPerkEnum::FreeSpeedUp;
    value = VipInfo::ReturnModifierValue(perk, vipLevel, hasPremium);
    // FreeSpeedUp counts in seconds and is shown in minutes: 300 becomes 5 and "5m". The others
    // are fractions: 0.125 becomes 12.5 and "+12.5%". The caller gets the converted value, not the
    // raw one.
    value = minutes ? value / 60 : value * 100;
    text = Format("{0}{1:0.##}{2}", minutes || value <= 0 ? "" : "+", value, minutes ? "m" : "%");
}
void BonusInfo::GetCurrentVipBonusValue(VipPerkEnum perk, std::string& text, float& value, bool hasPremium) {
    GetCurrentVipBonusValue(Player::Vip()->vipLevel, perk, text, value, hasPremium);
}
// Asks as if the player had premium, so that premium perks are found as well. The highest level is
// included, and -1 means that no level gives the perk.
int BonusInfo::GetFirstLevelWithValue(VipPerkEnum perk) {
    for (int level = 0; level <= Database::PlayerDatabase()->maxVipLevels(); level++)
        if (VipInfo::ReturnModifierValue(perk, level, true) > 0) return level;
    return -1;
}
