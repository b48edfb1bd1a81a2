/*
 * Aims and fires a cannon that has one pitch for ground targets and one for air. InitForCombat
 * sets the mode and the barrel speed. AttackTarget turns the holders, waits for the delay, then
 * recoils, spawns the projectile and marks the cannon as shooting. OnFrame turns the barrel from
 * then on, and ends the shooting and its sound loop when no shot has followed within the cooldown.
 */
#include "game/render/renderers/ShiftTowerRenderer.h"

#include "game/account/Audio.h"
#include "game/combat/presentation/effects/Spriticle.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"

FIELDS(ShiftTowerRenderer, BASE(DefenseBuildingRenderer), gun, barrel, holderForRotateBase, holderForRotateX,
       holderForRotateX2, projectileSpawnPoints, animator, bulletData, rotationSpeed, rotateAxis, directionIsPositive)

static constexpr float AirPitch = -53;  // degrees
static constexpr float TurnTime = 0.7f;

void ShiftTowerRenderer::SetIsShooting(bool shooting) {
    _isShooting = shooting;
    if (animator) animator->SetBool("shooting", shooting);
}

// ---- At the ground, or at the air

void ShiftTowerRenderer::SetState(bool isGround) {
    groundState = isGround;
    // The air pitch sits on holderForRotateX and is remembered, because AttackTarget has to take
    // it off its own angle.
    _bonux = isGround ? 0 : AirPitch;
    TurnTo(holderForRotateX, {_bonux, 0, 0}, TurnTime);
    TurnTo(holderForRotateX2, {}, TurnTime);
}
void ShiftTowerRenderer::SetStateInstant(bool isGround) {
    SetState(isGround);
    // SetState has just started two turns; left running, they would move the holders away from the
    // angles set below.
    Tweens::Cancel(holderForRotateX);
    Tweens::Cancel(holderForRotateX2);
    holderForRotateX->SetLocalEuler({_bonux, 0, 0});
    holderForRotateX2->SetLocalEuler({});
}
void ShiftTowerRenderer::InitForCombat(Ptr<CsBuilding> data) {
    DefenseBuildingRenderer::InitForCombat(data);
    SetIsShooting(false);
    SetState(data->json.state == 0);
    // A fifth of a turn for each shot.
    float interval = CSConverter::WorldSeconds(data->AttackRate());
    // 72 degrees per shot: an interval of 0.5 seconds gives 144 degrees per second. An interval of
    // 0 keeps the speed as it was.
    if (interval > 0) rotationSpeed = 72 / interval;
}
void ShiftTowerRenderer::Idle() {
    DefenseBuildingRenderer::Idle();
    TurnTo(holderForRotateBase, {0, float(Random::Shared().Range(-180, 180)), 0}, 2);
}

// ---- Shots

Routine ShiftTowerRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                         float projectileTime) {
    // The target has to exist when the routine starts; only after the wait is it checked.
    Vector3 at = target->Object()->Position();
    Vector3 way = RotateBuildingToLookAt(at, holderForRotateX2, holderForRotateBase, 0, attackDelay, true);
    // Only the rest of the pitch goes here: a way at -40 in air mode gives -40 + 53 = 13.
    TurnTo(holderForRotateX2, {Quaternion::Look(way, Vector3::Up).EulerDegrees().x - _bonux, 0, 0}, attackDelay);
    co_await Seconds(attackDelay);
    Recoil(holderForRotateX2, _defaultGunPos, {0, 0, -0.1f}, 0.1f);
    // A target that moved is hit where it is now; for one that is gone, the position from before
    // the wait is kept.
    if (target) at = target->Object()->Position();
    if (bulletData && !projectileSpawnPoints.Empty()) {
        auto muzzle = projectileSpawnPoints[Random::Shared().Range(0, projectileSpawnPoints.Count())];
        // The flash appears at the first child of the muzzle if it has one.
        Vector3 flash = muzzle->ChildCount() > 0 ? muzzle->FirstChild()->Position() : muzzle->Position();
        StartRoutine(bulletData->Spawn(source, target, muzzle->Position(), at, projectileTime, flash));
    }
    _lastShot = Time::Now();
    SetIsShooting(true);
    auto sounds = Database::Audio();
    Request(sounds->ShiftCannonMuzzleIntro);
    Request(sounds->ShiftCannonShoot);
    KeepLoop(_shiftloop, sounds->ShiftCannonMuzzle);
}

void ShiftTowerRenderer::OnFirstFrame() {
    DefenseBuildingRenderer::OnFirstFrame();
    // The place Recoil works from, so it is read before shots move the holder.
    _defaultGunPos = holderForRotateX2->LocalPosition();
}
void ShiftTowerRenderer::OnFrame() {
    if (!_isShooting) return;
    if (barrel) barrel->Turn(rotateAxis, rotationSpeed * Time::Delta() * (directionIsPositive ? 1.f : -1.f));
    // Each shot renews _lastShot, so shots less than a second apart keep the barrel turning
    // without a break.
    if (Time::Now() - _lastShot <= cooldown) return;
    SetIsShooting(false);
    EndLoop(_shiftloop);
}
