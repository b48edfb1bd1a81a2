/*
 * Carries one pooled shot from its set-up through release, flight and impact back to the pool. The
 * caller chains Initialize, the setters and then Release; Initialize comes first because it wipes
 * what the last user of the object left. Release places and aims the effects and starts
 * ReleaseSingleRound, which waits, fires, lets the flight time pass and plays the impact. Damage,
 * healing and the search for objects in range are separate tools that this routine doesn't call.
 * As objects are reused, disabling one raises _uses, by which a HeldShot notices that its shot is
 * over.
 */
#include "game/combat/presentation/projectiles/ProjectileBase.h"

#include "game/account/Audio.h"
#include "game/characters/scene/Character.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/presentation/effects/PlayableVFX.h"
#include "game/combat/presentation/effects/SmallEffects.h"
#include "game/combat/presentation/effects/Spriticle.h"
#include "game/combat/presentation/projectiles/ProjectileKinds.h"
#include "game/combat/presentation/visuals/CsCharacterVisuals.h"
#include "game/combat/sim/field/CSimulationEvents.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/hub/Game.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/CharacterData.h"
#include "game/render/quality/QualityListener.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

ENUM(ProjectileSetupType, basic, advanced)
ENUM(ProjectileTargetGroupType, None, FriendlyAll, FriendlyGround, FriendlyAir, FriendlyCharacters, FriendlyBuildings,
     EnemyAll, EnemyCharacters, EnemyBuildings)
FIELDS(ProjectileBase, releaseIgnoreLookAt, releaseBlockXZRotation, releaseEffect, releaseEffectIsSpriticle,
       ReleaseEffectSpriticle, preReleaseEffect, preReleaseEffectActiveOnRelease, impactEffectScale, animationObject,
       AnimationDistanceTrigger, animationDelay, DelayMultyplyer, releaseSoundEffect, preReleaseSoundEffect,
       impactSoundEffect, projectileSwitch, projectileImpactSwitch, impactSound, projectileSetup, speed,
       returnToPoolAfter, hasReleaseEffect, faceImpactEffectToOrigin, faceReleaseEffectToTarget, waitForImpact,
       hasPreReleaseEffect, waitForRelease, impactEffect, impactEffectPosOffset)

bool ProjectileBase::VFXEnabled() { return QualityListener::VFXEnabled(); }

// ---- Set-up --------------------------------------------------------------------------------------------------------

