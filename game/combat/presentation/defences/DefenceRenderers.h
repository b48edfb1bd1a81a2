/*
 * Declares the visible side of the base's defences: guns that launch shots, throwers that spray
 * from a child of their model, traps, and a building that sends defenders. The shooting classes
 * share one slot for the latest shot, which a launch fills and a removal stops. There are two ways
 * in: the `AttackTarget` routine, which gets its timings from the caller, and the
 * `SetAttackTarget` overloads, which carry damage and sometimes a range and a last known position.
 * The rocket classes add a list of rockets and an index that moves through it from shot to shot.
 */
#pragma once
#include "game/combat/presentation/projectiles/ProjectileBase.h"
#include "game/render/renderers/DefenseBuildingRenderer.h"
#include "game/render/renderers/TrapRenderer.h"

// Forward declarations are enough here because the classes below hold these types through Ref.
// ThrowerReferencesBase has a field with the very name of this type, so the type must be written
// with a leading :: there.
class ObjectAsVFX;
class TransformRotate;

// How defences shoot. In a simulated battle `AttackTarget` turns the gun and lets the shot be seen; on other worlds
// `SetAttackTarget` sends one that hurts.
class ShootingRenderer : public DefenseBuildingRenderer {
public:
    using DefenseBuildingRenderer::AttackTarget;
    // Holds the latest shot only. Launch overwrites it, so OnRemoveProjectile does not reach a
    // shot launched earlier.
    HeldShot lastProjectile;

    virtual void OnRemoveProjectile() { lastProjectile.Stop(); }

    // By default nothing is animated and the shot starts at the spawn point. A gun whose shot
    // starts elsewhere overrides this, as the missile battery does.
    Vector3 AnimateAttack() override { return SpawnPoint(); }

protected:
    // The shot is dereferenced unchecked, so callers must pass one that exists.
    void Launch(Ptr<ProjectileBase> shot) { lastProjectile = shot->Release(); }
    // A shot that hurts all around the target, or around where it was seen last.
    void ShootAtGround(Ptr<WorldObject> target, const Vector3& lastSeen, float delay, float damage, float range);
};

// It names no projectile of its own, so the inherited ProjectileId applies; the test expects that
// to give TURRET_SHOOT.
class TurretRenderer : public ShootingRenderer {
public:
    using ShootingRenderer::AttackTarget;

    void FakeAttack(Ptr<WorldObject> target);  // does no harm

    // The caller gets a Routine and hands it to StartRoutine, as the test does. The arguments come
    // by value, since a reference could dangle once the caller has moved on.
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
};

class SniperTowerRenderer : public ShootingRenderer {
public:
    using ShootingRenderer::AttackTarget;

    std::string ProjectileId() const override { return "SNIPER_TOWER_SHOOT"; }
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
    void SetAttackTarget(Ptr<WorldObject> attackTarget, float damage) override;
    void OnTargetDeath(Ptr<CsBaseVisuals> target) override;
};

class MortarRenderer : public ShootingRenderer {
public:
    using ShootingRenderer::AttackTarget;
    using ShootingRenderer::SetAttackTarget;

    Ref<SceneObject> targetPointer;  // on the ground where it aims
    float _recoilValue = 0.006f;
    Ref<SceneObject> _recoilTransform;

    void SetRecoilTransform();
    // A function of this name hides the inherited two-argument form, so the second using line
    // above is what keeps that form callable on a mortar.
    void SetAttackTarget(Ptr<WorldObject> attackTarget, float damage, float range,
                         const Vector3& lastKnownTargetPosition);

    std::string ProjectileId() const override { return "MORTAR_SHOOT"; }
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
    void OnFirstFrame() override;
};

class FlameTowerRenderer : public ShootingRenderer {
public:
    using ShootingRenderer::AttackTarget;
    Ref<CsBaseVisuals> _lastTarget;
    float nextSound = 0;  // engine time

    void SetAttackTarget(Ptr<WorldObject> attackTarget, float damage, float range,
                         const Vector3& lastKnownTargetPosition);

    void OnRemoveProjectile() override;
    // A simulated attack leaves lastProjectile empty: the test expects no shot from this tower and
    // watches the `_started` flag of its thrower instead.
    std::string ProjectileId() const override { return "PLASMA_TOWER_SHOOT"; }
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
    // Callers that know neither range nor last position end up here: the range becomes 1 and the
    // position a default Vector3, not the place of the target.
    void SetAttackTarget(Ptr<WorldObject> attackTarget, float damage) override {
        SetAttackTarget(attackTarget, damage, 1, {});
    }
    // Only the death of its own target may end the fire. The test reports another target's death
    // first and expects the flame to burn on.
    void OnTargetDeath(Ptr<CsBaseVisuals> target) override;
};

