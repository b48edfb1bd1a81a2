/*
 * Brings units into a battle and gives them their bonuses. `InitUnits` first gathers the gear
 * bonuses of both sides, then places each defending hero, stunned, on its altar. Every unit placed
 * passes through `FieldAddUnit`, which takes ownership, files the unit under its group, applies
 * gear and VIP bonuses, records hashes for verification and only then tells listeners and hooks.
 * The bonus lists must be complete before the first unit is added, since they are read at that
 * moment and not again.
 */
#include "game/combat/sim/behaviour/Events.h"
#include "game/combat/sim/behaviour/Traps.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/combat/sim/objects/CSimulationDatabase.h"
#include "game/combat/sim/objects/CombatTableManager.h"

void CSimulationLogic::InitUnits() {
    attackerSubstats.Clear();
    defenderSubstats.Clear();
    attackerHeroes.Clear();
    attackerUnits.Clear();
    _aliveAllyUnits = 0;
    if (auto attacker = combat->Scenario->other.state) {
        _aliveAllyUnits = attacker->GetMaxUnits();
        for (auto& hero : attacker->heroes) {
            attackerHeroes.Set(hero->id, hero);
            attackerSubstats.AddRange(hero->GetAllSubstats());
        }
        // Entries that give the same `MiniCharInfo` key are merged and their amounts added up.
        for (auto& unit : attacker->units) attackerUnits.Need(MiniCharInfo(unit)) += unit.amount;
    }

    auto& defenders = combat->Scenario->GetDefenderHeroes();
    // A loop of its own, ahead of the placing, so that the first hero placed already gets the gear
    // of all the others. Heroes whose altar is missing or being worked on contribute too, though
    // they do not appear.
    for (auto& hero : defenders) defenderSubstats.AddRange(hero->GetAllSubstats());
    for (auto& info : defenders) {
        CsBuilding* altar = info->altar.empty()
                                ? nullptr
                                : GetBuilding([&](CsBuilding& building) { return building.hashId == info->altar; });
        if (!altar || altar->isProcessing) continue;
        auto hero = CSimulationDatabase::GetHero(info);
        if (!hero) continue;
        // The team must be set before `FieldAddUnit`, which picks the unit's list, index and
        // bonuses by it.
        hero->team = altar->team;
        hero->SetPosition(altar->MidPoint());
        hero->Stun();  // It waits until its altar is attacked or destroyed.
        CsUnit* placed = FieldAddUnit(std::move(hero));
        altar->stats.SetAsTriggerable(10);
        // Attack and death of the altar lead to the same event, so the hero wakes whichever comes
        // first.
        altar->stats.OnAttack = altar->stats.OnDeath = New<CSEvent::SourceTarget<CSAction::TriggerDefender>>(placed);
    }
}

CsUnit* CSimulationLogic::FieldAddUnit(std::unique_ptr<CsUnit> added) {
    // The unit is destroyed here with its pointer, and the caller gets null.
    if (!isActive) return nullptr;
    CsUnit* unit = added.get();
    _objects.push_back(std::move(added));
    unit->SetPosition(ClampToMap(unit->Position()));
    int room = unit->baseStats.movementType == MovementType::Air ? 40 : 90;
    // Two separate statements fix the order of the draws. Swapping them, or skipping one, would
    // shift the random sequence for everything that follows.
    int x = random.Next(10, room);
    int y = random.Next(10, room);
    unit->randomOffset = {x, y};

    CsGroupType group = unit->team != TeamType::Friendly ? CsGroupType::EnemyUnit
                        : unit->IsHealer()               ? CsGroupType::AllyHealer
                                                         : CsGroupType::AllyUnit;
    auto& list = group == CsGroupType::EnemyUnit ? _defenders : group == CsGroupType::AllyHealer ? _healers : _units;
    // The size before the push is the unit's place in its list, so `GetCollectionIdx` can lead
    // back to it. Removing or reordering entries would break that.
    unit->combatIdx = GetOffsetIdx(static_cast<int>(list.size()), group);
    list.push_back(unit);
    // Runs parallel to `_units`, with one entry for each unit in the same order.
    if (group == CsGroupType::AllyUnit) _restUntil.push_back(0);
    if (group == CsGroupType::EnemyUnit) {
        std::fill(_restUntil.begin(), _restUntil.end(), 0);  // It may land among the attackers.
        unit->SetDefenderIsStanding(true);
        unit->waypoints = {int2::zero};
    }
    CsHero* hero = unit->AsHero();
    if (hero && group == CsGroupType::AllyUnit) _heroes.push_back(hero);
    if (unit->IsCharacterType(CharacterType::Phage) && group == CsGroupType::AllyUnit) _packUnits.push_back(unit);

    ApplyUnitPerks(*unit);
    int id = unit->baseStats.id;
    _hash.AddRecord(hero                               ? CHashType::HeroStats
                    : unit->team == TeamType::Friendly ? CHashType::UnitStats
                                                       : CHashType::EnemyUnitStats,
                    id, unit->GetStatHash());
    _hash.AddRecord(CHashType::BaseStats, id, unit->GetBaseHash());
    // Folds the offset and the index into one number: x 25, y 60 and index 3 give 25 * 97 + 60 + 3
    // = 2488.
    _hash.AddRecord(CHashType::Random, unit->combatIdx, x % 89 * 97 + y % 83 + unit->combatIdx % 1009);

    // From here on others see the unit, so its index, lists and bonuses have to be settled by now.
    unit->SetField(this);
    OnObjectStateChanged.Raise(unit, true);
    DebugOnUnitAdded(*unit);
    if (auto hook = unit->stats.OnSpawn) hook->Execute(*this, *unit);
    CombatTableManager::GetUnitInit(id).AfterSpawn(*unit);
    return unit;
}

