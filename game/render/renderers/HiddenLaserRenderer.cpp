/*
 * Shows and hides a laser tower by its trap state, and plays its animations, shots and sounds.
 * InitForCombat puts a hidden tower out of sight; the attack and triggered states bring it back
 * through AppearGunner. SetAttackTarget fires at once at a world object, while the AttackTarget
 * routine turns to a combat target, waits and then fires. Both keep their shot in lastProjectile,
 * which hiding the tower stops.
 */
#include "game/render/renderers/HiddenLaserRenderer.h"

#include "game/account/Audio.h"
#include "game/combat/presentation/projectiles/ProjectileBase.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/events/EventsManager.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/render/ui/RenderComponents.h"
#include "game/tutorial/Tutorial.h"
#include "game/world/objects/WorldObject.h"

FIELDS(HiddenLaserRenderer, BASE(DefenseBuildingRenderer), _mainAnimator, _blink, _textureRunner)

// ---- Seen and hidden

void HiddenLaserRenderer::SetShown(bool shown) {
    if (_mainAnimator) {
        // Read before the animator is switched on. Only a change from off to on rebinds it, so
        // repeated attack states don't restart an animation that is under way.
        bool rises = shown && !_mainAnimator->Enabled();
        _mainAnimator->SetEnabled(shown);
        _mainAnimator->Object()->SetActive(shown);
        if (rises) _mainAnimator->Rebind();
    }
    if (_content) _content->SetActive(shown);
}
void HiddenLaserRenderer::AppearGunner() {
    SetShown(true);
    // Each appearance starts its own flicker, so the earlier one has to end or two would run side
    // by side.
    _effectRoutine.Stop();
    if (!_textureRunner.Empty()) _effectRoutine = StartRoutine(Flicker());
}
void HiddenLaserRenderer::HideCompletely() {
    SetShown(false);
    OnRemoveProjectile();
}
// Plays one random runner each second and never ends by itself. The list must not be empty, which
// AppearGunner checks.
Routine HiddenLaserRenderer::Flicker() {
    while (true) {
        _textureRunner[Random::Shared().Range(0, _textureRunner.Count())]->Play(false);
        co_await Seconds(1);
    }
}
void HiddenLaserRenderer::SetTrapState(TrapState state) {
    if (state == TrapState::attack || state == TrapState::triggered) AppearGunner();
    // Sounds only on the change into this state, not when it is set again; therefore lastState is
    // written at the very end.
    if (state == TrapState::triggered && lastState != TrapState::triggered)
        Request(Database::Audio()->hiddenTowerAppears);
    if (state == TrapState::hidden) HideCompletely();
    lastState = state;
}
void HiddenLaserRenderer::InitForCombat(Ptr<CsBuilding> data) {
    DefenseBuildingRenderer::InitForCombat(data);
    if (data->stats.isHidden) SetTrapState(TrapState::hidden);
}
void HiddenLaserRenderer::OnBuildingDestroyed() {
    _effectRoutine.Stop();
    for (auto& runner : _textureRunner) runner->Stop();
}

// ---- The gunner

void HiddenLaserRenderer::Trigger(const char* name) {
    if (_mainAnimator) _mainAnimator->SetTrigger(name);
}
void HiddenLaserRenderer::Attack() { Trigger("Release"); }
void HiddenLaserRenderer::OnAttack() { Trigger("Release"); }
void HiddenLaserRenderer::OnReleaseAnim() { Trigger("Release"); }
void HiddenLaserRenderer::OnBoostAttack() { Trigger("Attack"); }
void HiddenLaserRenderer::SetAnimtorTrigger(const std::string& trigger) {
    // Trigger alone acts on whatever is playing; here the animator is rebound first, so the
    // trigger meets a fresh one.
    if (_mainAnimator) _mainAnimator->Rebind();
    Trigger(trigger.c_str());
}
bool HiddenLaserRenderer::isMoveAnimActive() const {
    return _mainAnimator && _mainAnimator->State().name == "Activate";
}
void HiddenLaserRenderer::InstantIdle() {
    AppearGunner();
    SetAnimtorTrigger("InstantIdle");
    OnRemoveProjectile();
}
void HiddenLaserRenderer::Idle() {
    // While the tower is hidden its animator is off, and the idle behaviour is skipped. Without an
    // animator it goes ahead.
    if (!_mainAnimator || _mainAnimator->Enabled()) DefenseBuildingRenderer::Idle();
}

// ---- Its laser

void HiddenLaserRenderer::OnRemoveProjectile() { lastProjectile.Stop(); }
Vector3 HiddenLaserRenderer::AnimateAttack() {
    Trigger("Release");
    return SpawnPoint();
}
void HiddenLaserRenderer::SetAttackTarget(Ptr<WorldObject> attackTarget, float damage) {
    Trigger("Release");
    lastProjectile = MakeProjectile("HIDDEN_LASER_SHOOT");
    if (lastProjectile)
        lastProjectile->Initialize(SpawnPoint())
            ->SetTarget(attackTarget)
            ->SetEffectAmount(damage)
            ->SetImpactForceFocus()
            ->Release();
    // Only during the tutorial: the game hears of the tower one second after the shot.
    if (!Tutorial::IsDone()) Tweens::After(1, this, [] { EventsManager::TellGame("HiddenCannonAppear"); });
}
Routine HiddenLaserRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                          float projectileTime) {
    // The intro and the loop start when the target changes; further shots at the same one don't
    // repeat the intro.
    if (target != currentTarget) {
        currentTarget = target;
        StartShooting();
    }
    // The turn begins before the delay, so it runs while the shot is still waiting.
    if (target) RotateToTarget(target->Object()->Position(), 0.25f);
    co_await Seconds(attackDelay);
    // Asked only after the wait. Without a target no projectile is made.
    lastProjectile = target ? MakeProjectile("HIDDEN_LASER_SHOOT") : nullptr;
    if (lastProjectile)
        lastProjectile->Initialize(SpawnPoint())->SetCombatTarget(target)->SetTravelTime(projectileTime)->Release();
}
void HiddenLaserRenderer::StartShooting() {
    Trigger("Release");
    Request(Database::Audio()->HiddenLaserIntro);
    KeepLoop(_laserloop, Database::Audio()->HiddenRedLaserLoop);
}
void HiddenLaserRenderer::StopShooting() { EndLoop(_laserloop); }
void HiddenLaserRenderer::OnRemoveBuilding() {
    DefenseBuildingRenderer::OnRemoveBuilding();
    StopShooting();
}
void HiddenLaserRenderer::OnDisabled() {
    // The loop is held by this renderer, so it is ended here before the base class shuts down.
    StopShooting();
    DefenseBuildingRenderer::OnDisabled();
}

// For who makes a template.
void HiddenLaserRenderer::Fix() {
    // Emptied first, so that running this again doesn't list a runner twice.
    _textureRunner.Clear();
    for (auto* runner : Object()->GetAllBelow<MaterialTextureRunner>(true)) {
        _textureRunner.Add(runner);
        runner->Object()->SetActive(false);
    }
}
