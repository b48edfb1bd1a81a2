#include "engine/draw/Model.h"

#include <charconv>
#include <unordered_map>

#include "engine/content/Content.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/ModelBaker.h"

namespace engine {
namespace {

std::string PathOf(const std::string& name) { return "models/" + name + ".model"; }

Ref<Mesh> MeshOf(BakedModel::Shape& shape, const std::string& name, const Bounds& bounds) {
    Ref<Mesh> mesh = Mesh::Make(name);
    mesh->vertices = std::move(shape.vertices);
    mesh->indices = std::move(shape.indices);
    // Before SetBounds, because Changed computes bounds of its own and would overwrite the given
    // ones. The given ones cover the whole part, also triangles that baking dropped as unseen.
    mesh->Changed();
    mesh->SetBounds(bounds);
    return mesh;
}

Ref<Model> Made(BakedModel baked) {
    auto* model = new Model;
    model->levels = baked.levels;
    model->bounds = baked.bounds;
    for (BakedModel::Part& part : baked.parts) {
        model->parts.Add({part.name, part.parent, part.position, part.rotation, {}});
        Ref<Mesh>& mesh = model->parts.Last().mesh;
        // Shapes come finest first: the first becomes the part's mesh, the others its coarser
        // versions. A part without shapes keeps an empty `mesh`.
        for (BakedModel::Shape& shape : part.shapes) {
            Ref<Mesh> made = MeshOf(shape, part.name, part.bounds);
            if (mesh)
                mesh->coarser.push_back({shape.error, made});
            else
                mesh = made;
        }
    }
    return Ref<Model>(model);
}

}  // namespace

Ref<Model> Model::Read(const std::string& text, const std::string& file, int level) {
    // Nobody looks: the shape alone will do.
    return Made(BakedModel::Bake(text, file, level,
                                 Graphics::Draws() ? BakedModel::Effort::Fine : BakedModel::Effort::Outline));
}

bool Model::Exists(const std::string& name) {
    // Slashes and dots are refused, so a name can't lead out of the models folder. Otherwise the
    // file must exist under the whole name, or under the name before an ending of digits alone:
    // "turret_3" asks for "turret", while "turret_" fails.
    if (name.empty() || name.find_first_of("/.") != std::string::npos) return false;
    if (Content::Has(PathOf(name))) return true;
    size_t bar = name.rfind('_');
    return bar != std::string::npos && bar + 1 < name.size() &&
           name.find_first_not_of("0123456789", bar + 1) == std::string::npos &&
           Content::Has(PathOf(name.substr(0, bar)));
}

Ref<Model> Model::Get(const std::string& name) {
    size_t bar = name.rfind('_');
    if (bar == std::string::npos || Content::Has(PathOf(name))) return Get(name, 1);
    int level = 1;
    // The level stays 1 if no number follows the bar or it doesn't fit an int.
    std::from_chars(name.data() + bar + 1, name.data() + name.size(), level);
    return Get(name.substr(0, bar), level);
}

Ref<Model> Model::Get(const std::string& name, int level) {
    static std::unordered_map<std::string, Ref<Model>> known;
    level = std::max(level, 1);
    Ref<Model>& model = known[name + " " + std::to_string(level)];
    if (model) return model;
    std::string path = PathOf(name), ready = BakedModel::FileOf(name, level);
    if (name.find_first_of("/.") != std::string::npos || !Content::Has(path)) {
        Log::Warning("no model named \"" + name + "\"");
        model =
            Read("repeat 5 step 0 0.3 0\n box #F2B632 2.6 0.15 2.6\n box #4B3A33 2.6 0.15 2.6 at 0 0.15 0\nend", "");
        model->name = name;
        return model;
    }
    // A stale baked file leaves `model` empty, and the text is read further down.
    if (auto bytes = Content::Open(ready)) {
        Guard(ready, [&] {
            BakedModel baked = BakedModel::Read(*bytes);
            if (baked.IsFresh()) model = Made(std::move(baked));
        });
    } else if (level > 1) {
        // Levels above the highest share its model: with `levels` 3, asking for 5 returns the
        // object of level 3. The nested call can't come back here, as its level is no longer too
        // high.
        if (Ref<Model> first = Get(name, 1); level > first->levels) return model = Get(name, first->levels);
    }
    if (!model) model = Read(Content::ReadText(path), path, level);
    model->name = name;
    return model;
}

int Model::FindPart(const std::string& part) const {
    return parts.FindIndex([&](const Part& each) { return each.name == part; });
}

Ref<Mesh> Model::Skinned() {
    if (skinned_) return skinned_;
    // One mesh for each size: parts that have no such size lend their next finer one.
    std::vector<float> errors{0};
    for (const Part& part : parts)
        for (size_t i = 0; part.mesh && i < part.mesh->coarser.size(); i++)
            errors.push_back(part.mesh->coarser[i].error);
    // Sorted and without repeats, with 0 in front, so the finest mesh comes first and the coarser
    // ones follow in the order that Mesh::For needs. If one part has 0.03 and 0.12 and another
    // 0.06, the sizes are 0, 0.03, 0.06 and 0.12.
    std::sort(errors.begin(), errors.end());
    errors.erase(std::unique(errors.begin(), errors.end()), errors.end());
    for (float error : errors) {
        Ref<Mesh> all = Mesh::Make(name);
        size_t corners = 0, indices = 0;
        for (const Part& part : parts)
            if (part.mesh)
                corners += part.mesh->For(error).vertices.size(), indices += part.mesh->For(error).indices.size();
        all->vertices.reserve(corners);
        all->indices.reserve(indices);
        for (int i = 0; i < parts.Count(); i++) {
            if (!parts[i].mesh) continue;
            const Mesh& mesh = parts[i].mesh->For(error);
            auto first = uint32_t(all->vertices.size());
            // The bone is the part's number in the model. It can differ from the position in
            // `all->parts`, because parts without a mesh are skipped.
            all->parts.push_back({uint32_t(all->indices.size()), uint32_t(mesh.indices.size()), i});
            all->vertices.insert(all->vertices.end(), mesh.vertices.begin(), mesh.vertices.end());
            for (uint32_t index : mesh.indices) all->indices.push_back(first + index);
        }
        // The vertices stay in the space of their own part, so the bounds computed here don't fit
        // the assembled model and are replaced by the model's.
        all->Changed();
        all->SetBounds(bounds);
        if (skinned_)
            skinned_->coarser.push_back({error, all});
        else
            skinned_ = all;
    }
    return skinned_;
}

Model::~Model() {
    if (skinned_) Asset::Destroy(skinned_);
    for (Part& part : parts)
        if (part.mesh) Asset::Destroy(part.mesh);
}

}  // namespace engine
