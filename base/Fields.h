#pragma once
#include <cstddef>
#include <functional>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeindex>
#include <typeinfo>
#include <vector>

#include "base/ForEach.h"
#include "base/Json.h"
#include "base/List.h"
#include "base/Map.h"
#include "base/Ref.h"
#include "base/Shared.h"

// Fields and operations by name. In the .cpp of a record or component, at namespace scope:
//
//     FIELDS(BarracksView, BASE(UIView), title, rows, KEY(price, "market_price"), UNSTORED(lastIndex))
//     OPERATIONS(BarracksView, OnTrain, OnTab)
//     ENUM(Rarity, Common, Rare, Epic)
//
// One list serves messages, configuration, content, stored settings, templates and copying. The listed members are
// public. Reading fills what is there, keeps the default for what is missing, null or of the wrong kind, and ignores
// what is unknown. BASE stands first and its fields are read and written first.

// How one reading is done, and what it found.
struct Reading {
    bool strictFloats = false;               // a float that is neither number nor numeric text fails
    std::vector<std::string>* errors = nullptr;  // one line for each value of the wrong kind
    Set<std::string>* present = nullptr;     // the keys of the outermost record that were there
    std::string place;
    // Finds what a reference's text names; `wanted` is the exact type of the field's target.
    std::function<Referable*(const Json& value, const std::type_info& wanted)> resolve;
};

// Sees every reference that a value holds and may exchange its target.
using RefVisitor = std::function<Referable*(Referable*)>;

enum class FieldKind : uint8_t { Bool, Whole, Real, Text, Enum, Record, List, Map, Json, Reference, Other };

// What reading, writing and copying know of one C++ type.
struct ValueType {
    FieldKind kind;
    const std::type_info* type;                                        // of a reference: its target
    const ValueType* (*element)();                                     // of lists and maps
    bool (*read)(void* value, const Json& json, Reading& reading);     // false: the wrong kind, nothing changed
    Json (*write)(const void* value);
    void (*copy)(void* to, const void* from);
    void (*visit)(void* value, const RefVisitor& visitor);             // null: holds no references
};

struct FieldInfo {
    const char* name = nullptr;
    const char* key = nullptr;
    size_t offset = 0;
    const ValueType* (*type)() = nullptr;
    bool stored = true;
    // Set for the BASE entry only.
    const std::type_info* base = nullptr;
    void* (*toBase)(void*) = nullptr;
};

// The one constant that content hands to an operation.
struct CallConstant {
    Json value;
    Ref<Referable> object;
};

struct OperationInfo {
    const char* name = nullptr;
    const ValueType* (*argument)() = nullptr;  // null: takes none
    void (*call)(void* self, const CallConstant& constant) = nullptr;
};

// What another room wants to know of each registered type; it specialises this for its classes.
template <class T>
struct TypeTraits {
    static constexpr uint8_t flags = 0;
};

struct TypeInfo {
    const char* name;  // as written in the code: "UIView", "Velmo::Building"
    const std::type_info* type;
    const TypeInfo* base = nullptr;
    void* (*toBase)(void*) = nullptr;
    const FieldInfo* fields = nullptr;  // without the base's; ends with a nameless one
    const OperationInfo* operations = nullptr;
    void* (*make)() = nullptr;                     // null: abstract or without a plain constructor
    Referable* (*asObject)(void*) = nullptr;       // of types that a Ref can point at
    void* (*fromObject)(Referable*) = nullptr;     // null when the object isn't one
    uint8_t flags = 0;                             // see TypeTraits

    bool IsBelow(const std::type_info& other) const;
    const FieldInfo* FindField(std::string_view name, const TypeInfo** owner = nullptr) const;
};

const TypeInfo* FindType(std::string_view name);  // the full name, or its last part
const TypeInfo* FindType(const std::type_info& type);
std::vector<const TypeInfo*> ConcreteTypesBelow(const std::type_info& base);

bool ReadRecord(const TypeInfo& type, void* record, const Json& json, Reading& reading);
void WriteRecord(const TypeInfo& type, const void* record, Json& json);
void CopyRecord(const TypeInfo& type, void* to, const void* from);
void VisitRecord(const TypeInfo& type, void* record, const RefVisitor& visitor);
// Calls the operation of that name, the object's own class first, then its bases. False when there is none.
bool CallOperation(Referable* object, std::string_view name, const CallConstant& constant = {});
const OperationInfo* FindOperation(const TypeInfo& type, std::string_view name);

