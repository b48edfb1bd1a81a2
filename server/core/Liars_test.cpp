/*
 * Takes one well-formed body per request from a table of text, puts wrong values into it and sends
 * it to a test realm, watching for internal errors, for unearned wealth and for changes to a
 * second player's stored documents. Ids known only at run time are first written over the table's
 * placeholders; the text is then parsed, and Falsify changes the parsed tree in place with values
 * drawn by Lie. The first test compares the table with the requests the server has registered, so
 * that the second one leaves out none but those named "Test...". Within a round the requests share
 * one realm, so each meets the state its predecessors left.
 */
#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Subjects.h"
#include "server/core/TestRealm.h"
#include "server/subjects/Army.h"
#include "server/subjects/Battles.h"

namespace {

// Honest requests. WORK, GEAR, JOB and BATTLE stand for ids of the player who asks.
constexpr const char* honest = R"({
"EnvironmentPurchase":{"hash":"x","building_id":5310,"position":200,"resource":"Flowers"},
"UpgradeBuilding":{"object_id":"s10","instantFinish":true}, "UpgradeWalls":{"objects":["s3"],"resource":"honey"},
"FinishProcess":{"process_id":"WORK"}, "CancelProcess":{"process_id":"WORK"}, "MarkProcessAsSeen":{"process_id":"WORK"},
"CollectResources":{"producers":[{"objectId":"s3","amount":5}]}, "MoveBuilding":{"object_id":"s3","position":150},
"MoveBuildings":{"objects":[{"object_id":"s3","position":150}]}, "RemoveBuilding":{"object_id":"s15"},
"RemoveDecoration":{"object_id":"s3"}, "ChangeBuildingState":{"buildingId":"s10","state":1},
"RepairBuilding":{"buildingId":"s13"}, "FillResourceStorages":{"type":"Flowers","amount":100},
"RecruitUnits":{"unitId":9002,"amount":1}, "RemoveFromQueue":{"index":0,"amount":1,"id":9002,"slotIndex":0},
"RemoveFromWaitingList":{"index":0,"amount":1,"id":9002}, "RemoveFinishedUnit":{"id":9002,"amount":1},
"InstantFinishAllUnits":{"timeLeft":0}, "UpgradeHero":{"id":8000,"instantFinish":true},
"FollowerUpgrade":{"followerId":9002,"instantFinish":true}, "AssignHeroToAltar":{"heroId":8000,"altarId":"s9"},
"HealHero":{"id":8000,"timeLeft":0}, "AssignAttachment":{"attachmentId":"GEAR","heroId":8000},
"RemoveAttachment":{"heroId":"8000","type":"WEAPON"}, "UpgradeAttachment":{"attachmentId":"GEAR","useGold":false},
"RecalibrateAttachment":{"attachmentId":"GEAR","subStats":[{"key":"ground_troop_dps","coin":101}]}, "CraftMaterial":{"rarity":"rare"},
"ScrapAttachment":{"attachmentId":["GEAR"]}, "MergeMaterial":{"itemId":9}, "UseInventoryItem":{"itemId":"1011","amount":1,"processId":"WORK"},
"BuyAndUseItem":{"itemId":1011,"processId":"WORK"}, "BuyResource":{"itemId":2010,"amount":1}, "ShieldBuy":{"id":40001},
"OpenChest":{"chestId":"4g2gjvs6vz21"}, "OpenDailyPremiumBox":{"chestId":"4g2gjvs6vz21"}, "BuyShopItem":{"itemId":"daily-19675-0"},
"BuyBlackMarketItem":{"itemId":"19","amount":1,"slotId":"slot1"}, "ClaimGrowthFund":{"level":2}, "ClaimRechargeItem":{"index":0}, "BuyFlagPattern":{"patternId":"70077"}, "ChangeFlagPattern":{"patternId":"70077"}, "UnlockLand":{"landPlotId":0,"type":"common"},
"CreateLayout":{"layoutType":"main","slot":1,"positions":[{"position":150,"uniqueId":"s3","state":0}]},
"ClaimMainJobReward":{"jobId":"JOB"}, "SetName":{"name":"Annabel"}, "Matchmaking":{},
"RevengePlayer":{"battleReportId":"BATTLE","playerId":"p2"}, "RevengeFamilyMember":{"replyId":"BATTLE"}, "CombatActions":{"list":["0 Deploy 9002 1 0 100 100 0"]},
"UsedUnit":{"units":[{"id":9002,"level":1,"type":"recruited","amount":1}]}, "StartAttackMission":{"attackId":"55"},
"StartDefenseMission":{"district":"District 0","id":1}, "DefenseMissionProgress":{"wavesCleared":3},
"BuyGemPack":{"packageId":"sapphires_6","receipt":{"orderId":"1","productId":"sapphires_6","purchaseTime":"1",
"purchaseToken":"x"}}, "BuyMarketItem":{"listingId":"workshop:c3001","quantity":1}, "UsingConsumable":{"itemId":"item1","amount":1},
"ListingMarketItem":{"gameCollectionItemId":"item1","quantity":1,"price":50,"duration":7},
"CancelListingMarketItem":{"listingId":"offer1"}, "UpdateCostume":{"itemId":"item1","equip":true},
"FindSquad":{"limit":5,"offset":0,"name":""}, "JoinSquad":{"id":"f1"}, "JoinRequest":{"id":"f3","message":"hello"},
"CreateHelpRequest":{"objectId":"s1","objectType":"building","message":""}, "DonateHelpRequest":{"requestId":["help1"]},
"RequestUnitDonation":{"message":"","instant":true}, "DonateUnits":{"userId":"p4","units":[{"id":9002,"amount":1}]},
"PromoteSquadMember":{"user_id":"p4"}, "KickSquadMember":{"user_id":"p4"}, "BuyBenefit":{"id":"AMA1"},
"MoneyDonatePerk":{"perkId":"FAMILY_ROOM"}, "GoldDonatePerk":{"perkId":"FAMILY_ROOM"}, "BoostSquadPerkUpgrade":{"perkId":"FAMILY_ROOM","boostTime":"1h"},
"ExchangeBundle":{"key":"harvest"}, "ExchangeTechPoints":{}, "StockExchangeItem":{"itemId":40001}, "TakeExchangeItem":{"itemId":40001},
"DonateToFamily":{}, "BuyItem":{"itemId":"5","quantity":2}, "StockItem":{"stockId":1,"quantity":2}, "ClaimGift":{"giftId":"gift1"},
"GetRandomBenefits":{"category":"social"}, "ContributeBenefit":{"benefitId":"ADA1"}, "GetRandomBounty":{"packId":"b1","difficulty":"easy"}, "CancelBounty":{"bountyId":"b1_1"}, "OpenBountyChest":{}, "LeaveSquad":{},
"AllianceWar/State":{}, "AllianceWar/Register":{"warId":"war_5_5@1699999200000","team":["p1","p2"]}, "AllianceWar/Battle":{"userId":"p4","matchId":"match1","squadWarId":"war1"},
"AllianceWar/DonateUnit":{"userId":"p4","squadWarId":"war1","units":[{"id":9002,"amount":1}]}, "AllianceWar/BattleHistory":{"matchId":"match1"},
"CreateSquad":{"power":0,"name":"Night Owls","tag":"OWL","description":"","type":1,"flag":""},
"ClaimAchievementReward":{"id":"a_hq3"},"ClaimDailyReward":{},"BuyVipPoints":{"itemId":"201"},"ClaimDailyJobReward":{"jobId":"DAILY"},"ClaimDailyJobMilestoneReward":{"claimIndex":0},
"GetCompletedJobReward":{"jobId":"DAILY"},"GetUnclaimedGiftReward":{"jobId":"DAILY"},"GetAllGiftsRewards":{},
"StealCashEvent/ClaimReward":{"level":1},"NewPlayerEvent/ClaimReward":{"key":"new_player_event","level":1},
"XmasTree/ClaimReward":{"key":"xmas_tree_event","level":1},"GemDiceRollEvent/Roll":{"double":false},
"GemDiceRollEvent/Draw":{"index":1},"DefenseEvent/BuyCoins":{"amount":3},"DefenseEvent/ClaimReward":{"wave":3},
"PowerEvent/GetLeaderboard":{"limit":100},"SoloTournament/StartMatchmaking":{"paid":false},"SoloTournament/Battle":{"userId":"p9"},
"SetDynamicVariable":{"key":"a","value":"b"}, "ClaimMessageReward":{"messageId":"1"}, "DeleteMessage":{"messageId":"1"},
"SendMessage":{"to":"p2","message":"hello","source":"Chat"}, "SendSquadMessage":{"message":"hello"}, "MutePlayer":{"id":"p2"},
"chat:SendMessage":{"msg":"hello","room":"global"}, "ToggleFavorite":{"id":"BATTLE","kind":"attack","favorite":true},
"AddCreatorCode":{"code":"MIRA"}, "PromotionCode":{"code":"MIRA"}, "ClaimSubscriptionItem":{"id":1}, "ReportBattleReplay":{"userId":"p2","replayId":"BATTLE"},
"ShareBattleReply":{"replyId":"BATTLE"}, "GetBattleByBattleId":{"battleId":"BATTLE"}, "GetUserMap":{"userId":"p2"},
"ViewUser":{"userId":"p2"}, "SetAvatarFrame":{"avatarFrameId":"31002"}, "TopRankGlobal":{"type":"global"}, "LikeBase":{"userId":"p2"},
"ToggleAutoInvites":{}, "SetAvatar":{"avatarId":"21001"}, "SetCountry":{"key":"BE"}, "SetLocale":{"key":"EN"}, "GetAchievements":{}, "RemoveAllPendingUnits":{},
"UpgradeArtillery":{"id":7004,"instantFinish":true}, "RepairFlag":{"buildingId":"s13"}, "GetResourceState":{}, "GetBattleRubyMeta":{}, "MarkBattleRubyPopupSeen":{},
"StartBattle":{}, "DeployHero":{"heroId":8000}, "LeaveMatchmaking":{}, "LeaveBattleResults":{}, "ReplayReportTrigger":{},
"GetCombatReplayByReportId":{"battleReportId":"BATTLE"}, "BattleReports":{"limit":20,"offset":0}, "GetBattleLogs":{"kind":"attack","limit":20,"offset":0},
"AttackMissionProgress":{"stars":3}, "StartDefenseBattle":{}, "Delivery/FixHarbor":{}, "Delivery/Pickup":{"tier":0},
"chat:authenticate":{}, "chat:GetChatMessages":{"room":"global","time":""}, "chat:JoinRoom":{"type":"global"}, "chat:LeaveRoom":{"type":"global"},
"chat:chat-mute-user":{"user":"p2"}, "chat:chat-report-user":{"user":"p2"}, "UnMutePlayer":{"id":"p2"}, "GetMutedPlayers":{}, "GetNews":{}, "RemoveCreatorCode":{},
"GetDailyJobs":{}, "GetAllDailyData":{}, "GetCompletedGiftReward":{"jobId":"DAILY"}, "GetUnclaimedJobReward":{"jobId":"DAILY"}, "GetAllUnclaimedRewards":{},
"ResetHasNewJobs":{}, "ResetHasNewGifts":{}, "ResetHasNewItems":{}, "CompleteNextJob":{}, "CompleteNextGift":{},
"GetShopDeals":{}, "GetBlackMarketItems":{}, "RefreshBlackMarketStock":{}, "GetAllEvents":{}, "XmasTree/GetLeaderboard":{"limit":100}, "XmasTree/Redeem":{}, "XmasTree/BuyPremium":{},
"HomeDataPartSquad":{}, "EditSquadData":{"power":0,"name":"Night Owls","description":"","type":1,"flag":""}, "SquadData":{"id":"f1","player_id":""}, "GetJoinRequests":{},
"AcceptInvitation":{"id":"1"}, "DeclineInvitation":{"id":"1"}, "GetRecommendedUsers":{"name":""}, "InviteUserToSquad":{"user_id":"p9","message":"hello"}, "GetSquadInvites":{}, "AcceptSquadInvite":{"id":"1"},
"DemoteSquadMember":{"user_id":"p4"}, "PassBossRole":{"user_id":"p4"}, "OvertakeSquad":{}, "ChooseBenefit":{"benefitId":"ADA1"}, "RevokeBenefit":{"benefitId":"ADA1"}, "GetBountyLeaderboard":{},
"AllianceEvent/GetTopSquads":{"limit":3}, "AllianceEvent/GetTopMembers":{}, "XmasChallengeEvent/ClaimReward":{"key":"clue1"}, "XmasChallengeEvent/ClaimDelivery":{"key":"image1"},
"GetGifts":{}, "DeleteClaimedGifts":{}, "GetUnitDonationStatus":{"userId":"p4"}, "GetDonationRequest":{}, "UpgradePerk":{"perkId":"FAMILY_ROOM"}, "ToggleFavoritePerk":{"perkId":"FAMILY_ROOM"},
"ResetDonationTimeout":{}, "SquadUpdated":{}, "GetFamilyLeaderBoard":{}, "TopSquads":{"type":"global"}, "GetExchangePacks":{}, "ExchangeBlackCredits":{}, "ClaimFamilyDailyReward":{},
"GetExchangeHistory":{}, "GetShopItems":{}, "GetStockHistory":{}, "TutorialReward":{}, "TutorialFinished":{}, "UnassignHeroFromAltar":{"altarId":"s9"}, "AssignHeroAbility":{"heroId":8000,"abilityId":0},
"GetMessages":{"isSystem":true,"time":0}, "MarkMessageAsRead":{"messageId":"1"}, "MarkAllMessagesAsRead":{"isSystem":true}, "DeleteAllMessages":{"isSystem":true},
"HomeDataPartJobs":{}, "ClaimSideJobReward":{"jobId":"JOB"}, "SetLandDecoration":{"landPlotId":0,"decorationId":"item1"}, "RemoveLandDecoration":{"landPlotId":0}, "UpgradeLandDecoration":{"decorationId":"item1"},
"GetLandDecorations":{"userId":"p2"}, "GetDecorationList":{"decorationType":20001}, "GetLayouts":{}, "SaveLayout":{"id":"l1","positions":[{"position":150,"uniqueId":"s3","state":0}]}, "CloneLayout":{"id":"l1","slot":2},
"ChangeLayoutInfo":{"id":"l1","name":"Walls","hqLevel":1}, "SetLayoutActive":{"id":"l1"}, "BattleCheck":{"id":"l1"},
"RequestGuestLogin":{}, "RequestWeb3Link":{"email":"anna@example.com","idToken":"x"}, "RequestWeb3AuthV2":{"email":"anna@example.com","idToken":"x","deviceId":"phone"}, "Logout":{"deviceId":"phone"}, "UnlinkProvider":{"key":"google"},
"GetMarketMyItems":{}, "GetMarketMyListedItems":{}, "GetMarketOwnerItems":{"owner":"p2"}, "GetMarketOwnerListedItems":{"owner":"p2"}, "GetCollectionById":{"id":"c3001"},
"GetMarketExploreV2":{"category":"SKIN","type":"","rarity":"","search":"","language":"EN","sort":"","page":1,"limit":20}, "GetMarketSkins":{"type":"","page":1,"limit":20}, "GetMarketConsumables":{"page":1,"limit":20}, "GetMarketDecorations":{"page":1,"limit":20},
"GetAllListingByCollection":{"gameCollectionId":"c3001","page":1,"limit":20}, "GetMarketCollectionBestPrice":{"gameCollectionId":"c3001"}, "GetCostumeByUserId":{"userId":"p2"},
"GetMarketStatisticsOverall":{"limit":7}, "GetMarketStatisticsOwnerDistribution":{}, "GetMarketCollectionHistoryV2":{"id":"c3001","limit":7}, "GetCollectionRelation":{"id":"c3001"}, "GetMarketTopHolder":{"gameCollectionId":"c3001"},
"GetMarketItemActivity":{"id":"item1"}, "GetMarketMyItemActivity":{}, "GetMarketOwnerItemActivity":{"owner":"p2"}, "GetShopPacks":{}, "GetRotationPacks":{}, "GetRechargeData":{}, "ViewProfile":{},
"HomeDataInitDone":{}, "MarkFirstSession":{}, "ChangeUserSetting":{"key":"a","value":"b"}, "GetServerTime":{}, "DeferredPurchase":{}, "ClaimFreePoints":{}, "FreeVipWheelSpin":{},
"BuyVipPremium":{"packageId":"vip_premium","receipt":{"orderId":"2","productId":"vip_premium","purchaseTime":"1","purchaseToken":"x"}},
"PaidVipWheelSpin":{"packageId":"vip_wheel","receipt":{"orderId":"3","productId":"vip_wheel","purchaseTime":"1","purchaseToken":"x"}},
"BuyPack":{"packageId":"pack_1","receipt":{"orderId":"4","productId":"pack_1","purchaseTime":"1","purchaseToken":"x"}}, "Feedback":{"message":"hello"},
"SoloTournament/LeaveMatchmaking":{}, "SoloTournament/GetState":{}, "SoloTournament/GetResults":{}, "SoloTournament/GetReplays":{},
"AllianceWar/GetInaptUsers":{"warId":"war_5_5"}, "AllianceWar/Scout":{"userId":"p4","matchId":"match1"}, "AllianceWar/DonateState":{"userId":"p4","squadWarId":"war1"},
"BattleReply":{"result":"","stars":3}, "SoloTournament/BattleReply":{"result":"","stars":3}, "AllianceWar/BattleReplay":{"result":"","stars":3}, "SoloTournament/Scout":{"userId":"p9"},
"GemRollEvent/Roll":{"double":false}, "HalloweenRollEvent/Roll":{"double":false}, "XmasRollEvent/Roll":{"double":false}, "HalloweenHolo/ClaimReward":{"key":"halloween_holo","level":1},
"DefenseEvent/GetLeaderboard":{"limit":3}, "ZombieDefenseEvent/BuyCoins":{"amount":3}, "ZombieDefenseEvent/ClaimReward":{"wave":3}, "ZombieDefenseEvent/GetLeaderboard":{"limit":3},
"StealCashEvent/GetLeaderboard":{"limit":100}, "StealEnergyEvent/ClaimReward":{"level":1}, "StealEnergyEvent/GetLeaderboard":{"limit":100}, "SpendGemsEvent/ClaimReward":{"level":1}, "SpendGemsEvent/GetLeaderboard":{"limit":100},
"SpeedUpEvent/ClaimReward":{"level":1}, "SpeedUpEvent/GetLeaderboard":{"limit":100}, "PowerEvent/ClaimReward":{"level":1}, "BuildingSpeedUpEvent/ClaimReward":{"level":1}, "BuildingSpeedUpEvent/GetLeaderboard":{"limit":100},
"ResearchSpeedUpEvent/ClaimReward":{"level":1}, "ResearchSpeedUpEvent/GetLeaderboard":{"limit":100}, "NewPlayerEvent/GetLeaderboard":{"limit":100}, "NewPlayerEvent/BuyPremium":{},
"TogetherWeRise/ClaimReward":{"level":1}, "TogetherWeRise/GetLeaderboard":{"limit":100}, "TogetherWeRise/BuyPremium":{},
"FcmRegister":{"token":"x"}, "RemoveFcm":{}, "SetStat":{}, "TutorialStep":{}, "TrackPageVisit":{}, "TrackUserEvent":{}, "TrackBuilderMode":{}, "CloseExternal":{},
"GetMarketStatistics":{"type":"CHART_VOLUME","limit":7}, "GetMarketStatisticsTopOwner":{"top":100},
"DeleteAccount":{"username":"Anna"}})";