// Shoots its rockets one after the other; each is back after a while.
class RocketRenderer : public ShootingRenderer {
public:
    bool hasRockets = true;
    List<Ref<SceneObject>> _rockets;
    List<Ref<ParticleSystem>> muzzleFlash;
    // Counts from 0. With the six rockets of missile-battery_3, three shots empty places 0, 1 and
    // 2 and leave 3 loaded.
    int _rocketIndex = 0;

    // Both conditions matter: the flag starts out true, so a model without any rockets is caught
    // by the empty list alone.
    bool HasRockets() const { return hasRockets && !_rockets.Empty(); }

protected:
    Ptr<SceneObject> Rocket() const;  // whose turn it is
    Vector3 RocketPosition() const;
    void Fire(Ptr<ProjectileBase> shot, float reloadTime);
};

class AntiAirMissilesRenderer : public RocketRenderer {
public:
    using RocketRenderer::AttackTarget;

    Ref<ParticleSystem> exclamationMark;  // it has a new target
    Ref<ParticleSystem> impactEffect;
    Ref<CsBaseVisuals> _lastTarget;

    void Deploy(Ptr<SceneObject> rocket, Ptr<WorldObject> attackTarget, float damagePerRocket);
    // Levels below 3 use the plain id and all others the one with the suffix: 2 gives
    // AIR_DEFENSE_SHOOT, 3 gives AIR_DEFENSE_SHOOT_1. A prefab must exist under both ids.
    std::string ProjectileIdOf(int level) const { return ProjectileId() + (level < 3 ? "" : "_1"); }

    Vector3 AnimateAttack() override;
    std::string ProjectileId() const override { return "AIR_DEFENSE_SHOOT"; }
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
};

class RocketTowerRenderer : public RocketRenderer {
public:
    using RocketRenderer::AttackTarget;

    void SetAttackTarget(Ptr<WorldObject> attackTarget, float damage, float range,
                         const Vector3& lastKnownTargetPosition);

    std::string ProjectileId() const override { return "ROCKET_TOWER_SHOOT"; }
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
    // Same defaults as for the flame tower: range 1 and a default position.
    void SetAttackTarget(Ptr<WorldObject> attackTarget, float damage) override {
        SetAttackTarget(attackTarget, damage, 1, {});
    }
};

class IceTowerRenderer : public ShootingRenderer {
public:
    using ShootingRenderer::AttackTarget;

    void SetAttackTarget(Ptr<WorldObject> attackTarget, float damage, float range,
                         const Vector3& lastKnownTargetPosition);

    std::string ProjectileId() const override { return "ICE_TOWER"; }
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
    void SetAttackTarget(Ptr<WorldObject> attackTarget, float damage) override {
        SetAttackTarget(attackTarget, damage, 1, {});
    }
};

// What a thrower throws; on its model's child "Flamethrower".
class ThrowerReferencesBase : public Component {
public:
    ::Ref<::ObjectAsVFX> ObjectAsVFX;

    virtual void Hide();
    virtual void Throw(Ptr<CsBaseVisuals> target);

    void OnEnabled() override;
};
class ThrowerReferencesFlameTower : public ThrowerReferencesBase {
public:
    // True while the flame burns. Each attack keeps it so for two more seconds, and the death of
    // the target ends it early.
    bool _started = false;

    void Hide() override;
    void Throw(Ptr<CsBaseVisuals> target) override;
};
class ThrowerReferencesIceTower : public ThrowerReferencesBase {
public:
    float duration = 1;  // seconds
    Ref<ParticleSystem> ps_ShootEffect;
    bool shouldClearParticleOnThrown = true;

    void Hide() override;
    void Throw(Ptr<CsBaseVisuals> target) override;
};

// Adds nothing to TrapRenderer; it is merely a type of its own.
class ExplosvieMineRenderer : public TrapRenderer {};

// Rises and is gone.
class FlyingBombRenderer : public TrapRenderer {
public:
    using TrapRenderer::AttackTarget;

    Ref<Animator> _animator;
    float _flyingHeight = 3.5f;

    void ResetAllState(bool isActiveContent);
    void PlayAnimFlyingBomb(Ptr<CsBuilding> source, Ptr<CsBaseVisuals> target, float attackDelay);

    // The blast height is read from the field, so a model that sets another flying height moves
    // its blast along with it.
    float BlastHeight() const override { return _flyingHeight; }
    void SetTrapState(TrapState state) override;
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
};

// Turns its rotor and blinks when it sends defenders.
class SomeDefenseBuildingRenderer : public DefenseBuildingRenderer {
public:
    using DefenseBuildingRenderer::AttackTarget;

    Ref<SceneObject> _openDoors;
    Ref<engine::Renderer> blinker;
    Ref<TransformRotate> rotor;
    Color blinkerColor{1, 0, 0, 1};

    // A model without doors leaves the reference null, and the call then does nothing.
    void ToggleDoors(bool state) {
        if (_openDoors) _openDoors->SetActive(state);
    }

    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
};
