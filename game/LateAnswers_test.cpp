/*
 * Checks that an answer which comes after its window was closed still reaches the player's data. A
 * test prepares the player on the server with OnServer, opens a window and presses a button
 * through TapAndLeave. That holds the requests back, closes the windows, sends the requests on and
 * ends by comparing the client's amounts with the server's. One scene carries both sides, and time
 * passes in it only by waiting, so the waits between the steps are part of the tests.
 */
#include <gtest/gtest.h>

#include "game/account/UIWindowUserName.h"
#include "game/alliance/FamilyExchange.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyRows.h"
#include "game/boot/GameLogic.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/vip/VipInfo.h"
#include "game/events/jobs/UIWindowAchievements.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/events/live/UIWindowEventCenter.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/layout/UIWindowWorldLayout.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/rules/Families.h"
#include "game/shop/UIWindowNewShop.h"
#include "game/shop/UIWindowVIP.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/subjects/Events.h"
#include "server/subjects/Families.h"

namespace {
// A phone in the country: the server answers when the player has long closed the window. What was won, bought or
// founded is the player's all the same.
class LateAnswers : public testing::Test {
protected:
    // The headquarters hold twice the price of a family, so the test that founds one can pay for
    // it. The restart comes last, so that the client begins with the changed buildings.
    LateAnswers() {
        OnServer([](ServerPlayer& player) {
            for (auto& building : player.Edit<HomeState>().buildings) {
                building.isRepaired = true;
                if (building.id != Rules::Headquarters) continue;
                building.level = 4;
                building.honey = 2 * Rules::FamilyPrice;
            }
        });
        scene.Restart();
    }
    // The short wait after the change gives the client time to take in what the server tells it,
    // before the caller looks at the client.
    void OnServer(const std::function<void(ServerPlayer&)>& change) {
        scene.Server().Run([&] { change(scene.Server().FindPlayer(scene.PlayerId())); });
        scene.Wait(0.1f);
    }
    // The one in front, or in a list that of the first row.
    void Tap(const std::string& button, bool first = false, float wait = 0.8f) {
        auto found = scene.Find<UIGameButton>(button);
        // ASSERT_TRUE leaves only this method: a missing button fails the test, but the caller
        // goes on to its next step.
        ASSERT_TRUE(found) << button;
        if (first)
            found = *scene.root->GetAllBelow<UIGameButton>().Find(
                [&](auto* each) { return each->Object()->name == button; });
        scene.Tap(found);
        scene.Wait(wait);
    }
    void Type(const std::string& field, const std::string& text) {
        auto input = scene.Find<TextInput>(field);
        ASSERT_TRUE(input) << field;
        input->SetText(text);
    }

    // Presses it, closes everything, and only then lets the server hear of it.
    void TapAndLeave(const std::string& button, const std::string& request, bool first = false) {
        SCOPED_TRACE(request);
        // This refers to the connector's outlet itself, so assigning to it reroutes the requests,
        // while open keeps a copy of the function that was there. The outlet has to be put back
        // before this method ends, because its replacement captures held by reference.
        auto& line = Network::Connector()->outlet;
        auto open = line;
        List<std::pair<std::string, std::string>> held;
        line = [&](auto& name, auto& json) { held.Add({name, json}); };
        Tap(button, first, 0.2f);
        GameUI::CloseAllWindows();
        scene.Wait(1);
        line = open;
        // Other requests may have gone out in the same time, so it is enough that the expected one
        // is among them. They are sent on too, in the order in which they were held.
        EXPECT_TRUE(held.Any([&](auto& one) { return one.first == request; }));
        for (auto& [name, json] : held) open(name, json);
        scene.Wait(2);
        // Closes what the answer itself may have opened, so that the next step begins without it.
        GameUI::CloseAllWindows();
        scene.Wait(0.5f);
        AgreesWithTheServer();
    }
    void AgreesWithTheServer() {
        OnServer([](ServerPlayer& player) {
            for (auto resource : {ResourceType::Gold, ResourceType::Cash, ResourceType::Flowers})
                EXPECT_EQ(CashManager::ResorceAmount(resource), Purse::Amount(player, resource)) << int(resource);
            for (auto& [id, amount] : player.Get<PurseState>().items)
                EXPECT_EQ(Player::Inventory()->GetItemCount(id), amount) << id;
            // The family's figures are read only when both sides agree that there is one. On a
            // disagreement ASSERT_EQ leaves the lambda before the family is asked for.
            ASSERT_EQ(Player::hasFamily(), !player.Face().family.empty());
            if (!Player::hasFamily()) return;
            EXPECT_EQ(Player::Family()->goldCoins, Families::Of(player)->cash);
            EXPECT_EQ(Player::Family()->techPoints, Families::Of(player)->techPoints);
            EXPECT_EQ(Player::Family()->blackCredits, Families::Of(player)->credits);
        });
    }

