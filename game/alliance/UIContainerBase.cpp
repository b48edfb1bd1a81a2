#include "game/alliance/UIContainerBase.h"

FIELDS(UIContainerBase)

PopupReferences* UIContainerBase::ParentReferences() const { return UNBUILT; }
