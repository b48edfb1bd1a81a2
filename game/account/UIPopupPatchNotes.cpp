#include "game/account/UIPopupPatchNotes.h"

FIELDS(UIPatchNotesView, BASE(UIView), textPatch)
void UIPatchNotesView::OnOpen() { UNBUILT; }
