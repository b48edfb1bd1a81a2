/*
 * Draws a health bar as tinted quads and keeps things beside it equally near to the eye. Collect
 * reads the weights and colours that an HPBarMesh has set and turns them into a border, a filled
 * part and a diamond for the shield. Both classes shift by the same TowardEye step, so a bar and
 * its neighbours keep their order in depth.
 */
#include "game/combat/presentation/bars/HPBarShape.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Gpu.h"
#include "game/core/hub/Game.h"

FIELDS(HPBarShape, BASE(engine::Renderer), size)
FIELDS(HPBarFront)

using Shapes = HPBarMesh::BShapes;

static constexpr float Border = 0.035f;
static constexpr int OverEffects = 10;
static constexpr float InFront = 5;  // of the roofs and trees beside it
static const Color BorderColor{0.1f, 0.09f, 0.12f, 0.85f};

static Vector3 TowardEye(const Vector3& eye, const Vector3& place) { return (eye - place).Normalized() * InFront; }

static engine::DrawItem Picture(const Matrix4& place, const Color& color) {
    // Made at the first call and shared by every picture after it.
    static const Ref<Material> material = Material::Make("Sprite", "bars");
    engine::DrawItem item;
    item.mesh = engine::Mesh::Quad();
    item.material = material;
    item.texture = engine::Texture::White();
    item.world = place;
    item.tint = color;
    item.sorting = OverEffects;
    item.castsShadow = item.receivesShadow = false;
    return item;
}

Bounds HPBarShape::WorldBounds() const { return {Object()->Position(), {size.x, size.x, size.x}}; }

void HPBarShape::Collect(std::vector<engine::DrawItem>& items, const Vector3& eye) {
    if (Part(Shapes::IsDead) > 0) return;
    Matrix4 world = Matrix4::Placement(TowardEye(eye, Object()->Position()), {}, Vector3::One) * Object()->World();
    // At weight 100 a bar of height 0.11 grows to 0.154.
    float height = size.y * (1 + 0.4f * Part(Shapes::Height)), filled = size.x * Part(Shapes::Amount);
    auto add = [&](Vector3 middle, Vector2 wide, const Color& color, const Quaternion& turn = {}) {
        items.push_back(Picture(world * Matrix4::Placement(middle, turn, {wide.x, wide.y, 1}), color));
    };
    add({}, {size.x + 2 * Border, height + 2 * Border}, BorderColor);
    // Shifts the middle so that the left end stays put: a half-full bar of 0.85 is 0.425 wide, is
    // centred at -0.2125 and still begins at -0.425.
    if (filled > 0)  // a little nearer to the eye, and so over its border
        add({(filled - size.x) / 2, 0, -0.02f}, {filled, height}, Current(int(HPBarMesh::Part::Bar))->GetColor());
    if (Part(Shapes::ShieldToggle) > 0) return;
    auto diamond = Quaternion::Euler({0, 0, 45});
    // Each layer has a smaller z than the one below it, -0.02, -0.03 and then -0.04, so the
    // diamond covers the bar and its inside covers its border.
    Vector3 left{-size.x / 2 - height, 0, -0.03f};
    add(left, Vector2{2, 2} * height, BorderColor, diamond);
    left.z -= 0.01f;
    add(left, Vector2{1.6f, 1.6f} * height, Current(int(HPBarMesh::Part::Shield))->GetColor(), diamond);
}

void HPBarFront::OnLateFrame() {
    Component::OnLateFrame();
    Ptr<engine::Camera> camera = Velmo::Game::Instance ? Velmo::Game::Instance->MainCamera() : nullptr;
    if (!camera) return;
    // Starts from the parent every frame; starting from its own place would add five units each
    // time.
    Vector3 place = Object()->Parent()->Position();
    Object()->SetPosition(place + TowardEye(camera->Object()->Position(), place));
}
