#pragma once
#include "game/Game.h"
#include "game/ui/lists/FastScroll.h"

class BenefitTreeConnection;
class BenefitTreeNode;
class World;

// Finds out which nodes of a drawn tree its lines join.
class EditorHelper : public Component {
public:
    List<Ref<BenefitTreeNode>> nodes;
    List<Ref<BenefitTreeConnection>> connections;

    void GetNodesAndConnections();
    std::string GetClosestNode(float x, float y) const;  // its id, or "NONE"
    void AssignNodes();
    void UncheckRaycast();
};

// Marks the cells that a placed object takes.
class EnvironmentPlaceDebugger : public Component {
public:
    Vector3 scale{0.6f, 0.03f, 0.6f};
    List<Ref<SceneObject>> primitives;

    void Refresh();
    void OnCreated() override;
};

// Puts its object onto a world once the scene runs.
class EnvironmentPlacer : public Component {
public:
    enum class PlaceType { Random = 0, Specific = 1, Closest = 2 };
    PlaceType placeType = PlaceType::Random;
    int placeIndex = 0;
    Ref<World> world;

    void OnFirstFrame() override;
};

// Makes the levels of detail of its object from the names of what stands below, and goes.
class LodSetupEditor : public Component {
public:
    struct LODConfig {
        std::string Name;  // is part of their names
        float ScreenRelativeTransitionHeight = 0;
    };
    List<LODConfig> lODConfigs;  // finest first

    void SetupLod();
    void OnFirstFrame() override { SetupLod(); }
};

// A list of a thousand rows, to try long lists.
class TempExample : public Component, public IFastScrollable {
public:
    static constexpr int rows = 1000;
    static constexpr float spacing = 4;

    Ref<FastScroll> _scroll;
    Ref<UIRect> _itemTemplate;

    Ptr<UIRect> InitRow(int index) override;
    void ReturnRow(int index, Ptr<UIRect> row) override;
    void OnFirstFrame() override;

private:
    List<Ref<UIRect>> _pool;
};

class EnvironmentGenerator : public Component {};
