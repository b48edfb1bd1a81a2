#include "game/social/BattleReplayUI.h"

FIELDS(BattleReplayUI, BASE(WorldBaseUI))

void BattleReplayUI::SetWorldTempalte(const WorldSettingsData& settings) { UNBUILT; }
