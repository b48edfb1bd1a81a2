#pragma once
#include "game/Game.h"

class BuildingData;
class IDecorationData;

// The content of a picture of a building or decoration at one level.
class RenderWithLevel : public Component {
public:
    Ref<BuildingData> assignedData;
    Ref<SceneObject> currentObject;
    Ptr<IDecorationData> DecorationData = nullptr;

    Ptr<BuildingData> AssignedData() const { return assignedData; }
    void SetAssignedData(Ptr<BuildingData> data);
    void OnSetLevel(int level);
    void OnSetSize(int size);
    void SetAnimatorState();

private:
    Ptr<SceneObject> Put(Ptr<SceneObject> look);
};
