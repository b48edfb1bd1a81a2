/*
 * Gives each kind of projectile its way of flying and landing on top of ProjectileBase. Bullet,
 * laser and the flying bodies hook into OnRelease and OnImpact, while flamethrower, blow and rage
 * zone replace Release and run the timing themselves. Every OnImpact here calls its parent's
 * first; the amount is handed out directly, through the virtual OnApplyEffectAmount of the flying
 * bodies, or as a damage factor in the rage zone. Since shots are pooled, several Initialize
 * methods also put back what an earlier use has moved or hidden.
 */
#include "game/combat/presentation/projectiles/ProjectileKinds.h"

#include "game/account/Audio.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/presentation/widgets/RangeCircles.h"
#include "game/combat/scenebattle/Infantry.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/hub/Game.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/data/player/Player.h"

FIELDS(ProjectileBullet, BASE(ProjectileBase), groundFlash, flyBeam, flyBeamEffect, flyBeamScale)
FIELDS(ProjectileFlamethrower, BASE(ProjectileBase), showRangeRenderer)
FIELDS(ProjectileHit, BASE(ProjectileBase))
FIELDS(ProjectileLaser, BASE(ProjectileBase), laserBeamTrail)
FIELDS(ProjectileRageZone, BASE(ProjectileBase), payloadEffect)
FIELDS(ProjectilePayload, BASE(ProjectileBase), projectileObjectHolder, projectileObject, shadow, _objectTrail,
       showRangeRenderer, archedTrajectory, useEaseTween, disableProjectileObjectOnImpact, DelayTimeDisableProjectile,
       projectileObjectRotationSpeed, smoothing, AirMissile, RotateHelper)
FIELDS(ProjectileMedipackThrow, BASE(ProjectilePayload), healEffect)
FIELDS(ProjectileMedpack, BASE(ProjectilePayload), healEffect, _cycles)
FIELDS(ProjecttileMedipackFall, BASE(ProjectilePayload))
FIELDS(ProjectilePhage, BASE(ProjectilePayload), waitForMoveBackDuration)
FIELDS(ProjectileAnimate, _holder, _animTransform, _animator, _animSpeed)

static Vector3 OnGround(const Vector3& point) { return {point.x, 0.1f, point.z}; }

static void Say(Ptr<AudioData> sound, Ptr<SceneObject> at) {
    if (sound) sound->Play(at);
}

// With an area, everybody in range takes the whole amount, not a share: 60 on three objects deals
// 60 to each. The target is then hit only if GetWorldObjectsInRange lists it.
static void HitDirectly(ProjectileBase& shot) {
    if (!shot._areaEffect) return shot.DealDamage(shot._effectAmount, shot._targetWorldObject, false, false);
    for (auto& object : shot.GetWorldObjectsInRange()) shot.DealDamage(shot._effectAmount, object, false, false);
}

// The Ref is taken by value so that the coroutine holds its own copy across the wait.
static Routine ReturnAfter(Ref<ProjectileBase> shot, float seconds) {
    co_await Seconds(seconds);
    Pooling::ReturnObject(shot->Object());
}

// ---- The circle that shows how far an effect reaches

static void PrepareRange(ProjectileBase& shot, Ref<GameRangeRenderer>& circle) {
    // Made on first use and kept for later shots. The target position and range must be set
    // before, as both are read here.
    if (!circle) circle = Database::PrefabsS()->CreateRangeRenderer(shot.Object());
    if (!circle) return;
    circle->Object()->SetPosition(OnGround(shot._targetPosition));
    circle->Hide();
    circle->SetRange(0, shot._effectRange);
}
static void FlashRange(ProjectileBase& shot, const Ref<GameRangeRenderer>& circle) {
    if (!circle) return;
    circle->Show();
    // The lambda copies the Ref and checks it again, as the circle may be gone by then.
    Tweens::After(2.5f, &shot, [circle] {
        if (circle) circle->Hide();
    });
}

