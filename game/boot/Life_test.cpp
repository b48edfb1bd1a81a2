/*
 * Plays the game as a whole through a test scene: server messages, key presses and stretches of
 * time go in, and open windows, stored settings and recorded words are checked. Told hands out
 * what callbacks have recorded and empties the record, so where it is called matters. The steps of
 * a test build on each other, and many checks rely on the windows that earlier lines left open.
 * The last test also changes a player on the server while the game is away, and compares the two
 * after it returns.
 */
#include <gtest/gtest.h>

#include <future>

#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "engine/platform/SignIn.h"
#include "engine/platform/WebView.h"
#include "game/alliance/FamilyInfo.h"
#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/boot/GameLogic.h"
#include "game/boot/PromoVideo.h"
#include "game/boot/SystemController.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/HomeControls.h"
#include "game/hud/HomeUI.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/UIMiniPopupNewMessage.h"
#include "game/hud/UIWindowInfoPopup.h"
#include "game/hud/UIWindowValidate.h"
#include "game/market/UIWindowConfirmMarketplace.h"
#include "game/rules/Gear.h"
#include "game/rules/Start.h"
#include "game/shop/UIWindowArmory.h"
#include "game/social/ChatManager.h"
#include "game/social/UIWindowBattleLog.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/SimplePopups.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"
#include "game/worldentry/loader/UltimateLoadingScreen.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/subjects/Army.h"
#include "server/subjects/Battles.h"
#include "server/subjects/Gear.h"
#include "server/subjects/Heroes.h"
#include "server/subjects/Inbox.h"
#include "server/subjects/Neighbours.h"

// What keeps the game running, from the first scene to the end.

