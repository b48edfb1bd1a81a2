#include "server/core/ServerClock.h"

#include <algorithm>
#include <chrono>

int64_t ServerClock::Device() {
    using namespace std::chrono;
    return duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count();
}

void ServerClock::Read() {
    if (from_ == 0) from_ = deviceFrom_ = Device();
    now_ = std::max(now_, from_ + int64_t(double(Device() - deviceFrom_) * speed_));
}

void ServerClock::Stop(int64_t at) {
    now_ = from_ = at;
    speed_ = 0;
}

void ServerClock::Advance(double seconds) {
    Read();
    rest_ += seconds * 1000;
    now_ += int64_t(rest_);
    rest_ -= double(int64_t(rest_));
    from_ = now_;
    deviceFrom_ = Device();
}

void ServerClock::SetSpeed(double speed) {
    Read();
    from_ = now_;
    deviceFrom_ = Device();
    speed_ = speed;
}
