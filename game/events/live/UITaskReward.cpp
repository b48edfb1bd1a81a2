/*
 * Lists UITaskReward and its base for FIELDS, with no members of its own.
 */
#include "game/events/live/UITaskReward.h"

FIELDS(UITaskReward, BASE(UIWindow))
