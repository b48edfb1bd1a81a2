#pragma once
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/ui/hud/WorldBaseUI.h"

// The display of a battle.
class CombatUI : public WorldBaseUI {
public:
    Ref<Label> cashLootText, flowersLootText;

    void SetWorldTempalte(const WorldSettingsData& settings);
};

// The display of a replay.
class ReplayUI : public WorldBaseUI {};
