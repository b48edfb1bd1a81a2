#pragma once
#include "game/combat/sim/field/CSimulationLogic.h"

// Plays the attacker's side by itself: it picks a side of the base, sends the strong before the weak and the machines
// last, and uses each hero's ability where it helps. Without care there are two ways: everybody at once from one place,
// just as they come, or one after the other, the weak before the strong. Both forget the abilities. Call `Play` before
// every step.
class AutoPlayer {
public:
    enum class Manner { Careful, AllAtOnce, OneByOne };
    struct Plan {
        int side = -1;   // as Side() tells; else any
        int spread = 8;  // cells to both sides, for who plays with care
        int wait = 100;  // steps between one kind and the next
    };
    AutoPlayer(CSimulationLogic& logic, uint64_t seed, Manner manner = Manner::Careful, Plan plan = {-1, 8, 100});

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
    int spread, wait;
    Random random;
    int side;
    int front;      // Along the side, in cells.
    int pause = 6;  // Steps between two who are sent.
    int nextDeploy = INT32_MIN;
    std::vector<Stack> stacks;
    Map<CsHero*, int> abilityReady;  // The step from which a hero may use its ability.
};
