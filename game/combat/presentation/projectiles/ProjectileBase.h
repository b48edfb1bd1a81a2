/*
 * Holds what a shot needs between leaving its pool and landing: effects and sounds, where it
 * starts, whom it hits, how hard and how wide. A caller takes one through Projectile, calls
 * Initialize, fills the fields with chained setters and then calls Release; the kinds read those
 * fields back in Release, OnRelease and OnImpact. Whatever a setter changes has to be in place
 * before Release, since some kinds land within that very call. A shooter that may want to stop the
 * shot later keeps it in a HeldShot instead of a bare pointer.
 */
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
// Consecutive values, not bit flags, so groups can't be combined: FriendlyAll | FriendlyGround
// would be 3, which is FriendlyAir.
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
//     if (auto shot = Projectile::New("TURRET_SHOOT"))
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
    // With this set, the laser ends its beam where the combat target is at impact, not at the
    // position aimed at on release.
    bool forceImpactAtTarget = false;
    Ref<AudioData> releaseSoundEffect, preReleaseSoundEffect, impactSoundEffect;
    engine::SoundSwitch projectileSwitch, projectileImpactSwitch;
    engine::SoundEvent impactSound;  // of explosions
    ProjectileSetupType projectileSetup = ProjectileSetupType::basic;
    // A divisor of the travel time, not a distance per second: 2 halves the flight.
    float speed = 1;
    // Flamethrower, blow and rage zone count this from their impact. For the rage zone it is also
    // how long the changed damage lasts.
    float returnToPoolAfter = 0;  // seconds
    bool hasReleaseEffect = true;
    bool faceImpactEffectToOrigin = true;
    bool faceReleaseEffectToTarget = false;
    float waitForImpact = 0;
    bool hasPreReleaseEffect = false;
    float waitForRelease = 0;  // seconds
    Ref<ParticleSystem> impactEffect, _ownImpactEffect;
    Vector3 impactEffectPosOffset;
    Ref<AudioEvent> _audioloop;
    Routine releaseRoutine;
    Ref<WorldObject> _targetWorldObject, _followWorldObject, _initiatorWorldObject;
    Ref<SceneObject> _sourceSceneObject;
    Ref<CsBaseVisuals> _targetCombatObject;
    Ref<Chunk> _chunk;
    ProjectileTargetGroupType _targetGroup = ProjectileTargetGroupType::None;
    // The flying bodies and beams head for _targetPosition as it was when their tweens started, so
    // a target that moves afterwards isn't followed.
    Vector3 _targetPosition, _targetPositionForSplashDamage;
    float _distanceToTarget = 0;
    float _travelTime = 1;  // seconds, before it is divided by the speed
    // An amount of damage or healing, but for the rage zone a factor: 1.5 turns a damage of 20
    // into 30.
    float _effectAmount = 0;
    bool _isCritical = false;
    float _effectRange = 0;
    bool _areaEffect = false;
    // Counts only together with _areaEffect, and only for payloads that keep the basic
    // OnApplyEffectAmount. The target then takes the full amount and the others in range half of
    // it, such as 100 and 50.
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
    Routine disableAndRemoveSlowlyCoroutine;
    Quaternion _missileRotation;
    Ref<ProjectileAnimate> _animationObject;
    // On a way shorter than this the body skips the half second of animation and flies off at
    // once.
    float _animationDistance = 0;
    int _uses = 0;  // how many shots it has behind it

    // ---- What the kinds fill
    virtual Ptr<ProjectileBase> MissileInitialRotation(const Quaternion& rotation);
    // A kind that overrides just one of the two Initialize overloads hides the other from its
    // callers, so it needs a using declaration to bring it back.
    virtual Ptr<ProjectileBase> Initialize(const Vector3& pointOfOrigin);
    virtual Ptr<ProjectileBase> Initialize(Ptr<SceneObject> pointOfOrigin);
    virtual void Clear();
    virtual void ClearSounds();
    virtual Ptr<ProjectileBase> Ready() { return this; }
    // Kinds without a flight override this and call OnImpact from inside, so the damage may
    // already be dealt when it returns.
    virtual Ptr<ProjectileBase> Release();
    virtual void Stop();
    virtual Routine RunSpecial(Vector3 pos, AbilityInfo info, int index);
    virtual void DealDamage(float damage, Ptr<WorldObject> target, bool isAbility, bool damageShield);
    virtual void DealHealing(float healing, Ptr<WorldObject> target, bool isAbility);
    virtual void OnPreRelease();
    virtual void OnRelease();
    virtual void OnImpact();
    virtual void DisableAndRemoveSlowly();
    virtual void DisableAndRemove();

    // ---- Setting it up, in a chain
    Ptr<ProjectileBase> SetTarget(Ptr<WorldObject> target);
    Ptr<ProjectileBase> SetCombatTarget(Ptr<CsBaseVisuals> obj);
    Ptr<ProjectileBase> SetTargetBaseVisuals(Ptr<CsBaseVisuals> obj);
    Ptr<ProjectileBase> SetTargetPosition(const Vector3& position);
    Ptr<ProjectileBase> SetTravelTime(float time) { return Set(_travelTime, time); }
    Ptr<ProjectileBase> SetEffectAmount(float amount) { return Set(_effectAmount, amount); }
    Ptr<ProjectileBase> SetRange(float effectRange);
    Ptr<ProjectileBase> SetTargetGroup(ProjectileTargetGroupType group) { return Set(_targetGroup, group); }
    Ptr<ProjectileBase> SetTargetChunk(Ptr<Chunk> chunk);
    Ptr<ProjectileBase> SetOwner(Ptr<WorldObject> owner);
    Ptr<ProjectileBase> SetIndex(int index) { return Set(_index, index); }
    Ptr<ProjectileBase> SetRoll(bool isCritical) { return Set(_isCritical, isCritical); }
    Ptr<ProjectileBase> SetHalfAreaDamage(bool value) { return Set(_halfAreaSplit, value); }
    Ptr<ProjectileBase> SetShowDamage(bool value) { return Set(_showDamage, value); }
    Ptr<ProjectileBase> SetSpecialDamageText(const std::string& textId) { return Set(_specialText, textId); }
    Ptr<ProjectileBase> SetSourceSceneObject(Ptr<SceneObject> source) { return Set(_sourceSceneObject, source); }
    Ptr<ProjectileBase> SetReleaseFollowPoint(Ptr<SceneObject> point) { return Set(_releaseFollowPoint, point); }
    Ptr<ProjectileBase> SetImpactForceFocus() { return Set(forceImpactAtTarget, true); }
    Ptr<ProjectileBase> SetImpactEffect(Ptr<ParticleSystem> effect);
    Ptr<ProjectileBase> SetFollowObj(Ptr<WorldObject> followObj, float offX, float offY, float offZ);
    Ptr<ProjectileBase> SetInitiatorObj(Ptr<WorldObject> initiatorObj);
    Ptr<ProjectileBase> SetScale(float scale);
    Ptr<ProjectileBase> SetImpactScale(float scale) { return this; }
    Ptr<ProjectileBase> ShowVisuals(bool value) { return Set(_showVisuals, value); }

    // A time of 0.4 at a speed of 2 gives 0.2 seconds. A speed of 0 would divide by zero and a
    // negative one would give a negative time, so the set time is then used as it is.
    float TravelTime() const { return speed > 0 ? _travelTime / speed : _travelTime; }
    Ptr<WorldObject> TargetWorldObject() const { return _targetWorldObject; }
    Ptr<CsBaseVisuals> GetCombatTarget() const { return _targetCombatObject; }
    bool IsShooting() const { return _isShooting; }
    bool ReleaseIsSpriticle() const { return releaseEffectIsSpriticle; }
    bool ReleaseIsNotSpriticle() const { return !releaseEffectIsSpriticle; }
    static bool VFXEnabled();

    void RunAbilityRoutine(const Vector3& pos, const AbilityInfo& data, int index);
    Routine ReleaseSingleRound();
    void HidePreReleaseEffect();
    void UpdatePreReleaseEffectPosition();
    void LaunchSpriticle();
    void PlayMiddlewareImpactSound(Ptr<CsBaseVisuals> target);
    void TryShowDamage(float damage, Ptr<WorldObject> target);
    List<Ref<WorldObject>> GetWorldObjectsInRange();
    Vector3 GetStartPosition() const;
    Vector3 GetLookDirection(const Vector3& v) const;
    void TestTargeting(float range);

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;

