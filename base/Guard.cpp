#include "base/Guard.h"

#include <csignal>
#include <string>

#include "base/Error.h"
#include "base/Log.h"

#ifndef __clang__  // its code can't throw there, and the system would no longer report where the program ended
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
#endif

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
