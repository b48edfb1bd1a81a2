#pragma once
#include "game/world/defence/DefenseBuilding.h"

class TrapData;

// A hidden defence that goes off once, when somebody comes near, and then waits to be armed again.
class Trap : public DefenseBuilding {
public:
    enum class ArmedStateEnum { Armed = 0, Triggered = 1, Unarmed = 2 };

    ArmedStateEnum _armedState = ArmedStateEnum::Armed;

    virtual void OnTrapFire(Ptr<Character> troop) { SetArmState(ArmedStateEnum::Triggered); }

    Ptr<TrapData> data() const;
    bool isArmed() const { return _armedState == ArmedStateEnum::Armed; }
    bool isTriggered() const { return _armedState == ArmedStateEnum::Triggered; }
    void SetArmState(ArmedStateEnum armed);
    bool Arm();  // whether it was spent
    void RefreshState() { SetArmState(_armedState); }

    float UpdateWatchTarget(Ptr<Character> troop) override;
    void OnFirstFrame() override;
};

// Throws light units into the air, the lightest first, as many as its strength carries.
class TrapSpring : public Trap {
public:
    Ref<SceneObject> _zipZapTemplate;
    int zipzapIndex = 0;
    List<Ref<ParticleSystem>> listOfZipZaps;

    void OnTrapFire(Ptr<Character> troop) override;
    void OnFirstFrame() override;
    Ptr<ParticleSystem> NextZipZap();
    List<Ref<Character>> Liftable();
};

class AirBomb : public Trap {
public:
    Ref<SceneObject> _airBombProjectile;

    void OnTrapFire(Ptr<Character> troop) override;
};

// Lets defenders out.
class BarracksTrap : public Trap {
public:
    Ref<SceneObject> spawnPositions;  // its children

    void OnTrapFire(Ptr<Character> troop) override;
};

// A missile for everybody in the air.
class EnergyTrap : public Trap {
public:
    Ref<ParticleSystem> LaunchIndicator;
    Ref<ParticleSystem> Explosion;

    void OnTrapFire(Ptr<Character> troop) override;
};

class Mine : public Trap {
public:
    void OnTrapFire(Ptr<Character> troop) override;
};

class MiniNuke : public Trap {
public:
    void OnTrapFire(Ptr<Character> troop) override;
};

// The spent traps of the home world and what arming them costs.
struct Traps {
    static bool GetUnarmed(List<Trap*>& unarmed, int& totalArmCost);
    static bool GetUnarmed(const List<Trap*>& traps, List<Trap*>& unarmed, int& totalArmCost);
};
