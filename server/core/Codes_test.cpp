/*
 * Collects the keys of the English localization and of the files in content/texts, then scans the
 * server's .cpp sources for refusal codes written as literals and expects each among those keys.
 * The paths are relative, so the test must run from the directory that holds content and server.
 */
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

#include "base/Base.h"

// The client shows a refusal's code in the player's language.
TEST(Refusals, AllHaveWords) {
    Set<std::string> known;
    auto read = [](const std::filesystem::path& path) {
        std::ifstream file(path);
        return Json::Parse(std::string(std::istreambuf_iterator<char>(file), {}));
    };
    Json told = read("content/config/localization/EN.json");
    for (auto& row : told["items"].Items()) known.Add(row["key"].Text());
    for (auto& room : std::filesystem::directory_iterator("content/texts")) {
        Json own = read(room.path());  // those that the client brings along
        for (auto& [key, words] : own.Members()) known.Add(key);
    }
    for (auto& entry : std::filesystem::recursive_directory_iterator("server")) {
        if (entry.path().extension() != ".cpp" || entry.path().string().ends_with("_test.cpp")) continue;
        std::ifstream file(entry.path());
        std::string code(std::istreambuf_iterator<char>(file), {});
        auto parts = Split(code, std::string_view("Refusal(\""));
        // Part 0 is the text before the first match and holds no code. A later part begins like
        // NOT_FOUND") and is cut at the quote.
        for (int i = 1; i < parts.Count(); i++) {
            std::string word = parts[i].substr(0, parts[i].find('"'));
            EXPECT_TRUE(known.Contains(word)) << entry.path() << ": " << word;
        }
    }
}
