#pragma once
#include "game/Game.h"

class Spriticle;

// The sprite particles that wait for their next use. The last that came back goes out first.
class SpriticlePool {
public:
    static inline bool usePooling = true;

    List<Ref<Spriticle>> stack;

    Ptr<Spriticle> Get();
    Ptr<Spriticle> Create();
    void Return(Ptr<Spriticle> item);
    void Clear();
};
