#include "game/combat/presentation/motion/TransformScripts.h"

FIELDS(TransformController, _speed, _rotateTarget, _minX, _maxX, _minY, _maxY)
FIELDS(AccelerometerController, BASE(TransformController), _multiplier)
FIELDS(TransformHover, _randomize, _speed, _motion, _multiplier)
FIELDS(TransformMover, _direction)
FIELDS(TransformPingPong, isGlobal, defaultPosition, pingPongAxes, speed, inverse, hight)
FIELDS(TransformRotate, _randomize, _speed)
FIELDS(TransformShaker, _intensity, _intensityCurve)
FIELDS(TransformSpawnScaler::DataNode, scalePercetange, scaleTransform, scaleStart, scaleTarget)
FIELDS(TransformSpawnScaler, _speed, _scale)
FIELDS(TransformTweener::TweenHelper, duration, direction, easeType, loopType, delay)
FIELDS(TransformTweener, position, rotation)

void TransformController::AddRotation(const Vector3& vector) { UNBUILT; }
void TransformController::AddXRotation(float value) { UNBUILT; }
void TransformController::AddYRotation(float value) { UNBUILT; }
void TransformController::OnLateFrame() { UNBUILT; }
void AccelerometerController::OnFrame() { UNBUILT; }
void TransformHover::OnCreated() { UNBUILT; }
void TransformHover::OnFrame() { UNBUILT; }
void TransformMover::OnFrame() { UNBUILT; }
void TransformPingPong::SaveCurrentAsDefault() { UNBUILT; }
void TransformPingPong::OnFrame() { UNBUILT; }
void TransformRotate::OnEnabled() { UNBUILT; }
void TransformRotate::OnDisabled() { UNBUILT; }
void TransformRotate::OnFrame() { UNBUILT; }
void TransformShaker::Shake(float time) { UNBUILT; }
void TransformShaker::Reset() { UNBUILT; }
void TransformSpawnScaler::Add(Ptr<SceneObject> scaleTransform) { UNBUILT; }
void TransformSpawnScaler::OnDestroyed() { UNBUILT; }
void TransformTweener::TweenHelper::Randomize(const Vector3& minDirection, const Vector3& maxDirection,
                                              const Vector2& duration, const Vector2& delay) {
    UNBUILT;
}
void TransformTweener::Rotate() { UNBUILT; }
void TransformTweener::OnEnabled() { UNBUILT; }
void TransformTweener::OnDisabled() { UNBUILT; }
