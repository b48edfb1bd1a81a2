/*
 * Declares seven hero abilities as kinds of ProjectileBase, so code that holds a projectile can
 * start and release them through the same virtual calls. Each one overrides Release; Emp, Shield
 * and Transcendence also take over the Initialize that starts from a point, as well as
 * DisableAndRemoveSlowly, and have a RunRageEffect coroutine. Shield is the one that carries
 * hitpoints, and so adds methods to set and remove them.
 */
#pragma once
#include "game/combat/presentation/projectiles/ProjectileBase.h"
#include "game/combat/sim/math/int2.h"
#include "game/combat/sim/records/Kinds.h"
#include "game/combat/sim/records/WorldSettingsData.h"

class ParticleGroup;
namespace Velmo {
class Building;
}

// Hero abilities that act on the objects of the scene.

// Switches buildings off.
class Emp : public ProjectileBase {
public:
    Ref<Animator> animator;
    Ref<SceneObject> rangeScaler;
    Routine c;
    List<Ref<Velmo::Building>> buildings;

    Routine RunRageEffect();

    using ProjectileBase::Initialize;
    // An override hides the other overloads of that name in the base, so the using line above has
    // to stay for callers that start the ability in another way. Shield and Transcendence need it
    // for the same reason.
    Ptr<ProjectileBase> Initialize(const Vector3& pointOfOrigin) override;
    Ptr<ProjectileBase> Release() override;
    void DisableAndRemoveSlowly() override;
};

class Shield : public ProjectileBase {
public:
    Ref<Animator> animator;
    Ref<SceneObject> rangeScaler;
    float maxHitpoints = 0;
    float hitpoints = 0;
    Ref<ParticleSystem> shieldConussSystem;
    bool IsActiveAndProtectsUnits = false;
    Color startColor{1, 1, 1, 0.6509804f};
    // Differs from startColor in green and blue alone; the alpha is the same, so a change between
    // the two does not alter how transparent the shield is.
    Color finishColor{1, 0, 0, 0.6509804f};
    bool changedColor = false;
    Routine c;
    int2 regen;
    int regenDelay = 0;
    int canRegen = 0;

    void SetHitpoints(float hPoints);
    void RemoveHitpoints(float hPoints);
    void WorldChanged(const WorldSettingsData& settings);
    Routine RunRageEffect();

    using ProjectileBase::Initialize;
    Ptr<ProjectileBase> Initialize(const Vector3& pointOfOrigin) override;
    Ptr<ProjectileBase> Release() override;
    void DisableAndRemoveSlowly() override;
    void DisableAndRemove() override;
};

class Transcendence : public ProjectileBase {
public:
    Ref<Animator> animator;
    Ref<SceneObject> rangeScaler;
    Routine c;

    Routine RunRageEffect();

    using ProjectileBase::Initialize;
    Ptr<ProjectileBase> Initialize(const Vector3& pointOfOrigin) override;
    Ptr<ProjectileBase> Release() override;
    void DisableAndRemoveSlowly() override;
};

// Sends followers in waves.
class Raid : public ProjectileBase {
public:
    Ref<Animator> animator;
    Ref<SceneObject> rangeScaler;
    Ref<ParticleGroup> particleGroup;

    Routine DelayedSpawn();
    void SpawnSingleUnit(CharacterType unit, const Vector3& spawnPos);

    Ptr<ProjectileBase> Release() override;
};

class Explosives : public ProjectileBase {
public:
    Ref<SceneObject> rangeScaler, flyingParticle;
    Ref<engine::TrailRenderer> rend;
    Ref<SceneObject> MarkObj;
    Routine c;

    // Gives callers a void method: the pointer that Release returns is dropped here.
    void ReleaseTest() { Release(); }

    Ptr<ProjectileBase> Ready() override;
    Ptr<ProjectileBase> Release() override;
};

class HealShot : public ProjectileBase {
public:
    Ref<SceneObject> particleParent;
    Ref<Animator> animator;
    Ref<SceneObject> rangeScaler;

    Ptr<ProjectileBase> Release() override;
};

class WallSmash : public ProjectileBase {
public:
    Ref<Animator> animator;
    Ref<SceneObject> rangeScaler;

    Ptr<ProjectileBase> Release() override;
};
