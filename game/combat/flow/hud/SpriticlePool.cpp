/*
 * Hands out sprite particles and takes them back, so that Get copies the prefab only when no live
 * one waits in the stack or pooling is off; it returns null if there is no prefab.
 */
#include "game/combat/flow/hud/SpriticlePool.h"

#include "game/combat/presentation/effects/Spriticle.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"

FIELDS(SpriticlePool, stack)

Ptr<Spriticle> SpriticlePool::Create() {
    auto& sample = Database::PrefabsS()->SpriticlePrefab;
    return sample ? SceneObject::CopyOf(sample, nullptr) : nullptr;
}
Ptr<Spriticle> SpriticlePool::Get() {
    Ptr<Spriticle> particle;
    while (usePooling && !particle && !stack.Empty()) {
        particle = stack.Last();  // none when something destroyed it
        // Dead entries are removed as well, so the loop moves on to the next and comes to an end.
        stack.RemoveAt(stack.Count() - 1);
    }
    if (!particle && !(particle = Create())) return nullptr;
    particle->Object()->SetActive(true);
    if (!particle->holder) return particle;
    particle->holder->SetLocalPosition({});
    particle->holder->SetLocalRotation({});  // it may have flown as a bullet
    return particle;
}
void SpriticlePool::Return(Ptr<Spriticle> item) {
    // Being active marks a particle as in use. A second Return is ignored, or the same particle
    // could be handed to two users.
    if (!item || !item->IsAlive() || !item->Object()->IsSelfActive()) return;  // it waits already
    item->Object()->SetActive(false);
    stack.Add(item);
}
void SpriticlePool::Clear() {
    for (auto& particle : stack)
        if (particle) particle->Object()->Destroy();
    stack.Clear();
}
