#pragma once
#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "engine/content/Catalogue.h"
#include "engine/draw/Graphics.h"
#include "game/boot/HelloServer.h"
#include "game/boot/MainSceneHandler.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/GameUI.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/hud/HomeMenu.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/widgets/UIGameButton.h"
#include "server/GameServer.h"

// The program from its first scene on, beside the real server, with a finger.
class StartTest : public testing::Test {
protected:
    StartTest() { options.firstSteps = false; }  // who begins here has done the tutorial
    void Serve() { server = std::make_unique<GameServer>(options); }
    void Begin(const std::string& address = "") {
        engine::Graphics::Resize(1920, 1080);
        Scenes::Load("Loading");
        SystemController::Instance->configuration->CustomServerIP = address.empty() ? server->Address() : address;
    }
    // The game hurries, but it never loses its patience with a server that is only busy.
    static bool Await(const std::function<bool()>& condition) {
        return TestGround::Await(condition, [] {
            auto connector = Network::Connector();
            return connector && connector->AsyncHandler && connector->AsyncHandler->isRequesting ? 0 : 1 / 30.0f;
        });
    }
    // A button that can be pressed now, or will be.
    static Ptr<UIGameButton> Find(const std::string& name) {
        for (auto* button : SceneObject::FindAll<UIGameButton>())
            if (button->Object()->name == name && button->IsActive()) return button;
        return nullptr;
    }
    // A request that runs keeps fingers off.
    static bool TakesTouches() {
        auto wait = GameUI::ServerWait();
        return !wait || !wait->blocker || !wait->blocker->IsActive();
    }
    static bool Press(const std::string& name) {
        if (!Find(name)) App::StepFor(0.6f);  // what was in front may still go
        if (!Find(name) && OpenHomeMenuFor(name)) App::StepFor(0.6f);
        if (!Await([&] { return Find(name); })) return false;
        App::StepFor(0.6f);  // it may still move, and nobody has read it yet
        if (!Await(TakesTouches)) return false;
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
