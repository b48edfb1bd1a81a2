/*
 * Reckons the longer parts of the game's geometry: angles, arcs, turns, matrices, colour
 * conversions and ray tests. Directions are turned through an axis and AngleAxis, while blends of
 * quaternions end in Mix, which brings the sum back to length one. Matrix products rest on
 * Columns, which adds up weighted columns. Nothing is kept between calls. Zero vectors and zero
 * quaternions are caught before a division, so those checks have to stay ahead of the arithmetic.
 */
#include "base/Vector.h"

#include <cstring>
#include <utility>

#include "base/Error.h"

float Angle(const Vector3& a, const Vector3& b) {
    float lengths = a.Length() * b.Length();
    // Rounding can lift the quotient slightly above 1, where acos gives NaN, hence the clamp.
    return lengths < 1e-15f ? 0 : std::acos(Clamp(Dot(a, b) / lengths, -1.0f, 1.0f)) * RadiansToDegrees;
}

float SignedAngle(const Vector3& a, const Vector3& b, const Vector3& axis) {
    return std::copysign(Angle(a, b), Dot(axis, Cross(a, b)));
}

template <class V>
static V Move(const V& from, const V& to, float step) {
    V way = to - from;
    float length = way.Length();
    // Returning `to` itself avoids overshoot and rounding. The test for 0 matters when `step` is
    // negative, which moves away from the target: without it equal points would divide 0 by 0.
    return length <= step || length == 0 ? to : from + way / length * step;
}
Vector2 MoveToward(Vector2 from, Vector2 to, float step) { return Move(from, to, step); }
Vector3 MoveToward(const Vector3& from, const Vector3& to, float step) { return Move(from, to, step); }

// Any direction at a right angle to this one.
static Vector3 Beside(const Vector3& v) {
    Vector3 side = Cross(std::fabs(v.y) < 0.9f * v.Length() ? Vector3::Up : Vector3::Right, v);
    return side.Normalized();
}

// Turns a toward b by a part of the angle between them.
static Vector3 TurnToward(const Vector3& a, const Vector3& b, float degrees) {
    Vector3 axis = Cross(a, b).Normalized();
    // Parallel and opposite directions have no axis of their own. For opposite ones each
    // perpendicular axis leads to the target, so one is picked.
    if (axis == Vector3::Zero) axis = Beside(a);
    return Quaternion::AngleAxis(degrees, axis) * a;
}

Vector3 Slerp(const Vector3& a, const Vector3& b, float t) {
    t = Clamp01(t);
    float lengthA = a.Length(), lengthB = b.Length();
    if (lengthA <= 0.00001f || lengthB <= 0.00001f) return LerpFree(a, b, t);
    // From (2, 0, 0) to (0, 4, 0) at t = 0.5 the direction turns by 45 of 90 degrees and the
    // length becomes 3, which gives about (2.12, 2.12, 0).
    return TurnToward(a / lengthA, b / lengthB, Angle(a, b) * t) * LerpFree(lengthA, lengthB, t);
}

Vector3 RotateToward(const Vector3& from, const Vector3& to, float degrees, float stretch) {
    float lengthFrom = from.Length(), lengthTo = to.Length();
    if (lengthFrom <= 0.00001f || lengthTo <= 0.00001f) return MoveToward(from, to, stretch);
    float angle = Angle(from, to);
    float length = MoveToward(lengthFrom, lengthTo, stretch);
    if (angle <= degrees) return to / lengthTo * length;
    return TurnToward(from / lengthFrom, to / lengthTo, degrees) * length;
}

Quaternion Quaternion::AngleAxis(float degrees, const Vector3& axis) {
    Vector3 a = axis.Normalized();
    if (a.SquaredLength() == 0) return Identity;
    float half = degrees * DegreesToRadians / 2;
    a *= std::sin(half);
    return {a.x, a.y, a.z, std::cos(half)};
}

