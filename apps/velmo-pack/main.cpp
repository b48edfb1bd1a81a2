// Makes content/ready/: what is part of the game but would take too long to make in a frame. The build runs it; what is
// there already and still right stays.
//     build/velmo-pack [--all]      --all: makes everything anew
#include <atomic>
#include <cstdio>
#include <cstring>

#include "engine/Engine.h"
#include "engine/content/Content.h"
#include "engine/draw/ModelBaker.h"
#include "engine/files/Files.h"

using namespace engine;

static std::atomic<int> made, failed;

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
            std::fprintf(stderr, "%s\n", error.what());
            failed++;
        }
    });
}

int main(int count, char** words) {
    BakeModels(count > 1 && std::strcmp(words[1], "--all") == 0);
    if (made) std::printf("%d models are ready\n", int(made));
    return failed > 0;
}
