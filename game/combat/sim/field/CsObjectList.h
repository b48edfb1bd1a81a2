#pragma once
#include "base/Base.h"

class CsObject;

// What an area query found, in the order on which the battle's hash depends. It is complete before the caller acts on
// its first object, so whatever the caller adds to the field can't disturb the walk. It borrows its memory: queries
// allocate nothing once a battle runs.
class CsObjectList {
public:
    CsObjectList();
    ~CsObjectList();
    CsObjectList(CsObjectList&& other) noexcept : items(std::move(other.items)) {}
    CsObjectList& operator=(CsObjectList&& other) noexcept {
        items.swap(other.items);
        return *this;
    }

    auto begin() const { return items.begin(); }
    auto end() const { return items.end(); }
    int Count() const { return static_cast<int>(items.size()); }
    CsObject* operator[](int index) const { return items.at(static_cast<size_t>(index)); }
    void Add(CsObject* object) { items.push_back(object); }
    void Limit(int count);
    std::vector<CsObject*>& Items() { return items; }

private:
    std::vector<CsObject*> items;
};
