#pragma once
#include "game/Game.h"

// Loads further scenes on top of the main one, behind a short fade to black, and unloads them again. "WorldView" shows
// a visited, attacked or replayed base and is loaded anew for each; "Room" brings its own camera.
struct SceneLoader {
    static Session<Set<std::string>> _activatedScenes;  // loaded here and not unloaded since

    static bool SceneIsLoaded(const std::string& name);  // never for "WorldView"
    // A scene that is loaded already stays, and its callback isn't called.
    static void LoadScene(const std::string& name, std::function<void()> callback = {}, bool withoutBackout = false);
    static void LoadSceneSimple(const std::string& name);  // without fade and spinner
    static void UnloadScene(const std::string& name);

private:
    static void StartLoad(const std::string& name, std::function<void()> callback, bool withoutBackout);
    static Routine LoadSceneRoutine(std::string name, std::function<void()> callback, bool withoutBackout,
                                    Routine before);
};