private:
    // Field and value have separate types so that a Ptr can be stored in a Ref. Returning this is
    // what lets the setters form a chain.
    template <class Field, class Value>
    Ptr<ProjectileBase> Set(Field& field, const Value& value) {
        field = value;
        return this;
    }
};

// A shot that its shooter may still stop. Once it is back in its pool it belongs to others, and this holds none.
class HeldShot {
public:
    HeldShot& operator=(Ptr<ProjectileBase> shot) {
        Keep(shot);
        return *this;
    }
    Ptr<ProjectileBase> Get() const;
    // Asks Get each time and hands on its null, so test the holder before using the arrow.
    Ptr<ProjectileBase> operator->() const { return Get(); }
    explicit operator bool() const { return Get() != nullptr; }
    void Stop();

private:
    void Keep(Ptr<ProjectileBase> shot);
    Ref<ProjectileBase> shot_;
    // The pointer alone can't tell a reused projectile from the shot that was fired, because a
    // pool hands out the same object again.
    int use_ = 0;
};

// Takes projectiles from their pools. Null, and said in the log, when there is none of that kind.
struct Projectile {
    static Ptr<ProjectileBase> New(ProjectileType type);
    static Ptr<ProjectileBase> New(const std::string& abilityId);  // of an ability, or of a pool
};
