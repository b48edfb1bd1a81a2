#pragma once
#include "base/Base.h"

// What the client notes about itself: settings, how far it came, whether it was ever here.
struct SessionState {
    bool hadFirstSession = false;
    Map<std::string, std::string> variables;  // the client's own, by name
    Map<std::string, std::string> settings;

    bool IsNamedInGifts() const { return settings.Get("showNameInGifts") != "false"; }
};
