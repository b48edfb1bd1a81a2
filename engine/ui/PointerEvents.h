#pragma once
#include "base/Vector.h"
#include "engine/scene/SceneObject.h"

namespace engine {
enum class PointerButton { Left, Right, Middle };

// What a finger, or the mouse, does to the interface. The order for one finger on one object:
//
//     enter, down, potential drag, (past the threshold: begin drag, then drag …), click, up, end drag, exit
//
// Each goes to the nearest object at or above the hit that handles its kind. A click comes when the finger is lifted
// over the pressed object and no drag began. When the drag begins on another object (the list under a button), the
// pressed one gets "press lost" in place of click and up.
struct PointerEvent {
    int finger = 0;  // as the touch has it; the mouse is 0
    PointerButton button = PointerButton::Left;
    Vector2 position, delta, pressPosition;  // in pixels, from the screen's lower left
    Vector2 wheel;                           // in steps
    bool dragging = false;                   // a drag began with this press
    float pressedFor = 0;                    // unscaled seconds since the press
    Ref<SceneObject> hit;                    // the topmost touch target under the finger
    Ref<SceneObject> pressed;                // who handled "down", or would handle the click
    Ref<SceneObject> dragged;                // who gets the drag
};

// A component that derives from one of these gets its events:
//     class ShopItem : public Component, public PointerClick { void OnPointerClick(PointerEvent& event) override; … };
#define POINTER_HANDLER(Name, Operation)                        \
    class Name {                                                \
    public:                                                     \
        virtual void Operation(PointerEvent& event) = 0;        \
        void Receive(PointerEvent& event) { Operation(event); } \
                                                                \
    protected:                                                  \
        ~Name() = default;                                      \
    };
POINTER_HANDLER(PointerEnter, OnPointerEnter)
POINTER_HANDLER(PointerDown, OnPointerDown)
POINTER_HANDLER(DragPotential, OnDragPotential)
POINTER_HANDLER(DragBegin, OnDragBegin)
POINTER_HANDLER(Dragging, OnDrag)
POINTER_HANDLER(PressLost, OnPressLost)
POINTER_HANDLER(PointerClick, OnPointerClick)
POINTER_HANDLER(PointerUp, OnPointerUp)
POINTER_HANDLER(DragEnd, OnDragEnd)
POINTER_HANDLER(PointerExit, OnPointerExit)
POINTER_HANDLER(Wheel, OnWheel)
#undef POINTER_HANDLER

// Turns touches into the events above, once a frame after input.
class Pointers {
public:
    static int Threshold();  // in pixels: farther, and a press becomes a drag
    static void SetThreshold(int pixels);

    // Whether the finger is over something that catches touches.
    static bool IsOverInterface(int finger = 0);
    struct Hit {
        Ptr<SceneObject> object;
        int layer;
    };
    // Everything that catches touches there, the topmost first; of one layer only when it is given.
    static List<Hit> HitsAt(Vector2 pixel, int layer = -1);

    // Hands an event to every handler of that kind on the object. False when there is none.
    template <class Handler>
    static bool Send(Ptr<SceneObject> object, PointerEvent& event) {
        if (!object) return false;
        bool handled = false;
        for (auto* component : object->Components())
            if (auto handler = As<Handler>(component); handler && component->IsActive()) {
                Guard("a pointer event", [&] { handler->Receive(event); });
                handled = true;
            }
        return handled;
    }
    // The nearest object at or above that handles this kind.
    template <class Handler>
    static Ptr<SceneObject> FindHandler(Ptr<SceneObject> object) {
        for (; object; object = object->Parent())
            for (auto* component : object->Components())
                if (As<Handler>(component) && component->IsActive()) return object;
        return nullptr;
    }
    template <class Handler>
    static Ptr<SceneObject> SendUp(Ptr<SceneObject> object, PointerEvent& event) {
        Ptr<SceneObject> handler = FindHandler<Handler>(object);
        Send<Handler>(handler, event);
        return handler;
    }
    // A test's finger on the middle of a widget, after layout. Fails when it meets something else.
    static void Tap(Ptr<const Component> widget);
    // Ends all presses without a click: before the interface is blocked or exchanged.
    static void CancelAll();

    static void Update();  // for the frame

private:
    struct Search {
        int layer;
        bool onlyFirst;
        List<Hit> hits;
        bool Done() const { return onlyFirst && !hits.Empty(); }
    };
    static List<Hit> Find(Vector2 pixel, int layer, bool onlyFirst);
    static Ptr<SceneObject> Top(Vector2 pixel);
    static void SearchBelow(Ptr<SceneObject> object, Vector2 point, bool catches, Search& search);
};
}  // namespace engine
