/*
 * Turns system events and hand-made input into one steady state for each frame. Take translates
 * SDL events into the same calls that tests use, such as Press, Move and SetKey, and those only
 * queue or collect. Update then polls the events, lets Advance bring each finger forward by what
 * one frame may show, derives the pointer from the touches, and takes one change from the queue of
 * each key. The getters read that result, so between two calls of Update the touches and keys they
 * report stay the same unless Release clears them.
 */
#include "engine/input/Input.h"

#include <SDL.h>

#include <algorithm>
#include <deque>
#include <map>

#include "engine/content/AssetStore.h"
#include "engine/draw/Graphics.h"
#include "engine/platform/Sensors.h"
#include "engine/scene/App.h"

namespace engine {
namespace {
constexpr int keyCount = int(Key::Count);

// What happened to a finger since the last frame. One frame shows one change of phase: a tap that came and went between
// two frames is still seen as both.
struct Happening {
    // Lift and Cancel carry no position of their own; the touch stays where it was last.
    enum What { Press, Move, Lift, Cancel } what;
    Vector2 position;
};
// One queue for each finger number, filled between frames and drained by Advance as far as one
// frame may show. What is left waits for the next frame.
std::map<int, std::deque<Happening>> happenings;

List<Touch> touches;
int pointer = -1;  // the finger that drives the pointer
Vector2 pointerPosition;
bool pointerDown, pointerHeld, pointerUp;

// A frame shows one change of a key, so that one pressed and released between two frames is seen as both.
struct KeyState {
    // Changes not shown yet, oldest first. Neighbours differ, because SetKey queues a state only
    // when it is not the same as the last one.
    std::deque<bool> coming;
    bool held = false, pressed = false, released = false, typed = false, repeats = false;
};
KeyState keys[keyCount];
std::string typing, typed;
Vector2 wheelComing, wheel;
// Index 1 is the right button and 2 the middle one. 0 stays unused, because the left button acts
// as touch 0.
bool buttons[3], buttonsBefore[3], buttonsComing[3];

float keyboardHeight;
// Zero until the first frame has measured the screen.
Vector2 knownSize;

Ptr<Touch> Find(int id) {
    return touches.Find([id](const Touch& touch) { return touch.id == id; });
}
}  // namespace

// ---- What the system tells ----------------------------------------------------------------------------------------

static Key KeyOf(SDL_Keycode code) {
    // SDL's codes for letters and digits are their ASCII characters, so an offset is enough: 'c'
    // is 'a' + 2 and becomes Key::A + 2, which is Key::C. This needs A to Z, Zero to Nine and F1
    // to F12 to stay unbroken runs in Key.
    if (code >= 'a' && code <= 'z') return Key(int(Key::A) + code - 'a');
    if (code >= '0' && code <= '9') return Key(int(Key::Zero) + code - '0');
    if (code >= SDLK_F1 && code <= SDLK_F12) return Key(int(Key::F1) + code - SDLK_F1);
    static const std::map<SDL_Keycode, Key> others{{SDLK_ESCAPE, Key::Back},
                                                   {SDLK_AC_BACK, Key::Back},
                                                   {SDLK_RETURN, Key::Enter},
                                                   {SDLK_KP_ENTER, Key::Enter},
                                                   {SDLK_TAB, Key::Tab},
                                                   {SDLK_SPACE, Key::Space},
                                                   {SDLK_BACKSPACE, Key::Backspace},
                                                   {SDLK_DELETE, Key::Delete},
                                                   {SDLK_LEFT, Key::Left},
                                                   {SDLK_RIGHT, Key::Right},
                                                   {SDLK_UP, Key::Up},
                                                   {SDLK_DOWN, Key::Down},
                                                   {SDLK_HOME, Key::Home},
                                                   {SDLK_END, Key::End},
                                                   {SDLK_PAGEUP, Key::PageUp},
                                                   {SDLK_PAGEDOWN, Key::PageDown},
                                                   {SDLK_LSHIFT, Key::Shift},
                                                   {SDLK_RSHIFT, Key::Shift},
                                                   {SDLK_LCTRL, Key::Control},
                                                   {SDLK_RCTRL, Key::Control},
                                                   {SDLK_LALT, Key::Alt},
                                                   {SDLK_RALT, Key::Alt}};
    auto found = others.find(code);
    return found == others.end() ? Key::Unknown : found->second;
}

// The smallest number that no finger has.
static int FingerFor(SDL_FingerID system) {
    static std::map<SDL_FingerID, int> known;
    // A number becomes free when its touch is gone and nothing waits in its queue. Checking the
    // touch alone would free a finger that was pressed since the last frame and has no touch yet.
    std::erase_if(known, [](auto& entry) { return !Find(entry.second) && happenings[entry.second].empty(); });
    auto found = known.find(system);
    if (found != known.end()) return found->second;
    // With 0 and 1 taken the new finger gets 2; once 0 is free again, the next one gets 0.
    int id = 0;
    while (std::any_of(known.begin(), known.end(), [id](auto& entry) { return entry.second == id; })) id++;
    return known[system] = id;
}

static ScreenOrientation OrientationOf(SDL_DisplayOrientation system) {
    switch (system) {
        case SDL_ORIENTATION_PORTRAIT:
            return ScreenOrientation::Portrait;
        case SDL_ORIENTATION_PORTRAIT_FLIPPED:
            return ScreenOrientation::PortraitUpsideDown;
        case SDL_ORIENTATION_LANDSCAPE_FLIPPED:
            return ScreenOrientation::LandscapeRight;
        default:
            return ScreenOrientation::LandscapeLeft;
    }
}

static void Take(const SDL_Event& event) {
    Vector2 size = Graphics::Size();
    // From window coordinates, with y down, to pixels of the drawing, with y up. In a window of
    // 800 x 600 drawn at 1600 x 1200, the point (200, 150) becomes (400, 900). The max keeps a
    // window without extent from dividing by zero.
    auto fromWindow = [&](Uint32 window, float x, float y) {
        int width = 1, height = 1;
        if (SDL_Window* found = SDL_GetWindowFromID(window)) SDL_GetWindowSize(found, &width, &height);
        return Vector2{x * size.x / float(std::max(width, 1)), size.y - y * size.y / float(std::max(height, 1))};
    };
    switch (event.type) {
        case SDL_QUIT:
            App::Quit();
            break;
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP: {
            // SDL also reports touches as a mouse. Those events are skipped, since the finger
            // events below already tell of them.
            if (event.button.which == SDL_TOUCH_MOUSEID) break;
            bool down = event.type == SDL_MOUSEBUTTONDOWN;
            Vector2 at = fromWindow(event.button.windowID, float(event.button.x), float(event.button.y));
            if (event.button.button == SDL_BUTTON_LEFT && down) Input::Press(at);
            if (event.button.button == SDL_BUTTON_LEFT && !down) Input::Lift();
            if (event.button.button == SDL_BUTTON_RIGHT) buttonsComing[1] = down;
            if (event.button.button == SDL_BUTTON_MIDDLE) buttonsComing[2] = down;
            break;
        }
        case SDL_MOUSEMOTION:
            if (event.motion.which == SDL_TOUCH_MOUSEID) break;
            Input::Move(fromWindow(event.motion.windowID, float(event.motion.x), float(event.motion.y)));
            break;
        case SDL_MOUSEWHEEL:
            Input::TurnWheel({event.wheel.preciseX, event.wheel.preciseY});
            break;
        case SDL_FINGERDOWN:
            // SDL gives fingers as fractions of the window with y down: (0.25, 0.25) on 1000 x
            // 2000 pixels is (250, 1500).
            Input::Press({event.tfinger.x * size.x, (1 - event.tfinger.y) * size.y}, FingerFor(event.tfinger.fingerId));
            break;
        case SDL_FINGERMOTION:
            Input::Move({event.tfinger.x * size.x, (1 - event.tfinger.y) * size.y}, FingerFor(event.tfinger.fingerId));
            break;
        case SDL_FINGERUP:
            Input::Lift(FingerFor(event.tfinger.fingerId));
            break;
        case SDL_KEYDOWN:
            Input::SetKey(KeyOf(event.key.keysym.sym), true);
            break;
        case SDL_KEYUP:
            Input::SetKey(KeyOf(event.key.keysym.sym), false);
            break;
        case SDL_TEXTINPUT:
            Input::Type(event.text.text);
            break;
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) App::SetFocus(true);
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) App::SetFocus(false);
            if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) App::SetPaused(true);
            if (event.window.event == SDL_WINDOWEVENT_RESTORED) App::SetPaused(false);
            break;
        // From here on: phones.
        case SDL_DISPLAYEVENT:
            // An unknown orientation is dropped here, as OrientationOf would turn it into
            // LandscapeLeft.
            if (event.display.event == SDL_DISPLAYEVENT_ORIENTATION && event.display.data1 != SDL_ORIENTATION_UNKNOWN)
                Sensors::SetOrientation(OrientationOf(SDL_DisplayOrientation(event.display.data1)));
            break;
        case SDL_APP_LOWMEMORY:
            AssetStore::ReleaseUnreferenced();
            break;
        case SDL_RENDER_DEVICE_RESET:
            // SDL sends this when the device was reset and its textures have to be made again.
            Graphics::Renew();
            break;
    }
}