// Effects on the ground are made for a reach of 2.5.
static float EffectScale(const ProjectileBase& shot) { return shot._areaEffect ? shot._effectRange / 2.5f : 1; }

// ---- Bullets

Ptr<ProjectileBase> ProjectileBullet::Initialize(const Vector3& pointOfOrigin) {
    ProjectileBase::Initialize(pointOfOrigin);
    // The last flight moved both to its target, so they are put back.
    for (auto& part : {flyBeam, flyBeamEffect})
        if (part) part->Object()->SetLocalPosition({});
    if (groundFlash) {
        groundFlash->Object()->SetPosition(OnGround(pointOfOrigin));
        // The flash fades with the height of the muzzle: alpha 0.15 at height 0, 0.05 at 1, and
        // none from 1.5 up.
        groundFlash->SetStartColor(Color::White.WithAlpha(Clamp01(pointOfOrigin.y / -10 + 0.15f)));
    }
    return this;
}

static void LaunchBeam(ProjectileBullet& shot) {
    auto beam = shot.flyBeam->Object();
    beam->SetActive(true);
    shot.flyBeam->Play();
    beam->LookAt(shot._targetPosition);
    Tweens::Move(beam, shot._targetPosition, shot.TravelTime()).Owner(&shot);
    if (shot.flyBeamEffect) {
        shot.flyBeamEffect->Play();
        Tweens::Move(shot.flyBeamEffect->Object(), shot._targetPosition, shot.TravelTime()).Owner(&shot);
    }
    // A curve with fewer than two keys describes no change, so the scale is left alone. Otherwise
    // it is read from 0 to 1 over the flight.
    if (shot.flyBeamScale.keys.Count() <= 1) return;
    auto scale = [&shot](float part) { shot.flyBeam->Object()->SetLocalScale(shot.flyBeamScale.At(part)); };
    Tweens::Value(0.0f, 1.0f, shot.TravelTime(), scale).Owner(&shot);
}

void ProjectileBullet::OnRelease() {
    ProjectileBase::OnRelease();
    if (_releaseFollowPoint && groundFlash)
        groundFlash->Object()->SetPosition(OnGround(_releaseFollowPoint->Position()));
    if (flyBeam) Guard("a bullet's beam", [this] { LaunchBeam(*this); });
    if (groundFlash) groundFlash->Play();
    if (!Velmo::Game::Instance || Random::Shared().Range(0, 100) > 30) return;
    bool bleeds = As<Hero>(_targetWorldObject) || As<Infantry>(_targetWorldObject);
    Say(bleeds ? Database::Audio()->bulletRicochetBlood : Database::Audio()->bulletRicochetDebris, Object());
}

void ProjectileBullet::OnImpact() {
    ProjectileBase::OnImpact();
    if (flyBeam) {
        flyBeam->Stop();
        flyBeam->Object()->SetActive(false);
    }
    if (flyBeamEffect) flyBeamEffect->Stop();  // what it drew behind it fades where it is
    HitDirectly(*this);
}

// ---- Fire

Ptr<ProjectileBase> ProjectileFlamethrower::Initialize(const Vector3& pointOfOrigin) {
    // Only the place is set. ProjectileBase::Initialize isn't called, so nothing it does happens
    // for this kind, and the same goes for ProjectileHit and ProjectileRageZone.
    Object()->SetPosition(pointOfOrigin);
    return this;
}

// The impact comes a fixed half second after the start, whatever TravelTime says; with
// returnToPoolAfter at 2 the flame is back in its pool after 2.5 seconds. Without visuals
// OnRelease is skipped, but the impact still deals its damage.
static Routine Burn(Ref<ProjectileFlamethrower> fire) {
    if (fire->_showVisuals) fire->OnRelease();
    co_await Seconds(0.5);
    fire->OnImpact();
    co_await Seconds(fire->returnToPoolAfter);
    Pooling::ReturnObject(fire->Object());
}

