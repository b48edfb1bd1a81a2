#include "game/combat/flow/deploy/CombatScenario.h"

ENUM(CombatScenario::State, Combat, Replay, None, Defense)
FIELDS(CombatScenario)

Ptr<CombatDefense> CombatScenario::combatDefense() { return UNBUILT; }
void CombatScenario::Initialize(State state) { UNBUILT; }
void CombatScenario::AddActor(Ptr<ICombatRecordable> actor) { UNBUILT; }
void CombatScenario::AddCharacter(Ptr<Character> character) { UNBUILT; }
void CombatScenario::AddAction(std::function<void()> action, int step) { UNBUILT; }
Routine CombatScenario::WaitForCombatSeconds(float delay) { return UNBUILT; }
