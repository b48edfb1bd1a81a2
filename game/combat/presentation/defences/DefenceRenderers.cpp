/*
 * Plays the attacks of defence buildings: turning the weapon, animation, sound, effects and
 * projectile. AttackTarget serves the simulated battle; most versions aim, wait for attackDelay,
 * then set up a shot and Launch it with the given travel time. SetAttackTarget serves objects of
 * the scene, and several towers send it on to ShootAtGround. References can become empty during a
 * wait, which is why they are tested between the wait and the shot. Rocket towers step through
 * their rockets with an index, and thrown flames and ice are stopped by a timer that each new
 * throw restarts.
 */
#include "game/combat/presentation/defences/DefenceRenderers.h"

#include "game/account/MiddlewareAudio.h"
#include "game/combat/presentation/effects/ObjectAsVFX.h"
#include "game/combat/presentation/motion/TransformScripts.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/combat/sim/records/Visuals.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingData.h"
#include "game/world/objects/Building.h"

using engine::Ease;

FIELDS(ShootingRenderer, BASE(DefenseBuildingRenderer))
FIELDS(TurretRenderer, BASE(ShootingRenderer))
FIELDS(SniperTowerRenderer, BASE(ShootingRenderer))
FIELDS(MortarRenderer, BASE(ShootingRenderer), targetPointer, _recoilValue, _recoilTransform)
FIELDS(FlameTowerRenderer, BASE(ShootingRenderer))
FIELDS(RocketRenderer, BASE(ShootingRenderer), hasRockets, _rockets, muzzleFlash)
FIELDS(AntiAirMissilesRenderer, BASE(RocketRenderer), exclamationMark, impactEffect)
FIELDS(RocketTowerRenderer, BASE(RocketRenderer))
FIELDS(IceTowerRenderer, BASE(ShootingRenderer))
FIELDS(ThrowerReferencesBase, ObjectAsVFX)
FIELDS(ThrowerReferencesFlameTower, BASE(ThrowerReferencesBase))
FIELDS(ThrowerReferencesIceTower, BASE(ThrowerReferencesBase), duration, ps_ShootEffect, shouldClearParticleOnThrown)
FIELDS(ExplosvieMineRenderer, BASE(TrapRenderer))
FIELDS(FlyingBombRenderer, BASE(TrapRenderer), _animator, _flyingHeight)
FIELDS(SomeDefenseBuildingRenderer, BASE(DefenseBuildingRenderer), _openDoors, blinker, rotor, blinkerColor)

static constexpr float TurnTime = 0.25f;

// ---- Shots

// On the clock of the running battle where there is one.
static void Later(float seconds, ShootingRenderer* gun, std::function<void()> action) {
    if (Velmo::Game::Instance)
        Velmo::Game::AddDelayedCombatAction(seconds, Bound(gun, std::move(action)));
    else
        Tweens::After(seconds, gun, std::move(action));
}
// Fires at a place, not at the target: the spot is fixed at the call, with lastSeen for a target
// that is gone, and a target that walks on during the delay is not followed. While _run is set the
// weapon only turns. The range also becomes the scale of the impact.
void ShootingRenderer::ShootAtGround(Ptr<WorldObject> target, const Vector3& lastSeen, float delay, float damage,
                                     float range) {
    Vector3 place = target ? target->Object()->Position() : lastSeen;
    RotateToTarget(place, TurnTime);
    if (_run) return;
    // Copies the place and the numbers, because the arguments of the call are gone when the action
    // runs.
    Later(delay, this, [=, this] {
        auto shot = MakeProjectile(ProjectileId());
        if (!shot) return;
        shot->Initialize(SpawnPoint())->SetEffectAmount(damage)->SetRange(range);
        shot->SetTargetGroup(ProjectileTargetGroupType::FriendlyAll)->SetTargetPosition(place)->SetImpactScale(range);
        Launch(shot);
    });
}

// ---- Turret

