/*
 * Holds what a battle is computed from: the village, the settings, both sides' VIP bonuses and the
 * player's actions by step. A scenario is made either from a village, and then records actions, or
 * from a saved replay, whose actions it loads. ReadVillage has to come first in both cases,
 * because Settings() and everything that builds on it read the village data. From there
 * GetBuildings and GetObstacles create the objects for the field, ApplyVip strengthens them, and
 * GetReplayJSON writes the whole out again.
 */
#include "game/combat/sim/field/CSimulationScenario.h"

#include "game/combat/sim/behaviour/Events.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/objects/CSimulationDatabase.h"

using CSAction::RecordableAction;

FIELDS(CSimulationScenario::AttackerState, vipLevel, hasPremium, version, abilityPoints, units, heroes)
FIELDS(CSimulationScenario::ScenarioData, seed, maxUnits, lastStep, expectedHash, debugHash, defenderVip, state)
FIELDS(CSimulationScenario::SavedData, village, settings, actions, other)

thread_local std::function<int64_t(const std::string&, ResourceType)> CSimulationScenario::GetAvailableLoot;

// Each hero counts as one and healcopters don't count: two heroes, 20 soldiers and 3 healcopters
// give 22.
int CSimulationScenario::AttackerState::GetMaxUnits() const {
    int count = heroes.Count();
    for (auto& unit : units)
        if (CharacterType(unit.id) != CharacterType::Healcopter) count += unit.amount;
    return count;
}

CSimulationScenario::SavedData CSimulationScenario::SavedData::FromJSON(const std::string& json) {
    return FromJson<CSimulationScenario_SavedData>(Json::Parse(json));
}

CSimulationScenario::CSimulationScenario(const std::string& villageJson, const WorldSettingsData& settings,
                                         Shared<AttackerState> attacker) {
    other.seed = DefaultSeed;
    other.lastStep = CSConverter::Seconds(static_cast<float>(settings.combatTime));
    // Must be set before ReadVillage, which also cleans the attacker's list of heroes.
    other.state = std::move(attacker);
    _jsonVillage = Json::Parse(villageJson);
    ReadVillage(_jsonVillage, settings);
    // LoadVip reads the defender's level from here, so this order matters.
    other.defenderVip = CSimulationDatabase::EnemyVipInfo(_jsonVillage, settings);
    LoadVip();
    // Only this constructor turns recording on; without it AddToQueue does nothing.
    _isRecording = true;
}

CSimulationScenario::CSimulationScenario(const SavedData& saved, const WorldSettingsData& settings)
    : other(saved.other) {
    // The settings are the caller's, not those stored in the save. The defender's VIP state isn't
    // worked out again, as it came along with `other`.
    SetActions(saved.actions);
    ReadVillage(saved.village, settings);
    LoadVip();
}

Shared<CSimulationScenario> CSimulationScenario::FromReplay(const std::string& json,
                                                            const WorldSettingsData& settings) {
    return New<CSimulationScenario>(SavedData::FromJSON(json), settings);
}

void CSimulationScenario::ReadVillage(const Json& json, const WorldSettingsData& settings) {
    // Only a player's village has resources. GetBuildings later tells by this type whether there
    // is overflow to steal.
    if (settings.combatType == CombatType::Multiplayer) {
        auto village = New<VillageUserJSon>();
        ReadInto(*village, json);
        _villageData = village;
    } else {
        _villageData = New<VillageBaseJson>();
        ReadInto(*_villageData, json);
    }
    _villageData->settings = settings;
    // Drops empty hero entries once, so that later loops needn't test for null. The attacker's
    // state is shared, so its owner sees the shorter list too.
    _villageData->capos.RemoveAll([](auto& hero) { return !hero; });
    if (other.state) other.state->heroes.RemoveAll([](auto& hero) { return !hero; });
}

void CSimulationScenario::LoadVip() {
    // Without an attacker's state the bonuses of level 1 apply.
    attackerVipStats = CSimulationDatabase::VipStats(other.state ? other.state->vipLevel : 1);
    defenderVipStats = CSimulationDatabase::VipStats(other.defenderVip.level);
}

const WorldSettingsData& CSimulationScenario::Settings() const { return _villageData->settings; }
const List<Shared<HeroInstanceInfo>>& CSimulationScenario::GetDefenderHeroes() const { return _villageData->capos; }

