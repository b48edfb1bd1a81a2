/*
 * Turns the player's moves into text lines and back, and carries them out on the battle. GetLine
 * writes step, name and ToLine; GetStepAndAction splits such a line and GetAction builds the
 * action, so the argument order in a ToLine has to match the reads there. An action does its work
 * in Execute, through the ICombatField it is given. Spawns and hero abilities are checked at that
 * moment, and a failed check goes through Refuse, not through an exception.
 */
#include "game/combat/sim/field/RecordableActions.h"

#include "game/combat/sim/behaviour/Events.h"
#include "game/combat/sim/behaviour/StateActions.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationEvents.h"
#include "game/combat/sim/field/CSimulationResults.h"
#include "game/combat/sim/field/CombatHashing.h"
#include "game/combat/sim/objects/CSimulationDatabase.h"

namespace CSAction {

// ---- Lines

template <class... Numbers>
static std::string Line(int first, Numbers... rest) {
    // A left fold that puts one space before each number but the first: Line(4, 12, 7) gives "4 12
    // 7". The separator must stay single, because the reader takes two in a row as an empty
    // argument between them.
    return (std::to_string(first) + ... + (" " + std::to_string(rest)));
}

std::string SpawnUnit::ToLine() const { return Line(unitId, unitLevel, pos.x, pos.y, isDonated ? 1 : 0); }
std::string SpawnHero::ToLine() const { return Line(heroId, pos.x, pos.y); }
std::string SpawnGroup::ToLine() const { return bannerId + " " + Line(pos.x, pos.y); }
std::string AreaDamageNeutral::ToLine() const { return Line(position.x, position.y, damage, range); }
std::string UseHeroAbility::ToLine() const { return Line(heroIdx, pos.x, pos.y); }
std::string UsePassiveHeroAbility::ToLine() const { return Line(heroIdx, pos.x, pos.y); }

std::string RecordableAction::GetLine(const RecordableAction* action, int step) {
    return std::to_string(step) + " " + GetActionName(action) + " " + (action ? action->ToLine() : "");
}

std::pair<int, Shared<RecordableAction>> RecordableAction::GetStepAndAction(std::string_view line) {
    std::vector<std::string_view> tokens;
    // Splits at each single white space and keeps empty tokens, so later arguments hold their
    // places. The <= lets an empty line yield one empty token, which makes tokens[0] valid below.
    for (size_t start = 0; start <= line.size();) {
        size_t end = std::min(line.find_first_of(" \t\n\v\f\r", start), line.size());
        tokens.push_back(line.substr(start, end - start));
        start = end + 1;
    }
    auto step = ParseInt(tokens[0]);
    if (tokens.size() < 2 || !step) return {0, nullptr};
    return {*step, GetAction(tokens)};
}

Shared<RecordableAction> RecordableAction::GetAction(const std::vector<std::string_view>& tokens) {
    // Arguments count from the name: in "125 Deploy 9000 3 1250 2300 0" tokens[0] is the step,
    // argument(0) is "Deploy" and number(1) is 9000. A number that is missing or unreadable
    // becomes 0, so a short line still gives an action and its values are judged in Execute.
    auto argument = [&](size_t i) { return i + 1 < tokens.size() ? tokens[i + 1] : std::string_view(); };
    auto number = [&](size_t i) { return ParseInt(argument(i)).value_or(0); };
    std::string_view name = argument(0);
    if (name == "Deploy")
        return New<SpawnUnit>(number(1), number(2), int2(number(3), number(4)), TeamType::Friendly, number(5) == 1,
                              false);
    if (name == "DeployHero") return New<SpawnHero>(number(1), int2(number(2), number(3)), TeamType::Friendly, nullptr);
    if (name == "UseAbility") return New<UseHeroAbility>(int2(number(2), number(3)), number(1));
    if (name == "DeployGroup") return New<SpawnGroup>(std::string(argument(1)), int2(number(2), number(3)));
    // AreaDamage and NextWave can be written but have no case here, so their lines give no action.
    return nullptr;
}

// ---- What they do. A refused spawn leaves an error record, which changes the battle's hash.

static void Refuse(ICombatField& field, const std::string& reason) {
    Log::Debug(reason);
    field.Hash().AddError();
}

void SpawnUnit::Execute(ICombatField& field) {
    // The flag works against its name: true skips these checks, and false, which GetAction passes,
    // runs them. The zone comes first, so a unit refused for its place never reaches the pool.
    if (!needChecks) {
        if (field.IsRedZone(pos)) return Refuse(field, "unit spawned in red area!");
        if (!field.UseAttackerUnit(unitId, unitLevel, isDonated))
            return Refuse(field, Format("unit not in the pool! {0} lvl {1} ({2})", unitId, unitLevel, isDonated));
        CSimulationEvents::OnUnitUsed.Raise({unitId, unitLevel, isDonated});
    }
    auto unit = CSimulationDatabase::GetUnit(unitId, unitLevel);
    if (!unit) return Refuse(field, Format("unit not in the tables! {0} lvl {1}", unitId, unitLevel));
    unit->team = team;
    unit->SetPosition(pos);
    unit->baseStats.isDonated = isDonated;
    field.FieldAddUnit(std::move(unit));
}

void SpawnHero::Execute(ICombatField& field) {
    // Works on a local pointer, so the action's own info stays as it was. A hero without info goes
    // through the checks, and UseAttackerHero fills the pointer in; one given with its info skips
    // them and raises no event.
    Shared<HeroInstanceInfo> hero = info;
    if (!hero) {
        if (field.IsRedZone(pos)) return Refuse(field, "hero spawned in red area!");
        if (!field.UseAttackerHero(heroId, hero)) return Refuse(field, Format("hero not found! {0}", heroId));
        CSimulationEvents::OnUnitUsed.Raise({heroId, hero->level, false});
    }
    auto unit = CSimulationDatabase::GetHero(hero);
    if (!unit) return Refuse(field, Format("hero not in the tables! {0}", heroId));
    unit->team = team;
    unit->SetPosition(pos);
    CsUnit* placed = field.FieldAddUnit(std::move(unit));
    if (!placed) return;
    placed->Stun();  // It stands still for a second after landing.
    field.FieldAddAction(50, SetStun(placed, false, false));
}

void SpawnGroup::Execute(ICombatField& field) {
    CSimulationEvents::OnGroupUsed.Raise();
    field.FieldAddVisual(0, CSDraw::CreateBanner{.position = pos, .bannerId = bannerId, .time = 6});
}

void AreaDamageNeutral::Execute(ICombatField& field) {
    // The second team's list is fetched after the first team has taken its damage, so the order of
    // the teams is part of the result.
    for (TeamType team : {TeamType::Friendly, TeamType::Enemy})
        for (CsObject* object : field.GetAliveObjectsInRange(position, range, team, false, 0))
            field.FieldDamageSingle(nullptr, object, damage, DamageInfo{.showOld = true});
}

void UseHeroAbility::Execute(ICombatField& field) {
    CsObject* object = field.GetObject(heroIdx);
    CsHero* hero = object ? object->AsHero() : nullptr;
    // An index that names nothing, or no hero, is passed over without an error record, unlike the
    // refusals below.
    if (!hero) return;
    if (hero->team != TeamType::Friendly) return Refuse(field, Format("not the attacker's hero! {0}", heroIdx));
    // Players ask while the hero lives, and their clock may be a little ahead of the steps.
    if (field.Step() < hero->abilityReady) return Refuse(field, Format("the ability still cools down! {0}", heroIdx));
    // A hero last hurt at step 100 may still act at step 103 although it is dead; from 104 on it
    // is refused.
    if (!hero->IsAlive() && field.Step() > hero->lastDamageStep + 3)
        return Refuse(field, Format("the hero is dead! {0}", heroIdx));
    hero->SetInvisible(false);  // Whoever uses its ability shows itself.
    auto ability = hero->ability;
    if (!ability) return;
    // One second less than the table's cooldown: 10 seconds there block for 9 here, so a request
    // that comes slightly early still passes.
    hero->abilityReady = field.Step() + CSConverter::Seconds(hero->abilityData->newCharacterAbilityData.coolDown - 1);
    ability->Execute(field, *hero, pos);
}

// Checks neither team, life nor cooldown. The class has no Name of its own, so its line would say
// "UnUsed" and read back as no action.
void UsePassiveHeroAbility::Execute(ICombatField& field) {
    CsObject* object = field.GetObject(heroIdx);
    CsHero* hero = object ? object->AsHero() : nullptr;
    if (!hero) return;
    if (auto ability = hero->abilityPassive) ability->Execute(field, *hero, pos);
}

void EventWaveCleared::Execute(ICombatField& field) {
    if (CSimulationResults* results = field.Results()) results->SetWavesCompleted(results->WavesCompleted() + 1);
}

}  // namespace CSAction