Quaternion Quaternion::Euler(float x, float y, float z) {
    return AngleAxis(y, Vector3::Up) * AngleAxis(x, Vector3::Right) * AngleAxis(z, Vector3::Forward);
}

Quaternion Quaternion::Normalized() const {
    float length = std::sqrt(x * x + y * y + z * z + w * w);
    return length > 0 ? Quaternion{x / length, y / length, z / length, w / length} : Identity;
}

Quaternion Quaternion::FromTo(const Vector3& from, const Vector3& to) {
    Vector3 a = from.Normalized(), b = to.Normalized();
    if (a.SquaredLength() == 0 || b.SquaredLength() == 0) return Identity;
    float dot = Dot(a, b);
    // For opposite directions both the cross product and 1 + dot go to 0 and leave nothing to
    // normalize, so half a turn around some perpendicular axis is taken.
    if (dot < -0.999999f) return AngleAxis(180, Beside(a));
    Vector3 axis = Cross(a, b);
    // With the angle A between them the axis has length sin A, and sin A is to 1 + cos A as
    // sin(A/2) is to cos(A/2). Normalizing therefore yields the half angle without trigonometry.
    return Quaternion{axis.x, axis.y, axis.z, 1 + dot}.Normalized();
}

Quaternion Quaternion::Look(const Vector3& forward, const Vector3& up) {
    Vector3 z = forward.Normalized();
    if (z.SquaredLength() == 0) return Identity;
    Vector3 x = Cross(up, z).Normalized();
    // When `up` is zero or runs along `forward` there is no sideways axis, so the roll is left to
    // the shortest turn.
    if (x.SquaredLength() == 0) return FromTo(Vector3::Forward, z);
    Vector3 y = Cross(z, x);
    // The rotation whose columns are x, y and z.
    float trace = x.x + y.y + z.z;
    // The trace is 4 * w * w - 1 for a unit quaternion, so here w is above a half and s = 4 * w is
    // far from 0.
    if (trace > 0) {
        float s = std::sqrt(trace + 1) * 2;
        return {(y.z - z.y) / s, (z.x - x.z) / s, (x.y - y.x) / s, s / 4};
    }
    // Otherwise the largest diagonal entry marks the largest of x, y and z, which keeps s away
    // from 0. Looking backward gives x = (-1, 0, 0), y = Up and z = (0, 0, -1): y.y wins, s is 4
    // and the result is (0, 1, 0, 0).
    if (x.x > y.y && x.x > z.z) {
        float s = std::sqrt(1 + x.x - y.y - z.z) * 2;
        return {s / 4, (y.x + x.y) / s, (z.x + x.z) / s, (y.z - z.y) / s};
    }
    if (y.y > z.z) {
        float s = std::sqrt(1 + y.y - x.x - z.z) * 2;
        return {(y.x + x.y) / s, s / 4, (z.y + y.z) / s, (z.x - x.z) / s};
    }
    float s = std::sqrt(1 + z.z - x.x - y.y) * 2;
    return {(z.x + x.z) / s, (z.y + y.z) / s, s / 4, (x.y - y.x) / s};
}

Vector3 Quaternion::EulerDegrees() const {
    double a = x, b = y, c = z, d = w;
    double size = a * a + b * b + c * c + d * d;
    if (size == 0) return {};
    double s = 2 / size;
    // These are the parts of the turned Forward, from which pitch and yaw are read.
    double xz = s * (a * c + b * d), yz = s * (b * c - a * d), zz = 1 - s * (a * a + b * b);
    double cosX = std::sqrt(xz * xz + zz * zz);
    double pitch = std::atan2(-yz, cosX), yaw, roll;
    if (cosX > 0.0003) {
        yaw = std::atan2(xz, zz);
        roll = std::atan2(s * (a * b + c * d), 1 - s * (a * a + c * c));
    } else {  // Looking straight up or down, yaw and roll are the same turn.
        yaw = std::atan2(-s * (a * c - b * d), 1 - s * (b * b + c * c));
        roll = 0;
    }
    auto degrees = [](double radians) {
        float value = static_cast<float>(radians * 57.29577951308232);
        // -90 becomes 270. A tiny negative value rounds to exactly 360 in the addition, so the
        // next line turns it into 0.
        if (value < 0) value += 360;
        return value >= 360 ? 0 : value;
    };
    return {degrees(pitch), degrees(yaw), degrees(roll)};
}

