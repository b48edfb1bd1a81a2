/*
 * Turns a target, a radius or a range into the rotation, speed, scale or size of particle systems
 * set in a template. Calls that also play write their values first. SimpleCallback goes the other
 * way: it listens for a particle system's stop and runs event lists.
 */
#include "game/combat/presentation/effects/ParticleHelpers.h"

#include "game/combat/presentation/widgets/PercentageWidgets.h"

FIELDS(ParticleBasicCtrl)
FIELDS(ParticleBombTower, whole, spit, debugTarget, bonusy)
FIELDS(ParticlePuddle, radiusMulti, radiusPlus, puddle)
FIELDS(ParticleRange, ringParticle, rangeValue)
FIELDS(RangeRenderer, _content, _scaler, _min, _max)
FIELDS(SimpleCallback, listOfCallbacks, particleCallIndex)

void ParticleBasicCtrl::Spawn() { Object()->Get<ParticleSystem>()->Play(); }

// The particles fly as far as the target, in the time that the shot takes.
void ParticleBombTower::Launch(const Vector3& target, float travelTime) {
    // This points from the target back to the tower. A target at x 5 from a tower at the origin
    // gives (-5, 0, 0), a yaw of -90 and so 270 plus bonusy.
    Vector3 way = Object()->Position() - target;
    way.y = 0;
    float yaw = std::atan2(way.x, way.z) * 57.29578f;
    Object()->SetEuler({0, (yaw < 0 ? yaw + 360 : yaw) + bonusy, 0});
    float distance = Distance(way, {});
    spit->SetStartSpeed(3.2f * distance - 2.6f);
    // At distance 10 the start speed is 29.4 and the playback rate 1.45 / travelTime, so half the
    // time plays twice as fast. travelTime has to be above zero.
    spit->simulationSpeed = (0.01875f * distance + 1.2625f) / travelTime;
    whole->Play();
}

static Routine LaunchTenTimes(Ref<ParticleBombTower> tower) {
    for (int i = 0; i < 10; i++) {
        tower->Launch(tower->debugTarget->Position(), 1);
        co_await Seconds(2);
    }
}
void ParticleBombTower::Test() { StartRoutine(LaunchTenTimes(this)); }

void ParticlePuddle::Spawn(float radius) {
    puddle->Object()->SetLocalScale(radiusMulti * radius + radiusPlus);
    puddle->Play();
}
void ParticleRange::OnSetRange(float range) { ringParticle->SetStartSize(rangeValue * range); }

static void SetCircle(Ptr<SceneObject> circle, float range) {
    if (!circle) return;
    range <= 0 ? circle->SetActive(false) : circle->SetLocalScale(2 * range);
}
void RangeRenderer::SetRange(float minRange, float maxRange) {
    SetCircle(_min, minRange);
    SetCircle(_max, maxRange);
}
void RangeRenderer::Toggle(bool flag) {
    if (_scaler) _scaler->FadePercentage(flag ? 1 : 0);
}

void SimpleCallback::OnDoCallback(int index) {
    if (index >= 0 && index < listOfCallbacks.Count()) listOfCallbacks[index].Run();
}
void SimpleCallback::OnParticlesEnded() {
    // An index from the template picks one list; a negative one runs them all, in order.
    if (particleCallIndex >= 0) return OnDoCallback(particleCallIndex);
    for (int i = 0; i < listOfCallbacks.Count(); i++) OnDoCallback(i);
}
void SimpleCallback::OnCreated() {
    Component::OnCreated();
    if (auto particles = Object()->Get<ParticleSystem>())
        particles->stopped.Add(Bound(this, &SimpleCallback::OnParticlesEnded));
}
