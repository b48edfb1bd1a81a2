/*
 * Plays the family features by finger against the game's own server and compares three things:
 * what the screens show, what the client holds and what the server has recorded. The fixture
 * prepares a named player who can pay for a family, and many tests go on from FoundFamily. Change
 * works on the server's record, while scene.Push and OnSquadUpdatedMessage bring news to the
 * client, so tests wait between an edit and its check. Time moves through Pass, which keeps both
 * clocks together. The JoinFamily tests at the end build their own scene or battle.
 */
#include <gtest/gtest.h>

#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "engine/platform/Store.h"
#include "game/account/UIWindowUserName.h"
#include "game/alliance/AllianceChallengeListItem.h"
#include "game/alliance/AllianceJoinAccept.h"
#include "game/alliance/BenefitTree.h"
#include "game/alliance/FamilyBenefits.h"
#include "game/alliance/FamilyBounties.h"
#include "game/alliance/FamilyExchange.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyOptions.h"
#include "game/alliance/FamilyRows.h"
#include "game/alliance/UIPopupFamilyBenefits.h"
#include "game/alliance/UIPopupFamilyOptions.h"
#include "game/alliance/UIPopupShopHistory.h"
#include "game/alliance/UIWindowCreateFamily.h"
#include "game/alliance/UIWindowFamilyBounties.h"
#include "game/alliance/UIWindowFamilyDonations.h"
#include "game/alliance/UIWindowFamilyShop.h"
#include "game/alliance/UIWindowJoinFamily.h"
#include "game/alliance/UnitDonations.h"
#include "game/army/RecruitmentManager.h"
#include "game/boot/GameLogic.h"
#include "game/combat/presentation/ShownBattle.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/runtime/Features.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/events/kinds/UIWindowAllianceChallengeEvent.h"
#include "game/events/live/LeaderboardLists.h"
#include "game/events/live/UIWindowBountyLeaderboard.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/HomeUI.h"
#include "game/hud/HoveringFamily.h"
#include "game/hud/UIGameAchievements.h"
#include "game/rules/Families.h"
#include "game/social/ChatContainer.h"
#include "game/social/ChatManager.h"
#include "game/social/SimpleChatManager.h"
#include "game/social/UIPlayerBanner.h"
#include "game/social/UIWindowMessages.h"
#include "game/social/UIWindowSendMessage.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/lists/FastScroll.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/buildings/FamilyHideout.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/subjects/Army.h"
#include "server/subjects/Events.h"
#include "server/subjects/Families.h"

namespace {
// What a player does with a family, with a finger, beside the game's own server.
class FamilyWindows : public ::testing::Test {
protected:
    // The order counts: the home is changed on the server first, then Restart lets the client
    // begin with it, and only then is the name typed. The name contains the player's id. A failed
    // ASSERT in Type or Tap is fatal for gtest even here, and the test body is then not run.
    FamilyWindows() {
        Change([](ServerPlayer& player) {  // far enough for a family: a full treasury, and a hideout with a roof
            for (auto& building : player.Edit<HomeState>().buildings) {
                building.isRepaired = true;
                if (building.id == Rules::Headquarters) building.honey = 2 * Rules::FamilyPrice;
            }
        });
        scene.Restart();
        GameLogic::Instance()->AuthenLogic->IsLinked = true;
        GameUI::OpenWindow<UIWindowUserName>();  // without a name of one's own there is no family
        scene.Wait();
        Type("nameInput", "Ada of " + scene.PlayerId());
        Tap("ButtonObj");
    }
    // The player is looked up by id again on each call, and the work runs inside the server's Run.
    // Take ids and numbers out of the lambda by copying them, not references to the player or the
    // family.
    void Change(const std::function<void(ServerPlayer&)>& change) {
        scene.Server().Run([&] { change(scene.Server().FindPlayer(scene.PlayerId())); });
    }
    // The one in front, or in a list that of the first row.
    void Tap(const std::string& button, bool first = false) {
        // The check stands before the search through the rows because the result of that search is
        // dereferenced at once. A failed ASSERT leaves only Tap, so the test itself goes on to its
        // next line.
        auto found = scene.Find<UIGameButton>(button);
        ASSERT_TRUE(found) << button;
        if (first)
            found = *scene.root->GetAllBelow<UIGameButton>().Find(
                [&](auto* each) { return each->Object()->name == button; });
        scene.Tap(found);
        scene.Wait(0.8f);
        // Counts up before naming, so the constructor's tap, the first of each test, gives
        // out/family-1-ButtonObj.png.
        if (pictures) engine::Graphics::SavePicture(Format("out/family-{0}-{1}.png", ++steps, button));
    }
    void Type(const std::string& field, const std::string& text) {
        auto input = scene.Find<TextInput>(field);
        ASSERT_TRUE(input) << field;
        input->SetText(text);
    }
    static Shared<FamilyInfo> Family() { return Player::Family(); }
    // Moves the server's clock in seconds and the client's in milliseconds: Pass(3601) adds
    // 3,601,000 to serverTimestamp. Moving just one of them would let the two sides disagree about
    // whether a wait is over. The LL makes the product 64 bits wide, as an int would overflow
    // beyond 2,147,483 seconds. The wait afterwards lets the screens notice the new time.
    void Pass(int seconds) {
        scene.Server().clock.Advance(seconds);
        TimeHelper::Game->serverTimestamp += seconds * 1000LL;
        scene.Wait(3);
    }
    // Leaves the family's window open, so a test can tap "benefits" or "shop" right away. One that
    // needs the home screen has to tap "close" first.
    void FoundFamily() {
        Tap("family");
        Tap("create");
        Type("SquadName", "Night Owls");
        Type("familyTag", "owl");
        Tap("buttonCreate");
        Tap("buttonBlue");
    }
    void FightAndTrain(int times) {  // one of both is what the easy bounty asks for
        Change([times](ServerPlayer& player) {
            player.Did("BATTLE", times);
            player.Did("RECRUIT", times, Json::Object("kind", "soldier"));
        });
    }
    // What the screens say is what the server holds.
    void ExpectSameWealth() {
        Change([](ServerPlayer& player) {
            auto& family = *Families::Of(player);
            EXPECT_EQ(family.cash, Family()->goldCoins);
            EXPECT_EQ(family.techPoints, Family()->techPoints);
            EXPECT_EQ(family.credits, Family()->blackCredits);
            for (auto resource : {ResourceType::Gold, ResourceType::Cash})
                EXPECT_EQ(Purse::Amount(player, resource), CashManager::ResorceAmount(resource));
            for (auto& [id, amount] : player.Get<PurseState>().items)
                EXPECT_EQ(amount, Player::Inventory()->GetItemCount(id)) << id;
        });
    }

