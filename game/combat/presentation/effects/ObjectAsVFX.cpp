/*
 * Fades an object in and out through two material values and steers its particles and trails along
 * with them. OnCreated collects the parts once. Play and Stop only set values and targets; OnFrame
 * then moves the values, writes them to the materials and starts or stops the particles, so
 * nothing fades unless frames keep coming. A hit is separate: it ends the trails and hides chosen
 * objects without touching the fade.
 */
#include "game/combat/presentation/effects/ObjectAsVFX.h"

FIELDS(ObjectAsVFX, MaterialLerpStartPropName, MaterialLerpEndPropName, ParticleClockwiseName,
       ParticleCounterClockwiseName, FadeSpeedDivider, ParticlePlayValueStart, ParticleStopValueEnd, TimeToLerp,
       StopOnPlay, TrailFadeOutTimeOnEvent, trailFadeSpeed, SceneObjectToDeactivateOnEvent)

void ObjectAsVFX::OnCreated() {
    Component::OnCreated();
    for (int i = 0; i < Object()->ChildCount(); i++) Children.Add(Object()->Child(i));
    for (auto& child : Children) {
        if (auto trail = child->Get<engine::TrailRenderer>()) trails.Add(trail);
        for (auto* renderer : child->GetAllBelow<engine::MeshRenderer>(true)) {
            // GetAllBelow also returns the child's own renderer, which is left out here, as are
            // its own particles below. Only what hangs deeper is faded.
            if (renderer->Object() == child) continue;
            renderer->SetEnabled(true);
            for (auto& material : renderer->OwnAll()) mats.Add(material);
        }
        for (auto* system : child->GetAllBelow<ParticleSystem>())
            if (system->Object() != child) particles.Add(system);
    }
    if (StopOnPlay)
        for (auto& system : particles) system->Stop(false);
}

static void StartParticles(ObjectAsVFX& effect) {
    for (auto& system : effect.particles)
        if (!system->IsPlaying()) system->Play(false);
}
static void StopParticles(ObjectAsVFX& effect) {
    for (auto& system : effect.particles) system->Stop(false);
}

// It comes with the start value and goes with the end value.
static void Head(ObjectAsVFX& effect, bool appears) {
    effect.noFade = false;
    effect.particlesOn = appears;
    // Just one value moves each way. Appearing runs the start value from 0 to 1 with the end value
    // resting at 0; disappearing keeps the start value at 1 and runs the end value from 0 to 1.
    effect.timeValueStart = appears ? 0 : 1;
    effect.timeValueEnd = 0;
    effect.targetValueStart = 1;
    effect.targetValueEnd = appears ? 0 : 1;
}
void ObjectAsVFX::Play() {
    for (auto& system : particles) system->Object()->SetActive(true);
    Head(*this, true);
}
void ObjectAsVFX::Stop() { Head(*this, false); }

static float Step(const ObjectAsVFX& effect, float value, float target) {
    // A fixed step per call: TimeToLerp 0.1 and a divider of 1 give 0.05, so 20 frames from 0 to
    // 1. The added 1 lets a divider of 0 mean the full step.
    float step = effect.TimeToLerp / (effect.FadeSpeedDivider + 1);
    value += target > 0 ? step : -step;
    // The clamp makes the value land exactly on its target, 0.98 + 0.05 becoming 1, which is why
    // Appear and Disappear can compare with == to know they are done.
    return std::max(0.0f, std::min(value, target));
}

static void Appear(ObjectAsVFX& effect) {
    if (effect.timeValueStart == effect.targetValueStart) return;
    effect.timeValueStart =
        effect.noFade ? effect.targetValueStart : Step(effect, effect.timeValueStart, effect.targetValueStart);
    // True on each frame from the threshold until the value arrives, so StartParticles is called
    // repeatedly and must skip the systems already playing.
    bool seen = effect.particlesOn && effect.timeValueStart >= effect.ParticlePlayValueStart;
    if (effect.noFade || (seen && effect.targetValueStart > 0)) StartParticles(effect);
}
static void Disappear(ObjectAsVFX& effect) {
    if (effect.timeValueEnd == effect.targetValueEnd) return;
    effect.timeValueEnd =
        effect.noFade ? effect.targetValueEnd : Step(effect, effect.timeValueEnd, effect.targetValueEnd);
    bool gone = !effect.particlesOn && effect.timeValueStart <= effect.targetValueStart + effect.ParticleStopValueEnd;
    if (effect.noFade || gone) StopParticles(effect);
}

// The clear end of each trail moves up to its head.
static void FadeTrails(ObjectAsVFX& effect) {
    if (!effect.trailFading || effect.TrailFadeOutTimeOnEvent <= 0) return;
    for (auto& trail : effect.trails) {
        if (!trail->Enabled() || trail->alphas.Count() < 2) continue;
        // The x of a key is its place along the trail. If it begins at 1 and the fade time is 0.5,
        // it reaches 0 after half a second and the trail is switched off.
        trail->alphas[1].x -= Time::Delta() / effect.TrailFadeOutTimeOnEvent;
        if (trail->alphas[1].x <= 0) trail->SetEnabled(false);
    }
}

void ObjectAsVFX::OnFrame() {
    Appear(*this);
    Disappear(*this);
    SetMaterialLerpEnd(mats, timeValueEnd);
    SetMaterialLerpStart(mats, timeValueStart);
    FadeTrails(*this);
}

static void Write(const List<Ref<Material>>& materials, const std::string& property, float value) {
    // Materials that lack the property are passed over, so an effect may mix different shaders.
    for (auto& material : materials)
        if (material && material->Has(property)) material->SetFloat(property, value);
}
void ObjectAsVFX::SetMaterialLerpStart(const List<Ref<Material>>& mats, float value) {
    Write(mats, MaterialLerpStartPropName, value);
}
void ObjectAsVFX::SetMaterialLerpEnd(const List<Ref<Material>>& mats, float value) {
    Write(mats, MaterialLerpEndPropName, value);
}

// ---- A hit ---------------------------------------------------------------------------------------------------------

void ObjectAsVFX::HitEvent() {
    StartTrailFadeOut();
    DeactivateObjects();
}
void ObjectAsVFX::StartTrailFadeOut() {
    // The sign of the time chooses: negative leaves the trails alone, 0 hides them at once, and a
    // positive value makes the second key clear and lets FadeTrails do the rest over the next
    // frames.
    if (TrailFadeOutTimeOnEvent < 0) return;
    for (auto& trail : trails) {
        if (TrailFadeOutTimeOnEvent == 0)
            trail->SetEnabled(false);
        else if (trail->alphas.Count() >= 2)
            trail->alphas[1].y = 0;
    }
    trailFading = TrailFadeOutTimeOnEvent > 0;
}
void ObjectAsVFX::DeactivateObjects() {
    for (auto& object : SceneObjectToDeactivateOnEvent) object->SetActive(false);
}

static void Turn(ObjectAsVFX& effect, const std::string& ending, bool active) {
    for (auto& system : effect.particles) {
        if (!system->IsPlaying() || !system->Object()->name.ends_with(ending)) continue;
        active ? system->Play(false) : system->Stop(false);
    }
}
void ObjectAsVFX::ClockWise(bool active) { Turn(*this, ParticleClockwiseName, active); }
void ObjectAsVFX::CounterClockWise(bool active) { Turn(*this, ParticleCounterClockwiseName, active); }
