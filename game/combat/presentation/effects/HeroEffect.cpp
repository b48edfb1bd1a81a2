#include "game/combat/presentation/effects/HeroEffect.h"

FIELDS(HeroEffect)
FIELDS(Resting, BASE(HeroEffect), RestingObj, DeadObj, Blood)
FIELDS(ActiveCircle, BASE(HeroEffect), allEffects)
FIELDS(HealBoost, BASE(HeroEffect))
FIELDS(Apear, BASE(HeroEffect))
FIELDS(StatsBoost, BASE(HeroEffect))

Ptr<SceneObject> HeroEffect::MainParent() { return UNBUILT; }
void Resting::RunBattle() { UNBUILT; }
void Resting::RunHome() { UNBUILT; }
void Resting::Stop() { UNBUILT; }
void ActiveCircle::ToggleByHero(int currentType) { UNBUILT; }
void ActiveCircle::RunBattle() { UNBUILT; }
void ActiveCircle::RunHome() { UNBUILT; }
void ActiveCircle::Stop() { UNBUILT; }
void HealBoost::Run() { UNBUILT; }
void HealBoost::Stop() { UNBUILT; }
void StatsBoost::Run() { UNBUILT; }
void StatsBoost::Stop() { UNBUILT; }
