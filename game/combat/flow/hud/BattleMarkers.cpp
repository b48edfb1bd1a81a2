#include "game/combat/flow/hud/BattleMarkers.h"

FIELDS(TargetUnitSpot)
FIELDS(TargetMarker, effectParticles)
ENUM(Spriticle_Type, None, Ground)
ENUM(SpriticleBlendType, Alpha, Additive)
FIELDS(SpriticleData, BASE(DataAsset), spriteSheet, alternateSpriteSheets, sound, dimensions, scale, blendType,
       viewType, anchor, loop, inverseDirection, scaleRandomOffset, colorOverTime, frameRate)
FIELDS(SpriticleLineRenderer, line, data, mainRenderer)
ENUM(ScreenShakeOrigin, Other, CombatAttack)
FIELDS(CameraShakeController)

void TargetUnitSpot::Initialize(Ptr<CsBaseVisuals> source, Ptr<CsBaseVisuals> target) { UNBUILT; }
void TargetUnitSpot::StopAndReturnToPool() { UNBUILT; }
void TargetUnitSpot::OnFrame() { UNBUILT; }
void TargetMarker::Initialize(const Vector3& targetPosition, float returnToPoolAfter) { UNBUILT; }
Routine TargetMarker::ReturnToPool() { return UNBUILT; }
Ptr<Texture> SpriticleData::SpriteSheet() const { return UNBUILT; }
void SpriticleLineRenderer::Initialize(const Vector3& start, const Vector3& end, float width) { UNBUILT; }
void SpriticleLineRenderer::UpdatePositions(const Vector3& start, const Vector3& end) { UNBUILT; }
void SpriticleLineRenderer::Init(Ptr<SpriticleData> data) { UNBUILT; }
void SpriticleLineRenderer::OnFrame() { UNBUILT; }
void CameraShakeController::ShakeCamera(float shakePwr, float shakeDur, ScreenShakeOrigin shakeOrigin) { UNBUILT; }
void CameraShakeController::OnFixedTick() { UNBUILT; }
