/*
 * Drives a scroll view up and down by setting its velocity each frame. A touch stops this, and a
 * cooldown must run out before it resumes. At an end of the list the speed is braked to zero, then
 * the direction flips and the speed builds up again.
 */
#include "game/core/util/ScrollEventCallbacks.h"

FIELDS(ScrollEventCallbacks, sRect, sHolder, autoScrollCooldown, autoScrollSpeed)
OPERATIONS(ScrollEventCallbacks, OnReset)

static constexpr float Acceleration = 10;

void ScrollEventCallbacks::OnFrame() {
    if (isUserTouching) return;
    if (currentCooldown > 0) {
        currentCooldown -= Time::UnscaledDelta();
        return;
    }
    if (needToStartFromZero) {
        if (currentSpeed > 0) {
            // From a speed of 50, braking by 10 a second takes 5 seconds.
            currentSpeed -= Acceleration * Time::Delta();
        } else {
            needToStartFromZero = false;
            moveDir = -moveDir;
        }
    } else if (currentSpeed < autoScrollSpeed) {
        currentSpeed = Clamp(currentSpeed + Acceleration * Time::Delta(), 0, autoScrollSpeed);
    }
    sRect->SetVelocity({0, currentSpeed * moveDir});

    float position = sRect->VerticalPosition();
    // Only the end ahead counts; otherwise the list would brake again right after turning.
    if (moveDir == 1 ? position <= 0 : position >= 1) needToStartFromZero = true;
}

void ScrollEventCallbacks::OnDragBegin(PointerEvent& event) {
    isUserTouching = true;
    needToStartFromZero = false;
    currentSpeed = 0;
    currentCooldown = autoScrollCooldown;
}

void ScrollEventCallbacks::OnDragEnd(PointerEvent& event) { isUserTouching = false; }

void ScrollEventCallbacks::OnPointerDown(PointerEvent& event) {
    currentCooldown = autoScrollCooldown;
    // A mere press resumes at full speed, while a drag sets the speed to 0 and makes it build up
    // again.
    currentSpeed = autoScrollSpeed;
}

void ScrollEventCallbacks::OnReset() {
    sHolder->SetAnchoredPosition({});
    sRect->SetVelocity({});
    isUserTouching = false;
    currentCooldown = autoScrollCooldown;
}

void ScrollEventCallbacks::OnDisabled() {
    sHolder->SetAnchoredPosition({});
    sRect->SetVelocity({0, 1});
    isUserTouching = false;
    // No cooldown remains, so scrolling starts at once when shown again, unlike after OnReset.
    currentCooldown = 0;
}
