#pragma once
#include "base/Fields.h"
#include "base/Vector.h"

// Vectors, turns and colours as fields: {"x": 1, "y": 2}, or short [1, 2] and "#FF8800".
bool ReadFloats(float* values, int count, const char* names, const Json& json);
Json WriteFloats(const float* values, int count, const char* names);

template <class T, int count, bool colour>
struct FloatsCodec {
    static constexpr FieldKind kind = FieldKind::Other;
    static constexpr const char* names = colour ? "rgba" : "xyzw";
    static bool Read(T& value, const Json& json, Reading&) {
        if constexpr (colour)
            if (json.IsText()) return Color::TryParse(json.RawText(), value);
        return ReadFloats(reinterpret_cast<float*>(&value), count, names, json);
    }
    static Json Write(const T& value) { return WriteFloats(reinterpret_cast<const float*>(&value), count, names); }
    static void Visit(T&, const RefVisitor&) {}
};

template <>
struct Codec<Vector2> : FloatsCodec<Vector2, 2, false> {};
template <>
struct Codec<Vector3> : FloatsCodec<Vector3, 3, false> {};
template <>
struct Codec<Vector4> : FloatsCodec<Vector4, 4, false> {};
template <>
struct Codec<Color> : FloatsCodec<Color, 4, true> {};

template <>
struct Codec<Quaternion> : FloatsCodec<Quaternion, 4, false> {
    static bool Read(Quaternion& value, const Json& json, Reading& reading) {
        Vector3 degrees;  // three numbers are Euler degrees
        if (json.Count() != 3) return ReadFloats(&value.x, 4, names, json);
        if (!Codec<Vector3>::Read(degrees, json, reading)) return false;
        value = Quaternion::Euler(degrees);
        return true;
    }
};

template <>
struct Codec<Vector2Int> {
    static constexpr FieldKind kind = FieldKind::Other;
    static bool Read(Vector2Int& value, const Json& json, Reading& reading) {
        Vector2 floats{float(value.x), float(value.y)};
        if (!Codec<Vector2>::Read(floats, json, reading)) return false;
        value = {ToInt(floats.x), ToInt(floats.y)};
        return true;
    }
    static Json Write(const Vector2Int& value) { return Json::Object("x", value.x, "y", value.y); }
    static void Visit(Vector2Int&, const RefVisitor&) {}
};
