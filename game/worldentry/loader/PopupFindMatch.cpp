/*
 * Registers the window with no fields beyond those of UIWindow.
 */
#include "game/worldentry/loader/PopupFindMatch.h"

FIELDS(PopupFindMatch, BASE(UIWindow))
