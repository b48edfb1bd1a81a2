#pragma once
#include <ostream>

#include "base/Fields.h"

// For tests: what they expected and got of an enumeration is printed by its name.
template <class E>
requires std::is_enum_v<E>
void PrintTo(const E& value, std::ostream* out) { *out << ToText(value); }
