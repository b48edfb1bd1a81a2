#include "engine/ui/ScreenPicture.h"

#include <cstdio>

#include "engine/draw/Graphics.h"
#include "engine/ui/UI.h"

namespace engine {
static SceneObject* MakeCanvas() {
    auto* canvas = SceneObject::Make("Canvas");
    canvas->Add<CanvasScaler>();
    canvas->Add<Canvas>();
    auto* land = SceneObject::MakeWith<Panel>("Land", canvas);
    land->Rect()->Stretch();
    land->SetLook({.fill = Color::Parse("#A9C97A"), .fillBelow = Color::Parse("#7FA24E")});
    return canvas;
}

static void FillLists() {
    for (auto* list : SceneObject::FindAll<RecyclingList>())
        if (!list->IsSetUp() && list->row) list->SetUp(8, [](RecyclingList& from, int) { return from.NewRow(); });
    for (auto* list : SceneObject::FindAll<CellList>())
        if (list->Count() == 0) list->SetUp(8);
    for (auto* carousel : SceneObject::FindAll<Carousel>())
        if (carousel->Count() == 0) carousel->SetUp(8);
}

List<std::string> SaveScreenPictures(const std::string& path, const List<std::string>& sizes) {
    List<std::string> files;
    for (auto& size : sizes) {
        int width = 0, height = 0;
        if (std::sscanf(size.c_str(), "%dx%d", &width, &height) != 2) throw Error("no size: " + size);
        if (Graphics::Start(GraphicsMode::Offscreen, width, height) == GraphicsMode::Headless) break;
        SceneObject* canvas = MakeCanvas();
        Templates::Make(path, canvas);
        FillLists();
        App::StepFor(0.2f);
        files.Add("out/" + path.substr(path.rfind('/') + 1) + "-" + size + ".png");
        Graphics::SavePicture(files.Last());
        canvas->Destroy();
        App::Step();
    }
    Graphics::Stop();
    return files;
}
}  // namespace engine
