#pragma once
#include <array>
#include <string>
#include <vector>

// Kinds of verification records, in the order of the combat hash.
enum class CHashType { Errors, Substats, Vip, HeroStats, UnitStats, EnemyUnitStats, BuildingStats, BaseStats, Random };

// What proves that two runs of a battle went the same way: a record for every object placed, bonus applied, random
// draw and error. The constants mean nothing; they only have to be the same wherever a hash is computed or compared.
class CombatHashing {
public:
    struct Record {
        int id;
        int hash;
    };
    static constexpr int FirstWeight = 1, SecondWeight = 2;  // Of the two components of a random position.

    void AddRecord(CHashType type, int id, int hash) { records[static_cast<size_t>(type)].push_back({id, hash}); }
    void AddError() { AddRecord(CHashType::Errors, 0, 1); }
    const std::vector<Record>& Records(CHashType type) const { return records[static_cast<size_t>(type)]; }

    std::array<int, 9> GetSquashed() const;
    std::string GetString(int resultsHash, const std::array<int, 5>& endHashes) const;
    std::string GetDebug() const;

    static int SquashEndState(int sum);  // Of the objects of one group.

private:
    std::array<std::vector<Record>, 9> records;
};
