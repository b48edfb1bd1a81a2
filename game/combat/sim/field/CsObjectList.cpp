/*
 * Lends the lists of area queries their memory from a pool per thread and takes it back, emptied
 * but with its capacity.
 */
#include "game/combat/sim/field/CsObjectList.h"

static thread_local std::vector<std::vector<CsObject*>> spare;

CsObjectList::CsObjectList() {
    if (spare.empty()) return;
    items = std::move(spare.back());
    spare.pop_back();
}

CsObjectList::~CsObjectList() {
    // A list that was moved from has nothing to return.
    if (items.capacity() == 0 || spare.size() > 64) return;
    items.clear();
    spare.push_back(std::move(items));
}

void CsObjectList::Limit(int count) {
    if (count < Count()) items.resize(static_cast<size_t>(std::max(count, 0)));
}
