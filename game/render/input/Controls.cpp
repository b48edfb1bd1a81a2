/*
 * Turns touches into clicks on the world in battles, and into answers, actions and selections
 * elsewhere. The touch detector's callbacks are bound on the first frame. In a battle, a press
 * stores the finger's ground point and click time in two maps that hold the same fingers, drags
 * move the point, and the frame update repeats clicks for as long as the finger is held. Lifts end
 * in one shared handler, which either clicks the battle ground or looks for what the tap meant.
 * The handlers for a single pointer lead to that same place, but tell taps from drags by counting
 * steps.
 */
#include "game/render/input/Controls.h"

#include "engine/draw/Renderers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Tags.h"
#include "game/combat/flow/deploy/CombatInventory.h"
#include "game/core/events/DataObject.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/runtime/Layer.h"
#include "game/data/definitions/EnvironmentData.h"
#include "game/layout/BuildUI.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/input/DetectMultiTouch.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/hud/HudManager.h"
#include "game/world/grid/Chunk.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Environment.h"

using engine::Physics, engine::RayHit, engine::Tags;

FIELDS(Controls, BASE(BaseBehaviour), _controller)

static constexpr float WorldClickPause = 0.15f;  // seconds between the clicks of a held finger
static constexpr float WorldClickReach = 1000;   // upright screens are seen from up to 360 away

// The home world may always be selected in. Others need a visit or build mode and no replay of
// either kind: a visit that is also a replay gives false.
bool Controls::CurrentWorldIsSelectable() const {
    auto world = WorldSettingsData::Current();
    return world.isHomeWorld || (!world.isReplay && !world.isBattleReplay && (world.isVisit || world.isBuildMode));
}
// Also true while something is dragged out of the deploy bar or the build menu, so those drags
// don't reach the world as well. Managers that don't exist yet are skipped, so this may be asked
// early.
bool Controls::IsOverUI(Vector2 position) {
    auto deployBar = CombatInventory::Current();
    auto hud = HudManager::Instance;
    auto camera = Velmo::Game::Instance ? Velmo::Game::Instance->MainCamera() : nullptr;
    return (camera && !camera->Enabled()) ||  // the heroes' stage is seen instead of the world
           Pointers::IsOverInterface() || (deployBar && deployBar->isDragging) ||
           (hud && hud->Build && hud->Build->isDragging) || !Pointers::HitsAt(position).Empty();
}

// Takes a screen position in pixels and ignores its z. The game and its main camera must exist.
static Ray RayUnder(const Vector3& position) {
    return Velmo::Game::Instance->MainCamera()->RayAt({position.x, position.y});
}
static Vector2 Flat(const Vector3& position) { return {position.x, position.y}; }

// The position here is a point in the world, while the handlers below receive pixels and have to
// cast a ray first.
void Controls::ClickWorld(const Vector3& position) {
    auto world = Velmo::Game::Instance->ActiveWorld();
    onEvent.FireEvent("CONTROLS_ON_WORLD_CLICK", New<DataObject>("world", world, "position", position));
}

// ---- What the fingers do

// Something that takes touches itself; the game's controls leave it alone.
static bool TryInteract(const RayHit& hit, const Vector3& position) {
    // True means that the touch is used up and the caller must stop. Only objects tagged as player
    // answer this early; other points of interest wait for the finished tap in TouchPress.
    auto interest = hit.Get<ColliderInterest>();
    if (!interest || hit.object->tag != Tags::Player) return false;
    interest->Interact(position.x, position.y, true);
    return true;
}

void Controls::OnStartPress(int touchCount, int fingerId, Vector3 position) {
    if (IsOverUI(Flat(position))) return;
    RayHit hit = Physics::Raycast(RayUnder(position));
    // Only in battles: at home the camera must follow a finger that rested before it moved.
    if (!hit || TryInteract(hit, position) || !WorldSettingsData::Current().IsDefaultCombat()) return;
    if (!dictMultiFinger.Contains(fingerId)) dictMultiFinger.Set(fingerId, hit.point);
    // A repeated press of a known finger keeps its time, so it can't restart the pause between
    // clicks.
    if (!dictLastUnitSpawnTime.Contains(fingerId)) dictLastUnitSpawnTime.Set(fingerId, -1);
}
void Controls::OnDrag(int touchCount, int fingerId, Vector3 position) {
    if (IsOverUI(Flat(position))) return;
    RayHit hit = Physics::Raycast(RayUnder(position));
    if (!hit || TryInteract(hit, position)) return;
    // Only fingers that began on the world are followed: one that came down on the interface
    // doesn't start to deploy when it slides off it. When this line isn't reached, the last ground
    // point stays in use.
    if (dictMultiFinger.Contains(fingerId)) dictMultiFinger.Set(fingerId, hit.point);
}
void Controls::OnStopPress(int touchCount, int fingerId, Vector3 position) {
    // The finger is forgotten first, so the click of the lift is its last and OnFrame adds none.
    OnDragEnd(touchCount, fingerId, position);
    OnTouchUp(touchCount, position);
}
void Controls::OnDragEnd(int touchCount, int fingerId, Vector3 position) {
    dictMultiFinger.Remove(fingerId);
    dictLastUnitSpawnTime.Remove(fingerId);
}
void Controls::OnClick(int touchCount, int fingerId, Vector3 position) {
    if (!IsOverUI(Flat(position))) OnTouchUp(touchCount, position);
}
// Empties both maps together. OnFrame then returns at once, even if the end of a single finger was
// never reported.
void Controls::OnAllStopPress() {
    dictMultiFinger.Clear();
    dictLastUnitSpawnTime.Clear();
}

