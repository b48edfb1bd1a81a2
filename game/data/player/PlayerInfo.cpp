/*
 * Works out what the player may do from the account record, the clock and the definitions in the
 * database. Times are compared with the game timestamp in milliseconds, and the worker methods
 * combine VIP levels, bought packs and the buildings of the primary world. Changes go into the
 * record first and then out to badges, the world or the server. A free chest keeps its own badge
 * current by scheduling its next check, and a badge held back for a low headquarters is added
 * later by the player's method.
 */
#include "game/data/player/PlayerInfo.h"

#include "game/account/UserDataSyncCtrl.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/records/BattleLogData.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/economy/vip/VipInfo.h"
#include "game/hud/ProfileRecords.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/shop/Briefcases.h"
#include "game/shop/UIWindowShop.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"

// Members missing from these lists, such as hasNotif, _mutedSet and totalWorkerBoughtByShopPack,
// are maintained by the client's own code.
FIELDS(HomeDataJson_TopRankData, reached, refresh, limit)
FIELDS(PlayerInfo::Settings, showNameInGifts)
FIELDS(PlayerInfo::GrowthFund, active, used)
FIELDS(PlayerInfo::SeasonInfo, currentSession, sessionEndTime)
FIELDS(PlayerInfo::FreeChest, id, nextPremiumBox, didNotAddNotif)
FIELDS(BasicPlayerInfo, id, name, avatar, family)
FIELDS(PlayerInfo, BASE(BasicPlayerInfo), providers, createdAt, lastLogin, vibrationState, bucketTesting, abTest,
       tournament, referral, registerGameVersion, usernameChanges, freeChestTimeout, familyChestTimeout, tag, banner,
       avatarFrame, rank, power, battle_stars, attacksSinceLastLogin, squadDonations, offlineDonations, briefcaseWheel,
       freeChests, country, dailyReward, avatarChanges, specialBuildings, seasonRewards, unlockedFlags, disableIdle,
       showMessages, topRank, auto_invites, unitDonations, mutedPlayers, matchmaking, creatorCode, consumables,
       settings, packs, sentJoinRequestSquads, familyRewardClaimed, purchaseBonusIndex, powerRewardRequirements,
       familyContributionTimeout, dynamicVars, extraConfig, familyDailyReward, growthFund, rechargeDeal,
       currentCharacterScheme, currentBuildingScheme, boughtShopPacks)

bool PlayerInfo_FreeChest::IsFree() const { return TimeHelper::GameTimestamp() >= nextPremiumBox; }
// Brings the badge in line with the chest's state, then schedules another run for when the chest
// becomes free.
void PlayerInfo_FreeChest::UpdateNotif() {
    bool free = IsFree();
    // Acts on a change of state only, so repeated calls don't add the badge twice.
    if (free != hasNotif) {
        hasNotif = free;
        // Below the required headquarters level the badge is held back and remembered, and
        // OnCheckForFreeChezz adds it later.
        if (free && Player::HeadquarterLevel() < Player::Unlocks()->lootbox_hq_requirement)
            didNotAddNotif = true;
        else if (free)
            NotificationRegistry::Instance->AddToSequence(Badge, 1);
        else
            NotificationRegistry::Instance->RemoveFromSequence(Badge, 1);
        if (auto shop = GameUI::GetWindow<UIWindowShop>(); shop->isOpen()) shop->BriefcasesContent()->Refresh();
    }
    // A free chest has nothing to wait for, so no timer is started.
    if (free) return;
    // The weak pointer lets a chest disappear while its timer runs; the callback then does
    // nothing.
    auto update = [chest = weak_from_this()] {
        if (auto same = chest.lock()) same->UpdateNotif();
    };
    // Subtracts as 64-bit integers before converting, since a float can't hold a Unix time in
    // milliseconds exactly. 90,500 ms left become 90.5 seconds. Should the timer fire slightly
    // early, UpdateNotif finds the chest still closed and waits again.
    float seconds = float(nextPremiumBox - TimeHelper::GameTimestamp()) / 1000;
    bool inRealTime = true;  // also while another app is in front
    Tweens::After(seconds, Velmo::Game::Instance, update, inRealTime);
}

// Gives matchmaking a record from the start, so it isn't null before any data is read.
PlayerInfo::PlayerInfo() : matchmaking(New<UserProfileData_Matchmaking>()) {}

