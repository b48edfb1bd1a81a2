/*
 * Turns its object by 180 degrees about the forward axis, so two flips restore it.
 */
#include "game/basescreens/layouts/UITechTreeConnection.h"

FIELDS(UITechTreeConnection)
OPERATIONS(UITechTreeConnection, Flip)

void UITechTreeConnection::Flip() { Object()->Turn(Vector3::Forward, 180); }
