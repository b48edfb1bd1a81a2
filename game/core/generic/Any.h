#pragma once
#include <any>
#include <variant>

#include "game/Game.h"

// A value of any kind: a number, a text, a scene object, a record, or none.
//
//     Any value = building;              // any scene object, component or asset
//     value.As<Velmo::Building*>();      // null when it is gone, or something else
//     Any(7).As<float>();                // numbers convert
class Any {
public:
    Any() = default;
    Any(std::nullptr_t) {}
    Any(const char* text) : Any(std::string(text)) {}
    template <class T>
    requires(!std::is_same_v<std::remove_cvref_t<T>, Any>) Any(T value) : type_(&typeid(T)) {
        if constexpr (std::is_same_v<T, bool>)
            value_ = value;
        else if constexpr (std::is_floating_point_v<T>)
            value_ = double(value);
        else if constexpr (std::is_integral_v<T> || std::is_enum_v<T>)
            value_ = int64_t(value);
        else if constexpr (std::is_convertible_v<T, std::string>)
            value_ = std::string(std::move(value));
        else if constexpr (std::is_convertible_v<T, Referable*>)
            Hold(static_cast<Referable*>(value));
        else
            value_ = std::any(std::move(value));
    }

    bool IsNone() const;    // also once the held object is gone
    bool IsNumber() const;  // neither a bool nor an enumeration
    // The value as a T; the fallback when it is none or of another kind.
    template <class T>
    T As(T fallback = T()) const {
        if constexpr (std::is_same_v<T, bool>) {
            auto* flag = std::get_if<bool>(&value_);
            return flag ? *flag : fallback;
        } else if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T>) {
            if (auto* whole = std::get_if<int64_t>(&value_)) return T(*whole);
            if (auto* fraction = std::get_if<double>(&value_)) {
                if constexpr (std::is_floating_point_v<T>) return T(*fraction);
                return T(ToLong(*fraction));
            }
            return fallback;
        } else if constexpr (std::is_same_v<T, std::string>) {
            auto* text = std::get_if<std::string>(&value_);
            return text ? *text : fallback;
        } else if constexpr (std::is_pointer_v<T>) {
            auto* object = std::get_if<Ref<Referable>>(&value_);
            return object ? dynamic_cast<T>(object->Get()) : fallback;
        } else {
            auto* other = std::get_if<std::any>(&value_);
            auto* match = other ? std::any_cast<T>(other) : nullptr;
            return match ? *match : fallback;
        }
    }
    std::string Text() const;      // as it would be shown; empty for a none and for records
    std::string TypeName() const;  // without its namespace: "Building", "int"

private:
    void Hold(Referable* object);

    std::variant<std::monostate, bool, int64_t, double, std::string, Ref<Referable>, std::any> value_;
    const std::type_info* type_ = nullptr;
};
