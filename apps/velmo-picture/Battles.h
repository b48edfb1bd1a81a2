#pragma once
#include "base/Base.h"

// Takes pictures of a battle that plays itself: base, army, then the seconds to look at, sizes, and options
// "seed=3 zoom=30 at=0,5", of which zoom and place (or "army") tell where the camera looks; with "wait=yes" nobody
// attacks. Returns their files.
List<std::string> SaveBattle(List<std::string> words);
