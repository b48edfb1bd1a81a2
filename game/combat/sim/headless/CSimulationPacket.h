#pragma once
#include "base/Base.h"
#include "game/combat/sim/records/UnitRecords.h"

class CombatInstance;
enum class CharacterGroup;

// The report of a finished attack, as the client sends it to the server and as the server's own check answers it.
class CSimulationPacket {
public:
    explicit CSimulationPacket(CombatInstance& combat) : combat(combat) {}

    Json GeneratePlayerAttack(const Json& defenderId, const std::string& version) const;

    Json GetDestroyedBuildings() const;
    Json GetDamagedBuildings() const;
    Json GetLootData() const;
    Map<MiniCharInfo, int> GetAllUsedUnits() const;
    static Json GetUsedUnits(const Map<MiniCharInfo, int>& allUnits, CharacterGroup group, bool includeDonated);
    Json GetUsedHeroes(TeamType team) const;
    Json GetKilledDonatedUnits() const;
    Json GetDebugStuff() const;

private:
    CombatInstance& combat;
};
