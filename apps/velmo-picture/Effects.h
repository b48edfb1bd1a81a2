#pragma once
#include "base/Base.h"

// Pictures of projectiles and abilities, a row each: from the shot at the left to what is left of it at the right.
List<std::string> SaveEffects(const List<std::string>& poolIds);
