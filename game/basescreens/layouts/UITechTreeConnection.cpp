#include "game/basescreens/layouts/UITechTreeConnection.h"

FIELDS(UITechTreeConnection)
OPERATIONS(UITechTreeConnection, Flip)

void UITechTreeConnection::Flip() { UNBUILT; }
