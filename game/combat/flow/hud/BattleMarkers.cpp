/*
 * Shows short effects of a battle: markers on the ground, animated beams and the shaking camera.
 * Markers are set up by Initialize and give themselves back to the pool, either after a time or
 * when the fight they point at is over. Beams play the frames of their data from a start time, and
 * the camera keeps a timer and a way back that each fixed tick moves on.
 */
#include "game/combat/flow/hud/BattleMarkers.h"

#include "engine/platform/Haptics.h"
#include "game/boot/SystemController.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/hub/Game.h"
#include "game/core/pools/Pooling.h"
#include "game/core/storage/SimpleUserSettingsClass.h"

FIELDS(TargetUnitSpot)
FIELDS(TargetMarker, effectParticles)
ENUM(Spriticle_Type, None, Ground)
ENUM(SpriticleBlendType, Alpha, Additive)
FIELDS(SpriticleData, BASE(DataAsset), spriteSheet, alternateSpriteSheets, sound, dimensions, scale, blendType,
       viewType, anchor, loop, inverseDirection, scaleRandomOffset, colorOverTime, frameRate)
FIELDS(SpriticleLineRenderer, line, data, mainRenderer)
ENUM(ScreenShakeOrigin, Other, CombatAttack)
FIELDS(CameraShakeController)

// ---- Markers on the ground

void TargetUnitSpot::Initialize(Ptr<CsBaseVisuals> source, Ptr<CsBaseVisuals> target) {
    this->source = source;
    this->target = target;
    Object()->SetActive(true);
    Object()->SetPosition(target->Object()->Position());
    // The marker grows with the target: a size of 2 gives 0.4 + 0.7 * 2 = 1.8.
    Object()->SetLocalScale(0.4f + 0.7f * target->GetData()->baseStats.size.x);  // around it, not under its floor
}
void TargetUnitSpot::StopAndReturnToPool() {
    Object()->SetActive(false);
    // A pooled object is used again, so it must not keep hold of the last pair.
    source = target = nullptr;
    Pooling::ReturnObject(Object());
}
void TargetUnitSpot::OnFrame() {
    auto fights = [](const Ref<CsBaseVisuals>& one) { return one && one->GetData() && one->GetData()->IsAlive(); };
    // Either side's death or the return home ends the marker. A visual without data counts as no
    // longer fighting.
    if (!fights(source) || !fights(target) || Velmo::Game::Instance->isHomeWorld) StopAndReturnToPool();
}
void TargetMarker::Initialize(const Vector3& targetPosition, float returnToPoolAfter) {
    _returnToPoolAfter = returnToPoolAfter;
    Object()->SetPosition(targetPosition);
    effectParticles->Play();
    StartRoutine(ReturnToPool());
}
Routine TargetMarker::ReturnToPool() {
    // The last 2 s are kept for particles already in the air: with 5 s in all, new ones stop after
    // 3 s and the object goes back after 5 s.
    co_await Seconds(_returnToPoolAfter - 2);
    effectParticles->Stop();
    co_await Seconds(2);
    Pooling::ReturnObject(Object());
}

// ---- Animated pictures

Ptr<Texture> SpriticleData::SpriteSheet() const {
    // The extra number stands for the main sheet. With 3 alternates the draw is 0 to 3, where 3
    // means the main one, so all four are equally likely; with no alternates it is the main sheet.
    int chosen = Random::Shared().Range(0, alternateSpriteSheets.Count() + 1);
    return chosen < alternateSpriteSheets.Count() ? alternateSpriteSheets[chosen] : spriteSheet;
}
void SpriticleLineRenderer::Initialize(const Vector3& start, const Vector3& end, float width) {
    static constexpr float Thickness = 0.2f;  // of a beam of width 1
    UpdatePositions(start, end);
    // A beam of width 2 is drawn 0.4 wide at both ends.
    line->startWidth = line->endWidth = width * Thickness;
    Init(data);
}
void SpriticleLineRenderer::UpdatePositions(const Vector3& start, const Vector3& end) { line->points = {start, end}; }
void SpriticleLineRenderer::Init(Ptr<SpriticleData> data) {
    this->data = data;
    if (!data || !mainRenderer) return;
    _currentFrame = 0;
    // OnFrame counts the frames from here, so a second Init starts the animation anew.
    _startTime = Time::Now();
    _duration = data->Duration();
    // A scale of -1 turns the picture over across the beam's length axis.
    mainRenderer->Object()->SetLocalScale({1, data->inverseDirection ? -1.0f : 1.0f, 1});
    mainRenderer->SetMaterial(data->SharedMaterial());
    data->WriteSheet(mainRenderer->properties);
}
void SpriticleLineRenderer::OnFrame() {
    if (!data || !mainRenderer) return;
    // Play tells whether the animation still runs; once it doesn't, the beam is given back.
    if (!data->Play(mainRenderer->properties, _startTime, _duration)) CustomReturn();
}

// ---- The camera shakes

static bool MayShake() { return !SystemController::Settings || SystemController::Settings->screenShake; }

void CameraShakeController::ShakeCamera(float shakePwr, float shakeDur, ScreenShakeOrigin shakeOrigin) {
    engine::Haptics::Play(engine::Haptic::Light);
    // The player's setting holds back only the shaking from attacks. Other shakes still happen,
    // and the light haptic above comes in either case.
    if (shakeOrigin == ScreenShakeOrigin::CombatAttack && !MayShake()) return;
    shakeTimer = shakeDur;
    shakeAmount = shakePwr;
    // Starts the tick working again, which rests while this is 1 or more.
    returnProgress = 0;
}
void CameraShakeController::OnFixedTick() {
    if (returnProgress >= 1) return;
    Vector3 place = Object()->LocalPosition();
    if (shakeTimer >= 0) {
        shakeTimer -= Time::Delta();
        // Each push adds to the last place, so the camera drifts while it shakes and has to be led
        // back afterwards.
        return Object()->SetLocalPosition(place + Random::Shared().InSphere() * shakeAmount);
    }
    // The way back takes a third of a second. Each tick starts from the place reached so far, and
    // at a progress of 1 the camera is exactly at its local origin.
    returnProgress += 3 * Time::Delta();
    Object()->SetLocalPosition(Lerp(place, {}, std::clamp(returnProgress, 0.0f, 1.0f)));
}
