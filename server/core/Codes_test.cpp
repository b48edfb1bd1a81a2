#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

#include "base/Base.h"

// The client shows a refusal's code in the player's language.
TEST(Refusals, AllHaveWords) {
    Set<std::string> known;
    std::ifstream words("content/config/localization/EN.json");
    Json texts = Json::Parse(std::string(std::istreambuf_iterator<char>(words), {}));
    for (auto& row : texts["items"].Items()) known.Add(row["key"].Text());
    for (auto& entry : std::filesystem::recursive_directory_iterator("server")) {
        if (entry.path().extension() != ".cpp" || entry.path().string().ends_with("_test.cpp")) continue;
        std::ifstream file(entry.path());
        std::string code(std::istreambuf_iterator<char>(file), {});
        auto parts = Split(code, std::string_view("Refusal(\""));
        for (int i = 1; i < parts.Count(); i++) {
            std::string word = parts[i].substr(0, parts[i].find('"'));
            EXPECT_TRUE(known.Contains(word)) << entry.path() << ": " << word;
        }
    }
}
