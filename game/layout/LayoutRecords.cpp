#include "game/layout/LayoutRecords.h"

FIELDS(WorldBuilderData, position, uniqueId, state)
FIELDS(ServerMapLayout, id, slot, active, name, hq_level, positions, pendingPositions, isLayoutFinishedSettig)
FIELDS(ServerLayouts, main, layout)
