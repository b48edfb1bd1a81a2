#include "game/combat/sim/behaviour/Modifiers.h"

namespace CSModifier {

void Timed::Step(int step) {
    UNBUILT;
}

Shield::Shield(CsObject& obj, int hp, float regenPerSecond, float regenDelay) {}

int2 Shield::GetRegen(float perSecond) {
    UNBUILT;
    return {};
}

void Shield::Step(int step) {
    UNBUILT;
}

int Shield::OnDamage(int value, CsObject* source) {
    UNBUILT;
    return {};
}

DamageReduction::DamageReduction(CsObject& target, float damageReduceFactor) {}

int DamageReduction::OnDamage(int value, CsObject* source) {
    UNBUILT;
    return {};
}

}  // namespace CSModifier
