/*
 * Loads and unloads additional scenes by name. Loads of the same scene run one after another, each
 * waiting for the one before it, while a count of unloads tells a load under way that its scene is
 * no longer wanted. Fade, spinner and camera changes are wrapped around this, and a scene counts
 * as activated only after it has loaded successfully.
 */
#include "game/core/runtime/SceneLoader.h"

#include "engine/content/AssetStore.h"
#include "engine/draw/Camera.h"
#include "game/core/hub/Game.h"
#include "game/core/runtime/Fader.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/ui/widgets/LayoutHelpers.h"

static constexpr const char* WorldView = "WorldView";
static constexpr const char* Room = "Room";
static constexpr const char* HeroCollection = "RodoVadavezuri";

static constexpr float FadeSeconds = 0.25f;

Session<Set<std::string>> SceneLoader::_activatedScenes;

static Session<Map<std::string, Routine>> lastLoads;  // a scene's loads wait for each other
static Session<Map<std::string, int>> unloads;        // how often each scene was sent away

bool SceneLoader::SceneIsLoaded(const std::string& name) {
    // "WorldView" counts as not loaded even while it is there, so each `LoadScene` call for it
    // starts a new load.
    return name != WorldView && _activatedScenes.Contains(name);
}

void SceneLoader::LoadScene(const std::string& name, std::function<void()> callback, bool withoutBackout) {
    if (!SceneIsLoaded(name)) StartLoad(name, std::move(callback), withoutBackout);
}

void SceneLoader::LoadSceneSimple(const std::string& name) {
    // A scene that is no longer there, though it wasn't unloaded through this class, is forgotten
    // first, so it can be loaded again.
    if (!Scenes::IsLoaded(name)) _activatedScenes.Remove(name);
    if (!_activatedScenes.Contains(name)) StartLoad(name, {}, true);
}

void SceneLoader::UnloadScene(const std::string& name) {
    Log::Debug("unloading the scene " + name);
    if (name == Room) Velmo::Game::ToggleMainGameCamera(true, true);
    // Counted even if the scene isn't activated yet; this is how a load still under way learns of
    // the unload.
    unloads.Need(name)++;
    if (_activatedScenes.Remove(name)) Scenes::Unload(name);
}

static void ShowSpinner(bool show) {
    auto top = Velmo::Game::Instance ? Velmo::Game::Instance->CanvasTop.Get() : nullptr;
    if (!top || !top->ServerWait) return;
    if (show)
        top->ServerWait->Show();
    else
        top->ServerWait->Hide();
}

void SceneLoader::StartLoad(const std::string& name, std::function<void()> callback, bool withoutBackout) {
    // The previous load is read before this one replaces it in the map, so a load waits for its
    // predecessor and not for itself.
    Routine load = LoadSceneRoutine(name, std::move(callback), withoutBackout, lastLoads.Get(name));
    lastLoads.Set(name, load);
    Velmo::Game::RunCoroutine(load);
}

Routine SceneLoader::LoadSceneRoutine(std::string name, std::function<void()> callback, bool withoutBackout,
                                      Routine before) {
    Log::Debug("loading the scene " + name);
    // Any unload from here on makes the count differ: before the loading begins it prevents it,
    // and during the loading it sends the scene away on arrival.
    int unloadsBefore = unloads.Need(name);
    if (!withoutBackout) {
        ShowSpinner(true);
        if (Fader::instance) Fader::instance->FadeOut(FadeSeconds);
    }
    // Loads without a fade wait just as long.
    co_await RealSeconds(FadeSeconds);  // also while the game stands still
    while (before.IsRunning()) co_await NextFrame();

    // Two quick calls for the same scene both get this far. The second finds it loaded, skips the
    // loading and still calls its callback.
    bool isThere = SceneIsLoaded(name);  // the load before this one brought it
    if (!isThere && unloads.Need(name) == unloadsBefore) {
        // True only for "WorldView", the one name that can be activated and yet not count as
        // loaded. The old scene must be gone before the new one of the same name is loaded.
        if (_activatedScenes.Contains(name) && Scenes::IsLoaded(name)) {
            Scenes::Unload(name);
            while (Scenes::IsLoaded(name)) co_await NextFrame();
        }
        auto load = Scenes::LoadLater(name, false);
        engine::AssetStore::ReleaseUnreferenced();
        co_await load->done;
        if (load->failed) {
            Log::Error("the scene " + name + " could not be loaded");
        } else if (unloads.Need(name) != unloadsBefore) {
            Scenes::Unload(name);  // nobody wants it any more
        } else {
            // Counterpart of the call in `UnloadScene`, made only once the room is really there.
            if (name == Room) Velmo::Game::ToggleMainGameCamera(false, true);
            _activatedScenes.Add(name);
            isThere = true;
        }
    }
    // Without the scene the player still gets screen and input back.
    if (!withoutBackout) {
        ShowSpinner(false);
        bool doLoadZoom = isThere && name != HeroCollection && name != Room;
        if (Fader::instance) Fader::instance->FadeIn(FadeSeconds, doLoadZoom);
    }
    // Skipped if loading failed or the scene was unloaded meanwhile, so the callback can rely on
    // the scene.
    if (isThere && callback) callback();
}
