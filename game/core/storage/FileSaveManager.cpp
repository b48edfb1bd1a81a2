/*
 * Stores settings and base layouts as JSON files below the persistent folder. Names become paths
 * through `PathOf`, which refuses unsuitable ones, and `GetNameByFilePath` turns a listed layout
 * path back into a name. Settings tolerate broken content and failed writes, whereas layout texts
 * are passed through without being parsed.
 */
#include "game/core/storage/FileSaveManager.h"

#include "base/Digest.h"
#include "engine/files/Files.h"

using engine::Files;

FIELDS(FileSaveManager::Events, seenEvents, ends)

std::string FileSaveManager::dataDir() { return Files::PersistentFolder() + "/FileSaveManager/"; }

std::string FileSaveManager::GetDefaultMapDirectory() { return dataDir() + "Worlds/"; }

// A refused name gives a warning and an empty path instead of an exception. The callers hand that
// path straight on to `Files`, so none of them reports the refusal itself.
std::string FileSaveManager::PathOf(const std::string& folder, const std::string& name, const char* ending) {
    try {
        return Files::SafePath(folder, name + ending);
    } catch (const Error& refused) {
        Log::Warning("no file can have the name \"" + name + "\": " + refused.what());
        return "";
    }
}

bool FileSaveManager::FileExists(const std::string& path) { return Files::Exists(path); }

// ---- Settings -----------------------------------------------------------------------------------------------------

std::string FileSaveManager::LoadSettings(const std::string& name) {
    Files::MakeFolder(dataDir());
    return Files::Read(PathOf(dataDir(), name, ".json"));
}

Json FileSaveManager::LoadSettingsJson(const std::string& name) {
    std::string text = LoadSettings(name);
    // Empty text means that there are no settings yet; it isn't treated as broken.
    if (text.empty()) return {};
    Json json = Json::TryParse(text);
    // Valid JSON that isn't an object, such as `[1]`, counts as broken as well, since callers
    // expect named values.
    if (json.IsObject()) return json;
    Log::Error("the file " + name + " is broken; it is kept as " + name + ".broken and starts anew");
    // The copy is written before the original is deleted, so a failed write can't cost the only
    // text. After the deletion the next load finds nothing broken and starts empty.
    Files::Write(PathOf(dataDir(), name, ".broken"), text);
    Files::Delete(PathOf(dataDir(), name, ".json"));
    return {};
}

// On a full disk the game goes on with what it has in memory.
void FileSaveManager::SaveSettings(const std::string& json, const std::string& name) {
    Guard("keeping the settings " + name, [&] { Files::Write(PathOf(dataDir(), name, ".json"), json); });
}

void FileSaveManager::Events::Add(const std::string& key, int64_t end) {
    // The key is listed once, but its end is replaced each time: adding a key with 5 and then with
    // 7 leaves one entry that ends at 7.
    if (!seenEvents.Contains(key)) seenEvents.Add(key);
    ends.Set(key, end);
}
void FileSaveManager::Events::Save() const { SaveRecord(*this, "Events"); }

// ---- Layouts ------------------------------------------------------------------------------------------------------

static constexpr const char* PlayerLayout = "layoutmap-";

std::string FileSaveManager::LoadWorldJson(const std::string& name) {
    return Files::Read(PathOf(GetDefaultMapDirectory(), name, ".json"));
}

bool FileSaveManager::SaveWorldJson(std::string name, const std::string& json) {
    // A layout without a name gets a new GUID, so it doesn't overwrite another one.
    if (name.empty()) name = NewGuid();
    Files::Write(PathOf(GetDefaultMapDirectory(), name, ".json"), json);
    return true;
}

void FileSaveManager::DeleteMap(const std::string& name) {
    // The layout and its thumbnail are checked separately, as either may exist without the other.
    for (auto& path : {PathOf(GetDefaultMapDirectory(), name, ".json"),
                       PathOf(GetDefaultMapDirectory() + "thumbnails/", name, ".png")})
        if (Files::Exists(path)) Files::Delete(path);
}

bool FileSaveManager::MapExists(const std::string& name) {
    return Files::Exists(PathOf(GetDefaultMapDirectory(), name, ".json"));
}

// Splits the JSON files of the folder into two lists without overlap: `layoutmap-1.json` is a
// player's layout and `base.json` is a map. The test looks at the whole path, not just at the file
// name.
static List<std::string> LayoutNames(bool ofPlayer) {
    std::string folder = FileSaveManager::GetDefaultMapDirectory();
    // Makes sure that there is a folder to list before any layout was saved.
    Files::MakeFolder(folder);
    List<std::string> names;
    for (auto& path : Files::FilesIn(folder))
        if (path.ends_with(".json") && Contains(path, PlayerLayout) == ofPlayer)
            names.Add(FileSaveManager::GetNameByFilePath(path));
    return names;
}

List<std::string> FileSaveManager::LoadAllMaps() { return LayoutNames(false); }

List<std::string> FileSaveManager::LoadAllLayouts() { return LayoutNames(true); }

// Works by removing text, so the path must start with exactly the folder that
// `GetDefaultMapDirectory` returns. From that folder `layoutmap-1.json` becomes `layoutmap-1`,
// which `LoadWorldJson`, `MapExists` and `DeleteMap` accept as a name.
std::string FileSaveManager::GetNameByFilePath(const std::string& path) {
    return Replace(Replace(path, GetDefaultMapDirectory(), ""), ".json", "");
}