    // Declared before scene on purpose of order: members are initialised as declared, so the
    // graphics mode is settled before the InterfaceScene is built. Without VELMO_PICTURES the &&
    // stops early and Start is not called here.
    bool pictures = std::getenv("VELMO_PICTURES") && engine::Graphics::Start(engine::GraphicsMode::Offscreen, 1600,
                                                                             900) != engine::GraphicsMode::Headless;
    int steps = 0;
    InterfaceScene scene{1600, 900};
};
}  // namespace

TEST_F(FamilyWindows, LeadFromFoundingToLeaving) {
    Tap("family");
    Tap("create");
    Type("SquadName", "Night Owls");
    Type("familyTag", "o!");
    Tap("buttonCreate");
    EXPECT_FALSE(scene.Find<UIGameButton>("buttonBlue"));  // that tag won't do
    Type("familyTag", "owl");
    Tap("editFlag");
    Tap("random");
    Tap("accept");
    Tap("buttonCreate");
    Tap("buttonBlue");
    ASSERT_TRUE(Player::hasFamily());
    EXPECT_EQ(Family()->tag, "OWL");
    Change([](ServerPlayer& player) {
        // The flag was changed by "random" after a first attempt had been turned down, so this
        // also shows that the later form is what reached the server.
        EXPECT_EQ(Families::Of(player)->flag, Family()->flag);
        EXPECT_EQ(Purse::Amount(player, ResourceType::Cash), CashManager::ResorceAmount(ResourceType::Cash));
    });

    // Four neighbours have come. One rises and goes.
    ASSERT_EQ(Family()->members.Count(), 5);
    Tap("members");
    // The place of the button is taken once and tapped four times at short intervals, whatever has
    // opened over it by then. Tap would look for the button again and wait longer, which would
    // hide a tap that falls through to a new button.
    auto options = scene.Find<UIGameButton>("buttonInfo")->Object()->Rect();
    for (int i = 0; i < 4; i++) {  // one tap too many promotes nobody
        engine::Finger().Tap(options->LocalToScreen(options->Area().Center()));
        scene.Wait(0.3f);
    }
    scene.Wait(0.8f);
    Tap("_buttonPromote");
    Tap("buttonInfo");
    Tap("_buttonPromote");
    EXPECT_EQ(Family()->OfficerCount(), 1);
    Tap("buttonInfo");
    Tap("_buttonKick");
    Tap("buttonBlue");
    EXPECT_EQ(Family()->members.Count(), 4);
    Tap("close");

    Tap("invite");
    Tap("btnAction", true);
    EXPECT_EQ(Family()->members.Count(), 5);
    Tap("close");

    Tap("settings");
    Tap("_buttonEdit");
    Type("SquadDescription", "Whoo?");
    // The push arrives while the form is open. Its min_power, which the player has not touched,
    // has to be there after saving, so the server is expected to hold 300. Its description has to
    // give way to the typed "Whoo?". The privacy switch comes after the push, so it must still act
    // on the form.
    scene.Push("SquadUpdated",  // an adviser is faster
               Json::Object("type", "SquadDataUpdated", "data", Json::Object("min_power", 300, "description", "Hoo")));
    scene.Tap(scene.Find<UISwitch>("privacy"));
    Tap("buttonEdit");
    Change([](ServerPlayer& player) {
        EXPECT_EQ(Families::Of(player)->description, "Whoo?");
        EXPECT_EQ(Families::Of(player)->minRank, 300);
        EXPECT_FALSE(Families::Of(player)->open);
    });

    Tap("settings");
    Tap("_buttonLeave");
    Tap("buttonGreen");
    EXPECT_FALSE(Player::hasFamily());
    Change([](ServerPlayer& player) { EXPECT_FALSE(Families::Of(player)); });
}