// What a liar writes in place of a value.
Json Lie(Random& random, const TestPlayer& other) {
    // The values aim at different checks: negative and zero amounts, both ends of the 32-bit
    // range, 9e18 just below the 64-bit limit of about 9.22e18, a fraction, wrong types, and ids
    // or kinds that honest requests use elsewhere, such as "s3" or "honey". Among the texts are
    // one of 5000 signs and one with a control sign and the byte 0xff, which never occurs in
    // UTF-8. A new kind of lie only has to be added here, as the draw below follows the list's
    // length.
    static const List<Json> lies = {-1,
                                    0,
                                    2,
                                    1000,
                                    5000,
                                    9103,
                                    8002,
                                    2147483647,
                                    -2147483648LL,
                                    9e18,
                                    0.5,
                                    true,
                                    nullptr,
                                    "",
                                    "s1",
                                    "s3",
                                    "b1",
                                    "work1",
                                    "work2",
                                    "g2",
                                    "common",
                                    "honey",
                                    "../../etc/passwd",
                                    "' OR 1=1 --",
                                    std::string(5000, 'x'),
                                    "\x01\xff",
                                    Json::List(),
                                    Json::Object()};
    // The upper bound is left out, as Falsify also expects when it uses a draw as an index. With
    // the 28 entries above the draw is 0 to 28: 0 to 27 pick an entry, and 28 stands for the other
    // player's id, which a static list can't hold.
    int place = random.Range(0, lies.Count() + 1);
    // The list is static and serves later calls too, so the request gets a copy and no change to
    // it can reach the list.
    return place < lies.Count() ? lies[place].Copy() : Json(other.id);
}

