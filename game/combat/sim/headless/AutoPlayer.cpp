/*
 * Decides when, where and in which order the attacker's army lands, and asks the simulation for
 * it. The constructor sorts the army into stacks and sets the pace; Play then sends from the front
 * stack, at most one request a call, until AddDeploy refuses it. Random choices come from one
 * seeded generator, so the order of its draws matters.
 */
#include "game/combat/sim/headless/AutoPlayer.h"

#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/math/GameMath.h"
#include "game/combat/sim/objects/CombatTableManager.h"

static constexpr int Hesitation = 80 * 50;  // Steps: who plays without care takes so long to send everybody.

// Who goes first: what takes the fire, wall breakers, fighters, shooters, helpers.
static int DeployOrder(int id, int level, bool isHero) {
    // The lowest number lands first, so heroes follow the units with a reach of at most 1 (2) and
    // precede those with a longer one (4). Negative damage marks a healer and is tested before the
    // rest.
    if (isHero) return 3;
    std::optional<CsBaseStats> stats = CombatTableManager::GetUnitStats(id, level, false);
    if (!stats) return 9;
    if (stats->damagePerHit < 0) return 6;
    if (stats->pathSearchType == CsPathSearchType::WallSmasher) return 1;
    if (stats->attackPriority == CsObjectType::Defense) return 0;
    return stats->attackRange <= 1 ? 2 : 4;
}

AutoPlayer::AutoPlayer(CSimulationLogic& logic, uint64_t seed, Manner manner, Plan plan)
    : logic(logic),
      withCare(manner == Manner::Careful),
      spread(plan.spread),
      wait(manner == Manner::Careful ? plan.wait : 0),
      random(seed),
      side(random.Range(0, 4)),
      front(random.Range(16, 30)) {
    // The random side is drawn even when the plan names one, so front stays the same for the same
    // seed.
    if (plan.side >= 0) side = plan.side;
    for (const auto& [unit, amount] : logic.attackerUnits)
        stacks.push_back({New<UnitRecruitmentCombatContainer>(unit.id, unit.level, amount, unit.donated),
                          DeployOrder(unit.id, unit.level, false)});
    for (const auto& [id, hero] : logic.attackerHeroes) stacks.push_back({hero, DeployOrder(id, hero->level, true)});
    std::stable_sort(stacks.begin(), stacks.end(), [](const Stack& a, const Stack& b) { return a.order < b.order; });
    if (withCare) return;
    if (manner == Manner::AllAtOnce) {
        for (size_t i = stacks.size(); i > 1; --i) std::swap(stacks[i - 1], stacks[size_t(random.Range(0, int(i)))]);
        return;
    }
    std::reverse(stacks.begin(), stacks.end());
    int units = 0;
    for (const Stack& stack : stacks) units += stack.container->UnitsReadyToCombat;
    // 20 units give 4000 / 20 = 200 steps; from 80 units on it stays at 50. The inner max keeps an
    // empty army from dividing by zero.
    pause = std::max(50, Hesitation / std::max(1, units));
}

void AutoPlayer::Play() {
    if (!stacks.empty() && logic.Step() >= nextDeploy) DeployNext();
    if (withCare && logic.Step() > 0 && logic.Step() % 25 == 0) UseAbilities();
}

void AutoPlayer::DeployNext() {
    Stack& stack = stacks.front();
    int order = stack.order;
    if (!logic.AddDeploy(LandingPoint(), stack.container, TeamType::Friendly, 3)) {
        // A refusal counts as the end of the stack. The order was copied above because erase puts
        // the next stack in this place. One of the same order is tried on the next call; another
        // kind waits first.
        stacks.erase(stacks.begin());
        if (!stacks.empty() && stacks.front().order != order) nextDeploy = logic.Step() + wait;
        return;
    }
    nextDeploy = logic.Step() + pause;
}

// As near to the base as is allowed, on one of the lanes beside the front.
int2 AutoPlayer::LandingPoint() {
    int size = logic.combat->Scenario->MapSize().x;
    int lane = math::clamp(front + (withCare ? random.Range(-spread, spread + 1) : 0), 0, size - 1);
    int2 landing;
    // Walks inward and stops at the first red cell, so it can't jump to open ground behind it.
    // Depth 0 isn't tested and serves as the fallback. On side 0, lane 20 and depth 3 give (350,
    // 2050), the middle of the cell.
    for (int depth = 0; depth < size / 2; ++depth) {
        int across = side % 2 == 0 ? depth : size - 1 - depth;
        int2 position = (side < 2 ? int2(across, lane) : int2(lane, across)) * 100 + 50;
        if (depth > 0 && logic.IsRedZone(position)) break;
        landing = position;
    }
    return landing;
}

void AutoPlayer::UseAbilities() {
    for (CsUnit* unit : logic.Units()) {
        CsHero* hero = unit->AsHero();
        if (!hero || !hero->IsAlive() || !hero->ability || !hero->HasTarget()) continue;
        bool isFighting = !hero->IsWalking() || hero->hp < hero->stats.maximumHealth * 3 / 4;
        if (!isFighting || logic.Step() < abilityReady.Get(hero, 0)) continue;
        // The map keeps the full cooldown, a second longer than UseHeroAbility::Execute blocks.
        logic.AddAbility(hero->target->MidPoint(), *hero);
        abilityReady.Set(hero,
                         logic.Step() + CSConverter::Seconds(hero->abilityData->newCharacterAbilityData.coolDown));
    }
}