Ptr<ProjectileBase> ProjectileFlamethrower::Release() {
    // A target object wins over a position set by hand. This has to come first, because circle,
    // effects and flame length below use the position.
    if (_targetWorldObject) _targetPosition = _targetWorldObject->ProjectileTarget();
    PrepareRange(*this, _rangeRenderer);
    if (impactEffect) {
        // Goes by the range alone, without asking for _areaEffect as EffectScale does: 5 gives 2,
        // and 0 gives 1.
        impactEffect->Object()->SetLocalScale(_effectRange > 0 ? _effectRange / 2.5f : 1);
        impactEffect->Object()->SetPosition(OnGround(_targetPosition));
    }
    if (releaseEffect) {
        // Only z is stretched, by a fifth of the distance: 10 gives 2.
        releaseEffect->Object()->SetLocalScale({1, 1, Distance(Object()->Position(), _targetPosition) / 5});
        if (hasReleaseEffect && !releaseIgnoreLookAt) releaseEffect->Object()->LookAt(_targetPosition);
    }
    releaseRoutine = StartRoutine(Burn(this));
    return this;
}

void ProjectileFlamethrower::OnImpact() {
    ProjectileBase::OnImpact();
    HitDirectly(*this);
    if (showRangeRenderer) FlashRange(*this, _rangeRenderer);
}

// ---- Blows

Ptr<ProjectileBase> ProjectileHit::Initialize(const Vector3& pointOfOrigin) {
    Object()->SetPosition(pointOfOrigin);
    return this;
}
Ptr<ProjectileBase> ProjectileHit::Release() {
    if (impactEffect && faceImpactEffectToOrigin) impactEffect->Object()->LookAt(_targetPosition);
    // There is no flight: damage is dealt before Release returns, so the setters must come
    // earlier.
    OnImpact();
    return this;
}
void ProjectileHit::OnImpact() {
    ProjectileBase::OnImpact();
    StartRoutine(ReturnAfter(this, returnToPoolAfter));
    HitDirectly(*this);
}

// ---- Laser

Ptr<ProjectileBase> ProjectileLaser::Initialize(const Vector3& pointOfOrigin) {
    ProjectileBase::Initialize(pointOfOrigin);
    if (laserBeamTrail) {
        laserBeamTrail->Object()->SetActive(false);
        // After an earlier shot these have an alpha of 0 from the fade. That doesn't matter, as
        // SetBeamAlpha replaces the alpha.
        startColor = laserBeamTrail->startColor;
        endColor = laserBeamTrail->endColor;
    }
    return this;
}

static void SetBeamAlpha(ProjectileLaser& laser, float alpha) {
    laser.laserBeamTrail->startColor = laser.startColor.WithAlpha(alpha);
    laser.laserBeamTrail->endColor = laser.endColor.WithAlpha(alpha);
}

void ProjectileLaser::OnRelease() {
    ProjectileBase::OnRelease();
    if (!laserBeamTrail) return;
    SetBeamAlpha(*this, 1);
    // The beam is still inactive here; OnImpact shows it.
    laserBeamTrail->points = {Object()->Position(), _targetPosition};
}

void ProjectileLaser::OnImpact() {
    ProjectileBase::OnImpact();
    if (laserBeamTrail) {
        // The start stays where OnRelease put it, so the points must already be filled; only the
        // end moves.
        if (forceImpactAtTarget && _targetCombatObject)
            laserBeamTrail->points = {laserBeamTrail->points.First(), _targetCombatObject->Object()->Position()};
        laserBeamTrail->Object()->SetActive(true);
        Tweens::Value(1.0f, 0.0f, 0.5f, [this](float alpha) { SetBeamAlpha(*this, alpha); }).Owner(this);
    }
    HitDirectly(*this);
}

// ---- Rage