Ptr<ProjectileBase> ProjectileBase::Initialize(const Vector3& pointOfOrigin) {
    // ReleaseSingleRound switches the component off at its end, so a reused shot has to be
    // switched on again.
    SetEnabled(true);
    Object()->SetPosition(pointOfOrigin);
    // Until a target is set the shot aims at its own origin, which makes the distance zero.
    _startPos = _targetPosition = _targetPositionForSplashDamage = pointOfOrigin;
    _releaseFollowPoint = nullptr;
    _targetWorldObject = _followWorldObject = nullptr;
    _targetGroup = ProjectileTargetGroupType::None;
    _effectAmount = _effectRange = 0;
    _areaEffect = _halfAreaSplit = _isCritical = _showDamage = false;
    _index = 0;
    _specialText.clear();
    _followOffset = {};
    // SetImpactEffect may have put in an effect from elsewhere. Once that is gone, the one
    // remembered in OnCreated takes its place again.
    if (!impactEffect) impactEffect = _ownImpactEffect;
    if (animationObject) {
        _animationDistance = AnimationDistanceTrigger;
        _animationObject = animationObject;
    }
    // The points written later are world positions, so the line must not add its own place to
    // them.
    if (preReleaseEffect) preReleaseEffect->inWorld = true;
    return this;
}
Ptr<ProjectileBase> ProjectileBase::Initialize(Ptr<SceneObject> pointOfOrigin) {
    // Kept so that GetStartPosition can follow an origin that moves. It must not be null, since
    // its position is read right away.
    _pointOfOrigin = pointOfOrigin;
    return Initialize(pointOfOrigin->Position());
}
Ptr<ProjectileBase> ProjectileBase::MissileInitialRotation(const Quaternion& rotation) {
    _missileRotation = rotation;
    return this;
}
Ptr<ProjectileBase> ProjectileBase::SetTarget(Ptr<WorldObject> target) {
    // The aim stays as it was, which is the origin after a fresh Initialize.
    if (!target) return this;
    static constexpr Vector3 towardTheCamera{-3, 5, -3};
    _targetWorldObject = target;
    // Asked from where the shot stands, so Initialize has to come before.
    _targetPositionForSplashDamage = target->GetProjectileTarget(Object()->Position());
    // The shot is drawn to a point in front of the target while splash is measured at the target
    // itself: for (10, 0, 10) the aim is (7, 5, 7) and the splash centre stays (10, 0, 10).
    _targetPosition = _targetPositionForSplashDamage + towardTheCamera;
    return this;
}
Ptr<ProjectileBase> ProjectileBase::SetCombatTarget(Ptr<CsBaseVisuals> obj) {
    _targetCombatObject = obj;
    // Only a first aim; ReleaseSingleRound asks for the point again when the wait is over. None
    // clears the target but leaves the position.
    if (obj) SetTargetPosition(obj->GetBulletTargetPoint());
    return this;
}
Ptr<ProjectileBase> ProjectileBase::SetTargetPosition(const Vector3& position) {
    // Unlike SetTarget it adds no shift, so picture and splash share one point.
    _targetPosition = _targetPositionForSplashDamage = position;
    return this;
}
Ptr<ProjectileBase> ProjectileBase::SetTargetBaseVisuals(Ptr<CsBaseVisuals> obj) {
    // Serves the impact sound when there is no combat target.
    return Set(_targetbBaseVisuals, obj);
}
Ptr<ProjectileBase> ProjectileBase::SetTargetChunk(Ptr<Chunk> chunk) { return Set(_chunk, chunk); }
Ptr<ProjectileBase> ProjectileBase::SetOwner(Ptr<WorldObject> owner) { return Set(_owner, owner); }
Ptr<ProjectileBase> ProjectileBase::SetRange(float effectRange) {
    _effectRange = effectRange;
    // A range of 0 or less makes it a shot without area effect.
    _areaEffect = effectRange > 0;
    return this;
}
Ptr<ProjectileBase> ProjectileBase::SetImpactEffect(Ptr<ParticleSystem> effect) {
    // None keeps the present effect instead of clearing it.
    if (effect) impactEffect = effect;
    return this;
}
Ptr<ProjectileBase> ProjectileBase::SetFollowObj(Ptr<WorldObject> followObj, float offX, float offY, float offZ) {
    _followWorldObject = followObj;
    // Added in world axes, so it doesn't turn with the followed object.
    _followOffset = {offX, offY, offZ};
    SetEnabled(true);
    return this;
}
Ptr<ProjectileBase> ProjectileBase::SetInitiatorObj(Ptr<WorldObject> initiatorObj) {
    // The initiator becomes the owner too and is the one named in damage and healing. A SetOwner
    // called later changes the owner alone.
    _initiatorWorldObject = _owner = initiatorObj;
    SetEnabled(true);
    return this;
}
Ptr<ProjectileBase> ProjectileBase::SetScale(float scale) {
    // The effects are scaled, not the shot's own object.
    for (auto& effect : {releaseEffect, impactEffect})
        if (effect) effect->Object()->SetLocalScale(scale);
    return this;
}

// ---- The shot ------------------------------------------------------------------------------------------------------

Vector3 ProjectileBase::GetLookDirection(const Vector3& v) const {
    // Drops the height so that the effect turns about the vertical only: (3, 4, 0) becomes (3, 0,
    // 0).
    return releaseBlockXZRotation ? Vector3{v.x, 0, v.z} : v;
}
// Follows the origin object while it exists and falls back to the place stored by Initialize.
Vector3 ProjectileBase::GetStartPosition() const { return _pointOfOrigin ? _pointOfOrigin->Position() : _startPos; }

// It may have died, or be gone altogether.
static bool HasLostTarget(const ProjectileBase& shot) {
    auto& target = shot._targetWorldObject;
    // WasSet tells a target that is gone from one never given. A shot at a mere position therefore
    // never counts as having lost its target.
    return target.WasSet() && !(target && target->isAlive());
}

static void AimReleaseEffect(ProjectileBase& shot) {
    if (!shot.hasReleaseEffect) return;
    // Comes before the check for releaseEffect, since the flat effect doesn't need one.
    if (!shot.releaseIgnoreLookAt && shot.releaseEffectIsSpriticle) shot.LaunchSpriticle();
    if (!shot.releaseEffect) return;
    auto muzzle = shot.releaseEffect->Object();
    if (!shot.releaseIgnoreLookAt && !shot.releaseEffectIsSpriticle) muzzle->LookAt(shot._targetPosition);
    if (!shot.faceImpactEffectToOrigin) return;
    Vector3 way = shot.GetLookDirection((shot._targetPosition - muzzle->Position()).Normalized());
    // A zero way gives no direction to look in. It comes up when the muzzle is at the target, or
    // straight above it with the height dropped.
    if (way.Length() > 0) muzzle->SetLocalRotation(Quaternion::Look(way));
}