// The received list is moved into the set on the first call and left empty, so later calls don't
// bring back ids that were removed from the set.
Set<std::string>& PlayerInfo::MutedPlayers() {
    for (auto& id : std::exchange(mutedPlayers, {})) _mutedSet.Add(id);  // from now on only the set changes
    return _mutedSet;
}
// An unknown key and a stored empty value look the same to the caller.
std::string PlayerInfo::GetDynamicVariableValue(const std::string& key) const {
    for (auto& variable : dynamicVars)
        if (variable->key == key) return variable->value;
    return "";
}
// The local value changes at once, without waiting for the server. With no connector the change
// stays local.
void PlayerInfo::SetDynamicVariableValue(const std::string& key, const std::string& value) {
    auto known = dynamicVars.Find([&](auto& variable) { return variable->key == key; });
    if (known)
        (*known)->value = value;
    else
        dynamicVars.Add(New<ServerDynamicVariable>(ServerDynamicVariable{key, value}));
    if (auto connector = Network::Connector()) connector->RequestSetDynamicVariable(key, value);
}
bool PlayerInfo::IsTutorialSkipped() { return Player::Current()->GetDynamicVariableValue("SKIPPED_TUTORIAL") == "1"; }
bool PlayerInfo::HasCrossplayLink() const {
    return providers.Any([](auto& provider) { return !provider->crossplay_id.empty(); });
}
// Takes the first overtake setting among the roles that carry the player's status number, or null
// if there is none.
Shared<RoleSettings> PlayerInfo::familyOvertakeSettings() const {
    int status = Player::getMyStatusInFamily();
    for (auto& role : Database::Family()->serverFamilyData->roles)
        if (role->role == status)
            for (auto& setting : role->settings)
                if (setting->isOvertake()) return setting;
    return nullptr;
}
// A timeout below 1 means no chest. Otherwise the last second already counts as over: 999 ms left
// is available, 1000 ms is not.
bool PlayerInfo::FreeChestAvailable() const {
    return freeChestTimeout >= 1 && freeChestTimeout - TimeHelper::GameTimestamp() < 1000;
}
// Unlike the free chest, a timeout of 0 counts as available here.
bool PlayerInfo::FamilyChestAvailable() const { return familyChestTimeout - TimeHelper::GameTimestamp() < 1000; }
// Matches the chests' tolerance: a cooldown with 999 ms left no longer counts. Without a donation
// record there is no cooldown.
bool PlayerInfo::donationCooldownActive() const {
    return squadDonations && squadDonations->timeout_end_date - TimeHelper::GameTimestamp() > 999;
}
// Adds the badges that UpdateNotif held back. The headquarters level isn't checked here, so call
// this once the level is sufficient. Clearing the flag keeps a second call from adding the same
// badge again.
void PlayerInfo::OnCheckForFreeChezz() {
    for (auto& chest : freeChests)
        if (chest->didNotAddNotif && chest->IsFree()) {
            NotificationRegistry::Instance->AddToSequence(FreeChest::Badge, 1);
            chest->didNotAddNotif = false;
        }
}

// ---- Builders

int PlayerInfo::TotalWorkers() const {
    auto vip = Player::Vip();
    int fromVip = ToInt(vip->GetMyModifierValue(VipPerkEnum::BuildersAvailable));
    // Each of them walks about at home: a wrong number must not fill the memory.
    return std::min(Rules::Builders(totalWorkerBoughtByShopPack, fromVip, vip->hasPremium), 999);
}
// Counts one worker per active process. Obstacles are asked about their removal, other buildings
// about their construction.
int PlayerInfo::WorkersBusy() const {
    int busy = 0;
    for (auto& building : Player::PrimaryWorld()->Buildings())
        busy += building->IsObstacle() ? building->removeProcessActive() : building->builderProcessActive();
    return busy;
}
// The best VIP level's builders plus those bought: levels with 1, 2 and 4 builders and 2 bought
// make 6. The start value gives at least one if no level offers more.
int PlayerInfo::MaxPossibleWorkers() const {
    int most = 1;
    for (auto& level : Database::PlayerDatabase()->vipData->levels) most = std::max(most, level.builders);
    return most + totalWorkerBoughtByShopPack;
}
// Collects the level indexes at which the builder count exceeds all earlier ones: counts of 1, 1,
// 2, 2, 3 give 0, 2, 4. Starting from INT_MIN always includes the first level.
List<int> PlayerInfo::getWorkerVipLevels() const {
    List<int> found;
    auto& levels = Database::PlayerDatabase()->vipData->levels;
    for (int i = 0, most = INT_MIN; i < levels.Count(); i++)
        if (levels[i].builders > most) {
            most = levels[i].builders;
            found.Add(i);
        }
    return found;
}
// Filters before sorting, because the sort reads the builder process of each building left in the
// list.
List<Ref<Velmo::Building>> PlayerInfo::GetWorkingBuildings() const {
    auto working = Player::PrimaryWorld()->Buildings().Where([](auto& one) { return one->builderProcessActive(); });
    working.SortBy([](auto& building) { return building->builderProcess()->secondsLeft(); });
    return working;
}

