#pragma once
#include <charconv>

// std::from_chars for fractions. The phones' standard library has it for whole numbers only.
std::from_chars_result ReadFraction(const char* from, const char* end, float& value);
std::from_chars_result ReadFraction(const char* from, const char* end, double& value);
