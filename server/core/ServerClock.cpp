/*
 * Keeps the game's time apart from the calendar: to an anchor, `from_` at `deviceFrom_`, it adds
 * what the device's even clock has counted since, times the speed.
 */
#include "server/core/ServerClock.h"

#include <algorithm>
#include <chrono>
#include <ctime>

#include "base/Dates.h"

// Goes on evenly, also while the machine sleeps, whatever somebody does to its calendar.
int64_t ServerClock::Device() {
#ifdef CLOCK_BOOTTIME
    timespec time{};
    if (clock_gettime(CLOCK_BOOTTIME, &time) == 0) return int64_t(time.tv_sec) * 1000 + time.tv_nsec / 1'000'000;
#endif
    using namespace std::chrono;
    return duration_cast<milliseconds>(steady_clock::now().time_since_epoch()).count();
}

void ServerClock::Start(int64_t notBefore) {
    from_ = std::max(Clock::UtcNow().UnixMilliseconds(), notBefore);
    deviceFrom_ = Device();
    Read();
}

void ServerClock::Read() {
    if (from_ == 0) return Start(0);
    now_ = std::max(now_, from_ + int64_t(double(Device() - deviceFrom_) * speed_));
}

void ServerClock::Stop(int64_t at) {
    now_ = from_ = at;
    speed_ = 0;
}

void ServerClock::Advance(double seconds) {
    Read();
    // 1.5 ms move the time by 1 and leave 0.5 for the next call.
    rest_ += seconds * 1000;
    now_ += int64_t(rest_);
    rest_ -= double(int64_t(rest_));
    from_ = now_;
    deviceFrom_ = Device();
}

void ServerClock::SetSpeed(double speed) {
    // Sets a new anchor, or the new speed would also apply to the time already passed.
    Read();
    from_ = now_;
    deviceFrom_ = Device();
    speed_ = speed;
}
