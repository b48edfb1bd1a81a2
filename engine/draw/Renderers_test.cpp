/*
 * Checks drawing from outside: scenes are built with a few helpers, run for some frames, and
 * judged by object state, by frame counts or by pixels read back. App::Step moves the scene on,
 * Graphics::DrawFrame draws it, and only then do ReadScreen and FrameCounts tell of it. Tests that
 * compare pixels need the offscreen mode and are skipped where it cannot start; the others do with
 * the headless mode or with no graphics at all. Scene, graphics and quality settings are shared by
 * the whole process, so each test has to leave them as the next one expects.
 */
#include "engine/draw/Renderers.h"

#include <gtest/gtest.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Jpeg.h"
#include "engine/draw/LevelOfDetail.h"
#include "engine/files/Files.h"

using namespace engine;

namespace {
class Drawing : public ::testing::Test {
protected:
    // Also runs after a skipped test or a failed ASSERT, so test bodies may leave objects and
    // graphics standing. Locals of the body, such as a CanvasDrawing or a Ref, are gone by then.
    // The scene goes before the graphics it was drawn with.
    void TearDown() override {
        App::Reset();
        Graphics::Stop();
    }
    // The place is set before LookAt because the direction depends on where the camera stands.
    // Black behind everything gives uncovered pixels a known colour; callers that need another one
    // change it on the returned camera.
    static Ptr<Camera> LookFrom(const Vector3& place, const Vector3& at) {
        auto camera = SceneObject::MakeWith<Camera>("camera");
        camera->Object()->SetLocalPosition(place);
        camera->Object()->LookAt(at);
        camera->clearColor = Color::Black;
        return camera;
    }
    // Has no material of its own choosing, so slot 0 takes the standard one until a test sets
    // another.
    static Ptr<MeshRenderer> Cube(const Vector3& place) {
        auto cube = SceneObject::MakeWith<MeshRenderer>("cube");
        cube->mesh = Mesh::Cube();
        cube->Object()->SetLocalPosition(place);
        return cube;
    }
};
// Needs the software driver; without one there is nothing to look at.
#define NEED_PICTURES(width, height)                                                        \
    if (Graphics::Start(GraphicsMode::Offscreen, width, height) != GraphicsMode::Offscreen) \
    GTEST_SKIP() << "no pictures here"

// Takes the four bytes of a pixel as red, green, blue and alpha. Row 0 is the lowest. The place is
// not checked here, so it must lie inside the picture.
Color At(const Bitmap& picture, int x, int y) {
    const uint8_t* p = picture.At(x, y);
    return Color32(p[0], p[1], p[2], p[3]);
}
// Adds up the differences of the three colours and leaves alpha out. The limit is about 12 steps
// of 255 for all three together: 0.5 stored as 128 reads as 0.502 and passes easily.
bool IsClose(const Color& a, const Color& b) {
    return std::fabs(a.r - b.r) + std::fabs(a.g - b.g) + std::fabs(a.b - b.b) < 0.05f;
}
}  // namespace

TEST_F(Drawing, OwnMaterialsTouchNobodyElse) {
    Ref<Material> shared = Material::Make("Lit");
    auto a = Cube({}), b = Cube({});
    a->SetMaterial(shared);
    b->SetMaterial(shared);
    // Held in a Ref because the renderer is given the shared material in between and this copy is
    // needed again afterwards.
    Ref<Material> own = a->Own();
    own->SetColor("_BaseColor", Color::Red);
    // A second call must hand back the same copy; a new one each time would lose the red.
    EXPECT_EQ(a->Own(), own.Get());
    EXPECT_EQ(b->Current()->GetColor("_BaseColor"), Color::White);
    a->SetMaterial(shared);  // given back …
    EXPECT_EQ(a->Current(), shared.Get());
    a->SetMaterial(own);  // … and taken again
    EXPECT_EQ(a->Current()->GetColor("_BaseColor"), Color::Red);
    EXPECT_TRUE(own->Has("_BlinkIntensity"));
    EXPECT_FALSE(own->Has("_Whatever"));
    // A name the material does not know can still be written and read back; Has was false for it
    // just before.
    own->SetFloat("_Whatever", 3);
    EXPECT_EQ(own->GetFloat("_Whatever"), 3);
    a->Object()->Destroy();
    App::Step();
    // The renderer's copy ends with its object. The Ref is still in scope, but tests false once
    // its target is destroyed.
    EXPECT_FALSE(own);
}

