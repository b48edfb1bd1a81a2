#pragma once
#include "base/Base.h"
#include "engine/draw/Renderers.h"
#include "engine/scene/EventList.h"

namespace engine {

enum class ParticleShape : uint8_t { Point, Sphere, Hemisphere, Cone, Circle, Box, Line };

struct ParticleBurst {
    float at = 0;
    int count = 10;
};

// Many short-lived pictures: smoke, sparks, coins. Whole effects are trees of them; Play, Stop and Clear reach all
// systems below, unless told otherwise.
class ParticleSystem : public Renderer {
public:
    // ---- What content and code may change at any time. A range draws a value between both for each particle.
    float duration = 5;  // of one run
    bool loop = true;
    bool playOnStart = true;
    float startDelay = 0;
    Vector2 lifetime{5, 5};
    Vector2 startSpeed{5, 5};
    Vector2 startSize{1, 1};
    Vector2 startRotation;                                        // degrees
    Vector2 spin;                                                 // degrees per second
    Color startColor = Color::White, startColor2 = Color::White;  // drawn between both
    float gravity = 0;                                            // part of 9.81
    float drag = 0;                                               // part of the speed that is lost per second
    float rate = 10;                                              // particles per second
    List<ParticleBurst> bursts;
    int maximum = 1000;
    float simulationSpeed = 1;
    bool unscaled = false;
    bool inWorld = false;  // particles stay behind when the object moves
    ParticleShape shape = ParticleShape::Cone;
    float shapeRadius = 1, shapeAngle = 25;
    Vector3 shapeSize = Vector3::One;
    Gradient colorOverLife;  // without keys they fade away toward their end
    Curve sizeOverLife;      // factor; without keys 1
    Ref<Sprite> sprite;      // none: a soft disc. The material "Particle" makes it glow
    bool stretches = false;  // along the way of flight
    // After the last particle of a run that ended by itself or was stopped. Whoever switches the object off knows that
    // the effect is over and isn't told; a loop that goes on never ends.
    EventList stopped;

    void SetStartSpeed(float speed) { startSpeed = {speed, speed}; }
    void SetStartSize(float size) { startSize = {size, size}; }
    void SetLifetime(float seconds) { lifetime = {seconds, seconds}; }
    void SetStartColor(Color color) { startColor = startColor2 = color; }

    // ---- Control
    void Play(bool children = true);
    void Stop(bool children = true, bool clear = false);  // no new particles; the present ones live on
    void PlayEffect() { Play(); }                         // for event lists
    void StopEffect() { Stop(); }
    void Pause(bool children = true);
    void Clear(bool children = true);
    void Emit(int count);
    void SetEmitting(bool emitting) { emitting_ = emitting; }  // off: time runs on without new particles
    bool IsPlaying() const { return playing_ && !paused_; }    // until the last particle of its run is gone
    bool IsPaused() const { return paused_; }
    bool IsAlive(bool children = true) const;  // playing, or particles are left
    int Count() const { return int(particles_.size()); }
    float Time() const { return time_; }

    struct Particle {
        Vector3 position, velocity;  // in the object's space, or the world's
        float age = 0, lifetime = 1, size = 1, rotation = 0, spin = 0;
        Color color;
    };
    const std::vector<Particle>& Particles() const { return particles_; }
    Color ColorOf(const Particle& particle) const;
    float SizeOf(const Particle& particle) const;

    ParticleSystem() { castsShadow = receivesShadow = false; }
    ~ParticleSystem() override;
    Bounds WorldBounds() const override;
    void Collect(std::vector<DrawItem>& items, const Vector3& eye) override;
    void OnEnabled() override;
    void OnDisabled() override;
    void Advance(float seconds);  // by hand; the frame loop does it for the enabled ones

private:
    template <class Step>
    void ForAll(bool children, Step step);
    bool IsSpawning() const { return playing_ && (loop || time_ < duration); }
    void Spawn(int count);
    void SpawnDue(float seconds);
    void Move(float seconds);

    std::vector<Particle> particles_;
    float time_ = 0, waited_ = 0;
    float owed_ = 0;  // parts of particles that the rate has not given out yet
    bool playing_ = false, paused_ = false, emitting_ = true;
    bool running_ = false;  // its end is still to be told
    Ref<Mesh> squares_;
};
}  // namespace engine
