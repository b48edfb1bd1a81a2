/*
 * Evaluates piecewise curves and colour gradients: it finds the two keys around a time, then mixes
 * their values. Curve mixes with cubic Hermite weights and slopes, Gradient with straight lines,
 * colour and alpha apart. Both searches rely on keys being sorted by time; Add keeps them so, but
 * lists filled directly or from JSON are taken as they are.
 */
#include "base/Curve.h"

#include "base/Fields.h"
#include "base/VectorFields.h"

FIELDS(Curve, keys)
FIELDS(Curve::Key, time, value, in, out)
FIELDS(Gradient, colors, alphas, steps)
FIELDS(Gradient::ColorKey, color, time)
FIELDS(Gradient::AlphaKey, alpha, time)

Curve Curve::Linear(float fromTime, float fromValue, float toTime, float toValue) {
    float slope = toTime > fromTime ? (toValue - fromValue) / (toTime - fromTime) : 0;
    return {{{fromTime, fromValue, slope, slope}, {toTime, toValue, slope, slope}}};
}

Curve Curve::EaseInOut(float fromTime, float fromValue, float toTime, float toValue) {
    return {{{fromTime, fromValue, 0, 0}, {toTime, toValue, 0, 0}}};
}

void Curve::Add(const Key& key) {
    // A key goes behind those of equal time.
    int later = keys.FindIndex([&](const Key& other) { return other.time > key.time; });
    keys.Insert(later < 0 ? keys.Count() : later, key);
}

float Curve::At(float time) const {
    if (keys.Empty()) return 0;
    // Written as a negation so that a NaN also ends here.
    if (!(time > keys.First().time)) return keys.First().value;
    if (time >= keys.Last().time) return keys.Last().value;
    // The time now lies before the last key, so the search ends, and b is later than a, so length
    // isn't zero.
    int next = 1;
    while (keys[next].time <= time) next++;
    const Key &a = keys[next - 1], &b = keys[next];
    if (std::isinf(a.out) || std::isinf(b.in)) return a.value;
    float length = b.time - a.time, t = (time - a.time) / length;
    float t2 = t * t, t3 = t2 * t;
    return a.value * (2 * t3 - 3 * t2 + 1) + a.out * length * (t3 - 2 * t2 + t) + b.value * (3 * t2 - 2 * t3) +
           b.in * length * (t3 - t2);
}

// The two neighbours of a time and the way between them.
template <class Keys>
static float Between(const Keys& keys, float time, int& a, int& b) {
    b = 0;
    while (b + 1 < keys.Count() && keys[b].time < time) b++;
    a = b > 0 ? b - 1 : 0;
    float length = keys[b].time - keys[a].time;
    // Before the first key, a and b are the same one; 1 then gives its value.
    return length > 0 ? Clamp01((time - keys[a].time) / length) : 1;
}

Color Gradient::At(float time) const {
    int a, b;
    Color color = Color::White;
    if (!colors.Empty()) {
        float t = Between(colors, time, a, b);
        color = steps ? colors[b].color : Lerp(colors[a].color, colors[b].color, t);
    }
    color.a = 1;
    if (!alphas.Empty()) {
        float t = Between(alphas, time, a, b);
        color.a = steps ? alphas[b].alpha : Lerp(alphas[a].alpha, alphas[b].alpha, t);
    }
    return color;
}
