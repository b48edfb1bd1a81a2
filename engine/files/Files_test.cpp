/*
 * Exercises file access, archive unpacking, settings and the secret store against real files in
 * the folder of a TestGround. Settings and secrets land in that folder too, because it is also the
 * persistent one. Written bytes are read back through Files, while the permissions of the secrets
 * come from the system's stat.
 */
#include "engine/files/Files.h"

#include <gtest/gtest.h>
#include <sys/stat.h>

#include <filesystem>

#include "engine/TestGround.h"
#include "engine/files/Archive.h"
#include "engine/files/SecureStore.h"
#include "engine/files/Settings.h"

using namespace engine;

namespace {
struct FilesTest : ::testing::Test {
    TestGround ground;
    // Stands after ground because members are initialised in order and this one asks ground for
    // its value.
    std::string folder = ground.Folder();
};
}  // namespace

TEST_F(FilesTest, WritesWholeFilesAndMakesTheirFolders) {
    // The length is given because the text starts with a zero byte, which would otherwise end it
    // at once: 1 + 1 + 5 = 7 bytes.
    std::string path = folder + "/Data/heroes/a.json", bytes("\0\xff text", 7);
    EXPECT_EQ(Files::Read(path), "");
    EXPECT_EQ(Files::Length(path), 0);
    Files::Write(path, "a much longer first text");
    // Shorter than the 24 bytes before it, so a write that did not replace the whole file would
    // leave a tail.
    Files::Write(path, bytes);
    EXPECT_EQ(Files::Read(path), bytes);
    EXPECT_EQ(Files::Length(path), 7);
    Files::Write(folder + "/Data/b.json", "b");
    EXPECT_EQ(Files::FilesBelow(folder), (List<std::string>{folder + "/Data/b.json", path}));  // no leftovers
    EXPECT_EQ(Files::FilesIn(folder + "/Data"), (List<std::string>{folder + "/Data/b.json"}));
    EXPECT_EQ(Files::FoldersIn(folder + "/Data"), (List<std::string>{folder + "/Data/heroes"}));
    EXPECT_TRUE(Files::Delete(folder + "/Data"));
    EXPECT_FALSE(Files::Exists(path));
    EXPECT_TRUE(Files::FilesIn(folder + "/Data").Empty());
}

TEST_F(FilesTest, AFailedWriteIsTold) {
    Files::Write(folder + "/file", "x");
    // A folder cannot be made where a plain file stands, so this write has to throw.
    EXPECT_THROW(Files::Write(folder + "/file/below", "y"), Error);
    EXPECT_EQ(Files::Read(folder + "/file"), "x");
}

TEST_F(FilesTest, NamesFromOutsideStayInTheirFolder) {
    // Two dots within a longer name are no step upwards and must pass.
    EXPECT_EQ(Files::SafePath("/data", "heroes/a..b.json"), "/data/heroes/a..b.json");
    EXPECT_EQ(Files::SafePath("/data/", "a"), "/data/a");
    for (const char* name : {"", "/etc/passwd", "..", "../a", "a/../../b", "a/..", "..\\a"}) {
        EXPECT_THROW(Files::SafePath("/data", name), Error) << name;
    }
}

TEST_F(FilesTest, ArchivesAreLaidOut) {
    // 8 + 90 + 1 + 60 + 5 = 164 characters, more than the 100 of a ustar name field, so tar has to
    // split the path between prefix and name.
    std::string deep = "content/" + std::string(90, 'a') + "/" + std::string(60, 'b') + ".json";
    // The contents fill no 512-byte block, exactly one, and a part of one.
    Map<std::string, std::string> files{
        {"content/empty", ""}, {"content/block", std::string(512, 'x')}, {deep, "deep"}};
    for (auto& [name, text] : files) Files::Write(folder + "/from/" + name, text);
    std::string archive = folder + "/content.tar";
    ASSERT_EQ(std::system(("tar --format=ustar -C " + folder + "/from -cf " + archive + " content").c_str()), 0);
    UnpackArchive(archive, folder + "/to");
    EXPECT_EQ(Files::FilesBelow(folder + "/to").Count(), files.Count());
    for (auto& [name, text] : files) {
        EXPECT_TRUE(Files::Exists(folder + "/to/" + name)) << name;
        EXPECT_EQ(Files::Read(folder + "/to/" + name), text);
    }
    // 1000 bytes end inside the second 512-byte block.
    Files::Write(archive, Files::Read(archive).substr(0, 1000));
    EXPECT_THROW(UnpackArchive(archive, folder + "/again"), Error);
}

TEST_F(FilesTest, SettingsKeepTheirKindsAndSurviveARestart) {
    Settings::SetInt("level", 7);
    Settings::SetFloat("volume", 0.1f);
    Settings::SetText("name", "12");
    Settings::SetInt("gone", 1);
    Settings::Delete("gone");
    Settings::Save();
    Settings::SetInt("late", 1);  // never saved

    // Going to another folder and back makes Settings read its file again, as a new run would.
    std::string other = folder + "/other";
    Files::SetPersistentFolder(other);
    EXPECT_FALSE(Settings::Has("level"));
    Files::SetPersistentFolder(folder);
    EXPECT_EQ(Settings::Int("level"), 7);
    EXPECT_EQ(Settings::Float("volume"), 0.1f);
    EXPECT_EQ(Settings::Text("name"), "12");
    EXPECT_EQ(Settings::Int("name", -1), -1);
    EXPECT_EQ(Settings::Text("level", "none"), "none");
    EXPECT_FALSE(Settings::Has("gone"));
    EXPECT_FALSE(Settings::Has("late"));

    Files::Write(other + "/settings.json", "{\"a\":");
    Files::SetPersistentFolder(other);
    EXPECT_FALSE(Settings::Has("a"));
    Settings::Save();
    EXPECT_EQ(Files::Read(other + "/settings.json.broken"), "{\"a\":");
}

TEST_F(FilesTest, SecretsAreTheOwnersOnly) {
    SecureStore::Set("AUTH_INFO", "secret");
    EXPECT_EQ(SecureStore::Get("AUTH_INFO"), "secret");
    struct stat facts;
    ASSERT_EQ(stat((folder + "/secure.json").c_str(), &facts), 0);
    EXPECT_EQ(facts.st_mode & 0777, 0600u);
    SecureStore::Delete("AUTH_INFO");
    EXPECT_FALSE(SecureStore::Has("AUTH_INFO"));
}
