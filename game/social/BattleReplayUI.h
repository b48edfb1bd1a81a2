#pragma once
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/ui/hud/WorldBaseUI.h"

// The display while a reported battle is shown again.
class BattleReplayUI : public WorldBaseUI {
public:
    void SetWorldTempalte(const WorldSettingsData& settings);
};
