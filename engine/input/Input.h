#pragma once
#include <string>
#include <string_view>

#include "base/Event.h"
#include "base/List.h"
#include "base/Vector.h"

namespace engine {
enum class TouchPhase { Began, Moved, Stationary, Ended, Cancelled };

struct Touch {
    int id = 0;
    Vector2 position, delta;  // in pixels, from the screen's lower left
    TouchPhase phase = TouchPhase::Began;
    bool IsDown() const { return phase < TouchPhase::Ended; }
};

enum class Key {
    Unknown,
    Back,  // Back: the phone's back key, and Escape
    Enter,
    Tab,
    Space,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    PageUp,
    PageDown,
    Shift,
    Control,
    Alt,
    A,
    B,
    C,
    D,
    E,
    F,
    G,
    H,
    I,
    J,
    K,
    L,
    M,
    N,
    O,
    P,
    Q,
    R,
    S,
    T,
    U,
    V,
    W,
    X,
    Y,
    Z,
    Zero,
    One,
    Two,
    Three,
    Four,
    Five,
    Six,
    Seven,
    Eight,
    Nine,
    F1,
    F2,
    F3,
    F4,
    F5,
    F6,
    F7,
    F8,
    F9,
    F10,
    F11,
    F12,
    Count,
};

// What the player's hands do: one state all through a frame, set before any event of the interface is raised.
class Input {
public:
    // In a fixed order: a finger keeps its place until it is lifted. The mouse is touch 0.
    static const List<Touch>& Touches();
    static int TouchCount() { return Touches().Count(); }
    static Ptr<const Touch> FindTouch(int id);  // null: not on the screen

    // The pointer: the first finger, or the mouse.
    static Vector2 PointerPosition();
    static bool PointerDown();  // went down in this frame
    static bool PointerHeld();
    static bool PointerUp();                  // was lifted in this frame
    static Vector2 Wheel();                   // steps; y up
    static bool MouseButtonDown(int button);  // 1: right, 2: middle
    static bool MouseButtonHeld(int button);

    static bool KeyDown(Key key);
    static bool KeyHeld(Key key);
    static bool KeyUp(Key key);
    static bool KeyTyped(Key key);  // went down, or repeats while it is held: for text fields
    static bool BackPressed() { return KeyDown(Key::Back); }
    static const std::string& TypedText();  // in this frame

    static Vector2 ScreenSize();
    static float DotsPerInch();
    static float KeyboardHeight();  // of the on-screen keyboard, in pixels
    static void SetKeyboardHeight(float pixels);
    static void ShowKeyboard(bool show);

    // ---- Fingers and keys of tests and replays. Each takes effect with the next frame.
    static void Press(Vector2 pixel, int finger = 0);
    static void Move(Vector2 pixel, int finger = 0);
    static void Lift(int finger = 0);
    static void Cancel(int finger = 0);
    static void TurnWheel(Vector2 steps);
    static void SetKey(Key key, bool down);  // down again while it is down: it repeats
    static void Type(std::string_view text);
    static void Release();  // everything, without an event

    static void Update();  // for the frame
};

// A finger for tests: each operation runs the frames that it needs.
class Finger {
public:
    explicit Finger(int id = 0) : id_(id) {}
    void Press(Vector2 pixel);
    void MoveTo(Vector2 pixel, int frames = 5);
    void Lift();
    void Tap(Vector2 pixel);
    void Drag(Vector2 from, Vector2 to, int frames = 10);

private:
    int id_;
    Vector2 at_;
};
}  // namespace engine
