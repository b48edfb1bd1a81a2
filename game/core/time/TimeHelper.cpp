/*
 * Carries the server's last timestamp forward by the unscaled frame clock, so slowing or stopping
 * game time does not hold it up.
 */
#include "game/core/time/TimeHelper.h"

#include "base/Dates.h"

Lasting<Shared<TimeHelper::Timestamp>> TimeHelper::Game;
Lasting<Shared<TimeHelper::Timestamp>> TimeHelper::Chat;

static int MillisecondsSince(double clientDelay, float latency) {
    // One second since the timestamp and a latency of 250 give 1250.
    return ToInt(std::floor(latency + (Time::PreciseUnscaledNow() - clientDelay) * 1000));
}

int64_t TimeHelper::GameTimestamp() {
    if (!Game) return Clock::UtcNow().UnixSeconds() * 1000;
    return Game->serverTimestamp + MillisecondsSince(Game->clientDelay, Game->latency);
}

int64_t TimeHelper::ChatTimestamp() { return Chat->serverTimestamp + MillisecondsSince(Chat->clientDelay, 0); }
