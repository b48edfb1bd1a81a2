#include "game/combat/sim/headless/FuzzBattle.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    CombatHost::TestReplay(std::string(reinterpret_cast<const char*>(data), size));
    return 0;
}

extern "C" const char* const* FuzzSamples() {
    static const std::string replay = FuzzReplay();
    static const char* const samples[] = {replay.c_str(), nullptr};
    return samples;
}
