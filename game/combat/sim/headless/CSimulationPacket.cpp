/*
 * Gathers the outcome of a battle into one JSON report. GeneratePlayerAttack calls the other
 * methods and joins their lists with the totals from the results and the replay. The lists come
 * from two places: units used are counted from the scenario's recorded actions, while buildings,
 * heroes and donated defenders are read from the simulation as it stands at the call. Nothing is
 * cached, so the report describes the moment it is asked for.
 */
#include "game/combat/sim/headless/CSimulationPacket.h"

#include "game/combat/sim/behaviour/Events.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/combat/sim/objects/CombatTableManager.h"

static CharacterGroup FighterGroup(int unitId) {
    // Both tables must know the id before GroupOf is asked. Any other id, such as that of a
    // destroyer that is no unit, falls into None and so drops out of the lists.
    bool fights = CombatTableManager::GetUnitData(unitId) && ExtraUnitData::Of(unitId);
    return fights ? GroupOf(unitId) : CharacterGroup::None;
}

static int DamagePercent(const CsObject& object) {
    // Counts the share lost, not the share left: 750 of 1000 hit points give 100 - 75 = 25.
    return 100 - DivideInt(object.hp * 100, object.stats.maximumHealth);
}

Json CSimulationPacket::GeneratePlayerAttack(const Json& defenderId, const std::string& version) const {
    const CSimulationResults& results = *combat.Results;
    // Counted once and filtered twice below, for "followers" and "artillery". A unit in neither
    // group stands in neither list.
    Map<MiniCharInfo, int> units = GetAllUsedUnits();
    // The replay comes as text and is parsed again below, so "reply" holds a JSON tree and not a
    // quoted string.
    std::string reply = combat.Scenario->GetReplayJSON(combat.Logic->Step());
    return Json::Object("success", true,                                            //
                        "user", defenderId.Present() ? defenderId : Json(nullptr),  //
                        "percent", results.totalDamage,                             //
                        "stars", results.Stars(),                                   //
                        "honey_stolen", 0,    // What each building lost stands in "lootData".
                        "extra_stolen", 0,    //
                        "flowers_stolen", 0,  //
                        "flowers_extra", 0,   //
                        "destroyed_buildings", GetDestroyedBuildings(),                               //
                        "damaged_buildings", GetDamagedBuildings(),                                   //
                        "isRevenge", combat.Settings().isRevenge,                                     //
                        "lootData", GetLootData(),                                                    //
                        "followers", GetUsedUnits(units, CharacterGroup::Infantry, true),             //
                        "artillery", GetUsedUnits(units, CharacterGroup::AircraftAndVehicles, true),  //
                        "heroes", GetUsedHeroes(TeamType::Friendly),                                  //
                        "defenderHeroes", GetUsedHeroes(TeamType::Enemy),                             //
                        "killedUnits", GetKilledDonatedUnits(),                                       //
                        "morvi", GetDebugStuff(),                                                     //
                        "reply", Json::Parse(reply),                                                  //
                        "replayVersion", version);
}

Json CSimulationPacket::GetDestroyedBuildings() const {
    // Indexed by the numeric value of CharacterGroup, so the order of these names must follow that
    // enum. The null entry keeps a building out of the list even when it has fallen.
    static const char* const names[] = {nullptr, "hero", "soldier", "artillery"};
    Json list = Json::List();
    for (const CsBuilding* building : combat.Logic->Buildings()) {
        const char* destroyer = names[static_cast<int>(FighterGroup(building->destroyerId))];
        if (building->hp <= 0 && destroyer)
            list.Add(Json::Object("id", building->baseStats.id, "destroyer", destroyer));
    }
    return list;
}

Json CSimulationPacket::GetDamagedBuildings() const {
    Json list = Json::List();
    // Fallen buildings appear here too, with 100, beside their entry in the destroyed list. Damage
    // that comes to 0 percent is left out.
    for (const CsBuilding* building : combat.Logic->Buildings())
        if (int percent = DamagePercent(*building); percent >= 1)
            list.Add(building->hashId + ":" + std::to_string(percent));
    return list;
}

