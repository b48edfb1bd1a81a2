/*
 * Carries out what modifiers do as steps pass and hits land. A shield pays for hits from its
 * carrier's energy bar, and being hit pushes back the step from which `Step` may refill it.
 */
#include "game/combat/sim/behaviour/Modifiers.h"

#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/math/GameMath.h"

namespace CSModifier {

void Timed::Step(int step) {
    if (step >= expire) alive = false;
}

Shield::Shield(CsObject& carrier, int hp, float regenPerSecond, float regenDelay)
    : regen(GetRegen(regenPerSecond)), regenDelay(CSConverter::Seconds(regenDelay)) {
    obj = &carrier;
    carrier.energy = New<ValueBar>(hp, hp);
}

int2 Shield::GetRegen(float perSecond) {
    // Counting over 100 seconds keeps two decimals of the rate in whole numbers: 1.5 gives 150
    // points in 5000 steps, reduced to 3 every 100.
    int steps = CSConverter::Seconds(100);
    int points = ToInt(perSecond * 100);
    int divisor = math::gcd(steps, points);
    return {points / divisor, steps / divisor};
}

void Shield::Step(int step) {
    if (step >= canRegen && step % regen.y == 0) obj->energy->SetValue(obj->energy->Value() + regen.x);
}

int Shield::OnDamage(int value, CsObject*) {
    // Values below 1 neither drain the bar nor restart the wait.
    if (value < 1) return value;
    int energy = obj->energy->Value();
    obj->energy->SetValue(std::max(energy - value, 0));
    canRegen = obj->field->Step() + regenDelay;
    return std::max(value - energy, 0);
}

DamageReduction::DamageReduction(CsObject& target, float damageReduceFactor) : damageReduceFactor(damageReduceFactor) {
    obj = &target;
}

int DamageReduction::OnDamage(int value, CsObject*) { return ToInt(damageReduceFactor * static_cast<float>(value)); }

}  // namespace CSModifier
