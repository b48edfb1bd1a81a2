/*
 * Registers the window's fields, which are just those of its base class.
 */
#include "game/account/UIWindowLanguages.h"

FIELDS(UIWindowLanguages, BASE(UIWindow))
