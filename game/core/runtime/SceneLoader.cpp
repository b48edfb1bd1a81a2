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

bool SceneLoader::SceneIsLoaded(const std::string& name) {
    return name != WorldView && _activatedScenes.Contains(name);
}

void SceneLoader::LoadScene(const std::string& name, std::function<void()> callback, bool withoutBackout) {
    if (!SceneIsLoaded(name)) Velmo::Game::RunCoroutine(LoadSceneRoutine(name, std::move(callback), withoutBackout));
}

void SceneLoader::LoadSceneSimple(const std::string& name) {
    if (!Scenes::IsLoaded(name)) _activatedScenes.Remove(name);
    if (!_activatedScenes.Contains(name)) Velmo::Game::RunCoroutine(LoadSceneRoutine(name, {}, true));
}

void SceneLoader::UnloadScene(const std::string& name) {
    Log::Debug("unloading the scene " + name);
    if (name == Room) Velmo::Game::ToggleMainGameCamera(true, true);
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

Routine SceneLoader::LoadSceneRoutine(std::string name, std::function<void()> callback, bool withoutBackout) {
    Log::Debug("loading the scene " + name);
    if (!withoutBackout) {
        ShowSpinner(true);
        if (Fader::instance) Fader::instance->FadeOut(FadeSeconds);
    }
    co_await Seconds(FadeSeconds);

    if (name == WorldView && _activatedScenes.Contains(name) && Scenes::IsLoaded(name)) {
        Scenes::Unload(name);
        while (Scenes::IsLoaded(name)) co_await NextFrame();
    }
    auto load = Scenes::LoadLater(name, false);
    engine::AssetStore::ReleaseUnreferenced();
    co_await load->done;

    if (!load->failed) {
        if (name == Room) Velmo::Game::ToggleMainGameCamera(false, true);
        _activatedScenes.Add(name);
    }
    // Without the scene the player still gets screen and input back.
    if (!withoutBackout) {
        ShowSpinner(false);
        bool doLoadZoom = !load->failed && name != HeroCollection && name != Room;
        if (Fader::instance) Fader::instance->FadeIn(FadeSeconds, doLoadZoom);
    }
    if (load->failed)
        Log::Error("the scene " + name + " could not be loaded");
    else if (callback)
        callback();
}
