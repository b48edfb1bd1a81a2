/*
 * Keeps a value in the slot of its kind and gives it back as text or as a type name. The
 * constructor notes the type, then a setter fills one slot and sets the kind. Readers go by the
 * kind first and need the type only to tell apart what shares a slot, such as an int and an
 * enumeration.
 */
#include "game/core/generic/Any.h"

Any::Any(const Any& other) = default;
Any& Any::operator=(const Any& other) = default;
Any::~Any() = default;

void Any::SetWhole(Kind kind, int64_t value) {
    kind_ = kind;
    whole_ = value;
}

void Any::SetFraction(double value) {
    kind_ = Kind::Fraction;
    fraction_ = value;
}

void Any::SetText(std::string value) {
    kind_ = Kind::Text;
    text_ = std::move(value);
}

void Any::SetObject(Ptr<Referable> object) {
    // A null pointer leaves the kind at none, so the value reads as empty.
    if (!object) return;
    kind_ = Kind::Object;
    object_ = object;
    // Replaces the pointer's type, noted by the constructor, with the object's real class, also
    // when it came as a pointer to a base.
    type_ = &typeid(*object);
}

void Any::SetRecord(AnyShared record) {
    kind_ = Kind::Record;
    record_ = std::move(record);
}

// The kind stays `Object` after the object's end, so the reference itself has to be asked.
bool Any::IsNone() const { return kind_ == Kind::Object ? !object_ : kind_ == Kind::None; }

bool Any::IsNumber() const { return kind_ == Kind::Fraction || (kind_ == Kind::Whole && !FindEnum(*type_)); }

std::string Any::Text() const {
    switch (kind_) {
        case Kind::Bool:
            return whole_ ? "True" : "False";
        case Kind::Whole:
            return FindEnum(*type_) ? EnumText(*type_, whole_) : ToText(whole_);
        case Kind::Fraction:
            // A float is narrowed again first; as a double, 0.1f would show digits that it never
            // had.
            return *type_ == typeid(float) ? ToText(float(fraction_)) : ToText(fraction_);
        case Kind::Text:
            return text_;
        default:
            return "";
    }
}

std::string Any::TypeName() const {
    // Has to come first: an empty value has no type to look up below.
    if (kind_ == Kind::None) return "none";
    if (kind_ == Kind::Text) return "text";
    std::string name = ::TypeName(*type_);
    size_t last = name.rfind("::");
    return last == name.npos ? name : name.substr(last + 2);
}
