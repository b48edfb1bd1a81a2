/*
 * Runs effects that can be played repeatedly, a timer that stops an effect, a bobbing motion, and
 * the effects that buildings lend to a unit. A PlayableVFX goes through PlayDelay to a routine
 * that calls OnPlay, which each kind fills in. UnitsVfxState collects buildings from trigger
 * contacts; OnFrame then attaches copies while a building's own effect plays and queues the entry
 * for removal once it has ended. RemoveQueued waits if there are copies, destroys them and drops
 * the entry.
 */
#include "game/combat/presentation/effects/PlayableVFX.h"

#include "game/combat/presentation/effects/ObjectAsVFX.h"
#include "game/combat/presentation/effects/SmallEffects.h"
#include "game/data/definitions/AvatarDatabase.h"
#include "game/devtools/VfxTestScenes.h"
#include "game/world/objects/FloatData.h"

FIELDS(PlayableVFX, playOnEnable, delay)
FIELDS(ParticleSystemVFX, BASE(PlayableVFX), _particleSystem)
FIELDS(GroundOrAirImpactVFX, BASE(PlayableVFX), groundVFX, airVFX)
FIELDS(ClearStuffOnDisable, _trailRenderers)
FIELDS(VFXTimer, objectAsVFX, duration)
FIELDS(VerticalCurve, _speedMultiplier, _speed, _curve)
FIELDS(UnitsVfxState)

// ---- Played once more each time

static Routine PlayAfter(Ref<PlayableVFX> effect, float seconds) {
    co_await Seconds(seconds);
    effect->OnPlay();
}
void PlayableVFX::PlayDelay(float sec) {
    // The latest call wins: a delay of 2 seconds, asked for again after 1, plays once, 3 seconds
    // after the first call.
    _delayPlayCoroutine.Stop();
    _delayPlayCoroutine = StartRoutine(PlayAfter(this, sec));
}
void PlayableVFX::OnEnabled() {
    if (playOnEnable) PlayDelay(delay);
}
void ParticleSystemVFX::OnCreated() {
    if (!_particleSystem) _particleSystem = Get<ParticleSystem>();
}
void ParticleSystemVFX::OnPlay() {
    if (_particleSystem->IsPlaying()) _particleSystem->Stop();
    _particleSystem->Play();
}
void GroundOrAirImpactVFX::OnPlay() {
    if (auto& effect = _isGround ? groundVFX : airVFX) effect->Play();
}
void ClearStuffOnDisable::OnDisabled() {
    for (auto& trail : _trailRenderers)
        if (trail) trail->Clear();
}
void VFXTimer::Play(float duration) {
    if (!objectAsVFX) return;
    objectAsVFX->Play();
    // The stop left over from an earlier Play would otherwise cut this run short.
    Tweens::Cancel(this);
    Tweens::After(duration < 0 ? 0 : this->duration, this, [this] { Stop(); });
}
void VFXTimer::Stop() {
    if (objectAsVFX) objectAsVFX->Stop();
}

// ---- Up and down

void VerticalCurve::OnCreated() { _defaultY = Object()->LocalPosition().y; }
// A random start keeps objects that are enabled together from moving in step.
void VerticalCurve::OnEnabled() { _percentage = Random::Shared().Range(0.0f, 1.0f); }
void VerticalCurve::OnFrame() {
    if (!_speed || !_curve) return;
    _percentage += Time::Delta() * _speed->floatValue() * _speedMultiplier;
    // Either end wraps to the other, so a negative speed runs the curve backwards.
    if (_percentage > 1)
        _percentage = 0;
    else if (_percentage < 0)
        _percentage = 1;
    Vector3 place = Object()->LocalPosition();
    // Measured from the height at creation, so the offsets don't add up over the frames.
    place.y = _defaultY + _curve->GetFloat(_percentage);
    Object()->SetLocalPosition(place);
}

// ---- What buildings do to a unit beside them

static Shared<BuildingVfx> Find(UnitsVfxState& unit, Ptr<SceneObject> building) {
    auto entry = unit.buildings.Find([&](auto& one) { return one->building == building; });
    return entry ? *entry : nullptr;
}
void UnitsVfxState::OnEnabled() {
    ContactListener::OnEnabled();
    OnTriggerEnter.Add(this, &UnitsVfxState::OnNear);
    OnTriggerStay.Add(this, &UnitsVfxState::OnNear);
    OnTriggerExit.Add(this, &UnitsVfxState::OnLeft);
}
void UnitsVfxState::OnDisabled() {
    for (auto event : {&OnTriggerEnter, &OnTriggerStay, &OnTriggerExit}) event->RemoveOwner(this);
    ContactListener::OnDisabled();
}
void UnitsVfxState::OnNear(Ptr<engine::Collider> collider) {
    auto building = collider->Object();
    // Stay events repeat while the unit is in contact, and this test keeps them to one entry a
    // building.
    if (Find(*this, building) || !BuildingController::instance) return;
    if (auto state = BuildingController::instance->GetVfxFromTag(building->tag))
        buildings.Add(New<BuildingVfx>(state, building));
}
void UnitsVfxState::OnLeft(Ptr<engine::Collider> collider) {
    if (auto entry = Find(*this, collider->Object())) toRemove.Add(entry);
    StartRoutine(RemoveQueued(toRemove));
}
void UnitsVfxState::AttachVfx(const Shared<BuildingVfx>& entry) {
    for (auto& sample : entry->vfx->EffectToAdd) {
        // Compared by prefix, so that a copy with an ending on its name still counts, as Smoke_2
        // does for Smoke.
        bool isThere =
            entry->instantiatedVfx.Any([&](auto& effect) { return effect && StartsWith(effect->name, sample->name); });
        if (!isThere) entry->instantiatedVfx.Add(sample->Copy(Object()));
    }
}
// Whether what is played on it, if anything is, has ended.
static bool HasEnded(UnitsVfxState& unit, const Shared<BuildingVfx>& entry) {
    if (!entry->building) return true;
    auto particles = entry->building->GetBelow<ParticleSystem>();
    auto effect = entry->building->GetBelow<ObjectAsVFX>();
    bool isPlaying = (particles && particles->IsPlaying()) || (effect && effect->isPlaying);
    if (isPlaying) unit.AttachVfx(entry);
    // With both kinds below the building, one that has stopped is enough. With neither, this
    // reports no end while the building exists.
    return (particles && !particles->IsPlaying()) || (effect && !effect->isPlaying);
}
void UnitsVfxState::OnFrame() {
    if (buildings.Empty()) return;
    toRemove.Clear();
    for (auto& entry : buildings)
        if (HasEnded(*this, entry)) toRemove.Add(entry);
    if (!toRemove.Empty()) StartRoutine(RemoveQueued(toRemove));
}
// The list comes by value because the routine waits, while OnFrame clears toRemove for its next
// round.
Routine UnitsVfxState::RemoveQueued(List<Shared<BuildingVfx>> entries) {
    for (auto& entry : entries) {
        if (!entry->instantiatedVfx.Empty()) co_await Seconds(entry->vfx->EffectDuration);
        for (auto& effect : entry->instantiatedVfx)
            if (effect) effect->Destroy();
        // Listed until here, so OnNear can't add the building a second time during the wait.
        buildings.Remove(entry);
    }
}
