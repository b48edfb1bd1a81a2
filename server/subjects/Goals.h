#pragma once
#include "server/core/Subject.h"

// What jobs, challenges and achievements count. Each definition names a deed ("hook") and what it must be about
// ("filterValue"): a building, a unit, a kind. With "counts": "times" each deed is one, whatever its amount; with
// "level" the highest level that was reached is what counts.
struct Goals {
    // The progress after this deed, at most `goal`; the same as before when the deed isn't meant.
    static int After(const Deed& deed, const Json& definition, int progress, int goal);
};