Ptr<ProjectileBase> ProjectileBase::Release() {
    _isShooting = true;
    // The follow point may have moved since Initialize, so the place is taken afresh.
    if (_releaseFollowPoint) Object()->SetPosition(_releaseFollowPoint->Position());
    if (HasLostTarget(*this)) {
        if (Log::IsDevelopment()) Log::Error("Cancel start!");
        // The shot is back in the pool when the caller gets it, which is why HeldShot::Keep asks
        // whether it is active.
        Pooling::ReturnObject(Object());
        return this;
    }
    _distanceToTarget = Distance(Object()->Position(), _targetPosition);
    // Placed before it is turned below, because LookAt depends on where the effect stands.
    if (impactEffect) impactEffect->Object()->SetPosition(_targetPosition + impactEffectPosOffset);
    AimReleaseEffect(*this);
    if (impactEffect && faceImpactEffectToOrigin) impactEffect->Object()->LookAt(Object()->Position());
    // Kept so that Stop can end this routine by itself.
    releaseRoutine = StartRoutine(ReleaseSingleRound());
    return this;
}

// An animated body starts later, the later the nearer its target is.
static float FlightTime(const ProjectileBase& shot) {
    // The addition shrinks as the flight grows. With animationDelay 0.5 and DelayMultyplyer 1, a
    // flight of 2 seconds becomes 2.25 and one of 0.5 becomes 1.5.
    float flight = shot.TravelTime(), divisor = flight * shot.DelayMultyplyer;
    bool animated = shot._animationObject && shot._distanceToTarget >= shot._animationDistance;
    // Targets nearer than _animationDistance get the plain flight time, and a divisor of 0 is
    // never used.
    return animated && divisor > 0 ? flight + shot.animationDelay / divisor : flight;
}

Routine ProjectileBase::ReleaseSingleRound() {
    // The whole run takes the wait, the flight, 0.1 seconds and returnToPoolAfter: with 0.2, 1 and
    // 2 seconds the object goes back after 3.3.
    if (hasPreReleaseEffect && preReleaseEffect) {
        // Hiding first folds the line together, so that it doesn't reappear with the last shot's
        // end point.
        HidePreReleaseEffect();
        OnPreRelease();
    }
    float release = Time::Now() + waitForRelease;
    while (Time::Now() < release && !HasLostTarget(*this)) co_await NextFrame();
    // Watched frame by frame up to here. After the release a dying target no longer stops the
    // shot, which flies on to the last known point.
    if (HasLostTarget(*this)) {
        HidePreReleaseEffect();
        Pooling::ReturnObject(Object());
        co_return;
    }
    // The target may have moved during the wait. If it is gone, the earlier aim stands.
    if (_targetCombatObject) _targetPosition = _targetCombatObject->GetBulletTargetPoint();
    OnRelease();
    // Measured anew for FlightTime, since the aim may have changed.
    _distanceToTarget = Distance(_startPos, _targetPosition);
    co_await Seconds(FlightTime(*this));
    OnImpact();
    co_await Seconds(0.1);
    if (hasReleaseEffect && releaseEffect) releaseEffect->Stop();
    // Leaves the impact effect time to play out before the object is taken away.
    co_await Seconds(returnToPoolAfter);
    Pooling::ReturnObject(Object());
    SetEnabled(false);
}

static void Say(Ptr<AudioData> sound, Ptr<SceneObject> at) {
    if (sound) sound->Play(at);
}

