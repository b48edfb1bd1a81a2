// Makes content/ready/: what is part of the game but would take too long to make in a frame. The build runs it; what is
// there already and still right stays.
//     build/velmo-pack [--all]      --all: makes everything anew
#include <atomic>
#include <cstdio>
#include <cstring>
#include <filesystem>

#include "engine/Engine.h"
#include "engine/content/Content.h"
#include "engine/draw/ModelBaker.h"
#include "engine/draw/Texture.h"
#include "engine/files/Files.h"
#include "engine/text/Font.h"

using namespace engine;

// Atomic because the models are baked in parallel and each thread counts here.
static std::atomic<int> made, failed;

// A file that can't be read as a baked model counts as not ready, so it is made anew instead of
// ending the run.
static bool IsReady(const std::string& file) {
    if (!Content::Has(file)) return false;
    try {
        return BakedModel::Read(Content::ReadText(file)).IsFresh();
    } catch (const Error&) {
        return false;
    }
}

static void BakeModels(bool all) {
    List<std::string> texts = Content::Files("models", ".model");
    ParallelFor(texts.Count(), [&](int i) {
        std::string name = texts[i].substr(7, texts[i].size() - 13);
        if (name == "palette" || name == "kit") return;
        try {
            // How many levels there are is known only once the first is read or baked. With 3
            // levels, last goes from 1 to 3 after the first round, and two more follow.
            for (int level = 1, last = 1; level <= last; level++) {
                std::string file = BakedModel::FileOf(name, level);
                if (!all && IsReady(file)) {
                    last = BakedModel::Read(Content::ReadText(file)).levels;
                    continue;
                }
                BakedModel model =
                    BakedModel::Bake(Content::ReadText(texts[i]), texts[i], level, BakedModel::Effort::All);
                last = model.levels;
                Files::Write(Content::Folder() + "/" + file, model.Write());
                made++;
            }
        } catch (const Error& error) {
            // The remaining levels of this model are given up, those already written stay, and the
            // other models go on.
            std::fprintf(stderr, "%s\n", error.what());
            failed++;
        }
    });
}

// Type is taken where the desktop has it; whoever copies the content to a phone follows the links.
static void LinkFonts() {
    namespace fs = std::filesystem;
    for (const std::string& source : Font::Sources()) {
        fs::path from = source.starts_with('/') ? fs::path(source) : fs::path(Content::Folder()) / ".." / source,
                 to = fs::path(Content::Folder()) / "ready/fonts" / from.filename();
        std::error_code trouble;
        // exists follows links, so one whose target is gone counts as missing. It still takes up
        // the name, which is why it is removed before the new link is made.
        if (!fs::exists(from, trouble) || fs::exists(to, trouble)) continue;
        fs::create_directories(to.parent_path(), trouble);
        fs::remove(to, trouble);
        // The link needs a full path, as a relative one would be resolved from ready/fonts.
        fs::create_symlink(fs::absolute(from).lexically_normal(), to, trouble);
        if (trouble) std::fprintf(stderr, "%s: %s\n", to.c_str(), trouble.message().c_str());
    }
}

static void PackIcons(bool all) {
    // Packed again unless the packed file is strictly newer than its source. Without the source
    // nothing happens, even with --all.
    std::string source = Content::Folder() + "/../" + Icons::Collection, file = Content::Folder() + "/" + Icons::File;
    if (!Files::Exists(source) || (!all && Files::Exists(file) &&
                                   std::filesystem::last_write_time(file) > std::filesystem::last_write_time(source)))
        return;
    Files::Write(file, Icons::Packed(Files::Read(source)));
}

int main(int count, char** words) {
    bool all = count > 1 && std::strcmp(words[1], "--all") == 0;
    LinkFonts();
    PackIcons(all);
    BakeModels(all);
    if (made) std::printf("%d models are ready\n", int(made));
    // Only models that failed make this end with 1; trouble with a font link is printed but
    // doesn't count.
    return failed > 0;
}
