#include "base/Unbuilt.h"

#include <gtest/gtest.h>

// A test that fails names what it met that isn't built yet: that is often the reason.
class UnbuiltListener : public testing::EmptyTestEventListener {
    // Every scene meets the hooks of its managers: "OnCreated", "OnFrame" ….
    static bool IsHook(const std::string& operation) {
        for (const char* hook : {"Created", "Enabled", "FirstFrame", "Frame", "Disabled", "Destroyed"})
            if (operation.ends_with(std::string("::On") + hook)) return true;
        return false;
    }
    void OnTestStart(const testing::TestInfo&) override { TakeUnbuilt(); }
    void OnTestEnd(const testing::TestInfo& test) override {
        auto met = TakeUnbuilt();
        std::erase_if(met, IsHook);
        if (!test.result()->Failed() || met.empty()) return;
        std::printf("It met what isn't built yet:");
        for (auto& operation : met) std::printf(" %s", operation.c_str());
        std::printf("\n");
    }
};
static const bool listens = (testing::UnitTest::GetInstance()->listeners().Append(new UnbuiltListener), true);
