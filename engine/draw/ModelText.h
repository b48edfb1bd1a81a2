#pragma once
#include "engine/draw/ModelShapes.h"

namespace engine {

// A model as its text describes it (docs/models.md): a tree of parts, each with its faces, not yet lit.
struct ModelDraft {
    struct Part {
        std::string name;
        int parent = -1;
        Vector3 position;  // in the parent
        Quaternion rotation;
        std::vector<ShapeBuilder::Corner> corners;
    };
    std::vector<Part> parts;
    int levels = 1;                  // higher ones look like this one
    std::vector<std::string> files;  // that it used besides its own

    // `file` is what errors name. What is smaller than `detail` may be simpler or missing.
    static ModelDraft Read(const std::string& text, const std::string& file, int level, float detail = 0);
};

}  // namespace engine
