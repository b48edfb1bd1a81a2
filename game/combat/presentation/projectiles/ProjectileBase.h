#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/AbilityRecords.h"
#include "game/combat/sim/records/Visuals.h"

class AudioData;
class AudioEvent;
class Chunk;
class CsBaseVisuals;
class ProjectileAnimate;
class SpriticleData;
class WorldObject;

enum class ProjectileSetupType { basic = 0, advanced = 1 };
enum class ProjectileTargetGroupType {
    None = 0,
    FriendlyAll = 1,
    FriendlyGround = 2,
    FriendlyAir = 3,
    FriendlyCharacters = 4,
    FriendlyBuildings = 5,
    EnemyAll = 6,
    EnemyCharacters = 7,
    EnemyBuildings = 8
};

// Whatever flies from a shooter to a target and lands with an effect, and the effects of hero abilities.
//
//     if (auto* shot = Projectile::New("TURRET_SHOOT"))
//         shot->Initialize(muzzle)->SetCombatTarget(target)->SetTravelTime(0.4f)->Release();
//
// In a simulated battle it only shows what the simulation decided. With an amount and a target of the scene it changes
// hit points there. Pooled ones keep what `Initialize` doesn't reset.
class ProjectileBase : public Component {
public:
    bool releaseIgnoreLookAt = false;
    bool releaseBlockXZRotation = false;
    Ref<ParticleSystem> releaseEffect;
    bool releaseEffectIsSpriticle = false;
    Ref<SpriticleData> ReleaseEffectSpriticle;
    Ref<engine::LineRenderer> preReleaseEffect;  // the aiming line
    bool preReleaseEffectActiveOnRelease = false;
    Ref<SceneObject> impactEffectScale;
    Ref<ProjectileAnimate> animationObject;
    float AnimationDistanceTrigger = 0;
    float animationDelay = 0;
    float DelayMultyplyer = 1;
    bool forceImpactAtTarget = false;
    Ref<AudioData> releaseSoundEffect, preReleaseSoundEffect, impactSoundEffect;
    engine::SoundSwitch projectileSwitch, projectileImpactSwitch;
    ProjectileSetupType projectileSetup = ProjectileSetupType::basic;
    float speed = 1;
    float returnToPoolAfter = 0;  // seconds
    bool hasReleaseEffect = true;
    bool faceImpactEffectToOrigin = true;
    bool faceReleaseEffectToTarget = false;
    float waitForImpact = 0;
    bool hasPreReleaseEffect = false;
    float waitForRelease = 0;  // seconds
    Ref<ParticleSystem> impactEffect;
    Vector3 impactEffectPosOffset;
    Ref<AudioEvent> _audioloop;
    Routine releaseRoutine;
    Ref<WorldObject> _targetWorldObject, _followWorldObject, _initiatorWorldObject;
    Ref<SceneObject> _sourceSceneObject;
    Ref<CsBaseVisuals> _targetCombatObject;
    Ref<Chunk> _chunk;
    ProjectileTargetGroupType _targetGroup = ProjectileTargetGroupType::None;
    Vector3 _targetPosition, _targetPositionForSplashDamage;
    float _distanceToTarget = 0;
    float _travelTime = 1;  // seconds, before it is divided by the speed
    float _effectAmount = 0;
    bool _isCritical = false;
    float _effectRange = 0;
    bool _areaEffect = false;
    bool _halfAreaSplit = false;
    Ref<SceneObject> _releaseFollowPoint;
    bool _showDamage = false;
    std::string _specialText;
    bool _showVisuals = true;
    Ref<WorldObject> _owner;
    int _index = 0;
    Vector3 _followOffset;
    Ref<CsBaseVisuals> _targetbBaseVisuals;
    float _travelSpeed = 0;
    float totalTimeForAction = 0;
    Vector3 _startPos;
    Ref<SceneObject> _pointOfOrigin;
    bool _isShooting = false;
    Routine releaseRoundsCoroutine, disableAndRemoveSlowlyCoroutine;
    Quaternion _missileRotation;
    Ref<ProjectileAnimate> _animationObject;
    float _animationDistance = 0;