void Controls::OnTouchUp(int touchCount, const Vector3& position) {
    if (WorldSettingsData::Current().IsDefaultCombat()) {
        // Only the layers in TouchMask, set in OnCreated, stop this ray, so buildings in front
        // don't catch a click meant for the ground.
        if (RayHit hit = Physics::Raycast(RayUnder(position), WorldClickReach, uint32_t(Layer::Bits::TouchMask)))
            ClickWorld(hit.point);
    } else if (touchCount == 1) {
        TouchPress(position.x, position.y);
    }
}

// ---- A tap outside of battles

// What a tap means: the thing that is in front, or whatever is tagged as an answer to a question.
struct Tapped {
    RayHit hit;
    Ptr<ColliderInterest> interest = nullptr;
    Ptr<ColliderAction> action = nullptr;
    bool isAnswer = false;

    // Needs at least one hit, since the first is taken as the default: if nothing along the ray
    // can respond, its point still tells where the ground was tapped. Hit, interest and action are
    // replaced together, so they always belong to the same object. An answer returns at once, so
    // no later hit can take its place.
    explicit Tapped(const List<RayHit>& hits) : hit(hits.First()) {
        for (auto& each : hits) {
            auto heldInterest = each.Get<ColliderInterest>();
            auto heldAction = each.Get<ColliderAction>();
            isAnswer = each.object->tag == Tags::Validate;
            if (!isAnswer && !heldInterest && !heldAction) continue;
            hit = each;
            interest = heldInterest;
            action = heldAction;
            if (isAnswer) return;
        }
    }
    // An interest whose object has another tag doesn't count, and the tap goes on to select what
    // stands there.
    bool IsPointOfInterest() const {
        if (!interest) return false;
        const std::string& tag = interest->Object()->tag;
        return tag == Tags::FloatingInfo || tag == Tags::Player || tag == Tags::Validate;
    }
};

static void DeselectAll() {
    Velmo::Environment::Deselect(false);
    EventsManager::TellGame("DeselectEmpty");
}

static bool IsPlacingFromShop() {
    auto selected = Velmo::Environment::selected();
    return selected && !selected->IsObstacle() && WorldMoveHolder::IsBuilding();
}

static Ptr<Velmo::Environment> StandingAt(const Vector3& point) {
    auto world = Velmo::Game::Instance->ActiveWorld();
    // Chunks are looked up in the world's own space, so the point is converted first. A missing
    // chunk and an empty one both give null.
    auto cell = world->GetChunk(world->Object()->ToLocal(point), false);
    return cell ? cell->environment() : nullptr;
}
// Accepts null, so the result of StandingAt can be passed on unchecked. The tutorial can forbid
// single kinds: for id 7 it is asked about "Environment/Select/7".
static bool MaySelect(Ptr<Velmo::Environment> environment) {
    return environment && Tutorial::CanInvoke(Format("Environment/Select/{0}", environment->data()->id()));
}

// A part of what stands in the world and may be selected.
struct Touchable {
    Ptr<Velmo::Environment> environment;
    Ptr<engine::MeshRenderer> part;
};

// A coarse choice by bounding boxes, made once per tap. The widened boxes let the one list serve
// the rays beside the finger too, without going through the whole world again. Parts without a
// mesh are dropped here, which SeenAlong relies on. A thing with several parts can appear several
// times.
static List<Touchable> TouchablesNear(const Ray& ray) {
    List<Touchable> near;
    for (auto& environment : Velmo::Game::Instance->ActiveWorld()->environments()) {
        if (!environment || !environment->isPlaced()) continue;
        for (auto* part : environment->Object()->GetAllBelow<engine::MeshRenderer>()) {
            float distance = 0;
            Bounds bounds = part->WorldBounds();
            bounds.extents += Vector3::One;  // a finger is wider than the ray
            if (part->mesh && bounds.Hit(ray, distance) && MaySelect(environment)) near.Add({environment, part});
        }
    }
    return near;
}