TEST_F(Drawing, CamerasKnowWhereThingsStand) {
    // Nothing is read back, so headless is enough. The size matters: the point looked at must land
    // in the middle, at 400, 200.
    Graphics::Start(GraphicsMode::Headless, 800, 400);
    Ptr<Camera> camera = LookFrom({0, 10, -10}, {0, 0, 0});
    for (bool flat : {false, true}) {
        camera->orthographic = flat;
        Vector3 pixel = camera->WorldToScreen({0, 0, 0});
        EXPECT_NEAR(pixel.x, 400, 0.01f);
        EXPECT_NEAR(pixel.y, 200, 0.01f);
        // z is the distance from the camera in world units: from (0, 10, -10) to the origin that
        // is the root of 100 + 100, about 14.14.
        EXPECT_NEAR(pixel.z, std::sqrt(200.f), 0.01f);
        Vector3 point{2, 0.5f, 1};
        EXPECT_LT(Distance(camera->ScreenToWorld(camera->WorldToScreen(point)), point), 0.001f);
        // Measured from ray.origin and not from the camera's place, since rays of a flat view are
        // parallel and start at different points. The cross product of two unit vectors is as long
        // as the sine of their angle, so near 0 means the ray runs through the point.
        Ray ray = camera->RayAt(camera->WorldToScreen(point).XY());
        EXPECT_LT(Cross(ray.direction, (point - ray.origin).Normalized()).Length(), 0.001f);
        EXPECT_GT(camera->WorldToScreen({1, 0, 0}).x, 400);
        // Screen y grows upwards: the camera looks down, so ground that is farther away stands
        // higher.
        EXPECT_GT(camera->WorldToScreen({0, 0, 1}).y, 200);
    }
}

TEST_F(Drawing, VisibilityIsToldOnce) {
    LookFrom({0, 0, -10}, {0, 0, 0});
    auto seen = Cube({}), beside = Cube({50, 0, 0});
    CullingGroup group;
    group.spheres = {{{0, 0, 0}, 1}, {{50, 0, 0}, 1}};
    List<std::string> told;
    group.OnVisibilityChanged.Add(
        [&](int index, bool visible) { told.Add(std::to_string(index) + (visible ? "+" : "-")); });
    // The first step tells the state of both spheres, the hidden one too, because nothing was told
    // about them yet. The second changes nothing and must stay silent.
    App::Step();
    App::Step();
    EXPECT_TRUE(seen->IsVisible());
    EXPECT_FALSE(beside->IsVisible());
    // Sphere 0 leaves the view and gives "0-". Sphere 1 was outside before and still is, so it
    // adds nothing.
    group.spheres[0].center.x = 70;
    App::Step();
    EXPECT_EQ(told, (List<std::string>{"0+", "1-", "0-"}));
}

TEST_F(Drawing, WhatIsFarMayLookSimpler) {
    Graphics::Start(GraphicsMode::Headless, 800, 400);
    LookFrom({0, 0, 0}, {0, 0, 1});
    auto house = SceneObject::MakeWith<LevelOfDetail>("house");
    // From fine to coarse: a level holds down to its height, and below the last one nothing is
    // shown.
    for (float height : {0.3f, 0.05f}) {
        auto look = Cube({});
        look->Object()->SetParent(house->Object());
        house->levels.Add({height, {look}});
    }
    house->Measure();
    EXPECT_FLOAT_EQ(house->size, 1);
    std::string seen;
    // Near, middle, too far, and near again; the last shows that levels that were switched off
    // come back.
    for (float distance : {2.0f, 6.0f, 100.0f, 2.0f}) {
        house->Object()->SetPosition({0, 0, distance});
        App::Step();
        // One digit for each level, 1 where its renderer is on. "10 01 00 10 " is thus first,
        // second, none, first.
        for (auto& level : house->levels) seen += level.renderers[0]->Enabled() ? '1' : '0';
        seen += ' ';
    }
    EXPECT_EQ(seen, "10 01 00 10 ");
}