    // ---- What the kinds fill
    virtual ProjectileBase* MissileInitialRotation(const Quaternion& rotation);
    virtual ProjectileBase* Initialize(const Vector3& pointOfOrigin);
    virtual ProjectileBase* Initialize(SceneObject* pointOfOrigin);
    virtual void Clear();
    virtual void ClearSounds();
    virtual ProjectileBase* Ready() { return this; }
    virtual ProjectileBase* Release();
    virtual void Stop();
    virtual Routine RunSpecial(Vector3 pos, AbilityInfo info, int index);
    virtual void DealDamage(float damage, WorldObject* target, bool isAbility, bool damageShield);
    virtual void DealHealing(float healing, WorldObject* target, bool isAbility);
    virtual void OnPreRelease();
    virtual void OnRelease();
    virtual void OnImpact();
    virtual void DisableAndRemoveSlowly();
    virtual void DisableAndRemove();

    // ---- Setting it up, in a chain
    ProjectileBase* SetTarget(WorldObject* target);
    ProjectileBase* SetCombatTarget(CsBaseVisuals* obj);
    ProjectileBase* SetTargetBaseVisuals(CsBaseVisuals* obj);
    ProjectileBase* SetTargetPosition(const Vector3& position);
    ProjectileBase* SetTravelTime(float time);
    ProjectileBase* SetEffectAmount(float amount);
    ProjectileBase* SetRange(float effectRange);
    ProjectileBase* SetTargetGroup(ProjectileTargetGroupType group);
    ProjectileBase* SetTargetChunk(Chunk* chunk);
    ProjectileBase* SetOwner(WorldObject* owner);
    ProjectileBase* SetIndex(int index);
    ProjectileBase* SetRoll(bool isCritical);
    ProjectileBase* SetHalfAreaDamage(bool value);
    ProjectileBase* SetShowDamage(bool value);
    ProjectileBase* SetSpecialDamageText(const std::string& textId);
    ProjectileBase* SetSourceSceneObject(SceneObject* source);
    ProjectileBase* SetReleaseFollowPoint(SceneObject* point);
    ProjectileBase* SetImpactForceFocus();
    ProjectileBase* SetImpactEffect(ParticleSystem* effect);
    ProjectileBase* SetFollowObj(WorldObject* followObj, float offX, float offY, float offZ);
    ProjectileBase* SetInitiatorObj(WorldObject* initiatorObj);
    ProjectileBase* SetScale(float scale);
    ProjectileBase* SetImpactScale(float scale) { return this; }
    ProjectileBase* ShowVisuals(bool value);

    float TravelTime() const { return _travelTime / speed; }
    WorldObject* TargetWorldObject() const { return _targetWorldObject; }
    CsBaseVisuals* GetCombatTarget() const { return _targetCombatObject; }
    bool IsShooting() const { return _isShooting; }
    bool ReleaseIsSpriticle() const { return releaseEffectIsSpriticle; }
    bool ReleaseIsNotSpriticle() const { return !releaseEffectIsSpriticle; }
    static bool VFXEnabled();

    void RunAbilityRoutine(const Vector3& pos, const AbilityInfo& data, int index);
    Routine ReleaseRounds();
    Routine ReleaseSingleRound();
    void HidePreReleaseEffect();
    void UpdatePreReleaseEffectPosition();
    void LaunchSpriticle();
    void PlayMiddlewareImpactSound(CsBaseVisuals* target);
    void TryShowDamage(float damage, WorldObject* target);
    List<Ref<WorldObject>> GetWorldObjectsInRange();
    Vector3 GetStartPosition() const;
    Vector3 GetLookDirection(const Vector3& v) const;
    void SafeStopCoroutines();
    void TestTargeting(float range);

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
};

// Takes projectiles from their pools. Null, and said in the log, when there is none of that kind.
struct Projectile {
    static ProjectileBase* New(ProjectileType type);
    static ProjectileBase* New(const std::string& abilityId);  // of an ability, or of a pool
};