static float Dot(const Quaternion& a, const Quaternion& b) { return a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w; }

static Quaternion Mix(const Quaternion& a, float ta, const Quaternion& b, float tb) {
    return Quaternion{a.x * ta + b.x * tb, a.y * ta + b.y * tb, a.z * ta + b.z * tb, a.w * ta + b.w * tb}.Normalized();
}

float Angle(const Quaternion& a, const Quaternion& b) {
    Quaternion turn = a.Inverse() * b;
    // atan2 keeps small angles precise where acos near 1 would lose digits; fabs treats q and -q
    // as one turn, so the result stays within 180.
    return 2 * std::atan2(Vector3{turn.x, turn.y, turn.z}.Length(), std::fabs(turn.w)) * RadiansToDegrees;
}

Quaternion Lerp(const Quaternion& a, const Quaternion& b, float t) {
    t = Clamp01(t);
    // q and -q are the same turn; flipping b when the dot product is negative takes the shorter
    // way round.
    return Mix(a, 1 - t, b, Dot(a, b) < 0 ? -t : t);
}

Quaternion Slerp(const Quaternion& a, const Quaternion& b, float t) {
    t = Clamp01(t);
    float dot = Dot(a, b), sign = dot < 0 ? -1 : 1;
    // Nearly equal turns make the sines below vanish, so the straight blend takes over under about
    // 3.6 degrees.
    if (dot * sign > 0.9995f) return Lerp(a, b, t);
    float angle = std::acos(dot * sign);
    return Mix(a, std::sin((1 - t) * angle), b, std::sin(t * angle) * sign);
}

Quaternion RotateToward(const Quaternion& from, const Quaternion& to, float degrees) {
    float angle = Angle(from, to);
    return angle <= degrees || angle == 0 ? to : Slerp(from, to, degrees / angle);
}

Matrix4 Matrix4::Placement(const Vector3& position, const Quaternion& rotation, const Vector3& scale) {
    Vector3 x = rotation * Vector3{scale.x, 0, 0};
    Vector3 y = rotation * Vector3{0, scale.y, 0};
    Vector3 z = rotation * Vector3{0, 0, scale.z};
    return {{x.x, x.y, x.z, 0, y.x, y.y, y.z, 0, z.x, z.y, z.z, 0, position.x, position.y, position.z, 1}};
}

Matrix4 Matrix4::Perspective(float verticalDegrees, float aspect, float near, float far) {
    float f = 1 / std::tan(verticalDegrees * DegreesToRadians / 2);
    // The 1 copies z into w, the later divisor. With near 1 and far 3 the depth is (2z - 3) / z:
    // -1 at z = 1 and 1 at z = 3.
    return {{f / aspect, 0, 0, 0, 0, f, 0, 0, 0, 0, (far + near) / (far - near), 1, 0, 0,
             -2 * far * near / (far - near), 0}};
}

Matrix4 Matrix4::Orthographic(float left, float right, float bottom, float top, float near, float far) {
    return {{2 / (right - left), 0, 0, 0, 0, 2 / (top - bottom), 0, 0, 0, 0, 2 / (far - near), 0,
             -(right + left) / (right - left), -(top + bottom) / (top - bottom), -(far + near) / (far - near), 1}};
}

