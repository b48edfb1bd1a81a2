#pragma once
#include "game/Game.h"

class AudioData;
class CsBaseVisuals;

// Shows where a unit is going.
class TargetUnitSpot : public Component {
public:
    Ref<CsBaseVisuals> source, target;

    void Initialize(Ptr<CsBaseVisuals> source, Ptr<CsBaseVisuals> target);
    void StopAndReturnToPool();

    void OnFrame() override;
};

// Shows a place on the ground for some seconds.
class TargetMarker : public Component {
public:
    Ref<ParticleSystem> effectParticles;
    float _returnToPoolAfter = 0;

    void Initialize(const Vector3& targetPosition, float returnToPoolAfter);
    Routine ReturnToPool();
};

enum class Spriticle_Type { None = 0, Ground = 1 };
enum class SpriticleBlendType { Alpha = 0, Additive = 1 };

// The look of a small effect: an animation whose frames lie side by side on one picture.
class SpriticleData : public DataAsset {
public:
    Ref<Texture> spriteSheet;
    List<Ref<Texture>> alternateSpriteSheets;
    Ref<AudioData> sound;
    Vector2Int dimensions{4, 4};  // columns, rows
    float scale = 1;
    SpriticleBlendType blendType = SpriticleBlendType::Alpha;
    Spriticle_Type viewType = Spriticle_Type::None;
    Vector2 anchor;
    bool loop = false;
    bool inverseDirection = false;
    float scaleRandomOffset = 0;
    Gradient colorOverTime;
    float frameRate = 0.05f;  // seconds for each frame

    Ptr<Texture> SpriteSheet() const;  // one of them by chance
    float Duration() const { return frameRate * float(dimensions.x * dimensions.y); }
    // What draws it: the material that all of its kind share, and the values of the one.
    Ptr<Material> SharedMaterial() const;
    void WriteSheet(engine::PropertySet& properties) const;
    void WriteMoment(engine::PropertySet& properties, float elapsed) const;
    bool Play(engine::PropertySet& properties, float& start, float duration) const;  // false once it has run out
};

// Such an animation along a line, for beams.
class SpriticleLineRenderer : public Component {
public:
    Ref<engine::LineRenderer> line;
    Ref<SpriticleData> data;
    Ref<engine::Renderer> mainRenderer;
    int _currentFrame = 0;
    float _duration = 0;
    float _startTime = 0;

    void Initialize(const Vector3& start, const Vector3& end, float width);
    void UpdatePositions(const Vector3& start, const Vector3& end);
    void Init(Ptr<SpriticleData> data);
    void InitEditor() { Init(data); }
    void CustomReturn() { Object()->SetActive(false); }

    void OnFrame() override;
};

enum class ScreenShakeOrigin { Other = 0, CombatAttack = 1 };

// Shakes the camera's rig, which rests at the origin, and the device with it.
class CameraShakeController : public Component {
public:
    float shakeTimer = 0;  // seconds left
    float shakeAmount = 0;
    float returnProgress = 1;

    void ShakeCamera(float shakePwr, float shakeDur, ScreenShakeOrigin shakeOrigin);

    void OnFixedTick() override;
};
