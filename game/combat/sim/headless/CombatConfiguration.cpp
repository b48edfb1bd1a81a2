/*
 * Fills the combat tables from a folder of JSON files. Load walks a fixed list of places and hands
 * each file's text to the matching CombatTableManager function. Missing subfolders are passed
 * over, but a missing root or single settings file throws.
 */
#include "game/combat/sim/headless/CombatConfiguration.h"

#include <filesystem>
#include <fstream>

#include "game/combat/sim/objects/CombatTableManager.h"

using Reader = void (*)(const std::string& json);

static void ReadFile(const std::filesystem::path& path, Reader reader) {
    std::ifstream file(path);
    if (!file) throw Error(path.string() + ": can't be read");
    std::string text(std::istreambuf_iterator<char>(file), {});
    try {
        reader(text);
    } catch (const Error& error) {
        // Puts the path before the message, since the reader sees just the text and can't tell
        // which file failed.
        throw Error(path.string() + ": " + error.what());
    }
}

// The files named by a number or an ability's id; others in the same folder are for the home screens.
static void ReadFolder(const std::filesystem::path& folder, Reader reader) {
    if (!std::filesystem::is_directory(folder)) return;
    for (const auto& entry : std::filesystem::directory_iterator(folder)) {
        std::string name = entry.path().stem().string();
        // Takes "9000.json" but not "list.json". The cast is needed because isdigit is undefined
        // for negative char values.
        if (entry.path().extension() == ".json" && isdigit(static_cast<unsigned char>(name.back())))
            ReadFile(entry.path(), reader);
    }
}

void CombatConfiguration::Load(const std::string& folder) {
    std::filesystem::path root = folder;
    if (!std::filesystem::is_directory(root)) throw Error(folder + ": no such folder");
    for (const char* name : {"decorations", "buildings"}) ReadFolder(root / name, CombatTableManager::AddBuilding);
    for (const char* name : {"heros", "Artillery", "Followers"}) ReadFolder(root / name, CombatTableManager::AddUnit);
    // Needs its own call, because the iterator doesn't go down into subfolders of "heros".
    ReadFolder(root / "heros/abilities", CombatTableManager::AddAbility);
    for (const char* name : {"attachments/weapons", "attachments/armors"})
        ReadFolder(root / name, CombatTableManager::AddAttachment);
    ReadFile(root / "vip_system/vip_system.json", CombatTableManager::OnVipUpdate);
    ReadFile(root / "Other/combatPoints.json", CombatTableManager::OnCombatPointRewardsUpdated);
    // An error here leaves the earlier files already handed to the tables.
    ReadFile(root / "settings/game_settings.json", CombatTableManager::OnGameSettingsReceived);
}
