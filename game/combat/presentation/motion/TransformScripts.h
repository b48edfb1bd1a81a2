/*
 * Declares the small scripts that content puts on scene objects to turn, hover, swing, shake or
 * scale them. Most hold settings from content beside a little running state, and work by
 * themselves once enabled. The shaker, the spawn scaler and the turning by the player instead wait
 * for calls from outside.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/math/int2.h"

// Turns a model toward a wanted rotation.
class TransformController : public Component {
public:
    // Share of the remaining turn covered in a second, not degrees.
    float _speed = 10;
    Ref<SceneObject> _rotateTarget;
    float _minX = -45, _maxX = 45, _minY = 0, _maxY = 360;  // degrees
    // Euler degrees. Input changes _target at once, and _current follows in OnLateFrame.
    Vector3 _current, _target;

    float speed() const { return _speed; }
    void SetSpeed(float speed) { _speed = speed; }
    Ptr<SceneObject> rotateTarget() const { return _rotateTarget; }
    void SetRotateTarget(Ptr<SceneObject> target) { _rotateTarget = target; }
    void AddRotation(const Vector3& vector);
    void AddXRotation(float value);
    void AddYRotation(float value);

    void OnLateFrame() override;
};

// By tilting the device.
class AccelerometerController : public TransformController {
public:
    float _multiplier = 0.15f;
    // The reading of the last frame, from which the change is taken.
    Vector3 _pAcceleration;

    void OnFrame() override;
};

struct OptimizedRotation {
    static int2 GetAproxRotation(int2 delta) { return delta.Side(); }
};

class TransformHover : public Component {
public:
    bool _randomize = true;
    float _speed = 1;
    Curve _motion;
    float _multiplier = 1;
    // Place on the _motion curve, from 0 to 1.
    float _percentage = 0;
    Vector3 _start, _localPosition;

    void OnCreated() override;
    void OnFrame() override;
};

class TransformMover : public Component {
public:
    Vector3 _direction{0, 1, 0};  // a second

    void OnFrame() override;
};

class TransformPingPong : public Component {
public:
    bool isGlobal = false;
    Vector3 defaultPosition;
    // Only whether a value is above 0 counts, not its size.
    Vector3 pingPongAxes{0, 1, 0};
    // Units a second along the way: with a hight of 1, a speed of 2 goes there and back in one
    // second.
    Vector3 speed{2, 2, 2};
    bool inverse = false;
    // The full way from end to end, half of it on each side of defaultPosition.
    Vector3 hight;

    void SaveCurrentAsDefault();

    void OnFrame() override;
};

class TransformRotate : public Component {
public:
    bool _randomize = true;
    Vector3 _speed;  // degrees a second
    // Every enabling sets it again, so SetRun(false) holds only until then.
    bool _run = false;

    void SetRun(bool value) { _run = value; }

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
};

class TransformShaker : public Component {
public:
    // Greatest offset on each axis where the curve is 1.
    float _intensity = 0;
    Curve _intensityCurve;
    Routine _routine;

    void Shake(float time);
    void Reset();
};

// Lets new characters shoot up to their size.
class TransformSpawnScaler : public Component {
public:
    struct DataNode {
        // From 0 to 1; the node leaves the list at 1.
        float scalePercetange = 0;
        Ref<SceneObject> scaleTransform;
        Vector3 scaleStart;
        Vector3 scaleTarget;
    };

    // Shares of the whole a second, so 16 finishes in 1/16 of a second.
    float _speed = 16;
    // The scale they start from: over two and a half times as tall, settling down to one.
    Vector3 _scale{1, 2.65f, 1};
    List<DataNode> _list;

    void Add(Ptr<SceneObject> scaleTransform);
    void Step();  // while somebody grows, each frame

    void OnDestroyed() override;
};

class TransformTweener : public Component {
public:
    struct TweenHelper {
        float duration = 0;  // seconds
        Vector3 direction;
        engine::Ease easeType{};
        engine::CycleKind loopType{};
        float delay = 0;  // seconds

        void Randomize(const Vector3& minDirection, const Vector3& maxDirection, const Vector2& duration,
                       const Vector2& delay);
    };

    TweenHelper position, rotation;
    // Tells whether the rest place below was taken yet.
    bool _defaultsSet = false;
    Vector3 _defaultPosition, _defaultRotation;

    void Rotate();

    void OnEnabled() override;
    void OnDisabled() override;
};
