#pragma once
#include "server/core/ServerPlayer.h"

// The server's own players talk where nobody else does, and answer who would speak to himself. What they say are keys
// of texts, so that everybody reads it in his own language.
struct Smalltalk {
    static void Begin(Realm& realm);  // somebody listens
    static void Answer(ServerPlayer& player, const std::string& room, const std::string& line);
};
