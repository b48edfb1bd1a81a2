#pragma once
#include "game/Game.h"

class WorldMapFountainFeature;
namespace Velmo {
class Building;
}

// Gives a canvas in the world the main camera.
class WorldCanvasUtility : public Component {
public:
    Ref<Canvas> _canvas;

    void OnCreated() override;
};

// Faces the main camera. Its units are those of the screen's interface, however far away the camera is.
class FacesViewer : public Component {
public:
    void OnLateFrame() override;
};

// The borders of the map for what flies.
class MapLimitForPlanes : public Component {
public:
    List<Ref<SceneObject>> listOfInsideWalls;  // four
    Ref<SceneObject> outsideMap, insideMap;    // their heights count

    Vector3 OnGetMapOutsideLimitVec(const Vector3& targetPosition,
                                    const Vector3& direction) const;  // zero: nothing is hit
    Vector3 OnGetMapInsideLimitVec(const Vector3& targetPosition, const Vector3& direction) const;
    void OnSetMapSize(float mapSizeWidth, float mapSizeHeight);
};

// Floats over a damaged collector and shows what is left in it.
class MoneyArrow : public Component {
public:
    Ref<SceneObject> moneyArrow;
    Ref<SceneObject> moneyAmount_25, moneyAmount_50, moneyAmount_75, moneyAmount_100;
    Ref<Velmo::Building> assignedBuilding;
    float lastHitpointPercentage = 0;
    bool isCashProducer = true;

    void OnAssignBuilding(Ptr<Velmo::Building> build);

    void OnFrame() override;

private:
    void ShowPacks();
};

// Rises from the campaign map's fountain, again and again.
class MapObjectFloater : public Component {
public:
    Ref<WorldMapFountainFeature> Fountain;

    void Respawn();

    void OnEnabled() override;
    void OnDisabled() override;
};
