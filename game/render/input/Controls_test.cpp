/*
 * Plays finger gestures against a running scene and checks what they select, click or hold. World
 * points are projected to pixels through the game camera, fingers touch those pixels, and the
 * tests then read the selection, the counted events of Controls or the text collected by
 * TestGround::Tell. Most tests share a fixture with one turret; the one about visible faces builds
 * a whole home and calls Controls directly. Within a test the selection carries over from one tap
 * to the next, so the order of the steps matters.
 */
#include "game/render/input/Controls.h"

#include <gtest/gtest.h>

#include "engine/draw/Renderers.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Tags.h"
#include "game/core/events/DataObject.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/input/DetectMultiTouch_UI.h"
#include "game/ui/InterfaceScene.h"
#include "game/world/TestHome.h"
#include "game/world/grid/Chunk.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/worldentry/worlds/ColliderInterest.h"

using engine::Finger;

// The result holds only for the camera as it stands now: after a zoom the pixel has to be worked
// out again. The depth is dropped.
static Vector2 PixelOf(const Vector3& place) {
    Vector3 pixel = SimpleCamera::Instance->GameCamera->WorldToScreen(place);
    return {pixel.x, pixel.y};
}

// A turret in the middle of a base.
class WorldTouches : public testing::Test {
protected:
    // The settings are made current before the world is initialized with them, and the turret gets
    // its building data before it is placed.
    WorldTouches() {
        WorldSettingsData home;
        home.sizeWidth = home.sizeHeight = 46;
        home.isHomeWorld = true;
        Show(home);
        scene.hub->PrimaryWorld()->Initialize(home);
        turret->buildingData = Database::Buildings()->GetBuildingDataById(5300);
        auto world = scene.hub->PrimaryWorld();
        EXPECT_TRUE(world->Place(turret, world->GetChunk({0, 0, 0}, false)->id(), true));
        scene.Wait();
        // Reading also empties what was told so far, so later comparisons see only the answers to
        // their own taps.
        scene.Told();
    }
    // The hub stays in the home world even for battle and replay settings, so the cases differ
    // only by the settings passed in.
    void Show(const WorldSettingsData& settings) {
        WorldSettingsData::SetCurrent(settings);
        scene.hub->isHomeWorld = true;
        SimpleCamera::Instance->inputAllowed = true;
    }
    InterfaceScene scene{1600, 900};
    Ptr<Velmo::Building> turret = SceneObject::MakeWith<Velmo::Building>("Turret");
    // A pixel beside the turret, on open ground: a tap here deselects.
    Vector2 free{500, 450};
};

TEST_F(WorldTouches, ATapSelectsAndATapBesideDeselects) {
    Finger finger;
    finger.Tap(PixelOf(turret->Object()->Position()));
    EXPECT_TRUE(turret->isSelected());
    finger.Tap(free);
    EXPECT_FALSE(Velmo::Environment::IsSelected());

    // Two fingers, or a drag, select nothing.
    engine::Input::Press(free);
    App::Step();
    // The move and the lift reach the next frame together. DetectMultiTouch::Follow meets this
    // case by measuring the distance once more when the finger goes up.
    engine::Input::Move(PixelOf(turret->Object()->Position()));
    engine::Input::Lift();
    App::Step();
    EXPECT_FALSE(Velmo::Environment::IsSelected()) << "however long a frame takes";
    // The second finger rests on open ground while the first taps the turret, so the tap comes
    // with two fingers down and must not count.
    Finger other(1);
    other.Press(free);
    finger.Tap(PixelOf(turret->Object()->Position()));
    other.Lift();
    finger.Drag(PixelOf(turret->Object()->Position()), free);
    EXPECT_FALSE(Velmo::Environment::IsSelected());

    // Somebody else's base in a replay can't be touched.
    WorldSettingsData replay;
    replay.isReplay = true;
    Show(replay);
    finger.Tap(PixelOf(turret->Object()->Position()));
    EXPECT_FALSE(Velmo::Environment::IsSelected());
}

TEST_F(WorldTouches, ATapOnATowersTopMeansTheTower) {
    auto tower = SceneObject::MakeWith<engine::MeshRenderer>("Tower");
    tower->mesh = engine::Mesh::Cube();
    tower->Object()->SetParent(turret->Object());
    // With a cube of side 1 around its origin, a scale of 3 and a centre at 1.5 make the tower
    // reach from 0 to 3. The tap at height 2 meets it and the one at height 6 passes above it.
    tower->Object()->SetLocalPosition({0, 1.5f, 0});
    tower->Object()->SetLocalScale({1, 3, 1});
    Finger().Tap(PixelOf(turret->Object()->Position() + Vector3{0, 2, 0}));
    EXPECT_TRUE(turret->isSelected());
    // The turret is still selected from the first tap, so this one must also clear the selection,
    // not merely miss.
    Finger().Tap(PixelOf(turret->Object()->Position() + Vector3{0, 6, 0}));
    EXPECT_FALSE(turret->isSelected());
}

