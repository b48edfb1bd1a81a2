#include "game/shop/UIWindowSuperBingo.h"

FIELDS(UIWindowSuperBingo, BASE(UIWindow))