void ProjectileBase::OnPreRelease() {
    if (!hasPreReleaseEffect || !preReleaseEffect) return;
    // Also hides the effect when visual effects are off, and then its sound is left out as well.
    preReleaseEffect->Object()->SetActive(VFXEnabled());
    if (VFXEnabled()) Say(preReleaseSoundEffect, preReleaseEffect->Object());
}
void ProjectileBase::HidePreReleaseEffect() {
    if (!preReleaseEffect) return;
    preReleaseEffect->Object()->SetActive(false);
    // Moves the end onto the start, so points A and B become A and A and the line has no length.
    // An empty list has no first point to copy.
    if (!preReleaseEffect->points.Empty()) preReleaseEffect->points.Last() = preReleaseEffect->points.First();
}
void ProjectileBase::UpdatePreReleaseEffectPosition() {
    auto aimed = _targetCombatObject ? _targetCombatObject->GetData() : nullptr;
    // Anything missing, or a target that died, hides the line instead of leaving it pointing at an
    // old place.
    if (!hasPreReleaseEffect || !preReleaseEffect || !aimed || !aimed->IsAlive()) return HidePreReleaseEffect();
    preReleaseEffect->points = {GetStartPosition(), _targetCombatObject->GetBulletTargetPoint()};
}

void ProjectileBase::OnRelease() {
    // It may still be running from the last use and would otherwise show before the hit.
    if (impactEffect) impactEffect->Stop();
    // The shooting sounds hang on the visual effects too, unlike the impact sounds in OnImpact.
    if (hasReleaseEffect && VFXEnabled()) {
        if (releaseEffect) releaseEffect->Play();
        Say(releaseSoundEffect, Object());
        if (MiddlewareAudio::Instance) MiddlewareAudio::Instance->PlayBulletShoot(projectileSwitch);
    }
    // If it stays, OnFrame keeps both its ends up to date.
    if (!preReleaseEffectActiveOnRelease) HidePreReleaseEffect();
}

void ProjectileBase::OnImpact() {
    // Both place and sounds hang on the impact effect, so without one nothing below takes place.
    if (!impactEffect) return;
    bool onTarget = forceImpactAtTarget && _targetCombatObject;
    // The object's own position instead of its bullet target point, which may lie higher or to the
    // side.
    Vector3 place = onTarget ? _targetCombatObject->Object()->Position() : _targetPosition;
    impactEffect->Object()->SetPosition(place + impactEffectPosOffset);

    auto unit = As<CsCharacterVisuals>(_targetCombatObject);
    // Whatever isn't a character, or has no data, counts as standing on the ground.
    bool isGround = !unit || !unit->Data() || unit->Data()->baseStats.movementType == MovementType::Ground;
    // Without a combat target the visuals from SetTargetBaseVisuals are used. A combat target that
    // is no character gets no sound here.
    if (unit || !_targetCombatObject) PlayMiddlewareImpactSound(unit ? _targetCombatObject : _targetbBaseVisuals);
    if (VFXEnabled()) {
        // Such an effect has to know the kind of target before it plays.
        if (auto either = impactEffect->Get<GroundOrAirImpactVFX>()) {
            either->SetIsTargetGround(isGround);
            either->Play();
        } else {
            impactEffect->Play();
        }
    }
    // Outside the check above, so the hit is heard even with visual effects off.
    Say(impactSoundEffect, impactEffect->Object());
    impactSound.Post(impactEffect->Object());
    _isShooting = false;
}

void ProjectileBase::PlayMiddlewareImpactSound(Ptr<CsBaseVisuals> target) {
    auto unit = As<CsCharacterVisuals>(target);
    // Objects that aren't characters are left out, so passing none is fine.
    if (!unit || !unit->Data() || !MiddlewareAudio::Instance) return;
    if (GroupOf(unit->Data()->baseStats.id) != CharacterGroup::AircraftAndVehicles)
        MiddlewareAudio::Instance->PlayImpactSound(projectileImpactSwitch, projectileImpactSwitch, true);
}

void ProjectileBase::LaunchSpriticle() {
    if (!ReleaseEffectSpriticle || !VFXEnabled()) return;
    auto flash = SpriticleBulletData::GetInstance(ReleaseEffectSpriticle);
    if (!flash) return;
    flash->Object()->SetPosition(Object()->Position());
    // With a ParticleBullet the picture flies to the target in the shot's travel time; without one
    // it stays at the muzzle.
    if (auto bullet = flash->Get<ParticleBullet>()) bullet->Init(_targetPosition, TravelTime());
}

// ---- What it does to objects of the scene --------------------------------------------------------------------------

