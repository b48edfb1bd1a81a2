/*
 * Plays purchases through a simulated store and a test server, then checks boosters, consumables,
 * VIP levels and offers in the same kind of scene. The purchase tests break one link at a time:
 * the store's answer, the client's outgoing messages, the server's replies or the connection. They
 * then mend it, let scene time pass and compare the balance with the one read at the start. The
 * LAST_BUY settings hold what is not settled yet, so a purchase counts as finished once LAST_BUY_R
 * is gone.
 */
#include "engine/files/Settings.h"
#include "engine/platform/Store.h"
#include "game/army/HeroesManager.h"
#include "game/basescreens/processes/BuilderWork.h"
#include "game/boot/StartRoad.h"
#include "game/boot/SystemController.h"
#include "game/combat/sim/objects/CSimulationDatabase.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/runtime/Features.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/economy/offers/ServerPackManager.h"
#include "game/economy/offers/SpecialDealManager.h"
#include "game/economy/offers/TriggerManager.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/vip/UIPopupNewVipLevel.h"
#include "game/economy/vip/VipInfo.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"

using engine::Settings;
using engine::Store;
using engine::StoreAnswer;

namespace {
class PurchaseTest : public ::testing::Test {
protected:
    // Gives the scene five seconds to start before a test reads a balance or buys.
    PurchaseTest() { scene.Wait(5); }

    // Goes the whole way of a purchase: ask the store, answer for it, and send the receipt to the
    // server if it was paid. The waits let each step arrive before the next one.
    void Buy(const std::string& id, StoreAnswer answer) {
        LIB::PurchaseProduct(id, PurchaseType::SAPPHIRE, [this, id](bool paid, auto product) {
            if (paid)
                Validation()->SendPurchaseDataToServer(product->receipt, id, "SAPPHIRE",
                                                       [this](const Json&) { told++; });
        });
        scene.Wait();
        // A failed ASSERT leaves Buy but not the test that called it, so the test's own checks
        // still run.
        ASSERT_TRUE(Store::Asked());
        Store::Answer(answer);
        scene.Wait();
    }
    static Ptr<GameNetworkPurchasing> Validation() { return Network::Connector()->NetworkPurchasing; }
    // Sapphires are stored under ResourceType::Gold.
    static int64_t Sapphires() { return CashManager::ResorceAmount(ResourceType::Gold); }

    InterfaceScene scene;
    // Counts the server replies that reached the callback given by Buy; a balance can grow without
    // it.
    int told = 0;
};
}  // namespace

TEST_F(PurchaseTest, IsGrantedByTheServerAlsoWhenItsAnswerGetsLost) {
    int64_t before = Sapphires();
    Buy("sapphires_2", StoreAnswer::Pay);
    EXPECT_EQ(Sapphires(), before + 550);
    EXPECT_EQ(told, 1);
    EXPECT_FALSE(Settings::Has("LAST_BUY_R")) << "it is settled";

    // The callback does nothing, like that of a closed screen, so the receipt has to reach the
    // server without its help.
    LIB::PurchaseProduct("sapphires_1", PurchaseType::SAPPHIRE, [](bool, auto) {});
    Store::Answer(StoreAnswer::Pay);
    scene.Wait(1);
    // Raises the base as well, so the later sums already contain these 100.
    EXPECT_EQ(Sapphires(), (before += 100) + 550) << "its screen was closed before the player paid";

    // Swallows whatever the client sends, so the next two purchases are paid but the server hears
    // of neither.
    auto line = std::exchange(Network::Connector()->outlet, [](auto&, auto&) {});
    Buy("sapphires_1", StoreAnswer::Pay);
    Buy("sapphires_3", StoreAnswer::Pay);
    EXPECT_EQ(Sapphires(), before + 550);
    // The newer purchase takes the main slot and the older one waits in others.
    EXPECT_EQ(Validation()->others.Count(), 1) << "none replaces the other";
    Network::Connector()->outlet = line;
    // Long enough for both waiting purchases to be sent again, one after the other.
    scene.Wait(40);
    // On top of the raised base: 550 from the first purchase, 100 for sapphires_1 and 1200 for
    // sapphires_3, so 1950 more than at the start of the test.
    EXPECT_EQ(Sapphires(), before + 550 + 100 + 1200);
    EXPECT_FALSE(Settings::Has("LAST_BUY_R"));
    EXPECT_FALSE(Settings::Has("LAST_BUY_OTHERS"));
}

