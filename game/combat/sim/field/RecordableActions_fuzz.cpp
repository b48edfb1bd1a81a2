#include "game/combat/sim/field/RecordableActions.h"

// Whatever a line says, reading it never fails, and what was read is written so that it reads back the same.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    using CSAction::RecordableAction;
    std::string_view text(reinterpret_cast<const char*>(data), size);
    auto [step, action] = RecordableAction::GetStepAndAction(text);
    if (!action) return 0;
    std::string line = RecordableAction::GetLine(action, step);
    auto [stepAgain, actionAgain] = RecordableAction::GetStepAndAction(line);
    if (!actionAgain || RecordableAction::GetLine(actionAgain, stepAgain) != line) __builtin_trap();
    return 0;
}

extern "C" const char* const* FuzzSamples() {
    static const char* const samples[] = {"125 Deploy 9000 3 1250 2300 0",
                                          "130 DeployHero 8000 1250 2300",
                                          "900 UseAbility 4 2300 2300",
                                          "5 DeployGroup red 100 -100",
                                          "250 NextWave ",
                                          nullptr};
    return samples;
}
