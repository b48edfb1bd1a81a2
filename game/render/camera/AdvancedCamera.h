#pragma once
#include "game/Game.h"

class GameEventFloat;

// One scripted movement of the world's camera. A small value that is copied.
struct CameraMovementSettings {
    enum class CameraOperationType { None = 0, FollowObject = 1, FocusToSpot = 2, FallbackFollow = 3 };

    CameraOperationType Mode = CameraOperationType::None;
    engine::Ease positionEaseType = engine::Ease::Unset;  // unset: cubic out
    engine::Ease zoomEaseType = engine::Ease::Unset;
    bool canCancel = false;  // by a touch
    bool controlZoom = false;
    bool startFromCurrentZoom = false;
    float startingZoom = 0;
    float finishZoom = 0;
    bool isInstant = false;
    float time = 0;  // seconds
    bool switchToFallbackFollowOnFinish = false;
    Ref<SceneObject> followObject;
    bool instantJumpToFollowObject = false;
    float followSpeed = 0;
    Vector3 startingPosition;
    bool startFromCurrentPosition = false;
    Vector3 targetPosition;
    bool enableInputOnFinish = false;

    // A short flight to something, which then stays in view until the player moves on.
    static CameraMovementSettings To(Ptr<SceneObject> object);

    bool IsFollowingObject() const { return Mode == CameraOperationType::FollowObject; }
    bool IsNotFollowingObject() const { return Mode == CameraOperationType::FocusToSpot; }
};

// Runs one scripted movement at a time.
class AdvancedCamera : public Component {
public:
    Ref<GameEventFloat> CameraZoomChanged;
    CameraMovementSettings currentSettings;
    bool OperationIsRunning = false;

    void Play(const CameraMovementSettings& settings);
    void Play();
    void CancelAll();
    void AbortAll();

    void OnCreated() override;
};