// ---- One frame ----------------------------------------------------------------------------------------------------

static void Advance(int id, std::deque<Happening>& coming) {
    // Consumes what is waiting until the next entry would hide a phase that this frame has to
    // show. A press and a lift between two frames give Began now and leave the lift in the queue;
    // the next frame shows Ended, and the one after that removes the touch.
    Ptr<Touch> touch = Find(id);
    if (touch) {
        touch->delta = {};
        touch->phase = TouchPhase::Stationary;
    }
    bool changedPhase = false;
    while (!coming.empty()) {
        Happening next = coming.front();
        if (next.what == Happening::Press) {
            if (touch) {  // it was lifted in this very frame, or it never was
                // After a change in this frame the press waits for the next one. For a finger that
                // is already down it is dropped, since a touch begins once.
                if (changedPhase || touch->phase >= TouchPhase::Ended) return;
                coming.pop_front();
                continue;
            }
            touch = &touches.Add({id, next.position, {}, TouchPhase::Began});
            changedPhase = true;
        } else if (next.what == Happening::Move) {
            // A touch that began in this frame is shown where it went down, so a move to another
            // place has to wait.
            if (touch && touch->phase == TouchPhase::Began && !(next.position == touch->position)) return;
            if (touch) {
                // Several moves add up in one frame: from x = 10 to 12 and then 15 gives a delta
                // of 5.
                touch->delta += next.position - touch->position;
                touch->position = next.position;
                if (touch->delta.SquaredLength() > 0) touch->phase = TouchPhase::Moved;
            } else if (id == 0 && pointer < 0) {
                pointerPosition = next.position;  // the mouse hovers
            }
        } else if (touch) {
            // Began must be seen before the end. Moves do not set changedPhase, so a move and a
            // lift can share a frame, which then shows Ended together with the delta.
            if (changedPhase) return;
            touch->phase = next.what == Happening::Lift ? TouchPhase::Ended : TouchPhase::Cancelled;
            coming.pop_front();
            return;
        }
        coming.pop_front();
    }
}

