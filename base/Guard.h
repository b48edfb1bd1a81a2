#pragma once
#include <exception>
#include <string>
#include <string_view>
#include <typeinfo>

std::string TypeName(const std::type_info& type);

// Logs the failure that is being handled, with the place where it happened.
void LogFailure(std::string_view place);

// Runs one step of the game. A failure is logged with its place and ends only that step, the use of a none included.
// With GCC so does the use of a plain null pointer: that fault of the processor is turned into a NoneError.
template <class Step>
bool Guard(std::string_view place, Step&& step) {
    try {
        step();
        return true;
    } catch (...) {
        LogFailure(place);
        return false;
    }
}
