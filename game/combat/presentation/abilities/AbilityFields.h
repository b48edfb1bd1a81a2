#pragma once
#include "game/combat/presentation/projectiles/ProjectileBase.h"

class CsObjCloneField;
class CsObjShield;
class HPBarMesh;

// Hero abilities as they are seen in simulated battles.

// One strike from the sky: the big one, or one of the small ones that follow it.
class Nuke : public ProjectileBase {
public:
    List<Ref<SceneObject>> hitPoints;
    Ref<SceneObject> bigEffect, smallEffect, rangeScaler, flyingParticle;

    void ReleaseBig(const Vector3& pos, float travelTime);
    void ReleaseSmall(const Vector3& pos, float travelTime);
    void Explode(const Vector3& pos, bool big);

    Ptr<ProjectileBase> Release() override;
    Routine RunSpecial(Vector3 pos, AbilityInfo info, int index) override;
};

// What all areas on the ground have in common. Their animation begins with "Default" and ends with the trigger "Hide".
class AbilityArea : public ProjectileBase {
public:
    Ref<Animator> animator;
    Ref<SceneObject> rangeScaler;  // its mesh has the diameter 1
    Ref<AudioEvent> _loop;

    void SetRadius(float radius);
    void Appear();
    void Hide();
    void Say(Ptr<AudioData> sound);
    void StartLoop(Ptr<AudioData> sound);
    void StopLoop();

    void ClearSounds() override;
};

class Rage : public AbilityArea {
public:
    Ref<SceneObject> Targetting;

    Ptr<ProjectileBase> Release() override;
    Routine RunSpecial(Vector3 pos, AbilityInfo info, int index) override;
    void DisableAndRemoveSlowly() override;
};

class HealField : public AbilityArea {
public:
    Ptr<ProjectileBase> Release() override;
    Routine RunSpecial(Vector3 pos, AbilityInfo info, int index) override;
    void DisableAndRemoveSlowly() override;
};

class JumpField : public AbilityArea {
public:
    Ptr<ProjectileBase> Release() override;
    Routine RunSpecial(Vector3 pos, AbilityInfo info, int index) override;
    void DisableAndRemoveSlowly() override;
};

// Stays as long as its object of the simulation can copy units.
class CloneField : public AbilityArea {
public:
    Ref<ParticleSystem> pulseFx;
    Shared<CsObjCloneField> obj;
    bool isDead = false;

    void Clear() override;
    Routine RunSpecial(Vector3 pos, AbilityInfo info, int index) override;
    void DisableAndRemoveSlowly() override;
    void DisableAndRemove() override;
    void OnFrame() override;
};

// Stays as long as its object of the simulation has hit points, and shows them.
class ShieldField : public AbilityArea {
public:
    Ref<WorldObject> baseTarget;
    Shared<CsObjShield> obj;
    Ref<HPBarMesh> healthBar;
    bool isDead = false;

    void Clear() override;
    Routine RunSpecial(Vector3 pos, AbilityInfo info, int index) override;
    void DisableAndRemove() override;
    void OnFrame() override;
};

class TeleportAOE : public AbilityArea {
public:
    Ref<ParticleSystem> _particles, _fog;

    Routine DelayedDamage();

    Ptr<ProjectileBase> Release() override;
    Routine RunSpecial(Vector3 pos, AbilityInfo info, int index) override;
};
