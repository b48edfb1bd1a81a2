/*
 * Holds the rules for placing and upgrading buildings: how many are allowed, what they require,
 * how long they take, and where they fit on the square grid. The grid numbers its cells row by
 * row, so a position splits into h and v by dividing by Width, and it stands for the corner with
 * the lowest h and v.
 */
#include "game/rules/Buildings.h"

#include "game/combat/sim/records/ResourceTypes.h"

ResourceType Rules::ResourceOf(const std::string& word) {
    if (word == "Gems" || word == "Rubies") return ResourceType::Gold;
    if (word == "Flowers") return ResourceType::Flowers;
    if (word == "MarketRuby") return ResourceType::MarketRuby;
    // Any word not listed above counts as cash.
    return ResourceType::Cash;
}

int Rules::AllowedCount(const List<int>& available, int headquartersLevel) {
    // Level 1 reads the first entry; levels below it do too, and those past the end keep the last.
    return available.Empty() ? 0 : available[Clamp(headquartersLevel - 1, 0, available.Count() - 1)];
}

List<Rules::BuildingRequirement> Rules::Requirements(const std::string& upgradeReq, int headquartersLevel) {
    List<BuildingRequirement> list;
    for (auto& part : Split(upgradeReq, ';')) {
        auto numbers = Split(part, ',');
        // Parts without exactly three fields, such as an empty text, are skipped, but three fields
        // of which one is no number throw.
        if (numbers.Count() != 3) continue;
        auto read = [&](int place) {
            auto number = ParseInt(numbers[place]);
            if (!number) throw Error("\"" + part + "\" is no requirement of a building");
            return *number;
        };
        list.Add({read(0), read(1), read(2)});
    }
    if (headquartersLevel >= 1) list.Add({Headquarters, headquartersLevel, 1});
    return list;
}

int Rules::ReducedTime(int seconds, float vip, float family) {
    // Each bonus is rounded down by itself: 99 seconds with 0.25 twice lose 24 and 24 and leave
    // 51, not 50.
    double left = double(seconds) - std::floor(vip * float(seconds)) - std::floor(family * float(seconds));
    return ToInt(std::ceil(std::max(0.0, left)));
}

int64_t Rules::PowerUpTo(const CombatTables::Building& building, int level) {
    int64_t power = 0;
    // Sums the levels from the first up to this one; 0 or less gives 0, and levels beyond the last
    // add nothing.
    for (int i = 0; i < std::min(level, building.levels.Count()); i++) power += building.levels[i].power;
    return power;
}

bool Rules::Grid::Inside(int position, int size) {
    if (position < 0 || position >= Width * Width || size < 1) return false;
    int h = position / Width, v = position % Width;
    return h >= Border && v >= Border && h + size <= Width - Border && v + size <= Width - Border;
}
// Does not check the bounds, so position and size must have passed Inside first.
bool Rules::Grid::AnyTaken(int position, int size) const {
    for (int h = 0; h < size; h++)
        for (int v = 0; v < size; v++)
            if (taken_[size_t(position + Cell(h, v))]) return true;
    return false;
}
void Rules::Grid::Mark(int position, int size, bool taken) {
    if (!Inside(position, size)) return;
    for (int h = 0; h < size; h++)
        for (int v = 0; v < size; v++) taken_[size_t(position + Cell(h, v))] = taken;
}
int Rules::Grid::Nearest(int position, int size) const {
    int best = -1, distance = INT32_MAX;
    for (int cell = 0; cell < Width * Width; cell++) {
        int h = cell / Width - position / Width, v = cell % Width - position % Width;
        // Distances are compared squared, and before the costlier test for room. Only a closer
        // cell replaces the best, so among equals the lowest number wins; -1 remains if nothing
        // fits.
        if (h * h + v * v >= distance || !Fits(cell, size)) continue;
        best = cell;
        distance = h * h + v * v;
    }
    return best;
}
