/*
 * Tells a tap from a pull upward on one row, and shares the finger with the list around it.
 * OnPointerDown opens a press, OnFrame lifts the holder after the finger, and either CompleteDrag
 * or OnPointerUp closes the press through Release. acceptHandlers is true just between those two
 * ends, and the handlers for click, exit and release do nothing outside of them.
 */
#include "game/ui/widgets/UIDragButton.h"

#include "game/layout/BuilderManager.h"

FIELDS(UIDragButton, holderRect, OnClickAction, OnDragAction)

static constexpr float PulledOut = 64;  // pixels

void UIDragButton::OnPointerDown(PointerEvent& event) {
    if (BuilderManager::IsWorldEditActive() && !BuilderManager::CanInteract(this)) return;
    Engage(this);
    dragCompleted = ignoreClick = false;
    acceptHandlers = holdingDown = true;
    holdTime = 0;
    // A holder still gliding back from the last press would pull against OnFrame.
    Tweens::Cancel(holderRect);
    holdStartVec = {event.position.x, event.position.y, 0};
    finger = event.finger;
}
void UIDragButton::OnFrame() {
    if (!holdingDown || dragCompleted) return;
    // After half a second the press is too long for a tap, but it can still become a pull.
    if (!ignoreClick) ignoreClick = (holdTime += Time::Delta()) > 0.5f;
    // Downward moves count as zero. Pressed at 300, a finger at 350 lifts the row by 50; at 365 it
    // is 65, beyond the limit of 64, and the row is pulled out.
    float up = std::max(Input::PointerPosition().y - holdStartVec.y, 0.0f);
    rectVec = {0, up};
    holderRect->SetAnchoredPosition(rectVec);
    if (up > PulledOut) CompleteDrag();
}
void UIDragButton::CompleteDrag() {
    // holdingDown stays true, because OnPointerUp stops at the cleared acceptHandlers;
    // dragCompleted is what keeps OnFrame still until the next press. Listeners come last, when
    // row and list are settled.
    dragCompleted = ignoreClick = true;
    PutBack();
    Release();
    ResetScrolling();
    OnDragAction.Run();
}
void UIDragButton::PutBack() { Tweens::MoveAnchored(holderRect, {}, 0.3f).Easing(engine::Ease::SineOut).Unscaled(); }

// While a layout is edited one of all these buttons is held at a time.
void UIDragButton::Engage(Ptr<UIDragButton> button) {
    if (auto editor = BuilderManager::Instance()) editor->OnManageInteractButton(button);
}
void UIDragButton::Release() {
    if (BuilderManager::IsWorldEditActive() && BuilderManager::CanInteract(this)) Engage(nullptr);
    acceptHandlers = false;
}

void UIDragButton::OnPointerUp(PointerEvent& event) {
    if (!acceptHandlers) return;
    holdingDown = false;
    PutBack();
    Release();
}
void UIDragButton::OnPointerExit(PointerEvent& event) {
    if (acceptHandlers) ignoreClick = true;
}
void UIDragButton::OnPointerClick(PointerEvent& event) {
    // The click has to arrive before OnPointerUp, whose Release clears acceptHandlers.
    if (acceptHandlers && !ignoreClick && std::abs(event.position.y - holdStartVec.y) <= 10) OnClickAction.Run();
}

void UIDragButton::OnDragBegin(PointerEvent& event) {
    if (ScrollRectParent && !dragCompleted) ScrollRectParent->OnDragBegin(event);
}
void UIDragButton::OnDrag(PointerEvent& event) {
    if (dragCompleted) event.dragging = false;
    if (ScrollRectParent) ScrollRectParent->OnDrag(event);
}
void UIDragButton::OnDragEnd(PointerEvent& event) {
    if (ScrollRectParent) ScrollRectParent->OnDragEnd(event);
}

// What was pulled out follows the finger from now on, the list doesn't.
void UIDragButton::ResetScrolling() {
    if (!ScrollRectParent) return;
    // The finger is still down, so the list gets an end of its drag made up for that finger.
    PointerEvent letGo{.finger = finger};
    ScrollRectParent->OnDragEnd(letGo);
    ScrollRectParent->Stop();
    float position = ScrollRectParent->HorizontalPosition();
    Ptr<UIRect> content = ScrollRectParent->Content();
    // Outside 0 to 1 the list is stretched past an end: from -0.2 it glides to 0, from 1.3 to 1.
    if (position < 0 || position > 1) {
        auto move = [view = ScrollRectParent](float position) { view->SetHorizontalPosition(position); };
        Tweens::Value(position, position < 0 ? 0 : 1, 0.25f, move)
            .Easing(engine::Ease::SineIn)
            .Owner(ScrollRectParent)
            .Unscaled();
    } else if (content->AnchoredPosition().x != 0) {
        content->SetAnchoredY(0);
        Tweens::MoveAnchoredX(content, 0, 0.25f).Easing(engine::Ease::SineIn).Unscaled();
    }
}

void UIDragButton::OnCreated() { ScrollRectParent = Object()->GetAbove<ScrollView>(); }
