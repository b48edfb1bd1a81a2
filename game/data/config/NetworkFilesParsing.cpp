/*
 * Reads the configuration files from the local copy, turns them into records and hands those to
 * the databases that own the definitions. Run calls the steps one after another. A step usually
 * names its files and passes a lambda to ReadText, ReadJson, ReadRecord or ReadForBoth, and the
 * lambda runs only once the file was found and, where asked for, converted. ReadForBoth also gives
 * the text to the combat simulation, so both sides work from the same file. Failures are contained
 * per file and again per step, so one broken file doesn't keep later steps from running.
 */
#include "engine/content/AssetStore.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "game/boot/PromoVideo.h"
#include "game/boot/SystemController.h"
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/data/config/BuildingRecords.h"
#include "game/data/config/NetworkFiles.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/BuildingKinds.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/DailyChallengeDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/data/definitions/FamilyBenefitDatabase.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/GiftDatabase.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/definitions/MissionDatabase.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/definitions/ShopPackDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/economy/offers/ServerPackManager.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/events/jobs/AchievementDatabase.h"
#include "game/events/tournament/TournamentController.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/layout/LandPlotManager.h"
#include "game/market/MarketPlaceDatabase.h"
#include "game/shop/ShopItemButtons.h"
#include "game/ui/localization/LocalizationManager.h"

using engine::Files;

// These lists tie members to the names in the JSON files. Renaming a member changes the name it is
// read from unless KEY pins it, as it does for rewardAmount, which is read from "amount". Records
// that are held by others are listed before their holders, for example the prize, then the tier,
// then the data with all tiers; keep that order when adding one.
FIELDS(fileSlaveInfo, hash, file)
FIELDS(fileMasterInfo, hash, size, files)
FIELDS(NetworkFiles::DeliveryData_TierPrize, itemId, min, max)
FIELDS(NetworkFiles::DeliveryData_Tier, district, prizes)
FIELDS(NetworkFiles::DeliverServerData, tiers)
FIELDS(NetworkFiles::DistrictGeneratorLevel, count, powerGenerate)
FIELDS(NetworkFiles::DistrictGeneratorData, districts)
FIELDS(NetworkFiles::MilestoneLevelData::MileReward, KEY(rewardAmount, "amount"), KEY(rewardID, "id"),
       KEY(rewardType, "type"))
FIELDS(NetworkFiles::MilestoneLevelData, KEY(listRewards, "rewards"), stars)
FIELDS(NetworkFiles::MilestoneDistrictData, KEY(id, "district"), levels)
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
    // Only an exact count matches; there is no rounding down to the nearest row. With rows for 5
    // and 10 districts, 5 gives the power of the first row, while 7 gives 0.
    auto level = districts.Find([amount](auto& entry) { return entry.count == amount; });
    return level ? level->powerGenerate : 0;
}

// ---- The order -----------------------------------------------------------------------------------------------------

