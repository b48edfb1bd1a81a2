/*
 * Pushes SDL events as a phone would send them and checks what a frame makes of the back key, the
 * orientation and the pause. Video has to be started first, since Input::Update polls events only
 * then; SDL's dummy driver does that without a display. The pause is heard through App::OnPause,
 * so the way from Input to App is covered too.
 */
#include "engine/input/Input.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "engine/platform/Sensors.h"

using namespace engine;

// What an Android phone says, said by hand.
TEST(Input, HearsWhatAPhoneSays) {
    TestGround ground;
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "dummy");
    ASSERT_EQ(SDL_InitSubSystem(SDL_INIT_VIDEO), 0);
    auto say = [](SDL_Event event) {
        // SDL copies the event into its queue, so the caller may change its own and say it again.
        SDL_PushEvent(&event);
        App::Step();
    };
    SDL_Event back{SDL_KEYDOWN};
    back.key.keysym.sym = SDLK_AC_BACK;
    say(back);
    EXPECT_TRUE(Input::BackPressed());

    SDL_Event turned{SDL_DISPLAYEVENT};
    turned.display.event = SDL_DISPLAYEVENT_ORIENTATION;
    turned.display.data1 = SDL_ORIENTATION_LANDSCAPE_FLIPPED;
    say(turned);
    EXPECT_EQ(Sensors::Orientation(), ScreenOrientation::LandscapeRight);
    turned.display.data1 = SDL_ORIENTATION_LANDSCAPE;
    say(turned);
    EXPECT_EQ(Sensors::Orientation(), ScreenOrientation::LandscapeLeft);

    int listener = App::OnPause.Add([](bool paused) { TestGround::Tell(paused ? "left" : "returned"); });
    SDL_Event window{SDL_WINDOWEVENT};
    window.window.event = SDL_WINDOWEVENT_MINIMIZED;
    say(window);
    window.window.event = SDL_WINDOWEVENT_RESTORED;
    say(window);
    App::OnPause.Remove(listener);
    EXPECT_EQ(ground.Told(), "left, returned");
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    SDL_ResetHint(SDL_HINT_VIDEODRIVER);
}