static Ptr<const BoughtShopPacks> BoughtEngineers(const List<Shared<BoughtShopPacks>>& list) {
    auto found = list.Find([](auto& pack) { return pack->key == "engineer"; });
    return found ? found->Get() : nullptr;
}
int PlayerInfo::GetTotalWorkerBoughtByShopPack(const List<Shared<BoughtShopPacks>>& list) {
    int sum = 0;
    if (auto engineers = BoughtEngineers(list))
        for (auto& item : engineers->value) sum += item->amount;
    return sum;
}
void PlayerInfo::SetTotalWorkerBoughByShopPack(const List<Shared<BoughtShopPacks>>& list) {
    auto engineers = BoughtEngineers(list);
    // A list without engineer packs leaves the known total alone instead of setting it to 0.
    if (!engineers || engineers->value.Empty()) return;
    totalWorkerBoughtByShopPack = GetTotalWorkerBoughtByShopPack(list);
    Velmo::Game::Instance->RefreshWorkerCount();
}
// For the engineer hut, the level shown follows the number of builders and not the given level;
// other types pass through unchanged. A modifier of 3 gives 3, or 7 with premium.
int PlayerInfo::CheckBuildingLevelOverrides(BuildingType type, int level, bool personal, int vipLevel,
                                            bool doHavePremium) {
    if (type != BuildingType::VelmoEngineerHut || !Player::Current()) return level;
    auto own = Player::Vip();
    // Personal means the current player's own hut, so the VIP arguments passed in are replaced.
    if (personal) vipLevel = own->vipLevel, doHavePremium = own->hasPremium;
    float builders = VipInfo::ReturnModifierValue(VipPerkEnum::BuildersAvailable, vipLevel, doHavePremium);
    return ToInt(builders) + (doHavePremium ? 4 : 0);
}

// ---- Special buildings

bool PlayerInfo::SpecialBuildingExists(int id) const { return MaximumAvailableBuildings(ToText(id)) > 0; }
std::string PlayerInfo::OnGetSpecialBuildingStr(const std::string& uniqueId) const {
    for (auto& building : specialBuildings)
        if (building->uniqueId == uniqueId) return building->title;
    return "";
}
int PlayerInfo::MaximumAvailableBuildings(const std::string& id) const {
    return specialBuildings.Where([&](auto& building) { return building->id == id; }).Count();
}
// An entry counts as built once it has a unique id. Of three entries with the same id, two of them
// with unique ids, 3 are available and 2 built.
int PlayerInfo::MaximumBuiltBuildings(const std::string& id) const {
    return specialBuildings.Where([&](auto& building) { return building->id == id && !building->uniqueId.empty(); })
        .Count();
}
void PlayerInfo::AddSpecialBuilding(const std::string& id, const std::string& uniqueId) {
    specialBuildings.Add(New<SpecialBuildingData>(SpecialBuildingData{id, uniqueId, ""}));
    NotificationRegistry::Instance->AddDecorationNotification(id);
}
void PlayerInfo::OnCheckForNewBuildings(const List<Shared<SpecialBuildingData>>& list) {
    // The new list is in place before the notifications are recalculated, and the old one is kept
    // for comparison.
    auto known = std::exchange(specialBuildings, list);
    NotificationRegistry::Instance->RecalculateBuildNotifications();
    for (auto& building : list) {
        // Each match uses up one old entry, so duplicates are compared by number: one known and
        // two received entries of the same id announce one new building.
        int place = known.FindIndex([&](auto& one) { return one->id == building->id; });
        if (place < 0)
            NotificationRegistry::Instance->AddDecorationNotification(building->id);
        else
            known.RemoveAt(place);
    }
}

void PlayerInfo::SetCharacterColorScheme(int id) {
    // Stored before the call, which takes no id of its own.
    currentCharacterScheme = id;
    Player::PrimaryWorld()->SetCharactersColorSchemes();
}
void PlayerInfo::SetBuildingColorScheme(int id) {
    currentBuildingScheme = id;
    Player::PrimaryWorld()->SetBuildingsColorSchemes();
}
