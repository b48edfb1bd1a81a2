#include "game/combat/flow/hud/SpriticlePool.h"

FIELDS(SpriticlePool, stack)
Ptr<Spriticle> SpriticlePool::Get() { return UNBUILT; }
Ptr<Spriticle> SpriticlePool::Create() { return UNBUILT; }
void SpriticlePool::Return(Ptr<Spriticle> item) { UNBUILT; }
void SpriticlePool::Clear() { UNBUILT; }
