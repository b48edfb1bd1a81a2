/*
 * Holds the settings, parts and running state of one effect, and declares the calls that start it,
 * end it and react to a hit. Start and end each have their own time value, target value and
 * material property, with one setter for each property.
 */
#pragma once
#include "game/Game.h"

// Meshes, particles and trails that appear and disappear together, through two values of their materials.
class ObjectAsVFX : public Component {
public:
    std::string MaterialLerpStartPropName = "_LerpStart";
    std::string MaterialLerpEndPropName = "_LerpEnd";
    std::string ParticleClockwiseName = "_Clockwise";  // endings of names, as the next
    std::string ParticleCounterClockwiseName = "_CounterClockwise";
    float timeValueStart = 0;
    float timeValueEnd = 0;
    float targetValueStart = 0;
    float targetValueEnd = 0;
    bool noFade = true;
    float FadeSpeedDivider = 1000;
    float ParticlePlayValueStart = 0.25f;
    float ParticleStopValueEnd = 0.25f;
    List<Ref<SceneObject>> Children;
    bool particlesOn = false;
    float TimeToLerp = 10;
    List<Ref<Material>> mats;
    List<Ref<ParticleSystem>> particles;
    // Polled each frame by UnitsVfxState, which takes false to mean that the effect has ended.
    bool isPlaying = false;
    bool StopOnPlay = true;
    float TrailFadeOutTimeOnEvent = -1;  // seconds; below 0: they don't fade
    float trailFadeSpeed = 1;
    List<Ref<engine::TrailRenderer>> trails;
    bool trailFading = false;
    List<Ref<SceneObject>> SceneObjectToDeactivateOnEvent;

    virtual void Play();

    void Stop();
    void HitEvent();
    void StartTrailFadeOut();
    void DeactivateObjects();
    void ClockWise(bool active);
    void CounterClockWise(bool active);
    // Inside the body the parameter mats hides the field of that name.
    void SetMaterialLerpStart(const List<Ref<Material>>& mats, float value);
    void SetMaterialLerpEnd(const List<Ref<Material>>& mats, float value);

    void OnCreated() override;
    void OnFrame() override;
};
