#pragma once
#include "game/Game.h"

class BenefitTreeConnection;
class BenefitTreeNode;
class World;

class EditorHelper : public Component {
public:
    List<Ref<BenefitTreeNode>> nodes;
    List<Ref<BenefitTreeConnection>> connections;

    void ReAssignConnections();
};

// Marks the cells that a placed object takes.
class EnvironmentPlaceDebugger : public Component {
public:
    Vector3 scale{0.6f, 0.03f, 0.6f};
    List<Ref<SceneObject>> primitives;

    void Refresh();
};

class EnvironmentPlacer : public Component {
public:
    enum class PlaceType { Random = 0, Specific = 1, Closest = 2 };
    PlaceType placeType = PlaceType::Random;
    int placeIndex = 0;
    Ref<World> world;
    bool everyFrame = false;

    void Place();
};

class LodSetupEditor : public Component {
public:
    struct LODConfig {
        std::string Name;
        float ScreenRelativeTransitionHeight = 0;
    };
    List<Ref<SceneObject>> childObjects;
    List<LODConfig> lODConfigs;

    void Setup();
};

class EnvironmentGenerator : public Component {};
