/*
 * Lists the fields of the battle and replay displays.
 */
#include "game/combat/flow/CombatUI.h"

FIELDS(CombatUI, BASE(WorldBaseUI), cashLootText, flowersLootText)
FIELDS(ReplayUI, BASE(WorldBaseUI))

void CombatUI::SetWorldTempalte(const WorldSettingsData& settings) { UNBUILT; }
