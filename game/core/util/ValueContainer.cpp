#include "game/core/util/ValueContainer.h"

#include "game/tutorial/Tutorial.h"

ValueContainer::ValueContainer(int current, int maximum) { Set(current, maximum); }

int64_t ValueContainer::maximum() const { return Tutorial::IsDone() ? _maximum : Tutorial::MAX_STORAGE_CAP; }

float ValueContainer::percentage() const {
    if (_current == 0) return 0;
    return maximum() == 0 ? 1 : float(_current) / float(maximum());
}

bool ValueContainer::isFull() const { return Tutorial::IsDone() && _current >= _maximum; }

void ValueContainer::Set(int64_t current, int64_t maximum, bool forceCurrent, bool forceMax) {
    bool currentChanged = forceCurrent || current != _current;
    bool maximumChanged = forceMax || maximum != _maximum;
    _current = current;
    _maximum = std::max(maximum, int64_t(0));
    if (maximumChanged) onMaximumChanged.FireEvent(_maximum);
    if (currentChanged) onValueChanged.FireEvent(_current);
    onPercentageChanged.FireEvent(percentage());
}

void ValueContainer::Add(int64_t amount, bool clampToMax) {
    if (clampToMax) {
        if (_current >= _maximum) return;
        float room = float(_maximum - _current);
        amount = ::ToLong(Clamp(float(amount), 0, room));
        if (amount < 1) return;
    }
    Set(_current + amount, _maximum);
}

void ValueContainer::Remove(int64_t amount) {
    if (_current > 0) Set(_current - amount, _maximum);
}
