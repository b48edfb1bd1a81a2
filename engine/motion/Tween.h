#pragma once
#include <functional>
#include <memory>

#include "base/Curve.h"
#include "base/List.h"
#include "base/Ref.h"
#include "base/Vector.h"
#include "engine/motion/Ease.h"
#include "engine/motion/MotionPath.h"

namespace engine {
class AudioSource;
class Camera;
class CanvasGroup;
class Graphic;
class Image;
class Material;
class SceneObject;
class UIRect;
struct TweenState;

// How a further cycle runs.
enum class CycleKind : uint8_t { Restart, BackAndForth, Incremental };

// A running movement of one value. The handle is copied freely; an empty or ended one takes every call and does
// nothing.
//
//     Tweens::Scale(panel, 1, 0.2f).Easing(Ease::BackOut).Delay(0.1f).OnComplete([this] { Show(); });
//
// Its start value is read when the delay is over. The last step writes the exact end, then the completion runs. With
// duration 0 the end is written inside the call, and only the completion waits for a later update.
// It ends silently with its target and with its owner; switching an object off doesn't stop it.
class Tween {
public:
    Tween() = default;

    // ---- Options
    Tween From(float value) const;
    Tween From(const Vector3& value) const;
    Tween Delay(float seconds) const;
    Tween Easing(Ease ease) const;
    Tween Unscaled(bool unscaled = true) const;
    Tween Owner(Ptr<const Referable> owner) const;  // it ends with it, and Tweens::Cancel(owner) finds it
    Tween ThereAndBack(int roundTrips = 1) const;   // -1: endless
    Tween Cycles(int count, CycleKind kind = CycleKind::Restart) const;  // 0 and 1: once, -1: endless
    Tween OnStart(std::function<void()> call) const;
    Tween OnComplete(std::function<void()> call) const;

    // ---- Sequences (of Tweens::Sequence); the parts are driven by the sequence from then on
    Tween Append(const Tween& part) const;
    Tween Join(const Tween& part) const;  // together with the part that was added last
    Tween AppendCall(std::function<void()> call) const;

    // ---- Control
    Tween Pause() const;
    Tween Play() const;
    void Rewind() const;                        // back to the start value, paused
    void Restart(bool withDelay = true) const;  // from the beginning, playing
    void Complete() const;                      // writes the end, runs the completion, stops
    void Cancel() const;                        // stops where it is; no completion

    // ---- Questions
    bool IsAlive() const;  // neither complete nor cancelled
    explicit operator bool() const { return IsAlive(); }
    int Id() const;  // from 1 on; 0 when empty
    bool operator==(const Tween& other) const { return state_ == other.state_; }

    explicit Tween(std::shared_ptr<TweenState> state) : state_(std::move(state)) {}
    const std::shared_ptr<TweenState>& State() const { return state_; }

private:
    std::shared_ptr<TweenState> state_;
};

// How angles are taken: the shortest way, as they are given (also beyond 360), or added to the present ones.
enum class TurnKind : uint8_t { Shortest, AsGiven, AddOnWorldAxes, AddOnLocalAxes };
// Where an object looks while it follows a path.
enum class PathFacing : uint8_t { Keep, Forward, TopDown, SideOn };
}  // namespace engine