Ptr<ProjectileBase> ProjectileRageZone::Initialize(const Vector3& pointOfOrigin) {
    Object()->SetPosition(OnGround(pointOfOrigin));
    return this;
}
Ptr<ProjectileBase> ProjectileRageZone::Release() {
    OnImpact();
    return this;
}

// Raises the damage of those in range, waits, and takes it back: a factor of 1.5 makes 20 into 30
// and then 20 again. Zones may overlap, since the factors multiply and can be divided out in
// either order.
static Routine Enrage(Ref<ProjectileRageZone> zone) {
    // The list is fixed here: who walks in later gets nothing, who leaves keeps the bonus, and the
    // division below reaches the same fighters.
    zone->_affectedCharacters = zone->GetWorldObjectsInRange();
    // Copied, so that the division uses the same number even if _effectAmount changes during the
    // wait.
    float factor = zone->_effectAmount;
    for (auto& fighter : zone->_affectedCharacters) fighter->Stats.Damage *= factor;
    co_await Seconds(zone->returnToPoolAfter);
    if (zone->payloadEffect) zone->payloadEffect->Stop();
    auto combat = Player::Combat();
    // The test for 0 avoids a division by zero.
    if (combat && combat->IsCombat() && factor != 0)
        for (auto& fighter : zone->_affectedCharacters)
            if (fighter && fighter->isAlive()) fighter->Stats.Damage /= factor;
    // Comes last, because the next use of this zone overwrites _affectedCharacters.
    Pooling::ReturnObject(zone->Object());
}

void ProjectileRageZone::OnImpact() {
    ProjectileBase::OnImpact();
    for (auto& effect : {impactEffect, payloadEffect})
        if (effect) effect->Object()->SetLocalScale(EffectScale(*this));
    if (payloadEffect) {
        payloadEffect->Object()->SetActive(true);
        payloadEffect->Play();
    }
    StartRoutine(Enrage(this));
}

// ---- Bodies that fly -----------------------------------------------------------------------------------------------

Ptr<ProjectileBase> ProjectilePayload::Initialize(const Vector3& pointOfOrigin) {
    ProjectileBase::Initialize(pointOfOrigin);
    if (projectileObjectHolder) {
        projectileObjectHolder->SetActive(true);
        projectileObjectHolder->SetPosition(pointOfOrigin);
        projectileObjectHolder->SetRotation(_missileRotation);
    }
    if (projectileObject) projectileObject->SetActive(false);
    if (shadow) {
        shadow->SetActive(true);
        shadow->SetPosition(OnGround(pointOfOrigin));
    }
    return this;
}
Ptr<ProjectileBase> ProjectilePayload::Initialize(Ptr<SceneObject> pointOfOrigin) {
    // Goes through the virtual overload, so ProjectilePhage, which overrides only that one, still
    // stops its way back.
    return Initialize(pointOfOrigin->Position());
}

void ProjectilePayload::MoveShadow() {
    if (!shadow) return;
    // A tween left from before would pull the shadow elsewhere at the same time.
    Tweens::Cancel(shadow);
    Tweens::Move(shadow, OnGround(_targetPosition), TravelTime()).Owner(this);
}

void ProjectilePayload::OnRelease() {
    ProjectileBase::OnRelease();
    PrepareRange(*this, _rangeRenderer);
    if (_objectTrail) _objectTrail->Play();
    MoveShadow();
    if (projectileObject) projectileObject->SetActive(true);
    if (!projectileObjectHolder) return;
    projectileObjectHolder->SetRotation(_missileRotation);
    if (AirMissile && RotateHelper) RotateHelper->LookAt(_targetPosition);
    // Without an animated body, or on a short way, the flight starts at once. Otherwise the
    // animation gets half a second first, while the shadow is already moving.
    if (!_animationObject || Distance(_startPos, _targetPosition) < _animationDistance) return MoveProjectile();
    projectileObjectHolder->LookAt(_targetPosition);
    _animationObject->init();
    Tweens::After(0.5f, this, [this] { MoveProjectile(); });
}

