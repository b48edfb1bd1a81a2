/*
 * Lists no fields for the help window and its view beyond their bases.
 */
#include "game/basescreens/layouts/UIWindowLayoutHelp.h"

FIELDS(UIWindowLayoutHelp, BASE(UIWindow))
FIELDS(UILayoutHelpView, BASE(UIView))
