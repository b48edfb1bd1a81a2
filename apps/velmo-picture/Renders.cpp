/*
 * Draws pictures offscreen and writes them to disk for others to load. For the renders, names are
 * first gathered with their sprites, then all models are drawn in one go, and only then are the
 * pixels read back and saved. Views, news and banners go another way: each scene gets a fresh
 * Graphics::Start, is stepped a little, saved and cleared with App::Reset, and Graphics::Stop ends
 * the whole run. Each entry point returns a count of its pictures.
 */
#include "apps/velmo-picture/Renders.h"

#include <filesystem>

#include "engine/Engine.h"
#include "engine/content/Content.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/ModelPictures.h"
#include "game/market/MarketPlaceDatabase.h"
#include "game/render/quality/ColorScheme.h"

using namespace engine;

// The map goes by file name, so a second picture under the same name replaces the first and is
// counted once. A picture for which ModelPictures gives no sprite is left out of both the files
// and the count.
int SaveRenders(const std::string& folder) {
    Graphics::Start(GraphicsMode::Offscreen, 640, 640);
    Map<std::string, Ref<Sprite>> wanted;
    auto add = [&](const std::string& name, const std::string& picture) {
        if (Ref<Sprite> sprite = ModelPictures::Get(picture)) wanted.Set(name, sprite);
    };
    auto levels = [&](const Json& definition, const std::string& kind) {
        // Definitions spell their key either way, and `_id` wins where it is present.
        std::string id = definition["_id"].Present() ? definition["_id"].Write() : definition["id"].Write();
        const Json& looks = definition[definition.Has("LevelsLeft") ? "LevelsLeft" : "LevelPrefabRefs"];
        for (int i = 0; i < looks.Count(); i++) {
            // The first six characters of the reference are dropped to get the model's name, so
            // each reference must have at least that many, or substr throws. Levels count from 1
            // in file names: id 12 at i = 0 gives buildings/12-1 and buildings/12-1-thumbnail.
            std::string model = looks[i].Text().substr(6), name = Format("{0}/{1}-{2}", kind, id, i + 1);
            add(name, "stage/" + model);
            add(name + "-thumbnail", "models/" + model);
        }
    };
    Json buildings = Content::ReadJson("data/Buildings.json"), characters = Content::ReadJson("data/Characters.json"),
         decorations = Content::ReadJson("data/Decorations.json");
    for (const Json& each : buildings["AllBuildings"].Items()) levels(each, "buildings");
    for (const char* list : {"baseDecorations", "landDecorations"})
        for (const Json& each : decorations[list].Items()) levels(each, "decorations");
    for (const char* list : {"HeroListData", "FollowerListData", "MachineryListData"})
        for (const Json& each : characters[list].Items()) {
            // Characters get one picture, from their first level alone. Here the prefix is seven
            // characters long, one more than in `levels`.
            std::string model = each["_iconLevels"][0].Text().substr(7), name = "characters/" + each["_id"].Write();
            add(name, "stage/" + model);
            add(name + "-avatar", each["_iconHeadToCeiling"].Text());
        }
    add("buildings/shield-1", "stage/guard");
    // Has to come after the last `add` and before the first Read, since the loop below takes its
    // pixels from the sprites' textures.
    ModelPictures::TakeAll();
    for (auto& [name, sprite] : wanted) {
        std::filesystem::path path = folder + "/" + name + ".png";
        std::filesystem::create_directories(path.parent_path());
        // A sprite may be just a part of its texture, so only its own rectangle is read.
        const Rect& part = sprite->rect;
        sprite->texture->Read(int(part.x), int(part.y), int(part.width), int(part.height)).Save(path);
    }
    return wanted.Count();
}

// Each template of a folder.
static int SaveScenes(const std::string& templates, const std::string& folder, int width, int height) {
    auto scenes = Content::Files(templates, ".json");
    for (auto& scene : scenes) {
        std::string name = std::filesystem::path(scene).stem();
        // Starting anew for each template gives it a picture of the asked size, and the Reset
        // below keeps its objects out of the next one.
        Graphics::Start(GraphicsMode::Offscreen, width, height);
        Templates::Make(templates + "/" + name);
        App::StepFor(0.1f);
        Graphics::SavePicture(folder + "/" + ToLower(name) + ".jpg");
        App::Reset();
    }
    Graphics::Stop();
    return scenes.Count();
}
int SaveViews() { return SaveScenes("ui/boot/views", "content/pictures", 1720, 800); }
int SaveNews() { return SaveScenes("ui/social/news", "content/pictures/news", 1280, 720); }

int SaveBanners() {
    auto skins = AssetStore::Get<ColorSchemeCollection>("Skins");
    auto market = AssetStore::Get<MarketPlaceDatabase>("Market");
    int saved = 0;
    for (auto& look : market->ColorConfigs) {
        // NONE stands for no colour, so it gets no banner and isn't counted.
        if (look->ColorId == MarketItemColor::NONE) continue;
        Graphics::Start(GraphicsMode::Offscreen, 720, 240);
        auto parade = Templates::Make("ui/market/banner/Parade");
        parade->GetBelow<Camera>()->clearColor = look->GradientColor;
        App::StepFor(0.1f);
        // The colour's number is also its place in colorSchemes. The scheme is set on every
        // renderer below the parade after a first step, and a second step follows so that the
        // saved frame comes after the change.
        for (auto* renderer : parade->GetAllBelow<Renderer>())
            skins->colorSchemes[int(look->ColorId)]->SetColorSchemePropertyBlock(renderer->properties);
        App::StepFor(0.1f);
        Graphics::SavePicture("content/pictures/skins/" + ToLower(ToText(look->ColorId)) + ".jpg");
        App::Reset();
        saved++;
    }
    Graphics::Stop();
    return saved;
}
