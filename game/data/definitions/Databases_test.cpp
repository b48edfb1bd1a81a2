/*
 * Checks that the definition databases answer correctly from small hand-made data and, for the
 * season prizes, from the real configuration files. Most tests create a bare asset, feed it JSON
 * or fields in the order the game would need, then ask at the edges of its ranges: below the first
 * entry, exactly on a threshold and past the last one. Several also expect an Error for input that
 * cannot be used, or a harmless default where nothing was loaded. The expected numbers follow from
 * the data inside each test, so changing one means recalculating the other.
 */
#include "engine/TestGround.h"
#include "engine/files/Files.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/combat/presentation/ActiveCombatStats.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyBenefitDatabase.h"
#include "game/data/definitions/FamilyContractDatabase.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/definitions/FamilyEventDatabase.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/GearModules.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/data/definitions/ShopPackDatabase.h"
#include "game/economy/offers/ServerPackManager.h"
#include "game/events/jobs/JobManager.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/shop/ShopItemButtons.h"

// The path is relative to the content root, so "leagues/leagues.json" is read from
// content/config/leagues/leagues.json.
static std::string Configuration(const std::string& name) { return engine::Files::Read("content/config/" + name); }

static Ref<LeagueDatabase> Leagues(int divisions) {
    auto all = New<Divisions>();
    // The ranges touch without a gap: division 0 covers ranks 50 to 149, division 1 covers 150 to
    // 249, and division 9 ends at 1049. Ranks below 50 lie in no division.
    for (int i = 0; i < divisions; i++)
        all->items.Add(New<Division>(Division{.min = 100 * i + 50, .max = 100 * i + 149}));
    auto leagues = engine::Asset::Create<LeagueDatabase>();
    leagues->CreateLeagues(all);
    return leagues;
}

TEST(Leagues, GroupTheDivisions) {
    auto leagues = Leagues(10);  // 1, 1, 3, 3, and two that belong nowhere
    EXPECT_EQ(leagues->Leagues().Count(), 4);
    // The highest rank comes from the last division, 9, although the leagues themselves use only
    // eight divisions and end at 849.
    EXPECT_EQ(leagues->GetMaxRank(), 1049);
    // League 1 holds one division, 150 to 249, so the next league begins at 250. League 3 is the
    // last, and there the answer is the highest rank instead.
    EXPECT_EQ(leagues->GetRankForNextLeague(1), 250);
    EXPECT_EQ(leagues->GetRankForNextLeague(3), 1049);
    EXPECT_FALSE(leagues->GetLeagueDataByRank(49));
    // An index is given for every rank tried, even where GetLeagueDataByRank has nothing: 49 falls
    // to league 0 and 9999 to the last league. 249 and 250, on either side of a border, must part.
    for (auto& [rank, league] : {std::pair(49, 0), {249, 1}, {250, 2}, {549, 2}, {9999, 3}})
        EXPECT_EQ(leagues->GetLeagueIndexByRank(rank), league) << rank;
    // A single division is too few to build the leagues from, and that has to fail loudly.
    EXPECT_THROW(Leagues(1), Error);
}

TEST(Leagues, FindASeasonsPrizesForEveryDivision) {
    auto leagues = engine::AssetStore::Get<LeagueDatabase>("Leagues");
    // The divisions have to exist first, because the season rewards added below are later found on
    // the divisions themselves.
    leagues->CreateLeagues(New<Divisions>(FromJson<Divisions>(Json::Parse(Configuration("leagues/leagues.json")))));
    leagues->AddSeasonRewards(Configuration("sessions/rewards.json"));
    leagues->AddSeasonBuildingRewards(Configuration("sessions/unlock_session_buildings.json"));
    leagues->AddSeasonFlagRewards(Configuration("sessions/flags.json"));
    leagues->AddLocalRewards(Configuration("sessions/local_rewards.json"));
    leagues->AddAllianceRewards(Configuration("sessions/alliance_rewards.json"));
    // Leagues 0 and 1 are left out of this check; from index 2 on, each division must have
    // received at least one reward.
    for (int i = 2; i < leagues->LeagueCount; i++)
        for (auto& division : leagues->Leagues()[i]->divisions) EXPECT_FALSE(division->seasonRewards.Empty()) << i;
    EXPECT_EQ(leagues->playerLocalRewards->items[0]->min, 1);
    EXPECT_FALSE(leagues->AllianceGlobalRewards->items.Empty());
    EXPECT_FALSE(leagues->flags.Empty());
    EXPECT_EQ(leagues->buildingSeasonRewards[0].building, 6006);
    // One league name with no division to go with it must be refused.
    EXPECT_THROW(leagues->AddSeasonRewards(R"({"league": ["gold"], "division": []})"), Error);
}

