#pragma once
#include "game/combat/sim/field/CSimulationLogic.h"

// Plays the attacker's side by itself: it picks a side of the base, sends the strong before the weak and the machines
// last, and uses each hero's ability where it helps. Who plays without care sends one after the other from one place,
// the weak before the strong, and forgets the abilities. Call `Play` before every step.
class AutoPlayer {
public:
    AutoPlayer(CSimulationLogic& logic, uint64_t seed, bool withCare = true);

    void Play();
    int Side() const { return side; }  // 0 to 3: where it lands

private:
    struct Stack {
        Shared<UnitRecruitmentCombatContainer> container;
        int order = 0;
    };

    void DeployNext();
    void UseAbilities();
    int2 LandingPoint();

    CSimulationLogic& logic;
    bool withCare;
    Random random;
    int side;
    int front;      // Along the side, in cells.
    int pause = 6;  // Steps between two who are sent.
    int nextDeploy = INT32_MIN;
    std::vector<Stack> stacks;
    Map<CsHero*, int> abilityReady;  // The step from which a hero may use its ability.
};
