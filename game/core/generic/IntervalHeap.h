#pragma once
#include "game/Game.h"

// Gives the smallest element first. Path searches depend on the order among equal ones, so the sifting is fixed: an
// element never passes an equal one, and of two equal children the left one rises.
template <class T>
class IntervalHeap {
public:
    void Add(T item) {
        data.Add(std::move(item));
        for (int k = data.Count() - 1; k > 0;) {
            int parent = (k - 1) / 2;
            if (!(data[k] < data[parent])) break;
            std::swap(data[k], data[parent]);
            k = parent;
        }
    }
    template <class Items>
    void AddAll(const Items& items) {
        for (auto& item : items) Add(item);
    }
    T DeleteMin() {
        T smallest = data.First();
        data.First() = data.Last();
        data.RemoveAt(data.Count() - 1);
        for (int i = 0, child = 1; child < data.Count(); i = child, child = 2 * i + 1) {
            if (child + 1 < data.Count() && data[child + 1] < data[child]) child++;
            if (!(data[child] < data[i])) break;
            std::swap(data[i], data[child]);
        }
        return smallest;
    }
    const T& Peek() const { return data.First(); }
    int Count() const { return data.Count(); }
    auto begin() const { return data.begin(); }  // in the heap's order, not sorted
    auto end() const { return data.end(); }

private:
    List<T> data;
};
