/*
 * Moves the world's camera by touch, by wheel and with the scripted movements. Each frame OnFrame
 * lets a running movement take its step, then turns fingers and wheel into moveVelocity and
 * zoomVelocity, and at the end MoveZoom and MovePivot turn these speeds into places within the
 * limits. The zoom isn't stored: it is read from the camera's local z and written by ApplyZoom.
 * The handlers for one and two fingers share currentInput, the point from which the next step is
 * measured, and a few flags that pass a touch from one to the other.
 */
#include "game/render/camera/SimpleCamera.h"

#include "engine/draw/Graphics.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Tags.h"
#include "game/account/Audio.h"
#include "game/boot/Loading.h"
#include "game/boot/SystemController.h"
#include "game/core/events/EventChannels.h"
#include "game/core/hub/Game.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/hud/HomeUI.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/render/input/Controls.h"
#include "game/render/quality/QualityLevelManager.h"
#include "game/social/ChatManager.h"
#include "game/ui/hud/HudManager.h"
#include "game/worldentry/worlds/WorldManager.h"

using engine::Physics, engine::Touch, engine::TouchPhase;

FIELDS(SimpleCamera, GameCamera, UiCamera, GameCameraPivot, audioListenerPivot, advanced, commandCenterPosition,
       commandCenterZoom, moveDeceleration, zoomDeceleration, cameraTiltOnZoom, xBaseAngle, tweenLengthHome,
       tweenLengthCombat, editorDragSpeed)

Vector2 SimpleCamera::ScreenSize() {
    // Without a SystemController, or while its resolution is still zero, the present size of the
    // screen is used.
    auto system = SystemController::Instance;
    return system && system->OriginalScreenResolution.x > 0 ? system->OriginalScreenResolution : Input::ScreenSize();
}

// ---- What is seen --------------------------------------------------------------------------------------------------

float SimpleCamera::ZoomValue() const { return -GameCamera->Object()->LocalPosition().z; }
// An upright screen may go farther out, but this extra ends at 360, while a limit that is already
// above 360 stays as it is. A limit of 200 gives 300 at an UprightPart of 1.5, and 360 instead of
// 480 at 2.4.
float SimpleCamera::MaxZoom() const {
    auto worlds = WorldManager::Instance;
    float limit = FlooredMaxZoom() - (worlds && worlds->currentWorld ? worlds->currentWorld->cameraMaxZoomOffset : 0);
    return std::max(limit, std::min(limit * UprightPart(), 360.f));
}
// 1 for an aspect of 1.6 or wider, 2 for 0.8, and 2.4 at most, so an aspect of 0.5 doesn't give
// 3.2.
float SimpleCamera::UprightPart() const { return Clamp(1.6f / GameCamera->Aspect(), 1.0f, 2.4f); }
// A share, not a number up to 100: with limits of 50 and 250 a zoom of 100 gives 0.25. It isn't
// clamped, so it goes below 0 or above 1 when the zoom overshoots or when MaxZoom allows more than
// FlooredMaxZoom.
float SimpleCamera::GetZoomPercentage() const {
    float range = FlooredMaxZoom() - FlooredMinZoom();
    return range > 0 ? (ZoomValue() - FlooredMinZoom()) / range : 0;
}

// Beside the ground or behind the camera it is a point some way along the view.
static Vector3 GroundUnder(Camera& camera, Vector2 viewport) {
    Ray ray = camera.RayAtViewport(viewport);
    float along = 0;
    return ray.At(Plane().Hit(ray, along) ? along : 100);
}
Vector3 SimpleCamera::TopLeft() const { return GroundUnder(*GameCamera, {0, 1}); }
Vector3 SimpleCamera::TopRight() const { return GroundUnder(*GameCamera, {1, 1}); }
Vector3 SimpleCamera::BottomRight() const { return GroundUnder(*GameCamera, {1, 0}); }
Vector3 SimpleCamera::BottomLeft() const { return GroundUnder(*GameCamera, {0, 0}); }
Vector3 SimpleCamera::ViewportWidth() const { return {GameCamera->PixelSize().x, 0, 0}; }
Vector3 SimpleCamera::ViewportHeight() const { return {0, GameCamera->PixelSize().y, 0}; }

