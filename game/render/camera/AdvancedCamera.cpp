#include "game/render/camera/AdvancedCamera.h"

#include "game/core/events/EventChannels.h"

FIELDS(CameraMovementSettings, Mode, positionEaseType, zoomEaseType, canCancel, controlZoom, startFromCurrentZoom,
       startingZoom, finishZoom, isInstant, time, switchToFallbackFollowOnFinish, followObject,
       instantJumpToFollowObject, followSpeed, startingPosition, startFromCurrentPosition, targetPosition,
       enableInputOnFinish)
ENUM(CameraMovementSettings::CameraOperationType, None, FollowObject, FocusToSpot, FallbackFollow)
FIELDS(AdvancedCamera, BASE(Component), CameraZoomChanged)

void AdvancedCamera::Play(const CameraMovementSettings& settings) {
    currentSettings = settings;
    Play();
}
void AdvancedCamera::Play() { UNBUILT; }
void AdvancedCamera::CancelAll() { UNBUILT; }
void AdvancedCamera::AbortAll() { UNBUILT; }
