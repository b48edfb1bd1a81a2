#pragma once
#include "base/Base.h"
#include "engine/scene/SceneObject.h"

namespace engine {
class Mesh;

// What rays hit. A shape stands in its object's space; a height of 0 is fine.
class Collider : public Component {
public:
    bool isTrigger = false;  // contacts are told, see ContactListener; rays hit it all the same

    virtual Bounds LocalBounds() const = 0;
    Bounds WorldBounds() const;
    // The ray is in the object's space; `distance` counts in lengths of its direction.
    virtual bool HitLocal(const Ray& ray, float& distance, Vector3& normal) const = 0;

    void OnEnabled() override;
    void OnDisabled() override;

private:
    friend class Physics;
    int place_ = -1;
    // What WorldBounds last gave, and for which place and shape.
    mutable Bounds world_, shape_;
    mutable uint32_t version_ = 0;
    mutable bool known_ = false;
};

class BoxCollider : public Collider {
public:
    Vector3 center, size = Vector3::One;

    Bounds LocalBounds() const override { return {center, size / 2}; }
    bool HitLocal(const Ray& ray, float& distance, Vector3& normal) const override;
};

class SphereCollider : public Collider {
public:
    Vector3 center;
    float radius = 0.5f;

    Bounds LocalBounds() const override { return {center, Vector3{radius, radius, radius}}; }
    bool HitLocal(const Ray& ray, float& distance, Vector3& normal) const override;
};

class MeshCollider : public Collider {
public:
    Ref<Mesh> mesh;  // none: hit by nothing

    Bounds LocalBounds() const override;
    bool HitLocal(const Ray& ray, float& distance, Vector3& normal) const override;
};
}  // namespace engine