// While the chat is being dragged, every point counts as interface.
bool SimpleCamera::IsOverUI(Vector2 screenPosition) const {
    return (ChatManager::Instance && ChatManager::Instance->isDragging) || Controls::IsOverUI(screenPosition);
}
Vector3 SimpleCamera::GetWorldPositionFromScreen(Vector2 screenPosition) const {
    auto hit = Physics::Raycast(GameCamera->RayAt(screenPosition), 1000, engine::Layers::Mask(engine::Layers::Water));
    // The height of the hit is dropped. A hit exactly at the origin can't be told from a miss.
    return hit ? Vector3{hit.point.x, 0, hit.point.z} : Vector3::Zero;
}

// ---- Settings ------------------------------------------------------------------------------------------------------

void SimpleCamera::SetCameraLimits(const Vector3& min, const Vector3& max, float minZoom, float maxZoom) {
    minMapDragLimit = min;
    maxMapDragLimit = max;
    vMinZoom = minZoom;
    vMaxZoom = maxZoom;
}
void SimpleCamera::StopCameraZoom() {
    Tweens::Cancel(GameCamera->Object());
    // _zoom is cleared just when an animation had set it. MoveZoom calls this during a pinch too,
    // and the pinch must keep its _zoom, or it would begin anew from another distance.
    if (std::exchange(_isZoomAnimating, false)) _zoom = false;
}
void SimpleCamera::OnSpecialCancel() {
    // Without this flag CheckPinchRelease raises no OnRelease for the pinch that was cancelled.
    _didTouchAndRelease = false;
    _waitForTouch = true;
    _currentPosition = GameCameraPivot->Position();
}
void SimpleCamera::SaveCurrentPosition() {
    _currentPosition = _lastTouchPosition = GameCameraPivot->Position();
    currentInput = {};
    moveVelocity = {};
}
void SimpleCamera::SavePos(const Vector3& position) {
    _currentPosition = currentInput = position;
    SaveCurrentPosition();
}
void SimpleCamera::SetAntiAliasing(int setting) {
    Log::Debug(Format("[SimpleCamera] Try set Anti-Aliasing: {0}", setting));
    if (!GameCamera) return;
    using engine::AntiAliasing;
    auto mode = setting == 1 ? AntiAliasing::FXAA : setting == 2 ? AntiAliasing::TAA : AntiAliasing::None;
    engine::Quality::Current().antiAliasing = mode;
    // The mode is the index, so the names must stand in the order of the enum.
    static constexpr const char* names[] = {"None", "FXAA", "TAA"};
    Log::Debug(std::string("[SimpleCamera] Camera Anti-Aliasing: ") + names[int(mode)]);
}
void SimpleCamera::SetAsAudioListenerParent() {
    if (CameraAudioListener::Instance && audioListenerPivot)
        CameraAudioListener::Instance->OnSetPath(audioListenerPivot, false);
}

// ---- Its life ------------------------------------------------------------------------------------------------------

void SimpleCamera::OnCreated() {
    // The newest camera wins, and the object of the earlier one is destroyed.
    if (Instance) Instance->Object()->Destroy();
    Instance = this;
}
void SimpleCamera::OnFirstFrame() {
    GameCamera->orthographic = false;
    GameCamera->nearPlane = 0.5f;
    // The display comes back when the loading screen goes.
    if (Loading::instance && HudManager::Instance) HudManager::Instance->Home->FadeOutHomeInstant();
    // Must come before ApplyZoom, which announces the zoom through advanced.
    if (!advanced) advanced = Get<AdvancedCamera>();
    // The distance stays the same, but the tilt and the shadow distance that belong to it are set,
    // and listeners hear of it.
    ApplyZoom(ZoomValue());
    // Taken before KeepView can be called, which divides by it to find how much the shape has
    // changed.
    _uprightPart = UprightPart();
    App::OnScreenChanged.Add(this, &SimpleCamera::KeepView);
    if (auto& settings = SystemController::Settings) SetAntiAliasing(settings->antiAliasing);
}

// About as much of the base as before the phone was turned.
void SimpleCamera::KeepView() {
    // Turning from an aspect of 2 to one of 0.8 changes the part from 1 to 2, so a zoom of 80
    // becomes 160, if the limits allow it. The new part is kept even when a scripted movement is
    // running and the zoom is left to it.
    float before = std::exchange(_uprightPart, UprightPart());
    if (before == _uprightPart || (advanced && advanced->OperationIsRunning)) return;
    ApplyZoom(std::clamp(ZoomValue() * _uprightPart / before, FlooredMinZoom(), MaxZoom()));
}

