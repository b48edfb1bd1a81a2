/*
 * Gives a typed, index-checked list on top of an untyped one. DescribeItem turns an item type into
 * an ItemType, a small table of functions; AnyList keeps a pointer to that table and does the
 * memory work with it, while List constructs, reads and compares items as T. Both halves share
 * items_ and count_: the first count_ places hold live items and the rest up to the capacity is
 * raw memory. Whatever adds, removes or reserves may move the items, so pointers, references and
 * iterators into a list last only until such a change.
 */
#pragma once
#include <algorithm>
#include <initializer_list>
#include <iterator>
#include <new>
#include <string>
#include <type_traits>
#include <utility>
#include <vector>

#include "base/Error.h"
#include "base/Ref.h"
#include "base/Shared.h"

// What a list must know of its items. Where there is no function, their bytes are all there is to it.
struct ItemType {
    size_t size;
    void (*make)(void* place) = nullptr;  // null: all zero
    void (*copy)(void* to, const void* from) = nullptr;
    void (*move)(void* to, void* from) = nullptr;  // leaves nothing behind
    void (*destroy)(void* item) = nullptr;
};

// Defined outside, so that `extern template` can keep them out of a file.
template <class T>
struct ItemFunctions {
    static void Make(void* place);
    static void Copy(void* to, const void* from);
    static void Move(void* to, void* from);
    static void Destroy(void* item);
};
template <class T>
void ItemFunctions<T>::Make(void* place) {
    new (place) T();
}
template <class T>
void ItemFunctions<T>::Copy(void* to, const void* from) {
    // The table takes this function's address for items that can't be copied too, so it must
    // compile for them. A list of such items works until a copy of a non-empty one is tried, which
    // throws.
    if constexpr (std::is_copy_constructible_v<T>)
        new (to) T(*static_cast<const T*>(from));
    else
        throw Error("these items can't be copied");
}
template <class T>
void ItemFunctions<T>::Move(void* to, void* from) {
    // The source is destroyed at once, so the caller may reuse or free its place without another
    // destructor call.
    new (to) T(std::move(*static_cast<T*>(from)));
    static_cast<T*>(from)->~T();
}
template <class T>
void ItemFunctions<T>::Destroy(void* item) {
    static_cast<T*>(item)->~T();
}
extern template struct ItemFunctions<std::string>;

template <class T>
constexpr ItemType DescribeItem() {
    // Reserve calls plain operator new, which promises no stricter alignment than this.
    static_assert(alignof(T) <= __STDCPP_DEFAULT_NEW_ALIGNMENT__);
    ItemType type{sizeof(T)};
    // Without a make function AddEmpty fills the place with zero bytes, which for an int gives the
    // same 0 as int().
    if constexpr (std::is_default_constructible_v<T> && !std::is_trivially_default_constructible_v<T>)
        type.make = ItemFunctions<T>::Make;
    // An int gets only its size, so its lists are copied and shifted with memcpy and memmove; a
    // std::string gets all the functions.
    if constexpr (!std::is_trivially_copyable_v<T>) {
        type.copy = ItemFunctions<T>::Copy;
        type.move = ItemFunctions<T>::Move;
        type.destroy = ItemFunctions<T>::Destroy;
    }
    return type;
}
template <class T>
inline constexpr ItemType itemType = DescribeItem<T>();
// Handles are alike whatever they name, and may be moved as bytes.
extern const ItemType refItem, sharedItem;
// One table serves Ref<T> for each T, so T needn't be described here.
template <class T>
inline constexpr const ItemType& itemType<Ref<T>> = refItem;
template <class T>
inline constexpr const ItemType& itemType<Shared<T>> = sharedItem;

// What every List does alike, whatever its items are; compiled once.
class AnyList {
public:
    // Only the address is kept, so the table must outlive the list; the itemType variables live as
    // long as the program.
    explicit AnyList(const ItemType& type) : type_(&type) {}
    AnyList(const AnyList& other);
    AnyList(AnyList&& other) noexcept;
    AnyList& operator=(const AnyList& other);
    AnyList& operator=(AnyList&& other);
    ~AnyList();

    int Count() const { return count_; }
    bool Empty() const { return count_ == 0; }
    bool Full() const { return count_ == capacity_; }  // one more item needs new memory
    void Clear() { Shorten(0); }
    void Reserve(int count);
    void RemoveAt(long index) { RemoveRange(index, 1); }
    void RemoveRange(long index, long count);

    // For code that doesn't know the type.
    const ItemType& Items() const { return *type_; }
    // Does no check: InsertPlace and AddEmpty also ask for the place just behind the last item.
    void* ItemAt(long index) const { return static_cast<char*>(items_) + index * type_->size; }
    void* AddEmpty();  // one more item of default value

protected:
    void Check(long index) const {
        if (index < 0 || index >= count_) ThrowIndex(index, count_);
    }
    void Grow();
    void* InsertPlace(long index);  // the caller makes an item there at once
    void Shorten(int count);

    // Null until the first Reserve that needs memory; begin() and end() are then both null and
    // loops run zero times.
    void* items_ = nullptr;
    int count_ = 0;

private:
    void Swap(AnyList& other);
    void Move(void* to, void* from, long count);

    int capacity_ = 0;
    const ItemType* type_;
};

// A vector whose index is checked: a wrong one throws NoneError. Sorting is always stable.
// Who adds while walking walks by index and reads Count() anew.
template <class T>
class List : public AnyList {
public:
    using value_type = T;

