/*
 * Registers the window's type, with nothing beyond its base.
 */
#include "game/alliance/UiWindowCoatOfArmsCreator.h"

FIELDS(UiWindowCoatOfArmsCreator, BASE(UIWindow))
