/*
 * Decides whether a deed counts towards a goal and how far it moves the progress, without storing
 * anything itself.
 */
#include "server/subjects/Goals.h"

#include "game/rules/Buildings.h"

static bool IsAbout(const Deed& deed, const std::string& filter) {
    if (filter.empty()) return true;
    std::string wanted = filter == "barrier"           ? ToText(Rules::Wall)
                         : filter == "cash_producer"   ? "5201"
                         : filter == "elixir_producer" ? "5210"
                                                       : filter;
    // Compares the values of all members and ignores their keys, so a filter matches an id as well
    // as a kind.
    for (auto& [key, value] : deed.about.Members())
        if (value.Text() == wanted) return true;
    return false;
}

int Goals::After(const Deed& deed, const Json& definition, int progress, int goal) {
    bool isMeant = definition["hook"].Text() == deed.name && IsAbout(deed, definition["filterValue"].Text()) &&
                   IsAbout(deed, definition["filter2Value"].Text());
    if (!isMeant || progress >= goal) return progress;
    std::string counts = definition["counts"].Text();
    // With "level" a lower one never sets progress back: after 3, a deed of level 2 leaves 3.
    int64_t reached = counts == "level"   ? std::max(progress, deed.about["level"].Int())
                      : counts == "times" ? int64_t(progress) + 1
                                          : int64_t(progress) + deed.amount;
    // Summed in 64 bits and cut before narrowing: 600 + 600 with a goal of 1000 gives 1000.
    return int(std::min<int64_t>(reached, goal));
}
