#pragma once
#include <algorithm>
#include <initializer_list>
#include <type_traits>
#include <utility>
#include <vector>

#include "base/Error.h"

// A bool that can be pointed at: List<bool> holds these.
struct Flag {
    bool value = false;
    Flag() = default;
    Flag(bool value) : value(value) {}
    operator bool&() { return value; }
    operator const bool&() const { return value; }
};

// A vector whose index is checked: a wrong one throws NoneError. Sorting is always stable.
// Who adds while walking walks by index and reads Count() anew.
template <class T>
class List {
public:
    using Item = std::conditional_t<std::is_same_v<T, bool>, Flag, T>;
    using value_type = T;

    List() = default;
    List(std::initializer_list<T> items) : items_(items.begin(), items.end()) {}
    explicit List(std::vector<Item> items) : items_(std::move(items)) {}
    template <std::input_iterator Iterator>
    List(Iterator first, Iterator last) : items_(first, last) {}
    static List Of(int count, const T& value = T()) {
        List list;
        list.Resize(count, value);
        return list;
    }

    int Count() const { return int(items_.size()); }
    bool Empty() const { return items_.empty(); }

    Item& operator[](long index) {
        Check(index);
        return items_[index];
    }
    const Item& operator[](long index) const {
        Check(index);
        return items_[index];
    }
    Item& First() { return (*this)[0]; }
    const Item& First() const { return (*this)[0]; }
    Item& Last() { return (*this)[Count() - 1]; }
    const Item& Last() const { return (*this)[Count() - 1]; }
    T Get(long index, T fallback = T()) const { return index >= 0 && index < Count() ? T(items_[index]) : fallback; }

    Item& Add(T item) { return items_.emplace_back(std::move(item)); }
    template <class Other>
    void AddRange(const Other& other) {
        std::vector<Item> copy(other.begin(), other.end());  // the other may be this list
        items_.insert(items_.end(), copy.begin(), copy.end());
    }
    void Insert(long index, T item) {
        if (index < 0 || index > Count()) ThrowIndex(index, Count());
        items_.insert(items_.begin() + index, std::move(item));
    }

    template <class Value>
    int IndexOf(const Value& value) const {
        for (int i = 0; i < Count(); i++)
            if (items_[i] == value) return i;
        return -1;
    }
    template <class Value>
    bool Contains(const Value& value) const {
        return IndexOf(value) >= 0;
    }
    template <class Test>
    int FindIndex(Test test) const {
        for (int i = 0; i < Count(); i++)
            if (test(items_[i])) return i;
        return -1;
    }
    // A pointer to the first that fits, or null.
    template <class Test>
    Item* Find(Test test) {
        int index = FindIndex(test);
        return index < 0 ? nullptr : &items_[index];
    }
    template <class Test>
    const Item* Find(Test test) const {
        int index = FindIndex(test);
        return index < 0 ? nullptr : &items_[index];
    }
    template <class Test>
    bool Any(Test test) const {
        return FindIndex(test) >= 0;
    }
    template <class Test>
    int CountOf(Test test) const {
        return int(std::count_if(items_.begin(), items_.end(), test));
    }
    template <class Test>
    List Where(Test test) const {
        List found;
        std::copy_if(items_.begin(), items_.end(), std::back_inserter(found.items_), test);
        return found;
    }

    template <class Value>
    bool Remove(const Value& value) {  // the first equal one
        int index = IndexOf(value);
        if (index >= 0) items_.erase(items_.begin() + index);
        return index >= 0;
    }
    void RemoveAt(long index) {
        Check(index);
        items_.erase(items_.begin() + index);
    }
    void RemoveRange(long index, long count) {
        if (index < 0 || count < 0 || index + count > Count()) ThrowIndex(index + count, Count());
        items_.erase(items_.begin() + index, items_.begin() + index + count);
    }
    template <class Test>
    int RemoveAll(Test test) {
        return int(std::erase_if(items_, test));
    }
    void Clear() { items_.clear(); }
    void Resize(int count, const T& value = T()) { items_.resize(std::max(count, 0), value); }
    void Reserve(int count) { items_.reserve(std::max(count, 0)); }

    template <class Less>
    void Sort(Less less) {
        std::stable_sort(items_.begin(), items_.end(), less);
    }
    void Sort() { std::stable_sort(items_.begin(), items_.end()); }
    template <class Key>
    void SortBy(Key key) {
        Sort([&](const Item& a, const Item& b) { return key(a) < key(b); });
    }
    template <class Key>
    void SortByDescending(Key key) {
        Sort([&](const Item& a, const Item& b) { return key(b) < key(a); });
    }
    void Reverse() { std::reverse(items_.begin(), items_.end()); }

    Item* Data() { return items_.data(); }
    const Item* Data() const { return items_.data(); }
    auto begin() { return items_.begin(); }
    auto end() { return items_.end(); }
    auto begin() const { return items_.begin(); }
    auto end() const { return items_.end(); }
    auto rbegin() { return items_.rbegin(); }
    auto rend() { return items_.rend(); }
    auto rbegin() const { return items_.rbegin(); }
    auto rend() const { return items_.rend(); }

    bool operator==(const List& other) const { return items_ == other.items_; }

private:
    void Check(long index) const {
        if (index < 0 || index >= long(items_.size())) ThrowIndex(index, Count());
    }
    std::vector<Item> items_;
};
