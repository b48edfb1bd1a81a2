#pragma once
#include "game/basescreens/buttons/UIButtonEnvironment.h"

class WallData;

namespace Velmo {
class Building;
class Environment;
}  // namespace Velmo

// Takes the whole straight line of walls through the selected one.
class UIButtonEnvironmentWallSelect : public UIButtonEnvironment {
public:
    bool isVerticalSelect = false;

    void OnSelectWalls();
    List<Ref<Velmo::Environment>> GetWallsToMove(int startID);
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};

class UIButtonEnvironmentWallRotate : public UIButtonEnvironment {
public:
    void OnRotateWalls();
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};

// Takes buildings off the grid of the layout editor.
class UIButtonBuildingtRemove : public UIButtonEnvironment {
public:
    void OnRemoveBuilding();
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};

// A designer's tool. Each button of the scene calls one of the operations.
class UIButtonEdit : public UIButtonEnvironment {
public:
    Ref<Velmo::Building> b;
    bool extra = false;  // only while the extra buttons are switched on

    void Initialize(Ptr<Velmo::Building> build);
    void OnCopy();
    void OnDelete();
    void OnUpgrade();
    void OnDowngrade();
    void OnLinkBuilding();
    void OnSpawnLevels();
};

// Walks through the sizes of a wall piece.
class UIButtonSizeEnvironment : public UIButtonEnvironment {
public:
    List<Ref<WallData>> listOfHorizontal, listOfVertical;  // pieces of several cells
    Ref<WallData> squareWall;
    Ref<Label> textSize;

    void OnInitSize();
    void OnSetWallSize(int size);
    void OnEvent() override;
    void OnCreated() override;
    void OnEnabled() override;
};
