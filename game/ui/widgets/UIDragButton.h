/*
 * Declares a list row that listens to the whole course of a touch, from press to release, and
 * passes sideways drags on to the list above it. Its flags describe the current press and are
 * reset by the next one.
 */
#pragma once
#include "game/Game.h"

// A row of a sideways list that is tapped, or pulled up out of the list.
class UIDragButton : public Component,
                     public PointerDown,
                     public PointerUp,
                     public PointerExit,
                     public PointerClick,
                     public DragBegin,
                     public Dragging,
                     public DragEnd {
public:
    Ref<UIRect> holderRect;
    bool dragCompleted = false;
    Vector2 rectVec;
    bool holdingDown = false;
    // Where the finger went down, in screen pixels; both the lift and the tap's tolerance are
    // measured from here.
    Vector3 holdStartVec;
    // Empty when no list lies above the row.
    Ref<ScrollView> ScrollRectParent;
    // ignoreClick spoils the tap only, acceptHandlers ends the whole press.
    bool ignoreClick = false, acceptHandlers = false;
    float holdTime = 0;
    int finger = 0;
    EventList OnClickAction, OnDragAction;

    void OnPointerDown(PointerEvent& event) override;
    void OnPointerUp(PointerEvent& event) override;
    void OnPointerExit(PointerEvent& event) override;
    void OnPointerClick(PointerEvent& event) override;
    void OnDragBegin(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnDragEnd(PointerEvent& event) override;

    void OnCreated() override;
    void OnFrame() override;

private:
    static void Engage(Ptr<UIDragButton> button);
    void Release();
    void CompleteDrag();
    void PutBack();
    void ResetScrolling();
};
