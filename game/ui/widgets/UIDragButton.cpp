#include "game/ui/widgets/UIDragButton.h"

FIELDS(UIDragButton, holderRect, OnClickAction, OnDragAction)

void UIDragButton::OnPointerDown(PointerEvent& event) { UNBUILT; }
void UIDragButton::OnPointerUp(PointerEvent& event) { UNBUILT; }
void UIDragButton::OnPointerExit(PointerEvent& event) { UNBUILT; }
void UIDragButton::OnPointerClick(PointerEvent& event) { UNBUILT; }
void UIDragButton::OnDragBegin(PointerEvent& event) { UNBUILT; }
void UIDragButton::OnDrag(PointerEvent& event) { UNBUILT; }
void UIDragButton::OnDragEnd(PointerEvent& event) { UNBUILT; }
void UIDragButton::OnCreated() { ScrollRectParent = Object()->GetAbove<ScrollView>(); }
void UIDragButton::OnFrame() { UNBUILT; }
void UIDragButton::OnDestroyed() { UNBUILT; }
