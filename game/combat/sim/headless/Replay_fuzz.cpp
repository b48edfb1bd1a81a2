/*
 * Drives TestReplay with documents made from the fuzzer's bytes and one sample replay, which is
 * built on first use and kept.
 */
#include "game/combat/sim/headless/FuzzBattle.h"

static const std::string& Sample() {
    static const std::string replay = FuzzReplay();
    return replay;
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    CombatHost::TestReplay(FuzzDocument(Sample(), data, size));
    return 0;
}

extern "C" const char* const* FuzzSamples() {
    static const char* const samples[] = {Sample().c_str(), nullptr};
    return samples;
}