// Adds one turn to negative angles, so -90 becomes 270; others stay.
static Vector3 Positive(const Vector3& degrees) {
    auto turn = [](float angle) { return angle < 0 ? angle + 360 : angle; };
    return {turn(degrees.x), turn(degrees.y), turn(degrees.z)};
}

void ProjectilePayload::MoveProjectile() {
    auto body = projectileObjectHolder;
    // With a flight of 2 seconds and a smoothing of 0.8 the body arrives after 1.6, and half is
    // 0.8. A larger share than 1 is clamped; the default of 0 gives a time of 0.
    float time = TravelTime() * Clamp01(smoothing), half = time / 2;
    Tweens::Cancel(body);
    if (RotateHelper)
        Tweens::Rotate(body, Positive(RotateHelper->Euler()), half).Owner(this);
    else
        body->LookAt(_targetPosition);
    Tweens::MoveX(body, _targetPosition.x, time).Owner(this);
    Tweens::MoveZ(body, _targetPosition.z, time).Owner(this);
    if (!archedTrajectory) {
        Tweens::MoveY(body, _targetPosition.y, time)
            .Easing(useEaseTween ? engine::Ease::SineIn : engine::Ease::Linear)
            .Owner(this);
        return;
    }
    // The second tween waits for half, so the two don't move y together. The top is a height in
    // the scene, not above the start: a distance of 10 gives y = 8.
    Tweens::MoveY(body, 0.8f * _distanceToTarget, half).Easing(engine::Ease::CircOut).Owner(this);
    Tweens::MoveY(body, _targetPosition.y, half).Delay(half).Easing(engine::Ease::CircIn).Owner(this);
}

void ProjectilePayload::OnImpact() {
    ProjectileBase::OnImpact();
    if (_animationObject) _animationObject->reset();
    if (_objectTrail) _objectTrail->Stop();
    if (shadow) {
        Tweens::Cancel(shadow);
        shadow->SetActive(false);
    }
    // Stops the body where it is, should the impact come before its tweens have ended.
    if (projectileObjectHolder) Tweens::Cancel(projectileObjectHolder);
    if (disableProjectileObjectOnImpact && projectileObject)
        Tweens::After(DelayTimeDisableProjectile, this, [this] { projectileObject->SetActive(false); });
    OnApplyEffectAmount();
    if (showRangeRenderer) FlashRange(*this, _rangeRenderer);
}

void ProjectilePayload::OnApplyEffectAmount() {
    if (!_areaEffect || !_halfAreaSplit) return HitDirectly(*this);
    // The target gets the full amount whether or not it is in range, and is left out below so that
    // it isn't hit twice. With 100, the others take 50 each.
    DealDamage(_effectAmount, _targetWorldObject, false, false);
    for (auto& object : GetWorldObjectsInRange())
        if (object != _targetWorldObject) DealDamage(_effectAmount / 2, object, false, false);
}

// ---- Heal packs

static void HealAround(ProjectileBase& pack) {
    for (auto& patient : pack.GetWorldObjectsInRange()) pack.DealHealing(pack._effectAmount, patient, false);
}

void ProjectileMedipackThrow::OnApplyEffectAmount() { DealHealing(_effectAmount, _targetWorldObject, false); }

// Four cycles heal at about 0, 0.25, 0.5 and 0.75 seconds, so 10 adds up to 40 for someone who
// stays. The range is asked anew each time, so latecomers get the remaining rounds.
static Routine Heal(Ref<ProjectileMedpack> pack) {
    for (int i = 0; i < pack->_cycles; i++) {
        HealAround(*pack);
        co_await Seconds(0.25);
    }
}
void ProjectileMedpack::OnApplyEffectAmount() { StartRoutine(Heal(this)); }
void ProjectileMedpack::OnImpact() {
    // This already starts the healing through OnApplyEffectAmount; the rest only concerns the
    // effects.
    ProjectilePayload::OnImpact();
    for (auto& effect : {impactEffect, healEffect})
        if (effect) effect->Object()->SetLocalScale(EffectScale(*this));
    if (!healEffect) return;
    healEffect->Object()->SetPosition(_targetPosition);
    healEffect->Object()->SetActive(true);
    healEffect->Play();
}

