#pragma once
#include "game/data/definitions/BuildingData.h"
#include "game/render/renderers/BuildingRenderer.h"

class WallData : public BuildingData {
public:
    List<Ref<engine::Mesh>> debrisMeshes;
};

// A piece of wall on one cell. Which piece a cell needs follows from the neighbours that are walls: 1 for (h, v+1), 2
// for (h+1, v), 4 for (h, v-1) and 8 for (h-1, v), added up.
class WallRenderer : public BuildingRenderer {
public:
    List<Ref<SceneObject>> _connections, _leftConnections, _rightConnections, _topConnections, _bottomConnections;
    Ref<Animator> _animator;
    bool _running = false;
    float _delayTimer = 0;  // seconds, as the next
    float _startDelay = 0;

    static Ptr<SceneObject> GetProperWallPiece(int level, int sideIdx);  // the template
    void SetProperConnections(int sideIdx, int visualLevel);
    void AssignBaseWallReferences();
    void AssignHorizontalWallReferences();
    void AssignVerticalWallReferences();

    Ptr<SceneObject> Assign(const std::string& name, Ptr<SceneObject> optionalRoot = nullptr) const override;
    void OnFirstFrame() override;
    void OnFrame() override;
};
