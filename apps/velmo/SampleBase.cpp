/*
 * Builds a small base out of code: meshes for land and pond, ready models for buildings and
 * groves, a sign, and three villagers who walk about. MakeSampleBase puts everything into the
 * scene once; after that only Stroll does any work, moving its villager each frame and swinging
 * the limbs through Walk. Heights are set by hand, with the ground at 0 and shore and water just
 * above it.
 */
#include "apps/velmo/SampleBase.h"

#include "engine/Engine.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Renderers.h"
#include "engine/ui/UI.h"

using namespace engine;

namespace {

// Land with a soft rim: meadow, a path and a pond.
void MakeLand() {
    Ref<Mesh> land = Mesh::Make("land");
    const Color grass = Color::Parse("#86B04C"), path = Color::Parse("#DDBB85");
    // From -26 to 26 in steps of 0.5 makes 104 squares each way.
    constexpr float Step = 0.5f, Half = 26;
    auto corner = [&](float x, float z) {
        // Distance to the nearer of two winding paths: one runs along x near z = -1.1, the other
        // along z near x = -0.6. Beyond z = -1 the second gets 9 added, which puts it out of
        // reach, so it leads off to one side only.
        float way = std::min(std::fabs(z + 1.1f + std::sin(x * 0.35f) * 0.5f),
                             std::fabs(x + 0.6f + std::sin(z * 0.5f) * 0.3f) + (z > -1 ? 9.f : 0.f));
        // The edge is soft: fully path up to 0.58 from the middle, since (0.78 - 0.58) * 5 is 1,
        // and fully grass from 0.78 on.
        float onWay = Clamp01((0.78f - way) * 5);
        Color color = Lerp(grass, path, onWay);
        // The second colour's red is 255 on grass and falls to about a fifth of that in the middle
        // of a path.
        return Vertex{{x, 0, z}, Vector3::Up, {}, Color32(color), Color32(uint8_t(255 * (1 - onWay * 0.8f)), 0, 0, 0)};
    };
    for (float x = -Half; x < Half; x += Step)
        for (float z = -Half; z < Half; z += Step) {
            // Every square has four corners of its own, so its two triangles count from the first
            // of them.
            uint32_t i = uint32_t(land->vertices.size());
            for (auto [u, v] : {std::pair{0.f, 0.f}, {0.f, Step}, {Step, Step}, {Step, 0.f}})
                land->vertices.push_back(corner(x + u, z + v));
            land->indices.insert(land->indices.end(), {i, i + 1, i + 2, i, i + 2, i + 3});
        }
    land->Changed();
    auto renderer = SceneObject::MakeWith<MeshRenderer>("land");
    renderer->mesh = land;
    renderer->SetMaterial(Material::Make("Ground"));
}

// A pond with a sandy shore.
void MakePond(Vector3 place, float size) {
    // The shore comes first and the water second. The shore reaches 0.35 further out and lies 0.03
    // lower, so it shows as a rim and the two surfaces don't flicker through each other.
    for (bool water : {false, true}) {
        Ref<Mesh> mesh = Mesh::Make(water ? "pond" : "shore");
        constexpr int Sides = 28, Rings = 5;
        Color color = Color::Parse(water ? "#3FA7B8" : "#E6CB97");
        for (int r = 0; r <= Rings; r++)
            for (int i = 0; i < Sides; i++) {
                // Two sine waves on top of the circle make the outline uneven. Both come round to
                // their start after a full turn, so the outline closes without a step.
                float a = float(i) * 2 * float(M_PI) / Sides,
                      wide = size * (1 + 0.13f * std::sin(a * 2 + 1) + 0.05f * std::sin(a * 3));
                float out = float(r) / Rings * (water ? wide : wide + 0.35f);
                mesh->vertices.push_back({{std::cos(a) * out, water ? 0.045f : 0.015f, std::sin(a) * out * 0.75f},
                                          Vector3::Up,
                                          {},
                                          Color32(color)});
                // Ring 0 is the middle, where all 28 points fall together. It has no ring inside
                // it to be joined to, and k - Sides would go below zero.
                if (r == 0) continue;
                // `n` is the next point on the same ring, and the last one wraps to the first: on
                // ring 1, i = 27 gives k = 55 and n = 28.
                uint32_t k = uint32_t(r * Sides + i), n = uint32_t(r * Sides + (i + 1) % Sides);
                mesh->indices.insert(mesh->indices.end(), {k, k - Sides, n, n, k - Sides, n - Sides});
            }
        mesh->Changed();
        auto renderer = SceneObject::MakeWith<MeshRenderer>(mesh->name);
        renderer->mesh = mesh;
        renderer->Object()->SetLocalPosition(place);
        renderer->SetMaterial(Material::Make(water ? "Water" : "Ground"));
    }
}

// Stands a model on the ground; `turn` is in degrees about the upright axis.
Ptr<SceneObject> Put(const std::string& model, float x, float z, float turn = 0, float scale = 1) {
    Ptr<SceneObject> object = MakeModel(model);
    object->SetLocalPosition({x, 0, z});
    object->SetLocalEuler({0, turn, 0});
    object->SetLocalScale(scale);
    return object;
}

// Swings the limbs up to 38 degrees either way, each arm against the leg of its side and a little
// less far. The figure needs parts with these four names, as the results are used unchecked.
void Walk(Ptr<SceneObject> figure, float phase) {
    float swing = std::sin(phase) * 38;
    figure->FindBelow("legL")->SetLocalEuler({swing, 0, 0});
    figure->FindBelow("legR")->SetLocalEuler({-swing, 0, 0});
    figure->FindBelow("armL")->SetLocalEuler({-swing * 0.8f, 0, 4});
    figure->FindBelow("armR")->SetLocalEuler({swing * 0.8f, 0, -4});
}

void Sign(const std::string& text, Vector3 place) {
    auto label = SceneObject::MakeWith<TextRenderer>("label");
    label->Object()->SetLocalPosition(place);
    label->text = text;
    label->size = 0.46f;
    label->style.weight = 700;
    label->facesCamera = true;
    label->effect = {.outline = Color::Parse("#4A3326"), .outlineWidth = 0.07f};
}

}  // namespace

