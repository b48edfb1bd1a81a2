/*
 * Drives the server's processing of a full battle with documents made from one sample request.
 */
#include "game/combat/sim/headless/FuzzBattle.h"

static const std::string& Sample() {
    static const std::string request = CombatHost::CreateServerTestRequest("{\"reply\":" + FuzzReplay() + "}");
    return request;
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    std::string packet;
    CombatHost::ServerProcessFullBattle(FuzzDocument(Sample(), data, size), packet);
    // Whatever the input, the answer must carry "success"; the trap makes its absence a crash.
    if (!Json::Parse(packet).Has("success")) __builtin_trap();
    return 0;
}

extern "C" const char* const* FuzzSamples() {
    static const char* const samples[] = {Sample().c_str(), nullptr};
    return samples;
}
