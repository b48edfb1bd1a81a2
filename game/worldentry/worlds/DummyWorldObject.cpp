/*
 * Registers the placeholder world object with its base's fields alone.
 */
#include "game/worldentry/worlds/DummyWorldObject.h"

FIELDS(DummyWorldObject, BASE(WorldObject))
