#pragma once
#include "game/layout/LayoutRecords.h"

namespace Velmo {
class Building;
}

// The player's base as something that can be arranged.
struct LayoutHome {
    static List<Ref<Velmo::Building>> Buildings();  // all that have a place in a layout, also those off the grid
    static int HeadquartersLevel();
    static void LayOut();  // as the active layout has it
    static std::string NameOf(const ServerMapLayout& layout);
};
