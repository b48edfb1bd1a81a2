#include "game/data/player/Player.h"

#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/Game.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/BattleLogData.h"
#include "game/data/records/ShopPacks.h"

Session<bool> Player::_offlineDonationsWatched = false;
Session<bool> Player::_offlineVisitsWatched = false;
Session<int> Player::LeagueChanged = 0;
Session<Shared<ShopPacks>> Player::ShopPacksData;
Session<int> Player::ShopDoubleGoldIndex = 0;

// The next league is the next lower division, or after the last one the league above. Divisions count through all
// leagues; here only their place within one matters.
League League::GetNextLeague() const {
    int place = division ? (*division - 1) % 3 + 1 : 1;
    if (place != 1) return League(league, place - 1);
    return League(std::min(league + 1, Database::LeagueDatabase()->LeagueCount - 1), 3);
}

static Ptr<Velmo::Game> Hub() { return Velmo::Game::Instance; }

Shared<PlayerInfo> Player::Current() { return Hub() ? Hub()->playerInfo : nullptr; }
Ptr<::Combat> Player::Combat() { return Hub() ? Hub()->Combat() : nullptr; }
Ptr<World> Player::PrimaryWorld() { return Velmo::Game::Instance->PrimaryWorld(); }
Shared<InventoryInfo> Player::Inventory() { return Velmo::Game::Instance->inventoryInfo; }
void Player::SetInventory(const Shared<InventoryInfo>& inventory) { Velmo::Game::Instance->inventoryInfo = inventory; }
Shared<VipInfo> Player::Vip() { return Velmo::Game::Instance->vipInfo; }
Shared<FamilyInfo> Player::Family() { return Hub() ? Hub()->familyInfo : nullptr; }
Ptr<PowerLevelManager> Player::Power() { return Hub() ? Hub()->PowerManager : nullptr; }
Ptr<DistrictLogic> Player::DistrictData() { return Velmo::Game::Instance->DistrictLogic; }
Shared<ContentUnlockRequirements> Player::Unlocks() { return Database::PlayerDatabase()->contentUnlockRequirements; }
SimpleUserSettingsClass Player::SaveData() {
    return FileSaveManager::LoadSettings<SimpleUserSettingsClass>("SimpleUserSettings");
}
bool Player::IsFirstSessionEver() { return UNBUILT; }
int Player::Rank() { return Current()->rank->current; }
void Player::SetRank(int rank) { Current()->rank->current = rank; }
int Player::BestRank() { return Current()->rank->best; }
void Player::SetBestRank(int rank) { Current()->rank->best = rank; }
::League Player::League() { return GameUtility::RankToLeague(Rank()); }
bool Player::HasUnclaimedDailyLoginReward() { return Current()->dailyReward->canClaim; }
Shared<RechargeDeal> Player::RechargePackData() { return Current()->rechargeDeal; }
void Player::SetRechargePackData(const Shared<RechargeDeal>& deal) { Current()->rechargeDeal = deal; }
int Player::FamilyChips() { return UNBUILT; }
int64_t Player::Gold() { return UNBUILT; }
int Player::HeadquarterLevel() { return UNBUILT; }
int Player::HeadquarterVisualLevel() { return UNBUILT; }
bool Player::HasBlackMarket() { return UNBUILT; }

// ---- Family

bool Player::hasFamily() { return UNBUILT; }
bool Player::hasActiveHelpRequest() { return UNBUILT; }
int Player::getMyStatusInFamily() { return UNBUILT; }
bool Player::CanRequestTroops() { return UNBUILT; }
bool Player::CanRequestTroopHelp() { return UNBUILT; }
bool Player::CanRequestBuildingHelp() { return UNBUILT; }
bool Player::hasOfflineDonations() { return !_offlineDonationsWatched && !Current()->offlineDonations.Empty(); }
bool Player::hasOfflineVisitors() { return !_offlineVisitsWatched && !Current()->attacksSinceLastLogin.Empty(); }
void Player::ResetOfflineVisitsWatched() {
    Log::Debug("ResetOfflineVisitsWatched");
    _offlineVisitsWatched = false;
}