// Enumerations: names exact or ignoring case, or the decimal number; a value without a name is shown as its number.
struct EnumName {
    const char* name;
    int64_t value;
};
struct EnumInfo {
    const char* name;
    const std::type_info* type;
    std::vector<EnumName> names;
};
const EnumInfo* FindEnum(const std::type_info& type);
std::string EnumText(const std::type_info& type, int64_t value);
bool EnumValue(const std::type_info& type, std::string_view text, bool ignoreCase, int64_t& value);

template <class E>
    requires std::is_enum_v<E>
std::string ToText(E value) {
    return EnumText(typeid(E), int64_t(value));
}
template <class E>
    requires std::is_enum_v<E>
bool TryParse(std::string_view text, E& value, bool ignoreCase = false) {
    int64_t number;
    if (!EnumValue(typeid(E), text, ignoreCase, number)) return false;
    value = E(number);
    return true;
}
template <class E>
    requires std::is_enum_v<E>
List<E> EnumValues() {
    List<E> values;
    if (const EnumInfo* info = FindEnum(typeid(E)))
        for (auto& name : info->names) values.Add(E(name.value));
    return values;
}

// ---- How each kind of value is read and written -------------------------------------------------------------------

template <class T>
const ValueType* ValueTypeOf();

template <class T>
struct Codec {  // records, and enumerations
    static constexpr FieldKind kind = std::is_enum_v<T> ? FieldKind::Enum : FieldKind::Record;
    static const TypeInfo* Type() {
        static const TypeInfo* type = FindType(typeid(T));
        return type;
    }
    static bool Read(T& value, const Json& json, Reading& reading) {
        if constexpr (std::is_enum_v<T>) {
            if (json.IsText()) return TryParse(json.RawText(), value, true);
            if (json.IsNumber()) value = T(json.Long());
            return json.IsNumber();
        } else {
            return Type() && ReadRecord(*Type(), &value, json, reading);
        }
    }
    static Json Write(const T& value) {
        if constexpr (std::is_enum_v<T>) {
            return Json(int64_t(value));
        } else {
            Json json = Json::Object();
            if (Type()) WriteRecord(*Type(), &value, json);
            return json;
        }
    }
    static void Visit(T& value, const RefVisitor& visitor) {
        if constexpr (!std::is_enum_v<T>)
            if (Type()) VisitRecord(*Type(), &value, visitor);
    }
};

template <class T>
    requires std::is_arithmetic_v<T>
struct Codec<T> {
    static constexpr FieldKind kind = std::is_same_v<T, bool>      ? FieldKind::Bool
                                      : std::is_floating_point_v<T> ? FieldKind::Real
                                                                    : FieldKind::Whole;
    static bool Read(T& value, const Json& json, Reading& reading) {
        return ReadNumber(&value, json, reading, kind, sizeof(T), std::is_unsigned_v<T>);
    }
    static Json Write(const T& value) { return Json(value); }
    static void Visit(T&, const RefVisitor&) {}

private:
    static bool ReadNumber(void*, const Json&, Reading&, FieldKind, size_t, bool);
};
// The one reader of all numbers: whole numbers saturate.
bool ReadNumberValue(void* value, const Json& json, Reading& reading, FieldKind kind, size_t size, bool positive);
template <class T>
    requires std::is_arithmetic_v<T>
bool Codec<T>::ReadNumber(void* value, const Json& json, Reading& reading, FieldKind kind, size_t size, bool positive) {
    return ReadNumberValue(value, json, reading, kind, size, positive);
}

template <>
struct Codec<std::string> {
    static constexpr FieldKind kind = FieldKind::Text;
    static bool Read(std::string& value, const Json& json, Reading&) {
        if (!json.IsText() && !json.IsNumber() && !json.IsBool()) return false;
        value = json.Text();
        return true;
    }
    static Json Write(const std::string& value) { return Json(value); }
    static void Visit(std::string&, const RefVisitor&) {}
};

