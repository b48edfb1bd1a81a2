#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "base/Json.h"
#include "base/List.h"
#include "engine/scene/SceneObject.h"

namespace engine {
// Screens and world objects as data: a tree of nodes, each with components and their fields by name.
//
//     { "name": "Barracks", "tag": "World", "layer": "ColliderInterest",
//       "parts": [ { "type": "BuildingRenderer", "content": "Content", "blinkColor": "#FFFFFF" } ],
//       "children": [ { "name": "Content", "model": "barracks_1" } ] }
//
// A reference is a text: a node of the same tree ("Panel/Title"), one below its own node ("./Title"), "self", a
// component on a node ("tabs.UITabs"), another template or an asset. A reference field that isn't given takes the node
// that is named like it; null leaves it none. Fields that are called "type" or "view" stand in an object "fields"
// beside the others. Keys beyond these belong to short forms, which the rooms that know them add.
//
// A template is kept as a sample: a tree in no scene, never active. `Copy` of it, or of an inactive child beside the
// rows, makes the real thing.
class Templates {
public:
    // The sample of content/<path>.json, or null with a log line that says what is wrong.
    static Ptr<SceneObject> Find(std::string_view path);
    static Ptr<SceneObject> Make(std::string_view path, Ptr<SceneObject> parent = nullptr);  // fails when there is none
    template <class T>
    static Ptr<T> Make(std::string_view path, Ptr<SceneObject> parent = nullptr) {
        return Make(path, parent)->template Get<T>();
    }
    // A sample from a text or document that isn't a file; the caller owns it.
    static Ptr<SceneObject> Build(const Json& node, std::string_view place);
    static std::vector<SceneObject*> BuildScene(std::string_view name);
    static std::string_view InWork();  // the path of the template that is being built, or none
    static void ForgetAll();

    // What was wrong in the last builds, a line each; screens that live on defaults.
    struct Report {
        std::vector<std::string> errors;
        std::vector<std::string> defaults;  // "ui/Shop.json: UIShopView.title"
    };
    static Report Check(std::string_view path);  // builds it anew
    // Asked for each object of what is checked: what is wrong with it, or an empty text.
    static void AddCheck(std::function<std::string(Ptr<const SceneObject> object)> check);

    // ---- For the rooms that know more
    // Turns a node's short form into the general one; gets the node's document to change.
    static void AddShortForm(std::function<void(Json& node)> expand);
    // Finds assets by key.
    static void AddAssetSource(
        std::function<Ptr<Referable>(const std::string& key, const std::type_info& wanted)> find);
    // The asset or template of that key, or null.
    static Ptr<Referable> FindAsset(const std::string& key, const std::type_info& wanted);
    // Makes a plain widget for a field that a screen's template leaves out; serves all types below `base`.
    using DefaultMaker =
        std::function<Ptr<Component>(Ptr<SceneObject> parent, const std::string& field, const TypeInfo& wanted)>;
    static void AddDefaultMaker(const std::type_info& base, DefaultMaker make);
    // Fills what is still missing in a component with plain widgets. Templates do it for each "view" node.
    // What the `given` fields make null stays none.
    static void FillDefaults(Ptr<Component> component, std::vector<std::string>* report = nullptr,
                             const Json& given = {});

    static Json ReadContent(std::string_view path);
};
}  // namespace engine