void Input::Update() {
    // Without video there are no events to poll, and input made by hand still works.
    if (SDL_WasInit(SDL_INIT_VIDEO)) {
        SDL_Event event;
        while (SDL_PollEvent(&event)) Take(event);
    }
    if (Vector2 size = ScreenSize(); !(size == knownSize)) {
        // Learning the size for the first time is no change and raises nothing.
        bool first = knownSize == Vector2();
        knownSize = size;
        if (!first) App::OnScreenChanged.Raise();
    }
    // Touches that ended were shown for one frame and go now, before Advance, so that a new press
    // with the same number starts a new touch.
    touches.RemoveAll([](const Touch& touch) { return !touch.IsDown(); });
    // Makes an empty queue for a finger that did nothing. Advance then visits it as well and
    // resets its delta and phase.
    for (auto& touch : touches) happenings[touch.id];
    for (auto& [id, coming] : happenings) Advance(id, coming);
    std::erase_if(happenings, [](auto& entry) { return entry.second.empty(); });

    pointerDown = pointerUp = false;
    // An ended touch is still in the list during its last frame, so the pointer lets go of its
    // finger one frame after PointerUp.
    if (pointer >= 0 && !Find(pointer)) pointer = -1;
    // Takes over only a finger that begins in this frame. One that already rested on the screen
    // when the pointer's finger left does not become the pointer.
    if (pointer < 0)
        if (Ptr<Touch> began = touches.Find([](const Touch& touch) { return touch.phase == TouchPhase::Began; }))
            pointer = began->id;
    if (Ptr<const Touch> touch = FindTouch(pointer)) {
        pointerPosition = touch->position;
        pointerDown = touch->phase == TouchPhase::Began;
        pointerUp = !touch->IsDown();
    }
    pointerHeld = pointer >= 0 && !pointerUp;

    for (auto& key : keys) {
        key.pressed = key.released = false;
        // One change for a frame: down and up between two frames give pressed now and released in
        // the next.
        if (!key.coming.empty()) {
            key.held = key.coming.front();
            key.coming.pop_front();
            (key.held ? key.pressed : key.released) = true;
        }
        // When pressed is set, the exchange does not run, so a repeat that arrived together with
        // the press counts in the next frame.
        key.typed = key.pressed || std::exchange(key.repeats, false);
    }
    for (int i = 1; i < 3; i++) {
        buttonsBefore[i] = buttons[i];
        buttons[i] = buttonsComing[i];
    }
    // Text and wheel steps gathered since the last frame are handed over at once and the
    // collectors start empty.
    typed = std::exchange(typing, {});
    wheel = std::exchange(wheelComing, {});
}

