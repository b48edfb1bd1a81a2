#pragma once
#include "base/Base.h"
#include "engine/content/Asset.h"
#include "engine/draw/Mesh.h"

namespace engine {

// A low-poly model, read from a few lines of text (see docs/models.md): a tree of named parts,
// each with one mesh. The first part is the model itself and holds everything that never moves.
class Model : public Asset {
public:
    struct Part {
        std::string name;
        int parent = -1;
        Vector3 position;  // in the parent
        Quaternion rotation;
        Ref<Mesh> mesh;  // none for a part that only holds others
    };
    List<Part> parts;
    int levels = 1;  // higher ones look like this one
    Bounds bounds;

    // From content/models/, read once for each level. "turret_3" is turret.model at level 3, unless there is a
    // file of the whole name. Throws Error ("content/models/turret.model:12: …") when the text makes no sense.
    static Ref<Model> Get(const std::string& name);
    static Ref<Model> Get(const std::string& name, int level);
    static bool Exists(const std::string& name);

    // `file` is what errors name.
    static Ref<Model> Read(const std::string& text, const std::string& file, int level = 1);

    int FindPart(const std::string& name) const;  // -1 when there is none
    // All parts in one mesh, each moving with the bone of its number.
    Ref<Mesh> Skinned();
    ~Model() override;

private:
    Ref<Mesh> skinned_;
};

}  // namespace engine
