/*
 * Declares a launcher, the bullet it copies, and a separate base class for other projectiles. The
 * launcher computes a landing point and a flight time and passes both to the bullet through
 * InitProjectile; from then on the bullet flies and cleans up by itself.
 */
#pragma once
#include "engine/physics/Physics.h"
#include "game/combat/presentation/effects/SmallEffects.h"

class ObjectAsVFX;
class ProjectileScript;

// Shoots bullets that fall in an arc, to look at effects.
class ProjectileLauncher : public Component {
public:
    Ref<ProjectileScript> bullet;
    // Scaled by the height part of the forward direction: pointing level gives no upward speed,
    // pointing straight up gives all of it.
    float YVelocity = 0;
    float distance = 0;
    float speedMultiplier = 1;
    float timer = 0;  // seconds between shots; 0: one shot a call
    GroundImpactVfx GroundImpactVfx_;
    bool firing = false;

    void Fire();
    void Shoot();
    // Solves y + v * t - 5 * t * t = 0 for the later t, with the ground at height 0. From height 0
    // with speed 10 it gives (10 + 10) / 10 = 2 seconds. The 20 and 10 are tied to Gravity in the
    // source file and must change with it.
    static float CalculateTimeToReachGround(float initialYPosition, float initialYVelocity) {
        return (std::sqrt(20 * initialYPosition + initialYVelocity * initialYVelocity) + initialYVelocity) / 10;
    }
};

class ProjectileScript : public engine::ContactListener {
public:
    bool StopOnPlay = true;
    GroundImpactVfx GroundImpactVfx_;
    // True only between the end of the activation delay and the hit that ends the flight.
    bool bulletIsActive = false;
    List<Ref<SceneObject>> impacts;
    List<Ref<ObjectAsVFX>> trailsObjects;
    Vector3 startPosition, endPosition;
    float startUpVector = 0;
    float time = 0;  // seconds of flight
    float speedMultiplier = 0;
    // Seconds flown so far, not a share from 0 to 1.
    float progress = 0;
    bool started = false;

    void InitProjectile(const Vector3& startPosition, const Vector3& endPosition, float startUpVector, float time,
                        float speedMultiplier);
    Vector3 GetPositionWithProgress(float progress) const;
    void ItemsToAdd(const List<Ref<SceneObject>>& list);
    List<Ref<ObjectAsVFX>> AttachObjectsToVfx(Ptr<SceneObject> source);
    Routine RemoveVfx(float duration);
    void OnHit(Ptr<engine::Collider> other);

    void OnFirstFrame() override;
    void OnFixedTick() override;
};

// A base for scripts that fly from a start to an end.
class GameBaseProjectile : public Component {
public:
    // Overriding one of these overloads hides the others in the derived class unless it adds a
    // using declaration.
    virtual Ptr<GameBaseProjectile> Initialize(const Vector3& start, const Vector3& end, float damage,
                                               Ptr<SceneObject> target, float heroRotation);
    virtual Ptr<GameBaseProjectile> Initialize(const Vector3& start, const Vector3& end, float damage,
                                               const List<Ref<SceneObject>>& targets, float range) {
        return this;
    }
    virtual Ptr<GameBaseProjectile> Initialize(const Vector3& start, const Vector3& end, float damage,
                                               const List<Ref<SceneObject>>& targets, float range, float iteration) {
        return this;
    }
    virtual Ptr<GameBaseProjectile> Initialize(const Vector3& start, const Vector3& end, float damage,
                                               Ptr<SceneObject> target) {
        // Goes to the virtual overload with a rotation, so a kind that overrides that one serves
        // this call too.
        return Initialize(start, end, damage, target, 0);
    }
    virtual void Launch() {}
};
