#pragma once
#include <cstdint>
#include <functional>
#include <initializer_list>
#include <iterator>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "base/Error.h"

template <class T>
class Ref;
template <class T>
class Shared;

// How keys are hashed and compared. Hashes only find entries; they decide no order.
template <class K>
struct KeyRule {
    static size_t Hash(const K& key) { return std::hash<K>()(key); }
    static bool Same(const K& a, const K& b) { return a == b; }
};
template <>
struct KeyRule<std::string> {
    static size_t Hash(std::string_view key) { return std::hash<std::string_view>()(key); }
    static bool Same(std::string_view a, std::string_view b) { return a == b; }
};
template <class T>
struct KeyRule<Ref<T>> {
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
        return KeyRule<A>::Hash(key.first) * 31 + KeyRule<B>::Hash(key.second);
    }
    static bool Same(const std::pair<A, B>& a, const std::pair<A, B>& b) { return a == b; }
};

// The shared ground of Map and Set: entries stand in insertion order, and a new entry takes the place that was freed
// last. Clearing forgets the free places. Walking goes by place, so entries may come and go meanwhile.
template <class K, class Entry>
class HashPlaces {
public:
    int Count() const { return int(slots_.size()) - free_; }
    bool Empty() const { return Count() == 0; }
    template <class Key>
    bool Contains(const Key& key) const {
        return FindPlace(key) >= 0;
    }
    template <class Key>
    bool Remove(const Key& key) {
        if (buckets_.empty()) return false;
        int* link = &buckets_[BucketOf(KeyRule<K>::Hash(key))];
        while (*link >= 0) {
            Slot& slot = slots_[*link];
            if (KeyRule<K>::Same(KeyOf(slot.entry), key)) {
                int place = *link;
                *link = slot.next;
                slot.next = -2 - firstFree_;  // free places form a chain of their own
                firstFree_ = place + 1;
                free_++;
                slot.entry = Entry();
                return true;
            }
            link = &slot.next;
        }
        return false;
    }
    void Clear() {
        slots_.clear();
        buckets_.clear();
        firstFree_ = free_ = 0;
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
        Value& operator*() const { return owner_->slots_[place_].entry; }
        Value* operator->() const { return &owner_->slots_[place_].entry; }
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
        int Place() const { return place_ < int(owner_->slots_.size()) ? place_ : INT32_MAX; }
        void Skip() {
            while (place_ < int(owner_->slots_.size()) && owner_->slots_[place_].next < -1) place_++;
        }
        Owner* owner_ = nullptr;
        int place_ = 0;
    };
    auto begin() { return Walker<HashPlaces, Entry>(this, 0); }
    auto end() { return Walker<HashPlaces, Entry>(this, INT32_MAX); }
    auto begin() const { return Walker<const HashPlaces, const Entry>(this, 0); }
    auto end() const { return Walker<const HashPlaces, const Entry>(this, INT32_MAX); }

protected:
    struct Slot {
        Entry entry{};
        int next = -1;  // the next place of the same bucket, -1 for none, below that: a free place
    };

    template <class Key>
    int FindPlace(const Key& key) const {
        if (buckets_.empty()) return -1;
        for (int place = buckets_[BucketOf(KeyRule<K>::Hash(key))]; place >= 0; place = slots_[place].next)
            if (KeyRule<K>::Same(KeyOf(slots_[place].entry), key)) return place;
        return -1;
    }
    Entry& AddEntry(Entry entry) {
        size_t hash = KeyRule<K>::Hash(KeyOf(entry));
        int place = firstFree_ - 1;
        if (place >= 0) {
            firstFree_ = -(slots_[place].next + 2);
            free_--;
        } else {
            place = int(slots_.size());
            if (slots_.size() >= buckets_.size()) Rehash();
            slots_.emplace_back();
        }
        int& bucket = buckets_[BucketOf(hash)];
        Slot& slot = slots_[place];
        slot.entry = std::move(entry);
        slot.next = bucket;
        bucket = place;
        return slot.entry;
    }

    std::vector<Slot> slots_;

private:
    static const K& KeyOf(const Entry& entry) {
        if constexpr (std::is_same_v<K, Entry>)
            return entry;
        else
            return entry.key;
    }
    size_t BucketOf(size_t hash) const { return ((hash * 0x9E3779B97F4A7C15ull) >> 32) & (buckets_.size() - 1); }
    void Rehash() {  // only while no place is free
        buckets_.assign(buckets_.empty() ? 8 : buckets_.size() * 2, -1);
        for (int place = 0; place < int(slots_.size()); place++) {
            int& bucket = buckets_[BucketOf(KeyRule<K>::Hash(KeyOf(slots_[place].entry)))];
            slots_[place].next = bucket;
            bucket = place;
        }
    }

    std::vector<int> buckets_;
    int firstFree_ = 0;  // place + 1, 0 for none
    int free_ = 0;
};

template <class K, class V>
struct MapEntry {
    K key{};
    V value{};
};

// `for (auto& [key, value] : map)` walks in insertion order.
template <class K, class V>
class Map : public HashPlaces<K, MapEntry<K, V>> {
public:
    using Entry = MapEntry<K, V>;
    Map() = default;
    Map(std::initializer_list<Entry> entries) {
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
        if (V* known = Find(key)) return *known = std::move(value);
        return this->AddEntry({std::move(key), std::move(value)}).value;
    }
    template <class Key>
    V* Find(const Key& key) {
        int place = this->FindPlace(key);
        return place < 0 ? nullptr : &this->slots_[place].entry.value;
    }
    template <class Key>
    const V* Find(const Key& key) const {
        int place = this->FindPlace(key);
        return place < 0 ? nullptr : &this->slots_[place].entry.value;
    }
    template <class Key>
    V& operator[](const Key& key) {
        V* value = Find(key);
        if (!value) throw NoneError("the key isn't there");
        return *value;
    }
    template <class Key>
    const V& operator[](const Key& key) const {
        return const_cast<Map&>(*this)[key];
    }
    template <class Key>
    V Get(const Key& key, V fallback = V()) const {
        const V* value = Find(key);
        return value ? *value : fallback;
    }
    // The value of the key, made first where it is missing.
    V& Need(K key) {
        if (V* known = Find(key)) return *known;
        return this->AddEntry({std::move(key), V()}).value;
    }
};

template <class T>
class Set : public HashPlaces<T, T> {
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
