/*
 * Passes requests and returns on to the current GameElemetPool, so users need not hold the pool.
 * GetObject and HasInstanceOfHero cope with a missing pool; the other calls need one. A delayed
 * return runs as a routine on the global manager.
 */
#include "game/core/pools/Pooling.h"

#include "game/core/pools/GameElemetPool.h"
#include "game/core/pools/PooledObject.h"
#include "game/core/runtime/RoutineHosts.h"

Ptr<GameElemetPool> Pooling::Universal() { return GameElemetPool::Instance; }

Ptr<SceneObject> Pooling::GetObject(const std::string& id) {
    if (GameElemetPool::Instance) return GameElemetPool::Instance->GetObject(id);
    if (Log::IsDevelopment()) Log::Error("GameElemetPool.Instance is null! id=" + id);
    return nullptr;
}

Ptr<SceneObject> Pooling::GetObject(ProjectileType type) {
    if (GameElemetPool::Instance) return GameElemetPool::Instance->GetObject(ToText(type));
    if (Log::IsDevelopment()) Log::Error("GameElemetPool.Instance is null! type=" + ToText(type));
    return nullptr;
}

Ptr<SceneObject> Pooling::GetTargetSpotObj() { return GameElemetPool::Instance->GetTargetSpotObj(); }

Ptr<Character> Pooling::GetCharacter(int id) { return GameElemetPool::Instance->GetCharacter(id); }

Ptr<Hero> Pooling::GetHero(int id, bool doModifications, bool isForCombat, bool enabled, bool isGuardian,
                           bool ignoreParrentChange) {
    return GameElemetPool::Instance->GetHeroSingleton(id, doModifications, isForCombat, enabled, isGuardian,
                                                      ignoreParrentChange);
}

bool Pooling::HasInstanceOfHero(int id, bool isGuardian) {
    return GameElemetPool::Instance && GameElemetPool::Instance->HasInstanceOfHero(id, isGuardian);
}

// Unless it went back by itself meanwhile and serves somebody else.
static Routine ReturnLater(Ref<SceneObject> object, float time) {
    Ref<PrefabId> prefab = object ? object->Get<PrefabId>() : nullptr;
    // Remembers which use this return belongs to. If the object was taken as use 3, went back
    // early and was taken again as use 4, the numbers differ and the new holder keeps it.
    int use = prefab ? prefab->use : 0;
    co_await Seconds(time);
    if (prefab && !prefab->isWaiting && prefab->use == use) GameElemetPool::Instance->ReturnWorldObject(object);
}

void Pooling::ReturnObject(Ptr<SceneObject> object, float time) {
    // Exactly zero returns the object at once, within this call. With a delay but no active
    // manager, nothing is scheduled and the object stays out.
    if (time == 0)
        GameElemetPool::Instance->ReturnWorldObject(object);
    else if (GlobalCoroutineManager::Instance && GlobalCoroutineManager::Instance->IsActive())
        // the object may be switched off meanwhile
        GlobalCoroutineManager::Instance->StartRoutine(ReturnLater(object, time));
}
