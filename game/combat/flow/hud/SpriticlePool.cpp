#include "game/combat/flow/hud/SpriticlePool.h"

FIELDS(SpriticlePool, stack)
Spriticle* SpriticlePool::Get() { return UNBUILT; }
Spriticle* SpriticlePool::Create() { return UNBUILT; }
void SpriticlePool::Return(Spriticle* item) { UNBUILT; }
void SpriticlePool::Clear() { UNBUILT; }