void SimpleCamera::OnFrame() {
    CheckLimits();
    auto game = Velmo::Game::Instance;
    if (!game || game->IsDistrictsOpen || !GameCamera) return;
    if (Controls::Instance && Controls::Instance->IsSpawningTroops()) return;
    // Comes before the test of inputAllowed, because the end of a movement can give the input back
    // within this same frame.
    bool isTaken = advanced && advanced->OperationIsRunning && StepOperation();
    // Everything below is skipped while input is closed, the spring of the zoom and the limits of
    // the pivot too, so flights move the camera undisturbed.
    if (!inputAllowed) {
        _currentPosition = _lastTouchPosition = GameCameraPivot->Position();
        moveVelocity = {};
        _canMove = false;  // a finger that was dragging the ground belongs to the window now
        return;
    }
    // The touch that has just ended a movement doesn't pan in the same frame. Two fingers and the
    // wheel aren't held back by it.
    if (!isTaken) HandleOneFinger();
    HandleTwoFingers();
    HandleWheel();
    CheckPinchRelease();
    // Applied once per frame, whatever the frame's length, and to a speed fresh from the finger as
    // well. With 0.9 a speed of 2 moves the ground by 1.8, then by 1.62.
    moveVelocity = moveVelocity * moveDeceleration;
    // The floor shifts the zoom limits, so it is measured before MoveZoom. The zoom in turn
    // changes the corners of the view that MovePivot needs, so the pivot comes last.
    MeasureFloor();
    MoveZoom();
    if (WorldMoveHolder::Instance && WorldMoveHolder::Instance->ActuallyDragging()) moveVelocity = {};
    MovePivot();
}

void SimpleCamera::CheckLimits() {
    auto valid = [&] {
        // The limits must reach more than one unit to each side of the origin on x and z. If they
        // don't, the world is asked for them, and if that doesn't help, a square of 170 each way
        // is used.
        return maxMapDragLimit.x > 1 && maxMapDragLimit.z > 1 && minMapDragLimit.x < -1 && minMapDragLimit.z < -1;
    };
    if (valid()) return;
    if (WorldManager::Instance) WorldManager::Instance->UpdateDragLimit();
    if (valid()) return;
    maxMapDragLimit = {170, 0, 170};
    minMapDragLimit = {-170, 0, -170};
}

// ---- One finger pans -----------------------------------------------------------------------------------------------

void SimpleCamera::HandleOneFinger() {
    // A finger that came down on the interface keeps this flag until it is lifted, so sliding off
    // a window doesn't start to drag the ground.
    if (Input::TouchCount() == 0) Controls::InputOriginatedOverUI = false;
    if (Input::TouchCount() != 1) return;
    const Touch& touch = Input::Touches().First();
    _zoom = false;
    if (touch.phase == TouchPhase::Began) Controls::InputOriginatedOverUI = false;
    if (Controls::InputOriginatedOverUI) return;
    // After a pinch the finger that remains is treated as a new touch. Measured from the middle of
    // the two fingers, the ground would jump. This works because HandleTwoFingers clears the flag
    // later in the same frame.
    if (touch.phase == TouchPhase::Began || _multiTouchEnabled)
        StartTouch(touch);
    else if (touch.phase == TouchPhase::Ended || touch.phase == TouchPhase::Cancelled)
        EndTouch(touch);
    else
        DragTouch(touch);
}
void SimpleCamera::Anchor(Vector2 position) {
    Vector2 point = GameCamera->ScreenToViewport(position);
    currentInput = {point.x, point.y, 0};
}
void SimpleCamera::StartTouch(const Touch& touch) {
    _multiTouchEnabled = _resetInputAtDragEnd = _waitForTouch = false;
    Anchor(touch.position);
    Controls::InputOriginatedOverUI = IsOverUI(touch.position);
    _touchStartPosition = touch.position;
    _canMove = false;
    moveVelocity = {};  // the ground glides no farther under a finger
}
void SimpleCamera::DragTouch(const Touch& touch) {
    OnDrag.Raise({touch.position.x, touch.position.y, 0});
    // The anchor goes along with the finger, so TakeVelocity finds no distance and the ground
    // stands still. StartTouch ends this state.
    if (_waitForTouch) Anchor(touch.position);
    TakeVelocity(touch);
    if (BuilderManager::IsWorldEditActive() && WorldMoveHolder::IsWallDrawActive()) _resetInputAtDragEnd = true;
}
void SimpleCamera::EndTouch(const Touch& touch) {
    // With the anchor put under the finger, the test below finds no distance, so this touch adds
    // no last push.
    if (_resetInputAtDragEnd || _waitForTouch) {
        _resetInputAtDragEnd = false;
        Anchor(touch.position);
    }
    Controls::InputOriginatedOverUI = false;
    // Lifted where it was: the ground glides on.
    Vector2 point = GameCamera->ScreenToViewport(touch.position);
    // Called with no distance, TakeVelocity would set the speed to zero and end the glide.
    if (Distance({point.x, point.y, 0}, currentInput) > 1e-5f) TakeVelocity(touch);
    CheckPinchRelease();
    _canMove = false;
    _touchStartPosition = {};
}
// Speeds are tuned so that the ground stays under the finger, whatever the screen's shape.
void SimpleCamera::TakeVelocity(const Touch& touch) {
    // A touch has to travel first: on a screen of 1080 by 2400 more than 10.8 pixels. The call
    // that passes this mark gives no speed yet and leaves the anchor, so the next one covers the
    // way since the start. A start of zero means that no touch was begun.
    if (!_canMove) {
        Vector2 screen = ScreenSize();
        _canMove = _touchStartPosition != Vector2() &&
                   Distance(touch.position, _touchStartPosition) > std::min(screen.x, screen.y) * DistPercent;
        return;
    }
    if (ignoreMapDrag) return;
    Vector2 point = GameCamera->ScreenToViewport(touch.position);
    // The farther away the camera, the more ground lies under the same stretch of screen, hence
    // the zoom as a factor. With a drag speed of 1, an aspect of 2, a zoom of 100 and a finger
    // that moved by 0.1 of the width, it is 2 units.
    moveVelocity.x = editorDragSpeed.x * GameCamera->Aspect() * (point.x - currentInput.x) * ZoomValue() / 10;
    moveVelocity.y = editorDragSpeed.y * (point.y - currentInput.y) * ZoomValue() / 10;
    Anchor(touch.position);
}

