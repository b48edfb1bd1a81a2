#pragma once
#include "game/render/renderers/DefenseBuildingRenderer.h"
#include "game/render/renderers/TrapRenderer.h"

class ObjectAsVFX;
class TransformRotate;

// How defences shoot. In a simulated battle `AttackTarget` turns the gun and lets the shot be seen; on other worlds
// `SetAttackTarget` sends one that hurts.

class TurretRenderer : public DefenseBuildingRenderer {
public:
    using DefenseBuildingRenderer::AttackTarget;
    Ref<ProjectileBase> lastProjectile;

    void FakeAttack(Ptr<WorldObject> target);
    void OnRemoveProjectile();

    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
};

class SniperTowerRenderer : public DefenseBuildingRenderer {
public:
    using DefenseBuildingRenderer::AttackTarget;
    Ref<ProjectileBase> lastProjectile;

    void OnRemoveProjectile();

    Vector3 AnimateAttack() override;
    std::string ProjectileId() const override { return "SNIPER_TOWER_SHOOT"; }
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
    void SetAttackTarget(Ptr<WorldObject> attackTarget, float damage) override;
    void OnTargetDeath(Ptr<CsBaseVisuals> target) override;
};

class MortarRenderer : public DefenseBuildingRenderer {
public:
    using DefenseBuildingRenderer::AttackTarget;

    Ref<SceneObject> targetPointer;
    Ref<ProjectileBase> lastProjectile;
    float _recoilValue = 0.006f;
    Ref<SceneObject> _recoilTransform;

    void SetRecoilTransform();
    void OnRemoveProjectile();
    using DefenseBuildingRenderer::SetAttackTarget;
    void SetAttackTarget(Ptr<WorldObject> attackTarget, float damage, float range,
                         const Vector3& lastKnownTargetPosition);

    Vector3 AnimateAttack() override;
    std::string ProjectileId() const override { return "MORTAR_SHOOT"; }
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
    void OnFirstFrame() override;
};

class FlameTowerRenderer : public DefenseBuildingRenderer {
public:
    using DefenseBuildingRenderer::AttackTarget;
    Ref<ProjectileBase> lastProjectile;
    Ref<CsBaseVisuals> _lastTarget;

    void OnRemoveProjectile();
    void SetAttackTarget(Ptr<WorldObject> attackTarget, float damage, float range,
                         const Vector3& lastKnownTargetPosition);

    Vector3 AnimateAttack() override;
    std::string ProjectileId() const override { return "PLASMA_TOWER_SHOOT"; }
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
    void SetAttackTarget(Ptr<WorldObject> attackTarget, float damage) override;
    void OnTargetDeath(Ptr<CsBaseVisuals> target) override;
};

class AntiAirMissilesRenderer : public DefenseBuildingRenderer {
public:
    using DefenseBuildingRenderer::AttackTarget;

    bool hasRockets = true;
    List<Ref<SceneObject>> _rockets;
    List<Ref<ParticleSystem>> muzzleFlash;
    Ref<ParticleSystem> exclamationMark, impactEffect;
    Ref<ProjectileBase> lastProjectile;
    Ref<CsBaseVisuals> _lastTarget;
    int _rocketIndex = 0;

    bool HasRockets() const { return hasRockets && !_rockets.Empty(); }
    void OnRemoveProjectile();
    void Deploy(Ptr<SceneObject> rocket, Ptr<WorldObject> attackTarget, float damagePerRocket);

    Vector3 AnimateAttack() override;
    std::string ProjectileId() const override { return "AIR_DEFENSE_SHOOT"; }
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
};

class RocketTowerRenderer : public DefenseBuildingRenderer {
public:
    using DefenseBuildingRenderer::AttackTarget;
    Ref<ProjectileBase> lastProjectile;
    bool hasRockets = true;
    List<Ref<SceneObject>> _rockets;
    List<Ref<ParticleSystem>> muzzleFlash;
    int _rocketIndex = 0;

    void OnRemoveProjectile();
    void SetAttackTarget(Ptr<WorldObject> attackTarget, float damage, float range,
                         const Vector3& lastKnownTargetPosition);

    Vector3 AnimateAttack() override;
    std::string ProjectileId() const override { return "ROCKET_TOWER_SHOOT"; }
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
    void SetAttackTarget(Ptr<WorldObject> attackTarget, float damage) override {
        SetAttackTarget(attackTarget, damage, 1, {});
    }
};

class IceTowerRenderer : public DefenseBuildingRenderer {
public:
    using DefenseBuildingRenderer::AttackTarget;
    Ref<ProjectileBase> lastProjectile;

    void OnRemoveProjectile();
    void SetAttackTarget(Ptr<WorldObject> attackTarget, float damage, float range,
                         const Vector3& lastKnownTargetPosition);

    Vector3 AnimateAttack() override;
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

class ExplosvieMineRenderer : public TrapRenderer {};

// Rises and is gone.
class FlyingBombRenderer : public TrapRenderer {
public:
    using TrapRenderer::AttackTarget;

    Ref<Animator> _animator;
    float _flyingHeight = 3.5f;

    void ResetAllState(bool isActiveContent);
    void PlayAnimFlyingBomb(Ptr<CsBuilding> source, Ptr<CsBaseVisuals> target, float attackDelay);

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

    void ToggleDoors(bool state) { _openDoors->SetActive(state); }

    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
};
