#pragma once
#include "game/ui/hud/WorldBaseUI.h"

// The display of the designers' map builder.
class BuildUI : public WorldBaseUI {
public:
    void Initialize();
};

// The layout editor; its object is its display.
class BuilderManager : public Component {};
