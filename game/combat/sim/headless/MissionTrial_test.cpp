#include "game/combat/sim/headless/MissionTrial.h"

#include <gtest/gtest.h>

#include "game/combat/sim/headless/CombatConfiguration.h"

// Whoever comes with an army and sends it well wins. A hero alone doesn't, and carelessness costs stars.
TEST(MissionTrial, EveryMissionIsWonWithAnArmyAndNoneByAHeroAlone) {
    CombatConfiguration::Load("content/config");
    for (auto& id : MissionTrial::All()) {
        MissionTrial trial(id, 4);
        EXPECT_GE(trial.careful.won, 3) << "mission " << id;
        EXPECT_LT(trial.careless.stars, trial.careful.stars) << "mission " << id;
        EXPECT_EQ(trial.heroAlone.won, 0) << "mission " << id;
    }
}
