#pragma once
#include "game/combat/sim/behaviour/Actions.h"

// The attacks that replace the plain one for particular units and defences. The stats database binds them to the
// hooks of an object; everything they need they read from the attacker's stats when they run.
namespace CSAction {

class AreaAttack : public AttackBase {  // The shell lands where the target stood when it was fired.
public:
    using AttackBase::AttackBase;
    void Execute(ICombatField& field) override;
};

class AreaExplosion : public SourceAction {
public:
    int2 pos;

    AreaExplosion() = default;
    AreaExplosion(CsObject* source, int2 pos) : SourceAction(source), pos(pos) {}
    void Execute(ICombatField& field) override;
};

class ChainAttack : public AttackBase {
public:
    using AttackBase::AttackBase;
    void Execute(ICombatField& field) override;
};

class PierceAttack : public AttackBase {
public:
    using AttackBase::AttackBase;
    void Execute(ICombatField& field) override;
};

// The straight strip that a pierce shot hits; its width is measured along the shorter axis.
struct LaserArea {
    bool vertical = false;
    float m = 0;
    float c = 0;
    int aMin = 0;
    int aMax = 0;

    LaserArea(int2 point1, int2 point2);
    bool Check(int2 pos, int radius) const;
};

class InfernalTowerSingleAttack : public AttackBase {
public:
    using AttackBase::AttackBase;
    void Execute(ICombatField& field) override;
};

class InfernalTowerAreaAttack : public AttackBase {
public:
    using AttackBase::AttackBase;
    void Execute(ICombatField& field) override;
};

class IncrementalAttack : public AttackBase {  // Grows in two stages while it keeps its target.
public:
    using AttackBase::AttackBase;
    int DamagePerHit() const { return source->stats.damagePerHit; }
    int DamagePerHit2() const;
    int DamagePerHit3() const;
    int GetIncrementalAttackDamage(ICombatField& field);
    void Execute(ICombatField& field) override;
};

// Falls all around the place where it was begun, and on a target that stood a little farther.
class SwingBlow : public AreaDamage {
public:
    CsObject* missed = nullptr;

    SwingBlow(CsObject* source, CsObject* missed)
        : AreaDamage(source, source->Position(), source->stats.damagePerHit, 100), missed(missed) {}
    void Execute(ICombatField& field) override;
};

class SwingAttack : public AttackBase {
public:
    using AttackBase::AttackBase;
    void Execute(ICombatField& field) override;
};

class RogueSoloAttack : public AttackBase {
public:
    using AttackBase::AttackBase;
    bool IsSpecialAbilityActivated(ICombatField& field) const;
    void Execute(ICombatField& field) override;
};

class CritterAttack : public AttackBase {
public:
    using AttackBase::AttackBase;
    bool CanTaunt(const CsObject& other) const;
    void Execute(ICombatField& field) override;
};

class HealerAttack : public AttackBase {
public:
    using AttackBase::AttackBase;
    void Execute(ICombatField& field) override;
};

class AttackAndExplode : public AttackBase {
public:
    using AttackBase::AttackBase;
    void Execute(ICombatField& field) override;
};

class EpicAttack : public AttackBase {
public:
    using AttackBase::AttackBase;
    void Execute(ICombatField& field) override;
};

class SplitterDeathAction : public AttackBase {
public:
    using AttackBase::AttackBase;
    static void SpawnMiniCritter(CsObject& source, ICombatField& field);
    void Execute(ICombatField& field) override;
};

}  // namespace CSAction
