/*
 * Runs the whole program from its loading scene against a real server in the same process, with
 * taps on named buttons. The fixture's Serve builds the server from the options and Begin loads
 * the scene and points it at that server, so options must be set first and Serve must come before
 * a Begin without an address. The tests follow a guest's first and second login, the notices that
 * a login answer can bring, which notice gives way to which, and the way on after each failure.
 * Where one test starts the program several times, App::Reset stands between the runs.
 */
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "engine/platform/Analytics.h"
#include "game/boot/GameLogic.h"
#include "game/boot/Loading.h"
#include "game/boot/LoginScreens.h"
#include "game/boot/SplashScreen.h"
#include "game/boot/StartTest.h"
#include "game/core/hub/Game.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/net/NetworkConnector.h"
#include "game/social/AvatarManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/windows/SimplePopups.h"
#include "server/net/ServerLoop.h"
#include "server/net/SocketServer.h"

TEST_F(StartTest, LeadsAGuestIntoTheirBaseAndAgainWithoutAQuestion) {
    Serve();
    Begin();
    EXPECT_FALSE(UISplashScreen::Instance->seen);
    ASSERT_TRUE(Await([] { return Find("guest"); }));
    App::StepFor(0.5f);
    auto part = [](const char* name) { return Loading::instance->Object()->FindBelow(name)->Rect(); };
    auto name = part("GameName"), login = part("buttons");
    // The lower edge of the name must lie above the upper edge of the buttons, so y grows upwards
    // here.
    EXPECT_GT(name->LocalToScreen(name->Area().Min()).y, login->LocalToScreen(login->Area().Max()).y) << "it is hidden";
    ASSERT_TRUE(Press("guest"));
    ASSERT_TRUE(Await([] { return GameLogic::Instance()->AuthenLogic->IsFinishedAuthenticate; }));
    App::Step();
    EXPECT_FALSE(Find("guest")) << "a second tap would fail";
    ASSERT_TRUE(Press("agree"));
    ASSERT_TRUE(Await(IsHome));
    std::string id = Player::Current()->id;
    EXPECT_FALSE(id.empty());
    EXPECT_TRUE(Await([] { return !Loading::instance; })) << "the loading screen goes";

    // The events of the first login are dropped, so the count below covers the restart alone.
    // Exactly one loginSuccess then shows two things: the login ran again without a tap on
    // "guest", and the two calls led to a single restart.
    engine::Analytics::events.Clear();
    MainSceneHandler::RestartGameStatic();
    MainSceneHandler::RestartGameStatic();  // one is enough
    App::Step();
    EXPECT_EQ(engine::Pointers::HitsAt(engine::Graphics::Size() / 2).First().object->name, "Restart")
        << "nothing that ends can be pressed";
    EXPECT_TRUE(Await([] { return Loading::instance; }));
    EXPECT_TRUE(Await(IsHome));
    EXPECT_EQ(Player::Current()->id, id);
    EXPECT_EQ(engine::Analytics::events.CountOf([](auto& event) { return event.name == "loginSuccess"; }), 1);
    EXPECT_FALSE(AvatarManager::DefinedAvatars.Empty() || AvatarManager::DefinedFrames.Empty());

    auto hub = Velmo::Game::Instance;
    EXPECT_TRUE(Await([&] { return hub->PossibleToShowAnythingOnMainSceen(); }));
    // With the server gone the notice has to come by itself, and from then on the hub must refuse
    // to open anything.
    server.reset();
    EXPECT_TRUE(Await([] { return Shows("holderDisconnect"); }));
    EXPECT_FALSE(hub->PossibleToShowAnythingOnMainSceen()) << "it would open behind the notice";
}

// Each case is a login answer, the panel it must bring and a text that must stand among the
// labels. An expiry of 7200 seconds is 7200 / 3600 = 2 hours, hence "2h". The last two answers
// carry two reasons at once: the version wins over the maintenance, and the login delay wins over
// the ban. The attacker's name must appear with its tags as plain text.
TEST_F(StartTest, TellsWhyToWaitAndGoesOnByItself) {
    struct Case {
        const char *login, *panel, *words;
    };
    for (auto& one : std::initializer_list<Case>{
             {R"({"status": "maintenance", "maintenanceData": {"message": "Fresh paint", "time": "until noon"}})",
              "holderMaintenance", "until noon"},
             {R"({"status": "maintenance", "info": "Back at nine"})", "holderMaintenance", "Back at nine"},
             {R"({"status": "maintenance", "maintenanceData": {"reason": 1}})", "holderSeason", ""},
             {R"({"status": "personal_break", "expire": 7200})", "popupSystemInfo", "2h"},
             {R"({"status": "banned", "meta": {"type": 2, "reason": "too good"}})", "popupSystemInfo",
              "Banned permanently because: too good"},
             {R"({"message": "Come back soon"})", "popupSystemInfo", "Come back soon"},
             {R"({"version": "1.0.1", "status": "maintenance"})", "forceUpdateVersionPopup", "1.0.1"},
             {R"({"status": "banned", "login_delay": 2, "login_delay_reason": "under_attack",
                  "attacker": {"name": "<b>Mo</b>", "alliance": {"name": "Owls"}}})",
              "holderUnderAttack", "<b>Mo</b>"}}) {
        options.login = Json::Parse(one.login);
        Serve();
        Begin();
        EXPECT_TRUE(Await([&] { return Shows(one.panel); })) << one.login;
        EXPECT_TRUE(Contains(Words(), one.words)) << Words();
        // This delay lasts only 2 seconds, so the panel must also go without a tap.
        if (options.login.Has("login_delay")) {
            server->With([](Realm&) {});
            EXPECT_TRUE(Await([] { return !Shows("holderUnderAttack"); }));
        }
        App::Reset();
    }
}