TEST_F(PurchaseTest, ComesAfterTheNextStartWhenTheStoreIsLate) {
    int64_t before = Sapphires();
    // The player has paid, but the store's answer does not reach the game, so nothing is granted
    // yet.
    Buy("sapphires_1", StoreAnswer::Lose);
    EXPECT_EQ(Sapphires(), before);
    auto store = LIB::System()->Purchasing;
    // Imitates a new start for the store alone: it forgets what was pending and is free to buy
    // again, while the scene keeps running.
    auto startAnew = [&] {
        store->pendingProducts.Clear();
        store->isPurchasingItem = false;
    };
    startAnew();
    store->InitializePurchasing(true);
    scene.Wait(1);
    EXPECT_EQ(Sapphires(), before + 100);
    // The purchase arrives without the screen that began it, so Buy's callback stays silent.
    EXPECT_EQ(told, 0);

    Buy("sapphires_2", StoreAnswer::Lose);
    startAnew();
    // Without a connection the delivered purchase cannot be sent, so it has to be kept until the
    // check below.
    auto connection = std::exchange(NetworkConnector::current, nullptr);
    store->InitializePurchasing(true);
    scene.Wait(0.1f);
    NetworkConnector::current = connection;
    Validation()->OnCheckPurchaseFollow();  // as when the home data is there
    scene.Wait(1);
    // Both late purchases together: 100 + 550.
    EXPECT_EQ(Sapphires(), before + 650) << "the store was earlier than the connection";
}

TEST_F(PurchaseTest, ComesLaterHoweverManyAreLate) {
    int64_t before = Sapphires();
    // Four purchases in a row stay open, and the last two are for the same product, first deferred
    // and then lost.
    for (auto [id, type, answer] : {std::tuple("sapphires_1", PurchaseType::SAPPHIRE, StoreAnswer::Lose),
                                    {"vip_wheel", PurchaseType::VIP_PACK, StoreAnswer::Lose},
                                    {"vip_premium", PurchaseType::SUBSCRIPTION, StoreAnswer::Defer},
                                    {"vip_premium", PurchaseType::SUBSCRIPTION, StoreAnswer::Lose}}) {
        LIB::System()->Purchasing->UserInteraction();
        // The callback is empty, so the grants below cannot come from a screen.
        LIB::PurchaseProduct(id, type, {});
        Store::Answer(answer);
        scene.Wait();
    }
    LIB::System()->Purchasing->pendingProducts.Clear();
    LIB::System()->Purchasing->InitializePurchasing(true);
    scene.Wait(3);
    EXPECT_EQ(Sapphires(), before + 100);
    EXPECT_FALSE(Player::Vip()->paidChestReady);
    // Game time is in milliseconds and a day has 86,400,000 of them. The two vip_premium rows
    // together must leave 14 days, give or take 0.1 day, which is 2.4 hours.
    EXPECT_NEAR(double(Player::Vip()->premiumTimeLeft - TimeHelper::GameTimestamp()) / 86'400'000, 14, 0.1);
    EXPECT_FALSE(Settings::Has("LAST_BUY_R"));
}