void ProjecttileMedipackFall::OnRelease() {
    // ProjectilePayload::OnRelease isn't called, so trail, range circle, animation and smoothing
    // play no part and the pack falls for the full TravelTime.
    MoveShadow();
    Say(Database::Audio()->droneMedpackRelease, Object());
    auto body = projectileObjectHolder;
    if (!body) return;
    body->SetActive(true);
    if (projectileObject) projectileObject->SetActive(true);
    Tweens::Cancel(body);
    Tweens::MoveX(body, _targetPosition.x, TravelTime()).Owner(this);
    Tweens::MoveZ(body, _targetPosition.z, TravelTime()).Owner(this);
    Tweens::MoveY(body, _targetPosition.y, TravelTime()).Easing(engine::Ease::SineIn).Owner(this);
    body->LookAt(_targetPosition);
}
void ProjecttileMedipackFall::OnApplyEffectAmount() { HealAround(*this); }

// ---- The way back of a phage

Ptr<ProjectileBase> ProjectilePhage::Initialize(const Vector3& pointOfOrigin) {
    // A way back still running from the last use would go on moving the holder during the new
    // shot.
    _moveBackRoutine.Stop();
    return ProjectilePayload::Initialize(pointOfOrigin);
}
// The source's position is read every frame, so the body reaches it even if it moves.
static Routine MoveBack(Ref<ProjectilePhage> phage) {
    co_await Seconds(phage->waitForMoveBackDuration);
    if (!phage->_sourceSceneObject) co_return;
    Log::Info("MoveBackToInitiator: " + phage->_sourceSceneObject->name);
    float start = Time::Now(), time = phage->TravelTime();
    for (float part = 0; part < 1 && phage->_sourceSceneObject && phage->projectileObjectHolder;) {
        // With 2 seconds of travel, part is 0.25 after half a second. A time of 0 gives 1 at once,
        // which avoids a division by zero and ends the loop after one step.
        part = time > 0 ? Clamp01((Time::Now() - start) / time) : 1;
        Vector3 way = Lerp(phage->Object()->Position(), phage->_sourceSceneObject->Position(), part);
        phage->projectileObjectHolder->SetPosition(way);
        co_await NextFrame();
    }
}
void ProjectilePhage::OnImpact() {
    ProjectilePayload::OnImpact();
    auto target = _targetCombatObject ? _targetCombatObject->GetData() : nullptr;
    // Only a hit on a resource sends the body back. The routine is kept so that Initialize can
    // stop it.
    if (_sourceSceneObject && target && target->baseStats.objectType == CsObjectType::Resource)
        _moveBackRoutine = StartRoutine(MoveBack(this));
}

// ---- Bodies that move by themselves

void ProjectileAnimate::init() {
    randomRot();
    randomAnimSet();
}
void ProjectileAnimate::randomRot() {
    Object()->SetLocalRotation(Quaternion::AngleAxis(float(Random::Shared().Range(-75, 75)), Vector3::Forward));
}
void ProjectileAnimate::randomAnimSet() {
    // 0 to 3 pick Loop1, 4 and 5 Loop2, and higher draws Loop3.
    int drawn = Random::Shared().Range(0, 9);
    _animator->SetTrigger(drawn < 4 ? "Loop1" : drawn < 6 ? "Loop2" : "Loop3");
    _animator->speed = _animSpeed;
}
void ProjectileAnimate::reset() { _animator->SetTrigger("reset"); }
