/*
 * Copies a bullet prefab, works out where and when the copy will land, and lets it fly there. The
 * launcher hands over effects and flight data first; the bullet then starts its trails on its
 * first frame and moves on fixed ticks once its activation delay is over. A contact ends the
 * flight: impact effects appear, the body is hidden, the trails stop, and a routine destroys
 * bullet and impacts after EffectDuration.
 */
#include "game/combat/presentation/projectiles/ProjectileLauncher.h"

#include "game/combat/presentation/effects/ObjectAsVFX.h"

FIELDS(ProjectileLauncher, bullet, YVelocity, distance, speedMultiplier, timer, GroundImpactVfx_)
OPERATIONS(ProjectileLauncher, Fire, Shoot)
FIELDS(ProjectileScript, BASE(engine::ContactListener), StopOnPlay)
FIELDS(GameBaseProjectile)

static constexpr float Gravity = 10;

// ---- The launcher

static Routine FireOn(Ref<ProjectileLauncher> launcher) {
    while (launcher->firing) {
        launcher->Shoot();
        co_await Seconds(launcher->timer);
    }
}
void ProjectileLauncher::Fire() {
    // With a timer the call is a switch: one call starts FireOn, the next ends it. The loop looks
    // at firing again only after its wait, so it can sleep for up to timer seconds after it was
    // switched off.
    if (timer <= 0) return Shoot();
    firing = !firing;
    if (firing) StartRoutine(FireOn(this));
}

void ProjectileLauncher::Shoot() {
    Vector3 start = Object()->Position(), way = Object()->Forward();
    auto shot = SceneObject::CopyOf(bullet, SceneObject::FindByName("BulletContainer"));
    shot->Object()->SetPosition(start);
    shot->Object()->SetRotation(Object()->Rotation());
    // OnFirstFrame reads the activation delay and the trails from this, so it has to be set before
    // the bullet's first frame.
    shot->GroundImpactVfx_ = GroundImpactVfx_;
    // The flight time below is divided by the multiplier, so zero or less becomes 1 and stays so
    // for later shots.
    if (speedMultiplier <= 0) {
        speedMultiplier = 1;
        Log::Warning("Speed multiplier in projectile launcher need to have a value greater than 0");
    }
    // Only x and z of the end matter, because GetPositionWithProgress computes the height itself.
    // The steeper the launcher points, the shorter the way over the ground.
    float up = way.y * YVelocity;
    Vector3 end{start.x + way.x * distance, 0, start.z + way.z * distance};
    shot->InitProjectile(start, end, up, CalculateTimeToReachGround(start.y, up) / speedMultiplier, speedMultiplier);
}

// ---- The bullet

void ProjectileScript::InitProjectile(const Vector3& startPosition, const Vector3& endPosition, float startUpVector,
                                      float time, float speedMultiplier) {
    this->startPosition = startPosition;
    this->endPosition = endPosition;
    this->startUpVector = startUpVector;
    this->time = time;
    this->speedMultiplier = speedMultiplier;
    progress = 0;
    started = true;
}
Vector3 ProjectileScript::GetPositionWithProgress(float progress) const {
    // After the flight time part stays at 1, so a bullet that met nothing keeps its x and z and
    // falls on. A time of zero puts it over the end at once.
    float part = time > 0 ? Clamp01(progress / time) : 1, fallen = speedMultiplier * progress;
    Vector3 place = Lerp(startPosition, endPosition, part);
    // From height 5 with no upward speed and multiplier 2 the time is 0.5. At that progress fallen
    // is 1 and the height 5 - 5 * 1 * 1 = 0, just as part reaches 1.
    place.y = startPosition.y + startUpVector * fallen - Gravity / 2 * fallen * fallen;
    return place;
}