TEST_F(Drawing, EqualPartsAreDrawnTogether) {
    NEED_PICTURES(160, 90);
    LookFrom({0, 60, -60}, {0, 0, 0});
    // A grid of 100 by 100, half a unit apart, from -25 to 24.5 both ways. The hue follows the
    // column, so there are 100 tints in each row, and different tints must not split the calls.
    for (int i = 0; i < 10000; i++)
        Cube({float(i % 100) * 0.5f - 25, 0, float(i / 100) * 0.5f - 25})->tint =
            Color::Hsv(float(i % 100) / 100, 1, 1);
    App::Step();
    Graphics::DrawFrame();
    EXPECT_GT(Graphics::FrameCounts().instances, 5000);
    EXPECT_LT(Graphics::FrameCounts().drawCalls, 10);
    // What is seen through, too, as long as its colour is one.
    auto ghost = Material::Make("Ghost");
    // Layers of one colour and one alpha blend to the same result in whatever order they are
    // drawn, so these need no sorting against each other.
    for (auto* cube : SceneObject::FindAll<MeshRenderer>()) {
        cube->SetMaterial(ghost);
        cube->tint = Color::Red;
    }
    Graphics::DrawFrame();
    // A cube has 12 triangles, so this asks for more than 5000 cubes' worth, in few calls again.
    EXPECT_GT(Graphics::FrameCounts().triangles, 5000 * 12);
    EXPECT_LT(Graphics::FrameCounts().drawCalls, 10);
}

// Models of all kinds go to the card in one call, shadows in another, and in a third what is seen through.
TEST_F(Drawing, DifferentThingsAreDrawnTogether) {
    NEED_PICTURES(200, 200);
    // The half green behind everything is part of the test: what adds its light must show it
    // through.
    LookFrom({0, 0, -10}, {0, 0, 0})->clearColor = {0, 0.5f, 0, 1};
    SceneObject::MakeWith<Light>("sun");
    Cube({0, 0, 3});
    MakeModel("wall_2")->SetLocalPosition({3, 0, 3});
    MakeFigure("villager")->SetLocalPosition({-3, 0, 3});
    // From left to right: a picture, the same adding its light, a line, a bar that stands in space, a text.
    for (int i = 0; i < 2; i++) {
        auto picture = SceneObject::MakeWith<SpriteRenderer>("picture");
        // 4 pixels at 4 to the unit make a square of one unit, centred on its object: at x = -3
        // and at x = -1.5.
        picture->sprite = Sprite::Make(Texture::White(), {0, 0, 4, 4}, {0.5f, 0.5f}, 4);
        picture->color = {0.5f, 0, 0, 1};
        picture->Object()->SetLocalPosition({float(i) * 1.5f - 3, 0, 0});
        // Only the second one adds: red 0.5 over green 0.5 gives (0.5, 0.5, 0), while the first
        // covers the green.
        if (i) picture->SetMaterial(Material::Make("Particle"));
    }
    auto line = SceneObject::MakeWith<LineRenderer>("line");
    line->points = {{0, -2, 0}, {0, 2, 0}};
    line->startWidth = line->endWidth = 0.5f;
    line->startColor = line->endColor = Color::Blue;
    CanvasDrawing bar;
    bar.space = CanvasDrawing::Space::World;
    // The panel reaches from -0.5 to 0.5 around this place, so it covers x from 1 to 2 in the
    // world.
    bar.placement = Matrix4::Placement({1.5f, 0, 0}, {});
    bar.batch.Panel({-0.5f, -0.5f, 1, 1}, {.fill = Color::Green});
    auto text = SceneObject::MakeWith<TextRenderer>("text");
    text->text = "I";
    text->Object()->SetLocalPosition({3, 0, 0});
    App::Step();
    Graphics::DrawFrame();
    EXPECT_LE(Graphics::FrameCounts().drawCalls, 3);
    Bitmap shown = Graphics::ReadScreen();
    // Turns a world x into a pixel column and reads it on the middle row. It refers to the
    // variable shown, so after the second ReadScreen it reads the new picture.
    auto at = [&](float x) { return At(shown, int(Camera::Main()->WorldToScreen({x, 0, 0}).x), 100); };
    EXPECT_TRUE(IsClose(at(-3), {0.5f, 0, 0, 1})) << at(-3).Hex();
    EXPECT_TRUE(IsClose(at(-1.5f), {0.5f, 0.5f, 0, 1})) << at(-1.5f).Hex();
    EXPECT_TRUE(IsClose(at(0), Color::Blue)) << at(0).Hex();
    EXPECT_TRUE(IsClose(at(1.5f), Color::Green)) << at(1.5f).Hex();

    // One with a mask needs calls of its own, and keeps its place.
    bar.batch.PushMask({-0.5f, -0.5f, 0.5f, 1});
    // The green panel is still in the batch, and this one comes over it. The mask leaves only the
    // left half, x from 1 to 1.5, so 1.25 turns red and 1.75 stays green.
    bar.batch.Panel({-0.5f, -0.5f, 1, 1}, {.fill = Color::Red});
    bar.batch.PopMask();
    Graphics::DrawFrame();
    shown = Graphics::ReadScreen();
    EXPECT_TRUE(IsClose(at(1.25f), Color::Red)) << at(1.25f).Hex();
    EXPECT_TRUE(IsClose(at(1.75f), Color::Green)) << at(1.75f).Hex();
}

