#include "game/combat/presentation/effects/ParticleHelpers.h"

#include "game/combat/presentation/widgets/PercentageWidgets.h"

FIELDS(ParticleBasicCtrl, BASE(Component))
FIELDS(ParticleBombTower, BASE(Component), whole, spit, debugTarget, bonusy)
FIELDS(ParticlePuddle, BASE(Component), radiusMulti, radiusPlus, puddle)
FIELDS(ParticleRange, BASE(Component), ringParticle, rangeValue)
FIELDS(RangeRenderer, BASE(Component), _content, _scaler, _min, _max)
FIELDS(SimpleCallback, BASE(Component), listOfCallbacks, particleCallIndex)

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
