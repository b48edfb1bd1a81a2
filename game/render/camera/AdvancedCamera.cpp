/*
 * Starts and ends the scripted movements, while SimpleCamera carries them out. Play keeps the
 * settings and calls the method of SimpleCamera that belongs to their mode; from then on that
 * camera reads, and at the end also changes, currentSettings here. OperationIsRunning tells it
 * whether there is a movement to step each frame.
 */
#include "game/render/camera/AdvancedCamera.h"

#include "game/core/events/EventChannels.h"
#include "game/render/camera/SimpleCamera.h"

FIELDS(CameraMovementSettings, Mode, positionEaseType, zoomEaseType, canCancel, controlZoom, startFromCurrentZoom,
       startingZoom, finishZoom, isInstant, time, switchToFallbackFollowOnFinish, followObject,
       instantJumpToFollowObject, followSpeed, startingPosition, startFromCurrentPosition, targetPosition,
       enableInputOnFinish)
ENUM(CameraMovementSettings::CameraOperationType, None, FollowObject, FocusToSpot, FallbackFollow)
FIELDS(AdvancedCamera, CameraZoomChanged)

using Operation = CameraMovementSettings::CameraOperationType;

// The object must exist, as its position is read at once. controlZoom stays false, so the flight
// leaves the zoom alone, and canCancel stays false, so a touch can't end it before it arrives.
CameraMovementSettings CameraMovementSettings::To(Ptr<SceneObject> object) {
    CameraMovementSettings flight;
    flight.Mode = Operation::FocusToSpot;
    flight.targetPosition = object->Position();
    flight.followObject = object;
    flight.followSpeed = 1;
    flight.time = 0.2f;
    flight.startFromCurrentPosition = flight.startFromCurrentZoom = true;
    flight.switchToFallbackFollowOnFinish = flight.enableInputOnFinish = true;
    return flight;
}

void AdvancedCamera::Play(const CameraMovementSettings& settings) {
    currentSettings = settings;
    Play();
}
void AdvancedCamera::Play() {
    OperationIsRunning = true;
    auto camera = SimpleCamera::Instance;
    if (!camera) return;
    if (currentSettings.Mode == Operation::FollowObject) camera->FollowObject();
    if (currentSettings.Mode == Operation::FocusToSpot) camera->GoToLocation();
    if (currentSettings.Mode == Operation::FallbackFollow) camera->FallbackFollowObject();
}
void AdvancedCamera::CancelAll() {
    if (!OperationIsRunning) return;
    // Also clears the speed of the ground, so that no old glide goes on after the movement.
    if (SimpleCamera::Instance) SimpleCamera::Instance->SaveCurrentPosition();
    OperationIsRunning = false;
}
// Gives the input back even when nothing is running, which CancelAll alone doesn't do.
void AdvancedCamera::AbortAll() {
    CancelAll();
    if (SimpleCamera::Instance) SimpleCamera::Instance->inputAllowed = true;
}

void AdvancedCamera::OnCreated() {
    if (!CameraZoomChanged) CameraZoomChanged = engine::AssetStore::Need<GameEventFloat>("channels/CameraZoomChanged");
}