TEST(GearDatabase, AnswersWithinItsLists) {
    auto gear = engine::Asset::Create<GearDatabase>();
    gear->_weapons = engine::Asset::Create<WeaponDatabase>();
    gear->_weapons->SetUpgradeData(New<CraftingServerData>(
        FromJson<CraftingServerData>(Json::Parse(R"({"rare": [{"flowers": 1}, {"flowers": 2}]})"))));
    gear->SetSubstats(New<GearSubStatsData>(
        FromJson<GearSubStatsData>(Json::Parse(R"({"prices": {"epic": [{"price": 5}, {"price": 9}]}})"))));
    using enum CollectionItemRarity;
    // The level works as an index from 0 that is held within the list: -3 takes the first entry, 1
    // the second, and 99 stays on the last.
    for (auto& [level, flowers] : {std::pair(-3, 1), {1, 2}, {99, 2}})
        EXPECT_EQ(gear->GetUpgradeRequirements(CapoAttachmentType::WEAPON, rare, level)->flowers, flowers) << level;
    // Past the end of the epic prices the last one, 9, still applies. A rarity without prices
    // costs 0, whatever the level.
    EXPECT_EQ(gear->GetSubstatPrice(epic, 1000), 9);
    EXPECT_EQ(gear->GetSubstatPrice(exotic, 1), 0);
    EXPECT_EQ(gear->GetSubstatPrice(common, -1), 0);

    for (int id : {1, 2, 3}) {
        auto weapon = engine::Asset::Create<AttachmentData>();
        weapon->SetID(id);
        // Weapon 1 is kept out of the lists, which leaves 2 and 3 to be found.
        weapon->IncludeInLists = id != 1;
        gear->_weapons->WeaponDataList.Add(weapon);
    }
    EXPECT_EQ(gear->GetGearDataById(3, CapoAttachmentType::WEAPON)->ID(), 3);
    EXPECT_EQ(gear->GetGearDataById(1, CapoAttachmentType::WEAPON)->ID(), 2) << "the first of those that count";
    // GetWeaponDataById has no fallback and answers null for the excluded weapon, whereas
    // GetGearDataById above turns to weapon 2.
    EXPECT_FALSE(gear->_weapons->GetWeaponDataById(1));

    gear->ParseCraftingData(R"({"items": [{"rarity": "Epic", "qty": 2}]})");
    // An answer without items must leave the earlier crafting data in place.
    gear->ParseCraftingData("{}");
    EXPECT_EQ(gear->craftingData[epic]->qty, 2);
}

