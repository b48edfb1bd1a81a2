/*
 * Drives two defence buildings in battle. The air sweeper turns its holder to a stored direction
 * or an attack angle and sends out a pooled wind effect along that angle. The bomb tower aims,
 * waits out the attack delay, launches a pooled bomb and, after the flight time, leaves a puddle;
 * its destruction leaves one too. The attacks are coroutines, so the target has to be looked at
 * again after a wait.
 */
#include "game/render/renderers/AirSweeperRenderer.h"

#include "game/combat/presentation/effects/ParticleHelpers.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/hub/Game.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"

FIELDS(AirSweeperRenderer, BASE(DefenseBuildingRenderer), gun, holderForRotation)
FIELDS(BombTowerRenderer, BASE(DefenseBuildingRenderer), yRotor, gun)

// ---- The air sweeper

void AirSweeperRenderer::SetRotation(int rotationIndex, bool instant) {
    _rotationIndex = rotationIndex;
    SetRotationByAngle(GetRotationAngle(rotationIndex), rotationSpeed, instant);
}
void AirSweeperRenderer::SetRotationByAngle(int angle, float rotationSpeed, bool instant) {
    // Stops a turn still under way, which would otherwise keep writing angles against the new one,
    // even after an instant set.
    Tweens::Cancel(holderForRotation);
    Vector3 angles{0, float(angle), 0};
    if (instant)
        holderForRotation->SetEuler(angles);
    else
        Tweens::RotateLocal(holderForRotation, angles, rotationSpeed).Easing(engine::Ease::SineInOut);
}
void AirSweeperRenderer::SetAttackRotation(float value) {
    // Drops the fraction and reverses the sense of turning: 90.7 becomes 270. The wind effect
    // later uses this same angle.
    _attackRotation = float(360 - int(value));
    SetRotationByAngle(int(_attackRotation), 0.1f, false);
}
void AirSweeperRenderer::InitForCombat(Ptr<CsBuilding> data) {
    DefenseBuildingRenderer::InitForCombat(data);
    // The building's state serves as the direction index: state 2 gives 360 - 45 * 2 = 270
    // degrees.
    SetRotation(data->json.state, false);
}
Routine AirSweeperRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                         float projectileTime) {
    // The pool may have nothing to give, in which case the attack shows no wind.
    if (auto wind = Pooling::GetObject("AirSweeper")) {
        wind->SetPosition(Object()->Position());
        wind->SetEuler({0, _attackRotation, 0});
        wind->SetActive(true);
    }
    co_return;
}

// ---- The bomb tower

Vector3 BombTowerRenderer::spawnPt() const {
    // Models without a marked spawn point launch from the gun itself.
    return _projectileSpawnPoint ? _projectileSpawnPoint->Position() : gun->Position();
}
void BombTowerRenderer::Idle() {
    DefenseBuildingRenderer::Idle();
    TurnTo(yRotor, {0, Velmo::Game::CombatRandomRange(-180, 180), 0}, 2);
}

static void MakePuddle(const Vector3& place, int radius) {
    auto puddle = Pooling::GetObject("ToxicPuddle");
    if (!puddle) return;
    puddle->SetPosition(place + Vector3{0, 0.04f, 0});
    if (auto effect = puddle->Get<ParticlePuddle>()) effect->Spawn(CSConverter::WorldDistance(radius));
}

Routine BombTowerRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                        float projectileTime) {
    // The target must exist when the attack starts. Its place is kept so that the bomb still has
    // somewhere to fly if the target is gone after the delay.
    Vector3 at = target->Object()->Position();
    RotateBuildingToLookAt(at, Object(), yRotor, 0, attackDelay, true);
    co_await Seconds(attackDelay);
    Recoil(gun, _defaultGunPos, {0, 0, -0.1f}, 0.1f);
    // A target that still exists may have moved during the delay, so its place is read again.
    if (target) at = target->Object()->Position();
    // Puts both the bomb's destination and the puddle at height 0, whatever the height of the
    // target's own position.
    at.y = 0;
    if (auto bomb = Pooling::GetObject("ToxicFX")) {
        bomb->SetPosition(spawnPt());
        if (auto flight = bomb->Get<ParticleBombTower>()) flight->Launch(at, projectileTime);
    }
    Request(Database::Audio()->BombToxicTowerRelease);
    // Holds back the puddle and the hit sound until the bomb's flight time is over.
    co_await Seconds(projectileTime);
    MakePuddle(at, source->baseStats.splashRadius);
    Request(Database::Audio()->BombToxicTowerHit);
}
void BombTowerRenderer::CombatDie(Ptr<CsBuilding> source) {
    MakePuddle(Object()->Position(), source->baseStats.dieRange);
    if (auto blast = Pooling::GetObject("ExplosionToxic")) {
        blast->SetPosition(Object()->Position());
        if (auto effect = blast->Get<ParticleBasicCtrl>()) effect->Spawn();
    }
    Request(Database::Audio()->BombToxicTowerExplode);
}
void BombTowerRenderer::OnFirstFrame() {
    DefenseBuildingRenderer::OnFirstFrame();
    // The rest position that each recoil is given; it must be read before the first shot moves the
    // gun.
    _defaultGunPos = gun->LocalPosition();
}

// For who makes a template: finds the parts by their usual names.
void BombTowerRenderer::FixRefs() {
    std::function<void(SceneObject&)> walk = [&](SceneObject& object) {
        // Names are compared in lower case, so the patterns below must be lower case as well. If
        // several parts match one pattern, the last one visited wins.
        std::string name = ToLower(object.name);
        if (Contains(name, "y rotation"))
            yRotor = &object;
        else if (Contains(name, "cylinder"))
            gun = &object;
        else if (Contains(name, "projectilespawnpos"))
            _projectileSpawnPoint = &object;
        for (auto* child : object.RawChildren()) walk(*child);
    };
    walk(*Object());
}
