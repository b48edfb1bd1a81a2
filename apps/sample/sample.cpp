// A picture of what the engine draws: a small base, a walking villager, and text in four scripts.
//     build/sample [file.png]
#include <chrono>
#include <cstdio>

#include "engine/Engine.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Renderers.h"

using namespace engine;

namespace {

// Land with a soft rim: meadow, a path and a pond.
void MakeLand() {
    Ref<Mesh> land = Mesh::Make("land");
    const Color grass = Color::Parse("#86B04C"), path = Color::Parse("#DDBB85");
    constexpr float Step = 0.5f, Half = 26;
    auto corner = [&](float x, float z) {
        // Two wavy centre lines run through the meadow, and way is the distance to the nearer one.
        // Beyond z = -1 the added 9 puts the second line out of reach, so this path ends near the
        // first instead of crossing it.
        float way = std::min(std::fabs(z + 1.1f + std::sin(x * 0.35f) * 0.5f),
                             std::fabs(x + 0.6f + std::sin(z * 0.5f) * 0.3f) + (z > -1 ? 9.f : 0.f));
        // Full path up to a distance of 0.58, full grass from 0.78 on; at 0.68 the two mix by
        // half.
        float onWay = Clamp01((0.78f - way) * 5);
        Color color = Lerp(grass, path, onWay);
        return Vertex{{x, 0, z}, Vector3::Up, {}, Color32(color), Color32(uint8_t(255 * (1 - onWay * 0.8f)), 0, 0, 0)};
    };
    for (float x = -Half; x < Half; x += Step)
        for (float z = -Half; z < Half; z += Step) {
            // Taken before the four corners are added, so i is the index of the first of them.
            // Squares share no vertices.
            uint32_t i = uint32_t(land->vertices.size());
            for (auto [u, v] : {std::pair{0.f, 0.f}, {0.f, Step}, {Step, Step}, {Step, 0.f}})
                land->vertices.push_back(corner(x + u, z + v));
            land->indices.insert(land->indices.end(), {i, i + 1, i + 2, i, i + 2, i + 3});
        }
    land->Changed();
    auto* renderer = SceneObject::MakeWith<MeshRenderer>("land");
    renderer->mesh = land;
    renderer->SetMaterial(Material::Make("Ground"));
}

// A pond with a sandy shore.
void MakePond(Vector3 place, float size) {
    // The shore reaches 0.35 further out than the water and lies 0.03 lower, so a rim of sand
    // shows around the pond.
    for (bool water : {false, true}) {
        Ref<Mesh> mesh = Mesh::Make(water ? "pond" : "shore");
        constexpr int Sides = 28, Rings = 5;
        Color color = Color::Parse(water ? "#3FA7B8" : "#E6CB97");
        for (int r = 0; r <= Rings; r++)
            for (int i = 0; i < Sides; i++) {
                // The sines take two and three whole turns in one round, so the outline closes
                // without a step where the last side meets the first.
                float a = float(i) * 2 * float(M_PI) / Sides,
                      wide = size * (1 + 0.13f * std::sin(a * 2 + 1) + 0.05f * std::sin(a * 3));
                float out = float(r) / Rings * (water ? wide : wide + 0.35f);
                mesh->vertices.push_back({{std::cos(a) * out, water ? 0.045f : 0.015f, std::sin(a) * out * 0.75f},
                                          Vector3::Up,
                                          {},
                                          Color32(color)});
                // The innermost ring has no ring within it to join. Its 28 vertices share one
                // point, the centre, so every second triangle of the next ring has no area.
                if (r == 0) continue;
                // k is this vertex and n the next one around; the remainder leads from the last, i
                // = 27, back to 0. Subtracting Sides gives the same place one ring further in.
                uint32_t k = uint32_t(r * Sides + i), n = uint32_t(r * Sides + (i + 1) % Sides);
                mesh->indices.insert(mesh->indices.end(), {k, k - Sides, n, n, k - Sides, n - Sides});
            }
        mesh->Changed();
        auto* renderer = SceneObject::MakeWith<MeshRenderer>(mesh->name);
        renderer->mesh = mesh;
        renderer->Object()->SetLocalPosition(place);
        renderer->SetMaterial(Material::Make(water ? "Water" : "Ground"));
    }
}

// Stands a model on the ground, at height 0, turned about the upright axis alone. The object comes
// back for further changes.
SceneObject* Put(const std::string& model, float x, float z, float turn = 0, float scale = 1) {
    SceneObject* object = MakeModel(model);
    object->SetLocalPosition({x, 0, z});
    object->SetLocalEuler({0, turn, 0});
    object->SetLocalScale(scale);
    return object;
}

// A phase of 0.9 gives a swing of about 30: the legs go to 30 and -30, and each arm goes against
// the leg of its side with 0.8 of that, about 24. The figure must have parts with these four
// names.
void Walk(SceneObject* figure, float phase) {
    float swing = std::sin(phase) * 38;
    figure->FindBelow("legL")->SetLocalEuler({swing, 0, 0});
    figure->FindBelow("legR")->SetLocalEuler({-swing, 0, 0});
    figure->FindBelow("armL")->SetLocalEuler({-swing * 0.8f, 0, 4});
    figure->FindBelow("armR")->SetLocalEuler({swing * 0.8f, 0, -4});
}

void Label(const std::string& text, Vector3 place) {
    auto* label = SceneObject::MakeWith<TextRenderer>("label");
    label->Object()->SetLocalPosition(place);
    label->text = text;
    label->size = 0.46f;
    label->style.weight = 700;
    label->facesCamera = true;
    label->effect = {.outline = Color::Parse("#4A3326"), .outlineWidth = 0.07f};
}

// Boxes are x, y, width and height in pixels from the lower left corner with y upwards: the
// heading at 234 stands above the coloured line at 104. Shadows with a negative offset therefore
// fall downwards. What lies on top is added later, first the panel, then its texts and buttons.
void MakeInterface(CanvasDrawing& canvas) {
    UIBatch& ui = canvas.batch;
    PanelStyle panel{.fill = Color::Parse("#FFF6E3"),
                     .fillBelow = Color::Parse("#F6E3C0"),
                     .radius = 18,
                     .border = Color::Parse("#C9965A"),
                     .borderWidth = 3,
                     .shadow = Color{0.2f, 0.1f, 0.05f, 0.45f},
                     .shadowSize = 18,
                     .shadowOffset = {0, -6}};
    ui.Panel({24, 24, 372, 262}, panel);
    const Color ink = Color::Parse("#4A3326");
    auto text = [&](const std::string& words, Rect box, float size, Color color, int weight = 600,
                    TextAlign align = TextAlign::Left, TextEffect effect = {}) {
        TextStyle style{
            .size = size, .weight = weight, .color = color, .align = align, .vertical = TextVertical::Middle};
        ui.Text(TextLayout(words, style, box.width, box.height), {box.x, box.y}, Color::White, effect);
    };
    text("Welcome home", {48, 234, 320, 40}, 32, ink, 700);
    text("Добро пожаловать домой", {48, 202, 320, 28}, 21, ink);
    // Arabic runs from right to left, so this line is set against the right edge of its box.
    text("مرحبا بعودتك إلى البيت", {48, 170, 320, 30}, 21, ink, 600, TextAlign::Right);
    text("欢迎回家，一起建设吧！", {48, 138, 320, 28}, 21, ink);
    text("Train <color=#C2452D>12 soldiers</color> for <b>450</b>", {48, 104, 320, 28}, 20, ink, 500);
    auto button = [&](Rect box, const char* caption, const char* top, const char* below, const char* icon) {
        ui.Panel(box, {.fill = Color::Parse(top),
                       .fillBelow = Color::Parse(below),
                       .radius = 13,
                       .border = Color{1, 1, 1, 0.55f},
                       .borderWidth = 2,
                       .shadow = Color{0.2f, 0.1f, 0.05f, 0.4f},
                       .shadowSize = 5,
                       .shadowOffset = {0, -3}});
        ui.Picture({box.x + 10, box.y + 9, 30, 30}, Icons::Get(icon));
        // The caption is centred in what the icon leaves free: a button of 152 keeps 104, from 40
        // to 144.
        text(caption, {box.x + 40, box.y, box.width - 48, box.height}, 22, Color::White, 700, TextAlign::Center,
             {.shadow = Color{0.15f, 0.08f, 0.03f, 0.7f}, .shadowOffset = {0, -0.06f}, .shadowSoftness = 0.04f});
    };
    button({48, 44, 152, 48}, "Train", "#8CC152", "#5E9A34", "crossed-swords");
    button({216, 44, 152, 48}, "Upgrade", "#F5B945", "#DB8A25", "hammer-nails");
    // What the base owns
    const char* goods[][3] = {
        {"two-coins", "12,480", "#F5BE3B"}, {"wheat", "3,250", "#8CC152"}, {"cut-diamond", "87", "#5FB6D9"}};
    // Counts from the right edge: at a width of 1280 the boxes start at 1094, 918 and 742, with a
    // gap of 14 between them and 24 left at the edge.
    for (int i = 0; i < 3; i++) {
        Rect box{float(Graphics::Width()) - 186 - float(i) * 176, float(Graphics::Height()) - 66, 162, 42};
        ui.Panel(box, {.fill = Color{0.22f, 0.15f, 0.11f, 0.78f},
                       .radius = 21,
                       .shadow = Color{0, 0, 0, 0.25f},
                       .shadowSize = 8});
        // A square of 48 with a radius of 24 is a disc; it stands out 3 above and below the box of
        // 42.
        ui.Panel({box.x - 3, box.y - 3, 48, 48},
                 {.fill = Color::Parse(goods[i][2]), .radius = 24, .border = Color::White, .borderWidth = 2.5f});
        ui.Picture({box.x + 5, box.y + 5, 32, 32}, Icons::Get(goods[i][0]));
        text(goods[i][1], {box.x + 52, box.y, 98, 42}, 23, Color::White, 700, TextAlign::Right);
    }
}

}  // namespace