// Four numbers at once, each reckoned in the usual order.
typedef float Four __attribute__((vector_size(16)));
static Four Load(const float* from) {
    Four four;
    // Copied, since the floats of a matrix needn't lie on the 16-byte boundary that a vector type
    // expects.
    std::memcpy(&four, from, sizeof four);
    return four;
}
static Four Columns(const float* m, float x, float y, float z, float w) {
    return Load(m) * x + Load(m + 4) * y + Load(m + 8) * z + Load(m + 12) * w;
}

Matrix4 Matrix4::operator*(const Matrix4& b) const {
    Matrix4 result;
    for (int i = 0; i < 16; i += 4) {
        Four column = Columns(m, b.m[i], b.m[i + 1], b.m[i + 2], b.m[i + 3]);
        std::memcpy(result.m + i, &column, sizeof column);
    }
    return result;
}

Vector4 Matrix4::operator*(const Vector4& v) const {
    Four result = Columns(m, v.x, v.y, v.z, v.w);
    return {result[0], result[1], result[2], result[3]};
}

Vector3 Matrix4::Point(const Vector3& v) const {
    Vector4 p = *this * Vector4{v.x, v.y, v.z, 1};
    return p.w == 1 || p.w == 0 ? p.XYZ() : p.XYZ() / p.w;
}

Vector3 Matrix4::Direction(const Vector3& v) const { return (*this * Vector4{v.x, v.y, v.z, 0}).XYZ(); }

Matrix4 Matrix4::Transposed() const {
    Matrix4 result;
    for (int i = 0; i < 16; i++) result.m[i] = m[i % 4 * 4 + i / 4];
    return result;
}

Matrix4 Matrix4::Inverse() const {
    // Gauss-Jordan in double precision, each time with the largest pivot.
    double a[4][8] = {};
    // The left half is the matrix by rows, the right half the identity. The steps that turn the
    // left into the identity turn the right into the inverse.
    for (int row = 0; row < 4; row++) {
        for (int column = 0; column < 4; column++) a[row][column] = m[column * 4 + row];
        a[row][4 + row] = 1;
    }
    for (int i = 0; i < 4; i++) {
        int pivot = i;
        for (int row = i + 1; row < 4; row++)
            if (std::fabs(a[row][i]) > std::fabs(a[pivot][i])) pivot = row;
        if (a[pivot][i] == 0) return {{0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0}};
        std::swap(a[i], a[pivot]);
        double factor = 1 / a[i][i];
        for (double& value : a[i]) value *= factor;
        for (int row = 0; row < 4; row++) {
            // Kept aside because the loop overwrites a[row][i] on its way; 0 spares the pivot row
            // itself.
            double part = row == i ? 0 : a[row][i];
            for (int column = 0; part != 0 && column < 8; column++) a[row][column] -= part * a[i][column];
        }
    }
    Matrix4 result;
    for (int i = 0; i < 16; i++) result.m[i] = static_cast<float>(a[i % 4][4 + i / 4]);
    return result;
}

Color32::Color32(const Color& color) {
    auto channel = [](float value) { return static_cast<uint8_t>(ToInt(RoundHalfEven(Clamp01(value) * 255))); };
    r = channel(color.r);
    g = channel(color.g);
    b = channel(color.b);
    a = channel(color.a);
}

bool Color::TryParse(std::string_view text, Color& color) {
    if (!text.empty() && text[0] == '#') text.remove_prefix(1);
    if (text.size() != 6 && text.size() != 8) return false;
    uint32_t value = 0;
    for (char c : text) {
        // Setting this bit makes capitals small. Digits are tested on c itself, as some control
        // characters would turn into digits by it.
        char lower = c | 32;
        int digit = c >= '0' && c <= '9' ? c - '0' : lower >= 'a' && lower <= 'f' ? lower - 'a' + 10 : -1;
        if (digit < 0) return false;
        value = value << 4 | digit;
    }
    if (text.size() == 6) value = value << 8 | 255;
    color = Color32(value >> 24, value >> 16, value >> 8, value);
    return true;
}