void SimpleCamera::MovePivot() {
    Vector3 place = GameCameraPivot->LocalPosition(), right = TopRight();
    // Half of what is seen, so that the limits hold for the edges of the view and not just for the
    // pivot. Limits of -170 and 170 with a half width of 50 let the pivot go from -120 to 120;
    // with a half width of 200 it stays at 0.
    float halfWidth = Distance(TopLeft(), right) / 2, halfHeight = Distance(right, BottomRight()) / 2;
    // Limits narrower than the view leave it in their middle.
    auto bound = [](float value, float min, float max) {
        return min > max ? (min + max) / 2 : std::clamp(value, min, max);
    };
    // Subtracted, because the camera goes against the finger for the ground to go with it. The y
    // of the speed moves the pivot along z.
    place.x = bound(place.x - moveVelocity.x, minMapDragLimit.x + halfWidth, maxMapDragLimit.x - halfWidth);
    place.z = bound(place.z - moveVelocity.y, minMapDragLimit.z + halfHeight, maxMapDragLimit.z - halfHeight);
    GameCameraPivot->SetLocalPosition(place);
}

// ---- Two fingers zoom ----------------------------------------------------------------------------------------------

void SimpleCamera::HandleTwoFingers() {
    if (Input::TouchCount() != 2 || Controls::InputOriginatedOverUI) {
        _multiTouchEnabled = false;
        _registerMultiTouch = true;
        // An animated zoom needs _zoom to stay set, or MoveZoom could pull against it.
        if (!_isZoomAnimating) _zoom = false;
        return;
    }
    // The first frame with two fingers just stops the ground and the zoom. Measuring begins with
    // the next.
    if (_registerMultiTouch) {
        _registerMultiTouch = false;
        zoomVelocity = 0;
        moveVelocity = {};
        return;
    }
    _waitForTouch = true;
    const Touch &a = Input::Touches()[0], &b = Input::Touches()[1];
    if (IsOverUI(a.position) || IsOverUI(b.position)) return;
    if (!_zoom) {
        // The distance of the last frame, from the fingers' own deltas. Two fingers that rest
        // don't begin a pinch.
        float before = Distance(a.position - a.delta, b.position - b.delta);
        if (std::abs(Distance(a.position, b.position) - before) < 0.01f) return;
        _initTouchAPosition = {a.position.x, a.position.y, 0};
        _initTouchBPosition = {b.position.x, b.position.y, 0};
        // The whole pinch is measured from its beginning, not from frame to frame, so small errors
        // don't add up.
        _initZoomValue.y = ZoomValue();
        _zoom = _didTouchAndRelease = true;
    }
    OnZoom.Raise();
    TakeZoom(Distance(a.position, b.position));
    Anchor((a.position + b.position) / 2);
    _multiTouchEnabled = true;
}
void SimpleCamera::TakeZoom(float distance) {
    float zoom = ZoomValue(), before = Distance(_initTouchAPosition, _initTouchBPosition);
    if (zoom < FlooredMinZoom() - 1 || zoom >= MaxZoom() + 7) return;
    float scale = distance > 0 && before > 0 ? distance / before : 1;
    // The speed that would lead to the wanted zoom in one frame. Begun at a zoom of 100 with the
    // fingers 200 pixels apart, 400 pixels ask for 50; if the zoom is now 80, the speed is -30.
    zoomVelocity = _initZoomValue.y / scale - zoom;
}
void SimpleCamera::HandleWheel() {
    float steps = Input::Wheel().y;
    if (steps == 0 || IsOverUI(Input::PointerPosition())) return;
    // Each step is a quarter of the present zoom, so at 80 it is 20 units, and nearer the ground
    // it is finer.
    zoomVelocity -= steps * ZoomValue() * 0.25f;
    OnZoom.Raise();
}
void SimpleCamera::CheckPinchRelease() {
    // Waits for the last finger, and clears the flag so that OnRelease is raised once for each
    // pinch.
    if (!_didTouchAndRelease || Input::TouchCount() > 0) return;
    _didTouchAndRelease = false;
    _waitForTouch = true;
    _currentPosition = GameCameraPivot->Position();
    OnRelease.Raise(_lastTouchPosition);
}