TEST(Families, KeepTheirTreeAndTheirContracts) {
    auto benefits = engine::Asset::Create<FamilyBenefitDatabase>();
    benefits->OnParseServerData(R"({"contributionLimit": 7, "benefits": [
        {"id": "A", "actionKey": "BUILD_TIME", "levels": [{"value": "pack"}, {"value": "2"}]},
        {"id": "B", "actionKey": "build_time"}]})");
    // This second message carries only one field, so the limit of 7 and the benefits from the
    // first must survive it.
    benefits->OnParseServerData(R"({"benefitUnlock": 3})");
    EXPECT_EQ(benefits->data.contributionLimit, 7);
    EXPECT_EQ(benefits->GetBenefit("A")->actionType, BenefitActionType::BUILD_TIME);
    // Action keys are matched with their case: the lower-case spelling of BUILD_TIME is not
    // recognised and ends up as BUILDING_HR.
    EXPECT_EQ(benefits->GetBenefit("B")->actionType, BenefitActionType::BUILDING_HR);
    // Too high a level gives the last one, here the second with value "2", while a negative level
    // gives an empty one instead of the first.
    EXPECT_EQ(benefits->GetBenefit("A")->GetLevel(9)->value, "2");
    EXPECT_EQ(benefits->GetBenefit("A")->GetLevel(-1)->value, "");
    // The pack id is looked for among the level values, and "pack" is the first level of benefit
    // A.
    EXPECT_EQ(benefits->GetBenefitIdByBountyPackId("pack"), "A");

    auto contracts = engine::Asset::Create<FamilyContractDatabase>();
    auto contract = engine::Asset::Create<FamilyContractData>();
    contract->id = "c";
    contracts->availableContracts.Add(contract);
    auto data = New<ContractsData>(FromJson<ContractsData>(Json::Parse(R"({
        "acquire": [{"id": "c", "price": 30, "currency": "family_tokens"}], "cooldowns": [{"id": "c", "cooldown": 60}],
        "rewards": [{"id": "c", "data": [{"id": "family_tokens", "param": "12"}]}],
        "jobs": [{"id": "1", "type": "T"}, {"id": "2", "type": "U"}, {"id": "3", "type": "T"}]})")));
    // The server's lists are joined to the known contract by its id "c", so the contract must be
    // in availableContracts before parsing.
    contracts->OnParseServerData(data);
    EXPECT_EQ(contract->priceType(), ResourceType::FamilyToken);
    EXPECT_EQ(contract->rewardFamilyCash(), "12");
    // The only reward is in family tokens, so asking for items is an error and not an empty
    // answer.
    EXPECT_THROW(contract->rewardItems(), Error);
    EXPECT_EQ(contracts->OnGetContractAmountByType("T"), 2);
    EXPECT_EQ(contracts->OnGetContractAmountByType("X"), 0);
    EXPECT_EQ(contracts->GetJobDataById("2")->type, "U");
    // With the acquire list emptied, contract "c" has no price any more, and parsing must fail.
    data->acquire.Clear();
    EXPECT_THROW(contracts->OnParseServerData(data), Error);
}

TEST(FamilyEvents, FindTheStepOfAPower) {
    auto buff = engine::Asset::Create<FamilyEventBuff>();
    buff->id = "price";
    buff->listOfRarity = {{}, {}};
    // These start values are overwritten by the parsing below. The maximum of a step is the sum
    // over both rarities: 0 + 0, 10 + 10 and 50 + 50 give 0, 20 and 100.
    buff->listOfMaxRarity = {1, 2, 3};
    buff->listOfRarityIcons = {nullptr, nullptr, nullptr};
    buff->OnParseServerData(0, {0, 10, 50});
    buff->OnParseServerData(1, {0, 10, 50});
    EXPECT_EQ(buff->listOfMaxRarity, (List<int>{0, 20, 100}));
    EXPECT_EQ(buff->OnGetInfoText(15), "<b><color=#93f64e>-15%</color><b> Contract Price");
    auto events = engine::Asset::Create<FamilyEventDatabase>();
    for (int needed : {100, 300, 600}) {
        events->listOfRewards.Add(engine::Asset::Create<FamilyEventReward>());
        events->listOfRewards.Last()->pointsReq = needed;
    }
    // The reward is the next one still to be reached: exactly 100 points already point to 300.
    // Once all are reached, the last one stays.
    for (auto& [points, needed] : {std::pair(0, 100), {100, 300}, {600, 600}})
        EXPECT_EQ(events->OnGetRewardByPoints(points)->pointsReq, needed) << points;
}

