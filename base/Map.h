/*
 * Hash containers that keep their entries in one list and walk it by place. HashPlaces holds for
 * each place the mixed hash and a link to the next place of its bucket; HashTable keeps the
 * entries at the same places, and Map and Set decide what happens to a key that is there already.
 * A lookup goes from the key's hash to a bucket, follows its links and ends with a comparison of
 * the keys. The links and the entries must stay equally long, so adding and clearing touch both
 * lists.
 */
#pragma once
#include <cstdint>
#include <functional>
#include <initializer_list>
#include <iterator>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>

#include "base/Error.h"
#include "base/List.h"

// How keys are hashed and compared. Hashes only find entries; they decide no order.
template <class K>
struct KeyRule {
    static size_t Hash(const K& key) { return std::hash<K>()(key); }
    static bool Same(const K& a, const K& b) { return a == b; }
};
template <>
struct KeyRule<std::string> {
    // Taking views lets a table with string keys be asked with a literal or a view without
    // building a string.
    static size_t Hash(std::string_view key) { return std::hash<std::string_view>()(key); }
    static bool Same(std::string_view a, std::string_view b) { return a == b; }
};
template <class T>
struct KeyRule<Ref<T>> {
    // Handles are the same key when they lead to the same object; equal contents don't count.
    static size_t Hash(const Ref<T>& key) { return std::hash<const void*>()(key.Identity()); }
    static bool Same(const Ref<T>& a, const Ref<T>& b) { return a.Identity() == b.Identity(); }
};
template <class T>
struct KeyRule<Shared<T>> {
    static size_t Hash(const Shared<T>& key) { return std::hash<const void*>()(key.Get()); }
    static bool Same(const Shared<T>& a, const Shared<T>& b) { return a.Get() == b.Get(); }
};
template <class A, class B>
struct KeyRule<std::pair<A, B>> {
    static size_t Hash(const std::pair<A, B>& key) {
        // The factor makes the order matter: hashes 1 and 2 give 33, swapped they give 63.
        return KeyRule<A>::Hash(key.first) * 31 + KeyRule<B>::Hash(key.second);
    }
    static bool Same(const std::pair<A, B>& a, const std::pair<A, B>& b) { return a == b; }
};

// What every Map and Set does alike, whatever its entries are: which places hold an entry, and which of them to look at
// for a key's hash. Entries stand in insertion order, and a new entry takes the place that was freed last. Clearing
// forgets the free places.
class HashPlaces {
public:
    HashPlaces() = default;
    HashPlaces(const HashPlaces& other) = default;
    HashPlaces(HashPlaces&& other) noexcept;  // leaves an empty one
    HashPlaces& operator=(const HashPlaces& other) = default;
    HashPlaces& operator=(HashPlaces&& other);

    int Count() const { return links_.Count() - free_; }
    bool Empty() const { return Count() == 0; }

protected:
    // The first place where the hash may stand, and the next one; -1 for none.
    int First(size_t hash) const {
        uint32_t mixed = Mix(hash);
        // BucketOf needs at least one bucket, so a table that has none answers first.
        return buckets_.Empty() ? -1 : Fitting(buckets_.Data()[BucketOf(mixed)], mixed);
    }
    int Next(int place) const { return Fitting(links_.Data()[place].next, links_.Data()[place].hash); }
    bool IsFree(int place) const { return links_.Data()[place].next < -1; }

    // After adding A, B and C and removing A, then B, a new D takes B's place, and a walk gives D,
    // C.
    int Take(size_t hash);  // a free place, or the one behind the last
    void Free(int place);
    void Forget();

private:
    // Free places are chained through next as well: -2 ends that chain, and -2 - (p + 1) leads to
    // free place p. When 3 and then 5 are freed, place 3 holds -2 and place 5 holds -6.
    struct Link {
        int next;       // the next place of the same bucket, -1 for none, below that: a free place
        uint32_t hash;  // mixed
    };
    // A bucket holds different hashes, so all 32 bits are compared here. Different keys may still
    // share a hash, which is why FindPlace compares the keys too.
    int Fitting(int place, uint32_t hash) const {
        while (place >= 0 && links_.Data()[place].hash != hash) place = links_.Data()[place].next;
        return place;
    }
    // BucketOf looks at the low bits only. Where std::hash returns an integer as it is, multiples
    // of 8 would all fall into the first of 8 buckets; the upper half of the product spreads them.
    static uint32_t Mix(size_t hash) { return uint32_t((hash * 0x9E3779B97F4A7C15ull) >> 32); }
    // The mask works because the bucket count is a power of two: with 8 buckets, hash 13 goes to
    // 13 & 7 = 5.
    int BucketOf(uint32_t hash) const { return int(hash & uint32_t(buckets_.Count() - 1)); }
    void Rehash();

    List<Link> links_;
    List<int> buckets_;
    int firstFree_ = 0;  // place + 1, 0 for none
    int free_ = 0;
};

// Walking goes by place, so entries may come and go meanwhile.
template <class K, class Entry>
class HashTable : public HashPlaces {
public:
    template <class Key>
    bool Contains(const Key& key) const {
        return FindPlace(key) >= 0;
    }
    template <class Key>
    bool Remove(const Key& key) {
        int place = FindPlace(key);
        if (place < 0) return false;
        Free(place);
        // The list doesn't shrink, so the other entries keep their places. The empty entry
        // releases what the key and value held.
        entries_[place] = Entry();
        return true;
    }
    void Clear() {
        entries_.Clear();
        Forget();
    }

