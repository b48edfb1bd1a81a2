/*
 * Turns a picture's kind and name into a sprite the game has itself. Find splits the name into an
 * id, a level and a last part, chooses the folder for small or large pictures, and passes on to
 * the lookup for units, buildings, decorations or consumables. Skins and banners take the plain
 * picture from OfWearer and have it coloured by Dressed. Whatever can't be found ends as null,
 * which callers have to expect.
 */
#include "game/ui/hud/OwnPictures.h"

#include "engine/content/AssetStore.h"
#include "engine/draw/ModelPictures.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/market/MarketPlaceDatabase.h"
#include "game/render/quality/ColorScheme.h"
#include "game/world/objects/Building.h"

static constexpr int CitizenSkin = 9696;
using Looks = List<engine::AssetRef<SceneObject>>;

static Ptr<Sprite> Picture(const std::string& folder, const std::string& model) {
    return engine::AssetStore::Get<Sprite>(folder + model);
}
// Of a look, "looks/turret_3".
static Ptr<Sprite> OfLevel(const Looks& looks, int level, const std::string& folder) {
    if (looks.Empty()) return nullptr;
    // Levels count from 1, the list from 0. With three looks, level 5 takes the last one and level
    // 0 the first.
    return Picture(folder, Split(looks[Clamp(level, 1, looks.Count()) - 1].key, '/').Last());
}
static Ptr<Sprite> OfUnit(int id, bool isAvatar) {
    auto unit = Database::Characters()->GetCharacterData(id);
    // An avatar, or a unit without level icons, gets the head picture; an unknown unit gets none.
    if (!unit || isAvatar || unit->_iconLevels.Empty()) return unit ? unit->_iconHeadToCeiling.Get() : nullptr;
    return Picture("stage/", Split(unit->_iconLevels[0]->name, '/').Last());
}
static Ptr<Sprite> OfDecoration(int id, int level, const std::string& folder) {
    auto decoration = Database::Decorations()->GetDecoration(id);
    if (auto land = As<LandDecorationData>(decoration)) return OfLevel(land->LevelsLeft, level, folder);
    auto base = As<BaseDecorationData>(decoration);
    return base ? OfLevel(base->LevelPrefabRefs, level, folder) : nullptr;
}
static Ptr<Sprite> OfConsumable(int id) {
    auto market = Database::MarketPlaceDatabase();
    auto config = market->GetConsumableConfig(id);
    // The test of config sits inside the search, so an unknown id matches no icon and gives null.
    auto icon =
        market->ConsumableIconItemConfigs.Find([&](auto& icon) { return config && icon->Type == config->ItemType; });
    return icon ? (*icon)->Icon.Get() : nullptr;
}
// In the colours of a skin.
static Ptr<Sprite> Dressed(Ptr<Sprite> plain, const std::string& color) {
    static Lasting<Map<std::string, Ref<Sprite>>> made;
    auto& schemes = engine::AssetStore::Get<ColorSchemeCollection>("Skins")->colorSchemes;
    int index = int(GameUtility::ToEnum(Any(color), MarketItemColor::NONE));
    if (!plain || index < 1 || index >= schemes.Count()) return plain;
    // The key joins picture and colour, because one model can be worn in several colours.
    auto& dressed = made.Need(plain->name + " " + color);
    if (dressed) return dressed;
    engine::PropertySet colors;
    schemes[index]->SetColorSchemePropertyBlock(colors);
    dressed = engine::ModelPictures::Get(plain->name, colors);
    // A picture that could not be made leaves its entry empty: the plain one is shown, and the
    // next call tries again.
    return dressed ? dressed.Get() : plain;
}
static Ptr<Sprite> OfBuilding(int id, int level, const std::string& folder) {
    auto building = Database::Buildings()->GetBuildingDataById(id);
    // An id that is no building is tried as a decoration.
    return building ? OfLevel(building->LevelPrefabRefs, level, folder) : OfDecoration(id, level, folder);
}

static Ptr<Sprite> OfWearer(int id, int level, bool isSmall) {
    std::string folder = isSmall ? "models/" : "stage/";
    if (id == CitizenSkin) return Picture(folder, "villager");
    // For a unit, small means its head picture.
    return Database::Characters()->GetCharacterData(id) ? OfUnit(id, isSmall) : OfBuilding(id, level, folder);
}

std::string OwnPictures::NameOf(Ptr<const Velmo::Building> building, bool isSmall) {
    auto level = building->levelData();
    return building->buildingData->ImagePath(level ? level->visualLevel : 1, isSmall);
}
Ptr<Sprite> OwnPictures::Find(const std::string& type, const std::string& name) {
    if (!Database::Instance) return nullptr;
    auto parts = Split(name, '-');  // "5300-3-thumbnail"
    // "5300-3-thumbnail" gives id 5300 and level 3, and "5300" alone level 1. Parts that are no
    // numbers fall back to id 0 and level 1.
    int id = ParseInt(parts[0]).value_or(0), level = parts.Count() > 1 ? ParseInt(parts[1]).value_or(1) : 1;
    bool isSmall = parts.Last() == "thumbnail" || (type.starts_with("market/") && !Contains(type, "big-images"));
    std::string folder = isSmall ? "models/" : "stage/";
    if (type == "characters") return OfUnit(id, parts.Last() == "avatar");
    if (type == "decorations" || type.ends_with("/decoration")) return OfDecoration(id, level, folder);
    if (type.ends_with("/consumables")) return OfConsumable(id);
    if (type.ends_with("/skin") || type.ends_with("/skin-building"))
        return Dressed(OfWearer(id, level, isSmall), parts.Last());
    // Here the colour is the number that ends the kind, as in "market/Banner/2", and not a part of
    // the name.
    if (type.starts_with("market/Banner/"))
        return Dressed(OfWearer(id, 1, false), ToText(MarketItemColor(ParseInt(Split(type, '/').Last()).value_or(0))));
    if (type != "buildings") return nullptr;
    // Caught by its name, as "shield" would be read as id 0.
    return name == "shield-1" ? Picture(folder, "guard") : OfBuilding(id, level, folder);
}
