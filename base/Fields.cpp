/*
 * Reads, writes, copies and visits C++ records field by field from constant tables, and finds
 * types, operations and enum names while running. TypeRegistration chains the entries at start-up,
 * and the first lookup turns the chain into one registry that later lookups share. The record
 * functions handle the base part first, then hand the address of each field to its ValueType,
 * whose functions may come back to them for nested records and list items. A value of the wrong
 * kind is told by the returned false, which ReadRecord turns into an error line.
 */
#include "base/Fields.h"

#include <strings.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <map>
#include <typeindex>
#include <unordered_map>

#include "base/Log.h"
#include "base/PlainRecord.h"

// What the C++ ABI lays down for types, and not every standard library declares.
struct PointerType : std::type_info {
    static constexpr unsigned Declared = 8;  // its target's description is of this one file, and has but the name
    unsigned flags;
    const std::type_info* target;
};
extern "C" void* __dynamic_cast(const void* object, const std::type_info* from, const std::type_info* to, ptrdiff_t);

namespace {
// Null by constant initialisation, before a constructor runs, so registrations in different source
// files may join in any order.
TypeEntry* latest = nullptr;

// byType also holds types known only as a base or by their OPERATIONS. Those have an empty name
// and stay out of types and byName, so they are found by type_info only.
struct Registry {
    std::vector<TypeInfo*> types;  // by name
    std::unordered_map<std::type_index, TypeInfo*> byType;
    std::unordered_map<std::string_view, const std::type_info*> whole;  // by the compiler's name
    std::unordered_map<std::string_view, TypeInfo*> byName;
    std::unordered_map<std::type_index, EnumInfo*> enums;
};

std::string_view LastPart(std::string_view name) {
    size_t colon = name.rfind(':');
    return colon == std::string_view::npos ? name : name.substr(colon + 1);
}

Registry* BuildRegistry() {
    auto* registry = new Registry;
    auto typeOf = [&](const std::type_info& type) {
        TypeInfo*& info = registry->byType[type];
        if (!info) info = new TypeInfo{"", registry->whole[type.name()] = &type};
        return info;
    };
    for (auto* entry = latest; entry; entry = entry->next) {
        if (entry->names) {
            auto* info = registry->enums[*entry->type] = new EnumInfo{entry->name, entry->type, {}};
            for (auto* name = entry->names; name->name; name++) info->names.push_back(*name);
            continue;
        }
        TypeInfo* info = typeOf(*entry->type);
        if (entry->operations) {
            info->operations = entry->operations;
            continue;
        }
        info->name = entry->name;
        info->fields = entry->fields;
        info->make = entry->make;
        info->makeRecord = entry->makeRecord;
        info->flags = entry->flags;
        registry->types.push_back(info);
        for (auto* field = entry->fields; field->name; field++)
            if (field->base) {
                info->base = typeOf(*field->base);
                info->toBase = field->toBase;
            }
        // The root must not become its own base, or the walks along base would never end.
        if (!info->base && entry->root && *entry->root != *entry->type) {
            info->base = typeOf(*entry->root);
            info->toBase = entry->toRoot;
        }
    }
    std::stable_sort(registry->types.begin(), registry->types.end(),
                     [](auto* a, auto* b) { return std::strcmp(a->name, b->name) < 0; });
    // emplace keeps the first, so with "A::Item" and "B::Item" the short name "Item" finds
    // A::Item. The full names are set afterwards and overwrite, so a type called just "Item" wins
    // over both.
    for (auto* info : registry->types) registry->byName.emplace(LastPart(info->name), info);
    for (auto* info : registry->types) registry->byName[info->name] = info;
    return registry;
}

const Registry& TheRegistry() {
    // Built once, by the first lookup. An entry that joins the chain after that isn't found, so
    // nothing should be looked up while global objects are still being constructed.
    static const Registry* registry = BuildRegistry();
    return *registry;
}

// Both tables are indexed by Json's GetKind and must keep its order.
const char* const tokenNames[] = {"None", "Null", "Boolean", "Integer", "Float", "String", "StartArray", "StartObject"};
const char* const kindNames[] = {"none",     "null",   "true or false", "a number",
                                 "a number", "a text", "a list",        "an object"};
}  // namespace

TypeRegistration::TypeRegistration(TypeEntry& entry) {
    entry.next = latest;
    latest = &entry;
}

const TypeInfo* FindType(std::string_view name) {
    auto& names = TheRegistry().byName;
    auto found = names.find(name);
    return found == names.end() ? nullptr : found->second;
}

