#include "game/hud/UIWindowStatistics.h"

#include "game/ui/windows/UIWindow.h"

FIELDS(UIWindowStatistics, BASE(UIWindow))
