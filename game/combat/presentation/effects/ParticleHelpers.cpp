#include "game/combat/presentation/effects/ParticleHelpers.h"

#include "game/combat/presentation/widgets/PercentageWidgets.h"

FIELDS(ParticleBasicCtrl)
FIELDS(ParticleBombTower, whole, spit, debugTarget, bonusy)
FIELDS(ParticlePuddle, radiusMulti, radiusPlus, puddle)
FIELDS(ParticleRange, ringParticle, rangeValue)
FIELDS(RangeRenderer, _content, _scaler, _min, _max)
FIELDS(SimpleCallback, listOfCallbacks, particleCallIndex)

void ParticleBasicCtrl::Spawn() { UNBUILT; }
void ParticleBombTower::Launch(const Vector3& target, float travelTime) { UNBUILT; }
void ParticleBombTower::Test() { UNBUILT; }
void ParticlePuddle::Spawn(float radius) { UNBUILT; }
void ParticleRange::OnSetRange(float range) { UNBUILT; }
void RangeRenderer::SetRange(float minRange, float maxRange) { UNBUILT; }
void RangeRenderer::Toggle(bool flag) { UNBUILT; }
void SimpleCallback::OnDoCallback(int index) { UNBUILT; }
void SimpleCallback::OnParticlesEnded() { UNBUILT; }
void SimpleCallback::OnEnabled() { UNBUILT; }
