/*
 * Loads and saves world layouts by id, choosing between progress entries held in SavedProgress and
 * files kept by FileSaveManager. Progress takes precedence on loading unless a fresh start is
 * asked for.
 */
#include "game/data/definitions/RaidContainer.h"

#include "engine/platform/WebView.h"
#include "game/core/storage/FileSaveManager.h"

FIELDS(RaidContainer, BASE(DataAsset), SavedProgress, defaultMap, fileContent, fileName)
FIELDS(RaidContainer::RaidToId, id, world)
OPERATIONS(RaidContainer, TestSaveFile, TestLoadFile, TestLoadAllMaps, OpenDirectory)

std::string RaidContainer::LoadById(const std::string& id, bool completelyNew) {
    // A fresh start only skips the saved progress and does not delete it. The order is progress,
    // then the file, then defaultMap for an id that has neither.
    if (!completelyNew)
        if (auto saved = SavedProgress.Find([&](auto& entry) { return entry.id == id; })) return saved->world;
    return FileSaveManager::MapExists(id) ? FileSaveManager::LoadWorldJson(id) : defaultMap;
}
void RaidContainer::SaveById(const std::string& id, const std::string& world, bool isProgress) {
    // Progress never touches the file, so the original layout stays available for a fresh start.
    // An existing entry is overwritten, which keeps one entry per id.
    if (!isProgress)
        FileSaveManager::SaveWorldJson(id, world);
    else if (auto saved = SavedProgress.Find([&](auto& entry) { return entry.id == id; }))
        saved->world = world;
    else
        SavedProgress.Add({id, world});
}
void RaidContainer::TestSaveFile() { FileSaveManager::SaveWorldJson(fileName, fileContent); }
void RaidContainer::TestLoadFile() {
    fileContent = FileSaveManager::LoadWorldJson(fileName);
    Log::Error("content: " + fileContent);
}
void RaidContainer::TestLoadAllMaps() { FileSaveManager::LoadAllMaps(); }
void RaidContainer::OpenDirectory() { engine::Browser::OpenFile(FileSaveManager::GetDefaultMapDirectory()); }