// The middle of the highest face that can be seen, without the smoke above it.
static Vector2 TopOf(Velmo::Environment& environment) {
    // A larger y is higher on the screen. Starting at minus infinity lets the first visible face
    // win, whatever its pixel.
    Vector2 top{0, -INFINITY};
    Vector3 forward = SimpleCamera::Instance->GameCamera->Object()->Forward();
    // The container limits the search only while it exists and is active; otherwise all meshes
    // below the environment count.
    auto model = environment.Object()->FindBelow("BuildingContainer");
    for (auto* renderer :
         (model && model->IsActive() ? model : environment.Object())->GetAllBelow<engine::MeshRenderer>()) {
        auto corner = [&](size_t i) {
            return renderer->Object()->World().Point(renderer->mesh->vertices[renderer->mesh->indices[i]].position);
        };
        // Three indices in a row make one triangle, whose corners are brought into world space
        // before they are compared.
        for (size_t i = 0; i < renderer->mesh->indices.size(); i += 3) {
            Vector3 a = corner(i), b = corner(i + 1), c = corner(i + 2);
            auto pixel = PixelOf((a + b + c) / 3);
            // A face turned straight to the camera gives -1, one seen edge on gives 0 and one
            // turned away gives more. The limit of -0.1 also drops faces that are almost edge on,
            // whose middle would be hard to hit.
            if (pixel.y > top.y && Dot(Cross(b - a, c - a).Normalized(), forward) < -0.1f) top = pixel;
        }
    }
    return top;
}

// Each kind stands close before the headquarters, whose roof can be seen over it.
TEST(WorldTouch, MeansWhatIsSeenUnderTheFinger) {
    TestHome home(1600, 900);
    // The loop runs over a copy, because removing an environment changes what the world holds.
    for (auto& environment : List<Ref<Velmo::Environment>>(home.world->environments())) environment->RemoveInstantly();
    // Builds one building and returns it as the world knows it. The cell is packed into one
    // number, so 20 and 25 become 20 * Col() + 25. The unique id is made of kind and level, such
    // as "5000, level 9", so the same pair can't stand twice at once.
    auto place = [&](int id, int level, int horizontal, int vertical) {
        BuildingDataJson record;
        record.id = id;
        record.level = level;
        record.position = horizontal * home.world->Col() + vertical;
        record.uniqueId = Format("{0}, level {1}", id, level);
        EXPECT_TRUE(home.Build(record).isSuccesfull) << record.uniqueId;
        home.Wait(0.05f);
        return home.world->GetEnvironment(record.uniqueId);
    };
    // Deselects first, so that a press which meets nothing shows up as "nothing" and not as the
    // building of the step before. It calls TouchPress itself, so the telling of taps from drags
    // plays no part here.
    auto expect = [](Vector2 pixel, Ptr<Velmo::Environment> expected, const char* what) {
        Velmo::Environment::Deselect(true);
        Controls::Instance->TouchPress(pixel.x, pixel.y);
        auto selected = Velmo::Environment::selected();
        EXPECT_EQ(selected, expected) << what << " of " << expected->hashId() << " selects "
                                      << (selected ? selected->hashId() : "nothing");
    };
    auto headquarters = place(5000, 9, 20, 25);
    for (float zoom : {70, 180}) {
        // The zoom comes before any pixel is computed, since PixelOf and TopOf use the camera as
        // it is.
        SimpleCamera::Instance->ApplyZoom(zoom);
        // Each kind is tried at its first and its last level; the set merges the two when a kind
        // has only one.
        for (auto& kind : Database::Buildings()->AllBuildings)
            for (int level : Set<int>{1, kind->levelCount()}) {
                // The distance to the headquarters at 25 equals the size of the building: a kind
                // of size 3 is placed at 22.
                auto building = place(kind->id(), level, 25, 25 - kind->size());
                expect(TopOf(*building), building, "the top");
                expect(PixelOf(building->Object()->Position()), building, "the middle");
                expect(PixelOf(building->rootChunk()->worldPosition()), building, "the side");
                expect(TopOf(*headquarters), headquarters, "the top");
                // The next level needs the same place, and the next zoom the same unique id.
                building->RemoveInstantly();
            }
    }
}

TEST_F(WorldTouches, AHeldFingerDeploysAgainAndAgain) {
    WorldSettingsData battle;
    battle.combatType = CombatType::Multiplayer;
    Show(battle);
    int clicks = 0;
    Controls::Instance->onEvent.AddListener([&](const std::string& event, const Shared<DataObject>& data) {
        clicks += event == "CONTROLS_ON_WORLD_CLICK";
    });
    Finger finger;
    finger.Tap(free);
    EXPECT_EQ(clicks, 1);
    Vector3 pivot = SimpleCamera::Instance->GameCameraPivot->Position();
    finger.Press(free);
    // Half a second passes before a press counts as held, as in MAX_PRESS_TIME. The full second
    // after it brings the repeated clicks, and the bounds leave room for the length of the frames.
    App::StepFor(0.5f + 1);
    EXPECT_GE(clicks, 5);
    EXPECT_LE(clicks, 8);
    // A finger that deploys must not pan the camera as well, so the pivot has to stay where it was
    // before the press.
    finger.MoveTo({900, 600});
    EXPECT_EQ(SimpleCamera::Instance->GameCameraPivot->Position(), pivot);
    Finger other(1);
    other.Press(free);
    finger.Lift();
    clicks = 0;
    // 0.4 seconds is below the 0.5 of MAX_PRESS_TIME.
    App::StepFor(0.4f);  // the other one doesn't deploy yet
    EXPECT_EQ(clicks, 0);
    other.Lift();
    // Whatever the lift itself caused is left out; the second of waiting shows only that no
    // deploying goes on.
    clicks = 0;
    scene.Wait(1);
    EXPECT_EQ(clicks, 0);
}

