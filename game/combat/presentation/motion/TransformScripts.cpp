/*
 * Moves, turns, shakes and scales scene objects by small rules that run each frame, in a routine
 * or as tweens. The frame scripts mostly compute a place from a remembered start and write it
 * whole, so errors don't add up, but whatever else moves the same object is overwritten. The
 * player's turning is split in two: input shifts a wanted rotation at once, and the late frame
 * lets the shown one follow. Tweens and delayed calls are tied to the object, so that disabling
 * the script can cancel them together.
 */
#include "game/combat/presentation/motion/TransformScripts.h"

#include "engine/platform/Sensors.h"
#include "game/core/events/SceneEvents.h"

using Constant::Scene::Events::SceneEvents;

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

// ---- Turned by the player ------------------------------------------------------------------------------------------

static void KeepInLimits(TransformController& turning) {
    // Without an object to turn there is nothing to limit, and the wanted angle runs free.
    if (turning._rotateTarget) turning._target.x = Clamp(turning._target.x, turning._minX, turning._maxX);
}
void TransformController::AddXRotation(float value) {
    _target.x += value;
    KeepInLimits(*this);
}
// Below 0 both go once around, so that nothing jumps.
void TransformController::AddYRotation(float value) {
    _target.y += value;
    if (_target.y < 0) {
        // With _current.y 8 and _target.y 5, a value of -10 gives -5, then 355 against 368: the
        // gap to cover is 13 degrees, as it was before the step around.
        _target.y += 360;
        _current.y += 360;
    }
    KeepInLimits(*this);
}
void TransformController::AddRotation(const Vector3& vector) {
    AddXRotation(vector.x);
    AddYRotation(vector.y);
}
void TransformController::OnLateFrame() {
    // Covers a share of what is left, so the turn slows toward its end: at speed 10 and frames of
    // 0.02 seconds it is a fifth each frame.
    _current = Slerp(_current, _target, Time::Delta() * _speed);
    if (_rotateTarget) _rotateTarget->SetLocalEuler(_current);
}

void AccelerometerController::OnFrame() {
    Vector3 acceleration = engine::Sensors::acceleration;
    // The change since the last frame counts, not the reading itself, so a device held still at a
    // slant doesn't keep turning the model.
    AddYRotation((acceleration.x - _pAcceleration.x) * _multiplier);
    _pAcceleration = acceleration;
}

// ---- Moved by themselves -------------------------------------------------------------------------------------------

void TransformHover::OnCreated() {
    Component::OnCreated();
    // The place at creation is the middle of all later hovering; moving the object afterwards has
    // no lasting effect.
    _start = Object()->LocalPosition();
    // A random place on the curve keeps several objects from hovering in step.
    if (_randomize) _percentage = Random::Shared().Range(0.0f, 1.0f);
}
void TransformHover::OnFrame() {
    _percentage += Time::Delta() * _speed;
    // Both ends are checked because a negative speed runs the curve backwards.
    if (_percentage > 1) _percentage = 0;
    if (_percentage < 0) _percentage = 1;
    _localPosition = _start + Vector3{0, _motion.At(_percentage) * _multiplier, 0};
    Object()->SetLocalPosition(_localPosition);
}

// Moves in world space, whatever the parent's rotation.
void TransformMover::OnFrame() { Object()->SetPosition(Object()->Position() + _direction * Time::Delta()); }

void TransformPingPong::SaveCurrentAsDefault() {
    // Must read the same space that OnFrame writes, or the object would jump by its parent's
    // offset.
    defaultPosition = isGlobal ? Object()->Position() : Object()->LocalPosition();
}
static float Swing(float time, float height, bool inverse) {
    // Also keeps fmod from dividing by zero.
    if (height <= 0) return 0;
    float round = std::fmod(time, 2 * height);
    // Rises from 0 to height and falls again. For height 4, time 0 gives part 0 and a result of 2,
    // time 4 gives -2 and time 8 is back at 2; inverse swaps the signs.
    float part = height - std::abs(round - height);
    return inverse ? part - height / 2 : height / 2 - part;
}
void TransformPingPong::OnFrame() {
    Vector3 place = defaultPosition;
    // The clock is shared, so objects with equal settings swing in step, however late one was
    // enabled.
    float now = float(Time::Now());
    // With no axis chosen the object isn't written at all and others may place it.
    if (pingPongAxes.x <= 0 && pingPongAxes.y <= 0 && pingPongAxes.z <= 0) return;
    if (pingPongAxes.x > 0) place.x += Swing(now * speed.x, hight.x, inverse);
    if (pingPongAxes.y > 0) place.y += Swing(now * speed.y, hight.y, inverse);
    if (pingPongAxes.z > 0) place.z += Swing(now * speed.z, hight.z, inverse);
    isGlobal ? Object()->SetPosition(place) : Object()->SetLocalPosition(place);
}

void TransformRotate::OnEnabled() {
    Component::OnEnabled();
    // The angles reached after a random time of up to 360 seconds of turning, so that several
    // objects don't start alike. It replaces the rotation the object had.
    if (_randomize) Object()->SetLocalEuler(_speed * (Random::Shared().Range(0.0f, 1.0f) * 360));
    _run = true;
}
void TransformRotate::OnDisabled() {
    _run = false;
    // Cancels what is tied to the object, including tweens that other scripts started on it.
    Tweens::Cancel(Object());
    Component::OnDisabled();
}
void TransformRotate::OnFrame() {
    // Multiplied from the right, so it turns about the object's own axes as they stand now.
    if (_run) Object()->SetLocalRotation(Object()->LocalRotation() * Quaternion::Euler(_speed * Time::Delta()));
}

