/*
 * Puts the requested models side by side into one scene and gives them cameras whose viewports
 * form the grid of a single offscreen picture. The arguments become a list of names, with a
 * parallel list of errors for --sizes. The count of names fixes columns and rows, and these fix
 * the size of the picture, so the lists must be complete before Graphics::Start. One App::Step
 * then comes before the picture is saved.
 */
#include <cstdio>

#include "engine/Engine.h"
#include "engine/content/Content.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Model.h"
#include "engine/draw/Renderers.h"

using namespace engine;

static const char* help = R"(Draws models side by side into out/gallery.png, to look at them while writing.

gallery                      all of them
gallery turret_1 turret_5    these
gallery --sizes turret_1     as it is drawn from afar, too, with the number of its triangles
)";

// Puts meshes of another size in place. Returns the number of triangles.
static int TakeSize(SceneObject* model, float error) {
    int triangles = 0;
    for (auto* renderer : model->GetAllBelow<MeshRenderer>(true)) {
        if (!renderer->mesh) continue;
        renderer->mesh = const_cast<Mesh*>(&renderer->mesh->For(error));
        triangles += int(renderer->mesh->indices.size()) / 3;
    }
    return triangles;
}

int main(int count, char** words) {
    List<std::string> names, captions;
    List<float> errors;
    for (int i = 1; i < count; i++) names.Add(words[i]);
    if (names.Contains("--help")) {
        std::printf("%s", help);
        return 0;
    }
    if (names.Remove("--sizes")) {
        // The flag is gone from the list by now. Every name returns five times, once for each
        // error, so names[i] and errors[i] belong together and a row of five columns shows one
        // model.
        List<std::string> each = std::move(names);
        names.Clear();
        for (const std::string& name : each)
            for (float error : {0.f, 0.03f, 0.06f, 0.12f, 0.25f}) names.Add(name), errors.Add(error);
    }
    // Cuts off the folder, 7 characters, and the ending, 6: "models/turret_1.model" has 21, so 8
    // are kept from index 7 on, "turret_1".
    if (names.Empty())
        for (const std::string& file : Content::Files("models", ".model"))
            if (file != "models/kit.model" && file != "models/palette.model")
                names.Add(file.substr(7, file.size() - 13));
    // Ten names give sqrt(16) = 4 columns and (10 + 3) / 4 = 3 rows.
    int columns = errors.Empty() ? std::max(1, int(std::ceil(std::sqrt(double(names.Count()) * 1.6)))) : 5,
        rows = (names.Count() + columns - 1) / columns;
    int side = std::clamp(1800 / columns, 150, 420);
    Graphics::Start(GraphicsMode::Offscreen, columns * side, rows * side);
    SceneObject::MakeWith<Light>("sun")->Object()->SetLocalEuler({44, 62, 0});

    constexpr float Apart = 60;
    CanvasDrawing canvas;
    for (int i = 0; i < names.Count(); i++) {
        Vector3 place{float(i) * Apart, 0, 0};
        Bounds bounds;
        // When Guard returns false the cell stays without ground, camera and caption, but i has
        // counted it, so the later models keep their places.
        if (!Guard(names[i], [&] {
                Ptr<SceneObject> model = MakeModel(names[i]);
                model->SetLocalPosition(place);
                captions.Add(names[i]);
                if (!errors.Empty()) captions.Last() += " " + std::to_string(TakeSize(model, errors[i]));
                bounds = Model::Get(names[i])->bounds;
                if (model->FindBelow("body")) model->SetLocalEuler({0, 190, 0});  // figures look the other way
            }))
            continue;
        auto ground = SceneObject::MakeWith<MeshRenderer>("ground");
        ground->mesh = Mesh::Plane();
        ground->tint = Color::Parse("#8DB654");
        ground->Object()->SetLocalPosition(place);
        ground->Object()->SetLocalScale(40);
        auto camera = SceneObject::MakeWith<Camera>(names[i]);
        camera->fieldOfView = 20;
        // The viewport's y runs upwards, so the first of three rows starts at 1 - 1/3.
        camera->viewport = {float(i % columns) / float(columns), 1 - float(i / columns + 1) / float(rows),
                            1 / float(columns), 1 / float(rows)};
        float reach = std::max(bounds.extents.Length(), 0.5f) * 6.2f;
        Vector3 center = place + bounds.center;
        camera->Object()->SetLocalPosition(center + Vector3{-0.42f, 0.62f, -0.72f}.Normalized() * reach);
        camera->Object()->LookAt(center);
        TextStyle style{.size = 17, .weight = 700, .align = TextAlign::Center};
        // Last, not captions[i]: a model that failed may have added no caption.
        canvas.batch.Text(TextLayout(captions.Last(), style, float(side)),
                          {float(i % columns * side), float(Graphics::Height() - (i / columns + 1) * side + 6)},
                          Color::White, {.outline = Color::Parse("#4A3326"), .outlineWidth = 0.08f});
    }
    App::Step();
    Graphics::SavePicture("out/gallery.png");
    std::printf("out/gallery.png: %d models, %d triangles\n", names.Count(), Graphics::FrameCounts().triangles);
    App::Reset();
    Graphics::Stop();
}