TEST_F(Drawing, IconsAreFoundByTheirWholeName) {
    for (const char* name : {"3d-glasses", "castle", "zigzag-leaf"}) EXPECT_TRUE(Icons::Has(name)) << name;
    // Neither a beginning ("castl") nor a longer word ("castles") may pass for "castle", and an
    // empty name is no icon.
    for (const char* name : {"", "3", "castl", "castles", "castle M", "zz"}) EXPECT_FALSE(Icons::Has(name)) << name;
}

TEST_F(Drawing, PicturesAreTakenAtOnceAndKept) {
    NEED_PICTURES(64, 64);
    Ptr<Camera> camera = LookFrom({0, 0, -5}, {0, 0, 0});
    Ptr<MeshRenderer> cube = Cube({});
    cube->SetMaterial(Material::Make("Unlit"));
    cube->Own()->SetColor("_BaseColor", Color::Red);
    Ref<RenderTexture> picture = RenderTexture::Make(32, 32);
    camera->target = picture;
    camera->Render();
    // Render has drawn already, so hiding all layers now must not change what Read returns.
    camera->layerMask = 0;  // what was taken stays
    Bitmap taken = picture->Read();
    EXPECT_TRUE(IsClose(At(taken, 16, 16), Color::Red));
    EXPECT_TRUE(IsClose(At(taken, 1, 1), Color::Black));
    picture->Release();
    EXPECT_FALSE(picture->IsCreated());
    // Rendering into a released picture makes it anew. With no layer left to draw, even the middle
    // is the clear colour.
    camera->Render();
    EXPECT_TRUE(IsClose(At(picture->Read(), 16, 16), Color::Black));
}

// Also of those that were asked for before anything could be drawn.
TEST_F(Drawing, ModelsHavePictures) {
    // Asked for before any graphics run; the pixels are looked at only after a frame was drawn
    // with it.
    auto coin = As<Sprite>(Templates::FindAsset("models/coin", typeid(Sprite)));
    ASSERT_TRUE(coin);
    EXPECT_FALSE(Templates::FindAsset("models/no-such-thing", typeid(Sprite)));
    NEED_PICTURES(64, 64);
    CanvasDrawing canvas;
    canvas.batch.Picture({0, 0, 64, 64}, coin);
    Graphics::DrawFrame();
    // Read from the corner of the sprite's own rectangle, so the places below count from there,
    // wherever it lies in its texture.
    Bitmap picture = coin->texture->Read(int(coin->rect.x), int(coin->rect.y), 256, 256);
    Color middle = At(picture, 128, 140);
    EXPECT_TRUE(middle.a > 0.99f && middle.r > 0.8f && middle.g > 0.6f && middle.b < 0.5f) << middle.Hex();
    EXPECT_EQ(At(picture, 2, 253).a, 0);
}