TEST_F(PurchaseTest, AnAnswerSettlesOnlyItsOwnPurchase) {
    int64_t before = Sapphires();
    auto line = Network::Connector()->outlet;
    std::string first;
    // Keeps the message instead of sending it, so the test can deliver it later, after another
    // purchase has begun.
    Network::Connector()->outlet = [&](auto&, auto& json) { first = json; };
    Buy("sapphires_1", StoreAnswer::Pay);
    // Replaced before the second purchase, which would otherwise overwrite the kept message.
    Network::Connector()->outlet = [](auto&, auto&) {};
    Buy("sapphires_3", StoreAnswer::Pay);
    // The first purchase now reaches the server while the second holds the main slot. Its answer
    // must clear the first one alone.
    line("BuyGemPack", first);
    scene.Wait(1);
    EXPECT_EQ(Sapphires(), before + 100);
    EXPECT_EQ(told, 0) << "the screen waits for the other one";
    // The slot still names the second purchase, so the late answer did not wipe it.
    EXPECT_EQ(Settings::Text("LAST_BUY_SSID"), "sapphires_3");
    EXPECT_TRUE(Validation()->others.Empty());
    Network::Connector()->outlet = line;
    // Time for the second purchase to be sent again: 100 + 1200 makes the 1300 below, and now its
    // callback runs too.
    scene.Wait(20);
    EXPECT_EQ(Sapphires(), before + 1300);
    EXPECT_EQ(told, 1);
}

TEST_F(PurchaseTest, BringsAPackOnceWhenItsAnswerGetsLost) {
    // Here the request gets through and the server's replies are dropped, so the server may have
    // granted the pack while the client knows nothing of it.
    auto line = std::exchange(scene.Server().send, [](auto&, auto&, auto&) {});
    LIB::PurchaseProduct("d_weekly_offer", PurchaseType::STARTER_PACK, {});
    Store::Answer(StoreAnswer::Pay);
    scene.Wait(1);
    scene.Server().send = line;
    // After the restart the client still holds the unsettled purchase and asks again, which must
    // not grant it twice.
    scene.Restart(1);
    scene.Wait(3);
    EXPECT_FALSE(Settings::Has("LAST_BUY_R"));
    scene.Server().Run([&] {
        auto& items = scene.Server().FindPlayer(scene.PlayerId()).Get<PurseState>().items;
        // Checked first, because the loop below would pass without a single comparison on an empty
        // purse.
        EXPECT_FALSE(items.Empty());
        for (auto& [id, amount] : items) EXPECT_EQ(Player::Inventory()->GetItemCount(id), amount) << id;
    });
}

// Builds on StartRoad because this test has to go through whole starts of the game.
class PurchaseBeforeTheStart : public StartRoad {
protected:
    PurchaseBeforeTheStart() : StartRoad("purchase") { options.storeKey = Store::Key(); }
};
TEST_F(PurchaseBeforeTheStart, TakesItsPackOffTheShelf) {
    Arrive();
    // The points change on the server, so the client is restarted to load the pack that comes with
    // them.
    Change([](ServerPlayer& player) { Perks::AddVipPoints(player, 100); });
    MainSceneHandler::RestartGameStatic();
    // Waits until home has been left; otherwise the next wait could be satisfied by the old home
    // screen.
    ASSERT_TRUE(Await([] { return !IsHome(); }));
    ASSERT_TRUE(Await(IsHome));
    // Ends the test here if there is no pack, since the next line dereferences it.
    ASSERT_TRUE(Player::ShopPacksData->GetVipPack());
    LIB::PurchaseProduct(Player::ShopPacksData->GetVipPack()->PackageId(), PurchaseType::STARTER_PACK, {});
    // The answer is lost and the app reset at once, so the purchase can be delivered no earlier
    // than the next start.
    Store::Answer(StoreAnswer::Lose);
    App::Reset();
    Begin();
    ASSERT_TRUE(Await(IsHome));
    // Waits instead of checking once, as the delivery may come after home is shown.
    EXPECT_TRUE(Await([] { return !Player::ShopPacksData->GetVipPack(); }));
}

