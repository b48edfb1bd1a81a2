#include <gtest/gtest.h>

#include <chrono>
#include <thread>

#include "engine/TestGround.h"
#include "engine/content/Catalogue.h"
#include "engine/draw/Graphics.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "game/boot/HelloServer.h"
#include "game/boot/Loading.h"
#include "game/boot/LoginScreens.h"
#include "game/boot/MainSceneHandler.h"
#include "game/boot/SplashScreen.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/Game.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/player/PlayerInfo.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/SimplePopups.h"
#include "server/GameServer.h"
#include "server/net/ServerLoop.h"
#include "server/net/SocketServer.h"

namespace {
// The program from its first scene on, beside the real server, with a finger.
class StartTest : public testing::Test {
protected:
    void Serve() { server = std::make_unique<GameServer>(options); }
    void Begin(const std::string& address = "") {
        engine::Graphics::Resize(1920, 1080);
        Scenes::Load("Loading");
        SystemController::Instance->configuration->CustomServerIP = address.empty() ? server->Address() : address;
    }
    // Frames that last as long as the wait for the server really does, and a little longer.
    static bool Await(const std::function<bool()>& condition) {
        auto end = std::chrono::steady_clock::now() + std::chrono::seconds(20);
        while (!condition()) {
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            if (std::chrono::steady_clock::now() > end) return false;
            App::Step(1 / 30.0f);
        }
        return true;
    }
    // A button that can be pressed now, or will be.
    static Ptr<UIGameButton> Find(const std::string& name) {
        for (auto* button : SceneObject::FindAll<UIGameButton>())
            if (button->Object()->name == name && button->IsActive()) return button;
        return nullptr;
    }
    static bool Press(const std::string& name) {
        if (!Await([&] { return Find(name); })) return false;
        App::StepFor(0.4f);  // it may still move
        engine::Pointers::Tap(Find(name));
        return true;
    }
    static bool Shows(const std::string& panel) {
        auto hello = HelloServer::Instance;
        auto found = hello ? hello->canvasHolder->Object()->FindBelow(panel) : nullptr;
        return found && found->IsActive();
    }
    static std::string Words() {
        List<std::string> words;
        for (auto* label : HelloServer::Instance->canvasHolder->Object()->GetAllBelow<Label>())
            words.Add(label->Text());
        return Join("|", words);
    }
    void Enter() {
        ASSERT_TRUE(Press("guest"));
        ASSERT_TRUE(Press("agree"));
        ASSERT_TRUE(Await(IsHome));
    }
    static bool IsHome() { return MainSceneHandler::Instance && MainSceneHandler::Instance->homeDataInitialized; }

    struct Assets {  // the login and the download change them: the next test wants them as they were
        ~Assets() {
            Templates::ForgetAll();
            engine::AssetStore::ForgetAll();
        }
    } assets;
    TestGround ground;
    GameServerOptions options;
    std::unique_ptr<GameServer> server;
};
}  // namespace

TEST_F(StartTest, LeadsAGuestIntoTheirBaseAndAgainWithoutAQuestion) {
    Serve();
    Begin();
    EXPECT_FALSE(UISplashScreen::Instance->seen);
    Enter();
    std::string id = Velmo::Game::Instance->playerInfo->id;
    EXPECT_FALSE(id.empty());
    EXPECT_TRUE(Await([] { return !Loading::instance; })) << "the loading screen goes";

    MainSceneHandler::RestartGameStatic();
    MainSceneHandler::RestartGameStatic();  // one is enough
    EXPECT_TRUE(Await([] { return Loading::instance; }));
    EXPECT_TRUE(Await(IsHome));
    EXPECT_EQ(Velmo::Game::Instance->playerInfo->id, id);

    server.reset();
    EXPECT_TRUE(Await([] { return Shows("holderDisconnect"); }));
}

TEST_F(StartTest, TellsWhyToWaitAndGoesOnByItself) {
    struct Case {
        const char *login, *panel, *words;
    };
    for (auto& one : std::initializer_list<Case>{
             {R"({"status": "maintenance", "maintenanceData": {"message": "Fresh paint", "time": "until noon"}})",
              "holderMaintenance", "until noon"},
             {R"({"status": "maintenance", "maintenanceData": {"reason": 1}})", "holderSeason", ""},
             {R"({"status": "personal_break", "expire": 7200})", "popupSystemInfo", "2h"},
             {R"({"status": "banned", "meta": {"type": 2, "reason": "too good"}})", "popupSystemInfo",
              "Banned permanently because: too good"},
             {R"({"message": "?"})", "popupSystemInfo", ""},
             {R"({"version": "1.0.1", "status": "maintenance"})", "forceUpdateVersionPopup", "1.0.1"},
             {R"({"status": "banned", "login_delay": 2, "login_delay_reason": "under_attack",
                  "attacker": {"name": "<b>Mo</b>", "alliance": {"name": "Owls"}}})",
              "holderUnderAttack", "<b>Mo</b>"}}) {
        options.login = Json::Parse(one.login);
        Serve();
        Begin();
        EXPECT_TRUE(Await([&] { return Shows(one.panel); })) << one.login;
        EXPECT_TRUE(Contains(Words(), one.words)) << Words();
        if (options.login.Has("login_delay")) {
            server->With([](Realm&) {});
            EXPECT_TRUE(Await([] { return !Shows("holderUnderAttack"); }));
        }
        App::Reset();
    }
}

TEST_F(StartTest, EveryFailureIsToldAndLeadsOn) {
    ServerLoop loop;
    SocketServer liar(loop);
    HttpAnswer lie;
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
        EXPECT_EQ(Contains(Words(), ToText(answer.status)), answer.status != 200) << Words();
        App::Reset();
    }
    Begin("127.0.0.1:1");  // nobody is there
    EXPECT_TRUE(Await([] { return Shows("confirmationPopup"); }));
    Serve();
    SystemController::Instance->configuration->CustomServerIP = server->Address();
    ASSERT_TRUE(Press("ok"));

    // Each of these comes when the player has accepted the download.
    auto& trouble = engine::Catalogue::trouble;
    for (auto* failing : {&trouble.failingSizes, &trouble.failingLabel}) {
        *failing = "startup";
        ASSERT_TRUE(Press("guest"));
        if (failing == &trouble.failingLabel) {
            ASSERT_TRUE(Press("agree"));
        }
        EXPECT_TRUE(Await([] { return Shows("confirmationPopup"); }));
        *failing = "";
        ASSERT_TRUE(Press("ok"));
        engine::Settings::SetInt("AUTH_CHOSEN", 0);
    }
    engine::Files::Delete(ground.Folder() + "/Data");
    engine::Files::Write(ground.Folder() + "/Data", "no room on this disk");
    ASSERT_TRUE(Press("guest"));
    EXPECT_TRUE(Await([] { return Shows("confirmationPopup"); }));
    engine::Files::Delete(ground.Folder() + "/Data");
    ASSERT_TRUE(Press("ok"));

    engine::Settings::SetInt("AUTH_CHOSEN", 0);
    ASSERT_TRUE(Await([] { return Find("guest"); }));
    server.reset();
    EXPECT_TRUE(Await([] { return Shows("holderDisconnect"); }));
    Serve();
    SystemController::Instance->configuration->CustomServerIP = server->Address();
    ASSERT_TRUE(Press("closeDialog"));
    ASSERT_TRUE(Press("guest"));
    EXPECT_TRUE(Await(IsHome));
}
