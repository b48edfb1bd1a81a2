#pragma once
#include <string>

#include "base/Base.h"

namespace engine {

// An Android phone: where the game finds its files there, and what the system tells besides its events. The package
// carries the content as one archive, which is laid out in the game's own folder at the first start of each version.
// Elsewhere nothing happens.
class Phone {
public:
    static void Start();  // before everything else
    // The game's options, for want of a command line:
    //     adb shell setprop debug.velmo "--server HOST:PORT"
    static List<std::string> Options();
};

}  // namespace engine