template <>
struct Codec<Json> {
    static constexpr FieldKind kind = FieldKind::Json;
    static bool Read(Json& value, const Json& json, Reading&) {
        value = json;
        return true;
    }
    static Json Write(const Json& value) { return value; }
    static void Visit(Json&, const RefVisitor&) {}
};

template <class T>
struct Codec<Shared<T>> {
    static constexpr FieldKind kind = FieldKind::Record;
    static bool Read(Shared<T>& value, const Json& json, Reading& reading) {
        if constexpr (std::is_abstract_v<T> || !std::is_default_constructible_v<T>) {
            return false;
        } else {
            // Fill the record that is there, so that its defaults and its other holders stay.
            Shared<T> record = value ? value : New<T>();
            if (!Codec<T>::Read(*record, json, reading)) return false;
            value = record;
            return true;
        }
    }
    static Json Write(const Shared<T>& value) { return value ? Codec<T>::Write(*value) : Json(nullptr); }
    static void Visit(Shared<T>& value, const RefVisitor& visitor) {
        if (value) Codec<T>::Visit(*value, visitor);
    }
};

template <class T>
struct Codec<List<T>> {
    static constexpr FieldKind kind = FieldKind::List;
    static bool Read(List<T>& value, const Json& json, Reading& reading) {
        if (!json.IsList()) return false;
        List<T> items;
        items.Reserve(json.Count());
        for (auto& entry : json.Items()) {
            T item{};
            if (!entry.IsNull()) Codec<T>::Read(item, entry, reading);
            items.Add(std::move(item));
        }
        value = std::move(items);
        return true;
    }
    static Json Write(const List<T>& value) {
        Json json = Json::List();
        for (auto& item : value) json.Add(Codec<T>::Write(item));
        return json;
    }
    static void Visit(List<T>& value, const RefVisitor& visitor) {
        if constexpr (!std::is_same_v<T, bool>)
            for (auto& item : value) Codec<T>::Visit(item, visitor);
    }
};

template <class T>
struct Codec<Set<T>> {
    static constexpr FieldKind kind = FieldKind::List;
    static bool Read(Set<T>& value, const Json& json, Reading& reading) {
        List<T> items;
        if (!Codec<List<T>>::Read(items, json, reading)) return false;
        value.Clear();
        for (auto& item : items) value.Add(item);
        return true;
    }
    static Json Write(const Set<T>& value) {
        Json json = Json::List();
        for (auto& item : value) json.Add(Codec<T>::Write(item));
        return json;
    }
    static void Visit(Set<T>&, const RefVisitor&) {}
};

template <class K, class V>
struct Codec<Map<K, V>> {
    static constexpr FieldKind kind = FieldKind::Map;
    static bool Read(Map<K, V>& value, const Json& json, Reading& reading) {
        if (!json.IsObject()) return false;
        Map<K, V> entries;
        for (auto& member : json.Members()) {
            K key{};
            V entry{};
            if (!Codec<K>::Read(key, Json(member.key), reading)) continue;
            Codec<V>::Read(entry, member.value, reading);
            entries.Set(std::move(key), std::move(entry));
        }
        value = std::move(entries);
        return true;
    }
    static Json Write(const Map<K, V>& value) {
        Json json = Json::Object();
        for (auto& [key, entry] : value) json.Add(Codec<K>::Write(key).Text(), Codec<V>::Write(entry));
        return json;
    }
    static void Visit(Map<K, V>& value, const RefVisitor& visitor) {
        for (auto& [key, entry] : value) Codec<V>::Visit(entry, visitor);
    }
};

template <class T>
struct Codec<Ref<T>> {
    static constexpr FieldKind kind = FieldKind::Reference;
    static bool Read(Ref<T>& value, const Json& json, Reading& reading) {
        if (!reading.resolve) return false;
        Referable* found = reading.resolve(json, typeid(T));
        auto* target = dynamic_cast<T*>(found);
        if (found && !target) return false;
        value = target;
        return true;
    }
    static Json Write(const Ref<T>&) { return Json(nullptr); }
    static void Visit(Ref<T>& value, const RefVisitor& visitor) {
        if (T* target = value.Get()) value = dynamic_cast<T*>(visitor(target));
    }
};

