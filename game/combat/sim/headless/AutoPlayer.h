#pragma once
#include "game/combat/sim/field/CSimulationLogic.h"

// Plays the attacker's side by itself: it picks a side of the base, sends the strong before the weak and the machines
// last, and uses each hero's ability where it helps. Call `Play` before every step.
class AutoPlayer {
public:
    AutoPlayer(CSimulationLogic& logic, uint64_t seed);

    void Play();

private:
    struct Stack {
        Shared<UnitRecruitmentCombatContainer> container;
        int order = 0;
    };

    void DeployNext();
    void UseAbilities();
    int2 LandingPoint();

    static constexpr int DeployInterval = 6;  // Steps.

    CSimulationLogic& logic;
    Random random;
    int side;
    int front;  // Along the side, in cells.
    int nextDeploy = INT32_MIN;
    std::vector<Stack> stacks;
    Map<CsHero*, int> abilityReady;  // The step from which a hero may use its ability.
};
