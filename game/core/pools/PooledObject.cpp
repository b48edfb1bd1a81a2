/*
 * Lets objects end themselves after a time or when their particles stop, either by going back to
 * the pool or by being destroyed. Timers start in OnEnabled, so a reused object starts afresh.
 */
#include "game/core/pools/PooledObject.h"

#include "engine/motion/Particles.h"
#include "game/core/pools/Pooling.h"

FIELDS(PrefabId, prefabId, battleElement)
OPERATIONS(PrefabId, OnParticlesEnded)
FIELDS(PoolingObjectDestroy, destroyTime, returnToPool)
OPERATIONS(PoolingObjectDestroy, DestroyFunc)
FIELDS(EffectRemover, removeInSeconds)

void PrefabId::AsignId(const std::string& id, bool isBattleElement) {
    prefabId = id;
    battleElement = isBattleElement;
}

void PrefabId::OnEnabled() {
    // Subscribes for one ending only; the next use switches the object on and subscribes again.
    if (auto particles = Get<engine::ParticleSystem>()) particles->stopped.AddOnce(this, &PrefabId::OnParticlesEnded);
}

void PrefabId::OnParticlesEnded() { Pooling::ReturnObject(Object()); }

void PoolingObjectDestroy::OnEnabled() { counter = destroyTime; }

void PoolingObjectDestroy::OnFrame() {
    if (counter > 0) counter -= Time::Delta();
    if (counter <= 0) DestroyFunc();
}

void PoolingObjectDestroy::DestroyFunc() {
    if (returnToPool)
        Pooling::ReturnObject(Object());
    else
        Object()->Destroy();
}

void EffectRemover::OnEnabled() { StartRoutine(Remove()); }

Routine EffectRemover::Remove() {
    co_await Seconds(removeInSeconds);
    auto prefab = Get<PrefabId>();
    // Without a usable pool id no queue could take the effect back, so it is destroyed.
    if (prefab && prefab->Id() != "NotSpecified")
        Pooling::ReturnObject(Object());
    else
        Object()->Destroy();
}
