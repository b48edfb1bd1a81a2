/*
 * Registers the land info window and its view, each with its base class.
 */
#include "game/basescreens/layouts/UILandInfoWindow.h"

FIELDS(UILandInfoWindow, BASE(UIWindow))
FIELDS(UILandInfoView, BASE(UIView))