// A villager who goes up and down the path.
class Stroll : public Component {
public:
    // `phase` grows with time and is the whole state of the walk; `from` and `to` are its ends
    // along x.
    float speed = 1, phase = 0, from = -6, to = 6;
    void OnFrame() override {
        phase += Time::Delta() * speed;
        Vector3 place = Object()->LocalPosition();
        // The villager's z shifts the start, so that several don't walk in step: z = -0.7 is 3.9
        // ahead and z = -1.1 is 2.7. Since z stays as it was placed, the shift stays the same too.
        float way = PingPong(phase + (place.z + 2) * 3, to - from);
        // Looks a little ahead: if the way will be shorter then, the villager is coming back and
        // has to face the other side.
        bool back = PingPong(phase + 0.01f + (place.z + 2) * 3, to - from) < way;
        place.x = from + way;
        Object()->SetLocalPosition(place);
        Object()->SetLocalEuler({0, back ? -90.f : 90.f, 0});
        Walk(Object(), phase * 5);
    }
};

void MakeSampleBase() {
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
        Ptr<SceneObject> villager = MakeFigure("villager");
        villager->SetLocalPosition({0, 0, -0.7f - float(i) * 0.4f});
        // Speeds of 0.8, 0.95 and 1.1 let the three drift apart.
        villager->Add<Stroll>()->speed = 0.8f + 0.15f * float(i);
        // Only the second villager gets other colours, through the material that Own gives for its
        // renderer.
        if (i != 1) continue;
        Ptr<Material> own = villager->Get<SkinnedRenderer>()->Own();
        own->SetFloat("_SwitchColorScheme", 1);
        own->SetColor("_R_Color", Color::Parse("#D9483B"));
    }
    // Has the same x and z as the infantry factory above, so it hangs over that building.
    Sign("Barracks", {0.2f, 4.3f, 2.4f});
}
