// The game.
#include <cstdio>
#include <cstring>

#include "apps/velmo/SampleBase.h"
#include "engine/Engine.h"
#include "engine/draw/Graphics.h"
#include "engine/platform/WebView.h"
#include "engine/sound/Sound.h"
#include "game/hud/HomeUI.h"
#include "game/ui/hud/HudManager.h"

using namespace engine;

static const char* const help =
    "./play                       starts the game; without a display it writes pictures into out/\n"
    "./play --pictures            writes pictures also where there is a display\n"
    "./play --size 1920x1080      with a window, or pictures, of this size\n";

// A few moments of the game as pictures, for machines without a display.
static int TakePictures() {
    for (int i = 1; i <= 3; i++) {
        for (int frame = 0; frame < 5; frame++) App::Step(0.2f);  // few: software draws slowly
        std::string file = "out/velmo-" + std::to_string(i) + ".png";
        Graphics::SavePicture(file);
        std::printf("%s\n", file.c_str());
    }
    return 0;
}

int main(int count, char** words) {
    bool pictures = false;
    int width = 1600, height = 900;
    for (int i = 1; i < count; i++) {
        if (std::strcmp(words[i], "--pictures") == 0) {
            pictures = true;
        } else if (std::strcmp(words[i], "--size") == 0 && i + 1 < count &&
                   std::sscanf(words[i + 1], "%dx%d", &width, &height) == 2 && width > 0 && height > 0) {
            i++;
        } else {
            bool asked = std::strcmp(words[i], "--help") == 0;
            std::fprintf(asked ? stdout : stderr, "%s", help);
            return asked ? 0 : 2;
        }
    }
    auto mode = Graphics::Start(pictures ? GraphicsMode::Offscreen : GraphicsMode::Window, width, height);
    if (mode == GraphicsMode::Headless) {
        std::fprintf(stderr, "neither a window nor a picture can be drawn here\n");
        return 1;
    }
    if (mode == GraphicsMode::Window) {
        Sound::Start();
        Browser::useDesktop = true;
    }
    Scenes::Load("Main");
    MakeSampleBase();
    HudManager::Instance->Home->FadeInHomeInstant(false);
    int result = 0;
    if (mode == GraphicsMode::Window)
        App::Run();
    else
        result = TakePictures();
    App::Reset();
    Sound::Quit();
    Graphics::Stop();
    return result;
}
