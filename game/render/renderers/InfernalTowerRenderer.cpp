/*
 * Draws a tower's beams to its targets in combat and lets it give off sparks at home. Each
 * AttackTarget routine waits for its delay, then aims the beams, sees to the sound and sends the
 * bullets. Targets and beams are parallel lists, where index i of one belongs to index i of the
 * other. OnFrame tells the two lives apart by _environment: without it the beams follow their
 * targets, with it the spark timer runs.
 */
#include "game/render/renderers/InfernalTowerRenderer.h"

#include "game/account/Audio.h"
#include "game/combat/flow/hud/BattleMarkers.h"
#include "game/combat/presentation/effects/Spriticle.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/field/CSimulationEvents.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/layout/BuilderManager.h"
#include "game/world/objects/Environment.h"

FIELDS(InfernalTowerRenderer, BASE(DefenseBuildingRenderer), fxPosition, idleSpriticle, singleTargetFX, areaTargetFX,
       movablePart, spriticleLinePrefab, targetOffset)

static constexpr float RaisedBy = 0.45f;  // for many targets
static constexpr float ShopHeight = 0.1f;

int InfernalTowerRenderer::TowerState() const { return data->baseStats.state; }

// ---- One target, or many

void InfernalTowerRenderer::SetState(bool state, bool instant) {
    if (!movablePart) return;
    // A move still under way would otherwise go on and carry the part away from its new place.
    Tweens::Cancel(movablePart);
    Vector3 place{0, state ? 0 : RaisedBy, 0};
    if (instant)
        movablePart->SetLocalPosition(place);
    else
        Tweens::MoveLocal(movablePart, place, 1).Easing(engine::Ease::SineOut);
}
void InfernalTowerRenderer::InitForCombat(Ptr<CsBuilding> data) {
    DefenseBuildingRenderer::InitForCombat(data);
    // State 0 is the mode for one target, with the part down at height 0; other states slide it up
    // to 0.45 within a second.
    SetState(data->json.state == 0, false);
}
// Lower and flatter, so that pictures show all of it.
void InfernalTowerRenderer::ShopState() {
    if (!movablePart) return;
    Tweens::Cancel(movablePart);
    movablePart->SetLocalPosition({0, ShopHeight, 0});
    movablePart->SetLocalScale({1, 0.8f, 1});
}
void InfernalTowerRenderer::ResetToNormalState(bool state) {
    // Undoes the flattening by ShopState; SetState changes only the position.
    if (movablePart) movablePart->SetLocalScale(1);
    SetState(state, true);
}

// ---- Beams, a slot for each target

void InfernalTowerRenderer::PlaceBeam(SpriticleLineRenderer& beam, CsBaseVisuals& target, float width) {
    // The start is worked out anew each time, so the beam stays attached when the tower's part
    // moves up or down.
    Vector3 from = fxPosition ? fxPosition->Position() : SpawnPoint();
    Vector3 to = target.Object()->Position() + targetOffset;
    width > 0 ? beam.Initialize(from, to, width) : beam.UpdatePositions(from, to);
}
// Gives each target the beam of its own slot. Going from targets A, B to A, C leaves beam 0 as it
// is and initializes beam 1 towards C. A slot without a target has its beam switched off, and gets
// none made if it had none.
void InfernalTowerRenderer::AimBeams(const List<Ref<CsBaseVisuals>>& newTargets, float width) {
    targets.Resize(newTargets.Count());
    createdSpriticles.Resize(newTargets.Count());
    for (int i = 0; i < newTargets.Count(); i++) {
        auto& beam = createdSpriticles[i];
        auto& target = newTargets[i];
        bool isNew = !beam;
        if (isNew && target && spriticleLinePrefab) beam = SceneObject::CopyOf(spriticleLinePrefab, Object());
        if (!beam) continue;
        beam->Object()->SetActive(target != nullptr);
        // Compares with the previous list, so that list may be replaced only after the loop. An
        // unchanged target needs nothing here, since FollowTargets moves its beam.
        if (target && (isNew || target != targets[i])) PlaceBeam(*beam, *target, width);
    }
    targets = newTargets;
}
void InfernalTowerRenderer::Sound(Ptr<AudioData> loop) {
    if (!targets.Find([](auto& target) { return target != nullptr; })) return ClearSounds();
    // The opening sound belongs to a start from silence: with a loop already held, the attack
    // merely goes on. It has to be asked before KeepLoop below.
    if (!_audioLoop) Request(Database::Audio()->InfernalInit);
    KeepLoop(_audioLoop, loop);
}
void InfernalTowerRenderer::Shoot(const Ref<SpriticleBulletData>& bullets, Ref<CsBuilding> source,
                                  float projectileTime) {
    Vector3 from = fxPosition ? fxPosition->Position() : SpawnPoint();
    // Dead targets get no bullet, though AimBeams may have given them a beam; FollowTargets
    // switches that off.
    for (auto& target : targets)
        if (bullets && target && target->GetData()->IsAlive())
            StartRoutine(bullets->Spawn(source, {}, from, target->Object()->Position() + targetOffset, projectileTime));
}
Routine InfernalTowerRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                            float projectileTime) {
    co_await Seconds(attackDelay);
    AimBeams({target}, 1);
    Sound(Database::Audio()->InfernalLoopSingleMode);
    Shoot(singleTargetFX, source, projectileTime);
}
Routine InfernalTowerRenderer::AttackTarget(Ref<CsBuilding> source, List<Ref<CsBaseVisuals>> newTargets,
                                            float attackDelay, float projectileTime) {
    co_await Seconds(attackDelay);
    AimBeams(newTargets, 0.5f);
    Sound(Database::Audio()->InfernalLoopMultipleMode);
    Shoot(areaTargetFX, source, projectileTime);
}
void InfernalTowerRenderer::RemoveAttackTargets() {
    // The slots stay, so they still match the beams, which are only hidden and can be used again.
    // The next FollowTargets finds no beam in use and ends the sound.
    for (auto& target : targets) target = nullptr;
    ClearSpriticles(false);
}
void InfernalTowerRenderer::SetStunnedState(bool isStunned) {
    // Nothing is brought back when the stun ends: the next attack makes its beams anew.
    if (!isStunned) return;
    targets.Clear();
    ClearFx();
}

