#pragma once
#include "game/combat/flow/hud/BattleMarkers.h"

class CsObject;

// A small effect made of one flat picture that runs through the frames of its sheet. Taken from `SpriticlePool`.
class Spriticle : public Component {
public:
    using Type = Spriticle_Type;

    Ref<SceneObject> holder;
    Ref<engine::Renderer> mainRenderer;
    Ref<SpriticleData> data;
    float _currentFrame = 0;
    float _duration = 0;  // seconds for all frames
    float _startTime = 0;
    Vector2 _baseSize;
    int use = 0;  // counts up whenever it is taken: who holds an older number holds it no more

    void Init(Ptr<SpriticleData> data);
    void SetType(Type type);
    void OnClear();
    void CustomReturn();

    void OnFrame() override;
};

enum class SpriticleBulletData_BulletTrajectory { Line = 0, Curve = 1 };

// Flies such an effect to its target.
class ParticleBullet : public Component {
public:
    Tween tween;
    float _startTime = 0;
    float _endTime = 0;
    SpriticleBulletData_BulletTrajectory _trajectory{};
    Vector3 _targetPosition;

    void Init(const Vector3& target, float travelTime = 0);
    void StartTween(const Vector3& target, float travelTime, SpriticleBulletData_BulletTrajectory trajectory);

    void OnFrame() override;
};

// A whole shot: a flash at the muzzle, a bullet and its impact, with their sounds.
class SpriticleBulletData : public DataAsset {
public:
    using BulletTrajectory = SpriticleBulletData_BulletTrajectory;

    Ref<ParticleSystem> alternateImpact;
    BulletTrajectory trajectory = BulletTrajectory::Line;
    bool stretchRelease = false;
    bool releaseIsForward = false;  // the flash points at the custom release target
    Ref<AudioData> shoot;
    bool playShootAudioWithoutFx = false;
    Ref<AudioData> hit;
    bool playHitAudioWithoutFx = false;
    engine::SoundSwitch bulletType, weaponType;
    Ref<SpriticleData> release, bullet, impact;

    // Run by the caller. Source and target may be none.
    Routine Spawn(Ref<CsObject> reference, Ref<CsBaseVisuals> csBaseVisuals, Vector3 start, Vector3 target,
                  float travelTime, Vector3 customReleaseTarget = {});
    Ptr<Spriticle> GetReleaseInstance() { return GetInstance(release); }
    static Ptr<Spriticle> GetInstance(Ptr<SpriticleData> data);
    void TempTween(Ptr<Spriticle> projectile, const Vector3& target, float travelTime);
};