// Changes one place somewhere in the body. The caller gets nothing back and goes on using its own
// Json, so this relies on a Json passed by value still referring to the same tree. Keys stay as
// they are: an object never loses a member or gains an unknown one, only values change. An empty
// body has no place to pick and is left alone, so a request whose example is {} always goes out
// honest.
void Falsify(Json body, Random& random, const TestPlayer& other) {
    if (body.Empty()) return;
    int place = random.Range(0, body.Count());
    Json child = body.IsList() ? body[place] : body.Members()[size_t(place)].value;
    // Going down in four of five cases puts most lies deep inside, while the rest replace a whole
    // branch. For {"producers":[{"objectId":"s3","amount":5}]} the chance to get into the inner
    // object is 0.8 * 0.8 = 0.64; in 0.2 of the cases the whole list gives way to something like
    // -1, and in the remaining 0.16 the lie falls on the list's entry.
    if (!child.Empty() && random.Chance(0.8f)) return Falsify(child, random, other);
    // In three of ten cases a list gets one of its entries a second time instead of a lie. Each
    // entry is then valid by itself, and only a handler that minds duplicates notices, for
    // instance when CollectResources names the same producer twice.
    if (body.IsList())
        random.Chance(0.3f) ? body.Add(child) : body.SetAt(place, Lie(random, other));
    else
        body.Set(body.Members()[size_t(place)].key, Lie(random, other));
}

}  // namespace

