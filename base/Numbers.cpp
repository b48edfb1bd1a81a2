/*
 * Turns amounts into hundredths digit by digit, and moves a value toward a target with a speed
 * that the caller keeps.
 */
#include "base/Numbers.h"

#include "base/Decimal.h"

int64_t ToHundredths(double amount) {
    Decimal decimal(amount);
    // Moving the point multiplies by 100 exactly: 19.99 becomes 1999.
    decimal.point += 2;
    decimal.Round(0);
    uint64_t hundredths = 0;
    for (int i = 0; i < decimal.point; i++) {
        // Up to 922337203685477579, ten times the value plus a 9 still fits; above that the bound
        // is returned.
        if (hundredths > INT64_MAX / 10 - 1) return decimal.negative ? INT64_MIN : INT64_MAX;
        hundredths = hundredths * 10 + (decimal.Digit(i) - '0');
    }
    return static_cast<int64_t>(decimal.negative ? 0 - hundredths : hundredths);
}

float SmoothDamp(float from, float to, float& speed, float smoothTime, float maximumSpeed, float seconds) {
    if (seconds <= 0) return from;
    smoothTime = std::fmax(0.0001f, smoothTime);
    float omega = 2 / smoothTime;
    float x = omega * seconds;
    // Close to e^-x without calling exp: for x = 1 it gives 1 / 2.715.
    float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
    float limit = maximumSpeed * smoothTime;
    // With speed 5 and time 0.2, a gap of 10 counts as 1.
    float way = Clamp(from - to, -limit, limit);
    float target = from - way;
    float carried = (speed + omega * way) * seconds;
    speed = (speed - omega * carried) * decay;
    float value = target + (way + carried) * decay;
    if ((to - from > 0) == (value > to)) {
        value = to;
        speed = 0;
    }
    return value;
}
