#pragma once
#include "base/Base.h"
#include "engine/physics/Collider.h"

namespace engine {
// One thing that a ray met. A miss is false: `if (RayHit hit = Physics::Raycast(ray))`.
struct RayHit {
    Ref<SceneObject> object;
    Ref<Collider> collider;
    Vector3 point, normal;
    float distance = 0;
    Bounds bounds;  // of the collider, in the world

    explicit operator bool() const { return object != nullptr; }
    template <class T>
    Ptr<T> Get() const {  // a component of the hit object
        return object ? object->template Get<T>() : nullptr;
    }
};

class Physics {
public:
    // The nearest collider that the ray meets. A ray that starts inside a shape doesn't hit it.
    static RayHit Raycast(const Ray& ray, float length = INFINITY, uint32_t layers = Layers::All);
    // All of them, the farthest first: who keeps the last marker found has the nearest one, and the ground stays the
    // fallback.
    static List<RayHit> RaycastAll(const Ray& ray, float length = INFINITY, uint32_t layers = Layers::All);
    static List<Collider*> Overlapping(const Bounds& bounds, uint32_t layers = Layers::All);
    static void Step();  // tells the contacts; each fixed tick does it

private:
    friend class Collider;
    static std::vector<Collider*>& All();
};

// Hears what its own object's collider touches: bounds against bounds, once per fixed tick. Only pairs with such a
// listener cost anything. Triggers and solid contacts are told apart by Collider::isTrigger of either side.
class ContactListener : public Component {
public:
    Event<Ptr<Collider>> OnContactEnter, OnContactStay, OnContactExit;
    Event<Ptr<Collider>> OnTriggerEnter, OnTriggerStay, OnTriggerExit;

    void OnEnabled() override;
    void OnDisabled() override;

private:
    friend class Physics;
    void Look();
    struct Touch {
        Ref<Collider> collider;
        bool trigger;
    };
    std::vector<Touch> touching_;
};
}  // namespace engine