Routine TurretRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                     float projectileTime) {
    // The target must exist here, but may vanish during the wait. The animation then still plays,
    // and only the shot is left out.
    RotateToTarget(target->Object()->Position(), TurnTime);
    co_await Seconds(attackDelay);
    LaunchShootAnimation();
    auto shot = target ? MakeProjectile(ProjectileId()) : nullptr;
    if (shot) Launch(shot->Initialize(SpawnPoint())->SetCombatTarget(target)->SetTravelTime(projectileTime));
}
void TurretRenderer::FakeAttack(Ptr<WorldObject> target) {
    RotateToTarget(target->Object()->Position(), TurnTime);
    LaunchShootAnimation();
    if (auto shot = MakeProjectile(ProjectileId()))
        Launch(shot->Initialize(SpawnPoint())->SetTarget(target)->SetTravelTime(0.4f));
}

// ---- Sniper tower

Routine SniperTowerRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                          float projectileTime) {
    if (lastProjectile) lastProjectile->HidePreReleaseEffect();
    Vector3 aim = target->GetBulletTargetPoint();
    RotateToTarget(aim, TurnTime);
    co_await Seconds(attackDelay);
    LaunchShootAnimation();
    auto shot = target ? MakeProjectile(ProjectileId()) : nullptr;
    if (!shot) co_return;
    shot->Initialize(_projectileSpawnPoint ? _projectileSpawnPoint.Get() : Object());
    shot->SetCombatTarget(target)->SetTargetBaseVisuals(target)->SetTargetPosition(aim);
    Launch(shot->SetImpactForceFocus()->SetTravelTime(projectileTime));
}
void SniperTowerRenderer::SetAttackTarget(Ptr<WorldObject> attackTarget, float damage) {
    ShootingRenderer::SetAttackTarget(attackTarget, damage);
    // Holds a Ref rather than the bare pointer, so the action can tell after 0.25 seconds that the
    // target is gone and fire nothing.
    Later(0.25f, this, [this, damage, target = Ref<WorldObject>(attackTarget)] {
        auto shot = target ? MakeProjectile(ProjectileId()) : nullptr;
        if (!shot) return;
        shot->Initialize(_projectileSpawnPoint ? _projectileSpawnPoint.Get() : Object());
        Launch(shot->SetTarget(target)->SetEffectAmount(damage)->SetImpactForceFocus());
    });
}
void SniperTowerRenderer::OnTargetDeath(Ptr<CsBaseVisuals> target) { OnRemoveProjectile(); }

// ---- Mortar

static void Show(const Ref<SceneObject>& part, bool shown) {
    if (part) part->SetActive(shown);
}
// Marks the spot under the target, waits, and fires at that spot even if the target has moved on.
// A mortar destroyed in the meantime fires nothing and its pointer goes at once; otherwise the
// pointer stays for the flight time.
Routine MortarRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                     float projectileTime) {
    if (!target || !source) co_return;
    Vector3 aim = target->Object()->Position();
    RotateToTarget(aim, TurnTime);
    if (targetPointer) targetPointer->SetPosition(aim);
    Show(targetPointer, true);
    co_await Seconds(attackDelay);
    if (source && source->IsAlive()) {
        if (_recoilTransform) Tweens::PunchPosition(_recoilTransform, {0, -_recoilValue, 0}, 0.4f);
        // A return in here leaves just this block, so the wait and the hiding of the pointer still
        // follow when no projectile could be made.
        Guard("MORTAR_SHOOT", [&] {
            auto shot = MakeProjectile(ProjectileId());
            if (!shot) return;
            shot->Initialize(SpawnPoint())->SetTargetBaseVisuals(target)->SetTargetPosition(aim);
            Launch(shot->SetTravelTime(projectileTime));
        });
        co_await Seconds(projectileTime);
    }
    Show(targetPointer, false);
}
void MortarRenderer::SetAttackTarget(Ptr<WorldObject> attackTarget, float damage, float range,
                                     const Vector3& lastKnownTargetPosition) {
    ShootAtGround(attackTarget, lastKnownTargetPosition, 1, damage, range);
}
void MortarRenderer::SetRecoilTransform() { _recoilTransform = Assign("Yrotation_Head"); }
void MortarRenderer::OnFirstFrame() {
    ShootingRenderer::OnFirstFrame();
    Show(targetPointer, false);
}

// ---- Flame tower: its shots are one long flame