// The nearest of them. What lies flat on the ground, like a range, isn't touched, nor are bushes that hang over
// somebody else's ground.
static Ptr<Velmo::Environment> SeenAlong(const Ray& ray, const List<Touchable>& near, float ground) {
    constexpr float Flat = 0.1f;
    Ptr<Velmo::Environment> seen = nullptr;
    float nearest = INFINITY;
    for (auto& [environment, part] : near) {
        float distance = 0;
        // The ray is brought into the mesh's space rather than every triangle into the world's.
        // The distance is then used on the world ray, which holds as long as the direction isn't
        // normalised on the way: at scale 2 it is half as long inside, and the same number fits
        // both.
        auto toMesh = part->Object()->World().Inverse();
        if (!part->mesh->Hit({toMesh.Point(ray.origin), toMesh.Direction(ray.direction)}, distance)) continue;
        Vector3 point = ray.At(distance);
        auto owner = StandingAt(point);
        // With the ground at 0, a hit at 0.05 is skipped and one at 0.3 counts. A part that hangs
        // over a free chunk is still touched, as only another owner rules it out.
        if (distance >= nearest || point.y <= ground + Flat || (owner && owner != environment)) continue;
        nearest = distance;
        seen = environment;
    }
    return seen;
}

// Roofs, towers and trees hide what stands behind them: a tap means what is seen there, then who owns the ground, then
// what is thinner than the finger, like a flag.
static Ptr<Velmo::Environment> MeantBy(Vector2 position, const Vector3& ground) {
    constexpr float Finger = 0.015f;  // half of its width, as a part of the screen's shorter side
    auto rayAt = [](Vector2 pixel) { return RayUnder({pixel.x, pixel.y, 0}); };
    auto near = TouchablesNear(rayAt(position));
    if (auto seen = SeenAlong(rayAt(position), near, ground.y)) return seen;
    auto owner = StandingAt(ground);
    // An owner that may not be selected doesn't end the search, since something thin beside the
    // finger may still be allowed.
    if (MaySelect(owner)) return owner;
    Vector2 screen = SimpleCamera::ScreenSize();
    // On a screen of 1600 by 900 this is 900 * 0.015 = 13.5 pixels.
    float reach = std::min(screen.x, screen.y) * Finger;
    for (int i = 0; i < 16; i++) {
        // Eight directions, 45 degrees apart. With a reach of 13.5, step 2 looks 6.75 pixels along
        // y, and step 10 looks the full 13.5 in the same direction.
        float turn = float(i) * 2 * Pi / 8;  // two rounds, the inner one first
        Vector2 beside = Vector2{std::cos(turn), std::sin(turn)} * (i < 8 ? reach / 2 : reach);
        if (auto seen = SeenAlong(rayAt(position + beside), near, ground.y)) return seen;
    }
    // This can be null or an owner that MaySelect refused, so SelectAt checks for both.
    return owner;
}

void Controls::TouchPress(float x, float y) {
    // Sent before the test for the interface, so listeners also hear of taps that do nothing in
    // the world. The position is in pixels, unlike that of a world click.
    onEvent.FireEvent("CONTROLS_ON_CLICK", New<DataObject>("position", Vector2{x, y}));
    if (IsOverUI({x, y})) return;
    Ray ray = RayUnder({x, y, 0});
    auto hits = Physics::RaycastAll(ray);
    if (hits.Empty()) return DeselectAll();
    Tapped tapped(hits);
    if (IsPlacingFromShop() && !tapped.isAnswer) return;  // bubbles close to the answers wait until those are given
    // The places around the base lead elsewhere, and a layout that is edited would be left behind.
    if (tapped.action && !BuilderManager::IsWorldEditActive()) return tapped.action->Interact();
    if (!tapped.IsPointOfInterest()) return SelectAt({x, y}, tapped.hit.point);
    // Objects tagged as player already answered when the finger came down. A second call here
    // would make one tap count twice, and the tap doesn't select what is behind them either.
    if (tapped.interest->Object()->tag != Tags::Player) tapped.interest->Interact(x, y, true);
}

void Controls::SelectAt(Vector2 position, const Vector3& ground) {
    auto holder = WorldMoveHolder::Instance;
    if (holder && holder->AcceptOnlyDrag) return;
    // Reads the flag and clears it in one step, so exactly one tap is swallowed and the next works
    // again. While only drags are accepted, the line above returns first and the flag stays.
    if (holder && std::exchange(holder->ignoreControlClick, false)) return;
    if (!CurrentWorldIsSelectable()) return;
    // In photo mode a tap anywhere on the world only brings the editor back and selects nothing.
    if (auto editor = BuilderManager::Instance(); BuilderManager::IsWorldEditActive() && editor->isPhotoMode)
        return editor->Show();
    Velmo::EnvironmentOut::onDeselecting.FireEvent({});
    auto environment = MeantBy(position, ground);
    if (!environment) return DeselectAll();
    // A first tap selects. A tap on something already selected, alone or in a group, is handed to
    // the move holder instead.
    if (!environment->isSelected() && !WorldMoveHolder::MultipleSelectionContains(environment))
        return environment->Select(true);
    if (holder && MaySelect(environment)) holder->SoftSelect(environment);
}

