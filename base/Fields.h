#pragma once
#include <cstddef>
#include <functional>
#include <string>
#include <string_view>
#include <type_traits>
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
// what is unknown. BASE stands first and its fields are read and written first. Reading or writing a record that has no
// FIELDS fails.

// How one reading is done, and what it found.
struct Reading {
    bool strictFloats = false;                   // a float that is neither number nor numeric text fails
    std::vector<std::string>* errors = nullptr;  // one line for each value of the wrong kind
    Set<std::string>* present = nullptr;         // the keys of the outermost record that were there
    std::string place;
    // Finds what a reference's text names; `wanted` is the exact type of the field's target.
    std::function<Referable*(const Json& value, const std::type_info& wanted)> resolve;
};

// Sees every reference that a value holds and may exchange its target.
using RefVisitor = std::function<Referable*(Referable*)>;

enum class FieldKind : uint8_t { Bool, Whole, Real, Text, Enum, Record, List, Map, Json, Reference, Other };

// What reading, writing and copying know of one C++ type. All of it is constant, and one set of functions serves all
// lists, all references and so on, so that a field costs next to nothing to compile.
struct ValueType {
    struct Functions {
        bool (*read)(const ValueType& type, void* value, const Json& json, Reading& reading);
        Json (*write)(const ValueType& type, const void* value);
        void (*visit)(const ValueType& type, void* value, const RefVisitor& visitor);  // null: holds no references
    };

    FieldKind kind;
    const std::type_info* pointer;  // typeid(T*), since T may only be declared
    const Functions* functions;
    const ItemType* item;
    const ValueType* element = nullptr;  // of lists
    bool positive = false;               // an unsigned number

    const std::type_info& Type() const;  // of a reference its target, of a shared record the record
    bool Read(void* value, const Json& json, Reading& reading) const {  // false: the wrong kind, nothing changed
        return functions->read(*this, value, json, reading);
    }
    Json Write(const void* value) const { return functions->write(*this, value); }
    void Copy(void* to, const void* from) const;
    void Visit(void* value, const RefVisitor& visitor) const {
        if (functions->visit) functions->visit(*this, value, visitor);
    }
};

struct FieldInfo {
    const char* name = nullptr;
    const char* key = nullptr;
    size_t offset = 0;
    const ValueType* type = nullptr;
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
    void (*call)(Referable* self, const OperationInfo& operation, const CallConstant& constant) = nullptr;
    void (Referable::*plain)() = nullptr;  // the operation itself when it takes and gives nothing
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
    // One for what a Ref can point at, one for all else; null: abstract or without a plain constructor.
    Referable* (*make)() = nullptr;
    AnyShared (*makeRecord)() = nullptr;
    uint8_t flags = 0;  // see TypeTraits

    bool IsBelow(const std::type_info& other) const;
    const FieldInfo* FindField(std::string_view name, const TypeInfo** owner = nullptr) const;
};

const TypeInfo* FindType(std::string_view name);  // the full name, or its last part
const TypeInfo* FindType(const std::type_info& type);
std::vector<const TypeInfo*> AllTypes();  // by name
std::vector<const TypeInfo*> ConcreteTypesBelow(const std::type_info& base);
// The object as that type, for which it need not be registered; null when it isn't one.
void* CastTo(const std::type_info& type, const Referable* object);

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
requires std::is_enum_v<E> std::string ToText(E value) { return EnumText(typeid(E), int64_t(value)); }
template <class E>
requires std::is_enum_v<E>
bool TryParse(std::string_view text, E& value, bool ignoreCase = false) {
    int64_t number;
    if (!EnumValue(typeid(E), text, ignoreCase, number)) return false;
    value = E(number);
    return true;
}
template <class E>
requires std::is_enum_v<E> List<E> EnumValues() {
    List<E> values;
    if (const EnumInfo* info = FindEnum(typeid(E)))
        for (auto& name : info->names) values.Add(E(name.value));
    return values;
}

// ---- How each kind of value is read and written -------------------------------------------------------------------

extern const ItemType listItem;
extern const ValueType::Functions numberValues, textValues, jsonValues, enumValues, recordValues, sharedValues,
    referenceValues, listValues;

// Gives a type a form of its own in JSON: `kind`, and static Read, Write and Visit.
template <class T>
struct Codec;
template <class T>
concept HasCodec = requires {
    Codec<T>::kind;
};

template <class T>
struct CodecFunctions {
    static bool Read(const ValueType&, void* value, const Json& json, Reading& reading);
    static Json Write(const ValueType&, const void* value);
    static void Visit(const ValueType&, void* value, const RefVisitor& visitor);
    static constexpr ValueType::Functions all{Read, Write, Visit};
};
template <class T>
bool CodecFunctions<T>::Read(const ValueType&, void* value, const Json& json, Reading& reading) {
    return Codec<T>::Read(*static_cast<T*>(value), json, reading);
}
template <class T>
Json CodecFunctions<T>::Write(const ValueType&, const void* value) {
    return Codec<T>::Write(*static_cast<const T*>(value));
}
template <class T>
void CodecFunctions<T>::Visit(const ValueType&, void* value, const RefVisitor& visitor) {
    Codec<T>::Visit(*static_cast<T*>(value), visitor);
}