void InfernalTowerRenderer::ClearFx() {
    ClearSounds();
    ClearSpriticles(true);
}
void InfernalTowerRenderer::ClearSounds() { EndLoop(_audioLoop); }
void InfernalTowerRenderer::ClearSpriticles(bool destroy) {
    for (auto& beam : createdSpriticles)
        if (beam) destroy ? beam->Object()->Destroy() : beam->Object()->SetActive(false);
    // Hidden beams stay in the list for AimBeams; destroyed ones must leave it, so that new ones
    // are made.
    if (destroy) createdSpriticles.Clear();
}

void InfernalTowerRenderer::FollowTargets() {
    bool works = data->IsAlive() && !data->stunned, isSeen = false;
    for (int i = 0; i < createdSpriticles.Count(); i++) {
        auto& beam = createdSpriticles[i];
        auto target = targets.Get(i);
        // A beam that is off is passed over, so once its target has died it stays off until
        // AimBeams switches it on.
        if (!beam || !beam->Object()->IsSelfActive()) continue;
        if (works && target && target->GetData()->IsAlive()) {
            // Width 0 moves only the ends and keeps the width that AimBeams set.
            PlaceBeam(*beam, *target, 0);
            isSeen = true;
        } else {
            beam->Object()->SetActive(false);
        }
    }
    // The loop lasts only as long as at least one beam is on a living target.
    if (!isSeen) ClearSounds();
}

// ---- Sparks at home

static bool IsPeaceful() {
    auto world = WorldSettingsData::Current();
    return world.isHomeWorld || world.isVisit || world.isAllianceVisit;
}
void InfernalTowerRenderer::SetRandomTime() { idleTime = Random::Shared().Range(2.f, 2.5f); }
void InfernalTowerRenderer::RunSpriticle() {
    if (!idleSpriticle || !idleSpriticle->release || !_environment || _environment->isMoving()) return;
    // Draws 1 to 4 and cuts 4 down to 3, which makes three sparks twice as likely as one or two.
    // They follow at 0, 0.07 and 0.14 seconds.
    int sparks = std::min(Random::Shared().Range(1, 5), 3);
    for (int i = 0; i < sparks; i++) Tweens::After(float(i) * 0.07f, this, [this] { Spark(); });
}
void InfernalTowerRenderer::Spark() {
    // Asked again for each spark, since the building may have been picked up or the world changed
    // during the short wait.
    if (!IsPeaceful() || !_environment || _environment->isMoving()) return;
    auto spark = idleSpriticle->GetReleaseInstance();
    if (!spark) return;
    Vector3 at = fxPosition ? fxPosition->Position() : SpawnPoint();
    spark->Object()->SetParent(Object());
    spark->Object()->SetPosition(at + Random::Shared().InSphere());
    auto flight = spark->Object()->Need<ParticleBullet>();
    flight->Init(at, 1);
    // It flies no longer than it is seen: then it serves another effect.
    flight->StartTween(at, std::min(spark->_duration, 1.0f), SpriticleBulletData_BulletTrajectory::Line);
}

// ---- Its life

void InfernalTowerRenderer::OnEnabled() {
    DefenseBuildingRenderer::OnEnabled();
    SetRandomTime();
    // The end of combat and both kinds of clearing remove beams and sound alike. OnDisabled takes
    // off the same three listeners, so the two lists must stay equal.
    for (auto event :
         {&CSimulationEvents::OnCombatFinished, &CSimulationEvents::OnClear, &CSimulationEvents::OnClearEffectsOnly})
        event->Add(this, &InfernalTowerRenderer::ClearFx);
}
void InfernalTowerRenderer::OnDisabled() {
    for (auto event :
         {&CSimulationEvents::OnCombatFinished, &CSimulationEvents::OnClear, &CSimulationEvents::OnClearEffectsOnly})
        event->Remove(this, &InfernalTowerRenderer::ClearFx);
    DefenseBuildingRenderer::OnDisabled();
}
void InfernalTowerRenderer::OnFrame() {
    if (!_environment) {
        if (data) FollowTargets();
        return;
    }
    if (!idleSpriticle || (idleTime -= Time::Delta()) > 0) return;
    // Set anew before the check below, so a tower that may not spark now waits another 2 to 2.5
    // seconds instead of asking every frame.
    SetRandomTime();
    if (IsPeaceful() && !BuilderManager::IsWorldEditActive()) RunSpriticle();
}
void InfernalTowerRenderer::OnDestroyed() {
    ClearFx();
    DefenseBuildingRenderer::OnDestroyed();
}