TEST(PlayerDatabase, KnowsTheVipLevelOfPoints) {
    auto data = engine::Asset::Create<PlayerDatabase>();
    data->ProcessVipData(New<ServerVipDataClass>(FromJson<ServerVipDataClass>(
        Json::Parse(R"({"levels": [{"points": 0}, {"points": 100}, {"points": 300}, {"points": 600}]})"))));
    // Levels count from 0 here and a threshold belongs to the level it opens: 99 points are level
    // 0, 100 are level 1. Beyond 600 the level stays at 3.
    for (auto& [points, level] : {std::pair(99, 0), {100, 1}, {599, 2}, {600, 3}, {9999, 3}})
        EXPECT_EQ(data->GetVipLevelByVipPoints(points), level) << points;
    EXPECT_EQ(data->GetTargetVipPointsByLevel(4), 600);
    // Asked by level, the minimum for 2 is 100, the second entry of the list, so this count starts
    // at 1.
    EXPECT_EQ(data->GetMinVipPointsByLevel(2), 100);
}

TEST(Shop, FindsShieldsAndItems) {
    auto shields = engine::Asset::Create<ShieldDatabase>();
    for (auto& [id, type] : {std::pair(3, ShieldType::_shield), {4, ShieldType::_guard}}) {
        shields->AllShields.Add(engine::Asset::Create<ShopItemShieldData>());
        shields->AllShields.Last()->_id = id;
        shields->AllShields.Last()->type = type;
    }
    // With an id of -1 the type name decides, written without the underscore of the enumerator. A
    // real id wins over the name, as the next check shows with shield 3.
    EXPECT_EQ(shields->OnGetShieldData(-1, "guard")->_id, 4);
    EXPECT_EQ(shields->OnGetShieldData(3, "guard")->_id, 3);
    EXPECT_FALSE(shields->OnGetShieldData(-1, ""));

    auto items = engine::Asset::Create<CollectionDatabase>();
    auto points = New<ServerVipPurchaseItems>(FromJson<ServerVipPurchaseItems>(
        Json::Parse(R"({"items": [{"id": "200", "category": "vip_items", "vipPoints": 50}]})")));
    items->ProcessVipPurchaseItems(points);
    EXPECT_EQ(items->GetItemByID("200")->amount, 50);
    // Feeding the same items a second time must throw, as item "200" is there already.
    EXPECT_THROW(items->ProcessVipPurchaseItems(points), Error);
    EXPECT_EQ(items->GetItemUnlockDesc("200"), "");
    EXPECT_THROW(ShopPackItemData(1, "item", "x"), Error);
}

TEST(Shop, DressesAPackAsTheServerWants) {
    TestGround ground;
    auto database = SceneObject::MakeWith<Database>("Database");
    database->_prefabsS = engine::Asset::Create<PrefabDatabase>();
    // Pointers to members let one loop give both prefab fields an object of their own; the checks
    // below compare against exactly these objects.
    for (auto field : {&PrefabDatabase::prefabLeaguePack, &PrefabDatabase::prefabAnniversary})
        database->_prefabsS.Get()->*field = SceneObject::Make();
    auto make = [](const std::string& packageId) {
        auto pack = New<ServerDynamicPack>();
        pack->packageId = packageId;
        pack->prefab = "league_pack";
        // The value packs two things, split at the comma: the icon "gold" and the rank 4.
        pack->extraValue = "gold,4";
        pack->leagueDivision = 2;
        pack->iap = New<DynamicPackIAP>();
        auto offer = engine::Asset::Create<InAppPurchaseOfferData>();
        offer->CreateWithData(pack);
        return offer;
    };
    auto league = make("league_1");
    EXPECT_EQ(league->prefab, database->_prefabsS->prefabLeaguePack);
    EXPECT_FALSE(league->canShowInShop());
    EXPECT_EQ(league->dynamicData->leagueIcon, "gold");
    EXPECT_EQ(league->dynamicData->leagueRank, 4);
    EXPECT_EQ(league->dynamicData->leagueDivision, 2);
    // The package id outranks the prefab name: this pack also asks for "league_pack", but "xmas"
    // in its id gives it the anniversary look.
    EXPECT_EQ(make("xmas_1")->prefab, database->_prefabsS->prefabAnniversary);
}