Routine FlameTowerRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                         float projectileTime) {
    // This routine never waits and uses neither attackDelay nor projectileTime, since no
    // projectile is launched. The target is remembered for OnTargetDeath.
    _lastTarget = target;
    RotateToTarget(target->Object()->Position(), TurnTime);
    if (IsThrower && _throwerReferences) _throwerReferences->Throw(target);
    // Starts at most one sound every 0.6 seconds, however fast the attacks come. The throw stands
    // above because this line can end the routine.
    if (Time::Now() < nextSound || !BuildingData() || !MiddlewareAudio::Instance) co_return;
    nextSound = Time::Now() + 0.6f;
    MiddlewareAudio::Instance->PlayBulletShoot(BuildingData()->switchGroup);
}
void FlameTowerRenderer::SetAttackTarget(Ptr<WorldObject> attackTarget, float damage, float range,
                                         const Vector3& lastKnownTargetPosition) {
    ShootAtGround(attackTarget, lastKnownTargetPosition, 0.25f, damage, range);
}
void FlameTowerRenderer::OnRemoveProjectile() {
    if (_throwerReferences) _throwerReferences->Hide();
    _lastTarget = nullptr;
}
// The death of another target must not put out a flame that is still burning the current one.
void FlameTowerRenderer::OnTargetDeath(Ptr<CsBaseVisuals> target) {
    if (_lastTarget == target) OnRemoveProjectile();
}

// ---- Rockets

Ptr<SceneObject> RocketRenderer::Rocket() const {
    // HasRockets is asked first, since a remainder by a count of 0 is undefined. An entry of the
    // list may itself be empty, so callers test the result.
    return HasRockets() ? _rockets[_rocketIndex % _rockets.Count()].Get() : nullptr;
}
Vector3 RocketRenderer::RocketPosition() const {
    if (!HasRockets()) return SpawnPoint();
    return (Rocket() ? Rocket() : Object())->Position();
}
// The rocket owns the timer that brings it back, so a Cancel on the rocket stops it.
static void HideFor(Ref<SceneObject> rocket, float seconds) {
    if (!rocket) return;
    rocket->SetActive(false);
    Tweens::After(seconds, rocket, [rocket] { rocket->SetActive(true); });
}
// Gives the shot the angle of the waiting rocket, launches it, then hides that rocket. The index
// moves on last, or the wrong rocket would vanish. Flashes have a count of their own: with two of
// them, index 3 plays flash 1.
void RocketRenderer::Fire(Ptr<ProjectileBase> shot, float reloadTime) {
    if (Rocket()) shot->MissileInitialRotation(Rocket()->Rotation());
    Launch(shot);
    if (!HasRockets()) return;
    if (!muzzleFlash.Empty())
        if (auto& flash = muzzleFlash[_rocketIndex % muzzleFlash.Count()]) flash->Play();
    HideFor(Rocket(), reloadTime);
    _rocketIndex = (_rocketIndex + 1) % _rockets.Count();
}

Routine AntiAirMissilesRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                              float projectileTime) {
    if (_lastTarget != target && exclamationMark) exclamationMark->Play();
    _lastTarget = target;
    LaunchShootAnimation();
    Vector3 aim = GetTargetPoint(target);
    // The turn takes the whole delay, so the weapon reaches its aim as the shot leaves.
    RotateToTarget(aim, attackDelay);
    // Fire hides a rocket for 6 seconds. If its turn comes sooner, it is shown early and its timer
    // cancelled, so that there is one to launch.
    if (auto rocket = Rocket(); rocket && !rocket->IsSelfActive()) {
        Tweens::Cancel(rocket);
        rocket->SetActive(true);
    }
    co_await Seconds(attackDelay);
    // The building is needed for its level, which selects the projectile; the aim was stored
    // before the wait.
    auto shot = source ? MakeProjectile(ProjectileIdOf(source->baseStats.level)) : nullptr;
    if (!shot) co_return;
    shot->Initialize(RocketPosition())->SetTargetPosition(aim)->SetTargetBaseVisuals(target);
    Fire(shot->SetImpactEffect(impactEffect)->SetTravelTime(projectileTime), 6);
}
// Returns the place of the first rocket, or the zero vector without rockets. _rocketIndex is
// neither read nor moved on.
Vector3 AntiAirMissilesRenderer::AnimateAttack() {
    LaunchShootAnimation();
    if (!HasRockets()) return {};
    HideFor(_rockets[0], 0.2f);
    return (_rockets[0] ? _rockets[0].Get() : Object())->Position();
}
// Does nothing without a living building and a target. The rocket may be null: the shot then
// starts from the building itself.
void AntiAirMissilesRenderer::Deploy(Ptr<SceneObject> rocket, Ptr<WorldObject> attackTarget, float damagePerRocket) {
    auto battery = building();
    if (!battery || !battery->isAlive() || !attackTarget) return;
    LaunchShootAnimation();
    auto shot = MakeProjectile(ProjectileIdOf(battery->level()));
    if (!shot) return;
    if (rocket) shot->MissileInitialRotation(rocket->Rotation());
    shot->Initialize((rocket ? rocket : Object())->Position())->SetTarget(attackTarget);
    Launch(shot->SetEffectAmount(damagePerRocket));
    HideFor(rocket, 0.2f);
}

