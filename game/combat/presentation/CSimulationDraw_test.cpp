#include "game/combat/presentation/CSimulationDraw.h"

#include <gtest/gtest.h>

#include "engine/files/Files.h"
#include "game/combat/presentation/ShownBattle.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/presentation/visuals/CsCharacterVisuals.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/hub/Game.h"

TEST(ShownBattle, EndsAsWithoutAScreen) {
    Json recorded = Json::Parse(engine::Files::Read("content/battles/recorded.json"))[0];
    ShownBattle battle(recorded["base"].Text(), recorded["army"].Text(), uint64_t(recorded["seed"].Int()));
    battle.Wait(5);
    auto& field = battle.Field();
    EXPECT_GE(battle.draw->Buildings().Count(), int(field.Buildings().size()));
    while (battle.IsRunning()) battle.Wait(1);
    EXPECT_EQ(battle.host->combat()->Results->GetCombatHash(), recorded["hash"].Text());
    for (auto* unit : field.Units()) EXPECT_EQ(battle.draw->GetObject(unit->combatIdx)->GetData(), unit);
}