TEST_F(PurchaseTest, ThatFailsCostsNothing) {
    int64_t before = Sapphires();
    Buy("sapphires_1", StoreAnswer::Cancel);
    EXPECT_EQ(Sapphires(), before);
    // A cancelled purchase must leave the store free: Buy checks that the store is asked again.
    Buy("sapphires_1", StoreAnswer::Pay);
    EXPECT_EQ(Sapphires(), before + 100) << "the next one runs";
}

TEST(Boosters, MultiplyUntilTheyEnd) {
    InterfaceScene scene;
    scene.Wait(5);
    auto boosters = scene.hub->Features->UserBoosters;
    using Group = CollectionItem_BoosterType;
    List<float> heard;
    auto listener = SceneObject::Make("listener")->Add<BaseBehaviour>();
    UserBoosters::BoostUpdate.Add(listener, [&](Group, float value) { heard.Add(value); });
    // Ends in three seconds, the unknown one below in nine, so the waits further down outlast the
    // first but not the second.
    boosters->UpdateBooster("1140", TimeHelper::GameTimestamp() + 3000);
    boosters->UpdateBooster("an unknown one", TimeHelper::GameTimestamp() + 9000);
    float boost = boosters->GetBoostData(Group::Cash);
    EXPECT_GT(boost, 1);
    EXPECT_TRUE(boosters->IsBoosterActive(Group::Cash));
    auto list = scene.Find<UIBoosterList>("boosterList");
    // The unknown booster gets a row too, though it changes no boost that is heard of.
    ASSERT_EQ(list->Items.Count(), 2);
    scene.Wait(0.2f);
    // After 0.2 of 3 seconds 2.8 are left, and the timer shows whole seconds, rounded down.
    EXPECT_EQ(list->Items[0]->timer->refreshTime->Text(), "2s");
    scene.Wait(4);
    EXPECT_EQ(list->Items.Count(), 1);
    // A boost is a factor, so 1 means that none is running.
    EXPECT_EQ(boosters->GetBoostData(Group::Cash), 1);
    // Exactly two calls: one when the boost begins and one when it falls back to 1.
    EXPECT_EQ(heard, (List<float>{boost, 1}));
}