void ProjectileScript::OnFirstFrame() {
    OnContactEnter.Add(this, &ProjectileScript::OnHit);
    // Until this delay is over the bullet neither moves nor reacts to contacts.
    Tweens::After(GroundImpactVfx_.BulletActivationDelay, this, [this] { bulletIsActive = true; });
    for (auto& trail : GroundImpactVfx_.ProjectileTrailsToAdd) {
        auto made = trail->Copy(Object());
        made->SetPosition(Object()->Position());
        trailsObjects.AddRange(AttachObjectsToVfx(made));
    }
}
void ProjectileScript::OnFixedTick() {
    if (!bulletIsActive || !started) return;
    progress += Time::FixedStep;
    Vector3 before = Object()->Position(), now = GetPositionWithProgress(progress);
    Object()->SetPosition(now);
    // Without movement there is no direction to look along.
    if (Distance(before, now) > 0) Object()->LookAt(now + (now - before));
}

static void HideBody(SceneObject& body) {
    for (auto* renderer : body.GetAll<engine::MeshRenderer>()) renderer->SetEnabled(false);
    for (auto* collider : body.GetAll<engine::Collider>()) collider->SetEnabled(false);
}
static void HideAll(SceneObject& body) {
    HideBody(body);
    for (auto* part : body.RawChildren()) HideAll(*part);
}

void ProjectileScript::OnHit(Ptr<engine::Collider> other) {
    if (!bulletIsActive || other->Object()->Get<ProjectileScript>()) return;
    bool hitsGround = other->Object()->tag == "Ground";
    auto& effects = hitsGround ? GroundImpactVfx_.GroundEffectToAdd : GroundImpactVfx_.HitEffectsToAdd;
    // With no ground effect to show, the ground does not stop the bullet: it stays active and can
    // still hit something else.
    if (hitsGround && effects.Empty()) return;
    bulletIsActive = false;
    ItemsToAdd(effects);
    // The body is hidden and not destroyed, since RemoveVfx still has to run on it. On the ground
    // the meshes and colliders of its children go too.
    hitsGround ? HideAll(*Object()) : HideBody(*Object());
    for (auto& trail : trailsObjects) {
        if (!trail) continue;
        trail->Stop();
        for (auto& line : trail->trails) line->emitting = false;
        trail->HitEvent();
    }
    StartRoutine(RemoveVfx(GroundImpactVfx_.EffectDuration));
}

void ProjectileScript::ItemsToAdd(const List<Ref<SceneObject>>& list) {
    auto parent = SceneObject::FindByName("VfxContainer");
    for (auto& effect : list) {
        // Impacts hang under a container of their own, not under the bullet, so RemoveVfx has to
        // destroy them one by one.
        auto made = effect->Copy(parent);
        made->SetPosition(Object()->Position());
        AttachObjectsToVfx(made);
        impacts.Add(made);
    }
}
List<Ref<ObjectAsVFX>> ProjectileScript::AttachObjectsToVfx(Ptr<SceneObject> source) {
    List<Ref<ObjectAsVFX>> found;
    // An effect on the object itself wins; those below it are searched only when it has none.
    if (auto own = source->Get<ObjectAsVFX>())
        found.Add(own);
    else
        for (auto* effect : source->GetAllBelow<ObjectAsVFX>(true)) found.Add(effect);
    for (auto& effect : found) {
        effect->StopOnPlay = false;
        effect->Play();
    }
    return found;
}
Routine ProjectileScript::RemoveVfx(float duration) {
    co_await Seconds(duration);
    for (auto& impact : impacts)
        if (impact) impact->Destroy();
    Object()->Destroy();
}

// The base uses none of its arguments: it wakes the object, detaches it and puts it at the origin.
// A kind that needs start, end or damage has to take them in its override.
Ptr<GameBaseProjectile> GameBaseProjectile::Initialize(const Vector3&, const Vector3&, float, Ptr<SceneObject>, float) {
    Object()->SetActive(true);
    Object()->SetParent(nullptr);
    Object()->SetPosition({});
    return this;
}
