#pragma once
#include "game/render/camera/AdvancedCamera.h"

// The camera of the world: a pivot on the ground, and the camera behind it on the pivot's z axis. The distance between
// them is the zoom. One finger pans, two zoom.
class SimpleCamera : public Component {
public:
    inline static Ref<SimpleCamera> Instance;

    Vector3 currentInput;  // where the finger was at the last step, in the viewport
    Vector2 moveVelocity;  // world units per frame
    bool inputAllowed = true;
    bool ignoreMapDrag = false;
    Vector3 maxMapDragLimit{170, 0, 170}, minMapDragLimit{-170, 0, -170};
    Ref<Camera> GameCamera, UiCamera;
    Ref<SceneObject> GameCameraPivot;
    Ref<SceneObject> audioListenerPivot;
    Ref<AdvancedCamera> advanced;  // none: the one beside it
    Vector3 commandCenterPosition{30, 0, -13};
    float commandCenterZoom = 10;
    float moveDeceleration = 0;  // what a frame leaves of the speed, as the next
    float zoomDeceleration = 0;
    float vMaxZoom = 0, vMinZoom = 0;
    Curve cameraTiltOnZoom;
    float xBaseAngle = 0;  // degrees
    bool _zoom = false;
    float zoomVelocity = 0;
    float tweenLengthHome = 1, tweenLengthCombat = 1.5f;  // seconds
    Vector2 editorDragSpeed;
    static constexpr float CameraFollowFocusSpeed = 3;
    bool _registerMultiTouch = true, _multiTouchEnabled = false;
    bool _hadFirstZoom = false;
    bool _didTouchAndRelease = false;
    bool _canMove = false;
    bool _isZoomAnimating = false;
    Vector3 _currentPosition;
    Vector3 _initTouchAPosition, _initTouchBPosition;
    Vector3 _lastTouchPosition;
    Vector2 _touchStartPosition;
    float _lastFloorHeight = 0;
    Vector3 _lastHitPos;
    Vector2 _initZoomValue;
    Event<Vector3> OnDrag, OnRelease;
    Event<> OnZoom;
    bool _resetInputAtDragEnd = false, _waitForTouch = true;
    static constexpr float DistPercent = 0.01f;  // of the screen, what counts as a move

    bool zoom() const { return _zoom; }
    float ZoomValue() const;
    float FlooredMinZoom() const { return vMinZoom + 2 * _lastFloorHeight; }
    float FlooredMaxZoom() const { return vMaxZoom + 2 * _lastFloorHeight; }
    float MaxZoom() const;
    float UprightPart() const;  // how much further away an upright screen shows as much of a base
    float GetZoomPercentage() const;
    // The ground under the corners of the view.
    Vector3 TopLeft() const;
    Vector3 TopRight() const;
    Vector3 BottomRight() const;
    Vector3 BottomLeft() const;
    Vector3 ViewportWidth() const;
    Vector3 ViewportHeight() const;
    bool IsOverUI(Vector2 screenPosition) const;
    Vector3 GetWorldPositionFromScreen(Vector2 screenPosition) const;  // zero when it meets no ground
    void SetCameraLimits(const Vector3& min, const Vector3& max, float minZoom, float maxZoom);
    void StopCameraZoom();
    void OnSpecialCancel();
    void SaveCurrentPosition();
    void SavePos(const Vector3& position);
    void SetAntiAliasing(int setting);  // 1: FXAA, 2: TAA
    void SetAsAudioListenerParent();
    CameraMovementSettings Settings() const { return advanced->currentSettings; }
    void SetSettings(const CameraMovementSettings& settings) { advanced->currentSettings = settings; }

    // ---- Entering a world
    void DoLoadPrep();
    void DoLoadZoom();
    float GetDefaultZoomByActiveWorld() const;
    float DetermineZoomDistance() const;
    void TargetCommandCenter();
    void ShowHome();  // the whole base, at once
    void HandleZoom(float time);

    // ---- What the scripted movements do; each frame, and when they begin and end
    void FollowObject();
    void GoToLocation();
    void FallbackFollowObject();
    void OnLocationReached();

    static Vector2 ScreenSize();  // as it was at the start
    void ApplyZoom(float value);  // with the tilt that belongs to it; announced

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    void CheckLimits();
    void HandleOneFinger();
    void StartTouch(const engine::Touch& touch);
    void DragTouch(const engine::Touch& touch);
    void EndTouch(const engine::Touch& touch);
    void Anchor(Vector2 position);
    void TakeVelocity(const engine::Touch& touch);
    void MovePivot();
    void HandleTwoFingers();
    void TakeZoom(float distance);
    void HandleWheel();
    void CheckPinchRelease();
    void MeasureFloor();
    void MoveZoom();
    void KeepView();
    bool StepOperation();  // whether it took the touch, which then doesn't pan
    void Glide(const Vector3& target, float speed);

    float _uprightPart = 1;  // as the phone is held
};