template <class T>
struct ElementOf {
    static constexpr const ValueType* (*type)() = nullptr;
    using Target = T;
};
template <class T>
struct ElementOf<List<T>> {
    static constexpr const ValueType* (*type)() = &ValueTypeOf<T>;
    using Target = List<T>;
};
template <class K, class V>
struct ElementOf<Map<K, V>> {
    static constexpr const ValueType* (*type)() = &ValueTypeOf<V>;
    using Target = Map<K, V>;
};
template <class T>
struct ElementOf<Ref<T>> {
    static constexpr const ValueType* (*type)() = nullptr;
    using Target = T;
};
template <class T>
struct ElementOf<Shared<T>> {
    static constexpr const ValueType* (*type)() = nullptr;
    using Target = T;
};

template <class T>
const ValueType* ValueTypeOf() {
    static const ValueType type{
        Codec<T>::kind,
        &typeid(typename ElementOf<T>::Target),
        ElementOf<T>::type,
        [](void* value, const Json& json, Reading& reading) { return Codec<T>::Read(*static_cast<T*>(value), json, reading); },
        [](const void* value) { return Codec<T>::Write(*static_cast<const T*>(value)); },
        [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); },
        Codec<T>::kind >= FieldKind::Record && Codec<T>::kind != FieldKind::Json
            ? [](void* value, const RefVisitor& visitor) { Codec<T>::Visit(*static_cast<T*>(value), visitor); }
            : static_cast<void (*)(void*, const RefVisitor&)>(nullptr)};
    return &type;
}

// ---- Records from and to JSON -------------------------------------------------------------------------------------

// Fills the record; false when the JSON isn't of its kind.
template <class T>
bool ReadInto(T& value, const Json& json, Reading reading = {}) {
    return Codec<T>::Read(value, json, reading);
}
template <class T>
T FromJson(const Json& json) {
    T value{};
    ReadInto(value, json);
    return value;
}
template <class T>
Json ToJson(const T& value) {
    return Codec<T>::Write(value);
}
// A list on top is read as {"items": [...]}.
inline Json WrapItems(const Json& json) { return json.IsList() ? Json::Object("items", json) : json; }

// ---- What the macros are made of ----------------------------------------------------------------------------------

// One registration: it joins a chain at start-up and costs nothing until a type is looked up.
struct TypeRegistration {
    TypeRegistration(const char* name, const std::type_info& type, const FieldInfo* fields);
    TypeRegistration(const std::type_info& type, const OperationInfo* operations);
    TypeRegistration(const char* name, const std::type_info& type, std::initializer_list<EnumName> names);
    TypeRegistration(const TypeRegistration&) = delete;  // the chain holds its address

    const char* name;
    const std::type_info* type;
    const FieldInfo* fields = nullptr;
    const OperationInfo* operations = nullptr;
    const std::vector<EnumName>* names = nullptr;
    void* (*make)() = nullptr;
    Referable* (*asObject)(void*) = nullptr;
    void* (*fromObject)(Referable*) = nullptr;
    const std::type_info* root = nullptr;  // the base of a type that names none
    void* (*toRoot)(void*) = nullptr;
    uint8_t flags = 0;
    TypeRegistration* next;
};

template <class T>
struct FieldsRegistration : TypeRegistration {
    FieldsRegistration(const char* name, const FieldInfo* fields) : TypeRegistration(name, typeid(T), fields) {
        flags = TypeTraits<T>::flags;
        if constexpr (requires { typename TypeTraits<T>::Root; }) {
            using Root = typename TypeTraits<T>::Root;
            root = &typeid(Root);
            toRoot = [](void* object) -> void* { return static_cast<Root*>(static_cast<T*>(object)); };
        }
        if constexpr (!std::is_abstract_v<T> && std::is_default_constructible_v<T>)
            make = []() -> void* { return new T(); };
        if constexpr (std::is_convertible_v<T*, Referable*>) {
            asObject = [](void* object) -> Referable* { return static_cast<T*>(object); };
            fromObject = [](Referable* object) -> void* { return dynamic_cast<T*>(object); };
        }
    }
};