int main(int count, char** words) {
    std::string file = count > 1 ? words[1] : "out/sample.png";
    Graphics::Start(GraphicsMode::Offscreen, 1280, 720);
    auto* camera = SceneObject::MakeWith<Camera>("camera");
    camera->fieldOfView = 26;
    camera->Object()->SetLocalPosition({-13.2f, 15, -18.2f});
    camera->Object()->LookAt({-1.1f, 0.4f, 0.5f});
    auto* sun = SceneObject::MakeWith<Light>("sun");
    sun->Object()->SetLocalEuler({44, 62, 0});

    auto start = std::chrono::steady_clock::now();
    // Milliseconds since the last call; std::exchange sets the start anew, so each call measures
    // one stretch.
    auto passed = [&] {
        auto now = std::chrono::steady_clock::now();
        return std::chrono::duration<double, std::milli>(now - std::exchange(start, now)).count();
    };
    MakeLand();
    MakePond({1.2f, 0, -5.6f}, 1.9f);
    Put("cottage", -5.2f, 1.6f, 8);
    Put("infantry-factory_2", 0.2f, 2.4f);
    Put("sniper-tower_2", 4.1f, 3.1f);
    Put("flower-farm_3", 5.0f, -3.6f, -4);
    Put("cash-storage_3", -4.6f, -3.6f, 6);
    Put("grove", -8.2f, 4.5f);
    Put("grove", 7.9f, 2.2f, 120);
    Put("grove", 1.5f, 6.4f, 200);
    Put("grove", -8.5f, -2.6f, 60, 0.8f);
    for (int i = 0; i < 3; i++) {
        SceneObject* villager = MakeFigure("villager");
        const Vector3 places[] = {{0.2f, 0, -1.5f}, {1.9f, 0, -0.9f}, {-2.2f, 0, -1.1f}};
        const float turns[] = {-120, 95, 160};
        villager->SetLocalPosition(places[i]);
        villager->SetLocalEuler({0, turns[i], 0});
        Walk(villager, 0.9f + float(i) * 2);
        if (i == 1) {
            Material* own = villager->Get<SkinnedRenderer>()->Own();
            own->SetFloat("_SwitchColorScheme", 1);
            own->SetColor("_R_Color", Color::Parse("#D9483B"));
        }
    }
    Label("Barracks", {0.2f, 4.3f, 2.4f});
    std::printf("models: %.0f ms\n", passed());
    CanvasDrawing canvas;
    MakeInterface(canvas);
    std::printf("interface: %.0f ms\n", passed());
    // The first step is taken and its time thrown away, so work done once doesn't enter the last
    // figure, which covers the second step and the saving.
    App::Step();
    passed();
    App::Step();
    Graphics::SavePicture(file);
    std::printf("one frame: %.0f ms, %d draw calls, %d triangles\n%s\n", passed(), Graphics::FrameCounts().drawCalls,
                Graphics::FrameCounts().triangles, file.c_str());
    App::Reset();
    Graphics::Stop();
}