TEST(Consumables, StayUntilEffectAndCooldownAreOver) {
    InterfaceScene scene;
    int64_t now = TimeHelper::GameTimestamp();
    auto consumables = Managers::Consumables();
    // The end of the cooldown comes before the end of the effect in the arguments; swapping them
    // would turn the cases below around.
    auto add = [&](int config, int64_t cooldownEnd, int64_t durationEnd) {
        auto data = New<UserConsumableData>();
        data->configId = config;
        data->cooldownEndAt = cooldownEnd;
        data->durationEndAt = durationEnd;
        consumables->AddUserConsumableData(data);
    };
    int ended = 0;
    consumables->BoostEnd = [&](auto) { ended++; };
    // Both times lie ahead, so this one can be missing from the list only because of its id.
    add(-1, now + 9999, now + 9999);
    // The effect is over but the cooldown has a minute to go, so this is the one that stays.
    add(1, now + 60'000, now - 1);
    add(2, now - 1, now - 1);
    scene.Wait(0.1f);
    EXPECT_EQ(ended, 1);
    ASSERT_EQ(consumables->UserConsumableDatas.Count(), 1);
    EXPECT_TRUE(consumables->GetCooldownItem(1)->IsCooldown());
    // With the effect over, the time left is reported as -1, not 0.
    EXPECT_EQ(consumables->GetCooldownItem(1)->BoostLeft(), -1);
}

TEST(Vip, LevelsFollowPointsAndSomePerksNeedPremium) {
    InterfaceScene scene;
    scene.Wait(5);
    auto vip = Player::Vip();
    vip->AddVipPoints(1'000'000);
    EXPECT_GT(vip->vipLevel, 3);
    // One big step to a higher level must also record the levels passed on the way.
    EXPECT_EQ(Settings::Int("Unlock_Vip_3"), 1);
    // Build speed needs premium and falls to 0 without it, while cash production also works for
    // free players.
    vip->hasPremium = false;
    EXPECT_EQ(vip->GetMyModifierValue(VipPerkEnum::BuildSpeed), 0);
    EXPECT_GT(vip->GetMyModifierValue(VipPerkEnum::CashProduction), 0);
    vip->hasPremium = true;
    EXPECT_GT(vip->GetMyModifierValue(VipPerkEnum::BuildSpeed), 0);
    EXPECT_EQ(CSimulationDatabase::VipStats(10)["free"]["soldier_hp"].Float(), 0) << "battles add both rows";
    EXPECT_EQ(BuilderWork::PriceToFinish(3600), 0) << "the first headquarters finish everything for free";
    // At level 2 a minute is still free, but an hour has a price.
    scene.hub->PrimaryWorld()->GetBuildingById(HeadquartersId)->SetLevel(2, true);
    EXPECT_EQ(BuilderWork::PriceToFinish(60), 0);
    EXPECT_GT(BuilderWork::PriceToFinish(3600), 0);

    std::string text;
    float value = 0;
    // Takes the first level that gives the perk, so the text is tested with a real value.
    int first = BonusInfo::GetFirstLevelWithValue(VipPerkEnum::CashProduction);
    BonusInfo::GetCurrentVipBonusValue(first, VipPerkEnum::CashProduction, text, value);
    // The format keeps at most two decimals and drops trailing zeros: 5 gives "+5%" and 2.5 gives
    // "+2.5%".
    EXPECT_EQ(text, Format("+{0:0.##}%", value));
    BonusInfo::GetCurrentVipBonusValue(first, VipPerkEnum::None, text, value);
    EXPECT_EQ(text, "0%");
}

TEST(Vip, OneNewLevelTakesThePlaceOfAnother) {
    InterfaceScene scene;
    scene.Wait(5);
    // Nothing closes the window between the two rounds, so the second level has to appear although
    // the first may still be on screen.
    for (const char* level : {"VIP level 1", "VIP level 2"}) {
        Player::Vip()->AddVipPoints(100);
        scene.Wait(1);
        auto shown = scene.Window<UIPopupNewVipLevel>()->ViewInstance<UIVipLevelupView>();
        EXPECT_EQ(shown->textHeaderLevel->Text(), level);
    }
}

TEST(Vip, PerksSayWhatTheyGive) {
    InterfaceScene scene;
    scene.Wait(5);
    Player::Vip()->hasPremium = false;
    ServerVipDataLevels level;
    level.builders = 2;
    level.build_speed = 0.15f;
    level.black_market_item_level = 1;
    // The last column is the opacity without premium: 1 for a perk the player has, 0.6 for one
    // that is offered but not active, and 0.25 for one this level does not give.
    for (auto [perk, text, alpha] : {std::tuple{VipPerkEnum::BuildersAvailable, "2/4", 1.0f},
                                     {VipPerkEnum::BuildSpeed, "+15%", 0.6f},
                                     {VipPerkEnum::BlackMarketItems, "+1%", 0.6f},
                                     {VipPerkEnum::FreeSpeedUp, "", 0.25f}}) {
        // The sample serves as a template and is freed after each round; the row under test is a
        // copy in the scene.
        std::unique_ptr<SceneObject> sample(Templates::Build(Json::Object("view", "VipPerkListItem"), "a perk"));
        auto row = sample->Copy(scene.root)->Get<VipPerkListItem>();
        row->perkCanvas = row->Object()->Need<CanvasGroup>();
        row->perkType = perk;
        row->Initialize(level, 1);
        EXPECT_EQ(row->perkValue->Text(), text);
        // The value is hidden when its text is empty, as for FreeSpeedUp.
        EXPECT_EQ(row->perkValue->Object()->IsActive(), text[0] != 0);
        EXPECT_FLOAT_EQ(row->perkCanvas->Alpha(), alpha);
    }
}

TEST(Vip, TheRingShowsTheNewLevel) {
    InterfaceScene scene;
    auto ring = Templates::Make<VipRingUI>("ui/economy/VipRing", scene.root);
    scene.Wait(0.1f);
    ring->RankUp(2, false);
    // The new icon is checked after two seconds, so that the change of rank has time to play.
    scene.Wait(2);
    EXPECT_EQ(ring->rankImage->GetSprite(), Database::Sprites()->GeVipIcon(2, false));
}

TEST(Offers, PutTheFirstHeroOnTheFirstAltar) {
    InterfaceScene scene;
    scene.Wait(5);
    auto& heroes = Managers::Heroes()->ServerData;
    // Leaves one hero available, so the expected choice is clear.
    for (auto& hero : heroes) hero->SetIsAvailable(hero == heroes[0]);
    // The reply is prepared in advance, since the steps after the request depend on its success.
    scene.Answers("AssignHeroToAltar", Json::Object("success", true));
    auto built = [&] {
        TriggerManager::OnTriggerEvent(TriggerEnum::BuildBuilding, BuildingType::VelmoHeroPedestal, 1, "process 7");
        scene.Wait(2);
    };
    built();
    EXPECT_EQ(scene.Asked("AssignHeroToAltar")["heroId"].Int(), heroes[0]->id);
    // The process id passed with the trigger has to come back to the server as seen.
    EXPECT_EQ(scene.Asked("MarkProcessAsSeen")["process_id"].Text(), "process 7");
    // Stores the player's id instead of a plain flag, so another account on the device is not
    // taken for this one.
    EXPECT_EQ(Settings::Text("DID_HIRE_HERO_NEW"), Player::Current()->id);
}

TEST(Offers, KeepTheThreeHighestLeaguePacks) {
    TestGround ground;
    List<Shared<ShopPacks_Pack>> packs;
    for (int value : {3, 1, 5, 4, 2}) {
        auto pack = packs.Add(New<ShopPacks_Pack>());
        pack->packageId = "d_league_" + ToText(value);
        pack->unlockValue = value;
        // The pack with value 2 expired long ago; the others run for 99 more seconds.
        pack->expire = value == 2 ? 1 : TimeHelper::GameTimestamp() + 99'000;
    }
    SceneObject::Make("deals")->Add<SpecialDealManager>()->OrderPacks(packs);
    List<int> left;
    for (auto& pack : packs) left.Add(pack->unlockValue);
    // Of the running packs 3, 1, 5 and 4 the lowest, 1, goes. The rest keep their order, and the
    // expired 2 stays without using one of the three places.
    EXPECT_EQ(left, (List<int>{3, 5, 4, 2})) << "one that is over neither counts nor goes";
}

TEST(Offers, CountSessionsByDayAndReadPackIds) {
    InterfaceScene scene;
    scene.Wait(5);
    auto sessions = TriggerManager::Instance;
    int first = sessions->session_count;
    EXPECT_GT(first, 0);
    TriggerManager::OnRegisterSession();
    EXPECT_EQ(Settings::Int("Session_logins"), first + 1);
    // Moves the start of the sessions 30 hours back, which is one full day and six hours.
    Settings::SetText("Session_start_time", ToText(TimeHelper::GameTimestamp() - 30 * 3'600'000));
    // Cleared so that the next call reads the changed start time from the settings.
    sessions->didInitSessionData = false;
    TriggerManager::OnRegisterSession();
    EXPECT_EQ(sessions->session_day, 1);
    // A new day starts the count again at 1 instead of adding to it.
    EXPECT_EQ(sessions->session_count, 1);

    // The level is the number after "vip"; an id without one gives 0.
    EXPECT_EQ(ServerPackManager::GetVipPackLevel("d_vip_5_deal_1"), 5);
    EXPECT_EQ(ServerPackManager::GetVipPackLevel("d_vip"), 0);
    EXPECT_TRUE(ServerPackManager::IsOfferPack("unknown"));
}
