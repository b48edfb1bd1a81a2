#include "game/hud/VisitUI.h"

FIELDS(VisitUI, BASE(WorldBaseUI))