// ---- What is open

bool Player::TournamentsUnlocked() { return League().league >= Unlocks()->tournaments_unlock_league; }
bool Player::SoloTournamentsUnlocked() { return HeadquarterLevel() >= Unlocks()->solo_tournament_hq_requirement; }
bool Player::VIPUnlocked() { return HeadquarterLevel() >= Unlocks()->vip_unlock_level; }
bool Player::GearDismantleUnlocked() { return HeadquarterLevel() > Unlocks()->vip_unlock_level; }
bool Player::MultiplayerUnlocked() { return HeadquarterLevel() > Unlocks()->multiplayer_unlock_level; }
bool Player::EventCenterUnlocked() { return HeadquarterLevel() > Unlocks()->events_unlock_level; }
bool Player::DailyQuestsUnlocked() { return HeadquarterLevel() >= Unlocks()->daily_quest_unlock_level; }
bool Player::MaxCoreLevelReached() { return HeadquarterLevel() >= Unlocks()->core_max_level_cap; }
bool Player::DailyDeliveryUnlocked() { return UNBUILT; }

// ---- Identity

bool Player::IsInitialized() {
    auto player = Current();
    return player && !player->id.empty();
}
bool Player::HasThisId(const std::string& id) { return IsInitialized() && Current()->id == id; }
bool Player::HasThisTag(const std::string& tag) { return IsInitialized() && Current()->tag == tag; }
bool Player::HasThisSquad(const std::string& id) { return UNBUILT; }
bool Player::ThisMemberIsParOfMySquad(const std::string& id) { return UNBUILT; }
std::string Player::GetFamilyName() { return UNBUILT; }
Shared<PowerContainer> Player::GetCurrentRank() { return Current()->power; }
int Player::GetAvailableBuildingAmount(BuildingType type) {
    return Database::Buildings()->GetBuildingDataByType(type)->GetAvailableCount(HeadquarterLevel());
}

// ---- Changes

void Player::UpdateRank(int amount) {
    int rank = Rank() + amount;
    int before = League().league, after = GameUtility::RankToLeague(rank).league;
    if (before != after) LeagueChanged = after > before ? 1 : -1;
    SetRank(rank);
    if (BestRank() < rank) SetBestRank(rank);
}
void Player::SetFamily(const Json& json, const std::optional<List<int64_t>>& benefitCooldowns) { UNBUILT; }
void Player::SetFamily(const Json& json, const Json& benefitCDsJson) {
    std::optional<List<int64_t>> cooldowns;
    if (benefitCDsJson.IsList()) {
        cooldowns.emplace();
        for (auto& end : benefitCDsJson.Items()) cooldowns->Add(end.Long());
    }
    SetFamily(json, cooldowns);
}
void Player::OnJoinFamilyAcceptedMessage(const HandledNetworkResponse& response, const std::string& alternativeName) {
    UNBUILT;
}
void Player::OnReceivedRechargeData(const Json& json) { UNBUILT; }

// ---- Managers

Ptr<CombatManager> Managers::Combat() { return UNBUILT; }
Ptr<BattleLogManager> Managers::BattleLog() { return Velmo::Game::Instance->BattleLogManager; }
Ptr<::DailyChallengeManager> Managers::DailyChallengeManager() { return Velmo::Game::Instance->DailyChallengeManager; }
Ptr<ArtilleryManager> Managers::Artillery() { return Hub() ? Hub()->ArtilleryManager : nullptr; }
Ptr<HeroesManager> Managers::Heroes() { return Hub() ? Hub()->HeroesManager : nullptr; }
Ptr<FollowerManager> Managers::Followers() { return Hub() ? Hub()->FollowerManager : nullptr; }
Ptr<RecruitmentManager> Managers::Recruitment() { return Hub() ? Hub()->RecruitmentManager : nullptr; }
Ptr<CharacterManager> Managers::GetManagerByActiveUpgradeProcessId(const std::string& id) { return UNBUILT; }
Shared<UnitServerData> Managers::GetServerItemById(int id) { return UNBUILT; }
