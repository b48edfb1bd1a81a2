// How baked models are stored: small, and read in no time.
#include <cstring>
#include <mutex>
#include <unordered_map>

#include "engine/content/Content.h"
#include "engine/draw/ModelBaker.h"

namespace engine {
namespace {

// Raise it when the same text gives another model, so that all are baked anew.
constexpr uint32_t Recipe = 1;
constexpr uint32_t Mark = 0x4C444D56;  // "VMDL"

// Values go out one after another as they lie in memory, without names or padding between them.
// Read must therefore fetch the same types in the same order, and a changed field type changes the
// format.
class Writer {
public:
    std::string bytes;
    template <class T>
    void Put(const T& value) {
        static_assert(std::is_trivially_copyable_v<T>);
        bytes.append(reinterpret_cast<const char*>(&value), sizeof value);
    }
    // For a string the compiler prefers this to the template. The length goes first, since nothing
    // marks the end.
    void Put(const std::string& text) {
        Put(uint32_t(text.size()));
        bytes += text;
    }
};

class Reader {
public:
    // Holds only a view, so the bytes must outlive the reader.
    explicit Reader(std::string_view bytes) : left_(bytes) {}
    std::string_view Take(size_t size) {
        if (size > left_.size()) throw Error("a baked model is cut off");
        std::string_view taken = left_.substr(0, size);
        left_.remove_prefix(size);
        return taken;
    }
    template <class T>
    T Get() {
        T value;
        // A value may start at any offset, so it is copied out instead of being read in place
        // through a cast pointer.
        std::memcpy(&value, Take(sizeof value).data(), sizeof value);
        return value;
    }
    std::string Text() { return std::string(Take(Get<uint32_t>())); }
    // Checked before anything is reserved, so that a broken number can't ask for gigabytes. With
    // 100 bytes left and 8 for each, 12 pass and 13 throw.
    uint32_t Count(size_t each) {  // of things that take at least so many bytes
        uint32_t count = Get<uint32_t>();
        if (count > left_.size() / each) throw Error("a baked model is cut off");
        return count;
    }

private:
    std::string_view left_;
};

// Sixteen bytes a corner. Its size and order are part of the format, for Write and Read copy it
// whole.
struct Packed {
    int16_t position[3];  // in parts of the largest one
    int8_t normal[3];
    uint8_t color[3], mask[4];
};

// Digests each text, then chains the results, so the order of the files counts too. A text is read
// once per run: a file that changes later keeps its old digest until the program starts again.
uint64_t Digest(const std::vector<std::string>& files) {
    // Most models share the same few files.
    static std::mutex mutex;
    static std::unordered_map<std::string, uint64_t> known;
    uint64_t all = 0xcbf29ce484222325ull;
    for (const std::string& file : files) {
        std::lock_guard lock(mutex);
        auto [entry, isNew] = known.try_emplace(Content::Folder() + "/" + file, 0);
        if (isNew) {
            uint64_t& digest = entry->second = 0xcbf29ce484222325ull;
            for (char c : Content::ReadText(file)) digest = (digest ^ uint8_t(c)) * 0x100000001b3ull;
        }
        all = (all ^ entry->second) * 0x100000001b3ull;
    }
    // Another Recipe gives another digest for the same texts, so IsFresh turns false for what was
    // stored before.
    return all ^ Recipe;
}

}  // namespace

std::string BakedModel::FileOf(const std::string& model, int level) {
    return "ready/models/" + model + "_" + std::to_string(level);
}

bool BakedModel::IsFresh() const { return source == Digest(files); }

// The digest is worked out anew from the files here; the field source is not what gets stored. Any
// change to the order below needs the same change in Read.
std::string BakedModel::Write() const {
    Writer out;
    out.Put(Mark);
    out.Put(uint32_t(files.size()));
    for (const std::string& file : files) out.Put(file);
    out.Put(Digest(files));
    out.Put(levels);
    out.Put(bounds);
    out.Put(uint32_t(parts.size()));
    for (const Part& part : parts) {
        out.Put(part.name);
        out.Put(part.parent);
        out.Put(part.position);
        out.Put(part.rotation);
        out.Put(part.bounds);
        out.Put(uint32_t(part.shapes.size()));
        for (const Shape& shape : part.shapes) {
            // Not zero, since positions are divided by it: a shape with no corners or with all of
            // them at the origin would fail otherwise.
            float reach = 1e-6f;
            for (const Vertex& v : shape.vertices)
                reach = std::max({reach, std::fabs(v.position.x), std::fabs(v.position.y), std::fabs(v.position.z)});
            out.Put(shape.error);
            out.Put(reach);
            out.Put(uint32_t(shape.vertices.size()));
            for (const Vertex& v : shape.vertices) {
                Packed packed;
                for (int i = 0; i < 3; i++) {
                    // With a reach of 2, 0.5 becomes 8192, and Read makes 0.500015 of it. The
                    // largest coordinate lands on 32767, so nothing overflows.
                    packed.position[i] = int16_t(std::lround((&v.position.x)[i] / reach * 32767));
                    packed.normal[i] = int8_t(std::lround((&v.normal.x)[i] * 127));
                }
                std::memcpy(packed.color, &v.color, 3);
                std::memcpy(packed.mask, &v.mask, 4);
                out.Put(packed);
            }
            out.Put(uint32_t(shape.indices.size()));
            // Up to 65536 corners the highest index is 65535, which fits two bytes. Read decides
            // by the same count of corners, so no flag is stored.
            for (uint32_t index : shape.indices)
                if (shape.vertices.size() <= 0x10000)
                    out.Put(uint16_t(index));
                else
                    out.Put(index);
        }
    }
    return std::move(out.bytes);
}

// Follows Write step by step and copies all it keeps, so the bytes may go afterwards. Broken input
// ends in an Error, never in half a model.
BakedModel BakedModel::Read(std::string_view bytes) {
    Reader in(bytes);
    BakedModel model;
    if (in.Get<uint32_t>() != Mark) throw Error("no baked model");
    // Four is the least a name takes: its length alone.
    for (uint32_t i = in.Count(4); i > 0; i--) model.files.push_back(in.Text());
    model.source = in.Get<uint64_t>();
    model.levels = in.Get<int>();
    model.bounds = in.Get<Bounds>();
    for (uint32_t i = in.Count(4); i > 0; i--) {
        Part& part = model.parts.emplace_back();
        part.name = in.Text();
        part.parent = in.Get<int>();
        // The part is already in the list, so size minus one is its own index. The third part,
        // index 2, may hang on 0 or 1, or on nothing with -1. Whoever walks the parts in order
        // thus meets parents first.
        if (part.parent >= int(model.parts.size()) - 1) throw Error("a baked model has parts in a circle");
        part.position = in.Get<Vector3>();
        part.rotation = in.Get<Quaternion>();
        part.bounds = in.Get<Bounds>();
        for (uint32_t s = in.Count(8); s > 0; s--) {
            Shape& shape = part.shapes.emplace_back();
            shape.error = in.Get<float>();
            float unit = in.Get<float>() / 32767;
            shape.vertices.resize(in.Count(sizeof(Packed)));
            for (Vertex& v : shape.vertices) {
                Packed packed = in.Get<Packed>();
                for (int k = 0; k < 3; k++) {
                    (&v.position.x)[k] = float(packed.position[k]) * unit;
                    (&v.normal.x)[k] = float(packed.normal[k]) / 127;
                }
                // Rounding to steps of 1/127 leaves the length slightly off one.
                v.normal = v.normal.Normalized();
                v.color = {packed.color[0], packed.color[1], packed.color[2]};
                v.mask = {packed.mask[0], packed.mask[1], packed.mask[2], packed.mask[3]};
            }
            bool isSmall = shape.vertices.size() <= 0x10000;
            shape.indices.resize(in.Count(isSmall ? 2 : 4));
            for (uint32_t& index : shape.indices) {
                index = isSmall ? in.Get<uint16_t>() : in.Get<uint32_t>();
                // Checked once here, so that users of the mesh needn't check each index. A shape
                // without corners may have no indices either.
                if (index >= shape.vertices.size()) throw Error("a baked model has corners that aren't there");
            }
        }
    }
    return model;
}

}  // namespace engine