// What can be moved. All durations are seconds. The game adds its own, content-made tweens to this namespace.
// New tweens never cancel old ones. A null target gives an empty handle.
namespace Tweens {
using engine::Tween;

Tween Move(Ptr<engine::SceneObject> object, const Vector3& to, float seconds);  // in the world
Tween MoveX(Ptr<engine::SceneObject> object, float to, float seconds);
Tween MoveY(Ptr<engine::SceneObject> object, float to, float seconds);
Tween MoveZ(Ptr<engine::SceneObject> object, float to, float seconds);
Tween MoveLocal(Ptr<engine::SceneObject> object, const Vector3& to, float seconds);
Tween MoveLocalX(Ptr<engine::SceneObject> object, float to, float seconds);
Tween MoveLocalY(Ptr<engine::SceneObject> object, float to, float seconds);
Tween MoveLocalZ(Ptr<engine::SceneObject> object, float to, float seconds);
Tween MoveAlong(Ptr<engine::SceneObject> object, const engine::MotionPath& path, float seconds, bool local = false,
                engine::PathFacing facing = engine::PathFacing::Keep);

Tween Rotate(Ptr<engine::SceneObject> object, const Vector3& degrees, float seconds,
             engine::TurnKind kind = engine::TurnKind::Shortest);  // Euler angles in the world
Tween RotateLocal(Ptr<engine::SceneObject> object, const Vector3& degrees, float seconds,
                  engine::TurnKind kind = engine::TurnKind::Shortest);
Tween RotateY(Ptr<engine::SceneObject> object, float degrees, float seconds);
Tween RotateZ(Ptr<engine::SceneObject> object, float degrees, float seconds);
Tween Turn(Ptr<engine::SceneObject> object, const Vector3& axis, float degrees, float seconds, bool worldAxis = false);

Tween Scale(Ptr<engine::SceneObject> object, const Vector3& to, float seconds);
Tween Scale(Ptr<engine::SceneObject> object, float to, float seconds);
Tween ScaleX(Ptr<engine::SceneObject> object, float to, float seconds);
Tween ScaleY(Ptr<engine::SceneObject> object, float to, float seconds);

// Swings around the present value and ends on it.
Tween PunchScale(Ptr<engine::SceneObject> object, const Vector3& by, float seconds, int vibrations = 10,
                 float elasticity = 1);
Tween PunchPosition(Ptr<engine::SceneObject> object, const Vector3& by, float seconds, int vibrations = 10,
                    float elasticity = 1);
Tween ShakeScale(Ptr<engine::SceneObject> object, const Vector3& strength, float seconds, int vibrations = 10,
                 float randomness = 90, bool fades = true);
Tween ShakePosition(Ptr<engine::SceneObject> object, const Vector3& strength, float seconds, int vibrations = 10,
                    float randomness = 90, bool fades = true);
Tween ShakeRotation(Ptr<engine::SceneObject> object, const Vector3& strength, float seconds, int vibrations = 10,
                    float randomness = 90, bool fades = true);

// ---- The interface
Tween MoveAnchored(Ptr<engine::UIRect> rect, Vector2 to, float seconds);
Tween MoveAnchoredX(Ptr<engine::UIRect> rect, float to, float seconds);
Tween MoveAnchoredY(Ptr<engine::UIRect> rect, float to, float seconds);
Tween Size(Ptr<engine::UIRect> rect, Vector2 sizeDelta, float seconds);
Tween OffsetMin(Ptr<engine::UIRect> rect, Vector2 to, float seconds);
Tween OffsetMax(Ptr<engine::UIRect> rect, Vector2 to, float seconds);
Tween Alpha(Ptr<engine::CanvasGroup> group, float to, float seconds);
Tween Alpha(Ptr<engine::Graphic> graphic, float to, float seconds);     // images and texts
Tween Fade(Ptr<engine::CanvasGroup> group, bool shown, float seconds);  // it can't be touched while it is hidden
Tween Colorize(Ptr<engine::Graphic> graphic, const Color& to, float seconds);
Tween Fill(Ptr<engine::Image> image, float to, float seconds);

Tween MaterialFloat(Ptr<engine::Material> material, const std::string& property, float to, float seconds);
Tween MaterialColor(Ptr<engine::Material> material, const std::string& property, const Color& to, float seconds);
Tween Volume(Ptr<engine::AudioSource> source, float to, float seconds);

// A free value; `step` gets it at every update.
Tween Value(float from, float to, float seconds, std::function<void(float)> step);
Tween Value(Vector2 from, Vector2 to, float seconds, std::function<void(Vector2)> step);
Tween Value(const Color& from, const Color& to, float seconds, std::function<void(const Color&)> step);

Tween Sequence();

// ---- Delayed calls. They have ids of the same row as the tweens, from 1 on; 0 and -1 mean none.
// A free one outlives whoever made it, also a restart inside the process. One with an owner ends with it.
int After(float seconds, std::function<void()> call, bool unscaled = false);
int After(float seconds, Ptr<const Referable> owner, std::function<void()> call, bool unscaled = false);

// ---- All that belong to something: it is their owner or target. For a scene object its components count too.
// No completion runs on cancelling.
void Cancel(Ptr<const Referable> of);
void CancelTarget(Ptr<const Referable> target);  // only where exactly this is what moves
void Cancel(int id);
void CancelAll();  // for tests
void Complete(Ptr<const Referable> of);
bool IsTweening(Ptr<const Referable> of);  // delayed calls don't count
bool IsWaiting(int id);                    // tween or delayed call
int Count();
}  // namespace Tweens
