#pragma once
#include <string>

#include "engine/draw/Mesh.h"

namespace engine {

// A model ready to be drawn: lit, without what nobody sees, and in several sizes. It is made once, when the program is
// built (apps/velmo-pack), since it takes too long for a frame. Safe on any thread.
struct BakedModel {
    struct Shape {
        float error = 0;  // how far it is off, in the model's units
        std::vector<Vertex> vertices;
        std::vector<uint32_t> indices;
    };
    struct Part {
        std::string name;
        int parent = -1;
        Vector3 position;
        Quaternion rotation;
        Bounds bounds;
        std::vector<Shape> shapes;  // finest first; none for a part that only holds others
    };
    std::vector<Part> parts;
    int levels = 1;
    Bounds bounds;
    std::vector<std::string> files;  // what it was made of, and
    uint64_t source = 0;             // the digest of their texts

    enum class Effort { Outline, Fine, All };  // without light, without smaller sizes, everything
    static BakedModel Bake(const std::string& text, const std::string& file, int level, Effort effort);

    // A file is as good as its text only while that doesn't change.
    static std::string FileOf(const std::string& model, int level);
    bool IsFresh() const;
    std::string Write() const;
    static BakedModel Read(std::string_view bytes);  // throws Error when it is broken
};

}  // namespace engine