template <class T>
inline constexpr ValueType valueType{FieldKind::Record, &typeid(T*), &recordValues, &itemType<T>};
template <HasCodec T>
inline constexpr ValueType valueType<T>{Codec<T>::kind, &typeid(T*), &CodecFunctions<T>::all, &itemType<T>};
template <class T>
requires std::is_enum_v<T>
inline constexpr ValueType valueType<T>{FieldKind::Enum, &typeid(T*), &enumValues,
                                        &itemType<T>,    nullptr,     std::is_unsigned_v<std::underlying_type_t<T>>};
template <class T>
requires std::is_floating_point_v<T>
inline constexpr ValueType valueType<T>{FieldKind::Real, &typeid(T*), &numberValues, &itemType<T>};
template <class T>
requires std::is_integral_v<T>
inline constexpr ValueType valueType<T>{FieldKind::Whole, &typeid(T*), &numberValues,
                                        &itemType<T>,     nullptr,     std::is_unsigned_v<T>};
template <>
inline constexpr ValueType valueType<bool>{FieldKind::Bool, &typeid(bool*), &numberValues, &itemType<bool>};
template <>
inline constexpr ValueType valueType<std::string>{FieldKind::Text, &typeid(std::string*), &textValues,
                                                  &itemType<std::string>};
template <>
inline constexpr ValueType valueType<Json>{FieldKind::Json, &typeid(Json*), &jsonValues, &itemType<Json>};
template <class T>
inline constexpr ValueType valueType<Ref<T>>{FieldKind::Reference, &typeid(T*), &referenceValues, &refItem};
template <class T>
inline constexpr ValueType valueType<Shared<T>>{FieldKind::Record, &typeid(T*), &sharedValues, &sharedItem};
template <class T>
inline constexpr ValueType valueType<List<T>>{FieldKind::List, &typeid(AnyList*), &listValues, &listItem,
                                              &valueType<T>};

// ---- Values from and to JSON --------------------------------------------------------------------------------------

// Fills the value; false when the JSON isn't of its kind.
template <class T>
bool ReadInto(T& value, const Json& json, Reading& reading) {
    return valueType<T>.Read(&value, json, reading);
}
template <class T>
bool ReadInto(T& value, const Json& json) {
    Reading reading;
    return ReadInto(value, json, reading);
}
template <class T>
T FromJson(const Json& json) {
    T value{};
    ReadInto(value, json);
    return value;
}
template <class T>
Json ToJson(const T& value) {
    return valueType<T>.Write(&value);
}
// A list on top is read as {"items": [...]}.
inline Json WrapItems(const Json& json) { return json.IsList() ? Json::Object("items", json) : json; }

template <class T>
struct Codec<Set<T>> {
    static constexpr FieldKind kind = FieldKind::List;
    static bool Read(Set<T>& value, const Json& json, Reading& reading) {
        List<T> items;
        if (!ReadInto(items, json, reading)) return false;
        value.Clear();
        for (auto& item : items) value.Add(item);
        return true;
    }
    static Json Write(const Set<T>& value) {
        Json json = Json::List();
        for (auto& item : value) json.Add(ToJson(item));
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
            if (!ReadInto(key, Json(member.key), reading)) continue;
            ReadInto(entry, member.value, reading);
            entries.Set(std::move(key), std::move(entry));
        }
        value = std::move(entries);
        return true;
    }
    static Json Write(const Map<K, V>& value) {
        Json json = Json::Object();
        for (auto& [key, entry] : value) json.Add(ToJson(key).Text(), ToJson(entry));
        return json;
    }
    static void Visit(Map<K, V>& value, const RefVisitor& visitor) {
        for (auto& [key, entry] : value) valueType<V>.Visit(&entry, visitor);
    }
};

// ---- What the macros are made of ----------------------------------------------------------------------------------

// What one macro tells. It joins a chain at start-up and costs nothing until a type is looked up.
struct TypeEntry {
    const char* name;
    const std::type_info* type;
    const FieldInfo* fields = nullptr;
    const OperationInfo* operations = nullptr;
    const EnumName* names = nullptr;
    Referable* (*make)() = nullptr;
    AnyShared (*makeRecord)() = nullptr;
    const std::type_info* root = nullptr;  // the base of a type that names none
    void* (*toRoot)(void*) = nullptr;
    uint8_t flags = 0;
    TypeEntry* next = nullptr;
};
struct TypeRegistration {
    explicit TypeRegistration(TypeEntry& entry);
};

