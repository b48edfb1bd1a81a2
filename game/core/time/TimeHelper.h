#pragma once
#include "game/Game.h"

// The game's clocks, in Unix milliseconds of server time: what the server said last, carried on by the frame clock.
// Before the first home data the game clock shows the device's time in whole seconds.
struct TimeHelper {
    struct Timestamp {
        explicit Timestamp(int64_t serverTimestamp) : serverTimestamp(serverTimestamp) {}

        int64_t serverTimestamp;
        double clientDelay = Time::PreciseUnscaledNow();  // the frame time at that moment
        float latency = 0;                                // milliseconds from a request to its answer
    };
    static Lasting<Shared<Timestamp>> Game;
    static Lasting<Shared<Timestamp>> Chat;

    static int64_t GameTimestamp();
    static int64_t ChatTimestamp();  // only once a chat message came
};