Routine RocketTowerRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                          float projectileTime) {
    Vector3 aim = target->GetBulletTargetPoint();
    RotateToTarget(aim, TurnTime);
    co_await Seconds(attackDelay);
    auto shot = source && target ? MakeProjectile(ProjectileId()) : nullptr;
    if (!shot) co_return;
    shot->Initialize(RocketPosition())->SetCombatTarget(target)->SetTargetPosition(aim);
    // The splash radius comes from the simulation and has to become a world distance first.
    shot->SetImpactScale(CSConverter::WorldDistance(source->baseStats.splashRadius));
    Fire(shot->SetTravelTime(projectileTime), 1);
}
void RocketTowerRenderer::SetAttackTarget(Ptr<WorldObject> attackTarget, float damage, float range,
                                          const Vector3& lastKnownTargetPosition) {
    ShootAtGround(attackTarget, lastKnownTargetPosition, 0.25f, damage, range);
}

// ---- Ice tower

static void Nod(Ptr<SceneObject> weapon) {
    // A jerk one way, a small overshoot the other way and a return to local z 0, a tenth of a
    // second in all: 0.01 + 0.06 + 0.03. An earlier nod is cancelled so that the two do not mix.
    Tweens::Cancel(weapon);
    Tweens::Sequence()
        .Append(Tweens::MoveLocalZ(weapon, -0.08f, 0.01f))
        .Append(Tweens::MoveLocalZ(weapon, 0.025f, 0.06f))
        .Append(Tweens::MoveLocalZ(weapon, 0, 0.03f));
}
Routine IceTowerRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                       float projectileTime) {
    RotateToTarget(target->Object()->Position(), TurnTime);
    if (_run) co_return;
    co_await Seconds(attackDelay);
    if (!target) co_return;
    if (IsThrower && _throwerReferences) _throwerReferences->Throw(target);
    if (auto shot = MakeProjectile(ProjectileId()))
        Launch(shot->Initialize(SpawnPoint())->SetCombatTarget(target)->SetTravelTime(projectileTime));
    co_await Seconds(0.2f);
    if (HasRotatableWeapon()) Nod(_rotatableWeapons[0]);
}
void IceTowerRenderer::SetAttackTarget(Ptr<WorldObject> attackTarget, float damage, float range,
                                       const Vector3& lastKnownTargetPosition) {
    // Passes 0 on, so the damage given to this method has no part in the shot.
    ShootAtGround(attackTarget, lastKnownTargetPosition, 0.25f, 0, range);
}

// ---- What is thrown

