#include "base/Fields.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <map>
#include <strings.h>
#include <unordered_map>

#include "base/Log.h"
#include "base/PlainRecord.h"

namespace {
TypeRegistration* latest = nullptr;

struct Registry {
    std::vector<TypeInfo*> types;  // by name
    std::unordered_map<std::type_index, TypeInfo*> byType;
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
        if (!info) info = new TypeInfo{"", &type};
        return info;
    };
    for (auto* entry = latest; entry; entry = entry->next) {
        if (entry->names) {
            registry->enums[*entry->type] = new EnumInfo{entry->name, entry->type, *entry->names};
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
        info->asObject = entry->asObject;
        info->fromObject = entry->fromObject;
        info->flags = entry->flags;
        registry->types.push_back(info);
        for (auto* field = entry->fields; field->name; field++)
            if (field->base) {
                info->base = typeOf(*field->base);
                info->toBase = field->toBase;
            }
        if (!info->base && entry->root && *entry->root != *entry->type) {
            info->base = typeOf(*entry->root);
            info->toBase = entry->toRoot;
        }
    }
    std::stable_sort(registry->types.begin(), registry->types.end(),
                     [](auto* a, auto* b) { return std::strcmp(a->name, b->name) < 0; });
    for (auto* info : registry->types) registry->byName.emplace(LastPart(info->name), info);
    for (auto* info : registry->types) registry->byName[info->name] = info;
    return registry;
}

const Registry& TheRegistry() {
    static const Registry* registry = BuildRegistry();
    return *registry;
}

const char* const tokenNames[] = {"None", "Null", "Boolean", "Integer", "Float", "String", "StartArray", "StartObject"};
const char* const kindNames[] = {"none", "null", "true or false", "a number", "a number", "a text", "a list", "an object"};
}  // namespace

TypeRegistration::TypeRegistration(const char* name, const std::type_info& type, const FieldInfo* fields)
    : name(name), type(&type), fields(fields), next(latest) {
    latest = this;
}

TypeRegistration::TypeRegistration(const std::type_info& type, const OperationInfo* operations)
    : name(""), type(&type), operations(operations), next(latest) {
    latest = this;
}

TypeRegistration::TypeRegistration(const char* name, const std::type_info& type, std::initializer_list<EnumName> names)
    : name(name), type(&type), names(new std::vector<EnumName>(names)), next(latest) {
    latest = this;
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

std::vector<const TypeInfo*> ConcreteTypesBelow(const std::type_info& base) {
    std::vector<const TypeInfo*> found;
    for (auto* info : TheRegistry().types)
        if (info->make && *info->type != base && info->IsBelow(base)) found.push_back(info);
    return found;
}

bool TypeInfo::IsBelow(const std::type_info& other) const {
    for (auto* info = this; info; info = info->base)
        if (*info->type == other) return true;
    return false;
}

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
    Set<std::string>* present = reading.present;
    reading.present = nullptr;
    for (auto* field = type.fields; field && field->name; field++) {
        if (field->base || !field->stored) continue;
        const Json* found = json.Find(field->key);
        if (!found) continue;
        if (present) present->Add(field->key);
        if (found->IsNull()) continue;
        const ValueType& value = *field->type();
        if (value.read(static_cast<char*>(record) + field->offset, *found, reading)) continue;
        if (reading.errors)
            reading.errors->push_back(reading.place + ": " + type.name + "." + field->name + " can't be " +
                                      kindNames[int(found->GetKind())]);
    }
    reading.present = present;
    return true;
}

// A record of default values; null for a kind that stands in itself, which would never end.
static Json WriteDefaults(const TypeInfo& type) {
    static thread_local std::map<const TypeInfo*, const void*> made;  // one of each, for ever
    static thread_local std::vector<const TypeInfo*> open;
    if (!type.make || std::find(open.begin(), open.end(), &type) != open.end()) return nullptr;
    const void*& record = made[&type];
    if (!record) record = type.make();
    Json json = Json::Object();
    open.push_back(&type);
    WriteRecord(type, record, json);
    open.pop_back();
    return json;
}