TEST_F(Drawing, EachSettingOfTheQualityIsSeen) {
    NEED_PICTURES(64, 64);
    LookFrom({0, 0, -5}, {0, 0, 0});
    // Turned so that its edges run slanted across the pixels; that is where smoothing shows.
    Cube({})->Object()->SetEuler({20, 30, 10});
    const Quality before = std::exchange(Quality::Current(), Quality{.antiAliasing = AntiAliasing::None});
    auto look = [](Quality quality) {
        Quality::Current() = quality;
        Graphics::DrawFrame();
        return Graphics::ReadScreen().pixels;
    };
    const Quality settings[] = {{.antiAliasing = AntiAliasing::None},
                                {.antiAliasing = AntiAliasing::FXAA},
                                {.antiAliasing = AntiAliasing::TAA},
                                {.lit = false, .antiAliasing = AntiAliasing::None}};
    List<std::vector<uint8_t>> seen;
    for (auto& setting : settings) {
        auto pixels = look(setting);
        // Compared with all earlier pictures, not just the last: six pairs for four settings. The
        // count in the message tells which setting looked like another.
        for (auto& other : seen) EXPECT_NE(pixels, other) << seen.Count();
        seen.Add(pixels);
    }
    // The quality is global, and TearDown does not name it. EXPECT goes on after a failure, so
    // this line is still reached.
    Quality::Current() = before;
}

// Signs in the scene are dark writing on white.
TEST_F(Drawing, TheGlowLeavesWritingReadable) {
    NEED_PICTURES(400, 400);
    LookFrom({0, 0, -5}, {0, 0, 0})->clearColor = Color::White;
    auto letter = Cube({});
    // Thin like the stroke of a letter, so the glow of the white around it reaches across.
    letter->Object()->SetLocalScale({0.03f, 1, 0.03f});
    letter->Own()->SetColor("_BaseColor", Color::Black);
    const Quality before = std::exchange(Quality::Current(), Quality{.bloom = true});
    Graphics::DrawFrame();
    const float grey = At(Graphics::ReadScreen(), 200, 200).g;
    // Some light must spill onto the black, but it has to stay darker than middle grey.
    EXPECT_TRUE(grey > 0.1f && grey < 0.5f) << grey;
    Quality::Current() = before;
}

// Bottom left, in each picture: what the mask leaves over.
TEST_F(Drawing, MasksCutWhatIsInside) {
    NEED_PICTURES(100, 100);
    const PanelStyle red{.fill = Color::Red}, blue{.fill = Color::Blue};
    CanvasDrawing canvas;
    UIBatch& ui = canvas.batch;
    ui.Panel({0, 0, 100, 100}, blue);
    ui.PushMask({10, 10, 30, 30});
    // The last argument turns the mask round: it cuts out 20 to 30. Together with the outer one, a
    // frame from 10 to 40 with a hole is left.
    ui.PushMask({20, 20, 10, 10}, 0, nullptr, true);
    ui.Panel({0, 0, 100, 100}, red);
    ui.PopMask();
    ui.PopMask();
    ui.PushScissor({60, 60, 20, 20});
    ui.Panel({0, 0, 100, 100}, red);
    ui.PopScissor();
    ui.PushAlpha(0.5f);
    ui.Panel({60, 10, 20, 20}, red);
    ui.PopAlpha();
    App::Step();
    Graphics::DrawFrame();
    Bitmap shown = Graphics::ReadScreen();
    // (25, 25) lies in the hole and (38, 38) in the frame. (85, 70) is just right of the scissor,
    // which ends at 80. (70, 20) is half red over blue.
    const struct {
        int x, y;
        Color color;
    } points[] = {{5, 5, Color::Blue},   {15, 15, Color::Red}, {25, 25, Color::Blue}, {38, 38, Color::Red},
                  {45, 45, Color::Blue}, {70, 70, Color::Red}, {85, 70, Color::Blue}, {70, 20, {0.5f, 0, 0.5f, 1}}};
    for (auto& point : points)
        EXPECT_TRUE(IsClose(At(shown, point.x, point.y), point.color))
            << point.x << " " << point.y << " " << At(shown, point.x, point.y).Hex();
}