Json CSimulationPacket::GetLootData() const {
    Json list = Json::List();
    for (const CsBuilding* building : combat.Logic->Buildings()) {
        Json entry;
        for (const Shared<CSEvent::OnDamageBase>& hook : building->stats.OnDamage) {
            auto steal = As<const CSEvent::OnDamageStealResource>(hook.Get());
            if (!steal) continue;
            // The entry is made at the first hook that steals, so a building without such a hook
            // is not listed, while one that lost nothing still is, with its stolen amount as the
            // hook reports it.
            if (entry.IsNone()) entry = Json::Object("id", building->hashId);
            if (steal->type() == ResourceType::Cash) entry.Set("honey", steal->ResourceStolen());
            if (steal->type() == ResourceType::Flowers) entry.Set("crystals", steal->ResourceStolen());
        }
        if (entry.IsNone()) continue;
        // Hit points, not a percentage as in GetDamagedBuildings: 400 left of 1000 gives 600.
        entry.Add("damage", building->stats.maximumHealth - building->hp);
        list.Add(entry);
    }
    return list;
}

Map<MiniCharInfo, int> CSimulationPacket::GetAllUsedUnits() const {
    Map<MiniCharInfo, int> units;
    for (const auto& [step, action] : combat.Scenario->actionList)
        if (auto spawn = As<const CSAction::SpawnUnit>(action.Get())) {
            // Level and donation are part of the key, so the same unit at two levels gives two
            // entries. Three spawns with equal keys give one entry with amount 3. What counts is
            // the recorded action; whether the unit was placed isn't asked.
            MiniCharInfo key(spawn->unitId, spawn->unitLevel, spawn->isDonated);
            units.Set(key, units.Get(key, 0) + 1);
        }
    return units;
}

Json CSimulationPacket::GetUsedUnits(const Map<MiniCharInfo, int>& allUnits, CharacterGroup group,
                                     bool includeDonated) {
    Json list = Json::List();
    for (const auto& [unit, amount] : allUnits)
        if (FighterGroup(unit.id) == group && (includeDonated || !unit.donated))
            list.Add(Json::Object("id", unit.id, "amount", amount, "l", unit.level, "d", unit.donated));
    return list;
}

Json CSimulationPacket::GetUsedHeroes(TeamType team) const {
    Json list = Json::List();
    for (CsUnit* unit : combat.Logic->GetUnits(team))
        if (unit->AsHero()) {
            // The casts matter: divided as integers, 250 of 1000 would give 0 and the hero would
            // seem to have lost everything. As floats it gives 0.25, and "hp_lost" is 0.75, a
            // fraction and not a percentage.
            float left = static_cast<float>(unit->hp) / static_cast<float>(unit->stats.maximumHealth);
            list.Add(Json::Object("id", unit->baseStats.id, "hp_lost", 1 - left));
        }
    return list;
}

Json CSimulationPacket::GetKilledDonatedUnits() const {
    Map<MiniCharInfo, int> units;
    // No hit points are looked at here, so what is counted depends on whom Defenders() returns.
    for (const CsUnit* unit : combat.Logic->Defenders())
        if (unit->baseStats.isDonated) {
            MiniCharInfo key(unit->baseStats.id, unit->baseStats.level, true);
            units.Set(key, units.Get(key, 0) + 1);
        }
    Json list = Json::List();
    for (const auto& [unit, amount] : units) list.Add(unit.GetJObject(amount));
    return list;
}

Json CSimulationPacket::GetDebugStuff() const {
    const CSimulationLogic& logic = *combat.Logic;
    Json damages = Json::List();
    // Each object gives one string, its index followed by its texts, all parted by spaces.
    for (const auto& [idx, texts] : logic.damages) damages.Add(std::to_string(idx) + " " + Join(" ", texts));
    return Json::Object("units", ToJson(logic.spawns), "deaths", ToJson(logic.deaths), "damages", damages);
}
