#pragma once
#include "base/Base.h"

class CombatInstance;

// Battles that nobody would think of: any buildings anywhere, any army, deployments and abilities at any time and
// place. Each must run to its end and end the same way again.
class RandomBattle {
public:
    explicit RandomBattle(uint64_t seed) : seed(seed), random(seed) {}

    // Fights the battle, then once more from its own record. Fails when the two differ.
    void Run();

    const uint64_t seed;
    std::string hash;
    std::string replay;  // Empty for a defence, whose waves no replay carries.

private:
    std::string RandomVillage();
    Json RandomHero();
    Json RandomArmy();
    void Fight(CombatInstance& combat);
    int RandomUnit() { return Pick(units); }
    int Pick(const std::vector<int>& list) {
        return list[static_cast<size_t>(random.Range(0, static_cast<int>(list.size())))];
    }

    static const std::vector<int> buildings, units, heroes;
    Random random;
};
