/*
 * Declares defence buildings and traps together with the data classes that define them. Buildings
 * derive from DefenseBuilding, traps from Mine or Trap, and they override its hooks for attack,
 * death or firing. Several classes add nothing to their base; they exist as types of their own,
 * which lets definitions and casts tell them apart.
 */
#pragma once
#include "game/data/definitions/BuildingKinds.h"
#include "game/world/defence/DefenseBuilding.h"
#include "game/world/defence/Traps.h"

class HPBar;
class Unit;

// Defences and traps as their worlds know them, with their definitions. What they look like when they shoot is in
// `DefenceRenderers.h`.

class TurretData : public DefenseBuildingData {
public:
    // The turret turns faster in attack than at rest; both are defaults that a definition can
    // replace.
    float _idleRotationSpeed = 320;
    float _attackRotationSpeed = 520;

    float idleRotationSpeed() const { return _idleRotationSpeed; }
    float attackRotationSpeed() const { return _attackRotationSpeed; }
};
class SniperTowerData : public DefenseBuildingData {
public:
    Vector3 _attackOffset;

    Vector3 attackOffset() const { return _attackOffset; }
};
class MortarData : public DefenseBuildingData {
public:
    Vector3 _attackOffset;

    Vector3 attackOffset() const { return _attackOffset; }
};
class FlameTowerData : public DefenseBuildingData {
public:
    Vector3 _attackOffset;

    Vector3 attackOffset() const { return _attackOffset; }
};
class AntiAirMissilesData : public DefenseBuildingData {};
class RocketTowerData : public BuildingData {};
class IceTowerData : public BuildingData {};
class ExplosiveMineData : public TrapData {};
class FlyingBombData : public TrapData {};

class SniperTower : public DefenseBuilding {
public:
    void OnAssignObjects() {}

    void OnDie(ObjectDeathReason reason) override;
    void OnAttack(Ptr<WorldObject> troop) override;
    void OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) override;
};
class Mortar : public DefenseBuilding {
public:
    void OnDie(ObjectDeathReason reason) override;
    void OnAttack(Ptr<WorldObject> troop) override;
};
class FlameTower : public DefenseBuilding {
public:
    void OnDie(ObjectDeathReason reason) override;
    void OnAttack(Ptr<WorldObject> troop) override;
};
class AntiAirMissiles : public DefenseBuilding {
public:
    void OnDie(ObjectDeathReason reason) override;
    void OnAttack(Ptr<WorldObject> troop) override;
};
class RocketTower : public DefenseBuilding {};
class IceTower : public DefenseBuilding {};

class ExplosiveMine : public Mine {
public:
    Ref<ExplosiveMineData> _mineData;

    Ptr<ExplosiveMineData> data() const { return _mineData; }
    // Takes a Ref because the routine runs over several frames and must notice when the troop is
    // gone.
    Routine PushTarget(Ref<Character> troop);
};

class FlyingBomb : public Trap {
public:
    Ref<FlyingBombData> _flyingBombData;
    // A template that is copied for each bomb. Without it SpawnProjectile does nothing.
    Ref<SceneObject> _flyingBombProjectile;

    // Gives the bomb's own definition; the one of the base is still reached as Trap::data().
    Ptr<FlyingBombData> data() const { return _flyingBombData; }
    void SpawnProjectile(Ptr<Character> troop);

    void OnTrapFire(Ptr<Character> troop) override;
};

// Sends defenders out of its doors, once it has seen an enemy.
class SomeDefenseBuilding : public DefenseBuilding {
public:
    // Filled by OnSpawnDefender. Its length is what the cap is compared with, so a fallen unit
    // must leave the list before another can take its place.
    List<Ref<Unit>> spawnedUnits;
    // Empty until the building first appears, and it stays empty without a bar prefab.
    Ref<HPBar> spawnBar;

    // Counts the entries and does not ask the units whether they live.
    int AliveUnits() const { return spawnedUnits.Count(); }
    void ShowRecruitBar();
    void HideRecruitBar();

    void OnFirstTimeAppear() override;
    void OnDie(ObjectDeathReason reason) override;
    bool IsUnitSpawner() const override { return true; }
    void OnSpawnDefender() override;
    void OnFrame() override;
};
