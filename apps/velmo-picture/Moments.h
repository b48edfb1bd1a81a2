#pragma once
#include "base/Base.h"

// Pictures of the player's base in its moments: as it is, with a building in hand, while one is bought.
List<std::string> SaveMoments(const List<std::string>& sizes);
