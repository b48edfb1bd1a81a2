#pragma once
#include "engine/physics/Physics.h"
#include "game/Game.h"

class AnimationCurveData;
class ObjectAsVFX;
struct BuildingVfx;
namespace Velmo::DatabaseAssets {
class FloatData;
}

// An effect that plays, after a delay if it has one.
class PlayableVFX : public Component {
public:
    bool playOnEnable = false;
    float delay = 0;  // seconds
    Routine _delayPlayCoroutine;

    virtual void OnPlay() = 0;
    virtual void Play() { PlayDelay(delay); }
    virtual void Stop() {}

    void PlayDelay(float sec);

    void OnEnabled() override;
};

class ParticleSystemVFX : public PlayableVFX {
public:
    Ref<ParticleSystem> _particleSystem;

    void OnPlay() override;
    void OnCreated() override;
};

// An impact that looks different on the ground and in the air.
class GroundOrAirImpactVFX : public PlayableVFX {
public:
    Ref<ParticleSystem> groundVFX, airVFX;
    bool _isGround = true;

    void SetIsTargetGround(bool isGround) { _isGround = isGround; }
    void OnPlay() override;
};

// Wipes the trails of an effect that goes back to its pool.
class ClearStuffOnDisable : public Component {
public:
    List<Ref<engine::TrailRenderer>> _trailRenderers;

    void OnDisabled() override;
};

class VFXTimer : public Component {
public:
    Ref<ObjectAsVFX> objectAsVFX;
    float duration = 0;  // seconds

    void Play(float duration);  // below 0: for no time, else as long as the field says
    void Stop();
    void SetDuration(float value) { duration = value; }
};

// Bobs up and down.
class VerticalCurve : public Component {
public:
    float _speedMultiplier = 1;
    Ref<Velmo::DatabaseAssets::FloatData> _speed;  // rounds a second
    Ref<AnimationCurveData> _curve;
    float _percentage = 0;
    float _defaultY = 0;

    void SetSpeedMultiplier(float multplier) { _speedMultiplier = multplier; }

    void OnCreated() override;
    void OnEnabled() override;
    void OnFrame() override;
};

// Gives a unit the effects of the buildings around it, in the preview scene of effects.
class UnitsVfxState : public engine::ContactListener {
public:
    List<Shared<BuildingVfx>> buildings, toRemove;

    void OnNear(Ptr<engine::Collider> collider);
    void OnLeft(Ptr<engine::Collider> collider);
    void AttachVfx(const Shared<BuildingVfx>& entry);
    Routine RemoveQueued(List<Shared<BuildingVfx>> entries);

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
};
