/*
 * Does the untyped half of the list: memory, growth, copying and shifting of items whose C++ type
 * isn't known here. Each step uses the function its ItemType gives and otherwise works on raw
 * bytes. Reserve, InsertPlace and RemoveRange shift items through Move, which relocates them, so a
 * place moved from is raw memory and mustn't be destroyed again.
 */
#include "base/List.h"

#include <cstring>

template struct ItemFunctions<std::string>;

// With move null, a handle is relocated as bytes and neither Copy nor Destroy runs; with make
// null, a new one is all zero.
template <class Handle>
static constexpr ItemType handleItem{sizeof(Handle), nullptr, ItemFunctions<Handle>::Copy, nullptr,
                                     ItemFunctions<Handle>::Destroy};
const ItemType refItem = handleItem<AnyRef>;
const ItemType sharedItem = handleItem<AnyShared>;

AnyList::AnyList(const AnyList& other) : AnyList(*other.type_) {
    if (other.Empty()) return;
    Reserve(other.count_);
    if (type_->copy) {
        // count_ rises after each finished copy, so if one throws, the destructor destroys just
        // the items made so far.
        for (; count_ < other.count_; count_++) type_->copy(ItemAt(count_), other.ItemAt(count_));
    } else {
        count_ = other.count_;
        std::memcpy(items_, other.items_, count_ * type_->size);
    }
}

AnyList::AnyList(AnyList&& other) noexcept : AnyList(*other.type_) { Swap(other); }

AnyList& AnyList::operator=(const AnyList& other) {
    // Items with a copy function are copied into a new list first, so a copy that throws leaves
    // this one unchanged.
    if (type_->copy || other.count_ > capacity_) return *this = AnyList(other);
    count_ = other.count_;
    if (count_) std::memmove(items_, other.items_, count_ * type_->size);
    return *this;
}

AnyList& AnyList::operator=(AnyList&& other) {
    AnyList old(std::move(*this));  // goes last: the other may be a part of it
    Swap(other);
    return *this;
}

AnyList::~AnyList() {
    if (!items_) return;
    Shorten(0);
    operator delete(items_);
}

void AnyList::Swap(AnyList& other) {
    std::swap(items_, other.items_);
    std::swap(count_, other.count_);
    std::swap(capacity_, other.capacity_);
}

void AnyList::Reserve(int count) {
    if (count <= capacity_) return;
    void* items = operator new(count * type_->size);
    Move(items, items_, count_);
    operator delete(items_);
    items_ = items;
    capacity_ = count;
}

void AnyList::Grow() { Reserve(std::max(2, 2 * capacity_)); }

void* AnyList::AddEmpty() {
    if (Full()) Grow();
    void* item = ItemAt(count_);
    if (type_->make)
        type_->make(item);
    else
        std::memset(item, 0, type_->size);
    count_++;
    return item;
}

void* AnyList::InsertPlace(long index) {
    if (index < 0 || index > count_) ThrowIndex(index, count_);
    if (Full()) Grow();
    // With 5 items and index 2, three shift up. The count already includes the gap.
    Move(ItemAt(index + 1), ItemAt(index), count_++ - index);
    return ItemAt(index);
}

void AnyList::RemoveRange(long index, long count) {
    if (index < 0 || count < 0 || index + count > count_) ThrowIndex(index + count, count_);
    if (type_->destroy)
        for (long i = 0; i < count; i++) type_->destroy(ItemAt(index + i));
    // Of 6 items with 2 removed at index 1, the last 3 move down.
    Move(ItemAt(index), ItemAt(index + count), count_ - index - count);
    count_ -= int(count);
}

void AnyList::Shorten(int count) {
    count = std::max(count, 0);
    if (count >= count_) return;
    if (type_->destroy)
        for (int i = count; i < count_; i++) type_->destroy(ItemAt(i));
    count_ = count;
}

// The places may overlap.
void AnyList::Move(void* to, void* from, long count) {
    if (count <= 0 || to == from) return;
    if (!type_->move) {
        std::memmove(to, from, count * type_->size);
        return;
    }
    // In this order nothing is overwritten before it has moved.
    bool down = to < from;
    for (long i = 0; i < count; i++) {
        size_t place = (down ? i : count - 1 - i) * type_->size;
        type_->move(static_cast<char*>(to) + place, static_cast<char*>(from) + place);
    }
}
