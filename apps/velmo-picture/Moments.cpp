#include "apps/velmo-picture/Moments.h"

#include "engine/draw/Graphics.h"
#include "game/world/TestHome.h"

using engine::Graphics;

struct Moment {
    const char* name;
    void (*show)(TestHome& home);
};
static const Moment moments[] = {
    {"home", [](TestHome&) {}},
    {"selected", [](TestHome& home) { home.Find(5500)->Select(true); }},
    {"bought", [](TestHome&) { Database::Buildings()->GetBuildingDataById(6001)->Build(false, -1, "", "", 1, false); }},
};

List<std::string> SaveMoments(const List<std::string>& sizes) {
    List<std::string> files;
    for (auto& size : sizes)
        for (auto& moment : moments) {
            int width = 0, height = 0;
            std::sscanf(size.c_str(), "%dx%d", &width, &height);
            if (Graphics::Start(engine::GraphicsMode::Offscreen, width, height) == engine::GraphicsMode::Headless)
                return files;
            TestHome home(width, height);
            home.Wait(4);
            moment.show(home);
            home.Wait(2);
            files.Add(Format("out/base-{0}-{1}.png", moment.name, size));
            Graphics::SavePicture(files.Last());
        }
    Graphics::Stop();
    return files;
}
