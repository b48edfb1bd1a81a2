#pragma once
#include "base/Base.h"

// Pictures of the small panels that hover beside what was touched. Names among the sizes choose some of them.
List<std::string> SavePopups(const List<std::string>& sizes, const std::string& language);
