/*
 * Answers ray and overlap queries over the enabled colliders and tells listeners what they touch.
 * Colliders enter and leave one flat list as they are enabled and disabled, and the queries walk
 * it whole. A ray is tried against the world bounds first and only then, moved into the object's
 * space, against the shape. On fixed ticks Step lets the enabled listeners compare bounds with
 * Overlapping and raise events from the difference to their last look.
 */
#include "engine/physics/Physics.h"

#include "engine/draw/Mesh.h"
#include "engine/scene/App.h"

namespace engine {
namespace {
// Plain pointers that own nothing: OnEnabled adds a listener and OnDisabled must take it out
// again.
std::vector<ContactListener*> listeners;
AT_START {
    App::AddStep(FrameStep::FixedTick, [] { Physics::Step(); });
};
}  // namespace

std::vector<Collider*>& Physics::All() {
    // Made on first use, so it exists however early a collider asks for it.
    static std::vector<Collider*> all;
    return all;
}

// ---- Shapes -------------------------------------------------------------------------------------------------------

void Collider::OnEnabled() {
    place_ = int(Physics::All().size());
    Physics::All().push_back(this);
}

void Collider::OnDisabled() {
    auto& all = Physics::All();
    // The last collider fills the gap, so leaving costs the same however long the list is, but the
    // order changes. Setting place_ to -1 has to come last, as the last collider may be this one.
    all[size_t(place_)] = all.back();
    all[size_t(place_)]->place_ = place_;
    all.pop_back();
    place_ = -1;
}

Bounds Collider::WorldBounds() const {
    Bounds shape = LocalBounds();
    uint32_t version = Object()->PlaceVersion();
    // The shape is compared as well as the version, because center, size, radius and mesh can be
    // changed directly without moving the object. known_ covers the first call, when version_ is
    // still 0.
    if (known_ && version == version_ && shape == shape_) return world_;
    known_ = true;
    version_ = version;
    shape_ = shape;
    const Matrix4& place = Object()->World();
    Vector3 center = place.Point(shape.center), reach;
    // Each half side is turned into the world by itself and the absolute parts are added up. Half
    // sides of 1 turned by 45 degrees about y reach 0.71 + 0.71 = 1.41 along x.
    for (int axis = 0; axis < 3; axis++) {
        Vector3 side;
        (&side.x)[axis] = (&shape.extents.x)[axis];
        side = place.Direction(side);
        reach += {std::fabs(side.x), std::fabs(side.y), std::fabs(side.z)};
    }
    return world_ = {center, reach};
}

bool BoxCollider::HitLocal(const Ray& ray, float& distance, Vector3& normal) const {
    Bounds box = LocalBounds();
    // A negative size gives negative extents; the larger of both signs makes them positive.
    box.extents = Max(box.extents, -box.extents);
    if (!box.Hit(ray, distance) || (distance == 0 && box.Contains(ray.origin))) return false;
    // The side that was hit is the one that the point lies nearest to.
    Vector3 way = ray.At(distance) - box.center;
    float nearest = INFINITY;
    for (int axis = 0; axis < 3; axis++) {
        float away = (&way.x)[axis], gap = std::fabs(std::fabs(away) - (&box.extents.x)[axis]);
        // With half sides of 1 and a hit at (-1, 0.2, 0.3) the gaps are 0, 0.8 and 0.7, so x wins
        // and the normal points against the ray. An axis along which the ray doesn't move can't be
        // the one it entered by.
        if (gap >= nearest || (&ray.direction.x)[axis] == 0) continue;
        nearest = gap;
        normal = {};
        (&normal.x)[axis] = (&ray.direction.x)[axis] > 0 ? -1.0f : 1.0f;
    }
    return true;
}

bool SphereCollider::HitLocal(const Ray& ray, float& distance, Vector3& normal) const {
    // Solves the quadratic with half of its middle term, for a direction of any length. Radius
    // 0.5, origin (0, 0, -5) and direction (0, 0, 2) give a = 4, b = -10, c = 24.75, inner = 1 and
    // a distance of 2.25, which is 4.5 units.
    Vector3 way = ray.origin - center;
    float a = ray.direction.SquaredLength(), b = Dot(way, ray.direction), c = way.SquaredLength() - radius * radius;
    float inner = b * b - a * c;
    // In order: the ray starts inside, passes by, heads away, or has no direction to divide by.
    if (c < 0 || inner < 0 || b > 0 || a == 0) return false;
    distance = (-b - std::sqrt(inner)) / a;
    normal = (ray.At(distance) - center).Normalized();
    return true;
}

Bounds MeshCollider::LocalBounds() const { return mesh ? mesh->GetBounds() : Bounds(); }

bool MeshCollider::HitLocal(const Ray& ray, float& distance, Vector3& normal) const {
    if (!mesh || !mesh->Hit(ray, distance)) return false;
    // Faces back along the ray, whatever the slope of the surface.
    normal = -ray.direction.Normalized();
    return true;
}

// ---- Rays ---------------------------------------------------------------------------------------------------------

template <class Found>
static void ForEachHit(Ray ray, float length, uint32_t layers, const std::vector<Collider*>& all, Found found) {
    // With a direction of length 1, distances are world units and can be compared with length.
    ray.direction = ray.direction.Normalized();
    if (ray.direction == Vector3()) return;
    for (auto* collider : all) {
        Ptr<SceneObject> object = collider->Object();
        if (!(layers & Layers::Mask(object->Layer())) || !collider->IsAlive()) continue;
        RayHit hit;
        hit.bounds = collider->WorldBounds();
        // Grown a little so that rounding doesn't lose a flat shape, whose bounds have no
        // thickness.
        Bounds around{hit.bounds.center, hit.bounds.extents + Vector3{1e-4f, 1e-4f, 1e-4f}};
        if (!around.Hit(ray, hit.distance) || hit.distance > length) continue;
        Matrix4 toLocal = object->World().Inverse();
        // The local direction must not be normalized: its changed length keeps distance the same
        // in both spaces. For a unit box scaled by 2, a ray from x = -5 starts at -2.5 with a step
        // of 0.5 and meets the side at -0.5 after 4, just as in the world.
        Ray local{toLocal.Point(ray.origin), toLocal.Direction(ray.direction)};
        // The length is checked again because the shape can lie farther along the ray than its
        // bounds.
        if (!collider->HitLocal(local, hit.distance, hit.normal) || hit.distance > length) continue;
        hit.object = object;
        hit.collider = collider;
        hit.point = ray.At(hit.distance);
        // Normals go through the transposed inverse, which keeps them upright on the surface under
        // uneven scaling.
        hit.normal = toLocal.Transposed().Direction(hit.normal).Normalized();
        found(std::move(hit));
    }
}

RayHit Physics::Raycast(const Ray& ray, float length, uint32_t layers) {
    RayHit nearest;
    ForEachHit(ray, length, layers, All(), [&](RayHit hit) {
        // Of equally near hits the one earlier in the list stays.
        if (!nearest || hit.distance < nearest.distance) nearest = std::move(hit);
    });
    return nearest;
}

List<RayHit> Physics::RaycastAll(const Ray& ray, float length, uint32_t layers) {
    List<RayHit> hits;
    ForEachHit(ray, length, layers, All(), [&](RayHit hit) { hits.Add(std::move(hit)); });
    hits.Sort([](const RayHit& a, const RayHit& b) { return a.distance > b.distance; });
    return hits;
}

List<Collider*> Physics::Overlapping(const Bounds& bounds, uint32_t layers) {
    List<Collider*> found;
    // Compares bounds only, so something near the corner of a sphere's bounds counts as
    // overlapping.
    for (auto* collider : All())
        if ((layers & Layers::Mask(collider->Object()->Layer())) && collider->WorldBounds().Overlaps(bounds))
            found.Add(collider);
    return found;
}

// ---- Contacts -----------------------------------------------------------------------------------------------------

void Physics::Step() {
    // Handlers may enable or disable listeners meanwhile. The copy keeps the loop intact, the
    // search skips those that have left, and new ones wait for the next tick.
    auto now = listeners;
    for (auto* listener : now)
        if (std::find(listeners.begin(), listeners.end(), listener) != listeners.end()) listener->Look();
}

void ContactListener::OnEnabled() { listeners.push_back(this); }
void ContactListener::OnDisabled() {
    std::erase(listeners, this);
    touching_.clear();
}

void ContactListener::Look() {
    std::vector<Touch> now;
    for (auto* own : Object()->GetAll<Collider>()) {
        if (!own->IsActive()) continue;
        for (auto* other : Physics::Overlapping(own->WorldBounds())) {
            // A collider touched by several of the object's own is listed once, with the trigger
            // state of the first pair found.
            bool known = std::any_of(now.begin(), now.end(), [&](auto& touch) { return touch.collider == other; });
            if (other->Object() != Object() && !known) now.push_back({other, own->isTrigger || other->isTrigger});
        }
    }
    // The new state is stored before any event, and the loops use local lists, so a handler that
    // disables this listener and clears touching_ doesn't disturb them.
    auto before = std::exchange(touching_, now);
    auto in = [](const std::vector<Touch>& list, const Touch& touch) {
        return std::any_of(list.begin(), list.end(), [&](auto& other) { return other.collider == touch.collider; });
    };
    for (auto& touch : now)
        if (!in(before, touch))
            (touch.trigger ? OnTriggerEnter : OnContactEnter).Raise(touch.collider);
        else
            (touch.trigger ? OnTriggerStay : OnContactStay).Raise(touch.collider);
    // An entry whose collider is gone by now ends without an exit event.
    for (auto& touch : before)
        if (touch.collider && !in(now, touch)) (touch.trigger ? OnTriggerExit : OnContactExit).Raise(touch.collider);
}
}  // namespace engine

using namespace engine;
// Places, remembered bounds and current touches are left out: OnEnabled, WorldBounds and Look
// build them anew.
FIELDS(Collider, BASE(Component), isTrigger)
FIELDS(BoxCollider, BASE(Collider), center, size)
FIELDS(SphereCollider, BASE(Collider), center, radius)
FIELDS(MeshCollider, BASE(Collider), mesh)
FIELDS(ContactListener, BASE(Component))
