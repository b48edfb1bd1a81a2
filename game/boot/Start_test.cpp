#include <gtest/gtest.h>

#include <chrono>
#include <thread>

#include "engine/TestGround.h"
#include "engine/draw/Graphics.h"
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

namespace {
// The program from its first scene on, beside the real server, with a finger.
class StartTest : public testing::Test {
protected:
    void Serve() {
        server = std::make_unique<GameServer>(options);
    }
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
    static bool Press(const std::string& name) {
        Ptr<Component> button = nullptr;
        bool found = Await([&] {
            for (auto* one : SceneObject::FindAll<UIGameButton>())
                if (one->Object()->name == name && one->IsActive()) button = one;
            return button;
        });
        if (!found) return false;
        App::StepFor(0.4f);
        engine::Finger().Tap(button->Object()->Rect()->LocalToScreen(button->Object()->Rect()->Area().Center()));
        return true;
    }
    static bool IsHome() { return MainSceneHandler::Instance && MainSceneHandler::Instance->homeDataInitialized; }

    struct Definitions {  // the start fills them; the next test wants them empty
        ~Definitions() { engine::AssetStore::ForgetAll(); }
    } definitions;
    TestGround ground;
    GameServerOptions options;
    std::unique_ptr<GameServer> server;
};
}  // namespace

TEST_F(StartTest, LeadsAGuestIntoTheirBaseAndAgainWithoutAQuestion) {
    Serve();
    Begin();
    EXPECT_FALSE(UISplashScreen::Instance->seen);
    ASSERT_TRUE(Press("guest"));
    ASSERT_TRUE(Press("agree"));
    ASSERT_TRUE(Await(IsHome));
    EXPECT_FALSE(Velmo::Game::Instance->playerInfo->name.empty());
}
