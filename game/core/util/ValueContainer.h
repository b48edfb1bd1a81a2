#pragma once
#include "game/core/events/EventDispatchers.h"

// An amount with a maximum that tells its changes: each resource of a world and each currency is one. While the
// tutorial runs the maximum reads 3000 and it is never full.
class ValueContainer : public Referable {
public:
    explicit ValueContainer(int current = 0, int maximum = 100);

    Constant::Events::EventDispatcherInt onValueChanged;
    Constant::Events::EventDispatcherFloat onPercentageChanged;
    Constant::Events::EventDispatcherInt onMaximumChanged;

    int64_t current() const { return _current; }
    int64_t maximum() const;
    float percentage() const;
    bool isFull() const;
    int64_t addAmount() const { return maximum() - _current; }

    void Set(int64_t current, int64_t maximum, bool forceCurrent = false, bool forceMax = false);
    void SetMaximum(int64_t maximum) { Set(_current, maximum, false, true); }
    void SetCurrent(int64_t current) { Set(current, _maximum); }
    void Add(int64_t amount, bool clampToMax = false);
    void Remove(int64_t amount);  // may go below zero
    bool CanAdd(int64_t amount) const { return true; }
    bool CanRemove(int64_t amount) const { return _current - amount >= 0; }

private:
    int64_t _current = 0;  // never clamped
    int64_t _maximum = 100;
};
