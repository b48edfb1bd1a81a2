#pragma once
#include "base/Fields.h"

// Writes missing records inside a record as records of default values while it lives. Files that other programs read
// are written so; messages and battles are not.
class WholeRecords {
public:
    WholeRecords() { depth++; }
    ~WholeRecords() { depth--; }
    WholeRecords(const WholeRecords&) = delete;
    static bool Wanted() { return depth > 0; }

private:
    static inline thread_local int depth = 0;
};

template <class T>
Json ToPlainJson(const T& record) {
    WholeRecords whole;
    return ToJson(record);
}
