/*
 * Takes the first word as a command or as part of a path. Armies, hours, days, translated and
 * languages do their work and return 0 before any file is checked. The other runs go through
 * Check, which turns logged errors and exceptions into printed lines and raises the one counter
 * that decides the exit code. Hints that are no mistakes are printed without touching that
 * counter.
 */
#include <cstdio>
#include <map>

#include "apps/velmo-check/FirstHours.h"
#include "apps/velmo-check/Gaps.h"
#include "apps/velmo-check/Plan.h"
#include "apps/velmo-check/Translations.h"
#include "engine/Engine.h"
#include "engine/content/AssetStore.h"
#include "engine/content/Content.h"
#include "engine/draw/Bitmap.h"
#include "engine/draw/Model.h"
#include "engine/scene/TemplateParts.h"
#include "engine/sound/AudioClip.h"
#include "game/ui/localization/RoomTexts.h"

using namespace engine;

constexpr const char* help = R"(Reads everything below content/ and tells what is wrong with it.

velmo-check [PART]         all files, or those with this part in their path
velmo-check plan           only whether the tables of the game fit together
velmo-check gaps           only what the code asks shared assets for and nobody has made
velmo-check hours [2] [1]  plays so many first hours as a greedy player does, and tells how it went; each further number
                           is another player
velmo-check days [7] [1]   the same for somebody who comes three times a day for half an hour
velmo-check armies [7]     lets so many of them play, and writes the armies that the missions are tried with
velmo-check languages      which texts a language lacks, or says as they were before they changed in English
velmo-check translated DE  notes that German says all that English says today

Ends with 1 when there are mistakes. Gaps and screens that live on default widgets are listed, but no mistakes.
)";

// Raised only by the hook in Check, so an error logged outside of a Check doesn't change the exit
// code.
static int mistakes;

// Runs one reading; what it throws or logs as an error is a mistake of that file.
template <class Read>
static void Check(const std::string& file, Read read) {
    // The hook refers to this call's file, so it has to be removed before Check returns; otherwise
    // later errors would be put down to a name that is gone.
    int hook = Log::AddHook([&](Log::Level level, std::string_view text) {
        if (level != Log::Level::Error) return;
        mistakes++;
        // Looks for the name without its ending, so that a message about ui/shop that says so
        // itself doesn't get ui/shop.json in front again.
        bool named = text.find(file.substr(0, file.rfind('.'))) != text.npos;
        std::printf("%s%.*s\n", named ? "" : (file + ": ").c_str(), int(text.size()), text.data());
    });
    try {
        read();
    } catch (const std::exception& failure) {
        // Logged rather than printed, so that a thrown failure takes the same way through the hook
        // and is counted once.
        Log::Error(failure.what());
    }
    Log::RemoveHook(hook);
}

static bool IsTemplate(const std::string& file, const Json& json) {
    for (const char* folder :
         {"config/", "battles/", "texts/", "theme.json", "ui/parts/"})  // parts: where they are used
        if (file.starts_with(folder)) return false;
    if (file.starts_with("ui/") && !TemplateParts::PathOf(json).empty()) return true;
    for (const char* key : {"roots", "parts", "view", "panel", "canvas", "children", "template"})
        if (json.Has(key)) return true;
    // These words count only with a list behind them: "row": 3 doesn't make a file a template.
    for (const char* key : {"row", "column", "grid", "stack"})
        if (json[key].IsList()) return true;
    return false;
}