const TypeInfo* FindType(const std::type_info& type) {
    auto& types = TheRegistry().byType;
    auto found = types.find(type);
    return found == types.end() ? nullptr : found->second;
}

// The language's own check of classes by name, for types that are only known while running.
void* CastTo(const std::type_info& type, const Referable* object) {
    // -1 means no hint where Referable lies within the target class. The result is the address of
    // the target part, which can differ from the object's own under multiple inheritance.
    return object ? __dynamic_cast(object, &typeid(Referable), &type, -1) : nullptr;
}

std::vector<const TypeInfo*> AllTypes() { return {TheRegistry().types.begin(), TheRegistry().types.end()}; }

std::vector<const TypeInfo*> ConcreteTypesBelow(const std::type_info& base) {
    std::vector<const TypeInfo*> found;
    for (auto* info : TheRegistry().types)
        if (info->make && *info->type != base && info->IsBelow(base)) found.push_back(info);
    return found;
}

// The type counts as below itself. The walk follows the registered bases, not the C++ inheritance,
// so it ends at a class without a BASE or root.
bool TypeInfo::IsBelow(const std::type_info& other) const {
    for (auto* info = this; info; info = info->base)
        if (*info->type == other) return true;
    return false;
}

// A class's own fields hide those of its bases. The offset counts from the start of the class that
// declares the field, so a caller with a derived object needs owner to get to that part first.
// owner is left alone when nothing is found.
const FieldInfo* TypeInfo::FindField(std::string_view name, const TypeInfo** owner) const {
    for (auto* info = this; info; info = info->base)
        for (auto* field = info->fields; field && field->name; field++)
            if (!field->base && (name == field->name || name == field->key)) {
                if (owner) *owner = info;
                return field;
            }
    return nullptr;
}

bool ReadRecord(const TypeInfo& type, void* record, const Json& json, Reading& reading) {
    if (!json.IsObject()) return false;
    if (type.base) ReadRecord(*type.base, type.toBase(record), json, reading);
    // The base has already added its keys by now, as they belong to the same record. The set is
    // hidden while the fields are read, so that keys of nested records don't get in, and put back
    // at the end.
    Set<std::string>* present = reading.present;
    reading.present = nullptr;
    for (auto* field = type.fields; field && field->name; field++) {
        if (field->base || !field->stored) continue;
        const Json* found = json.Find(field->key);
        if (!found) continue;
        // A key with null counts as present although its field keeps the default: {"price": null}
        // adds "price" and changes nothing else.
        if (present) present->Add(field->key);
        if (found->IsNull()) continue;
        if (field->type->Read(static_cast<char*>(record) + field->offset, *found, reading)) continue;
        if (reading.errors)
            reading.errors->push_back(reading.place + ": " + type.name + "." + field->name + " can't be " +
                                      (found->IsText() ? found->Write() : kindNames[int(found->GetKind())]));
    }
    reading.present = present;
    return true;
}

// A record of default values; null for a kind that stands in itself, which would never end.
static Json WriteDefaults(const TypeInfo& type) {
    static thread_local std::map<const TypeInfo*, AnyShared> made;  // one of each
    static thread_local std::vector<const TypeInfo*> open;
    // open holds the kinds being written further up. A Node with an empty Shared<Node> next gives
    // {"next": null}: the inner call finds Node in open and stops there.
    if (!type.makeRecord || std::find(open.begin(), open.end(), &type) != open.end()) return nullptr;
    AnyShared& record = made[&type];
    if (!record.Record()) record = type.makeRecord();
    Json json = Json::Object();
    open.push_back(&type);
    WriteRecord(type, record.Record(), json);
    open.pop_back();
    return json;
}

void WriteRecord(const TypeInfo& type, const void* record, Json& json) {
    if (type.base) WriteRecord(*type.base, type.toBase(const_cast<void*>(record)), json);
    for (auto* field = type.fields; field && field->name; field++) {
        if (field->base || !field->stored) continue;
        Json written = field->type->Write(static_cast<const char*>(record) + field->offset);
        if (WholeRecords::Wanted() && written.IsNull() && field->type->kind == FieldKind::Record)
            if (const TypeInfo* missing = FindType(field->type->Type())) written = WriteDefaults(*missing);
        json.Set(field->key, std::move(written));
    }
}

static void Separate(const ValueType& type, void* value);