void SimpleCamera::MeasureFloor() {
    auto eye = GameCamera->Object();
    // Begins at zero each frame, so ground at or below zero doesn't count. The highest point in
    // the middle of the view wins, and each unit of it raises both zoom limits by two.
    _lastFloorHeight = 0;
    for (auto& hit : Physics::RaycastAll({eye->Position(), eye->Forward()}, 400)) {
        if (hit.object->tag != engine::Tags::World || hit.point.y <= _lastFloorHeight) continue;
        _lastFloorHeight = hit.point.y;
        _lastHitPos = hit.point;
    }
}

void SimpleCamera::MoveZoom() {
    float zoom = ZoomValue(), min = FlooredMinZoom(), max = MaxZoom();
    if (zoomVelocity != 0) {
        // A pinch or the wheel takes over from an animated zoom.
        StopCameraZoom();
        zoomVelocity *= zoomDeceleration;
        // Decay alone would hardly reach zero, and the spring below waits for it.
        if (std::abs(zoomVelocity) < 0.001f) zoomVelocity = 0;
        if (zoom == 0) zoom = 0.001f;
        // The most that one frame may change. Past a limit and still going outwards it shrinks: at
        // a maximum of 200 and a zoom of 202 it is about 6.2.
        float limit = 37;
        if (zoom < min && zoomVelocity < 0) limit = 7.2f - (min - 7.2f) / zoom;
        if (zoom > max && zoomVelocity > 0) limit = 7.2f - zoom / (max + 7.2f);
        // One unit below the minimum and five above the maximum are let through, for the spring to
        // take back.
        ApplyZoom(std::clamp(zoom + std::clamp(zoomVelocity, -limit, limit), min - 1, max + 5));
    } else if (!_zoom && (zoom < min || zoom > max)) {
        // Springs back, a part of the way each frame.
        float limit = zoom < min ? min : max, part = std::sin(std::min(Time::Delta() / 0.25f, 1.f) * float(M_PI) / 2);
        // At 60 frames per second the part is about 0.1, so from 205 with a limit of 200 the next
        // zoom is about 204.5. The last hundredth is closed at once, since steps of a part don't
        // quite arrive.
        ApplyZoom(std::abs(limit - zoom) < 0.01f ? limit : Lerp(zoom, limit, part));
    }
}
// Doesn't clamp, so callers keep to the limits themselves. The percentage is read after the camera
// has been moved, because it is worked out from its place.
void SimpleCamera::ApplyZoom(float value) {
    Vector3 place = GameCamera->Object()->LocalPosition();
    GameCamera->Object()->SetLocalPosition({place.x, place.y, -value});
    float percentage = GetZoomPercentage();
    GameCameraPivot->SetLocalEuler({xBaseAngle + cameraTiltOnZoom.At(percentage), 0, 0});
    if (advanced && advanced->CameraZoomChanged) advanced->CameraZoomChanged->Raise(percentage);
    if (QualityLevelManager::Instance) QualityLevelManager::Instance->SetShadowDistance(percentage);
}
