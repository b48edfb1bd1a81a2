#pragma once
#include "game/combat/sim/field/CSimulationScenario.h"

// Battles whose end is written down, so that every build on every processor can prove that it computes them alike.
// After a change of the rules they are recorded anew: `velmo-battle recorded --write`.
class RecordedBattles {
public:
    explicit RecordedBattles(const std::string& folder);  // With bases/, armies/ and recorded.json.

    int Count() const { return list.Count(); }
    List<std::string> Check() const;  // One line for each battle that ends otherwise.
    void Record();

    // A fresh battle between two of the folder's files.
    Shared<CSimulationScenario> Scenario(const std::string& base, const std::string& army) const;

private:
    std::string Fight(const Json& battle) const;

    std::string folder;
    Json list;
};
