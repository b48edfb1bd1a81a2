#pragma once
#include <cstdint>

// The server's time in Unix milliseconds. It stands still while a request is handled, so that all of it happens at one
// moment. Tests stop it and move it; development servers let it run faster.
class ServerClock {
public:
    int64_t Now() const { return now_; }
    void Start(int64_t notBefore);  // at the calendar's time, or where the game has been already
    void Read();                    // the time moves on to the present; never back

    void Stop(int64_t at);  // stands there until `Advance`
    void Advance(double seconds);
    void SetSpeed(double speed);

private:
    static int64_t Device();

    int64_t now_ = 0, from_ = 0, deviceFrom_ = 0;  // `from_` was the time when the device showed `deviceFrom_`
    double speed_ = 1, rest_ = 0;                  // `rest_`: what is left of a millisecond
};
