#pragma once
#include "base/Base.h"

// Pictures of the player's base in its moments: as it is, with a building in hand, while one is bought. Names among the
// sizes choose some of them.
List<std::string> SaveMoments(List<std::string> sizes);
