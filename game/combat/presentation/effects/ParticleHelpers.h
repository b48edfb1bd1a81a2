/*
 * Declares components that pass gameplay numbers on to particle systems and circles, and one that
 * runs event lists when particles end. Their references and factors come from templates and are
 * read at each call.
 */
#pragma once
#include "game/Game.h"

class TransformScaler;

class ParticleBasicCtrl : public Component {
public:
    void Spawn();
};

// The shot of the bomb tower.
class ParticleBombTower : public Component {
public:
    Ref<ParticleSystem> whole, spit;
    Ref<SceneObject> debugTarget;
    float bonusy = 0;  // degrees

    void Launch(const Vector3& target, float travelTime);
    void Test();
};

class ParticlePuddle : public Component {
public:
    float radiusMulti = 1;
    // Added after the factor: radiusMulti 2 and radiusPlus 0.5 scale a radius of 3 to 6.5.
    float radiusPlus = 0;
    Ref<ParticleSystem> puddle;

    void Spawn(float radius);
};

class ParticleRange : public Component {
public:
    Ref<ParticleSystem> ringParticle;
    float rangeValue = 2.25f;

    void OnSetRange(float range);
};

class RangeRenderer : public Component {
public:
    Ref<SceneObject> _content;
    Ref<TransformScaler> _scaler;
    // Either may be empty, and SetRange then skips it.
    Ref<SceneObject> _min, _max;

    void SetRange(float minRange, float maxRange);
    void Toggle(bool flag);
};

// Calls what its template lists when its particles end.
class SimpleCallback : public Component {
public:
    List<EventList> listOfCallbacks;
    int particleCallIndex = -1;  // all

    void OnDoCallback(int index);
    void OnParticlesEnded();

    void OnCreated() override;
};
