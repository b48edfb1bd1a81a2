#pragma once
#include "game/Game.h"

namespace Velmo {
class Environment;
}

// The base of every definition of something that stands in a world.
class WorldObjectData : public DataAsset {
public:
    int _id = 0;

    int id() const { return _id; }
    int characterType() const { return _id; }
};

// What can stand on the grid of a base: buildings, walls, traps, obstacles and decorations.
class EnvironmentData : public WorldObjectData {
public:
    std::string _name;  // localisation keys
    std::string _description;
    int _size = 3;     // side of the footprint in cells
    int _length = -1;  // the other side, where it isn't square
    int64_t _removeCost = -1;
    int64_t _removeTime = -1;  // seconds
    std::string _removeResource;
    Ref<SceneObject> _prefab;

    std::string Name() const;
    virtual std::string Description() const;
    int size() const { return _size; }
    int length() const { return _length < 1 ? _size : _length; }
    int64_t removeCost() const { return _removeCost; }
    int64_t removeTime() const { return _removeTime; }
    const std::string& removeResource() const { return _removeResource; }
    Ptr<SceneObject> prefab() const { return _prefab; }

    int GetSize() const;                          // of a wall the longer side
    Vector3 infoOffset() const;                   // where information hovers over the object
    Ptr<Velmo::Environment> GetPrefabInstance();  // a new placed object; null when the template isn't one
};
