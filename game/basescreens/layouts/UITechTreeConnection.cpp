#include "game/basescreens/layouts/UITechTreeConnection.h"

FIELDS(UITechTreeConnection, BASE(Component))
OPERATIONS(UITechTreeConnection, Flip)

void UITechTreeConnection::Flip() { UNBUILT; }
