/*
 * Names Event and Response of each listener for FIELDS; the channels name nothing, not even their
 * listener list.
 */
#include "game/core/events/EventChannels.h"

FIELDS(GameEventString)
FIELDS(GameEventVoid)
FIELDS(GameEventInteger)
FIELDS(GameEventFloat)
FIELDS(GameEventListenerString, Event, Response)
FIELDS(GameEventListenerVoid, Event, Response)
FIELDS(GameEventListenerInt, Event, Response)
FIELDS(GameEventListenerFloat, Event, Response)