TEST_F(FamilyWindows, LetMembersHelpEachOther) {
    Tap("family");
    Tap("find");
    Tap("buttonJoin");  // the last one wants to be asked
    Tap("sendButton");
    ASSERT_TRUE(Player::hasFamily());

    Tap("help");
    Tap("helpButton");
    // One tap on "helpButton" answers every open wish: none is left to count, and the loop below
    // finds the player among the helpers of each wish on the server.
    EXPECT_EQ(FamilyInfo::_helpRequestCount, 0);
    Change([](ServerPlayer& player) {
        for (auto& wish : Families::Of(player)->helpWishes) EXPECT_TRUE(wish.helpers.Contains(player.id));
        EXPECT_GT(Purse::Items(player, "4"), 0);
    });

    // Taken before the first unit is tapped, so that all units given until the check further down
    // are counted together: 3 fewer in the army and 3 on the member's record.
    int ready = Managers::Recruitment()->CurrentArmySize();
    Tap("button");
    Tap("_unitPrefab");
    auto popup = HoveringPopups::TroopDonations();
    auto& status = *popup->DonationStatus;
    auto wish = *Velmo::Game::Instance->Features->AllianceUnitDonations->AllData->requests.Find(
        [&](auto& each) { return each->userId == status.user_id; });
    EXPECT_EQ(status.usedCapacity, wish->usedCapacity);
    // Another member's gift arrives while the popup is open. It moves one place from free to used,
    // so the sum stays the same: with 5 used and 10 free, the label would go from 5/15 to 6/15.
    Family()->OnSquadUpdatedMessage(
        Json::Object("type", "UpdateDonationRequest", "data",
                     Json::Object("donationId", wish->donationId, "userId", wish->userId, "usedCapacity",
                                  status.usedCapacity + 1, "freeCapacity", status.freeCapacity - 1)));
    EXPECT_EQ(popup->_availableUnitCapacity->Text(),
              Format("{0}/{1}", wish->usedCapacity, status.usedCapacity + status.freeCapacity));
    Tap("_buttonSeveral");
    Tap("templateAviable");
    Tap("templateAviable");
    Tap("give");
    EXPECT_EQ(Managers::Recruitment()->CurrentArmySize(), ready - 3);
    Change([](ServerPlayer& player) { EXPECT_EQ(Families::Edit(player).Member(player.id)->donated, 3); });

    Tap("privileges");
    Tap("buttonDonateCash");
    // Compares with the points of a single gift and not with a difference, so the privilege has to
    // stand at 0 before the tap.
    EXPECT_EQ(Family()->GetFamilyPerkById("FAMILY_ROOM")->perk_points, Rules::GiftOfCash.points);
    Change([](ServerPlayer& player) {
        EXPECT_EQ(Purse::Amount(player, ResourceType::Cash), CashManager::ResorceAmount(ResourceType::Cash));
        EXPECT_EQ(Purse::Items(player, "4"), Player::Inventory()->GetItemCount("4"));
    });
    Tap("close");
    GameUI::CloseAllWindows();
    FamilyInfo::Hideout()->Select(false);
    scene.Wait(1);
    // With no wait running, the cooldown label shows the word for a request in place of a time.
    EXPECT_EQ(scene.Find<Label>("textCooldown")->Text(), Words("request"));
    Tap("askTroops");
    Type("input", "Anybody?");
    Tap("sendButton");
    EXPECT_GT(As<FamilyHideout>(FamilyInfo::Hideout())->CurrentCapacity(), 0);
}

// The speed-ups, the events and the player's card lead to the same list as the home screen.
TEST_F(FamilyWindows, LetNobodyInWhoseHideoutIsARuin) {
    // Here false makes the hideout a ruin and true makes it whole again. The same tap is tried in
    // both states: with the ruin no JoinSquad request goes out and the hideout gets selected, with
    // the whole one the request is sent.
    As<FamilyHideout>(FamilyInfo::Hideout())->ToggleBrokenState(false);
    GameUI::OpenWindow<UIWindowJoinFamily>();
    scene.Wait();
    Tap("buttonJoin", true);
    EXPECT_FALSE(scene.Asked("JoinSquad").Present());
    EXPECT_EQ(Velmo::Environment::selected(), FamilyInfo::Hideout());  // where it is repaired
    As<FamilyHideout>(FamilyInfo::Hideout())->ToggleBrokenState(true);
    GameUI::CloseAllWindows();
    GameUI::OpenWindow<UIWindowJoinFamily>();
    scene.Wait();
    Tap("buttonJoin", true);
    EXPECT_TRUE(scene.Asked("JoinSquad").Present());
}

TEST_F(FamilyWindows, ResearchBenefits) {
    FoundFamily();
    Tap("benefits");
    Tap("ADA1");
    EXPECT_TRUE(Contains(scene.Find<Label>("_txtStats")->Text(), " > "));
    Tap("_btnBuy");
    EXPECT_TRUE(Managers::Benefits()->BenefitIsUnlocked("ADA1"));
    EXPECT_EQ(scene.Find<Label>("_txtLevel")->Text(), "1/3");
    EXPECT_FALSE(scene.Find<UIGameButton>("_btnBuy")->IsInteractable());  // nothing is left to pay with
    ExpectSameWealth();
    // Edit changes only the family's record, and TellMoney then passes the new amount on to the
    // client. With 500 more points, a lack of them no longer explains a disabled button, so the
    // check of BTA1 below is about its tier alone.
    Change([](ServerPlayer& player) {
        Families::Edit(player).techPoints += 500;
        FamilyTrade::TellMoney(player, 0, "");
    });
    Tap("BTA1");
    EXPECT_FALSE(scene.Find<UIGameButton>("_btnBuy")->IsInteractable()) << "it belongs to the next tier";

    // The last branch lies beyond the screen's edge.
    auto last = scene.Find<BenefitTreeNode>("EAA1")->Object();
    float before = last->Position().x;
    engine::Finger finger;
    // Three drags from x = 900 to x = 200 make 2100 to the left in all. Asking for a shift of more
    // than 1000 leaves room for what a drag loses at its start or at the edge.
    for (int i = 0; i < 3; i++) finger.Press({900, 700}), finger.MoveTo({200, 700}, 10), finger.Lift(), scene.Wait(1);
    EXPECT_LT(last->Position().x, before - 1000);
}