int main(int count, char** words) {
    // One step above Error keeps the log itself quiet; Check's hook does the printing.
    Log::SetPrinted(Log::Level(int(Log::Level::Error) + 1));
    std::string part = count > 1 ? words[1] : "";
    if (part == "--help") {
        std::printf("%s", help);
        return 0;
    }
    if (part == "armies") {
        FirstHours::MeasureArmies(count > 2 ? std::atoi(words[2]) : 7);
        return 0;
    }
    if (part == "hours" || part == "days") {
        int length = count > 2 ? std::atoi(words[2]) : part == "hours" ? 2 : 7;
        int seed = count > 3 ? std::atoi(words[3]) : 1;
        // Lengths are in seconds: hours 2 gives 7200, days 7 gives 604800. The last value is 3 for
        // days, the visits a day, and 0 for hours.
        auto told = FirstHours::Play(length * (part == "hours" ? 3600 : 86400), seed, part == "hours" ? 0 : 3);
        told.Print();
        if (part == "days") told.PrintSessions();
        return 0;
    }
    if (part == "translated") {
        for (int i = 2; i < count; i++) Translations::Confirm(words[i]);
        return 0;
    }
    // Worked out only where it is shown: in full here for languages, as a mere number at the end
    // of a run over everything.
    auto missing = part.empty() || part == "languages" ? Translations::Missing() : List<std::string>();
    if (part == "languages") {
        for (auto& text : missing) std::printf("%s\n", text.c_str());
        return 0;
    }
    std::map<std::string, std::string> defaults;
    int files = 0;
    // Also adds to the number of files, so a second call with the same ending would count them
    // twice. An empty part lets all files through.
    auto all = [&](const char* ending) {
        List<std::string> found = Content::Files("", ending);
        found.RemoveAll([&](const std::string& file) { return !Contains(file, part); });
        files += found.Count();
        return found;
    };
    for (auto& file : all(".json"))
        Check(file, [&] {
            Json json = Content::ReadJson(file);
            // The clip is made only to see whether that fails, and is destroyed at once.
            if (file.starts_with("sounds/") && file != "sounds/events.json" && file != "sounds/instruments.json")
                Asset::Destroy(AudioClip::Make(file, json));
            if (json["type"].IsText() && !json.Has("parts") && !file.starts_with("config/"))
                for (auto& error : AssetStore::Check(file)) Log::Error(error);
            // Leaves only the reading of this file; the loop goes on with the next.
            if (!IsTemplate(file, json)) return;
            auto report = Templates::Check(file);
            for (auto& error : report.errors) Log::Error(error);
            for (auto& field : report.defaults) {
                std::string& list = defaults[file];
                // Keeps what follows the first colon and space: "a: b" adds b to the file's list.
                list += (list.empty() ? "" : ", ") + field.substr(field.find(": ") + 2);
            }
        });
    for (auto& file : all(".model")) Check(file, [&] { Model::Read(Content::ReadText(file), file); });
    for (const char* ending : {".png", ".jpg"})
        for (auto& file : all(ending)) Check(file, [&] { Bitmap::Load(Content::Folder() + "/" + file); });

    // These compare whole sets of texts with each other, so they don't run for a part of the
    // files.
    if (part.empty())
        Check("texts", [&] {
            for (auto& mistake : RoomTexts::Check()) Log::Error(mistake);
            for (auto& mistake : Translations::Mistakes()) Log::Error(mistake);
            for (auto& mistake : Translations::WordlessRefusals()) Log::Error(mistake);
        });
    if (part.empty() || part == "plan")
        Check("plan", [&] {
            for (auto& mistake : CheckPlan()) Log::Error("plan: " + mistake);
        });

    // Only looks with a small first letter are expected to have a model: looks/fox.json has 14
    // characters, of which 3 remain, and models/fox.model is looked for.
    for (auto& look : Content::Files("looks", ".json"))
        if (std::islower(look[6]) && !Content::Has("models/" + look.substr(6, look.size() - 11) + ".model"))
            std::printf("Without a model: %s\n", look.c_str());
    if (part.empty() || part == "gaps")
        for (auto& gap : FindGaps()) std::printf("Asked for, but not made: %s\n", gap.c_str());
    if (!defaults.empty()) std::printf("Screens that live on default widgets:\n");
    for (auto& [file, fields] : defaults) std::printf("  %s: %s\n", file.c_str(), fields.c_str());
    if (!missing.Empty()) std::printf("%d texts wait for translation: velmo-check languages\n", missing.Count());
    if (part == "plan" && !mistakes) std::printf("Everything fits together\n");
    // The word plan also filters paths, so files may have been read in that run too; their number
    // is left out only when there were none.
    if (files || part != "plan") std::printf("%d files, ", files);
    std::printf("%d mistakes\n", mistakes);
    return mistakes ? 1 : 0;
}