// ---- The same for one pointer

void Controls::OnBegin(const Vector3& position) {
    if (IsOverUI(Flat(position))) return;
    // The result isn't needed: for one pointer nothing is stored at the press, and the release
    // decides the rest.
    if (RayHit hit = Physics::Raycast(RayUnder(position))) TryInteract(hit, position);
}
void Controls::OnDrag(const Vector3& position) {
    Vector2 screen = SimpleCamera::ScreenSize();
    // Counts steps rather than events, each a fixed part of the shorter screen side. The last
    // position outlives the release, so a touch that begins elsewhere counts one step without
    // moving. That is why a count of one still passes as a tap. The count stops at 3.
    if (Distance(position, lastDragPosition) >= std::min(screen.x, screen.y) * SimpleCamera::DistPercent) {
        lastDragPosition = position;
        if (timesEnteredWithDifferentVec <= 2) timesEnteredWithDifferentVec++;
    } else if (!_controller->ignoreMapDrag && timesEnteredWithDifferentVec <= 1) {
        // Only calls without a step add to the time. At 0.03 seconds each, the fourth reaches 0.12
        // and turns map dragging off until the release. Unscaled time keeps this the same when the
        // game is slowed or paused.
        timeDragHolding += Time::UnscaledDelta();
        if (timeDragHolding >= 0.1f) _controller->ignoreMapDrag = true;
    }
}
void Controls::OnRelease(const Vector3& position) {
    InputOriginatedOverUI = false;
    timeDragHolding = 0;
    _controller->ignoreMapDrag = false;
    if (auto deployBar = CombatInventory::Current()) deployBar->lastUnitSpawnTime = -1;
    bool isBattle = WorldSettingsData::Current().IsDefaultCombat();
    // In a battle a release after two or more steps was a drag and clicks nothing. The count must
    // be read here before it is reset below.
    if (!isBattle || (timesEnteredWithDifferentVec <= 1 && !IsOverUI(Flat(position)))) OnTouchUp(1, position);
    timesEnteredWithDifferentVec = 0;
}

// ---- Its life

void Controls::OnCreated() {
    BaseBehaviour::OnCreated();
    // The newest one wins: the object of the earlier one is destroyed before the instance is
    // replaced.
    if (Instance) Instance->Object()->Destroy();
    Instance = this;
    Layer::Bits::TouchMask = int(engine::Layers::Mask(engine::Layers::Water));
}
void Controls::OnFirstFrame() {
    BaseBehaviour::OnFirstFrame();
    auto detector = DetectMultiTouch::Instance;
    // Without a detector nothing is bound, and only the handlers for one pointer can be used.
    if (!detector) return;
    using Gesture = void (Controls::*)(int, int, Vector3);
    // The parameter's type chooses between the two OnDrag methods, so the version with three
    // arguments is bound.
    auto hears = [this](Gesture operation) {
        return Bound(this,
                     [this, operation](int count, int finger, Vector3 at) { (this->*operation)(count, finger, at); });
    };
    // Assigned, not added: each callback has one listener, and a new Controls takes the place of
    // the one before it.
    detector->OnStartPress = hears(&Controls::OnStartPress);
    detector->OnStopPress = hears(&Controls::OnStopPress);
    detector->OnDrag = hears(&Controls::OnDrag);
    detector->OnDragEnd = hears(&Controls::OnDragEnd);
    detector->OnClick = hears(&Controls::OnClick);
    detector->OnStopAllPress = Bound(this, [this] { OnAllStopPress(); });
}
void Controls::OnFrame() {
    if (!IsSpawningTroops()) return;
    // Times are taken by reference, so writing to them updates the map.
    for (auto& [finger, time] : dictLastUnitSpawnTime) {
        // The first frame only starts the clock. A finger lifted within the pause therefore clicks
        // once, through its release, and not twice.
        if (time <= -1) {
            time = Time::PreciseUnscaledNow();
        } else if (Time::PreciseUnscaledNow() - time > WorldClickPause) {
            // Counted from now and not from when the click was due, so a long frame gives one
            // click and no burst. A finger first seen at 10.00 clicks in the first frame after
            // 10.15, and the next pause starts at that frame.
            time = Time::PreciseUnscaledNow();
            ClickWorld(dictMultiFinger[finger]);
        }
    }
}
