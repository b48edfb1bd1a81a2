/*
 * Declares the battle units that are machines, on the ground and in the air. Machinery takes over
 * events of a Unit, such as first appearance, spawning, death and the end of a battle, and adds
 * empty hooks for flight and turning. FlyingMachinery adds the state of hovering and turning, and
 * the four flyers below it fill those hooks. BoomKart and Colossus leave the hooks empty and
 * override OnTargetReached instead.
 */
#pragma once
#include "game/combat/scenebattle/Healer.h"

class AudioEvent;

// A vehicle, an aircraft or another machine.
class Machinery : public Unit {
public:
    Ref<SceneObject> holderContent;  // the model's parent
    bool shouldAttackAfterSpawn = false;
    List<Ref<AudioEvent>> _audioLoops;

    // No class in this header overrides this one, so the machines declared here share Machinery's
    // version.
    virtual void DamageOnDeath();
    // This hook and the next do nothing here, so that a machine that stays on the ground needs no
    // code for them.
    virtual void OnSetFly() {}
    virtual void OnUpdateAngle() {}

    void CreateByLevel(int level);
    void StopAudioLoops();

    void OnFirstTimeAppear() override;
    void OnDie(ObjectDeathReason reason) override;
    void RefreshLevelRenderer() override;
    void CreateLevelRenderer() override;
    void OnSpawnCompleted() override;
    void OnStoppedBattle() override;
    void OnCharacterAddedToCombat(bool spawnFromCombatDeploy) override;
};

// A machine that flies: it hovers, turns toward where it goes, and falls when it dies.
class FlyingMachinery : public Machinery {
public:
    Vector3 visualAngleVec;
    Ref<AudioEvent> _flybysound;
    Vector3 explosionVec;
    bool angleCaptured = false;
    float startAngle = 0;
    // Read it through angleState and change it through SetAngleState; a direct write passes by the
    // setter's code.
    int _angleState = 0;
    float angleLerpValue = 0;
    bool waitForAngleChange = false;
    bool didCheckAttackAngle = false;
    bool didCheckFlyAngle = false;
    float rotationSpeed = 3;
    float rotationTime = 0;
    Quaternion chopaTargetRotation, chopaStartRotation;
    Vector3 posOffset, tempPos;

    int angleState() const { return _angleState; }
    void SetAngleState(int state);
    float DistanceToTarget() const;
    // Takes the Ref by value because a routine can outlive the call that began it, and a reference
    // parameter could dangle after the first wait.
    Routine PushTarget(Ref<Character> troop);
    // Virtual from here down only. BoomKart and Colossus declare an OnExplode of their own, which
    // a call through FlyingMachinery or Machinery can't reach.
    virtual void OnExplode();
};

class Helicopter : public FlyingMachinery {
public:
    Vector3 rotation;

    void OnSpawnCompleted() override;
    void OnDie(ObjectDeathReason reason) override;
    void SetAttackTarget(Ptr<WorldObject> worldObject, bool overrideTargetPositions,
                         const Vector3& overrideVec) override;
    void OnCharacterAddedToCombat(bool spawnFromCombatDeploy) override;
    void OnUpdateAngle() override;
    void OnSetFly() override;
};

class FlyingWhale : public FlyingMachinery {
public:
    void OnSpawnCompleted() override;
    void OnDie(ObjectDeathReason reason) override;
    void OnUpdateAngle() override;
    void OnCharacterAddedToCombat(bool spawnFromCombatDeploy) override;
    void OnSetFly() override;
    void OnExplode() override;
};

// With two bases, the address of its FlyingMachinery part may differ from that of its Healer part,
// so convert between them with a typed cast and not through a void pointer.
class Healcopter : public FlyingMachinery, public Healer {
public:
    bool _isWalking = true;
    float delayForContinueMove = 0;
    Vector3 distChopaVec, distTargetVec;

    bool isWalking() const { return _isWalking; }
    // Keeps _isWalking and isMovingToTarget equal. Writing just one of them would let the two
    // disagree.
    void SetIsWalking(bool value) { _isWalking = isMovingToTarget = value; }
    void OnManageWalking(bool shouldWalk);
    void OnHandleHeal();
    void OnFindHealTarget();
    void OnFindHealTargetEnemy();

    void OnSpawnCompleted() override;
    void OnDie(ObjectDeathReason reason) override;
    void OnUpdateAngle() override;
    void OnSetFly() override;
    void CalculateCombatStats() override;
    void OnCharacterAddedToCombat(bool spawnFromCombatDeploy) override;
};

class Skyfire : public FlyingMachinery {
public:
    std::string projectileId;

    void OnSpawnCompleted() override;
    void OnDie(ObjectDeathReason reason) override;
    void SetAttackTarget(Ptr<WorldObject> worldObject, bool overrideTargetPositions,
                         const Vector3& overrideVec) override;
    void OnCharacterAddedToCombat(bool spawnFromCombatDeploy) override;
    void OnSetFly() override;
    void OnUpdateAngle() override;
};

// A cart full of explosives.
class BoomKart : public Machinery {
public:
    float delayForExplode = -1;  // seconds

    void OnExplode();
    void OnSpawnGangMembers();

    void OnDie(ObjectDeathReason reason) override;
    void OnCharacterAddedToCombat(bool spawnFromCombatDeploy) override;
    void SetAttackTarget(Ptr<WorldObject> worldObject, bool overrideTargetPositions,
                         const Vector3& overrideVec) override;
    void OnTargetReached() override;
};

// A tank on legs.
class Colossus : public Machinery {
public:
    Vector3 visualAngleVec, explosionVec;

    void OnExplode();

    void OnSpawnCompleted() override;
    void OnDie(ObjectDeathReason reason) override;
    void OnCharacterAddedToCombat(bool spawnFromCombatDeploy) override;
    void OnTargetReached() override;
};

// Adds nothing to Machinery but a type of its own.
class Phage : public Machinery {};