TEST_F(Drawing, TexturesKeepTheirPixels) {
    Bitmap picture(40, 20, 0xFF0000FF);
    // Marks the lowest row white, so a picture that comes back upside down is noticed.
    for (int x = 0; x < 40; x++) *reinterpret_cast<uint32_t*>(picture.At(x, 0)) = 0xFFFFFFFF;
    for (auto& bytes : {picture.Png(), picture.Jpeg(100)}) {
        Bitmap read = Bitmap::Read(bytes);
        ASSERT_EQ(read.width, 40);
        EXPECT_TRUE(IsClose(At(read, 20, 18), Color::Red));
        // Not compared exactly, since JPEG blurs this single row into the red above it.
        EXPECT_GT(At(read, 20, 0).g, 0.7f);  // row 0 is the lowest
    }
    EXPECT_EQ(picture.Fitted(10).height, 5);
    EXPECT_EQ(Bitmap::Read(Bitmap(12000, 20).Jpeg()).width, 6000) << "a panorama";
    Ref<Texture> from = Texture::Make(picture), to = Texture::Make(10, 10);
    // Of the source only columns 35 to 39 and rows 5 to 19 exist, and of the target only columns 8
    // and 9 and rows 0 to 9 are hit. Pixel (9, 0) comes from (36, 7), which is red; (7, 0) is left
    // of the copy and stays clear.
    to->Copy(*from, 35, 5, 30, 30, 8, -2);  // reaches beyond both
    EXPECT_EQ(to->Pixel(9, 0), Color::Red);
    EXPECT_EQ(to->Pixel(7, 0), Color::Clear);
    EXPECT_THROW(Bitmap::Read(std::vector<uint8_t>(100)), Error);
}

TEST_F(Drawing, PhotosStandUprightHoweverTheCameraWasHeld) {
    Bitmap left(40, 20, 0x0000FFFF);
    for (int y = 0; y < 20; y++)
        for (int x = 0; x < 10; x++) *reinterpret_cast<uint32_t*>(left.At(x, y)) = 0xFF0000FF;  // red at the left
    auto jpeg = left.Jpeg(100);
    std::string path = ::testing::TempDir() + "photo.jpg";
    // Row 0 is the lowest. A half turn (3) brings red from the left to the right, a quarter turn
    // clockwise (6) to the top, and one the other way (8) to the bottom.
    const struct {
        char held;
        int x, y;  // where red is then
    } cases[] = {{1, 2, 10}, {3, 37, 10}, {6, 10, 37}, {8, 10, 2}};
    for (auto& one : cases) {
        std::string photo(jpeg.begin(), jpeg.end());
        // Goes in behind the two bytes that open a JPEG. The length 29 is given because the text
        // holds zeros, where it would otherwise end. The literal is split before "Exif" because
        // the E would be read as another digit of \x22.
        photo.insert(2, std::string("\xFF\xE1\0\x22"
                                    "Exif\0\0MM\0*\0\0\0\x08\0\x01\x01\x12\0\x03\0\0\0\x01\0",
                                    29) +
                            one.held + std::string(6, '\0'));
        Files::Write(path, photo);
        Bitmap upright = LoadPhoto(path, 2048);
        // A quarter turn swaps the sides, so 40 by 20 becomes 20 wide.
        ASSERT_EQ(upright.width, one.held < 6 ? 40 : 20);
        EXPECT_TRUE(IsClose(At(upright, one.x, one.y), Color::Red)) << int(one.held);
    }
    Files::Delete(path);
}

TEST_F(Drawing, AWindowThatNobodySeesIsNone) {
    // SDL's dummy driver opens no real window. It must be chosen before Start, and is taken back
    // below so that later tests do not get it.
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    EXPECT_NE(Graphics::Start(GraphicsMode::Window, 100, 100), GraphicsMode::Window);
    unsetenv("SDL_VIDEODRIVER");
}
