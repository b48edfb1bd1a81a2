/*
 * Finds a page's popup by searching upward from its own object.
 */
#include "game/alliance/UIContainerBase.h"

#include "game/ui/windows/PopupFrame.h"

FIELDS(UIContainerBase)

Ptr<PopupReferences> UIContainerBase::ParentReferences() const { return Object()->GetAbove<PopupReferences>(); }
