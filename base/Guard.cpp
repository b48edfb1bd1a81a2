#include "base/Guard.h"

#include <set>
#include <string>

#include "base/Log.h"

void LogFailure(std::string_view place) {
    std::string text(place);
    try {
        throw;
    } catch (const std::exception& failure) {
        text += std::string(": ") + failure.what();
    } catch (...) {
        text += ": unknown failure";
    }
    Log::Error(text);
}

UnbuiltValue LogUnbuilt(const char* operation) {
    static std::set<std::string> known;
    if (known.insert(operation).second) Log::Warning(std::string("not built yet: ") + operation);
    return {};
}
