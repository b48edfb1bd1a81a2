#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "base/Event.h"
#include "base/List.h"
#include "base/Shared.h"
#include "engine/scene/Result.h"

namespace engine {
class SceneObject;

// A loaded scene: a set of root objects, made from content/scenes/<name>.json.
class Scene {
public:
    std::string name;
    int index = -1;  // place in content/scenes/scenes.json; 0 is the first scene of the program
    const std::vector<SceneObject*>& Roots() const { return roots_; }

private:
    friend class SceneObject;
    friend class Scenes;
    std::vector<SceneObject*> roots_;
};

// A load that runs over several frames. Its progress stops at 0.9 until activation is allowed; the scene is active one
// frame after that. A failed load is done as well, so that callers can lift what they blocked.
struct SceneLoad {
    std::string name;
    float progress = 0;
    bool allowActivation = true;
    bool failed = false;
    Result<> done;
};

class Scenes {
public:
    // `alone` ends all other scenes first, with their disable and destroy hooks; objects that were kept stay. With the
    // first scene of the program the game begins anew: static state that belongs to the session gets its first value
    // back.
    static void Load(std::string_view name, bool alone = true);
    static void Load(int index, bool alone = true);
    static Shared<SceneLoad> LoadLater(std::string_view name, bool alone = true);
    static void Unload(std::string_view name);
    static bool IsLoaded(std::string_view name);
    static Ptr<Scene> Active();  // where new root objects go
    static List<Scene*> All();
    static List<std::string> Names();  // in the order of their indices

    // From now on the object survives scene loads; it becomes a root.
    static void Keep(Ptr<SceneObject> object);

    static Event<std::string, int, bool> OnLoaded;  // name, index, alone

private:
    friend class SceneObject;
    friend class App;
    static void EndAll();
    static void Advance();
};
}  // namespace engine
