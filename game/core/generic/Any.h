#pragma once
#include "game/Game.h"

// A value of any kind: a number, a text, a scene object, a record, or none.
//
//     Any value = building;              // any scene object, component or asset
//     value.As<Velmo::Building*>();      // none when it is gone, or something else
//     Any(7).As<float>();                // numbers convert
class Any {
public:
    Any() = default;
    Any(std::nullptr_t) {}
    Any(const char* text) : Any(std::string(text)) {}
    template <class T>
    requires(!std::is_same_v<std::remove_cvref_t<T>, Any>) Any(T value) : type_(&typeid(T)) {
        if constexpr (std::is_same_v<T, bool>)
            SetWhole(Kind::Bool, value);
        else if constexpr (std::is_floating_point_v<T>)
            SetFraction(value);
        else if constexpr (std::is_integral_v<T> || std::is_enum_v<T>)
            SetWhole(Kind::Whole, int64_t(value));
        else if constexpr (std::is_convertible_v<T, std::string>)
            SetText(std::move(value));
        else if constexpr (std::is_convertible_v<T, Referable*>)
            SetObject(static_cast<Referable*>(value));
        else
            SetRecord(New<T>(std::move(value)));
    }
    Any(const Any& other);
    Any& operator=(const Any& other);
    ~Any();

    bool IsNone() const;    // also once the held object is gone
    bool IsNumber() const;  // neither a bool nor an enumeration
    // The value as a T; the fallback when it is none or of another kind.
    template <class T>
    Checked<T> As(T fallback = T()) const {
        if constexpr (std::is_same_v<T, bool>)
            return kind_ == Kind::Bool ? whole_ != 0 : fallback;
        else if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T>)
            return kind_ == Kind::Whole ? T(whole_) : kind_ == Kind::Fraction ? FromFraction<T>() : fallback;
        else if constexpr (std::is_same_v<T, std::string>)
            return kind_ == Kind::Text ? text_ : fallback;
        else if constexpr (std::is_pointer_v<T>)
            return kind_ == Kind::Object ? ::As<std::remove_pointer_t<T>>(object_).Get() : fallback;
        else
            return kind_ == Kind::Record && *type_ == typeid(T) ? *static_cast<T*>(record_.Record()) : fallback;
    }
    std::string Text() const;      // as it would be shown; empty for a none and for records
    std::string TypeName() const;  // without its namespace: "Building", "int"

private:
    enum class Kind : uint8_t { None, Bool, Whole, Fraction, Text, Object, Record };
    template <class T>
    T FromFraction() const {
        if constexpr (std::is_floating_point_v<T>) return T(fraction_);
        return T(ToLong(fraction_));
    }
    void SetWhole(Kind kind, int64_t value);
    void SetFraction(double value);
    void SetText(std::string value);
    void SetObject(Ptr<Referable> object);
    void SetRecord(AnyShared record);

    Kind kind_ = Kind::None;
    int64_t whole_ = 0;
    double fraction_ = 0;
    std::string text_;
    Ref<Referable> object_;
    AnyShared record_;
    const std::type_info* type_ = nullptr;
};
