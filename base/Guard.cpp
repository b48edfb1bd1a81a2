#include "base/Guard.h"

#include <csignal>
#include <set>
#include <string>
#include <utility>

#include "base/Error.h"
#include "base/Log.h"
#include "base/Unbuilt.h"

// Members of a null pointer lie in the first pages, which are never mapped. Any other fault ends the program as usual.
static void OnMemoryFault(int, siginfo_t* info, void*) {
    if (reinterpret_cast<uintptr_t>(info->si_addr) < 65536) throw NoneError("used a null pointer");
    std::signal(SIGSEGV, SIG_DFL);
}

static const bool faultsAreCaught = [] {
    struct sigaction action {};
    action.sa_sigaction = OnMemoryFault;
    action.sa_flags = SA_SIGINFO | SA_NODEFER;
    return sigaction(SIGSEGV, &action, nullptr) == 0;
}();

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

// "Shop::Buy" of "virtual void Shop::Buy(const std::string&)".
static std::string ShortName(std::string_view operation) {
    size_t end = operation.find('('), start = operation.rfind(' ', end);
    return std::string(operation.substr(start + 1, end - start - 1));
}

static std::set<std::string> met;

UnbuiltValue LogUnbuilt(const char* operation) {
    static std::set<std::string> known;
    met.insert(ShortName(operation));
    if (known.insert(operation).second) Log::Warning(std::string("not built yet: ") + operation);
    return {};
}

std::set<std::string> TakeUnbuilt() { return std::exchange(met, {}); }
