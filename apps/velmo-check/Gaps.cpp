/*
 * Compares what the game's code mentions with what the shared assets hold. FindGaps joins the
 * sources into one text, loads the database and passes the assets to Look, which walks the
 * reference fields of the asset's type. A field is a gap when nothing is set in it, it isn't an
 * intended one, and Uses finds its name in the sources as a member.
 */
#include "apps/velmo-check/Gaps.h"

#include <filesystem>

#include "engine/files/Files.h"
#include "engine/scene/Templates.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"

namespace fs = std::filesystem;

// Intended ones, and why.
static const Map<std::string, const char*> intended{
    {"materials", "textures come with their models, nobody loads one by its name"},
    {"genericEnvButton", "no building has buttons of this kind; each has a template of its own"},
};

// All that the game's code says, but for the assets' own classes and tests.
static std::string Sources() {
    std::string all;
    for (auto& entry : fs::recursive_directory_iterator("game")) {
        std::string path = entry.path().generic_string();
        bool isCode = path.ends_with(".cpp") && !path.ends_with("_test.cpp");
        if (isCode && !Contains(path, "/definitions/")) all += engine::Files::Read(path);
    }
    return all;
}
// As a member: after an arrow, a dot or a class.
static bool Uses(const std::string& sources, const std::string& field) {
    // For the field "click", "audio->click)" counts, but "audio->clickSound" and "doubleclick"
    // don't. At the end of the text, after is the terminating zero.
    for (size_t at = sources.find(field); at != sources.npos; at = sources.find(field, at + 1)) {
        char before = at ? sources[at - 1] : ' ', after = sources[at + field.size()];
        if (Contains(">.:", std::string(1, before)) && !std::isalnum((unsigned char)after) && after != '_') return true;
    }
    return false;
}

static bool IsSet(const FieldInfo& field, void* record) {
    bool isSet = false;
    // One reference that isn't null is enough. The callback returns what it was given, so that
    // looking changes nothing.
    field.type->Visit(static_cast<char*>(record) + field.offset, [&](Referable* one) {
        isSet |= one != nullptr;
        return one;
    });
    return isSet;
}
static void Look(const std::type_info& type, void* record, const std::string& sources, List<std::string>& found) {
    const TypeInfo* info = FindType(type);
    List<std::string> missing;
    for (auto field = info->fields; field && field->name; field++)
        if (field->type && field->type->kind == FieldKind::Reference && !IsSet(*field, record) &&
            !intended.Contains(field->name) && Uses(sources, field->name))
            missing.Add(field->name);
    if (!missing.Empty()) found.Add(Format("{0} lacks {1}: {2}", info->name, missing.Count(), Join(", ", missing)));
}

List<std::string> FindGaps() {
    List<std::string> found;
    // Without the sources in the working directory there is nothing to compare, and the list stays
    // empty.
    if (!fs::exists("game")) return found;
    std::string sources = Sources();
    // Loading comes before the first look, or fields would be judged before they are filled.
    engine::Templates::Make("data/Database");
    Database::Instance->LoadNow();
    auto look = [&](auto asset) { Look(typeid(*asset), asset.Get(), sources, found); };
    look(Database::Audio());
    look(Database::Materials());
    look(Database::Sprites());
    look(Database::PrefabsS());
    Look(typeid(Database::Prefabs()), &Database::Prefabs(), sources, found);
    return found;
}
