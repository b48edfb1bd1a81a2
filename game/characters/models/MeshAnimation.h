/*
 * Describes animations stored as ready meshes, with small helpers that show them. MeshArrayData
 * holds one whole mesh for each step, while a Frame holds several parts and AnimationData keeps a
 * list of frames for each of eight directions. Speed, loop mode and frame time are only stored
 * here: the caller has to advance time and choose the frame.
 */
#pragma once
#include "engine/draw/Mesh.h"
#include "game/ui/widgets/Percentage.h"

// Animations that are a mesh for each frame.

class MeshArrayData : public DataAsset {
public:
    List<Ref<engine::Mesh>> _array;

    int Length() const { return _array.Count(); }
    Ptr<engine::Mesh> GetMesh(int index) const {
        return index >= 0 && index < _array.Count() ? _array[index].Get() : nullptr;
    }
};

class MeshAnimation : public DataAsset {
public:
    enum class PlayType { Single = 0, Loop = 1, PingPong = 2 };

    PlayType _playType = PlayType::Single;
    float _speed = 1;
    Ref<MeshArrayData> _animation;

    PlayType playType() const { return _playType; }
    float speed() const { return _speed; }
    Ptr<MeshArrayData> animation() const { return _animation; }
};

// A plain class, not a component. Until it has both a renderer and data, SetFrame does nothing.
class MeshArrayPlayer {
public:
    Ref<engine::MeshRenderer> _meshFiter;
    Ref<MeshArrayData> _data;

    void SetMeshFilter(Ptr<engine::MeshRenderer> filter) { _meshFiter = filter; }
    void SetMeshLocalPosition(const Vector3& position);
    void SetFrame(int index);
    // The argument's type decides the meaning: SetFrame(90) asks for the mesh at index 90,
    // SetFrame(90.0f) for the one at 90 degrees.
    void SetFrame(float angle);  // degrees
};

struct Frame {
    List<Ref<engine::Mesh>> _parts;

    int meshPartCount() const { return _parts.Count(); }
    const List<Ref<engine::Mesh>>& meshParts() const { return _parts; }
    // ApplyMeshParts relies on the null for a missing part to blank a renderer.
    Ptr<engine::Mesh> GetMeshPart(int index) const {
        return index >= 0 && index < _parts.Count() ? _parts[index].Get() : nullptr;
    }
    void ApplyMeshParts(const List<Ref<engine::MeshRenderer>>& filters) const;
};

// The values are the degrees themselves, and GetFrames divides them by 45 to find its list.
enum class CharacterAngle {
    Angle0 = 0,
    Angle45 = 45,
    Angle90 = 90,
    Angle135 = 135,
    Angle180 = 180,
    Angle225 = 225,
    Angle270 = 270,
    Angle315 = 315
};

class AnimationData : public DataAsset {
public:
    std::string _animationName = "Animation Name";
    bool _playOnce = false;
    // At 0.05, a list of 10 frames lasts half a second.
    float _renderTime = 0.05f;  // seconds for each frame
    List<Frame> _angle0, _angle45, _angle90, _angle135, _angle180, _angle225, _angle270, _angle315;

    Ptr<const List<Frame>> GetFrames(CharacterAngle direction) const;  // null for any other angle
    const std::string& animationName() const { return _animationName; }
    bool playOnce() const { return _playOnce; }
    float renderTime() const { return _renderTime; }
};

class ResCollectorToAnimation : public DataAsset {
public:
    Ref<MeshAnimation> Active, Full;
};

// Shows a clip at the moment that its value says.
class AnimationPercentage : public Percentage {
public:
    std::string _name = "myAnimation";
    Ref<engine::Timeline> _animation;

    // Takes a fraction, not a number up to 100: it is multiplied by the clip's length, so 1 is the
    // end.
    void OnPercentageChanged(float percentage) override;
};