// The thumb rests, the other finger moves away from it.
TEST_F(WorldTouches, AFingerThatRestsWhileTheOtherZoomsTouchesNothing) {
    Vector2 thumb = PixelOf(turret->Object()->Position());
    int clicks = 0;
    Controls::Instance->onEvent.AddListener(
        [&](const std::string& event, const Shared<DataObject>&) { clicks += event == "CONTROLS_ON_WORLD_CLICK"; });
    WorldSettingsData battle;
    battle.combatType = CombatType::Multiplayer;
    // At home a mistaken tap would select the turret, in battle it would raise a click, so both
    // are tried.
    for (bool isBattle : {false, true}) {
        if (isBattle) Show(battle);
        // Read anew in each pass, because the first pass has already changed the zoom.
        float zoom = SimpleCamera::Instance->ZoomValue();
        Finger resting, moving(1);
        resting.Press(thumb);
        moving.Press(thumb + Vector2{100, 0});
        moving.MoveTo(thumb + Vector2{300, 0}, 60);
        // The resting finger goes up last and alone, without having moved. Only the mark it got
        // when the other began to drag keeps it from being a tap.
        moving.Lift();
        resting.Lift();
        // The fingers spread from 100 to 300 pixels apart, which makes the value smaller.
        EXPECT_LT(SimpleCamera::Instance->ZoomValue(), zoom);
    }
    EXPECT_FALSE(turret->isSelected());
    EXPECT_EQ(clicks, 0);
}

// Tells the name of its object, so the test can read which marker was touched.
struct TestSign : Component, IWorldInteractable {
    void Interact(Vector2 at, bool down) override { TestGround::Tell("sign " + Object()->name); }
};
FIELDS(TestSign)

TEST_F(WorldTouches, MarkersComeBeforeBuildings) {
    // Each marker is a flat box of 2 by 2 at the given height and is its own target, so touching
    // it reaches its own sign.
    auto mark = [&](const char* name, const char* tag, float height) {
        auto marker = SceneObject::MakeWith<ColliderInterest>(name);
        marker->Object()->tag = tag;
        marker->Object()->SetPosition({0, height, 0});
        marker->Object()->Add<engine::BoxCollider>()->size = {2, 0.1f, 2};
        marker->_target = marker->Object()->Add<TestSign>()->Object();
    };
    mark("info", engine::Tags::FloatingInfo, 0.5f);
    Finger().Tap(PixelOf({0, 0.5f, 0}));
    EXPECT_EQ(scene.Told(), "sign info");
    mark("question", engine::Tags::Validate, 0.1f);
    mark("front", engine::Tags::FloatingInfo, 1);
    // All three markers and the turret are near this point. The one tagged Validate wins although
    // it lies lowest, at 0.1 against 0.5 and 1, so the tag decides and not the height.
    Finger().Tap(PixelOf({0, 0.5f, 0}));
    EXPECT_EQ(scene.Told(), "sign question");
    EXPECT_FALSE(Velmo::Environment::IsSelected());
}

// Tells every call it gets, so that the calls and their order can be compared as one text.
struct TestHeldItem : Component, IPressAndHoldUI {
    void StartHold() override { TestGround::Tell("start"); }
    void StopHold() override { TestGround::Tell("stop"); }
    void Click() override { TestGround::Tell("click"); }
    int GetId() const override { return 1; }
};
FIELDS(TestHeldItem)

TEST_F(WorldTouches, ItemsOfAListTellTapsFromHolds) {
    auto panel = SceneObject::MakeWith<engine::Image>("item", scene.root);
    panel->Rect()->SetSizeDelta({400, 400});
    panel->Object()->Add<TestHeldItem>();
    panel->Object()->Add<DetectMultiTouch_UI>();
    scene.Wait();
    Vector2 at = panel->Rect()->ScreenPosition();
    Finger finger;
    finger.Tap(at);
    EXPECT_EQ(scene.Told(), "click");
    finger.Press(at);
    // 0.7 seconds is longer than MAX_PRESS_TIME, so the hold starts, and the lift then stops it
    // without a click.
    App::StepFor(0.7f);
    finger.Lift();
    EXPECT_EQ(scene.Told(), "start, stop");
    // Follow takes the smaller of its own distance and this threshold, so two pixels more are
    // enough for a drag. The item hears a stop although no hold had started.
    finger.Drag(at, at + Vector2{float(engine::Pointers::Threshold()) + 2, 0});
    EXPECT_EQ(scene.Told(), "stop");
}
