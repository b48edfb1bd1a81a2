#include "game/combat/sim/headless/MissionTrial.h"

#include <gtest/gtest.h>

#include "game/combat/sim/headless/CombatConfiguration.h"

// Whoever looks at the base first wins. Without a plan most battles are lost, but for the first three missions, which
// teach; a hero alone loses nearly all. A few battles may go either way: where they leave a doubt, many decide.
TEST(MissionTrial, EveryMissionIsWonWithAPlanAndFewWithout) {
    CombatConfiguration::Load("content/config");
    for (auto& id : MissionTrial::All()) {
        bool teaches = id.size() == 2 && id >= "55";
        MissionTrial trial(id, 4);
        int careless = teaches ? 0 : std::max(trial.atOnce.won, trial.oneByOne.won);
        if (trial.careful.won >= 3 && careless <= 2 && !trial.heroAlone.won) continue;
        trial = MissionTrial(id, 32);
        EXPECT_GE(trial.careful.won, 22) << "mission " << id;
        EXPECT_LE(trial.heroAlone.won, 5) << "mission " << id;
        if (teaches) continue;
        EXPECT_LE(trial.atOnce.won, 20) << "mission " << id;
        EXPECT_LE(trial.oneByOne.won, 20) << "mission " << id;
    }
}