    List() : AnyList(itemType<T>) {}
    List(std::initializer_list<T> items) : List() {
        // Makes room once, so the adds below never have to grow.
        Reserve(int(items.size()));
        for (auto& item : items) Add(item);
    }
    template <std::input_iterator Iterator>
    List(Iterator first, Iterator last) : List() {
        // Reserves nothing, because an input iterator may allow only one pass and its length can't
        // be counted first.
        for (; first != last; ++first) Add(*first);
    }
    template <class Other>
    requires(!std::is_same_v<Other, T> && std::is_convertible_v<const Other&, T>) List(const List<Other>& other)
        : List() {  // handles from pointers, and back
        Reserve(other.Count());
        for (auto& item : other) Add(item);
    }
    static List Of(int count, const T& value = T()) {
        List list;
        list.Resize(count, value);
        return list;
    }

    T& operator[](long index) {
        Check(index);
        return Data()[index];
    }
    const T& operator[](long index) const {
        Check(index);
        return Data()[index];
    }
    T& First() { return (*this)[0]; }
    const T& First() const { return (*this)[0]; }
    // On an empty list this asks for index -1, so it throws like any wrong index.
    T& Last() { return (*this)[Count() - 1]; }
    const T& Last() const { return (*this)[Count() - 1]; }
    // A wrong index gives the fallback here instead of throwing.
    Checked<T> Get(long index, T fallback = T()) const {
        return index >= 0 && index < Count() ? Data()[index] : fallback;
    }

    // The item comes by value, so list.Add(list[0]) works: the copy is made before Grow moves the
    // items and frees the old memory.
    T& Add(T item) {
        if (Full()) Grow();
        return *new (Data() + count_++) T(std::move(item));
    }
    template <class Other>
    void AddRange(const Other& other) {
        if constexpr (std::is_same_v<Other, List>) {
            // The count is read once, so adding a list of 3 to itself ends at 6 instead of running
            // on, and indexing stays right when Grow moves the items.
            for (int i = 0, count = other.Count(); i < count; i++) Add(other[i]);  // the other may be this list
        } else {
            for (auto& item : other) Add(item);
        }
    }
    // By value for the same reason as in Add: the item is taken out before the others shift.
    void Insert(long index, T item) { new (InsertPlace(index)) T(std::move(item)); }

    template <class Value>
    int IndexOf(const Value& value) const {
        for (int i = 0; i < Count(); i++)
            if (Data()[i] == value) return i;
        return -1;
    }
    template <class Value>
    bool Contains(const Value& value) const {
        return IndexOf(value) >= 0;
    }
    template <class Test>
    int FindIndex(Test test) const {
        for (int i = 0; i < Count(); i++)
            if (test(Data()[i])) return i;
        return -1;
    }
    // The first that fits, or none.
    template <class Test>
    Ptr<T> Find(Test test) {
        // The result points into the list's own memory, so it is good only until the list changes.
        int index = FindIndex(test);
        return index < 0 ? nullptr : Data() + index;
    }
    template <class Test>
    Ptr<const T> Find(Test test) const {
        int index = FindIndex(test);
        return index < 0 ? nullptr : Data() + index;
    }
    template <class Test>
    bool Any(Test test) const {
        return FindIndex(test) >= 0;
    }
    template <class Test>
    int CountOf(Test test) const {
        return int(std::count_if(begin(), end(), test));
    }
    template <class Test>
    List Where(Test test) const {
        List found;
        for (auto& item : *this)
            if (test(item)) found.Add(item);
        return found;
    }

    template <class Value>
    bool Remove(const Value& value) {  // the first equal one
        int index = IndexOf(value);
        if (index >= 0) RemoveAt(index);
        return index >= 0;
    }
    template <class Test>
    int RemoveAll(Test test) {
        int before = Count();
        // remove_if moves the kept items to the front in order and Shorten destroys what is left
        // behind them. With 5 items and 2 that fit, the list is cut to 3 and 2 is returned.
        Shorten(int(std::remove_if(begin(), end(), test) - begin()));
        return before - Count();
    }
    void Resize(int count, const T& value = T()) {
        // Only one of the two directions does anything: a smaller count destroys the tail and
        // keeps the capacity, a larger one fills up with copies of the value. A negative count
        // empties the list.
        Shorten(count);
        Reserve(count);
        while (count_ < count) new (Data() + count_++) T(value);
    }

    template <class Less>
    void Sort(Less less) {
        std::stable_sort(begin(), end(), less);
    }
    void Sort() { std::stable_sort(begin(), end()); }
    template <class Key>
    void SortBy(Key key) {
        Sort([&](const T& a, const T& b) { return key(a) < key(b); });
    }
    template <class Key>
    void SortByDescending(Key key) {
        // Swaps the sides of the comparison instead of reversing a sorted list, so items with
        // equal keys still keep their order.
        Sort([&](const T& a, const T& b) { return key(b) < key(a); });
    }
    void Reverse() { std::reverse(begin(), end()); }

    T* Data() { return static_cast<T*>(items_); }
    const T* Data() const { return static_cast<const T*>(items_); }
    T* begin() { return Data(); }
    T* end() { return Data() + Count(); }
    const T* begin() const { return Data(); }
    const T* end() const { return Data() + Count(); }
    auto rbegin() { return std::make_reverse_iterator(end()); }
    auto rend() { return std::make_reverse_iterator(begin()); }
    auto rbegin() const { return std::make_reverse_iterator(end()); }
    auto rend() const { return std::make_reverse_iterator(begin()); }

    // Comparing with both ends makes lists of different length unequal without reading past the
    // shorter one.
    bool operator==(const List& other) const { return std::equal(begin(), end(), other.begin(), other.end()); }
};
