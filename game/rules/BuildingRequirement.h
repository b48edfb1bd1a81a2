#pragma once

namespace Rules {

// Buildings that must stand before something else may.
struct BuildingRequirement {
    int id = 0;
    int level = 0;  // the lowest that counts
    int amount = 0;
};

}  // namespace Rules
