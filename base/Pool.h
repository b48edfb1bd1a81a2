#pragma once
#include <functional>
#include <utility>
#include <vector>

#include "base/Error.h"

// Keeps things for reuse. T is a handle or pointer; what died while it waited here is not given out again.
template <class T>
class Pool {
public:
    struct Steps {
        std::function<T()> make;
        std::function<void(const T&)> taken, returned, destroy;  // each may be missing
    };

    // `maximum` is the most that waits here; what comes back beyond it is destroyed.
    explicit Pool(Steps steps, int maximum = 10000) : steps(std::move(steps)), maximum(maximum) {}

    T Take() {
        T item{};
        while (!item && !waiting.empty()) {
            item = std::move(waiting.back());
            waiting.pop_back();
        }
        if (!item) item = steps.make();
        if (steps.taken) steps.taken(item);
        return item;
    }

    // Fails when the item is here already; one that died meanwhile is forgotten.
    void Return(const T& given) {
        T item = given;
        if (!item) return;
        for (const T& other : waiting)
            if (other == item) throw Error("Given back to the pool twice");
        if (steps.returned) steps.returned(item);
        if (static_cast<int>(waiting.size()) < maximum) {
            waiting.push_back(std::move(item));
        } else if (steps.destroy) {
            steps.destroy(item);
        }
    }

    // Destroys what waits here.
    void Clear() {
        std::vector<T> items = std::exchange(waiting, {});
        for (const T& item : items)
            if (item && steps.destroy) steps.destroy(item);
    }

    int Count() const { return static_cast<int>(waiting.size()); }

private:
    Steps steps;
    int maximum;
    std::vector<T> waiting;
};
