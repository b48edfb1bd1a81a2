/*
 * Drives the game from its start to the base without anybody at the screen, and saves pictures on
 * the way. Time moves only through Wait, which steps the app; between the steps, the main loop
 * looks for buttons to tap and for moments worth a picture. It ends when the home's data is there,
 * or gives up after three minutes.
 */
#include "apps/velmo/FirstMinute.h"

#include <chrono>
#include <cstdio>
#include <thread>

#include "engine/draw/Graphics.h"
#include "game/boot/Loading.h"
#include "game/boot/MainSceneHandler.h"
#include "game/boot/PromoVideo.h"
#include "game/ui/widgets/UIGameButton.h"

static void Save(const char* moment) {
    // Counts on across calls, so the files sort in the order they were taken: velmo-1-splash, then
    // velmo-2 and so on.
    static int number = 0;
    std::string file = Format("out/velmo-{0}-{1}.png", ++number, moment);
    engine::Graphics::SavePicture(file);
    std::printf("%s\n", file.c_str());
    std::fflush(stdout);
}

// Frames that last as long as they really take: the server's clock runs beside them.
static void Wait(double seconds) {
    // Kept between calls, so that time spent outside, such as on saving a picture, goes into the
    // next step and isn't lost to the game's clock.
    static double last = Time::RealNow();
    for (double end = Time::RealNow() + seconds; Time::RealNow() < end;) {
        std::this_thread::sleep_for(std::chrono::milliseconds(5));
        double now = Time::RealNow();
        App::Step(float(now - last));
        last = now;
    }
}

// Buttons of the same name may exist while hidden, so the search goes on until one is active. Null
// means that none can be tapped yet.
static Ptr<UIGameButton> FindButton(const std::string& name) {
    for (auto* button : SceneObject::FindAll<UIGameButton>())
        if (button->Object()->name == name && button->IsActive()) return button;
    return nullptr;
}

int TakePicturesOfFirstMinute() {
    Wait(2);
    Save("splash");
    List<std::string> questions{"guest", "agree"};
    bool barWasSeen = false, filmWasSeen = false;
    for (double end = Time::RealNow() + 180; Time::RealNow() < end;) {
        Wait(0.05);
        if (MainSceneHandler::Instance && MainSceneHandler::Instance->homeDataInitialized) {
            Wait(4);
            Save("base");
            return 0;
        }
        // Walks a copy, since an answered question is removed and so is tapped once only. The
        // button's place is read after the wait, in case it has moved meanwhile.
        for (auto& name : List(questions))
            if (auto button = FindButton(name)) {
                Wait(0.5);
                Save(name.c_str());
                auto rect = button->Object()->Rect();
                engine::Finger().Tap(rect->LocalToScreen(rect->Area().Center()));
                questions.Remove(name);
            }
        // The film and the bar each get one picture, and only once they have got going: past the
        // first second, or past 0.3 of the bar.
        if (!filmWasSeen && PromoVideo::Instance && PromoVideo::Instance->player->Time() > 1) {
            Save("film");
            filmWasSeen = true;
        }
        if (!barWasSeen && Loading::instance && Loading::instance->loadingProgressBar->Value() > 0.3f) {
            Save("loading");
            barWasSeen = true;
        }
    }
    Save("stuck");
    return 1;
}