int2 CSimulationScenario::IndexToPos(int idx) const {
    int height = Settings().sizeHeight;
    // Cells are numbered column by column: with a height of 45, index 95 is x = 2 and y = 5.
    // Height 0 would divide by zero and gets a single column instead; for -1 the remainder is 0
    // anyway, and C++ leaves it undefined for the smallest int.
    return height == 0 ? int2(0, idx) : int2(DivideInt(idx, height), height == -1 ? 0 : idx % height);
}

// ---- Buildings

List<std::unique_ptr<CsBuilding>> CSimulationScenario::GetBuildings() const {
    List<std::unique_ptr<CsBuilding>> buildings;
    // Kept sorted, so that each lookup is a binary search.
    std::vector<int> taken;
    // Also claims the position if it was free, so it must be asked just once per building.
    auto isTaken = [&taken](int position) {
        auto place = std::lower_bound(taken.begin(), taken.end(), position);
        if (place != taken.end() && *place == position) return true;
        taken.insert(place, position);
        return false;
    };
    for (auto& entry : _villageData->buildings) {
        auto building = CSimulationDatabase::GetBuildingFromJson(entry, Settings());
        if (!building) {
            Log::Debug(Format("Building not found: {0}", entry.id));
            continue;
        }
        // With a positive height the remainder keeps y inside the map, so only x can run out of
        // it.
        if (entry.position < 0 || IndexToPos(entry.position).x >= MapSize().x) {
            Log::Debug(Format("Building position messed up: {0}", entry.id));
            continue;
        }
        // Comes after the other checks, so that a skipped entry doesn't block its position. Of two
        // buildings at one position the first in the village stays.
        if (isTaken(entry.position)) {
            Log::Debug(Format("Building on building error: {0}", entry.id));
            continue;
        }
        // One cell is 100 units of the field wide: cell (2, 5) becomes (200, 500).
        building->SetPosition(IndexToPos(entry.position) * 100);
        // The loot hangs on the headquarters as damage events. A mission takes its amounts from
        // the hook, a player's village from its overflow; otherwise there is none.
        if (building->baseStats.id == HeadquartersId) {
            auto addLoot = [&](int64_t cash, int64_t flowers) {
                building->stats.AddOnDamage(New<CSEvent::OnDamageStealResource>(cash, ResourceType::Cash));
                building->stats.AddOnDamage(New<CSEvent::OnDamageStealResource>(flowers, ResourceType::Flowers));
            };
            auto village = As<VillageUserJSon>(_villageData);
            if (Settings().IsAttackMission() && GetAvailableLoot)
                addLoot(GetAvailableLoot(Settings().missionId, ResourceType::Cash),
                        GetAvailableLoot(Settings().missionId, ResourceType::Flowers));
            else if (village)
                addLoot(village->resources.overflowCash, village->resources.overflowFlowers);
        }
        buildings.Add(std::move(building));
    }
    return buildings;
}

List<std::unique_ptr<CsBuilding>> CSimulationScenario::GetObstacles() const {
    List<std::unique_ptr<CsBuilding>> obstacles;
    for (auto& entry : _villageData->obstacles) {
        auto obstacle = CSimulationDatabase::GetBuildingFromJson(entry, Settings());
        if (!obstacle) {
            Log::Debug(Format("Building not found: {0}", entry.id));
            continue;
        }
        obstacle->SetPosition(IndexToPos(entry.position) * 100);
        obstacles.Add(std::move(obstacle));
    }
    return obstacles;
}

// ---- Recorded actions

void CSimulationScenario::AddToQueue(int step, Shared<RecordableAction> action) {
    // A replay has its actions already. Adding them again while it runs would carry them out
    // twice.
    if (!_isRecording) return;
    _actionQueue.Need(step).Add(action);
    actionList.Add({step, action});
}

const List<Shared<RecordableAction>>& CSimulationScenario::Actions(int step) const {
    // One shared empty list lets the method return a reference for steps without actions.
    // Otherwise the reference points into the queue, so don't keep it across changes.
    static const List<Shared<RecordableAction>> none;
    auto actions = _actionQueue.Find(step);
    return actions ? *actions : none;
}

void CSimulationScenario::SetActions(const List<std::string>& lines) {
    _actionQueue.Clear();
    actionList.Clear();
    try {
        for (auto& line : lines)
            if (auto [step, action] = RecordableAction::GetStepAndAction(line); action)
                _actionQueue.Need(step).Add(action);
        // The flat list is rebuilt from the queue, so it follows the queue's order and not that of
        // the lines.
        for (auto& [step, actions] : _actionQueue)
            for (auto& action : actions) actionList.Add({step, action});
    } catch (const std::exception& failure) {
        // All or nothing: a single unreadable line drops every action, since a battle with half of
        // them would look valid and end differently.
        _actionQueue.Clear();
        actionList.Clear();
        Log::Error(std::string("Combat actions error: ") + failure.what());
    }
}

