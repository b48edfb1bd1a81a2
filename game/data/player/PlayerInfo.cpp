#include "game/data/player/PlayerInfo.h"

#include "game/account/UserDataSyncCtrl.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/records/BattleLogData.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/hud/ProfileRecords.h"
#include "game/net/NetworkConnector.h"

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
void PlayerInfo_FreeChest::UpdateNotif() { UNBUILT; }

PlayerInfo::PlayerInfo() : matchmaking(New<UserProfileData_Matchmaking>()) {}

Set<std::string>& PlayerInfo::MutedPlayers() {
    if (_mutedSet.Empty())
        for (auto& id : mutedPlayers) _mutedSet.Add(id);
    return _mutedSet;
}
std::string PlayerInfo::GetDynamicVariableValue(const std::string& key) const {
    for (auto& variable : dynamicVars)
        if (variable->key == key) return variable->value;
    return "";
}
void PlayerInfo::SetDynamicVariableValue(const std::string& key, const std::string& value) { UNBUILT; }
bool PlayerInfo::IsTutorialSkipped() { return Player::Current()->GetDynamicVariableValue("SKIPPED_TUTORIAL") == "1"; }
bool PlayerInfo::HasCrossplayLink() const { return UNBUILT; }
Shared<RoleSettings> PlayerInfo::familyOvertakeSettings() const { return UNBUILT; }
bool PlayerInfo::FreeChestAvailable() const {
    return freeChestTimeout >= 1 && freeChestTimeout - TimeHelper::GameTimestamp() < 1000;
}
bool PlayerInfo::FamilyChestAvailable() const { return familyChestTimeout - TimeHelper::GameTimestamp() < 1000; }
bool PlayerInfo::donationCooldownActive() const {
    return TimeHelper::GameTimestamp() - squadDonations->timeout_end_date > 999;
}
void PlayerInfo::OnCheckForFreeChezz() { UNBUILT; }

// ---- Builders

int PlayerInfo::TotalWorkers() const { return UNBUILT; }
int PlayerInfo::WorkersBusy() const { return UNBUILT; }
int PlayerInfo::MaxPossibleWorkers() const { return UNBUILT; }
List<int> PlayerInfo::getWorkerVipLevels() const { return UNBUILT; }
List<Ref<Velmo::Building>> PlayerInfo::GetWorkingBuildings() const { return UNBUILT; }
int PlayerInfo::GetTotalWorkerBoughtByShopPack(const List<Shared<BoughtShopPacks>>& list) { return UNBUILT; }
void PlayerInfo::SetTotalWorkerBoughByShopPack(const List<Shared<BoughtShopPacks>>& list) { UNBUILT; }
int PlayerInfo::CheckBuildingLevelOverrides(BuildingType type, int level, bool personal, int vipLevel,
                                            bool doHavePremium) {
    if (type != BuildingType::VelmoEngineerHut || !Player::Current()) return level;
    return UNBUILT;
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
int PlayerInfo::MaximumBuiltBuildings(const std::string& id) const {
    return specialBuildings.Where([&](auto& building) { return building->id == id && !building->uniqueId.empty(); })
        .Count();
}
void PlayerInfo::AddSpecialBuilding(const std::string& id, const std::string& uniqueId) { UNBUILT; }
void PlayerInfo::OnCheckForNewBuildings(const List<Shared<SpecialBuildingData>>& list) { UNBUILT; }

void PlayerInfo::SetCharacterColorScheme(int id) { UNBUILT; }
void PlayerInfo::SetBuildingColorScheme(int id) { UNBUILT; }
