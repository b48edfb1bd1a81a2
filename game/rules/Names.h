#pragma once
#include "base/Base.h"

namespace Rules {

// What players call themselves or a family, as others may see it: without markup, and without signs that take no room
// or turn the direction, with which it would look like another's. Keyboards put them behind a heart, too.
std::string PlainName(const std::string& typed);

}  // namespace Rules
