#pragma once
#include "game/ui/hud/WorldBaseUI.h"

// The display while the player visits somebody's base.
class VisitUI : public WorldBaseUI {};