// A player who lies in every request gets refusals or what honest people get: the server never fails, touches nobody
// else, and nobody becomes richer by a request that costs something.
TEST(Liars, KnowAnHonestFormOfEveryRequest) {
    Json known = Json::Parse(honest);
    // Names are gathered first and compared as one text, so a single failure shows all that lack
    // an example. The check goes one way only: an entry in the table that the server doesn't know
    // is not reported here.
    List<std::string> missing;
    for (auto& name : Subjects::Requests())
        if (!known.Has(name) && !StartsWith(name, "Test")) missing.Add(name);  // those belong to tests
    EXPECT_EQ(Join(", ", missing), "") << "add an example above";
}

TEST(Liars, GetNothingOutOfAnyRequest) {
    // One generator with a fixed seed serves all rounds. Created inside the loop it would start
    // anew each time, and the 40 rounds would draw the same lies.
    Random random(1);
    for (int round = 0; round < 40; round++) {
        // A new realm for each round drops what the last one spent, finished or deleted. The table
        // contains DeleteAccount and Logout, so a realm kept for all rounds would soon have little
        // left to test.
        TestRealm realm({.storeKey = "key"});
        TestPlayer anna(realm), ben(realm);
        // A request with a price gets past the check for it only if there is something to pay
        // with. Item 1011 is the one that the honest UseInventoryItem spends.
        anna.Change([](ServerPlayer& player) {
            Purse::GrantItem(player, "1011", 3);
            Purse::Grant(player, ResourceType::Gold, 1000);
            Purse::Grant(player, ResourceType::MarketRuby, 1000);
        });
        // Unit 9002 is the one that the honest queue, army and donation requests name, so they
        // find something to act on. The upgrade after it supplies the process id that takes the
        // place of WORK.
        anna.Ask("RecruitUnits", Json::Object("unitId", 9002, "amount", 3));
        std::string work = anna.Ask("UpgradeBuilding", Json::Object("object_id", "s1"))["process_id"].Text();
        // Ben gets something running as well, so that a request which wrongly reached into his
        // home would have something to change. This and the next request must come before the
        // snapshot in `before`, or their own effects would count as damage.
        ben.Ask("UpgradeBuilding", Json::Object("object_id", "s1"));
        ben.Ask("GetMarketMyItems");  // as every client does at its start
        auto worth = [&] {            // in gold, a sapphire counting more than it ever buys
            int64_t sum = 0;
            anna.Change([&](ServerPlayer& player) {
                // The weights make fair trades look like losses. One gold counts 1000, so buying
                // 500 cash for it changes the sum by -1000 + 500 = -500, while a request that
                // wrongly paid one gold back would raise it by 1000. Anna's granted gold alone
                // counts 1,000,000. Items and other currencies are not in the sum, so a gain in
                // those goes unnoticed here.
                sum = Purse::Amount(player, ResourceType::Gold) * 1000 + Purse::Amount(player, ResourceType::Cash) +
                      Purse::Amount(player, ResourceType::Flowers);
                auto& army = player.Get<ArmyState>().army;
                // A unit counts 10 whether it is in the army, waiting or in the queue, so passing
                // from one list to another is neither gain nor loss. The three units recruited
                // above add 30.
                for (auto list : {&army.units, &army.waiting, &army.queue.slots})
                    for (auto& unit : *list) sum += unit.amount * 10;
            });
            return sum;
        };
        auto documents = [&] {
            std::string all;
            // The rows are joined into one text for comparison, and SQL promises no order without
            // ORDER BY; unsorted, the same documents could look changed.
            for (auto& row : realm.database.Ask("SELECT body FROM document WHERE owner = ? ORDER BY subject", ben.id))
                all += row.Text(0) + "\n";
            return all;
        };
        std::string before = documents();
        // Replacing in the text before it is parsed reaches the placeholders at any depth. BATTLE
        // stays in for now, because the battle it stands for changes while the round runs.
        std::string text =
            Replace(Replace(Replace(honest, "WORK", work), "GEAR", "g1"), "JOB", "build_building_5300_1#1");
        Json requests = Json::Parse(text);
        for (auto& [name, body] : requests.Members()) {
            auto battles = anna.Get<BattleState>();
            // Looked up anew for each request, since earlier ones in the round may have opened or
            // ended a battle. An open battle comes first, otherwise the last one is used.
            std::string battle = battles.open.id.empty() ? battles.lastId : battles.open.id;
            // Writing and parsing again also yields a separate tree, so Falsify doesn't alter the
            // one being iterated.
            Json lied = Json::Parse(Replace(body.Write(), "BATTLE", battle));
            // Draws 0, 1 or 2 lies. With 0 the request goes out honest, which moves the game on
            // and gives later lies more states to meet. A second lie may land on the same place as
            // the first and replace it.
            for (int lies = random.Range(0, 3); lies > 0; lies--) Falsify(lied, random, ben);
            int64_t most = worth();
            // Acceptance and refusal are both fine here; only the code for an internal failure is
            // not. The message shows the body, cut to 300 signs because one of the lies alone has
            // 5000.
            EXPECT_NE(anna.Refused(name, lied), "SERVER_ERROR") << name << " " << lied.Write().substr(0, 300);
            // These may leave a player richer without a price, as rewards and collected production
            // do. They are excused from the comparison of wealth only: they still must not fail or
            // change Ben's documents. A new request that gives something away has to be entered
            // here, or the check below fails once it pays out.
            static const Set<std::string> gains{
                "ClaimSubscriptionItem", "ClaimDailyReward",   "ClaimMessageReward",     "CollectResources",
                "ClaimMainJobReward",    "ClaimSideJobReward", "DefenseMissionProgress", "JoinSquad",
                "JoinRequest",           "CancelProcess",      "GetAllGiftsRewards",     "GemDiceRollEvent/Roll"};
            // Compared with the sum just before this request and not with the start of the round,
            // so an allowed gain earlier on can't hide a wrong one now. Equality passes, as a
            // refusal changes nothing.
            EXPECT_TRUE(worth() <= most || gains.Contains(name)) << name << " " << lied.Write().substr(0, 300);
        }
        // Checked once per round, after all requests. A failure therefore tells that one of them
        // changed Ben's documents, but not which; moving the check into the loop narrows it down.
        EXPECT_EQ(documents(), before);
    }
}
