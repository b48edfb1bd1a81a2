#pragma once
#include "game/Game.h"

class UIWindow;

// On buttons: closes the window that they stand in, or steps back out of it.
class CloseFunction : public Component {
public:
    void Back();
    void Close();
    void ClosePop() { Close(); }
};

// On a window's background: a press beside the window steps back out of it.
class ClosePopupUtility : public Component, public PointerClick {
public:
    Ref<UIWindow> _window;
    float shownFor = 0, tappedAt = 0;

    void OnCreated() override;
    void OnFrame() override;
    void OnPointerClick(PointerEvent& event) override;
};

// These rows have moved: a finger that was on its way to one of them would meet another one there.
void RestRows(Ptr<SceneObject> rows);
// The last tap moved them: none of them is pressed either by a finger that goes on tapping in that place.
void RestAfterTaps(Ptr<SceneObject> rows);
// This tap brought up buttons: its double presses none of them that lies under the finger.
void IgnoreSecondTap();
// Removes a row whose neighbours then move up.
void RemoveRow(Ptr<SceneObject> row);

// Runs its list when exactly this object is pressed, and none of its children.
class CloseUtility : public Component, public PointerClick {
public:
    EventList callback;

    void OnPointerClick(PointerEvent& event) override;
};

// A panel of information that fades in over the screen and goes with the next press elsewhere.
class FloatingPopupHelper : public Component {
public:
    bool isOpen = false;
    Ref<SceneObject> content;

    void OnOpen();
    void OnClose();
    void OnFrame() override;

private:
    Ptr<CanvasGroup> Group() const;
};
