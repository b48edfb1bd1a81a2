/*
 * Keeps a book of downloadable keys with their sizes and arrived bytes, and loads bundles, which
 * are JSON documents with assets inside. The book comes from catalogue.json and a stored list of
 * complete keys. Download moves its counts forward by a budget per step, and Store writes the list
 * when that is done. Bundles don't use the book: they come from a web request, a cached file, a
 * path or the content, and Bundle::LoadAny builds single assets out of the parsed document.
 */
#include "engine/content/Catalogue.h"

#include <chrono>
#include <thread>

#include "base/Digest.h"
#include "base/Log.h"
#include "engine/content/Content.h"
#include "engine/content/DataAsset.h"
#include "engine/draw/Texture.h"
#include "engine/files/Files.h"
#include "engine/net/Web.h"
#include "engine/scene/Templates.h"

namespace engine {
namespace {
// `here` runs from 0 to `size`, and equality means complete. An entry of size 0 is therefore
// complete from the start.
struct Entry {
    List<std::string> labels;
    int64_t size = 0;
    int64_t here = 0;  // bytes that arrived
};
struct Book {
    std::string address = "https://assets.velmo.example/";
    Map<std::string, Entry> entries;
};

std::string StorePath() { return Files::PersistentFolder() + "/Assets/downloaded.json"; }

Book& TheBook() {
    static Book book;
    static std::string readFor;
    // The book is read again when the content folder or the store path changes. The mark is set
    // before reading, so a failed read isn't repeated on each call.
    if (readFor == Content::Folder() + "|" + StorePath()) return book;
    readFor = Content::Folder() + "|" + StorePath();
    book = {};
    Guard("the catalogue", [] {
        if (!Content::Has("catalogue.json")) return;
        Json json = Content::ReadJson("catalogue.json");
        book.address = json["address"].Text(book.address);
        Json stored = Json::TryParse(Files::Read(StorePath()));
        for (auto& [key, value] : json["entries"].Members()) {
            Entry entry;
            for (auto& label : value["labels"].Items()) entry.labels.Add(label.Text());
            entry.size = value["size"].Long();
            // A stored size can differ from the present one. With 500 stored, a size of 300 counts
            // as complete, while a size of 800 leaves 300 missing.
            entry.here = std::min(stored[key].Long(), entry.size);
            book.entries.Set(key, entry);
        }
    });
    return book;
}

void Store() {
    Json json = Json::Object();
    // Partial downloads aren't written, so they begin at zero when the book is next read from
    // disk.
    for (auto& [key, entry] : TheBook().entries)
        if (entry.here == entry.size) json.Set(key, entry.size);
    Guard("the catalogue", [&] { Files::Write(StorePath(), json.Write()); });
}

// An unknown name gives an empty list. Nothing is missing then, and a download of it ends in its
// first step.
List<std::string> KeysOf(const std::string& labelOrKey) {
    List<std::string> keys;
    for (auto& [key, entry] : TheBook().entries)
        if (key == labelOrKey || entry.labels.Contains(labelOrKey)) keys.Add(key);
    return keys;
}

int64_t Missing(const List<std::string>& keys) {
    int64_t bytes = 0;
    for (auto& key : keys) bytes += TheBook().entries[key].size - TheBook().entries[key].here;
    return bytes;
}

// Where the request finally goes; fails like a host that doesn't answer.
std::string Ask(const std::string& path) {
    Catalogue::Request request{TheBook().address + path};
    // The hook may change the address, so the test for the host that is down comes after it.
    if (Catalogue::OnRequest) Catalogue::OnRequest(request);
    auto& down = Catalogue::trouble.hostDown;
    if (!down.empty() && Contains(request.address, down)) throw Error("Cannot connect to destination host " + down);
    return request.address;
}
}  // namespace

std::function<void(Catalogue::Request&)> Catalogue::OnRequest;
std::function<void(const AnyAssetHandle&, const std::string&)> Catalogue::OnError;
bool Catalogue::compressesStored = true;
Catalogue::Trouble Catalogue::trouble;

AnyAssetHandle Catalogue::Start() {
    return AnyAssetHandle::Start("catalogue", [](LoadState&, bool) {
        TheBook();
        return true;
    });
}

AnyAssetHandle Catalogue::MissingBytes(const std::string& labelOrKey) {
    // The size is worked out when the step runs, so it counts what arrived since the call.
    return AnyAssetHandle::Start(labelOrKey, [=](LoadState& load, bool) {
        if (trouble.failingSizes == labelOrKey && !labelOrKey.empty()) throw Error("no size for " + labelOrKey);
        load.bytes = load.total = Missing(KeysOf(labelOrKey));
        return true;
    });
}

AnyAssetHandle Catalogue::Download(const std::string& labelOrKey) {
    auto keys = std::make_shared<List<std::string>>(KeysOf(labelOrKey));
    // The step is a const closure, so the count of keys already asked for lives outside it and
    // lasts from step to step.
    auto asked = std::make_shared<int>(0);
    return AnyAssetHandle::Start(labelOrKey, [=](LoadState& load, bool now) {
        if (load.total == 0) load.total = Missing(*keys);
        // With 100 bytes per frame and files of 60 and 80, the first step takes 60 and 40 and the
        // second the last 40. At least one byte per step lets the load end, and `now` lifts the
        // limit so that it ends in this step.
        int64_t left = now ? INT64_MAX : std::max(trouble.bytesPerFrame, 1);
        for (int i = 0; i < keys->Count() && left > 0; i++) {
            Entry& entry = TheBook().entries[(*keys)[i]];
            if (entry.here == entry.size) continue;
            if (*asked <= i) {
                Ask((*keys)[i]);
                *asked = i + 1;
            }
            int64_t part = std::min(left, entry.size - entry.here);
            // Breaks off before the piece that would pass half: of 100 bytes, 50 may arrive, but
            // not 51. The refused piece isn't counted.
            if (trouble.failingLabel == labelOrKey && load.downloaded + part > load.total / 2)
                throw Error("the download of " + labelOrKey + " broke off");
            entry.here += part;
            load.downloaded += part;
            left -= part;
        }
        load.progress = load.total ? float(load.downloaded) / float(load.total) : 1;
        // The entries decide, not this load's own count. Two downloads with a key in common share
        // its progress, so either may end with fewer bytes of its own than its total.
        if (Missing(*keys) > 0) return false;
        if (load.total) Store();
        return true;
    });
}

void Catalogue::Clear(const std::string& labelOrKey) {
    for (auto& key : KeysOf(labelOrKey)) TheBook().entries[key].here = 0;
    Store();
}

bool Catalogue::IsHere(const std::string& key) {
    Ptr<Entry> entry = TheBook().entries.Find(key);
    // A key that the catalogue doesn't list counts as here, so AssetStore::LoadAny looks it up
    // without a download.
    return !entry || entry->here == entry->size;
}

// ---- Bundles ------------------------------------------------------------------------------------------------------

BundleVersion BundleVersion::Parse(std::string_view hex) {
    std::string bytes = FromHex(hex);
    if (bytes.size() != 16) throw Error("a version has 32 digits");
    BundleVersion version;
    for (int i = 0; i < 8; i++) {
        // The first eight bytes make `high`, the highest byte first; Text writes them back in that
        // order. Without the cast a byte such as 0xff could be negative as a char and fill the
        // upper bits with ones.
        version.high = version.high << 8 | uint8_t(bytes[size_t(i)]);
        version.low = version.low << 8 | uint8_t(bytes[size_t(i) + 8]);
    }
    return version;
}

std::string BundleVersion::Text() const {
    std::string bytes;
    for (uint64_t half : {high, low})
        for (int shift = 56; shift >= 0; shift -= 8) bytes += char(half >> shift & 255);
    return ToHex(bytes);
}

static std::string CacheFolder(const std::string& name) {
    // Only the part after the last slash is hashed, so a full address and the bare name lead to
    // the same folder. Each version is a file in it.
    return Files::PersistentFolder() + "/Bundles/" + ToHex(Sha1(name.substr(name.rfind('/') + 1))).substr(0, 16);
}

class BundleLoader {
public:
    static Ref<Bundle> Make(const std::string& address, const std::string& text) {
        Json document = Json::Parse(text, address);
        if (!document.IsObject()) throw Error(address + " is no bundle");
        auto bundle = Asset::Create<Bundle>();
        bundle->name = address.substr(address.rfind('/') + 1);
        bundle->document_ = document;
        // Only the names are gathered here; the assets are built one by one in Bundle::LoadAny.
        for (auto& asset : document["assets"].Items()) bundle->names_.Add(asset["name"].Text());
        for (auto& member : document["manifest"].Members())
            Guard(address, [&] { bundle->manifest_.Set(member.key, BundleVersion::Parse(member.value.Text())); });
        return bundle;
    }
};

AssetHandle<Bundle> Bundle::Load(const std::string& address, const BundleVersion& version) {
    bool remote = StartsWith(address, "http://") || StartsWith(address, "https://");
    // The default version means no caching: the path stays empty, so a remote bundle is requested
    // each time and not written to disk.
    std::string cached = version == BundleVersion() ? "" : CacheFolder(address) + "/" + version.Text();
    Shared<WebRequest> request;
    if (remote && (cached.empty() || !Files::Exists(cached))) {
        request = WebRequest::Get(address);
        request->Send();
    }
    return AssetHandle<Bundle>(AnyAssetHandle::Start(address, [=](LoadState& load, bool now) {
        if (request) {
            // This loop holds up the frame, so it runs posted work itself while it waits.
            while (now && !request->IsDone()) {
                std::this_thread::sleep_for(std::chrono::milliseconds(1));
                MainThread::RunPosted();
            }
            load.progress = request->Progress() * 0.9f;
            load.downloaded = request->Received();
            if (!request->IsDone()) return false;
            if (!request->Succeeded()) throw Error(request->Error());
            // Parsed before it is cached, so a reply that is no bundle throws and doesn't reach
            // the disk.
            load.result = BundleLoader::Make(address, request->Data());
            if (!cached.empty()) Files::Write(cached, request->Data());
            return true;
        }
        std::string text = remote                     ? Files::Read(cached)
                           : StartsWith(address, "/") ? Files::Read(address)
                                                      : Content::ReadText(address);
        if (text.empty()) throw Error("there is no bundle " + address);
        load.result = BundleLoader::Make(address, text);
        return true;
    }));
}

AnyAssetHandle Bundle::LoadAny(const std::string& assetName, const std::type_info& type) {
    // A weak handle: if the bundle is destroyed before the step runs, the load fails instead of
    // using a dead object.
    Ref<Bundle> self = this;
    return AnyAssetHandle::Start(assetName, [=, wanted = &type](LoadState& load, bool) {
        if (!self) throw Error("the bundle of " + assetName + " is closed");
        for (auto& entry : self->document_["assets"].Items()) {
            if (entry["name"].Text() != assetName) continue;
            std::string place = self->name + "/" + assetName;
            if (entry.Has("picture")) {
                std::string bytes = FromBase64(entry["picture"].RawText());
                Ref<Texture> texture = Texture::Make(
                    Bitmap::Read({reinterpret_cast<const uint8_t*>(bytes.data()), bytes.size()}), assetName);
                self->made_.Add(texture);
                load.result = texture;
                // A picture always yields a texture; if a sprite is wanted, it is made on top and
                // becomes the result. Both go on the list, so Unload can destroy both.
                if (*wanted == typeid(Sprite)) {
                    load.result = Sprite::Make(texture);
                    self->made_.Add(load.result);
                }
            } else if (entry.Has("template")) {
                Ptr<SceneObject> sample = Templates::Build(entry["template"], place);
                self->made_.Add(sample);
                load.result = sample;
            } else if (const TypeInfo* kind = FindType(entry["data"]["type"].Text()); kind && kind->make) {
                auto asset = kind->IsBelow(typeid(DataAsset)) ? As<DataAsset>(kind->make()) : nullptr;
                if (!asset) throw Error(place + " is no data asset");
                // Listed before it is filled, so Unload can still destroy it when Fill or OnLoaded
                // throws.
                self->made_.Add(asset);
                asset->Fill(entry["data"]);
                asset->OnLoaded();
                load.result = asset;
            }
            if (!load.result) throw Error(place + " is of an unknown kind");
            return true;
        }
        throw Error(self->name + " has no asset " + assetName);
    });
}

void Bundle::Unload(bool withAssets) {
    // Without `withAssets` the assets live on, and the list that could destroy them goes with the
    // bundle. The bundle destroys itself last, so no member may be used after that.
    if (withAssets)
        for (auto& made : made_) {
            if (auto asset = As<Asset>(made)) Asset::Destroy(asset);
            if (auto sample = As<SceneObject>(made)) delete sample;
        }
    Asset::Destroy(this);
}

void Bundle::RemoveOtherVersions(const std::string& name, const BundleVersion& version) {
    // The leading slash makes the whole file name count. The default version matches no file that
    // Load writes, so passing it clears the folder.
    for (auto& path : Files::FilesIn(CacheFolder(name)))
        if (!EndsWith(path, "/" + version.Text())) Files::Delete(path);
}
}  // namespace engine