void CopyRecord(const TypeInfo& type, void* to, const void* from) {
    if (type.base) CopyRecord(*type.base, type.toBase(to), type.toBase(const_cast<void*>(from)));
    for (auto* field = type.fields; field && field->name; field++) {
        if (field->base || !field->stored) continue;
        void* value = static_cast<char*>(to) + field->offset;
        // Copy alone would leave both records holding the same Shared targets; Separate then gives
        // the new one its own. Unstored fields are passed over and keep what the target has.
        field->type->Copy(value, static_cast<const char*>(from) + field->offset);
        Separate(*field->type, value);
    }
}

// Unlike reading, writing and copying, this takes in unstored fields too, since they can hold
// references as well.
void VisitRecord(const TypeInfo& type, void* record, const RefVisitor& visitor) {
    if (type.base) VisitRecord(*type.base, type.toBase(record), visitor);
    for (auto* field = type.fields; field && field->name; field++)
        if (!field->base) field->type->Visit(static_cast<char*>(record) + field->offset, visitor);
}

const OperationInfo* FindOperation(const TypeInfo& type, std::string_view name) {
    for (auto* info = &type; info; info = info->base)
        for (auto* operation = info->operations; operation && operation->name; operation++)
            if (name == operation->name) return operation;
    return nullptr;
}

bool CallOperation(Referable* object, std::string_view name, const CallConstant& constant) {
    if (!object) return false;
    // The object's actual class is looked up, not the one of the pointer. If that class isn't
    // registered, the answer is false even when a base has the operation.
    const TypeInfo* type = FindType(typeid(*object));
    const OperationInfo* operation = type ? FindOperation(*type, name) : nullptr;
    if (operation) operation->call(object, *operation, constant);
    return operation;
}

// The member pointer was cast to Referable when it was described, so self must be an object of the
// class that has the operation. The constant is dropped.
void CallPlain(Referable* self, const OperationInfo& operation, const CallConstant&) { (self->*operation.plain)(); }

const EnumInfo* FindEnum(const std::type_info& type) {
    auto& enums = TheRegistry().enums;
    auto found = enums.find(type);
    return found == enums.end() ? nullptr : found->second;
}

std::string EnumText(const std::type_info& type, int64_t value) {
    if (const EnumInfo* info = FindEnum(type))
        for (auto& name : info->names)
            if (name.value == value) return name.name;
    return std::to_string(value);
}

bool EnumValue(const std::type_info& type, std::string_view text, bool ignoreCase, int64_t& value) {
    if (const EnumInfo* info = FindEnum(type))
        for (auto& name : info->names) {
            // text needn't end with a zero, so strncasecmp gets its length. The lengths are
            // compared first, or "Com" would match "Common".
            bool same = ignoreCase ? std::strlen(name.name) == text.size() &&
                                         strncasecmp(name.name, text.data(), text.size()) == 0
                                   : text == name.name;
            if (same) {
                value = name.value;
                return true;
            }
        }
    Json number(text);
    // INT64_MIN marks a text that is no number, so that value itself can't be given. Writing the
    // number back must yield the same text: "7" passes, "07" doesn't. value is overwritten even
    // when the result is false.
    value = number.Long(INT64_MIN);
    return value != INT64_MIN && std::to_string(value) == text;
}

// ---- Values -------------------------------------------------------------------------------------------------------

const std::type_info& ValueType::Type() const {
    // The ABI describes T* by flags and a pointer to T's description. If T was only declared where
    // the field was listed, that description is a stub, and the full one is found by its name; for
    // an unregistered type the stub is returned.
    auto* known = static_cast<const PointerType*>(pointer);
    if (!(known->flags & PointerType::Declared)) return *known->target;
    auto& whole = TheRegistry().whole;
    auto found = whole.find(known->target->name());
    return found == whole.end() ? *known->target : *found->second;
}

void ValueType::Copy(void* to, const void* from) const {
    if (to == from) return;
    if (item->destroy) {
        // copy builds a new value in the place, so the old one must be destroyed first; copying a
        // value onto itself was ruled out above, as it would destroy its own source.
        item->destroy(to);
        item->copy(to, from);
    } else {
        std::memcpy(to, from, item->size);
    }
}

template <class T>
static T& As(void* value) {
    return *static_cast<T*>(value);
}
template <class T>
static const T& As(const void* value) {
    return *static_cast<const T*>(value);
}

