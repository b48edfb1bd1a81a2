/*
 * Compares the language files with the English texts, and writes the marks by which a later change
 * of English is noticed. English() gathers the texts to compare with, Languages() names the files
 * to look through. Confirm stores with each line the mark that MarkOf makes of today's English;
 * Missing makes the marks again and lists the texts where they differ or have none.
 */
#include "apps/velmo-check/Translations.h"

#include <filesystem>

#include "base/Digest.h"
#include "engine/content/Content.h"
#include "engine/files/Files.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/localization/RoomTexts.h"

using engine::Content;

static std::string FileOf(const std::string& language) { return "config/localization/" + language + ".json"; }

// What language files have to say. Texts that stand in all languages beside each other, like countries, aren't among
// it.
static const Map<std::string, std::string>& English() {
    // Gathered on the first call and kept for the rest of the run. Countries are taken out before
    // EN.json is added, so a key that stands in both stays.
    static const Map<std::string, std::string> texts = [] {
        auto all = RoomTexts::In("EN");
        for (auto& [key, text] : Content::ReadJson("texts/countries.json").Members()) all.Remove(key);
        Json file = Content::ReadJson(FileOf("EN"));
        for (auto& item : file["items"].Items()) all.Set(item["key"].Text(), item["value"].Text());
        return all;
    }();
    return texts;
}
// Confirm and Missing must shorten alike: with another length here every stored mark would differ
// and all texts would be listed as changed. Four hex digits leave 65536 marks, so a changed text
// can, rarely, keep its old one.
static std::string MarkOf(const std::string& english) { return ToHex(Sha1(english)).substr(0, 4); }

// Those that are translated as a whole. Arabic stands beside English in the rooms' texts.
static List<std::string> Languages() {
    List<std::string> codes;
    for (auto& file : Content::Files("config/localization", ".json")) {
        // The folder takes 20 characters and the ending 5: config/localization/DE.json has 27,
        // which leaves the 2 of DE.
        std::string code = file.substr(20, file.size() - 25);
        if (code != "EN" && code != "AR" && code != "initial") codes.Add(code);
    }
    return codes;
}

// Of the values that a text shows: "0 2" for "{2} of {0}".
static std::string ValuesOf(const std::string& text) {
    std::string values;
    // Each digit is added at most once and in rising order, so a translation may move or repeat
    // its values: "{1} {0} {1}" gives 01, as "{0} {1}" does.
    for (char digit = '0'; digit <= '9'; digit++)
        if (Contains(text, std::string("{") + digit)) values += digit;
    return values;
}

List<std::string> Translations::Mistakes() {
    List<std::string> mistakes;
    for (auto& language : Languages()) {
        if (!LocalizationManager().AvailableLanguageCode(language))
            mistakes.Add(language + ": nobody can choose it, its code isn't in LocalizationManager.h");
        if (!English().Contains("lang_" + language))
            mistakes.Add(Format("{0}: its name is missing, lang_{0}, in tools/content/texts.js", language));
        Json file = Content::ReadJson(FileOf(language));
        for (auto& item : file["items"].Items()) {
            std::string key = item["key"].Text();
            auto english = English().Find(key);
            if (!english)
                mistakes.Add(language + ": nobody asks for " + key);
            else if (ValuesOf(*english) != ValuesOf(item["value"].Text()))
                mistakes.Add(Format("{0}: {1} shows other values than \"{2}\"", language, key, *english));
        }
    }
    return mistakes;
}

// The code of a refusal is the key of what the player reads.
List<std::string> Translations::WordlessRefusals() {
    List<std::string> found;
    for (std::string folder : {"server", "game/rules"}) {
        // The folders are looked for in the working directory; one that isn't there is passed over
        // silently.
        if (!std::filesystem::exists(folder)) continue;
        for (auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
            std::string path = entry.path().generic_string();
            if (!path.ends_with(".cpp") || path.ends_with("_test.cpp")) continue;
            std::string source = engine::Files::Read(path);
            // In the rules every returned literal counts as a reason. Refusal("no_gold") gives the
            // key no_gold; return "" gives an empty key, which is skipped below.
            std::string start = folder == "server" ? "Refusal(\"" : "return \"";
            for (size_t at = source.find(start); at != source.npos; at = source.find(start, at + 1)) {
                size_t from = at + start.size();
                std::string key = source.substr(from, source.find('"', from) - from);
                if (!key.empty() && !English().Contains(key))
                    found.Add(Format("{0}: \"{1}\" has no text in content/texts/", path, key));
            }
        }
    }
    return found;
}

List<std::string> Translations::Missing() {
    List<std::string> missing;
    for (auto& language : Languages()) {
        Map<std::string, std::string> marks;
        Json file = Content::ReadJson(FileOf(language));
        for (auto& item : file["items"].Items()) marks.Set(item["key"].Text(), item["of"].Text());
        // Goes through the English keys, so a key that only the language has doesn't show up here
        // but in Mistakes.
        for (auto& [key, english] : English())
            if (auto mark = marks.Find(key); !mark || *mark != MarkOf(english))
                missing.Add(Format("{0}: {1} {2}: \"{3}\"", language, key, mark ? "changed" : "is missing", english));
    }
    return missing;
}

void Translations::Confirm(const std::string& language) {
    Json file = Content::ReadJson(FileOf(language));
    std::string lines;
    for (auto& item : file["items"].Items()) {
        std::string key = item["key"].Text();
        // The translated words stay and only the mark is new. Texts that the file lacks aren't
        // added, so Missing goes on listing them.
        Json line = Json::Object("key", key, "value", item["value"].Text(), "of", MarkOf(English().Get(key, "")));
        lines += (lines.empty() ? "" : ",\n") + line.Write();
    }
    engine::Files::Write(Content::Folder() + "/" + FileOf(language),
                         "{\"localizationKey\":\"\",\"items\":[\n" + lines + "\n]}\n");
}
