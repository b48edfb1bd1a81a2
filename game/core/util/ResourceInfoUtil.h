#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/ResourceTypes.h"

enum class PivotPosition;

// Tells what a resource is for, in the hovering popup beside this object.
class ResourceInfoUtil : public Component {
public:
    ResourceType _resourceType = ResourceType::Cash;
    std::string _undefinedResource;  // the name in place of the type None
    PivotPosition _pivotPosition{};
    bool _forceToPivot = false;
    bool _hideTitle = false;
    bool _hideInfo = false;

    bool Undefined() const { return _resourceType == ResourceType::None; }
    const std::string& UndefinedResource() const { return _undefinedResource; }
    void SetUndefinedResource(const std::string& name) { _undefinedResource = name; }
    void ShowInfo();
};