TEST(Chests, ChangeTheirLooksWithTheSeason) {
    auto chest = engine::Asset::Create<ChestData>();
    auto usual = chest->chestGraphics = engine::Asset::Create<ChestGraphics>();
    auto festive = engine::Asset::Create<ChestGraphics>();
    chest->id = "7";
    chest->Init(nullptr);
    EXPECT_EQ(chest->Data()->title, "chest_7_name");
    // A look without an event name must not count, so the usual graphics stay until the "xmas"
    // entry is added.
    chest->listOfVisuals = {{"", festive}};
    EXPECT_EQ(chest->ChestVisual(), usual);
    chest->listOfVisuals.Add({"xmas", festive});
    EXPECT_EQ(chest->ChestVisual(), festive);
    // The chest has a look for "xmas" only; without an event, or with "halloween", it stays out of
    // the shop.
    for (auto& [event, shown] : {std::pair("", false), {"halloween", false}, {"xmas", true}}) {
        chest->eventID = event;
        EXPECT_EQ(chest->ShowInShop(), shown) << event;
    }
}

// A file that never came costs what it holds, not the home that asks for it.
TEST(Definitions, AnswerWithoutTheirFiles) {
    auto player = engine::Asset::Create<PlayerDatabase>();
    // Even without VIP data a player has one builder.
    EXPECT_EQ(player->GetVipDataByLevel(3).builders, 1);
    EXPECT_FALSE(player->GetDailyRewardForDay(1));
    EXPECT_TRUE(player->contentUnlockRequirements);
    auto leagues = engine::Asset::Create<LeagueDatabase>();
    // Both numbers are expected to be 0 and are checked through their sum; the league data itself
    // must not be null, as it is dereferenced.
    EXPECT_EQ(leagues->GetLeagueDataByRank(500)->league + leagues->GetMaxRank(), 0);
    EXPECT_EQ(engine::Asset::Create<CharacterData>()->GetLevelData(3)->levelUpgradeData->cash, 0);
    EXPECT_EQ(engine::Asset::Create<AttachmentData>()->GetLevelData(3).hitpoints, 0);
}

TEST(GearModules, ChangeWhatAHeroCan) {
    ActiveCombatStats stats;
    auto apply = [&](DisplayStatType type, int amount, bool isPercent) {
        StatsWModueData module;
        module.statType = type;
        module.amount = amount;
        module.isPercent = isPercent;
        module.ModifyStats(stats);
    };
    stats.Initialize(40, 100, 0, 5, 2, 1, "", 0);
    // Hitpoints are lowered first to show what the percentage is taken from: 20 percent of the
    // initial 100 is added to that 100, giving 120, where 30 would have led to 36.
    stats.Hitpoints = 30;
    apply(DisplayStatType::Health, 20, true);
    EXPECT_EQ(stats.Hitpoints, 120);
    apply(DisplayStatType::MovementSpeed, 5, false);
    EXPECT_EQ(stats.MovementSpeed, 2.5f);
    apply(DisplayStatType::WeaponFireRate, 20, true);
    EXPECT_FLOAT_EQ(stats.AttackSpeed, 0.8f);
    // A faster rate means a smaller AttackSpeed, as 0.8 after 20 percent shows. A flat 3 would
    // push it below zero, so it stops at 0.05.
    apply(DisplayStatType::WeaponFireRate, 3, false);
    EXPECT_EQ(stats.AttackSpeed, 0.05f);

    ReduceDamageWModueData armor;
    armor.amount = 30;
    EXPECT_EQ(armor.ModifyIncomingDamage(100), 100) << "a chance of 0 never comes";
    // At a Chance of 100 the module applies on each hit, so the result no longer depends on luck.
    armor.Chance = 100;
    EXPECT_FLOAT_EQ(armor.ModifyIncomingDamage(100), 30);
}