List<std::string> CSimulationScenario::SaveActions() const {
    List<std::string> lines;
    // Within a step the actions keep the order in which they were added, which a replay needs to
    // come out the same.
    for (auto& [step, actions] : _actionQueue)
        for (auto& action : actions) lines.Add(RecordableAction::GetLine(action, step));
    return lines;
}

// The waves attack; each wave-cleared event coincides with the arrival of the next wave.
void CSimulationScenario::SetDefense(Shared<DefenseDeployStructure> defenseData) {
    currentDefense = defenseData;
    // With delays of 500 and 300 steps the first wave comes at step 0, the second at 500 and the
    // last event at 800. At step 500 the event of the first wave stands in the queue before the
    // units of the second.
    int step = 0, entries = 0;
    for (auto& wave : defenseData->waves) {
        entries += wave.units.Count();
        for (auto& unit : wave.units) {
            int2 pos = IndexToPos(unit.position) * 100;
            for (int i = 0; i < unit.amount; ++i)
                AddToQueue(step,
                           New<CSAction::SpawnUnit>(unit.UnitId(), unit.level, pos, TeamType::Friendly, false, true));
        }
        step += wave.DelayStep();
        AddToQueue(step, New<CSAction::EventWaveCleared>());
    }
    other.maxUnits = entries;
}

std::string CSimulationScenario::GetReplayJSON(int step) {
    // Changes the scenario itself, not just the text: its last step is the given one from now on.
    other.lastStep = step;
    return ToJson(SavedData{_jsonVillage, Settings(), SaveActions(), other}).Write();
}

// ---- VIP bonuses

static float VipBonus(const Json& stats, bool hasPremium, const std::string& name) {
    // The free bonus counts for everyone and premium adds to it: 0.1 and 0.05 give 0.15.
    float bonus = stats["free"][name].Float();
    return hasPremium ? bonus + stats["premium"][name].Float() : bonus;
}

void CSimulationScenario::ApplyVip(CsUnit& unit, bool isAttacker) const {
    const Json& stats = isAttacker ? attackerVipStats : defenderVipStats;
    bool hasPremium = isAttacker ? other.state && other.state->hasPremium : other.defenderVip.hasPremium;
    // Indexed by the value of `unitGroup`, so the order must match that enum. The names are the
    // first half of keys such as "soldier_attack".
    const char* groups[] = {"none", "capo", "soldier", "artillery"};
    std::string group = groups[static_cast<size_t>(unit.baseStats.unitGroup)];
    auto bonus = [&](const char* stat, int value) {
        return CSConverter::Round(VipBonus(stats, hasPremium, group + stat) * static_cast<float>(value));
    };
    // The bonus is taken from the base value, so it doesn't multiply with bonuses already in
    // `stats`: 0.15 of a base of 200 adds 30.
    unit.stats.damagePerHit += bonus("_attack", unit.baseStats.damagePerHit);
    unit.stats.maximumHealth += bonus("_hp", unit.baseStats.maximumHealth);
    // Fills the hit points up to the new maximum, so this belongs before the first damage.
    unit.hp = unit.stats.maximumHealth;
}

void CSimulationScenario::ApplyVip(CsBuilding& building) const {
    const CsBaseStats& base = building.baseStats;
    // An air sweeper counts as a defence even if it deals no damage.
    bool fights = building.stats.damagePerHit > 0 || base.buildingType == BuildingType::AirSweeper;
    // The order decides: an untargetable building that fights is a trap, any other that fights a
    // defence, and only then does being a wall matter.
    std::string group = fights && base.objectType == CsObjectType::Untargetable ? "trap"
                        : fights                                                ? "defense"
                        : base.objectType == CsObjectType::Wall                 ? "wall"
                                                                                : "none";
    auto bonus = [&](const char* stat, int value) {
        return CSConverter::Round(VipBonus(defenderVipStats, other.defenderVip.hasPremium, group + stat) *
                                  static_cast<float>(value));
    };
    building.stats.damagePerHit += bonus("_damage", base.damagePerHit);
    building.stats.maximumHealth += bonus("_hp", base.maximumHealth);
    // Hit points are looked up under two names, and both bonuses add up, each taken from the base
    // value.
    building.stats.maximumHealth += bonus("_health", base.maximumHealth);
    building.hp = building.stats.maximumHealth;
}
