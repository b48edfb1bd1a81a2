/*
 * Films an object into a texture and lets a finger turn it. The input methods turn pointer
 * movement into a spin speed and a tilt, and OnFrame applies both to the camera or the object and
 * lets the speed run down. ToggleState resets the pivots and, when asked, makes or frees the
 * texture, which belongs to this renderer and is released through ClearMemory.
 */
#include "game/render/ui/ObjectRenderer.h"

#include "game/core/hub/Game.h"

FIELDS(ObjectRenderer, renderCamera, content, objectParent, renderCameraPivot, objectParentPivot, renderPivotType,
       constantRotation, xRotation, targetTextureSize, targetTextureDepth, rotationEnabled)
ENUM(ObjectRenderer::RenderPivotType, cameraPivot, objectPivot)
FIELDS(ObjectRendererTemplate, rendererParent)

static const Vector3 Upright{270, 180, 0};  // how an object stands in its set
static constexpr float MaxTilt = 30;        // degrees

void ObjectRenderer::OnManageRotateState(bool enabled) {
    rotationEnabled = constantRotation = enabled;
    if (enabled) return;
    _inputVelocity = 0;
    // OnFrame does nothing while rotation is off, so the object has to be stood upright here.
    objectParent->SetLocalEuler(Upright);
}

// A texture of its own for the camera, in place of the one before.
void ObjectRenderer::FilmInto(Ptr<Camera> camera, Vector2 size, bool withDepth) {
    ClearMemory(camera);
    using Depth = engine::RenderTexture::Depth;
    camera->target = engine::RenderTexture::Make(std::max(int(size.x), 1), std::max(int(size.y), 1),
                                                 withDepth ? Depth::Depth24Stencil8 : Depth::None, "preview");
}
void ObjectRenderer::ClearMemory(Ptr<Camera> camera) {
    if (!camera || !camera->target) return;
    camera->target->Release();
    camera->target = nullptr;
}

void ObjectRenderer::ToggleState(bool active, bool renderTexutre) {
    _visible = active;
    if (renderCameraPivot) renderCameraPivot->SetLocalEuler({});
    if (objectParentPivot) objectParentPivot->SetLocalEuler({});
    if (renderPivotType == RenderPivotType::objectPivot && objectParent) objectParent->SetLocalEuler(Upright);
    _xAssisRotation = _inputVelocity = 0;
    // Without this flag the camera keeps the target it has.
    if (renderTexutre) {
        ClearMemory(renderCamera);
        if (active && renderCamera) FilmInto(renderCamera, targetTextureSize, true);
    }
    if (content) content->SetActive(active);
}

// ---- A finger turns it

static Vector2 PointerInView() {
    return Velmo::Game::Instance->MainCamera()->ScreenToViewport(Input::PointerPosition());
}

void ObjectRenderer::OnInputBegan() {
    if (!rotationEnabled) return;
    _inputActive = true;
    _easing.Cancel();
    _initialInput = _currentInput = PointerInView();
}
void ObjectRenderer::OnInput() {
    if (!rotationEnabled) return;
    _inputActive = true;
    Vector2 pointer = PointerInView();
    // The speed comes from the step since the last call, the tilt from the whole way since the
    // touch began. A step of 0.01 in x gives a speed of 10 degrees a frame before OnFrame damps
    // it; a y that is 0.04 greater than at the start gives a tilt of -10.
    _inputVelocity = (_currentInput.x - pointer.x) * -1000;
    _xAssisRotation = (_initialInput.y - pointer.y) * 250;
    _currentInput = pointer;
}
void ObjectRenderer::OnInputEnded() {
    if (!rotationEnabled) return;
    _inputActive = false;
    // The tilt eases back to 0, while the spin is left to run down in OnFrame.
    _easing.Cancel();
    _easing = Tweens::Value(_xAssisRotation, 0, 0.5f, [this](float tilt) { _xAssisRotation = tilt; })
                  .Easing(engine::Ease::SineOut)
                  .Owner(this);
}

void ObjectRenderer::OverrideLayer(Ptr<SceneObject> object, int layer) { object->SetLayer(layer, true); }
Vector3 ObjectRenderer::GetNormalAngle(const Vector3& angles) {
    return {angles.x, std::fmod(angles.y, 360.f), angles.z};
}

static float YawOf(Ptr<SceneObject> object) { return std::fmod(object->LocalEuler().y, 360.f); }

void ObjectRenderer::OnFrame() {
    if (!_visible || !rotationEnabled) return;
    // Constant rotation slows from 10 to 9 to 8.1 and so on, then holds about 0.2 degrees a frame
    // in the same direction. During a touch, or without constant rotation, the speed loses a
    // quarter on each frame.
    if (!constantRotation || _inputActive)
        _inputVelocity *= 0.75f;
    else if (std::abs(_inputVelocity) > 0.2f)
        _inputVelocity *= 0.9f;
    else
        _inputVelocity = _inputVelocity >= 0 ? 0.2f : -0.2f;

    float tilt = xRotation ? Clamp(_xAssisRotation, -MaxTilt, MaxTilt) : 0;
    if (renderPivotType == RenderPivotType::cameraPivot) {
        // The camera turns the opposite way to the object, so a drag looks the same with either
        // pivot.
        renderCameraPivot->SetLocalEuler({tilt, YawOf(renderCameraPivot) + _inputVelocity, 0});
    } else if (!xRotation) {
        objectParentPivot->SetLocalEuler({0, YawOf(objectParentPivot) - _inputVelocity, 0});
    } else {
        // Its angles are told by the turn alone: read back from a lying object they would jump.
        _turn = std::fmod(_turn - _inputVelocity, 360.f);
        objectParent->SetLocalEuler({Upright.x, Upright.y + _turn, 0});
        objectParentPivot->SetLocalEuler({-tilt, 0, 0});
    }
}
void ObjectRenderer::OnDestroyed() { ClearMemory(renderCamera); }
