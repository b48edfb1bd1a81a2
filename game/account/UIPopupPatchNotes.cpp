/*
 * Puts a fixed line of text into the patch notes view on opening.
 */
#include "game/account/UIPopupPatchNotes.h"

FIELDS(UIPatchNotesView, BASE(UIView), textPatch)
FIELDS(UIPopupPatchNotes, BASE(UIWindow))

void UIPatchNotesView::OnOpen() {
    UIView::OnOpen();
    textPatch->SetText("Insert Notes here...");
}