using Step = void (NetworkFiles::*)();
// Calls the steps in the order they are listed, each in a guard of its own. The guards inside the
// readers already cover single files, so this one is for what fails outside them, such as a
// database lookup at the start of a step.
static void Run(NetworkFiles& files, std::initializer_list<std::pair<const char*, Step>> steps) {
    // The capture step = step makes an ordinary variable of the structured binding, which a lambda
    // could not capture directly before C++20.
    for (auto& [name, step] : steps) Guard(name, [&, step = step] { (files.*step)(); });
}
// Pairs the method with its own name as text, so the name given to the guard can't drift from the
// method that runs.
#define STEP(name) \
    { #name, &NetworkFiles::name }

void NetworkFiles::ProcessRequiredConfigurationFiles() {
    // Set before the steps, and none of them changes it, so it stays in place even when some of
    // the files turn out to be broken.
    ClientMasterHash = masterFile.hash;  // from now on the copy counts as the server's
    // The order of this list is the order of execution. Add a new step after those whose results
    // it reads, and put it into OnDatabaseReady instead if it depends on something from the second
    // stage.
    Run(*this, {STEP(OnParseBuildingData),
                STEP(OnParseHeroData),
                STEP(OnParseAbilityData),
                STEP(OnParseMachineryUnits),
                STEP(OnParseFollowerData),
                STEP(OnParseShieldData),
                STEP(OnParseMissionData),
                STEP(OnParseChestData),
                STEP(OnParseShopPackData),
                STEP(OnParseInventory),
                STEP(OnParseWeaponUpgrades),
                STEP(OnParseWeaponsData),
                STEP(OnParseArmorData),
                STEP(OnParseArmorUpgradeData),
                STEP(OnParseUpgradeInfo),
                STEP(OnParseFamilyData),
                STEP(OnParseGifts),
                STEP(OnParseBlackMarket),
                STEP(OnParseFamilyBounties),
                STEP(ParseLeagues),
                STEP(ParseGeneralSettings),
                STEP(SetLanguage),
                STEP(ParseSubtitles),
                STEP(ParseWars),
                STEP(OnParseSoloTournament),
                STEP(OnParseMarket_Consumable),
                STEP(OnParseDailyChallengePackData)});
}
void NetworkFiles::OnDatabaseReady() {
    // The gear steps here look up icons and colours in the sprite and colour databases, which no
    // step of the first list does in its own code. OnParseOthers also ends by reading the daily
    // login rewards.
    Run(*this, {STEP(OnParseGearSubStats), STEP(OnParseGearElements), STEP(ParseDynamicPacks), STEP(OnParseOthers),
                STEP(OnParseModulesData), STEP(OnParseLandDecorations), STEP(OnParseBaseDecorations),
                STEP(OnParseSocialData)});
}
void NetworkFiles::ProcessAllConfigurationFiles() {
    ProcessRequiredConfigurationFiles();
    OnDatabaseReady();
}

// ---- Reading one file ----------------------------------------------------------------------------------------------

std::string NetworkFiles::GetText(const std::string& path) const {
    // The path is resolved first and then tested, so a replacement that GetFullPath chooses is the
    // one that has to exist.
    std::string full = GetFullPath(path);
    // Thrown rather than answered with an empty text, so that a reader never mistakes a missing
    // file for an empty one. Callers outside ReadText and ReadJson need a guard of their own.
    if (!Files::Exists(full)) throw Error("there is no such file");
    return Files::Read(full);
}
Json NetworkFiles::GetJson(const std::string& path) const { return Json::Parse(GetText(path), path); }

// A missing or broken file costs a line in the log and what it holds, nothing else.
static void ReadText(const std::string& path, const std::function<void(const std::string&)>& take) {
    // The guard covers the callback as well as the reading. An error thrown in take, as NeedRows
    // does on purpose, therefore ends the work on this file only, and the caller goes on with its
    // next statement.
    Guard("configuration " + path, [&] { take(NetworkFiles::s_Instance->GetText(path)); });
}
static void ReadJson(const std::string& path, const std::function<void(const Json&)>& take) {
    Guard("configuration " + path, [&] { take(NetworkFiles::s_Instance->GetJson(path)); });
}
template <class Record>
static Shared<Record> RecordOf(const Json& json) {
    // Stops a file whose top level is a list, a number or null before any member is converted.
    // Files that are lists at the top, such as the consumables of the ruby market, are read with
    // ReadJson and ReadInto instead.
    if (!json.IsObject()) throw Error("it holds no record");
    return New<Record>(FromJson<Record>(json));
}
// A table that everybody looks things up in keeps its earlier rows rather than have none.
template <class Rows>
static void NeedRows(const Rows& rows) {
    // Meant to be called before the new table is handed over: the error leaves the lambda early,
    // and the assignment after it is never reached.
    if (rows.Empty()) throw Error("its table is empty");
}
template <class Record, class Take>
static void ReadRecord(const std::string& path, Take take) {
    // The record is complete before take sees it, so a file that doesn't convert can't leave a
    // definition half updated.
    ReadJson(path, [&](const Json& json) { take(RecordOf<Record>(json)); });
}
// The simulation keeps tables of its own of the same files.
using CombatTable = void (*)(const std::string& json);
template <class Record, class Take>
static void ReadForBoth(const std::string& path, CombatTable table, Take take) {
    // The order matters. The text is converted first, so a file that isn't a valid record reaches
    // neither side. Then the simulation gets the unchanged text, and last the game gets the
    // record. Changes that take makes to the record, as the VIP step does, are thus not seen by
    // the simulation.
    ReadText(path, [&](const std::string& text) {
        auto record = RecordOf<Record>(Json::Parse(text));
        table(text);
        take(record);
    });
}

// ---- Buildings and units -------------------------------------------------------------------------------------------

static constexpr int GoldCollector = 5201;

// What is in somebody's way stands among the decorations, if it stands in both folders.
static std::string BuildingFile(Ptr<BuildingData> building) {
    auto& files = *NetworkFiles::s_Instance;
    List<std::string> folders{"buildings/", "decorations/"};
    // The first folder that has the file wins. For an ordinary building with id 300,
    // buildings/300.json is tried before decorations/300.json; for an obstacle it is the other way
    // round.
    if (building->buildingType == BuildingType::Obstacle) folders.Reverse();
    for (auto& folder : folders) {
        std::string path = folder + ToText(building->id()) + ".json";
        if (Files::Exists(files.GetFullPath(path))) return path;
    }
    // The empty path tells OnParseBuildingData to skip the building. It keeps the numbers it has,
    // and nothing is logged, since not having a file isn't treated as a failure here.
    return "";
}
void NetworkFiles::OnParseBuildingData() {
    auto buildings = Database::Buildings();
    ReadRecord<PedestalMappingData>("heros/pedestal_mapping.json", [&](auto mapping) {
        // Has to run on the fresh record before it is published in pedestalMapping, as nothing in
        // this step calls it later.
        mapping->OnDeserialized();
        buildings->pedestalMapping = mapping;
    });
    // Stays null when the file of the gold collector is missing or broken, or when its own OnParse
    // fails, because it is assigned after that call. The second pass is then left out and the
    // other producers keep what their own files gave them.
    Shared<BasicData> goldCollector;
    for (auto& building : buildings->AllBuildings) {
        std::string path = BuildingFile(building);
        if (path.empty()) continue;
        ReadForBoth<BasicData>(path, CombatTableManager::AddBuilding, [&](auto record) {
            building->OnParse(record);
            if (building->id() == GoldCollector) goldCollector = record;
        });
    }
    // All that make gold share its numbers.
    if (!goldCollector) return;
    // A second pass is needed because the gold collector can stand anywhere in the list. Buildings
    // that come before it have been parsed by then, and those after it would overwrite the shared
    // numbers with their own file. Each call has its own guard, so one building that rejects the
    // record doesn't keep it from the rest.
    for (auto& building : buildings->AllBuildings)
        if (As<ProducerData>(building) && building->resourceType() == ResourceType::Cash &&
            building->id() != GoldCollector)
            Guard(building->name, [&] { building->OnParse(goldCollector); });
}

// Shared by heroes, machinery and followers, which differ only in list, folder and the method that
// takes the record. The file is named after the id, so a hero with id 12 is read from
// heros/12.json. The simulation gets all three kinds through the same AddUnit.
static void TakeUnits(const List<Ref<CharacterData>>& units, const std::string& folder,
                      void (CharacterData::*update)(const BasicCharacterData&)) {
    for (auto& unit : units)
        ReadForBoth<BasicCharacterData>(folder + ToText(unit->id()) + ".json", CombatTableManager::AddUnit,
                                        [&](auto record) { (unit.Get()->*update)(*record); });
}
void NetworkFiles::OnParseHeroData() {
    TakeUnits(Database::Characters()->GetHeroList(), "heros/", &CharacterData::OnUpdateHeroDataFromServer);
}
void NetworkFiles::OnParseMachineryUnits() {
    TakeUnits(Database::Characters()->GetMachineryList(), "Artillery/",
              &CharacterData::OnUpdateMachineryDataFromServer);
}
void NetworkFiles::OnParseFollowerData() {
    TakeUnits(Database::Characters()->GetFollowerList(), "Followers/", &CharacterData::OnUpdateFollowerDataFromServer);
}
void NetworkFiles::OnParseAbilityData() {
    // Abilities are found by their text id, which becomes the file name as it is. The list comes
    // from the character database, so a file for an ability that isn't in it is never read.
    for (auto& ability : Database::Characters()->CharacterAbilityList)
        ReadForBoth<AbilityServerData>("heros/abilities/" + ability->abilityId + ".json",
                                       CombatTableManager::AddAbility,
                                       [&](auto record) { ability->OnParseCharacterAbilityData(record); });
}
void NetworkFiles::OnParseShieldData() {
    // Uses ReadRecord, not ReadForBoth: this step gives nothing to the simulation.
    for (auto& shield : Database::Shields()->AllShields)
        ReadRecord<ServerShieldData>("shields/" + ToText(shield->_id) + ".json",
                                     [&](auto record) { shield->ParseServerData(*record); });
}

// ---- Missions and districts ----------------------------------------------------------------------------------------

static List<Shared<MissionDatabase::Mission>> ReadMissions(const std::string& folder) {
    List<Shared<MissionDatabase::Mission>> missions;
    // Missions are numbered from 1 without gaps, and the first number that has no file ends the
    // search. With 1, 2 and 4 present, only 1 and 2 are read. The limit of 200 applies even when
    // more files exist.
    for (int number = 1; number <= 200; number++) {
        std::string path = folder + ToText(number) + ".json";
        if (!Files::Exists(NetworkFiles::s_Instance->GetFullPath(path))) break;
        ReadRecord<MissionDatabase::Mission>(path, [&](auto mission) {
            // The number of the file decides the id, whatever the file itself says. A file that
            // exists but is broken is skipped while the loop goes on, so if 3 is broken the third
            // entry is mission 4. Look missions up by id, not by position.
            mission->id = number;
            missions.Add(mission);
        });
    }
    return missions;
}
void NetworkFiles::OnParseMissionData() {
    auto missions = Database::Missions();
    // Both lists are replaced as a whole, so no mission of an earlier run remains next to the new
    // ones.
    missions->Missions() = ReadMissions("missions/attack/");
    missions->DefenseMissions() = ReadMissions("missions/defense/");
    ReadRecord<DeliverServerData>("districts/deliveries.json", Database::SetDeliveryData);
    ReadJson("districts/milestones.json",
             [&](const Json& json) { ReadInto(districtMilestonesList, json["districts"]); });
    ReadRecord<DistrictGeneratorData>("districts/generator.json",
                                      [&](auto levels) { missions->CoreGenerator = levels; });
}
void NetworkFiles::OnParseMilsetones() {
    // These are the tiers of the leagues. The milestones of the districts have the same file name
    // in another folder and are read in OnParseMissionData.
    ReadRecord<ServerMilestoneContainer>("leagues/milestones.json",
                                         [](auto stones) { Database::Milestones()->allServerData = stones->tiers; });
}
void NetworkFiles::OnParseEventMissionData() {
    for (auto& file : Files::FilesIn(GetDirectory("missions/events"))) {
        if (!file.ends_with(".json")) continue;
        ReadRecord<AttackMissionData>(file, [&](auto mission) {
            eventMissionDataList.Add(mission);
            // Cuts the bare name out of the path. The 6 is the slash plus the five characters of
            // ".json". For "events/m7.json" the size is 14 and the slash is at 6, so 14 - 6 - 6 =
            // 2 characters are taken from position 7: "m7".
            GetEventMissionIDs.Add(file.substr(file.rfind('/') + 1, file.size() - file.rfind('/') - 6));
        });
    }
}
List<Shared<NetworkFiles::MilestoneLevelData>> NetworkFiles::OnGetMilestoneData(const std::string& districtID) const {
    // A plain search from the front: the first district with this id is the answer, and a later
    // one with the same id is not seen.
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

// ---- Shop, chests, items and VIP -----------------------------------------------------------------------------------

void NetworkFiles::OnParseChestData() {
    ReadRecord<ChestData::Root>("chests/data.json", [](auto root) {
        auto chests = Database::Chests();
        chests->data = root->chests;
        // The predefined chests are objects that exist already, so they are filled again from the
        // file by id rather than replaced. Empty places in the list are passed over.
        for (auto& chest : chests->listOfPredefinedChests)
            if (chest) chest->Init(chests->GetChestByID(chest->id));
        // Rebuilt from the file alone. A predefined chest that the file doesn't name is therefore
        // not among the possible ids.
        chests->possibleChestIDs.Clear();
        for (auto& chest : root->chests) chests->possibleChestIDs.Add(chest->id);
    });
    // The two files are nested because ProcessWheelData needs both at once. When either is missing
    // or broken it isn't called, and the wheel never mixes a new free table with an older paid
    // one.
    ReadRecord<WheelPerctentageData>("chests/wheel/free_vip.json", [](auto free) {
        ReadRecord<WheelPerctentageData>("chests/wheel/paid_vip.json",
                                         [&](auto paid) { Database::PlayerDatabase()->ProcessWheelData(free, paid); });
    });
}
void NetworkFiles::OnParseShopPackData() {
    auto packs = Database::ShopPacks();
    ReadRecord<GrowthData>("shop/hq_level_up.json", [&](auto data) { packs->ParseGrowthData(data); });
    ReadRecord<RechargeDealFingerprintData>("shop/recharge_deals.json",
                                            [&](auto data) { packs->OnParseRechargeData(data); });
    // The same file is read again by ParseDynamicPacks and OnParseShopData as a different record.
    // A change to its layout has to suit all of these readers.
    ReadRecord<PacksData>("shop/packs.json", [&](auto data) { packs->ParsePacksData(data); });
}

// Splits the one item list three ways: VIP items, packs that fill a share of the storage, and
// everything else by id. An item ends up in exactly one of them, so a lookup in the dictionary
// doesn't find a VIP item.
static void SortItems(const ServerCollectionItems& all) {
    auto items = Database::CollectionDatabase();
    auto vipItems = New<ServerVipPurchaseItems>();
    // It is safe to empty both here because the new list has already been converted; a broken file
    // never gets this far and the earlier items stay.
    items->collectionItemDictionary.Clear();
    items->collectionPackFillByPercentItems.Clear();
    for (auto& item : all.items) {
        // The type alone isn't enough. A cash pack with percent 25 goes to the packs that fill by
        // percent, while one with percent 0 goes to the dictionary like an ordinary item.
        bool fillsStorage = (item->type == "cash_packs" || item->type == "elixir_packs") && item->percent > 0;
        if (item->type == "vip_items")
            vipItems->items.Add(New<ServerVipPurchaseItem>(ServerVipPurchaseItem{.id = item->id,
                                                                                 .category = item->type,
                                                                                 .enabled = item->enabled,
                                                                                 .rarity = item->rarity,
                                                                                 .price = item->price,
                                                                                 .vipPoints = item->vipPoints}));
        else if (fillsStorage)
            items->collectionPackFillByPercentItems.Add(item);
        else
            items->collectionItemDictionary.TryAdd(item->id, item);
    }
    // Both databases get the same object, so a change made to it through one would show in the
    // other.
    Database::PlayerDatabase()->ProcessVipPurchaseItems(vipItems);
    items->ProcessVipPurchaseItems(vipItems);
}
// Premium raises a level in these, and lends its builders.
static void AddPremium(ServerVipDataLevels& level, const ServerVipDataLevels& premium) {
    using Field = float ServerVipDataLevels::*;
    for (Field field :
         {&ServerVipDataLevels::artillery_attack, &ServerVipDataLevels::artillery_hp,
          &ServerVipDataLevels::artillery_research, &ServerVipDataLevels::build_speed,
          &ServerVipDataLevels::capo_attack, &ServerVipDataLevels::capo_hp, &ServerVipDataLevels::capo_research,
          &ServerVipDataLevels::defense_damage, &ServerVipDataLevels::defense_health,
          &ServerVipDataLevels::soldier_attack, &ServerVipDataLevels::soldier_hp,
          &ServerVipDataLevels::soldier_research, &ServerVipDataLevels::trap_damage, &ServerVipDataLevels::wall_hp})
        level.*field = premium.*field;
    level.premiumBuilders = premium.builders;
}
void NetworkFiles::OnParseInventory() {
    auto items = Database::CollectionDatabase();
    ReadRecord<ServerCollectionItems>("items/list.json", [](auto all) { SortItems(*all); });
    ReadRecord<ResourcesPriceItems>("items/resources_price.json",
                                    [&](auto prices) { items->collectionPriceItems = prices; });
    ReadRecord<ResourcesPurchaseRewardItems>("items/purchase_rewards.json",
                                             [&](auto rewards) { items->purchaseRewardItems = rewards; });
    ReadForBoth<ServerVipDataClass>("vip_system/vip_system.json", CombatTableManager::OnVipUpdate, [](auto vip) {
        // Comes before the loop and the hand-over, so a file without levels leaves the VIP data of
        // the player database alone.
        NeedRows(vip->levels);
        // Levels and premium rows are matched by position, up to the shorter list. With 10 levels
        // and 8 premium rows, positions 0 to 7 are paired and the last two levels stay as the file
        // has them.
        for (int i = 0; i < std::min(vip->levels.Count(), vip->premium.Count()); i++)
            AddPremium(vip->levels[i], vip->premium[i]);
        Database::PlayerDatabase()->ProcessVipData(vip);
    });
}
void NetworkFiles::OnParseBlackMarket() {
    ReadRecord<BlackMarketJSON>("market/blackMarket.json",
                                [](auto prices) { Database::PlayerDatabase()->ProcessBlackMarket(prices); });
}
void NetworkFiles::ParseDynamicPacks() {
    ReadRecord<ServerDynamicPacks>("shop/packs.json", ServerPackManager::OnInitCustomPacks);
}
void NetworkFiles::OnParseMarket_Consumable() {
    // The list is the top level of this file, which is why it is read straight into
    // ConsumableConfigs and not through a record.
    ReadJson("ruby_market/consumable.json",
             [](const Json& json) { ReadInto(Database::MarketPlaceDatabase()->ConsumableConfigs, json); });
}
void NetworkFiles::OnParseDailyChallengePackData() {
    auto challenges = Database::DailyChallenge();
    // Jobs and their texts come from one file and are replaced together; the gifts have a file of
    // their own and can fail without touching them.
    ReadRecord<DailyChallengeDatabase::ObjDailyJob>("achievements/daily_challenges.json", [&](auto jobs) {
        challenges->DailyJobs = jobs->dailyJobs;
        challenges->Localization = jobs->localization;
    });
    ReadRecord<DailyChallengeDatabase::ObjDailyGift>("achievements/daily_gifts.json",
                                                     [&](auto gifts) { challenges->DailyGifts = gifts->dailyGifts; });
}
void NetworkFiles::ParseCustomLoginRewards(const std::string& file) {
    ReadRecord<PlayerDatabase::DailyRewards>(
        "vip_system/" + file, [](auto rewards) { Database::PlayerDatabase()->ParseDailyRewards(rewards); });
}
void NetworkFiles::OnParseShopData() {
    ReadRecord<ServerDynamicPacks>("shop/packs.json", [](auto packs) {
        // A pack takes effect only if its id belongs to a known product and that product holds
        // gold data. Others are passed over silently, so packs for products this client doesn't
        // know do no harm.
        for (auto& pack : packs->goldPacks)
            if (auto product = IAPConverter::GetProductByAnyId(pack->packageId))
                if (auto gold = As<InAppPurchaseGoldData>(product->data)) gold->OnSetGoldFromData(pack->gold);
    });
}

// ---- Gear ----------------------------------------------------------------------------------------------------------

void NetworkFiles::OnParseWeaponUpgrades() {
    ReadRecord<CraftingServerData>("attachments/upgrades/weapons.json",
                                   [](auto data) { Database::Weapons()->SetUpgradeData(data); });
}
void NetworkFiles::OnParseArmorUpgradeData() {
    ReadRecord<CraftingServerData>("attachments/upgrades/armors.json",
                                   [](auto data) { Database::Armor()->SetUpgradeData(data); });
}
void NetworkFiles::OnParseUpgradeInfo() {
    ReadRecord<CharacterUpgradeData>("upgrades/data.json", [](auto data) {
        // An upgrade table without capos is refused here, and the character database keeps the one
        // it has.
        NeedRows(data->capos);
        Database::Characters()->OnReceivedUpgradeData(data);
    });
}
// Unlike units, gear is found by listing the folder, and the id inside the file decides which
// piece it belongs to; the file name plays no part.
static void TakeGear(const std::string& folder, bool isWeapon) {
    for (auto& file : Files::FilesIn(NetworkFiles::s_Instance->GetDirectory(folder))) {
        // The word is looked for in the whole path, so a folder with "schema" in its name would
        // hide all the files in it.
        if (!file.ends_with(".json") || Contains(file, "schema")) continue;
        ReadForBoth<AttachmentServerInfo>(file, CombatTableManager::AddAttachment, [&](auto info) {
            auto gear = isWeapon ? Database::Weapons()->GetWeaponDataById(info->id)
                                 : Database::Armor()->GetArmorDataById(info->id);
            // The simulation has had the file by now, also for gear that the game has no
            // definition of. Only the update of the definition is left out in that case.
            if (gear) gear->UpdateAttachmentData(*info, isWeapon);
        });
    }
}
void NetworkFiles::OnParseWeaponsData() { TakeGear("attachments/weapons", true); }
void NetworkFiles::OnParseArmorData() { TakeGear("attachments/armors", false); }

// Assigns only when a sprite was found, so a missing picture leaves the icon that is already there
// instead of clearing it.
static void SetIcon(Ref<Sprite>& icon, Ptr<Sprite> found) {
    if (found) icon = found;
}
void NetworkFiles::OnParseGearSubStats() {
    ReadRecord<GearSubStatsData>("attachments/substats.json", [](auto data) {
        Database::Gear()->SetSubstats(data);
        // The icons aren't in the file; they are added to the rows after the hand-over. They reach
        // the database because the rows are shared, so SetSubstats must not be made to copy them.
        for (auto& stat : data->list) SetIcon(stat->icon, Database::Sprites()->GetGearSubstatIconById(stat->key));
    });
}
void NetworkFiles::OnParseGearElements() {
    ReadRecord<ElementDataRoot>("attachments/elements.json", [](auto data) {
        Database::Gear()->SetElements(data);
        for (auto& element : data->elements) {
            SetIcon(element->icon, Database::Sprites()->GetElementIconById(element->id));
            // The colour is assigned without a check, in contrast to the icon above it. It is
            // looked up by the same element id, but in the colour database.
            element->color = Database::Colors()->GetElementIconById(element->id);
        }
    });
}
void NetworkFiles::OnParseModulesData() {
    ReadForBoth<WModuleTables>(
        "attachments/modules/modules.json", CombatTableManager::OnModuleTableUpdate, [](auto data) {
            Database::Gear()->SetModules(data);
            // The id of a table is a number here and the icons are filed by text, hence the
            // conversion.
            for (auto& table : data->module)
                SetIcon(table->icon, Database::Sprites()->GetGearModuleIconById(ToText(table->id)));
        });
}

// ---- Families and leagues ------------------------------------------------------------------------------------------

void NetworkFiles::OnParseFamilyData() {
    ReadRecord<ServerFamilyData>("families/game.json", [](auto data) { Database::Family()->OnParseServerData(data); });
    ReadRecord<ServerFamilyShopData>("families/shop.json",
                                     [](auto data) { Database::Family()->OnParseServerShopData(data); });
    // This one gets the raw text and does its own parsing, so the check for an object at the top,
    // which ReadRecord makes, doesn't apply to it.
    ReadText("families/benefits.json", [&](auto& text) { familyBenefitsDB->OnParseServerData(text); });
}
void NetworkFiles::OnParseGifts() {
    // One file holds the items of all three kinds. They are handed over one after another, so an
    // error in silver leaves bronze updated and gold as it was.
    ReadJson("families/gifts/items.json", [&](const Json& items) {
        giftsDB->OnParseItems(items["bronze"], GiftType::Bronze);
        giftsDB->OnParseItems(items["silver"], GiftType::Silver);
        giftsDB->OnParseItems(items["gold"], GiftType::Gold);
    });
    ReadRecord<FamilyGiftLevelBase>("families/gifts/levels.json", [&](auto levels) { giftsDB->levels = levels; });
    ReadRecord<FamilyGiftTypesBase>("families/gifts/types.json", [&](auto types) { giftsDB->types = types; });
}
void NetworkFiles::OnParseFamilyBounties() {
    ReadRecord<FamilyBountiesDataContainer>("bounties/data.json",
                                            [](auto bounties) { Database::Family()->familyBounties = bounties; });
}
void NetworkFiles::ParseWars() {
    ReadText("wars/data.json", [](auto& text) { Database::Family()->OnParseWarsData(text); });
}
void NetworkFiles::ParseLeagues() {
    auto leagues = Database::LeagueDatabase();
    ReadRecord<Divisions>("leagues/leagues.json", [&](auto divisions) { leagues->CreateLeagues(divisions); });
    using Parser = void (LeagueDatabase::*)(const std::string&);
    // All of these methods take raw text, so a table of paths and methods replaces a call for
    // each. Every file is read in its own guard, and the order is that of the table, after the
    // leagues themselves have been created.
    for (auto [path, parser] : std::initializer_list<std::pair<const char*, Parser>>{
             {"leagues/matchmaking.json", &LeagueDatabase::ParseMatchmaking},
             {"sessions/rewards.json", &LeagueDatabase::AddSeasonRewards},
             {"sessions/unlock_session_buildings.json", &LeagueDatabase::AddSeasonBuildingRewards},
             {"sessions/flags.json", &LeagueDatabase::AddSeasonFlagRewards},
             {"sessions/local_rewards.json", &LeagueDatabase::AddLocalRewards},
             {"sessions/alliance_rewards.json", &LeagueDatabase::AddAllianceRewards}})
        ReadText(path, [&, parser = parser](auto& text) { (leagues.Get()->*parser)(text); });
}

// ---- Settings and the rest -----------------------------------------------------------------------------------------

void NetworkFiles::ParseGeneralSettings() {
    ReadJson("settings/general.json", [](const Json& json) {
        // Leaves before the map is cleared, so a valid file without this section keeps the
        // settings of the last run.
        if (!json.Has("settings")) return;
        GeneralSettings.Clear();
        for (auto& setting : json["settings"].Items())
            GeneralSettings.TryAdd(setting["key"].Text(), setting["value"].Int());
    });
    // A second, separate file: its contents go to the simulation and to the unlock requirements of
    // the player, not into GeneralSettings.
    ReadForBoth<ContentUnlockRequirements>(
        "settings/game_settings.json", CombatTableManager::OnGameSettingsReceived,
        [](auto settings) { Database::PlayerDatabase()->OnParseContentUnlockRequirements(settings); });
}
void NetworkFiles::SetLanguage() {
    // Loads the texts again for the language in use. Without a localization manager there is
    // nothing to fill, and the step ends without counting as a failure.
    if (auto texts = LocalizationManager::instance)
        texts->LoadLocalizedDictionary(LocalizationManager::CurrentLanguage());
}
void NetworkFiles::ParseSubtitles() {
    auto film = PromoVideo::Instance;
    // The file is opened only while there is a film with subtitles to receive it, so at other
    // times its absence isn't logged.
    if (film && film->_subtitles)
        ReadText("Other/subtitles.json", [&](auto& text) { film->_subtitles->OnSubtitlesReceived(text); });
}
void NetworkFiles::OnParseSoloTournament() {
    ReadRecord<SoloTournament::Config>("tournaments/solo.json",
                                       [](auto config) { Database::PlayerDatabase()->ParseSoloTournament(config); });
}
void NetworkFiles::OnParseSocialData() {
    ReadRecord<SocialSubsMetadata>("social/list.json",
                                   [](auto list) { Database::PlayerDatabase()->socialSubsMeta = list; });
}
// Collects files that have no step of their own. Each is read in its own guard, so a broken one in
// the middle doesn't keep the later ones, or the login rewards at the end, from being read.
void NetworkFiles::OnParseOthers() {
    auto achievements = Database::Achievements();
    ReadForBoth<BuildingCombatConfigData>("Other/combatPoints.json", CombatTableManager::OnCombatPointRewardsUpdated,
                                          [](auto points) { Database::Buildings()->OnReceivedBuildingConfig(points); });
    ReadRecord<WorldLayoutConfig>("Other/layouts.json",
                                  [](auto config) { Database::PlayerDatabase()->worldLayoutConfig = config; });
    ReadRecord<DailyJobsServerData>("achievements/daily_jobs.json",
                                    [&](auto jobs) { achievements->OnParseServerJson(jobs); });
    ReadText("achievements/achievements.json", [&](auto& text) { achievements->OnParseActualAchievements(text); });
    ReadJson("items/power_rewards.json", [&](const Json& json) {
        PowerRewards.Clear();
        // The key is whatever Write() makes of the id. Keys passed to FilterOutPowerRewards have
        // to be in the same form or they match nothing.
        for (auto& reward : json["rewards"].Items()) PowerRewards.TryAdd(reward["id"].Write(), reward);
    });
    ReadRecord<SideJobServerData>("achievements/jobs.json",
                                  [&](auto jobs) { achievements->OnParseMainJobsData(jobs); });
    ReadText("attachments/crafting.json", [](auto& text) { Database::Gear()->ParseCraftingData(text); });
    // Gives the path vip_system/daily_rewards.json.
    ParseCustomLoginRewards("daily_rewards.json");
}
void NetworkFiles::OnParseLandDecorations() {
    ReadText("land_decoration/upgrade_price.json",
             [](auto& text) { Database::Decorations()->LoadUpgradeCostData(text); });
    ReadText("land_decoration/unlock_price.json", LandPlotManager::LoadUnlockCostData);
}
// Passes on the folder itself rather than single files. The path comes from GetDirectory, so
// GetFullPath has no say in it here.
void NetworkFiles::OnParseBaseDecorations() { Database::Decorations()->LoadBaseDecorations(GetDirectory("buildings")); }
void NetworkFiles::FilterOutPowerRewards(const List<std::string>& keys) {
    for (auto& key : keys) PowerRewards.Remove(key);
}
std::string NetworkFiles::GetCurrentLanguage() const {
    // Read from the stored settings at each call, so a change of language shows at once. An empty
    // value counts as English.
    std::string code = engine::Settings::Text("LanguageISO");
    return code.empty() ? "EN" : code;
}