const List<Touch>& Input::Touches() { return touches; }
Ptr<const Touch> Input::FindTouch(int id) { return Find(id); }
Vector2 Input::PointerPosition() { return pointerPosition; }
bool Input::PointerDown() { return pointerDown; }
bool Input::PointerHeld() { return pointerHeld; }
bool Input::PointerUp() { return pointerUp; }
Vector2 Input::Wheel() { return wheel; }
// MouseButtonHeld comes first because it checks the range; buttonsBefore is not indexed with a bad
// number.
bool Input::MouseButtonDown(int button) { return MouseButtonHeld(button) && !buttonsBefore[button]; }
bool Input::MouseButtonHeld(int button) { return button >= 1 && button < 3 && buttons[button]; }
bool Input::KeyDown(Key key) { return keys[int(key)].pressed; }
bool Input::KeyHeld(Key key) { return keys[int(key)].held; }
bool Input::KeyUp(Key key) { return keys[int(key)].released; }
bool Input::KeyTyped(Key key) { return keys[int(key)].typed; }
const std::string& Input::TypedText() { return typed; }

// ---- The device ---------------------------------------------------------------------------------------------------

Vector2 Input::ScreenSize() { return Graphics::Size(); }
float Input::DotsPerInch() { return Graphics::DotsPerInch(); }
float Input::KeyboardHeight() { return keyboardHeight; }
void Input::SetKeyboardHeight(float pixels) { keyboardHeight = pixels; }
void Input::ShowKeyboard(bool show) {
    if (!SDL_WasInit(SDL_INIT_VIDEO)) return;
    if (show)
        SDL_StartTextInput();
    else
        SDL_StopTextInput();
}

// ---- By hand ------------------------------------------------------------------------------------------------------

void Input::Press(Vector2 pixel, int finger) { happenings[finger].push_back({Happening::Press, pixel}); }
void Input::Move(Vector2 pixel, int finger) { happenings[finger].push_back({Happening::Move, pixel}); }
void Input::Lift(int finger) { happenings[finger].push_back({Happening::Lift, {}}); }
void Input::Cancel(int finger) { happenings[finger].push_back({Happening::Cancel, {}}); }
void Input::TurnWheel(Vector2 steps) { wheelComing += steps; }
void Input::SetKey(Key key, bool down) {
    KeyState& state = keys[int(key)];
    // The state the key will have once its queue is used up. Comparing with held alone would take
    // the release in a quick down and up for a repeat.
    bool last = state.coming.empty() ? state.held : state.coming.back();
    if (last != down)
        state.coming.push_back(down);
    else
        state.repeats = down;
}
void Input::Type(std::string_view text) { typing += text; }

void Input::Release() {
    // Waiting happenings go along with the touches, so no Ended or Cancelled is shown for a finger
    // that was down.
    happenings.clear();
    touches.Clear();
    pointer = -1;
    pointerPosition = {};
    pointerDown = pointerHeld = pointerUp = false;
    typing.clear();
    typed.clear();
    wheel = wheelComing = {};
    for (auto& key : keys) key = {};
}

void Finger::Press(Vector2 pixel) {
    at_ = pixel;
    Input::Press(pixel, id_);
    App::Step();
}
void Finger::MoveTo(Vector2 pixel, int frames) {
    // The start is kept because at_ changes in the loop. With 5 frames the fractions are 0.2, 0.4,
    // 0.6, 0.8 and 1, with one step of the application after each move. With 0 frames nothing
    // moves.
    Vector2 from = at_;
    for (int i = 1; i <= frames; i++) {
        at_ = LerpFree(from, pixel, float(i) / float(frames));
        Input::Move(at_, id_);
        App::Step();
    }
}
void Finger::Lift() {
    Input::Lift(id_);
    App::Step();
}
void Finger::Tap(Vector2 pixel) {
    // Two steps, so one frame can show Began and the next Ended.
    Press(pixel);
    Lift();
}
void Finger::Drag(Vector2 from, Vector2 to, int frames) {
    // Takes frames + 2 steps: one for the press and one for the lift besides the moves.
    Press(from);
    MoveTo(to, frames);
    Lift();
}
}  // namespace engine