void ProjectileBase::DealDamage(float damage, Ptr<WorldObject> target, bool isAbility, bool damageShield) {
    // Several shots may be under way to one target, and those landing after its death do nothing.
    if (!target || !target->isAlive()) return;
    target->RemoveHitpoints(damage, false, _owner, isAbility, damageShield, _isCritical);
    // Shown even if this very hit killed it, since the life check came before.
    TryShowDamage(damage, target);
}
void ProjectileBase::DealHealing(float healing, Ptr<WorldObject> target, bool isAbility) {
    // Unlike damage, healing shows no number from here.
    if (target && target->isAlive()) target->AddHitpoints(healing, _owner, isAbility);
}
template <class Shown>
static void ShowNumber(const Shown& shown, Ptr<WorldObject> over) {
    // The pool may have no such object, and then the number is simply left out.
    auto object = Pooling::GetObject("TEXT_DAMAGE");
    if (auto number = object ? object->Get<DamageText>() : nullptr)
        number->Show(shown, over->Object()->Position(), true);
}
void ProjectileBase::TryShowDamage(float damage, Ptr<WorldObject> target) {
    if (_showDamage) ShowNumber(damage, target);
    // Doesn't depend on _showDamage, so a hit can show a number, a text, both or neither.
    if (!_specialText.empty()) ShowNumber(_specialText, target);
}

List<Ref<WorldObject>> ProjectileBase::GetWorldObjectsInRange() {
    using enum ProjectileTargetGroupType;
    auto world = Velmo::Game::Instance->ActiveWorld();
    // Relies on the order of the enum: EnemyAll and the groups after it are the enemy's, those
    // before it friendly. None would count as friendly but returns below.
    TeamType team = _targetGroup >= EnemyAll ? TeamType::Enemy : TeamType::Friendly;
    auto isOneOf = [this](std::initializer_list<ProjectileTargetGroupType> groups) {
        return std::find(groups.begin(), groups.end(), _targetGroup) != groups.end();
    };
    List<Ref<WorldObject>> found;
    auto add = [&](WorldObject* object) {
        // Keeps the dead out and lists an object once, even if the world reports it twice.
        if (object->isAlive() && !found.Contains(object)) found.Add(object);
    };
    if (!world || _targetGroup == None) return found;
    // FriendlyGround includes buildings, while FriendlyAir and EnemyCharacters skip them.
    if (isOneOf({FriendlyAll, FriendlyGround, FriendlyBuildings, EnemyAll, EnemyBuildings}))
        for (auto* building : world->GetBuildingsInRadius(team, _targetPositionForSplashDamage, _effectRange))
            add(building);
    if (isOneOf({FriendlyBuildings, EnemyBuildings})) return found;
    for (auto* character : world->GetCharactersInRadius(team, _targetPositionForSplashDamage, _effectRange)) {
        // A character without data is taken for a ground unit.
        bool flies = character->charData && character->charData->IsAirUnit();
        // FriendlyGround drops the fliers and FriendlyAir keeps nothing else; the remaining groups
        // take both.
        if ((_targetGroup != FriendlyGround || !flies) && (_targetGroup != FriendlyAir || flies)) add(character);
    }
    return found;
}

// ---- Its life ------------------------------------------------------------------------------------------------------

void ProjectileBase::RunAbilityRoutine(const Vector3& pos, const AbilityInfo& data, int index) {
    // The component may still be off from its last run.
    SetEnabled(true);
    StartRoutine(RunSpecial(pos, data, index));
}
// Ends at once: a plain shot has no ability of its own to run.
Routine ProjectileBase::RunSpecial(Vector3, AbilityInfo, int) { co_return; }

void ProjectileBase::Stop() {
    if (!Object()->IsActive()) return;  // it landed and is back already
    // Ended before the return, so that no impact follows a shot that was called off.
    releaseRoutine.Stop();
    Pooling::ReturnObject(Object());
}
void ProjectileBase::ClearSounds() {
    if (_audioloop) _audioloop->Stop();
}
void ProjectileBase::Clear() {
    ClearSounds();
    // Ends every routine of the shot, including a slow removal, where Stop names just the release.
    StopRoutines();
    Pooling::ReturnObject(Object());
}
static Routine RemoveSlowly(Ref<ProjectileBase> shot) {
    if (auto particles = shot->Object()->Get<ParticleGroup>()) particles->StopSlowly();
    // Time for the particles already in the air to fade. The routine belongs to the shot, so
    // disabling the shot earlier ends it.
    co_await Seconds(1.5);
    shot->DisableAndRemove();
}
void ProjectileBase::DisableAndRemoveSlowly() { disableAndRemoveSlowlyCoroutine = StartRoutine(RemoveSlowly(this)); }
void ProjectileBase::DisableAndRemove() {
    Object()->SetActive(false);
    Pooling::ReturnObject(Object());
}

