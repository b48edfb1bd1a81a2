/*
 * Turns the touches of each frame into clicks, long presses and drags, with one record per finger.
 * OnFrame decides whether gestures may be read at all and hands each touch to Follow, which
 * updates that finger's record and calls the matching callback. A record lives from the touch's
 * beginning to its end. StopAll drops all records, and a finger that is still down then stays
 * ignored until it touches anew.
 */
#include "game/render/input/DetectMultiTouch.h"

#include "game/core/hub/Game.h"
#include "game/render/camera/SimpleCamera.h"

using engine::Touch, engine::TouchPhase;

FIELDS(DetectMultiTouch)
FIELDS(DetectMultiTouch::FingerData, lastPosition, touchTimer, isPressing, isDragging)

void DetectMultiTouch::StopAll() {
    dictFingerData.Clear();
    // This runs on every frame without touches too, so the listener must bear repeated calls with
    // nothing to stop.
    if (OnStopAllPress) OnStopAllPress();
}
void DetectMultiTouch::OnCreated() { Instance = this; }
void DetectMultiTouch::OnFirstFrame() {
    Vector2 screen = SimpleCamera::ScreenSize();
    // The longer side counts, so turning the screen doesn't change the distance.
    MIN_DISTANCE_MOVE = std::max(screen.x, screen.y) * SimpleCamera::DistPercent;
    if (SimpleCamera::Instance) camera = SimpleCamera::Instance->GameCamera;
}

static bool IsAnyOverInterface() {
    if (Pointers::IsOverInterface()) return true;
    return Input::Touches().Find([](auto& touch) { return Pointers::IsOverInterface(touch.id); }) != nullptr;
}

void DetectMultiTouch::OnFrame() {
    auto game = Velmo::Game::Instance;
    if (!game || game->IsDistrictsOpen || !camera) return;
    int count = Input::TouchCount();
    if (count == 0 || count > MAX_TOUCH_BATTLE || IsAnyOverInterface()) return StopAll();
    // A copy, so the loop doesn't hang on the list of Input while callbacks run.
    for (auto& touch : List(Input::Touches())) {
        if (SimpleCamera::Instance && SimpleCamera::Instance->IsOverUI(touch.position)) return StopAll();
        Follow(touch, count);
    }
}

void DetectMultiTouch::Follow(const Touch& touch, int count) {
    Vector3 position{touch.position.x, touch.position.y, 0};
    auto tell = [&](const Gesture& gesture) {
        if (gesture) gesture(count, touch.id, position);
    };
    if (touch.phase == TouchPhase::Began) dictFingerData.Set(touch.id, New<FingerData>(FingerData{position}));
    auto known = dictFingerData.Find(touch.id);
    if (!known) return;
    // This share keeps the record alive after the removal below, or when a callback empties the
    // map.
    Shared<FingerData> finger = *known;
    switch (touch.phase) {
        case TouchPhase::Moved:
            // Until a drag begins, lastPosition stays where the finger came down, so slow movement
            // adds up: with a limit of 16 pixels, steps of 5 start the drag at 20.
            if (finger->isDragging) {
                finger->lastPosition = position;
                tell(OnDrag);
            } else if (Distance(finger->lastPosition, position) >= MIN_DISTANCE_MOVE) {
                // The others zoom with it, though one of them may rest: it doesn't tap then.
                if (!finger->isPressing)
                    for (auto& [id, other] : dictFingerData) other->isDragging |= !other->isPressing;
                // A finger marked by another's drag never gets here, so its OnDrag and OnDragEnd
                // come without an OnBeginDrag.
                finger->isDragging = true;
                tell(OnBeginDrag);
            }
            break;
        case TouchPhase::Stationary:
            // The timer is checked before it grows, so the press starts on the first still frame
            // after the limit was reached.
            if (finger->touchTimer >= MAX_PRESS_TIME && !finger->isPressing && !finger->isDragging) {
                finger->isPressing = true;
                tell(OnStartPress);
            } else {
                finger->touchTimer += Time::UnscaledDelta();
            }
            break;
        case TouchPhase::Began:
            break;
        default:
            dictFingerData.Remove(touch.id);
            // During a long frame a finger may go its whole way.
            finger->isDragging |= Distance(finger->lastPosition, position) >= MIN_DISTANCE_MOVE;
            // A drag outranks a press: a finger that was held and then dragged ends with
            // OnDragEnd, without OnStopPress.
            tell(finger->isDragging ? OnDragEnd : finger->isPressing ? OnStopPress : OnClick);
    }
}