void WriteRecord(const TypeInfo& type, const void* record, Json& json) {
    if (type.base) WriteRecord(*type.base, type.toBase(const_cast<void*>(record)), json);
    for (auto* field = type.fields; field && field->name; field++) {
        if (field->base || !field->stored) continue;
        const ValueType& value = *field->type();
        Json written = value.write(static_cast<const char*>(record) + field->offset);
        if (WholeRecords::Wanted() && written.IsNull() && value.kind == FieldKind::Record && value.type)
            if (const TypeInfo* missing = FindType(*value.type)) written = WriteDefaults(*missing);
        json.Set(field->key, std::move(written));
    }
}

void CopyRecord(const TypeInfo& type, void* to, const void* from) {
    if (type.base) CopyRecord(*type.base, type.toBase(to), type.toBase(const_cast<void*>(from)));
    for (auto* field = type.fields; field && field->name; field++)
        if (!field->base && field->stored)
            field->type()->copy(static_cast<char*>(to) + field->offset, static_cast<const char*>(from) + field->offset);
}

void VisitRecord(const TypeInfo& type, void* record, const RefVisitor& visitor) {
    if (type.base) VisitRecord(*type.base, type.toBase(record), visitor);
    for (auto* field = type.fields; field && field->name; field++)
        if (!field->base && field->type()->visit)
            field->type()->visit(static_cast<char*>(record) + field->offset, visitor);
}

const OperationInfo* FindOperation(const TypeInfo& type, std::string_view name) {
    for (auto* info = &type; info; info = info->base)
        for (auto* operation = info->operations; operation && operation->name; operation++)
            if (name == operation->name) return operation;
    return nullptr;
}

bool CallOperation(Referable* object, std::string_view name, const CallConstant& constant) {
    if (!object) return false;
    const TypeInfo* type = FindType(typeid(*object));
    if (!type || !type->fromObject) return false;
    void* self = type->fromObject(object);
    for (auto* info = type; info; info = info->base) {
        for (auto* operation = info->operations; operation && operation->name; operation++)
            if (name == operation->name) {
                operation->call(self, constant);
                return true;
            }
        if (info->base) self = info->toBase(self);
    }
    return false;
}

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
            bool same = ignoreCase ? std::strlen(name.name) == text.size() &&
                                         strncasecmp(name.name, text.data(), text.size()) == 0
                                   : text == name.name;
            if (same) {
                value = name.value;
                return true;
            }
        }
    Json number(text);
    value = number.Long(INT64_MIN);
    return value != INT64_MIN && std::to_string(value) == text;
}

bool ReadNumberValue(void* value, const Json& json, Reading& reading, FieldKind kind, size_t size, bool positive) {
    if (kind == FieldKind::Real) {
        double missing = std::nan("");
        double number = json.IsNumber() || json.IsText() ? json.Double(missing) : missing;
        if (std::isnan(number)) {
            if (reading.strictFloats)
                throw Error(std::string("Unexpected token type: ") + tokenNames[int(json.GetKind())]);
            return false;
        }
        if (size == sizeof(float))
            *static_cast<float*>(value) = float(number);
        else
            *static_cast<double*>(value) = number;
        return true;
    }
    if (kind == FieldKind::Bool) {
        if (json.Bool(true) != json.Bool(false)) return false;
        *static_cast<bool*>(value) = json.Bool();
        return true;
    }
    if (!json.IsNumber() && json.Long(0) != json.Long(1)) return false;
    int64_t number = json.Long();
    int bits = int(size) * 8;
    if (bits < 64) {
        int64_t low = positive ? 0 : -(int64_t(1) << (bits - 1));
        int64_t high = positive ? (int64_t(1) << bits) - 1 : (int64_t(1) << (bits - 1)) - 1;
        number = number < low ? low : number > high ? high : number;
    }
    std::memcpy(value, &number, size);  // little-endian, like every machine this runs on
    return true;
}