TEST_F(StartTest, TellsOneThingAtATime) {
    options.login = Json::Parse(R"({"login_delay": 600, "login_delay_reason": "scouting"})");
    Serve();
    Begin();
    EXPECT_TRUE(Await([] { return Shows("holderUnderAttack"); }));
    EXPECT_FALSE(Shows("attackerCard")) << "nobody knows who it is";
    auto hello = HelloServer::Instance;
    hello->OnShowServerError("GUEST_ALREADY_LINKED");
    EXPECT_FALSE(Shows("holderUnderAttack"));
    // The server error uses holderDisconnect, and a lost connection covers it with
    // popupSystemInfo. Reporting the loss twice must change nothing, and the third round brings
    // the error back, so it has to be remembered meanwhile.
    for (bool lost : {true, true, false}) {
        hello->OnHandleNoInternet(lost);
        EXPECT_EQ(Shows("popupSystemInfo"), lost);
        EXPECT_EQ(Shows("holderDisconnect"), !lost) << "it comes back with the connection";
    }
    hello->ForceClosePopup();
    hello->ToggleReportBug(true);
    EXPECT_FALSE(Shows("holderDisconnect"));
}

TEST_F(StartTest, EveryFailureIsToldAndLeadsOn) {
    ServerLoop loop;
    SocketServer liar(loop);
    HttpAnswer lie;
    // The handler reads the answer through a reference, so one listening server can tell a
    // different lie in each round. The answer is swapped on the loop that serves the requests.
    liar.OnRequest([&](const HttpRequest&) { return lie; });
    std::string address = Format("127.0.0.1:{0}", liar.Listen());
    for (auto& answer : std::initializer_list<HttpAnswer>{{200, "<html>Welcome to our hotel</html>"},
                                                          {200, "{}"},
                                                          {200, R"({"version": "new", "token": "t"})"},
                                                          {426, "{}"},
                                                          {500, "{}"}}) {
        loop.RunNow([&] { lie = answer; });
        Begin(address);
        EXPECT_TRUE(Await([] { return Shows("confirmationPopup"); })) << answer.body;
        // The player sees the status only when it is the trouble: 426 and 500 must be among the
        // words, while 200 must not be.
        EXPECT_EQ(Contains(Words(), ToText(answer.status)), answer.status != 200) << Words();
        App::Reset();
    }
    loop.RunNow([&] { lie = {200, R"({"token": "t", "servers": {"game": "http://127.0.0.1:1"}})"}; });
    Begin(address);
    EXPECT_TRUE(Await([] { return Shows("holderDisconnect"); })) << "the login leads to a server that is down";
    App::Reset();
    Begin("127.0.0.1:1");  // nobody is there
    EXPECT_TRUE(Await([] { return Shows("confirmationPopup"); }));
    Serve();
    // The program isn't started again here. Only the address changes under it, and "ok" has to try
    // again with the new one.
    SystemController::Instance->configuration->CustomServerIP = server->Address();
    ASSERT_TRUE(Press("ok"));

    // Each of these comes when the player has accepted the download.
    auto& trouble = engine::Catalogue::trouble;
    // The sizes fail before "agree" is pressed, the label only after it. Each failure is switched
    // off before "ok", so that the next attempt gets past it.
    for (auto* failing : {&trouble.failingSizes, &trouble.failingLabel}) {
        *failing = "startup";
        ASSERT_TRUE(Press("guest"));
        if (failing == &trouble.failingLabel) {
            ASSERT_TRUE(Press("agree"));
        }
        EXPECT_TRUE(Await([] { return Shows("confirmationPopup"); }));
        *failing = "";
        ASSERT_TRUE(Press("ok"));
        // Without this the stored choice would log the guest in by itself, and the next round
        // would find no "guest" to press.
        engine::Settings::SetInt("AUTH_CHOSEN", 0);
    }
    engine::Files::Delete(ground.Folder() + "/Data");
    // A plain file takes the place of the folder, so nothing can be stored below it until it is
    // deleted again.
    engine::Files::Write(ground.Folder() + "/Data", "no room on this disk");
    ASSERT_TRUE(Press("guest"));
    EXPECT_TRUE(Await([] { return Shows("confirmationPopup"); }));
    engine::Files::Delete(ground.Folder() + "/Data");
    ASSERT_TRUE(Press("ok"));

    engine::Settings::SetInt("AUTH_CHOSEN", 0);
    ASSERT_TRUE(Await([] { return Find("guest"); }));
    // This time the server goes while the login screen is still waiting for a choice. The new
    // server may have another address, so the configuration is set again before the notice is
    // closed.
    server.reset();
    EXPECT_TRUE(Await([] { return Shows("holderDisconnect"); }));
    Serve();
    SystemController::Instance->configuration->CustomServerIP = server->Address();
    ASSERT_TRUE(Press("closeDialog"));
    ASSERT_TRUE(Press("guest"));
    EXPECT_TRUE(Await(IsHome));
}
