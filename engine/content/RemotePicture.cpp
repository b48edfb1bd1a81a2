#include "engine/content/RemotePicture.h"

#include "base/Log.h"
#include "engine/draw/Texture.h"
#include "engine/files/Files.h"
#include "engine/net/Web.h"

namespace engine {
namespace {
struct Waiting {
    int number;
    Shared<WebRequest> request;
};
Map<const void*, Waiting> waiting;  // the last request of each element
int lastNumber;
Map<std::string, Ref<Texture>> decoded;  // by path on disk

Ptr<Texture> Decode(const std::string& bytes, const std::string& name, const std::string& path) {
    Ref<Texture> texture;
    Guard("the picture " + name, [&] {
        texture = Texture::Make(Bitmap::Read({reinterpret_cast<const uint8_t*>(bytes.data()), bytes.size()}), name);
        decoded.Set(path, texture);
    });
    return texture;
}
}  // namespace

void RemotePicture::ForgetUnused() {
    Map<std::string, Ref<Texture>> used;
    for (auto& [path, texture] : decoded)
        if (texture && texture->RefCount() > 1) used.Set(path, texture);
    decoded = std::move(used);
}

std::string RemotePicture::CachePath(const std::string& folder, const std::string& name) {
    return Files::SafePath(Files::PersistentFolder(), "Assets/" + folder + "/" + name + ".png");
}

void RemotePicture::Load(const std::string& serverFolder, const std::string& folder, const std::string& name,
                         Ptr<Referable> element, std::function<void(Ptr<Texture>)> done) {
    std::string cached = CachePath(folder, name);
    Ref<Referable> owner = element;
    int number = ++lastNumber;
    waiting.Remove(owner.Identity());
    if (Ptr<Texture> known = decoded.Get(cached, {})) return done(known);
    if (Files::Exists(cached)) {
        if (Ptr<Texture> texture = Decode(Files::Read(cached), name, cached)) return done(texture);
        Files::Delete(cached);
    }
    auto request = WebRequest::Get(serverFolder + folder + "/" + name + ".png");
    waiting.Set(owner.Identity(), {number, request});
    request->Send([=](WebRequest& answer) {
        Ptr<Waiting> last = waiting.Find(owner.Identity());
        if (!last || last->number != number) return;
        Shared<WebRequest> held = last->request;
        waiting.Remove(owner.Identity());
        if (owner.WasSet() && !owner) return;
        Ptr<Texture> texture = answer.Succeeded() ? Decode(answer.Data(), name, cached) : nullptr;
        if (texture)
            Guard("the picture cache", [&] { Files::Write(cached, answer.Data()); });
        else
            Log::Warning("no picture " + answer.address + ": " + answer.Error());
        done(texture);
    });
}
}  // namespace engine
