#pragma once
#include "engine/input/Input.h"
#include "game/render/camera/AdvancedCamera.h"

// The camera's flights in the tutorial. How near they come is said by the cells that are seen above the middle of the
// screen; beyond the camera's range they end at its limits.
struct TutorialFlight : CameraMovementSettings {
    // The distance at which the camera sees so much. On an upright screen it stays further away, for the sides.
    static float Showing(float cells) {
        const Vector2 screen = engine::Input::ScreenSize();
        return cells * 7.6f * std::max(1.0f, 1.18f * screen.y / screen.x);
    }

    TutorialFlight(const Vector3& place, float cells, float seconds) {
        Mode = CameraOperationType::FocusToSpot;
        targetPosition = place;
        startFromCurrentPosition = startFromCurrentZoom = controlZoom = true;
        finishZoom = Showing(cells);
        time = seconds;
        followSpeed = 1;
    }
    TutorialFlight& From(const Vector3& place) {
        startFromCurrentPosition = false;
        startingPosition = place;
        return *this;
    }
    TutorialFlight& FromZoom(float distance) {
        startFromCurrentZoom = false;
        startingZoom = distance;
        return *this;
    }
    TutorialFlight& ToZoom(float distance) {
        finishZoom = distance;
        return *this;
    }
    TutorialFlight& KeepZoom() {
        controlZoom = false;
        return *this;
    }
    TutorialFlight& Easing(engine::Ease position, engine::Ease zoom) {
        positionEaseType = position;
        zoomEaseType = zoom;
        return *this;
    }
    // The player may move on when it has arrived.
    TutorialFlight& ThenFree() {
        enableInputOnFinish = true;
        return *this;
    }
    void Fly() const;
};
