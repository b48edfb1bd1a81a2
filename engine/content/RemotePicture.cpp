/*
 * Keeps server pictures in two layers, files on disk and decoded textures in one static map by
 * path. Find asks the map, then the disk; Keep decodes new bytes first and writes them after. Both
 * go through Decode, which fills the map.
 */
#include "engine/content/RemotePicture.h"

#include "base/Log.h"
#include "engine/draw/Texture.h"
#include "engine/files/Files.h"

namespace engine {
namespace {
Map<std::string, Ref<Texture>> decoded;  // by path on disk

Ptr<Texture> Decode(const std::string& path, const std::string& bytes) {
    Ref<Texture> texture;
    // Bytes that are no picture throw before the map is touched, and texture stays null.
    Guard("the picture " + path, [&] {
        texture = Texture::Make(Bitmap::Read({reinterpret_cast<const uint8_t*>(bytes.data()), bytes.size()}), path);
        decoded.Set(path, texture);
    });
    return texture;
}
}  // namespace

void RemotePicture::ForgetUnused() {
    Map<std::string, Ref<Texture>> used;
    // The map's own reference counts as one, so only more than that means use elsewhere; binding
    // by reference adds none.
    for (auto& [path, texture] : decoded)
        if (texture && texture->RefCount() > 1) used.Set(path, texture);
    decoded = std::move(used);
}

std::string RemotePicture::CachePath(const std::string& folder, const std::string& name) {
    return Files::SafePath(Files::PersistentFolder(), "Assets/" + folder + "/" + name + ".png");
}

Ptr<Texture> RemotePicture::Find(const std::string& path) {
    if (Ptr<Texture> known = decoded.Get(path, {})) return known;
    return Files::Exists(path) ? Decode(path, Files::Read(path)) : nullptr;
}
Ptr<Texture> RemotePicture::Keep(const std::string& path, const std::string& bytes) {
    Ptr<Texture> texture = Decode(path, bytes);
    if (texture) Guard("the picture cache", [&] { Files::Write(path, bytes); });
    return texture;
}
}  // namespace engine
