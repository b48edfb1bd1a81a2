#include "game/core/generic/Any.h"

void Any::Hold(Referable* object) {
    if (!object) return;
    value_ = Ref<Referable>(object);
    type_ = &typeid(*object);
}

bool Any::IsNone() const {
    if (auto* object = std::get_if<Ref<Referable>>(&value_)) return !*object;
    return std::holds_alternative<std::monostate>(value_);
}

bool Any::IsNumber() const {
    return std::holds_alternative<double>(value_) || (std::holds_alternative<int64_t>(value_) && !FindEnum(*type_));
}

std::string Any::Text() const {
    if (auto* flag = std::get_if<bool>(&value_)) return *flag ? "True" : "False";
    if (auto* whole = std::get_if<int64_t>(&value_))
        return FindEnum(*type_) ? EnumText(*type_, *whole) : ToText(*whole);
    if (auto* fraction = std::get_if<double>(&value_))
        return *type_ == typeid(float) ? ToText(float(*fraction)) : ToText(*fraction);
    if (auto* text = std::get_if<std::string>(&value_)) return *text;
    return "";
}

std::string Any::TypeName() const {
    if (std::holds_alternative<std::monostate>(value_)) return "none";
    if (std::holds_alternative<std::string>(value_)) return "text";
    std::string name = ::TypeName(*type_);
    size_t last = name.rfind("::");
    return last == name.npos ? name : name.substr(last + 2);
}
