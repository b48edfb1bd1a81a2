#pragma once
#include <set>
#include <string>

// The operations that aren't built yet and were called since the last question. Tests name them when they fail.
std::set<std::string> TakeUnbuilt();
