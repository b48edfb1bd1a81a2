/*
 * Gives the traps one shared way of switching states, and lets flying and critter traps add motion
 * or sound to it. Overrides of SetTrapState build on the base version, and Face is the hook that
 * PlayAttackAnimation calls at each step of the flight. The kinds with empty bodies behave exactly
 * as their base class.
 */
#pragma once
#include "game/combat/sim/records/Visuals.h"
#include "game/render/renderers/BuildingRenderer.h"

class AutoRotate;
class CsBaseVisuals;
class CsBuilding;
class ParticleRange;

// A trap in its five states; a battle starts with all of them hidden.
class TrapRenderer : public BuildingRenderer {
public:
    using BuildingRenderer::AttackTarget;

    List<Ref<SceneObject>> showOnTrigger;  // in every state but hidden
    List<Ref<SceneObject>> hideOnTrigger;  // only while it attacks
    Ref<SceneObject> armed, unarmed, attack;
    Ref<ParticleRange> rangeFX;

    void OnSetRange(float value);
    void TrapExplode(Ptr<CsBuilding> source);
    void TrapShock(Ptr<CsBuilding> source);
    // How far above the trap's own position TrapExplode places its explosion.
    virtual float BlastHeight() const { return 0.25f; }

    bool StartsHidden() const override { return true; }
    void OnHandlerEvent(const std::string& eventType, const Shared<DataObject>& eventData) override;
    void InitForCombat(Ptr<CsBuilding> data) override;
    void SetTrapState(TrapState state) override;
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
    void OnCreated() override;
};

class CritterTrapRenderer : public TrapRenderer {
public:
    Ref<Animator> critterAnimator;

    void SetTrapState(TrapState state) override;
};

// Flies its charge to the target.
class FlyingTrapRenderer : public TrapRenderer {
public:
    // Looked up in OnCreated if the field isn't filled; without it the trap still flies, but its
    // spin isn't changed.
    Ref<AutoRotate> rotationScript;
    Ref<SceneObject> ObjectToMove, CombatOffset, PulseGlow;

    virtual void PlayAttackAnimation(Ptr<CsBaseVisuals> target);
    // Gets the target's position with the height set to 0; by default the charge keeps its
    // heading.
    virtual void Face(const Vector3& target) {}

    void SetTrapState(TrapState state) override;
    void OnCreated() override;
};
class MiniNukeRenderer : public FlyingTrapRenderer {};

// Looks at its target on the way.
class DroneTrapRenderer : public FlyingTrapRenderer {
public:
    void Face(const Vector3& target) override;
};

class EnergyTrapRenderer : public TrapRenderer {};
class MineRenderer : public TrapRenderer {};
class AirBombRenderer : public TrapRenderer {};