Color Color::Parse(std::string_view text) {
    Color color;
    if (!TryParse(text, color)) throw Error("Not a colour: \"" + std::string(text) + "\"");
    return color;
}

std::string Color::Hex() const {
    Color32 c(*this);
    std::string text = "#";
    for (uint8_t channel : {c.r, c.g, c.b, c.a}) {
        text += "0123456789ABCDEF"[channel >> 4];
        text += "0123456789ABCDEF"[channel & 15];
    }
    if (c.a == 255) text.resize(7);
    return text;
}

Color Color::Hsv(float hue, float saturation, float value, float alpha) {
    auto channel = [&](float shift) {
        float k = Repeat(shift + hue * 6, 6);
        // k is the place on a wheel of six parts as seen from this channel. For hue 1/3 green has
        // k = 5 and stays at `value`, while blue has k = 3 and drops to value * (1 - saturation).
        return value - value * saturation * Clamp01(std::fmin(k, 4 - k));
    };
    return {channel(5), channel(3), channel(1), alpha};
}

void Color::ToHsv(float& hue, float& saturation, float& value) const {
    value = std::fmax(r, std::fmax(g, b));
    float range = value - std::fmin(r, std::fmin(g, b));
    saturation = value > 0 ? range / value : 0;
    // The greatest channel picks the third of the wheel and the other two shift the hue within it:
    // (0, 1, 0.5) gives (0.5 + 2) / 6 = 0.417. Greys have no hue and get 0, which also avoids
    // dividing by 0.
    if (range == 0)
        hue = 0;
    else if (value == r)
        hue = Repeat((g - b) / range, 6) / 6;
    else if (value == g)
        hue = ((b - r) / range + 2) / 6;
    else
        hue = ((r - g) / range + 4) / 6;
}

bool Bounds::Contains(const Vector3& p) const {
    Vector3 d = p - center;
    return std::fabs(d.x) <= extents.x && std::fabs(d.y) <= extents.y && std::fabs(d.z) <= extents.z;
}

bool Bounds::Overlaps(const Bounds& o) const {
    Vector3 d = o.center - center, reach = extents + o.extents;
    return std::fabs(d.x) <= reach.x && std::fabs(d.y) <= reach.y && std::fabs(d.z) <= reach.z;
}

bool Bounds::Hit(const Ray& ray, float& distance) const {
    // The ray is inside the box between the last entry and the first exit over the three axes.
    // Starting at 0 leaves out what lies behind the origin.
    float enter = 0, leave = INFINITY;
    const float origin[] = {ray.origin.x, ray.origin.y, ray.origin.z};
    const float direction[] = {ray.direction.x, ray.direction.y, ray.direction.z};
    Vector3 min = Min(), max = Max();
    const float low[] = {min.x, min.y, min.z}, high[] = {max.x, max.y, max.z};
    for (int i = 0; i < 3; i++) {
        if (direction[i] == 0) {
            if (origin[i] < low[i] || origin[i] > high[i]) return false;
            continue;
        }
        float a = (low[i] - origin[i]) / direction[i], b = (high[i] - origin[i]) / direction[i];
        // A negative direction meets the high face first, hence the sorting of a and b.
        enter = std::fmax(enter, std::fmin(a, b));
        leave = std::fmin(leave, std::fmax(a, b));
    }
    if (enter > leave) return false;
    distance = enter;
    return true;
}

bool Plane::Hit(const Ray& ray, float& along) const {
    float slope = Dot(normal, ray.direction);
    // From height 10 straight down onto the ground the slope is -1 and `along` 10; straight up it
    // is -10, which makes the result false.
    along = std::fabs(slope) < 1e-7f ? 0 : -DistanceTo(ray.origin) / slope;
    return std::fabs(slope) >= 1e-7f && along >= 0;
}
