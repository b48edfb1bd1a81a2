/*
 * Switches the effects a hero carries by showing and hiding their objects. Each override first
 * calls its base, which keeps the active flag, and then sets the main parent, the first child.
 * Most effects last until Stop is called, while the healing burst stops itself through a timer.
 */
#include "game/combat/presentation/effects/HeroEffect.h"

FIELDS(HeroEffect)
FIELDS(Resting, BASE(HeroEffect), RestingObj, DeadObj, Blood)
FIELDS(ActiveCircle, BASE(HeroEffect), allEffects)
FIELDS(HealBoost, BASE(HeroEffect))
FIELDS(Apear, BASE(HeroEffect))
FIELDS(StatsBoost, BASE(HeroEffect))

Ptr<SceneObject> HeroEffect::MainParent() {
    // Found once and then kept. Without children it stays null, and the effects here use it
    // unchecked, so their object needs a child.
    if (!_mainParent && Object()->ChildCount() > 0) _mainParent = Object()->Child(0);
    return _mainParent;
}

static void Show(Ptr<SceneObject> object, bool shown) {
    if (object) object->SetActive(shown);
}

void Resting::RunBattle() {
    HeroEffect::RunBattle();
    MainParent()->SetActive(true);
    Show(RestingObj, false);
    Show(DeadObj, true);
    if (Blood) Blood->Rebind();
}
void Resting::RunHome() {
    HeroEffect::RunHome();
    MainParent()->SetActive(true);
    Show(RestingObj, true);
    Show(DeadObj, false);
}
void Resting::Stop() {
    HeroEffect::Stop();
    MainParent()->SetActive(false);
}

void ActiveCircle::ToggleByHero(int currentType) {
    for (auto& circle : allEffects) Show(circle.parent, int(circle.typeOfChar) == currentType);
}
void ActiveCircle::RunBattle() {
    HeroEffect::RunBattle();
    MainParent()->SetActive(true);
}
void ActiveCircle::RunHome() {
    HeroEffect::RunHome();
    // Hidden at home although the base call has just marked the effect active, so EffectIsActive
    // does not tell whether the circle is seen.
    MainParent()->SetActive(false);
}
void ActiveCircle::Stop() {
    HeroEffect::Stop();
    MainParent()->SetActive(false);
}

// Shows a short burst and ends by itself.
static void Burst(HeroEffect& effect, float seconds) {
    effect.MainParent()->SetActive(true);
    if (auto particles = effect.Object()->GetBelow<ParticleSystem>()) particles->Play();
    Tweens::After(seconds, &effect, [&effect] { effect.Stop(); });
}
void HealBoost::Run() {
    // While it is active another Run is ignored, so the burst is not restarted and no second timer
    // is added.
    if (EffectIsActive()) return;
    HeroEffect::Run();
    Burst(*this, 1.1f);
}
void HealBoost::Stop() {
    HeroEffect::Stop();
    MainParent()->SetActive(false);
}
void StatsBoost::Run() {
    if (EffectIsActive()) return;
    HeroEffect::Run();
    MainParent()->SetActive(true);
}
void StatsBoost::Stop() {
    HeroEffect::Stop();
    MainParent()->SetActive(false);
}