TEST_F(FamilyWindows, FollowWhatOtherMembersDo) {
    FoundFamily();
    Tap("benefits");
    Tap("ADA1");
    auto buy = scene.Find<UIGameButton>("_btnBuy");
    // Adds points on the server, so a negative number takes them away. Minus the present stock
    // brings the label to 0 and disables the button, and 500 enables it again, all while the same
    // benefit stays open on the screen.
    auto spend = [&](int points) {  // with the family's cash
        Change([&](ServerPlayer& player) {
            Families::Edit(player).techPoints += points;
            FamilyTrade::TellMoney(player, 0, "");
        });
        scene.Wait(1);
    };
    spend(-Family()->techPoints);
    EXPECT_EQ(scene.Find<Label>("techPoints")->Text(), "0");
    EXPECT_FALSE(buy->IsInteractable());
    spend(500);
    EXPECT_TRUE(buy->IsInteractable());
    Tap("close");

    // An upgrade ends while another privilege is looked at, and so does the rest after ten gifts.
    Change([](ServerPlayer& player) {
        Purse::Grant(player, ResourceType::Cash, 15000);
        auto& perk = player.realm.Family(player.Face().family).Edit<FamilyPerksState>().Get("FAMILY_ROOM");
        perk.upgradeStartDate = player.Now();
        perk.upgradeEndDate = player.Now() + 3600'000;
    });
    // The upgrade is entered on both sides, above on the server and here on the client, with the
    // same length of 3,600,000 ms, which is one hour. The level is later read from the client,
    // which has to finish the upgrade although another privilege is on display.
    Family()->UpdatePerkUpgradeById("FAMILY_ROOM", TimeHelper::GameTimestamp(), TimeHelper::GameTimestamp() + 3600'000);
    Tap("privileges");
    auto view = GameUI::GetWindow<UIWindowFamilyDonations>()->ViewInstance<UIFamilyDonationsView>();
    view->ShowPerkDetails(*view->perkListItems.Find([](auto& row) { return row->assignedData->id != "FAMILY_ROOM"; }));
    Tap("buttonMarkAsFavorite", true);
    EXPECT_TRUE(view->currentSelection->assignedData->favorite);
    for (int i = 0; i < Rules::MostPrivilegeGifts; i++) Tap("buttonDonateCash");
    EXPECT_TRUE(view->cooldownText->Object()->IsActive());
    // One second more than the upgrade's hour. The gifts' rest then gets its full length from here
    // on, so it is over however much of it has already passed.
    Pass(3601);
    EXPECT_EQ(Family()->GetFamilyPerkById("FAMILY_ROOM")->level, 1);
    Pass(Rules::SecondsBetweenPrivilegeGifts);
    EXPECT_FALSE(view->cooldownText->Object()->IsActive());
    EXPECT_EQ(view->donationLimitBar->Object()->GetBelow<Label>()->Text(), "0/10");
}

TEST_F(FamilyWindows, FollowWhatOtherMembersTradeAndDecide) {
    FoundFamily();
    std::string other;
    Change([&](ServerPlayer& player) {
        auto& family = Families::Edit(player);
        family.members[1].status = Adviser;
        family.cash = family.credits = 100;
        family.completionScore = 10;
        // The id is copied out because the requests below are made in this member's name after the
        // lambda has ended. The status set above makes that member an adviser, who may choose and
        // revoke projects.
        other = family.members[1].id;
        player.realm.Family(player.Face().family).Edit<FamilyBenefitState>().levels.Set("DAA1", 1);
    });
    // Sends a request straight to the server as the other member, without the player's screen
    // taking part. A refusal fails the test and prints the whole answer, and the wait gives the
    // news time to reach the player's open window.
    auto does = [&](const char* request, const Json& fields) {
        Json answer = scene.Server().Handle(other, request, fields);
        EXPECT_TRUE(answer["success"].Bool()) << answer.Write();
        scene.Wait(1);
        return answer;
    };
    Tap("shop");
    // Kept from before the purchase, so the test sees the very item on the screen change its stock
    // to 1 without the window being opened again.
    auto shield = scene.Find<UIExchange>("exchangeContent")->items[0];
    does("StockExchangeItem", Json::Object("itemId", shield->_data->itemId));
    EXPECT_EQ(shield->_data->inStock, 1);
    Tap("close");

    Tap("projects");
    Tap("_item", true);
    Json branch = Json::Object("category", "leadership", "others", true);
    // Takes the first benefit that the server offers, and the same object later serves to revoke
    // it. Choosing must close the selection the player has open, and revoking must close the
    // project's page, since each shows something that is no longer true.
    Json project = Json::Object("benefitId", does("GetRandomBenefits", branch)["benefits"][0]);
    does("ChooseBenefit", project);
    EXPECT_FALSE(scene.Find<UIFamilyBenefitsSelect>("select"));
    Tap("_item", true);
    EXPECT_TRUE(scene.Find<UIFamilyBenefitsInfo>("info"));
    does("RevokeBenefit", project);
    EXPECT_FALSE(scene.Find<UIFamilyBenefitsInfo>("info"));
}

TEST_F(FamilyWindows, LetAnyMemberLeadOnceTheBossHasBeenGoneForADay) {
    Json families = scene.Server().Handle(scene.PlayerId(), "FindSquad", Json::Object())["data"];
    Change([&](ServerPlayer& player) {
        // The gold comes first so that a lack of it cannot be what disables the button. Only the
        // time since the boss left then separates the failed check from the tap a day later, 24 *
        // 3600 = 86,400 seconds.
        Purse::Grant(player, ResourceType::Gold, 1000);
        Families::Admit(player, families[0]["id"].Text());
    });
    scene.Wait(1);
    scene.Server().Handle(Family()->GetBoss()->id, "LeaveSquad", Json::Object());
    scene.Wait(2);
    EXPECT_FALSE(scene.Find<UIGameButton>("buttonTakeOver")->IsInteractable());
    Pass(24 * 3600);
    Tap("buttonTakeOver");
    Tap("buttonYellow");
    EXPECT_EQ(Player::getMyStatusInFamily(), Boss);
}

TEST_F(FamilyWindows, CountWhoWantsToJoin) {
    FoundFamily();
    Tap("close");
    // Reads the registry anew on each call and takes a missing entry as 0. Three applications give
    // 3, and accepting one of them leaves 2.
    auto waiting = [] { return NotificationRegistry::Instance->NotificationLibrary.Get("Family/JoinRequests", 0); };
    Json players = scene.Server().Handle(scene.PlayerId(), "GetRecommendedUsers", Json::Object("name", ""))["users"];
    for (int i = 0; i < 3; i++)
        scene.Server().Run(
            [&] { Families::Apply(scene.Server().FindPlayer(players[i]["id"].Text()), Family()->id, "Hi"); });
    scene.Wait(1);
    EXPECT_EQ(waiting(), 3);
    ChatManager::Instance->ShowChat();
    scene.Wait(1);
    Tap("familyTab");
    Tap("accept");
    EXPECT_EQ(waiting(), 2);
}

TEST_F(FamilyWindows, WorkOnProjects) {
    FoundFamily();
    Tap("projects");
    Tap("_item", true);
    // Must leave the selection open, as the next tap needs a benefit from it. The second "confirm"
    // then starts the project.
    Tap("confirm");  // nothing is chosen
    Tap("_templateBenefitItem", true);
    Tap("confirm");
    auto branch = Managers::Benefits()->GetBranch("leadership");
    ASSERT_TRUE(branch->running);
    Tap("_item", true);
    Tap("_btnDonate");
    // A single donation adds 10 to the project and leaves 4 charges. branch is kept, while running
    // is read again each time because revoking empties it below.
    EXPECT_EQ(branch->running->contribution, 10);
    EXPECT_EQ(scene.Find<UIFamilyBenefitsInfo>("info")->_donationCharges, 4);
    ExpectSameWealth();
    Tap("group");
    Tap("close");
    Tap("revoke");
    Tap("buttonBlue");
    EXPECT_FALSE(branch->running);
    auto room = New<BenefitUserItemDataNew>();
    room->level = 2;
    // Set in the client's manager only: the summary is expected to build its lines from there, so
    // no research has to be paid for on the server.
    Managers::Benefits()->benefits.Set("AMA1", room);
    Tap("summary");
    auto labels = GameUI::GetWindow<UIPopupFamilyBenefits>()->Object()->GetAllBelow<Label>();
    EXPECT_TRUE(labels.Any([](auto& label) { return label->Text() == "10 more members fit in."; }));
    Tap("close");
    Tap("close");
    EXPECT_TRUE(scene.Find<UIGameButton>("projects"));
}

TEST_F(FamilyWindows, OpenGiftsAndTrade) {
    FoundFamily();
    Tap("gifts");
    Tap("actionButton");
    ExpectSameWealth();
    scene.Push("SquadUpdated", Json::Object("type", "NewGift", "data", Json::Object("_id", "g9", "type", "gold")));
    scene.Wait();
    EXPECT_EQ(Family()->giftCount, 0) << "the player sees what comes meanwhile";
    // Taken after the gift was opened, so only the purchase can raise it. The "buy" tap has to
    // wait for the shop's platform, whose answer the test gives itself with Pay.
    int sapphires = CashManager::ResorceAmount(ResourceType::Gold);
    Tap("send");
    Tap("buy");
    engine::Store::Answer(engine::StoreAnswer::Pay);
    scene.Wait(1);
    EXPECT_GT(CashManager::ResorceAmount(ResourceType::Gold), sapphires);
    ExpectSameWealth();
    Tap("close");

    // Lays in what the following trades are paid with: the family's earnings and credits, and 200
    // of item "4" for the player. TellMoney comes after the edits, so that it reports the final
    // amounts.
    Change([](ServerPlayer& player) {
        Families::Earn(player, 0, 500);
        Families::Edit(player).credits = 100;
        FamilyTrade::TellMoney(player, 0, "");
        player.realm.Family(player.Face().family).Edit<FamilyBenefitState>().levels.Set("DAA1", 1);
        Events::Give(player, "4", 200);
    });
    Tap("shop");
    scene.Tap(scene.Find<UIExchangePoints>("pointsDeal")->button);
    scene.Wait(1);
    Tap("buttonSpin");
    scene.Wait(5);
    EXPECT_FALSE(scene.Find<UIExchangeFree>("freeSpin")->isSpinning);
    Tap("donate");
    ExpectSameWealth();
    auto shop = GameUI::GetWindow<UIWindowFamilyShop>()->ViewInstance<UIFamilyShopView>();
    EXPECT_EQ(shop->userCredits->Text(), std::to_string(Player::Inventory()->GetItemCount("4")));
    Tap("stallTab");
    Tap("goodsTemplate", true);
    Tap("right");
    // "right" raises the number from one to two. At a price of 2 for one, the label goes to 2 * 2
    // = 4.
    EXPECT_EQ(scene.Find<Label>("valueText")->Text(), "4") << "two of them cost twice as much";
    Tap("button");
    ExpectSameWealth();
    Tap("goodsTemplate", true);  // there is less of it now, and who leads may order more
    Tap("buttonSecond");
    Tap("button");
    ExpectSameWealth();
    Tap("history");
    EXPECT_EQ(
        GameUI::GetWindow<UIPopupShopHistory>()->ViewInstance<UIFamilyShopHistoryView>()->instantiatedItems.Count(), 2);
}

TEST_F(FamilyWindows, HuntForBounties) {
    FoundFamily();
    Tap("bounties");
    Tap("NotActiveActivateButton", true);
    Tap("easy", true);
    // activeItem belongs to the class, so the row is kept here in a variable of its own for the
    // checks after the bounty has ended, when its object must be inactive.
    auto running = UIWindowFamilyBounties::activeItem;
    ASSERT_TRUE(running->Object()->IsActive());
    FightAndTrain(1);
    scene.Wait();
    // Two deeds were reported, one battle and one recruit, but the bounty asks for one kind only,
    // so the count is 1. The 100 of each that follow are more than enough to fulfil it.
    EXPECT_EQ(running->_data->activeBounty->current, 1);
    FightAndTrain(100);
    scene.Wait();
    EXPECT_FALSE(running->Object()->IsActive());
    ExpectSameWealth();
    Tap("leaders");  // of this week
    EXPECT_EQ(scene.Find<BountyLeaderboardItem>("itemTemplate")->easyText->Text(), "1<color=#ffffff50>/1</color>");
    Tap("close");

    auto packs = scene.root->GetAllBelow<ListItemBountyPack>();
    auto again = (*packs.Find([](auto* row) {
                     // Rows without data can be among those found, so _data is tested before its
                     // id is read. The template for the active bounty is left out because it can
                     // carry the same pack, and the button wanted here is that of the inactive
                     // row.
                     return row->_data && row->_data->id == "b1" && !row->isActiveTemplate;
                 }))->NotActiveActivateButton;
    EXPECT_FALSE(again->IsInteractable());  // for half an hour
    // One second past the half hour of 1800 seconds after which the bounty may be started again.
    Pass(1801);
    EXPECT_TRUE(again->IsInteractable());
    Pass(24 * 3600);
    EXPECT_EQ(Family()->bounties->list[0]->easyCurrent, Family()->bounties->list[0]->easyMax);  // a new day
    Tap("close");
    Tap("leaders");
    Tap("cash");
    EXPECT_EQ(scene.Find<FamilyLeaderboardItem>("memberTemplate")->textValue->Text(), "0");
    Tap("bestFamilies");
    EXPECT_GT(scene.Find<LeaderFastScrollFamily>("familyList")->_rows.Count(), 4);
}

TEST_F(FamilyWindows, ShowABountyAtHomeWhileItRuns) {
    FoundFamily();
    auto isShown = [&] { return GameUI::Home()->gameAchievementButton->_bountyItem->IsActive(); };
    // Starts a bounty and closes all windows again, because the item in question sits on the home
    // screen. The second call comes after Pass(1801), since the pack that was just fulfilled rests
    // for half an hour. That second bounty is left unfulfilled, so that only its time can end it.
    auto begin = [&] {
        GameUI::OpenWindow<UIWindowFamilyBounties>();
        Tap("NotActiveActivateButton", true);
        Tap("easy", true);
        GameUI::CloseAllWindows();
        scene.Wait(1);
        EXPECT_TRUE(isShown());
    };
    begin();
    FightAndTrain(100);
    scene.Wait();
    EXPECT_FALSE(isShown()) << "it was fulfilled";
    Pass(1801);
    begin();
    Pass(24 * 3600);
    EXPECT_FALSE(isShown()) << "its time is over";
}

TEST_F(FamilyWindows, KeepTheOwnOneInViewOnItsBoard) {
    FoundFamily();
    // Forty made-up places with the player's family at 20. Rows count from zero, so its own row
    // has the index 19, which is the one compared below.
    Json places = Json::List();
    for (int i = 1; i <= 40; i++)
        places.Add(Json::Object("id", i == 20 ? Family()->id : Format("other{0}", i), "name", "Owls", "position", i));
    scene.Answers("TopSquads", Json::Object("success", true, "entries", places));
    Tap("leaders");
    Tap("bestFamilies");
    EXPECT_TRUE(scene.Find<UIPlayerBanner>("_gofatherBanner")->username->IsActive()) << "who leads it is the player";
    auto scroll = scene.Find<FastScroll>("familyList");
    auto own = scene.Find<LeaderboardFamilyListItem>("userItem");
    auto place = [&] { return own->Object()->Parent()->Rect()->ScreenPosition().y; };
    float below = place();
    // The own family's item sticks to the edge of the list nearest to its real row. At the top of
    // the board it waits below, with row 18 scrolled to it lies exactly over row 19, and from row
    // 30 on it has moved up to the upper edge. Each step must therefore raise its y on the screen.
    scroll->ScrollTo(18);
    scene.Wait();
    EXPECT_GT(place(), below);
    EXPECT_NEAR(place(), scroll->GetObjectIfVisible(19)->ScreenPosition().y, 1);  // over its own row
    float between = place();
    scroll->ScrollTo(30);
    scene.Wait();
    EXPECT_GT(place(), between);
    EXPECT_EQ(own->textRank->Text(), "20.");

    Tap("bestPlayers");
    Tap("social");
    Tap("topFamilies");
    EXPECT_TRUE(scene.Find<FastScroll>("familyList"));
}

TEST_F(FamilyWindows, OpenTheChestThatBountiesFill) {
    FoundFamily();
    // Ten bounties fill the chest. Each round reports 100 of both deeds, so the bounty is
    // fulfilled whichever it asks for, and then lets an hour pass, which is longer than the half
    // hour a pack rests.
    for (int i = 0; i < 10; i++) {
        Tap("bounties");
        Tap("NotActiveActivateButton", true);
        Tap("easy", true);
        Change([](ServerPlayer& player) {
            for (auto deed : {"BATTLE", "RECRUIT"}) player.Did(deed, 100, Json::Object("kind", "soldier"));
        });
        Pass(3600);
        Tap("close");
    }
    Tap("bounties");
    Tap("buttonChest");
    scene.Wait(3);
    Tap("buttonCollect");
    ExpectSameWealth();
}

TEST_F(FamilyWindows, OpenATaskWhenItsDayBegins) {
    // The row is made from its template and filled by hand, without an event on the server.
    // unlocksAt lies one hour ahead in milliseconds, so the row is locked at first and opens after
    // 3601 seconds.
    auto day = New<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasks>();
    auto task = New<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasksTask>();
    day->unlocksAt = TimeHelper::GameTimestamp() + 3600'000;
    task->key = "used_speed_ups";
    task->requirement = 3600;
    // More than is required, to show the cap. Both numbers are seconds and appear as minutes: 5400
    // / 60 would be 90, but the bar stops at the required 3600 / 60 = 60.
    task->value = 5400;
    auto row = Templates::Make<AllianceChallengeListItem>("ui/events/FamilyTask", scene.root);
    row->Initialize(day, task);
    scene.Wait();
    EXPECT_TRUE(row->LockedParent->IsSelfActive());
    Pass(3601);
    EXPECT_FALSE(row->LockedParent->IsSelfActive());
    EXPECT_EQ(row->progressBar->Object()->GetBelow<Label>()->Text(), "<color=#36FFFC>60</color>/60");  // minutes
}

TEST_F(FamilyWindows, CloseWhenThePlayerIsSentAway) {
    FoundFamily();
    // Kept for the whole loop, because the player loses the family in each round and it is given
    // back from this object.
    auto family = Family();
    // Each entry is a path of taps from the family's window to a place that has to close. On
    // failure the last button of the path is printed.
    const List<List<std::string>> ways{{"members"},       {"roles"},           {"help"},
                                       {"privileges"},    {"benefits"},        {"projects", "_item"},
                                       {"gifts", "send"}, {"shop", "history"}, {"bounties", "leaders"},
                                       {"leaders"}};
    for (auto& way : ways) {
        for (auto& button : way) Tap(button, button == "_item");
        family->OnSquadUpdatedMessage(
            Json::Object("type", "RemoveMember", "data", Json::Object("id", scene.PlayerId(), "reason", "kick")));
        scene.Wait(1);
        EXPECT_FALSE(GameUI::IsAnyWindowOpen()) << way.Last();
        // Puts the family back from the kept copy and closes whatever that has opened, so that the
        // next path starts from the home screen like the first.
        Player::SetFamily(ToJson(*family));
        GameUI::CloseAllWindows();
        scene.Wait(1);
        Tap("family");
    }
}

TEST_F(FamilyWindows, LetMembersAvengeEachOther) {
    FoundFamily();
    Tap("close");
    auto chat = ChatManager::Instance;
    int trophies = Family()->elo->current;
    Family()->OnSquadUpdatedMessage(Json::Object("type", "AddMember", "data", Json::Object("id", "p88", "rank", 300)));
    // A new member's rank is added to the family's trophies at once: with 0 before, 300 after.
    EXPECT_EQ(Family()->elo->current, trophies + 300);
    // The message below calls for revenge on behalf of p8, who has to be a member for its button
    // to work. Once p8 is removed further down, the same message stays in the chat but its button
    // is disabled.
    Family()->UpdateOrAddMemberById(New<FamilyMember>(FromJson<FamilyMember>(Json::Object("id", "p8"))));
    chat->AddToChat(New<ServerChatResponse>(FromJson<ServerChatResponse>(Json::Parse(
        R"({"id": "c1", "action": "mark-for-revenge", "systemMessage": true, "room": "alliance", "msg": "Ben",
        "user": {"id": "p8"}, "metadata": {"replyId": "battle9", "targetPlayer": {"id": "p9", "name": "Rex"}, "attacksRemaining": 3}})"))));
    chat->ShowChat();
    scene.Wait(1);
    Tap("familyTab");
    if (pictures) engine::Graphics::SavePicture("out/family-revenge.png");
    Tap("avenge");
    EXPECT_EQ(scene.Find<Label>("targetName")->Text(), "Rex");
    EXPECT_FALSE(scene.Find<UIGameButton>("revengeButton")->IsInteractable());  // that takes a coin
    chat->ShowChat();
    scene.Push("SquadUpdated", Json::Object("type", "RemoveMember", "data", Json::Object("id", "p8")));
    scene.Wait(1);
    EXPECT_FALSE(scene.Find<UIGameButton>("avenge")->IsInteractable()) << "of somebody who has left";
    // Attacks are noted under the replyId of the chat message, "battle9", together with the
    // attacker's id.
    Family()->AddAttackToRevengeList("battle9", Player::Current()->id);
    EXPECT_TRUE(Family()->DidCurrentPlayerAlreadyAttacked("battle9"));
}

TEST_F(FamilyWindows, InviteThePlayer) {
    Json families = scene.Server().Handle(scene.PlayerId(), "FindSquad", Json::Object())["data"];
    // Lets the first member of the chosen family invite the player through the server, as another
    // person's client would. The index refers to the list found above, so families[2] is the last
    // one to write.
    auto invite = [&](int family) {
        Json squad = scene.Server().Handle(scene.PlayerId(), "SquadData", Json::Object("id", families[family]["id"]));
        scene.Server().Handle(squad["members"][0]["id"].Text(), "InviteUserToSquad",
                              Json::Object("user_id", scene.PlayerId(), "message", "Soup at six"));
        scene.Wait(1);
    };
    // Remembered so that the end can be compared with it: three invitations come, and once one is
    // accepted none of them may still be counted.
    int letters = NotificationRegistry::Instance->SystemMessageNotifications;
    invite(0);
    if (pictures) engine::Graphics::SavePicture("out/family-invited.png");
    EXPECT_TRUE(scene.Find<UIGameButton>("_btnAction"));  // in a corner, not in the way
    Tap("close");

    // Two invitations arrive while the player is away from home, where they are not shown.
    // CheckForNewInvites is called after the return and has to bring them up one after the other,
    // so rejecting the first shows the second.
    Velmo::Game::Instance->isHomeWorld = false;
    for (int family : {1, 2}) invite(family);
    Velmo::Game::Instance->isHomeWorld = true;
    MessageHelper::CheckForNewInvites();
    scene.Wait(1);
    EXPECT_TRUE(scene.Find<Label>("timestamp")) << "when it was written";
    Tap("reject");
    scene.Wait(1);
    Tap("accept");  // the next one has followed
    EXPECT_TRUE(Player::HasThisSquad(families[2]["id"].Text()));
    EXPECT_EQ(NotificationRegistry::Instance->SystemMessageNotifications, letters) << "of invitations that are over";

    // The two windows have different types, so each is turned into a Ptr<UIWindow> to give the
    // list one type. The letter is opened last and is the one that has to survive the news of
    // joining.
    for (Ptr<UIWindow> window : {Ptr<UIWindow>(GameUI::GetWindow<UIWindowMessages>()),
                                 Ptr<UIWindow>(GameUI::GetWindow<UIWindowSendMessage>())})
        window->Open();
    scene.Push("JoinSquad", Json::Object("success", true, "squadData", Json::Object("id", "f1", "name", "Owls")));
    scene.Wait(1);
    EXPECT_TRUE(GameUI::GetWindow<UIWindowSendMessage>()->isOpen()) << "the player writes a letter";
}

// The list moves up by one, and neither the second tap nor a finger that was down already lets in the next one.
TEST_F(FamilyWindows, LetInWhoWasTappedOnly) {
    FoundFamily();
    // A reference to the live list, so the assignment fills what the popup shows. The server's
    // answer is set to the same four requests, so that fetching them on opening changes nothing.
    auto& requests = Velmo::Game::Instance->Features->AllianceJoinAccept->AllData;
    requests = FromJson<AllianceGetJoinRequestsResponse>(Json::Parse(R"({"data": [
        {"id": "r1", "user": {"id": "u1", "name": "Ben"}}, {"id": "r2", "user": {"id": "u2", "name": "Cleo"}},
        {"id": "r3", "user": {"id": "u3", "name": "Dora"}}, {"id": "r4", "user": {"id": "u4", "name": "Emil"}}]})"))
                   .data;
    scene.Answers("GetJoinRequests", Json::Object("success", true, "data", ToJson(requests)));
    scene.Answers("AcceptInvitation", Json::Object("success", true));
    auto popup = scene.Window<UIPopupFamilyOptions>();
    popup->OpenApprove();
    scene.Wait(1);
    auto& list =
        *popup->ViewInstance<UIFamilyOptionsView>()->_cntApproval->approveFamilyScrollviewHandler->loopListView;
    // Row 1 is Cleo's, r2. Only the position is used from here on, since the rows move under it.
    Ptr<UIRect> second = list.Shown(1)->FindBelow("accept")->Rect();
    Vector2 place = second->LocalToScreen(second->Area().Center());
    Vector2 above = place + Vector2(0, list.Shown(1)->Rect()->Height());
    engine::Finger finger;
    finger.Press(place);
    // Removing r1 while the finger is down moves r3 to the place where r2 was pressed. Lifting
    // must accept neither, because the press and the lift concern different people.
    popup->OnRemoveInviteByID("r1");  // somebody else has answered
    finger.Lift();
    scene.Wait(1);
    EXPECT_TRUE(scene.Asked("AcceptInvitation").IsNone());
    // The list is now r2, r3, r4, so the first tap at row 1 accepts r3. That moves r4 to the same
    // place, and the second tap a quarter of a second later must not accept it.
    for (int tap = 0; tap < 2; tap++) {
        finger.Tap(place);
        scene.Wait(0.25f);
    }
    EXPECT_EQ(scene.Asked("AcceptInvitation")["id"].Text(), "r3");
    // One row height further up is row 0, which still holds r2. The guard against double taps must
    // not stop a quick tap on somebody else.
    finger.Tap(above);  // another one, soon after
    scene.Wait();
    EXPECT_EQ(scene.Asked("AcceptInvitation")["id"].Text(), "r2");
}

TEST_F(FamilyWindows, FindFamiliesPageByPage) {
    auto answer = [&](int first) {
        Json page = Json::List();
        for (int i = 0; i < 20; i++) page.Add(Json::Object("id", ToText(first + i), "name", "Owls", "status", 1));
        scene.Answers("FindSquad", Json::Object("success", true, "data", page, "total", 45));
    };
    answer(100);
    Tap("family");
    Tap("find");
    EXPECT_EQ(scene.Asked("FindSquad")["offset"].Int(), 0);
    // The second page starts with id 119, which was also the last of the first page. The repeated
    // family is shown once, so 20 + 20 rows make 39.
    answer(119);  // one has sunk since
    auto list = scene.Find<RecyclingList>("families");
    list->MoveTo(19);
    scene.Wait();
    EXPECT_EQ(scene.Asked("FindSquad")["offset"].Int(), 20);
    EXPECT_EQ(list->Count(), 39);
    EXPECT_GT(list->FirstShown(), 10);  // it stays where it was
    list->MoveTo(38);
    scene.Wait();
    // The third offset is 40 although only 39 rows are shown: it counts the rows asked for, not
    // those kept. With a total of 45 there is still something to fetch.
    EXPECT_EQ(scene.Asked("FindSquad")["offset"].Int(), 40);
}

TEST(JoinFamily, WaitsForTheEndOfABattle) {
    ShownBattle battle("outpost", "raiders");
    // The family has to be taken over at once, but its window must not open over the battle.
    battle.Push("JoinSquad", Json::Object("success", true, "squadData", Json::Object("id", "f1", "name", "Owls")));
    battle.Wait(1);
    EXPECT_TRUE(Player::hasFamily());
    EXPECT_FALSE(GameUI::IsAnyWindowOpen());
}

TEST(JoinFamily, WhoComesBackFindsTheSearchAgain) {
    InterfaceScene scene;
    auto window = scene.Window<UIWindowJoinFamily>();
    // Looks the field up anew on each call, so the check after coming back reads the view that is
    // shown then, not one from before.
    auto name = [&] { return window->ViewInstance<UIFamilyJoinView>()->input; };
    window->Open();
    scene.Wait();
    name()->SetText("Owls");
    window->ViewInstance<UIFamilyJoinView>()->OnEndEditing();
    scene.Wait();
    // The second argument names the window to return to, which Back then opens again. The search
    // has to come back as text in the field and as the name in the request.
    window->GoTo(scene.Window<UIWindowFamilyShop>(), window);
    scene.Wait();
    scene.Window<UIWindowFamilyShop>()->Back();
    scene.Wait();
    EXPECT_EQ(name()->Text(), "Owls");
    EXPECT_EQ(scene.Asked("FindSquad")["name"].Text(), "Owls");
}

TEST(JoinFamily, ARefusedPageIsAskedForAgain) {
    InterfaceScene scene;
    Json page = Json::Object("total", 90, "data", Json::List());
    for (int i = 0; i < 20; i++) page["data"].Add(Json::Object("id", "f" + ToText(i), "status", 1));
    scene.Answers("FindSquad", page);
    scene.Window<UIWindowJoinFamily>()->Open();
    scene.Wait();
    auto families = scene.Window<UIWindowJoinFamily>()->ViewInstance<UIFamilyJoinView>()->families;
    auto lookAt = [&](int row) {
        families->MoveTo(row);
        scene.Wait();
    };
    // Reaching row 19 asks for the second page and is refused. Going back to row 0 and down again
    // must ask once more with offset 20: had the refused page been counted, it would be 40.
    scene.Refuses("FindSquad", "SERVER_ERROR");
    lookAt(19);
    lookAt(0);
    // New ids, because families already in the list would be dropped as repeated, and the count
    // would then not reach 40.
    for (int i = 0; i < 20; i++) page["data"][i].Set("id", "g" + ToText(i));
    scene.Answers("FindSquad", page);
    lookAt(19);
    EXPECT_EQ(scene.Asked("FindSquad")["offset"].Int(), 20);
    EXPECT_EQ(families->Count(), 40);
}