    // The player comes back when that event runs.
    void ComeBackFor(const std::string& key) {
        auto runs = [&] {
            auto event = GameEvents::FindEvent(key);
            return event && event->active;
        };
        // Each round moves the server's clock by 86,400 seconds, which is one day, and lets the
        // player do something. It ends when the client knows the event as active, or after 400
        // days.
        for (int day = 0; day < 400 && !runs(); day++) {
            scene.Server().clock.Advance(86'400);
            OnServer([](ServerPlayer& player) { player.Did("ANYTHING", 1); });
        }
        // The restart comes before the check, so the event must also be active for a client that
        // has just started.
        scene.Restart(1);
        ASSERT_TRUE(runs()) << key;
    }
    void OpenEvent(const std::string& key) {
        GameUI::OpenWindow<UIWindowEventCenter>();
        scene.Wait(1);
        // A card is recognised by the key of its data, and one without data is passed over. When
        // no card fits, nothing is opened and nothing fails here.
        for (auto* card : scene.root->GetAllBelow<UIEventCard>())
            if (card->_data && card->_data->key == key) {
                card->OpenInfo();
                break;
            }
        scene.Wait(1);
    }

    InterfaceScene scene{1600, 900};
};
}  // namespace

TEST_F(LateAnswers, BringWhatWasWonAtHome) {
    OnServer([](ServerPlayer& player) {
        Purse::Grant(player, ResourceType::Power, 60);
        player.Did("RECRUIT", 1000, Json::Object("id", 9000, "kind", "soldier"));
    });
    GameUI::OpenWindow<UIWindowVIP>();
    scene.Wait(0.5f);
    int points = Player::Vip()->vipPoints;
    TapAndLeave("buttonFreePoints", "ClaimFreePoints");
    EXPECT_GT(Player::Vip()->vipPoints, points);
    GameUI::OpenWindow<UIWindowVIP>();
    scene.Wait(0.5f);
    TapAndLeave("buttonSpin", "FreeVipWheelSpin");

    Tap("newPlayerEventButton");
    OnServer([](ServerPlayer& player) { Purse::Grant(player, ResourceType::Power, 300); });
    auto level = [] { return GameEvents::FindEvent("new_player_event")->meta["lastLevel"].Int(); };
    // Read after the 300 power arrived with the window already open. The late answer to the claim
    // must leave lastLevel at this number, and not put it back to what it was when the window
    // opened.
    int reached = level();
    TapAndLeave("btnCollect", "NewPlayerEvent/ClaimReward", true);
    EXPECT_EQ(level(), reached) << "also what came while the window was open";
    auto jobs = GameUI::OpenWindow<UIWindowAchievements>();
    scene.Wait(1);
    jobs->ViewInstance<UIJobsView>()->OnActivateTab(1);
    scene.Wait(0.5f);
    TapAndLeave("buttonCollect", "ClaimMainJobReward", true);
    Tap("reports");
    Tap("systemTab");
    TapAndLeave("claimButton", "ClaimMessageReward");
    GameUI::OpenWindow<UIWindowNewShop>();
    scene.Wait(1);
    // Some days begin with a present, which nobody is asked about.
    auto rows = scene.root->GetAllBelow<NewShopItem>();
    // Only a row that shows a cost leads to the question which buttonYellow confirms. The first of
    // these is therefore searched for, and tapped directly, since its button's name doesn't tell
    // the rows apart.
    auto sold = rows.Find([](auto* each) { return each->holderCost->IsActive(); });
    ASSERT_TRUE(sold);
    scene.Tap((*sold)->buttonBuy);
    scene.Wait(0.8f);
    TapAndLeave("buttonYellow", "BuyShopItem");
}

TEST_F(LateAnswers, BringSavedLayouts) {
    OnServer([](ServerPlayer& player) { Home::EditBuilding(player, "s1").level = 8; });
    // The client starts again with the new level, before a window is opened.
    scene.Restart();
    auto choose = [this](int slot) {
        scene.Tap(scene.Window<UIWindowWorldLayout>()->ViewInstance<UIWorldLayoutView>()->listOfWorlds[slot]->button);
        scene.Wait(1);
    };
    auto open = [&] {
        GameUI::OpenWindow<UIWindowWorldLayout>();
        scene.Wait(1);
        choose(0);
    };
    // A reference and not a copy, so that the checks below see what the answer has put there after
    // the window was closed.
    auto& layouts = scene.Window<UIWindowWorldLayout>()->serverLayoutData;
    open();
    // The call to open ended on slot 0, which is the one copied. Slot 1 is then chosen as the
    // target, so the positions must turn up in main[1].
    Tap("buttonCopy");
    choose(1);
    TapAndLeave("buttonBlue", "CloneLayout");
    EXPECT_FALSE(layouts->main[1]->positions.Empty());
    open();
    Tap("rename");
    Type("inputCode", "Fortress");
    TapAndLeave("btnEnterCode", "ChangeLayoutInfo");
    EXPECT_EQ(layouts->main[0]->name, "Fortress");
}

TEST_F(LateAnswers, BringWhatFamiliesGive) {
    GameLogic::Instance()->AuthenLogic->IsLinked = true;
    GameUI::OpenWindow<UIWindowUserName>();
    scene.Wait();
    Type("nameInput", "Ada of " + scene.PlayerId());
    TapAndLeave("ButtonObj", "SetName");
    EXPECT_EQ(Player::Current()->name, "Ada of " + scene.PlayerId());

    Tap("family");
    Tap("create");
    Type("SquadName", "Night Owls");
    Type("familyTag", "owl");
    Tap("buttonCreate");
    TapAndLeave("buttonBlue", "CreateSquad");
    // The rooms visited below belong to a family, so without one the test ends here.
    ASSERT_TRUE(Player::hasFamily());
    auto open = [this](const char* room) {
        Tap("family");
        Tap(room);
    };
    open("gifts");
    TapAndLeave("actionButton", "ClaimGift");

    OnServer([](ServerPlayer& player) {
        Families::Earn(player, 0, 500);
        Families::Edit(player).credits = 100;
        // Comes after the earnings and the credits, so that what is told already includes both.
        FamilyTrade::TellMoney(player, 0, "");
        Events::Give(player, "4", 200);
        Purse::Grant(player, ResourceType::Gold, 500);
    });
    scene.Wait(1);
    open("shop");
    TapAndLeave("buttonSpin", "ClaimFamilyDailyReward");
    open("shop");
    Tap("stallTab");
    Tap("goodsTemplate", true);
    TapAndLeave("button", "BuyItem");
    open("privileges");
    TapAndLeave("buttonDonateCash", "MoneyDonatePerk");
}

TEST_F(LateAnswers, BringThePrizesOfEvents) {
    auto deeds = [this] {
        // Five deeds of one mission each, and not one deed of five; with the wait in OnServer they
        // take half a second.
        for (int i = 0; i < 5; i++) OnServer([](ServerPlayer& player) { player.Did("CAMPAIGN_MISSION", 1); });
    };
    ComeBackFor("easter_event");
    deeds();
    OpenEvent("easter_event");
    TapAndLeave("redeemButton", "XmasTree/Redeem");
    OpenEvent("easter_event");
    // Redeems up to nine times more, and stops as soon as there is something to collect. The loop
    // makes no claim about how many it takes.
    for (int i = 0; i < 9 && !scene.Find<UIGameButton>("btnCollect"); i++) Tap("redeemButton", false, 0.3f);
    TapAndLeave("btnCollect", "XmasTree/ClaimReward", true);

    ComeBackFor("gem_roll_event");
    OpenEvent("gem_roll_event");
    TapAndLeave("_rollButton", "GemRollEvent/Roll");

    // Given before ComeBackFor, so the items are there when the client restarts for the event.
    OnServer([](ServerPlayer& player) { Purse::GrantItem(player, "111", 60); });
    ComeBackFor("gem_dice_roll_event");
    OpenEvent("gem_dice_roll_event");
    TapAndLeave("rollButton", "GemDiceRollEvent/Roll");

    ComeBackFor("defense_event");
    OnServer([](ServerPlayer& player) {
        // The waves are begun and ended on the server alone, without a battle on the screen. This
        // has to follow ComeBackFor, which brings the time in which the event runs.
        WaveEvents::Begin(player, "7");
        WaveEvents::End(player, "7", 4, 100);
    });
    OpenEvent("defense_event");
    TapAndLeave("collectButton", "DefenseEvent/ClaimReward", true);
}
