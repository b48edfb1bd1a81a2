#pragma once
#include "base/Base.h"
#include "game/combat/sim/objects/CombatTables.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/rules/BuildingRequirement.h"

enum class ResourceType;

// What buildings cost, take and ask for. Levels are counted from 1, as headquarters levels are.
namespace Rules {

constexpr int Headquarters = HeadquartersId, EngineerHut = 5001, HeroAltar = 5600, Laboratory = 5500, RallyPoint = 5112,
              Hideout = 5113, Wall = 5310;

ResourceType ResourceOf(const std::string& word);  // of the configuration: "Flowers", "Rubies" …

// How many buildings of a kind a headquarters allows; `available` is the kind's list.
int AllowedCount(const List<int>& available, int headquartersLevel);
// From a level's "id,level,amount;…" and its headquarters level. Broken parts fail.
List<BuildingRequirement> Requirements(const std::string& upgradeReq, int headquartersLevel);
// Seconds left of a time after the reductions, which are fractions. The time of buildings and of research.
int ReducedTime(int seconds, float vip, float family);
// What all levels up to this one are worth.
int64_t PowerUpTo(const CombatTables::Building& building, int level);
// Half the price comes back when work is cancelled.
inline int64_t Refund(int64_t price) { return price / 2; }

// The cells of a base. A building stands on a square with its lowest cell at `position`.
class Grid {
public:
    static constexpr int Width = 46, Border = 3;

    static int Cell(int horizontal, int vertical) { return horizontal * Width + vertical; }
    static bool Inside(int position, int size);  // within the border that stays free
    bool Fits(int position, int size) const { return Inside(position, size) && !AnyTaken(position, size); }
    void Take(int position, int size) { Mark(position, size, true); }
    void Free(int position, int size) { Mark(position, size, false); }
    int Nearest(int position, int size) const;  // a fitting place close to this one; -1: the base is full

private:
    bool AnyTaken(int position, int size) const;
    void Mark(int position, int size, bool taken);
    std::array<bool, Width * Width> taken_{};
};

}  // namespace Rules
