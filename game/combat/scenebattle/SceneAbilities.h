/*
 * Declares the scene's hero abilities and the hooks by which they differ. PulsingArea owns the
 * routine and the order of the calls, and its subclasses change what Begin and Pulse do or how the
 * area is removed. The other classes put their work into Release or Ready.
 */
#pragma once
#include "game/combat/presentation/abilities/AbilityFields.h"
#include "game/combat/sim/records/WorldSettingsData.h"

class Hero;
class ParticleGroup;
enum class CharacterType;
namespace Velmo {
class Building;
}

// Hero abilities that act on the objects of the scene. Those that pulse need the hero who casts them.

class PulsingArea : public AbilityArea {
public:
    // Holds the running pulses, so that a new Release or a removal can stop them.
    Routine c;

    // Runs once after Release, before the first pulse, and only if the initiator is a hero.
    virtual void Begin(Hero& hero) {}
    virtual void Pulse(Hero& hero);  // hands the ability to the hero's characters around

    Routine RunRageEffect();

    using AbilityArea::Initialize;
    Ptr<ProjectileBase> Initialize(const Vector3& pointOfOrigin) override;
    Ptr<ProjectileBase> Release() override;
    void DisableAndRemoveSlowly() override;
};

// Switches buildings off.
class Emp : public PulsingArea {
public:
    // What Begin switched off and the removal must switch on again.
    List<Ref<Velmo::Building>> buildings;

    void Begin(Hero& hero) override;
    void Pulse(Hero& hero) override;
    void DisableAndRemoveSlowly() override;
};

class Shield : public PulsingArea {
public:
    float maxHitpoints = 0;
    float hitpoints = 0;
    Ref<ParticleSystem> shieldConussSystem;
    // True from Initialize until a removal begins; it also guards against removing twice.
    bool IsActiveAndProtectsUnits = false;
    Color startColor{1, 1, 1, 0.6509804f};
    Color finishColor{1, 0, 0, 0.6509804f};
    bool changedColor = false;

    void SetHitpoints(float hPoints);
    void RemoveHitpoints(float hPoints);
    void WorldChanged(const WorldSettingsData& settings);

    void Begin(Hero& hero) override;
    using PulsingArea::Initialize;
    Ptr<ProjectileBase> Initialize(const Vector3& pointOfOrigin) override;
    void DisableAndRemoveSlowly() override;
    void DisableAndRemove() override;
};

// Keeps the base's Pulse, so it hands the ability to the hero's own team.
class Transcendence : public PulsingArea {};

// Sends followers in waves.
class Raid : public AbilityArea {
public:
    Ref<ParticleGroup> particleGroup;

    Routine DelayedSpawn();
    void SpawnSingleUnit(CharacterType unit, const Vector3& spawnPos);

    Ptr<ProjectileBase> Release() override;
};

class Explosives : public ProjectileBase {
public:
    Ref<SceneObject> rangeScaler, flyingParticle;
    Ref<engine::TrailRenderer> rend;
    Ref<SceneObject> MarkObj;

    Ptr<ProjectileBase> Ready() override;
    // Deliberately empty of effects: the visible set-up is done in Ready.
    Ptr<ProjectileBase> Release() override { return this; }
};

class HealShot : public AbilityArea {
public:
    Ref<SceneObject> particleParent;

    Ptr<ProjectileBase> Release() override;
};

class WallSmash : public AbilityArea {
public:
    Ptr<ProjectileBase> Release() override;
};
