#pragma once
#include <string>

#include "base/Base.h"

namespace engine {

// What the game may know about the device it runs on, and what it may ask of it.
class Device {
public:
    static const std::string& Id();  // random, made at the first start and kept
    static std::string Name();       // how its owner, or its network, calls it
    static std::string Processor();  // empty when the system doesn't say
    static std::string Model();
    static std::string Maker();
    static std::string System();  // the operating system's description
    static int Memory();          // megabytes
    static int Cores();
    static int Megahertz();
    static std::string StandardTimeZone();
    static std::string DaylightTimeZone();
    static std::string Language();  // "en"; the system's choice
    static std::string Country();   // "DE"; empty when the system doesn't say
    static long long UsedMemory();  // bytes this process holds
    static std::string Power();     // "41 °C, 80% (Discharging)"; empty when the system keeps it to itself

    inline static std::string applicationVersion = "1.0.0";
    inline static std::string bundleId = "com.velmo.game";

    // A game against a local server needs no network, so here it is only missing when told.
    inline static bool networkReachable = true;
    inline static bool keepAwake = false;        // the screen never sleeps
    inline static bool isHandheld = false;       // a phone or tablet
    inline static bool runInBackground = false;  // frames go on, undrawn, while the program can't be seen
};

}  // namespace engine
