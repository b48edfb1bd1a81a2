#pragma once
#include "game/Game.h"

// Parts that pooled objects carry on their templates.

// Under which pool id its object goes back. An effect goes back by itself when its particles end.
class PrefabId : public Component {
public:
    std::string prefabId;
    bool battleElement = false;
    bool isWaiting = false;  // in its pool
    int use = 0;             // counts up whenever it is taken: who holds an older number holds it no more

    const std::string& Id() const { return prefabId; }
    void AsignId(const std::string& id, bool isBattleElement = false);

    void OnEnabled() override;
    void OnParticlesEnded();
};

// Ends its object some seconds after it was shown.
class PoolingObjectDestroy : public Component {
public:
    float destroyTime = 0;
    bool returnToPool = false;
    float counter = 0;

    float DestroyTime() const { return destroyTime > 0 ? destroyTime : 0.1f; }
    void ResetDestroy(float time) { counter = time; }
    void DestroyFunc();

    void OnEnabled() override;
    void OnFrame() override;
};

// The same for effects: back to the pool when they came from one.
class EffectRemover : public Component {
public:
    float removeInSeconds = 1;

    void OnEnabled() override;

private:
    Routine Remove();
};
