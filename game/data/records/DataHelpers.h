#pragma once
#include "game/core/generic/Collections.h"

// A countdown in game time. Its owner calls OnUpdate once a frame.
class CountdownTimer {
public:
    void StartTimer(float duration) {
        _startTime = _remainingTime = duration;
        _isCounting = true;
    }
    void StopTimer() {
        _isCounting = false;
        _remainingTime = 0;
    }
    void Reload() { StartTimer(_startTime); }
    void OnUpdate();
    float RemainingTime() const { return _remainingTime; }
    bool IsCounting() const { return _isCounting; }
    float StartTime() const { return _startTime; }

private:
    float _remainingTime = 0;  // seconds
    bool _isCounting = false;
    float _startTime = 0;
};

// A footprint or a position on the grid.
struct Dimension {
    int _width = 0;
    int _length = 0;

    constexpr Dimension() = default;
    constexpr Dimension(int width, int length) : _width(width), _length(length) {}
    constexpr int width() const { return _width; }
    constexpr int length() const { return _length; }
    constexpr bool operator==(const Dimension&) const = default;
    constexpr Dimension operator+(Dimension other) const { return {_width + other._width, _length + other._length}; }
    constexpr Dimension operator-(Dimension other) const { return {_width - other._width, _length - other._length}; }
    // A part divided by 0 stays as it is.
    constexpr Dimension operator%(Dimension other) const {
        return {other._width == 0 ? _width : _width % other._width,
                other._length == 0 ? _length : _length % other._length};
    }
    int GetHashCode() const { return _width ^ _length; }
    std::string ToString() const { return Format("({0}, {1})", _width, _length); }
};

// A table that content stores as a list, with a value for all other keys.
template <class K, class V>
class SorvikDataCollection {
public:
    using MyCollection = List<KVTuple<K, V>>;

    MyCollection values;
    V defaultValue{};

    void Init() { dictionary = DictExtensions::GetDictionary(values); }
    V GetValue(const K& key) {
        if (dictionary.Empty()) Init();
        return dictionary.Get(key, defaultValue);
    }

private:
    Map<K, V> dictionary;
};

// Names and picks for tests and for what isn't there yet.
struct DataMock {
    static std::string GetRandomNameFromString(const std::string& names);  // "a,b,c"
    static std::string GetRandomPlayerName();
    static std::string GetRandomSquadName();
    static List<int> GetRandomNumbers(int elementCount, int randomResultsCount);  // all different
};
