#pragma once
#include "game/render/quality/QualityListener.h"

class WorldDecorManager;
struct EventDataModels_Event;

// What moves in the worlds only to be looked at.

// Tells when a particle effect has stopped.
class ParticleSystemHandler : public Component {
public:
    Event<> OnSystemStopped;
    Ref<ParticleSystem> system;

    void Initialize(Ptr<ParticleSystem> system);
    void OnParticleSystemStopped() { OnSystemStopped.Raise(); }
};

class BirdsFlockDecor : public Component {
public:
    Ref<WorldDecorManager> _birdsFlockPool;  // whom it goes back to
    List<Ref<ParticleSystemHandler>> _particleSystemHandlers;
    int _particleSystemChecksum = 0;  // effects that stopped since it was released
    int _particleSystemCount = 0;

    void Initialize(Ptr<WorldDecorManager> pool);
    void PlayAllSystems();
    void SetActive(bool isActive);
    void OnChildParticleSystemStopped();

    void OnCreated() override;
};

// Birds over the base, except in battles.
class WorldDecorManager : public QualityListener {
public:
    List<Ref<SceneObject>> decorObjects;
    Routine spawning;
    Ref<BirdsFlockDecor> birdsFlockPrefab;
    int birdsFlockPoolSize = 4;
    Ref<SceneObject> spawnSpline, flyTargetSpline;  // lines through their children
    float spawnInterval = 15;                       // seconds
    List<Ref<BirdsFlockDecor>> _birdsFlockPool;     // the free ones

    void TurnOnBirdFlocks();
    void TurnOffBirdFlocks();
    void OnCombatFinished() {}
    Ptr<BirdsFlockDecor> CreateBirdsFlock();
    void TakeBirdsFlock(Ptr<BirdsFlockDecor> flock);
    void ReturnBirdsFlock(Ptr<BirdsFlockDecor> flock);
    void DestroyBirdsFlock(Ptr<BirdsFlockDecor> flock);

    void OnVFXSettingChanged(bool val) override;
    void OnFirstFrame() override;
    void OnDestroyed() override;

private:
    Routine SendFlocks();
};

class WorldMapFeatures : public Component {
public:
    struct floatingIsland {
        float strengthY = 1, speedY = 3;
        float delayTime = 0;  // seconds
        List<Ref<SceneObject>> objects;
        Ref<SceneObject> Grouped;
        float customTime = 0;
    };
    List<floatingIsland> floatingIslands;

    void OnFirstFrame() override;
    void OnFrame() override;
};

// Sends things up, from one place after the other.
class WorldMapFountainFeature : public Component {
public:
    List<Ref<SceneObject>> SpawnPointPool;
    Ref<SceneObject> floatingObjParent;
    Ref<SceneObject> spawnPoints;
    Ref<SceneObject> CurrentSpawnpoint;
    int currentSpawns = 0;
    int spawnLimit = 5;

    void RegisterSpawn();
    void ChangeSpawn();

    void OnCreated() override;
    void OnEnabled() override;
};

class ShipFloater : public Component {
public:
    float initialHeight = 0;
    Vector3 initialShadowPosition;
    Ref<SceneObject> shadowReference;

    void OnMove();

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
};

// The scenery of the district map.
class DistrictsEnvironment : public Component {
public:
    Ref<ParticleSystem> explosionVulcano;
    Ref<SceneObject> mapHolder;
    engine::AssetRef<SceneObject> map;

    void ExplodeVulcano();

    void OnCreated() override;

private:
    Routine PlaceMap();
};

// Counts down to the next stage of an alliance war.
class AWCountdownBanner : public Component {
public:
    Ref<Image> imgBgIcon, imgIcon;
    Ref<Label> txtCaption, txtCountDown;
    int64_t expireAt = 0;   // Unix milliseconds
    int cachedExpire = -1;  // seconds
    Shared<EventDataModels_Event> eventData;

    void InitAW(const Shared<EventDataModels_Event>& event);
    void Refresh() { InitAW(eventData); }
    void Init(int64_t expireTime, Ptr<Sprite> icon, const Color& bgColor);

    void OnFrame() override;
};

// Tiles that vanish one after the other.
class Foundation : public Component {
public:
    List<Ref<SceneObject>> _tiles;
    Routine removal;

    void Init();
    void Remove(bool instant);

private:
    Routine Vanish();
};

class GameWorldFiller : public Component {
public:
    Ref<engine::MeshRenderer> _fillBarRenderer;

    void SetFillPercentage(float value);
    void SetStatic(float value);

    void OnCreated() override;
};