// ---- Shaken --------------------------------------------------------------------------------------------------------

static Routine ShakeFor(Ref<TransformShaker> shaker, float time) {
    // The time is split evenly: a shake of 0.6 seconds takes a new place every 0.02 seconds.
    static constexpr int steps = 30;
    for (int i = 0; i < steps; i++) {
        // The curve shapes the strength over the run and is read from 0 to 29/30.
        float reach = shaker->_intensity * shaker->_intensityCurve.At(float(i) / steps);
        auto any = [reach] { return Random::Shared().Range(-reach, reach); };
        // Shakes around the parent's origin, not around an earlier place, so the object should
        // rest at local zero.
        shaker->Object()->SetLocalPosition({any(), any(), any()});
        co_await Seconds(time / steps);
    }
    shaker->Object()->SetLocalPosition({});
}
void TransformShaker::Shake(float time) {
    // A shake still running must end first, or two routines would write the position in turn.
    Reset();
    _routine = StartRoutine(ShakeFor(this, time));
}
void TransformShaker::Reset() {
    _routine.Stop();
    Object()->SetLocalPosition({});
}

// ---- New characters ------------------------------------------------------------------------------------------------

void TransformSpawnScaler::Add(Ptr<SceneObject> scaleTransform) {
    if (!scaleTransform) return;
    // The object keeps its scale until the next Step, which is where the stretched start is first
    // applied.
    _list.Add({0, scaleTransform, _scale, Vector3::One});
    SceneEvents::onUpdate.AddListener(this, &TransformSpawnScaler::Step);
}
void TransformSpawnScaler::Step() {
    // The listener leaves one frame after the last node is gone, so an idle scaler costs nothing.
    if (_list.Empty()) return SceneEvents::onUpdate.RemoveListener(this, &TransformSpawnScaler::Step);
    for (auto& node : _list) {
        // Capped at 1, so a long frame can't carry the scale past its target.
        node.scalePercetange = std::min(1.0f, node.scalePercetange + Time::Delta() * _speed);
        if (node.scaleTransform)
            node.scaleTransform->SetLocalScale(Lerp(node.scaleStart, node.scaleTarget, node.scalePercetange));
    }
    // Removed after the scaling above, so a finished object has been given its exact target.
    // Objects that vanished on the way are dropped too.
    _list.RemoveAll([](auto& node) { return !node.scaleTransform || node.scalePercetange >= 1; });
}
void TransformSpawnScaler::OnDestroyed() {
    // The event outlives this component and mustn't keep calling it.
    SceneEvents::onUpdate.RemoveListener(this, &TransformSpawnScaler::Step);
    Component::OnDestroyed();
}

// ---- Tweens from content -------------------------------------------------------------------------------------------

void TransformTweener::TweenHelper::Randomize(const Vector3& minDirection, const Vector3& maxDirection,
                                              const Vector2& duration, const Vector2& delay) {
    // For the two ranges, x is the lower end and y the upper. The parameters hide the fields of
    // the same name, hence this-> below.
    auto& random = Random::Shared();
    direction = {random.Range(minDirection.x, maxDirection.x), random.Range(minDirection.y, maxDirection.y),
                 random.Range(minDirection.z, maxDirection.z)};
    this->duration = random.Range(duration.x, duration.y);
    this->delay = random.Range(delay.x, delay.y);
}

// Restart means a single run here; the other kinds repeat.
static bool IsOnce(const TransformTweener::TweenHelper& tween) { return tween.loopType == engine::CycleKind::Restart; }

void TransformTweener::OnEnabled() {
    Component::OnEnabled();
    // Taken at the first enabling only. A later one may find the object where a cancelled tween
    // left it, and that must not become the new rest place.
    if (!std::exchange(_defaultsSet, true)) {
        _defaultPosition = Object()->LocalPosition();
        _defaultRotation = Object()->LocalEuler();
    }
    Object()->SetLocalPosition(_defaultPosition);
    Object()->SetLocalEuler(_defaultRotation);
    if (position.direction != Vector3())
        Tweens::MoveLocal(Object(), _defaultPosition + position.direction, position.duration)
            .Cycles(IsOnce(position) ? 1 : -1, position.loopType)
            .Easing(position.easeType)
            .Delay(position.delay);
    // A direction of zero means no turning, and the same holds for the move above.
    if (rotation.direction != Vector3()) Tweens::After(rotation.delay, Object(), [this] { Rotate(); });
}
void TransformTweener::OnDisabled() {
    // Also drops a Rotate that is still waiting for its delay.
    Tweens::Cancel(Object());
    Component::OnDisabled();
}
void TransformTweener::Rotate() {
    // Each round starts from where the last one ended, so the turns add up.
    Quaternion start = Object()->LocalRotation();
    // A round is 10 degrees about the direction; the duration sets how fast it goes.
    Tweens::Value(0, 10, rotation.duration,
                  [this, start](float degrees) {
                      Object()->SetLocalRotation(start * Quaternion::AngleAxis(degrees, rotation.direction));
                  })
        .Owner(Object())
        .Easing(rotation.easeType)
        .OnComplete([this] {
            if (IsOnce(rotation)) return;
            // The next round takes the 10 degrees back. Without the flip it would go on another 10
            // the same way.
            if (rotation.loopType == engine::CycleKind::BackAndForth) rotation.direction = rotation.direction * -1;
            Rotate();
        });
}