// Each bonus is verified apart from the unit's own values.
void CSimulationLogic::ApplyUnitPerks(CsUnit& unit) {
    // The records hold differences: hashes of 100 before, 130 with gear and 145 with VIP give 30
    // and 15.
    int before = unit.GetStatHash();
    ApplySubstats(unit);
    int withGear = unit.GetStatHash();
    combat->Scenario->ApplyVip(unit, unit.team == TeamType::Friendly);
    _hash.AddRecord(CHashType::Substats, unit.baseStats.id, withGear - before);
    _hash.AddRecord(CHashType::Vip, unit.baseStats.id, unit.GetStatHash() - withGear);
}

// What tanks get, all heroes get; the other classes have bonuses of their own beside it. A hero's gear tells its class.
static std::string_view ClassFilter(CsUnit& unit) {
    if (CsHero* hero = unit.AsHero())
        for (auto& piece : hero->heroInfo->GetAttachments()) {
            int heroClass = CombatTableManager::GetAttachmentClass(piece->id);
            if (heroClass == 51000) return "assault_hero";
            if (heroClass == 51001) return "support_hero";
        }
    return "none";
}

// The gear of every hero of a side serves all its units that the gear's filter names.
void CSimulationLogic::ApplySubstats(CsUnit& unit) {
    auto& substats = unit.team == TeamType::Friendly ? attackerSubstats : defenderSubstats;
    std::string_view filters[] = {unit.GetSubstatFilter(), ClassFilter(unit)};
    // A key counts only if it is exactly filter plus stat: "assault_hero" and "_hp" match the 15
    // characters of "assault_hero_hp" and nothing longer. The shares are added up first and
    // rounded once: 0.1 and 0.05 on a base of 200 give 30.
    auto bonus = [&](std::string_view stat, int value) {
        float sum = 0;
        for (auto& [key, part] : substats)
            for (std::string_view filter : filters)
                if (key.size() == filter.size() + stat.size() && key.starts_with(filter) && key.ends_with(stat))
                    sum += part;
        return CSConverter::Round(sum * static_cast<float>(value));
    };
    unit.stats.damagePerHit += bonus("_dps", unit.baseStats.damagePerHit);
    unit.stats.maximumHealth += bonus("_hp", unit.baseStats.maximumHealth);
    // Filled up after the bonus, so the unit starts at its raised maximum. Any health set earlier
    // is lost.
    unit.hp = unit.stats.maximumHealth;
}

void CSimulationLogic::DebugOnUnitAdded(CsUnit& unit) {
    std::string line;
    auto add = [&line](int value) { line += std::to_string(value) + " "; };
    for (int value : {step, unit.combatIdx, unit.baseStats.id, unit.baseStats.level, unit.Position().x,
                      unit.Position().y, static_cast<int>(unit.team), unit.baseStats.isDonated ? 1 : 0})
        add(value);
    if (CsHero* hero = unit.AsHero())
        for (auto& piece : {hero->heroInfo->weapon, hero->heroInfo->torso, hero->heroInfo->legs}) {
            // An empty slot writes two zeros, so a hero's line always has 8 + 6 numbers.
            add(piece ? piece->id : 0);
            add(piece ? piece->level : 0);
        }
    spawns.Add(std::move(line));
}
