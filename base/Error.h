#pragma once
#include <stdexcept>
#include <string>
#include <typeinfo>

// How an operation fails: `throw Error("text")`. The text is what callers and logs see.
struct Error : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// Something that isn't there was used. It ends the running step, never the process.
struct NoneError : Error {
    using Error::Error;
};

[[noreturn]] void ThrowNone(const std::type_info& type);
[[noreturn]] void ThrowIndex(long index, long count);
