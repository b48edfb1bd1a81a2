// Draws a screen into a picture, on a phone held upright and across:
//     build/velmo-picture ui/samples/Welcome [1920x1080 …]
// The files are out/Welcome-1920x1080.png and so on.
#include <cstdio>

#include "engine/Engine.h"
#include "engine/draw/Graphics.h"
#include "engine/ui/UI.h"

using namespace engine;

static SceneObject* MakeCanvas() {
    Json canvas = Json::Parse(R"({ "canvas": true, "reference": [1920, 1080], "stack": [] })");
    auto* made = Templates::Build(canvas, "picture")->Copy();
    // Something like the land behind it.
    auto* land = SceneObject::MakeWith<Panel>("Land", made);
    land->Rect()->Stretch();
    land->SetLook({.fill = Color::Parse("#A9C97A"), .fillBelow = Color::Parse("#7FA24E")});
    return made;
}

// Lists that nobody has filled show their sample a few times.
static void FillLists() {
    for (auto* list : SceneObject::FindAll<RecyclingList>())
        if (!list->IsSetUp()) list->SetUp(8, [](RecyclingList& from, int) { return from.NewRow(); });
    for (auto* list : SceneObject::FindAll<CellList>())
        if (list->Count() == 0) list->SetUp(8);
    for (auto* carousel : SceneObject::FindAll<Carousel>())
        if (carousel->Count() == 0) carousel->SetUp(8);
}

int main(int count, char** words) {
    if (count < 2) {
        std::printf("velmo-picture <template below content/> [width x height …]\n");
        return 2;
    }
    std::string path = words[1], name = path.substr(path.rfind('/') + 1);
    List<std::string> sizes;
    for (int i = 2; i < count; i++) sizes.Add(words[i]);
    if (sizes.Empty()) sizes = {"1920x1080", "1080x1920"};
    for (auto& size : sizes) {
        int width = 0, height = 0;
        if (std::sscanf(size.c_str(), "%dx%d", &width, &height) != 2) continue;
        if (Graphics::Start(GraphicsMode::Offscreen, width, height) == GraphicsMode::Headless) return 1;
        bool made = Guard(path, [&] { Templates::Make(path, MakeCanvas()); });
        if (!made) return 1;
        FillLists();
        App::StepFor(0.2f);
        std::string file = "out/" + name + "-" + size + ".png";
        Graphics::SavePicture(file);
        std::printf("%s\n", file.c_str());
        App::Reset();
    }
    Graphics::Stop();
}
