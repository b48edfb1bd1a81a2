#pragma once
#include <string>

#include "base/Base.h"
#include "engine/scene/Result.h"

namespace engine {

// The platform's own list of achievements. Here the reports are only kept.
class Achievements {
public:
    inline static bool available = true;
    static Result<bool> SignIn();  // whether it worked
    static void Report(const std::string& id, double percent);
    static void Show();
    inline static Map<std::string, double> reported;
    inline static int shown = 0;
};

}  // namespace engine
