/*
 * Checks that small files survive being written and read back, fall back to defaults when they are
 * partial, empty or broken, and stay inside their folder. Each test gets a new fixture and with it
 * a new TestGround. The tests go through FileSaveManager and also write or read the same places
 * directly with Files, to prepare a case or to see what is really on the disk.
 */
#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>

#include "engine/TestGround.h"
#include "engine/files/Files.h"
#include "game/boot/SystemController.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/core/storage/SimpleUserSettingsClass.h"

using engine::Files;

namespace {
class StorageTest : public ::testing::Test {
protected:
    // Must stand before the folder: members are initialised in this order, and the folder is asked
    // of it.
    TestGround ground;
    std::string folder = ground.Folder();
    static SimpleUserSettingsClass Load() {
        return FileSaveManager::LoadSettings<SimpleUserSettingsClass>("SimpleUserSettings");
    }
};
}  // namespace

TEST_F(StorageTest, SettingsStartWithDefaultsAndKeepWhatIsSaved) {
    auto settings = Load();
    EXPECT_EQ(settings.allowNotificationsPopupCooldown, -1);
    EXPECT_EQ(settings.music, 1);
    EXPECT_EQ(settings.notifications.upgradeSignal, 1);
    settings.fps = 2;
    settings.unlockedDistrict = "District 3";
    settings.notifications.baseAttacks = 0;
    // The setter saves the whole record, so the three plain assignments above reach the file
    // without a Save() of their own.
    settings.SetLegendaryDealTutorSeen(true);
    settings = Load();
    EXPECT_EQ(settings.fps, 2);
    EXPECT_EQ(settings.unlockedDistrict, "District 3");
    EXPECT_EQ(settings.notifications.baseAttacks, 0);
    EXPECT_TRUE(settings.LegendaryDealTutorSeen());

    // A file with a single field: fps comes from it, shadows keeps its default of 1.
    FileSaveManager::SaveSettings(R"({"fps":0})", "SimpleUserSettings");
    EXPECT_EQ(Load().fps, 0);
    EXPECT_EQ(Load().shadows, 1);
    // An empty file counts as none, so fps is back at its default 1 and not at the 0 saved before.
    FileSaveManager::SaveSettings("", "SimpleUserSettings");
    EXPECT_EQ(Load().fps, 1);
}

TEST_F(StorageTest, SavingOneRecordRefreshesTheOneInMemory) {
    SystemController::Settings = New<SimpleUserSettingsClass>(Load());
    auto fresh = Load();
    fresh.fps = 2;
    fresh.Save();
    // The kept record is a separate object from the fresh one. Had the save above not copied fps 2
    // into it, the next Save() would write the old fps back.
    SystemController::Settings->music = 0;
    SystemController::Settings->Save();
    EXPECT_EQ(Load().fps, 2);
    EXPECT_EQ(Load().music, 0);
    // The kept record is static and would otherwise outlive this test.
    SystemController::Settings = {};
}

TEST_F(StorageTest, ABrokenFileStartsAnewAndIsKept) {
    // The text ends after the colon and is no valid JSON. Loading gives defaults, and the same
    // text is then found under the ending "broken".
    FileSaveManager::SaveSettings(R"({"fps":)", "SimpleUserSettings");
    EXPECT_EQ(Load().fps, 1);
    EXPECT_EQ(Files::Read(FileSaveManager::dataDir() + "SimpleUserSettings.broken"), R"({"fps":)");
}

TEST_F(StorageTest, AFullDiskEndsNothing) {
    // A plain file with this name stands in the way of a folder, so the save has to fail quietly.
    Files::Write(folder + "/FileSaveManager", "no room on this disk");
    EXPECT_NO_THROW(FileSaveManager::SaveSettings("{}", "SimpleUserSettings"));
}

TEST_F(StorageTest, LayoutsOfPlayerAndDesignersAreListedApart) {
    FileSaveManager::SaveWorldJson("layoutmap-1", "{}");
    FileSaveManager::SaveWorldJson("raid", R"({"a":1})");
    // The picture bears the layout's name, so that deleting the layout can be seen to remove it as
    // well.
    Files::Write(FileSaveManager::GetDefaultMapDirectory() + "thumbnails/raid.png", "picture");
    EXPECT_EQ(FileSaveManager::LoadAllLayouts(), (List<std::string>{"layoutmap-1"}));
    EXPECT_EQ(FileSaveManager::LoadAllMaps(), (List<std::string>{"raid"}));
    EXPECT_EQ(FileSaveManager::LoadWorldJson("raid"), R"({"a":1})");
    FileSaveManager::DeleteMap("raid");
    EXPECT_FALSE(FileSaveManager::MapExists("raid"));
    EXPECT_TRUE(Files::FilesIn(FileSaveManager::GetDefaultMapDirectory() + "thumbnails").Empty());
    EXPECT_EQ(FileSaveManager::LoadWorldJson("raid"), "");
    FileSaveManager::SaveWorldJson("", "{}");
    // The empty name was replaced by a generated one of 36 characters, the length of a UUID with
    // hyphens. The raid is deleted and "layoutmap-1" is not listed here, so the new one comes
    // first.
    EXPECT_EQ(FileSaveManager::LoadAllMaps().First().size(), 36u);
}

TEST_F(StorageTest, NamesNeverLeadOutOfTheFolder) {
    Files::Write(folder + "/secret.json", "secret");
    EXPECT_EQ(FileSaveManager::LoadSettings("../secret"), "");
    EXPECT_FALSE(FileSaveManager::MapExists("../../secret"));
    FileSaveManager::SaveSettings("x", "../secret");
    FileSaveManager::DeleteMap("../../secret");
    EXPECT_EQ(Files::Read(folder + "/secret.json"), "secret");
    // A slash alone is allowed: a name may lead into a subfolder, just not out of the folder.
    FileSaveManager::SaveSettings("{}", "Decors/7");
    EXPECT_EQ(FileSaveManager::LoadSettings("Decors/7"), "{}");
}
