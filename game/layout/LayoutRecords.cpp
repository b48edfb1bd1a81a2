/*
 * Names, for each layout record, the members that the FIELDS macro makes known beyond the plain
 * struct definition.
 */
#include "game/layout/LayoutRecords.h"

FIELDS(WorldBuilderData, position, uniqueId, state)
FIELDS(ServerMapLayout, id, slot, active, name, hq_level, positions, pendingPositions, isLayoutFinishedSettig)
FIELDS(ServerLayouts, main, layout)
FIELDS(WorldLayoutSave, activeSlot, slot_1, slot_2, slot_3)
FIELDS(WorldSaveLayoutData, object_id, position, state)
FIELDS(WorldSaveLayoutBase, objects)
