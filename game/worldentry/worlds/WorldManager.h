#pragma once
#include "game/worldentry/worlds/LandNFT.h"

class NewTutorialWorldIdentity;
class PrimaryWorldIdentity;
namespace engine {
class AudioSource;
}

// One kind of world in the scene: its fixed scenery and sounds, and how far the camera may go in it.
class WorldIdentity : public Component {
public:
    float _sfxVolume = 1;  // of the sounds around
    int id = 0;            // a `WorldId`
    Vector3 maxMapDragLimitHomeWorld{170, 0, 170}, minMapDragLimitHomeWorld{-170, 0, -170};
    Vector3 maxMapDragLimitMultiplayer{50, 0, 50}, minMapDragLimitMultiplayer{-50, 0, -50};
    Vector3 maxMapDragLimitMission{70, 0, 70}, minMapDragLimitMission{-70, 0, -70};
    Vector3 maxMapDragLimitDefault{50, 0, 50}, minMapDragLimitDefault{-50, 0, -50};
    float maxZoomLimitHomeWorld = 400, minZoomLimitHomeWorld = 31;
    float maxZoomLimitMultiplayer = 150, minZoomLimitMultiplayer = 31;
    float maxZoomLimitMission = 150, minZoomLimitMission = 31;
    float maxZoomLimitDefault = 400, minZoomLimitDefault = 31;
    float cameraMaxZoomOffset = 0;
    Ref<SceneObject> AudioAmbianceParent;
    List<Ref<engine::AudioSource>> ambiances;

    // The limits that hold now.
    Vector3 MaxMapDragLimit() const;
    Vector3 MinMapDragLimit() const;
    float MinZoomLimit() const;
    float MaxZoomLimit() const;
    void ToggleAmbience(bool state);
    void SetAmbianceAudioVolume(float volume);
    void ShowThisWorld();
};

// The sounds around a base, which are softer from high above.
class AmbienceHeight : public Component {
public:
    float highest = 100;

    void OnZoomChange(float part);  // 0: as near as possible, 1: as far
};

class DistrictWorldIdentity : public WorldIdentity {};
class DynamicWorldIdentity : public WorldIdentity {};

// Shows one of the scene's worlds at a time, and loads the land around a base.
class WorldManager : public Component {
public:
    inline static Ref<WorldManager> Instance;

    Ref<WorldIdentity> currentWorld;
    Ref<SceneObject> worldHolder;
    List<Ref<WorldIdentity>> allWorlds;
    std::string worldBaseKey = "World/Prefab_World_Tropical_01.prefab";
    engine::AssetRef<SceneObject> tileMapPrefab;
    List<engine::AssetRef<SceneObject>> worldPrefabs;
    bool IsLoaded = false;  // the wanted land is in place
    ELandBiome CurrWorldBiome = ELandBiome::Unknow;
    ELandRarity CurrWorldRarity = ELandRarity::Unknow;
    List<engine::AssetHandle<SceneObject>> worldLoadingHandlers;
    static constexpr const char* WORLD_AA_PATH = "World/Prefab_World";
    static constexpr const char* TILEMAP_AA_PATH = "World/Prefab_TileMap";
    static constexpr const char* LANDPLOTS_AA_PATH = "World/Prefab_LandPlots";
    Routine firstLoad;

    Ptr<WorldIdentity> GetWorldById(int targetWorldId) const;
    Ptr<WorldIdentity> GetWorldById(WorldId world) const { return GetWorldById(int(world)); }
    static Ptr<PrimaryWorldIdentity> PrimaryWorld();
    static Ptr<NewTutorialWorldIdentity> TutorialWorld();
    void SetActiveWorldById(int targetWorldId);
    void SetActiveWorldById(WorldId world) { SetActiveWorldById(int(world)); }
    void UpdateDragLimit();
    Routine LoadLandByRarity(ELandBiome worldBiome, ELandRarity worldRarity, bool isInit,
                             std::function<void()> onComplete = {}, std::function<void()> onFallBack = {});
    float LoadingProgress() const;
    void UnloadBaseWorlObject();
    Routine LoadBaseWorld();
    Routine LoadBaseWorldObjects();

    void OnCreated() override;
    void OnFirstFrame() override;

private:
    bool AllLoaded() const;
    int loadNumber_ = 0;  // of the newest load
};
