/*
 * Turns the verification records of a battle into texts that two runs can compare. Each kind of
 * record is reduced to one sum, and GetString joins these sums with the hash of the results and
 * those of the end state.
 */
#include "game/combat/sim/field/CombatHashing.h"

#include <cstdio>

static constexpr int RecordModulus = 1000000007;
static constexpr int EndStateModulus = 998244353;
static constexpr int ShortModulus = 251;

std::array<int, 9> CombatHashing::GetSquashed() const {
    std::array<int, 9> squashed{};
    // Errors are recorded as id 0 and hash 1, so two errors give 2 in the first place.
    for (size_t type = 0; type < records.size(); ++type)
        for (const Record& record : records[type])
            squashed[type] = (squashed[type] + record.id + record.hash) % RecordModulus;
    return squashed;
}

int CombatHashing::SquashEndState(int sum) { return sum % EndStateModulus; }

std::string CombatHashing::GetString(int resultsHash, const std::array<int, 5>& endHashes) const {
    std::string text;
    auto add = [&text](int value) {
        char digits[16];
        // Negative values are printed as unsigned: -1 becomes ffffffff.
        std::snprintf(digits, sizeof digits, "%x ", static_cast<unsigned>(value));
        text += digits;
    };
    for (int value : GetSquashed()) add(value);
    add(resultsHash);
    text += "|";
    for (int value : endHashes) add(value);
    return text;
}

std::string CombatHashing::GetDebug() const {
    std::string text;
    for (const Record& record : Records(CHashType::BuildingStats)) {
        char digits[32];
        // Six characters per building: id 5300 with hash 500 gives 5300f9, as 500 % 251 is 249.
        // The mask keeps a negative remainder to two digits.
        std::snprintf(digits, sizeof digits, "%04d%02x", record.id % 10000,
                      static_cast<unsigned>(record.hash % ShortModulus) & 0xFF);
        text += digits;
    }
    return text + "\n";
}
