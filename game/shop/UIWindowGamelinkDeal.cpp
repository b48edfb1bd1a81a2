/*
 * Registers UIWindowGamelinkDeal with UIWindow as its base and no fields.
 */
#include "game/shop/UIWindowGamelinkDeal.h"

FIELDS(UIWindowGamelinkDeal, BASE(UIWindow))