void ThrowerReferencesBase::Hide() {
    if (ObjectAsVFX) ObjectAsVFX->Stop();
}
void ThrowerReferencesBase::Throw(Ptr<CsBaseVisuals> target) {
    if (ObjectAsVFX) ObjectAsVFX->Play();
}
void ThrowerReferencesBase::OnEnabled() {
    Component::OnEnabled();
    // The qualified call bypasses the overrides, so enabling stops only the shared effect.
    ThrowerReferencesBase::Hide();
}
// Each throw cancels the timer of the last one: with 2 seconds, throws at 0 and 1.5 end at 3.5.
// Hide is virtual, so the thrower's own version runs.
static void HideLater(ThrowerReferencesBase* thrower, float seconds) {
    Tweens::Cancel(thrower->Object());
    Tweens::After(seconds, thrower->Object(), Bound(thrower, [thrower] { thrower->Hide(); }));
}
// Cancels the timer as well, or one left from this flame could put out the next. Clearing _started
// lets the next throw play the effect again.
void ThrowerReferencesFlameTower::Hide() {
    Tweens::Cancel(Object());
    ThrowerReferencesBase::Hide();
    _started = false;
}
// std::exchange returns the old value, so the first throw starts the effect and later ones merely
// keep it going for 2 more seconds.
void ThrowerReferencesFlameTower::Throw(Ptr<CsBaseVisuals> target) {
    if (!std::exchange(_started, true)) ThrowerReferencesBase::Throw(target);
    HideLater(this, 2);
}
void ThrowerReferencesIceTower::Hide() {
    if (ps_ShootEffect) ps_ShootEffect->Stop();
}
// Unlike the flame, plays its particles at every throw; old ones are cleared first only if the
// flag asks for it.
void ThrowerReferencesIceTower::Throw(Ptr<CsBaseVisuals> target) {
    if (!ps_ShootEffect) return;
    if (shouldClearParticleOnThrown) ps_ShootEffect->Clear();
    ps_ShootEffect->Play();
    HideLater(this, duration);
}

// ---- A bomb that rises to its target

void FlyingBombRenderer::ResetAllState(bool isActiveContent) {
    if (_content) {
        _content->SetActive(isActiveContent);
        _content->SetLocalPosition({});
    }
    if (_animator) _animator->SetTrigger("Idle");
}
// Going into hidden shows the bomb again at its resting place, which undoes the end of an earlier
// flight.
void FlyingBombRenderer::SetTrapState(TrapState state) {
    if (state == TrapState::hidden) ResetAllState(true);
    TrapRenderer::SetTrapState(state);
}
// The climb fills the last part of the delay: 2.5 seconds give 1.5 of waiting and 1 of flight, so
// the bomb arrives as the delay ends. It is then hidden and set back to its start. A delay of 0 or
// less plays nothing.
void FlyingBombRenderer::PlayAnimFlyingBomb(Ptr<CsBuilding> source, Ptr<CsBaseVisuals> target, float attackDelay) {
    if (attackDelay <= 0) return;
    float flight = attackDelay / 2.5f;
    if (_animator) _animator->SetTrigger("RotatePropeller");
    if (!_content) return;
    Tweens::MoveLocalY(_content, _flyingHeight, flight)
        .Delay(attackDelay - flight)
        .Easing(Ease::SineOut)
        .Owner(this)
        .OnComplete([this] { ResetAllState(false); });
}
// Not a coroutine itself: the animation starts at the call, and the caller gets the routine of the
// base.
Routine FlyingBombRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                         float projectileTime) {
    PlayAnimFlyingBomb(source, target, attackDelay);
    return TrapRenderer::AttackTarget(source, target, attackDelay, projectileTime);
}

// ---- Guards run out

Routine SomeDefenseBuildingRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                                  float projectileTime) {
    // Without a rotor nothing happens at all. Otherwise the doors stay open for a fixed 2 seconds,
    // whatever attackDelay and projectileTime say.
    if (!rotor) co_return;
    rotor->SetRun(false);
    RotateBuildingToLookAt(target->Object()->Position(), Object(), rotor->Object(), 0, 0.4f, true);
    auto light = [this](const Color& color) {
        if (blinker) blinker->Own()->SetColor("_BaseColor", color);
    };
    ToggleDoors(true);
    light(Color::White);
    // The blinking goes on until the Cancel at the end, which finds the tween because the rotor's
    // object owns it.
    Tweens::Value(Color::White, blinkerColor, 0.6f, light)
        .Owner(rotor->Object())
        .Easing(Ease::SineInOut)
        .ThereAndBack(-1);
    co_await Seconds(2);
    ToggleDoors(false);
    light(Color::White);
    Tweens::Cancel(rotor->Object());
}
