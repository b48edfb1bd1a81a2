/*
 * Declares foot units and their kinds. Medic adds Healer's numbers and timers to a unit, while
 * Critter changes only how it joins and dies.
 */
#pragma once
#include "game/combat/scenebattle/Healer.h"

enum class HeroState;

// A foot unit.
class Infantry : public Unit {
public:
    // Set on joining a battle; OnSpawnCompleted clears it when it resets the hitpoints.
    bool shouldAttackAfterSpawn = false;
    float delayForContinueMove = 0;
    // Starts true, so a first OnManageWalking(true) changes nothing and plays no animation.
    bool _isWalking = true;

    virtual void CreateHeroLevelRenderer();

    bool isWalking() const { return _isWalking; }
    // Keeps isMovingToTarget equal to the walking state; writing _isWalking directly would part
    // them.
    void SetIsWalking(bool value) { _isWalking = isMovingToTarget = value; }
    void CreateByLevel(int level);
    void OnAnimationChanged(HeroState state);
    void OnResetCombatFlags() {}
    void SetLevel(int level);
    void OnManageWalking(bool shouldWalk);
    void OnJumpFollower();
    void OnFindEnemyAttackTarget();

    void OnFirstTimeAppear() override;
    void OnDie(ObjectDeathReason reason) override;
    void RefreshLevelRenderer() override;
    void CreateLevelRenderer() override;
    void OnSpawnCompleted() override;
    void OnStoppedBattle() override;
    void OnCharacterAddedToCombat(bool spawnFromCombatDeploy) override;
};

class Breacher : public Infantry {};
class Marksman : public Infantry {};

// Explodes when it dies.
class Critter : public Infantry {
public:
    void OnDie(ObjectDeathReason reason) override;
    void OnCharacterAddedToCombat(bool spawnFromCombatDeploy) override;
};

// Throws packs at wounded friends.
class Medic : public Infantry, public Healer {
public:
    void OnManageWalking(bool shouldWalk);
    void OnHandleHeal();
    void OnFindHealTarget();
    void OnThrowHealPack();

    void OnSpawnCompleted() override;
    void CalculateCombatStats() override;
};
