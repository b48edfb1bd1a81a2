#pragma once
#include "game/layout/LayoutRecords.h"

class BuildingData;
struct VillageBaseJson;

// A stage on which one saved layout is built small and filmed.
class WorldPreviewView : public Component {
public:
    struct PreviewWallData {
        int chunkID = 0;
        Ref<BuildingData> buildingData;
        int wLevel = 0;
    };

    Ref<SceneObject> _buildingParent;
    int size = 0;  // cells on a side
    List<Ref<SceneObject>> _buildings;
    List<PreviewWallData> listOfWalls;
    Ref<Camera> renderCamera;
    Ref<engine::RenderTexture> renderTexture;

    void Build(const List<Shared<WorldBuilderData>>& worldLayout, bool clear);
    void CreateRenderTexture();
    void ClearRenderTexture();
    int GetWallVisualIndex(int chunkID) const;
};

// The stages of all slots. It also says how deep below the ground the editor parks a building.
class WorldPreviewPack : public Component {
public:
    inline static Ref<WorldPreviewPack> Instance;
    List<Ref<WorldPreviewView>> listOfWorlds;
    int renderPosY = -100;
    inline static Lasting<Event<>> OnPacksInit;  // after a stage was rebuilt

    const List<Ref<WorldPreviewView>>& ListOfWorlds() const { return listOfWorlds; }
    static void OnRefreshView(int index, const List<Shared<WorldBuilderData>>& layout);
    void RefreshView(int index, const List<Shared<WorldBuilderData>>& layout);
    static void OnManageView(bool isVisible);
    static int OnGetRenderPosY();

    void OnCreated() override;

private:
    Routine Film(Ref<WorldPreviewView> stage);
};

// A stage for any stored map.
class WorldPreviewRenderer : public Component {
public:
    inline static Ref<WorldPreviewRenderer> instance;
    Ref<SceneObject> _buildingParent;
    Ref<Camera> _camera;
    int size = 0;
    List<Ref<SceneObject>> _buildings;
    float _defaultZoom = 0;
    int _type = 0;  // 0: a mission; else a map on this device

    void ShowWorldById(const std::string& id, int type);
    void Build(const Shared<VillageBaseJson>& world);
    void SetZoom(float value);
    void TurnOffWorldPreviewCamera();

    void OnFirstFrame() override;
};
