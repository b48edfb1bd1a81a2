// What templates may say about drawing: {"model": "barracks_1"}, {"figure": "villager"}, and the keys of pictures,
// meshes, materials and fonts.
#include "engine/content/Content.h"
#include "engine/draw/Material.h"
#include "engine/draw/Model.h"
#include "engine/draw/ModelPictures.h"
#include "engine/scene/Templates.h"
#include "engine/text/Font.h"

namespace engine {
namespace {

// Makes the node of one part and, by calling itself, of everything below it. Part 0 is the root
// and gets no name or place, since the template's own node stands for it. With `drawn` false the
// nodes come without renderers, as a figure needs them just as bones.
Json PartNode(const Model& model, const std::string& key, int index, bool drawn) {
    const Model::Part& part = model.parts[index];
    Json node = Json::Object();
    if (index > 0) {
        node.Set("name", part.name);
        node.Set("position", ToJson(part.position));
        node.Set("rotation", ToJson(part.rotation));
    }
    if (part.mesh && drawn) {
        Json parts = Json::List();
        // FindMesh reads this key back: part 3 of "barracks_1" is "barracks_1#3".
        parts.Add(Json::Object("type", "MeshRenderer", "mesh", key + "#" + std::to_string(index)));
        node.Set("parts", parts);
    }
    Json children = Json::List();
    for (int i = 1; i < model.parts.Count(); i++)
        if (model.parts[i].parent == index) children.Add(PartNode(model, key, i, drawn));
    if (!children.Empty()) node.Set("children", children);
    return node;
}

// "/body/armL": each figure of a template has such an arm.
std::string PathOf(const Model& model, int part) {
    return part == 0 ? "" : PathOf(model, model.parts[part].parent) + "/" + model.parts[part].name;
}

// Searches depth first and gives the first match, or an empty Json. PutOnParts writes into the
// result, so it must remain a handle on the tree's own node and not become a Copy.
Json FindNode(const Json& node, const std::string& name) {
    for (const Json& child : node["children"].Items()) {
        if (child["name"].Text() == name) return child;
        if (Json found = FindNode(child, name); found.Present()) return found;
    }
    return {};
}
// Children with an "on" join the model's part of that name: {"on": "gun", "template": "looks/Flash"}.
void PutOnParts(const Json& model, Json& node) {
    Json beside = Json::List();
    for (const Json& child : node["children"].Items()) {
        Json part = child.Has("on") ? FindNode(model, child["on"].Text()) : Json();
        // A child without "on", or whose part the model lacks, stays an ordinary child of the
        // node.
        if (!part.Present()) {
            beside.Add(child);
            continue;
        }
        // Copies are changed here, so the template's child keeps its "on" while the joined one
        // loses it.
        Json joined = child.Copy(), inside = part["children"].Copy();
        joined.Remove("on");
        inside.Add(joined);
        part.Set("children", inside);
    }
    if (node.Has("children")) node.Set("children", beside);
}

// Puts the model's own parts and children before what the node already has.
void ExpandModel(Json& node) {
    // With both keys present "figure" is taken, and "model" stays in the node.
    bool figure = node.Has("figure");
    if (!figure && !node.Has("model")) return;
    std::string key = node[figure ? "figure" : "model"].Text();
    node.Remove(figure ? "figure" : "model");
    Json made = Json::Object();
    // If the model can't be made, the node goes on without it; its key is already gone by then.
    if (!Guard("a model", [&] { made = PartNode(*Model::Get(key), key, 0, !figure); })) return;
    if (figure) {
        Json bones = Json::List(), parts = Json::List();
        Ref<Model> model = Model::Get(key);
        // One entry for each part, in the order of the parts: "self" for the root, then paths from
        // there such as "./body/armL".
        for (int i = 0; i < model->parts.Count(); i++) bones.Add(i == 0 ? "self" : "." + PathOf(*model, i));
        parts.Add(Json::Object("type", "SkinnedRenderer", "mesh", key + "#bones", "bones", bones));
        made.Set("parts", parts);
    }
    PutOnParts(made, node);
    // Starts from the model's list and appends the node's own, so the model's entries keep their
    // positions whatever a template adds.
    for (const char* list : {"parts", "children"}) {
        if (!made.Has(list)) continue;
        Json all = made[list];
        for (const Json& own : node[list].Items()) all.Add(own);
        node.Set(list, all);
    }
}

Ptr<Referable> FindPicture(const std::string& key) {
    static std::unordered_map<std::string, Ref<Texture>> known;
    // The reference stays good while the map grows. A key that found nothing leaves an empty
    // entry, and the next call tries it again.
    Ref<Texture>& texture = known[key];
    if (!texture && Content::Has(key)) texture = Texture::Load(Content::Folder() + "/" + key);
    return texture;
}

// content/materials/<key>.json: {"shader": "Lit", "colors": {"_BaseColor": "#FF8800"}, "floats": {"_RimPower": 2},
// "textures": {"_MainTex": "pictures/flag.png"}, "keywords": ["_DEATHEFFECT_ON"]}. A shader's name gives its plain
// material.
Ptr<Referable> FindMaterial(const std::string& key) {
    static std::unordered_map<std::string, Ref<Material>> known;
    Ref<Material>& material = known[key];
    if (material) return material;
    std::string path = "materials/" + key + ".json";
    // Without a file the key is tried as a shader's name; if that fails too, the result is null
    // and the next call looks again.
    if (!Content::Has(path)) return material = Shader::Find(key) ? Material::Make(key) : Ref<Material>();
    Json text = Content::ReadJson(path);
    material = Material::Make(text["shader"].Text("Lit"), key);
    for (auto& [name, value] : text["colors"].Members()) {
        // A colour that can't be read is skipped, and the material keeps what its shader gives.
        Color color;
        if (ReadInto(color, value)) material->SetColor(name, color);
    }
    for (auto& [name, value] : text["floats"].Members()) material->SetFloat(name, value.Float());
    for (auto& [name, value] : text["textures"].Members())
        if (auto texture = As<Texture>(FindPicture(value.Text()))) material->SetTexture(name, texture);
    for (const Json& keyword : text["keywords"].Items()) material->EnableKeyword(keyword.Text());
    return material;
}

// A picture file, "atlas/name", a model ("models/turret_3") or the name of an icon.
Ptr<Referable> FindSprite(const std::string& key) {
    static std::unordered_map<std::string, Ref<Sprite>> known;
    Ref<Sprite>& sprite = known[key];
    if (sprite) return sprite;
    // Split at the first bar: "a/b/c" asks atlas "a" for "b/c". Once such an atlas exists its
    // answer is final, even when it is null; otherwise the key is tried as a model, a picture file
    // and an icon, in that order.
    size_t bar = key.find('/');
    if (bar != key.npos)
        if (Ref<SpriteAtlas> atlas = SpriteAtlas::Find(key.substr(0, bar)))
            return sprite = atlas->Get(key.substr(bar + 1));
    if ((sprite = ModelPictures::Get(key))) return sprite;
    if (auto texture = As<Texture>(FindPicture(key))) return sprite = Sprite::Make(texture);
    return sprite = Icons::Has(key) ? Icons::Get(key) : Ref<Sprite>();
}

Ptr<Referable> FindMesh(const std::string& key) {
    if (key == "cube") return Mesh::Cube();
    if (key == "quad") return Mesh::Quad();
    if (key == "plane") return Mesh::Plane();
    if (key == "sphere") return Mesh::Sphere();
    // "turret#2" means part 2 of "turret", and a plain "turret" means part 0. Just the plain form
    // is checked with Exists first, as any unknown mesh key ends up here.
    size_t mark = key.find('#');
    std::string name = key.substr(0, mark), part = mark == key.npos ? "0" : key.substr(mark + 1);
    if (mark == key.npos && !Model::Exists(name)) return nullptr;
    Ref<Model> model = Model::Get(name);
    if (part == "bones") return model->Skinned();
    // Text that isn't a number reads as 0 and so gives the root's mesh; a number out of range
    // gives null.
    int index = std::atoi(part.c_str());
    return index >= 0 && index < model->parts.Count() ? model->parts[index].mesh : Ref<Mesh>();
}

// Types are compared exactly, so a field of a derived type such as RenderTexture finds nothing
// here.
Ptr<Referable> FindAsset(const std::string& key, const std::type_info& wanted) {
    if (wanted == typeid(Sprite)) return FindSprite(key);
    if (wanted == typeid(Texture)) return FindPicture(key);
    if (wanted == typeid(SpriteAtlas)) return SpriteAtlas::Find(key);
    if (wanted == typeid(Material)) return FindMaterial(key);
    if (wanted == typeid(Mesh)) return FindMesh(key);
    if (wanted == typeid(Font)) return Font::Find(key);
    return nullptr;
}

// Hooks both functions into the templates at start: ExpandModel rewrites nodes, and FindAsset
// turns keys into assets.
AT_START {
    Templates::AddShortForm(ExpandModel);
    Templates::AddAssetSource(FindAsset);
};

}  // namespace
}  // namespace engine

// What fields may refer to.
FIELDS(engine::Texture, name)
FIELDS(engine::RenderTexture, BASE(engine::Texture))
FIELDS(engine::Sprite, name)
FIELDS(engine::SpriteAtlas, name)
FIELDS(engine::Material, name)
FIELDS(engine::Mesh, name)
FIELDS(engine::Font, name)
