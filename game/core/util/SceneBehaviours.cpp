/*
 * Gives scene objects small independent behaviours, driven by the component hooks. The first frame
 * is used to remove or hide an object or to fetch what later calls need, and the frame hook moves,
 * scales, blends or scrolls. RadiusObj is the exception: it does nothing until AnimateSplash is
 * called.
 */
#include "game/core/util/SceneBehaviours.h"

#include "engine/draw/Renderers.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Particles.h"
#include "engine/motion/Tween.h"

FIELDS(ObjectKiller, killOnAndroid, killOnIos)
FIELDS(TimedObj, time)
FIELDS(DisableAtRuntime)
FIELDS(ReloadAnimator, animator)
FIELDS(Rotate, angle)
FIELDS(TransformPulseScale, currentScale, tempVector, img)
FIELDS(BlendShapeRotator, _skinnedMeshRenderer, _rotationSpeed, _maxVelocity)
FIELDS(ParticleMaterialChanger, particleSystem, birdMaterial)
FIELDS(TextureFilter, _mipMapBias, _textures)
FIELDS(WaterMoveUtility, _water, _speed)
FIELDS(RadiusObj, _max, color, render, material)
FIELDS(TouchRotate, BASE(TransformController), _multiplier)
FIELDS(RendererStateUtility)

void ObjectKiller::OnFirstFrame() {
    if (killOnAndroid) Object()->Destroy();
}

void TimedObj::OnFirstFrame() { Object()->Destroy(time); }

void DisableAtRuntime::OnFirstFrame() {
    if (auto renderer = Get<engine::MeshRenderer>()) renderer->SetEnabled(false);
}

void ReloadAnimator::OnFirstFrame() { animator = Get<engine::Animator>(); }
void ReloadAnimator::OnDisabled() {
    // The object can be disabled before its first frame, when the animator may not have been
    // fetched yet.
    if (animator) animator->Rebind();
}

void Rotate::OnFirstFrame() { angle = Object()->Euler(); }
void Rotate::OnFrame() {
    // 100 degrees a second, a full turn in 3.6 seconds. The angle is kept here and written whole,
    // so turns made by others are overwritten.
    angle.y += 100 * Time::Delta();
    Object()->SetEuler(angle);
}

void TransformPulseScale::OnCreated() {
    currentScale = Object()->LocalScale().x;
    img = Get<Image>();
}
void TransformPulseScale::OnFrame() {
    currentScale += Time::Delta() * 0.3f;
    if (currentScale >= 1) currentScale = 0;
    Object()->SetLocalScale(currentScale);
    // Opaque up to half size, then fading to nothing at full size: a scale of 0.75 gives an alpha
    // of 0.5.
    if (img) img->SetColor(Color::White.WithAlpha(currentScale <= 0.5f ? 1 : 1 - (currentScale - 0.5f) * 2));
}

void BlendShapeRotator::OnFrame() {
    float y = Object()->Euler().y, turn = lastRotationY - y;
    float left = 0, right = 0;
    if (std::fabs(turn) > 0.01f) {
        (turn > 0 ? left : right) = Clamp01(std::fabs(turn) / _maxVelocity) * 90 + 10;
        // Updated only past the threshold, so very slow turns add up until they count.
        lastRotationY = y;
    }
    float part = Time::Delta() * _rotationSpeed;
    _leftBlendShapeWeight = Lerp(_leftBlendShapeWeight, left, part);
    _rightBlendShapeWeight = Lerp(_rightBlendShapeWeight, right, part);
    _skinnedMeshRenderer->SetBlendShape(0, _leftBlendShapeWeight);
    _skinnedMeshRenderer->SetBlendShape(1, _rightBlendShapeWeight);
}

void ParticleMaterialChanger::OnFirstFrame() {
    if (birdMaterial) birdMaterial->SetFloat("_gameTimeAtFirstFrame", Random::Shared().Range(0.0f, 20.0f));
}

void TextureFilter::OnFrame() {
    for (auto& texture : _textures)
        if (texture) texture->mipBias = _mipMapBias;
}

void WaterMoveUtility::OnFrame() {
    _offset = _offset < 1 ? _offset + _speed : 0;
    _water->SetTextureOffset("_MainTex", {_offset, 0});
}
// _offset itself is kept, so the water goes on from where it stopped when enabled again.
void WaterMoveUtility::OnDisabled() { _water->SetTextureOffset("_MainTex", {}); }

void RadiusObj::AnimateSplash(float radius, float time) {
    render = _max->Get<engine::Renderer>();
    material = render ? render->Current() : nullptr;
    // Shrunk before it is shown, so its old size never flashes up.
    _max->SetLocalScale(0);
    _max->SetActive(true);
    // The scale is a diameter, hence twice the radius. BackOut overshoots, so the circle is
    // briefly larger than asked.
    Tweens::Value(0, 1, time, [this, radius](float value) { _max->SetLocalScale(2 * radius * value); })
        .Easing(engine::Ease::BackOut)
        .Owner(this)
        .OnComplete([this] { Object()->Destroy(0.01f); });
}

void TouchRotate::OnFrame() {
    TransformController::OnFrame();
    if (Input::TouchCount() != 1 || Input::Touches().First().phase != engine::TouchPhase::Moved) return;
    Vector2 delta = Input::Touches().First().delta;
    // At 0.15, a drag of 100 pixels to the right turns the model by -15 degrees about y.
    AddYRotation(-delta.x * _multiplier);
    AddXRotation(delta.y * _multiplier);
}