template <class Self, class Base>
void* ToBase(void* self) {
    static_assert(std::is_base_of_v<Base, Self>);
    return static_cast<Base*>(static_cast<Self*>(self));
}

template <class T>
constexpr TypeEntry DescribeType(const char* name, const FieldInfo* fields) {
    TypeEntry entry{name, &typeid(T), fields};
    entry.flags = TypeTraits<T>::flags;
    if constexpr (requires { typename TypeTraits<T>::Root; }) {
        entry.root = &typeid(typename TypeTraits<T>::Root);
        entry.toRoot = ToBase<T, typename TypeTraits<T>::Root>;
    }
    if constexpr (!std::is_abstract_v<T> && std::is_default_constructible_v<T>) {
        if constexpr (std::is_base_of_v<Referable, T>)
            entry.make = []() -> Referable* { return new T(); };
        else
            entry.makeRecord = []() -> AnyShared { return New<T>(); };
    }
    return entry;
}
template <class T>
constexpr TypeEntry DescribeType(const char* name, const OperationInfo* operations) {
    static_assert(std::is_base_of_v<Referable, T>, "only what a Ref can point at is called by name");
    return {name, &typeid(T), nullptr, operations};
}
template <class T>
constexpr TypeEntry DescribeType(const char* name, const EnumName* names) {
    return {name, &typeid(T), nullptr, nullptr, names};
}

void CallPlain(Referable* self, const OperationInfo& operation, const CallConstant& constant);

template <class T>
struct ConstantReader {
    static T Read(const CallConstant& constant) { return FromJson<T>(constant.value); }
};
template <class T>
struct ConstantReader<T*> {
    static T* Read(const CallConstant& constant) { return As<T>(constant.object); }
};
template <class T>
struct ConstantReader<Ptr<T>> : ConstantReader<T*> {};
template <class Self, auto operation>
struct OperationCaller {
    template <class Class, class Result, class... Args>
    static void CallAs(Result (Class::*)(Args...), Self* self, const CallConstant& constant) {
        static_assert(sizeof...(Args) <= 1, "content hands over one constant at most");
        (self->*operation)(ConstantReader<std::remove_cvref_t<Args>>::Read(constant)...);
    }
    static void Call(Referable* self, const OperationInfo&, const CallConstant& constant) {
        CallAs(operation, static_cast<Self*>(self), constant);
    }
};
template <class Self, auto operation>
constexpr OperationInfo DescribeOperation(const char* name) {
    if constexpr (requires { static_cast<void (Referable::*)()>(operation); })
        return {name, CallPlain, static_cast<void (Referable::*)()>(operation)};
    else
        return {name, OperationCaller<Self, operation>::Call};
}

#define FIELD_ITEM(item) FIELD_PICK(FIELD_TAG_##item, FIELD_NAMED(item, #item, true)),
#define FIELD_PICK(...) FIELD_SECOND(__VA_ARGS__)
#define FIELD_SECOND(first, second, ...) second
#define FIELD_NAMED(member, key, stored) \
    (FieldInfo{#member, key, offsetof(Self, member), &valueType<decltype(Self::member)>, stored})
#define FIELD_TAG_BASE(Parent) ~, (FieldInfo{"", "", 0, nullptr, true, &typeid(Parent), ToBase<Self, Parent>})
#define FIELD_TAG_KEY(member, key) ~, FIELD_NAMED(member, key, true)
#define FIELD_TAG_UNSTORED(member) ~, FIELD_NAMED(member, #member, false)
#define OPERATION_ITEM(operation) DescribeOperation<Self, &Self::operation>(#operation),
#define ENUM_ITEM(value) EnumName{#value, int64_t(Self::value)},

#define TYPE_LIST(id, Type, Info, ITEM, ...)                                       \
    namespace {                                                                    \
    struct id {                                                                    \
        using Self = Type;                                                         \
        static constexpr Info list[] = {FOR_EACH(ITEM, __VA_ARGS__) Info{}};       \
        static inline constinit TypeEntry entry = DescribeType<Type>(#Type, list); \
    };                                                                             \
    const TypeRegistration JOIN_NAMES(id, _joined)(id::entry);                     \
    }

#define FIELDS(Type, ...) TYPE_LIST(JOIN_NAMES(fields_, __COUNTER__), Type, FieldInfo, FIELD_ITEM, __VA_ARGS__)
#define OPERATIONS(Type, ...) \
    TYPE_LIST(JOIN_NAMES(operations_, __COUNTER__), Type, OperationInfo, OPERATION_ITEM, __VA_ARGS__)
#define ENUM(Type, ...) TYPE_LIST(JOIN_NAMES(names_, __COUNTER__), Type, EnumName, ENUM_ITEM, __VA_ARGS__)
