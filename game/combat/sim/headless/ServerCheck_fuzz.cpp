#include "game/combat/sim/headless/FuzzBattle.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    std::string packet;
    CombatHost::ServerProcessFullBattle(std::string(reinterpret_cast<const char*>(data), size), packet);
    if (!Json::Parse(packet).Has("success")) __builtin_trap();
    return 0;
}

extern "C" const char* const* FuzzSamples() {
    static const std::string request = CombatHost::CreateServerTestRequest("{\"reply\":" + FuzzReplay() + "}");
    static const char* const samples[] = {request.c_str(), nullptr};
    return samples;
}