// Whole numbers saturate.
static void SetWhole(void* value, size_t size, bool positive, int64_t number) {
    int bits = int(size) * 8;
    // For a signed byte the range is -128 to 127, so 300 becomes 127; for an unsigned one it is 0
    // to 255, so -5 becomes 0. At 64 bits the limits can't be computed by shifting, and the number
    // is stored as it is.
    if (bits < 64) {
        int64_t low = positive ? 0 : -(int64_t(1) << (bits - 1));
        int64_t high = positive ? (int64_t(1) << bits) - 1 : (int64_t(1) << (bits - 1)) - 1;
        number = number < low ? low : number > high ? high : number;
    }
    std::memcpy(value, &number, size);  // little-endian, like every machine this runs on
}

static int64_t GetWhole(const void* value, size_t size, bool positive) {
    uint64_t number = 0;
    std::memcpy(&number, value, size);
    // Shifting up and back copies the sign bit into the upper bytes: the signed byte 0xFE is moved
    // up by 56 bits and comes back as -2.
    int unused = 64 - int(size) * 8;
    return positive ? int64_t(number) : int64_t(number << unused) >> unused;
}

static bool ReadNumber(const ValueType& type, void* value, const Json& json, Reading& reading) {
    if (type.kind == FieldKind::Real) {
        double missing = std::nan("");
        double number = json.IsNumber() || json.IsText() ? json.Double(missing) : missing;
        if (std::isnan(number)) {
            if (reading.strictFloats)
                throw Error(std::string("Unexpected token type: ") + tokenNames[int(json.GetKind())]);
            return false;
        }
        if (type.item->size == sizeof(float))
            As<float>(value) = float(number);
        else
            As<double>(value) = number;
        return true;
    }
    if (type.kind == FieldKind::Bool) {
        // A JSON value without a truth value returns the default it is given, so true and false
        // come back different and the read is refused.
        if (json.Bool(true) != json.Bool(false)) return false;
        As<bool>(value) = json.Bool();
        return true;
    }
    // The same test with two defaults: "12" gives 12 both times and passes, "abc" gives 0 and 1
    // and fails.
    if (!json.IsNumber() && json.Long(0) != json.Long(1)) return false;
    SetWhole(value, type.item->size, type.positive, json.Long());
    return true;
}

static Json WriteNumber(const ValueType& type, const void* value) {
    if (type.kind == FieldKind::Bool) return As<bool>(value);
    if (type.kind == FieldKind::Whole) return GetWhole(value, type.item->size, type.positive);
    return type.item->size == sizeof(float) ? Json(As<float>(value)) : Json(As<double>(value));
}

static bool ReadText(const ValueType&, void* value, const Json& json, Reading&) {
    if (!json.IsText() && !json.IsNumber() && !json.IsBool()) return false;
    As<std::string>(value) = json.Text();
    return true;
}

static Json WriteText(const ValueType&, const void* value) { return As<std::string>(value); }

static bool ReadJson(const ValueType&, void* value, const Json& json, Reading&) {
    As<Json>(value) = json;
    return true;
}

static Json WriteJson(const ValueType&, const void* value) { return As<Json>(value); }

static bool ReadEnum(const ValueType& type, void* value, const Json& json, Reading&) {
    int64_t number = json.Long();
    // A number is taken even if no name has it. A text goes through EnumValue, which replaces
    // number; value is written only after either succeeded.
    if (!json.IsNumber() && !(json.IsText() && EnumValue(type.Type(), json.RawText(), true, number))) return false;
    std::memcpy(value, &number, type.item->size);
    return true;
}

static Json WriteEnum(const ValueType& type, const void* value) {
    return GetWhole(value, type.item->size, type.positive);
}

static const TypeInfo& RecordOf(const ValueType& type) {
    if (const TypeInfo* record = FindType(type.Type())) return *record;
    throw Error("no FIELDS of " + TypeName(type.Type()));
}

static bool ReadRecordValue(const ValueType& type, void* value, const Json& json, Reading& reading) {
    return ReadRecord(RecordOf(type), value, json, reading);
}

static Json WriteRecordValue(const ValueType& type, const void* value) {
    Json json = Json::Object();
    WriteRecord(RecordOf(type), value, json);
    return json;
}

static void VisitRecordValue(const ValueType& type, void* value, const RefVisitor& visitor) {
    if (const TypeInfo* record = FindType(type.Type())) VisitRecord(*record, value, visitor);
}

static bool ReadShared(const ValueType& type, void* value, const Json& json, Reading& reading) {
    const TypeInfo& record = RecordOf(type);
    if (!record.makeRecord || !json.IsObject()) return false;
    // Fill the record that is there, so that its defaults and its other holders stay.
    auto& holder = As<AnyShared>(value);
    AnyShared filled = holder.Record() ? holder : record.makeRecord();
    ReadRecord(record, filled.Record(), json, reading);
    // A newly made record is put in place only after reading, so an exception leaves an empty
    // holder empty.
    holder = filled;
    return true;
}

