#include "engine/files/Settings.h"
#include "game/data/config/NetworkFiles.h"

FIELDS(fileSlaveInfo, hash, file)
FIELDS(fileMasterInfo, hash, size, files)
FIELDS(ConfigDataBundle::ConfigData, path, content)
FIELDS(ConfigDataBundle, items)
FIELDS(NetworkFiles::DeliveryData_TierPrize, itemId, min, max)
FIELDS(NetworkFiles::DeliveryData_Tier, district, prizes)
FIELDS(NetworkFiles::DeliverServerData, tiers)
FIELDS(NetworkFiles::DistrictGeneratorLevel, count, powerGenerate)
FIELDS(NetworkFiles::DistrictGeneratorData, districts)
FIELDS(NetworkFiles::MilestoneLevelData::MileReward, rewardAmount, rewardID, rewardType)
FIELDS(NetworkFiles::MilestoneLevelData, listRewards, stars)
FIELDS(NetworkFiles::MilestoneDistrictData, id, levels)
FIELDS(NetworkFiles::AttackMissionData::Victory, amount, item, type)
FIELDS(NetworkFiles::AttackMissionData::Rewards, victory)
FIELDS(NetworkFiles::AttackMissionData, honey, elixir, power, name, description, id, rewards)
FIELDS(NetworkFiles::BuildingCombatConfigData, headquarters, defense, barrier, traps, other, headquartersMultiplier)
FIELDS(NetworkFiles::LayoutEditorItemData, base_slots, hq_level_require)
FIELDS(NetworkFiles::LayoutEditorConfigData, main, fight_it_ruby_cost_none_nft, fight_it_ruby_cost_common_nft,
       fight_it_ruby_cost_rare_nft, fight_it_ruby_cost_legendary_nft)
FIELDS(NetworkFiles::WorldLayoutConfig, layout_editor)
FIELDS(NetworkFiles::SocialSubsMetadataItem, id, type, gemReward, clickUrl, enabled)
FIELDS(NetworkFiles::SocialSubsMetadata, list)
FIELDS(NetworkFiles::BasicObstacleData, id, size, name, desc, experience, removeCost, removeResource, removeTime)
FIELDS(NetworkFiles::FamilyBountiesPackDataBountiesList, id, hook, title, description, easy, medium, hard)
FIELDS(NetworkFiles::FamilyBountiesPackDataSettingsList, rarity, goldCoinReward, creditReward, cooldown, expire)
FIELDS(NetworkFiles::FamilyBountiesPackData, list, settings)
FIELDS(NetworkFiles::FamilyBountiesPack, id, title, description, data)
FIELDS(NetworkFiles::FamilyBountiesDataContainer, packs)
FIELDS(IndividualWheelChestData, chestId, chance)
FIELDS(WheelPercentageLevelData, key_android, key_ios, chests)
FIELDS(WheelPerctentageData, items)
FIELDS(BlackMarketJSON, refreshPrices)

int NetworkFiles_DistrictGeneratorData::GetAmountByCompletedDistricts(int amount) const {
    auto level = districts.Find([amount](auto& entry) { return entry.count == amount; });
    return level ? level->powerGenerate : 0;
}

void NetworkFiles::ProcessRequiredConfigurationFiles() { UNBUILT; }
void NetworkFiles::OnDatabaseReady() { UNBUILT; }
void NetworkFiles::ProcessAllConfigurationFiles() { UNBUILT; }

// ---- Buildings and units
void NetworkFiles::OnParseBuildingData() { UNBUILT; }
void NetworkFiles::OnParseHeroData() { UNBUILT; }
void NetworkFiles::OnParseAbilityData() { UNBUILT; }
void NetworkFiles::OnParseMachineryUnits() { UNBUILT; }
void NetworkFiles::OnParseFollowerData() { UNBUILT; }
void NetworkFiles::OnParseShieldData() { UNBUILT; }

// ---- Missions and districts
void NetworkFiles::OnParseMissionData() { UNBUILT; }
void NetworkFiles::OnParseMilsetones() { UNBUILT; }
void NetworkFiles::OnParseEventMissionData() { UNBUILT; }
List<Shared<NetworkFiles::MilestoneLevelData>> NetworkFiles::OnGetMilestoneData(const std::string& districtID) const {
    for (auto& district : districtMilestonesList)
        if (district->id == districtID) return district->levels;
    return {};
}
static Shared<NetworkFiles::AttackMissionData> FindMission(const List<Shared<NetworkFiles::AttackMissionData>>& list,
                                                           int id) {
    for (auto& mission : list)
        if (mission->id == id) return mission;
    return nullptr;
}
Shared<NetworkFiles::AttackMissionData> NetworkFiles::OnGetMissionDataByIndex(int value) const {
    return FindMission(missionDataList, value);
}
Shared<NetworkFiles::AttackMissionData> NetworkFiles::OnGetEventMissionDataByIndex(int value) const {
    return FindMission(eventMissionDataList, value);
}

// ---- Shop, chests, items and VIP
void NetworkFiles::OnParseChestData() { UNBUILT; }
void NetworkFiles::OnParseShopPackData() { UNBUILT; }
void NetworkFiles::OnParseInventory() { UNBUILT; }
void NetworkFiles::OnParseBlackMarket() { UNBUILT; }
void NetworkFiles::ParseDynamicPacks() { UNBUILT; }
void NetworkFiles::OnParseMarket_Consumable() { UNBUILT; }
void NetworkFiles::OnParseDailyChallengePackData() { UNBUILT; }
void NetworkFiles::ParseCustomLoginRewards(const std::string& file) { UNBUILT; }
void NetworkFiles::OnParseShopData() { UNBUILT; }

// ---- Gear
void NetworkFiles::OnParseWeaponUpgrades() { UNBUILT; }
void NetworkFiles::OnParseArmorUpgradeData() { UNBUILT; }
void NetworkFiles::OnParseUpgradeInfo() { UNBUILT; }
void NetworkFiles::OnParseWeaponsData() { UNBUILT; }
void NetworkFiles::OnParseArmorData() { UNBUILT; }
void NetworkFiles::OnParseGearSubStats() { UNBUILT; }
void NetworkFiles::OnParseGearElements() { UNBUILT; }
void NetworkFiles::OnParseModulesData() { UNBUILT; }

// ---- Families, leagues, settings and the rest
void NetworkFiles::OnParseFamilyData() { UNBUILT; }
void NetworkFiles::OnParseGifts() { UNBUILT; }
void NetworkFiles::OnParseFamilyBounties() { UNBUILT; }
void NetworkFiles::ParseWars() { UNBUILT; }
void NetworkFiles::ParseLeagues() { UNBUILT; }
void NetworkFiles::ParseGeneralSettings() { UNBUILT; }
void NetworkFiles::SetLanguage() { UNBUILT; }
void NetworkFiles::ParseSubtitles() { UNBUILT; }
void NetworkFiles::OnParseSoloTournament() { UNBUILT; }
void NetworkFiles::OnParseSocialData() { UNBUILT; }
void NetworkFiles::OnParseOthers() { UNBUILT; }
void NetworkFiles::OnParseLandDecorations() { UNBUILT; }
void NetworkFiles::OnParseBaseDecorations() { UNBUILT; }
void NetworkFiles::FilterOutPowerRewards(const List<std::string>& keys) {
    for (auto& key : keys) PowerRewards.Remove(key);
}
std::string NetworkFiles::GetCurrentLanguage() const { return UNBUILT; }
