#pragma once
#include "game/Game.h"

// World layouts by id: as files, and while a raid is under way in memory.
class RaidContainer : public DataAsset {
public:
    struct RaidToId {
        std::string id;
        std::string world;
    };

    List<RaidToId> SavedProgress;
    std::string defaultMap;
    std::string fileContent;
    std::string fileName;

    std::string LoadById(const std::string& id, bool completelyNew);
    void SaveById(const std::string& id, const std::string& world, bool isProgress);

    // ---- For developers
    void TestSaveFile();
    void TestLoadFile();
    void TestLoadAllMaps();
    void OpenDirectory();
};
