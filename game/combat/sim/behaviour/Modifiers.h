#pragma once
#include "game/combat/sim/field/ICombatField.h"

// Modifiers sit on an object: each step they tick, and each hit passes through them after the damage hooks.
namespace CSModifier {

class Base {
public:
    bool alive = true;  // The damage path skips the others; they still tick.
    CsObject* obj = nullptr;

    virtual ~Base() = default;
    virtual void Step(int step) {}
    virtual void Finish() {}
    virtual int OnDamage(int value, CsObject* source) { return value; }
};

class Timed : public Base {
public:
    int expire = 0;  // A step.

    void Step(int step) override;
};

class Shield : public Base {
public:
    int2 regen;          // x energy points every y steps.
    int regenDelay = 0;  // Steps without a hit before it regenerates.
    int canRegen = 0;    // The step from which it does.

    Shield(CsObject& obj, int hp, float regenPerSecond, float regenDelay);
    static int2 GetRegen(float perSecond);
    void Step(int step) override;
    int OnDamage(int value, CsObject* source) override;
};

class DamageReduction : public Base {
public:
    float damageReduceFactor = 0.5f;

    DamageReduction(CsObject& target, float damageReduceFactor);
    int OnDamage(int value, CsObject* source) override;
};

}  // namespace CSModifier