template <class Member>
FieldInfo MakeField(const char* name, size_t offset, const char* key = nullptr, bool stored = true) {
    return {name, key ? key : name, offset, &ValueTypeOf<Member>, stored, nullptr, nullptr};
}
template <class Self, class Base>
FieldInfo MakeBase(Self*, Base*) {
    static_assert(std::is_base_of_v<Base, Self>);
    FieldInfo field;
    field.name = "";
    field.base = &typeid(Base);
    field.toBase = [](void* self) -> void* { return static_cast<Base*>(static_cast<Self*>(self)); };
    return field;
}

template <class Self, class Class, class Result, class... Args>
OperationInfo DescribeOperation(const char* name, Result (Class::*)(Args...), void (*call)(void*, const CallConstant&)) {
    static_assert(sizeof...(Args) <= 1, "content hands over one constant at most");
    OperationInfo info{name, nullptr, call};
    if constexpr (sizeof...(Args) == 1) info.argument = &ValueTypeOf<std::remove_cvref_t<std::remove_pointer_t<Args>>...>;
    return info;
}
template <class T>
struct ConstantReader {
    static T Read(const CallConstant& constant) {
        T value{};
        Reading reading;
        Codec<T>::Read(value, constant.value, reading);
        return value;
    }
};
template <class T>
struct ConstantReader<T*> {
    static T* Read(const CallConstant& constant) { return dynamic_cast<T*>(constant.object.Get()); }
};
template <class Self, auto operation>
struct OperationCaller {
    template <class Class, class Result, class... Args>
    static void CallAs(Result (Class::*)(Args...), void* self, const CallConstant& constant) {
        (static_cast<Self*>(self)->*operation)(ConstantReader<std::remove_cvref_t<Args>>::Read(constant)...);
    }
    static void Call(void* self, const CallConstant& constant) { CallAs(operation, self, constant); }
};
template <class Self, auto operation>
OperationInfo MakeOperation(const char* name) {
    return DescribeOperation<Self>(name, operation, &OperationCaller<Self, operation>::Call);
}

#define FIELD_ITEM(item) FIELD_PICK(FIELD_TAG_##item, FIELD_PLAIN(item)),
#define FIELD_PICK(...) FIELD_SECOND(__VA_ARGS__)
#define FIELD_SECOND(first, second, ...) second
#define FIELD_PLAIN(member) (MakeField<decltype(Self::member)>(#member, offsetof(Self, member)))
#define FIELD_TAG_BASE(Parent) ~, (MakeBase((Self*)nullptr, (Parent*)nullptr))
#define FIELD_TAG_KEY(member, key) ~, (MakeField<decltype(Self::member)>(#member, offsetof(Self, member), key))
#define FIELD_TAG_UNSTORED(member) \
    ~, (MakeField<decltype(Self::member)>(#member, offsetof(Self, member), nullptr, false))

#define FIELDS(Type, ...)                                                                             \
    namespace {                                                                                       \
    const FieldsRegistration<Type> JOIN_NAMES(fields_, __COUNTER__)(#Type, [] {                       \
        using Self = Type;                                                                            \
        static const FieldInfo list[] = {FOR_EACH(FIELD_ITEM, __VA_ARGS__) FieldInfo{}};              \
        return list;                                                                                  \
    }());                                                                                             \
    }

#define OPERATION_ITEM(operation) MakeOperation<Self, &Self::operation>(#operation),
#define OPERATIONS(Type, ...)                                                                         \
    namespace {                                                                                       \
    const TypeRegistration JOIN_NAMES(operations_, __COUNTER__)(typeid(Type), [] {                    \
        using Self = Type;                                                                            \
        static const OperationInfo list[] = {FOR_EACH(OPERATION_ITEM, __VA_ARGS__) OperationInfo{}};  \
        return list;                                                                                  \
    }());                                                                                             \
    }

#define ENUM_ITEM(value) EnumName{#value, int64_t(Self::value)},
#define ENUM(Type, ...)                                                                               \
    namespace {                                                                                       \
    const TypeRegistration JOIN_NAMES(names_, __COUNTER__) = [] {                                     \
        using Self = Type;                                                                            \
        return TypeRegistration(#Type, typeid(Type), {FOR_EACH(ENUM_ITEM, __VA_ARGS__)});             \
    }();                                                                                              \
    }
