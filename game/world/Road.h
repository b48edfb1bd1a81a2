#pragma once
#include <gtest/gtest.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "engine/ui/ScrollView.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/TestHome.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "server/core/Realm.h"

// A player's way through a part of the game, with a finger, against the game's own server.
// VELMO_PICTURES=1 takes one of each step.
struct Road : testing::Test {
    explicit Road(const std::string& name) : name(name) {}

    void Picture(const std::string& step) {
        if (pictures) engine::Graphics::SavePicture(Format("out/{0}-{1}-{2}.png", name, ++steps, step));
    }
    void Tap(Ptr<Component> button, float wait = 1) {
        ASSERT_TRUE(button);
        std::string step = button->Object()->name;  // it may be gone afterwards
        if (auto list = button->Object()->GetAbove<ScrollView>()) list->Reveal(button->Object()->Rect());
        home.Wait(0.1f);
        home.Tap(button);
        home.Wait(wait);
        Picture(step);
    }
    void Tap(const std::string& button, float wait = 1) {
        SCOPED_TRACE(button);
        Tap(home.Find<UIGameButton>(button), wait);
    }
    // What stands on a board, or in the world.
    void Touch(Ptr<Camera> eye, Ptr<SceneObject> thing) {
        engine::Finger().Tap(eye->WorldToScreen(thing->Position() + Vector3{0, 1, 0}).XY());
        home.Wait(1);
        Picture("touched");
    }
    void Pass(float minutes) {
        home.Server().clock.Advance(minutes * 60);
        TimeHelper::Game->serverTimestamp += int64_t(minutes * 60'000);
        home.Wait(5);
    }

    bool IsInBattle() {
        auto isThere = [] {
            return Managers::WorldLoader()->LoadingFinishedForReal && CSimulationWorld::CurrentCombat();
        };
        for (int i = 0; i < 100 && !isThere(); i++) home.Wait(0.2f);
        return isThere();
    }
    // Three minutes in no time: the server lets no battle run ahead of its clock.
    void Fight() {
        CSimulationWorld& battle = *CSimulationWorld::Instance;
        AutoPlayer hand(*battle.combat()->Logic, 3);
        while (battle.combat()->Logic->IsActive()) {
            hand.Play();
            battle.OnFixedTick();
            home.Server().clock.Advance(0.02);
        }
        home.Wait(5);
        Picture("result");
    }

    std::string name;
    bool pictures = std::getenv("VELMO_PICTURES") && engine::Graphics::Start(engine::GraphicsMode::Offscreen, 1600,
                                                                             900) != engine::GraphicsMode::Headless;
    int steps = 0;
    TestHome home{1600, 900};
};
