/*
 * Words the two NoneErrors: one names the type in readable C++ form, the other the index and the
 * count.
 */
#include "base/Error.h"

#include <cxxabi.h>

#include <cstdlib>
#include <typeinfo>

#include "base/Guard.h"

std::string TypeName(const std::type_info& type) {
    int status = 0;
    char* text = abi::__cxa_demangle(type.name(), nullptr, nullptr, &status);
    // A failed demangling gives null, which free accepts, and the raw name stands in.
    std::string name = status == 0 ? text : type.name();
    std::free(text);
    return name;
}

void ThrowNone(const std::type_info& type) { throw NoneError("used a none of " + TypeName(type)); }

void ThrowIndex(long index, long count) {
    throw NoneError("index " + std::to_string(index) + " of " + std::to_string(count));
}
