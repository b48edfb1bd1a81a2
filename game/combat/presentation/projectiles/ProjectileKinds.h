#pragma once
#include "game/combat/presentation/projectiles/ProjectileBase.h"

class GameRangeRenderer;

// A beam that flies to the target.
class ProjectileBullet : public ProjectileBase {
public:
    Ref<ParticleSystem> groundFlash, flyBeam, flyBeamEffect;
    Curve flyBeamScale;

    using ProjectileBase::Initialize;
    Ptr<ProjectileBase> Initialize(const Vector3& pointOfOrigin) override;
    void OnRelease() override;
    void OnImpact() override;
};

// A stream of fire from the nozzle to the target.
class ProjectileFlamethrower : public ProjectileBase {
public:
    bool showRangeRenderer = false;
    Ref<GameRangeRenderer> _rangeRenderer;

    using ProjectileBase::Initialize;
    Ptr<ProjectileBase> Initialize(const Vector3& pointOfOrigin) override;
    Ptr<ProjectileBase> Release() override;
    void OnImpact() override;
};

// Lands at once.
class ProjectileHit : public ProjectileBase {
public:
    using ProjectileBase::Initialize;
    Ptr<ProjectileBase> Initialize(const Vector3& pointOfOrigin) override;
    Ptr<ProjectileBase> Release() override;
    void OnImpact() override;
};

class ProjectileLaser : public ProjectileBase {
public:
    Ref<engine::LineRenderer> laserBeamTrail;
    Color startColor, endColor;

    using ProjectileBase::Initialize;
    Ptr<ProjectileBase> Initialize(const Vector3& pointOfOrigin) override;
    void OnRelease() override;
    void OnImpact() override;
};

// Lets everybody in it hit harder for a while.
class ProjectileRageZone : public ProjectileBase {
public:
    Ref<ParticleSystem> payloadEffect;
    List<Ref<WorldObject>> _affectedCharacters;

    using ProjectileBase::Initialize;
    Ptr<ProjectileBase> Initialize(const Vector3& pointOfOrigin) override;
    Ptr<ProjectileBase> Release() override;
    void OnImpact() override;
};

// Carries a visible body along its path.
class ProjectilePayload : public ProjectileBase {
public:
    Ref<SceneObject> projectileObjectHolder, projectileObject, shadow;
    Ref<ParticleSystem> _objectTrail;
    bool showRangeRenderer = false;
    bool archedTrajectory = false;
    bool useEaseTween = true;
    bool disableProjectileObjectOnImpact = true;
    float DelayTimeDisableProjectile = 0;  // seconds
    Vector3 projectileObjectRotationSpeed{1, 1, 1};
    float smoothing = 0;  // the share of the flight in which the body arrives
    bool AirMissile = false;
    Ref<SceneObject> RotateHelper;
    Ref<GameRangeRenderer> _rangeRenderer;

    virtual void OnApplyEffectAmount();

    void MoveProjectile();
    void MoveShadow();

    Ptr<ProjectileBase> Initialize(const Vector3& pointOfOrigin) override;
    Ptr<ProjectileBase> Initialize(Ptr<SceneObject> pointOfOrigin) override;
    void OnRelease() override;
    void OnImpact() override;
};

// A heal pack for one patient.
class ProjectileMedipackThrow : public ProjectilePayload {
public:
    Ref<ParticleSystem> healEffect;

    void OnApplyEffectAmount() override;
};

// A heal pack that heals around it, again and again.
class ProjectileMedpack : public ProjectilePayload {
public:
    Ref<ParticleSystem> healEffect;
    int _cycles = 4;

    void OnImpact() override;
    void OnApplyEffectAmount() override;
};

// A heal pack that falls from the sky.
class ProjecttileMedipackFall : public ProjectilePayload {
public:
    void OnRelease() override;
    void OnApplyEffectAmount() override;
};

// Comes back with what it took.
class ProjectilePhage : public ProjectilePayload {
public:
    float waitForMoveBackDuration = 0;
    Routine _moveBackRoutine;

    using ProjectilePayload::Initialize;
    Ptr<ProjectileBase> Initialize(const Vector3& pointOfOrigin) override;
    void OnImpact() override;
};

// An animated body.
class ProjectileAnimate : public Component {
public:
    Ref<SceneObject> _holder, _animTransform;
    Ref<Animator> _animator;
    float _animSpeed = 1;

    void init();
    void randomRot();
    void randomAnimSet();
    void reset();
};