    template <class Owner, class Value>
    class Walker {
    public:
        using iterator_category = std::forward_iterator_tag;
        using value_type = std::remove_const_t<Value>;
        using difference_type = std::ptrdiff_t;
        using pointer = Value*;
        using reference = Value&;

        Walker() = default;
        Walker(Owner* owner, int place) : owner_(owner), place_(place) { Skip(); }
        Value& operator*() const { return owner_->entries_.Data()[place_]; }
        Value* operator->() const { return owner_->entries_.Data() + place_; }
        Walker& operator++() {
            place_++;
            Skip();
            return *this;
        }
        Walker operator++(int) {
            Walker old = *this;
            ++*this;
            return old;
        }
        bool operator==(const Walker& other) const { return Place() == other.Place(); }

    private:
        // Places past the last entry all count as the same end. An end taken before the walk thus
        // stays right while entries are added: those appended are still reached, those that reuse
        // an earlier place are not.
        int Place() const { return place_ < owner_->entries_.Count() ? place_ : INT32_MAX; }
        void Skip() {
            while (place_ < owner_->entries_.Count() && owner_->IsFree(place_)) place_++;
        }
        Owner* owner_ = nullptr;
        int place_ = 0;
    };
    auto begin() { return Walker<HashTable, Entry>(this, 0); }
    auto end() { return Walker<HashTable, Entry>(this, INT32_MAX); }
    auto begin() const { return Walker<const HashTable, const Entry>(this, 0); }
    auto end() const { return Walker<const HashTable, const Entry>(this, INT32_MAX); }

protected:
    template <class Key>
    int FindPlace(const Key& key) const {
        int place = First(KeyRule<K>::Hash(key));
        while (place >= 0 && !KeyRule<K>::Same(KeyOf(entries_.Data()[place]), key)) place = Next(place);
        return place;
    }
    // The caller makes sure that the key is new; a duplicate would get a second entry. The hash is
    // taken before the entry is moved away.
    Entry& AddEntry(Entry entry) {
        int place = Take(KeyRule<K>::Hash(KeyOf(entry)));
        // Take gives either a freed place, whose emptied entry is overwritten, or the one just
        // past the last, for which this list must grow too.
        if (place == entries_.Count()) return entries_.Add(std::move(entry));
        return entries_[place] = std::move(entry);
    }

    List<Entry> entries_;

private:
    static const K& KeyOf(const Entry& entry) {
        if constexpr (std::is_same_v<K, Entry>)
            return entry;
        else
            return entry.key;
    }
};

template <class K, class V>
struct MapEntry {
    K key{};
    V value{};
};

// `for (auto& [key, value] : map)` walks in insertion order.
template <class K, class V>
class Map : public HashTable<K, MapEntry<K, V>> {
public:
    using Entry = MapEntry<K, V>;
    Map() = default;
    Map(std::initializer_list<Entry> entries) {
        // A key that stands twice in the list throws here, while a Set keeps the first and goes
        // on.
        for (auto& entry : entries) Add(entry.key, entry.value);
    }

    V& Add(K key, V value) {
        if (this->Contains(key)) throw Error("the key is there already");
        return this->AddEntry({std::move(key), std::move(value)}).value;
    }
    bool TryAdd(K key, V value) {
        if (this->Contains(key)) return false;
        this->AddEntry({std::move(key), std::move(value)});
        return true;
    }
    V& Set(K key, V value) {
        // A known key stays as it is and keeps its place in the walk; only the value is replaced.
        if (V* known = Find(key)) return *known = std::move(value);
        return this->AddEntry({std::move(key), std::move(value)}).value;
    }
    template <class Key>
    Ptr<V> Find(const Key& key) {
        int place = this->FindPlace(key);
        return place < 0 ? nullptr : &this->entries_.Data()[place].value;
    }
    template <class Key>
    Ptr<const V> Find(const Key& key) const {
        int place = this->FindPlace(key);
        return place < 0 ? nullptr : &this->entries_.Data()[place].value;
    }
    template <class Key>
    V& operator[](const Key& key) {
        V* value = Find(key);
        // Unlike in std::map, brackets add nothing; Need does that.
        if (!value) throw NoneError("the key isn't there");
        return *value;
    }
    template <class Key>
    const V& operator[](const Key& key) const {
        return const_cast<Map&>(*this)[key];
    }
    template <class Key>
    Checked<V> Get(const Key& key, V fallback = V()) const {
        // The result is a copy, so changing it doesn't reach the map.
        if (const V* value = Find(key)) return *value;
        return fallback;
    }
    // The value of the key, made first where it is missing.
    V& Need(K key) {
        if (V* known = Find(key)) return *known;
        // V() starts numbers at 0, so Need(key)++ can count from nothing.
        return this->AddEntry({std::move(key), V()}).value;
    }
};

template <class T>
class Set : public HashTable<T, T> {
public:
    Set() = default;
    Set(std::initializer_list<T> items) {
        for (auto& item : items) Add(item);
    }
    // False when it was there already.
    bool Add(T item) {
        if (this->Contains(item)) return false;
        this->AddEntry(std::move(item));
        return true;
    }
};
