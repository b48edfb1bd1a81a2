#pragma once
#include "game/Game.h"

class BuildingData;
class BuildingRenderer;
class World;
enum class WorldId;
struct BuildingDataJson;
enum class TeamType;
namespace engine {
class RenderTexture;
}
namespace Velmo {
class Building;
}

struct BuildingGeneratorPlaceResponse {
    bool isSuccesfull = false;
    Ref<Velmo::Building> target;
    std::string errorText;
};

// Makes the buildings of a world out of their records.
struct BuildingGenerator {
    static Session<List<Ref<Velmo::Building>>> UnbuiltStuff;  // made, but there was no place

    static BuildingGeneratorPlaceResponse PlaceIn(Ptr<World> world, BuildingDataJson& buildingObject);
    static void BuildWhatCouldOfNotBeenBuilt();
    static void OnInitializeFlagBase(Ptr<World> world, Ptr<Velmo::Building> building,
                                     const BuildingDataJson& buildingObject);
};
struct BuildingGeneratorRules {
    static bool CanPlaceInThisWorld(Ptr<World> w, Ptr<const BuildingData> data, const BuildingDataJson& buildingObject);
    static TeamType GetTeamTypeBySettings(Ptr<World> w);
};

// The ground plate below a building, with its upgrade arrow.
class BuildingDynamicBase : public Component {
public:
    Ref<SceneObject> upgradeArrow;

    void RefreshBaseMesh(int size);
    void RefreshBaseMesh(WorldId worldId, int size) { RefreshBaseMesh(size); }
    void RefreshBaseMesh(Ptr<World> world, int size) { RefreshBaseMesh(size); }
    void SetMesh(int size, WorldId id) { OnRefreshUpgradeArrwo(size); }
    void OnRefreshUpgradeArrwo(int size);
};

// Draws one building into a texture for the screens.
class BuildingRenderTextureRenderer : public Component {
public:
    Ref<BuildingData> _renderBuilding;
    Ref<engine::RenderTexture> _renderTextureNew;
    Ref<Camera> _camera;
    Ref<BuildingRenderer> bRenderer;
    int lastLevel = -1;

    void CreateRenderBuilding(int visualLvl);

    void OnCreated() override;
};
