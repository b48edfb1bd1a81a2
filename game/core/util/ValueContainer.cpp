/*
 * Keeps an amount beside its maximum. Changes go through Set, which stores both values before it
 * fires the events, so that a listener reads the new state. The tutorial alters only what readers
 * see, not the stored maximum.
 */
#include "game/core/util/ValueContainer.h"

#include "game/tutorial/Tutorial.h"

ValueContainer::ValueContainer(int current, int maximum) { Set(current, maximum); }

int64_t ValueContainer::maximum() const { return Tutorial::IsDone() ? _maximum : Tutorial::MAX_STORAGE_CAP; }

float ValueContainer::percentage() const {
    // Tested first: 0 of 0 gives 0, whereas 5 of 0 gives 1.
    if (_current == 0) return 0;
    return maximum() == 0 ? 1 : float(_current) / float(maximum());
}

bool ValueContainer::isFull() const { return Tutorial::IsDone() && _current >= _maximum; }

void ValueContainer::Set(int64_t current, int64_t maximum, bool forceCurrent, bool forceMax) {
    bool currentChanged = forceCurrent || current != _current;
    bool maximumChanged = forceMax || maximum != _maximum;
    _current = current;
    _maximum = std::max(maximum, int64_t(0));
    Ref<ValueContainer> self = this;  // a listener may leave the world that owns it
    if (maximumChanged) onMaximumChanged.FireEvent(_maximum);
    if (self && currentChanged) onValueChanged.FireEvent(_current);
    if (self) onPercentageChanged.FireEvent(percentage());
}

void ValueContainer::Add(int64_t amount, bool clampToMax) {
    if (clampToMax) {
        // At 95 of 100, adding 10 adds 5; an amount already above the maximum stays there.
        if (_current >= _maximum) return;
        amount = std::min(amount, _maximum - _current);
        if (amount < 1) return;
    }
    Set(_current + amount, _maximum);
}

void ValueContainer::Remove(int64_t amount) {
    // 3 less 5 leaves -2, from which nothing more is taken.
    if (_current > 0) Set(_current - amount, _maximum);
}
