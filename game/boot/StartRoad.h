#pragma once
#include "engine/ui/PointerEvents.h"
#include "game/boot/StartTest.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/GameUI.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"
#include "server/core/Realm.h"

// A player's way through a part of the whole program, with a finger, beside the real server.
// VELMO_PICTURES=1 takes one of each step.
class StartRoad : public StartTest {
protected:
    explicit StartRoad(const std::string& name) : name(name) {}

    void Picture(const char* step) {
        App::StepFor(0.6f);
        if (pictures) engine::Graphics::SavePicture(Format("out/{0}-{1}.png", name, step));
    }
    void Arrive() {
        Serve();
        Begin();
        Enter();
        App::StepFor(3);
    }
    // On the server, as the player of this game.
    void Change(const std::function<void(ServerPlayer&)>& change) {
        std::string id = Player::Current()->id;
        server->With([&](Realm& realm) { realm.Run([&] { change(realm.FindPlayer(id)); }); });
    }
    static Ptr<SceneObject> Shown() {
        auto window = GameUI::GetCurrentActiveWindow();
        return window && window->view ? window->view->Object() : nullptr;
    }
    // A button of the window in front; others behind it may have the same name.
    static Ptr<UIGameButton> Shown(const std::string& name) {
        for (auto* button : Shown() ? Shown()->GetAllBelow<UIGameButton>() : List<UIGameButton*>())
            if (button->Object()->name == name && button->IsActive()) return button;
        return nullptr;
    }
    static bool Tap(const std::string& name) {
        if (!Await([&] { return Shown(name); })) return false;
        App::StepFor(0.5f);
        if (!Await([] { return bool(SystemController::InputAllowed); })) return false;  // as a player waits
        engine::Pointers::Tap(Shown(name));
        App::StepFor(0.2f);
        return true;
    }

    std::string name;
    bool pictures = std::getenv("VELMO_PICTURES") && engine::Graphics::Start(engine::GraphicsMode::Offscreen, 1920,
                                                                             1080) != engine::GraphicsMode::Headless;
};
