#pragma once
#include "game/combat/presentation/motion/TransformScripts.h"

namespace engine {
class Animator;
class ParticleSystem;
class Renderer;
class SkinnedRenderer;
}  // namespace engine

// Small habits that templates give to their objects.

class ObjectKiller : public Component {
public:
    bool killOnAndroid = true;
    bool killOnIos = false;
    void OnFirstFrame() override;
};

class TimedObj : public Component {
public:
    float time = 0.5f;  // seconds to live
    void OnFirstFrame() override;
};

// Seen by designers only.
class DisableAtRuntime : public Component {
public:
    void OnFirstFrame() override;
};

// Lets its animator start anew whenever it is shown again.
class ReloadAnimator : public Component {
public:
    Ref<engine::Animator> animator;
    void OnFirstFrame() override;
    void OnDisabled() override;
};

class Rotate : public Component {
public:
    Vector3 angle;
    void OnFirstFrame() override;
    void OnFrame() override;
};

// A ring that grows and fades, again and again.
class TransformPulseScale : public Component {
public:
    float currentScale = 0;
    Vector3 tempVector;
    Ref<Image> img;
    void OnCreated() override;
    void OnFrame() override;
};

// Leans a figure into its turns.
class BlendShapeRotator : public Component {
public:
    Ref<engine::SkinnedRenderer> _skinnedMeshRenderer;
    float _rotationSpeed = 5;
    float _maxVelocity = 10;
    float lastRotationY = 0;
    float _leftBlendShapeWeight = 0;
    float _rightBlendShapeWeight = 0;
    void OnFrame() override;
};

// Lets the birds of a flock start at different moments.
class ParticleMaterialChanger : public Component {
public:
    Ref<engine::ParticleSystem> particleSystem;
    Ref<Material> birdMaterial;
    void OnFirstFrame() override;
};

class TextureFilter : public Component {
public:
    float _mipMapBias = -0.8f;
    List<Ref<Texture>> _textures;
    void OnFrame() override;
};

class WaterMoveUtility : public Component {
public:
    Ref<Material> _water;
    float _speed = 0;  // a frame
    float _offset = 0;
    void OnFrame() override;
    void OnDisabled() override;
};

// A circle that grows to its radius and goes.
class RadiusObj : public Component {
public:
    Ref<SceneObject> _max;
    Color color;
    Ref<engine::Renderer> render;
    Ref<Material> material;

    void AnimateSplash(float radius, float time);
    void SetColor(const Color& color) {}
    void SetFade(float fade) {}
};

// Turns a model by one finger.
class TouchRotate : public TransformController {
public:
    float _multiplier = 0.15f;  // degrees for each pixel

    void OnFrame() override;
};

class RendererStateUtility : public Component {};
