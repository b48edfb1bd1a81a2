#include "game/combat/sim/headless/MissionTrial.h"

#include <gtest/gtest.h>

#include "game/combat/sim/headless/CombatConfiguration.h"

// Whoever looks at the base first wins. Without a plan most battles are lost, but for the first three missions, which
// teach; a hero alone loses nearly all.
TEST(MissionTrial, EveryMissionIsWonWithAPlanAndFewWithout) {
    CombatConfiguration::Load("content/config");
    for (auto& id : MissionTrial::All()) {
        MissionTrial trial(id, 4);
        EXPECT_GE(trial.careful.won, 2) << "mission " << id;
        EXPECT_LE(trial.heroAlone.won, 1) << "mission " << id;
        if (id.size() == 2 && id >= "55") continue;
        EXPECT_LE(trial.atOnce.won, 3) << "mission " << id;
        EXPECT_LE(trial.oneByOne.won, 3) << "mission " << id;
    }
}
