/*
 * Keeps the loaded scenes and exchanges them, at once or over several frames. A load builds the
 * new roots first, then ends the old scenes, and only then links and activates the new roots, so a
 * failed build changes nothing. Delayed loads wait in a list that Advance moves on, and they end
 * in the same Load. Kept objects live in a scene of their own that loads and unloads pass over.
 */
#include "engine/scene/Scenes.h"

#include <algorithm>
#include <memory>

#include "base/Guard.h"
#include "base/Log.h"
#include "base/Session.h"
#include "engine/scene/Frames.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"

namespace engine {
namespace {
// Scenes are held by pointer, so their addresses stay valid while the vector grows and shrinks.
std::vector<std::unique_ptr<Scene>> scenes;
Ptr<Scene> active = nullptr;
Ptr<Scene> kept = nullptr;  // holds what survives scene loads

struct Loading {
    Shared<SceneLoad> load;
    bool alone;
    int frames = 0;
};
std::vector<Loading> loading;

Ptr<Scene> NewScene(std::string_view name, int index) {
    scenes.push_back(std::make_unique<Scene>());
    scenes.back()->name = name;
    scenes.back()->index = index;
    return scenes.back().get();
}
}  // namespace

Event<std::string, int, bool> Scenes::OnLoaded;

Ptr<Scene> Scenes::Active() {
    if (!active) active = NewScene("", -1);
    return active;
}

List<Scene*> Scenes::All() {
    List<Scene*> all;
    for (auto& scene : scenes) all.Add(scene.get());
    return all;
}

List<std::string> Scenes::Names() {
    static const List<std::string> names = FromJson<List<std::string>>(Templates::ReadContent("scenes/scenes.json"));
    return names;
}

bool Scenes::IsLoaded(std::string_view name) {
    return std::any_of(scenes.begin(), scenes.end(), [name](auto& scene) { return scene->name == name; });
}

void Scenes::Keep(Ptr<SceneObject> object) {
    if (!kept) {
        Scenes::Active();
        kept = NewScene("(kept)", -1);
    }
    // An object that is already a root of the kept scene is left as it is.
    if (object->parent_ || object->scene_ != kept) {
        object->Unlink();
        object->Link(nullptr, kept);
        object->RefreshActive();
    }
}

static void EndScene(Ptr<Scene> scene) {
    // A copy, since Destroy may take objects out of the scene's own list during the loop.
    auto roots = scene->Roots();
    for (auto* root : roots) root->Destroy();
}

void Scenes::Load(std::string_view name, bool alone) {
    int index = Names().IndexOf(name);
    std::vector<SceneObject*> roots = Templates::BuildScene(name);  // fails before anything is ended
    std::vector<Scene*> old;
    if (alone)
        for (auto& scene : scenes)
            if (scene.get() != kept) old.push_back(scene.get());
    Ptr<Scene> scene = NewScene(name, index);
    if (alone || !active) active = scene;
    for (auto* ended : old) EndScene(ended);
    std::erase_if(scenes, [&](auto& known) { return std::find(old.begin(), old.end(), known.get()) != old.end(); });
    if (alone) Frames::FinishEnded();  // the new scene's managers find nothing of the old ones
    // Comes after the old objects' destroy hooks, which may still write session state, and before
    // the new creation hooks, which may read it.
    if (alone && index == 0) AnySession::Reset(false);
    // All creation hooks of the scene come before any first frame.
    for (auto* root : roots) root->Link(nullptr, scene);
    for (auto* root : roots)
        if (root->IsAlive()) root->RefreshActive();
    OnLoaded.Raise(std::string(name), index, alone);
}

void Scenes::Load(int index, bool alone) { Load(Names()[index], alone); }

Shared<SceneLoad> Scenes::LoadLater(std::string_view name, bool alone) {
    auto load = New<SceneLoad>();
    load->name = name;
    loading.push_back({load, alone});
    return load;
}

void Scenes::Advance() {
    for (size_t i = 0; i < loading.size(); i++) {
        Loading& entry = loading[i];
        SceneLoad& load = *entry.load;
        if (load.progress < 0.9f) {
            // Three calls give 0.3, 0.6 and 0.9. Activation comes with the fourth at the earliest.
            load.progress = std::min(0.9f, 0.3f * float(++entry.frames));
            continue;
        }
        if (!load.allowActivation) continue;
        // Copied and erased before loading, because hooks may call LoadLater, and a growing vector
        // would leave `entry` dangling. Stepping `i` back makes up for the gap; from 0 it wraps
        // round, and the loop's increment brings it to 0 again.
        Loading ready = entry;
        loading.erase(loading.begin() + long(i--));
        ready.load->failed =
            !Guard("loading the scene " + ready.load->name, [&] { Load(ready.load->name, ready.alone); });
        ready.load->progress = 1;
        ready.load->done.Complete();
    }
}

void Scenes::Unload(std::string_view name) {
    for (size_t i = 0; i < scenes.size(); i++) {
        Ptr<Scene> scene = scenes[i].get();
        if (scene->name != name || scene == kept) continue;
        EndScene(scene);
        if (active == scene) active = nullptr;
        scenes.erase(scenes.begin() + long(i));
        // The first scene left that isn't the kept one takes over. With none, Active makes an
        // empty scene when asked.
        for (auto& other : scenes)
            if (!active && other.get() != kept) active = other.get();
        return;
    }
}

void Scenes::EndAll() {
    loading.clear();
    for (auto& scene : scenes) EndScene(scene.get());
    // Ended objects go while the scenes they belonged to still exist.
    Frames::RemoveEnded();
    scenes.clear();
    active = kept = nullptr;
}
}  // namespace engine
