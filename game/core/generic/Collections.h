/*
 * Stores dictionaries as a list of keys and a list of values, and offers small helpers for
 * lookups, enumerations and random picks. Reading fills the two lists and then rebuilds the map
 * from them; writing goes the other way, on a copy. Code works with the map, and the lists match
 * it only right after one of these two conversions.
 */
#pragma once
#include "game/Game.h"

// Small helpers around lists, dictionaries and enumerations.

// A dictionary that definition assets store as two lists of equal length.
template <class K, class V>
class SerializableDictionary : public Map<K, V> {
public:
    // A change to the map doesn't show here until `OnBeforeSerialize` runs, and a change here
    // doesn't reach the map until `OnAfterDeserialize` does.
    List<K> keys;
    List<V> values;

    virtual void OnBeforeSerialize() {
        keys.Clear();
        values.Clear();
        for (auto& [key, value] : *this) {
            keys.Add(key);
            values.Add(value);
        }
    }
    virtual void OnAfterDeserialize() {
        // Cleared before the check, so lists of unequal length leave an empty dictionary and not
        // the old entries.
        this->Clear();
        if (keys.Count() != values.Count())
            throw Error(
                Format("there are {0} keys and {1} values after deserialization. Make sure that both key and "
                       "value types are serializable.",
                       keys.Count(), values.Count()));
        // Pairs belong together by position. A repeated key makes `Add` throw, with the pairs
        // before it already in the map.
        for (int i = 0; i < keys.Count(); i++) this->Add(keys[i], values[i]);
    }
    virtual ~SerializableDictionary() = default;
};

template <class K, class V>
struct Codec<SerializableDictionary<K, V>> {
    static constexpr FieldKind kind = FieldKind::Other;
    static bool Read(SerializableDictionary<K, V>& value, const Json& json, Reading& reading) {
        if (!json.IsObject()) return false;
        ReadInto(value.keys, json["keys"], reading);
        ReadInto(value.values, json["values"], reading);
        value.OnAfterDeserialize();
        return true;
    }
    static Json Write(const SerializableDictionary<K, V>& value) {
        // Filling the lists changes the object, and `value` is const; its own lists stay as they
        // were.
        auto copy = value;
        copy.OnBeforeSerialize();
        return Json::Object("keys", ToJson(copy.keys), "values", ToJson(copy.values));
    }
    static void Visit(SerializableDictionary<K, V>& value, const RefVisitor& visitor) {
        valueType<Map<K, V>>.Visit(&value, visitor);
    }
};

// One entry of a dictionary that is stored as a list.
template <class K, class V>
struct KVTuple {
    K key{};
    V value{};
};

template <class K, class V>
struct Codec<KVTuple<K, V>> {
    static constexpr FieldKind kind = FieldKind::Record;
    static bool Read(KVTuple<K, V>& entry, const Json& json, Reading& reading) {
        if (!json.IsObject()) return false;
        // A part that the document lacks keeps what the entry had: {"key": 3} sets the key and
        // leaves the value alone.
        if (json.Has("key")) ReadInto(entry.key, json["key"], reading);
        if (json.Has("value")) ReadInto(entry.value, json["value"], reading);
        return true;
    }
    static Json Write(const KVTuple<K, V>& entry) {
        return Json::Object("key", ToJson(entry.key), "value", ToJson(entry.value));
    }
    static void Visit(KVTuple<K, V>& entry, const RefVisitor& visitor) { valueType<V>.Visit(&entry.value, visitor); }
};

struct DictExtensions {
    // Fails on a key that occurs twice.
    template <class Entries>
    static auto GetDictionary(const Entries& list) {
        using Entry = typename Entries::value_type;
        // The types come from the entry's own members, so a list of any struct with a `key` and a
        // `value` will do.
        Map<decltype(Entry::key), decltype(Entry::value)> dictionary;
        for (auto& entry : list) dictionary.Add(entry.key, entry.value);
        return dictionary;
    }
    // K and V are deduced from the dictionary alone. The other two arguments then convert, so a
    // text literal works as the key of a std::string dictionary.
    template <class K, class V>
    static V Value(const Map<K, V>& dict, const std::type_identity_t<K>& key,
                   const std::type_identity_t<V>& defaultValue) {
        return dict.Get(key, defaultValue);
    }
};

// Enumerations whose values are bits.
struct Flags {
    template <class E>
    static bool IsSet(E flags, E flag) {
        // One shared bit is enough: flags 2 and flag 6 give 2, hence true. A flag of 0 is never
        // set.
        return (int(flags) & int(flag)) != 0;
    }
    template <class E>
    static void Set(E& flags, E flag) {
        flags = E(int(flags) | int(flag));
    }
    template <class E>
    static void Unset(E& flags, E flag) {
        // Clears the flag's bits and keeps the rest: 9 without 8 is 1. Bits that weren't set do no
        // harm.
        flags = E(int(flags) & ~int(flag));
    }
};

template <class E>
struct EnumUtility {
    static List<E> GetArray() {  // by their numbers
        auto values = EnumValues<E>();
        // The declared order may differ from the numbers: values declared as 2, 1, 8 come out as
        // 1, 2, 8.
        values.Sort();
        return values;
    }
    static E RandomValue() {
        auto values = GetArray();
        int position = ToInt(std::floor(Random::Shared().Value() * values.Count()));
        // With three values a draw of 0.5 gives position 1. A draw of exactly 1 would give 3, one
        // past the end, so it is held at 2.
        return values[std::min(position, values.Count() - 1)];
    }
};

struct ListExtensions {
    template <class T>
    static const T& Random(const List<T>& list) {
        // The leading `::` is needed, since plain `Random` means this very method here. The list
        // must not be empty.
        return list[::Random::Shared().Range(0, list.Count())];
    }
};
