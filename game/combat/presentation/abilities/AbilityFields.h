#pragma once
#include "game/combat/presentation/projectiles/ProjectileBase.h"

class CsHero;
class CsObjCloneField;
class CsObjShield;
class HPBarMesh;

// Hero abilities of simulated battles, as they are seen.

class Nuke : public ProjectileBase {
public:
    List<Ref<SceneObject>> hitPoints;
    Ref<SceneObject> bigEffect, smallEffect, rangeScaler, flyingParticle;

    void ReleaseBig(const Vector3& pos, float travelTime);
    void ReleaseSmall(const Vector3& pos, float travelTime);
    void Explode(const Vector3& pos, bool big);
    void ReleaseTest() { Release(); }

    Ptr<ProjectileBase> Release() override;
    Routine RunSpecial(Vector3 pos, AbilityInfo info, int index) override;
};

class Rage : public ProjectileBase {
public:
    Ref<SceneObject> Targetting;
    Ref<Animator> animator;
    Ref<SceneObject> rangeScaler;
    Ref<AudioEvent> _rageloop;
    Routine c;
    Ref<CsHero> hero;
    int bonusRate = 0, bonusSpeed = 0, bonusSize = 0;

    void ClearSounds() override;
    Ptr<ProjectileBase> Release() override;
    Routine RunSpecial(Vector3 pos, AbilityInfo info, int index) override;
    void DisableAndRemoveSlowly() override;
};

class HealField : public ProjectileBase {
public:
    Ref<Animator> animator;
    Ref<SceneObject> rangeScaler;
    Ref<AudioEvent> _healloop;

    void ClearSounds() override;
    Ptr<ProjectileBase> Release() override;
    Routine RunSpecial(Vector3 pos, AbilityInfo info, int index) override;
    void DisableAndRemoveSlowly() override;
};

class JumpField : public ProjectileBase {
public:
    Ref<Animator> animator;
    Ref<SceneObject> rangeScaler;
    Ref<AudioEvent> _healloop;

    void ClearSounds() override;
    Ptr<ProjectileBase> Release() override;
    Routine RunSpecial(Vector3 pos, AbilityInfo info, int index) override;
    void DisableAndRemoveSlowly() override;
};

class CloneField : public ProjectileBase {
public:
    Ref<Animator> animator;
    Ref<SceneObject> rangeScaler;
    Ref<ParticleSystem> pulseFx;
    Shared<CsObjCloneField> obj;
    Ref<AudioEvent> _cloneLoop;
    bool isDead = false;

    void Clear() override;
    void ClearSounds() override;
    Routine RunSpecial(Vector3 pos, AbilityInfo info, int index) override;
    void DisableAndRemoveSlowly() override;
    void DisableAndRemove() override;
    void OnFrame() override;
};

class ShieldField : public ProjectileBase {
public:
    Ref<Animator> animator;
    Ref<SceneObject> rangeScaler;
    Ref<WorldObject> baseTarget;
    Ref<AudioEvent> _healloop;
    Shared<CsObjShield> obj;
    Ref<HPBarMesh> healthBar;
    int cachedHealth = -1;
    bool isDead = false;

    void Clear() override;
    void ClearSounds() override;
    Routine RunSpecial(Vector3 pos, AbilityInfo info, int index) override;
    void DisableAndRemove() override;
    void OnFrame() override;
};

class TeleportAOE : public ProjectileBase {
public:
    Ref<Animator> animator;
    Ref<SceneObject> rangeScaler;
    Ref<ParticleSystem> _particles, _fog;

    Routine DelayedDamage();

    Ptr<ProjectileBase> Release() override;
    Routine RunSpecial(Vector3 pos, AbilityInfo info, int index) override;
};
