#pragma once
#include "game/Game.h"

// The game's small files: one record for each name, and saved layouts with their thumbnails. They are read and written
// whole; a missing or empty file loads as a record with its defaults, and so does a broken one, which is kept aside.
//
//     auto seen = FileSaveManager::LoadSettings<FileSaveManager::Events>("Events");
//     seen.Add(key, event->endsAt);
//     seen.Save();
struct FileSaveManager {
    static std::string dataDir();
    static bool FileExists(const std::string& path);

    static std::string LoadSettings(const std::string& name);  // empty when there is no such file
    template <class T>
    static T LoadSettings(const std::string& name) {
        T record;
        ReadInto(record, LoadSettingsJson(name));
        return record;
    }
    static void SaveSettings(const std::string& json, const std::string& name);
    template <class T>
    static void SaveRecord(const T& record, const std::string& name) {
        SaveSettings(ToJson(record).Write(), name);
    }

    static std::string LoadWorldJson(const std::string& name);
    static bool SaveWorldJson(std::string name, const std::string& json);  // an empty name becomes a new, unique one
    static void DeleteMap(const std::string& name);
    static std::string GetDefaultMapDirectory();
    static bool MapExists(const std::string& name);
    static List<std::string> LoadAllMaps();     // those of designers, raids and missions
    static List<std::string> LoadAllLayouts();  // the player's own: "layoutmap-…"
    static std::string GetNameByFilePath(const std::string& path);

    // Which live events the player has seen.
    struct Events {
        List<std::string> seenEvents;
        Map<std::string, int64_t> ends;  // of the runs that were seen: the next ones are new again
        void Add(const std::string& key, int64_t end);
        void Save() const;
    };

private:
    // Empty for a name that would lead out of the folder: nothing is found there and nothing can be written.
    static std::string PathOf(const std::string& folder, const std::string& name, const char* ending);
    static Json LoadSettingsJson(const std::string& name);
};