TEST(LifeTest, AsksBeforeItQuitsAndSendsSleepersHome) {
    InterfaceScene scene;
    auto system = SystemController::Instance;
    scene.Push("MAINTENANCE_ENABLED", Json::Object("startsAt", TimeHelper::GameTimestamp() + 300'000));
    scene.Wait();
    EXPECT_TRUE(system->_disconnectTimer->IsActive());
    // Selecting the building brings up its buttons, among them "info", which the warning must not
    // cover.
    scene.hub->PrimaryWorld()->GetBuildingById(5000)->Select(false);
    scene.Wait(1);
    auto warning = system->_disconnectTimer->Object()->Rect();
    auto below = scene.Find<UIGameButton>("info")->Object()->Rect();
    // The lower edge of the warning has to lie above the upper edge of the button, so the two
    // can't overlap at all.
    EXPECT_GT(warning->LocalToScreen(warning->Area().Min()).y, below->LocalToScreen(below->Area().Max()).y);
    // A selected building would take the next back key for itself, and the question about leaving
    // wouldn't come.
    Velmo::Environment::Deselect(true);
    scene.Push("MAINTENANCE_DISABLED", Json::Object());
    scene.Wait();
    EXPECT_FALSE(system->_disconnectTimer->IsActive());

    auto pressBack = [&] {
        // A key press is down in one frame and up in the next, so the game gets to see both
        // changes.
        for (bool down : {true, false}) {
            engine::Input::SetKey(engine::Key::Back, down);
            App::Step();
        }
        scene.Wait();
    };
    pressBack();
    EXPECT_TRUE(GameUI::GetWindow<UIWindowValidate>()->isOpen());
    // The second press answers the question with no: the window closes and the game runs on.
    pressBack();
    EXPECT_FALSE(GameUI::GetWindow<UIWindowValidate>()->isOpen());

    // Puts the limit two seconds ahead of the idle time so far, instead of waiting out the real
    // one.
    system->_maxIdleTime = system->_elapsedIdleTime + 2;
    Time::SetScale(8);  // as in a replay
    // At eightfold speed 1.9 seconds are 15.2 of game time. If idleness were measured in those,
    // the limit of 2 would be long passed and the window open.
    App::StepFor(1.9f);
    Time::SetScale(1);
    EXPECT_FALSE(GameUI::GetWindow<UIWindowInfoPopup>()->isOpen());
    // Now 2.9 seconds have gone by without input, which is over the limit. The tap answers the
    // notice, and the player ends up in the first scene.
    App::StepFor(1);
    scene.Tap(scene.Find<UIButton>("button"));
    App::StepFor(2.7f);
    EXPECT_EQ(Scenes::Active()->name, "Loading");
    EXPECT_FALSE(system->IsReloading);
}

TEST(LifeTest, TheBackKeyClosesWhatIsInFront) {
    InterfaceScene scene;
    auto back = [&] {
        for (bool down : {true, false}) {
            engine::Input::SetKey(engine::Key::Back, down);
            App::Step();
        }
        scene.Wait();
    };
    // Four things are stacked from back to front: shop, question, hint and web page. The presses
    // below have to take them away in the opposite order, one at a time.
    auto shop = GameUI::OpenWindow<UIWindowArmory>();
    auto question = GameUI::GetWindow<UIWindowValidate>();
    question->TryOpen("yes", "no", "Really?", "", InterfaceScene::Answer("sure"));
    HoveringPopups::BasicInfo()->Init("A hint", "")->Open({500, 500, 0});
    engine::WebView page;
    // The page doesn't hide by itself: the back key reaches it as a request to close, and its
    // owner has to act on it.
    page.closeRequested.Add([&] { page.Hide(); });
    page.Show();
    back();
    EXPECT_FALSE(page.IsVisible());
    // The switch is static and outlives this scene, so it has to be turned on again for the
    // presses that follow.
    SystemController::InputAllowed = false;
    back();
    EXPECT_TRUE(HoveringPopups::BasicInfo()->IsOpen) << "an answer is under way";
    SystemController::InputAllowed = true;
    back();
    EXPECT_FALSE(HoveringPopups::BasicInfo()->IsOpen);
    EXPECT_TRUE(question->isOpen());
    back();
    EXPECT_FALSE(question->isOpen());
    EXPECT_TRUE(shop->isOpen());
    scene.root->GetBelow<PopupLockedScreen>()->OnShowPopup(PopupLockType::Artillery);
    scene.Wait(1);
    back();
    scene.Wait(1);
    // GoBack returns false when there is no notice left to close.
    EXPECT_FALSE(PopupLockedScreen::GoBack());
    EXPECT_TRUE(shop->isOpen()) << "only the notice over it was closed";
    auto offer = GameUI::GetWindow<UIWindowInfoPopup>();
    // Empties the record, so that the check below sees this window's answer alone.
    scene.Told();
    offer->Initialize(
        "Upgrade all?", "", [&] { scene.Tell("bought"); }, [&] { scene.Tell("left"); });
    // Of the two callbacks the second must run: going back counts as declining, not as buying.
    back();
    EXPECT_FALSE(offer->isOpen());
    EXPECT_EQ(scene.Told(), "left");
    auto sale = GameUI::GetWindow<UIWindowConfirmMarketplace>();
    // This window offers no text for a second button, yet the back key must still deliver a "no"
    // to the caller.
    sale->OpenWithData(ConfirmMarketplaceType::Normal, "It is sold", {}, "ok", "", nullptr,
                       InterfaceScene::Answer("sold"), false);
    back();
    EXPECT_EQ(scene.Told(), "sold no") << "whoever asked goes on";
    back();
    EXPECT_FALSE(shop->isOpen());

    auto menu = GameUI::Home()->_extraButtons;
    menu->ToggleVisibility(true);
    auto invitation = GameUI::Home()->newMessage;
    invitation->Object()->SetActive(true);
    back();
    EXPECT_FALSE(invitation->IsActive());
    EXPECT_TRUE(menu->IsVisible()) << "it lay below";
    // The shop now lies over the open menu, so the first press belongs to the shop and the second
    // to the menu.
    shop->Open();
    back();
    EXPECT_FALSE(shop->isOpen());
    back();
    EXPECT_FALSE(menu->IsVisible());

    scene.hub->PrimaryWorld()->GetBuildingById(HeadquartersId)->Select(true);
    scene.Wait(1);
    back();
    EXPECT_FALSE(Velmo::Environment::IsSelected());
    EXPECT_FALSE(question->isOpen()) << "nobody wants to leave the game yet";
    // Nothing is open or selected any more, so a press would normally ask about leaving. While
    // loading isn't complete it must not.
    scene.hub->UISingleton->LoadingScreen()->IsLoadingComplete = false;
    back();
    EXPECT_FALSE(question->isOpen()) << "a base is being entered";
}

TEST(LifeTest, RemembersHowThePlayerSignedInAndRemindsOnceToLink) {
    InterfaceScene scene;
    AuthenLogic account;
    auto signIn = [&](bool linked) {
        // The answer has to be in place before VerifyCode sends the request.
        scene.Answers("RequestGuestLogin", Json::Object("linked", linked, "restartNeeded", true));
        account.VerifyCode("owl", LoginType::Guest, {}, Free([](HandledNetworkResponse&) { TestGround::Tell("in"); }),
                           true);
        scene.Wait();
        return engine::Settings::Int("AUTH_CHOSEN");
    };
    // The stored choice follows the server's answer: 2 for a linked account, 1 for a guest without
    // a link.
    EXPECT_EQ(signIn(true), 2);
    EXPECT_EQ(signIn(false), 1);
    EXPECT_EQ(scene.Asked("RequestGuestLogin")["inviteCode"].Text(), "owl");
    EXPECT_EQ(scene.Told(), "in, in");

    engine::SignIn::testUser = true;
    GameLogic::Instance()->AuthenLogic->OnRequireLinkAccount.Clear();  // its window would lie over the base
    account.OnRequireLinkAccount.Add(TestGround::Teller("link it"));
    account.CheckToRequireLinkAccount();
    auto shop = GameUI::OpenWindow<UIWindowArmory>();
    // In each round the clock moves 61 seconds and so do the frames, 305 of 0.2 seconds. The shop
    // is open in the first round and the chat in the second; in the third nothing is in the way,
    // and the fourth would show a repeated reminder.
    for (int minute = 1; minute <= 4; minute++) {
        Clock::SetUtcNow(Clock::UtcNow().AddSeconds(61));
        for (int i = 0; i < 305; i++) App::Step(0.2f);
        // Told isn't called in the last two rounds, since it would empty the record that is
        // compared after the loop.
        if (minute > 2) continue;
        EXPECT_FALSE(Contains(scene.Told(), "link it")) << "the player is busy";
        if (minute == 1) shop->Close(), ChatManager::Instance->ShowChat();
        if (minute == 2) ChatManager::Instance->HideChat();
    }
    // Static as well, so later tests would otherwise start with a signed-in test user.
    engine::SignIn::testUser = false;
    EXPECT_EQ(scene.Told(), "link it");
    // Reads the file and not the settings in memory, as just the file survives a crash.
    std::string kept = engine::Files::Read(engine::Files::PersistentFolder() + "/settings.json");
    EXPECT_TRUE(Contains(kept, R"("SHOWED_AUTHENTICATION_REQUIRED": 1)")) << "it would come again after a crash";
}

TEST(LifeTest, TheFilmEndsOnceHoweverOftenItIsSkipped) {
    TestGround ground;
    Scenes::Load("Loading");
    auto film = PromoVideo::Instance;
    film->_subtitles->OnSubtitlesReceived(
        R"({"subtitles": [{"key": "yes", "start": 0, "end": 1}, {"key": "no", "start": 1, "end": 3}]})");
    film->Load();
    film->PrepareToPlay(TestGround::Teller("seen"));
    App::StepFor(2.6f);
    // The first subtitle ends at 1, yet it still stands after 2.6 seconds of steps: the film's own
    // time starts later than these. One second on, the next subtitle has begun.
    EXPECT_EQ(film->_subtitles->lastText, "Yes");
    App::StepFor(1);
    EXPECT_EQ(film->_subtitles->lastText, "No");
    film->OnSkipVideo();
    App::StepFor(0.5f);
    // The second skip comes while the first may still be fading out. The five seconds after it
    // leave room for a second "seen", which must not come.
    film->OnSkipVideo();
    App::StepFor(5);
    EXPECT_EQ(ground.Told(), "seen");
    EXPECT_FALSE(film->Content->IsActive());
}

TEST(LifeTest, HearsWhatHappenedWhileTheConnectionWasAway) {
    InterfaceScene scene;
    // The server has its own thread: what only it computes is seen by nobody here.
    auto serve = [&](auto what) {
        // Waiting with get() keeps the two threads from running at once, and keeps the captured
        // references alive until the work is done.
        std::async(std::launch::async, [&] {
            Realm& server = scene.Server();
            server.Join(scene.PlayerId());
            server.Run([&] { what(server.FindPlayer(scene.PlayerId())); });
            server.Leave(scene.PlayerId());
        }).get();
    };
    auto comeBack = [&] {
        // The player joins a second later by the server's clock, and the game then gets time to
        // take in the new state.
        scene.Server().clock.Advance(1);
        std::async(std::launch::async, [&] { scene.Server().Join(scene.PlayerId()); }).get();
        scene.Wait(4);
    };
    std::string scrap = Rules::GearMaterials[0];
    int pieces = Managers::Attachments()->Data().Count();
    serve([&](auto& player) {
        Purse::GrantItem(player, scrap, 3);
        Gear::Add(player, 50014, 1);
    });
    comeBack();
    EXPECT_EQ(Player::Inventory()->GetItemCount(scrap), 3);
    EXPECT_EQ(Managers::Attachments()->Data().Count(), pieces + 1);
    serve([&](auto& player) {
        Purse::TakeItems(player, scrap, 3);
        // The last piece is the one added above. The word "template" is needed because the type of
        // player is open in a generic lambda.
        auto& blade = player.template Edit<GearState>().pieces.Last();
        blade.rolls++;
        blade.subStats[0].value = 0.5f;
    });
    comeBack();
    EXPECT_EQ(Managers::Attachments()->SortedData().Last()->subStats[0]->value, 0.5f) << "it was drawn anew";
    // An item that has run out may be missing from the server's answer altogether; the game must
    // then count 0 and not keep the old 3.
    EXPECT_EQ(Player::Inventory()->GetItemCount(scrap), 0) << "all of it was used";
    // The hub is gone once the base is loaded anew, so this tells a quiet update from a fresh
    // start. The lines that follow need it.
    ASSERT_TRUE(scene.hub) << "the base is the same";
    serve([](auto& player) {
        Army::Use(player, Rules::StartUnit, 5);
        Heroes::Wound(player, Rules::StartHero, 1);
    });
    comeBack();
    EXPECT_EQ(Managers::Recruitment()->ArmyCampUnits[Rules::StartUnit].Count(), Rules::StartUnits - 5);
    EXPECT_TRUE(Managers::Heroes()->isHeroOnCooldown(Rules::StartHero));

    auto unread = [] { return NotificationRegistry::Instance->NotificationLibrary.Get("Home/Reports", 0); };
    int before = unread(), rank = 0;
    serve([&](auto& player) {
        player.EditFace().rank = 800;
        player.EditFace().name = "Anna";
        Inbox::Tell(player, {"war_won_title", "war_over", "war_won_text", {}, {}});
        Battles::Raid(*Neighbours::Raider(player), player);
        // Taken after the raid, which may change the rank, and carried out of the server's thread
        // for the comparison.
        rank = player.Face().rank;
    });
    comeBack();
    ASSERT_TRUE(scene.hub);
    EXPECT_EQ(Player::Rank(), rank);
    EXPECT_EQ(Player::Current()->name, "Anna") << "the answer to it got lost";
    EXPECT_EQ(unread(), before + 2) << "a message, and an attack";
    EXPECT_TRUE(GameUI::GetWindow<UIWindowBattleLog>()->isOpen());
    auto headquarters = Player::PrimaryWorld()->GetBuildingById(5000);
    ASSERT_TRUE(headquarters->Upgrade(false));
    scene.Wait(1);
    int left = headquarters->builderProcess()->secondsLeft();
    auto hideout = As<FamilyHideout>(FamilyInfo::Hideout());
    // Puts two units into the hideout on the game's side alone. The server knows nothing of them,
    // so they must be gone after the return.
    hideout->ReceiveTroopsFromServer(Json::Parse(R"({"data": [{"id": 9000, "level": 1, "amount": 2}]})"));
    serve([&](auto& player) {
        Processes::SpeedUp(player, Processes::On(player, headquarters->hashId())->process_id, 8);
    });
    comeBack();
    ASSERT_TRUE(scene.hub);
    // At most, not exactly, because time also passes while waiting: with 60 seconds left before,
    // 52 or fewer are right.
    EXPECT_LE(headquarters->builderProcess()->secondsLeft(), left - 8) << "the family helped";
    EXPECT_EQ(hideout->troops.Count() + hideout->listOfUnits.Count(), 0) << "the server has nobody there";

    // The opposite of the checks above: research that was started elsewhere can't be fitted into
    // the running base, so here the hub has to be gone.
    serve([](auto& player) { Processes::Start(player, "RESEARCH", "9002", 600); });
    comeBack();
    EXPECT_FALSE(scene.hub) << "work that the game doesn't know of: it begins anew";
}
