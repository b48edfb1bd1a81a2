#pragma once
#include "base/Base.h"

// What the code asks the shared sounds, materials and templates for and nobody has made: it then does nothing, without
// a word. A line for each asset.
List<std::string> FindGaps();
