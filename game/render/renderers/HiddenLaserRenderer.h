/*
 * Holds what a hidden laser tower must remember between calls: whether it is up, its running
 * flicker, its last shot, its sound loop and its last target. Visibility calls and trap states
 * both end in SetShown.
 */
#pragma once
#include "game/combat/presentation/projectiles/ProjectileBase.h"
#include "game/combat/sim/records/Visuals.h"
#include "game/render/renderers/DefenseBuildingRenderer.h"

class AudioEvent;
class CsBaseVisuals;
class CsBuilding;
class MaterialTextureRunner;
class ProjectileBase;
class WorldObject;

// A laser tower that nobody sees before it attacks.
class HiddenLaserRenderer : public DefenseBuildingRenderer {
public:
    using BuildingRenderer::AttackTarget;

    // Its enabled flag also tells whether the tower is up: SetShown compares against it and Idle
    // asks it.
    Ref<Animator> _mainAnimator;
    Ref<ParticleSystem> _blink;
    List<Ref<MaterialTextureRunner>> _textureRunner;
    // The running Flicker, kept so that a new appearance or the building's destruction can stop
    // it.
    Routine _effectRoutine;
    HeldShot lastProjectile;
    Ref<AudioEvent> _laserloop;
    // Compared in SetTrapState, so that the appearing sound plays once for each change into
    // triggered.
    TrapState lastState = TrapState::hidden;
    // The target of the latest combat attack; a different one starts the shooting sounds.
    Ref<CsBaseVisuals> currentTarget;

    void ShowInWorld() { AppearGunner(); }
    void SetForRenderer() { AppearGunner(); }
    void HideCompletely();
    void HideInWorld() { HideCompletely(); }
    void OnRemoveProjectile();
    void Attack();
    void OnAttack();
    void OnReleaseAnim();
    void OnBoostAttack();
    void SetAnimtorTrigger(const std::string& trigger);
    bool isMoveAnimActive() const;
    void InstantIdle();
    void StartShooting();
    void StopShooting();
    void RefreshLaserPosition() {}
    void Fix();

    void Idle() override;
    Vector3 AnimateAttack() override;
    void SetAttackTarget(Ptr<WorldObject> attackTarget, float damage) override;
    void InitForCombat(Ptr<CsBuilding> data) override;
    void SetTrapState(TrapState state) override;
    bool StartsHidden() const override { return true; }
    void OnRemoveBuilding() override;
    void OnBuildingDestroyed() override;
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
    void OnDisabled() override;

private:
    void AppearGunner();
    void SetShown(bool shown);
    void Trigger(const char* name);
    Routine Flicker();
};