static Json WriteShared(const ValueType& type, const void* value) {
    void* record = As<AnyShared>(value).Record();
    return record ? WriteRecordValue(type, record) : Json(nullptr);
}

static void VisitShared(const ValueType& type, void* value, const RefVisitor& visitor) {
    if (void* record = As<AnyShared>(value).Record()) VisitRecordValue(type, record, visitor);
}

// A copy gets records and documents of its own: what it changes must not show in the sample.
static void Separate(const ValueType& type, void* value) {
    if (type.functions == &jsonValues) {
        As<Json>(value) = As<Json>(value).Copy();
    } else if (type.functions == &sharedValues) {
        auto& record = As<AnyShared>(value);
        const TypeInfo* info = record.Record() ? FindType(type.Type()) : nullptr;
        if (!info || !info->makeRecord) return;
        AnyShared own = info->makeRecord();
        CopyRecord(*info, own.Record(), record.Record());
        record = std::move(own);
    } else if (type.functions == &listValues) {
        auto& list = As<AnyList>(value);
        for (int i = 0; i < list.Count(); i++) Separate(*type.element, list.ItemAt(i));
    }
}

static bool ReadReference(const ValueType& type, void* value, const Json& json, Reading& reading) {
    if (!reading.resolve) return false;
    Referable* found = reading.resolve(json, type.Type());
    void* target = CastTo(type.Type(), found);
    // An object of another class is refused and the field keeps its target. If nothing was found,
    // the reference is emptied and the read succeeds.
    if (found && !target) return false;
    As<AnyRef>(value) = AnyRef(found, target);
    return true;
}

// References aren't written: ReadRecord skips the null, so reading the result back leaves the
// reference that is there alone.
static Json WriteReference(const ValueType&, const void*) { return nullptr; }

static void VisitReference(const ValueType& type, void* value, const RefVisitor& visitor) {
    Referable* object = As<AnyRef>(value).AsReferable();
    if (!object) return;
    // The visitor's answer is checked against the field's type; null or an object of another class
    // empties the reference.
    object = visitor(object);
    void* target = CastTo(type.Type(), object);
    As<AnyRef>(value) = target ? AnyRef(object, target) : AnyRef();
}

static bool ReadList(const ValueType& type, void* value, const Json& json, Reading& reading) {
    if (!json.IsList()) return false;
    auto& list = As<AnyList>(value);
    // The new list is built aside and replaces the old one at the end, so an exception in between
    // leaves the old one whole.
    AnyList items(list.Items());
    items.Reserve(json.Count());
    for (auto& entry : json.Items()) {
        void* item = items.AddEmpty();
        // A null or unreadable entry keeps its place as an empty item, so [1, null, "abc"] gives a
        // List<int> three items, and no error line is added for the last two.
        if (!entry.IsNull()) type.element->Read(item, entry, reading);
    }
    list = std::move(items);
    return true;
}

static Json WriteList(const ValueType& type, const void* value) {
    Json json = Json::List();
    auto& list = As<AnyList>(value);
    for (int i = 0; i < list.Count(); i++) json.Add(type.element->Write(list.ItemAt(i)));
    return json;
}

static void VisitList(const ValueType& type, void* value, const RefVisitor& visitor) {
    auto& list = As<AnyList>(value);
    for (int i = 0; i < list.Count(); i++) type.element->Visit(list.ItemAt(i), visitor);
}

const ItemType listItem{sizeof(AnyList), nullptr, ItemFunctions<AnyList>::Copy, nullptr,
                        ItemFunctions<AnyList>::Destroy};
// Separate tells kinds apart by the addresses of these sets, so two kinds that are copied
// differently must not share one.
const ValueType::Functions numberValues{ReadNumber, WriteNumber, nullptr};
const ValueType::Functions textValues{ReadText, WriteText, nullptr};
const ValueType::Functions jsonValues{ReadJson, WriteJson, nullptr};
const ValueType::Functions enumValues{ReadEnum, WriteEnum, nullptr};
const ValueType::Functions recordValues{ReadRecordValue, WriteRecordValue, VisitRecordValue};
const ValueType::Functions sharedValues{ReadShared, WriteShared, VisitShared};
const ValueType::Functions referenceValues{ReadReference, WriteReference, VisitReference};
const ValueType::Functions listValues{ReadList, WriteList, VisitList};