// Remembered before any SetImpactEffect can replace it.
void ProjectileBase::OnCreated() { _ownImpactEffect = impactEffect; }
void ProjectileBase::OnEnabled() {
    // The end of combat only silences the loop and lets the shot finish; the two clearing events
    // take it away at once.
    CSimulationEvents::OnCombatFinished.AddOnce(this, &ProjectileBase::ClearSounds);
    CSimulationEvents::OnClear.AddOnce(this, &ProjectileBase::Clear);
    CSimulationEvents::OnClearEffectsOnly.AddOnce(this, &ProjectileBase::Clear);
}
void ProjectileBase::OnDisabled() {
    // Taken off here and added at the next enabling, so a shot lying in the pool doesn't answer
    // these events.
    CSimulationEvents::OnCombatFinished.RemoveOwner(this);
    CSimulationEvents::OnClear.RemoveOwner(this);
    CSimulationEvents::OnClearEffectsOnly.RemoveOwner(this);
    StopRoutines();
    Tweens::Cancel(this);
    // Otherwise a trail could be drawn from the old end to the new start when the object is used
    // again.
    for (auto* trail : Object()->GetAllBelow<engine::TrailRenderer>(true)) trail->Clear();
    // From here on a HeldShot with the older number finds nothing.
    _uses++;
}
void ProjectileBase::OnFrame() {
    // Written each frame, so a following shot can't be moved by other means.
    if (_followWorldObject) Object()->SetPosition(_followWorldObject->Object()->Position() + _followOffset);
    if (preReleaseEffectActiveOnRelease) UpdatePreReleaseEffectPosition();
}

// For who makes a template: shoots from one marker beside it at another.
void ProjectileBase::TestTargeting(float range) {
    // Both markers must lie below the shot's own parent, and the target marker must carry a
    // WorldObject; otherwise nothing happens.
    auto parent = Object()->Parent();
    auto origin = parent ? parent->FindBelow("[Marker] Origin") : nullptr;
    auto marker = parent ? parent->FindBelow("[Marker] Target") : nullptr;
    auto target = marker ? marker->Get<WorldObject>() : nullptr;
    if (!origin || !target) return;
    // Plenty against an effect amount of 10, so the target lasts for many tries.
    target->Stats.MaxHitpoints = target->Stats.Hitpoints = 10000;
    Initialize(origin->Position())->SetTarget(target)->SetEffectAmount(10)->SetRange(range)->Release();
}

// ---- The pools -----------------------------------------------------------------------------------------------------

static Ptr<ProjectileBase> Taken(Ptr<SceneObject> object, const std::string& id) {
    // Gives none both for an empty pool and for an object without a projectile on it, so callers
    // have to check.
    auto shot = object ? object->Get<ProjectileBase>() : nullptr;
    if (!shot && Log::IsDevelopment()) Log::Error("Projectile does not exist in dictionary: " + id);
    return shot;
}
Ptr<ProjectileBase> Projectile::New(ProjectileType type) {
    auto shot = Taken(Pooling::GetObject(type), ToText(type));
    // Initialize leaves the owner alone, so the one from the last use is cleared here.
    return shot ? shot->SetOwner(nullptr) : nullptr;
}
Ptr<ProjectileBase> Projectile::New(const std::string& abilityId) {
    static const Map<std::string, ProjectileType> abilities = {{"ab_1002", ProjectileType::Nuke},
                                                               {"ab_1005", ProjectileType::AbilityRage},
                                                               {"ab_1009", ProjectileType::HealField}};
    // These abilities share the pool of a projectile type: ab_1005 takes an AbilityRage. Any other
    // id is itself the name of a pool.
    if (auto type = abilities.Find(abilityId)) return Taken(Pooling::GetObject(*type), abilityId);
    return Taken(Pooling::GetObject(abilityId), abilityId);
}

// Kept with _uses at 3, the shot counts 4 once it has been disabled, and this gives none even if
// the object already flies for somebody else.
Ptr<ProjectileBase> HeldShot::Get() const { return shot_ && shot_->_uses == use_ ? shot_.Get() : nullptr; }
void HeldShot::Keep(Ptr<ProjectileBase> shot) {
    // An inactive shot is already back in the pool, as after a Release that found its target lost,
    // so it isn't held.
    shot_ = shot && shot->Object()->IsActive() ? shot : nullptr;
    use_ = shot_ ? shot_->_uses : 0;
}
void HeldShot::Stop() {
    // Goes through Get, so it can't stop the shot of a later user.
    if (auto shot = Get()) shot->Stop();
}
