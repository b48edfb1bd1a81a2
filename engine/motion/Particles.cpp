/*
 * Runs particle effects on the CPU and draws each system as one mesh of squares that face the eye.
 * Enabled systems stand in a shared list that a frame step walks, calling Advance on each. Advance
 * moves the present particles, waits out the start delay, spawns what has become due and tells the
 * end of the run once nothing is left here or below. playing_ means that a run was started and not
 * stopped, while running_ lasts until the end was told, so that particles outlive Stop. Collect
 * rebuilds the mesh from the particles whenever it is called.
 */
#include "engine/motion/Particles.h"

#include "engine/draw/Gpu.h"
#include "engine/draw/ModelPictures.h"
#include "engine/scene/App.h"
#include "engine/scene/Time.h"

namespace engine {
namespace {
std::vector<ParticleSystem*> systems;
const bool hooked = (App::AddStep(FrameStep::Particles,
                                  [] {
                                      // Walks by index because a step can enable further systems,
                                      // and the push_back in OnEnabled would break iterators.
                                      // Systems that are switched off meanwhile leave a null
                                      // behind, which is erased after the walk.
                                      for (size_t i = 0; i < systems.size(); i++)
                                          if (Ptr<ParticleSystem> system = systems[i])
                                              system->Advance(system->unscaled ? Time::UnscaledDelta() : Time::Delta());
                                      std::erase(systems, nullptr);
                                  }),
                     true);

float Draw(Vector2 range) { return Random::Shared().Range(range.x, range.y); }

// Made on first use and then shared. The picture is white throughout and has its shape in the
// alpha alone, so the color of the particle decides the tint. 15.5 is the middle between pixel 0
// and pixel 31.
Ptr<Texture> SoftDisc() {
    static Ref<Texture> disc;
    if (disc) return disc;
    constexpr int size = 32;
    Bitmap picture(size, size);
    for (int y = 0; y < size; y++)
        for (int x = 0; x < size; x++) {
            float away = std::hypot(float(x) - 15.5f, float(y) - 15.5f) / 15.5f;
            uint8_t* pixel = picture.At(x, y);
            pixel[0] = pixel[1] = pixel[2] = 255;
            pixel[3] = uint8_t(255 * SmoothStep(1, 0, away));
        }
    return disc = Texture::Make(std::move(picture), "soft disc");
}
}  // namespace

template <class Step>
void ParticleSystem::ForAll(bool children, Step step) {
    // The own system goes first and is left out of the walk below, so it can't be stepped twice.
    step(*this);
    if (!children) return;
    for (auto* system : Object()->GetAllBelow<ParticleSystem>(true))
        if (system != this) step(*system);
}

void ParticleSystem::OnEnabled() {
    Renderer::OnEnabled();
    systems.push_back(this);
    // Without the children, since each of them decides by its own playOnStart when it is enabled.
    if (playOnStart) Play(false);
}

void ParticleSystem::OnDisabled() {
    Renderer::OnDisabled();
    // Leaves a null instead of erasing, as the frame step may be in the middle of the list and
    // would skip a system if the others moved up.
    std::replace(systems.begin(), systems.end(), this, static_cast<ParticleSystem*>(nullptr));
    particles_.clear();
    playing_ = running_ = false;
}

ParticleSystem::~ParticleSystem() {
    if (squares_) Asset::Destroy(squares_);
}

void ParticleSystem::Play(bool children) {
    ForAll(children, [](ParticleSystem& system) {
        // A paused run goes on where it was, with its time and delay kept. A run that still spawns
        // is left alone, while one whose duration is over starts anew and keeps the particles that
        // are still in the air.
        if (std::exchange(system.paused_, false) && system.playing_) return;
        if (system.IsSpawning()) return;
        system.time_ = system.owed_ = system.waited_ = 0;
        system.playing_ = system.running_ = true;
    });
}

void ParticleSystem::Stop(bool children, bool clear) {
    ForAll(children, [clear](ParticleSystem& system) {
        // running_ stays set, so Advance carries the remaining particles to their end and then
        // runs stopped.
        system.playing_ = system.paused_ = false;
        if (clear) system.particles_.clear();
    });
}

void ParticleSystem::Pause(bool children) {
    // A system that isn't playing can't be paused: its last particles fly on.
    ForAll(children, [](ParticleSystem& system) { system.paused_ = system.playing_; });
}

void ParticleSystem::Clear(bool children) {
    ForAll(children, [](ParticleSystem& system) { system.particles_.clear(); });
}

bool ParticleSystem::IsAlive(bool children) const {
    bool alive = false;
    // ForAll isn't const because other steps change the systems; this one just reads them.
    const_cast<ParticleSystem*>(this)->ForAll(
        children, [&](ParticleSystem& system) { alive |= system.IsSpawning() || !system.particles_.empty(); });
    return alive;
}

void ParticleSystem::Emit(int count) {
    // Lets Advance move these particles even if Play was not called; stopped runs once they are
    // gone.
    running_ = true;
    Spawn(count);
}

void ParticleSystem::Spawn(int count) {
    Random& random = Random::Shared();
    // With the maximum reached this is 0, or negative if maximum was lowered meanwhile, and the
    // loop does nothing.
    count = std::min(count, maximum - Count());
    for (int i = 0; i < count; i++) {
        Particle particle;
        Vector3 way = Vector3::Forward, place;
        switch (shape) {
            case ParticleShape::Point:
                way = random.OnSphere();
                break;
            case ParticleShape::Sphere:
            case ParticleShape::Hemisphere:
                way = random.OnSphere();
                if (shape == ParticleShape::Hemisphere) way.z = std::fabs(way.z);
                place = way * (shapeRadius * random.Value());
                break;
            case ParticleShape::Cone: {
                Vector2 spot = random.InCircle();
                place = Vector3{spot.x, spot.y, 0} * shapeRadius;
                // The further out the spot, the more the particle leans: straight ahead from the
                // middle, and at the rim by shapeAngle. At 25 degrees the slope is about 0.47
                // there.
                float slope = std::tan(shapeAngle * DegreesToRadians);
                way = Vector3{spot.x * slope, spot.y * slope, 1}.Normalized();
                break;
            }
            case ParticleShape::Circle: {
                float angle = random.Range(0.0f, 2 * Pi);
                way = {std::cos(angle), std::sin(angle), 0};
                place = way * shapeRadius;
                break;
            }
            case ParticleShape::Box:
            case ParticleShape::Line: {
                float x = random.Range(-0.5f, 0.5f), y = random.Range(-0.5f, 0.5f), z = random.Range(-0.5f, 0.5f);
                place = shape == ParticleShape::Box ? Vector3{x, y, z} * shapeSize : Vector3{x * shapeSize.x, 0, 0};
                break;
            }
        }
        // Kept above 0 because color and size divide the age by it.
        particle.lifetime = std::max(Draw(lifetime), 0.001f);
        particle.size = Draw(startSize);
        particle.rotation = Draw(startRotation);
        particle.spin = Draw(spin);
        particle.color = LerpFree(startColor, startColor2, random.Value());
        particle.position = place;
        particle.velocity = way * Draw(startSpeed);
        // Converted once at birth; later movements of the object no longer reach these particles.
        if (inWorld) {
            particle.position = Object()->ToWorld(place);
            particle.velocity = Object()->World().Direction(particle.velocity);
        }
        particles_.push_back(particle);
    }
}

void ParticleSystem::SpawnDue(float seconds) {
    float before = time_;
    time_ += seconds;
    // A run without loop spawns up to its duration, even if the step reaches beyond it. With
    // duration 0.5 and a step from 0.49 to 0.51, the rate gets 0.01 seconds.
    float until = loop ? time_ : std::min(time_, duration);
    int count = 0;
    if (emitting_) {
        // Fractions are carried over: at 20 per second, a step of 0.02 seconds owes 0.4 of a
        // particle. The small margin lets a sum such as 0.9999 count as a whole one, after which
        // owed_ may be slightly negative.
        owed_ += rate * std::max(until - before, 0.0f);
        count = ToInt(owed_ + 1e-3f);
        owed_ -= float(count);
    }
    // Starts with the round that the step began in, as one step can touch several. With duration 5
    // and a step from 9.9 to 10.3, the rounds 5 and 10 are looked at, and a burst at 0.25 is due
    // at 10.25.
    float round = loop && duration > 0 ? std::floor(before / duration) * duration : 0;
    for (; round <= until; round += std::max(duration, 0.01f)) {
        for (auto& burst : bursts) {
            float at = round + burst.at;
            // A burst is due after before and up to until, so neighbouring steps don't both give
            // it out. One at 0 would fail that test at the start of a run and is let in here.
            bool first = at == 0 && before == 0;
            if (emitting_ && (first || at > before) && at <= until) count += burst.count;
        }
        if (!loop) break;
    }
    if (count > 0) Spawn(count);
}

void ParticleSystem::Move(float seconds) {
    Vector3 fall{0, -9.81f * gravity * seconds, 0};
    // Particles in the object's space need the fall turned into that space, or a tilted object
    // would make them fall sideways.
    if (!inWorld && gravity != 0) fall = Object()->World().Inverse().Direction(fall);
    // Held at 0 or more, as a long step with strong drag would otherwise turn the flight around.
    // Drag 2 over 0.1 seconds keeps 0.8 of the speed.
    float kept = std::max(1 - drag * seconds, 0.0f);
    for (auto& particle : particles_) {
        particle.age += seconds;
        particle.velocity = (particle.velocity + fall) * kept;
        particle.position += particle.velocity * seconds;
        particle.rotation += particle.spin * seconds;
    }
    std::erase_if(particles_, [](const Particle& particle) { return particle.age >= particle.lifetime; });
}

void ParticleSystem::Advance(float seconds) {
    if (paused_ || !running_) return;
    seconds *= simulationSpeed;
    // Comes before spawning, so new particles show up at their place of birth, and before the
    // delay, so those of an earlier run keep moving.
    Move(seconds);
    if (playing_ && waited_ < startDelay) {
        waited_ += seconds;
        // What the step has beyond the delay counts for spawning: with a delay of 1, going from
        // 0.95 to 1.05 leaves 0.05 seconds.
        seconds = std::max(waited_ - startDelay, 0.0f);
        if (waited_ < startDelay) return;
    }
    if (IsSpawning()) SpawnDue(seconds);
    // IsAlive also asks the systems below, so a child that still loops or has particles holds back
    // the end.
    if (IsSpawning() || IsAlive()) return;
    // Cleared before the event, so that a handler can call Play without its new run being undone
    // here.
    playing_ = running_ = false;
    stopped.Run();
}

Color ParticleSystem::ColorOf(const Particle& particle) const {
    float part = particle.age / particle.lifetime;
    // Without keys the alpha holds for two thirds of the life and then falls to 0: at 0.5 the
    // factor is 1, at 0.9 it is 0.3.
    if (colorOverLife.colors.Empty() && colorOverLife.alphas.Empty())
        return particle.color.WithAlpha(particle.color.a * std::min((1 - part) * 3, 1.0f));
    return particle.color * colorOverLife.At(part);
}

float ParticleSystem::SizeOf(const Particle& particle) const {
    return sizeOverLife.keys.Empty() ? particle.size
                                     : particle.size * sizeOverLife.At(particle.age / particle.lifetime);
}

Bounds ParticleSystem::WorldBounds() const {
    Bounds bounds{Object()->Position(), {}};
    for (auto& particle : particles_) {
        Vector3 place = inWorld ? particle.position : Object()->ToWorld(particle.position);
        bounds.Include(Bounds{place, Vector3::One * (particle.size / 2)});
    }
    return bounds;
}

void ParticleSystem::Collect(std::vector<DrawItem>& items, const Vector3& eye) {
    if (particles_.empty()) return;
    static Ref<Material> plain = Material::Make("Sprite", "particles");
    if (!squares_) squares_ = Mesh::Make("particles");
    squares_->Clear();
    Rect uv = sprite ? sprite->TextureRect() : Rect{0, 0, 1, 1};
    float scale = Object()->WorldScale().x;
    for (auto& particle : particles_) {
        Vector3 place = inWorld ? particle.position : Object()->ToWorld(particle.position);
        Vector3 toEye = (eye - place).Normalized();
        Vector3 up = stretches
                         ? (inWorld ? particle.velocity : Object()->World().Direction(particle.velocity)).Normalized()
                         : Vector3::Up;
        Vector3 right = Cross(toEye, up).Normalized();
        // Upright squares get an up that is square to the line of sight and are then turned around
        // that line. Stretched ones keep the way of flight as up, ignore the rotation and become
        // twice as long as wide.
        if (!stretches) {
            up = Cross(right, toEye);
            Quaternion turn = Quaternion::AngleAxis(particle.rotation, toEye);
            up = turn * up;
            right = turn * right;
        }
        float half = SizeOf(particle) * scale / 2;
        Color32 color(ColorOf(particle));
        uint32_t first = uint32_t(squares_->vertices.size());
        // Corners run around the square from the lower left: (0,0), (1,0), (1,1), (0,1). Both
        // triangles share the diagonal from 0 to 2.
        for (int corner = 0; corner < 4; corner++) {
            float x = corner == 1 || corner == 2 ? 1 : 0, y = corner >= 2 ? 1 : 0;
            Vector3 at = place + right * ((x * 2 - 1) * half) + up * ((y * 2 - 1) * half * (stretches ? 2 : 1));
            squares_->vertices.push_back({at, toEye, {uv.x + uv.width * x, uv.y + uv.height * y}, color});
        }
        for (uint32_t corner : {0, 2, 1, 0, 3, 2}) squares_->indices.push_back(first + corner);
    }
    squares_->Changed();
    DrawItem item;
    item.mesh = squares_;
    item.material = materials.Empty() ? plain.Get() : Current(0);
    item.properties = &properties;
    // The picture of the sprite wins over that of the material; the soft disc steps in when
    // neither gives one.
    bool ownPicture = !materials.Empty() && item.material->GetTexture("_MainTex");
    if (sprite) ModelPictures::Show(*sprite);
    if (sprite && sprite->texture)
        item.texture = sprite->texture;
    else if (!ownPicture)
        item.texture = SoftDisc();
    item.castsShadow = item.receivesShadow = false;
    items.push_back(item);
}
}  // namespace engine

using namespace engine;
ENUM(ParticleShape, Point, Sphere, Hemisphere, Cone, Circle, Box, Line)
FIELDS(ParticleBurst, at, count)
FIELDS(ParticleSystem, BASE(Renderer), duration, loop, playOnStart, startDelay, lifetime, startSpeed, startSize,
       startRotation, spin, startColor, startColor2, gravity, drag, rate, bursts, maximum, simulationSpeed, unscaled,
       inWorld, shape, shapeRadius, shapeAngle, shapeSize, colorOverLife, sizeOverLife, sprite, stretches, stopped)
OPERATIONS(ParticleSystem, PlayEffect, StopEffect)
